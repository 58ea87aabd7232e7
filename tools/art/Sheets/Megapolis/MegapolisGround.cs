using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>
/// The street the action stands on, wet from the rain, and below it all that a city buries. A tile of the same size as in the wastes.
/// </summary>
static class MegapolisGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    public static readonly Sheet Cut = new("ground_megapolis", Wide, Depth, 1, (0, Depth), (c, _) =>
    {
        Layers(c);
        Tunnel(c, 404, 168);
        Sewer(c, V(214, -33), 12);
        Sewer(c, V(70, -30), 9);
        Ducts(c, 250, 396);
        Ducts(c, 590, 820);
        Sewer(c, V(868, -34), 13);
        Ducts(c, 904, 1010);
        Cellar(c, 1040, 92);
        Ducts(c, 1160, 1290);
        Sewer(c, V(1328, -30), 9);
        Tunnel(c, 1372, 220);
        Ducts(c, 1640, 1780);
        Sewer(c, V(1820, -33), 11);
        foreach (int x in (int[])[142, 584, 836, 1024, 1304, 1612, 1870]) Lamp(c, V(x, -22));
        Street(c);
    }, true);

    /// <summary>Concrete, fill, old brick, earth: how deep each begins and its tone.</summary>
    static readonly (float From, Ramp Ramp, int Tone)[] Strata =
        [(0, City.Concrete, 1), (17, City.Asphalt, 2), (20, City.Brick, 2), (42, City.Concrete, 1), (60, Ramp.Soil, 1)];

    static void Layers(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                float d = -y + (Ground.Roll(x, 9, 0, 141) - .5f) * Math.Max(0, -y - 14) * .5f, grain = Ground.Roll(x, 90, y * .4f, 142);
                int i = Strata.Length - 1;
                while (i > 0 && d < Strata[i].From) i--;
                var (_, ramp, tone) = Strata[i];
                bool joint = i == 2 && (y % 4 == 0 || (x + y / 4 % 2 * 4 + 640) % 8 == 0);
                c.Dot(x, y, ramp, joint ? 0 : grain > .82f ? tone + 1 : grain < .16f ? tone - 1 : tone);
            }
        for (int i = 0; i < 200; i++)
        {
            var at = V(Noise.Hash(i, 1, 143) * Wide, -44 - Noise.Hash(i, 2, 143) * 48);
            Chunk(c, at, 1.5f + Noise.Hash(i, 3, 143) * 3, City.Concrete);
        }
    }

    /// <summary>One broken stone.</summary>
    public static void Chunk(Canvas c, Vector2 at, float r, Ramp ramp, int shift = -1) =>
        c.Paint(Slab(at + V(-r * 2, -r), at + V(-r, r), at + V(r * 1.6f, r * .6f), at + V(r * 2, -r)), ramp, shift);

    /// <summary>A drowned underground line: pillars, black water, one lamp that never failed.</summary>
    static void Tunnel(Canvas c, int left, int wide)
    {
        const int roof = -19, floor = -47, water = -35;
        c.Paint(Box(left - 3, floor - 3, wide + 6, roof - floor + 6), City.Concrete, -1, Join.Deep);
        for (int x = left; x < left + wide; x++)
            for (int y = floor; y < roof; y++)
                if (y >= water) c.Dot(x, y, City.Concrete, y is -25 or -26 ? 3 : x % 4 == 0 || y % 3 == 0 ? 0 : 1);
                else if (y == water - 1) c.Dot(x, y, City.Water, Noise.At(x * .3f, 0, 144) > .4f ? 3 : 2);
                else c.Dot(x, y, City.Water, Noise.At(x * .12f, y * .6f, 145) > .62f ? 1 : 0);
        for (int x = left + 12; x < left + wide - 6; x += 26)
        {
            c.Paint(Drum(x, floor, 5, roof - floor), City.Concrete, 0, Join.Deep);
            c.Paint(Slab(V(x - 4, roof), V(x, roof - 5), V(x + 5, roof - 5), V(x + 9, roof)), City.Concrete, 0, Join.None);
        }
        for (int i = 0; i < 46; i++)   // where the roof came down
        {
            float up = Noise.Hash(i, 1, 154), side = i % 2 == 0 ? left : left + wide;
            var at = V(side + (Noise.Hash(i, 2, 154) - .5f) * 34 * (1.2f - up), floor + up * (roof - floor + 4));
            Chunk(c, at, 3 - up, i % 3 == 0 ? City.Brick : City.Concrete);
        }
        Lamp(c, V(left + 85, roof - 3), 1);
        for (int y = 1; y < 10; y += 2) c.Line(V(left + 85 - y % 4, water - 1 - y), V(left + 87 + y % 3, water - 1 - y), Ramp.Amber, y < 4 ? 1 : 0);
    }

    /// <summary>Somebody's shelter: bunks, tins, a picture on the wall.</summary>
    static void Cellar(Canvas c, int left, int wide)
    {
        const int floor = -48, roof = -20;
        c.Paint(Box(left - 3, floor - 3, wide + 6, roof - floor + 6), City.Concrete, 0, Join.Deep);
        c.Paint(Box(left, floor, wide, roof - floor), City.Brick, -2, Join.None);
        foreach (int y in (int[])[floor + 5, floor + 15])
        {
            c.Paint(Box(left + 5, y, 30, 2), Ramp.Steel, -1);
            c.Paint(Box(left + 6, y + 2, 28, 3), Ramp.Cloth, -1);
            c.Paint(Pod(V(left + 10, y + 5), 4, 2, 2.6f), Ramp.Ivory, -1);
        }
        c.Paint(Box(left + 5, floor, 2, 22), Ramp.Steel, -1);
        c.Paint(Box(left + 34, floor, 2, 22), Ramp.Steel, -1);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            c.Paint(Box(left + 56, floor + 3 + shelf * 8, 30, 2), Ramp.Bark, -1);
            for (int i = 0; i < 6; i++)
            {
                var tin = Box(left + 57 + i * 5, floor + 5 + shelf * 8, 4, 4);
                if (Noise.Hash(i, shelf, 155) < .7f) c.Paint(tin, i % 2 == 0 ? Ramp.Copper : Ramp.Olive, 0);
            }
        }
        c.Paint(Box(left + 42, roof - 12, 8, 6), Ramp.Leaf, -1);
        Lamp(c, V(left + 46, roof - 3), .8f);
    }

    /// <summary>An old lamp in its cage that nobody ever switched off.</summary>
    static void Lamp(Canvas c, Vector2 at, float scale = .6f)
    {
        c.Paint(Box(at.X - 3, at.Y + 1, 6, 2), Ramp.Steel);
        c.Light(at, 1.6f, Ramp.Amber, scale, 1.2f);
    }

    /// <summary>A brick drain, cut through, with a little water in it.</summary>
    static void Sewer(Canvas c, Vector2 at, float r)
    {
        c.Paint(Ring(at, r + 3, r), City.Brick, 0, Join.Deep);
        for (int i = 0; i < 16; i++) c.Line(OnCircle(at, r, i * .3927f), OnCircle(at, r + 2, i * .3927f), City.Brick, 0);
        c.Paint(Ball(at, r).Flat(), Ramp.Deep, -2, Join.None);
        c.Paint(Ball(at, r).And(Box(at.X - r, at.Y - r, r * 2, r * .7f)).Flat(), City.Water, -1, Join.None);
        c.Line(at + V(-r * .8f, -r * .35f), at + V(r * .8f, -r * .35f), City.Water, 3);
    }

    /// <summary>Pipes and cables side by side, held by clamps.</summary>
    static void Ducts(Canvas c, int left, int right)
    {
        c.Paint(Capsule(V(left, -24), V(right, -24), 2.6f), Ramp.Copper, -1, Join.Deep);
        c.Paint(Capsule(V(left + 8, -30), V(right - 14, -30), 1.7f), Ramp.SteelDark, 0, Join.Deep);
        c.Line(V(left, -34), V(right, -34), Ramp.Hose, 2, 1);
        for (int x = left + 12; x < right - 6; x += 32) c.Paint(Box(x, -33, 3, 13), Ramp.Steel, -1);
    }

    /// <summary>Slabs seen from low down, puddles between them, the kerb.</summary>
    static void Street(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -13; y < 0; y++)
            {
                float wet = Ground.Roll(x, 11, 0, 146) * 1.3f + Ground.Roll(x, 34, y * .18f, 147) * .5f - MathF.Abs(y + 5) * .05f;
                bool pool = y > -9 && y < -1 && wet > .92f, joint = (x - y * 2) % 20 == 0;
                if (pool) c.Dot(x, y, City.Water, 2);
                else c.Dot(x, y, City.Concrete, y switch
                {
                    -1 or -9 => 4,
                    < -12 => 0,
                    < -9 => x % 40 == 0 ? 0 : 2,
                    _ => joint ? 1 : Ground.Roll(x, 60, y * .5f, 148) > .75f ? 3 : 2,
                });
            }
    }
}
