namespace Tarnwel;

/// <summary>Windows: rounded plates with a shadow, which can be dragged and resized, and remember where they were.</summary>
public static partial class ForgeUi
{
    /// <summary>Adds a window's body, whose top left corner is its place. Clicks don't fall through it.</summary>
    /// <param name="r">Radius of its corners.</param>
    public static UiObject Glass(UiObject parent, string name, Vector2 size, int r)
    {
        var win = Box(parent, name, Vector2.Zero, size);
        CatchPointer(win);
        // Units by which the shadow lies lower than the window.
        const int DOWN = 6;
        Fill(Rounded(win, "shadow", r, SHADOW, Skin.Shadow).Box, left: -SHADOW_BLUR, top: DOWN - SHADOW_BLUR,
            right: -SHADOW_BLUR, bottom: -DOWN - SHADOW_BLUR);
        Fill(Rounded(win, "fill", r, GLASS).Box, 0, 0, 0, 0);
        Fill(Rounded(win, "ring", r, BORDER, Skin.Ring).Box, 0, 0, 0, 0);
        return win;
    }

    /// <summary>Adds the strip along the top of a window.</summary>
    public static void Header(UiObject win, float h)
    {
        // That of the windows themselves, as their makers give it to Glass.
        const int RADIUS = 10;
        StretchAcross(Rounded(win, "head", RADIUS, HEAD).Box, low: -h, high: -1, inset: 1);
        StretchAcross(Plain(win, "head_low", HEAD).Box, low: -h, high: -h / 2, inset: 1);
        HLine(win, -h);
    }

    /// <summary>Lets a right click on the top of a window close it.</summary>
    public static void HeadCloses(UiObject win, float h, Action close)
    {
        var hit = new UiObject("head_hit", win);
        StretchAcross(hit, low: -h, high: 0, inset: 0);
        CatchPointer(hit);
        hit.Add<RightClose>().Close = close;
    }

    /// <summary>Lets a window be dragged by its whole body. Its place is remembered under the key.</summary>
    /// <param name="def">Place of a window that was never dragged.</param>
    public static void Draggable(UiObject panel, string key, Vector2 def)
    {
        panel.Place = Prefs.Has(key + ".x") ? new(Prefs.Float(key + ".x"), Prefs.Float(key + ".y")) : def;
        var drag = panel.Add<Drag>();
        (drag.Panel, drag.Key) = (panel, key);
    }

    /// <summary>
    /// Adds a mark in the lower right corner by which a window is resized. Its size is remembered under the key.
    /// </summary>
    public static void Resizable(UiObject win, string key, Vector2 min, Action changed)
    {
        if (Prefs.Has(key + ".w")) win.Size = Vector2.Max(min, new(Prefs.Float(key + ".w"), Prefs.Float(key + ".h")));
        var grip = new UiObject("corner", win);
        SettingsMenu.At(grip, BOTTOM_RIGHT, BOTTOM_RIGHT, Vector2.Zero, new(22));
        CatchPointer(grip);
        var mark = Plain(grip, "mark", DIM);
        mark.Sprite = CornerTri;
        Fill(mark.Box, left: 9, top: 9, right: 3, bottom: 3);
        var corner = grip.Add<Corner>();
        (corner.Win, corner.Key, corner.Min, corner.Changed, corner.Mark) = (win, key, min, changed, mark);
    }

    /// <summary>
    /// Makes a window smaller, and then moves it, if it would reach beyond the screen: its place may have been remembered on a
    /// larger one.
    /// </summary>
    public static void KeepInside(UiObject win, Vector2 min)
    {
        Vector2 room = Room(win);
        win.Size = Vector2.Max(min, Vector2.Min(win.Size, room - Vector2.Max(Vector2.Zero, new(win.Place.X, -win.Place.Y))));
        MoveInside(win, room);
    }

    /// <summary>
    /// Returns the room that the screen has for a window. Its lower edge stays free for the designer's strip with the day.
    /// </summary>
    public static Vector2 Room(UiObject win)
    {
        const float DAY_STRIP = 48;
        return Display.Size / ScaleOf(win) - new Vector2(0, DAY_STRIP);
    }

    /// <summary>
    /// Moves a panel into this room. It must be one that is placed by a corner, measured from the same corner of the screen.
    /// </summary>
    public static void MoveInside(UiObject panel, Vector2 room)
    {
        Vector2 free = Vector2.Max(room - panel.Size, Vector2.Zero);
        panel.Place = Vector2.Clamp(panel.Place, -free * panel.Pivot, free * (Vector2.One - panel.Pivot));
    }

    public sealed class RightClose : Component, IClick
    {
        public Action Close;

        public void OnClick(PointerEvent e)
        {
            if (e.Button == PointerButton.Right) Close?.Invoke();
        }
    }

    /// <summary>
    /// Returns the point to which the mouse drags a panel or its corner. They don't follow the mouse out of the game's window,
    /// or they couldn't be dragged back.
    /// </summary>
    static Vector2 Within(Vector2 mouse)
    {
        // Pixels from the screen's edges at which they stop.
        const float EDGE = 10;
        return Vector2.Clamp(mouse, new(EDGE), Display.Size - new Vector2(EDGE));
    }

    public sealed class Drag : Component, IBeginDrag, IDrag, IEndDrag
    {
        public UiObject Panel;
        public string Key;
        Vector2 grab, from;

        public void OnBeginDrag(PointerEvent e) => (grab, from) = (Within(e.PressPosition), Panel.Place);

        public void OnDrag(PointerEvent e) => Panel.Place = from + (Within(e.Position) - grab) / ScaleOf(Panel);

        public void OnEndDrag(PointerEvent e)
        {
            Prefs.Set(Key + ".x", Panel.Place.X);
            Prefs.Set(Key + ".y", Panel.Place.Y);
            Prefs.Save();
        }
    }

    public sealed class Corner : Component, IBeginDrag, IDrag, IEndDrag, IHover
    {
        public UiObject Win;
        public string Key;
        public Vector2 Min;
        public Action Changed;
        public Image Mark;
        Vector2 grab, from;
        bool dragging;

        public void OnBeginDrag(PointerEvent e) => (dragging, grab, from) = (true, Within(e.PressPosition), Win.Size);

        /// <summary>The window hangs by its top left corner, so it grows to the right and down.</summary>
        public void OnDrag(PointerEvent e)
        {
            Vector2 moved = (Within(e.Position) - grab) / ScaleOf(Win);
            Win.Size = Vector2.Max(Min, from + new Vector2(moved.X, -moved.Y));
            Changed?.Invoke();
        }

        public void OnEndDrag(PointerEvent e)
        {
            (dragging, Mark.Color) = (false, DIM);
            Prefs.Set(Key + ".w", Win.Size.X);
            Prefs.Set(Key + ".h", Win.Size.Y);
            Prefs.Save();
        }

        public void OnEnter(PointerEvent e) => Mark.Color = ACCENT;

        public void OnExit(PointerEvent e)
        {
            if (!dragging) Mark.Color = DIM;
        }
    }
}
