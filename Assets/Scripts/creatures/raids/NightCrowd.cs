namespace Tarnwel;

/// <summary>The creatures that have come out of the caves tonight, counted by side and by kind.</summary>
sealed class NightCrowd
{
    int crowdLeft, crowdRight;

    /// <summary>Number of creatures of the schedule that have come out.</summary>
    public int Out
    {
        get;
        set
        {
            field = value;
            EverOut = Math.Max(EverOut, value);
        }
    }

    /// <summary>
    /// The highest number that Out has had tonight. It stays when the raid gets smaller, as after a player has left.
    /// </summary>
    public int EverOut { get; private set; }

    /// <summary>
    /// Number of creatures that had come out when the others were told to wait until dusk; −1 if they weren't told.
    /// </summary>
    public int OutBeforeWait = -1;

    readonly SortedDictionary<string, int> crowdKinds = new(StringComparer.Ordinal);

    /// <summary>The creatures themselves; some may be dead.</summary>
    public readonly List<Enemy> raiders = [];

    public void Add(Enemy enemy, RaidPlan.Exit exit)
    {
        if (exit.Side < 0) crowdLeft++;
        else crowdRight++;
        crowdKinds[exit.Breed.Name] = crowdKinds.GetValueOrDefault(exit.Breed.Name) + 1;
        raiders.Add(enemy);
    }

    public void Forget()
    {
        (Out, EverOut, OutBeforeWait) = (0, 0, -1);
        raiders.Clear();
        crowdKinds.Clear();
        crowdLeft = crowdRight = 0;
    }

    /// <summary>Sets the numbers for a party that is taken up in the night.</summary>
    public void Resume(int left, int right) => (crowdLeft, crowdRight) = (left, right);

    public int CrowdOut(int side) => side < 0 ? crowdLeft : crowdRight;

    /// <summary>Names the kinds with their numbers, for the log.</summary>
    public string CrowdKinds() =>
        crowdKinds.Count == 0 ? "никого" : string.Join(", ", crowdKinds.Select(kind => $"{kind.Key} {kind.Value}"));

    public bool AnyAlive(int side)
    {
        raiders.RemoveAll(static e => !e.Lives() || e.Hp <= 0);
        foreach (var raider in raiders)
            if (raider.Side == side) return true;
        return false;
    }
}
