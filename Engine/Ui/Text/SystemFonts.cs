namespace Tarnwel.Engine;

/// <summary>The font files of the operating system, found by the names that people know them by.</summary>
static class SystemFonts
{
    /// <summary>Fonts that are searched, in this order, for letters that neither a text's own font nor the standard one has.</summary>
    static readonly string[] RICH_FONTS =
    [
        "Segoe UI Symbol", "DejaVu Sans", "Noto Sans Symbols", "Arial Unicode MS", "Arial", "Roboto",
    ];

    static readonly string[] BOLD_ENDINGS = ["bold", "bd", "b"];

    /// <summary>Paths of the font files by their plain names.</summary>
    static Dictionary<string, string>? files;

    /// <summary>The fonts of <see cref="RICH_FONTS"/> that the system has.</summary>
    static List<FontFace>? rich;

    /// <summary>Path of a font's file; null if the system doesn't have the font. FindBold looks for its bold one.</summary>
    public static string? Find(string name) => Files().GetValueOrDefault(Plain(name));

    public static string? FindBold(string name)
    {
        foreach (string ending in BOLD_ENDINGS)
            if (Files().TryGetValue(Plain(name) + ending, out string? file)) return file;
        return null;
    }

    /// <summary>Path of some font's file, preferably of one that knows many letters; null if the system has no fonts.</summary>
    public static string? Any()
    {
        foreach (string name in RICH_FONTS)
            if (Find(name) is { } file) return file;
        return Files().OrderBy(f => f.Key, StringComparer.Ordinal).Select(f => f.Value).FirstOrDefault();
    }

    /// <summary>The first of the <see cref="RICH_FONTS"/> that has this letter; null if none has.</summary>
    public static FontFace? FaceWith(char c)
    {
        rich ??= [.. RICH_FONTS.Select(Find).OfType<string>().Distinct().Select(Read).OfType<FontFace>()];
        foreach (FontFace face in rich)
            if (face.GlyphOf(c) != 0) return face;
        return null;
    }

    /// <summary>Reads a font file; null if there is none or if that fails, so that the letters come from the next font.</summary>
    public static FontFace? Read(string? file)
    {
        if (file == null) return null;
        try
        {
            return new(File.ReadAllBytes(file));
        }
        catch (Exception error)
        {
            // The reader throws whatever the damage happens to cause.
            Log.Warn($"Font {file}: {error.Message}");
            return null;
        }
    }

    static Dictionary<string, string> Files()
    {
        if (files != null) return files;
        files = [];
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (string folder in Folders())
            foreach (string file in Directory.EnumerateFiles(folder, "*.ttf", everywhere))
                files.TryAdd(Plain(Path.GetFileNameWithoutExtension(file)), file);
        return files;
    }

    static IEnumerable<string> Folders()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] places =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
            "/usr/share/fonts", "/usr/local/share/fonts", "/system/fonts", "/Library/Fonts", "/System/Library/Fonts",
            Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts"),
        ];
        return places.Where(p => p != "" && Directory.Exists(p)).Distinct();
    }

    /// <summary>A font's name for comparing: "Liberation Sans" and "LiberationSans-Regular" become equal.</summary>
    static string Plain(string name)
    {
        string plain = string.Concat(name.Where(char.IsLetterOrDigit)).ToLowerInvariant();
        return plain.EndsWith("regular", StringComparison.Ordinal) ? plain[..^"regular".Length] : plain;
    }
}
