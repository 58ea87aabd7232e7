namespace Tarnwel;

// How the widgets fly in, fade and blink, and how the padlock shakes.
public partial class AssemblyScreen
{
    /// <summary>Seconds in which an arrow flies in when the screen opens, and interface units that it flies.</summary>
    const float ARROW_IN = 0.34f, ARROW_FLY = 46;

    /// <summary>Seconds from one row's arrows to the next row's.</summary>
    const float ARROW_LAG = 0.06f;

    /// <summary>Seconds in which an arrow appears or goes while the screen is open.</summary>
    const float ARROW_SHOW = 0.14f;

    /// <summary>Seconds by which the button that finishes comes later than the first row.</summary>
    const float DONE_LAG = 0.12f;

    /// <summary>Opacity of a row's arrows on plates, and of the button that finishes, while they aren't selected.</summary>
    const float DIM = 0.2f;

    /// <summary>The selected row's arrows without a plate move out by a texel for BEAT seconds, then back for as long.</summary>
    const float BEAT = 0.4f;

    /// <summary>Seconds of a blink, and the share of it in which the arrow goes dark. It comes back in the second half.</summary>
    const float BLINK_TIME = 0.45f, BLINK_OUT = 0.38f;

    /// <summary>Seconds in which the button's tick turns into a padlock.</summary>
    const float LOCK_FADE = 0.22f;

    /// <summary>Seconds for which the padlock shakes when it refuses.</summary>
    const float REFUSE_TIME = 0.42f;

    /// <summary>Texels by which the padlock moves aside at first, and how often it shakes to both sides.</summary>
    const int REFUSE_NUDGE = 2, REFUSE_SHAKES = 3;

    /// <summary>Units from DoneY down to the tick and the padlock.</summary>
    const float MARK_DROP = 44;

    /// <summary>Units by which the tick stands further right than the padlock.</summary>
    const float TICK_OFF = 4;

    /// <summary>Place of tick and padlock from DoneY on a split screen, whose half would cut them off below the button.</summary>
    static readonly Vector2 MARK_ASIDE = new(44, -8);

    /// <summary>Seconds on the clock of an effect that is long over.</summary>
    const float LONG_AGO = 99;

    /// <summary>openT: seconds since the rows were shown. refuseT: seconds since finishing was refused.</summary>
    float openT, refuseT = LONG_AGO;

    /// <summary>How far the padlock has replaced the tick, from 0 to 1.</summary>
    float lockK;

    /// <summary>How far a widget has flown in, from 0 to 1, t seconds after it set off.</summary>
    static float FlyIn(float t)
    {
        float left = 1 - Maths.Clamp01(t / ARROW_IN);
        return 1 - left * left * left;
    }

    void FlyArrows()
    {
        float dt = RealClock.Dt;
        openT += dt;
        refuseT += dt;
        if (doneArrow != null) FlyDone(dt);
        for (int i = 0; i < arrows.Count; i++) Fly(arrows[i], row: i / 2, dt);
    }

    void Fly(Arrow arrow, int row, float dt)
    {
        bool selected = row == Row;
        float flown = FlyIn(openT - ARROW_LAG * row), target = arrow.Wanted ? 1 : 0;
        float beat = arrow.Bare && selected && openT % (2 * BEAT) > BEAT ? TEXEL : 0;
        arrow.Box.Place = arrow.Home + new Vector2(arrow.Side * (ARROW_FLY * (1 - flown) + beat), 0);
        arrow.Shown = arrow.Shown < 0 ? target : Maths.Toward(arrow.Shown, target, dt / ARROW_SHOW);
        arrow.Blink = Math.Max(0, arrow.Blink - dt);
        arrow.Group.Alpha = Ease.Smooth(arrow.Shown) * BlinkLight(arrow) * flown * (selected || arrow.Bare ? 1 : DIM);
        arrow.Group.CatchesPointer = arrow.Wanted;
    }

    void FlyDone(float dt)
    {
        bool selected = Row >= RowCount;
        float flown = FlyIn(openT - DONE_LAG), alpha = flown * (selected ? 1 : DIM);
        doneArrow.Box.Place = new(0, DoneY - NUDGE_Y - ARROW_FLY * (1 - flown));
        doneArrow.Group.Alpha = alpha;
        Light(doneArrow, selected);

        lockK = Maths.Toward(lockK, CanFinish ? 0 : 1, dt / LOCK_FADE);
        float locked = Ease.Smooth(lockK);
        doneTag.Color = TICK.WithAlpha(alpha * (1 - locked));
        doneLock.Color = Color.White.WithAlpha(alpha * locked);
        var mark = new Vector2(0, DoneY) + (halved ? MARK_ASIDE : new(0, -MARK_DROP));
        doneTag.Box.Place = mark + new Vector2(TICK_OFF, 0);
        doneLock.Box.Place = mark + new Vector2(TEXEL * RefuseNudge, 0);
    }

    /// <summary>Texels by which the shaking padlock is off its place.</summary>
    protected float RefuseNudge
    {
        get
        {
            if (refuseT >= REFUSE_TIME) return 0;
            float passed = refuseT / REFUSE_TIME, left = 1 - passed;
            return Maths.Round(REFUSE_NUDGE * left * left * Maths.Sin(2 * REFUSE_SHAKES * Maths.PI * passed));
        }
    }

    /// <summary>
    /// Makes an arrow go dark and come back. If it is blinking already, the new blink begins at the same brightness.
    /// </summary>
    void Blink(int row, int dir)
    {
        if (row < 0 || row >= RowCount) return;
        var arrow = arrows[2 * row + (dir > 0 ? 1 : 0)];
        float begun = arrow.Blink > 0 ? BLINK_OUT * Unsmooth(1 - BlinkLight(arrow)) : 0;
        arrow.Blink = (1 - begun) * BLINK_TIME;
    }

    /// <summary>The inverse of Ease.Smooth: returns the x from 0 to 1 for which Ease.Smooth(x) is the given value.</summary>
    static float Unsmooth(float smooth) => 0.5f - Maths.Sin(Maths.Asin(1 - 2 * smooth) / 3);

    /// <summary>Brightness of a blinking arrow, from 0 to 1.</summary>
    static float BlinkLight(Arrow arrow)
    {
        if (arrow.Blink <= 0) return 1;
        float passed = 1 - Maths.Clamp01(arrow.Blink / BLINK_TIME);
        float goneOut = Ease.Smooth(passed / BLINK_OUT), comeBack = Ease.Smooth((passed - 0.5f) * 2);
        return 1 - (1 - comeBack) * goneOut;
    }
}
