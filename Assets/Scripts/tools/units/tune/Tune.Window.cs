using System.Globalization;

namespace Tarnwel;

// The window at the right of the screen.
public sealed partial class Tune
{
    /// <summary>
    /// Height of the screen in the window's units, in which all sizes here are given. On a lower screen a unit is a pixel.
    /// </summary>
    const float SCREEN_H = 1080;

    /// <summary>Width of the window, and its distances from the screen's right edge and top.</summary>
    const float WIDTH = 320, EDGE = 16, TOP = 110;

    /// <summary>
    /// Margin in the window, height of a button, the distance to the next row, and the gap between two in a row.
    /// </summary>
    const float PAD = 10, ROW_H = 26, ROW = 30, GAP = 6;

    /// <summary>Distance from the window's top to its first row, below the title.</summary>
    const float HEAD = 28;

    /// <summary>Widths of a full row, and of one of the two buttons that share a row.</summary>
    const float INNER = WIDTH - 2 * PAD, HALF = (INNER - GAP) / 2;

    /// <summary>The smaller step, in pixels or degrees.</summary>
    const float FINE = 0.5f;

    /// <summary>Steps of a point's width and height, as shares of the drawn size, and the least size.</summary>
    const float SIZE_STEP = 0.05f, SIZE_FINE = 0.01f, LEAST_SIZE = 0.05f;

    /// <summary>Pixels or degrees of one click: 1 or 0.5.</summary>
    [Lasting(Because.TOOL)] static float step = 1;

    protected override void OnOverlay()
    {
        MouseOver = false;
        // The settings take the whole screen, and this window would lie on their rows.
        if (World.I.Alive() is { SettingsOpen: true }) return;
        float scale = Math.Max(1, Display.Height / SCREEN_H), left = Display.Width / scale - WIDTH - EDGE, x = left + PAD;
        Overlay.View = Matrix4x4.CreateScale(scale, scale, 1);
        // A row for each point, and room for the rows that Edit adds below them.
        var box = new Rect(left, TOP, WIDTH, (keys.Count + 8) * ROW + 90);
        MouseOver = box.Contains(Overlay.Pointer);
        Overlay.Box(box);
        Overlay.Text(new(x, TOP + 5, INNER, ROW), "Ручная настройка: " + Target, align: TextAlign.TopCenter);
        for (int i = 0; i < keys.Count; i++)
            if (Overlay.Button(new(x, TOP + HEAD + ROW * i, INNER, ROW_H), Line(i))) selected = i;

        float y = TOP + HEAD + ROW * keys.Count;
        if (keys.Count == 0) Overlay.Text(new(x, y, INNER, ROW), "точек пока нет — объект не на экране");
        else Edit(x, y);
        Overlay.View = Matrix4x4.Identity;
    }

    static string Line(int i)
    {
        var (x, y, a, w, h) = Now(keys[i]);
        return string.Format(CultureInfo.InvariantCulture, "{0}{1}  x {2:0.#} y {3:0.#} ∠{4:0.#}° ↔{5:0.##} ↕{6:0.##}",
            i == selected ? "▶ " : "   ", keys[i], x, y, a, w, h);
    }

    static void Edit(float x, float y)
    {
        selected = Math.Clamp(selected, 0, keys.Count - 1);
        string key = keys[selected];
        var (px, py, a, w, h) = Now(key);
        float size = step >= 1 ? SIZE_STEP : SIZE_FINE;
        px = Pair(x, y, "← x", "x →", px, step);
        py = Pair(x, y + ROW, "↓ y", "y ↑", py, step);
        a = Pair(x, y + 2 * ROW, "угол −", "угол +", a, step);
        w = Math.Max(LEAST_SIZE, Pair(x, y + 3 * ROW, "уже", "шире", w, size));
        h = Math.Max(LEAST_SIZE, Pair(x, y + 4 * ROW, "ниже", "выше", h, size));
        values[key] = new(px, py, a, w, h);

        if (Half(x, y + 5 * ROW, side: 0, step >= 1 ? "шаг 1 (размер 0,05)" : "шаг 0,5 (размер 0,01)")) step = step < 1 ? 1 : FINE;
        if (Half(x, y + 5 * ROW, side: 1, "сброс точки")) values[key] = defaults[key];
        if (Half(x, y + 6 * ROW, side: 0, "Сбросить все"))
        {
            values.Clear();
            note = "все точки — заводские (сохранить, чтобы записать)";
        }
        if (Half(x, y + 6 * ROW, side: 1, "Сохранить")) Save();
        if (note != "") Overlay.Text(new(x, y + 7 * ROW, INNER, 2 * ROW), note);
    }

    static bool Half(float x, float y, int side, string text) => Overlay.Button(HalfOf(x, y, side), text);
    static Rect HalfOf(float x, float y, int side) => new(x + side * (HALF + GAP), y, HALF, ROW_H);

    /// <summary>Two buttons that change a number. Turning the wheel up over them raises it.</summary>
    static float Pair(float x, float y, string minus, string plus, float v, float by)
    {
        var at = Overlay.Pointer;
        if (Overlay.Wheel != 0 && (HalfOf(x, y, side: 0).Contains(at) || HalfOf(x, y, side: 1).Contains(at)))
        {
            // Overlay.Wheel is negative when the wheel is turned up.
            v -= Math.Sign(Overlay.Wheel) * by;
            Overlay.UseWheel();
        }
        if (Half(x, y, side: 0, minus)) v -= by;
        if (Half(x, y, side: 1, plus)) v += by;
        return v;
    }
}
