namespace Tarnwel;

// In a storm's waves of murk, a band of blurred air runs over the picture now and then.
public partial class Duststorm
{
    const int ORDER_BLUR = 32000;

    /// <summary>Half the width of the band, as a share of the picture.</summary>
    const float BLUR_HALF = 0.16f;

    /// <summary>
    /// _Band: middle and half the width of the band as shares of the picture, pixels by which it blurs, and the width of a
    /// screen pixel. _Texel: the height of a screen pixel, as its y.
    /// </summary>
    static readonly int BandId = Shaders.Id("_Band"), TexelId = Shaders.Id("_Texel");

    /// <summary>How far the band has come, 0 to 1; negative while there is none.</summary>
    float blurAt = -1;

    /// <summary>The band for the shader, as the view that sees the most of the storm shows it.</summary>
    Vector4 blurBand;

    /// <summary>Direction of the band (−1 or 1), and seconds until the next one.</summary>
    float blurDir = 1, blurWait = 1;

    /// <summary>Moves and draws the band; begins a new one when the last has been gone for long enough.</summary>
    /// <param name="on">Whether dust is drawn at all; a band ends at once if not.</param>
    void BlurWave(bool on, float wind, float murk, float dt)
    {
        if (!blurQuad.Lives()) return;
        if (blurAt < 0)
        {
            blurWait -= dt;
            if (on && murk > 0.3f && blurWait <= 0 && Cfg.murkBlur > 0.01f) (blurAt, blurDir) = (0, Maths.Side(wind));
        }
        else
        {
            blurAt += dt / Math.Max(Cfg.murkBlurCross, 0.3f);
            if (blurAt >= 1 || !on) (blurAt, blurWait) = (-1, SharedRandom.Range(0.5f, 1.5f) * Math.Max(Cfg.murkBlurEvery, 0.5f));
        }
        // It blurs all that is drawn, so a view goes without it while something covers the street, such as a secret room.
        int layer = Secrets.ScreenFront(out bool hidden);
        if (!Place(blurQuad, blurAt >= 0 && !hidden)) return;
        blurQuad.Object.Layer = layer;

        float at = (blurDir > 0 ? blurAt : 1 - blurAt) * (1 + 2 * BLUR_HALF) - BLUR_HALF;
        float strength = Maths.Clamp01(1.3f * murk) * Math.Max(Cfg.murkBlur, 0);
        blurBand = new(at, BLUR_HALF, strength, 1f / Math.Max(Display.Width, 1));
        blurQuad.Material.Values.Set(TexelId, new Vector4(0, 1f / Math.Max(Display.Height, 1), 0, 0));
    }

    /// <summary>Ends the blurred square where the air ends: there is no dust in the cut through the ground, nor in water.</summary>
    static void KeepAbove(SceneObject quad, float floor)
    {
        float middle = quad.Position.Y, half = quad.Scale.Y / 2, top = middle + half;
        float foot = Math.Min(Math.Max(middle - half, floor), top);
        (quad.Position, quad.Scale) = (quad.Position with { Y = (foot + top) / 2 }, quad.Scale with { Y = top - foot });
    }
}
