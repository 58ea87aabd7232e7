namespace Tarnwel.Engine;

/// <summary>A text in the interface.</summary>
public sealed class Label : Graphic
{
    // Version of the font's texture, and pixels per unit, for which the letters were last drawn.
    int drawnWith = -1;
    float drawnAt;

    // Cached sizes, since stacks ask for them again and again while they are filled.
    (float Scale, float Width) knownWidth;
    (float Scale, float Room, float Height) knownHeight;

    public string Text { get; set => Resize(ref field, value ?? ""); } = "";

    /// <summary>Font of the text; null for the interface's own font.</summary>
    public Font? Font { get; set => Resize(ref field, value); }
    public int FontSize { get; set => Resize(ref field, value); } = 14;
    public bool Bold { get; set => Resize(ref field, value); }
    public TextAlign Align { get; set => Reshape(ref field, value); }

    /// <summary>Whether the ink of the letters is aligned vertically, not the full height of the lines.</summary>
    public bool AlignByGlyphs { get; set => Reshape(ref field, value); }

    /// <summary>Factor on the distance between lines.</summary>
    public float LineSpacing { get; set => Resize(ref field, value); } = 1;
    public bool Wraps { get; set => Resize(ref field, value); } = true;

    /// <summary>True if lines beyond the rectangle are drawn too.</summary>
    public bool Overflows { get; set => Reshape(ref field, value); }

    /// <summary>Whether tags in the text set its colour, size and boldness.</summary>
    public bool Rich { get; set => Resize(ref field, value); } = true;

    /// <summary>Chooses the largest size of the range that fits.</summary>
    public bool BestFit { get; set => Resize(ref field, value); }
    public int BestFitMin { get; set => Resize(ref field, value); } = 10;
    public int BestFitMax { get; set => Resize(ref field, value); } = 40;

    /// <summary>The text as it was last drawn, letter by letter; empty before the first drawing.</summary>
    public TextLayout Layout { get; } = new();

    /// <summary>Pixels per unit: <see cref="Layout"/> counts in pixels, the interface in units.</summary>
    public float PixelsPerUnit => Box.Canvas?.ScaleFactor ?? 1;

    /// <summary>How this text is laid out in its rectangle; change a copy to lay out others alike.</summary>
    public TextSettings Settings => SettingsIn(Box.Rect);

    public override float PreferredWidth
    {
        get
        {
            float scale = PixelsPerUnit;
            if (knownWidth.Scale != scale) knownWidth = (scale, WidthOf(Text));
            return knownWidth.Width;
        }
    }

    public override float PreferredHeight => HeightAt(Box.Rect.W);

    internal override float HeightAt(float width)
    {
        float scale = PixelsPerUnit;
        if (knownHeight.Scale != scale || knownHeight.Room != width) knownHeight = (scale, width, HeightOf(Text, width));
        return knownHeight.Height;
    }

    private protected override void ForgetSize() => (knownWidth.Scale, knownHeight.Scale) = (0, 0);
    internal override bool WantsWholePixels => true;

    /// <summary>The width of any text with this label's settings, unwrapped.</summary>
    public float WidthOf(string text) => TextLayout.Width(text, SettingsIn(default));
    public float HeightOf(string text, float width) => TextLayout.Height(text, SettingsIn(new(0, 0, width, 0)));

    TextSettings SettingsIn(Rect box) =>
        new(Font, FontSize, box, Align, Bold, LineSpacing, Wraps, Overflows, Rich, PixelsPerUnit, AlignByGlyphs);

    private protected override bool Outdated => drawnAt != PixelsPerUnit || drawnWith != SheetVersion;
    int SheetVersion => (Font.Alive() ?? Engine.Font.Standard)?.Sheet.Version ?? -1;

    private protected override void Build(UiShape into, Vector4 color)
    {
        TextSettings settings = Settings;
        if (BestFit) settings.Size = LargestFitting(settings);
        Layout.Lay(Text, settings);
        drawnAt = settings.Scale;
        if ((Font.Alive() ?? Engine.Font.Standard)?.Sheet is not { } sheet) return;
        drawnWith = Layout.AddTo(into, sheet, color, 1 / settings.Scale);
    }

    int LargestFitting(TextSettings settings)
    {
        int low = Math.Max(1, BestFitMin), high = Math.Max(low, BestFitMax);
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (TextLayout.Fits(Text, settings with { Size = middle })) low = middle;
            else high = middle - 1;
        }
        return low;
    }
}
