namespace Tarnwel;

// How keys, pads, the mouse and fingers control the screen.
public partial class AssemblyScreen
{
    /// <summary>Share of the screen's height that a slow swipe covers for each step.</summary>
    const float SWIPE_STEP = 0.08f;

    /// <summary>Shares of the screen's height: a flick is longer than FLICK, a tap shorter than TAP.</summary>
    const float FLICK = 0.025f, TAP = 0.015f;

    /// <summary>
    /// Rate per second at which dragSpeed follows the finger. A touchscreen may report the finger more seldom than frames are drawn.
    /// </summary>
    const float DRAG_RATE = 42;

    /// <summary>Maximum seconds of a flick.</summary>
    const float FLICK_TIME = 0.3f;

    readonly List<Graphic> swipeHits = [];

    /// <summary>Whether a finger steers a row, and whether it pulls the row along.</summary>
    bool swipeOn, dragging;

    /// <summary>Where and when the finger came down.</summary>
    Vector2 swipeFrom;
    double swipeAt;

    /// <summary>The row that the finger steers, and the steps that it has made: above 0 to the right.</summary>
    int swipeRow, swipeSteps;

    /// <summary>Smoothed speed of the finger, in world pixels per second, to the right above 0.</summary>
    float dragSpeed;

    /// <summary>X of the finger in the previous frame, in pixels of the screen.</summary>
    float dragLastX;

    /// <summary>
    /// Whether the mouse and fingers may use this screen. Beside a partner at this machine they belong to the first player, so a
    /// second one with a pad leaves them to him.
    /// </summary>
    bool Touchable => IsLocal && !GameInput.MenuTakesInput &&
        (!GameInput.LocalTwo || Ctl.HasPointers || Ctl.Keys != GameInput.KeyPart.None || !Ctl.HasDevice);

    void Steer()
    {
        if (Row < RowCount && Ctl.ScreenPressed(GameInput.Command.Left)) StepTo(side: -1);
        if (Row < RowCount && Ctl.ScreenPressed(GameInput.Command.Right)) StepTo(side: 1);
        if (IsLocal && !GameInput.MenuTakesInput && GameInput.LeavePressed(SeatIndex)) Ask(ScreenWish.Cancel);
        Grant(ScreenWishes.Of(SeatIndex));
        if (!IsOpen) return;
        if (PadConfirms && Ctl.ScreenPressed(GameInput.Command.Action))
        {
            Finish();
            if (!IsOpen) return;
        }
        if (Ctl.ScreenPressed(GameInput.Command.Up)) Select(Math.Max(0, Row - 1));
        if (!Ctl.ScreenPressed(GameInput.Command.Down)) return;
        if (Row < RowCount) Select(Row + 1);
        else Finish();
    }

    /// <summary>Steps the selected row as the left (−1) or right (1) key does.</summary>
    void StepTo(int side)
    {
        Blink(Row, side);
        Step(Row, Turn(side));
        Refresh();
    }

    protected void Select(int row)
    {
        Row = row;
        Refresh();
    }

    /// <summary>Handles clicks on the world. Only the developers' game has a mouse that counts here.</summary>
    void ReadClick(Camera eye)
    {
        if (!eye.Lives() || GameInput.OverUi) return;
        if (GameInput.GameMouse is { Left.Down: true } mouse) PointerPick(eye.ToWorld(mouse.Position));
    }

    void Swipe(Camera eye)
    {
        if (Touchscreen.Current is not { } screen || !eye.Lives() || RowCount < 1)
        {
            DropSwipe();
            return;
        }
        var finger = screen.Primary;
        if (finger.Down) BeginSwipe(eye, finger.Position);
        else if (!swipeOn) return;
        // Tapes and the network carry a row's steps, but not how far a finger pulls it.
        else if (CanDrag && !GameInput.Feeding) PullRow(eye, finger);
        else SwipeRow(eye, finger);
    }

    /// <summary>Forgets the finger, so that it does nothing more when it is lifted.</summary>
    void DropSwipe()
    {
        if (dragging) DragEnd(swipeRow, speed: 0);
        swipeOn = dragging = false;
    }

    void BeginSwipe(Camera eye, Vector2 at)
    {
        // Who has only fingers must be able to leave without ordering anything.
        if (TouchPad.InCorner(at))
        {
            Ask(ScreenWish.Cancel);
            return;
        }
        int row = RowAt(eye.ToWorld(at));
        swipeRow = row < 0 ? Row : row;
        swipeOn = swipeRow < RowCount && !OverButton(at);
        (swipeFrom, swipeAt, swipeSteps) = (at, Time.RealNow, 0);
        (dragging, dragSpeed, dragLastX) = (false, 0, at.X);
    }

    bool OverButton(Vector2 at)
    {
        UiEvents.CollectHits(at, swipeHits);
        foreach (var hit in swipeHits)
            for (var o = hit.Object; o != null; o = o.Parent)
                if (o.Get<Selectable>() != null) return true;
        return false;
    }

    void PullRow(Camera eye, Touch finger)
    {
        float dx = finger.Position.X - swipeFrom.X, worldPixels = 2 * eye.HalfHeight / Math.Max(1, Display.Height);
        float speed = worldPixels * (finger.Position.X - dragLastX) / Math.Max(Time.RealDelta, 0.0001f);
        dragSpeed += (speed - dragSpeed) * Ease.Approach(DRAG_RATE * Time.RealDelta);
        dragLastX = finger.Position.X;
        if (finger.Held)
        {
            if (!dragging && Math.Abs(dx) <= TAP * Display.Height) return;
            if (!dragging) Select(swipeRow);
            dragging = true;
            Drag(swipeRow, dx * worldPixels);
            return;
        }
        swipeOn = false;
        if (dragging) DragEnd(swipeRow, dragSpeed);
        else PointerPick(eye.ToWorld(swipeFrom));
        dragging = false;
    }

    /// <summary>Lets the finger step its row by swipes and flicks.</summary>
    void SwipeRow(Camera eye, Touch finger)
    {
        float height = Display.Height;
        var way = finger.Position - swipeFrom;
        if (finger.Held)
        {
            int target = (int)(way.X / (SWIPE_STEP * height));
            while (swipeSteps != target)
            {
                int dir = Math.Sign(target - swipeSteps);
                swipeSteps += dir;
                SwipeStep(dir);
            }
            return;
        }
        swipeOn = false;
        if (swipeSteps != 0) return;
        if (Math.Abs(way.X) >= FLICK * height && Time.RealNow - swipeAt <= FLICK_TIME) SwipeStep(Math.Sign(way.X));
        else if (way.Length() <= TAP * height) PointerPick(eye.ToWorld(swipeFrom));
    }

    /// <summary>Steps the row as if the finger pulled it along. −1, to the left, brings the part with the next higher index.</summary>
    void SwipeStep(int fingerDir)
    {
        if (CanStep(swipeRow, fingerDir)) Ask(swipeRow, Turn(fingerDir));
    }
}
