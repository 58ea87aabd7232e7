namespace Tarnwel;

// The globe, pixel by pixel: sectors with wavy borders that mingle toward the middle, and each biome's skyline on the rim.
public sealed partial class BiomeHolo
{
    /// <summary>Pixels over the rim for which skylines have room. A city's highest towers are cut off a little above that.</summary>
    const float FEAT = 6;

    // Depths under the rim, as shares of the radius.

    /// <summary>Depth down to which sectors don't mingle.</summary>
    const float CLEAN_RIM = 0.06f;

    /// <summary>Depth down to which sectors have a dark border.</summary>
    const float BORDER_DEPTH = 0.3f;

    /// <summary>Depth down to which the ground's pattern follows the rim; further in, it lies flat.</summary>
    const float RIM_MAPPED = 0.4f;

    /// <summary>A pixel of the globe.</summary>
    /// <param name="Turned">Pixels from the middle, turned with the globe: X toward its top, Y clockwise.</param>
    /// <param name="Radius">Pixels from the middle, as if the chosen sector didn't stand out.</param>
    /// <param name="Angle">Direction of Turned, after the borders' waves.</param>
    /// <param name="Along">Pixels along the rim of a globe at full size.</param>
    /// <param name="Light">How brightly the light from the upper left falls on it: at most 1, below 0 at the lower right.</param>
    /// <param name="Dither">The pixel's threshold in the dithering pattern, from 0 to 15/16.</param>
    readonly record struct Spot(Vector2 Turned, float Radius, float Angle, int Sector, float Along, float Light, float Dither);

    /// <summary>Paints the globe and the skylines on its rim.</summary>
    void Planet(Pose globe)
    {
        // How much each sector is turned to the top, where it is brightest: 0 to 1.
        Span<float> facing = stackalloc float[cards.Length];
        for (int k = 0; k < cards.Length; k++) facing[k] = Math.Max(0, 1 - Math.Abs(Wrap(k * Sect - globe.Turn)) / (0.7f * Sect));
        int reach = Maths.CeilInt(FEAT * globe.Scale + globe.R + globe.ChoiceGrowth + 2);
        var turn = Maths.Direction(globe.Turn);
        for (int j = Math.Max(0, globe.Row - reach); j <= Math.Min(globe.Row + reach, TH - 1); j++)
            for (int i = AXIS - reach; i <= AXIS + reach; i++)
                if (new Vector2(i - AXIS, globe.Row - j).Length() <= reach)
                    PaintSpot(globe, SpotAt(globe, turn, i, j), facing, i, j);
    }

    /// <summary>Paints the pixel in column i and row j: ground, skyline, or the white outline of the chosen sector.</summary>
    void PaintSpot(Pose globe, in Spot spot, ReadOnlySpan<float> facing, int i, int j)
    {
        var look = cards[spot.Sector].Globe;
        float up = spot.Radius - globe.R, overSkyline = up <= 0 ? 0 : up - GlobeSurface.FeatureH(look, spot.Along) * globe.Scale;
        if (overSkyline > 0)
        {
            // The outline is one pixel wide.
            bool outline = spot.Sector == Selection && overSkyline <= ChoiceShrink(globe);
            if (outline) Put(i, j, WHITE, Math.Min(1, globe.ChoiceGrowth / POP + Flash) * 240 / 255);
            return;
        }
        Color32 color;
        if (up <= 0) color = Ground(globe, spot, facing);
        else
        {
            var skyline = GlobeSurface.FeatureCol(look, spot.Along, up, lit: spot.Light > 0.45f);
            color = Hazed(skyline, facing[spot.Sector], bright: 1);
        }
        Put(i, j, Mix(Interlaced(color, j), WHITE, Maths.Clamp01(Flash * 0.45f)), alpha: 1);
    }

    /// <summary>
    /// Returns the factor that shrinks the chosen sector, which stands out, to the size of the others. It is also the width of a
    /// pixel of the picture, once shrunk.
    /// </summary>
    static float ChoiceShrink(Pose globe) => globe.R / (globe.R + globe.ChoiceGrowth);

