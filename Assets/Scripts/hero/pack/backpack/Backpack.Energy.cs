namespace Tarnwel;

// How energy comes and goes: grams come in on top bit by bit until a grain is whole and drops; they drain out of the lowest
// grain. To give a hero energy or take it from him, change Protagonist.Energy: each frame the grains are matched to that.
public sealed partial class Backpack
{
    /// <summary>Seconds for which a new grain glows.</summary>
    const float HOT_TIME = 0.45f;

    /// <summary>Grams from which on a grain counts as whole.</summary>
    const float WHOLE = 0.9999f;

    /// <summary>Grams that count as none.</summary>
    const float NOTHING = 0.00001f;

    /// <summary>Number of sparks for each gram: one for each pixel of a grain.</summary>
    const int SPARKS = 4;

    /// <summary>Grams for each spark.</summary>
    const float PER_SPARK = 1f / SPARKS;

    /// <summary>
    /// pending: grams of the next grain that have come in. pourSparks: grams since the last spark ran down the mast.
    /// </summary>
    float pending, pourSparks;

    /// <summary>The grain that is being spent; null for none.</summary>
    PackSim.Grain draining;

    /// <summary>Grams that the draining grain has lost.</summary>
    float drain;

    /// <summary>Number of sparks that the draining grain has sent out.</summary>
    int drainSparks;

    /// <summary>Grams that the grains show. A hero may have more for a while, which still has to pour in.</summary>
    public float Energy => Math.Max(0, Count - drain + pending);

    /// <summary>Number of grains, the one that is being spent included.</summary>
    public int Count => Sim.Count;

    /// <summary>Takes in energy, a little at a time; returns the grams taken in. At most one grain drops in a frame.</summary>
    public float Pour(float amount)
    {
        float total = 0;
        while (amount > NOTHING && Sim.Slot(out var at))
        {
            used = true;
            float take = Math.Min(amount, 1 - pending);
            pending += take;
            total += take;
            amount -= take;
            inGlow = Math.Max(inGlow, 0.35f);
            for (pourSparks += take; pourSparks >= PER_SPARK; pourSparks -= PER_SPARK) mastDown.Add(0);
            if (pending < WHOLE || Sim.Drop(at) == null) break;
            pending = 0;
            inGlow = 1;
        }
        return total;
    }

    /// <summary>Gives out energy, a little at a time; returns the grams given out.</summary>
    public float Spend(float amount)
    {
        float total = 0;
        while (amount > NOTHING && PickDraining())
        {
            used = true;
            float give = Math.Min(amount, 1 - drain);
            drain += give;
            total += give;
            amount -= give;
            for (; drainSparks < SPARKS && drain >= (drainSparks + 1) * PER_SPARK - 0.0001f; drainSparks++)
                DrainSpark(draining, drainSparks);
            if (drain < WHOLE) break;
            Crumble(draining);
            Sim.Remove(draining);
            ForgetDraining();
        }
        if (amount <= NOTHING || Count > 0 || pending <= 0) return total;
        float rest = Math.Min(amount, pending);
        pending -= rest;
        return total + rest;
    }

    bool PickDraining()
    {
        if (draining != null && Sim.Grains.Contains(draining)) return true;
        ForgetDraining();
        draining = Sim.Lowest();
        return draining != null;
    }

    void ForgetDraining()
    {
        draining = null;
        drain = 0;
        drainSparks = 0;
    }

    /// <summary>Removes grains at once, from the bottom. One that is partly spent already counts as a whole one.</summary>
    public void Take(int n)
    {
        for (; n > 0 && Sim.Lowest() is { } g; n--)
        {
            if (g == draining) ForgetDraining();
            Sim.Remove(g);
        }
    }

    /// <summary>Adds whole grams at once, which don't glow.</summary>
    public void Stock(int n)
    {
        Sim.Stack(n);
        foreach (var g in Sim.Grains) g.Age = HOT_TIME;
    }

    /// <summary>Fills an empty backpack at once. What finds no place yet fits in once the grains have settled.</summary>
    public void Settle(float energy)
    {
        int n = (int)(energy + 0.0001f);
        Expect(energy);
        Stock(n);
        if (Room) pending = Maths.Clamp01(energy - n);
    }

    /// <summary>Takes all energy out; parts stay.</summary>
    public void Clear()
    {
        Sim.Clear();
        sparks.Clear();
        motes.Clear();
        veinSparks.Clear();
        mastUp.Clear();
        mastDown.Clear();
        ForgetDraining();
        pending = jolt = rattle = 0;
    }
}
