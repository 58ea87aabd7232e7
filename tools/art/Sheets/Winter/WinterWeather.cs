using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>Falling snow, and small things that the weather leaves behind.</summary>
[NotInGame]
static class WinterWeather
{
    /// <summary>Height of a tile of falling snow, which repeats upwards too.</summary>
    public const int TileHeight = 90;

    public static readonly Sheet
        Flurry = Snowfall("snowfall_far", flakes: 90, big: 0), Snowflakes = Snowfall("snowfall_near", flakes: 34, big: 1),
        Drift = new("snow_drift", 90, 30, frames: 8, foot: (45, 1), (c, frame) =>
        {
            WinterFrost.Heap(c, left: -44, right: 30, height: 13, seed: 3);
            // Powder blows off the lip.
            for (int i = 0; i < 22; i++)
            {
                float t = (Noise.Roll(i, 1, seed: 98) + frame / 8f) % 1, x = 2 + t * 40;
                float y = 13 + MathF.Sin(t * 3 + i) * 3 - t * t * 9 + Noise.Roll(i, 2, seed: 98) * 3;
                for (int k = 0; k < 3 - t * 2; k++) c.Dot(x + k, y, WinterRamps.Steam, Tone.High);
            }
        });

    /// <summary>
    /// Icicles for a ledge of any length: the tile hangs from its foot point and repeats sideways. A drop falls.
    /// </summary>
    public static readonly Sheet Icicles = new("icicles", 48, 36, frames: 8, foot: (0, 32), (c, frame) =>
    {
        WinterFrost.Icicles(c, V(0, 0), V(47, 0), length: 20, seed: 12);
        for (int x = 0; x < 48; x++)
        {
            c.Dot(x, 1, Snow, Tone.High);
            c.Dot(x, 0, Snow, Noise.Roll(x / 3, 0, seed: 2) > .4f ? Tone.Lit : Tone.Base);
        }
        if (frame < 6) c.Dot(17, -6 - frame * frame * .7f, Ice, Tone.High);
    }, tile: true);

    /// <param name="big">1 for flakes of up to four pixels, 0 for specks. Their places depend on it, too.</param>
    static Sheet Snowfall(string name, int flakes, int big) => new(name, 640, TileHeight, frames: 1, foot: (0, 0), (c, _) =>
    {
        for (int i = 0; i < flakes; i++)
        {
            float x = Noise.Hash(i, big, seed: 99) * 640, y = 2 + Noise.Hash(i, big + 2, seed: 99) * (TileHeight - 4);
            c.Dot(x, y, Snow, Tone.High);
            if (big == 0 || i % 3 == 0) continue;
            c.Dot(x + 1, y, Snow, Tone.High);
            c.Dot(x, y + 1, Snow, Tone.High);
            c.Dot(x + 1, y + 1, Snow, Tone.Lit);
        }
    }, tile: true);
}
