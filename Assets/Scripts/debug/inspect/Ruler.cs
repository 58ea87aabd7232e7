using System.Globalization;

namespace Tarnwel;

/// <summary>Shows distances along the ground.</summary>
[NotSaved("линейка на экране")]
public sealed class Ruler : Component
{
    /// <summary>Pixels between two ticks: half of <see cref="Cheats.RULER_STEP"/>.</summary>
    const int HALF = 50;

    /// <summary>Lengths in pixels of the ticks between two steps, at a step, and at a large mark.</summary>
    const int LEN_HALF = 8, LEN_STEP = 16, LEN_BIG = 52;

    /// <summary>Width in pixels of the bar at a large mark.</summary>
    const int BAR = 17;

    /// <summary>Font sizes of the numbers at the steps and between them.</summary>
    const int FONT_STEP = 64, FONT_HALF = 32;

    /// <summary>Sorting orders of the lines, and of the canvas with the numbers.</summary>
    const int ORDER = 7600, CANVAS_ORDER = 5;

    /// <summary>Screen pixels from a tick down to its number.</summary>
    const float LABEL_GAP = 4;

    /// <summary>Zoom below which the numbers grow no more.</summary>
    const float LEAST_ZOOM = 0.05f;

    /// <summary>Screen pixels for each pixel of the world below which the numbers shrink, as in a small window.</summary>
    const float FULL_PIXEL = 2;

    /// <summary>How many times larger than the view allows the smallest numbers may still be.</summary>
    const float LARGER = 1.1f;

    static readonly Color TICK = new(0.5f, 0.95f, 1, 0.55f), BIG = new(1, 0.78f, 0.35f, 0.85f);

    /// <summary>Labels for the ruler's numbers, each with the number that it shows. They are reused in each frame.</summary>
    readonly List<(Label Text, int Value)> labels = [];

    /// <summary>Number of labels that are shown.</summary>
    int used;

    /// <summary>Frame in which the ruler was last drawn.</summary>
    int drawnFrame = -1;
    UiObject canvas;

    public void Init()
    {
        var made = Canvas.Make("labels", CANVAS_ORDER, Object);
        made.PixelPerfect = true;
        canvas = (UiObject)made.Object;
    }

    /// <summary>Draws the part of the ruler that a camera sees.</summary>
    /// <param name="halfW">Half the width of its view in pixels of the world.</param>
    public void Draw(Camera cam, float camX, float halfW)
    {
        (used, drawnFrame) = (0, Time.Frame);
        int last = Maths.FloorInt((camX + halfW + HALF) / HALF);
        for (int i = Maths.CeilInt((camX - halfW - HALF) / HALF); i <= last; i++) DrawTick(cam, i * HALF);
        HideFrom(used);
    }

    void DrawTick(Camera cam, int x)
    {
        bool big = x % (int)Cheats.RULER_BIG == 0, step = x % (int)Cheats.RULER_STEP == 0;
        int length = big ? LEN_BIG : step ? LEN_STEP : LEN_HALF;
        var color = big ? BIG : TICK;
        Painter.I?.Rect(new(x, -length), new(1, length), color, ORDER, unlit: true);
        if (big) Painter.I?.Rect(new(x - BAR / 2, -length), new(BAR, 1), color, ORDER, unlit: true);
        Number(cam, x, -length, color, step ? FONT_STEP : FONT_HALF);
    }

    /// <summary>
    /// Writes the x of a tick below its end, which is at the height y. A number that can't be small enough for the view is left
    /// out, or it would run into its neighbours; those at large marks have none nearby.
    /// </summary>
    void Number(Camera cam, int x, float y, Color color, int size)
    {
        float zoom = Math.Max(ZoomCore.Current, LEAST_ZOOM), pixel = 1 / HandCam.PixelOf(cam);
        float allowed = size * Math.Min(1 / zoom, pixel / FULL_PIXEL);
        if (LARGER * allowed < Fonts.Fit(0) && x % (int)Cheats.RULER_BIG != 0) return;
        if (used == labels.Count) labels.Add((NewLabel(), int.MinValue));
        var (text, value) = labels[used];
        text.Object.Active = true;
        if (value != x)
        {
            text.Text = x.ToString(CultureInfo.InvariantCulture);
            labels[used] = (text, x);
        }
        used++;
        int fitted = Fonts.Fit(Maths.Round(allowed));
        if (text.FontSize != fitted) Fonts.Dress(text, fitted);
        text.Color = color;
        var at = cam.ToScreen(new(x + 0.5f, y));
        text.Box.Place = Maths.Round(at.X, at.Y - LABEL_GAP);
    }

    Label NewLabel()
    {
        var text = SettingsMenu.Pixel(canvas, "", FONT_STEP, TICK, TextAlign.TopCenter);
        text.Object.Name = "mark";
        SettingsMenu.At(text, Vector2.Zero, new(0.5f, 1), Vector2.Zero, new(80, 128));
        return text;
    }

    void HideFrom(int first)
    {
        for (int i = first; i < labels.Count; i++) labels[i].Text.Object.Active = false;
    }

    protected override void OnLate()
    {
        if (used > 0 && drawnFrame != Time.Frame) HideFrom(used = 0);
    }
}
