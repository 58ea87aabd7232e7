namespace Tarnwel;

/// <summary>What one view's sky is painted into. Each view has its own, since two views may differ in size.</summary>
sealed class SkyPictures
{
    /// <summary>The outlines of the cloud banks have a row each; there are never more.</summary>
    const int MOST_BANKS = 32;

    public RenderTexture Air, Clouds, Banks;

    /// <summary>Holds the clouds between the two passes of a blur.</summary>
    public RenderTexture Temp;

    /// <summary>Returns whether they had to be made again.</summary>
    public bool Fit(int width, int height)
    {
        if (Air.Lives() && Air.Width == width && Air.Height == height) return false;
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
