namespace Tarnwel.Engine;

/// <summary>What one button of the pointer is doing: press, drag, release, click, in the order that handlers rely on.</summary>
sealed class Gesture(PointerButton button)
{
    const float DRAG_PIXELS = 5;
    const double DOUBLE_CLICK_SECONDS = 0.3;

    PointerEvent? e;

    /// <summary>Who gets the click, if the button is released there; and who took the last press, to count clicks.</summary>
    SceneObject? clickTarget, lastPressed;
    double lastPress = double.NegativeInfinity;
    int clicks;
    bool held;

    public bool Running => e != null;

    /// <summary>
    /// Notes once a frame whether the button is held, and returns whether a press begins. One that fell into a frame without
    /// scripts begins now if the button is still held; but one that waits among the late presses begins when its turn comes.
    /// </summary>
    public bool Starts(bool wentDown, bool nowHeld)
    {
        bool missed = e == null && nowHeld && !held && !LatePresses.Waiting;
        held = nowHeld;
        return wentDown || missed;
    }

    public void Press(Vector2 at, SceneObject? over)
    {
        e = new() { Button = button, Position = at, PressPosition = at, Over = over, MayClick = true };
        UiEvents.PressedOn(over);
        SceneObject? taker = PointerCalls.Handler<IPointerDown>(over);
        clickTarget = PointerCalls.Handler<IClick>(over);
        e.PressTarget = taker ?? clickTarget;
        CountClicks(e);
        e.DragTarget = PointerCalls.DragHandler(over);
        PointerCalls.Give(taker, e, PointerCalls.Down);
        PointerCalls.Give(e.DragTarget, e, PointerCalls.MayDrag);
    }

    void CountClicks(PointerEvent e)
    {
        bool again = e.PressTarget != null && e.PressTarget == lastPressed && Time.RealNow - lastPress < DOUBLE_CLICK_SECONDS;
        clicks = again ? clicks + 1 : 1;
        (lastPressed, lastPress) = (e.PressTarget, Time.RealNow);
        e.Clicks = clicks;
    }

    public void Move(Vector2 at, Vector2 delta, SceneObject? over)
    {
        if (e == null) return;
        (e.Position, e.Delta, e.Over) = (at, delta, over);
        if (delta == default || !e.DragTarget.Lives()) return;
        if (!e.Dragging)
        {
            if (e.UsesThreshold && Vector2.DistanceSquared(at, e.PressPosition) < DRAG_PIXELS * DRAG_PIXELS) return;
            e.Dragging = true;
            PointerCalls.Give(e.DragTarget, e, PointerCalls.BeginDrag);
        }
        if (!e.Dragging) return;
        if (e.PressTarget != e.DragTarget) EndPress(e);
        PointerCalls.Give(e.DragTarget, e, PointerCalls.Drag);
    }

    /// <summary>Something else is dragged now, so what was pressed is let go and not clicked.</summary>
    static void EndPress(PointerEvent e)
    {
        PointerCalls.Give(e.PressTarget, e, PointerCalls.Up);
        (e.PressTarget, e.MayClick) = (null, false);
    }

    /// <summary>Releases the button where the pointer was last seen.</summary>
    public void ReleaseThere()
    {
        if (e != null) Release(e.Position, e.Over);
    }

    public void Release(Vector2 at, SceneObject? over)
    {
        if (e == null) return;
        (e.Position, e.Over) = (at, over);
        bool pressed = e.PressTarget != null;
        PointerCalls.Give(e.PressTarget, e, PointerCalls.Up);
        bool mayClick = pressed && e.PressTarget != null && e.MayClick && clickTarget != null;
        if (mayClick && clickTarget == PointerCalls.Handler<IClick>(over)) PointerCalls.Give(clickTarget, e, PointerCalls.Click);
        if (e.Dragging) PointerCalls.Give(e.DragTarget, e, PointerCalls.EndDrag);
        (e.PressTarget, e.DragTarget, e.Dragging, e.MayClick) = (null, null, false, false);
        (e, clickTarget) = (null, null);
    }
}
