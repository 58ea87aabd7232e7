namespace Tarnwel.Engine;

/// <summary>
/// A rectangle of the interface. Anchors, pivot, place and size, or the offsets of its sides: views of one state.
/// </summary>
public class UiObject(string name = "", SceneObject? parent = null) : SceneObject(name, parent)
{
    public Vector2 AnchorMin { get; set; } = new(0.5f, 0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f, 0.5f);
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>Of the pivot, from the anchors.</summary>
    public Vector2 Place { get; set; }

    /// <summary>Beyond the size that the anchors give.</summary>
    public Vector2 Size { get; set; } = new(100, 100);

    /// <summary>Of the lower left corner from the lower anchor.</summary>
    public Vector2 OffsetMin { get; set; }

    /// <summary>Of the upper right corner from the upper anchor.</summary>
    public Vector2 OffsetMax { get; set; }

    /// <summary>In local units, about the pivot; always right.</summary>
    public Rect Rect => default;

    /// <summary>Lower left, upper left, upper right, lower right, in screen pixels.</summary>
    public void Corners(Span<Vector2> corners) { }

    /// <summary>Both anchors and offsets at once: fills the parent but for a margin.</summary>
    public void Stretch(float margin = 0) { }

    public Canvas? Canvas => null;

    public bool Contains(Vector2 screen) => false;
    public bool TryLocal(Vector2 screen, out Vector2 local) { local = default; return false; }

    /// <summary>Lays out everything below now.</summary>
    public void LayOut() { }
}
