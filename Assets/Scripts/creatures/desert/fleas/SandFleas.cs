namespace Tarnwel;

/// <summary>
/// A few fleas that count as one creature. They scurry in a loose row, stalk their prey under the sand and come up beside it;
/// walls don't stop them.
/// </summary>
public sealed partial class SandFleas : Enemy
{
    /// <summary>Pixels from flea to flea in the row, and the length of one.</summary>
    const float SLOT = 11, FLEA_LENGTH = 12;

    /// <summary>Radians of one sway of a flea.</summary>
    const float WHOLE_SWAY = 6.28f;

    Flea[] fleas = [];

    /// <summary>
    /// count: number of fleas at first; 0 until Count has chosen it. forced: the number that a save asks for; 0 leaves it to
    /// chance.
    /// </summary>
    int count, forced;

    public override float AimHeight => 4;
    public override float HpFor() => BeastParts.SandFleas.BodyHp * Count();
    public override float WalkSpeed => BeastParts.SandFleas.Speed(gear: null);
    public override float HitDamage => Cfg.sandFleaDamage;
    public override float Theft => Cfg.sandFleaTheft;
    public override bool Targetable => Array.Exists(fleas, static flea => flea.Surfaced);
    public override bool Squashable => true;
    public override bool TinyDeath => true;

    /// <summary>The number of fleas that are left, from which a save restores the swarm.</summary>
    public override string PartsKey => $"{Alive()}";
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;
    protected override bool LeapsToStrike => false;
    protected override bool FacesRight => true;
    protected override float ShakeWeight => 0;
    protected override float MeasureWidth() => (Count() - 1) * SLOT + FLEA_LENGTH;
    protected override float Front => Math.Max(FLEA_LENGTH / 2, Nose(facing));

    /// <summary>
    /// Returns the pixels from the middle to the nose of the foremost flea; below 0 when only the rear of the row is left.
    /// </summary>
    float Nose(int dir)
    {
        float first = float.NegativeInfinity;
        foreach (var flea in fleas)
            if (flea.Alive) first = Math.Max(first, flea.Off * dir);
        return first + FLEA_LENGTH / 2;
    }

    /// <summary>Number of fleas that live. Elsewhere, Alive returns the object itself, or null if it is gone.</summary>
    public int Alive()
    {
        int alive = 0;
        foreach (var flea in fleas)
            if (flea.Alive) alive++;
        return alive;
    }

    public override void ForceParts(string key)
    {
        if (int.TryParse(key, System.Globalization.CultureInfo.InvariantCulture, out int n) && n > 0) forced = n;
    }

    /// <summary>Restores the swarm. A save knows only the sum of its hit points, so the fleas share them evenly.</summary>
    public override void Restore(EnemySave s)
    {
        base.Restore(s);
        foreach (var flea in fleas) (flea.Hp, flea.LastX) = (Hp / fleas.Length, WorldX(flea));
    }

    /// <summary>Number of fleas that the flock began with: those that a save had left, or a number that the first call rolls.</summary>
    int Count()
    {
        if (count > 0) return count;
        int least = Math.Max(1, Maths.RoundInt(Cfg.sandFleaFlockMin));
        int most = Math.Max(least, Maths.RoundInt(Cfg.sandFleaFlockMax));
        return count = forced > 0 ? forced : Dice.Range(least, most + 1);
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        LoadSheets();
        MakeSprite(walkSheet, Band + L_MAIN);
        fleas = new Flea[Count()];
        for (int i = 0; i < fleas.Length; i++)
        {
            float slot = (i - (fleas.Length - 1) / 2f) * SLOT;
            fleas[i] = new()
            {
                Hp = BeastParts.SandFleas.BodyHp, Slot = slot,
                Wob = Dice.Range(0f, WHOLE_SWAY), Cool = Dice.Range(0f, 0.6f), Phase = Dice.Range(0f, WALK_LOOP),
                Off = slot + Dice.Range(-2f, 2f),
                Body = i == 0 ? Spr : Object.AddSprite("flea", Spr.Material, Spr.Order, Spr.Sprite),
                Ghost = Object.AddSprite("ghost", material: null, ORDER_UNDERGROUND, Spr.Sprite, shown: false),
            };
            UnderLook.Apply(fleas[i].Ghost);
        }
    }

    float WorldX(Flea flea) => X + flea.Off;

    /// <summary>Moves the swarm. Fleas that are going into the sand or coming out stay at their holes.</summary>
    public override void MoveX(float dx)
    {
        X += dx;
        foreach (var flea in fleas)
            if (flea is { Alive: true, Act: Act.Dive or Act.Emerge }) flea.Off -= dx;
    }

    protected override void FaceMove(float dx)
    {
        if (Math.Abs(dx) < 0.001f) return;
        facing = Maths.Side(dx);
        Turn(facing);
    }

    /// <summary>Turns the fleas that go with the swarm. Those that dive, leap or come up look where they do so.</summary>
    void Turn(int dir)
    {
        foreach (var flea in fleas)
            if (flea.Act is Act.Walk or Act.Under) flea.Dir = dir;
    }
}
