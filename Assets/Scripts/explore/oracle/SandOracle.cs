using static Tarnwel.SandOracleKit;

namespace Tarnwel;

/// <summary>
/// An idol with three hourglasses, buried in the dunes. It rises for the first hero who comes near, pours a piece of a better
/// backpack in each of three sols, and then gives that to a hero who comes. Above each hourglass a small display, its tablo,
/// fills as the sand runs.
/// </summary>
public sealed partial class SandOracle : Entity
{
    /// <summary>
    /// Asleep: buried. Awake: sand runs in the hourglasses, or has run out. Handing: a hero is getting the backpack. Spent: he has it.
    /// </summary>
    public enum Phase { Asleep, Rising, Awake, Handing, Spent }

    /// <summary>Half the oracle's width in pixels.</summary>
    public const float HALF = CanvasW / 2;

    /// <summary>Begins the oracle's lines in the log.</summary>
    const string OWNER = "Песочный оракул";

    const int GLASSES = 3;

    /// <summary>Number of sorting bands for props, from the rear, among which an oracle gets one. Other kinds use more or fewer.</summary>
    const int PROP_SLOTS = 40;

    /// <summary>
    /// Sorting orders of the oracle's layers, counted from its band, from the back to the front. L_MAGIC lies beyond that band.
    /// </summary>
    const int L_BACK = 2, L_IN_GLASS = 3, L_BASE = 4, L_BOARD = 5, L_GLASS = 6, L_OVER_GLASS = 7, L_LIDS = 8, L_MOUND = 10, L_MAGIC = 30;

    /// <summary>Slows the world when a hero meets the oracle for the first time.</summary>
    readonly UpgradeSlow meet = new("oracle", OWNER);
    readonly SpriteRenderer[] glass = new SpriteRenderer[GLASSES], sand = new SpriteRenderer[GLASSES];
    readonly OraclePour[] pour = new OraclePour[GLASSES];
    SceneObject body;
    SpriteRenderer baseSr, apexSr, pupilSr, lidsSr;
    LightCore.Lamps lamps, apexLamps;
    Sprite[] flipGlass, flipSand, lidFrames;

    /// <summary>The show of the oracle's rising; null if its sheets are missing, and then the oracle does nothing.</summary>
    OracleRise rise;

    /// <summary>
    /// World time at which the oracle woke; −1 while it sleeps. It only times the rise: after a load the world's time begins at 0
    /// again, but this keeps its old value.
    /// </summary>
    float wokeAt = -1;

    public Phase State { get; set; }

    /// <summary>Whether the oracle has risen and opened its eye.</summary>
    public bool Standing => State > Phase.Rising;

    /// <summary>Pixels from the ground to the oracle's top, without the apex that hovers over it.</summary>
    public static float Height { get; } = Top.Max();
    static GameConfig.PackCfg Cfg => GameConfig.I.pack;

    public void Init(float x)
    {
        X = x;
        TakeBand(BAND_PROP, PROP_SLOTS);
        body = new("body", Object) { LocalPosition = default };
        if (!LoadSheets()) return;
        Layer("niches", Tex.Pick(Tex.Maybe("sand_oracle_back"), 0), x: 0, y: 0, L_BACK);
        for (int i = 0; i < GLASSES; i++) MakeGlass(i);
        lamps = LightCore.Attach(baseSr, offset: 0, "sand_oracle");
        MakeTablos();
        apexSr = Layer("apex", Tex.One("sand_oracle_apex"), ApexX, ApexY, L_BOARD);
        apexLamps = LightCore.Attach(apexSr, offset: 0, "sand_oracle_apex");
        pupilSr = Layer("pupil", Tex.One("sand_oracle_pupil"), x: 0, EyeY, L_OVER_GLASS);
        lidsSr = Layer("lids", Tex.Pick(lidFrames = Tex.Maybe("sand_oracle_lids"), 0), x: 0, LidsY, L_LIDS);
        rise = new SceneObject("rise", Object).Add<OracleRise>();
        rise.Init(body, x, Band + L_MOUND);
        SetUpHandout();
        MakeGlassMask();
        Pose();
    }

    bool LoadSheets()
    {
        (flipGlass, flipSand) = (Tex.Maybe("sand_oracle_flip"), Tex.Maybe("sand_oracle_flip_sand"));
        if (Tex.Maybe("sand_oracle") is not [var stone, ..])
            Log.Error("Песочный оракул: нет листа Sprites/sand_oracle — tools/pack_hourglass/gen_oracle --install");
        else if (flipGlass is not { Length: > 0 } || flipSand?.Length != flipGlass.Length)
            Log.Error("Песочный оракул: нет кадров проворота sand_oracle_flip* — tools/pack_hourglass/gen_glass_flip --install");
        else baseSr = Layer("base", stone, x: 0, y: 0, L_BASE);
        return baseSr != null;
    }

    void MakeGlass(int i)
    {
        float middle = Clocks[i] + GlassX;
        sand[i] = Layer("sand", flipSand[0], middle, GlassY, L_IN_GLASS);
        glass[i] = Layer("glass", flipGlass[0], middle, GlassY, L_GLASS);
        pour[i] = new SceneObject("pour").Add<OraclePour>();
        pour[i].Init(body, new(middle - flipSand[0].Rect.W / 2, GlassY), Band + L_IN_GLASS, flipGlass[0], flipSand[^1],
            seed: i + 1);
    }

    SpriteRenderer Layer(string name, Sprite sprite, float x, float y, int layer) =>
        body.AddSprite(name, World.LitMaterial, Band + layer, sprite, new(x, y));

    protected override void OnFrame()
    {
        if (rise == null || !World.I.Lives()) return;
        var hero = PackHandover.Nearest(X);
        float near = hero == null ? float.MaxValue : Math.Abs(hero.X - X), dt = Time.Delta;
        meet.Tick(hero, near, Cfg.oracleWake, ready: State != Phase.Spent);
        if (State == Phase.Asleep)
        {
            if (near < Cfg.oracleWake) Wake();
            return;
        }
        if (State == Phase.Rising) Rise(WorldTime.Now - wokeAt);
        FollowClock();
        Pose();
        MovePupil(hero, dt);
        ShowTablos(TABLO_CATCH * dt);
        if (target == null) PrepareParts();
        TurnGlasses(dt, heard: true);
        HandoutUpdate(dt);
    }

    protected override void OnGone() => meet.Release();
}
