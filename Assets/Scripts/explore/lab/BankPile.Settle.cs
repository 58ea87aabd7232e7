using static Tarnwel.LabInsideData;

namespace Tarnwel;

// Lets planks slide: one with nothing on it slides along level ground to the nearest edge, and over it.
public sealed partial class BankPile
{
    /// <summary>Maximum number of slides in one settling.</summary>
    const int MOST_SLIDES = 200;

    /// <summary>How often the pile has settled. A plank for which both ways are alike slides right when this is even.</summary>
    int turn;

    /// <summary>The planks (a Bar is a plank in the jar), the highest first.</summary>
    readonly List<Bar> order = [];

    /// <summary>Lets planks slide until all rest, and lists those that moved.</summary>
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

    bool Slide(Bar bar)
    {
        Surface(bar);
        int left = Edge(bar, way: -1), right = Edge(bar, way: 1), to = left == NONE ? right : left;
        if (left != NONE && right != NONE)
        {
            // The nearer edge is better, and at equal distance the one with the lower place beyond it.
            // Below 0 if the right edge is the better one.
            int rightVsLeft = (right - bar.X0, Rest(right)).CompareTo((bar.X0 - left, Rest(left)));
            if (rightVsLeft < 0 || rightVsLeft == 0 && turn % 2 == 0) to = right;
        }
        if (to != NONE) (bar.X0, bar.H) = (to, Rest(to));
        return to != NONE;
    }

    /// <summary>Returns the first lower column in a direction; NONE when something is in the way before it.</summary>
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

    /// <summary>Fills "surface" with the heights of the floor and of all planks but one.</summary>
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

    /// <summary>Whether a plank whose left column is x0 fits under the ceiling.</summary>
    static bool Under(int x0, int bottom)
    {
        if (x0 is < Col0 or > LAST) return false;
        foreach (int ceiling in BankCeil.AsSpan(x0 - Col0, PW))
            if (ceiling < bottom + PH) return false;
        return true;
    }
}
