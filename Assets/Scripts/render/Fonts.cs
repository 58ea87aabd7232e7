namespace Tarnwel;

/// <summary>The game's fonts. Pixel fonts stay crisp only at whole multiples of their size.</summary>
public static class Fonts
{
    /// <summary>Size in pixels at which the pixel fonts were drawn.</summary>
    const int STEP = 16;

    [Lasting(Because.ASSET)] static Font small, menu, ui, icons;

    /// <summary>The pixel font for all texts but titles, large ones too.</summary>
    public static Font Small => small = small.Alive() ?? Load("Fonts/pixel_small");

    /// <summary>The pixel font for titles, in menus and elsewhere.</summary>
    public static Font Menu => menu = menu.Alive() ?? Load("Fonts/pixel_menu");

    /// <summary>A font whose letters are icons, in the private range from U+E000 on.</summary>
    public static Font Icons => icons = icons.Alive() ?? Assets.Load<Font>("Fonts/lucide") ?? Ui;

    /// <summary>The system's own font, for plain texts of the tools.</summary>
    public static Font Ui => ui = ui.Alive() ?? Font.OfSystem("Segoe UI", "Tahoma", "Verdana", "Arial", "Liberation Sans");

    /// <summary>The nearest size at which a pixel font is crisp.</summary>
    public static int Fit(float size) => float.IsFinite(size) ? Math.Max(Maths.RoundInt(size / STEP) * STEP, STEP) : STEP;

    /// <summary>Gives a text the game's pixel font; returns its size.</summary>
    public static int Dress(Label text, float size, bool title = false)
    {
        text.Font = title ? Menu : Small;
        text.Bold = false;
        return text.FontSize = Fit(size);
    }

    public static void Plain(Label text, int size, bool bold = false) => (text.Font, text.FontSize, text.Bold) = (Ui, size, bold);

    static Font Load(string path)
    {
        if (Assets.Load<Font>(path) is not { } font) return Font.Standard;
        font.Pixelated = true;
        return font;
    }
}
