using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The den that a night's creatures come from: a ribbed mound with a throat, sixty pixels wide, that breathes while it is awake.
/// </summary>
static class DenSheets
{
    const int Breaths = 8, Ruins = 8, Blasts = 14, Nods = 6;

    public static readonly Sheet
        Den = new("cave", 92, 62, Breaths, (46, 4), (c, frame) => Mound(c, MathF.Sin(frame * MathF.Tau / Breaths), 0)),
        Sleep = new("cave_sleep", 92, 62, Nods, (46, 4), Lids, outlined: false),
        Ruin = new("cave_ruin", 92, 62, Ruins, (46, 4), (c, frame) => Mound(c, 0, frame / (Ruins - 1f))),
        Blast = new("cave_blast", 160, 120, Blasts, (80, 30), Burst, outlined: false);

    /// <summary>Large ones shore it up; before the mouth they are worn small.</summary>
    static readonly (float X, float Size)[] Stones = [(-11, 2.5f), (3, 2), (12, 3), (-37, 5), (-21, 5), (-29, 8), (22, 6), (38, 4), (31, 8)];

    /// <param name="breath">From −1, breathed out, to 1.</param>
    /// <param name="ruin">0 for whole, 1 for a heap.</param>
    static void Mound(Canvas c, float breath, float ruin)
    {
        float high = 41 * (1 - ruin * .62f), swell = 1 + breath * .02f;
        var hole = Ball(V(0, 8 - ruin * 5), 15 * swell, 17 * swell * (1 - ruin * .55f)).And(Box(-40, 0, 80, 60));

        c.Paint(Hill(33 * swell, high * swell, 5), NightRamps.Shell, 0, Join.Deep);
        for (int i = 0; i < 7; i++)   // ribs that meet over the mouth; they break one after the other
        {
            float way = i - 3, lean = way * 8.6f;
            if (ruin > .25f + Math.Abs(way) * .17f) continue;
            var foot = V(lean * 1.22f + Math.Sign(way) * 2, 0);
            var knee = V(lean * 1.05f, high * (.72f - Math.Abs(way) * .1f) * swell);
            var tip = V(lean * .45f + (i % 2 == 0 ? 1 : -1), (high + 5 - Math.Abs(way) * 3) * swell);
            if (way != 0) c.Paint(Capsule(foot, knee, 4, 3.2f).And(Box(-50, 0, 100, 60)), Ramp.Hide, 0, Join.Deep);
            c.Paint(Capsule(knee, tip, 3.2f, 1.2f), Ramp.Hide, 1, Join.Deep);
        }
        c.Paint(hole.Flat(), Ramp.Deep, 0, Join.Deep);
        if (ruin < .95f) Throat(c, hole, breath, ruin);
        if (ruin < .7f) Teeth(c, swell);
        foreach (var (x, size) in Stones) Cave.Boulder(c, V(x, 1), size * 1.25f, size * (.8f + ruin * .5f), 40 + (int)x);
    }

    /// <summary>Light from the deep, in rings that follow the breath.</summary>
    static void Throat(Canvas c, Form hole, float breath, float ruin)
    {
        float glow = 1 - ruin;
        c.Paint(Ball(V(0, 5), 12.5f, 13 + breath).And(hole).Flat(), NightRamps.Gore, -1, Join.None);
        c.Paint(Ball(V(0, 4), 9 + breath * .8f, 9.5f + breath * 1.2f).And(hole).Flat(), Ramp.Maw, -1, Join.None);
        if (glow > .3f) c.Paint(Ball(V(0, 3), 5.5f + breath, 6 + breath * 1.4f).And(hole).Flat(), Ramp.Maw, 0, Join.None);
        if (glow > .6f) c.Paint(Ball(V(0, 2), 2.6f + breath * .8f, 3 + breath).And(hole).Flat(), Ramp.Maw, 1, Join.None);
        c.Lamps.Add(new(V(0, 8), Ramp.Maw[Ramp.Base], .9f * glow, .8f * glow, 18));
    }

    static void Teeth(Canvas c, float swell)
    {
        for (int i = 0; i < 7; i++)
        {
            float turn = MathF.PI * (i + .5f) / 7, length = 5 + i % 2 * 3;
            var root = V(MathF.Cos(turn) * 15 * swell, 8 + MathF.Sin(turn) * 17 * swell);
            c.Paint(Capsule(root, root - V(MathF.Cos(turn), MathF.Sin(turn)) * length, 1.7f, .5f), Ramp.Ivory, 0, Join.Soft);
        }
    }

    static Form Hill(float half, float height, int seed) => new(V(-half, 0), V(half, height), p =>
    {
        var d = p / V(half, height);
        float stir = Noise.At(p.X * .15f, p.Y * .15f, seed) - .5f;
        return p.Y < 0 || d.Length() + stir * .2f > .97f ? null : Vector3.Normalize(new(d.X + stir, d.Y - stir, .6f));
    });

    /// <summary>By day a skin lies over its mouth, and rises and falls a little.</summary>
    static void Lids(Canvas c, int frame)
    {
        float nod = MathF.Sin(frame * MathF.Tau / Nods);
        var mouth = Ball(V(0, 8), 15.5f, 17.5f).And(Box(-40, 3, 80, 60));
        c.Paint(mouth, NightRamps.Gore, -1, Join.None);
        c.Paint(Ball(V(0, 15 + nod * .6f), 15, 11).And(mouth), NightRamps.Shell, 0, Join.Deep);
        for (int i = 0; i < 5; i++)
            c.Line(V((i - 2) * 6, 21 - Math.Abs(i - 2) * 2), V((i - 2) * 5, 7 + nod), NightRamps.Shell, Ramp.Shadow);
        c.Line(V(-12, 5 + nod * .6f), V(12, 5 + nod * .6f), Ramp.Hide, Ramp.Outline, 1);
    }

    /// <summary>It bursts from within: a white flash, a ball of pink fire that tears apart, and smoke that hangs on.</summary>
    static void Burst(Canvas c, int frame)
    {
        float k = frame / (Blasts - 1f), size = 14 + 42 * (1 - (1 - k) * (1 - k));
        var middle = V(0, 30 + k * 10);
        // Three passes: the rims of all clouds, then their bodies, then their hearts, so that they run into each other.
        for (int pass = 0; pass < 3; pass++)
            for (int i = 0; i < 34; i++)
            {
                float turn = i * 2.4f, far = size * MathF.Sqrt(Noise.Hash(i, 0, 61)), cold = .3f + Noise.Hash(i, 3, 61) * .35f;
                float r = size * .36f * (.5f + Noise.Hash(i, 1, 61) * .7f) * MathF.Sqrt(Math.Max(0, 1 - k)) - pass * (2 + k * 2);
                var at = middle + V(MathF.Cos(turn) * far, MathF.Sin(turn) * far * .8f) + V(-pass, pass);
                if (r >= 1) c.Paint(Ball(at, r).Flat(), k < cold ? Ramp.Maw : NightRamps.Shell, pass - (k < cold * .6f ? 0 : 1), Join.None);
            }
        if (k < .3f) c.Paint(Ball(middle, size * (.62f - k * 1.6f)).Flat(), Ramp.Maw, 2, Join.None);
        c.Lamps.Add(new(middle, Ramp.Maw[Ramp.Base], 1.6f * (1 - k), 1 - k, 40));
    }
}
