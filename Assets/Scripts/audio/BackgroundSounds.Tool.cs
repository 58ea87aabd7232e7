namespace Tarnwel;

// The developers' editor: it shows the zones, and their ends can be dragged.
public static partial class BackgroundSounds
{
    /// <summary>Pixels: height of a zone's band, and of the lines at its ends.</summary>
    const float BAND_H = 40, LINE_H = 72;

    /// <summary>Pixels from an end within which the mouse takes hold of it.</summary>
    const float GRAB = 4;

    /// <summary>Width and height in pixels of the flag on a line.</summary>
    const int FLAG = 4;

    /// <summary>Sorting order, in front of the world.</summary>
    const int ORDER = Entity.ORDER_TOOL;

    static readonly Color
        BAND = new(0.35f, 0.85f, 1, 0.22f),
        EDGE = new(0.45f, 0.95f, 1, 0.75f),
        // For zones whose width differs from world to world.
        BAND_VARIES = new(1, 0.3f, 0.25f, 0.22f),
        EDGE_VARIES = new(1, 0.35f, 0.3f, 0.85f),
        // For an end that a developer has moved, and for the one under the mouse.
        SET = new(1, 0.82f, 0.35f, 0.95f),
        HOT = Color.White;

    /// <summary>Whether the zones are shown.</summary>
    [Lasting(Because.TOOL)] static bool on;

    /// <summary>The zone whose end is being dragged, or null.</summary>
    [Lasting(Because.TOOL)] static Zone dragZone;

    /// <summary>The end that is being dragged: −1 the left one, 1 the right one, 0 for none.</summary>
    [Lasting(Because.TOOL)] static int dragSide;

    /// <summary>Draws the zones while they are switched on, and lets a developer drag their ends.</summary>
    public static void Tool(World w)
    {
        if (GameInput.ZonesPressed()) on = !on;
        if (!on || ReleaseMode.On || !w.Lives())
        {
            Drop();
            return;
        }
        var mouse = GameInput.DebugMouse;
        var at = mouse == null ? new(float.PositiveInfinity) : GameInput.MouseWorld(w.CameraAt(mouse.Position));
        var (zone, side) = dragZone != null ? (dragZone, dragSide) : UiEvents.PointerOverUi ? default : Under(at);
        if (mouse != null && zone != null) Handle(mouse, at, zone, side);
        if (Painter.I is not { } painter) return;
        foreach (var each in zones)
            if (each.Owner.Lives()) Draw(painter, each, each == zone ? side : 0);
    }

    /// <summary>Returns the zone with an end at this place, and which end it is: −1 the left one, 1 the right one.</summary>
    static (Zone, int) Under(Vector2 at)
    {
        if (!float.IsFinite(at.X) || at.Y < -GRAB || at.Y > LINE_H + GRAB) return default;
        foreach (var zone in zones)
        {
            if (!zone.Owner.Lives()) continue;
            var (left, right) = Span(zone);
            if (Math.Abs(at.X - left) <= GRAB) return (zone, -1);
            if (Math.Abs(at.X - right) <= GRAB) return (zone, 1);
        }
        return default;
    }

    /// <summary>Drags the end under the mouse; a right click puts it back where the game has it.</summary>
    static void Handle(Mouse mouse, Vector2 at, Zone zone, int side)
    {
        GameInput.PointerOnHotspot = true;
        if (dragZone == null && mouse.Right.Down)
        {
            SetShift(zone, side, by: 0);
            Save(zone.Key);
            return;
        }
        if (dragZone == null && mouse.Left.Down) (dragZone, dragSide) = (zone, side);
        if (dragZone == null) return;
        // A shift counts from the end as the game has it, not as it is shown.
        var (left, right) = zone.Span();
        if (float.IsFinite(at.X)) SetShift(zone, side, Maths.Round(at.X - (side < 0 ? left : right)));
        if (!mouse.Left.Held) Drop();
    }

    /// <param name="by">Pixels by which the end is to lie to the right of where the game has it.</param>
    static void SetShift(Zone zone, int side, float by)
    {
        var row = Of(zone.Key);
        if (side < 0) row.left = by;
        else row.right = by;
    }

    /// <summary>Ends a drag, and saves where the end was dragged.</summary>
    static void Drop()
    {
        if (dragZone != null) Save(dragZone.Key);
        (dragZone, dragSide) = (null, 0);
    }

    /// <param name="hot">The end under the mouse: −1 the left one, 1 the right one, 0 for none.</param>
    static void Draw(Painter painter, Zone zone, int hot)
    {
        var (left, right) = Span(zone);
        painter.Rect(new(left, 0), new(Math.Max(1, right - left), BAND_H), zone.Varies ? BAND_VARIES : BAND, ORDER, unlit: true);
        All.TryGetValue(zone.Key, out var row);
        Mark(painter, left, side: -1, ColorOf(zone, hot < 0, row?.left));
        Mark(painter, right - 1, side: 1, ColorOf(zone, hot > 0, row?.right));
    }

    static Color ColorOf(Zone zone, bool hot, float? moved) =>
        hot ? HOT : moved is not (null or 0) ? SET : zone.Varies ? EDGE_VARIES : EDGE;

    /// <summary>Draws an end of a zone: a line with a flag that points into the zone.</summary>
    static void Mark(Painter painter, float x, int side, Color color)
    {
        painter.Rect(new(x, 0), new(1, LINE_H), color, ORDER, unlit: true);
        for (int width = FLAG; width > 0; width--)
        {
            float left = side < 0 ? x + 1 : x - width, y = LINE_H - 1 - (FLAG - width);
            painter.Rect(new(left, y), new(width, 1), color, ORDER, unlit: true);
        }
    }
}
