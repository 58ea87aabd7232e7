namespace Tarnwel;

/// <summary>A list that glides when the wheel turns.</summary>
public sealed class SmoothScroll : ScrollView
{
    /// <summary>A glide this near to its end jumps there; one that is this far from its own track was moved by something else.</summary>
    const float SNAP = 0.5f;

    /// <summary>Less in a frame means that the list has come to its end.</summary>
    const float STANDS_STILL = 0.05f;

    /// <summary>The longest glide, and a smoothing so short that the list may as well jump. In seconds.</summary>
    const float GLIDE_CAP = 1.5f, NO_SMOOTHING = 0.001f;

    /// <summary>Where the glide leads, and where it last put the list.</summary>
    float target, placed;
    float glideT;

    /// <summary>The wheel still moves the list.</summary>
    public bool Gliding { get; private set; }

    /// <summary>Seconds in which a glide covers about two thirds of its way.</summary>
    public static float Smooth => GameConfig.I?.game.scrollSmooth ?? 0.06f;

    public override void OnScroll(PointerEvent e)
    {
        if (!Content.Lives()) return;
        if (Smooth <= NO_SMOOTHING)
        {
            Gliding = false;
            base.OnScroll(e);
            return;
        }
        if (Math.Abs(e.Wheel.Y) < 0.01f) return;
        target = Math.Clamp((Gliding ? target : Offset) - e.Wheel.Y * WheelStep, 0, MostOffset);
        (placed, Gliding, glideT, Velocity) = (Offset, true, 0, 0);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        Gliding = false;
        base.OnBeginDrag(e);
    }

    protected override void OnLate()
    {
        base.OnLate();
        if (Gliding && Content.Lives()) Glide();
    }

    void Glide()
    {
        float from = Offset;
        Gliding = Math.Abs(from - placed) <= SNAP;
        if (!Gliding) return;
        glideT += Time.RealDelta;
        float step = Smooth <= NO_SMOOTHING ? 1 : Ease.Approach(Time.RealDelta / Smooth), to = Maths.Lerp(from, target, step);
        bool there = Math.Abs(to - target) <= SNAP;
        MoveTo(there ? target : to);
        placed = Offset;
        Gliding = !there && Math.Abs(placed - from) >= STANDS_STILL && glideT <= GLIDE_CAP;
    }
}
