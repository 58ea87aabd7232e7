namespace Tarnwel;

/// <summary>A swatch that opens a palette. Every change reaches its owner at once.</summary>
public sealed partial class ColorField : Component
{
    static readonly Vector2 LEFT = new(0, 0.5f), TOP_LEFT = new(0, 1);

    SettingsMenu menu;
    Func<Color> now, byDefault;
    Action<Color> set;

    /// <summary>Called at the end of an edit.</summary>
    Action commit;

    Image box;

    /// <summary>Place of the swatch in its row. The palette opens below it, or above if there is no room.</summary>
    Vector2 place;

    /// <summary>Reads a colour from the number 0xRRGGBB, as the configuration keeps it.</summary>
    public static Color ToColor(float packed)
    {
        int rgb = Math.Clamp(Maths.RoundInt(packed), 0, 0xFFFFFF);
        return new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
    }

    /// <summary>Turns a colour into the number 0xRRGGBB, without its alpha.</summary>
    public static float ToNumber(Color c) => Byte(c.R) << 16 | Byte(c.G) << 8 | Byte(c.B);

    static int Byte(float channel) => Math.Clamp(Maths.RoundInt(channel * 255), 0, 255);

    /// <summary>Writes a colour as #RRGGBB.</summary>
    public static string Hex(Color c) => $"#{(int)ToNumber(c):X6}";

    /// <summary>Reads #RGB and #RRGGBB, also without the #. An alpha at the end is dropped.</summary>
    public static bool TryHex(string text, out Color c)
    {
        text = text?.Trim() ?? "";
        bool read = Maths.TryParseColor(text.StartsWith('#') ? text : "#" + text, out c);
        c = c.WithAlpha(1);
        return read;
    }

    /// <summary>Adds a swatch to a row.</summary>
    public static Image Build(SettingsMenu menu, UiObject row, Vector2 at, Func<Color> now, Color def, Action<Color> set)
    {
        var swatch = SettingsMenu.Panel(row, "color", now());
        SettingsMenu.At(swatch, LEFT, LEFT, at, new(52, 22));
        swatch.Add<Outline>().Color = SettingsMenu.LINE;
        return Attach(menu, swatch, at, now, () => def, set).box;
    }

    /// <summary>Gives a swatch its palette; commit comes at the end of an edit.</summary>
    public static ColorField Attach(SettingsMenu menu, UiObject swatch, Vector2 at, Func<Color> now, Func<Color> def,
        Action<Color> set, Action commit = null)
    {
        var field = swatch.Add<ColorField>();
        (field.menu, field.place, field.now, field.byDefault, field.set, field.commit) = (menu, at, now, def, set, commit);
        field.box = swatch.Get<Image>();
        swatch.Add<Button>().Clicked += field.Toggle;
        return field;
    }

    /// <summary>Sets a colour that was chosen as a whole, and ends the edit.</summary>
    void Choose(Color c)
    {
        (pickH, pickS, pickV) = Maths.ToHsv(c);
        Apply(c);
        PaintPads();
        commit?.Invoke();
    }

    void Apply(Color c)
    {
        if (box.Lives()) box.Color = c;
        set(c);
        ShowPicked(c);
    }
}
