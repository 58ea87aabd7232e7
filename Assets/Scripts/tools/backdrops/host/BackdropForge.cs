namespace Tarnwel;

/// <summary>
/// The backdrop designer: a run in which the world is a quiet stage without creatures, and backdrops and props are placed,
/// grouped, coloured and photographed on it. It lives under the world and is made again with each one.
/// </summary>
[RunOrder(BEFORE_WORLD), NotSaved("инструмент разработчика")]
public sealed partial class BackdropForge : Component
{
    /// <summary>
    /// Run order ahead of the world, so that an Escape that closes something here doesn't open the game's menu.
    /// </summary>
    const int BEFORE_WORLD = -150;

    static readonly string[] NAMES = ["фоны", "конструктор фонов", "backdrops"];

    [Party] public static BackdropForge I;

    /// <summary>Whether the run is for designing backdrops: no creatures come, no birds fly.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool On;

    /// <summary>Whether the world's own scenery shows behind the designer's.</summary>
    [Lasting(Because.TOOL)] public static bool WorldScenery;

    public ForgeData Data { get; private set; }
    public ForgeArt Art { get; private set; }
    public ForgeScene Scene { get; private set; }
    public ForgeUi.Menu Menu { get; private set; }

    World w;
    ForgeUi.Ask ask;
    ForgeGallery gallery;
    ForgeFilters filters;

    static bool Ready => On && I.Lives();

    /// <summary>Whether the view follows the walker, and the game has the mouse.</summary>
    public static bool Walking => Ready && !I.free;

    /// <summary>Whether the arrow keys move pieces, so that the game must not have them.</summary>
    public static bool HoldsArrows => Ready && I.arrowsHeld;

    /// <summary>Whether a launch key's value names this designer.</summary>
    public static bool Named(string name) => NAMES.Contains(name?.Trim().ToLowerInvariant());

    /// <summary>Builds the designer when the run is for it.</summary>
    public static void Begin(World w)
    {
        if (!On || I.Lives()) return;
        I = new SceneObject(nameof(BackdropForge), w.Object).Add<BackdropForge>();
        I.Init(w);
    }

    void Init(World world)
    {
        w = world;
        Quiet();
        Strip(log: true);
        Data = ForgeData.Load();
        Art = new(Data);
        BuildUi();
        Scene = new(this, w, Data, Art);
        CheckCanvases();
        BuildMeasure();
        SetFree(on: true);
        if (GameConfig.Project == null)
            Note("Нет папки проекта рядом с игрой: правка в Pixelorama и запись конструктора недоступны");
    }

    protected override void OnFrame()
    {
        if (!w.Lives() || Scene == null) return;
        // Strip hides the world's things that have appeared since. PaintStrip paints the bar that shows the time of the day.
        if (Time.RealNow - strippedAt > STRIP_EVERY) Strip(log: false);
        PaintStrip();
        canvas.Order = w.MenuOpen ? BEHIND_SETTINGS : UI_ORDER;
        FitScreen();
        RaisePressed();
        if (Data.Joined && !Scene.Dragging) ShowJoined();
        filters.Tick();
        if (flashUntil > 0 && Time.RealNow >= flashUntil) ShowTip("");
        if (notePlate.Active && Time.RealNow >= noteUntil) notePlate.Active = false;
        ReadKeys();
    }

    /// <summary>Shows what a save has taken over from another copy of the game.</summary>
    void ShowJoined()
    {
        // The other copy may have grown a sheet, and moved its pieces to suit.
        Art.ReloadChanged();
        Scene.LoadBiome();
        Refilter();
        Data.Joined = false;
    }

    /// <summary>Gives the world back what was hidden, if there still is a world.</summary>
    protected override void OnGone()
    {
        if (I == this) I = null;
        if (Scene != null)
        {
            // Saves what the mouse or the arrow keys have moved.
            Scene.Release();
            Scene.SaveNudges(double.MaxValue);
            Scene.Drop();
        }
        filters?.Drop();
        DropPanels();
        if (w.Lives()) RestoreWorld();
    }
}
