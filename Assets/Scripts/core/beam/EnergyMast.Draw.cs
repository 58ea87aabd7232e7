namespace Tarnwel;

public static partial class EnergyMast
{
    // Colours of the mast's segments, from the lowest up: of steel (STEEL), of graphite (TONE), and of graphite's bright collars.
    static readonly Color[] STEEL = [Shade(70, 82, 104), Shade(107, 128, 158), Shade(136, 155, 182), Shade(165, 182, 206)];
    static readonly Color[] TONE = [Shade(19, 19, 19), Shade(33, 33, 35), Shade(48, 48, 52), Shade(64, 64, 70)];
    static readonly Color[] COLLAR = [Shade(78, 78, 84), Shade(100, 100, 108), Shade(124, 124, 132)];

    /// <summary>Whether the settings give masts the dark look of graphite instead of steel.</summary>
    public static bool Graphite => GameConfig.I.beam.mastLook >= 0.5f;

    /// <summary>Draws the mast's segments. Returns the height that shows.</summary>
    /// <param name="extension">how far the mast is out, from 0 to 1</param>
    /// <param name="second">height of the second segment from below; third and top are those of the next two</param>
    public static float Telescope(Painter p, Vector2 foot, float extension, float second, float third, float top, int layer)
    {
        float pixel = RealPixel(), sum = 0;
        bool graphite = Graphite;
        for (int i = 0; i < Segments; i++)
        {
            float h = Height(i, second, third, top) * Part(extension, i);
            if (h <= 0) break;
            float w = pixel * Math.Max(1, Maths.Round(Width(i) / pixel)), left = foot.X - w / 2;
            p.Rect(new(left, foot.Y + sum), new(w, h), graphite ? TONE[i] : STEEL[i], layer);
            sum += h;
            if (graphite && i < COLLAR.Length && pixel < h)
                p.Rect(new(left, foot.Y + sum - pixel), new(w, pixel), COLLAR[i], layer + 1);
        }
        return sum;
    }

    /// <summary>Draws one pixel of the world.</summary>
    public static void Cell(Painter p, float x, float y, Color color, int layer) =>
        p.Rect(new(x, y), Vector2.One, color, layer, unlit: true);

    /// <summary>Fractions of a unit by which a thing's pixels are shifted against whole units.</summary>
    public static Vector2 Phase(Vector2 cornerOfGrid) => new(Frac(cornerOfGrid.X), Frac(cornerOfGrid.Y));

    /// <summary>Returns the height nearest to y at which a row of the thing's pixels begins.</summary>
    /// <param name="phase">The thing's Phase.</param>
    public static float SnapFoot(float y, Vector2 phase) => phase.Y + MathF.Floor(y - phase.Y + 0.5f);

    static float Frac(float v) => v - MathF.Floor(v);
    static Color Shade(byte r, byte g, byte b) => new Color32(r, g, b, 255);
}
