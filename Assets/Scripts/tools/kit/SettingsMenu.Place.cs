namespace Tarnwel;

// Where things stand: anchors are shares of the parent, pivots of the thing itself, both from the lower left corner.
public sealed partial class SettingsMenu
{
    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    /// <summary>Stretches a thing between two anchors, the offsets measured from them.</summary>
    public static void Fill(UiObject c, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
    {
        (c.AnchorMin, c.AnchorMax, c.Pivot) = (anchorMin, anchorMax, MIDDLE);
        (c.OffsetMin, c.OffsetMax) = (offsetMin, offsetMax);
    }

    public static void Fill(Component c, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) =>
        Fill((UiObject)c.Object, anchorMin, anchorMax, offsetMin, offsetMax);

    /// <summary>Pins a thing to one anchor point.</summary>
    public static void At(UiObject c, Vector2 anchor, Vector2 pivot, Vector2 pos, Vector2 size)
    {
        (c.AnchorMin, c.AnchorMax, c.Pivot) = (anchor, anchor, pivot);
        (c.Size, c.Place) = (size, pos);
    }

    public static void At(Component c, Vector2 anchor, Vector2 pivot, Vector2 pos, Vector2 size) =>
        At((UiObject)c.Object, anchor, pivot, pos, size);

    /// <summary>
    /// Places a thing by one of its points, measured from the same point of its parent; y grows upwards. Returns the thing.
    /// </summary>
    public static T Put<T>(T thing, Vector2 point, float x, float y, float w, float h) where T : class
    {
        At(thing as UiObject ?? (UiObject)(thing as Component).Object, point, point, new(x, y), new(w, h));
        return thing;
    }

    /// <summary>Makes a column along the parent's top. The code that fills it sets its height.</summary>
    /// <param name="top">Units above the parent's top; below it when negative.</param>
    /// <param name="pad">Units that stay free on the left and on the right.</param>
    public static UiObject Column(UiObject parent, string name, float top, float pad) =>
        new(name, parent)
        {
            AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1),
            OffsetMin = new(pad, top), OffsetMax = new(-pad, top),
        };

    /// <summary>The rectangle of the outermost canvas around a thing, which covers the screen.</summary>
    public static UiObject RootOf(UiObject part)
    {
        var root = part;
        for (SceneObject o = part; o != null; o = o.Parent)
            if (o is UiObject box && o.Get<Canvas>() != null) root = box;
        return root;
    }
}
