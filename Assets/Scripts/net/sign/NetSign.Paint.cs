namespace Tarnwel;

// What each mode looks like over time. Every painter returns how much of the sign is visible, for the plate behind it.
public sealed partial class NetSign
{
    /// <summary>Seconds of one wave of the open invitation.</summary>
    const float CYCLE = 2.2f;

    /// <summary>Shares of a wave: from one arc to the next, and in which an arc appears.</summary>
    const float STEP = 0.16f, APPEAR = 0.08f;

    /// <summary>Share of a wave after which all arcs begin to go.</summary>
    const float HOLD = 0.78f;

    /// <summary>Seconds in which the sign makes room for a mark.</summary>
    const float WIDEN = 0.35f;

    /// <summary>Number of blinks, and seconds of half a blink.</summary>
    const int FLICKS = 5;
    const float FLICK = 0.09f;

    /// <summary>Seconds for which the sign stays after its blinks, and in which it fades.</summary>
    const float HANG = 3, FADE = 3;

    /// <summary>
    /// Seconds: BROKEN_LIFE for which a broken connection is shown, MARK_LIFE for a robot with its mark and for a signal that is
    /// full again.
    /// </summary>
    const float BROKEN_LIFE = 2 * FLICKS * FLICK + HANG + FADE, MARK_LIFE = WIDEN + BROKEN_LIFE;

    /// <summary>Seconds from bar to bar, for which all of them are lit, and for which they are dark.</summary>
    const float BAR_STEP = 0.1f, BAR_HOLD = 0.35f, BAR_DARK = 0.18f;

    static readonly Color YELLOW = new Color32(255, 210, 90);
    static Color WHITE => ReleaseMenu.MenuWhite;
    static Color ACCENT => ReleaseMenu.MenuAccent;
    static Color RED => ReleaseMenu.MenuRed;

    void Paint(Moment m, float dt)
    {
        foreach (var image in all) image.Enabled = false;
        MakeRoom(m, dt);
        if (SaveShot.TakingPicture || m is { Mode: Mode.Off, Level: FULL, Back: < 0, Paused: false }) return;
        Lay();
        float alpha = m.Mode switch
        {
            Mode.Waiting => PaintWaves(m.T),
            Mode.Joined => PaintMark(markRight ? headR : headL, ACCENT, m.T),
            Mode.Gone => PaintMark(cross, RED, m.T),
            Mode.Broken => PaintBroken(m.T),
            Mode.Mismatch => PaintMismatch(m.T),
            _ when m is { Paused: true, Level: > 0 } => PaintPause(),
            _ => m.Level < FULL ? PaintSignal(m.Level, m.T) : PaintRecovery(m.Back),
        };
        if (OnPlate) ShowPlate(alpha);
    }

    /// <summary>
    /// Widens the sign for what appears beside its picture, and narrows it again. Also chooses the side of the partner's mark.
    /// </summary>
    void MakeRoom(Moment m, float dt)
    {
        bool marked = m.Mode is Mode.Joined or Mode.Gone;
        if (marked && side == 0) side = OtherSide();
        if (marked) (markRight, markW) = (m.Mode == Mode.Joined && side > 0, SizeOf(m.Mode == Mode.Gone ? cross : headL).X);
        if (m.Mode == Mode.Mismatch) (markRight, markW) = (true, SizeOf(tray).X);
        wideK = Maths.Toward(wideK, marked || m.Mode == Mode.Mismatch && m.T >= SHIFT_AT ? 1 : 0, dt / WIDEN);
    }

    /// <summary>Side on which the partner is, seen from this player: −1 left, 1 right, also if either has no walker.</summary>
    static int OtherSide()
    {
        var (own, other) = (Seat.All[World.OwnSeat].Hero, Seat.All[1 - World.OwnSeat].Hero);
        return own.Lives() && other.Lives() && other.X < own.X ? -1 : 1;
    }

    /// <summary>Opacity, t seconds after the start, of what is shown for "life" seconds and fades in the last of them.</summary>
    static float Fading(float t, float life) => 1 - Ease.Smooth((t - (life - FADE)) / FADE);

    /// <summary>Whether the sign is dark: the second half of each blink.</summary>
    static bool BlinkedOff(float t)
    {
        int halves = (int)(t / FLICK);
        return halves < 2 * FLICKS && halves % 2 == 1;
    }

    float PaintWaves(float t)
    {
        float u = t % CYCLE / CYCLE, stays = 1 - Ease.Smooth((u - HOLD) / (1 - HOLD));
        for (int i = 0; i < wifi.Length; i++)
        {
            float age = u - STEP * i;
            Centre(wifi[i], Color.Lerp(WHITE, ACCENT, Ease.Smooth((age - APPEAR) / STEP)), Ease.Smooth(age / APPEAR) * stays);
        }
        return 1;
    }

    /// <summary>
    /// Shows a robot, which stands for this player, and a blinking mark at its side: the partner's head if he has come, a cross
    /// if he hasn't, or has left.
    /// </summary>
    float PaintMark(Image mark, Color color, float t)
    {
        float alpha = Fading(t, MARK_LIFE);
        Centre(robot, WHITE, alpha);
        Centre(eyes, WHITE, alpha);
        var slot = SlotOf(robot);
        float fromRight = Inset + (markRight ? 0 : slot.X + GAP);
        if (t >= WIDEN && !BlinkedOff(t - WIDEN)) Place(mark, fromRight, slot.Y, color, alpha);
        return alpha;
    }

    float PaintBroken(float t)
    {
        float alpha = Fading(t, BROKEN_LIFE);
        if (!BlinkedOff(t)) Centre(broken, RED, alpha);
        return alpha;
    }

    float PaintPause()
    {
        Centre(pause, WHITE, 1);
        return 1;
    }

    float PaintSignal(int level, float t)
    {
        if (level == 0)
        {
            if ((int)(t / FLICK) % 2 == 0) Centre(sigBase, RED, 1);
            return 1;
        }
        Centre(sigBase, WHITE, 1);
        float lit = BAR_STEP * level + BAR_HOLD, since = (float)(Now - levelSince) % (lit + BAR_DARK);
        if (since < lit) PaintBars(level, since, level == 2 ? YELLOW : RED, 1);
        return 1;
    }

    float PaintRecovery(float t)
    {
        float alpha = Fading(t, MARK_LIFE);
        Centre(sigBase, WHITE, alpha);
        PaintBars(FULL, t, ACCENT, alpha);
        return alpha;
    }

    /// <summary>Shows the bars of the signal's strength, one after another.</summary>
    /// <param name="t">Seconds since the first one appeared.</param>
    void PaintBars(int level, float t, Color color, float alpha)
    {
        for (int i = 0; i < Math.Min(level, (int)(t / BAR_STEP) + 1); i++) Centre(bars[i], color, alpha);
    }
}