    Spot SpotAt(Pose globe, Vector2 turn, int i, int j)
    {
        float right = i - AXIS, up = globe.Row - j;
        var turned = new Vector2(up * turn.X - right * turn.Y, up * turn.Y + right * turn.X);
        float angle = Maths.Atan2(Wavy(turned), turned.X), radius = turned.Length();
        int sector = Sector(angle);
        if (sector == Selection) radius *= ChoiceShrink(globe);
        float outward = Math.Min(radius / globe.R, 1);
        float light = (0.5f * up - 0.55f * right) / globe.R + 0.67f * Maths.Sqrt(1 - outward * outward);
        float along = Maths.Repeat(Maths.Atan2(turned.Y, turned.X), 2 * Maths.PI) * PR;
        return new(turned, radius, angle, sector, along, light, Bayer.At(i, j));
    }

    /// <summary>Returns the ground's colour in one of four tones of light, darker along the sectors' borders.</summary>
    Color32 Ground(Pose globe, in Spot spot, ReadOnlySpan<float> facing)
    {
        float depth = 1 - spot.Radius / globe.R, light = spot.Light - 0.2f * spot.Dither;
        var (biome, faces) = depth < CLEAN_RIM ? (spot.Sector, facing[spot.Sector]) : Mingle(spot, depth, facing);
        var (u, v) = (1.4f * spot.Turned.Y, 1.4f * spot.Turned.X);
        if (depth < RIM_MAPPED) (u, v) = (spot.Along, Maths.Sqrt(2 * depth) * PR * 1.2f);
        int tone = light > 0.66f ? 0 : light > 0.38f ? 1 : light > 0.12f ? 2 : 3;
        var color = Hazed(GlobeSurface.Surface(cards[biome].Globe, biome, u, v, tone), faces, 1 - 0.18f * depth);
        bool border = depth < BORDER_DEPTH && Sector(Maths.Atan2(Wavy(spot.Turned) + 1.2f, spot.Turned.X)) != spot.Sector;
        return border ? Shade(color, times: 0.6f, add: 0) : color;
    }

    /// <summary>
    /// Returns the biome that wins at a place, and how much the place faces up. The deeper it lies, the wider each sector
    /// reaches.
    /// </summary>
    (int Biome, float Faces) Mingle(in Spot spot, float depth, ReadOnlySpan<float> facing)
    {
        float reach = Sect * (0.1f + (depth > 0.15f ? 2.5f * Maths.Pow(depth - 0.15f, 1.2f) : 0));
        float faces = 0, sum = 0, best = float.MinValue;
        int biome = spot.Sector;
        for (int k = 0; k < cards.Length; k++)
        {
            float off = Wrap(spot.Angle - k * Sect) / reach, weight = Maths.Exp(-off * off);
            float claim = 4.5f * GlobeSurface.Noise(1.7f * spot.Turned.Y + 131 * k, 1.7f * spot.Turned.X + 71 * k) - off * off;
            if (claim > best) (best, biome) = (claim, k);
            (faces, sum) = (faces + weight * facing[k], sum + weight);
        }
        return (biome, sum > 0 ? faces / sum : facing[spot.Sector]);
    }

    /// <summary>Returns the index of the biome at an angle.</summary>
    int Sector(float angle) => Maths.Repeat(Maths.FloorInt(angle / Sect + 0.5f), cards.Length);

    /// <summary>Returns Y, shifted in waves along X, which makes the sectors' borders wavy.</summary>
    static float Wavy(Vector2 turned) => turned.Y + 4 * Maths.Sin(turned.X / 7);

    /// <summary>Makes what is turned away darker and greyer.</summary>
    static Color32 Hazed(Color32 c, float faces, float bright) =>
        Shade(c, bright * (0.34f * faces + 0.66f), Math.Max(1 - faces, 0) * 12);
}
