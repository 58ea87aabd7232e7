using StbImageSharp;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// Writes three files that let the game start quickly: the opaque bounds of every frame, all pictures in one file, and their
/// pixels as the game keeps them. A picture under Assets/Resources replaces a made one of its name.
/// </summary>
static class Pack
{
    /// <summary>A texel with more alpha than this is ink.</summary>
    const int Faint = 8;

    /// <summary>Folders with pictures. A picture in the later folder replaces one of its name in the earlier.</summary>
    static readonly string[] Folders =
        [Path.Combine(Project.Made, "Sprites"), Path.Combine(Project.Root, "Assets", "Resources", "Sprites")];

    /// <summary>How a picture is cut: the number of its frames, and the size of one.</summary>
    record Cut(int Frames, int Width, int Height);

    /// <summary>The outermost opaque rows and columns of a frame; all are −1 if it is clear.</summary>
    record Ink(string Name, short RowFirst, short RowLast, short ColFirst, short ColLast);
    record Image(string Name, int Width, int Height, byte[] Png, Cut Cut, Ink[] Inks);

    /// <summary>Returns false, and prints why, when a picture breaks a rule of the game.</summary>
    public static bool Update()
    {
        var files = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string file in Folders.Where(Directory.Exists).SelectMany(f => Directory.EnumerateFiles(f, "*.png")))
            files[Path.GetFileNameWithoutExtension(file)] = file;
        var lists = Folders.Select(f => Path.Combine(f, "sheets.txt")).Where(File.Exists);
        string key = Sources.Hash(PixelPack.MARK + string.Join('\n', files.Values.Concat(lists).Select(Stamp)));
        string table = Path.Combine(Project.Made, "ink_table.bytes"), pak = Path.Combine(Project.Made, "sheets.pak"),
            pixels = Path.Combine(Project.Made, "pixels.pack");
        var ledger = new Ledger(Path.Combine(Project.Made, "pack.made"));
        if (ledger.Has("pack", key) && File.Exists(table) && File.Exists(pak) && File.Exists(pixels)) return true;

        ledger.Delete();
        var cuts = new Dictionary<string, Cut>();
        foreach (string line in lists.SelectMany(File.ReadLines))
            if (line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, var frames, var width,
                var height, ..])
                cuts[name] = new(int.Parse(frames), int.Parse(width), int.Parse(height));

        var images = files.AsParallel().AsOrdered()
            .Select(f => Read(f.Key, File.ReadAllBytes(f.Value), cuts.GetValueOrDefault(f.Key))).ToArray();
        string[] broken = [.. RocketRules.Broken(images.Where(i => i.Inks.Any(ink => ink.RowLast >= 0))
            .ToDictionary(i => i.Name, SizeOf))];
        foreach (string line in broken) Console.Error.WriteLine(line);
        if (broken.Length > 0) return false;

        using (var file = new BinaryWriter(File.Create(table))) WriteInks(file, [.. images.SelectMany(i => i.Inks)]);
        using (var file = new BinaryWriter(File.Create(pak))) WriteImages(file, images);
        PixelPack.Write(pixels, images.Select(i => ("Sprites/" + i.Name, i.Png)));
        ledger.Write([("pack", key)]);
        return true;
    }

    static string Stamp(string file) => $"{file} {new FileInfo(file).Length} {File.GetLastWriteTimeUtc(file).Ticks}";

    /// <summary>Size of a frame, as far as the picture reaches.</summary>
    static (int Width, int Height) SizeOf(Image image) =>
        (Math.Min(image.Cut.Width, image.Width), Math.Min(image.Cut.Height, image.Height));

    static Image Read(string name, byte[] png, Cut? cut)
    {
        var picture = ImageResult.FromMemory(png, ColorComponents.RedGreenBlueAlpha);
        cut ??= new(Frames: 1, picture.Width, picture.Height);
        var inks = Enumerable.Range(0, cut.Frames).Select(i => Measure(picture, cut, i, $"{name}_{i}"));
        return new(name, picture.Width, picture.Height, png, cut, [.. inks]);
    }

    /// <summary>Finds the opaque bounds of a frame. Rows count from its lower edge.</summary>
    static Ink Measure(ImageResult picture, Cut cut, int frame, string name)
    {
        int columns = Math.Max(1, picture.Width / cut.Width), left = frame % columns * cut.Width,
            top = frame / columns * cut.Height;
        int rowFirst = int.MaxValue, rowLast = -1, colFirst = int.MaxValue, colLast = -1;
        for (int y = 0; y < cut.Height; y++)
            for (int x = 0; x < cut.Width; x++)
            {
                int column = left + x, line = top + y;
                if (column >= picture.Width || line >= picture.Height) continue;
                if (picture.Data[(line * picture.Width + column) * 4 + 3] <= Faint) continue;
                int row = cut.Height - 1 - y;
                (rowFirst, rowLast) = (Math.Min(rowFirst, row), Math.Max(rowLast, row));
                (colFirst, colLast) = (Math.Min(colFirst, x), Math.Max(colLast, x));
            }
        return rowLast < 0 ? new(name, -1, -1, -1, -1)
            : new(name, (short)rowFirst, (short)rowLast, (short)colFirst, (short)colLast);
    }

    static void WriteInks(BinaryWriter file, Ink[] inks)
    {
        file.Write(inks.Length);
        foreach (var ink in inks)
        {
            file.Write(ink.Name);
            foreach (short bound in (short[])[ink.RowFirst, ink.RowLast, ink.ColFirst, ink.ColLast]) file.Write(bound);
        }
    }

    static void WriteImages(BinaryWriter file, Image[] images)
    {
        file.Write(images.Length);
        foreach (var image in images)
        {
            file.Write(image.Name);
            foreach (int number in (int[])[image.Width, image.Height, image.Png.Length]) file.Write(number);
        }
        foreach (var image in images) file.Write(image.Png);
    }
}
