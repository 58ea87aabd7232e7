namespace Tarnwel;

/// <summary>The pencil beside the list's heading lets its entries be dragged into another order.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The share of its way that an entry glides in a short time t is about t times this.</summary>
    const float GLIDE = 16;

    /// <summary>Entries in the list's first column.</summary>
    int rowsNow = 1;

    bool arranging, pencilOver;
    Label pencil;

    /// <summary>The entry under the pointer, −1 for none; where it was taken, and its colour before that.</summary>
    int dragged = -1;
    Vector2 grab;
    Color draggedWas;

    void MakePencil(Label heading)
    {
        var box = CatchAll(sideRect, "pencil");
        At(box, TOP_LEFT, TOP_LEFT, new(MathF.Ceiling(heading.PreferredWidth) + 4 + 3, -12), new(16, 18));
        var button = box.Add<Button>();
        button.Tinted = false;
        button.Clicked += () => SetArranging(!arranging);
        pencil = Glyph(box, "\uE1F9", 10, MUTED);
        pencil.Box.Stretch();
        box.Add<HoverTip>().Init("Переставить разделы", tip =>
        {
            Hint(tip);
            pencilOver = tip != "";
            PaintPencil();
        });
        PaintPencil();
    }

    void PaintPencil() =>
        pencil.Color = !arranging ? MUTED.WithAlpha(pencilOver ? 0.8f : 0.3f) : OrderUnbaked ? AMBER : ACCENT;

    void SetArranging(bool on)
    {
        if (arranging == on) return;
        if (!on)
        {
            DropDragged();
            SaveOrder();
        }
        arranging = on;
        PaintPencil();
    }

    void AddItem(UiObject item)
    {
        int n = items.Count;
        items.Add(item);
        PlaceItem(item, SlotPos(SlotOf(n)));
        item.Add<OrderGrip>().Init(this, n);
    }

    /// <summary>Upper left corner of an entry, relative to the list's.</summary>
    Vector2 SlotPos(int slot) =>
        slot < rowsNow ? new(0, -slot * ITEM_STEP) : new(ListW / SIDE_COLS, -(slot - rowsNow) * ITEM_STEP);

    static void PlaceItem(UiObject item, Vector2 at) =>
        Fill(item, TOP_LEFT, new(1f / SIDE_COLS, 1), at - new Vector2(0, ITEM_H), at);

    /// <summary>Entries glide to where they belong.</summary>
    void ArrangeTick()
    {
        if (items.Count == 0) return;
        int rows = SideRows(ItemCount);
        bool jump = rows != rowsNow;
        rowsNow = rows;
        float share = Ease.Approach(GLIDE * Time.RealDelta);
        for (int n = 0; n < items.Count; n++)
        {
            if (n == dragged || !items[n].Lives()) continue;
            Vector2 at = items[n].OffsetMax, to = SlotPos(SlotOf(n));
            if (jump) PlaceItem(items[n], to);
            else if (Vector2.DistanceSquared(at, to) >= 1e-10f) PlaceItem(items[n], new(Glide(at.X, to.X, share), Glide(at.Y, to.Y, share)));
        }
    }

    /// <summary>Moves by a share of the way, but by at least one unit, and onto a whole one.</summary>
    static float Glide(float at, float to, float share)
    {
        float way = to - at;
        return Math.Abs(way) <= 1 ? to : Maths.Round(at + Maths.Side(way) * Math.Max(1, Math.Abs(way) * share));
    }

    /// <summary>The pointer in the list: right of its left edge, down from its top.</summary>
    Vector2 ListPoint(PointerEvent e)
    {
        var at = sectionList.ToLocal(e.Position);
        return new(at.X - sectionList.Rect.X, sectionList.Rect.Top - at.Y);
    }

    internal bool Arranging => arranging;

    internal void BeginItemDrag(int n, PointerEvent e)
    {
        if (!arranging || n >= items.Count || !items[n].Lives()) return;
        dragged = n;
        var corner = items[n].OffsetMax;
        grab = ListPoint(e) - new Vector2(corner.X, -corner.Y);
        items[n].Index = int.MaxValue;
        var plate = items[n].Get<Image>();
        (draggedWas, plate.Color) = (plate.Color, ACCENT.WithAlpha(0.2f));
    }

    internal void ItemDrag(int n, PointerEvent e)
    {
        if (n != dragged) return;
        Vector2 at = ListPoint(e), corner = at - grab;
        PlaceItem(items[n], Maths.Round(corner.X, -corner.Y));
        int slot = SlotAt(at);
        if (slot == SlotOf(n)) return;
        order.Remove(ItemId(n));
        order.Insert(slot, ItemId(n));
        PaintPencil();
    }

    int SlotAt(Vector2 at)
    {
        int row = Math.Clamp(Maths.FloorInt(at.Y / ITEM_STEP), 0, rowsNow - 1);
        return Math.Min(at.X >= ListW / SIDE_COLS ? row + rowsNow : row, order.Count - 1);
    }

    internal void EndItemDrag(int n)
    {
        if (n == dragged) DropDragged();
    }

    void DropDragged()
    {
        if (dragged >= 0 && items[dragged].Lives()) items[dragged].Get<Image>().Color = draggedWas;
        dragged = -1;
    }
}
