namespace Tarnwel;

// Puts everything in its place. From the left: the exhibits, the deposits, chests and hints, the hero, two walkers that boost,
// the robots, the herds, a grapple that walks to and fro, and the drone.
public sealed partial class Parade
{
    /// <summary>Pixels between two robots, and how much more one needs that shoots or works.</summary>
    const float STEP = 110, RANGE_GAP = 110, WORK_GAP = 50;

    // Pixels along the row: STEP from one thing to the next, LEAD in front of a group, TAIL behind it, and ZONE for all of it.
    // ORE_LEAD: in front of the robots, not the ore. PLANKS_AFTER: from the leftmost chest to the plank. HERD_PAIR: between two
    // animals of a kind. PACE_SPAN: the stretch on which the grapple walks to and fro.
    const float ORE_STEP = 104, ORE_TAIL = 140, ORE_LEAD = 120;
    const float CHEST_LEAD = 110, CHEST_STEP = 100, CHEST_ZONE = 390, PLANKS_AFTER = 70;
    const float HINT_LEAD = 110, HINT_STEP = 110, HINT_ZONE = 1600;
    const float BOOST_LEAD = 240, BOOST_STEP = 260;
    const float HERD_PAIR = 56, HERD_STEP = 96, PACE_LEAD = 110, PACE_SPAN = 300, DRONE_ZONE = 460;

    /// <summary>Pixels from a miner to his crystal and to his iron.</summary>
    const float MINER_STAND_ROCK = 22, MINER_STAND_ORE = 24;

    /// <summary>Energy of the first animal of a pair, as a share of what the second one holds.</summary>
    const float HERD_PART = 0.6f;

    /// <summary>Height of the captions under the things, in pixels.</summary>
    const float MAST_LABEL_Y = -9;

    const int CHEST_ORDER = 360;

    /// <summary>Place at which a builder's beam points, in pixels from his feet.</summary>
    static readonly Vector2 BEAM_AIM = new(0, 150);

    /// <summary>A robot of the row, with what it is made of and what it shows.</summary>
    /// <param name="Step">Which piece of its work it shows: a planter digs (0) or sows (1).</param>
    readonly record struct Place(
        RobotParts.Head Head, RobotParts.Part Body, RobotParts.Part Chassis, Robot.ParadeAct Act, int Step = 0);

    void LineUp()
    {
        // X of the robots, the herds, the grapple and the drone, measured from a point that is HERO pixels to the hero's left.
        const float HERO = 3 * ORE_STEP + ORE_TAIL;
        List<(Place Place, float X)> robots = [];
        float x = HERO + BOOST_LEAD + BOOST_STEP + ORE_LEAD;
        foreach (var place in Places())
        {
            robots.Add((place, x));
            x += STEP + (place.Act == Robot.ParadeAct.Fire ? RANGE_GAP : WORK_GAP);
        }
        float herds = x, grapple = herds + (FaunaKinds.All.Count - 1) * (HERD_PAIR + HERD_STEP) + HERD_PAIR + PACE_LEAD;
        float drone = grapple + PACE_SPAN + RANGE_GAP;

        var exhibits = Exhibits();
        // start: world x of the point from which the places above are measured.
        float leftOfStart = WidthOf(exhibits) + CHEST_ZONE + HINT_ZONE;
        half = Maths.Round((leftOfStart + drone + DRONE_ZONE) / 2);
        float start = leftOfStart - half;
        heroSpot = start + HERO;

        MastRow(exhibits, -half);
        WetOre(start - CHEST_ZONE - HINT_ZONE);
        ShowFinds(heroSpot - HINT_ZONE - CHEST_LEAD);
        HintRow(heroSpot - HINT_LEAD);
        BoostPair(heroSpot + BOOST_LEAD);
        foreach (var (place, at) in robots) ShowRobot(place, start + at);
        Herd(start + herds);
        PaceGrapple(Maths.Round(start + grapple), Maths.Round(start + grapple + PACE_SPAN));
        Spawn<ParadeDrone>("ParadeDrone").Init(Maths.Round(start + drone + DRONE_ZONE / 2));
    }

