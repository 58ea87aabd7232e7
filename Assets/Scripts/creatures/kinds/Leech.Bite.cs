namespace Tarnwel;

// Whom a leech goes for, and its bite.
public sealed partial class Leech
{
    /// <summary>Pixels from the dome's glass within which a leech attacks it.</summary>
    const float DOME_NEAR = 90;

    /// <summary>Factors on the setting leechBiteRadius for bites in a lunge and in a hop.</summary>
    const float LUNGE_REACH = 1.5f, HOP_REACH = 1.2f;

    /// <summary>Seconds of crawling before the next lunge, and seconds in the air before the next bite during a hop.</summary>
    float recoverT, biteT;

    /// <summary>
    /// Number of bites so far, counted from 0 again after a load. The setting leechBitesLeft is the number of the bite that kills
    /// the leech; 0 for none.
    /// </summary>
    int bites;

    /// <summary>The nearest prey. The dome's glass counts too, unless the leech flees.</summary>
    Quarry? Target(World w)
    {
        var prey = NearestPrey(w);
        var tree = w.Tree;
        if (!tree.Lives() || !tree.DomeStandsUp || State == St.Flee) return prey;
        float glass = tree.X + (X < tree.X ? -DOME_TOUCH : DOME_TOUCH), off = Math.Abs(glass - X);
        return off < DOME_NEAR && off < Distance(prey) ? new(glass, Dome: tree) : prey;
    }

    /// <summary>Bites in the air: in a lunge as soon as possible, in a hop only now and then.</summary>
    void BiteInFlight(float dt, World w)
    {
        if (lunging)
        {
            Bite(w, AirReach(LUNGE_REACH * Cfg.leechBiteRadius));
            return;
        }
        biteT -= dt;
        if (biteT <= 0) Bite(w, AirReach(HOP_REACH * Cfg.leechBiteRadius));
    }

    /// <summary>
    /// Returns the pixels within which a leech in the air bites the dome's glass or a titan. Its nose must touch other prey.
    /// </summary>
    static float AirReach(float reach) => Math.Max(1, reach - Cfg.leechBiteSink);

    /// <summary>Bites the target, if it is within reach, and bounces off.</summary>
    void Bite(World w, float reach)
    {
        if (Target(w) is not { } prey || !Meets(prey, reach)) return;
        biteT = Cfg.leechBiteInterval;
        float at = height;
        Bounce();
        Hurt(w, prey, at);
        bites++;
        int last = Maths.RoundInt(Cfg.leechBitesLeft);
        if (last > 0 && bites >= last) Hit(Hp);
    }

    bool Meets(Quarry prey, float reach) =>
        NoseTouch(prey.Body, at: Pos + new Vector2(MovedOn(prey.Body), 0)) ?? Math.Abs(prey.X - X) <= reach;

    /// <param name="at">Height of the bite in pixels.</param>
    void Hurt(World w, Quarry prey, float at)
    {
        if (prey.Dome is { } tree)
        {
            if (!tree.DomeStandsUp) return;
            w.Sparks(new(prey.X, at + 4));
            tree.HitDome(HitDamage);
        }
        else if (prey.Titan is { } titan) titan.BodyHit(HitDamage);
        else if (prey.Body is PlayerBody hero) hero.HitByEnemy(Theft);
        else if (prey.Body is Robot robot)
        {
            w.Sparks(new(robot.X, robot.FeetY + 15));
            robot.Damage(HitDamage);
        }
    }
}
