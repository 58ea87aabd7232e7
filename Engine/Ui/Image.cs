namespace Tarnwel.Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

public enum FillFrom { Bottom, Top, Left, Right }

/// <summary>A sprite in the interface; without one a plain rectangle.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }
    public ImageKind Kind { get; set; }
    public bool KeepAspect { get; set; }
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    /// <summary>Makes borders and tiles smaller.</summary>
    public float PixelsPerUnitFactor { get; set; } = 1;
    public void FitToSprite() { }
}
