namespace Tarnwel;

/// <summary>
/// The carousel, a workshop that makes the rocket's cabin. Two repairmen ride its disk until they fly apart into atoms. These are
/// laid down row by row, as on a potter's wheel. Points are pixels from the middle of the building's foot.
/// </summary>
[NotSaved("карусель: плату и готовность пишет запись ракеты, место — карта мира")]
public sealed partial class Centrifuge : PartWorkshop
{
    /// <summary>
    /// The steps of a run. Waiting: for two riders. Spin: the disk speeds up. Vortex: their atoms whirl. Potter: the cabin grows.
    /// Opening: the roof opens, and a platform lifts the cabin. Ready: it waits for a drone. Pickup: the drone takes it.
    /// </summary>
    public enum Stage { Waiting, Spin, Vortex, Potter, Opening, Ready, Pickup }

    /// <summary>
    /// Fixed numbers, not settings: grams that a bay costs, and seconds of speeding up the disk and of building up the cabin.
    /// </summary>
    public static class Cfg
    {
        public const float carCost = 3, carSpin = 9, carPrint = 12;
    }

    /// <summary>
    /// Sorting orders of the layers above Band, from back to front. B: behind the cabin. F: in front of it. FX: sparks. Those from
    /// 16 on share the next building's band, which stands elsewhere.
    /// </summary>
    const int O_BACK = 0, O_DECOR_IN = 1, O_ROBOT_B = 2, O_FX_B = 5, O_PILLAR = 6, O_CAB = 7, O_ROBOT_F = 8, O_FX_F = 11,
        O_DISK = 12, O_GLASS = 13, O_SHUTTER = 14, O_FRONT = 15, O_PAD = 16, O_TOWER = 17, O_DECOR_OUT = 19, O_SPIN = 20,
        O_LEG = 21, O_OUT = 22;

    /// <summary>Height of the disk's floor.</summary>
    internal const float FLOOR = 27;

    /// <summary>Pixels that drones keep clear of: half the building's width, and its height.</summary>
    const float HALF = 160, TOP = 204;

    internal Stage stage;

    public static Centrifuge Create(SceneObject parent, float x) => Create<Centrifuge>("centrifuge", parent, x);

    protected override void Build()
    {
        MakeMachinery();
        NewPart();
        bays = [new(this, side: -1), new(this, side: 1)];
        var legs = new DronePad.Traps
        {
            RiseL = Tex.Frames("cent_trap_rise_l"), RiseR = Tex.Frames("cent_trap_rise_r"),
            SnapL = Tex.Frames("cent_trap_snap_l"), SnapR = Tex.Frames("cent_trap_snap_r"),
            LX = -66, RX = 65,
        };
        pad = new(Object, CX, SOCKET, Band + O_LEG, Band + O_OUT, legs)
            { Away = () => platformRise.Want = 0, Done = StartOver, Lost = ReplacePart };
        (sparks, atomDots) = (new(this, O_FX_F, O_OUT), new(this, "atoms", O_FX_B, O_FX_F));
        Draw();
        DecorInit();
    }

    public override bool Started => stage != Stage.Waiting;
    public override bool Ready => stage == Stage.Ready;
    protected override bool Opening => stage == Stage.Opening;
    public override bool HandingOver => stage == Stage.Pickup;
    protected override string FinishedEvent => "rocket_cabin";

    protected override Vector2 Obstacle => new(HALF, TOP);
    protected override float CargoHalf => part.Half.Max();

    bool Working => stage is Stage.Spin or Stage.Vortex or Stage.Potter;

    public void Tick(float dt)
    {
        dt = Math.Min(dt, LONGEST_STEP);
        stageT += dt;
        clock += dt;
        foreach (var bay in bays) BayTick(bay, dt);
        StageTick(dt);
        MoveMachinery(dt);
        Hum();
        Atoms(dt);
        Effects(dt);
        pad.Tick(dt);
        Draw();
        DecorTick(dt);
    }

    protected override void BeginHandover() => Go(Stage.Pickup);

    void StartOver(HeavyDrone drone)
    {
        DropSolid(drone);
        (platformRise.Want, pillarSink.Want, glassWant) = (0, 0, GLASS_UP);
        NewPart();
        Go(Stage.Waiting);
    }

    void Hum()
    {
        if (omega > 0.5f && Started) Sfx.Hold(this, "cent_spin", X, gain: 0.15f + 0.85f * SpeedShare, pitch: 0.6f + SpeedShare);
        if (stage is Stage.Vortex or Stage.Potter) Sfx.Hold(this, "cent_vortex", X, stage == Stage.Vortex ? 1 : 0.35f);
        if (stage == Stage.Potter) Sfx.Hold(this, "cent_potter", X);
    }
}
