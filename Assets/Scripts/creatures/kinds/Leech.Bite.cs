namespace Tarnwel;

// Whom it goes for, and the bite.
public sealed partial class Leech
{
    const float TITAN_HALF = 46, DOME_AT = 100, DOME_NEAR = 90;

    /// <summary>What it goes for: a body, a titan or the dome; and the place to go for.</summary>
    readonly record struct Prey(float X, Entity Ent = null, ITitanBody Titan = null, TreeCore Dome = null);

    /// <summary>Seconds until the next lunge, and until the next bite.</summary>
    float recoverT, biteT;
    int bites;

    /// <summary>The nearest prey.</summary>
    Prey? Target(World w)
    {
        Prey? prey = null;
        float best = float.PositiveInfinity;
        if (w.HeroInSightNear(X) is { } hero)
        {
            prey = new(hero.X, hero);
            best = Math.Abs(hero.X - X);
        }
        chaseBot = w.NearestRobot(X, best, chaseBot);
        if (chaseBot != null)
        {
            prey = new(chaseBot.X, chaseBot);
            best = Math.Abs(chaseBot.X - X);
        }
        if (TitanBody.Nearest(X) is { } titan)
        {
            float edge = Math.Clamp(X, titan.BodyX - TITAN_HALF, titan.BodyX + TITAN_HALF);
            if (Math.Abs(edge - X) < best)
            {
                prey = new(edge, Titan: titan);
                best = Math.Abs(edge - X);
            }
        }
        var tree = w.Tree;
        if (!tree.Lives() || !tree.DomeStandsUp || State == St.Flee) return prey;
        float glass = tree.X + (X < tree.X ? -DOME_AT : DOME_AT), off = Math.Abs(glass - X);
        return off < DOME_NEAR && off < best ? new(glass, Dome: tree) : prey;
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
        if (!(NoseTouch(prey.Ent) ?? Math.Abs(prey.X - X) <= reach)) return;
        biteT = Cfg.leechBiteInterval;
        float bitten = height;
        Bounce();
        Hurt(w, prey, bitten);
        bites++;
        int last = Maths.RoundInt(Cfg.leechBitesLeft);
        if (last > 0 && bites >= last) Hit(Hp);
    }

    void Hurt(World w, Prey prey, float at)
    {
        if (prey.Dome is { } tree)
        {
            if (!tree.DomeStandsUp) return;
            w.Sparks(new(prey.X, at + 4));
            ShakeHit(1);
            tree.HitDome(HitDamage);
        }
        else if (prey.Titan is { } titan) titan.BodyHit(HitDamage);
        else if (prey.Ent is PlayerBody hero) hero.HitByEnemy(Theft);
        else if (prey.Ent is Robot robot)
        {
            w.Sparks(robot.Pos + new Vector2(0, 15));
            robot.Damage(HitDamage);
        }
    }
}
