namespace Tarnwel;

/// <summary>
/// A view that is moved along the ground by hand: dragged and thrown with the mouse, sent aside by the wheel, nudged by keys. The
/// tool that owns it keeps it within its ends, and puts the camera there.
/// </summary>
public sealed class HandCam
{
    /// <summary>Longest frame in seconds that a tool passes to its view.</summary>
    public const float LONGEST_FRAME = 0.05f;

    /// <summary>Pixels of the screen: a press during which the pointer moves less than this is a click.</summary>
    const float CLICK_SLOP = 4;

    /// <summary>Pixels per second: the least speed at which the view can be thrown, and the speed at which it stops.</summary>
    const float LEAST_THROW = 1, THROW_ENDS = 2;

    /// <summary>Turn of the wheel up to which it counts as still.</summary>
    const float LEAST_TURN = 0.01f;

    /// <summary>World x to which the view glides.</summary>
    float goal;

    /// <summary>Speed of a throw in pixels per second, to the right.</summary>
    float throwV;

    /// <summary>On the screen: where the pointer was last, where it went down, and how far it has been from there.</summary>
    float dragLast, pressX, dragMoved;
    bool throwing;

    static GameConfig.InspectCfg Cfg => GameConfig.I.inspect;

    public float X { get; private set; }

    /// <summary>Whether the mouse button that went down over the view is still held.</summary>
    public bool Held { get; private set; }

    /// <summary>Whether the view goes with the pointer: the press can no longer become a click.</summary>
    public bool Dragging => Held && dragMoved >= CLICK_SLOP;

    /// <summary>Puts the view somewhere and lets go of it.</summary>
    public void Reset(float x)
    {
        MoveTo(x);
        Held = throwing = false;
        throwV = 0;
    }

    /// <summary>Puts the view somewhere. A drag or a throw goes on from there.</summary>
    public void MoveTo(float x) => X = goal = x;

    /// <summary>Sends the view to a place, to which it glides.</summary>
    public void GlideTo(float x) => (throwing, goal) = (false, x);

    /// <summary>Moves the view by some pixels and ends a throw; a drag goes on.</summary>
    public void Nudge(float dx)
    {
        if (dx == 0) return;
        throwing = false;
        MoveTo(X + dx);
    }

    /// <summary>Keeps the view, and the place to which it glides, within this distance of the world's middle.</summary>
    public void Keep(float most) => (X, goal) = (Math.Clamp(X, -most, most), Math.Clamp(goal, -most, most));

    /// <summary>Moves the view as the mouse wants, for one frame. Returns whether a click over the world has ended.</summary>
    /// <param name="dt">Real seconds since the last frame, at most <see cref="LONGEST_FRAME"/>.</param>
    public bool Step(Camera cam, float dt)
    {
        if (GameInput.DebugMouse is not { } mouse || !cam.Lives()) return false;
        float pixel = PixelOf(cam), x = mouse.Position.X;
        bool overUi = GameInput.OverUi, click = false;
        if (mouse.Left.Down && !overUi && !Cheats.Tape && !Cheats.Move) Press(x);
        if (mouse.Left.Held) Drag(x, pixel, dt);
        else click = Release() && !Cheats.Kill;
        // While the developers' tool Mover is on, the wheel moves the thing that it has gripped, and not the view.
        if (!overUi && !Cheats.Move) Scroll(mouse.Wheel.Y, pixel);
        Glide(dt);
        return click;
    }

    /// <summary>Pixels of the world for each pixel of the screen.</summary>
    public static float PixelOf(Camera cam) => 2 * cam.HalfHeight / Math.Max(Display.Height, 1);

    /// <summary>Takes hold of the view.</summary>
    /// <param name="x">The pointer's x on the screen.</param>
    public void Press(float x)
    {
        (Held, throwing, throwV, dragMoved, goal) = (true, false, 0, 0, X);
        dragLast = pressX = x;
    }

    /// <summary>Moves a held view so that the ground follows the pointer, unless the press may still be a click.</summary>
    /// <param name="x">The pointer's x on the screen.</param>
    /// <param name="pixel">Pixels of the world for each pixel of the screen.</param>
    public void Drag(float x, float pixel, float dt)
    {
        if (!Held) return;
        float move = (dragLast - x) * pixel, fastest = pixel * Display.Width * Cfg.throwMax;
        dragLast = x;
        dragMoved = Math.Max(dragMoved, Math.Abs(x - pressX));
        if (!Dragging) return;
        MoveTo(X + move);
        throwV += ((dt > 0 ? Math.Clamp(move / dt, -fastest, fastest) : 0) - throwV) * 0.5f;
    }

    /// <summary>Lets go of a held view, which flies on if it was thrown. Returns whether the press was only a click.</summary>
    public bool Release()
    {
        if (!Held) return false;
        bool click = !Dragging;
        (Held, throwing) = (false, !click && Math.Abs(throwV) > LEAST_THROW);
        return click;
    }

    /// <summary>Sends the view aside by a notch of the wheel.</summary>
    public void Scroll(float wheel, float pixel)
    {
        if (Math.Abs(wheel) > LEAST_TURN) GlideTo(goal - Math.Sign(wheel) * pixel * Display.Width * Cfg.wheelStep);
    }

    /// <summary>Lets a thrown view fly on, and any other that isn't held glide to its goal.</summary>
    public void Glide(float dt)
    {
        if (throwing)
        {
            MoveTo(X + throwV * dt);
            throwV = Slowed(throwV, dt);
            throwing = Math.Abs(throwV) >= THROW_ENDS;
        }
        else if (!Held) X = Maths.Lerp(X, goal, GlideShare(dt));
    }

    /// <summary>Speed of a thrown view after another frame.</summary>
    public static float Slowed(float speed, float dt) => speed * Maths.Exp(-4 * dt / Math.Max(Cfg.throwDecay, 0.05f));

    /// <summary>Share of the way to its goal that a gliding view makes in a frame, 0 to 1.</summary>
    public static float GlideShare(float dt) => Ease.Approach(dt / Math.Max(Cfg.wheelTime, 0.01f));
}
