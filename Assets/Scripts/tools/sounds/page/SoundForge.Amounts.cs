using System.Globalization;

namespace Tarnwel;

// Controls at the right end of a sound's row: loudness, hearing distance and, for a pulse, which repeats one clip evenly, its
// strokes per second.
public sealed partial class SoundForge
{
    /// <summary>Change by one press of a button: percent, or tenths of a stroke per second.</summary>
    const int STEP = 10;

    /// <summary>Strokes per second, times ten, for a sound that becomes a pulse.</summary>
    const int PULSE_DEFAULT = 100;

    /// <summary>Width that a control needs besides its number's: two buttons, an icon and the gaps.</summary>
    const float BESIDE_NUMBER = 72;

    /// <summary>A number that a row's control shows and changes.</summary>
    /// <param name="Owner">Any name; with one, the wheel acts only after the pointer has rested on the control.</param>
    sealed record NumberBinding(string Owner, Func<int> Get, Action<int> Set, Action Repaint);

    /// <summary>Adds the control for the loudness; returns the x at which the next control to the left ends.</summary>
    float VolumeControl(UiObject row, Entry sound)
    {
        const float X = -4, WIDTH = 40;
        void Set(int percent) => SetVolume(sound, percent);
        var amount = new NumberBinding("volume:" + sound.id, () => VolSet(sound), Set, () => PaintVolume(sound));
        rows[sound.id].Volume = AddAmountControl(row, amount, X, WIDTH, ICON_VOLUME, "громкость");
        PaintVolume(sound);
        return X - WIDTH - BESIDE_NUMBER;
    }

    /// <summary>Adds the control for the hearing distance; returns the x at which the next control ends.</summary>
    float ReachControl(UiObject row, Entry sound, float x)
    {
        const float WIDTH = 54;
        void Set(int percent) => SetReach(sound, percent);
        var amount = new NumberBinding("reach:" + sound.id, () => ReachSet(sound), Set, () => PaintReach(sound));
        var field = AddAmountControl(row, amount, x, WIDTH, ICON_REACH, "расстояние");
        SettingsMenu.Fill(field.Label, Vector2.Zero, Vector2.One, new(8, 0), new(-18, 0));
        var percent = Put(AddIcon(field.Box, ICON_PERCENT, size: 9, SettingsMenu.MUTED), RIGHT, x: -3, y: 0, w: 10, h: 14);
        (rows[sound.id].Reach, rows[sound.id].ReachMark) = (field, percent);
        PaintReach(sound);
        return x - WIDTH - BESIDE_NUMBER;
    }

    /// <summary>Adds the control for the strokes per second; returns the x at which the next control ends.</summary>
    float PulseControl(UiObject row, Entry sound, float x)
    {
        const float WIDTH = 40;
        void Set(int tenths) => SetPulse(sound, tenths);
        var amount = new NumberBinding("pulse:" + sound.id, () => PulseSet(sound), Set, () => PaintPulse(sound));
        rows[sound.id].Pulse = AddAmountControl(row, amount, x, WIDTH, ICON_RATE, tip: null, hold: true);
        PaintPulse(sound);
        return x - WIDTH - BESIDE_NUMBER;
    }

    /// <summary>
    /// Adds a plus, a number, a minus and the icon "sign", from right to left. The wheel steps by one, the buttons by ten.
    /// </summary>
    /// <param name="hold">The buttons go on stepping while they are held.</param>
    TextField AddAmountControl(UiObject row, NumberBinding amount, float x, float width, string sign, string tip, bool hold = false)
    {
        void Step(int by) => amount.Set(amount.Get() + by);
        var field = SettingsMenu.NumberInput(row, text: "", size: 11);
        field.Label.Align = TextAlign.Center;
        field.Ended += text =>
        {
            bool whole = int.TryParse(text.Trim().TrimEnd('%'), CultureInfo.InvariantCulture, out int number);
            if (whole) amount.Set(number);
            else amount.Repaint();
        };
        UiObject[] parts = [StepButton(ICON_PLUS, STEP), field.Box, StepButton(ICON_MINUS, -STEP)];
        float[] widths = [18, width, 18];
        float at = x - 8;
        for (int i = 0; i < parts.Length; i++)
        {
            Put(parts[i], TOP_RIGHT, at, y: -5, widths[i], h: 16);
            parts[i].Add<WheelStep>().Init(Step, amount.Owner);
            Tip(parts[i], tip);
            at -= widths[i] + 2;
        }
        Put(AddIcon(row, sign, size: 11, SettingsMenu.MUTED), TOP_RIGHT, at, y: -5, w: 18, h: 16).Align = TextAlign.Right;
        return field;

        UiObject StepButton(string icon, int by)
        {
            var button = IconButton(row, icon, size: 11, hold ? null : () => Step(by));
            if (hold) button.Add<HoldRepeat>().step = () => Step(by);
            return button;
        }
    }

