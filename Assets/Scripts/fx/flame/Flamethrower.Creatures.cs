namespace Tarnwel;

// Creatures stop the flame. The flame heats them until they burn, or wears down the shield of those that have one.
public sealed partial class Flamethrower
{
    /// <summary>A creature that the flame has met lately.</summary>
    struct Victim
    {
        public Enemy Who;
        public bool InFlame;
        public Vector2 HitAt;

        /// <summary>Seconds in the flame, damage not yet dealt, and the value of "clock" from which it flinches again.</summary>
        public float Heat, Chip, FlinchAt;
    }

    /// <summary>Damage to a shield that is saved up and then dealt at once.</summary>
    const float CHUNK = 0.5f;

    /// <summary>Seconds between two flinches.</summary>
    const float FLINCH_EVERY = 0.16f;

    /// <summary>Seconds of <see cref="Victim.Heat"/> that a creature loses in each second out of the flame.</summary>
    const float HEAT_COOL = 0.5f;

    /// <summary>Minimum radius of a creature in pixels.</summary>
    const float HIT_MIN = 4;

    /// <summary>Pixels to the left and right of a node's way in one step, beyond which creatures aren't tested.</summary>
    const float HIT_NEAR = 40;

    /// <summary>Maximum seconds of flight for which the flame aims ahead.</summary>
    const float LEAD_MAX = 0.8f;

    /// <summary>Whether creatures stop the flame and take harm from it. If not, it passes through them.</summary>
    public bool Creatures = true;

    // These two are first values only: whoever owns the flame sets them from the settings in every frame.

    /// <summary>Seconds in the flame after which a creature catches fire; 0 for at once.</summary>
    public float IgniteAfter = 0.4f;

    /// <summary>Damage per second to a creature's shield. Creatures without a shield take none: they burn.</summary>
    public float Damage = 2;

    /// <summary>The creatures that the flame met in the last step.</summary>
    public readonly List<Enemy> Hits = [];

    readonly List<Victim> victims = [];

    Span<Victim> Victims => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(victims);

    /// <summary>Seconds that a creature has been in the flame. Out of it they dwindle again.</summary>
    public float Heat(Enemy e) => IndexOf(e) is var i and >= 0 ? victims[i].Heat : 0;

    int IndexOf(Enemy e)
    {
        for (int i = 0; i < victims.Count; i++)
            if (victims[i].Who == e) return i;
        return -1;
    }

    /// <summary>Where to aim to hit a creature on the move.</summary>
    public Vector2 Aim(Vector2 from, Enemy e)
    {
        const int ROUNDS = 3;
        var (target, offset, t) = (e.AimPoint, e.AimPoint - e.Ahead(0), 0f);
        for (int i = 0; i < ROUNDS; i++)
        {
            t = Flight((target - from).Length());
            target = e.Ahead(t) + offset;
        }
        return target + new Vector2(0, Drop(t));
    }

    /// <summary>Seconds that a node needs to fly d pixels; LEAD_MAX if it needs longer, or never gets there.</summary>
    public float Flight(float d)
    {
        // Drag stops a node after a certain way, of which d is the share "lost". Near its end the flight takes too long.
        const float NO_DRAG = 1e-4f, NEVER_THERE = 0.95f;
        float plain = d / Math.Max(Prof.Speed, 1), lost = Prof.Drag * plain;
        if (lost >= NEVER_THERE) return LEAD_MAX;
        return Math.Min(Prof.Drag <= NO_DRAG ? plain : -Maths.Log(1 - lost) / Prof.Drag, LEAD_MAX);
    }

    /// <summary>Pixels that a node falls in t seconds.</summary>
    public float Drop(float t) => Prof.Gravity / 2 * t * t;

    /// <summary>Whether something stops a node on its way in this step. If so, shows the impact.</summary>
    /// <param name="from">Where the node was before the step.</param>
    bool Stopped(Vector2 from, in Node node)
    {
        Enemy struck = null;
        float share = Creatures ? BlockCreatures(from, node.At, out struck) : -1, blocked = Block?.Invoke(from, node.At) ?? -1;
        if (blocked >= 0 && (share < 0 || blocked < share)) (struck, share) = (null, blocked);
        if (share < 0) return false;

        var at = Maths.Lerp(from, node.At, share);
        Impact(at, node.Speed, node.Thickness);
        if (struck != null) Lick(struck, at, node.Speed);
        return true;
    }

    /// <summary>Returns the share of the way from a to b at which the first creature stands; −1 if there is none.</summary>
    static float BlockCreatures(Vector2 a, Vector2 b, out Enemy struck)
    {
        struck = null;
        float first = -1;
        if (World.I.Alive() is not { } w) return first;
        foreach (var e in w.Enemies)
        {
            if (!e.Lives() || e.X < Math.Min(a.X, b.X) - HIT_NEAR || e.X > Math.Max(a.X, b.X) + HIT_NEAR) continue;
            if (e.Hp <= 0 || !e.Targetable) continue;
            float t = Along(a, b, e.AimPoint);
            bool met = (Maths.Lerp(a, b, t) - e.AimPoint).Length() <= Math.Max(e.AimRadius, HIT_MIN);
            if (met && (struck == null || t < first)) (struck, first) = (e, t);
        }
        return first;
    }

    /// <summary>Notes that the flame has met a creature, and shows that.</summary>
    void Lick(Enemy e, Vector2 at, Vector2 speed)
    {
        if (IndexOf(e) < 0) victims.Add(new() { Who = e });
        ref var victim = ref Victims[IndexOf(e)];
        (victim.InFlame, victim.HitAt) = (true, at);
        if (e.Shielded) return;
        Flesh(at, speed);
        if (clock < victim.FlinchAt) return;
        victim.FlinchAt = clock + FLINCH_EVERY;
        HitFx.Play(e, Harm.Fire, at, order);
    }

    /// <summary>
    /// Heats the creatures in the flame and cools the others. Called once in each step of the simulation, not in each frame: on a
    /// fast screen most frames have no step, and would count as misses.
    /// </summary>
    void Scorch(float dt)
    {
        Hits.Clear();
        foreach (ref var victim in Victims)
        {
            var e = victim.Who;
            if (victim.InFlame && e.Lives() && e.Hp > 0) Burn(ref victim, dt);
            else (victim.Heat, victim.Chip) = (victim.Heat - dt * HEAT_COOL, 0);
        }
        victims.RemoveAll(static victim => !victim.InFlame && victim.Heat <= 0);
        foreach (ref var victim in Victims) victim.InFlame = false;
    }

    /// <summary>Heats a creature until it catches fire. One under a shield can't burn: its shield is worn down.</summary>
    void Burn(ref Victim victim, float dt)
    {
        var e = victim.Who;
        Hits.Add(e);
        if (!e.Shielded)
        {
            if ((victim.Heat += dt) >= IgniteAfter) e.Ignite();
        }
        else if ((victim.Chip += Damage * dt) >= CHUNK)
        {
            e.Hit(victim.Chip, Harm.Fire, victim.HitAt);
            victim.Chip = 0;
        }
    }
}
