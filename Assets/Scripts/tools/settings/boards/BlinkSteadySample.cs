namespace Tarnwel;

/// <summary>The glow of a lamp that doesn't blink; it breathes as in the game, in a pause too.</summary>
public sealed class BlinkSteadySample : Component
{
    [Lasting(Because.ASSET)] static Texture glowTex;

    RawImage glow;

    /// <summary>Height of the lamp, in pixels of the world.</summary>
    int height;

    /// <summary>Interface units that a pixel of the world takes.</summary>
    float unit;
    Color tint;

    public void Set(RawImage image, int lampHeight, float perPixel, Color color)
    {
        (glow, height, unit, tint) = (image, lampHeight, perPixel, color);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!glow.Lives()) return;
        var (radius, lit) = Blinker.SteadyGlow(height, Blinker.Breath((float)Time.RealNow, seed: 0));
        glow.Box.Size = new(2 * radius * unit);
        glow.Color = tint.WithAlpha(lit);
    }

    /// <summary>Returns the picture of the glow: white, and fading towards its edge.</summary>
    public static Texture GlowTex()
    {
        const int SIDE = 64;
        const float BRIGHT = 0.2f, FALL = 3.5f;
        return glowTex = glowTex.Alive() ?? Texture.Painted("steadyglow", SIDE, SIDE, static (x, y) =>
        {
            float r = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(SIDE / 2f)) / (SIDE / 2f);
            return Color.White.WithAlpha(Maths.Exp(-FALL * r * r) * Maths.Clamp01(BRIGHT * (1 - Ease.Smooth(r))));
        }, Filtering.Smooth);
    }
}
