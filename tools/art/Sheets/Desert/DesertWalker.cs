using static Tarnwel.Art.Form;
using static Tarnwel.Art.Hero;

namespace Tarnwel.Art;

/// <summary>
/// The hero's walker in the desert: a low round hull under a glass lid on six thin legs, in parts like those of <see cref="Hero"/>.
/// The legs move in two sets of three; a pose's near foot stands for the first set, its far foot for the second.
/// </summary>
static class DesertWalker
{
    const int WalkFrames = 48, Reach = 13, Spread = 38;

    public static readonly Vector2 MastTip = V(-14, 90);

    static readonly (Part Part, string Name, int W, int H, (int, int) Foot, Action<Canvas, Pose> Paint)[] Parts =
    [
        (Part.FarLeg, "desert_walker_legs_far", 124, 60, (60, 4), (c, p) => Legs(c, p.Drop, p.Far, p.Near, -1)),
        (Part.Pack, "desert_walker_backpack", 36, 44, (50, -27), (c, p) => Backpack.Paint(c, V(-32, 47 - p.Lag), p.Beat)),
        (Part.Body, "desert_walker_body", 62, 86, (30, -8), (c, p) => Body(c, V(0, 31 - p.Drop), p.Sway)),
        (Part.Helmet, "desert_walker_helmet", 18, 20, (8, -28), (c, p) => Helmet(c, V(1 + (p.Beat is 3 or 4 or 5 ? 1 : 0), 41 - p.Drop))),
        (Part.Glass, "desert_walker_glass", 54, 26, (27, -28), (c, p) => Glass(c, V(0, 31 - p.Drop))),
        (Part.NearLeg, "desert_walker_legs_near", 124, 60, (62, 4), (c, p) => Legs(c, p.Drop, p.Near, p.Far, 0)),
    ];

    public static readonly Sheet[] Walk = Strip(Parts, "walk", WalkFrames, Pace), Idle = Strip(Parts, "idle", Gait.IdleFrames, Stand);

    /// <summary>In 48 frames the ground passes by 48 pixels: a planted foot glides back one pixel a frame.</summary>
    static Pose Pace(int frame) => new(Step(frame), Step(frame + WalkFrames / 2), Bob(frame), Bob(frame - 4), frame / 4);

    static Pose Stand(int frame) => new(new(Reach), new(-Reach), Gait.Breath(frame), Gait.Breath(frame - 4), frame / 4);

    static Foot Step(int frame) => DesertForms.Step(frame, WalkFrames, 2 * Reach + 1, 1, Reach, 10);
    static int Bob(int frame) => MathF.Cos((frame - 4) * MathF.Tau / (WalkFrames / 2)) > 0 ? 1 : 0;

    /// <summary>The three legs of one side: the outer two belong to one set, the middle one to the other.</summary>
    static void Legs(Canvas c, int drop, Foot outer, Foot middle, int shift)
    {
        Leg(c, V(-18, 21 - drop), outer with { X = outer.X - Spread }, -1, shift);
        Leg(c, V(1, 18 - drop), middle with { X = middle.X + 4 }, 0, shift);
        Leg(c, V(18, 21 - drop), outer with { X = outer.X + Spread }, 1, shift);
    }

    /// <summary>A thigh that rises to a high knee, a long shin down to the point of the foot. Side 0 is the leg that bends towards the eye.</summary>
    static void Leg(Canvas c, Vector2 hip, Foot foot, int side, int shift)
    {
        var toe = V(foot.X, foot.Lift + 1);
        var knee = side == 0 ? V(float.Lerp(hip.X, toe.X, .7f) + 3, hip.Y + 6 + foot.Lift * .3f) : DesertForms.Knee(hip, toe, 24, 38, side);
        Vector2 Down(float t) => Vector2.Lerp(knee, toe, t);

        c.Paint(Capsule(knee, Down(1), 1.8f, .9f), Ramp.Light, shift, Join.Deep);
        c.Paint(Capsule(Down(.1f), Down(.5f), 2.4f, 1.8f), Ramp.Teal, shift, Join.Deep);
        c.Paint(Capsule(Down(.9f), Down(1), 1.3f, 1.4f), Ramp.Hazard, shift, Join.None);
        c.Paint(Capsule(hip, knee, 2.6f, 1.8f), Ramp.Steel, shift, Join.Deep);
        c.Paint(Ball(knee, 2.8f), Ramp.Copper, shift, Join.Deep);
        if (shift == 0) c.Paint(Ball(hip, 3.6f), Ramp.Steel, 0, Join.Deep);
        if (shift == 0) c.Paint(Ball(hip, 1.5f), Ramp.Copper, 0, Join.None);
    }

