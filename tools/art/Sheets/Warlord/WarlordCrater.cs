using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

/// <summary>What an impact leaves: a flash, cracks in the cut through the ground, and piles of earth.</summary>
static class WarlordCrater
{
    /// <summary>Whites, from the faint, see-through one at the rim of the flash to its solid heart.</summary>
    static readonly Ramp[] Light = [Film(.16f), Film(.34f), Film(.62f), Film(1)];

    /// <summary>See-through, so that they take the colour of any ground.</summary>
    static readonly Ramp
        Gap = new(0x1E1418, 0x2A1C20, 0x382E32, 0x55464A) { Opacity = .9f },
        Scorch = new(0x1E1418, 0x2A1C20, 0x382E32, 0x55464A) { Opacity = .35f },
        Lip = new(0x655853, 0x927F70, 0xBEA58C, 0xE2CCAC) { Opacity = .3f };

    /// <summary>For each crack its direction, in radians down from the right, and its length in pixels.</summary>
    static readonly (float Slope, float Length)[] Splits = [(.1f, 52), (.62f, 36), (1.4f, 26), (2.3f, 29), (2.95f, 50)];

    public static readonly Sheet
        Flash = new("warlord_flash", FlashW, FlashH, Frames("warlord_flash"), foot: (FlashW / 2, 0), PaintFlash, outlined: false),
        Cracks = new("warlord_cracks", CrackW, CrackH, Frames("warlord_cracks"), foot: (CrackW / 2, 0), PaintCracks,
            outlined: false),
        Piles = new("warlord_piles", PileW, PileH, Frames("warlord_piles"), foot: (PileW / 2, 0), PaintPile);

    static Ramp Film(float opacity) => new(0xBCE8FF, 0xE0F4FF, 0xF4FAFF, 0xFFFFFF) { Opacity = opacity };

    /// <summary>
    /// Two frames: a star in three faint rings, then a small heart in a wide one. Light runs along the ground in both.
    /// </summary>
    static void PaintFlash(Canvas c, int frame)
    {
        // Row of the ground, counted from the sheet's lower edge.
        const int ground = FlashH - FlashGround;
        for (int y = 0; y < FlashH; y++)
            for (int x = -FlashW / 2; x < FlashW / 2; x++)
            {
                // In the ground the light reaches only a sixth as deep.
                float up = y - ground + .5f, side = x + .5f, far = new Vector2(side, up < 0 ? 6 * up : up).Length();
                float angle = MathF.Atan2(up, side), ray = up < 0 ? 0 : MathF.Pow(Noise.At(angle * 14, seed: 3), 3);
                float alongGround = 1 - Math.Abs(up) / 4 - Math.Abs(side) / (frame == 0 ? 170 : 260);
                int bright = frame == 0 ? Star(far, ray, alongGround) : alongGround > 0 ? 4 : up < 0 ? 0 : Wave(far, ray);
                if (bright > 0) c.Dot(x, y, Light[bright - 1], bright > 2 ? Tone.High : Tone.Lit);
            }
    }

    /// <summary>How bright the flash is in its first frame, 0 to 4. far: pixels from its middle.</summary>
    static int Star(float far, float ray, float alongGround) =>
        far < 20 + 95 * ray || alongGround > 0 ? 4
        : far < 34 + 60 * ray ? 3 : far < 58 + 30 * ray ? 2 : far < 88 + 20 * ray ? 1 : 0;

    /// <summary>How bright the flash is in its second frame, 0 to 4.</summary>
    static int Wave(float far, float ray) =>
        far < 12 || Math.Abs(far - 84) < 1 ? 4 : ray > .62f && far > 96 && far < 96 + 40 * ray ? 3
        : far < 20 ? 3 : far is < 30 or > 76 and < 84 ? 2 : far is > 64 and < 84 ? 1 : 0;

    static void PaintCracks(Canvas c, int frame)
    {
        float grown = frame / (Cracks.Frames - 1f);
        for (int i = 0; i < Splits.Length; i++)
        {
            var (slope, length) = Splits[i];
            Crack(c, new(MathF.Cos(slope) * 11 * grown, CrackH - 1 - MathF.Sin(slope) * 4 * grown),
                slope, length, length * grown, wide: 2, seed: i);
        }
        Bowl(c, 30 * grown, 11 * grown, Scorch);
        Bowl(c, 15 * grown, 6 * grown, Gap);
    }

    /// <summary>A ragged hollow under the ground line. The scorch leaves the cracks in it as they are.</summary>
    static void Bowl(Canvas c, float half, float deep, Ramp ramp)
    {
        for (int x = (int)-half; x < half; x++)
            for (int y = 0; y < deep * (1 - x * x / (half * half)) * (.75f + .5f * Noise.Hash(x / 2, (int)half / 20)); y++)
                if (ramp == Gap || !c.Has(new(x, CrackH - 1 - y))) c.Dot(x, CrackH - 1 - y, ramp, Tone.Base);
    }

    /// <summary>A crack that zigzags, narrows towards its end, and forks twice.</summary>
    /// <param name="length">Pixels of the whole crack.</param>
    /// <param name="shown">Pixels that it has torn so far.</param>
    static void Crack(Canvas c, Vector2 at, float slope, float length, float shown, float wide, int seed)
    {
        for (int step = 0; step < shown; step++)
        {
            float turn = slope + (Noise.Hash(step / 5, seed) - .3f) * (step / 5 % 2 == 0 ? .9f : -.9f);
            at += new Vector2(MathF.Cos(turn), -MathF.Sin(turn));
            int thick = (int)MathF.Ceiling(wide * (shown - step) / length);
            for (int i = 0; i < thick * thick; i++) c.Dot(at.X + i % thick, at.Y - i / thick, Gap, Tone.Shadow);
            if (!c.Has(at - new Vector2(0, thick))) c.Dot(at.X, at.Y - thick, Lip, Tone.Lit);
            if (wide > 1 && step > 0 && step % (int)(length * .36f) == 0)
                Crack(c, at, slope + Math.Sign(MathF.PI / 2 - slope) * .7f, length * .25f,
                    Math.Min(shown - step, length * .25f), wide: 1, seed + step);
        }
    }

    /// <summary>
    /// The sheet shows one pile after another as it grows. They come in pairs, one for each side of the impact, and the nearest are
    /// the highest.
    /// </summary>
    static void PaintPile(Canvas c, int frame)
    {
        int pile = frame / PileSteps;
        float grown = frame % PileSteps / (PileSteps - 1f), high = (6.4f - pile / 2 * 1.4f) * grown,
            half = (6 - pile / 2 * .6f) * MathF.Sqrt(grown);
        for (int x = -PileW / 2; x < PileW / 2 && grown > 0; x++)
        {
            float across = (x + .5f) / half, top = high * (1 - MathF.Pow(Math.Abs(across), 1.5f)) + Noise.Hash(x, pile) - .3f;
            for (int y = 0; y < Math.Min(top, PileH - 1) && Math.Abs(across) < 1; y++)
                c.Dot(x, y, Ramp.Soil,
                    (across < .2f && y > top - 2.5f ? Tone.Lit : Tone.Base) + (int)(Noise.Hash(x, y, pile) * 2.4f - 1.2f));
        }
    }
}
