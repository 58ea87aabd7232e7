using static Tarnwel.RiftArt;

namespace Tarnwel;

// The colour of one pixel of the white, the iris, the slit or the lids.
public sealed partial class RiftEye
{
    /// <summary>Share of the iris's area beyond which it is a dark ring.</summary>
    const float IRIS_RING = 0.72f;

    Color32 BallAt(Vector2 fromMiddle, Vector2 fromIris)
    {
        var g = fromIris / new Vector2(0.94f * IRIS_R, 1.06f * IRIS_R);
        if (g.LengthSquared() > 1) return SCLERA[Tone(fromMiddle / EYE_R, SCLERA.Length)];
        return SlitAt(fromIris) ?? IrisAt(g);
    }

    Color32 IrisAt(Vector2 g)
    {
        float area = g.LengthSquared();
        if (area > IRIS_RING) return IRIS[0];
        float turn = Maths.Atan2(g.Y, g.X), streak = Maths.Sin(13 * turn + 2.5f * Maths.Sin(3 * turn + 1));
        int mark = streak > 0.55f ? -1 : streak < -0.75f && area > 0.2f ? 1 : 0;
        return Of(IRIS, Maths.RoundInt(1.6f * Glow + (Flash ? 2 : 0)) + Tone(0.7f * g, 4) + mark);
    }

    Color32? SlitAt(Vector2 fromIris)
    {
        float f = fromIris.Y / (0.78f * IRIS_R), high = Math.Abs(f);
        if (high >= 1) return null;
        float half = (1 + 0.18f * f) * Maths.Pow(1 - f * f, 0.8f) * 2.8f * Pupil;
        float aside = Math.Abs(fromIris.X - 1.2f * Maths.Sin(1.6f * f));
        if (Flash && aside <= half + 1) return BOLT[aside <= 0.6f * half ? 3 : 2];
        if (aside > half + 1) return high < 0.85f && aside <= half + 2.4f ? IRIS[3] : null;
        if (aside > half) return IRIS[0];
        if (Glow <= 0.25f || aside > 0.65f * half * Glow || high >= 0.8f * Glow) return PUPIL;
        return BOLT[high < 0.5f && aside <= 0.25f * half && Glow > 0.85f ? 2 : Glow > 0.6f ? 1 : 0];
    }

    /// <param name="p">Place in radii of the lids, y down.</param>
    Color32? LidAt(Vector2 p)
    {
        float bow = 0.05f * p.X + 0.16f * p.X * p.X;
        float inUpper = 0.72f * Close - 0.6f + bow - p.Y, inLower = p.Y - (0.64f - 0.52f * Close - 0.6f * bow);
        if (inUpper <= 0 && inLower <= 0) return null;
        if (Close > 0.85f && Math.Abs(p.Y - 0.12f - 0.2f * bow) < 0.07f) return SEAM;
        if (inUpper is > 0 and < 0.1f) return FLESH[1];
        if (Math.Abs(inUpper - 0.32f) < 0.06f) return FLESH[2];
        if (inLower is > 0 and < 0.09f) return FLESH[4];
        int tone = Tone(p, FLESH.Length);
        return FLESH[p.Y < -0.72f ? Math.Max(tone - 3, 0) : Math.Max(tone - 1, 1)];
    }
}
