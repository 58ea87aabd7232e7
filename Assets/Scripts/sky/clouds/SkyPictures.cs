namespace Tarnwel;

/// <summary>What one view's sky is painted into. Each view has its own, since two views may differ in size.</summary>
sealed class SkyPictures
{
    /// <summary>Most cloud banks: the outline of each is a row of the picture Banks.</summary>
    const int MOST_BANKS = 32;

    public RenderTexture Air, Clouds, Banks;

    /// <summary>Holds the clouds between the two passes of a blur.</summary>
    public RenderTexture Temp;

    /// <summary>
    /// What the view showed when the pictures were last painted: its part of the sky, the camera's x, and lightning.
    /// </summary>
    (Vector4 Part, float CamX, float Flash) seen;

    /// <summary>True if the upper half was painted last.</summary>
    bool upper;

    /// <summary>
    /// Returns the part of the pictures to paint in this frame. The sky of a view that hardly moves changes so slowly that one
    /// half is enough.
    /// </summary>
    public Rect Next(Vector4 part, float camX, float flash)
    {
        const float HARDLY = 0.5f;
        bool still = seen.Part == part && seen.Flash == flash && Math.Abs(seen.CamX - camX) < HARDLY;
        (seen, upper) = ((part, camX, flash), !upper);
        return still ? new(0, upper ? 0.5f : 0, 1, 0.5f) : new(0, 0, 1, 1);
    }

    /// <summary>Makes the pictures again if their size has changed, and returns whether it had.</summary>
    public bool Fit(int width, int height)
    {
        if (Air.Lives() && Air.Width == width && Air.Height == height) return false;
        seen = default;
        MakeTarget(ref Air, width, height);
        MakeTarget(ref Clouds, width, height);
        MakeTarget(ref Temp, width, height);
        MakeTarget(ref Banks, width, MOST_BANKS);
        return true;
    }

    static void MakeTarget(ref RenderTexture target, int width, int height)
    {
        target.Alive()?.DiscardNow();
        target = new(width, height, PixelKind.Half) { Name = "SkyReal", Filter = Filtering.Point };
    }
}