    /// <summary>Notes the value that was decided for a sound. The usual value needs no entry.</summary>
    static void Decide(Dictionary<string, int> amounts, Entry sound, int value, int usual)
    {
        if (value == usual) amounts.Remove(sound.id);
        else amounts[sound.id] = value;
    }

    void SetVolume(Entry sound, int pct)
    {
        float before = VolSet(sound);
        Decide(volumes, sound, Math.Clamp(pct, VOL_MIN, VOL_MAX), USUAL_PERCENT);
        PaintVolume(sound);
        if (Plays(sound))
        {
            // Scaled, not set: for a piece that isn't cut yet, the gain also matches it to finished clips.
            voiceGain.Gain *= VolSet(sound) / before;
            if (pulsePlay.Active) RenderNow(playing);
        }
        Save();
    }

    void SetReach(Entry sound, int pct)
    {
        Decide(reaches, sound, Math.Clamp(pct, REACH_MIN, REACH_MAX), DefaultReach(sound));
        PaintReach(sound);
        Save();
    }

    void SetPulse(Entry sound, int tenths)
    {
        Decide(pulses, sound, Math.Clamp(tenths, PULSE_MIN, PULSE_MAX), sound.ownPulse);
        PaintPulse(sound);
        Save();
    }

    void TogglePulse(Entry sound)
    {
        int rate = PulseApplied(sound) is > 0 and var shipped ? shipped : PULSE_DEFAULT;
        Decide(pulses, sound, PulseSet(sound) < 1 ? rate : 0, sound.ownPulse);
        if (Plays(sound)) Stop();
        SaveAndRebuild();
    }

    void PaintVolume(Entry sound)
    {
        int percent = VolSet(sound);
        PaintAmount(RowOf(sound)?.Volume, percent, VolPending(sound), usual: percent == USUAL_PERCENT);
    }

    void PaintReach(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        PaintAmount(row.Reach, ReachSet(sound), ReachPending(sound), usual: ReachSet(sound) == USUAL_PERCENT);
        bool plain = !ReachPending(sound) && ReachSet(sound) == USUAL_PERCENT;
        if (row.ReachMark.Lives()) row.ReachMark.Color = plain ? SettingsMenu.MUTED : Color.Black;
    }

    void PaintPulse(Entry sound) => PaintAmount(RowOf(sound)?.Pulse, PulseSet(sound), PulsePending(sound), usual: false);

    /// <param name="pending">Whether the value was decided here, but the game doesn't ship it yet.</param>
    /// <param name="usual">Whether it is the usual value, 100 percent. No number of strokes is usual.</param>
    static void PaintAmount(TextField field, int value, bool pending, bool usual)
    {
        if (!field.Lives()) return;
        field.SetSilently(value.ToString(CultureInfo.InvariantCulture));
        field.Box.Get<Image>().Color = pending ? MARK_PENDING : usual ? SettingsMenu.PANEL2 : MARK_APPLIED;
        field.Label.Color = pending || !usual ? Color.Black : SettingsMenu.TEXT;
    }

    void PaintPulseButton(Entry sound)
    {
        if (RowOf(sound) is { } row) PaintSwitch(row.PulseButton, PulseSet(sound) > 0);
    }
}
