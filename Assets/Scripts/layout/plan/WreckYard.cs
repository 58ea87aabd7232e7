namespace Tarnwel;

/// <summary>Lays the titan's pieces on the free ground beside its shaft.</summary>
sealed class WreckYard
{
    /// <summary>Pixels beside the shaft that are searched for free ground, and the step of that search.</summary>
    const float SPREAD = 2000, SCAN = 2;

    /// <summary>
    /// Pixels: the greatest gap between two pieces of a group, and the least between two groups. Where there is no room for them,
    /// a group is packed tightly, and may touch the next one.
    /// </summary>
    const float GAP_MOST = 30, GROUP_GAP = 80;

    /// <summary>
    /// Pixels from the shaft's middle to the first place that is tried for a group. The nearest places always fail: they lie on
    /// the shaft's own ground, which is SHAFT_HALF wide on either side.
    /// </summary>
    const float FIRST = 116;

    /// <summary>Pixels between two places that are tried for a group.</summary>
    const float STEP = 8;

    /// <summary>How often groups are made up and placed at random before the pieces are packed tightly.</summary>
    const int ROLLS = 30;

    /// <summary>Places that are tried for a group, and the most pieces in one.</summary>
    const int GROUP_TRIES = 480, GROUP_MOST = 3;

    readonly World world;

    /// <summary>World x of the shaft's middle.</summary>
    readonly float shaft;
    readonly List<Layout.Bulk> bulks;

    /// <summary>The nearest stretch of free ground on the left and on the right, as distances from the shaft; NaN for none.</summary>
    public readonly (float from, float to)[] yards;

    public WreckYard(World world, float shaft)
    {
        (this.world, this.shaft, bulks) = (world, shaft, world.LandmarkBulks());
        yards = [Measure(side: -1), Measure(side: 1)];
    }

    ref readonly (float from, float to) Yard(int side) => ref yards[side < 0 ? 0 : 1];

    (float from, float to) Measure(int side)
    {
        float from = float.NaN, to = float.NaN;
        for (float d = World.SHAFT_HALF; d <= World.SHAFT_HALF + SPREAD; d += SCAN)
        {
            if (Free(shaft + side * d, half: 1))
            {
                if (float.IsNaN(from)) from = d;
                to = d;
            }
            else if (!float.IsNaN(from)) break;
        }
        return (from, to);
    }

    bool Free(float x, float half) => InBand(x, half) && world.WreckFree(x, half, bulks);

    /// <summary>
    /// Whether a piece at x lies between the same two caves as the shaft; behind the last cave, if the shaft does.
    /// </summary>
    bool InBand(float x, float half)
    {
        int k = Math.Max(World.SpanIndex(shaft), 1);
        float lo = k == 1 ? World.FirstBandLo : World.CaveAt(k) + World.CaveFree;
        float hi = k < World.CaveCount ? World.CaveAt(k + 1) - World.CaveFree : world.LayoutEdgeOf(Maths.Side(x));
        return (x < 0) == (shaft < 0) && lo <= Math.Abs(x) - half && Math.Abs(x) + half <= hi;
    }

    /// <summary>Draws places for all pieces at random; if no draw fits, packs them tightly.</summary>
    public List<(string sheet, float x)> ChoosePlaces()
    {
        List<string> parts = [.. TitanWreckPart.SHEETS];
        SharedRandom.Shuffle(parts);
        for (int i = 0; i < ROLLS; i++)
            if (RollGroups(parts) is { } laid) return laid;
        return Pack(parts);
    }

    List<(string sheet, float x)> RollGroups(List<string> parts)
    {
        var groups = new List<List<string>>();
        for (int at = 0; at < parts.Count; at += groups[^1].Count)
            groups.Add(parts.GetRange(at, Math.Min(SharedRandom.Range(1, GROUP_MOST + 1), parts.Count - at)));
        int[] sides = [.. groups.Select(static _ => SharedRandom.Side)];
        // The first two groups are meant for different sides. A group that finds no room on its side still moves to the other.
        sides[0] = SharedRandom.Side;
        sides[1] = -sides[0];

        var laid = new List<(string sheet, float x)>();
        var spans = new List<(float lo, float hi)>();
        for (int i = 0; i < groups.Count; i++)
            if (!LayGroup(groups[i], sides[i], laid, spans)) return null;
        return laid;
    }

