using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>The near plane: the drowned avenue, and what still stands in the water or hangs above it.</summary>
static class MegapolisAvenue
{
    const int Wide = Wastes.Wide, HeartX = MegapolisPlanes.HeartX;

    /// <summary>The lamps of the quay, and the side to which each bends.</summary>
    static readonly (int X, int Way)[] Lamps = [(306, 1), (500, -1), (724, 1), (944, 1)];

    /// <summary>The poles that carry the tram's wires, from left to right.</summary>
    static readonly int[] Poles = [112, 516, 752, 964, 1180];

    public static readonly Sheet Plane = Wastes.Tile("bg_near_megapolis", 104, c =>
    {
        Flood(c);
        Flyover(c, 548, 696);
        Vent(c, 250, high: 46, r: 4);
        Vent(c, 268, high: 34, r: 3);
        Vent(c, 478, high: 40, r: 4);
        foreach (int x in Poles) Pole(c, x);
        Flyover(c, 1010, 1128);
        Vent(c, 1244, high: 36, r: 3);
        MegapolisQuay.Poster(c, 866, seed: 5);
        (int X, int Wide, int High, int Seed)[] shops =
            [(176, 30, 34, 5), (140, 34, 44, 6), (208, 36, 52, 4), (1136, 32, 48, 7), (1194, 34, 38, 9)];
        foreach (var (x, wide, high, seed) in shops) MegapolisQuay.Shop(c, V(x, 22), wide, high, seed);
        MegapolisQuay.Tram(c, V(804, 23));
        foreach (var (x, way) in Lamps) MegapolisQuay.Lamp(c, V(x, 21), way);
        foreach (int wire in (int[])[-1, 1])
        {
            Vector2 On(int pole) => V(pole + wire * 13, 91);
            void Wire(Vector2 from, Vector2 to, float sag) => c.Line(from, to, City.Asphalt, Tone.Shadow, sag);
            Wire(On(Poles[1]), On(Poles[2]), sag: 6 + wire);
            Wire(On(Poles[2]), On(Poles[3]), sag: 7 - wire);
            Wire(On(Poles[3]), On(Poles[4]), sag: 6 + wire);
            // To the first pole of the same picture, which follows on the right.
            Wire(On(Poles[4]), On(Poles[0] + Wide), sag: 8 + wire);
            // Above the avenue the wires are torn and hang down from the poles beside it.
            Wire(On(Poles[0]), V(150 + wire * 9, 42 + wire * 9), sag: 5);
            Wire(On(Poles[1]), V(494 + wire * 6, 30 - wire * 12), sag: 4);
        }
        Car(c, 356, water: 14);
        Car(c, 452, water: 13);
        MegapolisQuay.Poster(c, 40, seed: 3);
        Bus(c, 1096);
        Car(c, 934, water: 13);
    });

    public static readonly Sheet Windows = PlaneWindows.Of(Plane, glow: 6, c =>
    {
        foreach (var (x, way) in Lamps) MegapolisQuay.LampLight(c, V(x, 21), way);
    });

    /// <summary>Height of the water's edge in the picture. In the avenue one looks farther back, so it lies higher there.</summary>
    static float Shore(float x) => 13 + 6.9f * MathF.Exp(-MathF.Pow((x - HeartX) / 62, 4));

    /// <summary>The water, and the quay's wall behind it.</summary>
    static void Flood(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
        {
            int shore = (int)Shore(x), wall = shore + (MathF.Abs(x - HeartX) < 76 ? 2 : 9);
            for (int y = 0; y < wall; y++)
                if (y < shore)
                    c.Dot(x, y, City.Water, y == shore - 1 ? Tone.Lit
                        : Ground.Hill(x, hills: 30, y * .7f, seed: 93, Wide) > .7f ? Tone.Base : Tone.Shadow);
                else c.Dot(x, y, City.Asphalt, y == wall - 1 ? Tone.High
                    // The water's edge, and a joint every 32 pixels.
                    : y == shore || x % 32 == 0 ? Tone.Outline
                    : y < shore + 3 ? Tone.Shadow : Tone.Base);
        }
    }

