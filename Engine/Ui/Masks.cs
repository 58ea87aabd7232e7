namespace Tarnwel.Engine;

/// <summary>Cuts everything below by the shape of this object's graphic.</summary>
public sealed class ShapeMask : Component
{
    public bool ShowGraphic { get; set; } = true;
}

/// <summary>Cuts everything below by this object's rectangle.</summary>
public sealed class ClipMask : Component
{
    /// <summary>Left, bottom, right, top; negative ones widen it.</summary>
    public Vector4 Padding { get; set; }
}
