namespace Tarnwel;

// The left button on the map: it picks pieces, draws a band around them, moves them, or pulls at a handle.
public sealed partial class ForgeScene
{
    /// <summary>Screen pixels that the mouse may tremble during a click.</summary>
    const float CLICK_SLOP = 4;
    const string HOLD = "BackdropForge.drag";

    /// <summary>
    /// pressed: the button is down. The others tell what it does: move pieces, draw a band, or (padding) pull at a handle that
    /// makes the canvas of a piece's sheet larger.
    /// </summary>
    bool pressed, moving, band, padding;

    /// <summary>pressAt: where the button went down, in pixels of the screen. The others: points of the world.</summary>
    Vector2 pressAt, lastWorld, bandFrom, bandTo;

    /// <summary>True while the game's own input rests, because the mouse holds pieces.</summary>
    bool held;

    /// <summary>
    /// True while the mouse drags pieces, a band or a handle, or carries new pieces that are yet to be placed. Delete,
    /// undo and the like, and the right button, do nothing then.
    /// </summary>
    public bool Dragging => pressed || Placing;

    static bool Either(Key left, Key right) => Keyboard.Current is { } keys && (keys[left].Held || keys[right].Held);
    static bool CtrlHeld => Either(Key.LeftCtrl, Key.RightCtrl);
    static bool AltHeld => Either(Key.LeftAlt, Key.RightAlt);
    static bool ShiftHeld => Either(Key.LeftShift, Key.RightShift);

    static Vector2 World(Camera cam, Vector2 screen) => cam.ToWorld(screen);

    /// <summary>Returns the mouse's place in the world; infinitely far away if there is no mouse.</summary>
    static Vector2 MouseWorld(Camera cam) => GameInput.MouseWorld(cam);

    Rect BandBox => Rect.Between(Math.Min(bandFrom.X, bandTo.X), Math.Min(bandFrom.Y, bandTo.Y),
        Math.Max(bandFrom.X, bandTo.X), Math.Max(bandFrom.Y, bandTo.Y));

    /// <summary>
    /// Begins a press. Returns false if it hits neither a handle nor a piece, and Ctrl isn't held: then it only drops the
    /// selection, and the camera pans.
    /// </summary>
    /// <param name="pixel">Size of a screen pixel in the world.</param>
    public bool Press(Camera cam, Vector2 screen, float pixel)
    {
        Vector2 point = World(cam, screen);
        (pressAt, lastWorld) = (screen, point);
        if (PadTarget() is { } target && HandleAt(target, point, pixel) is > 0 and var side)
        {
            padSide = side;
            return padding = pressed = true;
        }
        if (Hit(point) is { } hit)
        {
            Choose(hit);
            BeginPress();
            return true;
        }
        if (!CtrlHeld)
        {
            SelectNone();
            return false;
        }
        bandFrom = bandTo = point;
        return band = pressed = true;
    }

    /// <summary>
    /// Selects what was pressed. Control adds it to the selection or takes it away; Alt picks one piece out of its group.
    /// </summary>
    void Choose(Obj hit)
    {
        var mates = Mates(hit, AltHeld);
        bool chosen = sel.Contains(hit);
        if (!CtrlHeld)
        {
            if (chosen) return;
            sel.Clear();
            sel.AddRange(mates);
        }
        else if (chosen) sel.RemoveAll(mates.Contains);
        else sel.AddRange(mates.Except(sel).ToList());
    }

    void BeginPress()
    {
        (movedSnap, moving, pressed) = (false, true, true);
        if (!held) Halt.Hold(HOLD, Halt.What.Input);
        held = true;
        // An arrow key that is already held moves nothing until it is pressed again.
        Array.Fill(nudgeNext, double.MaxValue);
    }

    public void Drag(Camera cam, Vector2 screen)
    {
        if (!pressed) return;
        Vector2 point = World(cam, screen);
        if (padding) PullHandle(point);
        else if (band) bandTo = point;
        else if (moving) DragPieces(cam, screen, point);
    }

    public void Release()
    {
        if (!pressed) return;
        pressed = false;
        // The game gets its input back.
        if (held) Halt.Release(HOLD);
        held = false;
        if (padding) padding = false;
        else if (band)
        {
            band = false;
            TakeBanded();
        }
        else EndMove();
    }

    void TakeBanded()
    {
        var box = BandBox;
        foreach (var piece in objs)
            if (piece.Visible && Touches(piece.Bounds, box)) sel.AddRange(Mates(piece, alone: false).Except(sel).ToList());
    }

    static bool Touches(Rect a, Rect b) => a.X <= b.Right && b.X <= a.Right && a.Y <= b.Top && b.Y <= a.Top;
}
