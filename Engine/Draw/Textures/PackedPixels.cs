using System.ComponentModel;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Tarnwel.Engine;

/// <summary>
/// The pixels of a loaded picture in about a twentieth of their room: each is a number in the list of colours, and clear
/// stretches are left out. Any part can be had at once.
/// </summary>
[ImmutableObject(true)]
internal sealed class PackedPixels
{
    /// <summary>So many clear pixels, then so many others.</summary>
    readonly record struct Stretch(ushort Clear, ushort Ink);

    /// <summary>Where a row's stretches and its ink begin.</summary>
    readonly record struct Row(int Stretch, int Ink);

    /// <summary>The top one first, and one more for the end.</summary>
    readonly Row[] rows;
    readonly Stretch[] stretches;
    readonly Color32[] colors;

    // The numbers of the colours; a byte is enough for most pictures.
    readonly byte[] ink = [];
    readonly ushort[] wideInk = [];

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    PackedPixels(int width, Row[] rows, Stretch[] stretches, Color32[] colors, ReadOnlySpan<ushort> ink)
    {
        (Width, this.rows, this.stretches, this.colors) = (width, rows, stretches, colors);
        if (colors.Length > byte.MaxValue + 1)
        {
            wideInk = ink.ToArray();
            return;
        }
        this.ink = GC.AllocateUninitializedArray<byte>(ink.Length);
        for (int i = 0; i < ink.Length; i++) this.ink[i] = (byte)ink[i];
    }

    public int Width { get; }
    public int Height => rows.Length - 1;

    public bool IsSolid(int left, int right, int bottom, int top)
    {
        var row = new Color32[right - left];
        for (int y = bottom; y < top; y++)
        {
            CopyRow(left, y, row);
            foreach (var pixel in row)
                if (pixel.A != 255) return false;
        }
        return true;
    }

    /// <summary>Copies a part of a row, which must lie inside.</summary>
    public void CopyRow(int left, int y, Span<Color32> to)
    {
        to.Clear();
        var (begin, from) = rows[Height - 1 - y];
        int end = rows[Height - y].Stretch, x = -left;
        foreach (var (clear, count) in stretches.AsSpan(begin..end))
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
        var colors = this.colors;
        if (wideInk.Length > 0)
            for (int i = 0; i < to.Length; i++) to[i] = colors[wideInk[from + i]];
        else
        {
            var ink = this.ink.AsSpan(from, to.Length);
            for (int i = 0; i < to.Length; i++) to[i] = colors[ink[i]];
        }
    }

    /// <summary>The lengths of the lists, as they stand before them in a file.</summary>
    readonly record struct Lengths(int Width, int Rows, int Stretches, int Colors, int Ink)
    {
        public bool Wide => Colors > byte.MaxValue + 1;
    }

    PackedPixels(Lengths lengths)
    {
        Width = lengths.Width;
        rows = GC.AllocateUninitializedArray<Row>(lengths.Rows);
        stretches = GC.AllocateUninitializedArray<Stretch>(lengths.Stretches);
        colors = GC.AllocateUninitializedArray<Color32>(lengths.Colors);
        if (lengths.Wide) wideInk = GC.AllocateUninitializedArray<ushort>(lengths.Ink);
        else ink = GC.AllocateUninitializedArray<byte>(lengths.Ink);
    }

    Lengths Sizes => new(Width, rows.Length, stretches.Length, colors.Length, ink.Length + wideInk.Length);

    /// <summary>Bytes that it takes in a file.</summary>
    public int Size => Unsafe.SizeOf<Lengths>() + Bytes(rows).Length + Bytes(stretches).Length + Bytes(colors).Length + ink.Length + Bytes(wideInk).Length;

    public void Write(Stream to)
    {
        to.Write(Bytes([Sizes]));
        to.Write(Bytes(rows));
        to.Write(Bytes(stretches));
        to.Write(Bytes(colors));
        to.Write(ink);
        to.Write(Bytes(wideInk));
    }

    static Span<byte> Bytes<T>(T[] list) where T : struct => MemoryMarshal.AsBytes(list.AsSpan());

    /// <summary>Null when the file ends too early.</summary>
    public static PackedPixels? Read(SafeFileHandle file, long at)
    {
        var sizes = new Lengths[1];
        if (!Take(sizes)) return null;
        var pixels = new PackedPixels(sizes[0]);
        return Take(pixels.rows) && Take(pixels.stretches) && Take(pixels.colors) && Take(pixels.ink) && Take(pixels.wideInk) ? pixels : null;

        bool Take<T>(T[] list) where T : struct
        {
            var bytes = Bytes(list);
            at += bytes.Length;
            return RandomAccess.Read(file, bytes, at - bytes.Length) == bytes.Length;
        }
    }

    /// <summary>Null when the file isn't a whole plain PNG, or has too many colours.</summary>
    public static PackedPixels? Read(byte[] file)
    {
        using var png = PlainPng.Open(file);
        if (png is null) return null;
        var packer = new Packer();
        for (int y = 0; y < png.Height; y++)
            if (!png.Next() || !packer.Add(MemoryMarshal.Cast<byte, Color32>(png.Row))) return null;
        return packer.Pack(png.Width);
    }

    /// <summary>Takes a picture's rows, the top one first.</summary>
    sealed class Packer
    {
        readonly List<Row> rows = [default];
        readonly List<Stretch> stretches = [];
        readonly List<ushort> ink = [];
        readonly List<Color32> colors = [];
        readonly Dictionary<Color32, ushort> numbers = [];

        /// <summary>The numbers of colours that were met lately, by a few of their bits: thousands of pixels share them.</summary>
        readonly ushort[] lately = new ushort[1024];

        /// <summary>False when the picture has too many colours to be packed.</summary>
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

        public PackedPixels Pack(int width) => new(width, [.. rows], [.. stretches], [.. colors], CollectionsMarshal.AsSpan(ink));
    }
}
