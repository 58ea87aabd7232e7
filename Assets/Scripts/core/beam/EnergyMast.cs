namespace Tarnwel;

/// <summary>
/// The telescoping mast through which energy flows. Four segments shoot out one after the other. The lowest is always short; the
/// heights of the others grow upward by the golden ratio.
/// </summary>
public static partial class EnergyMast
{
    /// <summary>Height of the lowest segment in pixels.</summary>
    const float BASE_H = 2;

    /// <summary>The golden ratio.</summary>
    const float PHI = 1.618034f;

    /// <summary>Extension of the mast, 0 to 1, that passes between the starts of two segments.</summary>
    const float LAG = 0.22f;

    /// <summary>Limit on how far a segment shoots out, as a factor of its height. Its curve gets no further than 1.1.</summary>
    const float OVERSHOOT = 1.12f;

    /// <summary>Extension from which a mast shows its bead. Its height is full by then.</summary>
    const float TIP_FROM = 0.85f;

    /// <summary>Pixels of a 1080p screen in one unit of the world.</summary>
    const float PER_UNIT = 3;

    static int Segments => TONE.Length;

    /// <summary>The heights of the two segments in the middle.</summary>
    public static void Split(float len, out float second, out float third)
    {
        float unit = Math.Max(len - BASE_H, 3) / (PHI + 1 + PHI * PHI);
        second = Math.Max(1, Maths.Round(unit));
        third = Math.Max(1, Maths.Round(unit * (PHI + 1)) - second);
    }

    /// <summary>The height of the topmost segment: what the others leave.</summary>
    public static float Top(float len, float second, float third) => Math.Max(1, len - BASE_H - second - third);

    /// <summary>Full height in pixels of segment i, counted from the foot.</summary>
    public static float Height(int i, float second, float third, float top) => i switch
    {
        0 => BASE_H,
        1 => second,
        2 => third,
        _ => top,
    };

    /// <summary>How far one segment is out; 1 is its full height, which it overshoots for a moment.</summary>
    /// <param name="extension">progress of the whole mast from in, 0, to out, 1; it grows evenly with time, the height doesn't</param>
    public static float Part(float extension, int segment)
    {
        float progress = Maths.Clamp01((extension - LAG * segment) / (1 - (Segments - 1) * LAG));
        if (progress <= 0) return 0;
        // The curve of Ease.OutBack.
        float left = progress - 1;
        return Math.Min(1 + 2.70158f * left * left * left + 1.70158f * left * left, OVERSHOOT);
    }

    /// <summary>Returns the pixels from the foot of a mast to its tip, as far as it is out now.</summary>
    /// <param name="extension">progress of the whole mast, as in Part</param>
    public static float Shown(float extension, float second, float third, float top)
    {
        float sum = 0;
        for (int i = 0; i < Segments; i++) sum += Height(i, second, third, top) * Part(extension, i);
        return sum;
    }

    /// <summary>How far the bead on the tip has appeared, 0 to 1: it comes last.</summary>
    /// <param name="extension">progress of the whole mast, as in Part</param>
    public static float TipShown(float extension) => Maths.Clamp01((extension - TIP_FROM) / (1 - TIP_FROM));

    /// <summary>
    /// The width of segment i in units of the world; segment 0 is the lowest. The settings have it in pixels of a screen, or in
    /// units if mastUnit is 1.
    /// </summary>
    public static float Width(int i)
    {
        var beam = GameConfig.I.beam;
        if (beam.mastUnit < 0.5f) return Math.Max(Pick(i, beam.mastW1, beam.mastW2, beam.mastW3, beam.mastW4), 1) / PER_UNIT;
        return Math.Max(Pick(i, beam.mastWorld1, beam.mastWorld2, beam.mastWorld3, beam.mastWorld4), 0.05f);
    }

    static float Pick(int i, float a, float b, float c, float d) => i switch { 0 => a, 1 => b, 2 => c, _ => d };

    /// <summary>The size of a screen pixel, in units of the world, in this machine's first view.</summary>
    public static float RealPixel()
    {
        var eye = World.I.Alive()?.ViewCam.Alive();
        return eye == null || eye.PixelHeight < 1 ? 1 / PER_UNIT : 2 * eye.HalfHeight / eye.PixelHeight;
    }
}
