using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A fat ringed worm, as long as a robot's foot, with a lit hole of teeth for a face.</summary>
static class LeechSheets
{
    /// <summary>How much the back arches in each picture of the crawl; it reaches out in the seventh.</summary>
    static readonly float[] Arch = [.3f, .55f, .85f, 1, .8f, .45f, 0, .1f];

    /// <summary>Tail, head and the back's bow in each picture of the jump: it coils, flies with open jaws, and lands flat.</summary>
    static readonly (Vector2 Tail, Vector2 Head, float Bow, float Gape)[] Leap =
    [
        (V(-8, 2), V(6.5f, 3), 3, 0), (V(-6, 2), V(5.5f, 3), 6, 0), (V(-5, 2), V(4.5f, 3), 8, 0),
        (V(-4.5f, 2), V(4.5f, 3), 9, 0), (V(-4, 2), V(3.5f, 3.5f), 9, .4f), (V(-6, 2), V(4.5f, 6.5f), 5, .6f),
        (V(-8, 1.5f), V(7.5f, 8), 1, 1), (V(-10, 3), V(9, 7), 0, 1), (V(-10, 5), V(10, 4.5f), 2, 1),
        (V(-9, 6), V(10, 3), 3, 1), (V(-9, 5.5f), V(10, 3), 3, .8f), (V(-8, 4), V(8.5f, 3), 2, .4f),
        (V(-8, 2), V(6.5f, 2.8f), -.6f, 0), (V(-10, 1.8f), V(9, 2.6f), -.8f, 0), (V(-9, 2), V(7.5f, 2.8f), 1, 0), (V(-8, 2), V(6.5f, 3), 2, 0),
    ];

    public static readonly Sheet
        Crawl = new("leech", 32, 22, 8, (16, 2), (c, frame) =>
        {
            float arch = Arch[frame];
            Worm(c, V(-10 + 6 * arch, 2), V(frame is 6 or 7 ? 7.5f : 6.5f, 3), 1 + 9 * arch, frame is 5 or 6 ? .7f : 0);
        }),
        Jump = new("leech_jump", 36, 26, 16, (18, 4), (c, frame) =>
        {
            var (tail, head, bow, gape) = Leap[frame];
            Worm(c, tail, head, bow, gape);
        }),
        Squash = new("leech_squash", 64, 24, 16, (20, 2), Smear, outlined: false);

    static void Worm(Canvas c, Vector2 tail, Vector2 head, float bow, float gape)
    {
        const int rings = 8;
        var top = (tail + head) / 2 + V(-1, bow * 1.6f);
        for (int i = 0; i <= rings; i++)
        {
            float t = i / (float)rings, r = 1.7f + 1.5f * MathF.Sin(t * 2.6f);
            var at = Vector2.Lerp(Vector2.Lerp(tail, top, t), Vector2.Lerp(top, head, t), t);
            at.Y = Math.Max(at.Y, r - .2f);
            c.Paint(Ball(at, r), i % 2 == 0 ? Ramp.Flesh : Ramp.Hide, i % 2, Join.Soft);
            if (i is 2 or 4 or 6) c.Dot(at.X, at.Y + r - 1, Ramp.Maw, Ramp.Lit);
        }
        c.Paint(Ball(head, 3.1f), Ramp.Flesh, 0, Join.Deep);
        var mouth = head + V(1, -1.5f);
        if (gape > .5f) c.Stamp(mouth + V(-1, -1), Ramp.Maw, "343", "121", "121", "343");
        else c.Stamp(mouth + V(0, 0), Ramp.Maw, "34", "12", "34");
        c.Stamp(head + V(-1, 1), Ramp.Face, "4");
        c.Lamps.Add(new(mouth + V(1, 1), Ramp.Maw[Ramp.Base], .3f, .6f + gape * .3f, 7));
    }

    /// <summary>Bursts under the foot, is dragged out to a rag, and dries. The light goes out of it bubble by bubble.</summary>
    static void Smear(Canvas c, int frame)
    {
        float k = frame / 15f, drag = 1 - (1 - k) * (1 - k), wet = 1 - k;
        float back = -11 + drag * 7, front = 9 + drag * 27;
        for (int x = (int)back; x <= front; x++)
        {
            float t = (x - back) / (front - back), lumps = Noise.At(x * .35f, 0, 7);
            float tall = 1 + 4.4f * wet * wet * (1.1f - t) * (.4f + lumps);
            if (t > .5f && Noise.Hash(x / 3, 0, 9) < (t - .4f) * k) continue;   // the far end tears into drops
            for (int y = 0; y < tall; y++)
            {
                int tone = (y >= tall - 1 ? Ramp.Lit : Ramp.Base) - (k > .75f ? 1 : 0);
                c.Dot(x, y, Noise.At(x * .6f, y, 11) < .62f ? NightRamps.Gore : NightRamps.Slime, tone);
            }
        }
        for (int i = 0; i < 7 && frame < 5; i++)   // the skin bursts upwards first
        {
            float fly = (frame + 1) * (1.5f + Noise.Hash(i, 0, 3) * 2);
            var at = V(-8 + i * 3 + fly * (.3f + i * .14f), 3 + fly - frame * frame * .35f);
            c.Paint(Ball(at, 1.7f - frame * .2f), i % 3 == 0 ? NightRamps.Slime : Ramp.Flesh, 0, Join.None);
        }
        for (int i = 0; i < 5; i++)
            if (k < .25f + i * .13f) c.Stamp(V(back + (front - back) * (.12f + i * .15f), 1), Ramp.Maw, k < .1f + i * .1f ? "34" : ".2", "23");
        if (k < .7f) c.Lamps.Add(new(V((back + front) / 2, 2), Ramp.Maw[Ramp.Base], .3f, .7f - k, 8));
    }
}
