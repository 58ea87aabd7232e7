namespace Tarnwel;

// Moving the selection: by the mouse, by the arrow keys, or by both at once.
public sealed partial class ForgeScene
{
    /// <summary>Pixels from the ground within which pieces that are let go stand on it.</summary>
    const float GROUND_SNAP = 3;

    /// <summary>Seconds until a held arrow key steps again, between its steps, and until a run of steps is saved.</summary>
    const double FIRST_REPEAT = 0.35, REPEAT = 0.05, SAVE_AFTER = 0.4;

    /// <summary>True once the press has become a move, and the scene before it was kept for undo.</summary>
    bool movedSnap;

    /// <summary>Places where the selected pieces were seen when the move began.</summary>
    readonly List<Vector2> dragFrom = [];

    /// <summary>
    /// Pixels by which the mouse and the arrow keys have moved the pieces since the move, or the run of arrow steps, began.
    /// </summary>
    Vector2 dragTotal, nudged;

    /// <summary>
    /// Real times at which the held arrow keys step again: left, right, up, down. double.MaxValue for a key that was held before
    /// the mouse button: it must be pressed again.
    /// </summary>
    readonly double[] nudgeNext = new double[4];

    /// <summary>Whether a run of arrow steps isn't saved yet.</summary>
    bool nudgeOpen;

    /// <summary>The pieces that the run of arrow steps moves, and their places when it began.</summary>
    readonly Dictionary<ForgeData.Item, Vector2> nudgeFrom = [];

    /// <summary>Real time at which the run of arrow steps is saved, unless another step follows.</summary>
    double nudgeSaveAt;

    /// <summary>Moves the selection along with the pointer, which is at "screen" in the window and at "point" in the world.</summary>
    void DragPieces(Camera cam, Vector2 screen, Vector2 point)
    {
        Nudge(cam);
        static bool Changed(Keyboard keys, Key key) => keys[key].Down || keys[key].Up;
        bool shiftChanged = Keyboard.Current is { } keys && (Changed(keys, Key.LeftShift) || Changed(keys, Key.RightShift));
        if (movedSnap && shiftChanged) ApplyMove(cam);
        Vector2 way = Vector2.Abs(screen - pressAt);
        if (!movedSnap && way.X < CLICK_SLOP && way.Y < CLICK_SLOP) return;
        if (!movedSnap) BeginMove(cam);
        dragTotal += point - lastWorld;
        lastWorld = point;
        ApplyMove(cam);
    }

    void BeginMove(Camera cam)
    {
        float cx = cam.Object.Position.X;
        Remember();
        movedSnap = true;
        dragFrom.Clear();
        dragFrom.AddRange(sel.Select(piece => new Vector2(ShownX(piece.It, cx), piece.It.y)));
        dragTotal = nudged = default;
    }

    /// <summary>
    /// Places the selection as far from its start as mouse and arrows have moved it. With Shift, the mouse doesn't change its height.
    /// </summary>
    void ApplyMove(Camera cam)
    {
        float cx = cam.Object.Position.X;
        for (int i = 0; i < Math.Min(sel.Count, dragFrom.Count); i++)
        {
            var it = sel[i].It;
            it.x = XFor(it.prop, dragFrom[i].X + dragTotal.X, cx);
            it.y = dragFrom[i].Y + (ShiftHeld ? 0 : dragTotal.Y);
        }
        SnapPieces(sel, cam, vertical: !ShiftHeld, nudged);
    }

    /// <summary>
    /// Snaps moved pieces to others and then to whole pixels, as the designer's switches say. more: pixels by which arrow keys
    /// move them in between, so that they get away from edges that have caught them.
    /// </summary>
    void SnapPieces(List<Obj> moved, Camera cam, bool vertical, Vector2 more = default)
    {
        guideX = guideY = float.NaN;
        float pixel = 2 * cam.HalfHeight / Math.Max(1, Display.Height);
        if (data.magnet) Magnet(moved, cam.Object.Position.X, pixel, vertical);
        bool near = moved.Exists(static piece => piece.It.prop);
        foreach (var piece in moved) StepFrom(new(piece.It.x, piece.It.y), piece, more, near);
    }

