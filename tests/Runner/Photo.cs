using System.Buffers.Binary;
using StbImageWriteSharp;

namespace Tarnwel.Runner;

/// <summary>What a virtual screen shows, from the file in which it keeps its pixels.</summary>
sealed class Photo
{
    /// <summary>Number of colours up to which a picture counts as blank. Shades that hardly differ are one colour.</summary>
    const int FEW_COLORS = 40;

    /// <summary>Bytes of a pixel, and of a colour in the file's palette.</summary>
    const int PIXEL = 4, COLOR_SIZE = 12;

    /// <summary>
    /// The file is an X window dump (XWD), which starts with big-endian numbers. These are the places of those that count.
    /// </summary>
    const int HEAD_SIZE = 0, WIDTH = 4, HEIGHT = 5, COLORS = 19;

    readonly byte[] pixels;
    readonly int width, height;

    public Photo(string file)
    {
        using var from = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[from.Length];
        from.ReadExactly(bytes);
        int Number(int place) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(place * sizeof(int)));

        (width, height) = (Number(WIDTH), Number(HEIGHT));
        pixels = bytes.AsSpan(Number(HEAD_SIZE) + Number(COLORS) * COLOR_SIZE, width * height * PIXEL).ToArray();
        // The screen keeps blue first, and no opacity.
        for (int i = 0; i < pixels.Length; i += PIXEL)
            (pixels[i], pixels[i + 2], pixels[i + 3]) = (pixels[i + 2], pixels[i], 255);
    }

    /// <summary>Whether the picture shows next to nothing: it is black, white or plainly coloured.</summary>
    public bool Blank => !pixels.Chunk(PIXEL).Select(p => (p[0] >> 3, p[1] >> 3, p[2] >> 3)).Distinct().Skip(FEW_COLORS).Any();

    public void Keep(string file)
    {
        using var to = File.Create(file);
        new ImageWriter().WritePng(pixels, width, height, ColorComponents.RedGreenBlueAlpha, to);
    }
}
