namespace Tarnwel;

/// <summary>
/// The titan in the world, from the moment it leaves its shaft until it is a wreck. Its body is a <see cref="TitanRig"/>, and
/// a <see cref="TitanSwap"/> lets a pilot in and out and drives it.
/// </summary>
public sealed partial class TitanField : Component, World.ICamTarget, ITitanBody
{
    public const int ORDER = Entity.BAND_TITAN;

    /// <summary>Half the width of the titan's torso, in pixels.</summary>
    public const float BODY_HALF = 70;

    internal const string TRACE = "титан";

    /// <summary>Pixels that the titan keeps from the end of the world: on the boss's side, and on the other.</summary>
    const float BOSS_END = 50, SAFE_END = 200;

    /// <summary>Pixels in front of the titan at which a test lets its weapons aim. In play the titan aims by itself.</summary>
    const float AIM_AHEAD = 420;

    public static TitanField I;

    TitanRig rig;
    World w;
    TitanSwap swap;

    public TitanRig Rig => rig;
    public TitanSwap Swap => swap;
    public float X => swap.TitanX;
    public float TitanX => X;
    public int TitanFace => rig.Facing;

    /// <summary>The titan's body; null without one.</summary>
    public SceneObject Body => rig.Alive()?.Object;
    public Vector2 EyeAt => rig.Lives() ? rig.EyeAt : new(X, 0);

    /// <summary>Sorting order of the titan's body.</summary>
    public int BandOf => rig.Alive()?.Body.Alive()?.Order ?? 0;

    static GameConfig.TitanCfg Cfg => GameConfig.I.titan;

    /// <summary>Adds a titan without a shaft.</summary>
    public static void Spawn(World w, float x)
    {
        var rig = new SceneObject("titan", w.Stage) { Position = new(Maths.Round(w.HoldX(x)), 0) }.Add<TitanRig>();
        rig.Init(ORDER);
        rig.Armed = true;
        Adopt(w, rig);
    }

    /// <summary>Makes a titan of a body, which has left its shaft or never had one.</summary>
    public static TitanField Adopt(World w, TitanRig rig)
    {
        var titan = new SceneObject("TitanField", w.Stage).Add<TitanField>();
        float lo = World.WorldLo + (World.BossSide < 0 ? BOSS_END : SAFE_END);
        float hi = World.WorldHi - (World.BossSide > 0 ? BOSS_END : SAFE_END);
        (titan.w, titan.rig, titan.Hp) = (w, rig, titan.MaxHp);
        titan.dmgFx.Swap = titan.swap = new(titan.Object, rig, w.hero.X, lo, hi, ORDER, w.hero)
            { AutoBounds = titan.WalkerBounds };
        titan.lastTitanX = rig.Center(titan.X);
        titan.PilotBody = TitanPilot.Attach(titan, rig);
        I = titan;
        TitanBody.Add(titan);
        Log.Info($"Титан в игре: стоит в x={Maths.RoundInt(titan.X)}");
        return titan;
    }

    protected override void OnFrame()
    {
        if (swap == null || !w.Lives() || !w.hero.Lives() || !rig.Lives()) return;
        float dt = Time.Delta;
        SpitFx(dt);
        if (TitanBlast.Holds(rig)) Dying(dt);
        else if (DiesByKey(dt)) return;
        else if (w.ScreenStopsWorld || w.GameOver) swap.Follow();
        else Live(dt);
    }

    void Live(float dt)
    {
        PickWalker();
        var (axis, up) = SelfTest ? RunTest(dt) : ReadPilot();
        bool fire = StandOpen && GameInput.Keys is { } keys && keys[Key.Space].Down;
        if (swap.InTitan && PilotSeat == 0 && GameInput.ExitPressed()) swap.BeginAstroOut();
        // In play the rockets aren't fired by this press: AutoSalvo fires them.
        swap.Tick(dt, axis, up, fire, X + rig.Facing * AIM_AHEAD, salvo: SelfTest && up);
        ApplyShove(dt);
        rig.LightsOn = Pilot;
        FollowCam(dt, X);
        Whiten();
        Boost(dt);
        AutoSalvo(dt);
        AutoCannon(dt);
        StompFoes(axis);
        swap.Follow();
        swap.Invite(Invites);
        ShowDamage(dt);
        rig.Flickered = dmgFx.LightsOut;
        Zoom();
    }

    bool StandOpen => w.Titans.Lives() && w.Titans.IsOpen;

    protected override void OnGone()
    {
        DropVeils();
        if (I != this) return;
        I = null;
        w.Alive()?.ClearViewTarget(this);
        if (ZoomCore.ModeKey == ZoomCore.Titan) ZoomCore.SetMode(ZoomCore.Walker, zoomOut: 1);
    }
}
