namespace Tarnwel;

/// <summary>One file with all sheets as PNG images, to read the pixels of those that lie only on the graphics card.</summary>
public sealed class SheetPack
{
    readonly record struct Image(long Offset, int Length, int Width, int Height);

    readonly Dictionary<string, Image> images = [];
    readonly string path;
    FileStream file;

    SheetPack(string path) => this.path = path;

    /// <summary>
    /// Opens the file and reads where each picture lies in it; null, with a warning, if there is no such file or it is damaged.
    /// </summary>
    public static SheetPack Open(string path)
    {
        if (path == null)
        {
            Log.Warn("Листы: пака листов нет — пиксели читаются с видеокарты на ходу");
            return null;
        }
        try
        {
            var pack = new SheetPack(path);
            pack.Index();
            return pack;
        }
        catch (Exception e)
        {
            Log.Warn("Листы: пак листов не читается — " + e.Message);
            return null;
        }
    }

    void Index()
    {
        using var from = new BinaryReader(File.OpenRead(path));
        var table = new List<(string Name, Image Image)>();
        for (int left = from.ReadInt32(); left > 0; left--)
        {
            string name = from.ReadString();
            int width = from.ReadInt32(), height = from.ReadInt32();
            table.Add((name, new(Offset: 0, from.ReadInt32(), width, height)));
        }
        long at = from.BaseStream.Position, end = from.BaseStream.Length;
        foreach (var (name, image) in table)
        {
            if (image.Length < 0 || at + image.Length > end) throw new InvalidDataException($"{name} lies beyond its end");
            images[name] = image with { Offset = at };
            at += image.Length;
        }
    }

    /// <summary>Returns the pixels of a picture; null if the pack doesn't have it at this size, or it can't be read.</summary>
    public Color32[] Pixels(Texture texture)
    {
        if (!images.TryGetValue(texture.Name, out var image)) return null;
        if ((image.Width, image.Height) != (texture.Width, texture.Height)) return null;
        try
        {
            long start = FreezeTrap.SpotStart();
            var png = new byte[image.Length];
            file ??= File.OpenRead(path);
            file.Position = image.Offset;
            file.ReadExactly(png);
            FreezeTrap.Spot("пак, с диска " + texture.Name, start);

            start = FreezeTrap.SpotStart();
            // Decoding gives the picture its real size.
            var picture = new Texture(2, 2);
            bool whole = picture.Decode(png) && (picture.Width, picture.Height) == (image.Width, image.Height);
            var pixels = whole ? picture.Pixels.ToArray() : null;
            picture.DiscardNow();
            FreezeTrap.Spot($"пак, разбор {texture.Name} {image.Width}×{image.Height}", start);
            return pixels;
        }
        catch (IOException e)
        {
            Log.Warn($"Листы: {texture.Name} не прочитан из пака — {e.Message}");
            return null;
        }
    }
}
