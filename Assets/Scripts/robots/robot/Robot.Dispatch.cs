namespace Tarnwel;

// The dispatcher hands out tasks to workers and gardeners, a few times per second and one craft after the other. They don't choose
// for themselves, except that repairmen go to a cracked dome unasked.
public partial class Robot
{
    /// <summary>
    /// An open task, done somewhere between Lo and Hi. Seats: how many robots can do it together. Idle: only robots that got no
    /// other task do it.
    /// </summary>
    record struct WorkTask(Work Kind, object Thing, int Seats, float Lo, float Hi, bool Idle)
    {
        /// <summary>Seats that are still to be given.</summary>
        public int Left;
    }

    /// <summary>A robot's bid for a task. Who and Task are indexes in crew and in tasks.</summary>
    record struct WorkPair(float Cost, int Who, int Task);

    /// <summary>How often tasks are handed out, per second.</summary>
    const float DISPATCH_HZ = 4;

    /// <summary>Pixels by which another task must be nearer than its own before a robot changes over.</summary>
    const float REPICK_GAP = 48;

    /// <summary>Number of seats for a task that has room for everybody.</summary>
    const int ANY = int.MaxValue;

    [Lasting(Because.SCRATCH)] static readonly List<WorkTask> tasks = [];

    /// <summary>
    /// crew: the robots that can get a task now. ownOnly: whether each may only keep the task that it has. gets: index of the
    /// task that each gets, −1 for none.
    /// </summary>
    [Lasting(Because.SCRATCH)] static readonly List<Robot> crew = [];
    [Lasting(Because.SCRATCH)] static readonly List<bool> ownOnly = [];
    [Lasting(Because.SCRATCH)] static readonly List<int> gets = [];
    [Lasting(Because.SCRATCH)] static readonly List<WorkPair> pairs = [];

    /// <summary>
    /// dispatchFrame: tick in which robots last reported for work. dispatchTick is no tick, but the number of the last round in
    /// which tasks were handed out; there are DISPATCH_HZ rounds per second.
    /// </summary>
    [Party] static int dispatchFrame = -1, dispatchTick = -1;

    /// <summary>Tick in which the robot last reported for work.</summary>
    int serviceFrame = int.MinValue;

    static readonly Comparison<WorkPair> ByCost = (a, b) =>
        a.Cost != b.Cost ? a.Cost.CompareTo(b.Cost) : a.Who != b.Who ? a.Who.CompareTo(b.Who) : a.Task.CompareTo(b.Task);

    /// <summary>Marks the robot as free for work. The first one in a tick also hands out the tasks when it is time.</summary>
    void OnDuty(World w)
    {
        serviceFrame = Dice.Tick;
        if (dispatchFrame == Dice.Tick) return;
        dispatchFrame = Dice.Tick;
        int round = Maths.FloorInt(WorldTime.Now * DISPATCH_HZ);
        if (round == dispatchTick) return;
        dispatchTick = round;
        Dispatch(w, Role.Builder);
        Dispatch(w, Role.Miner);
        Dispatch(w, Role.Repairman);
        Dispatch(w, Role.Planter);
        Dispatch(w, Role.Waterer);
        Dispatch(w, Role.Harvester);
    }

    /// <summary>Gives the tasks of one craft to its robots.</summary>
    static void Dispatch(World w, Role craft)
    {
        CallUp(w, craft);
        if (crew.Count == 0) return;
        GatherTasks(w, craft);
        for (int i = 0; i < tasks.Count; i++)
        {
            var task = tasks[i];
            task.Left = task.Seats == ANY ? ANY : task.Seats - Fixed(task);
            tasks[i] = task;
        }
        Match(idle: false);
        Match(idle: true);
        for (int i = 0; i < crew.Count; i++)
            if (!crew[i].Holds(gets[i])) crew[i].YieldEnRoute();
        for (int i = 0; i < crew.Count; i++)
            if (gets[i] >= 0 && !crew[i].Holds(gets[i])) crew[i].Take(tasks[gets[i]]);
    }

