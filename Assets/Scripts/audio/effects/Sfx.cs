namespace Tarnwel;

/// <summary>
/// Plays the game's sounds by their ids. Sounds with a place are quieter from farther away. A height of NaN means the ground's,
/// or within an orbit scope that of the scope.
/// </summary>
public sealed partial class Sfx : Component
{
    /// <summary>Voices that are made. The settings say how many of them are used.</summary>
    const int VOICES = 32;

    /// <summary>Seconds at the start of a world without its sounds, as things still move into place.</summary>
    const float QUIET_START = 1;

    /// <summary>Seconds of waiting for a partner after which the world's sounds pause. Shorter waits are too common.</summary>
    const float WAIT = 0.25f;
    const string CLICK = "ui_click";

    public static Sfx I;

    /// <summary>Whether the log tells who plays what, and why something isn't heard.</summary>
    static bool TraceCalls => LaunchKeys.Has("--sfxlog");

    readonly Voice[] voices = new Voice[VOICES];

    /// <summary>What lies under a click of the mouse.</summary>
    readonly List<Graphic> hits = [];

    /// <summary>Real time of the first frame; below 0 before it.</summary>
    double bornAt = -1;

    /// <summary>Whether the world is paused, and its sounds with it.</summary>
    bool paused;

    /// <summary>Real time of the last frame in which the world didn't wait for a partner.</summary>
    double playedAt;

    static GameConfig.SfxCfg Cfg => GameConfig.I.sounds;
    static float Volume => Maths.Clamp01(Cfg.sfx);
    static bool Stopped => Time.Scale <= 0;

    /// <summary>Number of voices that may be used.</summary>
    static int Live => Math.Clamp(Maths.RoundInt(Cfg.voices), 1, VOICES);

    /// <summary>How many times one sound may play at once. Each time may take several voices.</summary>
    static int PerSound => Math.Max(1, Maths.RoundInt(Cfg.perSound));

    public static bool On => I.Lives() && Cfg.SfxOn;

    /// <summary>True in a world's first moments, in which it makes no sound yet.</summary>
    public static bool Quiet => !I.Lives() || I.bornAt < 0 || Time.RealNow - I.bornAt < QUIET_START;

    /// <summary>Whether a sound of the world may begin now.</summary>
    static bool Open => On && !Stopped && !Quiet;

    public static void Create(SceneObject parent)
    {
        I = new SceneObject("Sfx", parent).Add<Sfx>();
        SoundForge.Prepare(I.Object);
    }

    protected override void OnWake()
    {
        for (int i = 0; i < VOICES; i++) voices[i] = new(AddSource());
        ReadTables();
        Warm();
        // Otherwise the first play of a sound could make this grow in the middle of the game.
        lastAt.EnsureCapacity(clips.Count);
    }

    AudioSource AddSource()
    {
        var source = Object.Add<AudioSource>();
        source.IgnoresPause = true;
        return source;
    }

    protected override void OnFrame()
    {
        if (bornAt < 0) bornAt = Time.RealNow;
        SoundForge.Headless();
        HearClick();
    }

    protected override void OnLate()
    {
        playedAt = Time.RealNow;
        if (!Cfg.SfxOn) StopAll();
        Freeze(Stopped);
        TickPulses(Cfg.SfxOn && !paused);
        FadeCut();
        if (Cfg.SfxOn && !paused) Follow();
        TickHeld();
    }

    /// <summary>
    /// Called in every frame in which the world stands still for a partner on another machine. The next frame of play lets its
    /// sounds go on.
    /// </summary>
    public static void WorldWaits()
    {
        if (I.Lives() && Time.RealNow - I.playedAt > WAIT) I.Freeze(stop: true);
    }

    protected override void OnQuit() => SoundForge.FlushSave();

    /// <summary>Plays a click when a button of the interface is pressed, except for the quiet ones.</summary>
    void HearClick()
    {
        if (Mouse.Current is not { Left.Down: true } mouse || !UiEvents.Current.Lives()) return;
        UiEvents.CollectHits(mouse.Position, hits);
        var under = hits is [var first, ..] ? first.Object.GetAbove<Selectable>() : null;
        hits.Clear();
        if (under is Button { Usable: true } button && button.Object.Get<QuietClick>() == null) Ui(CLICK);
    }
}
