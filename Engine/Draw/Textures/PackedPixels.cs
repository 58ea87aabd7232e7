using System.ComponentModel;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// The pixels of a loaded picture, packed: each is an index into a list of colours, and transparent stretches are left out. Any
/// part can be read without unpacking the rest.
/// </summary>
[ImmutableObject(true)]
internal sealed unsafe class PackedPixels
{
    /// <summary>Alpha from which nothing shows through a pixel. What is left up to 255 may tell materials something.</summary>
    public const byte OPAQUE = 225;

    /// <summary>
    /// The head of the packed data: the picture's width, and the lengths of the lists that follow, in this order. Rows is the
    /// picture's height + 1.
    /// "Ink" is the list of all pixels that aren't clear. Each is an index into the colours: one byte, or two with over 256 colours.
    /// </summary>
    readonly record struct Lengths(int Width, int Rows, int Stretches, int Colors, int Ink)
    {
        public bool TwoBytes => Colors > byte.MaxValue + 1;

        /// <summary>Number of bytes of the packed data, this head included.</summary>
        public long All => sizeof(Lengths) + (long)Rows * sizeof(Row) + (long)Stretches * sizeof(Stretch)
            + (long)Colors * sizeof(Color32) + Ink * (TwoBytes ? sizeof(ushort) : 1L);
    }

    /// <summary>A part of a row: a number of clear pixels (all four bytes are 0), and the number of others that follow them.</summary>
    readonly record struct Stretch(ushort Clear, ushort Ink);

    /// <summary>Where a row's stretches and its ink begin in their lists.</summary>
    readonly record struct Row(int Stretch, int Ink);

    readonly Lengths lengths;

    /// <summary>Holds all lists. The garbage collector never moves it.</summary>
    readonly byte[] memory;

    // The top row comes first. One more follows the last: it tells where that one ends.
    readonly Row* rows;
    readonly Stretch* stretches;
    readonly Color32* colors;
    readonly byte* ink;

    PackedPixels(byte[] memory)
    {
        this.memory = memory;
        byte* at = StartOf(memory);
        lengths = *(Lengths*)at;
        rows = (Row*)(at + sizeof(Lengths));
        stretches = (Stretch*)(rows + lengths.Rows);
        colors = (Color32*)(stretches + lengths.Stretches);
        ink = (byte*)(colors + lengths.Colors);
    }

    public int Width => lengths.Width;
    public int Height => lengths.Rows - 1;

    /// <summary>The packed data, which <see cref="From"/> can take again.</summary>
    public ReadOnlySpan<byte> Bytes => memory;

    /// <summary>Memory for this number of bytes, which the garbage collector doesn't move.</summary>
    public static byte[] Allocate(int length) => GC.AllocateUninitializedArray<byte>(length, pinned: true);

    static byte* StartOf(byte[] room) => (byte*)Unsafe.AsPointer(ref room[0]);

    /// <summary>The packed pixels that lie in memory made by <see cref="Allocate"/>; null if they don't fill it exactly.</summary>
    public static PackedPixels? From(byte[] room) =>
        room.Length >= sizeof(Lengths)
            && *(Lengths*)StartOf(room) is { Width: > 0, Rows: > 1, Stretches: >= 0, Colors: >= 0, Ink: >= 0 } lengths
            && lengths.All == room.Length
            ? new(room)
            : null;

    /// <summary>Whether every pixel of a part is opaque. The part ends before "right" and "top"; y is up.</summary>
    public bool IsSolid(int left, int right, int bottom, int top)
    {
        var row = new Color32[right - left];
        for (int y = bottom; y < top; y++)
        {
            CopyRow(left, y, row);
            foreach (var pixel in row)
                if (pixel.A < OPAQUE) return false;
        }
        return true;
    }

    /// <summary>The box around all ink in a part, counted from the part's lower left corner; empty without any.</summary>
    public (int X, int Y, int Wide, int High) InkIn(int left, int right, int bottom, int top)
    {
        int first = right, last = left, low = top, high = bottom;
        for (int y = bottom; y < top; y++)
        {
            int x = 0;
            for (int i = rows[Height - 1 - y].Stretch; i < rows[Height - y].Stretch && x < right; i++)
            {
                int from = Math.Max(x + stretches[i].Clear, left);
                x += stretches[i].Clear + stretches[i].Ink;
                int to = Math.Min(x, right);
                if (from >= to) continue;
                (first, last) = (Math.Min(first, from), Math.Max(last, to));
                (low, high) = (Math.Min(low, y), y + 1);
            }
        }
        return last > first ? (first - left, low - bottom, last - first, high - low) : default;
    }