    static Form Hull(Vector2 at) => Pod(at, 25, 17, 2.5f);
    static Form Dome(Vector2 at) => Pod(at + V(1, 3), 22, 15.5f, 2.2f).And(Above(at, 3));
    static Form Above(Vector2 at, float y) => Box(at.X - 30, at.Y + y, 60, 40);

    static void Body(Canvas c, Vector2 at, int sway)
    {
        Mast(c, V(-15, at.Y + 16), sway);
        c.Paint(Capsule(at + V(-20, -1), at + V(-27, 5), 2), Ramp.Steel, 0, Join.Deep);   // holds the tank

        // The bowl: a dark belly, a yellow line, mended paint.
        var bowl = Hull(at).Less(Above(at, 4));
        c.Paint(bowl, Ramp.Teal, 1);
        c.Paint(bowl.Less(Above(at, -9)), Ramp.SteelDark);
        c.Paint(bowl.Less(Above(at, -7)).And(Above(at, -9)), Ramp.Hazard, 0, Join.None);
        c.Paint(Box(at.X - 10, at.Y - 6, 10, 8), Ramp.Ivory);
        c.Rivets(at + V(-9, 0), at + V(-2, 0), at + V(-9, -5), at + V(-2, -5));
        c.Seam(at + V(6, 2), at + V(6, -7));
        c.Stamp(at + V(9, -5), Ramp.Steel, ".3..33", "33.3..");

        // The lit room below the lid.
        for (int ring = 0; ring < 4; ring++) c.Paint(Dome(at).And(Ball(at + V(14, 4), 44 >> ring, 36 >> ring)).Flat(), Ramp.Cabin, ring - 1, Join.None);
        c.Paint(Dome(at).And(Capsule(at + V(-7, 2), at + V(-8, 11), 2.6f)), Ramp.Bark);
        c.Paint(Dome(at).And(Capsule(at + V(0, 1), at + V(0, 5), 5, 4)), Ramp.Cloth, 0, Join.None);
        c.Paint(Dome(at).And(Slab(at + V(10, 2), at + V(10, 7), at + V(15, 9), at + V(22, 2))), Ramp.SteelDark);
        c.Stamp(at + V(12, 6), Ramp.Cyan, "3.2");
        c.Paint(Box(at.X - 25, at.Y + 2, 50, 3), Ramp.Light, 0, Join.Deep);
        c.Dot(at.X + 24, at.Y, Ramp.Amber, 4);
        c.Lamps.Add(new(at + V(26, 0), Ramp.Amber[Ramp.Base], .8f, .6f, 4));
    }

    /// <summary>The lid: a thin film, a bright rim, the sky in it.</summary>
    static void Glass(Canvas c, Vector2 at)
    {
        c.Paint(Dome(at).Flat(), Ramp.Pane, 1, Join.None);
        c.Paint(Dome(at).Less(Pod(at + V(1, 3), 21, 14.5f, 2.2f)).Flat(), Ramp.Rim, 1, Join.None);
        c.Line(at + V(-14, 11), at + V(-8, 16), Ramp.Shine, 4);
        c.Line(at + V(-15, 8), at + V(-14, 10), Ramp.Shine, 4);
        c.Line(at + V(15, 13), at + V(19, 8), Ramp.Shine, 5);
    }
}
