namespace Tarnwel;

/// <summary>The creatures of tonight's raid that have come out, some of them by day, counted by side and by kind.</summary>
sealed class NightCrowd
{
    /// <summary>Number of creatures that have come out on each side, the dead included.</summary>
    int crowdLeft, crowdRight;

    /// <summary>
    /// The <see cref="RaidPlan.Exit.Order"/> of each creature that has come out tonight or was left out, the first one first. Some
    /// may no longer be in the schedule, if the raid has become smaller since, as when a player leaves.
    /// </summary>
    public readonly List<int> cameOut = [];

    /// <summary>
    /// Number of creatures that had come out when the others were told to wait until dusk; −1 if they weren't told.
    /// </summary>
    public int OutBeforeWait = -1;

    /// <summary>Whether creatures that were due by day have been told to wait until dusk.</summary>
    public bool WaitsForDusk => OutBeforeWait >= 0;

    /// <summary>How many of each kind have come out since the night was last planned.</summary>
    readonly SortedDictionary<string, int> crowdKinds = new(StringComparer.Ordinal);

    /// <summary>The creatures that have come out since the night was last planned; some may be dead.</summary>
    public readonly List<Enemy> raiders = [];

    public void Add(Enemy enemy, RaidPlan.Exit exit)
    {
        if (exit.Side < 0) crowdLeft++;
        else crowdRight++;
        crowdKinds[exit.Breed.Name] = crowdKinds.GetValueOrDefault(exit.Breed.Name) + 1;
        raiders.Add(enemy);
    }

    /// <summary>Empties all lists and counts, for the next night.</summary>
    public void Forget()
    {
        OutBeforeWait = -1;
        cameOut.Clear();
        crowdLeft = crowdRight = 0;
        ForgetRaiders();
    }

    /// <summary>Empties the lists of creatures and of kinds, as a night is planned again. Both sides keep their counts.</summary>
    public void ForgetRaiders()
    {
        raiders.Clear();
        crowdKinds.Clear();
    }

    /// <summary>Restores the numbers of both sides when a saved party is loaded. The kinds aren't known then.</summary>
    public void Resume(int left, int right) => (crowdLeft, crowdRight) = (left, right);

    /// <summary>Returns how many creatures have come out on a side, the dead included.</summary>
    public int CrowdOut(int side) => side < 0 ? crowdLeft : crowdRight;

    /// <summary>Names the kinds with their numbers, for the log.</summary>
    public string CrowdKinds()
    {
        // With Select, the program would compile a dozen methods of the dictionary at the first dusk, which holds up a frame.
        List<string> named = [];
        foreach (var (kind, number) in crowdKinds) named.Add($"{kind} {number}");
        return named.Count == 0 ? "никого" : string.Join(", ", named);
    }

    /// <summary>
    /// Whether any of the creatures lives that belong to a side now. <see cref="CrowdOut"/> goes by the side on which each came
    /// out.
    /// </summary>
    public bool AnyAlive(int side)
    {
        raiders.RemoveAll(static e => !e.Lives() || e.Hp <= 0);
        foreach (var raider in raiders)
            if (raider.Side == side) return true;
        return false;
    }
}
