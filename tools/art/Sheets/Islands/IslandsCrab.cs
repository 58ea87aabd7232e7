using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A crab the size of a boat. It shows its face and walks sideways, to the right.</summary>
[NotInGame]
static class IslandsCrab
{
    /// <summary>Frames of a cycle, and how many of them a foot is on the ground.</summary>
    const int Frames = 12, Planted = 8;

    public static readonly Sheet Sheet = new("crab", 128, 68, Frames, foot: (63, 3), (c, frame) =>
    {
        int bob = frame % 6 < 3 ? 0 : 1;
        var at = V(0, 26 + bob);
        for (int row = 2; row >= 0; row--)
            foreach (int side in (int[])[-1, 1])
                Leg(c, at + V(side * (12 + row * 5), -5), side, row, Step(frame + row * 4 + (side > 0 ? 6 : 0)));
        Claw(c, at + V(-21, -2), V(-37, 31 + bob), size: .64f, side: -1, open: frame is > 2 and < 6 ? 0 : 1);
        Shell(c, at);
        Face(c, at, frame);
        Claw(c, at + V(21, -2), V(37, 38 - bob), size: .9f, side: 1, open: frame is > 7 and < 10 ? 0 : 1);
    });

    /// <summary>A planted foot goes back by 2 pixels a frame.</summary>
    static Foot Step(int frame)
    {
        int f = frame % Frames;
        return f < Planted ? new(7 - f * 2) : new(-7 + (f - Planted + 1) * 3, f is 8 or 11 ? 2 : 5);
    }

    /// <summary>Up to a high knee, and down to a point.</summary>
    /// <param name="row">0 for the innermost pair of legs to 2 for the outermost.</param>
    static void Leg(Canvas c, Vector2 hip, int side, int row, Foot foot)
    {
        var toe = V(side * (21 + row * 14) + foot.X, foot.Lift);
        var knee = V(hip.X + (toe.X - hip.X) * .62f + side * 5, 20 + row * 4 + foot.Lift * .5f);
        int shift = row == 0 ? -1 : 0;
        c.Paint(Capsule(hip, knee, 3.8f, 3), Ramp.Violet.Brighter(shift), Relief.Strong);
        c.Paint(Capsule(knee, toe + V(0, 1), 2.8f, .6f), Ramp.Flesh.Brighter(shift), Relief.Strong);
        c.Paint(Ball(knee, 3), Ramp.Violet.Brighter(shift), Relief.Strong);
    }

    /// <summary>A shell like an upturned boat: toothed at its rim, overgrown on its back.</summary>
    static void Shell(Canvas c, Vector2 at)
    {
        c.Paint(Pod(at + V(0, -4), 21, 8, boxy: 2.4f), Ramp.Flesh.Darker(1), Relief.Strong);
        for (int x = -25; x <= 25; x += 5)
        {
            var tooth = Slab(at + V(x - 2.5f, 0), at + V(x, -5 + MathF.Abs(x) * .1f), at + V(x + 2.5f, 0));
            c.Paint(tooth, Ramp.Violet, Relief.Strong);
        }
        c.Paint(Pod(at, 29, 14, boxy: 2.2f).And(Box(-40, at.Y - 2, 80, 30)), Ramp.Violet, Relief.Strong);
        (int X, int Y, float Radius)[] barnacles =
            [(-19, 6, 2), (-15, 3, 1.3f), (-12, 8, 1.5f), (14, 4, 1.5f), (18, 6, 2.2f), (21, 2, 1.3f), (-2, 10, 1.3f)];
        foreach (var (x, y, r) in barnacles)
        {
            c.Paint(Ball(at + V(x, y), r), Ramp.Ivory, Relief.Soft);
            if (r > 1.4f) c.Dot(at.X + x, at.Y + y, Ramp.Violet, Tone.Outline);
        }
    }

    static void Face(Canvas c, Vector2 at, int frame)
    {
        // Eyes on stalks.
        foreach (int x in (int[])[-5, 6])
        {
            var eye = at + V(x + 1.5f, 19 + (frame is 6 or 7 ? -1 : 0));
            c.Paint(Capsule(at + V(x, 9), eye, 1.5f), Ramp.Flesh, Relief.Strong);
            c.Paint(Ball(eye, 3.3f), Ramp.Violet, Relief.Strong);
            c.Light(eye + V(1, 0), radius: 2, Ramp.Maw, lightScale: .4f, power: .7f);
        }
        // The maw with its teeth.
        var maw = at + V(1, -6);
        c.Paint(Pod(maw, 8, 3.6f, boxy: 2.6f).Flat(), Ramp.Maw.Darker(1), Relief.Strong);
        c.Paint(Pod(maw, 4, 2, boxy: 2.6f).Flat(), Ramp.Maw, Relief.None);
        foreach (int x in (int[])[-6, -2, 2])
            c.Paint(Capsule(maw + V(x + 1, 3), maw + V(x + 2, -2), 1.3f, .6f), Ramp.Flesh.Brighter(1));
    }

    /// <summary>A bent arm that carries a broad hand with two curved fingers.</summary>
    static void Claw(Canvas c, Vector2 shoulder, Vector2 hand, float size, int side, float open)
    {
        var elbow = V(shoulder.X + side * 12, shoulder.Y - 3);
        c.Paint(Capsule(shoulder, elbow, 3.6f, 3), Ramp.Violet, Relief.Strong);
        c.Paint(Capsule(elbow, hand, 3, 3.6f), Ramp.Violet, Relief.Strong);
        Vector2 Out(float x, float y) => hand + V(side * x, y) * size;
        Vector2 bend = Out(13 - open * 4, 20 - open * 7), tip = Out(7 + open * 9, 28 - open * 5);
        c.Paint(Capsule(Out(6, 6), bend, 4.4f * size, 3.6f * size), Ramp.Flesh, Relief.Strong);
        c.Paint(Capsule(bend, tip, 3.4f * size, .7f), Ramp.Flesh, Relief.Strong);
        c.Paint(Capsule(Out(0, 2), Out(-1, 12), 7.4f * size, 6 * size), Ramp.Flesh, Relief.Strong);
        c.Paint(Capsule(Out(-3, 13), Out(-3, 22), 4.6f * size, 3 * size), Ramp.Flesh, Relief.Strong);
        c.Paint(Capsule(Out(-3, 22), Out(3, 31), 3 * size, .7f), Ramp.Flesh, Relief.Strong);
    }
}
