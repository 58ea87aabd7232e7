namespace Tarnwel;

// Damage: fleas are wounded and die one by one, and those on the ground can be run over.
public sealed partial class SandFleas
{
    /// <summary>Damage from which on a blow kills all fleas above the sand, not only one.</summary>
    const float DEADLY = 1000;

    /// <summary>Number of fleas run over or trodden on since the world was made or loaded.</summary>
    [Party] public static int Squashed { get; set; }

    /// <summary>Speed of the last walker that ran over a flea, in pixels per second.</summary>
    [Party] public static float SquashSpeed { get; set; }

    /// <summary>The flea that a hit strikes: the one above the sand that is nearest to the swarm's middle; null for none.</summary>
    Flea Victim
    {
        get
        {
            Flea nearest = null;
            foreach (var flea in fleas)
                if (flea.Surfaced && (nearest == null || Math.Abs(flea.Off) < Math.Abs(nearest.Off))) nearest = flea;
            return nearest;
        }
    }

    // The last fleas stand at the ends of the row, with nothing in its middle to aim at.
    public override Vector2 AimPoint => Victim is { } flea ? new(WorldX(flea), Pos.Y + flea.Y + AimHeight) : base.AimPoint;
    public override float BlastDx => AimPoint.X - X;
    public override float BodyGap(float x) => Math.Abs(x - AimPoint.X);

    public override void Hit(float dmg)
    {
        if (Hp <= 0) return;
        if (dmg >= DEADLY)
            foreach (var flea in fleas)
                if (flea.Surfaced) Kill(flea, squash: 0);
        if (Victim is not { } struck) return;
        HpView.Damage(this, Math.Min(dmg, struck.Hp));
        (struck.Hp, struck.Flash) = (struck.Hp - dmg, 1);
        if (struck.Hp <= 0) Kill(struck, squash: 0);
        else SumHp();
    }

    /// <summary>
    /// Adds up the swarm's hit points. Subtracting each blow instead could leave living fleas in a swarm with 0, by rounding.
    /// </summary>
    void SumHp()
    {
        Hp = 0;
        foreach (var flea in fleas) Hp += flea.Hp;
    }

    /// <param name="squash">Side to which the flea is squashed, −1 or 1; 0 for not at all.</param>
    void Kill(Flea flea, int squash)
    {
        if (!flea.Alive) return;
        (flea.Alive, flea.Hp) = (false, 0);
        SumHp();
        var at = new Vector2(WorldX(flea), AimHeight);
        if (squash == 0) Demise.Play(flea.Body, burning ? Harm.Fire : LastHarm, at);
        else
        {
            Squashed++;
            SandFleaSquash.Spawn(at, squash);
        }
        flea.Body.Enabled = flea.Ghost.Enabled = false;

        if (Array.Find(fleas, static other => other.Alive) is not { } heir)
        {
            X = at.X;
            Die(recycled: true, mark: false);
            return;
        }
        Sfx.At(DeathSound, at.X);
        World.I.CreatureVapor(at, TinyDeath, AimHeight);
        if (flea.Body == Spr) PassSprite(heir.Body);
    }

    protected override bool Underfoot(World w)
    {
        foreach (var walker in w.Walkers())
            if (walker.Machine && !walker.Concealed && Math.Abs(walker.Vx) >= Cfg.sandFleaSquashSpeed * walker.CruiseSpeed)
                Crush(walker);
        int living = Alive();
        return living == 0;
    }

    void Crush(Protagonist walker)
    {
        foreach (var flea in fleas)
        {
            if (!flea.Grounded || !walker.RunsOver(WorldX(flea))) continue;
            SquashSpeed = Math.Abs(walker.Vx);
            Kill(flea, walker.Vx >= 0 ? 1 : -1);
        }
    }

    /// <summary>Squashes the fleas on the ground between two places, pushed in a direction. Returns how many.</summary>
    public static int SquashUnder(World w, float from, float to, int dir)
    {
        if (!w.Lives()) return 0;
        int before = Squashed;
        // Backward, since a swarm leaves the list with its last flea.
        for (int i = w.Enemies.Count - 1; i >= 0; i--)
        {
            if (w.Enemies[i] is not SandFleas swarm || !swarm.Lives() || !swarm.Object.ActiveInTree) continue;
            foreach (var flea in swarm.fleas)
                if (flea.Grounded && swarm.WorldX(flea) >= Math.Min(from, to) && swarm.WorldX(flea) <= Math.Max(from, to))
                    swarm.Kill(flea, dir < 0 ? -1 : 1);
        }
        return Squashed - before;
    }
}
