using static Tarnwel.RiftArt;

namespace Tarnwel;

// The colour of one pixel of the white, the iris, the slit or the lids.
public sealed partial class RiftEye
{
    /// <summary>Returns the colour of a pixel of the eyeball.</summary>
    /// <param name="fromMiddle">Offset from the eye's middle, in pixels, y down.</param>
    /// <param name="fromIris">Offset from the middle of the iris, in pixels, y down.</param>
    Color32 BallAt(Vector2 fromMiddle, Vector2 fromIris)
    {
        // The iris is a little higher than wide.
        var inIris = fromIris / new Vector2(0.94f * IRIS_R, 1.06f * IRIS_R);
        if (inIris.LengthSquared() > 1) return SCLERA[Tone(fromMiddle / EYE_R, SCLERA.Length)];
        return SlitAt(fromIris) ?? IrisAt(inIris);
    }

    /// <summary>Returns the colour of the iris: a dark ring around light and dark streaks.</summary>
    /// <param name="at">Offset from the middle, in radii of the iris.</param>
    Color32 IrisAt(Vector2 at)
    {
        // Share of the iris's area beyond which the dark ring lies, and within which there are no light streaks.
        const float RING = 0.72f, PLAIN = 0.2f;
        float area = at.LengthSquared();
        if (area > RING) return IRIS[0];
        float angle = Maths.Atan2(at.Y, at.X), streak = Maths.Sin(13 * angle + 2.5f * Maths.Sin(3 * angle + 1));
        int mark = streak > 0.55f ? -1 : streak < -0.75f && area > PLAIN ? 1 : 0;
        int light = Maths.RoundInt(1.6f * Glow + (Flash ? 2 : 0));
        return Of(IRIS, light + Tone(0.7f * at, len: 4) + mark);
    }

    /// <summary>
    /// Returns the colour of the slit or its rim; null beside it. The slit is dark, but the charge glows in its middle, and all
    /// of it blazes in a flash.
    /// </summary>
    /// <param name="fromIris">Offset from the middle of the iris, in pixels, y down.</param>
    Color32? SlitAt(Vector2 fromIris)
    {
        float down = fromIris.Y / (0.78f * IRIS_R), away = Math.Abs(down);
        if (away >= 1) return null;

        // Half the slit's width in this row, and the pixels from its bent middle line.
        float half = (1 + 0.18f * down) * Maths.Pow(1 - down * down, 0.8f) * 2.8f * Pupil;
        float aside = Math.Abs(fromIris.X - 1.2f * Maths.Sin(1.6f * down));
        if (Flash && aside <= half + 1) return BOLT[aside <= 0.6f * half ? 3 : 2];

        bool lightRim = away < 0.85f && aside <= half + 2.4f;
        if (aside > half + 1) return lightRim ? IRIS[3] : null;
        if (aside > half) return IRIS[0];

        bool glows = Glow > 0.25f && aside <= 0.65f * half * Glow && away < 0.8f * Glow;
        if (!glows) return PUPIL;
        bool hottest = away < 0.5f && aside <= 0.25f * half && Glow > 0.85f;
        return BOLT[hottest ? 2 : Glow > 0.6f ? 1 : 0];
    }

    /// <summary>Returns the colour of the lids; null where the eye is open.</summary>
    /// <param name="p">Place in radii of the lids, y down.</param>
    Color32? LidAt(Vector2 p)
    {
        // How far the place lies within the upper and the lower lid. Their edges are bowed.
        float bow = 0.05f * p.X + 0.16f * p.X * p.X;
        float inUpper = 0.72f * Close - 0.6f + bow - p.Y, inLower = p.Y - (0.64f - 0.52f * Close - 0.6f * bow);
        if (inUpper <= 0 && inLower <= 0) return null;

        bool seam = Close > 0.85f && Math.Abs(p.Y - 0.12f - 0.2f * bow) < 0.07f;
        if (seam) return SEAM;
        bool upperEdge = inUpper is > 0 and < 0.1f, lowerEdge = inLower is > 0 and < 0.09f;
        bool crease = Math.Abs(inUpper - 0.32f) < 0.06f;
        if (upperEdge) return FLESH[1];
        if (crease) return FLESH[2];
        if (lowerEdge) return FLESH[4];

        int tone = Tone(p, FLESH.Length);
        bool underBrow = p.Y < -0.72f;
        return FLESH[underBrow ? Math.Max(tone - 3, 0) : Math.Max(tone - 1, 1)];
    }
}
