using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What lies below the ridges, for views from high up: the earth of each land goes on for a while and sinks into the dark. The
/// game hangs this sheet under the ridge's, so its top row has the tone of the ridge's lowest row.
/// </summary>
static class RidgeDepths
{
    /// <summary>Size in pixels of the pattern, which repeats three times below a ridge.</summary>
    const int Wide = Ground.Wide / 3, Tall = 150;

    /// <summary>Height of the lowest rows, which are plain: the game goes on below them in their colour.</summary>
    const int PlainRows = 8;

    public static readonly Sheet[] Sheets =
    [
        Depths("", WastesRamps.Dusk, Tone.Shadow), Depths("_desert", DesertRamps.Dusk, Tone.Shadow),
        Depths("_winter", WinterRamps.DarkSnow, Tone.Shadow), Depths("_islands", IslandsRamps.Reef, Tone.Shadow),
        Depths("_megapolis", MegapolisRamps.Asphalt, Tone.Outline),
    ];

    /// <param name="land">Name of the land in its sheets' names, empty for the wastes.</param>
    /// <param name="lowest">Tone of the ridge's lowest row, with which this sheet begins.</param>
    static Sheet Depths(string land, Ramp ridge, int lowest) =>
        new($"foreground{land}_below", Wide, Tall, frames: 1, foot: (0, Tall), (c, _) => Beds(c, ridge, lowest), tile: true);

    /// <summary>Four tones, from a dark one up to this colour.</summary>
    static Ramp Sinking(Rgb top)
    {
        int Share(float part) => (int)(top.R * part) << 16 | (int)(top.G * part) << 8 | (int)(top.B * part);
        return new(Share(.3f), Share(.5f), Share(.75f), Share(1));
    }

    /// <summary>Four beds, each darker than the one above, with streaks and a few stones of the tone above in them.</summary>
    static void Beds(Canvas c, Ramp ridge, int lowest)
    {
        var earth = Sinking(ridge[lowest]);
        // deep: pixels below the ridge.
        int ToneAt(float x, float deep)
        {
            float bent = deep + (Hill(x, hills: 2, 0, seed: 61) - .5f) * 30 + (Hill(x, hills: 9, 0, seed: 62) - .5f) * 6;
            return bent < 40 ? 4 : bent < 80 ? 3 : bent < 118 ? 2 : 1;
        }

        for (int x = 0; x < Wide; x++)
            for (int y = -Tall; y < 0; y++)
            {
                bool streak = Hill(x, hills: 7, MathF.Floor((-y + Hill(x, hills: 2, 0, seed: 61) * 30) / 3) * 4.1f,
                    seed: 63) > .74f;
                int tone = y < PlainRows - Tall ? 1 : ToneAt(x, -y);
                // The top 8 rows stay plain, so that this sheet goes on from the ridge without a seam.
                if (streak && tone == 4 && y < -8) c.Dot(x, y, ridge, lowest + 1);
                else c.Dot(x, y, earth, Math.Min(tone + (streak && y >= PlainRows - Tall ? 1 : 0), 4));
            }
        for (int i = 0; i < 24; i++)
        {
            float x = Noise.Roll(i / 4, 1, seed: 64) * Wide + Noise.Roll(i, 2, seed: 64) * 70,
                r = 2 + Noise.Roll(i, 4, seed: 64) * 3;
            float deep = 20 + Noise.Roll(i / 4, 3, seed: 64) * 64 + i % 4 * 4;
            c.Paint(Pod(V(x, -deep), r * 1.8f, r, boxy: 2.6f), earth.Brighter(1));
        }

        static float Hill(float x, int hills, float y, int seed) => Ground.Hill(x, hills, y, seed, Wide);
    }
}