    /// <summary>
    /// Puts a piece as far from a place as arrow keys have moved it, and then onto whole pixels if that is switched on.
    /// </summary>
    /// <param name="near">Whether near pieces are moved with it. A far piece lags behind the view, and must then keep up.</param>
    void StepFrom(Vector2 place, Obj piece, Vector2 steps, bool near)
    {
        var it = piece.It;
        (it.x, it.y) = (place.X + steps.X * (near ? OwnPerShown(it) : 1), place.Y + steps.Y);
        if (data.pixelSnap) Snap(piece);
    }

    /// <summary>Moves a piece so that its frame's left and lower edges lie on whole pixels.</summary>
    static void Snap(Obj piece)
    {
        if (!piece.Body.Sprite.Lives()) return;
        float half = piece.Body.Sprite.Rect.W / 2;
        (piece.It.x, piece.It.y) = (Whole(piece.It.x - half) + half, Whole(piece.It.y));

        // All halves go up, also when they are slightly off: neighbours that are moved together must not be rounded apart.
        static float Whole(float v) => MathF.Floor(v + 0.51f);
    }

    void EndMove()
    {
        guideX = guideY = float.NaN;
        if (movedSnap)
        {
            foreach (var piece in sel)
                if (Math.Abs(piece.It.y) < GROUND_SNAP) piece.It.y = 0;
            KeepShapes(SelectedItems());
            Save();
        }
        moving = false;
    }

    /// <summary>Adds the arrow keys to what the mouse moves during a press.</summary>
    void Nudge(Camera cam)
    {
        Vector2 step = Steps();
        if (step == default) return;
        if (!movedSnap) BeginMove(cam);
        nudged += step;
        ApplyMove(cam);
    }

    /// <summary>Whether the arrow keys would move something now.</summary>
    public bool ArrowTarget(Camera cam) => sel.Count > 0 || PointerOnMap && !Placing && Hit(MouseWorld(cam)) != null;

    /// <summary>Moves the selection, or without one what is under the mouse. A run of steps is one step of the history.</summary>
    public void ArrowNudge(Camera cam)
    {
        if (pressed || Keyboard.Current == null) return;
        Vector2 step = Steps();
        if (step == default)
        {
            SaveNudges(Time.RealNow);
            return;
        }
        var targets = sel;
        if (sel.Count == 0)
        {
            if (!PointerOnMap || Placing || Hit(MouseWorld(cam)) is not { } over) return;
            targets = Mates(over, alone: false);
        }

        if (!nudgeOpen || nudgeFrom.Count != targets.Count || !targets.TrueForAll(piece => nudgeFrom.ContainsKey(piece.It)))
            BeginNudges(targets);
        nudged += step;
        nudgeSaveAt = Time.RealNow + SAVE_AFTER;
        bool near = targets.Exists(static piece => piece.It.prop);
        foreach (var piece in targets) StepFrom(nudgeFrom[piece.It], piece, nudged, near);
    }

    void BeginNudges(List<Obj> targets)
    {
        Remember();
        nudgeFrom.Clear();
        foreach (var piece in targets) nudgeFrom[piece.It] = new(piece.It.x, piece.It.y);
        (nudgeOpen, nudged) = (true, default);
    }

    /// <summary>Ends a run of arrow steps: the next step begins another one. The caller saves.</summary>
    void EndNudges()
    {
        if (!nudgeOpen) return;
        nudgeOpen = false;
        KeepShapes(nudgeFrom.Keys);
    }

    /// <summary>Saves a run of arrow steps if it has ended by the real time "now". double.MaxValue saves any run.</summary>
    public void SaveNudges(double now)
    {
        if (!nudgeOpen || now < nudgeSaveAt) return;
        EndNudges();
        Save();
    }

    /// <summary>
    /// Returns by how much the arrow keys move things in this frame, in pixels. Ask only once a frame: a held key then waits for
    /// its next step.
    /// </summary>
    Vector2 Steps() =>
        new(Step(Key.Right, 1) - Step(Key.Left, 0), Step(Key.Up, 2) - Step(Key.Down, 3));

    /// <summary>Returns 1 if an arrow key steps in this frame, else 0.</summary>
    /// <param name="slot">The key's index in <see cref="nudgeNext"/>.</param>
    int Step(Key key, int slot)
    {
        if (GameInput.Keys?[key] is not { Held: true } arrow || !arrow.Down && Time.RealNow < nudgeNext[slot]) return 0;
        nudgeNext[slot] = Time.RealNow + (arrow.Down ? FIRST_REPEAT : REPEAT);
        return 1;
    }
}