    static IEnumerable<Place> Places()
    {
        foreach (var (job, act) in new[]
        {
            (Robot.Role.Builder, Robot.ParadeAct.Work), (Robot.Role.Builder, Robot.ParadeAct.Beam),
            (Robot.Role.Miner, Robot.ParadeAct.Work),
            (Robot.Role.Repairman, Robot.ParadeAct.Work), (Robot.Role.Repairman, Robot.ParadeAct.Mend),
        })
            yield return new(RobotParts.WorkerHead, RobotParts.BodyFor(job), RobotParts.DefaultChassis, act);

        foreach (var body in RobotParts.SoldierHead.Bodies)
            yield return new(RobotParts.SoldierHead, body, RobotParts.WarChassis0, Robot.ParadeAct.Fire);

        var head = RobotParts.GardenerHead;
        (Robot.Role Job, int Step)[] gardeners =
            [(Robot.Role.Planter, 0), (Robot.Role.Planter, 1), (Robot.Role.Waterer, 0), (Robot.Role.Harvester, 0)];
        for (int i = 0; i < gardeners.Length; i++)
        {
            var (job, step) = gardeners[i];
            var chassis = head.Chassis[i % head.Chassis.Count];
            yield return new(head, RobotParts.GardenBodyFor(job), chassis, Robot.ParadeAct.Work, step);
        }
    }

    void ShowRobot(Place place, float x)
    {
        var robot = w.SpawnParadeRobot(x, RobotParts.JobOf(place.Head, place.Body));
        robot.Assemble(place.Head, place.Body, place.Chassis);
        if (place.Act == Robot.ParadeAct.Beam) robot.ShowBeam(BEAM_AIM);
        else robot.Parade(place.Act, place.Step, x);
    }

    /// <summary>
    /// Puts deposits of crystal and iron in a row: two untouched ones, and two at which a miner works. None of them is wet.
    /// </summary>
    void WetOre(float x)
    {
        w.MakeRock(x);
        w.MakeOreNode(x + ORE_STEP, variant: 0);
        w.MakeRock(x + 2 * ORE_STEP);
        Digger(x + 2 * ORE_STEP - MINER_STAND_ROCK);
        w.MakeOreNode(x + 3 * ORE_STEP, variant: 0);
        Digger(x + 3 * ORE_STEP - MINER_STAND_ORE);
    }

    void Digger(float x) => ShowRobot(
        new(RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Miner), RobotParts.DefaultChassis, Robot.ParadeAct.Work), x);

    /// <summary>Puts three chests in a row, the rightmost at x, and to the left of them a plank that somebody has lost.</summary>
    void ShowFinds(float x)
    {
        for (int i = 0; i < 3; i++, x -= CHEST_STEP)
        {
            var chest = Spawn<MemoryChest>("MemoryChest");
            chest.Init(root, Maths.Round(x), CHEST_ORDER, mat: null, Entity.ORDER_SHOT, MemoryChest.Look.Chest);
            chest.Free = true;
        }
        LostPlanks.Make(root, Maths.Round(x + CHEST_STEP - PLANKS_AFTER), n: 1, fresh: false);
    }

    void HintRow(float x)
    {
        var kinds = Enum.GetValues<HintHolo.Kind>();
        // They stand closer together if the zone is too short for all.
        float step = Math.Min(HINT_STEP, (HINT_ZONE - HINT_LEAD) / kinds.Length);
        foreach (var kind in kinds)
        {
            var figure = Spawn<Protagonist>("HintMannequin");
            figure.InitMannequin(Maths.Round(x), acid: false, still: true);
            SecretHints.Show(figure, kind);
            x -= step;
        }
    }

    void BoostPair(float x)
    {
        var labels = ParadeLabels.Make("BoostLabels", root);
        Show("Mannequin", "Буст: обычный", Maths.Round(x), acid: false);
        Show("MannequinAcid", "Буст: кислотный", Maths.Round(x + BOOST_STEP), acid: true);

        void Show(string name, string caption, float at, bool acid)
        {
            Spawn<Protagonist>(name).InitMannequin(at, acid, still: false);
            labels.Add(new(at, MAST_LABEL_Y), caption);
        }
    }

    /// <summary>
    /// Puts two animals of each kind: one that is partly full, or empty if its kind lives alone, and one that is full.
    /// </summary>
    void Herd(float x)
    {
        float full = Fauna.Herd.hold;
        foreach (var kind in FaunaKinds.All)
        {
            ShowBeast(kind, x, kind.Lone ? 0 : full * HERD_PART);
            ShowBeast(kind, x + HERD_PAIR, full);
            x += HERD_PAIR + HERD_STEP;
        }
    }

    void ShowBeast(Fauna.Kind kind, float x, float fill)
    {
        var beast = kind.Make?.Invoke() ?? new SceneObject(kind.Key).Add<Grazer>();
        beast.Object.SetParent(root, keepWorld: false);
        beast.Init(herdSide: 1, Maths.Round(x), fill, kind);
        beast.Pin(fill);
        herd.Add(beast);
    }

    void PaceGrapple(float left, float right) => ((Grapple)w.Hatch(BeastParts.Grapple.Make(), side: 1)).Pace(left, right);
}
