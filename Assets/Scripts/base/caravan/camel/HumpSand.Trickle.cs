namespace Tarnwel;

// Grains come from the mast on the hump while the camel takes energy, and fly to it while it gives energy back.
public sealed partial class HumpSand
{
    /// <summary>Grains per second that come or go.</summary>
    const float TRICKLE = 32;

    /// <summary>Maximum number of grains that come or go in one frame.</summary>
    const float MOST_OWED = 2;

    /// <summary>Pixels per second at which a grain comes in, and at which its dot flies out.</summary>
    const float SPOUT = 22, FLY_OUT = 60;

    /// <summary>Seconds in which a gold grain turns blue before it flies out.</summary>
    const float TURN_TIME = 0.3f;

    /// <summary>Seconds that a dot takes to come in, and the least that it takes to fly out.</summary>
    const float FLY_IN = 0.12f, FLY_LEAST = 0.05f;

    /// <summary>Pixels by which the stream strays to either side.</summary>
    const float STRAY = 0.4f;

    /// <summary>Square of the distance, in pixels, at which a grain blocks the inlet.</summary>
    const float BLOCKS = 0.8f;

    /// <summary>Pixels that a grain may roll aside; else a heap would reach the inlet long before the hump is full.</summary>
    const int ROLL = 6;

    /// <summary>Place under the mast where grains come in, in pixels from the hump point.</summary>
    static readonly Vector2 Inlet = new(0, 6.3f);

    /// <summary>Number of blue grains that the hump is to be filled up to.</summary>
    int wantBlue;

    /// <summary>Number of gold grains that are to stay in the hump; int.MaxValue for all.</summary>
    int wantGold = int.MaxValue;

    /// <summary>Number of grains, with fractions, that are due to come and to go.</summary>
    float pourDebt, drainDebt;

    /// <summary>Lets blue grains trickle in until there are this many in the hump.</summary>
    public void PourBlue(int want) => wantBlue = want;

    /// <summary>Lets gold grains trickle out until only this many are left.</summary>
    public void DrainGold(int want) => wantGold = want;

    void Trickle(float dt, Vector2 mast, int order)
    {
        int missing = wantBlue - Blue, spare = GoldLeft - wantGold;
        pourDebt = missing > 0 ? Math.Min(pourDebt + dt * TRICKLE, MOST_OWED) : 0;
        drainDebt = spare > 0 ? Math.Min(drainDebt + dt * TRICKLE, MOST_OWED) : 0;
        for (; missing > 0 && pourDebt >= 1 && Pour(mast, order); missing--) pourDebt--;
        for (; spare > 0 && drainDebt >= 1; spare--, drainDebt--) Grains[TopGold()].Turn = TURN_TIME;
    }

    /// <summary>Lets one blue grain in; returns false while others block the inlet.</summary>
    /// <param name="mast">Foot of the mast in the world, from which the grain's dot comes.</param>
    bool Pour(Vector2 mast, int order)
    {
        var at = Inlet + new Vector2(Vary(-STRAY, STRAY), 0);
        for (int rolled = 0; !InletFree(at); rolled++)
        {
            if (rolled == ROLL) return false;
            at.X += Maths.Side(at.X);
            at.Y = Math.Min(Inlet.Y, INNER.Y * MathF.Sqrt(1 - at.X * at.X / (INNER.X * INNER.X)));
        }
        grains.Add(NewGrain(at) with { Prev = at + new Vector2(0, SPOUT * STEP) });
        Motes.Emit(mast, (InWorld(at) - mast) / FLY_IN, FLY_IN, Entity.ENERGY, size: 1, order: order, unlit: true);
        asleep = false;
        return true;
    }

    bool InletFree(Vector2 at)
    {
        foreach (ref var g in Grains)
            if (Vector2.DistanceSquared(g.P, at) < BLOCKS) return false;
        return true;
    }

    /// <summary>Returns the highest gold grain that isn't leaving yet, or −1.</summary>
    int TopGold()
    {
        int top = -1;
        for (int i = 0; i < grains.Count; i++)
            if (grains[i] is { Gold: true, Leaving: false } g && (top < 0 || g.P.Y > grains[top].P.Y)) top = i;
        return top;
    }

    /// <summary>Counts down the grains' changes of colour. A leaving grain then flies to the mast.</summary>
    void Age(float dt, Vector2 mast, int order)
    {
        for (int i = grains.Count - 1; i >= 0; i--)
        {
            ref var g = ref Grains[i];
            if (g.Melt > 0) g.Melt = Math.Max(0, g.Melt - dt);
            if (!g.Leaving || (g.Turn -= dt) > 0) continue;
            var from = InWorld(g.P);
            float life = Math.Max(FLY_LEAST, Vector2.Distance(from, mast) / FLY_OUT);
            Motes.Emit(from, (mast - from) / life, life, Entity.ENERGY, size: 1, order: order, unlit: true);
            grains.RemoveAt(i);
            asleep = false;
        }
    }
}
