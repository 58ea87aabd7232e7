using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The low mounds in front of special places, a little nearer to the eye than the ground. They rise from behind the foreground's
/// ridge and never reach up to where one walks.
/// </summary>
static class Aprons
{
    public static readonly Sheet
        Forest = Mound("apron_forest", 1100, 78, WoodRamps.Litter, seed: 401, Undergrowth),
        Oracle = Mound("apron_oracle_dunes", 1200, 80, DesertRamps.Umber, seed: 402, (c, top) =>
        {
            for (int i = 0; i < 7; i++)
                DesertGround.Jar(c, On(top, -420 + i * 29 + i / 3 * 260) - V(0, 3), (Noise.Roll(i, 1, seed: 412) - .5f) * 2.4f);
            for (int i = 0; i < 12; i++) Candle(c, On(top, -70 + i * 12 + i % 3 * 3));
        }),
        Derelict = Mound("apron_derelict", 1300, 82, Ramp.Ridge, seed: 403, (c, top) =>
        {
            for (int i = 0; i < 11; i++) Plate(c, On(top, -560 + i * 108 + Noise.Roll(i, 1, seed: 413) * 50), i);
            Ground.Cog(c, On(top, -210) - V(0, 6), 15, Ramp.SteelDark);
            // A coil of thick wire, pulled apart.
            for (int i = 0; i < 4; i++)
                c.Paint(Ring(On(top, 250 + i * 15) - V(0, 8), 24 - i * 2, 21 - i * 2), Ramp.SteelDark, Relief.Strong);
        }),
        Glassworks = Mound("apron_glassworks", 1100, 76, DesertRamps.Umber, seed: 404, (c, top) =>
        {
            for (int i = 0; i < 34; i++)
            {
                var at = On(top, Scatter(i, seed: 414));
                float r = 2 + Noise.Roll(i, 2, seed: 414) * 5;
                c.Paint(Slab(at + V(-r, -2), at + V(-r * .3f, r * 1.5f), at + V(r * .5f, r), at + V(r, -2)),
                    DesertRamps.GreenGlass.Brighter(i % 3 - 1), Relief.Strong);
            }
        }),
        Shaft = Yard("apron_titan_shaft", Ramp.Ridge), WinterShaft = Yard("apron_titan_shaft_winter", WinterRamps.DarkSnow);

    /// <summary>The ground in front of the yard of wrecks.</summary>
    static Sheet Yard(string name, Ramp soil) =>
        Mound(name, 1000, 74, soil, seed: 405, (c, top) =>
        {
            // The sleepers of an old track, then its rail.
            for (int x = -380; x < 380; x += 17) c.Paint(Box(x, top(x) - 5, 9, 3), Ramp.Bark.Darker(1), Relief.Strong);
            for (int x = -390; x < 390; x++) for (int i = 0; i < 2; i++)
                c.Dot(x, top(x) - 1 - i, Ramp.SteelDark, i == 0 ? Tone.High : Tone.Shadow);
            for (int i = 0; i < 6; i++) Plate(c, On(top, -330 + i * 130), seed: i + 20);
        });

    static Vector2 On(Func<float, float> top, float x) => V(x, top(x));

    /// <summary>The column of a thing that is strewn over the middle 900 pixels.</summary>
    static float Scatter(int i, int seed) => (Noise.Roll(i, 1, seed) - .5f) * 900;

