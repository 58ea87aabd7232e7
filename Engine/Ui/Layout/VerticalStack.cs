namespace Tarnwel.Engine;

/// <summary>Lays its children one under the other, as wide as the room and as high as they prefer.</summary>
public sealed class VerticalStack : LayoutPart
{
    /// <summary>Room left free at the edges: left, bottom, right, top.</summary>
    public Vector4 Margins { get; set => Change(ref field, value); }
    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Only top, middle or bottom counts: where the children stand in a room higher than they need.</summary>
    public TextAlign Align { get; set => Change(ref field, value); }

    /// <summary>Margins left and right together, and above and below together.</summary>
    float Sides => Margins.X + Margins.Z;
    float Ends => Margins.Y + Margins.W;

    private protected override void Join(UiObject box, bool joined) => box.stack = joined ? this : null;

    internal float ContentWidth(UiObject o)
    {
        float widest = 0;
        foreach (SceneObject child in o.Children)
            if (Counts(child, out UiObject box)) widest = Math.Max(widest, UiLayout.WidthOf(box));
        return widest + Sides;
    }

    internal float ContentHeight(UiObject o, float width)
    {
        float sum = 0;
        int count = 0;
        foreach (SceneObject child in o.Children)
        {
            if (!Counts(child, out UiObject box)) continue;
            sum += UiLayout.HeightOf(box, width - Sides);
            count++;
        }
        return sum + Ends + Spacing * Math.Max(0, count - 1);
    }

    internal void Apply(UiObject o)
    {
        if (!Enabled) return;
        Rect room = o.Rect;
        float width = room.W - Sides, spare = room.H - ContentHeight(o, room.W);
        float y = Margins.W + Math.Max(0, spare) * TextLayout.ShareAbove(Align);
        foreach (SceneObject child in o.Children)
        {
            if (!Counts(child, out UiObject box)) continue;
            float height = UiLayout.HeightOf(box, width);
            Put(box, Margins.X, y, width, height);
            y += height + Spacing;
        }
    }

    static void Put(UiObject box, float x, float y, float width, float height)
    {
        box.AnchorMin = box.AnchorMax = new(0, 1);
        box.SetPlaceAndSize(new(x + width * box.Pivot.X, -y - height * (1 - box.Pivot.Y)), new(width, height));
    }

    /// <summary>Whether the stack arranges a child.</summary>
    static bool Counts(SceneObject child, out UiObject box)
    {
        box = (child as UiObject)!;
        return box != null && child.Active && box.item is not { Ignored: true, Enabled: true };
    }
}
