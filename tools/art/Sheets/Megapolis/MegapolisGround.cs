using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>
/// The street on which the action takes place, wet from the rain, and below it all that a city buries. A tile as large as that of
/// the wastes.
/// </summary>
static class MegapolisGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    public static readonly Sheet CrossSection = new("ground_megapolis", Wide, Depth, frames: 1, foot: (0, Depth), (c, _) =>
    {
        Layers(c);
        Ducts(c, 40, 210);
        Ducts(c, 300, 560);
        Ducts(c, 640, 820);
        Ducts(c, 904, 1210);
        Ducts(c, 1330, 1480);
        Ducts(c, 1560, 1850);
        foreach (int x in (int[])[142, 584, 836, 1024, 1304, 1612, 1870]) Lamp(c, V(x, -22));
        Street(c);
    }, tile: true);

    /// <summary>Concrete, asphalt, old brick, concrete again, earth: how deep each begins, and its tone.</summary>
    static readonly (float From, Ramp Ramp, int Tone)[] Strata =
        [(0, City.Concrete, 1), (17, City.Asphalt, 2), (20, City.Brick, 2), (42, City.Concrete, 1), (60, Ramp.Soil, 1)];

    static void Layers(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                float d = -y + (Ground.Hill(x, hills: 9, 0, seed: 141) - .5f) * Math.Max(0, -y - 14) * .5f,
                    grain = Ground.Hill(x, hills: 90, y * .4f, seed: 142);
                int i = Strata.Length - 1;
                while (i > 0 && d < Strata[i].From) i--;
                var (_, ramp, tone) = Strata[i];
                // Bricks are 8 pixels wide and 4 high with their mortar.
                bool mortar = ramp == City.Brick && (y % 4 == 0 || (x + y / 4 % 2 * 4) % 8 == 0);
                c.Dot(x, y, ramp, mortar ? Tone.Outline : grain > .82f ? tone + 1 : grain < .16f ? tone - 1 : tone);
            }
        for (int i = 0; i < 200; i++)
        {
            var at = V(Noise.Roll(i, 1, seed: 143) * Wide, -44 - Noise.Roll(i, 2, seed: 143) * 48);
            Chunk(c, at, 1.5f + Noise.Roll(i, 3, seed: 143) * 3, City.Concrete);
        }
    }

    /// <param name="r">Half the stone's height, and a quarter of its width.</param>
    public static void Chunk(Canvas c, Vector2 at, float r, Ramp ramp, int brighter = -1) =>
        c.Paint(Slab(at + V(-r * 2, -r), at + V(-r, r), at + V(r * 1.6f, r * .6f), at + V(r * 2, -r)), ramp.Brighter(brighter));

    /// <summary>An old lamp in its cage that nobody ever switched off.</summary>
    public static void Lamp(Canvas c, Vector2 at, float lightScale = .6f)
    {
        c.Paint(Box(at.X - 3, at.Y + 1, 6, 2), Ramp.Steel);
        c.Light(at, radius: 1.6f, Ramp.Amber, lightScale: lightScale, power: 1.2f);
    }

    /// <summary>Pipes and cables side by side, held by clamps.</summary>
    static void Ducts(Canvas c, int left, int right)
    {
        c.Paint(Capsule(V(left, -24), V(right, -24), 2.6f), Ramp.Copper.Darker(1), Relief.Strong);
        c.Paint(Capsule(V(left + 8, -30), V(right - 14, -30), 1.7f), Ramp.SteelDark, Relief.Strong);
        c.Line(V(left, -34), V(right, -34), Ramp.Rubber, Tone.Base, sag: 1);
        for (int x = left + 12; x < right - 6; x += 32) c.Paint(Box(x, -33, 3, 13), Ramp.Steel.Darker(1));
    }

    /// <summary>Slabs seen from low down, puddles between them, the kerb.</summary>
    static void Street(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -13; y < 0; y++)
            {
                float wet = Ground.Hill(x, hills: 11, 0, seed: 146) * 1.3f + Ground.Hill(x, hills: 34, y * .18f, seed: 147) * .5f
                    - MathF.Abs(y + 5) * .05f;
                bool pool = y > -9 && y < -1 && wet > .92f, joint = (x - y * 2) % 20 == 0;
                if (pool) c.Dot(x, y, City.Water, Tone.Base);
                // Down to row −9 there are slabs between two bright edges, below it the kerbstones.
                else c.Dot(x, y, City.Concrete, y switch
                {
                    -1 or -9 => Tone.High,
                    < -12 => Tone.Outline,
                    < -9 => x % 40 == 0 ? Tone.Outline : Tone.Base,
                    _ => joint ? Tone.Shadow : Ground.Hill(x, hills: 60, y * .5f, seed: 148) > .75f ? Tone.Lit : Tone.Base,
                });
            }
    }
}
