using static Tarnwel.Art.SkyRamps;

namespace Tarnwel.Art;

/// <summary>
/// The clouds of bad weather. All are heaps of billows, each lit along its upper edge and darker where the next one covers it.
/// The game knows how many pictures of each kind there are (Clouds.PLANES, SCUD_SHAPES).
/// </summary>
static class RainClouds
{
    /// <summary>Width after which a layer of clouds repeats.</summary>
    const int Tile = 512;

    public static readonly Sheet[] Puffs =
    [
        .. Family("cloud_far", count: 12, length: 84, high: 15, FarCloud),
        .. Family("cloud_mid", count: 12, length: 124, high: 24, MidCloud),
        .. Family("cloud_near", count: 8, length: 176, high: 36, NearCloud),
    ];

    public static readonly Sheet[] Scuds =
        [.. Enumerable.Range(0, 4)
            .Select(i => new Sheet($"cloud_scud_{i}", 150, 26, frames: 1, foot: (75, 8), (c, _) => Shred(c, i),
                outlined: false))];

    public static readonly Sheet[] Decks =
    [
        new("cloud_deck_0", Tile, 132, frames: 1, foot: (Tile / 2, 0), (c, _) => Overcast(c), tile: true),
        new("cloud_deck_1", Tile, 60, frames: 1, foot: (Tile / 2, 0),
            (c, _) => Rolls(c, CloudDeck[1], seed: 1, [44, 32, 20], thick: 17), tile: true),
        new("cloud_deck_2", Tile, 40, frames: 1, foot: (Tile / 2, 0), (c, _) => Rolls(c, CloudDeck[2], seed: 2, [24, 14], thick: 14),
            tile: true),
    ];

    /// <param name="length">Length in pixels of an average cloud of this family.</param>
    /// <param name="high">Height in pixels of the highest.</param>
    static IEnumerable<Sheet> Family(string name, int count, int length, int high, Ramp ramp) => Enumerable.Range(0, count)
        .Select(i =>
    {
        int seed = length + i, reach = (int)(length * (.36f + .26f * Noise.Roll(seed, 1)));
        float tall = high * (.62f + .38f * Noise.Roll(seed, 2));
        return new Sheet($"{name}_{i}", 2 * reach + 8, high + 8, frames: 1, foot: (reach + 4, 4),
            (c, _) => Puff(c, ramp, reach, tall, seed), outlined: false);
    });

    /// <summary>Three rows of billows on a flat base, highest a little off the middle.</summary>
    /// <param name="reach">Pixels from the cloud's middle to either end.</param>
    static void Puff(Canvas c, Ramp ramp, int reach, float tall, int seed)
    {
        float peak = (Noise.Roll(seed, 3) - .5f) * .6f;
        for (int row = 0; row < 3; row++)
        {
            int count = 5 + 2 * row;
            for (int i = 0; i < count; i++)
            {
                float along = ((i + Noise.Hash(i, row, seed)) / count * 2 - 1) * (.5f + .14f * row);
                float near = Math.Max(1 - Math.Abs(along - peak) / (1 + .1f * row), .15f);
                float top = tall * near * (1 - .3f * row) * (.65f + .35f * Noise.Hash(i, row + 5, seed)) + 1;
                var size = new Vector2(Math.Min(top * .9f + reach * .13f, reach * (1 - Math.Abs(along))), top * .75f);
                Billow(c, ramp, new(along * reach, top - size.Y), size, row < 2 ? Tone.Lit : Tone.Base, seed + i, floor: 0);
            }
        }
        for (int x = -reach; x < reach; x++)
        {
            float near = 1 - Math.Abs(x) / (float)reach, ripple = Noise.At(x * .07f, 0, seed);
            if (near < .14f && Noise.At(x * .2f, 1, seed) < .45f) continue;
            int low = -(int)(near * ripple * 3.4f);
            for (int y = low; y <= near * (tall * .14f + 2 * ripple); y++) c.Dot(x, y, ramp, y == low ? Tone.Lit : Tone.Shadow);
        }
    }

