namespace Tarnwel;

// A rocket of the titan climbs out of its tube, comes down on its aim from above, and hurts the creatures there.
public sealed partial class TitanFx
{
    /// <summary>A flight takes ROCKET_BASE seconds, and one more for every ROCKET_PACE pixels.</summary>
    const float ROCKET_BASE = 1, ROCKET_PACE = 520;

    /// <summary>Pixels by which a rocket sways in the middle of its way.</summary>
    const float SWAY = 2.5f;

    /// <summary>Pixels by which a rocket shudders in thick fog.</summary>
    const float SHUDDER = 6;

    struct Missile
    {
        /// <summary>Control points of the rocket's Bézier curve, from the tube to the aim.</summary>
        public Vector2 P0, P1, P2, P3;

        /// <summary>Place, and direction of the flight with a length of 1.</summary>
        public Vector2 Pos, Tan;

        /// <summary>Seconds flown, and to be flown.</summary>
        public float T, Dur;

        /// <summary>Phase of the swaying, in radians.</summary>
        public float Phase;

        /// <summary>Pixels flown since the last puff.</summary>
        public float Carry;

        /// <summary>True if the rocket will come down on the salt den's ooze.</summary>
        public bool Ooze;
    }

    readonly List<Missile> rockets = [];

    /// <summary>Returns the seconds that a rocket needs for this many pixels.</summary>
    public static float FlightTime(float way) => ROCKET_BASE + Math.Abs(way) / ROCKET_PACE;

    /// <summary>Launches a rocket. A boss may draw it away from its target.</summary>
    /// <param name="dir">Direction in which the tube points, with a length of 1.</param>
    public void Rocket(Vector2 from, Vector2 dir, Vector2 target)
    {
        bool ooze = Armed && Claimer(ref target) is SaltRock;
        float dx = target.X - from.X, way = Math.Abs(dx);
        rockets.Add(new()
        {
            P0 = from, P1 = from + dir * (70 + 0.2f * way), P2 = target + new Vector2(-0.15f * dx, 150 + 0.3f * way), P3 = target,
            Pos = from, Tan = dir, Dur = FlightTime(way), Phase = Dice.Range(0, 2 * Maths.PI), Ooze = ooze,
        });
        // Creatures see it coming and may dodge.
        Incoming.Add(target.X, FlightTime(way));

        Sfx.At("titan_rocket_launch", from.X);
        blinks.Add(new(BlinkKind.Hole, from, Life: 0.1f, D: dir));
        Shine(from, FIRE[1], TUBE_SHINE, TUBE_REACH);
        for (int i = 0; i < 8; i++)
            Add(Kind.Soot, from, new Vector2(Vary(-25, 25), Vary(-10, 15)) - dir * Vary(10, 60),
                life: Vary(1.2f, 2), r0: 2, r1: Vary(7, 10));
        for (int i = 0; i < 7; i++)
            Add(Kind.Fire, from, dir * Vary(20, 70) + RandomOffset(30), life: Vary(0.07f, 0.16f), r0: 2.2f, r1: 0.6f);
    }

    /// <summary>
    /// Returns the boss that draws a rocket to itself, or null; "target" becomes the place where it comes down.
    /// </summary>
    static IMortarTarget Claimer(ref Vector2 target)
    {
        foreach (var boss in MortarTargets.Now())
        {
            if (!boss.MortarReady || !boss.Claim(target, out var at)) continue;
            target = at;
            return boss;
        }
        return null;
    }

    void MoveRockets(float dt)
    {
        for (int i = rockets.Count - 1; i >= 0; i--)
        {
            var rocket = rockets[i];
            if (Fly(ref rocket, dt)) rockets[i] = rocket;
            else rockets.RemoveAt(i);
        }
    }

    /// <summary>Moves a rocket, which starts slowly and comes down fast; returns false once it has burst.</summary>
    bool Fly(ref Missile r, float dt)
    {
        r.T += dt;
        float flown = Maths.Clamp01(r.T / r.Dur), along = flown * (0.35f + 0.65f * flown);
        var (from, tan) = (r.Pos, BezierTan(r, along));
        r.Tan = tan / MathF.Sqrt(tan.X * tan.X + tan.Y * tan.Y);
        float sway = SWAY * Maths.Sin(Maths.PI * flown) * Maths.Sin(18 * flown + r.Phase);
        r.Pos = Maths.Bezier(r.P0, r.P1, r.P2, r.P3, along) + Across(r.Tan) * sway;
        if (Armed && ShakeInFog(ref r, dt)) return Burst(r.Pos, ooze: true);
        Trail(ref r, from, dt);
        if (Armed && Strikes(from, r.Pos, out var at)) return Burst(at, ooze: false);
        return flown < 1 || Burst(r.P3, r.Ooze);
    }

    /// <summary>Shakes a rocket that flies through a boss's fog; returns whether the fog makes it burst.</summary>
    static bool ShakeInFog(ref Missile r, float dt)
    {
        foreach (var boss in MortarTargets.Now())
        {
            float fog = boss.Fog(r.Pos);
            if (fog <= 0) continue;
            r.Pos += Across(r.Tan) * (Math.Min(fog, 1) * SHUDDER * Maths.Sin(3 * r.Phase + 40 * r.T));
            return boss.FogBurst(r.Pos, dt);
        }
        return false;
    }

    /// <summary>Whether a rocket that flies from one point to another hits a boss on its way, and where.</summary>
    static bool Strikes(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        foreach (var boss in MortarTargets.Now())
            if (boss.MortarReady && boss.Struck(from, to, out at)) return true;
        return false;
    }

    /// <summary>Ends a flight with a blast. Always returns false: the rocket doesn't fly on.</summary>
    /// <param name="ooze">True on the salt den's ooze, and also in its fog.</param>
    bool Burst(Vector2 at, bool ooze)
    {
        Boom(at, ROCKET_BOOM, nuke: false, ooze);
        if (Armed) Hurt(at);
        return false;
    }

    static void Hurt(Vector2 at)
    {
        if (!World.I.Lives()) return;
        var cfg = GameConfig.I.titan;
        TitanVictims.Strike(World.I, at.X, cfg.rocketRadius, cfg.rocketDamage, TitanVictims.Touched);

        // No foreach: a boss that is hit may call Now himself, which fills the same list again.
        for (int i = 0; i < MortarTargets.Now().Count; i++)
            if (MortarTargets.Now()[i] is { MortarReady: true } boss) boss.Blast(at, cfg.rocketRadius, cfg.rocketDamage);
    }

    static Vector2 BezierTan(in Missile r, float t)
    {
        float u = 1 - t;
        return (r.P1 - r.P0) * (3 * u * u) + (r.P2 - r.P1) * (6 * u * t) + (r.P3 - r.P2) * (3 * t * t);
    }
}
