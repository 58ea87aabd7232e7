namespace Tarnwel.Engine;

/// <summary>Lays its children one under the other.</summary>
public sealed class VerticalStack : LayoutPart
{
    /// <summary>Room left free at the edges: left, bottom, right, top.</summary>
    public Vector4 Margins { get; set => Change(ref field, value); }
    public float Spacing { get; set => Change(ref field, value); }
    public TextAlign Align { get; set => Change(ref field, value); }

    /// <summary>Gives the children the sizes that they prefer; otherwise they keep their own.</summary>
    public bool SetsWidth { get; set => Change(ref field, value); } = true;
    public bool SetsHeight { get; set => Change(ref field, value); } = true;

    /// <summary>Gives the children the room that is left over.</summary>
    public bool StretchesWidth { get; set => Change(ref field, value); } = true;
    public bool StretchesHeight { get; set => Change(ref field, value); }

    /// <summary>Margins left and right together, and above and below together.</summary>
    float Sides => Margins.X + Margins.Z;
    float Ends => Margins.Y + Margins.W;

    private protected override void Join(UiObject box, bool joined) => box.stack = joined ? this : null;

    internal float ContentWidth(UiObject o)
    {
        float widest = 0;
        foreach (SceneObject child in o.Children)
            if (Counts(child, out UiObject box)) widest = Math.Max(widest, SetsWidth ? UiLayout.WidthOf(box) : box.Rect.W);
        return widest + Sides;
    }

    internal float ContentHeight(UiObject o, float width)
    {
        float sum = 0;
        int count = 0;
        foreach (SceneObject child in o.Children)
        {
            if (!Counts(child, out UiObject box)) continue;
            sum += HeightOf(box, width - Sides);
            count++;
        }
        return sum + Ends + Spacing * Math.Max(0, count - 1);
    }

    internal void Apply(UiObject o)
    {
        if (!Enabled) return;
        Rect room = o.Rect;
        int count = 0;
        foreach (SceneObject child in o.Children)
            if (Counts(child, out _)) count++;
        if (count == 0) return;

        float spare = room.H - ContentHeight(o, room.W);
        float more = SetsHeight && StretchesHeight && spare > 0 ? spare / count : 0;
        float y = Margins.W + (more > 0 ? 0 : Math.Max(0, spare) * TextLayout.Down(Align));
        foreach (SceneObject child in o.Children)
        {
            if (!Counts(child, out UiObject box)) continue;
            float width = WidthOf(box, room.W - Sides), height = HeightOf(box, room.W - Sides) + more;
            float x = Margins.X + (room.W - Sides - width) * TextLayout.Across(Align);
            Put(box, x, y, width, height);
            y += height + Spacing;
        }
    }

    float WidthOf(UiObject child, float room)
    {
        if (!SetsWidth) return child.Rect.W;
        return StretchesWidth ? room : Math.Min(room, UiLayout.WidthOf(child));
    }

    float HeightOf(UiObject child, float room) => SetsHeight ? UiLayout.HeightOf(child, WidthOf(child, room)) : child.Rect.H;

    static void Put(UiObject box, float x, float y, float width, float height)
    {
        box.AnchorMin = box.AnchorMax = new(0, 1);
        box.SetBoth(new(x + width * box.Pivot.X, -y - height * (1 - box.Pivot.Y)), new(width, height));
    }

    /// <summary>Whether the stack arranges a child.</summary>
    static bool Counts(SceneObject child, out UiObject box)
    {
        box = (child as UiObject)!;
        return box != null && child.Active && box.item is not { Ignored: true, Enabled: true };
    }
}
