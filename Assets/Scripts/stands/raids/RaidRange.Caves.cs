namespace Tarnwel;

// Chooses the side and the cave that the night comes from. Caves nearer to the base than the chosen one are closed.
public sealed partial class RaidRange
{
    /// <summary>Side of the base from which creatures come: −1 is left, 1 is right.</summary>
    int side = -1;

    /// <summary>Index of the chosen cave on the left and on the right side; 0 is the one nearest to the base.</summary>
    readonly int[] caveAt = new int[2];

    /// <summary>Returns a side's index in <see cref="caveAt"/>.</summary>
    static int SideIndex(int s) => s < 0 ? 0 : 1;

    /// <summary>Returns the caves of a side, the nearest to the base first.</summary>
    List<Cave> CavesOf(int s) =>
        [.. w.Caves.Where(cave => cave.Lives() && Maths.Side(cave.X) == s).OrderBy(static cave => Math.Abs(cave.X))];

    /// <summary>Pixels from the base to the nearest open cave of a side, or to where the first one usually is.</summary>
    float Lair(int s)
    {
        float far = w.LairDist(s);
        return float.IsFinite(far) ? far : World.CAVE_X;
    }

    void ApplyCaves()
    {
        for (int s = -1; s <= 1; s += 2)
        {
            var caves = CavesOf(s);
            if (caves.Count == 0) continue;
            int chosen = caveAt[SideIndex(s)] = Math.Clamp(caveAt[SideIndex(s)], 0, caves.Count - 1);
            for (int k = 0; k < caves.Count; k++) caves[k].Alive = k >= chosen;
        }
    }

    void SelectCave(int s, int index)
    {
        bool same = s == side && index == caveAt[SideIndex(s)];
        side = s;
        Rally();
        if (!same)
        {
            caveAt[SideIndex(s)] = index;
            ApplyCaves();
            Again();
        }
        Remember("side", side);
        ribbonKey = default;   // has the film drawn again
        LookAtCave(snap: false);
        Paint();
    }

    /// <summary>Sends gunners to the side that the raid comes from. Those of a warlord follow him instead.</summary>
    void Rally()
    {
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner && !robot.Squad.Lives()) robot.Side = side;
    }
}
