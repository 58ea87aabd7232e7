using System.Runtime.InteropServices;
using StbImageSharp;
using StbImageWriteSharp;

namespace Tarnwel.Engine;

/// <summary>Turns picture files into pixels and back. All of it may run on any thread.</summary>
internal static class Picture
{
    static Picture() => StbImageWrite.stbi_flip_vertically_on_write(1);

    /// <summary>Reads a picture file to four bytes per pixel, the bottom row first; returns false if it is damaged.</summary>
    public static bool TryDecode(byte[] file, out byte[] pixels, out int width, out int height)
    {
        if (TryDecodePlain(file, out pixels, out width, out height)) return true;
        (pixels, width, height) = ([], 0, 0);
        try
        {
            var image = ImageResult.FromStream(new EndingStream(file), StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            if (image.Data is null || image.Width < 1 || image.Height < 1) return false;
            (pixels, width, height) = (image.Data, image.Width, image.Height);
            TurnOver(pixels, width * 4, height);
            return true;
        }
        catch (Exception)
        {
            // The decoder throws whatever the damage happens to cause.
            return false;
        }
    }

    /// <summary>Number of pixels by the file's head alone; null if it isn't the head of a picture.</summary>
    public static long? PixelsIn(byte[] file)
    {
        try
        {
            return ImageInfo.FromStream(new EndingStream(file)) is { } info ? (long)info.Width * info.Height : null;
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>
    /// A file for the decoder, which would look for the rest of a cut-off JPEG forever: it takes the end of a file for zeros.
    /// </summary>
    sealed class EndingStream(byte[] file) : MemoryStream(file)
    {
        /// <summary>
        /// Number of bytes behind the end that may be asked for: a few, as the decoder tries one format after another.
        /// </summary>
        int patience = 1000;

        public override int ReadByte()
        {
            int value = base.ReadByte();
            if (value < 0 && patience-- <= 0) throw new EndOfStreamException();
            return value;
        }
    }

    static bool TryDecodePlain(byte[] file, out byte[] pixels, out int width, out int height)
    {
        (pixels, width, height) = ([], 0, 0);
        using var png = PlainPng.Open(file);
        if (png is null) return false;
        (width, height) = (png.Width, png.Height);
        pixels = new byte[width * height * 4];
        for (int y = height - 1; y >= 0; y--)
        {
            if (!png.Next()) return false;
            png.Row.CopyTo(pixels.AsSpan(y * width * 4));
        }
        return true;
    }

    static void TurnOver(byte[] pixels, int row, int height)
    {
        var kept = new byte[row];
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            Span<byte> a = pixels.AsSpan(low * row, row), b = pixels.AsSpan(high * row, row);
            a.CopyTo(kept);
            b.CopyTo(a);
            kept.CopyTo(b);
        }
    }

    /// <summary>Returns a PNG file. The pixels begin with the bottom row.</summary>
    public static byte[] Encode(Color32[] pixels, int width, int height)
    {
        if (pixels.Length < width * height)
            throw new ArgumentException($"{width} × {height} needs more than {pixels.Length} pixels.");
        using var file = new MemoryStream();
        new ImageWriter().WritePng(MemoryMarshal.AsBytes(pixels.AsSpan(0, width * height)).ToArray(), width, height,
            StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }
}
