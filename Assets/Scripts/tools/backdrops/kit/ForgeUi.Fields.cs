using System.Globalization;

namespace Tarnwel;

/// <summary>Text fields and sliders.</summary>
public static partial class ForgeUi
{
    /// <summary>Units between a field's text and the field's right edge.</summary>
    const float FIELD_END = 10;

    /// <param name="onEnd">Called with the text when the typing ends; null for none.</param>
    /// <param name="padLeft">Units between the field's left edge and its text.</param>
    public static TextField Field(UiObject parent, string text, Vector2 at, Vector2 size, Action<string> onEnd, float padLeft)
    {
        var body = Rounded(parent, "field", BUTTON_RADIUS, INPUT);
        body.CatchesPointer = true;
        Top(body.Box, at, size);
        var ring = Rounded(body.Box, "ring", BUTTON_RADIUS, BORDER, Skin.Ring);
        ring.Box.Stretch();
        var label = Label(body.Box, text, 14, INK, TextAlign.Left);
        (label.Wraps, label.Rich) = (true, false);
        Fill(label.Box, padLeft, 0, FIELD_END, 0);
        Center(label);
        var field = body.Object.Add<TextField>();
        (field.Tinted, field.Label, field.CaretColor, field.SelectionColor) = (false, label, ACCENT, SELECTED_TEXT);
        field.SetSilently(text);
        if (onEnd != null) field.Ended += onEnd;
        var focus = body.Object.Add<FocusRing>();
        (focus.Input, focus.Ring) = (field, ring);
        return field;
    }

    public static Label Placeholder(TextField field, string text, float padLeft)
    {
        var label = Label(field.Box, text, 13, FAINT, TextAlign.Left);
        Fill(label.Box, padLeft, 0, FIELD_END, 0);
        Center(label);
        field.Placeholder = label;
        return label;
    }

    /// <summary>Adds a row with a name, a slider and its value. home: the value that a double click restores; null for none.</summary>
    public static Slider Slider(UiObject parent, string name, Vector2 at, float width, float min, float max, float value,
        out Label number, float? home = null)
    {
        const float HEIGHT = 26, NAME_W = 110, NUMBER_W = 46, TRACK_MARGIN = 5, HANDLE_W = 10;
        // Distances of the track from the row's left and right edges.
        const float TRACK_LEFT = 114, TRACK_RIGHT = 52;
        const int RADIUS = 3;
        var row = Box(parent, name, at, new(width, HEIGHT));
        Line(row, name, Vector2.Zero, NAME_W, HEIGHT, 13, INK);
        var shown = number = Label(row, "", 12, DIM, TextAlign.Right, Mono);
        SettingsMenu.At(shown, new(1, 0.5f), new(1, 0.5f), Vector2.Zero, new(NUMBER_W, HEIGHT));

        var body = new UiObject("slider", row);
        SettingsMenu.Fill(body, new(0, 0.5f), new(1, 0.5f), new(TRACK_LEFT, -8), new(-TRACK_RIGHT, 8));
        var back = Rounded(body, "back", RADIUS, BTN);
        back.CatchesPointer = true;
        Fill(back.Box, 0, TRACK_MARGIN, 0, TRACK_MARGIN);
        var handles = new UiObject("handles", body);
        handles.Stretch();
        var handle = Rounded(handles, "handle", RADIUS, ACCENT);
        handle.CatchesPointer = true;
        SettingsMenu.Fill(handle, Vector2.Zero, new(0, 1), new(-HANDLE_W / 2, 0), new(HANDLE_W / 2, 0));

        var slider = body.Add<Slider>();
        slider.Tinted = false;
        (slider.Handle, slider.TintedGraphic, slider.Min, slider.Max) = (handle.Box, handle, min, max);
        slider.SetSilently(value);
        Write(slider.Value);
        Center(shown);
        slider.Changed += Write;
        LightOnHover(handle, ACCENT_HOT);
        if (home is { } usual)
        {
            var reset = body.Add<SliderHome>();
            (reset.slider, reset.home) = (slider, usual);
        }
        body.Add<SliderWheel>().Slider = slider;
        body.Add<SliderRevert>().Slider = slider;
        return slider;

        void Write(float v) => shown.Text = v.ToString("0.00", CultureInfo.InvariantCulture);
    }

    /// <summary>Brightens the ring around a field while somebody types into it.</summary>
    public sealed class FocusRing : Component
    {
        public TextField Input;
        public Image Ring;

        protected override void OnFrame() => Ring.Color = Input.Focused ? ACCENT : BORDER;
    }

    public sealed class SliderWheel : Component, IScroll
    {
        /// <summary>Share of the slider's whole way for each notch of the wheel.</summary>
        const float STEP = 0.025f;

        public Slider Slider;

        public void OnScroll(PointerEvent e) => Slider.Value += STEP * (Slider.Max - Slider.Min) * Math.Sign(e.Wheel.Y);
    }

    public sealed class SliderHome : Component, IClick
    {
        public Slider slider;
        public float home;

        public void OnClick(PointerEvent e)
        {
            if (e.Button == PointerButton.Left && e.Clicks == 2) slider.Value = home;
        }
    }
}
