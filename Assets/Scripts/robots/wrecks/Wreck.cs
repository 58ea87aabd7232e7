namespace Tarnwel;

/// <summary>A broken builder, miner or repairman. Energy poured into it raises a working robot in its place.</summary>
public partial class Wreck : Entity
{
    /// <summary>
    /// The tool that repairs a wreck: Welder for a miner's, Wrench for the others. It only decides where the mast and the
    /// dots of the price are.
    /// </summary>
    public enum Repair { None, Wrench, Welder }

    /// <summary>Frames per second of a wreck that doesn't crumble.</summary>
    internal const float FLICKER_FPS = 4;

    /// <summary>Pixels: size of the dots that show the price, and from one to the next.</summary>
    const float NEED_SIZE = 2, NEED_STEP = 3;

    /// <summary>Half the width of a wreck in pixels, and of a repairman's.</summary>
    const float HALF = 22, REPAIRMAN_HALF = 30;

    /// <summary>The column of the miner's body sheet at which its drill begins.</summary>
    const int DRILL_FROM = 37;

    /// <summary>Grams that a resumed wreck lacks at least: it is never complete.</summary>
    const float LEAST_OWED = 0.01f;

    /// <summary>Places of a miner's drill and of the nozzle of a repairman's torch, in pixels from the wreck's foot.</summary>
    public static readonly Vector2 DRILL_AT = new(6, 0), NOZZLE = new(-19.5f, 5.5f);
    public static readonly Color TORCH_GLOW = new(0.43f, 0.84f, 0.97f);

    static Sprite drillSprite;

    RobotParts.Part body;

    /// <summary>repaired: grams of energy paid so far. flickerT: frames of the animation so far.</summary>
    float repaired, flickerT;
    Repair tool;
    SpriteRenderer drill;

    /// <summary>The robot that broke; null if it isn't known.</summary>
    public RobotSave Who { get; private set; }

    /// <summary>The role of the robot that lies there.</summary>
    public Robot.Role Job => body.Job;

    /// <summary>Grams of repair paid so far.</summary>
    public float Repaired => repaired;

    static float Cost => GameConfig.I.robots.repairCost;
    bool HasTorch => Job == Robot.Role.Repairman;

    /// <summary>Pixels from the wreck's foot to the dots that show the price.</summary>
    Vector2 NeedAt => new(HasTorch ? -6 : tool == Repair.Welder ? -9 : 5, 6);

    /// <summary>Half the width in pixels of the wreck that a role leaves.</summary>
    public static float HalfFor(Robot.Role job) => job == Robot.Role.Repairman ? REPAIRMAN_HALF : HALF;

    public static string SheetFor(Robot.Role job) => job switch
    {
        Robot.Role.Miner => "wreck_miner",
        Robot.Role.Repairman => "wreck_repair",
        _ => "wreck_builder",
    };

    /// <summary>Returns the drill of a working miner, cut out of the picture of its body.</summary>
    public static Sprite DrillSprite()
    {
        if (drillSprite.Lives()) return drillSprite;
        if (Tex.One("body_worker_drill") is not { } whole) return null;
        var part = new Rect(whole.Rect.X + DRILL_FROM, whole.Rect.Y, whole.Rect.W - DRILL_FROM, whole.Rect.H);
        return drillSprite = new Sprite(whole, part, default) { Name = "wreck_miner_drill" };
    }

    public void Init(float x, RobotParts.Part body, Repair tool)
    {
        (X, this.body, this.tool) = (x, body, tool);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(Tex.Frames(Biomes.Current.Tinted(SheetFor(Job))), BAND_FALLEN + L_MAIN);
        if (Job == Robot.Role.Miner) PutDrill();
        SetupAntenna();
    }

    void PutDrill()
    {
        if (DrillSprite() is { } sprite) drill = Spr.Object.AddSprite("drill", World.LitMaterial, Spr.Order, sprite, DRILL_AT);
    }

    /// <summary>Notes which robot broke, so that it can come back with its own parts.</summary>
    public void Remember(RobotSave robot) => Who = robot is { body.Length: > 0, chassis.Length: > 0 } ? robot : null;

    /// <summary>Takes over the grams of repair that a saved wreck had been paid.</summary>
    public void RestoreRepaired(float grams) => repaired = Math.Clamp(grams, 0, Math.Max(0, Cost - LEAST_OWED));

    public override bool HasAntenna() => !IsRising && !Flying && CanAccept();

    /// <summary>Where the mast stands on each of the three pictures: the repairman's, the miner's and the builder's.</summary>
    public override Vector2 AntennaFoot() => HasTorch ? new(-4, 14) : tool == Repair.Welder ? new(-8, 13) : new(3, 10);
    public override float AntennaLen() => GameConfig.I.beam.wreckMast;

    /// <summary>Whether the wreck takes energy: also if it lacks nothing because the price was lowered.</summary>
    public override bool CanAccept() => !IsCrumbling;
    public override float Owed => Math.Max(0, Cost - repaired);

    /// <summary>
    /// Takes energy, and returns how much. Two beams may pay the rest in the same frame; only the first raises a robot.
    /// </summary>
    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float poured = Grams.Pour(ref repaired, Cost, amount);
        if (Grams.Enough(repaired, Cost)) Restore();
        return poured;
    }

    /// <summary>Raises the repaired robot in the wreck's place.</summary>
    void Restore() => World.I.RaiseWreck(this, body);

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (IsCrumbling)
        {
            Crumbling(dt);
            return;
        }
        Flicker(dt);
        if (IsRising)
        {
            Rising(dt);
            return;
        }
        bool lying = !Flying;
        if (!lying) Flight();
        UpdateAntennaLight();
        DrawAntenna();
        if (HasTorch) Torch(dt);
        if (lying) Beacon.NeedPips(Pos + NeedAt, Maths.RoundInt(Cost), repaired, NEED_SIZE, NEED_STEP, Band + L_MAIN + 1);
    }

    /// <summary>Plays the wreck's frames forward and back.</summary>
    void Flicker(float dt)
    {
        flickerT += FLICKER_FPS * dt;
        int count = Math.Max(Frames, 1), round = Math.Max(2 * count - 2, 1), step = (int)flickerT % round;
        Frame = step < count ? step : round - step;
    }
}
