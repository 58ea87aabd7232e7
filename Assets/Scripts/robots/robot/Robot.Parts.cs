namespace Tarnwel;

// Head, body and chassis, and how they sit on each other.
public partial class Robot
{
    public RobotParts.Head Head { get; private set; }
    public RobotParts.Part body = RobotParts.DefaultBody, chassis = RobotParts.DefaultChassis;
    public RobotParts.Part BodyPart => body;

    /// <summary>The fit book's version by which its parts sit.</summary>
    int fitSeen = -1;

    /// <summary>Where the head and the body sit, and how far the chassis stands above the ground.</summary>
    Vector2 headJoint, bodyJoint, sink;

    /// <summary>The visor from the head's place, the tool's tip from the body's, and its shifts in each frame of work.</summary>
    Vector2 visorAt = RobotParts.WorkerHead.Visor, sparkAt = DRILL_TIP;
    Vector2[] sparkShift;

    /// <summary>Place of the signal lamp; zero if it has none.</summary>
    Vector2 lampAt;

    public string HeadSheet => Head?.Sheet ?? RobotParts.DEFAULT_HEAD;
    public string ChassisSheet => chassis.Sheet;

    /// <summary>How its chassis goes: "legs", "spider", "tracks", "hover", "wheels".</summary>
    public string Gait => chassis.Gait;
    float Stride => RobotLook.Stride(chassis.Sheet, chassis.Stride);
    RobotLook.Face Face => RobotLook.FaceOf(Head ?? RobotParts.WorkerHead, body.Sheet);

    /// <summary>Puts on its three parts; with another role it drops its jobs first.</summary>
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

    /// <summary>Its parts come together before the player's eyes.</summary>
    public void Arrive() => rig.Arrive(unscaledClock: false);

    /// <summary>As it leaves the mould: a worker that has no parts of its own yet.</summary>
    void Undress()
    {
        var bodyMount = new Vector2(chassis.Side, chassis.Mount);
        headJoint = bodyMount + new Vector2(body.Side, body.Mount);
        rig.Assemble(RobotParts.DEFAULT_HEAD, body.Sheet, chassis.Sheet, bodyMount, headJoint);
        rig.Raise = sink = new(0, chassis.Lift);
    }

    /// <summary>Seats all parts again, as the unit designer's table says.</summary>
    void Refit()
    {
        fitSeen = UnitFit.Version;
        bodyJoint = Fit("body", new(chassis.Side, body.Sit >= 0 ? body.Sit : chassis.Mount));
        headJoint = bodyJoint + Fit("head", new(body.Side, body.Mount));
        sink = Fit("lift", new(0, chassis.Lift));
        lampAt = Head is { HasLamp: true } ? headJoint + Fit("lamp", Head.Lamp) : default;
        visorAt = Fit("visor", Face.Visor);
        sparkAt = Fit("spark", ToolPointDefault(Head == null ? body.Job : RobotParts.JobOf(Head, body)));
        sparkShift = UnitFit.SparkShifts(HeadSheet, chassis.Sheet, body.Sheet);

        rig.Assemble(HeadSheet, body.Sheet, chassis.Sheet, bodyJoint, headJoint);
        rig.Raise = sink;
        rig.GroundRaise = sink.Y;
        rig.DustAt = UnitFit.DustOf(HeadSheet, chassis, body.Sheet);
        rig.DustShift = UnitFit.DustXOf(HeadSheet, chassis, body.Sheet);
        rig.HazeRise = UnitFit.HazeOf(HeadSheet, chassis, body.Sheet);
        rig.HazeHalf = UnitFit.HazeHalfOf(HeadSheet, chassis, body.Sheet);
        rig.LookShift = UnitFit.LookShifts(HeadSheet, chassis.Sheet, body.Sheet);
        rig.TurnAxis = UnitFit.TurnAxes(HeadSheet, chassis.Sheet, body.Sheet);
        rig.BodyTurnShift = UnitFit.BodyTurnShifts(HeadSheet, chassis.Sheet, body.Sheet);
        rig.FlameAlpha = UnitFit.FlameAlphaOf(HeadSheet, chassis, body.Sheet);
        rig.StridePx = Stride;
        float bob = UnitFit.BobOf(HeadSheet, chassis, body.Sheet);
        if (Hovers) rig.HoverLift = bob;
        else rig.BobEvery = bob;
    }

    Vector2 Fit(string slot, Vector2 code) => UnitFit.Fit(HeadSheet, slot, chassis.Sheet, body.Sheet, code);

    void ApplyRoleVisual() => rig.Tint(Color.White);
}
