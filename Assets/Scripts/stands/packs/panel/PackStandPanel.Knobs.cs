/*
 * Builds a slider for each name in KNOBS and ties it to its setting by reflection. A dragged value
 * goes through SetKnob, which rounds it, stores it in the game's settings and repaints the row.
 * ShowKnob also runs each frame while the stand is open, so a setting that was changed elsewhere
 * moves its slider too. The two buttons in the window's head copy the numbers or, after a
 * question, bring back the defaults.
 */
using System.Globalization;
using System.Reflection;
using static Tarnwel.CheatIcons;

namespace Tarnwel;

// Sliders for the grains' physics, which the grains obey at once.
public sealed partial class PackStandPanel
{
    /// <summary>Height of a slider's row, width of the window, and its height without the rows.</summary>
    const float KNOB_ROW = 24, KNOB_W = 470, KNOB_HEAD = 38;

    /// <summary>Distance of the windows from the screen's edges.</summary>
    const float WINDOW_EDGE = 12;
    const string UNDO_GLYPH = "\uE148";

    static readonly Vector2 TOP_LEFT = new(0, 1);

    /// <summary>Fields of PackCfg, the backpack's settings, that get a slider.</summary>
    static readonly string[] KNOBS = ["friction", "round", "scatter", "wallFriction", "bounce"];

    sealed class Knob
    {
        public FieldInfo Field;
        public ParamAttribute Param;
        public Slider Slider;
        public Label Value;

        /// <summary>The setting's value in the code.</summary>
        public float Default => (float)Field.GetValue(SettingsMenu.Defaults.pack);

        /// <summary>The number that stands beside the slider now, and whether in amber; NaN before the first.</summary>
        public (float Value, bool Amber) Shown = (float.NaN, false);

        /// <summary>
        /// Reads and writes the live setting, with no copy in the knob. The settings object must be
        /// a class: of a struct, SetValue would change only a boxed copy.
        /// </summary>
        public float Now
        {
            get => (float)Field.GetValue(GameConfig.I.pack);
            set => Field.SetValue(GameConfig.I.pack, value);
        }

        /// <summary>Whether the setting differs from the code.</summary>
        public bool Changed => !Maths.Near(Now, Default);
        /// <summary>
        /// Both the copied text and the reset question join knobs through this. The invariant
        /// culture keeps a decimal point, as a decimal comma would blend with the commas between
        /// the knobs.
        /// </summary>
        public override string ToString() => Param.Title + " " + Now.ToString("0.00", CultureInfo.InvariantCulture);
    }

    readonly List<Knob> knobs = [];
    UiObject knobPanel;

    void BuildKnobs(SettingsMenu menu)
    {
        // Rows start 30 pixels below the top, so five of them end at 30 + 5 * 24 = 150 of the 158
        // pixels, which leaves 8 below the last.
        knobPanel = Window("packKnobs", new(0.5f, 0), new(0, WINDOW_EDGE), new(KNOB_W, KNOB_ROW * KNOBS.Length + KNOB_HEAD));
        Write(knobPanel, "Физика зёрен — крутится на лету", ACCENT, 10, -6, 300, 18);
        Tool(Copy, "Скопировать числа — и вставить в разговор", CopyKnobs, -29);
        Tool(Defaults, "Вернуть числа из кода", AskResetKnobs, -8);
        for (int i = 0; i < KNOBS.Length; i++)
        {
            // A name in KNOBS must be that of a public float field with a ParamAttribute.
            // Otherwise building the panel fails here or just below, or the cast in Knob does.
            var field = typeof(GameConfig.PackCfg).GetField(KNOBS[i]);
            var param = field.GetCustomAttribute<ParamAttribute>();
            var knob = new Knob { Field = field, Param = param };
            float y = -30 - KNOB_ROW * i;
            Write(knobPanel, knob.Param.Title, MUTED, 10, y, 170, KNOB_ROW);
            knob.Slider = menu.MakeSlider(knobPanel, knob.Param.Min, knob.Param.Max, knob.Now, tall: 0.5f);
            SettingsMenu.At(knob.Slider, TOP_LEFT, LEFT, new(185, y - KNOB_ROW / 2), new(210, 16));
            knob.Slider.Changed += value => SetKnob(knob, value);
            // Writes the setting directly and not through SetKnob, so a value that lies between
            // two steps comes back unrounded.
            knob.Slider.Object.Get<SliderRevert>().Exactly(() => knob.Now, value => knob.Now = value);
            SettingsMenu.ResetOnDoubleClick(knob.Slider, () => SetKnob(knob, knob.Default));
            knob.Value = Write(knobPanel, "", MUTED, 405, y, 60, KNOB_ROW);
            knobs.Add(knob);
        }
    }

    static Label Write(UiObject window, string text, Color color, float x, float y, float width, float height)
    {
        var label = SettingsMenu.Pixel(window, text, 14, color, TextAlign.Left);
        SettingsMenu.At(label, TOP_LEFT, TOP_LEFT, new(x, y), new(width, height));
        return label;
    }

    /// <summary>Adds a button to the window's head, with its right edge x pixels from the window's: below 0.</summary>
    void Tool(Action<UiObject, Color> icon, string tip, Action click, float x)
    {
        var button = CheatIcons.Button(knobPanel, Vector2.Zero, SIZE, icon, click, static () => false, tip, ShowTip);
        SettingsMenu.At(button, Vector2.One, Vector2.One, new(x, -5), new(SIZE));
    }

    void SetKnob(Knob knob, float value)
    {
        // Keeps the division below from dividing by zero when a setting has no step.
        float step = Math.Max(knob.Param.Step, 0.0001f);
        // With a step of 0.05, 0.37 becomes 7.4 steps, then 7, then 0.35. Clamping comes last
        // because rounding can pass a limit that isn't a multiple of the step.
        knob.Now = Math.Clamp(Maths.Round(value / step) * step, knob.Param.Min, knob.Param.Max);
        ShowKnob(knob);
    }

    static void ShowKnob(Knob knob)
    {
        // Set silently, because through Changed the value would return to SetKnob and be rounded.
        if (knob.Slider.Value != knob.Now) knob.Slider.SetSilently(knob.Now);
        // Spares the text and colours a repaint on frames without a change. NaN equals nothing, so
        // the first call gets past this.
        if (knob.Shown == (knob.Now, knob.Changed)) return;
        knob.Shown = (knob.Now, knob.Changed);
        knob.Value.Text = knob.Now.ToString("0.00", CultureInfo.InvariantCulture);
        knob.Value.Color = knob.Changed ? FULL : MUTED;
        SettingsMenu.PaintKnob(knob.Slider, knob.Changed);
    }

    void CopyKnobs()
    {
        string text = string.Join(", ", knobs);
        Desktop.Clipboard = text;
        ShowTip("Скопировано: " + text);
    }

    void AskResetKnobs()
    {
        // Lists just the settings that would be lost; if there are none, no question is asked.
        string changed = string.Join(", ", knobs.Where(static knob => knob.Changed));
        if (changed == "") return;
        World.I.Menu.Ask("Вернуть числа из кода?",
            $"Ползунки физики встанут на числа из кода. Сейчас: {changed}. Если они не сохранены, пропадут.",
            "Вернуть", UNDO_GLYPH, SettingsMenu.Tone.Warn, ResetKnobs);
    }

    void ResetKnobs()
    {
        foreach (var knob in knobs) SetKnob(knob, knob.Default);
    }
}
