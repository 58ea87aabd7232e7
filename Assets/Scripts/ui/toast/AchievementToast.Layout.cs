namespace Tarnwel;

// Sizes follow the screen and the settings; the texts are typed into room that they already have. The card's measures are pixels of
// the plate's picture, which "unit" turns into pixels of the screen.
public sealed partial class AchievementToast
{
    /// <summary>Side of the icon, and the distance of its middle from the card's left edge.</summary>
    const float ICON = 32, ICON_X = 23;

    /// <summary>Margins of the texts: left, right, and above and below.</summary>
    const float TEXT_LEFT = 46, TEXT_RIGHT = 7, TEXT_MARGIN = 3;

    /// <summary>By how much the glow is larger than the card on each side, and the width of the bar of light.</summary>
    const float GLOW_AROUND = 2, SHINE_W = 10;

    /// <summary>The factor at which a sliced image draws a texel of the card's pictures one canvas unit wide.</summary>
    const float SLICE_TEXELS = 100;

    /// <summary>Height of the screen below which cards don't shrink with it: their pixel font couldn't be read.</summary>
    const float SMALLEST_SCREEN = 720;

    /// <summary>Number of the newest letters of a title, which are white.</summary>
    const int FRESH = 2;

    /// <summary>Seconds after the last letter until no letter is white.</summary>
    const float FRESH_FOR = 0.06f;

    /// <summary>Share of the title that is typed before the description begins.</summary>
    const float DESC_AFTER = 0.6f;

    Vector2 IconMiddle => unit * new Vector2(ICON_X, size.Y - MathF.Floor((size.Y - ICON) / 2) - ICON / 2);

    void Layout()
    {
        float screenScale = ScreenScale.Px(Math.Max(Display.Height, SMALLEST_SCREEN));
        // At 100 % a pixel of the card is half as large as one of other art that lies on the screen.
        unit = Math.Clamp(Cfg.plateScale, 25, 400) / 100 * Math.Max(0.5f, screenScale / 2);
        size = new(Maths.Round(Math.Clamp(Cfg.plateWidth, 80, 400)), plateS?.Rect.H ?? ICON);
    }

    void Lay(Card card)
    {
        if (card.laid == (unit, size.X)) return;
        card.laid = (unit, size.X);
        card.root.Size = size * unit;
        Cover(card.glow, GLOW_AROUND);
        Cover(card.bg);
        Cover(card.flash);
        foreach (var rim in card.trail) Cover(rim);
        (card.icon.Box.Size, card.icon.Box.Place) = (new(ICON * unit), IconMiddle);
        card.shine.Box.Size = new Vector2(SHINE_W, 2 * size.Y) * unit;
        card.text.Size = (size - new Vector2(TEXT_LEFT + TEXT_RIGHT, 2 * TEXT_MARGIN)) * unit;
        card.text.Place = Maths.Round(new Vector2(TEXT_LEFT, TEXT_MARGIN) * unit);
        ApplyFonts(card);
    }

    void Cover(Image slices, float around = 0)
    {
        slices.PixelsPerUnitFactor = SLICE_TEXELS / unit;
        (slices.Box.Size, slices.Box.Place) = ((size + new Vector2(2 * around)) * unit, new(-around * unit));
    }

    void ApplyFonts(Card card)
    {
        (card.title.FontSize, card.title.LineSpacing) = (Crisp(Cfg.titleSize * unit), Cfg.titleLine);
        (card.desc.FontSize, card.desc.LineSpacing) = (Crisp(Cfg.descSize * unit), Cfg.descLine);
        card.text.Get<VerticalStack>().Spacing = unit * Cfg.textGap;
    }

    /// <summary>
    /// Returns a font size: the nearest at which the pixel font is sharp, if that is within an eighth of the wanted one.
    /// </summary>
    static int Crisp(float pixels) =>
        Math.Abs(Fonts.Fit(pixels) - pixels) <= pixels / 8 ? Fonts.Fit(pixels) : Math.Max(1, Maths.RoundInt(pixels));

    /// <summary>Types the card's texts, letter by letter.</summary>
    static void Type(Card card)
    {
        string title = card.titleText, desc = card.descText;
        float step = Math.Max(Cfg.titleStep, 0.001f), since = card.t - Cfg.titleStart, takes = step * title.Length;
        int typed = Math.Clamp(Maths.FloorInt(since / step), 0, title.Length);

        // The number of typed letters, and FRESH more once the last ones have lost their white. The text is set when it changes.
        int shown = since > takes + FRESH_FOR ? typed + FRESH : typed;
        int settled = Math.Max(shown - FRESH, 0);
        if (shown != card.titleShown)
            card.title.Text = $"{title[..settled]}<color=#ffffff>{title[settled..typed]}</color>{Hidden(title[typed..])}";
        card.titleShown = shown;

        typed = Math.Clamp(Maths.FloorInt((since - takes * DESC_AFTER) / Math.Max(Cfg.descStep, 0.0005f)), 0, desc.Length);
        if (typed != card.descShown) card.desc.Text = desc[..typed] + Hidden(desc[typed..]);
        card.descShown = typed;
    }

    /// <summary>
    /// Returns letters that are still to come as invisible ones: they keep their places, so that no line moves while it is typed.
    /// </summary>
    static string Hidden(string letters) => $"<color=#00000000>{letters}</color>";
}
