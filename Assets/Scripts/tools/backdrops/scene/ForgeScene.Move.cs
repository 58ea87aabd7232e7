namespace Tarnwel;

// Moving the selection: by the mouse, by the arrow keys, or by both at once.
public sealed partial class ForgeScene
{
    /// <summary>Pieces that are let go this near to the ground stand on it.</summary>
    const float GROUND_SNAP = 3;

    /// <summary>Seconds until a held arrow key steps again, between its steps, and until a run of steps is saved.</summary>
    const double FIRST_REPEAT = 0.35, REPEAT = 0.05, SAVE_AFTER = 0.4;

    /// <summary>True once the press has become a move.</summary>
    bool movedSnap;

    /// <summary>Places of the selected pieces when the move began.</summary>
    readonly List<Vector2> dragFrom = [];

    /// <summary>Pixels that the mouse and the arrow keys have added since.</summary>
    Vector2 dragTotal, nudged;

    /// <summary>Real times at which the held arrow keys step again: left, right, up, down.</summary>
    readonly double[] nudgeNext = new double[4];
    bool nudgeOpen;
    double nudgeSaveAt;

    void DragPieces(Camera cam, Vector2 screen, Vector2 p)
    {
        Nudge(cam);
        if (movedSnap && Keyboard.Current is { } keys &&
            (keys[Key.LeftShift].Down || keys[Key.LeftShift].Up || keys[Key.RightShift].Down || keys[Key.RightShift].Up)) ApplyMove(cam);
        Vector2 way = Vector2.Abs(screen - pressAt);
        if (!movedSnap && way.X < CLICK_SLOP && way.Y < CLICK_SLOP) return;
        if (!movedSnap) BeginMove();
        dragTotal += p - lastWorld;
        lastWorld = p;
        ApplyMove(cam);
    }

    void BeginMove()
    {
        Remember();
        movedSnap = true;
        dragFrom.Clear();
        dragFrom.AddRange(sel.Select(static o => new Vector2(o.It.x, o.It.y)));
        dragTotal = nudged = default;
    }

    /// <summary>
    /// Places the selection as far from its start as mouse and arrows have moved it. With Shift, pieces keep their heights.
    /// </summary>
    void ApplyMove(Camera cam)
    {
        for (int i = 0; i < Math.Min(sel.Count, dragFrom.Count); i++)
        {
            var it = sel[i].It;
            it.x = dragFrom[i].X + dragTotal.X * Way(it);
            it.y = dragFrom[i].Y + (ShiftHeld ? 0 : dragTotal.Y);
        }
        Settle(sel, cam, vertical: !ShiftHeld, nudged);
    }

    /// <summary>Draws moved pieces to others and onto whole pixels, as the designer's switches say.</summary>
    void Settle(List<Obj> moved, Camera cam, bool vertical, Vector2 more = default)
    {
        guideX = guideY = float.NaN;
        if (data.magnet) Magnet(moved, cam.Object.Position.X, 2 * cam.HalfHeight / Math.Max(1, Display.Height), vertical);
        foreach (var o in moved)
        {
            (o.It.x, o.It.y) = (o.It.x + more.X, o.It.y + more.Y);
            if (data.pixelSnap) Snap(o);
        }
    }

    /// <summary>A frame's left and lower edges come to lie between pixels.</summary>
    static void Snap(Obj o)
    {
        if (!o.Body.Sprite.Lives()) return;
        float half = o.Body.Sprite.Rect.W / 2;
        (o.It.x, o.It.y) = (Maths.Round(o.It.x - half) + half, Maths.Round(o.It.y));
    }

    void EndMove()
    {
        guideX = guideY = float.NaN;
        if (movedSnap)
        {
            foreach (var o in sel)
                if (Math.Abs(o.It.y) < GROUND_SNAP) o.It.y = 0;
            Save();
        }
        moving = false;
    }

    /// <summary>During a press, the arrows add to the mouse.</summary>
    void Nudge(Camera cam)
    {
        if (Steps() is var step && step == default) return;
        if (!movedSnap) BeginMove();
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
            CloseNudge(Time.RealNow);
            return;
        }
        List<Obj> targets = sel.Count > 0 ? sel
            : PointerOnMap && !Placing && Hit(MouseWorld(cam)) is { } over ? Mates(over, alone: false) : [];
        if (targets.Count == 0) return;
        if (!nudgeOpen) Remember();
        (nudgeOpen, nudgeSaveAt) = (true, Time.RealNow + SAVE_AFTER);
        foreach (var o in targets)
        {
            (o.It.x, o.It.y) = (o.It.x + step.X, o.It.y + step.Y);
            if (data.pixelSnap) Snap(o);
        }
    }

    /// <summary>Saves a run of steps that has ended.</summary>
    public void CloseNudge(double now)
    {
        if (!nudgeOpen || now < nudgeSaveAt) return;
        nudgeOpen = false;
        Save();
    }

    Vector2 Steps() =>
        new(Step(Key.Right, 1) - Step(Key.Left, 0), Step(Key.Up, 2) - Step(Key.Down, 3));

    int Step(Key key, int i)
    {
        if (GameInput.Keys?[key] is not { Held: true } arrow || !arrow.Down && Time.RealNow < nudgeNext[i]) return 0;
        nudgeNext[i] = Time.RealNow + (arrow.Down ? FIRST_REPEAT : REPEAT);
        return 1;
    }
}
