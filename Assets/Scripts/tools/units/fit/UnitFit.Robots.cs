/*
 * Registers the joints of robots and one kit per head, with which the designer puts a robot
 * together. Ensure runs BuildRobots before Take, since Take lays the file's edits only on joints
 * already in the list. Each kit has an axis for the chassis and one for the body; its Make hands
 * the picked parts to RobotShape, which gathers joints and numbers by the parts' sheet names, and
 * its Spawn sends the same picks to the world.
 */
namespace Tarnwel;

// The factory's robots. Their joints are read again whenever a robot is put together.
public static partial class UnitFit
{
    const string MACHINES = "Машины завода", CHASSIS_TITLE = "Ходовая";

    /// <summary>Step sizes for editing seconds and the height of a hovering body.</summary>
    const float TIME_GRAIN = 0.01f, HOVER_GRAIN = 0.1f;

    /// <summary>Bodies are shown in this order of their roles.</summary>
    static readonly Robot.Role[] WORK_ORDER = [Robot.Role.Builder, Robot.Role.Miner, Robot.Role.Repairman];

    static void BuildRobots()
    {
        // The three timings belong to no single combination, so they are added once, outside the
        // loops. RobotShape later looks up the first by TURN_KEY.
        AddTime(TURN_KEY, "разворот ходовой, кадр", TURN_FRAME);
        AddTime(LOOK_KEY[0], "оглядка между кадрами", LOOK_HOLD[0]);
        AddTime(LOOK_KEY[1], "оглядка, задержка назад", LOOK_HOLD[1]);
        // Covers every pairing of a head's chassis and bodies: 2 chassis and 3 bodies make 6
        // combinations, each with its own RobotJoints for the old look.
        foreach (var head in RobotParts.Heads)
        {
            foreach (var chassis in head.Chassis)
            {
                foreach (var body in head.Bodies)
                {
                    // A robot of which some part was drawn anew has joints for both looks.
                    new RobotJoints(head, chassis, body, look: "").AddOldLook();
                    if (RobotLook.Touches(head, chassis.Sheet, body.Sheet))
                        new RobotJoints(head, chassis, body, look: RobotLook.KEY).AddNewLook();
                }
            }
            AddRobotKit(head);
        }
    }

    /// <summary>Adds a joint that holds a time: its y is the number of seconds.</summary>
    static void AddTime(string key, string what, float seconds) => Add(
        key, "UnitFit · " + what, "{1:0.00} с", flat: true, new(0, seconds), value => pairs[key] = value, TIME_GRAIN);

    static void AddRobotKit(RobotParts.Head head)
    {
        var kit = AddKit(MACHINES, head.Title);
        kit.Robot = true;
        // Titles and icons follow the order of head.Chassis, the list that Pick is given below;
        // sorting only one of them would show one part and build another. The same goes for the
        // bodies.
        var legs = kit.Add(CHASSIS_TITLE, head.Chassis.Select(static part => part.Title));
        legs.Icons = [.. head.Chassis.Select(static part => part.Gait)];
        var trunk = kit.Body = kit.Add("Корпус", head.Bodies.Select(static part => part.Title));
        trunk.Icons = [.. head.Bodies.Select(static part => part.Sheet)];
        TintByJob(trunk, head.Bodies);
        // Reads the axes at the time of the call. The grid sets their indexes for each cell in
        // turn and calls this, so a shape kept from an earlier call would colour cells wrongly.
        kit.Make = () => RobotShape(head, legs.Pick(head.Chassis), trunk.Pick(head.Bodies));
        kit.Spawn = x =>
        {
            // Without a living world nothing happens. The body goes before the chassis here, but
            // after it in RobotShape.
            if (World.I.Alive() is { } w)
                w.SpawnUnit(HomeSide(w, x), x, head, trunk.Pick(head.Bodies), legs.Pick(head.Chassis));
        };
    }