    /// <summary>Lists the robots of a craft that can get a task now.</summary>
    static void CallUp(World w, Role craft)
    {
        crew.Clear();
        ownOnly.Clear();
        gets.Clear();
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives()) continue;
            bool free = robot.Free(craft);
            if (!free && !robot.Holder(craft)) continue;
            crew.Add(robot);
            ownOnly.Add(!free);
            gets.Add(-1);
        }
    }

    /// <summary>Whether the robot can be given another task of its craft.</summary>
    bool Free(Role craft) => Job == craft && !dying && !Grabbed && !Sheltered && serviceFrame >= Dice.Tick - 1 && MayChange;

    /// <summary>Whether the robot can't work just now, but may keep the task that it has.</summary>
    bool Holder(Role craft)
    {
        if (Job != craft || dying || Sheltered || WorkCount() != 1) return false;
        bool onDuty = !Grabbed && serviceFrame >= Dice.Tick - 1;
        if (onDuty) return false;
        CurrentWork(out var kind, out _);
        return Board(kind, out _) && MayChange;
    }

    /// <summary>
    /// Whether the robot may get another task. It finishes what it has begun, except work on a ruin, which can wait.
    /// </summary>
    bool MayChange => Gardener
        ? visit is Visit.None or Visit.ToLift or Visit.Away
        : !haulHooked && (!siteStarted || JobRuin != null || WorkCount() < 1);

    /// <summary>Returns how many seats of a task are held by robots that can't get another one now.</summary>
    static int Fixed(in WorkTask t)
    {
        if (!Board(t.Kind, out var claim)) return 0;
        int n = 0;
        foreach (var robot in WorkBoard.Of(claim, t.Thing))
            if (robot.Lives() && !crew.Contains(robot)) n++;
        return n;
    }

    /// <summary>
    /// Gives each task to the nearest robots. Ties are settled by a fixed order, so that all copies of a game agree.
    /// </summary>
    /// <param name="idle">True for the idle tasks, which only robots without another one get; false for all others.</param>
    static void Match(bool idle)
    {
        pairs.Clear();
        for (int i = 0; i < crew.Count; i++)
            if (gets[i] < 0) crew[i].Bid(i, idle);
        pairs.Sort(ByCost);
        foreach (var pair in pairs)
        {
            var task = tasks[pair.Task];
            if (gets[pair.Who] >= 0 || task.Left < 1) continue;
            gets[pair.Who] = pair.Task;
            if (task.Left == ANY) continue;
            task.Left--;
            tasks[pair.Task] = task;
        }
    }

    /// <summary>Adds the robot's bids for all tasks that it may get. The lowest cost wins.</summary>
    /// <param name="who">The robot's index in crew.</param>
    void Bid(int who, bool idle)
    {
        CurrentWork(out var kind, out var thing);
        bool mends = idle && JobRuin != null && siteStarted;
        for (int j = 0; j < tasks.Count; j++)
        {
            var task = tasks[j];
            // Whoever has begun to mend a ruin keeps it, however near another one is.
            if (mends)
            {
                if (task.Kind == Work.Ruin && task.Thing == JobRuin) pairs.Add(new(float.NegativeInfinity, who, j));
                continue;
            }
            bool own = task.Kind == kind && task.Thing == thing;
            if (task.Idle != idle || task.Left < 1 || ownOnly[who] && !own) continue;
            pairs.Add(new(PathTo(task.Lo, task.Hi) - (own ? REPICK_GAP : 0), who, j));
        }
    }

    /// <summary>Pixels to the nearest place from lo to hi; 0 if the robot is between them.</summary>
    float PathTo(float lo, float hi) => Math.Max(0, Math.Max(lo - X, X - hi));

    /// <summary>Whether the robot has exactly task t, or none if t is −1.</summary>
    bool Holds(int t)
    {
        if (WorkCount() > 1) return false;
        CurrentWork(out var kind, out var thing);
        return t < 0 ? kind == Work.None : tasks[t].Kind == kind && tasks[t].Thing == thing;
    }
}
