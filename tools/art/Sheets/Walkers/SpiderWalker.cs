using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's spider: one big round eye of glass in a teal shell, carried by six thin legs with high knees.</summary>
static class SpiderWalker
{
    const float Thigh = 23, Shin = 33;
    static readonly WalkerStrips strips = new("spider_walker", 104, 64);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Of("walk", SpiderGait.Walk, (l, i) => Paint(l, SpiderGait.Walking(i))),
        .. strips.Of("idle", SpiderGait.Idle, (l, i) => Paint(l, SpiderGait.Standing(i))),
        .. strips.Of("tap", SpiderGait.Tap, (l, i) => Paint(l, SpiderGait.Tapping(i))),
        .. new[] { "up", "mid", "down" }.SelectMany((name, from) => strips.Of($"start_{name}", SpiderGait.Start, (l, i) => Paint(l, SpiderGait.Starting(from, i)))),
        .. Enumerable.Range(0, SpiderGait.Walk / SpiderGait.StopEvery).SelectMany(stop => strips.Of($"stop_{stop * SpiderGait.StopEvery:00}", SpiderGait.Stop, (l, i) => Paint(l, SpiderGait.Stopping(stop, i)))),
        strips.Make("spider_walker_parked", 1, (c, _) => Parked(c)),
        strips.Make("spider_walker_open", 1, (c, _) => Parked(c)),
    ];

    static void Parked(Canvas c)
    {
        var layers = new WalkerLayers(c);
        Paint(layers, SpiderGait.Standing(0));
        layers.Whole(c);
    }

    static void Paint(WalkerLayers layers, SpiderPose pose)
    {
        (layers.Pitch, layers.Moved) = (pose.Pitch, (0, pose.Rise));
        Hull(layers.Hull, V(0, pose.Rise), pose.Beat);
        foreach (int leg in (int[])[4, 3, 5]) Leg(layers.Far, leg, pose, -1);
        foreach (int leg in (int[])[1, 0, 2]) Leg(layers.Near, leg, pose, 0);
    }

    /// <summary>A thigh that rises to a high knee, a long shin down to the point of the toe. The middle leg bends towards the eye.</summary>
    static void Leg(Canvas c, int leg, SpiderPose pose, int shift)
    {
        int side = (leg % 3) switch { 0 => 1, 1 => 0, _ => -1 };
        var hip = V(side * 11 + (shift < 0 ? 2 : 0), 14 + pose.Rise);
        var toe = pose.Toes[leg] + V(0, 1);
        var knee = side == 0 ? V(float.Lerp(hip.X, toe.X, .65f) + 2, hip.Y + 8 + pose.Toes[leg].Y * .4f) : Bend(hip, toe, side);
        Vector2 Down(float t) => Vector2.Lerp(knee, toe, t);

        c.Paint(Capsule(knee, toe, 2, .9f), Ramp.Light, shift, Join.Deep);
        c.Paint(Capsule(Down(.12f), Down(.55f), 2.8f, 2), Ramp.Walker.Hull, shift, Join.Deep);
        c.Paint(Capsule(Down(.88f), toe, 1.4f, 1.4f), Ramp.Hazard, shift, Join.None);
        c.Paint(Capsule(hip, knee, 3, 2.2f), Ramp.Steel, shift, Join.Deep);
        c.Paint(Ball(knee, 3.2f), Ramp.Copper, shift, Join.Deep);
        if (side != 0) c.Joints.Add(knee);
        if (shift < 0) return;
        c.Paint(Ball(hip, 3.8f), Ramp.Steel, 0, Join.Deep);
        c.Paint(Ball(hip, 1.8f), Ramp.Copper, 0, Join.None);
    }

    static Vector2 Bend(Vector2 hip, Vector2 toe, int side)
    {
        var to = toe - hip;
        float d = Math.Min(to.Length(), Thigh + Shin - .1f), along = (Thigh * Thigh - Shin * Shin + d * d) / (2 * d);
        to /= to.Length();
        return hip + to * along + V(-to.Y, to.X) * side * MathF.Sqrt(Math.Max(0, Thigh * Thigh - along * along));
    }

    static void Hull(Canvas c, Vector2 rise, int beat)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        Form Rows(float low, float high) => Box(rise.X - 40, rise.Y + low, 80, high - low);
        var shell = Pod(At(-1, 31), 18, 21, 2.6f);
        c.Paint(shell, Ramp.Walker.Hull, 1);
        c.Paint(shell.And(Rows(8, 17)), Ramp.SteelDark);
        c.Paint(shell.And(Rows(17, 19)), Ramp.Hazard, 0, Join.None);
        Eye(c, rise);
    }

    static void Eye(Canvas c, Vector2 rise)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        c.Paint(Ball(At(7, 31), 14), Ramp.Light, 0, Join.Deep);
        var glass = Ball(At(7, 31), 12.4f);
        for (int ring = 0; ring < 4; ring++) c.Paint(glass.And(Ball(At(12, 26), 44 >> ring, 36 >> ring)).Flat(), Ramp.Walker.Pane, ring - 1, Join.None);
    }
}
