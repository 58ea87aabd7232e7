namespace Tarnwel.Engine;

/// <summary>A texture or a part of one, which repeats beyond its edges.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The shown part in fractions, from the bottom.</summary>
    public Rect Window { get; set; } = new(0, 0, 1, 1);
}
