namespace Tarnwel;

// F3 shows the walls of the room that the hero is in. The left button drags one, the right button puts it back where it was
// without this tool.
public static partial class SecretStops
{
    /// <summary>The height of a line, and how near the pointer must come to it, in pixels.</summary>
    const float LINE_H = 72, GRAB = 4;

    /// <summary>Sorting order of the lines that show the walls.</summary>
    const int ORDER = Entity.ORDER_TOOL;

    /// <summary>Width and height in pixels of the three-cornered flag on a line.</summary>
    const int FLAG = 4;

    /// <summary>Frames after which walls that no longer hold a player aren't shown.</summary>
    const int FRESH_FRAMES = 2;

    /// <summary>
    /// Colours of a line: for a wall in its own place, for one that somebody has dragged, and under the pointer.
    /// </summary>
    static readonly Color IDLE = new(0.45f, 0.95f, 1, 0.55f), SET = new(1, 0.82f, 0.35f, 0.95f), HOT = Color.White;

    /// <summary>The walls between which a player was last kept.</summary>
    /// <param name="Key">The room's name in <see cref="All"/>.</param>
    /// <param name="Origin">World x from which the places of the room's walls are counted.</param>
    /// <param name="Foot">Height of the player's feet, on which the lines stand.</param>
    /// <param name="L">World x of the left wall; R is that of the right one.</param>
    /// <param name="Frame">The frame in which they kept him.</param>
    record struct Walls(string Key, float Origin, float Foot, float L, float R, int Frame);

    /// <summary>The walls of the first and of the second player.</summary>
    [Party] static readonly Walls[] seen = new Walls[Seat.MAX];
    [Lasting(Because.TOOL)] static bool on;

    /// <summary>The line that is being dragged: −1 for the left wall's, 1 for the right one's, 0 for none.</summary>
    [Lasting(Because.TOOL)] static int drag;

    /// <summary>Notes the walls between which a room has just kept a player, for the tool to show.</summary>
    public static void Seen(int seat, string key, float origin, float foot, float lineL, float lineR) =>
        seen[seat > 0 ? 1 : 0] = new(key, origin, foot, lineL, lineR, Time.Frame);

    public static void Tick(World w)
    {
        if (GameInput.StopsPressed()) on = !on;
        int seat = !on || ReleaseMode.On || !w.Lives() || Borrowed ? -1 : Held(0) ? 0 : Seat.Two && Held(1) ? 1 : -1;
        if (seat < 0)
        {
            Drop();
            return;
        }
        ref var walls = ref seen[seat];
        var pointer = GameInput.MouseWorld(w.ViewCamera(seat));
        int side = drag != 0 ? drag : UiEvents.PointerOverUi ? 0 : SideUnder(walls, pointer);
        if (side != 0)
        {
            GameInput.PointerOnHotspot = true;
            if (GameInput.DebugMouse is { } mouse) Handle(mouse, ref walls, side, pointer.X);
        }
        if (Painter.I != null) Draw(walls, side, SecretGuests.Where(seat).LayerOf(seat));
    }

    /// <summary>Whether a room keeps this player between its walls now.</summary>
    static bool Held(int seat) =>
        seen[seat].Key != null && Time.Frame - seen[seat].Frame <= FRESH_FRAMES && SecretGuests.Where(seat) != null;

    static int SideUnder(in Walls walls, Vector2 pointer)
    {
        if (!(pointer.Y >= walls.Foot - GRAB && pointer.Y <= walls.Foot + LINE_H + GRAB)) return 0;
        return Math.Abs(pointer.X - walls.L) <= GRAB ? -1 : Math.Abs(pointer.X - walls.R) <= GRAB ? 1 : 0;
    }

    static void Handle(Mouse mouse, ref Walls walls, int side, float pointerX)
    {
        if (drag == 0 && mouse.Right.Down)
        {
            if (side < 0) Of(walls.Key).hasLeft = false;
            else Of(walls.Key).hasRight = false;
            edited.Add((walls.Key, side));
            Save();
        }
        else if (mouse.Left.Down) drag = side;
        if (drag == 0 || !float.IsFinite(pointerX)) return;

        var row = Of(walls.Key);
        float stop = Maths.Round(pointerX - walls.Origin);
        if (drag < 0) (row.hasLeft, row.left, walls.L) = (true, stop, walls.Origin + stop);
        else (row.hasRight, row.right, walls.R) = (true, stop, walls.Origin + stop);
        edited.Add((walls.Key, drag));
        if (!mouse.Left.Held) Drop();
    }

    /// <summary>Ends a drag, and saves where the wall is now.</summary>
    static void Drop()
    {
        if (drag != 0) Save();
        drag = 0;
    }

    static void Draw(in Walls walls, int hot, int layer)
    {
        using var view = new World.ViewScope(World.ViewOnly(World.IsViewOnlyLayer(layer) ? layer : -1));
        Mark(Painter.I, walls.L, walls.Foot, side: -1, Left(walls.Key, out _), hot < 0);
        Mark(Painter.I, walls.R, walls.Foot, side: 1, Right(walls.Key, out _), hot > 0);
    }

    /// <summary>Draws a pole with a flag that points into the room.</summary>
    static void Mark(Painter painter, float x, float foot, int side, bool set, bool hot)
    {
        var color = hot ? HOT : set ? SET : IDLE;
        if (side < 0) x--;
        painter.Rect(new(x, foot), new(1, LINE_H), color, ORDER, unlit: true);
        painter.Rect(new(x - 1, foot), new(3, 1), color, ORDER, unlit: true);
        for (int wide = FLAG; wide > 0; wide--)
            painter.Rect(new(side < 0 ? x + 1 : x - wide, foot + LINE_H - 1 - FLAG + wide), new(wide, 1), color, ORDER,
                unlit: true);
    }
}
