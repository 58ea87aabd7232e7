using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's spider: one big round eye of glass in a teal shell, carried by six thin legs with high knees.</summary>
static class SpiderWalker
{
    const float Thigh = 23;
    static readonly WalkerStrips strips = new("spider_walker", 104, 64);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<SpiderPose>(Paint, (SpiderGait.Walk, SpiderGait.Walking), (SpiderGait.Idle, SpiderGait.Standing), (SpiderGait.Tap, SpiderGait.Tapping),
            (SpiderGait.Start, SpiderGait.Starting), (SpiderGait.StopEvery, SpiderGait.Stop, SpiderGait.Stopping)),
        strips.Make("spider_walker_parked", 1, (c, _) => Parked(c, shut: true).Whole(c)),
        strips.Make("spider_walker_open", 1, (c, _) => Parked(c, shut: false).Whole(c)),
        strips.Make("spider_walker_legs_parked", 1, (c, _) => Parked(c, shut: true).Legs(c)),
        strips.Make("spider_walker_cockpit", 1, (c, _) => Cabin.Room(c, Eye(default, .5f), Pilot.SpiderHead, 0, empty: true)),
        strips.Make("spider_walker_lid", 1, (c, _) => Lid(c)),
        strips.Make("spider_walker_lid_inner", 1, (c, _) => c.Paint(Eye(default, 1.6f).Flat(), WalkerRamps.Pane, 0, Join.None)),
        new("spider_walker_lid_arm", 40, 52, 61, (24, 6), (c, i) => Arm(c, i / 60f)),
    ];

    /// <summary>Without its pilot. The lid is a picture of its own while it moves, and leaves a hole.</summary>
    static WalkerLayers Parked(Canvas size, bool shut)
    {
        var layers = new WalkerLayers(size);
        var pose = SpiderGait.Standing(0);
        Hull(layers.Hull, default, empty: true);
        Legs(layers, pose);
        if (shut) return layers;
        var hole = size.Layer();
        hole.Paint(Eye(default, 1.6f), Ramp.Steel);
        layers.Hull.Clear(hole);
        return layers;
    }

    static void Lid(Canvas c)
    {
        Cabin.Pane(c, Eye(default, 1.6f));
        Cabin.Shine(c, Eye(default, 1.6f));
    }

    /// <summary>Two rods that carry the lid: out of its frame in the first fifth of their way, then up along the shell.</summary>
    static void Arm(Canvas c, float way)
    {
        float pop = 4.5f * Math.Min(1, way * 5), slide = 25.8f * Math.Max(0, way * 1.25f - .25f);
        Vector2 end = V(2 + .8533f * pop - .5215f * slide, 5 + .5215f * pop + .8533f * slide), half = end / 2 + V(9 - 4 * way, 0);
        c.Paint(Capsule(default, half, 1.6f), Ramp.Steel);
        c.Paint(Capsule(half, end, 1.2f), Ramp.Light);
        c.Paint(Ball(half, 2), Ramp.Copper);
    }

    static void Paint(WalkerLayers layers, SpiderPose pose)
    {
        (layers.Pitch, layers.Moved) = (pose.Pitch, (0, pose.Rise));
        Hull(layers.Hull, V(0, pose.Rise), pose.Beat);
        Legs(layers, pose);
    }

    static void Legs(WalkerLayers layers, SpiderPose pose)
    {
        foreach (int leg in (int[])[4, 3, 5]) Leg(layers.Far, leg, pose, -1);
        foreach (int leg in (int[])[1, 0, 2]) Leg(layers.Near, leg, pose, 0);
    }

    /// <summary>A thigh that rises to a high knee, a shin that slides out to the point of the toe. The middle leg bends towards the eye.</summary>
    static void Leg(Canvas c, int leg, SpiderPose pose, int shift)
    {
        int side = (leg % 3) switch { 0 => 1, 1 => 0, _ => -1 };
        var hip = V(side * 15.5f + (shift < 0 ? 2 : 0), (side == 0 ? 10.5f : 14) + pose.Rise);
        var toe = pose.Toes[leg] + V(0, 1);
        float reach = side * (toe.X - hip.X), raised = Math.Clamp(1.15f - reach * .018f + toe.Y * .012f, .5f, 1.25f);
        var knee = side == 0 ? V(float.Lerp(hip.X, toe.X, .6f) + 2, hip.Y + 3 + toe.Y * .3f) : hip + V(side * MathF.Cos(raised), MathF.Sin(raised)) * Thigh;
        Vector2 Down(float t) => Vector2.Lerp(knee, toe, t);

        c.Paint(Capsule(knee, toe, 2, .9f), Ramp.Light, shift, Join.Deep);
        c.Paint(Capsule(Down(.12f), Down(.55f), 2.8f, 2), WalkerRamps.Hull, shift, Join.Deep);
        c.Paint(Capsule(Down(.88f), toe, 1.4f, 1.4f), Ramp.Hazard, shift, Join.None);
        c.Paint(Capsule(hip, knee, 3, 2.2f), Ramp.Steel, shift, Join.Deep);
        c.Paint(Ball(knee, 3.2f), Ramp.Copper, shift, Join.Deep);
        if (side != 0) c.Joints.Add(knee);
        if (shift < 0) return;
        c.Paint(Ball(hip, 3.8f), Ramp.Steel, 0, Join.Deep);
        c.Paint(Ball(hip, 1.8f), Ramp.Copper, 0, Join.None);
    }

    static Form Eye(Vector2 rise, float less) => Ball(V(8, 30) + rise, 13.8f - less);

    public static void Hull(Canvas c, Vector2 rise, int beat = 0, bool empty = false)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        Form Rows(float low, float high) => Box(rise.X - 40, rise.Y + low, 80, high - low);

        // A jet at the back, a shell with a dark belly and a yellow line between them.
        Cabin.Jet(c, At(-17, 34));
        var shell = Pod(At(-1, 31), 18, 21, 2.6f);
        c.Paint(shell, WalkerRamps.Hull);
        c.Paint(shell.And(Rows(8, 17)), Ramp.SteelDark);
        c.Paint(shell.And(Rows(17, 19)), Ramp.Hazard, 0, Join.None);
        c.Seam(At(-9, 50), At(-9, 20));
        c.Paint(Box(rise.X + 2, rise.Y + 46, 7, 4).And(shell), Ramp.Ivory);
        c.Rivets(At(-13, 27), At(-13, 22));

        c.Paint(Eye(rise, 0), Ramp.Light, 0, Join.Deep);
        if (empty) Cabin.Pane(c, Eye(rise, 1.6f));
        else Cabin.Room(c, Eye(rise, 1.6f), Pilot.SpiderHead + rise, beat);
        Cabin.Shine(c, Eye(rise, 1.6f));

        c.Paint(Ball(At(19, 19), 3), Ramp.Steel, 0, Join.Deep);
        c.Light(At(20, 19), 1.9f, Ramp.Amber, .8f);
    }
}
