using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A plucked bird as tall as a gate: two legs, no wings, and jaws that don't let go.</summary>
static class ShakerSheets
{
    const int Steps = 8, Shakes = 6, Trophies = 10, Drops = 10;

    public static readonly Sheet
        Walk = new("shaker_one_walk", 96, 84, Steps, (42, 4), (c, frame) =>
        {
            float turn = frame / (float)Steps, nod = MathF.Sin(turn * 2 * MathF.Tau);
            Body(c, turn, V(22 + nod * 2, 46 - nod), 0, 0);
        }),
        Shake = new("shaker_one_shake", 96, 84, Shakes, (42, 4), (c, frame) =>
        {
            float swing = MathF.Sin(frame * MathF.Tau / Shakes);
            Body(c, .1f, V(23 + swing * 3, 31 + MathF.Abs(swing) * 3), .35f, 0);
        }),
        Trophy = new("shaker_one_trophy", 96, 84, Trophies, (42, 4), (c, frame) =>
        {
            // Head up and back, then down with all its weight.
            float k = frame / (Trophies - 1f), back = k < .35f ? k / .35f : Math.Max(0, 1 - (k - .35f) / .12f), down = k < .42f ? 0 : Math.Max(0, 1 - (k - .42f) / .5f);
            Body(c, .1f, V(21 - back * 16 + down * 8, 46 + back * 9 - down * 27), back * .8f, 0);
        }),
        Drop = new("shaker_one_drop", 96, 84, Drops, (42, 4), (c, frame) =>
        {
            float k = frame / (Drops - 1f), fall = Noise.Ease(k);
            Body(c, .1f, V(22 + fall * 6, 44 - fall * 37), 1 - fall, fall);
        });

    /// <param name="fall">How far its legs have given way.</param>
    static void Body(Canvas c, float turn, Vector2 head, float gape, float fall)
    {
        float bob = MathF.Sin(turn * 2 * MathF.Tau) * 1.2f;
        var hip = V(-5, 27 + bob - fall * 17);
        Leg(c, hip + V(3, 0), turn + .5f, fall, -1);
        var chest = hip + V(9, 6);
        c.Paint(Capsule(hip + V(-9, 3), hip + V(-20, 8 + bob), 3.4f, 1), Ramp.Flesh, 0, Join.Deep);
        c.Paint(Capsule(hip + V(-4, 1), chest, 10, 9), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(hip + V(0, -4), chest + V(2, -4), 4, 5), Ramp.Flesh, 0, Join.None);
        for (int i = 0; i < 5; i++)
        {
            var root = Vector2.Lerp(hip + V(-9, 8), chest + V(1, 8), i / 4f);
            c.Paint(Capsule(root, root + V(-5, 4 + i % 2 * 2), 1.7f, .5f), NightRamps.Shell, 1, Join.Soft);
        }
        for (int i = 0; i < 3; i++) c.Line(hip + V(-3 + i * 5, -1), hip + V(-1 + i * 5, 5), Ramp.Maw, i % 2 + 1);
        var neck = (chest + head) / 2 + V(4, -3);
        c.Paint(Capsule(chest + V(3, 3), neck, 6, 4.4f), Ramp.Flesh, 0, Join.Deep);
        c.Paint(Capsule(neck, head + V(-4, 0), 4.4f, 4), Ramp.Flesh, 0, Join.Deep);
        Jaws(c, head, gape);
        Leg(c, hip, turn, fall, 0);
    }

    static void Jaws(Canvas c, Vector2 at, float gape)
    {
        float open = 1.5f + gape * 6;
        c.Paint(Capsule(at + V(0, -2), at + V(13, -2 - open), 3, 1.2f), Ramp.Ivory, -1, Join.Deep);
        if (gape > .2f) c.Paint(Slab(at + V(0, 1), at + V(10, 1), at + V(9, -open), at + V(0, -3)), Ramp.Maw, -1, Join.None);
        c.Paint(Ball(at, 6, 5.6f), Ramp.Hide, 1, Join.Deep);
        c.Paint(Capsule(at + V(2, 2), at + V(16, 0), 4, 1), Ramp.Ivory, 0, Join.Deep);
        for (int i = 0; i < 4; i++) c.Dot(at.X + 5 + i * 2, at.Y - 1, Ramp.Ivory, Ramp.High);
        c.Stamp(at + V(-1, 2), Ramp.Maw, "444", "343");
        for (int i = 0; i < 3; i++) c.Paint(Capsule(at + V(-3, 4 - i), at + V(-9 - i, 8 - i * 3), 1.3f, .4f), NightRamps.Shell, 1, Join.Soft);
        c.Lamps.Add(new(at + V(4, 0), Ramp.Maw[Ramp.Base], .5f, .7f + gape * .3f, 13));
    }

    static void Leg(Canvas c, Vector2 hip, float turn, float fall, int shift)
    {
        var foot = Pace.At(turn, 62, 8);
        var heel = V(hip.X + 4 + foot.X * .55f + fall * 8, 3 + foot.Lift * (1 - fall));
        Vector2 knee = V(hip.X + 7 + foot.X * .2f, (hip.Y + heel.Y) / 2 + 5), hock = V(heel.X - 7, heel.Y + (hip.Y - heel.Y) * .36f);
        c.Paint(Capsule(hip, knee, 6.4f, 4), Ramp.Hide, shift, Join.Deep);
        c.Paint(Capsule(knee, hock, 3.4f, 2.2f), Ramp.Hide, shift, Join.Deep);
        c.Paint(Capsule(hock, heel, 2, 1.8f), Ramp.Flesh, shift, Join.Deep);
        for (int i = 0; i < 3; i++) c.Paint(Capsule(heel, heel + V(-4 + i * 5.4f, -1.8f), 1.5f, .8f), Ramp.Ivory, shift, Join.Soft);
    }
}
