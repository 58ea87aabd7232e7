namespace Tarnwel;

/// <summary>
/// The version in the lower left corner; for a developer also the name of the graphics interface, and a note if the game runs in
/// the project's folder.
/// </summary>
[NotSaved("показывает номер сборки")]
public sealed class VersionTag : Component
{
    /// <summary>Sorting order of the label's canvas.</summary>
    const int ORDER = 900;

    /// <summary>Pixels from the screen's edges.</summary>
    const float MARGIN = 8;

    /// <summary>Pixels: side of the icon, and the gap between it and the version.</summary>
    const float ICON = 16, ICON_GAP = 6;
    static readonly Color INK = new(0.62f, 0.64f, 0.68f, 0.55f);

    Label label;

    /// <summary>The icon which says that the game's trace is being written; made when it is first needed.</summary>
    UiObject trace;

    /// <summary>Font size that the label has; −1 before it has one.</summary>
    int dressed = -1;

    /// <summary>Whether the text was written for the players' mode; null before it was written.</summary>
    bool? written;

    /// <summary>Whether the height of the digits must be measured again.</summary>
    bool inkDirty = true;

    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Make("VersionTag", ORDER, parent);
        (canvas.PixelPerfect, canvas.CatchesPointer) = (true, false);
        canvas.Object.Add<VersionTag>().Init();
    }

    void Init()
    {
        label = InCorner("version", new(400, 40)).Add<Label>();
        label.Font = Fonts.Small;
        (label.Align, label.Wraps, label.Overflows) = (TextAlign.BottomLeft, false, true);
        (label.CatchesPointer, label.Color, label.Enabled) = (false, INK, false);
        Write();
        Dress();
    }

    UiObject InCorner(string name, Vector2 size) =>
        new(name, Object) { AnchorMin = default, AnchorMax = default, Pivot = default, Place = new(MARGIN), Size = size };

    protected override void OnFrame()
    {
        Dress();
        Write();
        bool noBot = !Bot.Requested, paused = noBot && ReleaseMenu.IsOpen && !SaveShot.TakingPicture;
        bool menu = paused || noBot && World.I.SettingsOpen;
        label.Enabled = menu || Hud.Shown && !CornerTaken;
        ShowTrace(GameTrace.On && (!ReleaseMode.On && CheatBar.Shown && (menu || !CornerTaken) || paused));
    }

    /// <summary>Whether a tool has its own things where the label would stand. The bot's caption stands there over menus too.</summary>
    static bool CornerTaken => World.ToolWorld || World.I.GaitOpen || Bot.Requested;

    /// <summary>Writes the text, and again whenever the developer mode has been switched on or off.</summary>
    void Write()
    {
        bool release = ReleaseMode.On;
        if (written == release) return;
        (written, inkDirty) = (release, true);
        string note = GameConfig.Snapshot ? " · history" : GameConfig.Project != null && !release ? " · developer mode" : "";
        label.Text = App.Version + note + (release || Api() == "" ? "" : " · " + Api());
    }

    /// <summary>Name of the graphics interface, without the driver's long version.</summary>
    public static string Api() => App.GraphicsApi.Split(' ')[0];

    /// <summary>Gives the text the size that the settings ask for now.</summary>
    void Dress()
    {
        int size = Math.Max(1, Maths.RoundInt(GameConfig.I.game.versionFont));
        if (size == dressed) return;
        (label.FontSize, dressed, inkDirty) = (size, size, true);
    }

    void ShowTrace(bool wanted)
    {
        if (wanted && trace == null)
        {
            trace = InCorner("trace", new(ICON));
            CheatIcons.TraceOn(trace, INK);
            trace.Active = false;
        }
        if (trace == null) return;
        if (trace.Active != wanted)
        {
            (trace.Active, inkDirty) = (wanted, true);
            label.Box.Place = new(wanted ? MARGIN + ICON + ICON_GAP : MARGIN, MARGIN);
        }
        if (wanted && inkDirty) trace.Place = new(MARGIN, MARGIN + MeasureInk() - ICON / 2);
    }

    /// <summary>Measures how far the middle of the version's digits is above the label's lower edge.</summary>
    float MeasureInk()
    {
        inkDirty = false;
        var digits = new TextLayout();
        digits.Lay(App.Version, label.Settings);
        if (digits.Corners.Count == 0) return ICON / 2;
        return (digits.Corners.Min(at => at.Y) + digits.Corners.Max(at => at.Y)) / 2 / label.PixelsPerUnit;
    }
}
