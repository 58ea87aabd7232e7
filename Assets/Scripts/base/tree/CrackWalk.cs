namespace Tarnwel;

/// <summary>Works out the order in which a welder closes the pixels that one picture of cracks adds to the one before.</summary>
sealed class CrackWalk
{
    /// <summary>Distance of a pixel that hasn't been reached yet.</summary>
    const int FAR = int.MaxValue;

    /// <summary>Costs of a step: 1 to a side, DIAGONAL at a diagonal, LEAP over one pixel.</summary>
    const int DIAGONAL = 3, LEAP = 8;

    /// <summary>The pixels up to two pixels away, and the cost of a step to each.</summary>
    static readonly (int X, int Y, int Cost)[] ROUND = Around();

    readonly DomeCracks map;

    /// <summary>Number of the picture that adds the pixels, from 1: picture 0 has no cracks.</summary>
    readonly int frame;

    /// <summary>
    /// The new pixels, each as its number in the picture (y * W + x). Unless a number is called "pixel", this class speaks of
    /// new pixels by their index in this list.
    /// </summary>
    readonly List<int> added = [];

    /// <summary>Index in that list for each new pixel's number in the picture.</summary>
    readonly Dictionary<int, int> slot = [];

    /// <summary>
    /// For each new pixel: length of the way from the old cracks, the pixel that it grows from (−1 for none), and the number of
    /// open pixels that grow from it.
    /// </summary>
    readonly int[] far, parent, twigs;

    public CrackWalk(DomeCracks map, int frame)
    {
        (this.map, this.frame) = (map, frame);
        for (int i = 0; i < map.W * map.H; i++)
            if (map.Has(frame, i) && (frame == 1 || !map.Has(frame - 1, i)))
            {
                slot[i] = added.Count;
                added.Add(i);
            }
        (far, parent, twigs) = (new int[added.Count], new int[added.Count], new int[added.Count]);
    }

    /// <summary>Returns the new pixels' numbers in the picture, in the order in which they are closed.</summary>
    /// <param name="last">The pixel that was closed before, and afterwards the last of these; X is −1 at the start.</param>
    public int[] Order(ref (int X, int Y) last)
    {
        Spread();
        foreach (int p in parent)
            if (p >= 0) twigs[p]++;
        var result = new int[added.Count];
        var taken = new bool[added.Count];
        int now = -1;
        for (int i = 0; i < result.Length; i++)
        {
            // Goes back along the crack until a branch is still open, and then begins at another tip.
            now = now >= 0 && parent[now] is >= 0 and var p && !taken[p] && twigs[p] == 0 ? p : Tip(taken, last);
            taken[now] = true;
            if (parent[now] >= 0) twigs[parent[now]]--;
            result[i] = added[now];
            last = (added[now] % map.W, added[now] / map.W);
        }
        return result;
    }

    /// <summary>
    /// Finds for each new pixel the one that it grows from: new cracks follow the shortest ways from the old ones, and islands
    /// grow from a pixel of their own.
    /// </summary>
    void Spread()
    {
        Array.Fill(far, FAR);
        Array.Fill(parent, -1);
        var done = new bool[added.Count];
        if (frame > 1)
            for (int k = 0; k < added.Count; k++)
                foreach (var way in ROUND)
                    if (Step(added[k], way) is >= 0 and var next && map.Has(frame - 1, next)) far[k] = Math.Min(far[k], way.Cost);
        for (int left = added.Count; left > 0; left--)
        {
            int at = Nearest(done);
            if (far[at] == FAR) far[at] = 0;
            done[at] = true;
            foreach (var way in ROUND)
                if (New(added[at], way) is >= 0 and var next && !done[next] && far[at] + way.Cost < far[next])
                    (far[next], parent[next]) = (far[at] + way.Cost, at);
        }
    }

    /// <summary>Returns the nearest pixel to the old cracks that isn't done, or one from which an island can grow.</summary>
    int Nearest(bool[] done)
    {
        int best = -1;
        for (int k = 0; k < added.Count; k++)
            if (!done[k] && far[k] < FAR && (best < 0 || far[k] < far[best])) best = k;
        return best >= 0 ? best : Thickest(done);
    }

    /// <summary>Returns the pixel with the most neighbours that aren't done.</summary>
    int Thickest(bool[] done)
    {
        int best = -1, most = -1;
        for (int k = 0; k < added.Count; k++)
        {
            if (done[k]) continue;
            int count = 0;
            foreach (var way in ROUND)
                if (way.Cost <= DIAGONAL && New(added[k], way) is >= 0 and var next && !done[next]) count++;
            if (count > most) (best, most) = (k, count);
        }
        return best;
    }

    /// <summary>
    /// Returns the end of a crack that is nearest to the pixel closed last. Of two equally near ones, and at the start, it is the
    /// one farthest from the old cracks.
    /// </summary>
    int Tip(bool[] taken, (int X, int Y) last)
    {
        int best = -1;
        long least = long.MaxValue;
        for (int k = 0; k < added.Count; k++)
        {
            if (taken[k] || twigs[k] > 0) continue;
            long dx = added[k] % map.W - last.X, dy = added[k] / map.W - last.Y;
            long key = (last.X < 0 ? 0 : (dx * dx + dy * dy) * 1_000_000) - far[k];
            if (key < least) (best, least) = (k, key);
        }
        return best;
    }

    /// <summary>Returns the index of the new pixel that lies one step from a pixel; −1 if there is none.</summary>
    int New(int pixel, (int X, int Y, int Cost) way) =>
        Step(pixel, way) is >= 0 and var next && slot.TryGetValue(next, out int k) ? k : -1;

    /// <summary>Returns the pixel one step away; −1 outside of the picture.</summary>
    int Step(int pixel, (int X, int Y, int Cost) way)
    {
        int x = pixel % map.W + way.X, y = pixel / map.W + way.Y;
        return x < 0 || y < 0 || x >= map.W || y >= map.H ? -1 : y * map.W + x;
    }

    static (int, int, int)[] Around()
    {
        var round = new List<(int, int, int)>();
        for (int y = -2; y <= 2; y++)
            for (int x = -2; x <= 2; x++)
            {
                if (x == 0 && y == 0) continue;
                bool leaps = Math.Max(Math.Abs(x), Math.Abs(y)) == 2, diagonal = x != 0 && y != 0;
                round.Add((x, y, leaps ? LEAP : diagonal ? DIAGONAL : 1));
            }
        return [.. round];
    }
}
