using System.Buffers.Binary;

namespace Tarnwel;

// The artist's files: they are copied, grown, cut and handed to a paint program.
public sealed partial class ForgeArt
{
    const string REQUEST = "pixelorama_request.txt";

    /// <summary>
    /// Path of an artist's file; null without a project folder, or for a name that leads out of the sheets' folder.
    /// </summary>
    public static string FilePath(string sheet)
    {
        if (GameConfig.Project == null || Path.GetFileName(sheet) != sheet) return null;
        return Path.Combine(GameConfig.Project, DIR, sheet + ".png");
    }

    public static bool OnDisk(string sheet) => FilePath(sheet) is { } path && File.Exists(path);

    /// <summary>The folder with the made sheets: those that the art tool paints. An artist's file takes the place of one.</summary>
    public static string MadeFolder => Path.Combine(Folders.Data, "Made", "Sprites");

    /// <summary>All folders with sheets, the artist's first.</summary>
    public static IEnumerable<string> SheetFolders =>
        GameConfig.Project == null ? [MadeFolder] : [Path.Combine(GameConfig.Project, DIR), MadeFolder];

    static string MadePath(string sheet) => Path.Combine(MadeFolder, sheet + ".png");

    /// <summary>Whether there is a file to paint on, or a made picture that can become one.</summary>
    public static bool Paintable(string sheet) => OnDisk(sheet) || FilePath(sheet) != null && File.Exists(MadePath(sheet));

    /// <summary>
    /// Sees to it that a sheet has an artist's file: if it has only a made picture, that is copied. False without either.
    /// </summary>
    public static bool EnsureFile(string sheet)
    {
        if (OnDisk(sheet)) return true;
        if (!Paintable(sheet)) return false;
        try
        {
            SafeFile.Write(FilePath(sheet), File.ReadAllBytes(MadePath(sheet)));
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не скопировать {sheet} в проект: {error.Message}");
            return false;
        }
    }

    /// <summary>Reads the size of an artist's picture from its file's head; zeros if there is no such file or it can't be read.</summary>
    public static (int W, int H) FileSize(string sheet)
    {
        // Bytes: length of the head, and where width and height stand in it.
        const int HEAD = 24, WIDTH = 16, HEIGHT = 20;
        if (!OnDisk(sheet)) return default;
        try
        {
            Span<byte> head = stackalloc byte[HEAD];
            using var file = File.OpenRead(FilePath(sheet));
            if (file.ReadAtLeast(head, HEAD, throwOnEndOfStream: false) < HEAD) return default;
            return (BinaryPrimitives.ReadInt32BigEndian(head[WIDTH..]), BinaryPrimitives.ReadInt32BigEndian(head[HEIGHT..]));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return default;
        }
    }

    /// <summary>Adds clear pixels on three sides; false when the file can't be grown, and then it is as it was.</summary>
    public bool Pad(string sheet, int left, int right, int top)
    {
        if (Math.Min(left, Math.Min(right, top)) < 0 || left + right + top == 0 || !Paintable(sheet)) return false;
        if (FramesOf(sheet) > 1)
        {
            Log.Error($"Конструктор фонов: у {sheet} несколько кадров — холст не расширяю");
            return false;
        }
        return EnsureFile(sheet) && Recut(sheet, left, right, top);
    }

    /// <summary>Takes pixels away on three sides; false when the file can't be cut, and then it is as it was.</summary>
    public bool Crop(string sheet, int left, int right, int top) =>
        Math.Min(left, Math.Min(right, top)) >= 0 && OnDisk(sheet) && Recut(sheet, -left, -right, -top);

    /// <summary>Moves the picture's edges outward by these pixels, or inward by negative numbers.</summary>
    bool Recut(string sheet, int left, int right, int top)
    {
        string path = FilePath(sheet);
        if (Decode(path) is not { } old) return false;
        int width = old.Width + left + right, height = old.Height + top;
        bool fits = width > 0 && height > 0 && width <= Texture.MaxSize && height <= Texture.MaxSize;
        var pixels = fits ? new Color32[width * height] : [];
        for (int y = 0; y < Math.Min(height, old.Height) && fits; y++)
            for (int x = Math.Max(0, left); x < Math.Min(width, left + old.Width); x++)
                pixels[x + y * width] = old[x - left, y];
        old.DiscardNow();
        if (!fits) return false;
        byte[] before = File.ReadAllBytes(path);
        try
        {
            // The artist may have changed the picture's size since the sheets were last refreshed here.
            ForgeCuts.Fit(sheet, width - left - right, height - top);
            SafeFile.Write(path, Texture.EncodePng(pixels, width, height));
            ForgeCuts.Resize(sheet, left, width, height);
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не записать {path}: {error.Message}");
            PutBack(path, before);
            return false;
        }
        Drop(sheet);
        return true;
    }

    /// <summary>
    /// Puts a picture's old file back. The file and its line in <see cref="ForgeCuts"/> must change together, or the game would
    /// show the picture wrongly.
    /// </summary>
    static void PutBack(string path, byte[] before)
    {
        try
        {
            if (!File.ReadAllBytes(path).AsSpan().SequenceEqual(before)) SafeFile.Write(path, before);
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не вернуть {path}: {error.Message}");
        }
    }

    /// <summary>
    /// Called when another program has changed or deleted a sheet's file: lets the game cut the sheet by its present size.
    /// </summary>
    public static void FitCut(string sheet)
    {
        try
        {
            if (!OnDisk(sheet)) ForgeCuts.Forget(sheet);
            else if (FileSize(sheet) is { W: > 0, H: > 0 } size) ForgeCuts.Fit(sheet, size.W, size.H);
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не записать размер {sheet}: {error.Message}");
        }
    }

    /// <summary>
    /// Asks the paint program to open these sheets: their paths go into a file that it reads. The system's own program for
    /// pictures gets them too. False if there was nothing to open, or that file can't be written.
    /// </summary>
    public static bool OpenInPixelorama(IEnumerable<string> sheets)
    {
        string[] wanted = [.. sheets.Where(EnsureFile)];
        if (wanted.Length == 0) return false;
        string path = Path.Combine(GameConfig.Project, "Build", REQUEST);
        try
        {
            string waiting = File.Exists(path) ? File.ReadAllText(path).Trim() : "";
            var lines = wanted.Select(static sheet => $"{DIR}/{sheet}.png");
            SafeFile.Write(path, string.Join('\n', waiting == "" ? lines : lines.Prepend(waiting)));
        }
        catch (Exception error)
        {
            Log.Error("Конструктор фонов: не записать запрос Pixelorama: " + error.Message);
            return false;
        }
        foreach (string sheet in wanted) Desktop.OpenFile(FilePath(sheet));
        return true;
    }
}
