using System.Globalization;
using static Tarnwel.CheatIcons;

namespace Tarnwel;

/// <summary>Buttons that move a part in a turret's printer on its test stand, and the part's place in numbers.</summary>
public sealed class TurretFitPanel : StandPanel
{
    /// <summary>Side of a button, and the gap between two.</summary>
    const float SIZE = 30, GAP = 8;

    /// <summary>Height of the row of buttons, and its minimum distance from the screen's top.</summary>
    const float HEIGHT = 42, TOP = 52;

    /// <summary>Pixels by which a press moves the part in big steps.</summary>
    const float BIG = 5;
    const float TIP_W = 320;

    /// <summary>The plate with the numbers: its distance from the row's upper edge, its least width, its height and its margin.</summary>
    const float PLATE_DOWN = 52, PLATE_W = 440, PLATE_H = 46, PLATE_PAD = 16;

    static readonly Color PLATE = new(0.05f, 0.07f, 0.1f, 0.72f);

    TurretFit fit;
    UiObject plate;

    /// <summary>Shows the part's place in numbers.</summary>
    Label seat;

    /// <summary>The place that the plate shows; NaN before the first.</summary>
    Vector2 written = new(float.NaN);

    /// <summary>Whether a press moves the part by five pixels instead of one.</summary>
    bool bigStep;

    float Step => bigStep ? BIG : 1;

    public void Init(TurretFit stand)
    {
        fit = stand;
        Begin(TOP, TIP_W);
        var row = Row("fit", down: 0, new(6 * SIZE + 6 * GAP, HEIGHT));
        float x = 0;
        Add(row, ref x, Arrow(dir: 2), "Влево", () => fit.Nudge(-Step, 0));
        Add(row, ref x, Arrow(dir: 0), "Вправо", () => fit.Nudge(Step, 0));
        Add(row, ref x, Arrow(dir: 1), "Выше", () => fit.Nudge(0, Step));
        Add(row, ref x, Arrow(dir: 3), "Ниже", () => fit.Nudge(0, -Step));
        x += GAP;
        Add(row, ref x, CheatIcons.Ruler, "Шаг: пиксель или пятёрка", () => bigStep = !bigStep, () => bigStep);
        Add(row, ref x, Play, "Вернуть числа из кода", fit.Reset);

        plate = SettingsMenu.Panel(Rows, "seatplate", PLATE);
        SettingsMenu.At(plate, TOP_MIDDLE, TOP_MIDDLE, new(0, -PLATE_DOWN), new(PLATE_W, PLATE_H));
        seat = SettingsMenu.Pixel(plate, "", 28, ACCENT, TextAlign.Center, title: true);
        seat.Object.Name = "text";
        seat.Box.Stretch();
        Rows.Active = false;
    }

    void Add(UiObject row, ref float x, Action<UiObject, Color> icon, string tip, Action click, Func<bool> lit = null)
    {
        Button(row, x, SIZE, icon, click, lit, tip);
        x += SIZE + GAP;
    }

    void ReadArrows(Keyboard keys)
    {
        int Way(Key less, Key more) => (keys[more].Down ? 1 : 0) - (keys[less].Down ? 1 : 0);
        var move = new Vector2(Way(Key.Left, Key.Right), Way(Key.Down, Key.Up)) * Step;
        if (move != Vector2.Zero) fit.Nudge(move.X, move.Y);
    }

    protected override void OnFrame()
    {
        Rows.Active = fit.Lives() && fit.IsOpen;
        if (!Rows.Active) return;
        base.OnFrame();
        if (!GameInput.Blocked && GameInput.Keys is { } keys) ReadArrows(keys);
        if (written == TurretPart.Seat) return;
        written = TurretPart.Seat;
        seat.Text = string.Create(CultureInfo.InvariantCulture, $"вбок {written.X:0.#}   высота {written.Y:0.#}");
        plate.Size = new(Math.Max(PLATE_W, MathF.Ceiling(seat.PreferredWidth) + 2 * PLATE_PAD), PLATE_H);
    }
}
