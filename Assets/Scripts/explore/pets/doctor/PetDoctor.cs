using static Tarnwel.PetDoctorData;

namespace Tarnwel;

/// <summary>A pet bee with a needle, whose beam heals hurt robots and raises their wrecks.</summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetDoctor : Pet
{
    /// <summary>
    /// Shares of the beam's range: the distance that the pet keeps from its patient, and the most by which its needle is above
    /// him. With both at once the beam must still reach him.
    /// </summary>
    const float STAND_K = 0.6f, RISE_K = 0.6f;

    /// <summary>Seconds for which the beam is on its target before anything flows.</summary>
    const float BEAM_GROW = 0.2f;

    /// <summary>Degrees that the needle turns per second, and by which it may be off.</summary>
    const float AIM_SPEED = 240, AIM_SLACK = 6;

    /// <summary>Pixels per second for each pixel that the pet is from its post.</summary>
    const float PULL = 4;

    /// <summary>Pixels beside the pet within which it doesn't turn to its patient.</summary>
    const float BELOW_IT = 4;

    /// <summary>Height of a wreck's middle in pixels.</summary>
    const float WRECK_MIDDLE = 9;

    /// <summary>
    /// The needle's root from which the rules of play aim, whatever frame is shown: x and y from the pet's foot. Z is how many
    /// pixels farther than at rest the needle is out.
    /// </summary>
    static readonly Vector3 WORK_ROOT = Root("pet_doctor_heal", 0);

    /// <summary>The pet's patient: a hurt robot, or a wreck.</summary>
    Entity target;

    /// <summary>
    /// What the rules of play go by. aimL: degrees below level at which the needle points. beamL: how far the beam has grown, 0
    /// to 1; it heals at 1. What is drawn goes by aim and beamK.
    /// </summary>
    float aimL = NeedleRest, beamL;

    /// <summary>Whether the needle is on its target, and near enough.</summary>
    bool beaming;

    /// <summary>Grams of energy for a wreck that are too few to pour yet.</summary>
    float owed;

    public override string Key => "doctor";
    protected override float RunSpeed => Cfg.doctorRun;
    protected override float WalkSpeed => Cfg.doctorWalk;
    protected override float TaskSpeed => RunSpeed;
    protected override float TaskReach => Cfg.doctorRange;
    protected override float SeekEvery => 0.25f;
    protected override float HoverWant => State == Mode.Work && target.Lives()
        ? Math.Min(Math.Max(TargetPoint.Y + RISE_K * Cfg.doctorRange - WORK_ROOT.Y, 0), Cfg.doctorHover)
        : Cfg.doctorHover;
    protected override float KeepGap => Cfg.keepGap + Cfg.doctorBack;
    protected override bool AtTask(float d) => true;

    float TargetX => TargetPoint.X;

    /// <summary>World x at which the pet stands to heal.</summary>
    float Post => TargetX - STAND_K * Cfg.doctorRange * taskFace;

    Vector2 TargetPoint => target.Alive() switch
    {
        Robot patient => new(patient.X, (patient.Pos.Y + patient.Top) / 2),
        { } wreck => wreck.Pos + new Vector2(0, WRECK_MIDDLE),
        _ => Pos,
    };

    public static PetDoctor Spawn(World w, float x, int seat)
    {
        var pet = Make<PetDoctor>(w);
        pet.Init(x, seat);
        return pet;
    }

    static bool Wounded(Robot r) => r.Lives() && r.Hp > 0 && r.Hp < Robot.HpMax && !r.Grabbed && !r.Sheltered;
    static bool Raisable(Wreck k) => k.Lives() && k.HasAntenna();

    protected override bool FindTask(World w, float ownerX, float radius, out float stand, out int lookTo)
    {
        (target, stand, lookTo) = (null, X, face);
        foreach (var robot in w.Robots)
            if (Wounded(robot)) Weigh(robot, ownerX, radius);
        foreach (var wreck in w.Wrecks)
            if (Raisable(wreck)) Weigh(wreck, ownerX, radius);
        if (target == null) return false;
        lookTo = Maths.Side(TargetX - X);
        stand = TargetX - STAND_K * Cfg.doctorRange * lookTo;
        return true;
    }

    /// <summary>Takes a patient as the pet's next one if it is nearer than the best so far.</summary>
    void Weigh(Entity other, float ownerX, float radius)
    {
        if (Math.Abs(other.X - ownerX) > radius) return;
        if (target == null || Math.Abs(other.X - X) < Math.Abs(target.X - X)) target = other;
    }

    protected override float WorkPace()
    {
        if (!target.Lives()) return 0;
        if (Math.Abs(TargetX - X) > BELOW_IT) taskFace = Maths.Side(TargetX - X);
        return Math.Clamp((Post - X) * PULL, -RunSpeed, RunSpeed);
    }

    protected override bool Work(float dt)
    {
        if (!target.Lives() || target is Robot { Hp: <= 0 }) return Done(cured: false);
        if (target is Wreck wreck && !Raisable(wreck)) return Done(wreck.Owed <= 0);
        float leash = Cfg.taskRadius + STAND_K * Cfg.doctorRange;
        if (World.I.PlayerOf(Seat).Alive() is { } owner && Math.Abs(TargetX - owner.X) > leash) return Done(cured: false);

        float want = AimWant(Stand, WORK_ROOT);
        aimL = Maths.Toward(aimL, want, AIM_SPEED * dt);
        beaming = (TipAt(Stand, WORK_ROOT, aimL) - TargetPoint).Length() <= Cfg.doctorRange && Math.Abs(aimL - want) <= AIM_SLACK;
        beamL = Maths.Toward(beamL, beaming ? 1 : 0, dt / BEAM_GROW);
        if (!beaming || beamL < 1) return false;
        return target is Robot patient ? Heal(patient, dt) : Raise(dt);
    }

    bool Heal(Robot patient, float dt)
    {
        if (!Wounded(patient)) return Done(patient.Hp >= Robot.HpMax);
        patient.Hp = Math.Min(patient.Hp + Cfg.doctorHeal * dt, Robot.HpMax);
        return patient.Hp >= Robot.HpMax && Done(cured: true);
    }

    /// <summary>Pours energy into a wreck until its robot stands up; returns whether that is done.</summary>
    bool Raise(float dt)
    {
        owed += Cfg.doctorRaise * dt;
        float pour = Grams.Whole(owed);
        if (pour <= 0) return false;

        // A wreck that is full gives way to its robot at once, so its place is noted before.
        var at = TargetPoint;
        owed -= pour;
        target.Charge(pour);
        if (target.Lives() && target.CanAccept()) return false;
        Cheer(at);
        return Done(cured: false);
    }

    /// <summary>Ends the job, and celebrates if the patient is well again; always true.</summary>
    bool Done(bool cured)
    {
        if (cured) Cheer(TargetPoint);
        DropTask();
        return true;
    }

    protected override void DropTask() => (target, beaming, owed, aimL, beamL) = (null, false, 0, NeedleRest, 0);

    /// <summary>Returns the pixels by which the needle is drawn back into the pet's head, 2 at rest.</summary>
    static int Slide(float beyondRest) => Math.Clamp(Maths.RoundInt(2 - beyondRest), 0, 2);

    /// <summary>Returns the place of the needle's tip.</summary>
    /// <param name="foot">The pet's place: Stand for the rules of play, Drawn for its picture.</param>
    /// <param name="root">What <see cref="Root"/> returns.</param>
    /// <param name="angle">Degrees below level.</param>
    Vector2 TipAt(Vector2 foot, Vector3 root, float angle)
    {
        var needle = Maths.Direction(angle * Maths.TO_RADIANS) * (NeedleLen - Slide(root.Z));
        return foot + new Vector2((root.X + needle.X) * face, root.Y - needle.Y);
    }

    /// <summary>
    /// Returns the degrees below level from the needle's root to the target. The needle never points up or back.
    /// </summary>
    float AimWant(Vector2 foot, Vector3 root)
    {
        var way = TargetPoint - foot;
        return Math.Clamp(Maths.Atan2(root.Y - way.Y, way.X * face - root.X) / Maths.TO_RADIANS, 0, 90);
    }
}