    bool LayGroup(List<string> group, int side, List<(string sheet, float x)> laid, List<(float lo, float hi)> spans)
    {
        for (int t = 0; t < GROUP_TRIES; t++)
        {
            if (t > 0) side = -side;
            float from = FIRST + STEP * (t / 2);
            int tightAfter = SharedRandom.Range(0, Math.Max(group.Count - 1, 1));
            if (Lay(group, side, from, GROUP_GAP, tightAfter, laid, spans)) return true;
            if (Lay(group, side, from, apart: 0, tightAfter: -1, laid, spans)) return true;
        }
        return false;
    }

    /// <summary>
    /// Lays a group's pieces one behind the other on a side of the shaft. Returns false, and lays none, if one of them has no
    /// room.
    /// </summary>
    /// <param name="from">distance from the shaft at which the group begins</param>
    /// <param name="apart">pixels that must stay free between this group and the others</param>
    /// <param name="tightAfter">number of the piece that the next one nearly touches; −1 packs them all tightly</param>
    bool Lay(List<string> group, int side, float from, float apart, int tightAfter,
        List<(string sheet, float x)> laid, List<(float lo, float hi)> spans)
    {
        var (yardFrom, yardTo) = Yard(side);
        var placed = new List<(string sheet, float x)>();
        float at = from;
        foreach (string sheet in group)
        {
            float half = World.WreckHalf(sheet), middle = at + half, x = shaft + middle * side;
            if (!(middle + half <= yardTo && middle - half >= yardFrom) || !Free(x, half)) return false;
            if (World.Overlaps(spans, x - half - apart, x + half + apart)) return false;
            float gap = tightAfter < 0 ? 0 : placed.Count == tightAfter ? SharedRandom.Range(0, 2) : Gap();
            placed.Add((sheet, Maths.Round(x)));
            at = middle + half + gap;
        }
        foreach (var (sheet, x) in placed) spans.Add((x - World.WreckHalf(sheet), x + World.WreckHalf(sheet)));
        laid.AddRange(placed);
        return true;
    }

    /// <summary>A random gap between two pieces, mostly a small one.</summary>
    static float Gap() => Maths.Round(SharedRandom.Value * GAP_MOST * SharedRandom.Value);

    /// <summary>Lays the pieces side by side, or over each other, when there is no room for groups.</summary>
    List<(string sheet, float x)> Pack(List<string> parts)
    {
        List<string>[] rows = [[], []];
        float[] used = [0, 0], length = [Length(side: -1), Length(side: 1)];
        foreach (string sheet in parts)
        {
            float wide = 2 * World.WreckHalf(sheet);
            int row = length[1] - used[1] > length[0] - used[0] ? 1 : 0;
            if (length[row] < wide) row = 1 - row;
            if (length[row] < wide)
            {
                Log.Error("Разметчик: обломкам Титана нет полосы у шахты ни с одной стороны");
                return [];
            }
            rows[row].Add(sheet);
            used[row] += wide;
        }
        var laid = new List<(string sheet, float x)>();
        for (int side = -1; side <= 1; side += 2) PackRow(rows[side < 0 ? 0 : 1], side, laid);
        Log.Info("Разметчик: обломки Титана не влезли и впритык — легли внахлёст в полосах у шахты");
        return laid;
    }

    /// <summary>Pixels of free ground on a side; −1 for none.</summary>
    float Length(int side) => float.IsNaN(Yard(side).to) ? -1 : Yard(side).to - Yard(side).from;

    void PackRow(List<string> row, int side, List<(string sheet, float x)> laid)
    {
        if (row.Count == 0) return;
        var (from, to) = Yard(side);
        bool fits = row.Sum(static sheet => 2 * World.WreckHalf(sheet)) <= to - from;
        float first = from + World.WreckHalf(row[0]), last = to - World.WreckHalf(row[^1]), at = from;
        for (int i = 0; i < row.Count; i++)
        {
            float half = World.WreckHalf(row[i]);
            float middle = fits ? at + half : row.Count == 1 ? first : first + (last - first) * i / (row.Count - 1);
            laid.Add((row[i], Maths.Round(shaft + side * middle)));
            at += 2 * half;
        }
    }
}
