namespace Tarnwel;

// The world's bus: one treatment for all sounds but those of the screen.
public sealed partial class SoundForge
{
    const string ICON_BUS = "\ue59c";

    static readonly string[] BUS_NAMES = ["без шины", "шина: лёгкая", "шина: плотная"];

    Label busLabel;

    /// <summary>
    /// Adds the button that changes the treatment of all sounds, and the name of the present one; returns their right end.
    /// </summary>
    float BusControl(UiObject bar, float x, float y)
    {
        const float CAPTION_W = 96;
        x = TopIcon(bar, x, y, ICON_BUS, "шина мира: одна обработка на все звуки — щелчок меняет", CycleBus);
        busLabel = Put(Text(bar, "", size: 11, SettingsMenu.MUTED, TextAlign.Left), x + 4, y - 6, CAPTION_W, TOP_ICON);
        PaintBus();
        return x + 4 + CAPTION_W;
    }

    void PaintBus()
    {
        if (!busLabel.Lives()) return;
        busLabel.Text = BUS_NAMES[Math.Clamp(bus, 0, BUS_NAMES.Length - 1)];
        busLabel.Color = bus != busBaked ? MARK_PENDING : bus > 0 ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
    }

    /// <summary>
    /// Chooses the next treatment. The tool applies it at once, the game when its clips are made the next time.
    /// </summary>
    void CycleBus()
    {
        bus = (bus + 1) % BUS_NAMES.Length;
        PaintBus();
        Save();
        if (playing != null) RenderNow(playing);
    }
}
