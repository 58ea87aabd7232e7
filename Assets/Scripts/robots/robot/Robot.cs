namespace Tarnwel;

/// <summary>A machine that works for the base. Its head and body decide what it does, its chassis how it moves.</summary>
public sealed partial class Robot : Entity
{
    public static readonly Color HEAD_LIGHT = new(0.85f, 0.92f, 1);

    /// <summary>Places of the robot's pictures in the drawing order, counted from its sorting band.</summary>
    const int RIG_AT = 4, TENDRILS_AT = 1, ARMS_AT = 10;

    /// <summary>Greatest postOff, to either side.</summary>
    const float POST_SPREAD = 18;

    public Role Job;

    /// <summary>Side of the map to which the robot belongs: −1 is left, 1 is right.</summary>
    public int Side = 1;

    /// <summary>World x to which a gardener goes home without a garden dome, and where he and citizens idle on test stands.</summary>
    public float CampX;

    Rig rig;
    Light2D headLight;

    /// <summary>The tendrils that a harvester stretches into the tree's crown.</summary>
    Tendrils tend;
    SpriteRenderer spadeArm, seedArm;

    /// <summary>
    /// The robot's own offset in pixels. At posts and in shelters it stands aside in proportion to this, so that robots don't
    /// stand in one spot.
    /// </summary>
    float postOff;

    /// <summary>Number of robots made since this world woke, for <see cref="LineKey"/>.</summary>
    [Party] static int lineCount;

    /// <summary>True once the robot is being removed from the world.</summary>
    bool dying;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;

    public void Init(int side, float x, Role role)
    {
        (Side, CampX, Job, X) = (side, x, role, x);
        TakeBand(BAND_ROBOT, ROBOT_SLOTS);
        rig = new(Object, World.LitMaterial, Band + RIG_AT);
        MakeHeadLight();
        tend = new(Object, World.LitMaterial, Band + TENDRILS_AT);
        spadeArm = MakeArm("spade");
        seedArm = MakeArm("seed");
        DressAsWorker();
        Pace();
        postOff = Dice.Range(-POST_SPREAD, POST_SPREAD);
        idleT = Dice.Range(0f, 6f);
        LineKey = ++lineCount;
        swayPhase = SharedRandom.Value * 2 * Maths.PI;
        ApplyRoleVisual();
    }

    SpriteRenderer MakeArm(string name) => Object.AddSprite(name, World.LitMaterial, Band + ARMS_AT, shown: false);

    public override void SetBand(int band)
    {
        base.SetBand(band);
        rig?.SetOrder(band + RIG_AT);
        if (tend != null) tend.Order = band + TENDRILS_AT;
        if (spadeArm.Lives()) spadeArm.Order = band + ARMS_AT;
        if (seedArm.Lives()) seedArm.Order = band + ARMS_AT;
    }

    protected override void OnGone()
    {
        dying = true;
        Silence();
        LeaveLaunch();
        DropJobs("убрана из мира");
    }
}
