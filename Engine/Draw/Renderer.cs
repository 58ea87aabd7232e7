namespace Tarnwel.Engine;

public enum Masking { None, Inside, Outside }

/// <summary>A drawn thing in the scene: sorted by sorting layer, order, depth, then by what was made later.</summary>
public abstract class Renderer : Component
{
    /// <summary>"Default", "Haze" or "HazeFront".</summary>
    public string SortingLayer { get; set; } = "Default";
    public int Order { get; set; }

    /// <summary>The shared material; null draws as a plain lit sprite.</summary>
    public Material? Material { get; set; }

    /// <summary>Values of this renderer alone.</summary>
    public MaterialValues Values => field ??= new();
    public Masking Masking { get; set; }

    /// <summary>The drawn rectangle in the world, right at any moment.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>Some camera drew it in the last frame.</summary>
    public bool Seen => false;
}
