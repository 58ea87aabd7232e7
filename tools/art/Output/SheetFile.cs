using System.Globalization;
using StbImageWriteSharp;

namespace Tarnwel.Art;

/// <summary>
/// Writes a sheet as the game reads it: its frames in rows on a transparent ground, as they look in full light.
/// The game's LightCore.Table tells where lamps are painted on some sheets. Those stay bright at night.
/// </summary>
static class SheetFile
{
    /// <summary>The widest picture that every graphics card takes.</summary>
    const int Widest = 2048;

    /// <summary>
    /// The sheet's line in sheets.txt, which tells the game how to cut it: name, number of frames, a frame's width and height, and
    /// the place of its foot point from the lower left corner. For a tile that point lies on the upper edge.
    /// </summary>
    public static string Line(Sheet s)
    {
        int up = s.Tile ? s.Height : s.Foot.Y;
        return string.Create(CultureInfo.InvariantCulture,
            $"{s.Name,-32} {s.Frames,3} {s.Width,5} {s.Height,5} {s.Pivot,5} {up,5}");
    }

    public static void Save(Sheet sheet, string path)
    {
        int columns = Math.Clamp(Widest / sheet.Width, 1, sheet.Frames), rows = (sheet.Frames + columns - 1) / columns;
        int wide = columns * sheet.Width, high = rows * sheet.Height;
        var data = new byte[wide * high * 4];
        var strip = sheet.Paint();
        var thawed = Array.Exists(strip, frame => frame.Snowy) ? sheet.Paint(thawed: true) : null;
        for (int frame = 0; frame < sheet.Frames; frame++)
        {
            var cells = strip[frame];
            // The PNG's rows are counted from the top, those of the cells from the bottom.
            int left = frame % columns * sheet.Width, bottom = (frame / columns + 1) * sheet.Height - 1;
            for (int i = 0; i < sheet.Width * sheet.Height; i++)
                if (cells.Cell(i % sheet.Width, i / sheet.Width, out int tone) is { } ramp)
                {
                    var pixel = data.AsSpan(((bottom - i / sheet.Width) * wide + left + i % sheet.Width) * 4);
                    Put(pixel, ramp, ramp[tone]);
                    if (thawed == null || pixel[3] < 255) continue;
                    var bare = thawed[frame].Cell(i % sheet.Width, i / sheet.Width, out int bareTone);
                    if (bare != ramp || bareTone != tone) pixel[3] = Thaw.Alpha(ramp[tone], bare?[bareTone]);
                }
        }
        using (var file = File.Create(path + ".tmp")) new ImageWriter()
            .WritePng(data, wide, high, ColorComponents.RedGreenBlueAlpha, file);
        File.Move(path + ".tmp", path, true);
    }

    /// <summary>
    /// Light in the air has no body: its brightness becomes its opacity, so that the dark parts of it hide nothing.
    /// </summary>
    static void Put(Span<byte> pixel, Ramp ramp, Rgb colour)
    {
        int brightest = ramp.Kind == Kind.Aura ? Math.Max(1, (int)Math.Max(colour.R, Math.Max(colour.G, colour.B))) : 255;
        (pixel[0], pixel[1], pixel[2]) = ((byte)(colour.R * 255 / brightest), (byte)(colour.G * 255 / brightest),
            (byte)(colour.B * 255 / brightest));
        pixel[3] = Thaw.Plain(ramp.Kind == Kind.Aura ? brightest : (int)(ramp.Opacity * 255));
    }
}
