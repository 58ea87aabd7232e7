namespace Tarnwel;

// What the run shows in the upper left corner: a line about its step, a bar, and at the end its result.
public sealed partial class Bench
{
    /// <summary>Sorting order of the canvas.</summary>
    const int ORDER = 950;
    const int FONT = 16;

    /// <summary>Width and height of the bar.</summary>
    const float BAR_W = 420, BAR_H = 8;
    static readonly Vector2 TOP_LEFT = new(0, 1), LEFT = new(0, 0.5f);

    /// <summary>label: the step, and later the result. barLeft: the seconds that are left of the run, beside the bar.</summary>
    Label label, barLeft;
    UiObject barFill;

    /// <summary>Real time at which the first step was shown; −1 before that.</summary>
    double runAt = -1;

    /// <summary>
    /// What the texts say now: the step, its seconds left, and those of the whole run. They are only made again when that changes,
    /// because their garbage would be measured too.
    /// </summary>
    (string What, int Left, int ToEnd) said;

    /// <summary>Seconds that the bar says are left of the run; −1 before it says any.</summary>
    int barSeconds = -1;

    void BuildOverlay()
    {
        label = Text(Box("bench", Object, TOP_LEFT, new(12, -12), new(1200, 400)), TextAlign.TopLeft);
        label.Text = "Контрольный прогон: мир строится";
        Paint(Box("plate", Object, TOP_LEFT, new(8, -42), new(466, 20)), LoadScreen.VEIL);
        var bar = Paint(Box("bar", Object, TOP_LEFT, new(12, -48), new(BAR_W, BAR_H)), new(1, 1, 1, 0.15f));
        barFill = Paint(Box("fill", bar, LEFT, default, new(0, BAR_H)), new(0.44f, 0.72f, 1, 0.95f));
        barLeft = Text(Box("left", bar, LEFT, new(BAR_W + 10, 0), new(120, 24)), TextAlign.Left);
    }

    static UiObject Box(string name, SceneObject parent, Vector2 anchor, Vector2 at, Vector2 size) =>
        new(name, parent) { AnchorMin = anchor, AnchorMax = anchor, Pivot = anchor, Place = at, Size = size };

    static UiObject Paint(UiObject box, Color color)
    {
        var image = box.Add<Image>();
        (image.Color, image.CatchesPointer) = (color, false);
        return box;
    }

    static Label Text(UiObject box, TextAlign align)
    {
        var text = box.Add<Label>();
        (text.Align, text.Wraps, text.Overflows) = (align, false, true);
        (text.Color, text.CatchesPointer) = (new(1, 1, 1, 0.9f), false);
        Fonts.Dress(text, FONT);
        return text;
    }

    static int Whole(double seconds) => (int)Math.Ceiling(Math.Max(0, seconds));

    /// <summary>Shows the run's step, and how many seconds of it are left.</summary>
    void Say(string what, double left)
    {
        if (runAt < 0) runAt = now;
        Bar(now - runAt);
        if (said == (what, Whole(left), barSeconds)) return;
        said = (what, Whole(left), barSeconds);
        label.Text = $"Контрольный прогон: {what} · ещё {said.Left} с · до закрытия {said.ToEnd} с";
    }

    /// <summary>Shows the result, and in how many seconds the game closes or opens its menu.</summary>
    void Tail(double left)
    {
        label.Text = $"{resultText}{sent}{(StayOpen ? "Меню паузы через " : "Игра закроется через ")}{Whole(left)} с";
        Bar(now - runAt);
    }

    /// <param name="gone">Seconds of the run that are over.</param>
    void Bar(double gone)
    {
        barFill.Size = new(Maths.Clamp01((float)gone / TOTAL) * BAR_W, BAR_H);
        if (barSeconds != Whole(TOTAL - gone)) barLeft.Text = $"{barSeconds = Whole(TOTAL - gone)} с";
    }

    /// <summary>Moves the bar down, because the result's several lines would lie under it.</summary>
    void MoveBarBelowText()
    {
        var down = new Vector2(0, label.HeightOf("0", width: 0) - label.PreferredHeight);
        ((UiObject)Object.Find("plate")).Place += down;
        ((UiObject)barFill.Parent).Place += down;
    }
}
