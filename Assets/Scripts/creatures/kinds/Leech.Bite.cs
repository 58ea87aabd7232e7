namespace Tarnwel;

// Whom it goes for, and the bite.
public sealed partial class Leech
{
    /// <summary>Pixels from the dome within which it attacks it.</summary>
    const float DOME_NEAR = 90;

    /// <summary>Seconds until the next lunge, and until the next bite.</summary>
    float recoverT, biteT;
    int bites;

    /// <summary>The nearest prey; the glass counts too, unless it flees.</summary>
    Quarry? Target(World w)
    {
        var prey = NearestPrey(w);
        var tree = w.Tree;
        if (!tree.Lives() || !tree.DomeStandsUp || State == St.Flee) return prey;
        float glass = tree.X + (X < tree.X ? -DOME_TOUCH : DOME_TOUCH), off = Math.Abs(glass - X);
        return off < DOME_NEAR && off < Distance(prey) ? new(glass, Dome: tree) : prey;
    }

    /// <summary>A lunge bites as soon as it can; a hop only when it happens to pass.</summary>
    void BiteInFlight(World w)
    {
        if (lunging)
        {
            Bite(w, AirReach(1.5f * Cfg.leechBiteRadius));
            return;
        }
        biteT -= Time.Delta;
        if (biteT <= 0) Bite(w, AirReach(1.2f * Cfg.leechBiteRadius));
    }

    /// <summary>It sinks into its prey's outline before it bites.</summary>
    static float AirReach(float reach) => Math.Max(1, reach - Cfg.leechBiteSink);

    void Bite(World w, float reach)
    {
        if (Target(w) is not { } prey) return;
        if (!(NoseTouch(prey.Body) ?? Math.Abs(prey.X - X) <= reach)) return;
        biteT = Cfg.leechBiteInterval;
        float bitten = height;
        Bounce();
        Hurt(w, prey, bitten);
        bites++;
        int last = Maths.RoundInt(Cfg.leechBitesLeft);
        if (last > 0 && bites >= last) Hit(Hp);
    }

    void Hurt(World w, Quarry prey, float at)
    {
        if (prey.Dome is { } tree)
        {
            if (!tree.DomeStandsUp) return;
            w.Sparks(new(prey.X, at + 4));
            ShakeHit(1);
            tree.HitDome(HitDamage);
        }
        else if (prey.Titan is { } titan) titan.BodyHit(HitDamage);
        else if (prey.Body is PlayerBody hero) hero.HitByEnemy(Theft);
        else if (prey.Body is Robot robot)
        {
            w.Sparks(robot.Pos + new Vector2(0, 15));
            robot.Damage(HitDamage);
        }
    }
}
