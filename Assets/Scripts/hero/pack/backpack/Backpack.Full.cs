namespace Tarnwel;

// A grain stands for a gram of energy. Grains that were poured in can block the throat while there is room beside them. Then they
// are shaken down, as by a step, and only when that doesn't help is the backpack full.
public sealed partial class Backpack
{
    /// <summary>Number of shakes without a change after which the backpack counts as full.</summary>
    const int MOST_JOGS = 16;

    /// <summary>Shakes in vain after which a part (a memory plank, not a grain) counts as one that doesn't fit.</summary>
    const int MOST_PART_SHAKES = 6;

    /// <summary>Share of Capacity from which the backpack counts as full if grains can turn: they then lie askew.</summary>
    const float ASKEW = 0.85f;

    /// <summary>Maximum grams that a settled heap can hold, as a multiple of what can be stacked.</summary>
    const float HEAP = 1.15f;

    /// <summary>Pixels per second that a shake gives the grains, every time to the other side.</summary>
    static readonly Vector2 JOG = new(25, 45);

    /// <summary>Value of <see cref="Capacity"/>; −1 until it has been counted.</summary>
    int capacity = -1;

    /// <summary>Whole grams that the backpack is known to have held.</summary>
    int held;

    /// <summary>jogs: shakes since the last grain came or went. joggedCount: number of grains then.</summary>
    int jogs, joggedCount;

    /// <summary>Shakes so far for a part that finds no place.</summary>
    int partShakes;

    /// <summary>Whether another gram may come in.</summary>
    public bool Room => Sim.Slot(out _);

    /// <summary>Whether all lies still and nothing more fits.</summary>
    public bool Full => Wedged && (jogs >= MOST_JOGS || Count >= (Sim.Free ? ASKEW * Capacity : Holds));

    /// <summary>Whole grams that can be stacked in the shape.</summary>
    public int Capacity => capacity >= 0 ? capacity : capacity = new PackSim(Shape, seed: 1).Stack(999);

    /// <summary>Whole grams that are never spilled, even while some of them wait for room.</summary>
    public int Holds => Math.Max(Capacity, held);

    /// <summary>Whether all that is inside lies still.</summary>
    public bool Still => Sim.Asleep;

    /// <summary>Whether the grains lie still and leave no room for another. A shake may still make some.</summary>
    bool Wedged => Sim.Asleep && !Room;

    /// <summary>
    /// Tells the backpack that it has held these grams before: it must take them all again, even if some have to wait for room.
    /// </summary>
    public void Expect(float grams) => held = Math.Min(Maths.CeilInt(grams - 0.0001f), (int)(HEAP * Capacity));

    /// <summary>
    /// Shakes what lies still, for a part that finds no place. Returns false when that was done often enough since a part came in.
    /// </summary>
    public bool ShakeForPart()
    {
        if (partShakes >= MOST_PART_SHAKES)
        {
            partShakes = 0;
            return false;
        }
        partShakes++;
        Sim.Kick(partShakes % 2 == 0 ? JOG with { X = -JOG.X } : JOG);
        return true;
    }

    /// <summary>Shakes the grains if they block the opening while there is room.</summary>
    void ShakeLoose()
    {
        if (joggedCount != Count) (jogs, joggedCount) = (0, Count);
        if (!Wedged || Full) return;
        jogs++;
        Sim.Kick(jogs % 2 == 0 ? JOG with { X = -JOG.X } : JOG);
    }
}
