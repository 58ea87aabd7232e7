namespace Tarnwel;

/// <summary>
/// The stand for night raids. Only things of the kinds in Keep stay on the map; the creatures of any night are shown beforehand,
/// and come from one side, as often as one likes, against any walls and robots.
/// </summary>
public sealed partial class RaidRange : Component
{
    const string KEY = "--polygon=";
    static readonly string[] NAMES = ["набеги", "полигон набегов", "raids"];

    public static RaidRange I;

    /// <summary>Whether this run is for the raid range.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool On;

    World w;

    /// <summary>The camera of this frame, and pixels of the world for each pixel of the screen.</summary>
    Camera cam;
    float upp = 0.5f;

    /// <summary>Whether a night is prepared and its clock waits until somebody plays it.</summary>
    public static bool Holds => On && I.Lives() && I.hold;

    /// <summary>Whether the raid is planned as for two players.</summary>
    public static bool Pair => On && I.Lives() && I.pair;

    /// <summary>The side from which all creatures come: −1 is left, 1 is right.</summary>
    public static int ActiveSide => I.Lives() ? I.side : -1;

    /// <summary>Whether a launch key's value names this stand.</summary>
    public static bool Named(string name) => NAMES.Contains((name ?? "").Trim().ToLowerInvariant());

    public static bool InArgs() => App.Args.Any(key => key.StartsWith(KEY, StringComparison.Ordinal) && Named(key[KEY.Length..]));

    /// <summary>Builds the stand, if this run is for it.</summary>
    public static void Begin(World w)
    {
        if (!On || I.Lives()) return;
        I = new SceneObject(nameof(RaidRange), w.Object).Add<RaidRange>();
        I.Init(w);
    }

    void Init(World world)
    {
        w = world;
        night = Math.Clamp(Prefs.Int(PREFS + "night", 1), 1, NIGHTS);
        toBase = Prefs.Int(PREFS + "mode") == 1;
        allNums = Prefs.Int(PREFS + "nums", 1) == 1;
        pair = Prefs.Int(PREFS + "pair") == 1;
        if (w.hero.Lives()) w.hero.Object.Active = false;
        Strip();
        BuildUi();
        if (toBase) HideWalls();
        Recount();
        Arm();
        LookAtCave(snap: true);
    }

    protected override void OnFrame()
    {
        if (!w.Lives()) return;
        FollowScreen();
        diffPlate.Paint(chosen: true);
        if (hold && Time.RealNow - countedAt > RECOUNT_EVERY) Recount();
        // While a night waits, the pause key plays it.
        if (hold && !pausedWas && PausedByKey) Play();
        pausedWas = Halt.Paused;
        SetText(playIcon, hold || Halt.Paused ? I_PLAY : I_PAUSE);
    }

    /// <summary>Whether the game is paused by its key, and not by a menu, a tool or another program's window.</summary>
    static bool PausedByKey => Halt.PausedByPlayer && !ReleaseMenu.IsOpen && App.Focused;

    /// <summary>Called once a frame, when the world's cameras have their places.</summary>
    public void Tick(Camera camera)
    {
        if (!camera.Lives() || !w.Lives()) return;
        cam = camera;
        upp = HandCam.PixelOf(cam);
        Vector2? pointer = null;
        if (!Cheats.Inspect && !w.MenuOpen && GameInput.DebugMouse is { } mouse)
        {
            bool overUi = GameInput.OverUi;
            Steer();
            EditWalls(mouse, overUi);
            if (!overUi) pointer = GameInput.MouseWorld(cam);
        }
        Ribbon();   // the film of the night's creatures
        Creatures(pointer);
        Timeline();
        Minimap();
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
        DropFilm();
        root.Discard();
    }
}