    /// <summary>Hummocks in rows, each nearer one darker. A pale crust all along would be taken for a second ground.</summary>
    /// <param name="dress">Paints what lies on the mound, given a function that returns the height of its crest at an x.</param>
    static Sheet Mound(string name, int wide, int high, Ramp soil, int seed, Action<Canvas, Func<float, float>> dress) =>
        new(name, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) =>
        {
            float Top(float x, int row)
            {
                float swell = Noise.Ease(Math.Clamp((1 - MathF.Abs(x) * 2 / wide) / .45f, 0, 1));
                float hummock = MathF.Abs(MathF.Sin(x / 43 + Noise.At(x * .008f, row, seed) * 5 + row));
                return (high - 34 - row * 9 + hummock * 13 + Noise.At(x * .2f, row, seed) * 2) * swell;
            }
            for (int row = 0; row < 3; row++)
                for (int x = -wide / 2; x < wide / 2; x++)
                {
                    // lit: pixels of bright edge, most of them where the slope faces left, towards the light.
                    float top = Top(x, row), lit = (Top(x + 4, row) - Top(x - 4, row)) * 2 + 2;
                    for (int y = 0; y < top; y++)
                    {
                        bool rim = top - y < lit * (.4f + Noise.At(x * .3f, y * .5f, seed));
                        c.Dot(x, y, row == 1 ? soil.HalfDarker : soil, (row == 2 ? 1 : 2) + (rim ? 1 : 0));
                    }
                }
            dress(c, x => Top(x, 0));
        }, outlined: false);

    /// <summary>Roots that loop out of the leaves, fallen trunks, brambles and shelf fungi, all in the shade.</summary>
    static void Undergrowth(Canvas c, Func<float, float> top)
    {
        var timber = new TreeBrush(c, WoodRamps.Litter, seed: 4);
        for (int i = 0; i < 26; i++)
            timber.Twig(WoodRamps.Litter, On(top, Scatter(i, seed: 411)) - V(0, 3), 1 + Noise.Roll(i, 2), 13, 1.3f);
        for (int i = 0; i < 8; i++)
        {
            var (x, y) = (-400 + i * 112 + Noise.Roll(i, 3) * 30, top(-390 + i * 112) - 8);
            if (i % 3 == 1)
            {
                timber.Splinters(x + 40, y + 11, r: 6, V(14, 3));
                timber.BareLimb(timber.Bark(), seamless: 0, (x - 40, y - 6, 8), (x, y + 4, 7.6f), (x + 40, y + 11, 6.6f));
                timber.ShelfFungi((x + 8, y + 4, 4), (x + 15, y + 2, 3));
            }
            else timber.BareLimb(timber.Bark(), seamless: 6, (x - 30, y - 12, 5), (x - 14, y + 13, 4.6f), (x + 8, y + 16, 3.8f),
                (x + 22, y + 2, 3), (x + 40, y - 6, 1));
        }
        for (int i = 0; i < 260; i++)
        {
            var at = On(top, Scatter(i, seed: 412)) - V(0, 2 + Noise.Roll(i, 4) * 22);
            c.ToneRows(at, i % 5 == 0 ? WoodRamps.Lichen.Dim : WoodRamps.Litter,
                i % 2 == 0 ? "33." : ".33", i % 3 == 0 ? "232" : "...");
        }
    }

    /// <summary>A candle that has burnt down long ago.</summary>
    static void Candle(Canvas c, Vector2 at)
    {
        c.Paint(Box(at.X - 1, at.Y - 1, 3, 5), Ramp.Ivory);
        c.Dot(at.X, at.Y + 4, Ramp.Rubber, Tone.Shadow);
    }

    /// <summary>A piece of a hull, stuck upright or flat.</summary>
    static void Plate(Canvas c, Vector2 at, int seed)
    {
        float lean = (Noise.Roll(seed, 1, seed: 422) - .5f) * 16, high = 8 + Noise.Roll(seed, 2, seed: 422) * 12,
            half = 6 + Noise.Roll(seed, 3, seed: 422) * 8;
        var ramp = seed % 4 == 0 ? Ramp.Copper : Ramp.SteelDark;
        c.Paint(Slab(at + V(-half, -4), at + V(-half + lean, high), at + V(half * .4f + lean, high - 3), at + V(half, -4)),
            ramp, Relief.Strong);
        c.Rivets(at + V(-half * .5f + lean * .4f, high * .5f), at + V(lean * .4f, high * .45f));
    }
}
