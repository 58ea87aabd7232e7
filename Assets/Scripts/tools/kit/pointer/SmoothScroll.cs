namespace Tarnwel;

/// <summary>A list that glides when the wheel turns.</summary>
public sealed class SmoothScroll : ScrollView
{
    /// <summary>Units from its end at which a glide jumps there.</summary>
    const float SNAP = 0.5f;

    /// <summary>Units by which something else must have moved the list to stop a glide.</summary>
    const float PUSHED = 0.5f;

    /// <summary>Units per frame below which a glide is over.</summary>
    const float STANDS_STILL = 0.05f;

    /// <summary>Seconds of the longest glide.</summary>
    const float GLIDE_CAP = 1.5f;

    /// <summary>Value of Smooth up to which the list jumps instead of gliding.</summary>
    const float NO_SMOOTHING = 0.001f;

    /// <summary>Offset to which the glide leads, and the one that it last set.</summary>
    float target, placed;
    float glideT;

    /// <summary>Whether the list still glides after a turn of the wheel.</summary>
    public bool Gliding { get; private set; }

    /// <summary>Seconds in which a glide covers about two thirds of its way.</summary>
    public static float Smooth => GameConfig.I.game.scrollSmooth;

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
        Gliding = Math.Abs(from - placed) <= PUSHED;
        if (!Gliding) return;
        glideT += Time.RealDelta;
        float step = Smooth <= NO_SMOOTHING ? 1 : Ease.Approach(Time.RealDelta / Smooth), to = Maths.Lerp(from, target, step);
        bool there = Math.Abs(to - target) <= SNAP;
        MoveTo(there ? target : to);
        placed = Offset;
        Gliding = !there && Math.Abs(placed - from) >= STANDS_STILL && glideT <= GLIDE_CAP;
    }
}