    /// <summary>A pole for the wires of the tram.</summary>
    static void Pole(Canvas c, int x)
    {
        const int high = 97;
        c.Paint(Drum(x - 1, 10, 3, high - 10), City.Asphalt, Relief.None);
        c.Paint(Box(x - 15, high - 5, 31, 2), City.Asphalt, Relief.None);
        c.Line(V(x - 12, high - 4), V(x, high - 14), City.Asphalt, Tone.Shadow);
        c.Line(V(x + 12, high - 4), V(x, high - 14), City.Asphalt, Tone.Shadow);
    }

    /// <summary>An upright air pipe with rings and a hood.</summary>
    static void Vent(Canvas c, int x, int high, int r)
    {
        c.Paint(Drum(x - r, 10, r * 2, high - 10), City.Asphalt);
        for (int y = 18; y < high - 4; y += 9) c.Paint(Drum(x - r - 1, y, r * 2 + 2, 2), City.Asphalt.Brighter(1));
        c.Paint(Slab(V(x - r * 2.4f, high), V(x - r, high + r * 1.5f), V(x + r, high + r * 1.5f), V(x + r * 2.4f, high)),
            City.Asphalt);
    }

    /// <summary>What is left of a high road: a deck on pillars that breaks off at both ends.</summary>
    static void Flyover(Canvas c, int left, int right)
    {
        for (int x = left + 22; x < right; x += 62)
        {
            c.Paint(Drum(x - 5, 10, 11, 56), City.Asphalt, Relief.None);
            c.Paint(Slab(V(x - 5, 54), V(x - 16, 66), V(x + 17, 66), V(x + 6, 54)), City.Asphalt, Relief.None);
        }
        for (int x = left; x < right; x++)
            for (int y = 66; y < 80; y++)
            {
                if (Math.Min(x - left, right - 1 - x) < Noise.Roll(y / 3, 0, seed: 94) * 12) continue;
                // The railing has a bar on top, and a post every 7 pixels.
                bool rail = y > 75;
                if (!rail || y == 79 || x % 7 == 0)
                    c.Dot(x, y, City.Asphalt, y is 75 or 79 ? Tone.High : y == 66 ? Tone.Outline : y < 70 ? Tone.Shadow
                        : Tone.Base);
            }
        // Steel rods hang out of the broken ends.
        for (int i = 0; i < 4; i++)
        {
            c.Line(V(left + 6, 68 + i * 2), V(left - 3 - i * 2, 62 - i * 4), City.Asphalt, Tone.Outline, sag: -2);
            c.Line(V(right - 6, 68 + i * 2), V(right + 4 + i, 60 - i * 5), City.Asphalt, Tone.Outline, sag: -2);
        }
    }

    /// <summary>A bus that did not get away; the water stands at its windows.</summary>
    static void Bus(Canvas c, int left)
    {
        c.Paint(Slab(V(left, 12), V(left + 2, 27), V(left + 6, 29), V(left + 48, 25), V(left + 50, 12)), City.Asphalt.Brighter(1),
            Relief.Strong);
        for (int i = 0; i < 6; i++)
        {
            float x = left + 5 + i * 7, roof = 24 - i * .6f;
            c.Paint(Slab(V(x, 17), V(x, roof), V(x + 5, 23.5f - i * .6f), V(x + 5, 17)), City.Asphalt.Darker(2), Relief.None);
        }
    }

    /// <summary>A car up to its windows in the water.</summary>
    static void Car(Canvas c, int x, int water)
    {
        void Part(int brighter, Relief relief, params float[] corners) =>
            c.Paint(Shapes.Poly(corners).Moved(x, water), City.Asphalt.Brighter(brighter), relief);
        Part(brighter: 1, Relief.Soft, -13, -1, -12, 2, -7, 3, -4, 7, 5, 7, 9, 3, 13, 2, 13, -1);
        Part(brighter: -2, Relief.None, -5, 3, -3, 6, 0, 6, 0, 3);
        Part(brighter: -2, Relief.None, 2, 3, 2, 6, 4, 6, 7, 3);
    }
}
