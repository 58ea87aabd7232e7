namespace Tarnwel;

// A line on the screen tells what the bot has in mind. The mouse can drag it out of the way.
public sealed partial class Bot
{
    /// <summary>Minimum size of the font, in pixels.</summary>
    const int SMALLEST = 13;

    /// <summary>Number of lines that would fill the screen. The font's size follows from that.</summary>
    const int LINES = 54;

    /// <summary>As multiples of the font's size: the padding, the caption's height, and the icon's size.</summary>
    const float PAD = 0.6f, HEIGHT = 2.1f, ICON = 1.25f;

    /// <summary>Pixels from the caption to the screen's lower left corner, until it is dragged.</summary>
    const float MARGIN = 12;

    /// <summary>Icon that shows while a person plays.</summary>
    const string HUMAN_GLYPH = "\uE1D7";

    static readonly Color PLATE = new(0, 0, 0, 0.55f), INK = new(0.94f, 0.96f, 1);

    /// <summary>Icon and colour of each mood, in the order of <see cref="BotBrain.Mood"/>.</summary>
    static readonly (string Glyph, Color Tint)[] MOODS =
    [
        ("\uE082", new(0.80f, 0.82f, 0.88f)), // Think
        ("\uE193", new(1.00f, 0.42f, 0.36f)), // Fear
        ("\uE151", new(0.50f, 0.82f, 1.00f)), // Search
        ("\uE1B4", new(1.00f, 0.86f, 0.30f)), // Energy
        ("\uE581", new(0.96f, 0.64f, 0.38f)), // Build
        ("\uE1BB", new(0.42f, 0.94f, 0.92f)), // Robots
        ("\uE0BA", new(0.76f, 0.62f, 1.00f)), // Watch
        ("\uE0F5", new(0.70f, 0.86f, 1.00f)), // Home
        ("\uE0D2", new(1.00f, 0.55f, 0.20f)), // Cool
        ("\uE1EB", new(0.50f, 0.92f, 0.50f)), // Tree
        ("\uE2C8", new(0.96f, 0.50f, 0.86f)), // Pack
        ("\uE2D6", new(0.85f, 0.30f, 0.30f)), // Wrecked
        ("\uE0D1", new(0.90f, 0.90f, 0.90f)), // Done
        ("\uE0AC", new(1.00f, 0.50f, 0.78f)), // Hunt
    ];

    /// <summary>
    /// In pixels with y down. captionAt: the caption's upper left corner on the screen, null until it is dragged. dragGrip: the
    /// point of the caption that the pointer holds, null for none.
    /// </summary>
    Vector2? captionAt, dragGrip;

    public static string Glyph(BotBrain.Mood mood) => MOODS[(int)mood].Glyph;
    public static Color Tint(BotBrain.Mood mood) => MOODS[(int)mood].Tint;

    protected override void OnOverlay()
    {
        if (!windowed || brain == null) return;
        var (text, glyph, tint) =
            phase == Phase.Done ? (Chronicle.R.endText, Glyph(BotBrain.Mood.Done), Tint(BotBrain.Mood.Done))
            : takeover ? ("Руль у тебя", HUMAN_GLYPH, Color.White)
            : (brain.Doing, Glyph(brain.Feel), Tint(brain.Feel));
        int size = Math.Max(Display.Height / LINES, SMALLEST);
        float pad = size * PAD, height = size * HEIGHT, wide = Overlay.Measure(text, size).X;
        var box = Place(2 * pad + height + wide, height);
        Drag(box);
        var icon = new Rect(box.X + pad / 2, box.Y, height, height);
        Overlay.Fill(box, PLATE);
        Overlay.Text(icon, glyph, Maths.RoundInt(size * ICON), TextAlign.Center, tint, Fonts.Icons, wraps: false);
        Overlay.Text(new(icon.Right, box.Y, pad + wide, height), text, size, TextAlign.Left, INK, wraps: false);
    }

    Rect Place(float w, float h)
    {
        if (captionAt is not { } at) return new(MARGIN, Display.Height - h - MARGIN, w, h);
        return new(Math.Max(Math.Min(at.X, Display.Width - w), 0), Math.Max(Math.Min(at.Y, Display.Height - h), 0), w, h);
    }

    void Drag(Rect box)
    {
        if (Overlay.PointerDown && box.Contains(Overlay.Pointer))
        {
            dragGrip = Overlay.Pointer - new Vector2(box.X, box.Y);
            Overlay.UsePointer();
        }
        else if (!Overlay.PointerHeld) dragGrip = null;
        else if (dragGrip is { } grip) captionAt = Overlay.Pointer - grip;
    }
}
