namespace Tarnwel;

/// <summary>
/// The eye in the rock at the end of the wastes. It never walks: it slams the ground in front of it with one arm, and spits at
/// those who shoot. Its shapes are given as (d, up): pixels from its X toward the end of the map, and above the ground.
/// </summary>
[NotSaved("делает край карты; гибель и раны пишет мир (CavesSave)")]
public partial class RiftBoss : Entity, ISideBoss, ISiegeTarget, World.IBossDen, IMortarTarget
{
    /// <summary>Pixels by which the rock reaches into the map, and by which a camera may look past the map's end.</summary>
    public const float REACH = 145, VIEW = 330;

    /// <summary>Pixels into the rock at which its defenders come out.</summary>
    const float DEFEND_D = 128;

    /// <summary>Pixels from the middle of the nearest view within which its body is painted.</summary>
    const float DRAW_RANGE = 1100;

    /// <summary>Seconds that a breath takes in sleep, and awake by night and by day.</summary>
    const float BREATH_ASLEEP = 4, BREATH_NIGHT = 2.5f, BREATH_DAY = 2.4f;

    public static RiftBoss I;

    /// <summary>Second of its life at which the boss dies, for a show; 0 for never.</summary>
    [Lasting(Because.TOOL)]
    public static float DemoKillAt;

    /// <summary>Whether the shield lights up by itself, for a show.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoShield;

    public readonly BossGuard Guard = new();

    /// <summary>End of the map at which the boss sits: −1 the left one, 1 the right one.</summary>
    int side;

    /// <summary>Seconds since the boss was made, and the phase of its breath in radians.</summary>
    float clock, breath;

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    /// <param name="line">Pixels from the middle of the map at which the rock begins.</param>
    public static RiftBoss Spawn(SceneObject stage, int side, float line)
    {
        var boss = new SceneObject("RiftBoss", stage).Add<RiftBoss>();
        boss.Init(side, (line + RiftArt.PAD) * side);
        return boss;
    }

    void Init(int end, float footX)
    {
        (side, I, X) = (end, this, Maths.Round(footX));
        TakeBand(BAND_RIFT, slots: 1);
        Build();
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        float dt = Time.Delta;
        clock += dt;
        var hero = w.HeroBodyNear(X, static hero => hero.IsWhole) ?? w.HeroBodyNear(X);
        var quarry = Alive ? Quarry(w, hero) : null;
        if (w.IsNight) Heal(dt);
        Decide(dt, w, quarry);
        if (Alive)
        {
            Sounds();
            Prowl(dt, w, hero);
        }
        if (!gone) Boil(dt);
        MoveEye(dt, w.IsNight, quarry ?? hero);
        breath += dt * 2 * Maths.PI / (phase == Phase.Sleep ? BREATH_ASLEEP : w.IsNight ? BREATH_NIGHT : BREATH_DAY);
        Dust(dt);
        bool seen = World.ViewDistance(X) < DRAW_RANGE;
        if (seen && !gone) Draw(dt);
        if (seen && P != null) DrawEffects();
        if (dead) Dying(dt);
        else if (DemoKillAt > 0 && clock >= DemoKillAt)
        {
            DemoKillAt = 0;
            Die();
        }
        Guard.Tick(dt, w, WorldX(DEFEND_D), side, Alive, Cfg.bossDefendK);
        ShieldTick(dt);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }
}
