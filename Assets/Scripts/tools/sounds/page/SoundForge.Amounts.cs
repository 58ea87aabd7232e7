using System.Globalization;

namespace Tarnwel;

// Loudness, hearing distance and rate of a sound, at the right end of its row.
public sealed partial class SoundForge
{
    /// <summary>Change by one press of a button.</summary>
    const int STEP = 10;

    /// <summary>Strokes per second, times ten, for a sound that had none.</summary>
    const int PULSE_DEFAULT = 100;

    /// <summary>A number that a row's control shows and changes.</summary>
    sealed record NumberBinding(string Owner, Func<int> Get, Action<int> Set, Action Repaint);

    /// <summary>Returns where the next control to the left ends.</summary>
    float VolumeControl(UiObject row, Entry e)
    {
        var amount = new NumberBinding("volume:" + e.id, () => VolSet(e), n => SetVolume(e, n), () => PaintVolume(e));
        rows[e.id].Volume = AmountControl(row, amount, 0, 40, ICON_VOLUME, "громкость");
        PaintVolume(e);
        return -116;
    }

    float ReachControl(UiObject row, Entry e, float x)
    {
        var amount = new NumberBinding("reach:" + e.id, () => ReachSet(e), n => SetReach(e, n), () => PaintReach(e));
        var field = AmountControl(row, amount, x + 4, 54, ICON_REACH, "расстояние");
        SettingsMenu.Fill(field.Label, Vector2.Zero, Vector2.One, new(8, 0), new(-18, 0));
        var percent = Put(Ink(field.Box, ICON_PERCENT, 9, SettingsMenu.MUTED), RIGHT, -3, 0, 10, 14);
        (rows[e.id].Reach, rows[e.id].ReachMark) = (field, percent);
        PaintReach(e);
        return x - 126;
    }

    float PulseControl(UiObject row, Entry e, float x)
    {
        var amount = new NumberBinding("pulse:" + e.id, () => PulseSet(e), n => SetPulse(e, n), () => PaintPulse(e));
        rows[e.id].Pulse = AmountControl(row, amount, x + 4, 40, ICON_RATE, tip: null, hold: true);
        PaintPulse(e);
        return x - 112;
    }

    /// <summary>
    /// Adds a plus, a number, a minus and a sign, from right to left. The wheel steps by one, the buttons by ten.
    /// </summary>
    /// <param name="hold">The buttons go on stepping while they are held.</param>
    TextField AmountControl(UiObject row, NumberBinding amount, float x, float width, string sign, string tip, bool hold = false)
    {
        void Step(int by) => amount.Set(amount.Get() + by);
        var field = SettingsMenu.NumberInput(row, "", 11);
        field.Label.Align = TextAlign.Center;
        field.Ended += text =>
        {
            bool whole = int.TryParse(text.Trim().TrimEnd('%'), CultureInfo.InvariantCulture, out int number);
            if (whole) amount.Set(number);
            else amount.Repaint();
        };
        UiObject[] parts = [StepButton(ICON_PLUS, STEP), field.Box, StepButton(ICON_MINUS, -STEP)];
        float[] widths = [18, width, 18];
        float at = x - 12;
        for (int i = 0; i < parts.Length; i++)
        {
            Put(parts[i], TOP_RIGHT, at, -5, widths[i], 16);
            parts[i].Add<WheelStep>().Init(Step, amount.Owner);
            Tip(parts[i], tip);
            at -= widths[i] + 2;
        }
        Put(Ink(row, sign, 11, SettingsMenu.MUTED), TOP_RIGHT, at, -5, 18, 16).Align = TextAlign.Right;
        return field;

        UiObject StepButton(string icon, int by)
        {
            var button = IconButton(row, icon, 11, hold ? null : () => Step(by));
            if (hold) button.Add<HoldRepeat>().step = () => Step(by);
            return button;
        }
    }

    /// <summary>Notes the value that was decided for a sound. The usual value needs no entry.</summary>
    static void Decide(Dictionary<string, int> amounts, Entry e, int value, int usual)
    {
        if (value == usual) amounts.Remove(e.id);
        else amounts[e.id] = value;
    }

    void SetVolume(Entry e, int pct)
    {
        Decide(volumes, e, Math.Clamp(pct, VOL_MIN, VOL_MAX), PERCENT);
        PaintVolume(e);
        if (playing != null && Split(playing).id == e.id) voiceGain.Gain = VolSet(e) / 100f;
        Save();
    }

    void SetReach(Entry e, int pct)
    {
        Decide(reaches, e, Math.Clamp(pct, REACH_MIN, REACH_MAX), ReachOwn(e));
        PaintReach(e);
        Save();
    }

    void SetPulse(Entry e, int tenths)
    {
        Decide(pulses, e, Math.Clamp(tenths, PULSE_MIN, PULSE_MAX), e.ownPulse);
        PaintPulse(e);
        Save();
    }

    void TogglePulse(Entry e)
    {
        int usual = PulseApplied(e) is > 0 and var shipped ? shipped : PULSE_DEFAULT;
        Decide(pulses, e, PulseSet(e) < 1 ? usual : 0, e.ownPulse);
        if (playing != null && Split(playing).id == e.id) Stop();
        SaveLayout();
    }

    void PaintVolume(Entry e) => PaintAmount(RowOf(e)?.Volume, VolSet(e), VolPending(e), usual: VolSet(e) == PERCENT);

    void PaintReach(Entry e)
    {
        if (RowOf(e) is not { } row) return;
        PaintAmount(row.Reach, ReachSet(e), ReachPending(e), usual: ReachSet(e) == PERCENT);
        bool plain = !ReachPending(e) && ReachSet(e) == PERCENT;
        if (row.ReachMark.Lives()) row.ReachMark.Color = plain ? SettingsMenu.MUTED : Color.Black;
    }

    void PaintPulse(Entry e) => PaintAmount(RowOf(e)?.Pulse, PulseSet(e), PulsePending(e), usual: false);

    static void PaintAmount(TextField field, int value, bool pending, bool usual)
    {
        if (!field.Lives()) return;
        field.SetSilently(value.ToString(CultureInfo.InvariantCulture));
        field.Box.Get<Image>().Color = pending ? MARK_PENDING : usual ? SettingsMenu.PANEL2 : MARK_APPLIED;
        field.Label.Color = pending || !usual ? Color.Black : SettingsMenu.TEXT;
    }

    void PaintPulseButton(Entry e)
    {
        if (RowOf(e) is { } row) PaintSwitch(row.PulseButton, PulseSet(e) > 0);
    }
}
