using System.Globalization;

namespace Tarnwel;

/// <summary>A developers' tape measure: pixels from one point to another, both included. A right click puts it away.</summary>
[NotSaved("рулетка на экране")]
public sealed class Tape : Component
{
    /// <summary>Font size of the numbers.</summary>
    const int FONT = 32;

    /// <summary>Screen pixels from the measured box's corner to the numbers.</summary>
    const int GAP = 6;

    /// <summary>Sorting orders of the line, and of the canvas with the numbers.</summary>
    const int ORDER = Entity.ORDER_TOOL, CANVAS_ORDER = 6;

    /// <summary>A layer that every view shows, also a view that shows nothing but space.</summary>
    const int EVERY_VIEW = OrbitView.CLEAR;

    static readonly Color LINE = new(0.45f, 0.95f, 1, 0.85f), MARK = new(1, 0.82f, 0.35f, 0.95f);

    Label label;
    Vector2 from, to;

    /// <summary>
    /// The span in pixels for which the label was written. The label's numbers are one more each way: both ends count.
    /// </summary>
    Vector2 told;

    /// <summary>Whether the mouse is measuring, and whether there is a measure to show.</summary>
    bool dragging, measured;

    public void Init()
    {
        var canvas = Canvas.Make("tape", CANVAS_ORDER, Object);
        canvas.PixelPerfect = true;
        label = SettingsMenu.Pixel((UiObject)canvas.Object, "", FONT, MARK, TextAlign.BottomLeft);
        SettingsMenu.At(label, Vector2.Zero, Vector2.Zero, Vector2.Zero, new(240, 40));
        var shadow = label.Object.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (Color.Black.WithAlpha(0.8f), new(2, -2));
        label.Enabled = false;
    }

    /// <param name="cam">Camera of the view that was clicked last.</param>
    public void Tick(Camera cam)
    {
        if (!Cheats.Tape) Forget();
        else if (cam.Lives() && GameInput.DebugMouse is { } mouse) Measure(cam, mouse);
    }

    void Forget()
    {
        dragging = measured = false;
        label.Enabled = false;
    }

    void Measure(Camera cam, Mouse mouse)
    {
        if (mouse.Right.Down && !Cheats.Inspect)
        {
            Cheats.Tape = false;
            Cheats.EatRightClick();
            Forget();
            return;
        }
        var at = Maths.Round(GameInput.MouseWorld(cam));
        if (mouse.Left.Down && !UiEvents.PointerOverUi && !Cheats.Inspect)
        {
            from = to = at;
            dragging = measured = true;
        }
        else if (dragging)
        {
            to = at;
            dragging = mouse.Left.Held;
        }
        if (measured) Draw(cam);
    }

    void Draw(Camera cam)
    {
        Vector2 low = Vector2.Min(from, to), high = Vector2.Max(from, to), span = high - low;
        using (new World.ViewScope(World.ViewOnly(EVERY_VIEW)))
        {
            Bar(low, new(span.X + 1, 1));
            Bar(new(low.X, high.Y), new(span.X + 1, 1));
            Bar(low, new(1, span.Y + 1));
            Bar(new(high.X, low.Y), new(1, span.Y + 1));
            Painter.I?.Rect(from, Vector2.One, MARK, ORDER + 1, unlit: true);
            Painter.I?.Rect(to, Vector2.One, MARK, ORDER + 1, unlit: true);
        }
        if (!label.Enabled || told != span) label.Text = Words(told = span);
        label.Enabled = true;
        PlaceLabel(cam, low, high);
    }

    /// <summary>
    /// Places the numbers beside the box's upper right corner, but within the screen as long as a part of the box is there.
    /// </summary>
    void PlaceLabel(Camera cam, Vector2 low, Vector2 high)
    {
        var (first, last) = (cam.ToScreen(low), cam.ToScreen(high));
        var at = new Vector2(last.X, last.Y) + new Vector2(GAP);
        if (first.X < Display.Width && first.Y < Display.Height && last.X > 0 && last.Y > 0)
        {
            var most = Display.Size - new Vector2(label.PreferredWidth, label.PreferredHeight);
            at = Vector2.Clamp(at, Vector2.Zero, Vector2.Max(most, Vector2.Zero));
        }
        label.Box.Place = at;
    }

    static void Bar(Vector2 at, Vector2 size) => Painter.I?.Rect(at, size, LINE, ORDER, unlit: true);

    static string Words(Vector2 span)
    {
        string wide = Number(span.X + 1), high = Number(span.Y + 1);
        return span.X == 0 ? high : span.Y == 0 ? wide : wide + "×" + high;
    }

    static string Number(float whole) => whole.ToString(CultureInfo.InvariantCulture);
}
