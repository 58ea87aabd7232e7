namespace Tarnwel;

// What a robot does in a frame: of all that it could do, only the first that applies.
public partial class Robot
{
    /// <summary>The names under which the time of each role's work is measured, by role.</summary>
    static readonly string[] CRAFT =
    [
        "робот: ремесло · горожанин", "робот: ремесло · строитель", "робот: ремесло · стрелок", "робот: ремесло · шахтёр",
        "робот: ремесло · ремонтник", "робот: ремесло · сажатель", "робот: ремесло · поливальщик", "робот: ремесло · сборщик",
    ];

    /// <summary>
    /// True while a creature or a building holds the robot: it can't do anything itself, and lets go of wreckage that it pulls.
    /// It also loses its speed, by which creatures aim their leaps.
    /// </summary>
    public bool Grabbed
    {
        get;
        set
        {
            field = value;
            if (!value) return;
            vx = 0;
            Unhook();
        }
    }

    /// <summary>
    /// True while the robot is inside a workshop, where nothing can hurt it. Those who wait out a storm stand in the open.
    /// </summary>
    public bool Sheltered
    {
        get;
        set => field = rig.Indoors = value;
    }

    /// <summary>True while the robot works at its site; false for a builder whose beam brings a blockade down.</summary>
    public bool working;

    /// <summary>What the robot does in this frame: beams, welds from afar, fires a miner's darts, or shoots.</summary>
    bool beaming, mending, salvoing, firing;

    /// <summary>
    /// TwisterHop: lifts the picture while a twister throws the robot, which keeps its place. windGrit: the sand that a storm blows
    /// over the robot.
    /// </summary>
    public TwisterToss TwisterHop;
    public WindGrit windGrit;
    List<SpriteRenderer> gritLayers;

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        if (World.I is { GameOver: false } w && w.Lives())
            // What the robot paints in its frame hops with it.
            using (GroundJolt.ShowRaised(Object, TwisterHop.Step(Time.Delta))) Run(Time.Delta, w);
        FrameProf.Add(FrameProf.ROBOTS, from);
    }

    protected override void OnLate()
    {
        long from = FrameProf.Start();
        PlaceHeadLight();
        FrameProf.Add(FrameProf.ROBOTS, from);
    }

    /// <summary>Does all that the robot does in one frame.</summary>
    void Run(float dt, World w)
    {
        BlowGrit(dt);
        Pace();
        moving = drove = working = beaming = mending = salvoing = firing = idles = false;
        if (Grabbed)
        {
            sand.Reset();
            CeaseFire();
            LeaveTree();
            rig.TickDust();
            return;
        }
        if (Head != null && fitSeen != UnitFit.Version && !rig.Arriving) Refit();
        float before = X;
        Heal(dt, w);
        if (knockT > 0)
        {
            sand.Reset();
            CeaseFire();
            Unhook();
            Knocked(dt);
            return;
        }
        if (rig.Arriving)
        {
            rig.Facing = facing;
            rig.Idle(live: true);
            Lamps();
            MuzzleFlash(dt);
            return;
        }
        Behave(dt, w);
        CalmDown();
        if (!drove) Rest(dt);
        // On the garden's test stand robots can be kept on the spot.
        if (Garden.Still && w.GardenOpen)
        {
            X = before;
            vx = 0;
            moving = false;
        }
        long at = FrameProf.Mark();
        Sand(dt);
        ChassisSound();
        at = FrameProf.Sub("робот: песок и звук ходовой", at);
        Animate(dt, w);
        DimBehindOthers(dt, w);
        at = FrameProf.Sub("робот: лента и искры", at);
        ShowTentacles(dt, Job == Role.Harvester && working);
        PlanterArms(dt);
        Lamps();
        DomeBeam(dt);
        MuzzleFlash(dt);
        sand.Ghost(rig.Low);
        FrameProf.Sub("робот: снасть, лампы, свет", at);
    }

    void Behave(float dt, World w)
    {
        long at = FrameProf.Mark();
        if (!OffDuty(dt, w))
        {
            at = FrameProf.Sub("робот: подготовка", at);
            Rethink();
            OnDuty(w);
            at = FrameProf.Sub("робот: Rethink и OnDuty", at);
            DoJob(dt, w);
            FrameProf.Sub(CRAFT[(int)Job], at);
        }
        else
        {
            Unhook();
            FrameProf.Sub("робот: ремесло · сборы и укрытие", at);
        }
    }

    /// <summary>
    /// Does what comes before work: a show on a test stand, panic, the gathering at the tree, and shelter. Returns false if there
    /// is nothing of that.
    /// </summary>
    bool OffDuty(float dt, World w)
    {
        if (demoAim != default) working = beaming = true;
        else if (parade != ParadeAct.None) ParadeTick(dt);
        else if (Ridden(w))
        {
            if (!Descend(dt, w)) Panic(dt, w);
        }
        else if (Gather(dt, w)) return true;
        else if (Job != Role.Gunner && Sheltering(w))
        {
            if (StormMender(w)) StormWatch(dt, w);
            else if (!Descend(dt, w)) MoveTo(ShelterX(w), dt);
        }
        else return false;
        return true;
    }

    void DoJob(float dt, World w)
    {
        switch (Job)
        {
            case Role.Builder: BuilderJob(dt, w); break;
            case Role.Gunner: Gunner(dt, w); break;
            case Role.Miner: Miner(dt, w); break;
            case Role.Repairman: RepairJob(dt, w); break;
            case Role.Citizen: Citizen(dt, w); break;
            default:
                if (visit == Visit.None && WeedJob(dt, w) || GardenJob(dt, w, quit: false)) break;
                Citizen(dt, w);
                break;
        }
    }

    /// <summary>Updates the sand that a storm blows over the robot, unless it is inside a workshop.</summary>
    void BlowGrit(float dt)
    {
        float strength = Sheltered ? 0 : WindGrit.Strength;
        if (strength > 0) windGrit ??= new();
        else if (windGrit == null || windGrit.Quiet) return;
        gritLayers ??= [];
        rig.AllLayers(gritLayers);
        windGrit.Tick(dt, gritLayers, Pos, strength, WindGrit.Side);
    }
}
