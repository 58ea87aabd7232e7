namespace Tarnwel;

// The mouse on the strip of day and night: it moves the clock, and the states' times.
public sealed partial class SkyForge
{
    /// <summary>Upper and lower end of the lane where the states' ticks are grabbed, in pixels from the strip's top.</summary>
    const float LANE_TOP = -38, LANE_END = -57;

    /// <summary>Pixels from a tick within which it can be grabbed.</summary>
    const float GRAB = 7;

    /// <summary>How far a notch of the wheel moves the clock; a whole day and night are 2.</summary>
    const float STRIP_WHEEL_STEP = 0.02f;

    /// <summary>Rate per second at which the sky follows the wheel.</summary>
    const float STRIP_WHEEL_RATE = 12;

    /// <summary>Distance from the hour that was asked for at which the sky has arrived.</summary>
    const float THERE = 0.0005f;

    /// <summary>How far a notch of the wheel moves the horizon, and how high it may lie, as shares of the view.</summary>
    const float HORIZON_STEP = 0.01f, HORIZON_MOST = 0.9f;

    /// <summary>The state whose tick is dragged, −1 for none.</summary>
    int dragTick = -1;

    /// <summary>Whether the mouse drags the clock along the strip.</summary>
    bool scrubbing;

    /// <summary>True while an edit waits to be saved until the button is let go.</summary>
    bool saveOwed;

    /// <summary>The hour that the wheel asked for, below 0 or above 2 beyond the ends of the strip; NaN once the sky is there.</summary>
    float wheelGoal = float.NaN;

    /// <summary>The hour under a point of the strip: 0 to 1 is the day, 1 to 2 the night.</summary>
    static float PhaseAt(float x) => Math.Clamp(x / STRIP_W, 0, 0.9999f) * 2;

    /// <summary>Called when the left button goes down on the strip or on the ticks below it.</summary>
    void Press(Vector2 screen)
    {
        var (x, y) = (strip.ToLocal(screen).X, strip.ToLocal(screen).Y);
        if (y is >= LANE_END and <= LANE_TOP) GrabTick(x);
        else scrubbing = y is >= -STRIP_H and <= 0;
    }

    void GrabTick(float x)
    {
        float nearest = GRAB;
        for (int i = 0; i < States.Length; i++)
        {
            float away = Math.Abs(States[i].At * STRIP_W / 2 - x);
            if (away > nearest || away == nearest && dragTick >= 0) continue;
            (nearest, dragTick) = (away, i);
        }
        if (dragTick >= 0) Select(dragTick);
    }

    /// <summary>Moves the tick or the clock that the mouse drags, and lets go of it with the button.</summary>
    void Pointer()
    {
        if (Mouse.Current is not { Left.Held: true } mouse)
        {
            (dragTick, scrubbing) = (-1, false);
            changed |= saveOwed;
            return;
        }
        if (dragTick < 0 && !scrubbing) return;
        float phase = PhaseAt(strip.ToLocal(mouse.Position).X);
        if (dragTick < 0)
        {
            Clock(phase);
            return;
        }
        SkyGradients.Move(dragTick, phase);
        Clock(States[dragTick].At);
        changed = true;
    }

    /// <summary>1 when the wheel turns up in this frame, −1 when down, else 0.</summary>
    static int Turned(Mouse mouse) => Math.Abs(mouse.Wheel.Y) < 0.01f ? 0 : Math.Sign(mouse.Wheel.Y);

    /// <summary>Moves the clock smoothly when the wheel turns over the strip.</summary>
    void StripWheel()
    {
        float shown = SkyGradients.Shown(W);
        if (Mouse.Current is { } mouse && Turned(mouse) is not 0 and var turn && strip.Contains(mouse.Position))
            wheelGoal = (float.IsNaN(wheelGoal) ? shown : wheelGoal) - turn * STRIP_WHEEL_STEP;
        if (scrubbing || dragTick >= 0) wheelGoal = float.NaN;
        if (float.IsNaN(wheelGoal)) return;

        // The shorter way around.
        float way = Maths.Repeat(wheelGoal - shown + 1, 2) - 1;
        if (Math.Abs(way) >= THERE) shown += Ease.Approach(STRIP_WHEEL_RATE * Time.RealDelta) * way;
        else (shown, wheelGoal) = (wheelGoal, float.NaN);
        Clock(Maths.Repeat(shown, 2));
    }

    /// <summary>Moves the horizon when the wheel turns over its bar, its name or its number.</summary>
    void HorizonWheel()
    {
        const float LEFT = 64, RIGHT = 40, AROUND = 6;
        if (Mouse.Current is not { } mouse || Turned(mouse) == 0) return;
        var at = horizonBar.ToLocal(mouse.Position);
        var area = horizonBar.Rect;
        if (at.X < area.X - LEFT || at.X > area.Right + RIGHT || at.Y < area.Y - AROUND || at.Y > area.Top + AROUND) return;
        SetHorizon(SkyGradients.Horizon + Turned(mouse) * HORIZON_STEP);
    }

    void SetHorizon(float height)
    {
        SkyGradients.Horizon = RoundToHundredths(Math.Clamp(height, 0, HORIZON_MOST));
        changed = true;
    }

    static float RoundToHundredths(float share) => Maths.Round(100 * share) / 100;

    /// <summary>Takes presses on the strip, unless something lies over it.</summary>
    sealed class Taker : Component, IPointerDown
    {
        public SkyForge Forge;

        public void OnPointerDown(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) Forge.Press(e.Position);
        }
    }

    /// <summary>Moves the window by its upper edge, and remembers where it was left.</summary>
    public sealed class Grip : Component, IDrag, IEndDrag
    {
        const string PREF_X = "skyforge_x", PREF_Y = "skyforge_y";

        public UiObject Target;
        public Canvas Canvas;

        /// <summary>Puts the window where it was left, as far as that is still on the screen.</summary>
        public void PutBack()
        {
            var kept = new Vector2(Prefs.Float(PREF_X, Target.Place.X), Prefs.Float(PREF_Y, Target.Place.Y));
            MoveTo(float.IsFinite(kept.X + kept.Y) ? kept : Target.Place);
        }

        public void OnDrag(PointerEvent e) => MoveTo(Target.Place + e.Delta / Math.Max(Canvas.ScaleFactor, 0.01f));

        /// <summary>Moves the window. Its upper edge stays on the screen.</summary>
        void MoveTo(Vector2 at)
        {
            const float LEAST_SEEN = 32;
            Vector2 room = ((UiObject)Canvas.Object).Rect.Size;
            Target.Place = new(
                Math.Clamp(at.X, 0, Math.Max(0, room.X - Target.Size.X)),
                Math.Clamp(at.Y, -Math.Max(0, room.Y - LEAST_SEEN), 0));
        }

        public void OnEndDrag(PointerEvent e)
        {
            Prefs.Set(PREF_X, Target.Place.X);
            Prefs.Set(PREF_Y, Target.Place.Y);
            Prefs.Save();
        }
    }
}
