namespace Tarnwel;

// How a chain finds what is in front of its jaws, and bites it.
public sealed partial class Chain
{
    /// <summary>Pixels by which a target may step back and is bitten all the same.</summary>
    const float GRIP = 6;

    /// <summary>Frame of the bite in which the jaws close.</summary>
    const int BITE_FRAME = 6;

    /// <summary>Kind of the thing that this bite is meant for.</summary>
    Foe biting;

    /// <summary>Whether the jaws have closed in this bite, on a target or on nothing.</summary>
    bool struck;

    /// <summary>
    /// Returns the nearest thing in front of the skull or around it; of two that are equally near, the one looked at first.
    /// </summary>
    FoeAhead? Ahead(World w)
    {
        FoeAhead? best = null;
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && wall.X * Side > 0) Consider(new(Foe.Wall, wall.X - Wall.HALF_W * face, wall));
        foreach (var robot in w.Robots)
            if (robot.Lives() && !robot.Sheltered)
                Consider(new(Foe.Robot, EdgeOf(robot.Feet, robot, ROBOT_HALF), Robot: robot));
        foreach (var hero in w.Heroes(inSight: true)) Consider(new(Foe.Hero, EdgeOf(hero.Feet, hero, HERO_HALF), Hero: hero));
        if (TitanBody.Nearest(X) is { } titan) Consider(new(Foe.Titan, titan.BodyX - TITAN_HALF * face, Titan: titan));
        if (w.Tree.Alive() is { DomeStandsUp: true } tree) Consider(new(Foe.Dome, tree.X - DOME_TOUCH * face));
        return best;

        void Consider(FoeAhead t)
        {
            if ((t.Edge - X) * face > -JAWS && (best is not { } known || Gap(t) < Gap(known))) best = t;
        }
    }

    float EdgeOf(Rect? feet, Entity body, float half) =>
        (feet is not { } box ? body.X - face * half : face > 0 ? box.X : box.Right) - MovedOn(body);

    /// <summary>Pixels between the jaws and a target.</summary>
    float Gap(FoeAhead t) => (t.Edge - X) * face - JAWS;

    void Bite(World w)
    {
        bool lands = !struck && FrameIn(BITE_TIME) >= BITE_FRAME;
        struck |= lands;
        if (Ahead(w) is not { } target || target.What != biting || Gap(target) > GRIP) return;
        // The jaws stay at the target, but not while the chain is pushed: this would undo a push of less than GRIP per frame.
        if (!Pushed) MoveX(face * Math.Max(0, Gap(target)));
        if (lands) Strike(w, target);
    }

    void Strike(World w, FoeAhead target)
    {
        float at = X + JAWS * face;
        Sfx.At("chain_bite", at);
        if (Trace) Log.Info($"позвонец: грызёт {target.What}, длина {n} x={X:F0}");
        if (target.What == Foe.Robot) w.Sparks(new(at, AimHeight));
        target.Hurt(w, HitDamage, Theft);
        if (target.What == Foe.Wall) Chips(at);
    }
}
