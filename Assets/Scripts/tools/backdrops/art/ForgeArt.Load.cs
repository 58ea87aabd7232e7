namespace Tarnwel;

public sealed partial class ForgeArt
{
    /// <summary>Number of frames in the game's own sheet of this name; 1 if there is none.</summary>
    public static int FramesOf(string sheet) => Math.Max(1, Tex.Maybe(sheet)?.Length ?? 1);

    /// <summary>Loads a sheet from its file, or else from the game's own pictures; null if neither has it.</summary>
    static Entry Load(string sheet)
    {
        var entry = FromFile(sheet) ?? FromGame(sheet);
        entry?.Frames = FramesOf(sheet);
        return entry;
    }

    /// <summary>Loads a sheet from its file; null if there is none, or if it is damaged.</summary>
    static Entry FromFile(string sheet)
    {
        if (!OnDisk(sheet) || Decode(FilePath(sheet)) is not { } picture) return null;
        var frames = Tex.Maybe(sheet);
        picture.Name = sheet;
        var written = File.GetLastWriteTimeUtc(FilePath(sheet));
        var entry = new Entry { Raw = picture, Pixels = picture.Pixels.ToArray(), Stamp = written };
        // The game's sheets may hold their frames in several rows; here they stand side by side.
        if (frames is not { Length: > 1 } || !frames[0].Texture.Lives() || picture.Height <= frames[0].Rect.H) return entry;
        if ((frames[0].Texture.Width, frames[0].Texture.Height) != (picture.Width, picture.Height)) return entry;
        var strip = Strip(sheet, [.. frames.Select(frame => picture.Read(WholePixels(frame.Rect)))], WholePixels(frames[0].Rect));
        picture.Discard();
        return strip == null ? null : new() { Raw = strip, Pixels = strip.Pixels.ToArray(), Stamp = entry.Stamp };
    }

    static Entry FromGame(string sheet)
    {
        if (Tex.Maybe(sheet) is not { Length: > 0 } frames) return null;
        var strip = Strip(sheet, [.. frames.Select(static frame => Tex.Pixels(frame, out _, out _))], WholePixels(frames[0].Rect));
        return strip == null ? null : new() { Raw = strip, Pixels = strip.Pixels.ToArray() };
    }

    /// <summary>Makes one picture with all frames side by side; null if a frame has no pixels.</summary>
    static Texture Strip(string name, Color32[][] frames, RectInt size)
    {
        if (frames.Any(pixels => pixels == null || pixels.Length != size.W * size.H)) return null;
        int width = size.W * frames.Length;
        var strip = new Texture(width, size.H) { Name = name };
        var to = strip.Pixels;
        for (int i = 0; i < frames.Length; i++)
            for (int y = 0; y < size.H; y++)
                frames[i].AsSpan(y * size.W, size.W).CopyTo(to[(i * size.W + y * width)..]);
        return strip;
    }

    static RectInt WholePixels(Rect r) => new(Maths.RoundInt(r.X), Maths.RoundInt(r.Y), Maths.RoundInt(r.W), Maths.RoundInt(r.H));

    /// <summary>Reads a picture; null if that fails.</summary>
    static Texture Decode(string path)
    {
        var picture = new Texture(2, 2);
        try
        {
            if (picture.Decode(File.ReadAllBytes(path))) return picture;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Конструктор фонов: не прочитать {path}: {error.Message}");
        }
        picture.DiscardNow();
        return null;
    }

    /// <summary>
    /// Makes the sheet's shown picture with a filter. Sprites that show a filtered picture already are kept, and only its pixels
    /// change.
    /// </summary>
    /// <param name="key">Key of the filter; empty for none.</param>
    static void Bake(Entry entry, ForgeData.Filter filter, string key)
    {
        entry.FilterKey = key;
        bool filtered = key != "";
        if (filtered && entry.Sprites != null && entry.Shown.Lives() && entry.Shown != entry.Raw)
        {
            Tinted(entry, filter).CopyTo(entry.Shown.Pixels);
            entry.Shown.Apply();
            return;
        }
        // Null on the first call; Discard does nothing then.
        if (entry.Shown != entry.Raw) entry.Shown.Discard();
        var raw = entry.Raw;
        entry.Shown = filtered ? Texture.Painted(raw.Name, raw.Width, raw.Height, Tinted(entry, filter)) : raw;
        entry.Sprites = new Sprite[entry.Frames];
        for (int i = 0; i < entry.Frames; i++)
            entry.Sprites[i] = new(entry.Shown, new(i * entry.FrameW, 0, entry.FrameW, entry.Raw.Height), new(0.5f, 0))
                { Name = $"{entry.Raw.Name}_{i}" };
    }

    static Color32[] Tinted(Entry entry, ForgeData.Filter filter)
    {
        var pixels = (Color32[])entry.Pixels.Clone();
        Apply(pixels, filter);
        return pixels;
    }

    /// <summary>Changes colours by a filter. Fully clear pixels stay as they are.</summary>
    public static void Apply(Span<Color32> pixels, ForgeData.Filter f)
    {
        // How much each channel counts for the brightness that the eye sees.
        const float RED = 0.299f, GREEN = 0.587f, BLUE = 0.114f;
        // Red that the greatest warmth adds, and blue that it takes away.
        const float WARM = 0.08f;
        const float NO_TURN = 0.0001f;
        float turn = f.hue / 360, contrast = f.contrast + 1, warm = f.warmth * WARM;
        foreach (ref var pixel in pixels)
        {
            if (pixel.A == 0) continue;
            Color c = pixel;
            if (Math.Abs(turn) > NO_TURN)
            {
                var (h, s, v) = Maths.ToHsv(c);
                c = Maths.FromHsv(Maths.Repeat(h + turn, 1), s, v);
            }
            float luma = RED * c.R + GREEN * c.G + BLUE * c.B;
            pixel = new(Byte(Mixed(c.R) + warm), Byte(Mixed(c.G)), Byte(Mixed(c.B) - warm), pixel.A);

            float Mixed(float channel) => f.bright + contrast * (luma + (channel - luma) * f.saturation - 0.5f) + 0.5f;
        }
    }

    static byte Byte(float channel) => (byte)(Maths.Clamp01(channel) * 255 + 0.5f);
}
