namespace Tarnwel;

// How a turret chooses its target. The orb can't look into a cone straight below itself, where its own mast is:
// the dead zone, after which much is named here.
public partial class Turret
{
    /// <summary>Pixels behind the turret's middle up to which a creature still counts as in front of it.</summary>
    const float FRONT_SLACK = 8;

    /// <summary>Pixels by which a creature below must have passed the orb's middle before the eye changes sides.</summary>
    const float DEAD_FLIP = 3;

    /// <summary>Seconds for which the cone that the turret can't shoot into flashes.</summary>
    const float DEAD_SHOW = 0.9f;

    /// <summary>
    /// The creature that was the biggest when the turret last chose. Unlike the target it isn't forgotten after a shot, so that
    /// the next one goes to it again.
    /// </summary>
    Enemy prey;

    /// <summary>Seconds for which the cone still flashes.</summary>
    float deadT;

    /// <summary>Side of the cone along which the eye follows a creature below, −1 or 1; 0 while it doesn't.</summary>
    int deadSide;

    static bool BiggestMode => Cfg.targetMode >= 0.5f;

    /// <summary>Radians from straight down to the edge of the cone that the turret can't shoot into.</summary>
    static float HalfDeadAngle => Cfg.deadAngle / 2 * Maths.TO_RADIANS;

    /// <summary>Returns the tip of the cone that the turret can't shoot into: the orb's middle; without an orb, the eye.</summary>
    Vector2 Apex(Vector2 eye) => Orb?.Middle ?? eye;

    /// <summary>Radians between straight down and the way from one point to another.</summary>
    static float FromDown(Vector2 apex, Vector2 to) => Maths.Atan2(Math.Abs(to.X - apex.X), apex.Y - to.Y);

    bool InDeadZone(Vector2 eye, Vector2 to)
    {
        var apex = Apex(eye);
        return to.Y < apex.Y && FromDown(apex, to) < HalfDeadAngle;
    }

    static bool InRange(Vector2 eye, Vector2 to) => Vector2.DistanceSquared(eye, to) <= Cfg.shotRange * Cfg.shotRange;
    bool Reaches(Vector2 eye, Vector2 to) => InRange(eye, to) && !InDeadZone(eye, to);

    static Vector2 Chest(Enemy e) => e.Pos + new Vector2(0, e.AimHeight);

    /// <summary>Whether the turret can hit some part of a creature.</summary>
    bool Fits(Enemy e, Vector2 eye) => e.IsOn() && !e.Underground && Search(e, eye, out _);

    /// <summary>Returns the point of a creature at which the turret aims.</summary>
    Vector2 AimOf(Enemy e, Vector2 eye) => Search(e, eye, out var at) ? at : e.AimPoint;

    /// <summary>Looks for a point of the creature that the turret can hit; returns whether there is one.</summary>
    bool Search(Enemy e, Vector2 eye, out Vector2 at) =>
        e.AimWithin((turret: this, eye), static (who, to) => who.turret.Reaches(who.eye, to), out at);

    /// <summary>
    /// Finds a target: by the settings, either the biggest creature, or the nearest in front and only then the nearest behind.
    /// </summary>
    Enemy PickTarget(Vector2 eye)
    {
        if (BiggestMode) return PickBiggest(eye);
        Enemy front = null, behind = null;
        foreach (var e in World.I.Enemies)
        {
            if (!Fits(e, eye)) continue;
            ref var nearest = ref Ahead(e) ? ref front : ref behind;
            if (nearest == null || Math.Abs(e.X - X) < Math.Abs(nearest.X - X)) nearest = e;
        }
        return front ?? behind;
    }

    bool Ahead(Enemy e) => (e.X - X) * Maths.Side(Side) >= -FRONT_SLACK;

    /// <summary>Finds the biggest creature. Only a bigger one takes the turret off the target that it has chosen.</summary>
    Enemy PickBiggest(Vector2 eye)
    {
        var biggest = Biggest(eye);
        return prey = Fits(prey, eye) && (biggest == null || prey.Size >= biggest.Size) ? prey : biggest;
    }

    Enemy Biggest(Vector2 eye)
    {
        Enemy best = null;
        foreach (var e in World.I.Enemies)
            if (Fits(e, eye) && (best == null || (Maths.Near(e.Size, best.Size) ? Nearer(e, best, eye) : e.Size > best.Size)))
                best = e;
        return best;
    }

    static bool Nearer(Enemy a, Enemy b, Vector2 eye) =>
        Vector2.DistanceSquared(eye, Chest(a)) < Vector2.DistanceSquared(eye, Chest(b));

    /// <summary>
    /// Lets the eye follow the nearest creature in the cone below, along the cone's edge, when nothing else is in range.
    /// </summary>
    void TrackUnder(Vector2 eye)
    {
        if (DeadTarget(eye) is not { } under)
        {
            deadSide = 0;
            return;
        }
        tracking = true;
        if (beamGrow <= 0) Orb.AimAt(ClampToDead(eye, Chest(under)));
        if (deadT <= 0) deadT = DEAD_SHOW;
    }

    /// <summary>Returns the nearest creature in range if all of them are in the cone below; null otherwise.</summary>
    Enemy DeadTarget(Vector2 eye)
    {
        Enemy nearest = null;
        foreach (var e in World.I.Enemies)
        {
            if (!e.IsOn() || !InRange(eye, Chest(e))) continue;
            if (!InDeadZone(eye, Chest(e))) return null;
            if (nearest == null || Nearer(e, nearest, eye)) nearest = e;
        }
        return nearest;
    }

    /// <summary>
    /// Returns the point at which the eye looks instead of a creature in the cone: as far away, but in the direction of the
    /// cone's edge.
    /// </summary>
    Vector2 ClampToDead(Vector2 eye, Vector2 to)
    {
        float far = Vector2.Distance(eye, to), off = to.X - Apex(eye).X;
        if (far < 0.01f) return to;
        if (deadSide == 0 || Math.Abs(off) > DEAD_FLIP) deadSide = Maths.Side(off);
        return eye + far * new Vector2(Maths.Sin(HalfDeadAngle) * deadSide, -Maths.Cos(HalfDeadAngle));
    }
}
