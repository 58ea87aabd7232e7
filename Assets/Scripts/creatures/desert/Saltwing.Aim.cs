namespace Tarnwel;

// Whom a saltwing stings, and where.
public sealed partial class Saltwing
{
    /// <summary>The target: one of these is set, or none. Ent is a hero or a robot, Dome the tree whose dome is stung.</summary>
    readonly record struct Aim(Entity Ent = null, ITitanBody Titan = null, TurretOrb Orb = null, TreeCore Dome = null)
    {
        public object Key => Ent ?? Titan ?? Orb ?? (object)Dome;
        public float X => Ent?.X ?? Titan?.BodyX ?? Orb?.X ?? Dome?.X ?? float.PositiveInfinity;

        /// <summary>Whether the target is stung from above. Heroes and robots are, all others from the side.</summary>
        public bool Down => Ent != null;
    }

    /// <summary>Pixels above its feet at which a robot is stung, and also a pilot on foot.</summary>
    const float ROBOT_TOP = 33;

    /// <summary>Height in pixels at which a player's walker is stung.</summary>
    const float HERO_TOP = 50;

    /// <summary>Height in pixels at which a titan is stung.</summary>
    const float TITAN_MID = 129;

    /// <summary>Pixels from the middle of a titan and of an orb to the place at their side that is stung.</summary>
    const float TITAN_SIDE = 70, ORB_R = 15;

    /// <summary>Pixels from the target within which the saltwing no longer changes the side from which it comes.</summary>
    const float KEEP_SIDE = 40;

    /// <summary>Seconds over which the target's speed is smoothed.</summary>
    const float TRACK_LAG = 0.15f;

    Aim aim;

    /// <summary>Whether there is a target.</summary>
    bool aimed;

    /// <summary>The target in the last frame.</summary>
    object aimKey;

    /// <summary>Place where the stinger should land.</summary>
    Vector2 aimAt;

    /// <summary>X of aimAt in the last frame.</summary>
    float aimLastX;

    /// <summary>Smoothed speed of aimAt to the right, in pixels per second.</summary>
    float aimV;

    /// <summary>Side of the target from which the saltwing comes: 1 for the right, −1 for the left.</summary>
    int approach = 1;

    Aim Target(World w)
    {
        var best = new Aim(w.HeroInSightNear(X));
        chaseBot = w.NearestRobot(X, DistanceTo(best.X), chaseBot);
        if (chaseBot != null) best = new(chaseBot);
        if (TitanBody.Nearest(X) is { } titan) best = Nearer(best, new(Titan: titan));
        if (w.OrbTarget(X, side: 0, DistanceTo(best.X)) is { Seated: true } orb) best = new(Orb: orb);
        return w.Tree.Lives() && w.Tree.DomeStandsUp ? Nearer(best, new(Dome: w.Tree)) : best;
    }

    Aim Nearer(Aim best, Aim other) => DistanceTo(other.X) < DistanceTo(best.X) ? other : best;

    static bool Alive(Aim aim) => aim switch
    {
        { Orb: { } orb } => orb.Lives() && orb.Object.ActiveInTree && orb.Seated,
        { Titan: { } titan } => titan.Lives() && titan.BodyAlive,
        _ => aim.Ent.Lives() || aim.Dome.Lives(),
    };

    /// <summary>Updates the place where the stinger should land, and between stings also the side from which to come.</summary>
    void Refresh()
    {
        if (act != Act.Sting && DistanceTo(aim.X) > KEEP_SIDE) approach = aim.X <= X ? 1 : -1;
        aimAt = aim switch
        {
            { Ent: Robot robot } => new(robot.X, ROBOT_TOP + robot.FeetY),
            { Ent: { } body } => new(body.X, body is Protagonist ? HERO_TOP : ROBOT_TOP),
            { Titan: { } titan } => new(titan.BodyX + approach * TITAN_SIDE, TITAN_MID),
            { Orb: { } orb } => orb.Middle + new Vector2(approach * ORB_R, 0),
            _ => aim.Dome.DomeSide(approach, 0.5f),
        };
    }

    /// <summary>Measures the target's speed; returns true when it is a new target.</summary>
    bool Track(float dt)
    {
        object key = aimed ? aim.Key : null;
        bool changed = key != aimKey;
        if (changed) (aimKey, aimV) = (key, 0);
        else if (dt > 0) aimV += Ease.Approach(dt / TRACK_LAG) * ((aimAt.X - aimLastX) / dt - aimV);
        aimLastX = aimAt.X;
        return changed && aimed;
    }
}
