namespace Tarnwel.Engine;

/// <summary>
/// Everything that has a place in the drawing order, listed by age, with one bit each for whether it is shown. Hidden things are
/// skipped 64 at a time, so that thousands of spare renderers cost nothing.
/// </summary>
static class DrawList
{
    static DrawOrdered?[] things = new DrawOrdered?[1024];
    static ulong[] shown = new ulong[1024 / 64];

    // Places in use, and how many of them destroyed things have left empty.
    static int count, gone;

    public static void Add(DrawOrdered thing)
    {
        if (count == things.Length) MakeRoom();
        thing.slot = count;
        things[count++] = thing;
    }

    public static void Show(int slot, bool on)
    {
        if (on) shown[slot >> 6] |= 1ul << slot;
        else shown[slot >> 6] &= ~(1ul << slot);
    }

    public static void Remove(int slot)
    {
        Show(slot, on: false);
        things[slot] = null;
        gone++;
    }

    /// <summary>Closes the gaps that destroyed things left, or else doubles the room.</summary>
    static void MakeRoom()
    {
        if (gone < count / 4)
        {
            Array.Resize(ref things, count * 2);
            Array.Resize(ref shown, count * 2 / 64);
            return;
        }
        int kept = 0;
        Array.Clear(shown);
        for (int i = 0; i < count; i++)
        {
            if (things[i] is not { } thing) continue;
            things[thing.slot = kept++] = thing;
            if (thing.shown) Show(thing.slot, on: true);
        }
        Array.Clear(things, kept, count - kept);
        (count, gone) = (kept, 0);
    }

    public static DrawOrdered At(int slot) => things[slot]!;

    /// <summary>The shown things, the oldest first.</summary>
    public readonly struct ShownThings
    {
        public Walk GetEnumerator() => new();
    }

    public struct Walk
    {
        // Index in "shown", and the bits there that haven't been visited.
        int word = -1;
        ulong left;

        public Walk() { }

        public DrawOrdered Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (left == 0)
            {
                if (++word << 6 >= count) return false;
                left = shown[word];
            }
            Current = things[(word << 6) + BitOperations.TrailingZeroCount(left)]!;
            left &= left - 1;
            return true;
        }
    }
}
