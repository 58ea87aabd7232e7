namespace Tarnwel;

// The side and the cave that the night comes from. Caves nearer to the base than the chosen one are closed.
public sealed partial class RaidRange
{
    /// <summary>−1 left of the base, 1 right of it.</summary>
    int side = -1;

    /// <summary>The chosen cave of the left and of the right side, 0 for the nearest.</summary>
    readonly int[] caveAt = new int[2];

    static int Row(int s) => s < 0 ? 0 : 1;

    /// <summary>The nearest to the base first.</summary>
    List<Cave> CavesOf(int s) =>
        [.. w.Caves.Where(cave => cave.Lives() && Maths.Side(cave.X) == s).OrderBy(static cave => Math.Abs(cave.X))];

    /// <summary>How far out the front cave of a side is.</summary>
    float Lair(int s) => w.LairDist(s) is var far && float.IsFinite(far) ? far : World.CAVE_X;

    void ApplyCaves()
    {
        for (int s = -1; s <= 1; s += 2)
        {
            var caves = CavesOf(s);
            if (caves.Count == 0) continue;
            int chosen = caveAt[Row(s)] = Math.Clamp(caveAt[Row(s)], 0, caves.Count - 1);
            for (int k = 0; k < caves.Count; k++) caves[k].Alive = k >= chosen;
        }
    }

    void SelectCave(int s, int index)
    {
        bool same = s == side && index == caveAt[Row(s)];
        side = s;
        Rally();
        if (!same)
        {
            caveAt[Row(s)] = index;
            ApplyCaves();
            Again();
        }
        Remember("side", side);
        ribbonKey = default;
        LookAtCave(snap: false);
        Paint();
    }

    /// <summary>Gunners stand where the raid is expected; those of a warlord follow him.</summary>
    void Rally()
    {
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner && !robot.Squad.Lives()) robot.Side = side;
    }
}
