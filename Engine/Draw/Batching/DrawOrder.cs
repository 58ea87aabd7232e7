namespace Tarnwel.Engine;

/// <summary>The things that one camera sees, back to front.</summary>
sealed class DrawOrder
{
    /// <summary>
    /// A thing that the camera sees: the number that it is sorted by, its slot in <see cref="DrawList"/>, the group it sorts in,
    /// and its <see cref="Seen.Corners"/>.
    /// </summary>
    record struct Entry(ulong Key, int Slot, int Group, int Corners);

    /// <summary>A thing that the camera sees, in its place in the order.</summary>
    /// <param name="Corners">
    /// index of its first corner among those that <see cref="Shot.MakeCornersEarly"/> made when it was found, while its data was
    /// still in the processor's cache; −1 if it has none there
    /// </param>
    /// <param name="Hazy">in the sorting layer "Haze" or one in front of it</param>
    public readonly record struct Seen(int Slot, int Corners, bool Hazy)
    {
        public Renderer Renderer => (Renderer)DrawList.At(Slot);
    }

    /// <summary>The things found, and room to sort them into.</summary>
    Entry[] entries = new Entry[4096], other = new Entry[4096];

    /// <summary>For each of the 8 bytes of a key, how often each of its 256 values occurs.</summary>
    readonly int[] tally = new int[8 * 256];

    /// <summary>For each group, where its entries begin; after <see cref="PartGroups"/>, where they end.</summary>
    int[] starts = new int[16];
    Seen[] sorted = new Seen[4096];

    /// <summary>count: number of things in "entries", groups included. taken: number in "sorted", which has no groups.</summary>
    int count, taken;

    /// <summary>Number of the present call of <see cref="Find"/>, by which groups mark their members.</summary>
    int pass;

    public ReadOnlySpan<Seen> Sorted => sorted.AsSpan(0, taken);

    public void Find(in ViewSnapshot sight)
    {
        count = taken = 0;
        int groups = SortingGroup.MarkMembers(++pass);
        foreach (var thing in new DrawList.ShownThings())
        {
            // What lies on another thing comes right after that.
            if (thing.LiesOn is { shown: true }) continue;
            for (var next = thing; next is { shown: true }; next = next.cover) Note(next, sight, groups);
        }
        Sort();
        if (sorted.Length < count) sorted = new Seen[entries.Length];
        if (groups == 0) for (int i = 0; i < count; i++) Take(entries[i]);
        else
        {
            PartGroups(groups);
            TakeGroup(0);
        }
    }

    /// <summary>Appends a thing to "entries" if the camera sees it.</summary>
    void Note(DrawOrdered thing, in ViewSnapshot sight, int groups)
    {
        int corners = -1;
        if (thing is Renderer renderer)
        {
            if (!sight.Sees(renderer)) return;
            renderer.seenFrame = Time.Frame;
            if (renderer is SpriteRenderer sprite) corners = Shot.MakeCornersEarly(sprite, sight);
        }
        if (count == entries.Length)
        {
            Array.Resize(ref entries, count * 2);
            Array.Resize(ref other, count * 2);
        }
        int group = groups > 0 && thing.groupPass == pass ? thing.group!.number : 0;
        entries[count++] = new(Key(thing), thing.slot, group, corners);
    }

    /// <summary>
    /// The number that things are sorted by: the material's queue, the sorting layer and order, then the depth, with nearer
    /// things later. Things with equal numbers stay in the order in which they were found.
    /// </summary>
    static ulong Key(DrawOrdered thing)
    {
        uint queue = (uint)Math.Clamp((thing as Renderer)?.Material?.Queue ?? Material.USUAL_QUEUE, 0, 0x1fff);
        // Depths become whole numbers that sort alike. Adding 0 makes −0 the same as 0.
        uint z = BitConverter.SingleToUInt32Bits(-thing.Object.World.Z + 0f);
        uint depth = (z & 0x80000000) != 0 ? ~z : z | 0x80000000;
        return (ulong)(queue << 19 | thing.Rank) << 32 | depth;
    }

    /// <summary>
    /// A radix sort, byte by byte from the lowest. Bytes in which all keys agree, which are most of them, are skipped.
    /// </summary>
    void Sort()
    {
        Array.Clear(tally);
        for (int i = 0; i < count; i++)
        {
            ulong key = entries[i].Key;
            for (int b = 0; b < 8; b++) tally[b << 8 | (byte)(key >> (b * 8))]++;
        }
        for (int b = 0; b < 8 && count > 0; b++)
        {
            var places = tally.AsSpan(b << 8, 256);
            if (places[(byte)(entries[0].Key >> (b * 8))] == count) continue;
            ToStarts(places);
            for (int i = 0; i < count; i++) other[places[(byte)(entries[i].Key >> (b * 8))]++] = entries[i];
            (entries, other) = (other, entries);
        }
    }

    /// <summary>Replaces each count by the sum of those before it: the place where its things begin.</summary>
    static void ToStarts(Span<int> counts)
    {
        int sum = 0;
        foreach (ref int n in counts) (n, sum) = (sum, sum + n);
    }

    /// <summary>Puts each group's members side by side, still in their order.</summary>
    void PartGroups(int groups)
    {
        if (starts.Length < groups + 2) starts = new int[groups * 2 + 2];
        Array.Clear(starts);
        for (int i = 0; i < count; i++) starts[entries[i].Group]++;
        ToStarts(starts);
        for (int i = 0; i < count; i++) other[starts[entries[i].Group]++] = entries[i];
        (entries, other) = (other, entries);
    }

    /// <summary>
    /// Takes the things of a group in their order; a group inside it counts as one thing. After PartGroups, a group's entry in
    /// "starts" is the end of its things.
    /// </summary>
    void TakeGroup(int group)
    {
        for (int i = group == 0 ? 0 : starts[group - 1]; i < starts[group]; i++)
            // A thing with corners is a sprite, and no group: that saves looking it up.
            if (entries[i].Corners < 0 && DrawList.At(entries[i].Slot) is SortingGroup inner) TakeGroup(inner.number);
            else Take(entries[i]);
    }

    /// <summary>Appends a thing to "sorted". The upper half of its key tells its sorting layer.</summary>
    void Take(in Entry entry) =>
        sorted[taken++] = new(entry.Slot, entry.Corners, SortingLayers.LayerOf((uint)(entry.Key >> 32)) >= SortingLayers.HAZE);
}
