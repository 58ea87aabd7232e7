namespace Tarnwel;

// Changes shapes with the mouse: a handle can be dragged, or moved by the wheel while the pointer is over it.
public sealed partial class PackStand
{
    /// <summary>
    /// In pixels: half a handle's side, how near the pointer must come to it, and how far it may stray while the wheel turns.
    /// </summary>
    const float GRIP_SIZE = 2.5f, GRIP_CATCH = 6, WHEEL_HOLD = 2;

    /// <summary>Minimum turn of the wheel, in notches, that moves a handle.</summary>
    const float WHEEL_TURN = 0.4f;

    /// <summary>
    /// Frames for which a dragged handle still moves after the pointer has come to rest. It takes several to arrive, because the
    /// enlarged backpack shifts as its shape changes. Without a limit, a handle that can't arrive would jump to and fro for ever.
    /// </summary>
    const int DRAG_FRAMES = 10;

    static readonly Color
        GRIP_IDLE = new(1, 0.78f, 0.3f, 0.9f), GRIP_HOT = Color.White, GRIP_PIVOT = new(0.3f, 1, 0.45f, 0.95f);

    /// <summary>Grips: whether shapes have handles. GripTips: whether a handle tells what it does.</summary>
    public bool Grips { get; private set; } = true;
    public bool GripTips { get; private set; } = true;

    /// <summary>Text about the handle under the mouse; null if there is none to show.</summary>
    public string EditTip { get; private set; }

    /// <summary>The handle that is being dragged, its carrier, and all shapes as they were before.</summary>
    Carrier gripCarrier;
    Grip grip = Grip.None;
    PackShape[] dragFrom;

    /// <summary>Where the pointer drags a handle to, in pixels of the screen, and frames for which it has rested there.</summary>
    Vector2 dragAt;
    int dragRest;

    /// <summary>
    /// The handle that the wheel moves, its carrier, and where the pointer was when that began. The handle may have moved away
    /// from there.
    /// </summary>
    Carrier wheelCarrier;
    Grip wheelGrip = Grip.None;
    Vector2 wheelAt;

    public void ToggleGrips()
    {
        Grips = !Grips;
        LetGo();
    }

    public void ToggleGripTips() => GripTips = !GripTips;

    void LetGo()
    {
        Commit(dragFrom);
        (gripCarrier, grip, dragFrom, wheelCarrier, wheelGrip, EditTip) = (null, Grip.None, null, null, Grip.None, null);
    }

    void EditShapes()
    {
        EditTip = null;
        if (!Grips || Camera.Main is not { } eye || GameInput.DebugMouse is not { } mouse) return;
        var at = GameInput.MouseWorld(eye);
        bool taken = GameInput.OverUi || GameInput.ToolTakesDrags;
        var (hotCarrier, hotGrip) = taken ? (null, Grip.None) : Nearest(at);
        if (wheelCarrier != null && Vector2.Distance(at, wheelAt) > WHEEL_HOLD) wheelCarrier = null;
        if (grip == Grip.None && !taken)
        {
            if (hotCarrier != null || wheelCarrier != null) Wheel(mouse, at, hotCarrier, hotGrip);
            if (wheelCarrier != null) (hotCarrier, hotGrip) = (wheelCarrier, wheelGrip);
            if (hotCarrier != null && mouse.Left.Down) (gripCarrier, grip, dragFrom) = (hotCarrier, hotGrip, [.. shapes]);
        }
        if (grip != Grip.None)
        {
            (hotCarrier, hotGrip) = (gripCarrier, grip);
            (dragAt, dragRest) = (mouse.Position, mouse.Position == dragAt ? dragRest + 1 : 0);
            if (!mouse.Left.Held) LetGo();
            else if (dragRest < DRAG_FRAMES) Drag(gripCarrier, grip, at);
        }
        DrawGrips(hotCarrier, hotGrip);
        if (GripTips && hotCarrier is { Pack.Shape: var shape })
            EditTip = $"{shape.Title}: {GripName(hotGrip, shape)} — тянуть мышью";
    }

    (Carrier, Grip) Nearest(Vector2 at)
    {
        var (best, found, foundGrip) = (GRIP_CATCH, (Carrier)null, Grip.None);
        foreach (var carrier in carriers)
            foreach (var g in GripsOf(carrier.Pack.Shape))
            {
                float far = Vector2.Distance(GripWorld(carrier, g), at);
                if (far < best) (best, found, foundGrip) = (far, carrier, g);
            }
        return (found, foundGrip);
    }

    /// <summary>
    /// Moves a handle up and down by the wheel, or sideways with Ctrl. With Shift, the wheel belongs to the view.
    /// </summary>
    void Wheel(Mouse mouse, Vector2 at, Carrier hotCarrier, Grip hotGrip)
    {
        float turn = Math.Abs(mouse.Wheel.Y) >= WHEEL_TURN ? mouse.Wheel.Y : mouse.Wheel.X;
        if (Math.Abs(turn) < WHEEL_TURN || GameInput.ShiftHeld) return;
        if (wheelCarrier == null) (wheelCarrier, wheelGrip, wheelAt) = (hotCarrier, hotGrip, at);
        int way = MathF.Sign(turn);
        Nudge(wheelCarrier, wheelGrip, GameInput.CtrlHeld ? new(way, 0) : new(0, way));
    }

    void DrawGrips(Carrier hotCarrier, Grip hotGrip)
    {
        var p = Painter.I;
        foreach (var carrier in carriers)
        {
            foreach (var g in GripsOf(carrier.Pack.Shape))
            {
                var color = carrier == hotCarrier && g == hotGrip ? GRIP_HOT : g == Grip.Pivot ? GRIP_PIVOT : GRIP_IDLE;
                p.Rect(GripWorld(carrier, g) - new Vector2(GRIP_SIZE), new(2 * GRIP_SIZE), color, GRIP_ORDER, unlit: true);
            }
            // The point of the carrier's saddle on which the pivot sits.
            if (!float.IsNaN(carrier.Seat.X)) p.Rect(carrier.Seat, Vector2.One, GRIP_PIVOT, GRIP_ORDER, unlit: true);
        }
    }
}
