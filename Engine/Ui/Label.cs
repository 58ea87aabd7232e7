namespace Tarnwel.Engine;

public enum TextAlign
{
    TopLeft, TopCenter, TopRight,
    Left, Center, Right,
    BottomLeft, BottomCenter, BottomRight,
}

/// <summary>A text in the interface.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";
    public Font? Font { get; set; }
    public int FontSize { get; set; } = 14;
    public bool Bold { get; set; }
    public TextAlign Align { get; set; }
    public bool AlignByGlyphs { get; set; }
    public float LineSpacing { get; set; } = 1;
    public bool Wraps { get; set; } = true;

    /// <summary>Lines beyond the rectangle are drawn too.</summary>
    public bool Overflows { get; set; }
    public bool Rich { get; set; } = true;

    /// <summary>Chooses the largest size of the range that fits.</summary>
    public bool BestFit { get; set; }
    public int BestFitMin { get; set; } = 10;
    public int BestFitMax { get; set; } = 40;

    /// <summary>What is shown, laid out.</summary>
    public TextLayout Layout { get; } = new();

    /// <summary>Pixels a unit of the layout's numbers.</summary>
    public float PixelsPerUnit => 1;

    /// <summary>The width of any text with this label's settings, unwrapped.</summary>
    public float WidthOf(string text) => 0;
    public float HeightOf(string text, float width) => 0;
}
