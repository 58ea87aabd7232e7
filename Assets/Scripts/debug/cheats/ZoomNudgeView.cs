using System.Globalization;

namespace Tarnwel;

/// <summary>Shows the zoom for a moment after a developer has changed it.</summary>
[NotSaved("показывает обзор на экране")]
public sealed partial class ZoomNudgeView : Component
{
    /// <summary>Seconds for which the text is shown, and the last of them in which it fades.</summary>
    const float SHOW = 2, FADE = 0.4f;

    /// <summary>Share of the screen's height that is above the text.</summary>
    const float FROM_TOP = 0.12f;

    /// <summary>Minimum size of the font, in pixels.</summary>
    const int SMALLEST = 14;

    /// <summary>Number of lines that would fill the screen. The font's size follows from that.</summary>
    const int LINES = 50;

    /// <summary>Pixels by which the box is larger than the text.</summary>
    static readonly Vector2 ROOM = new(24, 12);

    [Lasting(Because.PROGRAM)] static ZoomNudgeView one;

    /// <summary>Seconds for which the text is still shown.</summary>
    float left;

    public static void Show()
    {
        if (!one.Lives())
        {
            var view = new SceneObject("ZoomNudgeView");
            view.Keep();
            one = view.Add<ZoomNudgeView>();
        }
        one.left = SHOW;
    }

    protected override void OnFrame() => left -= Time.RealDelta;

    protected override void OnOverlay()
    {
        if (left <= 0) return;
        int size = Math.Max(SMALLEST, Display.Height / LINES);
        string zoom = ZoomCore.Current.ToString("0.##", CultureInfo.InvariantCulture);
        string text = $"обзор {zoom}  ·  {ZoomCore.ModeName}{(ZoomCore.IsManual ? ", вручную" : "")}";
        var box = Overlay.Measure(text, size) + ROOM;
        var area = new Rect((Display.Width - box.X) / 2, Display.Height * FROM_TOP, box.X, box.Y);
        var tint = Overlay.Tint;
        Overlay.Tint = Color.White.WithAlpha(Maths.Clamp01(left / FADE));
        Overlay.Box(area);
        Overlay.Text(area, text, size, TextAlign.Center);
        Overlay.Tint = tint;
    }
}
