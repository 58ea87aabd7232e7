namespace Tarnwel;

/// <summary>A swatch that opens a palette.</summary>
public sealed partial class ColorField : Component
{
    /// <summary>The configuration keeps a colour as the number 0xRRGGBB.</summary>
    public static Color ToColor(float packed)
    {
        int rgb = Math.Clamp(Maths.RoundInt(packed), 0, 0xFFFFFF);
        return new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
    }

    [Unbuilt] public static float ToNumber(Color c) => 0;

    /// <summary>Written as #RRGGBB.</summary>
    [Unbuilt] public static string Hex(Color c) => "";

    /// <summary>Adds a swatch to a row.</summary>
    [Unbuilt]
    public static Image Build(SettingsMenu menu, UiObject row, Vector2 at, Func<Color> now, Color def, Action<Color> set) => null;

    /// <summary>Gives a swatch its palette; commit comes at the end of an edit.</summary>
    [Unbuilt]
    public static ColorField Attach(SettingsMenu menu, UiObject swatch, Vector2 at, Func<Color> now, Func<Color> def,
        Action<Color> set, Action commit = null) => null;
}
