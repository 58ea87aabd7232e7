/*
 * Ties the window to height, shift, power and run, which OnFrame reads to move the drone. Changes
 * made by hand reach these fields through Hold; while the drone rehearses or flies by itself,
 * Rehearse and Follow write them, then call ShowSliders and Refresh. BuildUi has to come first,
 * since it makes the labels and sliders that the other methods use.
 */
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The stand's window in the lower left corner: three sliders, each with its value above it, and five buttons.
public sealed partial class FlameStand
{
    const int WINDOW_ORDER = 17;

    /// <summary>Width of the sliders and of the texts above them.</summary>
    const float WIDE = 330;

    static readonly Vector2 TOP_LEFT = new(0, 1);

    SceneObject window;
    Label heightLabel, shiftLabel, powerLabel;
    Slider heightSlider, shiftSlider, powerSlider;

    void BuildUi()
    {
        EnsureEventSystem();
        var canvas = Canvas.Make("FlameStandUi", WINDOW_ORDER, Object);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        window = canvas.Object;
        var box = Panel((UiObject)canvas.Object, "box", new(0.06f, 0.067f, 0.09f, 0.85f));
        At(box, Vector2.Zero, Vector2.Zero, new(16, 16), new(360, 212));

        heightLabel = MakeLabel(box, -8);
        heightSlider = MakeSlider(box, 0, MAX_HEIGHT, height, -30);
        shiftLabel = MakeLabel(box, -46);
        shiftSlider = MakeSlider(box, -MAX_SHIFT, MAX_SHIFT, shift, -68);
        powerLabel = MakeLabel(box, -84);
        powerSlider = MakeSlider(box, 0, 100, 100 * power, -106);
        // Attached only now that the sliders have their first values, so that building the window
        // doesn't set manual.
        heightSlider.Changed += value => Hold(() => height = value);
        shiftSlider.Changed += value => Hold(() => shift = value);
        // The slider counts in percent: 35 gives a power of 0.35. If run stayed at 0 or more,
        // Rehearse would overwrite that power in the next frame.
        powerSlider.Changed += value => Hold(() => (run, power) = (-1, value / 100));

        // With run at 0, OnFrame calls Rehearse, which sets the power and moves its slider.
        MakeButton(box, "Прогон", 12, -126, 120, () => Hold(() => (run, power) = (0, 0)));
        MakeButton(box, "Сесть слева", 12, -154, 108, () => Fly(heavy.GroundSpot(side: -1)));
        MakeButton(box, "На площадку", 126, -154, 104, () => Fly(heavy.PadSpot));
        MakeButton(box, "Сесть справа", 236, -154, 112, () => Fly(heavy.GroundSpot(side: 1)));
        MakeButton(box, "До дерева и обратно", 12, -182, 180, () => TreeTrip(World.I));
    }

    /// <summary>Makes a change, after which the drone is held where the sliders say, as soon as it doesn't fly by itself.</summary>
    void Hold(Action change)
    {
        change();
        manual = true;
        Refresh();
    }

    void Refresh()
    {
        heightLabel.Text = $"Высота над грунтом: {Maths.RoundInt(height)} пикс (площадка — {HeavyDrone.PAD_TOP})";
        shiftLabel.Text = $"Вбок от базы: {Maths.RoundInt(shift)} пикс";
        powerLabel.Text = $"Мощность: {Maths.RoundInt(100 * power)} % — {Doing()}";
    }

    string Doing()
    {
        // Comes before the power levels, so that late in a rehearsal this text wins at any power.
        if (run >= DroneJet.CUT_AT) return "сброс";
        // Upper limits other than 0 are excluded: a power of 0.2 is already "розжиг".
        return power switch
        {
            <= 0    => "выключен",
            < 0.2f  => "запуск",
            < 0.5f  => "розжиг",
            < 0.85f => "рабочий",
            _       => "полная",
        };
    }

    /// <summary>
    /// If Changed were raised here, Hold would set manual, and the power slider's handler would end
    /// the rehearsal.
    /// </summary>
    void ShowSliders()
    {
        heightSlider.SetSilently(height);
        shiftSlider.SetSilently(shift);
        powerSlider.SetSilently(100 * power);
    }

    static Label MakeLabel(UiObject parent, float y)
    {
        var label = PlainText(parent, "", 13, TEXT, TextAlign.Left);
        At(label, TOP_LEFT, TOP_LEFT, new(12, y), new(WIDE, 18));
        return label;
    }

    static Slider MakeSlider(UiObject parent, float min, float max, float value, float y)
    {
        var slider = PlainSlider(parent, min, max, value);
        At(slider, TOP_LEFT, TOP_LEFT, new(12, y), new(WIDE, 16));
        return slider;
    }

    /// <summary>
    /// y counts from the box's upper edge: the lowest button, at −182 and 22 high, ends at −204 in
    /// a box of 212.
    /// </summary>
    static void MakeButton(UiObject parent, string text, float x, float y, float width, Action onClick)
    {
        var button = Panel(parent, "button", PANEL2);
        At(button, TOP_LEFT, TOP_LEFT, new(x, y), new(width, 22));
        button.Add<Button>().Clicked += onClick;
        Fill(PlainText(button, text, 13, TEXT, TextAlign.Center), Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
    }
}
