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
    /// Number of bites so far. The setting leechBitesLeft is the number of the bite that kills the leech; 0 for none.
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
    /// <param name="from">Where the leech was in the last frame.</param>
    void BiteInFlight(World w, Vector2 from)
    {
        if (lunging)
        {
            Bite(w, AirReach(LUNGE_REACH * Cfg.leechBiteRadius), from);
            return;
        }
        biteT -= Time.Delta;
        if (biteT <= 0) Bite(w, AirReach(HOP_REACH * Cfg.leechBiteRadius), from);
    }

    /// <summary>
    /// Returns the pixels within which a leech in the air bites the dome's glass or a titan. Its nose must touch other prey.
    /// </summary>
    static float AirReach(float reach) => Math.Max(1, reach - Cfg.leechBiteSink);

    /// <summary>Bites the target, if it is within reach, and bounces off.</summary>
    void Bite(World w, float reach, Vector2 from)
    {
        if (Target(w) is not { } prey || !Meets(prey, reach, from)) return;
        biteT = Cfg.leechBiteInterval;
        float at = height;
        Bounce();
        Hurt(w, prey, at);
        bites++;
        int last = Maths.RoundInt(Cfg.leechBitesLeft);
        if (last > 0 && bites >= last) Hit(Hp);
    }

    /// <summary>
    /// Whether the leech has met its prey since the last frame. In a long frame the two may have passed each other, so it is
    /// looked at in parts, and the leech goes back to where it was then.
    /// </summary>
    bool Meets(Quarry prey, float reach, Vector2 from)
    {
        var flown = Pos - from;
        float preyVx = prey.Body switch { PlayerBody body => body.Vx, Robot robot => robot.Vx, _ => 0 };
        int parts = Math.Max(1, Maths.RoundInt(60 * Time.Delta));
        for (int left = parts - 1; left >= 0; left--)
        {
            float ago = (float)left / parts;
            var then = Pos - ago * flown;
            // The prey is where it is now, so the leech is moved instead.
            var at = then + new Vector2(ago * Time.Delta * preyVx, 0);
            if (!(NoseTouch(prey.Body, at: at) ?? Math.Abs(prey.X - at.X) <= reach)) continue;
            X = then.X;
            SetHeight(then.Y);
            return true;
        }
        return false;
    }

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
