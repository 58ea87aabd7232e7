namespace Tarnwel;

/// <summary>Up to three robots at one task, by seat.</summary>
public struct Crew(int length)
{
    public const int MAX = 3;

    Robot s0, s1, s2;

    public readonly int Length = Math.Clamp(length, 1, MAX);

    /// <summary>The robot in a seat; null if the seat is free.</summary>
    public readonly Robot this[int i] => i switch { 0 => s0, 1 => s1, 2 => s2, _ => null };

    /// <summary>How many seats are taken.</summary>
    public readonly int Count
    {
        get
        {
            int n = 0;
            for (int i = 0; i < Length; i++)
                if (!Empty(i)) n++;
            return n;
        }
    }

    public readonly bool Any => s0 != null || s1 != null || s2 != null;

    /// <summary>The first free seat, −1 for none.</summary>
    public readonly int Free
    {
        get
        {
            for (int i = 0; i < Length; i++)
                if (Empty(i)) return i;
            return -1;
        }
    }

    public readonly bool Empty(int i) => this[i] == null;

    public readonly bool Has(Robot r)
    {
        for (int i = 0; i < Length; i++)
            if (r != null && this[i] == r) return true;
        return false;
    }

    /// <summary>Makes a crew with a single seat, taken by this robot; null leaves it free.</summary>
    public static Crew One(Robot holder)
    {
        var crew = new Crew(1);
        if (holder != null) crew.Set(0, holder);
        return crew;
    }

    /// <summary>Puts a robot in a seat, or in the first free one if that is taken or −1. Does nothing if all are taken.</summary>
    public void Put(int seat, Robot r)
    {
        if (seat < 0 || seat >= Length || !Empty(seat)) seat = Free;
        if (seat >= 0) Set(seat, r);
    }

    void Set(int i, Robot r)
    {
        if (i == 0) s0 = r;
        else if (i == 1) s1 = r;
        else s2 = r;
    }
}
