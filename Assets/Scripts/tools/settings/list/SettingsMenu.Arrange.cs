namespace Tarnwel;

// The pencil beside the list's heading lets its entries be dragged into another order. An entry is known by its number in
// "items"; a slot is a place in the list.
public sealed partial class SettingsMenu
{
    /// <summary>Rate per second at which a gliding entry closes in on its place.</summary>
    const float GLIDE = 16;

    /// <summary>Units between the heading and the pencil.</summary>
    const float PENCIL_GAP = 7;

    /// <summary>Units from its place, squared, within which an entry has arrived.</summary>
    const float ARRIVED = 1e-10f;

    /// <summary>Entries in the list's first column.</summary>
    int rowsNow = 1;

    bool arranging, pencilOver;
    Label pencil;

    /// <summary>The entry that is being dragged; −1 for none.</summary>
    int dragged = -1;

    /// <summary>Point by which the pointer holds the dragged entry, from its upper left corner; y counts downwards.</summary>
    Vector2 grab;

    /// <summary>Colour that the entry gets back.</summary>
    Color draggedWas;

    void MakePencil(Label heading)
    {
        var box = PointerArea(sideRect, "pencil");
        At(box, TOP_LEFT, TOP_LEFT, new(MathF.Ceiling(heading.PreferredWidth) + PENCIL_GAP, -12), new(16, 18));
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
        int entry = items.Count;
        items.Add(item);
        PlaceItem(item, SlotPos(SlotOf(entry)));
        item.Add<OrderGrip>().Init(this, entry);
    }

    /// <summary>Upper left corner of the entry in a slot, relative to the list's.</summary>
    Vector2 SlotPos(int slot) =>
        slot < rowsNow ? new(0, -slot * ITEM_STEP) : new(ListW / SIDE_COLS, -(slot - rowsNow) * ITEM_STEP);

    /// <summary>Puts an entry's upper left corner at a point. As it fills its column, OffsetMax is that point too.</summary>
    static void PlaceItem(UiObject item, Vector2 at) =>
        Fill(item, TOP_LEFT, new(1f / SIDE_COLS, 1), at - new Vector2(0, ITEM_H), at);

    /// <summary>Lets the entries glide to where they belong.</summary>
    void ArrangeTick()
    {
        if (items.Count == 0) return;
        bool jump = SideRows(ItemCount) != rowsNow;
        if (jump) FitColumns();
        float share = Ease.Approach(GLIDE * Time.RealDelta);
        for (int entry = 0; entry < items.Count; entry++)
        {
            if (entry == dragged || !items[entry].Lives()) continue;
            Vector2 at = items[entry].OffsetMax, to = SlotPos(SlotOf(entry));
            if (jump) PlaceItem(items[entry], to);
            else if (Vector2.DistanceSquared(at, to) >= ARRIVED)
                PlaceItem(items[entry], new(Glide(at.X, to.X, share), Glide(at.Y, to.Y, share)));
        }
    }

    /// <summary>Returns a whole coordinate nearer to the goal: by a share of the way, but by at least one unit.</summary>
    static float Glide(float at, float to, float share)
    {
        float way = to - at;
        return Math.Abs(way) <= 1 ? to : Maths.Round(at + Maths.Side(way) * Math.Max(1, Math.Abs(way) * share));
    }

    /// <summary>Returns where the pointer is in the list: x from its left edge, y downwards from its top.</summary>
    Vector2 ListPoint(PointerEvent e)
    {
        var at = sectionList.ToLocal(e.Position);
        return new(at.X - sectionList.Rect.X, sectionList.Rect.Top - at.Y);
    }

    internal bool Arranging => arranging;

    internal void BeginItemDrag(int entry, PointerEvent e)
    {
        if (!arranging || entry >= items.Count || !items[entry].Lives()) return;
        dragged = entry;
        var corner = items[entry].OffsetMax;
        grab = ListPoint(e) - new Vector2(corner.X, -corner.Y);
        items[entry].Index = int.MaxValue; // in front of the others
        var plate = items[entry].Get<Image>();
        (draggedWas, plate.Color) = (plate.Color, ACCENT.WithAlpha(0.2f));
    }

    internal void ItemDrag(int entry, PointerEvent e)
    {
        if (entry != dragged) return;
        Vector2 at = ListPoint(e), corner = at - grab;
        PlaceItem(items[entry], Maths.Round(corner.X, -corner.Y));
        int slot = SlotAt(at);
        if (slot == SlotOf(entry)) return;
        order.Remove(ItemId(entry));
        order.Insert(slot, ItemId(entry));
        PaintPencil();
    }

    int SlotAt(Vector2 at)
    {
        int row = Math.Clamp(Maths.FloorInt(at.Y / ITEM_STEP), 0, rowsNow - 1);
        return Math.Min(at.X >= ListW / SIDE_COLS ? row + rowsNow : row, order.Count - 1);
    }

    internal void EndItemDrag(int entry)
    {
        if (entry == dragged) DropDragged();
    }

    /// <summary>Lets go of the dragged entry, which stays in the list.</summary>
    void DropDragged()
    {
        if (dragged >= 0 && items[dragged].Lives()) items[dragged].Get<Image>().Color = draggedWas;
        dragged = -1;
    }
}
