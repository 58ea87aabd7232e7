using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's walker on legs: a chunky cabin with a big round glass between two strong bent legs.</summary>
static class LegsWalker
{
    const float Thigh = 13.3f, Shin = 15.7f, Hip = 35;
    static readonly WalkerStrips strips = new("hero_walker", 72, 72);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<LegsPose>(Paint, (LegsGait.Walk, LegsGait.Walking), (LegsGait.Idle, LegsGait.Standing), (LegsGait.Tap, LegsGait.Tapping),
            (LegsGait.Start, LegsGait.Starting), (LegsGait.StopEvery, LegsGait.StopLength, LegsGait.Stopping)),
        (strips with { Height = 92 }).Make("hero_board", 17, (c, i) => Parked(c, i / 16f)),
        new("hero_ladder", 24, 48, 41, (12, 21), (c, i) => c.Lay(Ladder(c.Layer(), i / 40f).Mirrored())),
    ];

    /// <summary>Slides down from below the dome, each part out of the one above.</summary>
    static Canvas Ladder(Canvas c, float down)
    {
        Vector2 top = V(0, 21), foot = V(4, -17), end = Vector2.Lerp(top, foot, down);
        if (down == 0) return c;
        for (float y = top.Y - 3; y > end.Y; y -= 4) c.Line(V(-3 + (top.Y - y) * .1f, y), V(3 + (top.Y - y) * .1f, y), Ramp.Hazard, 2);
        foreach (int side in (int[])[-3, 3]) c.Paint(Capsule(top + V(side, 0), end + V(side, 0), .9f), Ramp.Light);
        return c;
    }

    /// <summary>The empty walker, which looks the other way, while its dome opens.</summary>
    static void Parked(Canvas c, float open)
    {
        var layers = new WalkerLayers(c);
        var pose = LegsGait.Standing(0);
        LegsHull.Paint(layers.Hull, default, 0, 0, open, empty: true);
        Legs(layers, pose);
        var right = c.Layer();
        layers.Whole(right);
        c.Lay(right.Mirrored());
    }

    static void Paint(WalkerLayers layers, LegsPose pose)
    {
        (layers.Pitch, layers.Middle, layers.Moved) = (pose.Pitch, 7, (pose.Shift, pose.Rise));
        LegsHull.Paint(layers.Hull, V(pose.Shift, pose.Rise), pose.Swing, pose.Beat);
        Legs(layers, pose);
    }

    static void Legs(WalkerLayers layers, LegsPose pose)
    {
        Leg(layers.Near, V(-3.6f + pose.Shift + pose.Twist, Hip + pose.Rise), pose.Near, 0);
        Leg(layers.Far, V(4.3f + pose.Shift - pose.Twist, Hip + pose.Rise), pose.Far, -1);
    }

    /// <summary>The knee points forward and is found from the lengths of the two bones.</summary>
    public static void Leg(Canvas c, Vector2 hip, Boot boot, int shift)
    {
        var (sin, cos) = MathF.SinCos(boot.Tip);
        float pivot = boot.Tip > 0 ? 0 : -13;
        Vector2 Turn(float x, float y) => V(boot.X + pivot, boot.Lift) + V((x - pivot) * cos + y * sin, y * cos - (x - pivot) * sin);
        var ankle = Turn(-6.5f, 11);
        var to = ankle - hip;
        float d = Math.Min(to.Length(), Thigh + Shin - .1f), along = (Thigh * Thigh - Shin * Shin + d * d) / (2 * d);
        to /= to.Length();
        var knee = hip + to * along + V(-to.Y, to.X) * MathF.Sqrt(Thigh * Thigh - along * along);
        ankle = hip + to * d;
        Vector2 Down(float t, float ahead = 0) => Vector2.Lerp(knee, ankle, t) + Vector2.Normalize(V(knee.Y - ankle.Y, ankle.X - knee.X)) * ahead;
        c.Joints.AddRange([knee, ankle]);

        // The toe bends, so that it never digs into the ground while the heel lifts.
        var (rise, flat) = MathF.SinCos(MathF.Asin(Math.Clamp((boot.Lift - 1) / 8, 0, 1)));
        Vector2 Toe(float x, float y) => MathF.Sin(boot.Tip) <= rise ? Turn(x, y) : V(boot.X + x * flat + y * rise, boot.Lift + y * flat - x * rise);
        c.Paint(Slab(Turn(-13, 2), Turn(-13, 5), Turn(-11, 9), Turn(-2, 9), Turn(1, 7), Turn(1, 2)), Ramp.Steel, shift, Join.Deep);
        c.Paint(Slab(Toe(-.5f, 2), Toe(-.5f, 7), Toe(3, 6), Toe(6, 4), Toe(7, 2)), Ramp.Hazard, shift);
        c.Paint(Slab(Turn(-13.5f, -.1f), Turn(-13.5f, 2), Turn(0, 2), Turn(0, -.1f)), Ramp.Hose, 0, Join.None);
        c.Paint(Slab(Toe(-1, -.1f), Toe(-1, 2), Toe(7.5f, 2), Toe(7.5f, -.1f)), Ramp.Hose, 0, Join.None);

        c.Paint(Capsule(knee, ankle, 3.4f), Ramp.Arm, shift);
        c.Paint(Capsule(Down(.2f, .3f), Down(.85f, .3f), 4.2f, 5), WalkerRamps.Hull, shift, Join.Deep);
        c.Paint(Capsule(hip, knee, 5, 4.2f), Ramp.Steel, shift - 1, Join.Deep);
        c.Paint(Capsule(Vector2.Lerp(hip, knee, .3f) - V(0, 2.5f), Down(.25f, -2.5f), 1), Ramp.Light, shift);
        c.Paint(Ball(knee, 4.2f), Ramp.Steel, shift, Join.Deep);
        c.Paint(Ball(knee, 2.2f), Ramp.Copper, shift, Join.None);
        if (shift < 0) return;
        c.Paint(Ball(hip, 6), Ramp.Steel, 0, Join.Deep);
        c.Paint(Ball(hip, 3.6f), Ramp.Copper, 0, Join.None);
        c.Paint(Ball(hip, 1.4f), Ramp.SteelDark, -1, Join.None);
    }
}