    /// <summary>Copies as many pixels of a row as the span holds. They must lie inside the picture.</summary>
    public void CopyRow(int left, int y, Span<Color32> to)
    {
        to.Clear();
        var rows = new ReadOnlySpan<Row>(this.rows, lengths.Rows);
        var (begin, from) = rows[Height - 1 - y];
        int end = rows[Height - y].Stretch, x = -left;
        foreach (var (clear, count) in new ReadOnlySpan<Stretch>(stretches, lengths.Stretches)[begin..end])
        {
            x += clear;
            if (x >= to.Length) return;
            int first = Math.Max(0, -x), last = Math.Min(count, to.Length - x);
            if (first < last) Copy(from + first, to[(x + first)..(x + last)]);
            from += count;
            x += count;
        }
    }

    void Copy(int from, Span<Color32> to)
    {
        var colors = new ReadOnlySpan<Color32>(this.colors, lengths.Colors);
        if (lengths.TwoBytes)
        {
            var ink = new ReadOnlySpan<ushort>(this.ink, lengths.Ink).Slice(from, to.Length);
            for (int i = 0; i < to.Length; i++) to[i] = colors[ink[i]];
        }
        else
        {
            var ink = new ReadOnlySpan<byte>(this.ink, lengths.Ink).Slice(from, to.Length);
            for (int i = 0; i < to.Length; i++) to[i] = colors[ink[i]];
        }
    }

    /// <summary>Packs the pixels of a PNG file; null if it isn't a whole plain PNG, or has too many colours.</summary>
    public static PackedPixels? Read(byte[] file)
    {
        using var png = PlainPng.Open(file);
        if (png is null) return null;
        var packer = new Packer();
        for (int y = 0; y < png.Height; y++)
            if (!png.Next() || !packer.Add(MemoryMarshal.Cast<byte, Color32>(png.Row))) return null;
        return packer.Pack(png.Width);
    }

    /// <summary>Packs a picture row by row, the top one first.</summary>
    sealed class Packer
    {
        readonly List<Row> rows = [default];
        readonly List<Stretch> stretches = [];
        readonly List<ushort> ink = [];
        readonly List<Color32> colors = [];

        /// <summary>Index of each colour in the list of colours.</summary>
        readonly Dictionary<Color32, ushort> numbers = [];

        /// <summary>
        /// Indices of colours that occurred lately, found by a few of the colour's bits. This is faster than the dictionary.
        /// </summary>
        readonly ushort[] lately = new ushort[1024];

        /// <summary>Adds a row; returns false if the picture has too many colours to be packed.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public bool Add(ReadOnlySpan<Color32> row)
        {
            var pixels = MemoryMarshal.Cast<Color32, uint>(row);
            for (int x = 0; x < row.Length;)
            {
                int begin = x;
                while (x < row.Length && x - begin < ushort.MaxValue && pixels[x] == 0) x++;
                int clear = x - begin;
                begin = x;
                while (x < row.Length && x - begin < ushort.MaxValue && pixels[x] != 0) x++;
                if (x > begin || x < row.Length) stretches.Add(new((ushort)clear, (ushort)(x - begin)));
                if (!Number(row[begin..x])) return false;
            }
            rows.Add(new(stretches.Count, ink.Count));
            return true;
        }

        /// <summary>Adds the indices of these pixels' colours to the ink; returns false if the picture has too many colours.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        bool Number(ReadOnlySpan<Color32> pixels)
        {
            int at = ink.Count;
            CollectionsMarshal.SetCount(ink, at + pixels.Length);
            var to = CollectionsMarshal.AsSpan(ink)[at..];
            for (int i = 0; i < pixels.Length; i++)
            {
                var pixel = pixels[i];
                ref ushort number = ref lately[(pixel.R ^ pixel.G << 2 ^ pixel.B << 4 ^ pixel.A) & 1023];
                if ((number >= colors.Count || colors[number] != pixel) && !numbers.TryGetValue(pixel, out number))
                {
                    if (colors.Count > ushort.MaxValue) return false;
                    numbers[pixel] = number = (ushort)colors.Count;
                    colors.Add(pixel);
                }
                to[i] = number;
            }
            return true;
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public PackedPixels Pack(int width)
        {
            Lengths lengths = new(width, rows.Count, stretches.Count, colors.Count, ink.Count);
            byte[] room = Allocate((int)lengths.All);
            *(Lengths*)StartOf(room) = lengths;
            PackedPixels packed = new(room);
            CollectionsMarshal.AsSpan(rows).CopyTo(new(packed.rows, rows.Count));
            CollectionsMarshal.AsSpan(stretches).CopyTo(new(packed.stretches, stretches.Count));
            CollectionsMarshal.AsSpan(colors).CopyTo(new(packed.colors, colors.Count));
            var numbers = CollectionsMarshal.AsSpan(ink);
            if (lengths.TwoBytes) numbers.CopyTo(new(packed.ink, numbers.Length));
            else
                for (int i = 0; i < numbers.Length; i++) packed.ink[i] = (byte)numbers[i];
            return packed;
        }
    }
}
