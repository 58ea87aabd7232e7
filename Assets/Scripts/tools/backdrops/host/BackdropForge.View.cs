namespace Tarnwel;

// The camera is free, or follows the walker. On the free one the mouse works: it pans, zooms, and moves pieces.
public sealed partial class BackdropForge
{
    const float ZOOM_MIN = 0.3f, ZOOM_MAX = 5, ZOOM_STEP = 1.15f, LEAST_WHEEL = 0.01f;

    /// <summary>Screen pixels that the mouse may tremble before a press pans.</summary>
    const float CLICK_SLOP = 4;

    /// <summary>Pixels that the camera may go beyond the land.</summary>
    const float PAST_LAND = 400;

    /// <summary>Units per second from which a thrown camera flies, and at which it stands.</summary>
    const float THROW_FROM = 1, THROW_END = 2;
    const float LONGEST_FRAME = 0.05f, THROW_FADE = 4;

    static GameConfig.InspectCfg Hand => GameConfig.I.inspect;

    bool free = true, panning, sceneDrag, throwing, arrowsHeld;
    float camX, panFrom, panLast, panMoved, throwV;

    static float Frame => Math.Min(Time.RealDelta, LONGEST_FRAME);

    /// <summary>Runs in every frame, after the world has placed its cameras.</summary>
    public void Tick(Camera cam)
    {
        if (!cam.Lives() || !w.Lives() || Scene == null) return;
        float upp = 2 * cam.HalfHeight / Math.Max(1, Display.Height);
        bool overUi = GameInput.OverUi, active = ReadMouse(cam, overUi, upp);
        if (free)
        {
            Throw();
            camX = Math.Clamp(camX, -World.SpanHalf - PAST_LAND, World.SpanHalf + PAST_LAND);
            (w.InspectAt, w.InspectSnap) = (camX, true);
        }
        Scene.PointerOnMap = active && !overUi && !panning;
        arrowsHeld = active && Scene.ArrowTarget(cam);
        if (arrowsHeld) Scene.ArrowNudge(cam);
        else Scene.CloseNudge(Time.RealNow);
        Scene.Place(cam, upp);
        PlacePadPlate(cam);
        PlaceMeasure(cam, GameInput.AnyMouse);
    }

    /// <summary>False while something else has the mouse.</summary>
    bool ReadMouse(Camera cam, bool overUi, float upp)
    {
        if (GameInput.AnyMouse is not { } mouse) return false;
        if (mouse.Middle.Down && !w.MenuOpen) gallery.Toggle();
        if (!Cheats.Inspect && !w.MenuOpen && !Menu.Open)
        {
            Steer(cam, mouse, overUi, upp);
            return true;
        }
        if (!mouse.Left.Held) EndDrag(cam);
        return false;
    }

    void Steer(Camera cam, Mouse mouse, bool overUi, float upp)
    {
        Vector2 at = mouse.Position;
        if (Scene.Placing) Scene.MovePlace(cam, at);
        if (!overUi)
        {
            if (Math.Abs(mouse.Wheel.Y) > LEAST_WHEEL) Zoom(cam, at, mouse.Wheel.Y);
            if (mouse.Left.Down && free && !Scene.Placing) Press(cam, at, upp);
            if (mouse.Right.Down) RightClick(cam, at);
        }
        else if (Math.Abs(mouse.Wheel.Y) > LEAST_WHEEL && strip.Box.Contains(at)) StripWheel(Math.Sign(mouse.Wheel.Y));
        if (mouse.Left.Held)
        {
            if (sceneDrag) Scene.Drag(cam, at);
            else if (panning) Pan(at.X, upp);
        }
        if (mouse.Left.Up) EndDrag(cam);
    }

    /// <summary>Zooms by the wheel. What is under the mouse stays there.</summary>
    void Zoom(Camera cam, Vector2 at, float wheel)
    {
        float old = Math.Max(ZoomCore.Current, 0.01f), x = cam.ToWorld(at).X;
        ZoomCore.SetManual(Math.Clamp(ZoomCore.Base * (wheel > 0 ? 1 / ZOOM_STEP : ZOOM_STEP), ZOOM_MIN, ZOOM_MAX));
        if (free) camX = x - ZoomCore.Current / old * (x - camX);
    }

    void Press(Camera cam, Vector2 at, float upp)
    {
        (throwing, throwV) = (false, 0);
        sceneDrag = Scene.Press(cam, at, upp);
        if (sceneDrag) return;
        panFrom = panLast = at.X;
        (panning, panMoved) = (true, 0);
    }

    void Pan(float x, float upp)
    {
        const float FOLLOW = 0.5f;
        panMoved = Math.Max(panMoved, Math.Abs(x - panFrom));
        if (panMoved >= CLICK_SLOP)
        {
            float moved = -(x - panLast) * upp, speed = Frame > 0 ? moved / Frame : 0, cap = Hand.throwMax * upp * Display.Width;
            camX += moved;
            throwV += (Math.Clamp(speed, -cap, cap) - throwV) * FOLLOW;
        }
        panLast = x;
    }

    void EndDrag(Camera cam)
    {
        if (sceneDrag) Scene.Release(cam);
        if (panning && panMoved >= CLICK_SLOP) throwing = Math.Abs(throwV) > THROW_FROM;
        panning = sceneDrag = false;
    }

    /// <summary>A thrown camera flies on and comes to rest.</summary>
    void Throw()
    {
        if (!throwing || panning) return;
        camX += throwV * Frame;
        throwV *= Maths.Exp(-THROW_FADE * Frame / Math.Max(Hand.throwDecay, 0.05f));
        throwing = Math.Abs(throwV) >= THROW_END;
    }

    void SetFree(bool on)
    {
        free = on;
        if (on && w.ViewCamera(0) is var eye && eye.Lives()) camX = eye.Object.Position.X;
        (w.InspectAt, w.InspectSnap) = (on ? camX : null, on);
    }
}
