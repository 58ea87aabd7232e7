namespace Tarnwel;

// Tonight's creatures, once they are out, and the defenders of caves and bosses.
public sealed partial class World
{
    /// <summary>Minimum and maximum pixels in front of a cave or a boss at which defenders come out.</summary>
    const float GUARD_NEAR = 6, GUARD_FAR = 30;

    readonly NightCrowd crowd = new();

    /// <summary>Lets out the creature of a planned exit, unless creatures no longer come from that side.</summary>
    public void SpawnEnemy(RaidPlan.Exit exit)
    {
        if (exit == null || !HasLair(exit.Side)) return;
        var enemy = exit.Breed.Make();
        RaidPlan.Dress(enemy, exit);
        Hatch(enemy, exit.Side);
        enemy.X = (FrontCave(exit.Side) - exit.Spread) * exit.Side;
        crowd.Add(enemy, exit);
        if (RaidRange.I.Lives()) RaidRange.I.Born(exit, enemy);
        enemy.Emerge(dir: 0);
    }

    EnemySave CaptureEnemy(Enemy enemy)
    {
        var record = enemy.Capture();
        record.stray = !crowd.raiders.Contains(enemy);
        return record;
    }

    /// <summary>
    /// Counts a creature from a save among the raiders, unless it defends a lair: older files don't mark defenders as strays.
    /// Some raiders set out by day already, as their cave is far away.
    /// </summary>
    public void CountRaider(Enemy e)
    {
        if (float.IsNaN(e.GuardedX) && (IsNight || raidOut > 0)) crowd.raiders.Add(e);
    }

    /// <summary>Number of creatures that have come out on a side tonight.</summary>
    public int CrowdOut(int side) => crowd.CrowdOut(side);

    /// <summary>Whether it is night, no more creatures come from that side, and those that came are gone.</summary>
    public bool RaidCleared(int side)
    {
        if (!IsNight || !RaidPlanned) return false;
        for (int i = raidOut; i < schedule.Count; i++)
            if (schedule[i].Side == side) return false;
        return !crowd.AnyAlive(side);
    }

    /// <summary>
    /// Makes a defender for a boss or a cave, of a kind that lives in this land; null if none does, or while the tool for
    /// backdrops is open.
    /// </summary>
    /// <param name="x">The place that it guards.</param>
    public Enemy SpawnDefender(float x, int side)
    {
        if (BackdropForge.On) return null;
        float sum = 0;
        foreach (var breed in RaidPlan.Breeds) sum += GuardWeight(breed);
        if (sum <= 0) return null;
        float left = sum * Dice.value;
        RaidPlan.Breed picked = null;
        foreach (var breed in RaidPlan.Breeds)
        {
            if (GuardWeight(breed) <= 0) continue;
            picked = breed;
            left -= GuardWeight(breed);
            if (left <= 0) break;
        }
        var guard = Hatch(picked.Make(), side);
        guard.GuardedX = x;
        guard.X = x - Dice.Range(GUARD_NEAR, GUARD_FAR) * side;
        guard.Emerge(dir: 0);
        return guard;
    }

    public Enemy SpawnDefender(Cave cave) => SpawnDefender(cave.X, SideOf(cave.X));

    /// <summary>How often a breed is chosen for a defender; the tree's thief never is.</summary>
    static float GuardWeight(RaidPlan.Breed breed) => breed.Here && breed.Beast != BeastParts.Grapple ? breed.Weight : 0;
}
