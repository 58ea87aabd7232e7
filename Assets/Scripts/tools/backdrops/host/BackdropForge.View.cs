namespace Tarnwel;

// The camera is free, or follows the walker. The wheel zooms both; with the free camera, the mouse also pans and moves pieces.
public sealed partial class BackdropForge
{
    /// <summary>Minimum and maximum view as multiples of the game's own, and the factor of a notch of the wheel.</summary>
    const float ZOOM_MIN = 0.3f, ZOOM_MAX = 5, ZOOM_STEP = 1.15f;

    /// <summary>Turns of the wheel up to this one don't count.</summary>
    const float LEAST_WHEEL = 0.01f;

    /// <summary>Pixels beyond World.SpanHalf, which itself lies far outside the map, to which the camera may go.</summary>
    const float BEYOND_SPAN = 400;

    readonly HandCam view = new();

    /// <summary>
    /// free: the camera doesn't follow the walker. sceneDrag: the pressed left button works on pieces, not on the camera.
    /// arrowsHeld: the arrow keys would move pieces now, whether one is pressed or not.
    /// </summary>
    bool free = true, sceneDrag, arrowsHeld;

    /// <summary>Real seconds since the last frame, at most HandCam.LONGEST_FRAME.</summary>
    static float FrameTime => Math.Min(Time.RealDelta, HandCam.LONGEST_FRAME);

    /// <summary>Runs in every frame, after the world has placed its cameras.</summary>
    public void Tick(Camera cam)
    {
        if (!cam.Lives() || !w.Lives() || Scene == null) return;
        // Width of a screen pixel in world units.
        float pixel = HandCam.PixelOf(cam);
        bool overUi = GameInput.OverUi, active = ReadMouse(cam, overUi, pixel);
        if (free)
        {
            view.Glide(FrameTime);
            view.Keep(World.SpanHalf + BEYOND_SPAN);
            // The world puts its camera there at once, without gliding.
            (w.InspectAt, w.InspectSnap) = (view.X, true);
        }
        Scene.PointerOnMap = active && !overUi && !view.Held;
        arrowsHeld = active && free && !ask.Open && Scene.ArrowTarget(cam);
        if (arrowsHeld) Scene.ArrowNudge(cam);
        else Scene.SaveNudges(Time.RealNow);
        Scene.Place(cam, pixel);
        // Both show sizes: that of a canvas that is being pulled larger, and a man to compare the pieces with.
        PlacePadPlate(cam);
        PlaceMeasure(cam, GameInput.AnyMouse);
    }

    /// <summary>Passes the mouse on to the camera and the pieces; returns false while something else has it.</summary>
    bool ReadMouse(Camera cam, bool overUi, float pixel)
    {
        if (GameInput.AnyMouse is not { } mouse) return false;
        if (mouse.Middle.Down && !w.MenuOpen && !ask.Open)
        {
            Menu.Close();
            gallery.Toggle();
        }
        if (!Cheats.Inspect && !w.MenuOpen && !Menu.Open)
        {
            Steer(cam, mouse, overUi, pixel);
            return true;
        }
        if (!mouse.Left.Held) EndDrag();
        return false;
    }

    void Steer(Camera cam, Mouse mouse, bool overUi, float pixel)
    {
        Vector2 at = mouse.Position;
        // The tile that would tell of the release may be gone: the gallery makes its tiles anew.
        if (Scene.Placing && !mouse.Left.Held) EndPlace();
        if (Scene.Placing) Scene.MovePlace(cam, at);
        if (!overUi)
        {
            if (Math.Abs(mouse.Wheel.Y) > LEAST_WHEEL) Zoom(cam, at, mouse.Wheel.Y);
            if (mouse.Left.Down && free && !Scene.Placing && !GameInput.ToolTakesDrags) Press(cam, at, pixel);
            // A right click during a drag belongs to what is dragged: it puts a slider back.
            if (mouse.Right.Down && !mouse.Left.Held && !Scene.Dragging && !Cheats.RightClickEaten) RightClick(cam, at);
        }
        // In the frame in which the button comes up, pieces still follow the mouse.
        if (sceneDrag && (mouse.Left.Held || mouse.Left.Up)) Scene.Drag(cam, at);
        else if (mouse.Left.Held) view.Drag(at.X, pixel, FrameTime);
        // The button may have come up over the pause menu, where nobody has seen it.
        if (!mouse.Left.Held) EndDrag();
    }

    /// <summary>Zooms by the wheel. With the free camera, what is under the mouse stays there.</summary>
    void Zoom(Camera cam, Vector2 at, float wheel)
    {
        float old = Math.Max(ZoomCore.Current, 0.01f), x = cam.ToWorld(at).X;
        ZoomCore.SetManual(Math.Clamp(ZoomCore.Base * (wheel > 0 ? 1 / ZOOM_STEP : ZOOM_STEP), ZOOM_MIN, ZOOM_MAX));
        if (free) view.MoveTo(x - ZoomCore.Current / old * (x - view.X));
    }

    void Press(Camera cam, Vector2 at, float pixel)
    {
        // In a long frame the button may have come up and gone down again.
        EndDrag();
        sceneDrag = Scene.Press(cam, at, pixel);
        if (sceneDrag) view.Reset(view.X);
        else view.Press(at.X);
    }

    void EndDrag()
    {
        Scene.Release();
        sceneDrag = false;
        view.Release();
    }

    void SetFree(bool on)
    {
        free = on;
        if (on && w.ViewCamera(0).Alive() is { } eye) view.Reset(eye.Object.Position.X);
        (w.InspectAt, w.InspectSnap) = (on ? view.X : null, on);
    }
}
