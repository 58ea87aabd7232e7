namespace Tarnwel;

// Texts beside and below the bar.
public sealed partial class CheatBar
{
    /// <summary>Margin to the left and right of a text beside a button.</summary>
    const float LABEL_PAD = 4;

    /// <summary>Gap above each of the captions that hang below the bar.</summary>
    const float CAPTION_GAP = 4;

    /// <summary>Margin to the left and right of a caption's text, and the room above and below it together.</summary>
    const float CAPTION_PAD = 5, CAPTION_ROOM = 7;

    /// <summary>Seconds between two checks for a newer build.</summary>
    const double FRESH_EVERY = 5;

    /// <summary>The only launch key that the bar doesn't show.</summary>
    const string SILENT_KEY = "--intro";

    static readonly Color LABEL_BACK = Color.Black.WithAlpha(0.85f);

    /// <summary>Colour of the words that tell of a newer build.</summary>
    static readonly Color FRESH = new(1, 0.32f, 0.32f);

    /// <summary>Real time of the next check for a newer build.</summary>
    double freshAt;

    /// <summary>Adds a text to the right of a button.</summary>
    public static Label ItemLabel(UiObject button, string text)
    {
        var plate = SettingsMenu.Panel(button, "label", LABEL_BACK);
        var label = SettingsMenu.Pixel(plate, text, size: 0, Color.White, TextAlign.Left);
        label.Object.Name = "text";
        SettingsMenu.Fill(label, Vector2.Zero, Vector2.One, new(LABEL_PAD, 0), new(-LABEL_PAD, 0));
        SettingsMenu.At(plate, new(1, 0.5f), LEFT, new(1, 0),
            new(LabelFit.WidthFor(label, LABEL_PAD), MathF.Ceiling(label.PreferredHeight) + 4));
        plate.Add<LabelFit>().Init(label, plate, LABEL_PAD);
        return label;
    }

    /// <summary>The launch keys of this run.</summary>
    static string KeysText() =>
        string.Join("  ", App.Args.Where(key => key.StartsWith("--", StringComparison.Ordinal) && key != SILENT_KEY));

    static UiObject KeysLabel(UiObject row) =>
        KeysText() is { Length: > 0 } text ? Caption(row, "keys", text, CheatIcons.TIP, new(0.5f, 0)) : null;

    static UiObject FreshLabel(UiObject deck)
    {
        var label = Caption(deck, "fresh", "Есть обновление", FRESH, new(0.5f));
        label.Active = false;
        return label;
    }

    static UiObject Caption(UiObject parent, string name, string text, Color ink, Vector2 anchor)
    {
        var plate = CheatIcons.Rect(parent, name, CheatIcons.TIP_BG);
        var label = SettingsMenu.Pixel(plate, text, size: 0, ink, TextAlign.Center);
        label.Object.Name = "text";
        label.Box.Stretch();
        SettingsMenu.At(plate, anchor, TOP_MIDDLE, new(0, -CAPTION_GAP),
            new(MathF.Ceiling(label.PreferredWidth) + 2 * CAPTION_PAD, label.FontSize + CAPTION_ROOM));
        return plate;
    }

    /// <summary>Fits the plate to its text, whose width changes when the canvas is scaled.</summary>
    void FitKeys()
    {
        float width = keys.Children[0].Get<Label>().PreferredWidth;
        float wanted = MathF.Ceiling(width) + 2 * CAPTION_PAD;
        if (width > 1 && Math.Abs(wanted - keys.Size.X) > HAIR) keys.Size = keys.Size with { X = wanted };
    }

    void WatchForUpdate()
    {
        if (App.Batch || Time.RealNow < freshAt) return;
        freshAt = Time.RealNow + FRESH_EVERY;
        fresh.Active = BuildParcel.Waiting;
    }
}
