namespace Tarnwel;

/// <summary>
/// The salt den at the end of the desert. The ooze wanders inside it, a glowing creature; three claws guard it from under the
/// sand. When they are dead the ground quakes and the ooze rises out of the crystals; only the ooze has the boss's hit points.
/// </summary>
public sealed partial class SaltRock : Component, IMortarTarget, ISideBoss, ISiegeTarget
{
    /// <summary>Pixels behind the front edge between which the glowing creature wanders.</summary>
    const float WALK_LO = 176, WALK_HI = 292;

    /// <summary>Number of steps in which the creature crosses the den. It rests between them.</summary>
    const float STOPS = 6;

    /// <summary>Radians per second of the two slow waves that move the creature.</summary>
    const float WANDER = 0.36f, WANDER2 = 0.89f;

    /// <summary>Pixels per second at which the creature makes for the gap when the quake begins.</summary>
    const float TO_GAP = 80;

    /// <summary>Pixels from the front edge to the place in front of it from which the den's sounds come.</summary>
    const float VOICE_OUT = 10;

    /// <summary>Pixels between the claws' reach and a safe place.</summary>
    const float SAFE_MARGIN = 40;

    /// <summary>Seconds after the kill in which the creature's body melts away.</summary>
    const float UNDER_GONE = 3.4f;

    /// <summary>Random seeds of the shapes of the body in the soil and of the pool.</summary>
    const int BLOB_SEED = 11, POOL_SEED = 7;

    public static SaltRock I;

    /// <summary>Seconds until all claws die, for a show; 0 for never. The quake and the ooze follow.</summary>
    [Lasting(Because.TOOL)]
    public static float DemoRiseIn;

    /// <summary>Whether the boss dies as soon as the ooze is out, for a show.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoKill;

    public readonly BossGuard Guard = new();

    /// <summary>The pieces of a den at this end of the map.</summary>
    SaltRockKit.Side side;
    SaltBlob blob;

    /// <summary>ooze: the creature while it is inside the den. outside: the same creature once it has come out.</summary>
    SaltOoze ooze;
    SaltOozeOut outside;
    SaltQuake quake;

    /// <summary>The creature's last depth in the den; NaN before the first frame.</summary>
    float walkAt = float.NaN;

    /// <summary>World x of the light that wanders through the crystals and fills them; −∞ once the boss is dead.</summary>
    float LightX { get; set; }

    /// <summary>World x of the den's left edge.</summary>
    public float X { get; private set; }
    public bool LeftSide { get; private set; }
    public SaltMouth Mouth { get; private set; }

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    public int Side => LeftSide ? -1 : 1;

    /// <summary>Direction from the den to the middle of the map, −1 or 1.</summary>
    public int Out => -Side;

    /// <summary>World x of the den's front edge.</summary>
    public float FrontX => ToWorld(0);

    /// <summary>World x from which the den's sounds come.</summary>
    public float VoiceX => ToWorld(-VOICE_OUT);

    /// <summary>World x nearest to the boss at which robots are out of its reach.</summary>
    public float SafeX => ToWorld(-Cfg.saltClawReach - SAFE_MARGIN);

    /// <summary>Returns world x of a depth, which counts pixels behind the front edge.</summary>
    public float ToWorld(float depth) => LeftSide ? X + SaltRockKit.Mirror - depth : X + depth;

    /// <summary>
    /// Returns the depth of a place, the reverse of <see cref="ToWorld"/>; it is below 0 in front of the den. Depths run to the
    /// right, as in the den at the map's right end; for the left one they are mirrored.
    /// </summary>
    public float ToRight(float x) => LeftSide ? X - x + SaltRockKit.Mirror : x - X;

    /// <param name="line">Pixels from the base to the den's front edge.</param>
    public static void Spawn(SceneObject stage, int side, float line) =>
        new SceneObject("SaltRock", stage).Add<SaltRock>().Init(side < 0 ? -line - SaltRockKit.Mirror : line, side < 0);

    void Init(float left, bool leftSide)
    {
        (X, LeftSide, side) = (Maths.Round(left), leftSide, leftSide ? SaltRockKit.Left : SaltRockKit.Right);
        BackgroundSounds.Add(this, "salt_den", "bg_salt_den", () => (SeenSpan.X, SeenSpan.Y));
        Object.Position = new(X, 0);
        Tex.Warm(Tex.SALT);
        var tips = BuildPieces();
        LightX = X + side.Home;

        int above = ORDER + side.Pieces.Length + 1;
        blob = SaltBlob.Make(Object, BLOB_SEED, leftSide);
        ooze = SaltOoze.Make(Object, ORDER + OOZE_AT, POOL_SEED);
        ooze.Tick(dt: 0, ToWorld(WALK_LO));
        outside = SaltOozeOut.Make(this, X, leftSide, above);
        quake = new(this, tips, above + 2);
        Mouth = SaltMouth.Make(Object, X, leftSide, above + 1);
        I = this;
        MakeClaws();
    }

    protected override void OnFrame()
    {
        if (renderers.Length == 0) return;
        float dt = Time.Delta;
        RunDemos(dt);
        Rouse();
        quake.Tick(dt);

        float depth = Walk(dt), shrink = dead ? 1 - Ease.Smooth(deadT / UNDER_GONE) : 1;
        LightX = dead ? float.NegativeInfinity : ToWorld(depth);
        LeadClaws(dt);
        if (dead) AfterDeath(dt);
        else Guard.Tick(dt, World.I, Mouth.X, Side, alive: true, Cfg.saltDefendK);

        (blob.Shrink, ooze.Shrink, ooze.Visible) = (shrink, shrink, outside.InnerFade);
        blob.Tick(dt, depth);
        ooze.Tick(dt, ToWorld(depth));
        LightCrystals(dt);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    void RunDemos(float dt)
    {
        if (DemoRiseIn > 0 && claws.Length > 0 && (DemoRiseIn = Math.Max(DemoRiseIn - dt, 0)) == 0)
            foreach (var claw in claws)
                if (Fights(claw)) claw.RestoreDead(claw.X);
        if (!DemoKill || !OutStanding) return;
        DemoKill = false;
        Hurt(MaxHp, "cheat_bosskill");
    }

    /// <summary>Makes the ground quake once the last claw is dead, and then lets the ooze out.</summary>
    void Rouse()
    {
        if (outside.Started || dead || claws.Length == 0 || AnyClawFights) return;
        quake.Begin();
        if (!quake.Ready) return;
        quake.Burst();
        outside.Emerge();
    }

    float Walk(float dt)
    {
        float wander = Wander(WorldTime.Now);
        if (!outside.Started && !quake.Shaking) return walkAt = wander;
        return walkAt = Maths.Toward(float.IsNaN(walkAt) ? wander : walkAt, SaltOozeOut.GAP_X, TO_GAP * dt);
    }

    /// <summary>Returns the creature's depth at a time. It rests at a stop, and glides over the middle of each step.</summary>
    static float Wander(float t)
    {
        const float REST = 0.3f;
        float steps = Maths.Clamp01(0.5f - 0.36f * Maths.Cos(WANDER * t) - 0.12f * Maths.Cos(WANDER2 * t)) * STOPS;
        float stop = MathF.Floor(steps), glide = Ease.Smooth((steps - stop - REST) / (1 - 2 * REST));
        return Maths.Lerp(WALK_LO, WALK_HI, (stop + glide) / STOPS);
    }
}
