/*
 * Holds the palette that the tools' panels, texts and popups draw with: fixed colours, and two for
 * scrolling that are read from the configuration at each call, so a change there shows at the next
 * read.
 */
namespace Tarnwel;

/// <summary>The colours of all developer tools.</summary>
public sealed partial class SettingsMenu
{
    public static readonly Color
        PANEL  = new(0.086f, 0.098f, 0.133f),
        PANEL2 = new(0.11f, 0.125f, 0.19f),
        LINE   = new(0.15f, 0.17f, 0.23f),
        TEXT   = new(0.9f, 0.91f, 0.94f),
        MUTED  = new(0.54f, 0.57f, 0.66f),
        ACCENT = new(0.35f, 0.95f, 1),
        AMBER  = new(1, 0.78f, 0.35f),
        CLEAR  = new(0, 0, 0, 0);

    public static Color RAIL => ColorField.ToColor(GameConfig.I.game.scrollRailColor);
    public static Color THUMB => ColorField.ToColor(GameConfig.I.game.scrollThumbColor);
}
