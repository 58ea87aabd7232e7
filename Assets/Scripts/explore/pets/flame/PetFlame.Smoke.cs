namespace Tarnwel;

// The coughed puffs add up to a density, which is painted in four greys into a picture that follows the puffs.
public sealed partial class PetFlame
{
    /// <summary>Width and height of the smoke's picture in pixels. The pet may fly some 400 while a puff lasts.</summary>
    const int SMK_W = 448, SMK_H = 80;

    /// <summary>A puff's radius at first, and what it gains in its life, as multiples of the puff's size.</summary>
    const float SMK_BORN = 0.7f, SMK_GROW = 1.9f;

    /// <summary>Density in a puff's middle at first, and the power by which it fades with the puff's life.</summary>
    const float SMK_DENS = 0.85f, SMK_FADE = 1.1f;

    /// <summary>How much faster a puff thins out upwards and downwards than sideways.</summary>
    const float SMK_FLAT = 1.4f;

    /// <summary>Strength of the noise that eats holes into the smoke, and the density from which smoke has none.</summary>
    const float SMK_NOISE = 0.62f, SMK_SOLID = 1.4f;

    /// <summary>Pixels across a cell of the coarse and of the fine noise, and pixels per second by which both rise.</summary>
    const float SMK_CELL1 = 6, SMK_CELL2 = 3, SMK_NOISE_RISE = 12;

    /// <summary>Density below which a pixel stays clear, and strength of the dithering.</summary>
    const float SMK_THINNEST = 0.05f, SMK_DITHER = 0.14f;

    /// <summary>
    /// A pixel is lit if the smoke below and right of it is denser by more than SMK_LIT, and shaded if that is thinner by more than
    /// SMK_SHADE.
    /// </summary>
    const float SMK_LIT = 0.12f, SMK_SHADE = 0.2f;

    static readonly Color32[] SMK_PAL = [new(70, 72, 84), new(96, 100, 112), new(132, 136, 148), new(168, 172, 184)];

    readonly float[] smkDens = new float[SMK_W * SMK_H];
    Texture smkTex;
    SpriteRenderer smkSr;

    /// <summary>Seconds for which the noise in the smoke has been rising.</summary>
    float smkClock;

    void MakeSmoke()
    {
        smkTex = new(SMK_W, SMK_H);
        var picture = Sprite.Whole(smkTex, Vector2.Zero);
        smkSr = Object.AddSprite("pet_flame_cough", World.LitMaterial, Band + L_GEAR, picture, shown: false);
        OwnedAssets.Hold(Object, smkTex, picture);
    }

    static float Radius(in Puff p) => p.Size * ((1 - p.Life / p.Max) * SMK_GROW + SMK_BORN);
    static Vector2 Extent(in Puff p) => new(2 * Radius(p) + 1);

    void DrawSmoke()
    {
        var low = new Vector2(float.MaxValue);
        foreach (var p in puffs.AsSpan(0, puffN)) low = Vector2.Min(low, p.At - Extent(p));
        int ox = Maths.FloorInt(low.X), oy = Maths.FloorInt(low.Y) - 1;

        Array.Clear(smkDens);
        foreach (var p in puffs.AsSpan(0, puffN)) Thicken(p, p.At - new Vector2(ox, oy));
        var pixels = smkTex.Pixels;
        pixels.Clear();
        // The lowest row stays clear: a pixel's shade depends on the row below it.
        for (int i = SMK_W; i < smkDens.Length; i++)
            if (smkDens[i] >= SMK_THINNEST) pixels[i] = Shade(i % SMK_W, i / SMK_W, ox, oy);
        smkTex.Apply();
        smkSr.Object.Position = new(ox, oy);
        (smkSr.Material, smkSr.Color) = (Spr.Material, Spr.Color);
    }

    /// <param name="at">The puff's place in the picture.</param>
    void Thicken(in Puff p, Vector2 at)
    {
        float r = Radius(p), core = p.Amt * SMK_DENS * Maths.Pow(p.Life / p.Max, SMK_FADE);
        var (from, to) = (at - Extent(p), at + Extent(p));
        for (int row = Math.Max(Maths.FloorInt(from.Y), 0); row <= Math.Min(Maths.CeilInt(to.Y), SMK_H - 1); row++)
            for (int column = Math.Max(Maths.FloorInt(from.X), 0); column <= Math.Min(Maths.CeilInt(to.X), SMK_W - 1); column++)
            {
                float dx = column + 0.5f - at.X, dy = row + 0.5f - at.Y;
                smkDens[row * SMK_W + column] += core * Maths.Exp(-(SMK_FLAT * dy * dy + dx * dx) / (r * r));
            }
    }

    /// <summary>Dither and noise are fixed to the world, so they don't crawl when the picture moves.</summary>
    Color32 Shade(int column, int row, int ox, int oy)
    {
        int x = ox + column, y = oy + row;
        float dense = smkDens[row * SMK_W + column], dither = Bayer.At(x, y) + 0.5f / 16;
        float h = y - SMK_NOISE_RISE * smkClock;
        float noise = 0.6f * ValueNoise(x / SMK_CELL1, h / SMK_CELL1, 11) + 0.4f * ValueNoise(x / SMK_CELL2, h / SMK_CELL2, 29);
        // Three of the greys, or 0 for a clear pixel. Thin smoke shows only where the dither is low.
        int level = (dense - SMK_NOISE * noise * Maths.Clamp01(SMK_SOLID - dense) + SMK_DITHER * (dither - 0.5f), dither) switch
        {
            ( > 0.9f, _) => 3,
            ( > 0.5f, _) => 2,
            ( > 0.24f, _) or ( > 0.17f, < 0.5f) or ( > 0.1f, < 0.25f) => 1,
            _ => 0,
        };
        if (level == 0) return default;
        float slope = smkDens[(row - 1) * SMK_W + Math.Min(column + 1, SMK_W - 1)] - dense;
        return SMK_PAL[Math.Min(level + (slope > SMK_LIT ? 1 : slope < -SMK_SHADE ? -1 : 0), SMK_PAL.Length - 1)];
    }

    static float Hash(int x, int y, int seed)
    {
        uint h = Maths.MixBits(unchecked((uint)(x * 374761393 + y * 668265263 + seed * 144269504)));
        return (h & 0xFFFFFF ^ h >> 16) / (float)0xFFFFFF;
    }

    static float ValueNoise(float x, float y, int seed)
    {
        int left = Maths.FloorInt(x), low = Maths.FloorInt(y);
        float Along(int row) => Maths.Smooth(Hash(left, row, seed), Hash(left + 1, row, seed), x - left);
        return Maths.Smooth(Along(low), Along(low + 1), y - low);
    }
}