    /// <param name="floor">Row below which nothing is painted.</param>
    static void Billow(Canvas c, Ramp ramp, Vector2 at, Vector2 size, int tone, int seed, float floor = float.MinValue)
    {
        for (int x = (int)(at.X - size.X) - 1; x <= at.X + size.X; x++)
        {
            float aside = (x + .5f - at.X) / size.X;
            if (Math.Abs(aside) >= 1) continue;
            float half = size.Y * MathF.Sqrt(1 - aside * aside), top = at.Y + half * (1 - .3f * Scallop(x - at.X, size.Y, seed));
            for (int y = (int)MathF.Ceiling(Math.Max(at.Y - half, floor)); y < top; y++)
            {
                float deep = (top - y) / size.Y + .3f * aside;
                c.Dot(x, y, ramp, tone + (deep < .26f ? 1 : deep < 1.05f ? 0 : -1));
            }
        }
    }

    /// <summary>Depth of a billow's scalloped edge: 0 on the crest of a small bulge, 1 in the notch between two.</summary>
    static float Scallop(float x, float high, int seed)
    {
        float along = x / (5 + .9f * high) + 9 + Noise.Roll(seed), aside = (along - MathF.Floor(along)) * 2 - 1;
        return aside * aside;
    }

    /// <summary>
    /// The closed top layer: long swells, and above them the plain colour of the game's fill (Clouds.DECK_TOP).
    /// </summary>
    static void Overcast(Canvas c)
    {
        for (int y = 30; y < c.Height; y++)
            for (int x = -Tile / 2; x < Tile / 2; x++)
            {
                float swell = Noise.At(x * 8f / Tile, y * .12f, seed: 4, period: 8) * 12;
                float up = Dither.Step(x, y, Math.Clamp((y - 66 + swell) / 40, 0, 1), steps: 3);
                var (ramp, tone) = MathF.Round(3 * up) switch
                {
                    0 => (CloudDeck[0], Tone.Base),
                    1 => (Ceiling, Tone.Shadow),
                    2 => (Ceiling, Tone.Lit),
                    _ => (Ceiling, Tone.Base),
                };
                c.Dot(x, y, ramp, tone);
            }
        Rolls(c, CloudDeck[0], seed: 0, [52, 38, 26, 14], thick: 15);
    }

    /// <summary>Rows of heavy billows at these heights, back to front. The lowest hangs in rags.</summary>
    static void Rolls(Canvas c, Ramp ramp, int seed, int[] heights, float thick)
    {
        for (int row = 0; row < heights.Length; row++)
        {
            bool lowest = row == heights.Length - 1;
            int count = 9 + 2 * row;
            for (int i = 0; i < count; i++)
            {
                float Chance(int what) => Noise.Hash(i, 7 * row + what, 40 + seed);
                if (lowest && Chance(4) < .2f) continue;
                var at = new Vector2((i + .8f * Chance(0)) * Tile / count - Tile / 2, heights[row] + 7 * (Chance(1) - .5f));
                Billow(c, ramp, at, new(30 + 26 * Chance(2), thick * (.42f + .36f * Chance(3))), Tone.Base, i + row);
            }
        }
    }

    /// <summary>A torn cloud: a blunt head, and rags that the wind draws out behind it.</summary>
    static void Shred(Canvas c, int seed)
    {
        for (int i = 0; i < 12; i++)
        {
            float Chance(int what) => Noise.Hash(i, what, 60 + seed);
            float ahead = i / 11f, y = (Chance(0) - .4f) * (12 - 8 * ahead) + 2;
            Billow(c, TornCloud, new(-44 + 92 * ahead, y),
                new(16 + 12 * Chance(1) * (1.2f - ahead), 1.2f + 7 * ahead * (.4f + .6f * Chance(2))), Tone.Base, i);
        }
    }
}
