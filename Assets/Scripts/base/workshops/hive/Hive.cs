namespace Tarnwel;

/// <summary>
/// The workshop that makes the rocket's nose. Two builder robots are melted, arms throw their atoms onto a growing frame, the
/// nose is printed over it, and a lift raises it through the open lid. Points are pixels from the middle of the building's foot.
/// </summary>
[NotSaved("место пишет мир (PlacesSave.hiveX), кошельки отсеков и готовый купол — World.CaptureRocket")]
public sealed partial class Hive : PartWorkshop
{
    /// <summary>
    /// The steps of a run. Waiting: for two builders. Atoms: they melt, and the frame grows. Print: the nose is printed over it.
    /// Opening: the lid opens, and the lift raises the nose. Ready: it waits for a drone. Pickup: the drone takes it.
    /// </summary>
    public enum Stage { Waiting, Atoms, Print, Opening, Ready, Pickup }

    /// <summary>Grams that a bay costs, and seconds of melting and of printing.</summary>
    public static class Cfg
    {
        public const float hiveCost = 3, hiveAtoms = 10, hivePrint = 14;
    }

    /// <summary>
    /// Sorting orders of the layers within the building's band, from back to front. FX: sparks. OUT: in front of the wall.
    /// </summary>
    const int O_BACK = 0, O_ROD_C = 1, O_ROD_B = 2, O_ROD_A = 3, O_TABLE = 4, O_FRAME = 5, O_NOSE = 6, O_ROBOT = 7, O_ARM = 10,
        O_JOINT = 11, O_FX = 11, O_FRONT = 12, O_GATE = 13, O_LID = 13, O_LEG = 14, O_OUT = 15, O_DECOR = 16;

    /// <summary>Height of the roof, from which the pad's legs rise to hold the drone that takes the nose.</summary>
    const float DECK = 128;

    /// <summary>Pixels that drones keep clear of: upwards, and to each side of the middle. The building is wider.</summary>
    const float TOP = 141, HALF = 110;

    /// <summary>How far the lid must be open, from 0 to 1, before the lift sets off.</summary>
    const float LIFT_AFTER_LID = 0.4f;

    internal Stage stage;

    public static Hive Create(SceneObject parent, float x) => Create<Hive>("hive", parent, x);

    protected override void Build()
    {
        MakeBuilding();
        MakeFrame();
        NewPart();
        bays = [new(this, side: -1), new(this, side: 1)];
        pad = new(Object, centerX: 0, DECK, Band + O_LEG, Band + O_OUT) { Away = Close, Done = StartOver, Lost = ReplacePart };
        (sparks, atomDots) = (new(this, O_FX, O_OUT), new(this, "atoms", O_FX, O_FX, POOL + 2 * CLOUD_MAX));
        foreach (var bay in bays) ArmsTick(bay, dt: 0);
        Draw();
        DecorInit();
    }

    public override bool Started => stage != Stage.Waiting;
    public override bool Ready => stage == Stage.Ready;
    protected override bool Opening => stage == Stage.Opening;
    public override bool HandingOver => stage == Stage.Pickup;
    protected override string FinishedEvent => "rocket_dome";   // the nose

    protected override Vector2 Obstacle => new(HALF, TOP);
    protected override float CargoHalf => 42;

    public void Tick(float dt)
    {
        dt = Math.Min(dt, LONGEST_STEP);
        stageT += dt;
        foreach (var bay in bays) BayTick(bay, dt);
        StageTick(dt);
        Particles(dt);
        Effects(dt);
        Hum();
        MoveLidAndLift(dt);
        pad.Tick(dt);
        Draw();
        DecorTick(dt);
    }

    void StageTick(float dt)
    {
        switch (stage)
        {
            case Stage.Waiting when bays[0].Stage == BayStage.Held && bays[1].Stage == BayStage.Held: BeginAtoms(); break;
            case Stage.Atoms: AtomsTick(dt); break;
            case Stage.Print: PrintTick(); break;
            case Stage.Opening: OpeningTick(); break;
        }
    }

    void Go(Stage next) => (stage, stageT) = (next, 0);

    protected override void BeginOpening()
    {
        Go(Stage.Opening);
        foreach (var bay in bays) bay.Spent = null;
    }

    void OpeningTick()
    {
        lid.Want = 1;
        if (lid.At >= LIFT_AFTER_LID) lift.Want = 1;
        if (lid.At >= 1) pad.LegWant = 1;
        if (lid.At < 1 || lift.At < 1 || pad.LegT < 1) return;
        Go(Stage.Ready);
        NoteFinished();
    }

    protected override void OpenAtOnce()
    {
        lid.Set(1);
        lift.Set(1);
        Go(Stage.Ready);
        Draw();
    }

    protected override void BeginHandover() => Go(Stage.Pickup);

    void Close() => lid.Want = lift.Want = 0;

    void StartOver(HeavyDrone drone)
    {
        DropSolid(drone);
        Close();
        NewPart();
        frameRows = 0;
        Go(Stage.Waiting);
    }

    void Hum()
    {
        if (stage == Stage.Atoms) Sfx.Hold(this, "hive_melt", X);
        if (stage == Stage.Print) Sfx.Hold(this, "hive_print", X);
        if (stage is Stage.Atoms or Stage.Print || bays[0].Lifting || bays[1].Lifting) Sfx.Hold(this, "hive_arm", X, gain: 0.7f);
    }
}
