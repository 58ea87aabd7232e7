namespace Tarnwel;

// Moves the lens, which shows a part of the world close up: by dragging and throwing it, by the wheel, or by the arrow keys.
public sealed partial class LayoutScreen
{
    /// <summary>How fast a dragged lens loses its speed while the pointer is held still, per second.</summary>
    const float HELD_FADE = 20;

    /// <summary>Speed at which a thrown lens stops, in screen pixels per second.</summary>
    const float GLIDE_LEAST = 5;

    /// <summary>Screen pixels from its goal at which a lens that the wheel moves jumps there.</summary>
    const float WHEEL_LEAST = 0.5f;

    /// <summary>Place to which the wheel takes the lens; NaN while it takes it nowhere.</summary>
    float panGoal = float.NaN;

    /// <summary>Speed of a thrown lens, in world pixels per second.</summary>
    float glide;

    /// <summary>Whether the pointer holds the lens.</summary>
    bool dragging;

    /// <summary>Time.Frame when the pointer last moved the lens.</summary>
    int dragFrame;

    static GameConfig.InspectCfg HandCamCfg => GameConfig.I.inspect;

    void OnLensClick(PointerEvent e, Vector2 local)
    {
        if (e.Button == PointerButton.Middle) ZoomAt(GameZoom, local);
        else if (e.Button == PointerButton.Right) ShowLens(false);
    }

    void OnLensDrag(PointerEvent e)
    {
        float step = -e.Delta.X / zoom, most = HandCamCfg.throwMax * LensWorld().W;
        float speed = Math.Clamp(step / Math.Max(RealClock.Dt, 0.001f), -most, most);
        glide = dragging ? (glide + speed) / 2 : speed;
        (dragging, dragFrame, panGoal) = (true, Time.Frame, float.NaN);
        Move(step);
    }

    void OnLensScroll(PointerEvent e, Vector2 local)
    {
        if (e.Wheel.Y == 0) return;
        if (GameInput.ShiftHeld)
        {
            ZoomAt(NextZoom(zoomTo, e.Wheel.Y > 0, FitZoom), local);
            return;
        }
        float width = LensWorld().W, from = float.IsNaN(panGoal) ? lensX : panGoal;
        glide = 0;
        panGoal = Math.Clamp(from - Math.Sign(e.Wheel.Y) * HandCamCfg.wheelStep * width, SeenLo + width / 2, SeenHi - width / 2);
    }

    void Move(float by)
    {
        lensX += by;
        holdX += by;
        Arrange();
    }

    /// <summary>
    /// Moves the lens for a frame by the arrow keys, the wheel or a throw. An arrow key opens a shut lens in the world's middle.
    /// In the settings window these keys have other uses.
    /// </summary>
    void Glide(float dt)
    {
        int arrow = world.SettingsOpen || GameInput.Keys is not { } keys ? 0
            : (keys[Key.Right].Held ? 1 : 0) - (keys[Key.Left].Held ? 1 : 0);
        if (arrow != 0 && !lensOpen) LookAt(0, GameZoom);
        if (!lensOpen) return;
        if (dragging)
        {
            if (dragFrame != Time.Frame) glide *= Maths.Exp(-HELD_FADE * dt);
        }
        else if (arrow != 0)
        {
            (glide, panGoal) = (0, float.NaN);
            Move(dt * Protagonist.SprintSpeed * arrow);
        }
        else if (!float.IsNaN(panGoal)) RollToGoal(dt);
        else if (glide != 0) Fly(dt);
    }

    void RollToGoal(float dt)
    {
        float left = panGoal - lensX, step = left * HandCam.GlideShare(dt);
        bool there = zoom * Math.Abs(left - step) < WHEEL_LEAST;
        if (there) panGoal = float.NaN;
        Move(there ? left : step);
    }

    /// <summary>Moves a thrown lens, which stops at the world's ends.</summary>
    void Fly(float dt)
    {
        glide = HandCam.Slowed(glide, dt);
        if (zoom * Math.Abs(glide) < GLIDE_LEAST)
        {
            glide = 0;
            return;
        }
        float from = lensX, step = dt * glide;
        Move(step);
        if (Math.Abs(lensX - from) < Math.Abs(step) / 2) glide = 0;
    }
}