    /// <summary>Puts bodies in the order of the work they do, each in its role's colour, if all of them do such work.</summary>
    static void TintByJob(Axis axis, List<RobotParts.Part> bodies)
    {
        // Holds indexes into bodies, grouped by role. Bodies with the jobs Miner, Builder, Miner
        // give [1, 0, 2]: the builder first, then both miners in their old order.
        List<int> order = [.. WORK_ORDER.SelectMany(job => Enumerable.Range(0, bodies.Count).Where(i => bodies[i].Job == job))];
        // A body whose role is not in WORK_ORDER is missing from the list, so the counts differ
        // and the axis keeps its own order and colours.
        if (order.Count != bodies.Count) return;
        axis.Slots = order;
        // Runs parallel to Slots, not to bodies: in the example the first tint is that of body 1.
        axis.Tints = [.. order.Select(i => Blinker.ForJob(bodies[i].Job))];
    }

    static Shape RobotShape(RobotParts.Head head, RobotParts.Part chassis, RobotParts.Part body)
    {
        // The job comes from head and body together, and decides on the visor, the tool's tip and
        // the lamp's colour.
        var job = RobotParts.JobOf(head, body);
        string unit = head.Sheet;
        bool tool = Robot.HasToolPoint(job), hover = Hovers(chassis);
        Vector2 At(string slot, Vector2 code) => Fit(unit, slot, chassis.Sheet, body.Sheet, code);
        Joint Of(string slot) => JointOf(unit, slot, chassis.Sheet, body.Sheet);

        var bodyAt = At("body", new(chassis.Side, chassis.Mount));
        // Mounts add up, so moving the body carries the head along: a body at (0, 10) and a head
        // offset of (1, 12) put the head at (1, 22). Lamp and visor count from the head, the spark
        // from the body.
        var headAt = bodyAt + At("head", new(body.Side, body.Mount));
        // A joint left null marks a part that this robot lacks, and the page skips it when it
        // edits or resets joints.
        return new()
        {
            Head = unit, Body = body.Sheet, Chassis = chassis.Sheet,
            BodyMount = bodyAt, HeadMount = headAt, HeadBase = bodyAt,
            Fps = Robot.WALK_FPS, Speed = GameConfig.I.robots.speed, Stride = RobotLook.Stride(chassis.Sheet, chassis.Stride),
            Lift = At("lift", new(0, chassis.Lift)),
            BodyJoint = Of("body"), HeadJoint = Of("head"), LiftJoint = Of("lift"),

            LampJoint = head.HasLamp ? Of("lamp") : null, LampTint = Blinker.ForJob(job),
            LampMount = headAt + (head.HasLamp ? At("lamp", head.Lamp) : default),
            VisorJoint = Robot.UsesVisor(job) ? Of("visor") : null, VisorMount = headAt + At("visor", head.Visor),
            SparkJoint = tool ? Of("spark") : null,
            SparkMount = bodyAt + At("spark", tool ? Robot.ToolPointDefault(job) : default),
            SparkFrames = tool ? SparkJoints(unit, chassis.Sheet, body.Sheet) : null,
            SparkShift = tool ? SparkShifts(unit, chassis.Sheet, body.Sheet) : null,

            BobJoint = Of("bob"), BobEvery = BobOf(unit, chassis, body.Sheet), BobHover = hover,
            DustJoint = hover ? Of("dust") : null, DustAt = DustOf(unit, chassis, body.Sheet),
            DustXJoint = hover ? Of("dustx") : null, DustX = DustXOf(unit, chassis, body.Sheet),
            HazeJoint = hover ? Of("haze") : null, HazeRise = HazeOf(unit, chassis, body.Sheet),
            HazeWJoint = hover ? Of("hazew") : null, HazeHalf = HazeHalfOf(unit, chassis, body.Sheet),
            FlameAlphaJoint = Of("flamealpha"), FlameAlpha = FlameAlphaOf(unit, chassis, body.Sheet),

            // Here "look" is the head's looking around.
            LookJoints = LookJointsOf(unit, chassis.Sheet, body.Sheet), LookShift = LookShifts(unit, chassis.Sheet, body.Sheet),
            TurnJoint = RobotLook.HasTurn(chassis.Sheet) || RobotLook.HasTurn(body.Sheet) ? Find(TURN_KEY) : null,
            TurnAxisJoints = TurnAxisJointsOf(unit, chassis.Sheet, body.Sheet),
            TurnAxis = TurnAxes(unit, chassis.Sheet, body.Sheet),
            BodyTurnJoints = BodyTurnJointsOf(unit, chassis.Sheet, body.Sheet),
            BodyTurnShift = BodyTurnShifts(unit, chassis.Sheet, body.Sheet),
        };
    }
}
