using static Tarnwel.LabInsideData;

namespace Tarnwel;

// Lets planks slide: one with nothing on it slides along level ground to the nearest edge, and over it. A plank (Bar) is PW
// pixels wide and PH high; X0 is its left column, and H the height of its foot. NONE is a column or a height that doesn't exist.
public sealed partial class BankPile
{
    /// <summary>Maximum number of slides in one settling.</summary>
    const int MOST_SLIDES = 200;

    /// <summary>How often the pile has settled. While that is even, a plank slides right if both sides are equally good.</summary>
    int turn;

    /// <summary>The planks from the highest to the lowest, as SlideOne has last sorted them.</summary>
    readonly List<Bar> order = [];

    /// <summary>Lets planks slide until all rest.</summary>
    /// <param name="moved">Is filled with the planks that have slid; may be null.</param>
    public void Settle(List<Bar> moved)
    {
        moved?.Clear();
        for (int i = 0; i < MOST_SLIDES && SlideOne() is { } bar; i++)
            if (moved != null && !moved.Contains(bar)) moved.Add(bar);
        turn++;
    }

    /// <summary>Lets the highest plank that can slide do so, and returns it; null if all rest.</summary>
    Bar SlideOne()
    {
        order.Clear();
        foreach (var bar in Bars)
        {
            int at = order.Count;
            while (at > 0 && order[at - 1].H < bar.H) at--;
            order.Insert(at, bar);
        }
        foreach (var bar in order)
            if (Free(bar) && Slide(bar)) return bar;
        return null;
    }

    /// <summary>Lets a plank slide over the nearest edge. Returns false if it can't get to any.</summary>
    bool Slide(Bar bar)
    {
        Surface(skip: bar);
        int left = Edge(bar, way: -1), right = Edge(bar, way: 1);
        int to = left == NONE ? right : left;
        if (left != NONE && right != NONE)
        {
            // The shorter way is better, and of two equally long ones the one to the lower place.
            var leftWay = (Pixels: bar.X0 - left, Height: Rest(left));
            var rightWay = (Pixels: right - bar.X0, Height: Rest(right));
            bool equal = rightWay == leftWay, rightBetter = rightWay.CompareTo(leftWay) < 0;
            if (rightBetter || equal && turn % 2 == 0) to = right;
        }
        if (to != NONE) (bar.X0, bar.H) = (to, Rest(to));
        return to != NONE;
    }

    /// <summary>
    /// Returns the X0 that the plank gets if it slides this way until it stands lower than now; NONE if something is in the way.
    /// </summary>
    /// <param name="way">Direction: −1 to the left, 1 to the right.</param>
    int Edge(Bar bar, int way)
    {
        for (int x0 = bar.X0 + way; Under(x0, bar.H) && Rest(x0) <= bar.H; x0 += way)
            if (Rest(x0) < bar.H) return x0;
        return NONE;
    }

    /// <summary>Whether nothing stands on a plank.</summary>
    bool Free(Bar bar)
    {
        foreach (var other in Bars)
            if (other.H == bar.H + PH && Math.Abs(other.X0 - bar.X0) < PW) return false;
        return true;
    }

    /// <summary>Sets "surface" to the height of each column from Col0 on, as the floor and the planks make it.</summary>
    /// <param name="skip">A plank that doesn't count; null to count all.</param>
    void Surface(Bar skip)
    {
        BankFloor.CopyTo(surface, 0);
        foreach (var bar in Bars)
        {
            if (bar == skip) continue;
            int left = bar.X0 - Col0;
            for (int column = Math.Max(left, 0); column < Math.Min(left + PW, Cols); column++)
                surface[column] = Math.Max(surface[column], bar.H + PH);
        }
    }

    /// <summary>Returns the height at which a plank would stand whose left column is x0; NONE outside the jar.</summary>
    int Rest(int x0)
    {
        int h = NONE;
        if (x0 is >= Col0 and <= LAST)
            foreach (int top in surface.AsSpan(x0 - Col0, PW)) h = Math.Max(h, top);
        return h;
    }

    /// <summary>Whether a plank whose left column is x0 and whose foot is at "bottom" fits under the jar's ceiling.</summary>
    static bool Under(int x0, int bottom)
    {
        if (x0 is < Col0 or > LAST) return false;
        foreach (int ceiling in BankCeil.AsSpan(x0 - Col0, PW))
            if (ceiling < bottom + PH) return false;
        return true;
    }
}
