namespace Tarnwel.Engine;

/// <summary>
/// Where a renderer shows: everywhere, or only inside or outside the sprite masks that act on it. Without such a mask, Inside
/// hides it.
/// </summary>
public enum Masking { None, Inside, Outside }

/// <summary>A drawn thing in the scene.</summary>
public abstract class Renderer : DrawOrdered
{
    MaterialValues? values;
    WorldBox box;
    int boxVersion;

    /// <summary>The shared material; null draws as a plain lit sprite.</summary>
    public Material? Material { get; set; }

    /// <summary>Values of this renderer alone.</summary>
    public MaterialValues Values => values ??= new();
    public Masking Masking { get; set; }

    /// <summary>The drawn rectangle in the world. Always up to date, even while the renderer is hidden.</summary>
    public Rect Bounds => Box.Rect;

    /// <summary>True if a camera has seen it in this frame or the last one; never without a window.</summary>
    public bool Seen => seenFrame != 0 && seenFrame >= Time.Frame - 1;
    internal int seenFrame;

    /// <summary>
    /// Height in the world below which nothing shows through it. There it needn't be mixed with what is behind, and large things
    /// behind it needn't be drawn.
    /// </summary>
    public double SolidBelow { get; set; } = double.NegativeInfinity;

    internal MaterialValues? OwnValues => values is { Empty: false } ? values : null;

    /// <summary>The drawn rectangle in the world, measured again only after a move or a change of its shape.</summary>
    internal ref readonly WorldBox Box
    {
        get
        {
            if (Object == null) return ref box;
            int version = Object.Version;
            if (Reshaped() || boxVersion != version)
            {
                boxVersion = version;
                box = WorldBox.Around(LocalBox, Object.World);
            }
            return ref box;
        }
    }

    /// <summary>The drawn rectangle in local units, relative to the object's place.</summary>
    private protected abstract Rect LocalBox { get; }

    /// <summary>Whether the local box changed since the last call.</summary>
    private protected abstract bool Reshaped();

    /// <summary>Whether there is anything to draw.</summary>
    internal abstract bool Drawable { get; }
}
