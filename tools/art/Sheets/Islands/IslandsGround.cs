using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The islands' ground, as tiles: wet turf with pools on a bed of sand, folded slate below; and the worn stones in front of it.
/// </summary>
static class IslandsGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    public static readonly Sheet
        CrossSection = new("ground_islands", Wide, Depth, frames: 1, foot: (0, Depth), (c, _) => { Layers(c); Turf(c); }, tile: true),
        Ridge = new("foreground_islands", Wide, Ground.Tall, frames: 1, foot: (0, Ground.Hidden), (c, _) => Shore(c), tile: true);

    /// <summary>Slate that was pressed into folds, cracked into slabs; it darkens downwards.</summary>
    static void Layers(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                // Layers are 6.5 pixels thick, and lie deeper or higher where the folds take them.
                float deep = -y - .5f, layers = (deep + Ground.Hill(x, hills: 5, 0, seed: 141) * 34
                    + Ground.Hill(x, hills: 17, 0, seed: 142) * 7) / 6.5f;
                int layer = (int)MathF.Floor(layers);
                float within = layers - layer, hard = Noise.Roll(layer, 0, seed: 143);
                int slab = (int)MathF.Floor(x / 16f + Noise.Roll(layer, 1, seed: 143)) % (Wide / 16);
                int tone = hard > .62f ? 3 : hard > .25f ? 2 : 1;
                if (Noise.Hash(slab, layer, seed: 144) < .2f) tone--;
                if (within > .86f) tone--;
                else if (within < .16f && hard > .4f) tone++;
                // The ground gets darker in four steps: slate, slate a tone darker, deep slate, and that a tone darker.
                float dark = deep * .76f + Ground.Hill(x, hills: 21, 0, seed: 145) * 10;
                c.Dot(x, y, dark > 56 ? IslandsRamps.DeepSlate : IslandsRamps.Slate,
                    Math.Clamp(dark is > 36 and <= 56 or > 66 ? tone - 1 : tone, 0, 4));
            }
        for (int i = 0; i < 78; i++)   // rain that seeps out of the turf
        {
            int x = (int)(Noise.Roll(i, 1, seed: 151) * Wide), low = 20 + (int)(Noise.Roll(i, 2, seed: 151) * 34);
            for (int y = 12; y < low; y++)
                if (Noise.Hash(i, y, seed: 152) < .8f)
                {
                    c.Brighten(x, -y, by: 1);
                    c.Brighten(x + 1, -y, by: -1);
                }
        }
    }

    /// <summary>A coiled shell, turned to stone.</summary>
    public static void Shell(Canvas c, Vector2 at, float r, Ramp ramp)
    {
        c.Paint(Ball(at, r), ramp.Darker(1), Relief.Strong);
        // The groove between its coils winds inwards from the rim.
        for (float a = 0; a < 15; a += .05f)
        {
            float far = r * MathF.Exp(-a * .16f);
            c.Brighten((int)MathF.Floor(at.X + far * MathF.Cos(a)), (int)MathF.Floor(at.Y + far * MathF.Sin(a)), by: -1);
        }
    }

    /// <summary>A thin skin of green on sand, with pools of rain in it.</summary>
    static void Turf(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
        {
            float turfDeep = 7 + Ground.Hill(x, hills: 60, 0, seed: 146) * 4 + Ground.Hill(x, hills: 160, 1, seed: 146) * 3;
            for (int y = -1; y > -turfDeep - 5; y--)
            {
                float deep = -y - .5f;
                if (deep > turfDeep)
                {
                    int sand = deep > turfDeep + 3.6f ? 1 : deep < turfDeep + 1 ? 0 : Noise.Hash(x, y, seed: 148) < .14f ? 4 : 2;
                    c.Dot(x, y, IslandsRamps.Sand, sand);
                    continue;
                }
                int turf = deep < 1 ? 4 : deep < 4 ? 3 : deep > turfDeep - 2 ? 1
                    : Ground.Hill(x, hills: 90, y * .5f, seed: 153) > .62f ? 3 : 2;
                c.Dot(x, y, IslandsRamps.Turf, turf);
            }
        }
        (int X, int Half)[] pools =
        [
            (38, 15), (206, 18), (311, 8), (538, 12), (604, 7), (742, 16), (986, 19), (1230, 8), (1318, 16), (1590, 17),
            (1704, 9),
        ];
        foreach (var (x, half) in pools) Pool(c, x, half);
    }

    /// <summary>Rain that has not run off: a thin layer that mirrors the sky, below a dark rim.</summary>
    static void Pool(Canvas c, int at, int half)
    {
        for (int x = -half; x <= half; x++)
        {
            int high = (int)MathF.Round(2.4f * MathF.Sqrt(1 - x * x / (half + 1f) / (half + 1f)));
            // Dark along its upper rim, and below that short gleams, 9 pixels apart.
            for (int y = 0; y < high * 2; y++)
                c.Dot(at + x, -4 + high - y, IslandsRamps.Sea,
                    y == 1 && (x + half) % 9 > 6 ? Tone.High : y == 0 ? Tone.Shadow : Tone.Base);
            c.Dot(at + x, -3 + high, IslandsRamps.Turf, Tone.Shadow);
        }
    }

    /// <summary>Wet stones, old wood and reeds between the eye and the scene, nearly black.</summary>
    static void Shore(Canvas c)
    {
        float Top(float x) => 13 + Ground.Hill(x, hills: 3, 0, seed: 154) * 19 + Ground.Hill(x, hills: 14, 0, seed: 155) * 6;
        // Reeds.
        for (int i = 0; i < 102; i++)
        {
            float x = Noise.Roll(i / 4, 1, seed: 156) * Wide + Noise.Roll(i, 2, seed: 156) * 26,
                high = 12 + Noise.Roll(i, 3, seed: 156) * 20;
            float bend = Noise.Roll(i, 4, seed: 156) - .3f;
            for (float t = -.5f; t < 1; t += .02f)
                c.Dot(x + t * t * bend * 16, Top(x) - 4 + high * t, IslandsRamps.Reef, t > .8f ? Tone.Lit : i % 2 + 1);
        }
        // Two steering wheels, an anchor, and the posts of two piers.
        Helm(c, V(586, Top(586) + 8), r: 15);
        Helm(c, V(1250, Top(1250) + 3), r: 11);
        IslandsShore.Anchor(c, V(930, Top(930) + 14), size: 22, lean: -.4f, IslandsRamps.Reef);
        for (int i = 0; i < 4; i++)
            c.Paint(Drum(1560 + i * 19, 0, 7, Top(1580) + 22 - i % 2 * 9), IslandsRamps.Reef, Relief.Strong);
        for (int i = 0; i < 3; i++) c.Paint(Drum(236 + i * 15, 0, 6, Top(250) + 17 - i * 5), IslandsRamps.Reef, Relief.Strong);
        // Stones.
        for (int i = 0; i < 72; i++)
        {
            float x = Noise.Roll(i / 3, 5, seed: 156) * Wide + Noise.Roll(i, 6, seed: 156) * 60,
                r = 5 + MathF.Pow(Noise.Roll(i, 7, seed: 156), 2) * 24;
            c.Paint(Pod(V(x, Top(x) - Math.Max(r * .2f, 3)), r, r * .55f, boxy: 2.5f), IslandsRamps.Reef.Darker(1),
                Relief.Strong);
        }
        for (int row = 0; row < 3; row++) Skerries(c, row, x => Top(x) - 3 - row * 10);
        Ground.Under(c, IslandsRamps.Reef, Tone.Shadow);
    }

    /// <summary>Tilted slabs of slate, row in front of row: a wet edge that catches the sky, cracked layers below it.</summary>
    static void Skerries(Canvas c, int row, Func<float, float> top)
    {
        const int slabs = 24;
        for (int i = 0; i < slabs; i++)
        {
            float Any(int what) => Noise.Hash(i, what + row * 9, seed: 149);
            float x = (i + Any(1) * .7f) * Wide / slabs, half = 44 + Any(2) * 34, rise = (Any(3) - .5f) * .24f, y = top(x % Wide);
            // A point of the slab: along it from −1 at its left end to 1 at its right one, and "deep" pixels below its edge.
            Vector2 On(float along, float deep) => V(x + along * half, y + along * half * rise - deep);
            c.Paint(Slab(On(-1.1f, 90), On(-1, 4), On(-.86f, 0), On(.9f, 0), On(1, 5), On(1.12f, 90)),
                IslandsRamps.Reef.Darker(1), Relief.Strong);
            for (int layer = 1; layer < 5; layer++)
                for (float along = -.95f; along < .95f; along += .5f / half)
                    if (Noise.At(along * 4 + i, layer, seed: 150) > .42f)
                        c.Dot(On(along, layer * 6).X, On(along, layer * 6 + Any(4) * 2).Y, IslandsRamps.Reef,
                            layer < 3 && Any(5) > .5f ? Tone.Base : Tone.Outline);
            for (float along = -.86f; along < .9f; along += .5f / half)
                c.Dot(On(along, 0).X, On(along, 1).Y, IslandsRamps.Reef,
                    Noise.At(along * 5 + i, 9, seed: 150) > .5f ? 4 - row : Tone.Base);
        }
    }

    /// <summary>The wheel that steered a ship.</summary>
    static void Helm(Canvas c, Vector2 at, float r)
    {
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8 + .2f);
            c.Paint(Capsule(at, at + V(cos, sin) * (r + 6), .9f, 1.5f), IslandsRamps.Reef);
        }
        c.Paint(Ring(at, r, r * .76f), IslandsRamps.Reef);
        c.Paint(Ball(at, r * .25f), IslandsRamps.Reef);
    }
}
