namespace Tarnwel;

// The picker's lowest line, with the colour's code and a sample of it, and the undo button above that.
public sealed partial class ColorField
{
    /// <summary>Pixels: size of the code's field, and its distance from the upper edge of the sheet under the swatch.</summary>
    const float HEX_W = 88, HEX_H = 20, HEX_Y = COMPACT_H + PAD_H + PAD + HUE_H + PAD;

    /// <summary>Letters of the icon font.</summary>
    const string I_COPY = "\uE09E", I_PASTE = "\uE3E8", I_CHECK = "\uE06C", I_UNDO = "\uE148";

    /// <summary>Seconds for which a check mark blinks after copying.</summary>
    const float COPIED_TIME = 0.9f;

    /// <summary>Number of times that the mark blinks.</summary>
    const int COPIED_BLINKS = 3;

    static readonly Color UNDO_ON = new(1, 0.85f, 0.3f);
    static readonly Tints ICON_TINTS = Tints.Standard with
    {
        Normal = new(1, 1, 1, 0.4f), Selected = new(1, 1, 1, 0.4f), Highlighted = Color.White, Pressed = new(0.8f, 0.8f, 0.8f),
        FadeSeconds = 0.08f,
    };

    /// <summary>Colour that the undo button brings back.</summary>
    Color openedWith;
    Label undoText, copyIcon;
    TextField hexBox;
    Image preview;

    /// <summary>Real time at which the code was copied, while the mark blinks; else null.</summary>
    double? copiedAt;

    void MakeHexLine()
    {
        var undo = SettingsMenu.Panel(custom, "undo", SettingsMenu.PANEL2);
        Put(undo, PAD + PAD_W + VAL_GAP, HEX_Y - PAD - HUE_H, VAL_W, HUE_H);
        undo.Add<Outline>().Color = SettingsMenu.LINE;
        undoText = Icon(undo, I_UNDO);
        undoText.Box.Stretch();
        var button = undo.Add<Button>();
        button.Tints = Tints.Standard with { Highlighted = new(1.4f, 1.4f, 1.5f), Pressed = new(1.7f, 1.7f, 1.8f) };
        button.Clicked += () => Choose(openedWith);

        hexBox = SettingsMenu.PlainInput(custom, "#000000", 11, TextFieldKind.Text, TakeCode);
        Put(hexBox.Box, PAD, HEX_Y, HEX_W, HEX_H);
        hexBox.Label.Box.OffsetMax = new(-28, 0);
        hexBox.Object.Add<HoverTip>().Init("код цвета: #RRGGBB", menu.Hint);
        copyIcon = HexIcon(I_COPY, -14, CopyHex);
        HexIcon(I_PASTE, -2, PasteHex);

        var sample = SettingsMenu.Panel(custom, "preview", Color.White);
        preview = Put(sample, PAD + HEX_W + PAD, HEX_Y, PAD_W - HEX_W - PAD, HEX_H).Get<Image>();
        preview.CatchesPointer = false;
    }

    static Label Icon(UiObject parent, string glyph)
    {
        var icon = SettingsMenu.NewText(parent, glyph, SettingsMenu.MUTED, TextAlign.Center);
        (icon.Font, icon.FontSize, icon.AlignByGlyphs) = (Fonts.Icons, 11, true);
        return icon;
    }

    Label HexIcon(string glyph, float x, Action click)
    {
        var icon = Icon(hexBox.Box, glyph);
        SettingsMenu.At(icon, new(1, 0.5f), new(1, 0.5f), new(x, 0), new(12, 16));
        icon.CatchesPointer = true;
        var button = icon.Object.Add<Button>();
        button.Tints = ICON_TINTS;
        button.Clicked += click;
        return icon;
    }

    /// <summary>Shows the colour that is set now.</summary>
    void Load()
    {
        Color c = now();
        (pickH, pickS, pickV) = Maths.ToHsv(c);
        PaintPads();
        ShowPicked(c);
    }

    void ShowPicked(Color c)
    {
        if (!sheet.Lives()) return;
        PlaceMarks();
        hexBox.SetSilently(Hex(c));
        preview.Color = c;
        undoText.Color = ToNumber(c) == ToNumber(openedWith) ? SettingsMenu.MUTED : UNDO_ON;
    }

    /// <summary>
    /// Takes a typed code. If it brings no new colour, the field shows the old one again and nothing is changed.
    /// </summary>
    void TakeCode(string text)
    {
        if (TryHex(text, out Color c) && ToNumber(c) != ToNumber(now())) Choose(c);
        else Load();
    }

    void PasteHex()
    {
        if (TryHex(Desktop.Clipboard, out Color c)) Choose(c);
    }

    void CopyHex()
    {
        Desktop.Clipboard = Hex(now());
        copiedAt = Time.RealNow;
        copyIcon.Text = I_CHECK;
    }

    protected override void OnFrame()
    {
        if (copiedAt is not { } start) return;
        float t = (float)(Time.RealNow - start) / COPIED_TIME;
        if (t < 1)
        {
            copyIcon.Color = SettingsMenu.ACCENT.WithAlpha(0.5f + 0.5f * Maths.Cos(2 * MathF.PI * COPIED_BLINKS * t));
            return;
        }
        (copiedAt, copyIcon.Text, copyIcon.Color) = (null, I_COPY, SettingsMenu.MUTED);
    }
}
