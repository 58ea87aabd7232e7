using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

/// <summary>What an impact leaves: a flash, cracks in the cut through the ground, and piles of earth.</summary>
static class WarlordCrater
{
    const int Veils = 14;

    /// <summary>White films, from faint to solid.</summary>
    static readonly Ramp[] Light =
        [.. Enumerable.Range(1, Veils)
            .Select(i => new Ramp(0xBCE8FF, 0xE0F4FF, 0xFFF6E4, 0xFFFFFF) { Opacity = MathF.Pow(i / (float)Veils, 2) })];

    /// <summary>Films, so that they take the colour of any ground.</summary>
    static readonly Ramp
        Gap = new(0x1E1418, 0x2A1C20, 0x382E32, 0x55464A) { Opacity = .9f },
        Scorch = new(0x1E1418, 0x2A1C20, 0x382E32, 0x55464A) { Opacity = .35f },
        Lip = new(0x655853, 0x927F70, 0xBEA58C, 0xE2CCAC) { Opacity = .3f };

    /// <summary>Radians under the horizon at which each crack leaves the middle, and its length in pixels.</summary>
    static readonly (float Slope, float Length)[] Splits = [(.1f, 52), (.62f, 36), (1.4f, 26), (2.3f, 29), (2.95f, 50)];

    public static readonly Sheet
        Flash = new("warlord_flash", FlashW, FlashH, Frames("warlord_flash"), (FlashW / 2, 0), PaintFlash, outlined: false),
        Cracks = new("warlord_cracks", CrackW, CrackH, Frames("warlord_cracks"), (CrackW / 2, 0), PaintCracks, outlined: false),
        Piles = new("warlord_piles", PileW, PileH, Frames("warlord_piles"), (PileW / 2, 0), PaintPile);

    /// <summary>A star with a blade of light along the ground; then a ring that runs outward.</summary>
    static void PaintFlash(Canvas c, int frame)
    {
        const int ground = FlashH - FlashGround;
        for (int y = 0; y < FlashH; y++)
            for (int x = -FlashW / 2; x < FlashW / 2; x++)
            {
                var at = new Vector2(x + .5f, y - ground + .5f);
                float far = at.Length(), edge = new Vector2(at.X * 2 / FlashW, at.Y / (at.Y < 0 ? ground : FlashGround)).Length();
                float ray = at.Y < 0 ? 0 : MathF.Pow(Noise.At(MathF.Atan2(at.Y, at.X) * 14, seed: 3), 3);
                float blade = 1 - Math.Abs(at.Y) / 5 - Math.Abs(at.X) / (frame == 0 ? 190 : 330);
                float shape =
                    frame == 0 ? 1.5f - far / (22 + 90 * ray) : at.Y < 0 ? 0 : .8f - Math.Abs(far - 52) / (far < 52 ? 34 : 3);
                float light = Math.Max((1 - edge) * (frame == 0 ? .8f : .5f), Math.Max(blade * 1.3f, shape));
                int veil = (int)MathF.Round(Dither.Step(x + FlashW, y, Math.Clamp(light, 0, 1), Veils) * Veils);
                if (veil > 0)
                    c.Dot(x, y, Light[Math.Min(veil, Veils) - 1], light > .8f ? Ramp.High : light > .5f ? Ramp.Lit : Ramp.Base);
            }
    }

    static void PaintCracks(Canvas c, int frame)
    {
        float grown = frame / (Cracks.Frames - 1f);
        for (int i = 0; i < Splits.Length; i++)
        {
            var (slope, length) = Splits[i];
            Crack(c, new(MathF.Cos(slope) * 11 * grown, CrackH - 1 - MathF.Sin(slope) * 4 * grown),
                slope, length, length * grown, 2, i);
        }
        Bowl(c, 30 * grown, 11 * grown, Scorch);
        Bowl(c, 15 * grown, 6 * grown, Gap);
    }

    /// <summary>A ragged hollow under the ground line. The scorch leaves the cracks in it as they are.</summary>
    static void Bowl(Canvas c, float half, float deep, Ramp ramp)
    {
        for (int x = (int)-half; x < half; x++)
            for (int y = 0; y < deep * (1 - x * x / (half * half)) * (.75f + .5f * Noise.Hash(x / 2, (int)half / 20)); y++)
                if (ramp == Gap || !c.Has(new(x, CrackH - 1 - y))) c.Dot(x, CrackH - 1 - y, ramp, Ramp.Base);
    }

    /// <summary>It zigzags, narrows toward its end, and forks twice.</summary>
    static void Crack(Canvas c, Vector2 at, float slope, float length, float shown, float wide, int seed)
    {
        for (int step = 0; step < shown; step++)
        {
            float turn = slope + (Noise.Hash(step / 5, seed) - .3f) * (step / 5 % 2 == 0 ? .9f : -.9f);
            at += new Vector2(MathF.Cos(turn), -MathF.Sin(turn));
            int thick = (int)MathF.Ceiling(wide * (shown - step) / length);
            for (int i = 0; i < thick * thick; i++) c.Dot(at.X + i % thick, at.Y - i / thick, Gap, Ramp.Shadow);
            if (!c.Has(at - new Vector2(0, thick))) c.Dot(at.X, at.Y - thick, Lip, Ramp.Lit);
            if (wide > 1 && step > 0 && step % (int)(length * .36f) == 0)
                Crack(c, at, slope + Math.Sign(MathF.PI / 2 - slope) * .7f, length * .25f,
                    Math.Min(shown - step, length * .25f), 1, seed + step);
        }
    }

    /// <summary>The piles near the middle are the highest.</summary>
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
                    (across < .2f && y > top - 2.5f ? Ramp.Lit : Ramp.Base) + (int)(Noise.Hash(x, y, pile) * 2.4f - 1.2f));
        }
    }
}
