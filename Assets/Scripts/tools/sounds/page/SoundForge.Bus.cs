namespace Tarnwel;

// The world's bus: one treatment for all sounds but the interface's.
public sealed partial class SoundForge
{
    const string ICON_BUS = "\ue59c";

    static readonly string[] BUS_NAMES = ["без шины", "шина: лёгкая", "шина: плотная"];

    Label busLabel;

    /// <summary>Adds a second line to the bar: the button that changes the bus, and the name of the present one.</summary>
    void BusControl(UiObject bar)
    {
        const float SECOND_LINE = -24, CAPTION_W = 96;
        float x = TopIcon(bar, x: 0, SECOND_LINE, ICON_BUS, "шина мира: одна обработка на все звуки — щелчок меняет", CycleBus);
        busLabel = Put(Text(bar, "", size: 11, SettingsMenu.MUTED, TextAlign.Left), x + 4, SECOND_LINE - 6, CAPTION_W, TOP_BUTTON);
        PaintBus();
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
