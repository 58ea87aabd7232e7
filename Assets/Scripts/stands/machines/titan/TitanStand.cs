namespace Tarnwel;

/// <summary>
/// The test stand for the titan: two of them to board and drive, the shafts that raise them, the pads that open shafts, the
/// institute, and the parts of a wreck.
/// </summary>
public sealed partial class TitanStand : TestStand
{
    /// <summary>Pixels that titans can walk to either side of the middle.</summary>
    const float RANGE = 2000;

    /// <summary>World x at which the titans' weapons aim, wherever they stand: no distance from them.</summary>
    const float TARGET_AHEAD = 420;

    /// <summary>X of the second titan and of the hero.</summary>
    const float SECOND_AT = -1450, HERO_AT = 320;

    /// <summary>Speed of the titans in slow motion, as a share of the usual one.</summary>
    const float SLOW = 0.25f;

    /// <summary>Seconds of walking to one side, and of standing after it, while a titan walks by itself.</summary>
    const float DEMO_WALK = 3.5f, DEMO_REST = 2.5f;

    readonly List<Body> titans = [];

    /// <summary>The titan that is steered, or else the one that the walker can board first.</summary>
    Body lead;
    TitanBoost boost;

    /// <summary>
    /// Whether the world's own walker is on the stand. Otherwise the titan's doll of a walker stands in for him.
    /// </summary>
    bool realHero;

    /// <summary>
    /// The code of the party's titan shaft, and whether it has been found. They come back when the stand closes, which uses a
    /// code of its own.
    /// </summary>
    (int[] Code, bool Found) partyKey;
    float demoT;

    /// <summary>Whether the titans and their shafts run at a quarter of their speed; the world's own walker doesn't.</summary>
    public bool Slow;

    /// <summary>Whether the titan walks to and fro by itself.</summary>
    public bool Demo;

    public override bool AimsBeam => false;
    static GameConfig.TitanCfg Cfg => GameConfig.I.titan;

    public override void Init(World world)
    {
        base.Init(world);
        new SceneObject("TitanStandPanel", Object).Add<TitanStandPanel>().Init(this);
    }

    protected override void SetUp()
    {
        partyKey = (TitanKey.Code, TitanKey.Found);
        realHero = w.hero.Lives() && !Demo && !SelfTest && !SwapTest && !HatchTest;
        if (realHero) w.BringHero(HERO_AT);
        Build();
        w.PlaceCamera(0, Zoom());
    }

    protected override void PackUp()
    {
        ZoomCore.SetMode(ZoomCore.Walker, zoomOut: 1);
        SlowMotion.Drop();
        FreeHero();
        foreach (var titan in titans)
        {
            TitanBody.Remove(titan);
            titan.Swap.Retire();
        }
        titans.Clear();
        ForgetBlast();
        (lead, hatch, damage, realHero) = (null, null, 0, false);
        (TitanKey.Code, TitanKey.Found) = partyKey;
    }

    /// <summary>Gets the hero's pilot out of the titan, or back from wherever he is on foot.</summary>
    void FreeHero()
    {
        if (!realHero || !w.hero.Lives()) return;
        foreach (var titan in titans) titan.Swap.Vacate();
        w.SeatPilot();
        w.hero.Hold(false);
        w.hero.ShowBody(true);
    }

    public override void Tick(float dt)
    {
        if (!IsOpen) return;
        RestoreAfterBlast(force: false);
        lead = titans.Find(static titan => !titan.Swap.InHero) ?? FirstToBoard();
        float titanDt = Slow ? SLOW * dt : dt;
        var (axis, up) = Steer(dt, titanDt);
        bool busy = RunHatch(titanDt) && lead == titans[0];
        RunGates(titanDt);
        boost.Tick(lead.Rig, lead.Swap.InTitan && GameInput.Boost(), titanDt);
        float focus = Drive(titanDt, axis, up, busy);
        ShowTuned();
        foreach (var titan in titans) Live(titan, titanDt, axis);
        Look(focus);
    }

    Body FirstToBoard()
    {
        var best = titans[0];
        foreach (var titan in titans)
            if (titan.Reach < best.Reach) best = titan;
        return best;
    }

    (float Axis, bool Up) Steer(float dt, float titanDt)
    {
        if (SelfTest) return (RunTest(dt), false);
        if (SwapTest) return RunSwapTest(dt);
        bool up = GameInput.Pressed(GameInput.Command.Up) && !Astronaut.Out;
        if (up && lead.Swap.CanSwap) GameInput.EatEnter();
        if (realHero && lead.Swap.InTitan && IsUp(lead) && GameInput.ExitPressed()) lead.Swap.BeginAstroOut();
        return (Demo ? DemoAxis(titanDt) : GameInput.Axis(), up);
    }

    float DemoAxis(float dt)
    {
        const float TURN = DEMO_WALK + DEMO_REST;
        demoT = (demoT + dt) % (2 * TURN);
        return demoT % TURN >= DEMO_WALK ? 0 : demoT < TURN ? 1 : -1;
    }

    /// <summary>
    /// Steers the titan for a frame; returns the x at which the view should look. A titan on its shaft's deck waits until it is
    /// up.
    /// </summary>
    float Drive(float dt, float axis, bool up, bool busy)
    {
        if (TitanBlast.Holds(lead.Rig) || busy && lead.Swap.InTitan) return lead.BodyX;
        bool fire = !GameInput.Blocked && GameInput.Keys is { } keys && keys[Key.Space].Down;
        return lead.Swap.Tick(dt, axis, up && !busy, fire, TARGET_AHEAD);
    }

    /// <summary>Shows the jets, or the bar of their fuel, while their settings are being edited.</summary>
    void ShowTuned()
    {
        if (Tune.Active("titan_boost")) TitanJets.Draw(lead.Rig, 1);
        if (Tune.Active("titan_boost_bar")) TitanJets.Bar(lead.Rig, (1 + Maths.Sin(WorldTime.Now)) / 2, empty: false);
    }

    void Live(Body titan, float dt, float axis)
    {
        var (rig, swap, blasting) = (titan.Rig, titan.Swap, Blasting(titan));
        if (!blasting) TitanField.Stomp(w, rig, titan.BodyX, swap.InTitan && !(titan == lead && axis != 0) && !rig.Salvoing);
        if (titan != lead && !TitanBlast.Holds(rig)) swap.Tick(dt, axis: 0, up: false, fire: false, TARGET_AHEAD);
        rig.LightsOn = swap.InTitan;
        swap.Follow();
        if (!blasting) swap.Invite(swap.CanSwap);
        int order = rig.LayerRenderer(FRONT_LAYER).Alive()?.Order ?? Protagonist.ORDER_WORLD;
        titan.Fx.Tick(rig, hp: 1 - titan.Damage, max: 1, dt, order);
        if (!blasting) rig.Flickered = titan.Fx.LightsOut;
    }

    /// <summary>Points the camera at the pilot while he is on foot, and after a blast at the wreck.</summary>
    void Look(float focus)
    {
        var target = World.CamTarget.Alive();
        if (target is TitanWreckCam || Astronaut.Out) w.PlaceCamera(target?.CamX ?? w.hero.X, World.StandZoom);
        else w.PlaceCamera(focus, Zoom());
    }

    float Zoom()
    {
        float view = lead.Swap.View;
        ZoomCore.SetMode(view > 0.5f ? ZoomCore.Titan : ZoomCore.Walker, Maths.Lerp(1, GameConfig.I.camera.titanZoom, view));
        return World.StandZoom;
    }
}
