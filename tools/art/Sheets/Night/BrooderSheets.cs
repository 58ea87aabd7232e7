using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A bag of leeches on four pillars: one sees them glow and turn in its belly.</summary>
static class BrooderSheets
{
    const int Steps = 8, Hits = 8, Bursts = 12;

    public static readonly Sheet
        Walk = new("brooder_one_walk", 100, 66, Steps, (50, 4), (c, frame) => Body(c, frame / (float)Steps, 0, 1)),
        Hit = new("brooder_one_hit", 100, 66, Hits, (50, 4), (c, frame) =>
        {
            float k = frame / (Hits - 1f);
            Body(c, .3f, k < .35f ? k / .35f : Math.Max(0, 1 - (k - .35f) / .15f), 1);
        }),
        Burst = new("brooder_one_burst", 120, 86, Bursts, (60, 4), (c, frame) => Break(c, frame / (Bursts - 1f)));

    /// <param name="rear">How high its front is, from 0 to 1.</param>
    /// <param name="full">How swollen it is.</param>
    static void Body(Canvas c, float turn, float rear, float full)
    {
        float bob = MathF.Sin(turn * 2 * MathF.Tau) * .8f;
        Vector2 rump = V(-14, 25 + bob), front = V(13, 25 + bob + rear * 9);
        foreach (bool near in (bool[])[false, true])
            for (int i = 0; i < 2; i++)
            {
                var root = i == 0 ? rump + V(1, -4) : front + V(0, -4);
                var foot = Pace.At(turn + (near ? .5f : 0) + i * .25f, 57, 5);
                var heel = V((i == 0 ? -17 : 17) + foot.X * .35f + (near ? 0 : 3), 3 + foot.Lift + (i == 1 ? rear * 13 : 0));
                var knee = (root + heel) / 2 + V(i == 0 ? -4 : 5, 3);
                c.Paint(Capsule(root, knee, 5.6f, 4.2f), Ramp.Hide, near ? 0 : -1, Join.Deep);
                c.Paint(Capsule(knee, heel, 4.2f, 3.2f), Ramp.Hide, near ? 0 : -1, Join.Deep);
                c.Paint(Pod(heel + V(1, -1), 5, 2.4f, 2.6f), NightRamps.Shell, near ? 1 : 0, Join.Deep);
            }
        Belly(c, (rump + front) / 2, turn, full);
        Head(c, front + V(12, -2), rear);
    }

    static void Belly(Canvas c, Vector2 at, float turn, float full)
    {
        float rx = 21 * (.85f + .15f * full), ry = 15 * full;
        c.Paint(Ball(at + V(0, 2), rx, ry), Ramp.Flesh, 0, Join.Deep);
        for (int i = 0; i < 7; i++)   // the brood, curled up in its skins
        {
            float angle = i * 2.4f + turn * MathF.Tau * (i % 2 == 0 ? .5f : -.5f), far = .3f + .42f * Noise.Hash(i, 0, 91);
            var egg = at + V(MathF.Cos(angle) * rx * far, MathF.Sin(angle) * ry * far);
            c.Paint(Ball(egg, 3.6f, 3).Flat(), Ramp.Maw, -1, Join.None);
            c.Paint(Ball(egg + V(-.5f, .5f), 1.9f, 1.4f).Flat(), Ramp.Maw, i % 3 == 0 ? 1 : 0, Join.None);
        }
        for (int i = 0; i < 6; i++)   // a broken ridge of plates over the back
        {
            float t = i / 5f;
            c.Paint(Pod(at + V(-17 + 34 * t, ry * .78f + 3 * MathF.Sin(t * MathF.PI)), 5.6f, 4.6f, 2.6f), NightRamps.Shell, 1, Join.Deep);
        }
        c.Lamps.Add(new(at, Ramp.Maw[Ramp.Base], .9f, .7f * full, 26));
    }

    static void Head(Canvas c, Vector2 at, float rear)
    {
        c.Paint(Capsule(at + V(-8, 2), at, 6.5f, 5.5f), Ramp.Hide, 0, Join.Deep);
        c.Paint(Pod(at + V(3, -2 - rear * 2), 5, 3.4f, 2.6f), Ramp.Hide, -1, Join.Deep);
        c.Stamp(at + V(0, -1), Ramp.Maw, "2233322");
        c.Stamp(at + V(0, -2), Ramp.Ivory, "4.4.4.4");
        c.Stamp(at + V(1, 2), Ramp.Maw, "4.4.4", "3.3.3");
        for (int i = 0; i < 2; i++) c.Paint(Capsule(at + V(4, -3 + i), at + V(10 - i * 2, -7 + i * 2 + rear * 8), 1.6f, .6f), Ramp.Ivory, -i, Join.Soft);
        c.Lamps.Add(new(at + V(4, 0), Ramp.Maw[Ramp.Base], .4f, .7f, 10));
    }

    /// <summary>Swells, glows white through every seam, and is gone but for its rags.</summary>
    static void Break(Canvas c, float k)
    {
        if (k < .55f)
        {
            float swell = k / .55f;
            Body(c, k * 2, 0, 1 + swell * .45f);
            for (int i = 0; i < 5 && swell > .4f; i++) c.Line(V(-16 + i * 8, 20), V(-14 + i * 8 + i % 2 * 3, 20 + swell * 18), Ramp.Maw, Ramp.High);
            c.Lamps.Add(new(V(0, 26), Ramp.Maw[Ramp.Lit], 1 + swell, swell, 34));
            return;
        }
        float fly = (k - .55f) / .45f;
        for (int i = 0; i < 30; i++)
        {
            float angle = MathF.PI * (.04f + .92f * Noise.Hash(i, 0, 93)), far = (14 + 34 * Noise.Hash(i, 1, 93)) * MathF.Sqrt(fly + .12f);
            var at = V(MathF.Cos(angle) * far, Math.Max(1, 20 + MathF.Sin(angle) * far - fly * fly * 46));
            float r = (2 + 4.5f * Noise.Hash(i, 2, 93)) * (1 - fly * .7f);
            c.Paint(Ball(at, r), i % 3 == 0 ? NightRamps.Shell : Ramp.Flesh, 0, Join.Soft);
        }
        for (int i = 0; i < 14 && fly < .4f; i++)   // what shone in it flies out first
        {
            float angle = i * 2.4f, far = (6 + 20 * Noise.Hash(i, 3, 93)) * (.5f + fly * 2);
            c.Paint(Ball(V(MathF.Cos(angle) * far, 26 + MathF.Sin(angle) * far * .8f), 6 * (1 - fly * 2.2f)).Flat(), Ramp.Maw, 1 + i % 2, Join.None);
        }
        c.Lamps.Add(new(V(0, 24), Ramp.Maw[Ramp.Base], 1.6f * (1 - fly), 1 - fly, 40));
    }
}
