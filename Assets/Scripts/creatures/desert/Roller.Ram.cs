namespace Tarnwel;

// How the beetle finds what stands in the ball's way, and rams it.
public sealed partial class Roller
{
    /// <summary>Pixels beyond the thrust within which a foe is still hit.</summary>
    const float RAM_SLACK = 4;

    /// <summary>The foe at which this ram is aimed. The blow hurts whichever foe of the same kind is then in front.</summary>
    FoeAhead hit;

    /// <summary>True once this ram's blow is over, even if it has missed.</summary>
    bool struck;

    /// <summary>Seconds until the beetle may ram again.</summary>
    float cool;

    /// <summary>Returns the foe that the ball would meet first; null if there is none in front of the beetle.</summary>
    FoeAhead? Ahead(World w)
    {
        FoeAhead? best = null;
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && wall.X * Side > 0) Offer(new(Foe.Wall, wall.X - Wall.HALF_W * face, Wall: wall));
        foreach (var robot in w.Robots)
            if (robot.Lives() && !robot.Sheltered) Offer(new(Foe.Robot, robot.X - MovedOn(robot) - ROBOT_HALF * face, Robot: robot));
        foreach (var hero in w.Heroes(inSight: true)) Offer(new(Foe.Hero, hero.X - MovedOn(hero) - HERO_HALF * face, Hero: hero));
        if (TitanBody.Nearest(X) is { } titan) Offer(new(Foe.Titan, titan.BodyX - TITAN_HALF * face, Titan: titan));
        if (w.Tree.Lives() && w.Tree.DomeStandsUp) Offer(new(Foe.Dome, w.Tree.X - DOME_TOUCH * face));
        return best;

        void Offer(FoeAhead foe)
        {
            if ((foe.Edge - X) * face > 0 && (best == null || foe.Edge * face < best.Value.Edge * face)) best = foe;
        }
    }

    /// <summary>Returns the pixels between the ball and a foe; below 0 if they overlap.</summary>
    float Gap(FoeAhead foe) => (foe.Edge - X) * face - Front;

    void WindUp(FoeAhead target)
    {
        hit = target;
        Sfx.At("roller_windup", X);
        Begin(Act.Ram);
    }

    void Strike(World w)
    {
        float thrust = RAM_DX[HIT_FRAME];
        if (Ahead(w) is not { } foe || foe.What != hit.What || Gap(foe) > thrust + RAM_SLACK) return;
        if (Trace) Log.Info($"навозник: удар по {foe.What}, урон {HitDamage:F1} x={X:F0}");
        float at = X + (Front + thrust) * face;
        Sfx.At("roller_ram", at);
        Burst(at, n: 8, spread: 30, up: 60, R0);
        if (foe.What == Foe.Robot) w.Sparks(new(at, 10));
        foe.Hurt(w, HitDamage, Theft);
    }
}
