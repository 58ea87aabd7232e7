namespace Tarnwel;

/// <summary>
/// A creature that is put together from a head, a body and a chassis; each gives hit points, and the chassis its pace.
/// </summary>
public abstract partial class Alien : Enemy
{
    /// <summary>Seconds of the pose of a blow.</summary>
    const float STRIKE_ANIM = 0.4f;

    /// <summary>Parts to take instead of random ones. Must be set before Init.</summary>
    public AlienParts.Part ForcedBody, ForcedChassis;

    /// <summary>Whether the creature shows its walk. MoveX sets it, so each <see cref="Enemy.Think"/> clears it first.</summary>
    protected bool Moved;

    AlienParts.Part bodyPart, chassisPart;

    /// <summary>Seconds left of the pose of a blow.</summary>
    float strikeT;

    protected Rig Rig { get; private set; }
    protected AlienParts.Part BodyPart => bodyPart;

    public abstract AlienParts.Kind Kind { get; }
    float WalkFps => Kind.Fps;

    /// <summary>Hit points that a blow takes from a robot.</summary>
    protected abstract float RobotBlow { get; }

    public override float WalkSpeed => chassisPart.Speed;
    public override string PartsKey => $"{bodyPart?.Sheet}|{chassisPart?.Sheet}";

    public override void ForceParts(string key)
    {
        string[] sheets = (key ?? "").Split('|');
        ForcedBody = Kind.Bodies.FirstOrDefault(part => part.Sheet == sheets[0]);
        ForcedChassis = sheets.Length < 2 ? null : Kind.Chassis.FirstOrDefault(part => part.Sheet == sheets[1]);
    }

    /// <summary>Chooses the parts, which everything else depends on, and returns the hit points.</summary>
    public override float HpFor()
    {
        bodyPart = ForcedBody ?? Kind.RollBody();
        chassisPart = ForcedChassis ?? Kind.RollChassis();
        return Kind.HeadHp + bodyPart.Hp + chassisPart.Hp;
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        Rig = new(Object, World.LitMaterial, Band + L_MAIN);
        Rig.Assemble(Kind.Head, bodyPart.Sheet, chassisPart.Sheet, Kind.BodyMount, Kind.HeadMount);
    }

    /// <summary>Where the ember in the creature's throat glows.</summary>
    protected override Vector2? Throat => Rig.HeadAt + new Vector2(Kind.Throat.X * facing, Kind.Throat.Y);

    protected override void Rest(float dt) => Moved = false;

    public override void MoveX(float dx)
    {
        base.MoveX(dx);
        Moved = true;
    }

    protected override void Swing() => Strike(X);
    protected override void Swing(float targetX) => Strike(targetX);
    protected override void StrikePose() => strikeT = STRIKE_ANIM;

    void Strike(float targetX)
    {
        StrikePose();
        HopStrike(targetX);
    }

    protected override void Animate(float dt)
    {
        Rig.Facing = facing;
        if (strikeT > 0)
        {
            strikeT -= dt;
            float k = 1 - Math.Max(strikeT, 0) / STRIKE_ANIM;
            int picture = k < 0.3f ? 1 : k < 0.65f ? 2 : 3; // of the three that show a blow
            Rig.Pose(picture);
        }
        else if ((Moved || State == St.Flee) && !AweStill) Rig.Walk(dt, StepFps);
        else Rig.Idle(live: true);
    }

    /// <summary>
    /// Frames per second of the walk. Legs with a stride keep step with the ground; other gaits have a pace of their own.
    /// </summary>
    float StepFps => chassisPart.Stride > 0 ? World.CapStepFps(Math.Abs(Vx) * Rig.WalkCycle / chassisPart.Stride) : WalkFps;
}
