namespace Tarnwel.Engine;

/// <summary>
/// Finds room for rectangles on one square page: shelves across the page, each filled from left to right.
/// Freed room joins its neighbours and is given out again.
/// </summary>
internal sealed class Shelves(int size)
{
    sealed class Shelf(int y, int height, int width)
    {
        public readonly int Y = y, Height = height;
        public readonly List<(int X, int W)> Free = [(0, width)];

        /// <summary>Returns the index of the first free stretch that is at least this wide; −1 for none.</summary>
        public int Place(int width)
        {
            for (int i = 0; i < Free.Count; i++)
                if (Free[i].W >= width) return i;
            return -1;
        }
    }

    readonly List<Shelf> shelves = [];

    /// <summary>Number of rows that shelves take already; the next shelf begins there.</summary>
    int top;

    /// <summary>Finds room for a rectangle. Returns false if no free stretch is wide and tall enough.</summary>
    public bool TryTake(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        var shelf = Fitting(width, height) ?? NewShelf(height) ?? Fitting(width, height, anyHeight: true);
        if (shelf is null || width > size) return false;
        int i = shelf.Place(width);
        var (from, room) = shelf.Free[i];
        if (room == width) shelf.Free.RemoveAt(i);
        else shelf.Free[i] = (from + width, room - width);
        (x, y) = (from, shelf.Y);
        return true;
    }

    /// <summary>Frees the room at a place that TryTake returned, for the same width.</summary>
    public void GiveBack(int x, int y, int width)
    {
        var free = shelves.Find(s => s.Y == y)!.Free;
        int i = free.FindIndex(f => f.X > x);
        if (i < 0) i = free.Count;
        free.Insert(i, (x, width));
        if (i + 1 < free.Count && free[i].X + free[i].W == free[i + 1].X) Join(free, i);
        if (i > 0 && free[i - 1].X + free[i - 1].W == free[i].X) Join(free, i - 1);
        DropEmptyTop();
    }

    static void Join(List<(int X, int W)> free, int i)
    {
        free[i] = (free[i].X, free[i].W + free[i + 1].W);
        free.RemoveAt(i + 1);
    }

    /// <summary>Returns the least tall shelf with room, or null. Without anyHeight, much too tall ones don't count.</summary>
    Shelf? Fitting(int width, int height, bool anyHeight = false)
    {
        Shelf? best = null;
        foreach (var s in shelves)
            if (s.Height >= height && (anyHeight || s.Height <= height + height / 4 + 2)
                && (best is null || s.Height < best.Height) && s.Place(width) >= 0)
                best = s;
        return best;
    }

    Shelf? NewShelf(int height)
    {
        if (top + height > size) return null;
        var shelf = new Shelf(top, height, size);
        shelves.Add(shelf);
        top += height;
        return shelf;
    }

    void DropEmptyTop()
    {
        while (shelves.Count > 0 && shelves[^1].Free is [var all] && all.W == size)
        {
            top = shelves[^1].Y;
            shelves.RemoveAt(shelves.Count - 1);
        }
    }
}
