namespace Tarnwel;

/// <summary>
/// A view that is moved along the ground by hand: dragged and thrown with the mouse, sent aside by the wheel, nudged by keys. The
/// stand that owns it keeps it within its ends, and puts the camera there.
/// </summary>
public sealed class HandCam
{
    /// <summary>Pixels of the screen below which a press is a click.</summary>
    const float CLICK_SLOP = 4;

    /// <summary>Pixels per second: the least speed at which the view can be thrown, and that at which it stops.</summary>
    const float LEAST_THROW = 1, THROW_ENDS = 2;
    const float LEAST_TURN = 0.01f;

    public float X;

    /// <summary>Place in the world to which the view glides after a turn of the wheel.</summary>
    float goal;
    float throwV;

    /// <summary>On the screen: where the pointer was last, where it went down, and how far it has been from there.</summary>
    float dragLast, pressX, dragMoved;
    bool dragging, throwing;

    static GameConfig.InspectCfg Cfg => GameConfig.I.inspect;

    public bool Dragging => dragging && dragMoved >= CLICK_SLOP;

    public void Reset(float x)
    {
        X = goal = x;
        dragging = throwing = false;
        throwV = 0;
    }

    public void Nudge(float dx)
    {
        if (dx == 0) return;
        throwing = false;
        goal = X += dx;
    }

    /// <param name="dt">Real seconds since the last frame, at most 0.05.</param>
    public void Step(Camera cam, float dt)
    {
        if (GameInput.DebugMouse is not { } mouse || !cam.Lives()) return;
        float pixel = 2 * cam.HalfHeight / Math.Max(Display.Height, 1), width = pixel * Display.Width, x = mouse.Position.X;
        bool overUi = GameInput.OverUi;
        if (mouse.Left.Down && !overUi)
        {
            (dragging, throwing, dragMoved, goal) = (true, false, 0, X);
            dragLast = pressX = x;
        }
        if (dragging && mouse.Left.Held) Drag(x, pixel, width * Cfg.throwMax, dt);
        else if (dragging)
        {
            throwing = Dragging && Math.Abs(throwV) > LEAST_THROW;
            dragging = false;
        }

        float turn = overUi ? 0 : mouse.Wheel.Y;
        if (Math.Abs(turn) > LEAST_TURN)
        {
            throwing = false;
            goal -= Math.Sign(turn) * width * Cfg.wheelStep;
        }
        else if (throwing)
        {
            Coast(dt);
            return;
        }
        if (!dragging) X = Maths.Lerp(X, goal, Ease.Approach(dt / Math.Max(Cfg.wheelTime, 0.01f)));
    }

    /// <summary>Moves the view so that the ground follows the pointer.</summary>
    void Drag(float x, float pixel, float fastest, float dt)
    {
        float move = (dragLast - x) * pixel;
        dragLast = x;
        dragMoved = Math.Max(dragMoved, Math.Abs(x - pressX));
        if (dragMoved < CLICK_SLOP) return;
        goal = X += move;
        throwV += ((dt > 0 ? Math.Clamp(move / dt, -fastest, fastest) : 0) - throwV) * 0.5f;
    }

    void Coast(float dt)
    {
        goal = X += throwV * dt;
        throwV *= Maths.Exp(-4 * dt / Math.Max(Cfg.throwDecay, 0.05f));
        throwing = Math.Abs(throwV) >= THROW_ENDS;
    }
}
