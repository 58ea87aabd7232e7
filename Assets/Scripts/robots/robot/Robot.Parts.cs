namespace Tarnwel;

// A robot's head, body and chassis, and how they sit on each other.
public partial class Robot
{
    public RobotParts.Head Head { get; private set; }
    public RobotParts.Part body = RobotParts.DefaultBody, chassis = RobotParts.DefaultChassis;
    public RobotParts.Part BodyPart => body;

    /// <summary>Version of the fit book (UnitFit) by which the parts sit now.</summary>
    int fitSeen = -1;

    /// <summary>Places of the head and of the body, in pixels from the robot's feet. The chassis's lift comes on top.</summary>
    Vector2 headJoint, bodyJoint;

    /// <summary>Pixels by which the whole robot is shifted to the right (x) and raised above the ground (y).</summary>
    Vector2 chassisLift;

    /// <summary>Place of the visor, in pixels from the head's.</summary>
    Vector2 visorAt = RobotParts.WorkerHead.Visor;

    /// <summary>Place of the tool's tip, in pixels from the body's.</summary>
    Vector2 sparkAt = DRILL_TIP;

    /// <summary>Shift of the tool's tip in each frame of work.</summary>
    Vector2[] sparkShift;

    /// <summary>Place of the signal lamp, in pixels from the robot's feet; zero if it has none.</summary>
    Vector2 lampAt;

    public string HeadSheet => Head?.Sheet ?? RobotParts.DEFAULT_HEAD;
    public string ChassisSheet => chassis.Sheet;

    /// <summary>Way in which the chassis moves: "legs", "spider", "tracks", "hover" or "wheels".</summary>
    public string Gait => chassis.Gait;
    float Stride => RobotLook.Stride(chassis.Sheet, chassis.Stride);
    RobotLook.Face Face => RobotLook.FaceOf(Head ?? RobotParts.WorkerHead, body.Sheet);

    /// <summary>Puts the robot together from three parts; if its role changes, it drops its jobs first.</summary>
    public void Assemble(RobotParts.Head head, RobotParts.Part bodyPart, RobotParts.Part chassisPart)
    {
        (Head, body, chassis) = (head, bodyPart, chassisPart);
        Pace();
        var role = RobotParts.JobOf(head, bodyPart);
        if (role != Job) DropJobs("пересборка");
        Job = role;
        hasTarget = false;
        Refit();
        ApplyRoleVisual();
    }

    /// <summary>Shows the robot rising out of the ground where its wreck was repaired.</summary>
    public void Arrive() => rig.Arrive();

    /// <summary>Dresses a new robot as a worker, until it gets parts of its own.</summary>
    void DressAsWorker()
    {
        bodyJoint = new(chassis.Side, chassis.Mount);
        headJoint = bodyJoint + new Vector2(body.Side, body.Mount);
        rig.Assemble(RobotParts.DEFAULT_HEAD, body.Sheet, chassis.Sheet, bodyJoint, headJoint);
        rig.Raise = chassisLift = new(0, chassis.Lift);
        Measure();
    }

    /// <summary>Seats all parts again, as the fit book says.</summary>
    void Refit()
    {
        fitSeen = UnitFit.Version;
        Measure();
        bodyJoint = Fit("body", BodySeat);
        headJoint = bodyJoint + Fit("head", new(body.Side, body.Mount));
        chassisLift = Fit("lift", new(0, chassis.Lift));
        lampAt = Head is { HasLamp: true } ? headJoint + Fit("lamp", Head.Lamp) : default;
        visorAt = Fit("visor", Face.Visor);
        sparkAt = Fit("spark", ToolPointDefault(Head == null ? body.Job : RobotParts.JobOf(Head, body)));
        sparkShift = UnitFit.SparkShifts(HeadSheet, chassis.Sheet, body.Sheet);

        rig.Assemble(HeadSheet, body.Sheet, chassis.Sheet, bodyJoint, headJoint);
        StandAt(height);
        rig.GroundRaise = chassisLift.Y;
        rig.DustAt = UnitFit.DustOf(HeadSheet, chassis, body.Sheet);
        rig.DustShift = UnitFit.DustXOf(HeadSheet, chassis, body.Sheet);
        rig.HazeRise = UnitFit.HazeOf(HeadSheet, chassis, body.Sheet);
        rig.HazeHalf = UnitFit.HazeHalfOf(HeadSheet, chassis, body.Sheet);
        rig.LookShift = UnitFit.LookShifts(HeadSheet, chassis.Sheet, body.Sheet);
        rig.TurnAxis = UnitFit.TurnAxes(HeadSheet, chassis.Sheet, body.Sheet);
        rig.BodyTurnShift = UnitFit.BodyTurnShifts(HeadSheet, chassis.Sheet, body.Sheet);
        rig.FlameAlpha = UnitFit.FlameAlphaOf(HeadSheet, chassis, body.Sheet);
        rig.StridePx = Stride;
        // Pixels by which a hovering body rises, or pixels of walking from one bob to the next.
        float bob = UnitFit.BobOf(HeadSheet, chassis, body.Sheet);
        if (Hovers) rig.HoverLift = bob;
        else rig.BobEvery = bob;
    }

    /// <summary>The body's place by the parts alone, without the fit book.</summary>
    Vector2 BodySeat => new(chassis.Side, body.Sit >= 0 ? body.Sit : chassis.Mount);

    /// <param name="own">The part's own value, which holds if the fit book has none.</param>
    Vector2 Fit(string slot, Vector2 own) => UnitFit.Fit(HeadSheet, slot, chassis.Sheet, body.Sheet, own);

    /// <summary>Shows the parts in their own colours, which are the same for every role.</summary>
    void ApplyRoleVisual() => rig.Tint(Color.White);
}
