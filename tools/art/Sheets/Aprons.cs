using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The low mounds before special places, a little nearer to the eye than the ground. They rise from below the ridge and never
/// reach up to where one walks.
/// </summary>
static class Aprons
{
    public static readonly Sheet
        Forest = Mound("apron_forest", 1100, 78, Ramp.Dust, Ramp.Soil, 401, (c, top) =>
        {
            for (int i = 0; i < 26; i++) Ground.Tuft(c, On(top, Scatter(i, 411, 1000)), 6 + Noise.Hash(i, 2, 411) * 8, i, Ramp.Bark, 2);
            for (int i = 0; i < 9; i++) Branch(c, On(top, -460 + i * 112 + Noise.Hash(i, 3, 411) * 40), i);
            foreach (int x in (int[])[-300, 140]) Stump(c, On(top, x));
        }),
        Oracle = Mound("apron_oracle_dunes", 1200, 80, DesertRamps.Sand, DesertRamps.Clay, 402, (c, top) =>
        {
            for (int i = 0; i < 7; i++) DesertGround.Jar(c, On(top, -420 + i * 29 + i / 3 * 260) - V(0, 3), (Noise.Hash(i, 1, 412) - .5f) * 2.4f);
            for (int i = 0; i < 12; i++) Candle(c, On(top, -70 + i * 12 + i % 3 * 3));
        }),
        Derelict = Mound("apron_derelict", 1300, 82, Ramp.Dust, Ramp.Soil, 403, (c, top) =>
        {
            for (int i = 0; i < 11; i++) Plate(c, On(top, -560 + i * 108 + Noise.Hash(i, 1, 413) * 50), i);
            Ground.Cog(c, On(top, -210) - V(0, 6), 15, Ramp.SteelDark);
            for (int i = 0; i < 4; i++) c.Paint(Ring(On(top, 250 + i * 15) - V(0, 8), 24 - i * 2, 21 - i * 2), Ramp.SteelDark, 0, Join.Deep);
        }),
        Glassworks = Mound("apron_glassworks", 1100, 76, DesertRamps.Sand, DesertRamps.Clay, 404, (c, top) =>
        {
            for (int i = 0; i < 34; i++)
            {
                var at = On(top, Scatter(i, 414, 900));
                float r = 2 + Noise.Hash(i, 2, 414) * 5;
                c.Paint(Slab(at + V(-r, -2), at + V(-r * .3f, r * 1.5f), at + V(r * .5f, r), at + V(r, -2)), DesertRamps.Melt, i % 3 - 1, Join.Deep);
            }
        }),
        Shaft = Mound("apron_titan_shaft", 1000, 74, Ramp.Dust, Ramp.Soil, 405, (c, top) =>
        {
            for (int x = -380; x < 380; x += 17) c.Paint(Box(x, top(x) - 5, 9, 3), Ramp.Bark, -1, Join.Deep);
            for (int x = -390; x < 390; x++) for (int i = 0; i < 2; i++) c.Dot(x, top(x) - 1 - i, Ramp.SteelDark, i == 0 ? 4 : 1);
            for (int i = 0; i < 6; i++) Plate(c, On(top, -330 + i * 130), i + 20);
        });

    static Vector2 On(Func<float, float> top, float x) => V(x, top(x));
    static float Scatter(int i, int seed, float wide) => (Noise.Hash(i, 1, seed) - .5f) * wide;

    /// <param name="skin">What lies on top; below it the ground's own layers go on.</param>
    static Sheet Mound(string name, int wide, int high, Ramp skin, Ramp body, int seed, Action<Canvas, Func<float, float>> dress) =>
        new(name, wide, high, 1, (wide / 2, 0), (c, _) =>
        {
            float Top(float x)
            {
                float away = MathF.Abs(x) * 2 / wide, swell = Noise.Ease(Math.Clamp((1 - away) / .55f, 0, 1));
                return (high - 22) * swell * (.74f + .26f * Noise.At(x * .009f, 0, seed)) + (Noise.At(x * .05f, 1, seed) - .5f) * 5 * swell;
            }
            for (int x = -wide / 2; x < wide / 2; x++)
                for (int y = 0; y < Top(x); y++)
                {
                    float deep = Top(x) - y, crust = 5 + Noise.At(x * .08f, 2, seed) * 4, grain = Noise.At(x * .05f, y * .35f, seed + 9);
                    if (deep < crust) c.Dot(x, y, skin, deep < 1.5f ? 4 : deep > crust - 1.5f ? 1 : 2);
                    else c.Dot(x, y, body, grain > .74f ? 2 : grain < .2f ? 0 : 1);
                }
            dress(c, Top);
        }, outlined: false);

    static void Branch(Canvas c, Vector2 at, int seed)
    {
        float lean = (Noise.Hash(seed, 1, 421) - .5f) * 2;
        c.Paint(Capsule(at - V(14, 1), at + V(16, 4 + lean * 3), 2, 1), Ramp.Bark, -1, Join.Deep);
        c.Line(at + V(2, 3), at + V(9, 13 + lean * 2), Ramp.Bark, 2);
        c.Line(at + V(-5, 2), at + V(-13, 10), Ramp.Bark, 1);
    }

    static void Stump(Canvas c, Vector2 at)
    {
        c.Paint(Slab(at + V(-14, -5), at + V(-8, 3), at + V(-7, 14), at + V(-2, 11), at + V(3, 16), at + V(7, 10), at + V(8, 2), at + V(15, -5)), Ramp.Bark, -1, Join.Deep);
        c.Seam(at + V(-3, 10), at + V(-4, -2));
        c.Seam(at + V(4, 9), at + V(5, -2));
    }

    /// <summary>Burnt down long ago.</summary>
    static void Candle(Canvas c, Vector2 at)
    {
        c.Paint(Box(at.X - 1, at.Y - 1, 3, 5), Ramp.Ivory, 0);
        c.Dot(at.X, at.Y + 4, Ramp.Hose, 1);
    }

    /// <summary>A piece of a hull, stuck upright or flat.</summary>
    static void Plate(Canvas c, Vector2 at, int seed)
    {
        float lean = (Noise.Hash(seed, 1, 422) - .5f) * 16, high = 8 + Noise.Hash(seed, 2, 422) * 12, half = 6 + Noise.Hash(seed, 3, 422) * 8;
        var ramp = seed % 4 == 0 ? Ramp.Copper : Ramp.SteelDark;
        c.Paint(Slab(at + V(-half, -4), at + V(-half + lean, high), at + V(half * .4f + lean, high - 3), at + V(half, -4)), ramp, 0, Join.Deep);
        c.Rivets(at + V(-half * .5f + lean * .4f, high * .5f), at + V(lean * .4f, high * .45f));
    }
}
