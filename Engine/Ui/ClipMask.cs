namespace Tarnwel.Engine;

/// <summary>Hides what the objects below this one in the tree draw outside its rectangle.</summary>
public sealed class ClipMask : Component
{
    /// <summary>Margins inside the rectangle: left, bottom, right, top. Negative ones widen the mask.</summary>
    public Vector4 Padding
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Replan();
        }
    }

    /// <summary>Writes the mask's corners in the world into a span of four, clockwise from the lower left; returns it.</summary>
    internal Span<Vector2> Corners(Span<Vector2> into)
    {
        Rect r = ((UiObject)Object).Rect;
        float left = r.X + Padding.X, bottom = r.Y + Padding.Y;
        float right = Math.Max(left, r.Right - Padding.Z), top = Math.Max(bottom, r.Top - Padding.W);
        into[0] = Object.ToWorld(new(left, bottom));
        into[1] = Object.ToWorld(new(left, top));
        into[2] = Object.ToWorld(new(right, top));
        into[3] = Object.ToWorld(new(right, bottom));
        return into;
    }

    void Replan() => (Object as UiObject)?.Replan();
}
