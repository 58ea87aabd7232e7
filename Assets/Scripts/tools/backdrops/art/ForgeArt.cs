namespace Tarnwel;

/// <summary>
/// The backdrop designer's pictures. A sheet comes from the project's PNG file, so that an artist's changes show, or else from
/// the game; it is coloured by its filter and cut into frames with the pivot in the middle of the lower edge.
/// </summary>
public sealed partial class ForgeArt(ForgeData data)
{
    /// <summary>Folder of the artists' sheets in the project. They replace generated sheets of the same name.</summary>
    public const string DIR = "Assets/Resources/Sprites";

    /// <summary>Alpha, out of 255, above which a pixel can be clicked and counts as ink.</summary>
    const byte FAINT = 8;

    sealed class Entry
    {
        /// <summary>Raw: the unfiltered picture. Shown: the filtered one; without a filter it is Raw itself.</summary>
        public Texture Raw, Shown;

        /// <summary>Pixels of the unfiltered picture, the bottom row first.</summary>
        public Color32[] Pixels;

        /// <summary>Number of frames, which lie side by side.</summary>
        public int Frames;

        /// <summary>Time at which its file was last written; the default if it came from the game.</summary>
        public DateTime Stamp;

        /// <summary>Key of the filter that is painted in: empty for none, null if the sheet has to be painted again.</summary>
        public string FilterKey;
        public Sprite[] Sprites;
        public RectInt? InkBox;

        public int FrameW => Raw.Width / Frames;
    }

    readonly Dictionary<string, Entry> cache = [];

    /// <summary>The sheet's frames as they are shown; null if there is no such sheet.</summary>
    /// <param name="body">The sheet whose filter also colours this one, which is its animated part; null for any other.</param>
    public Sprite[] Get(string sheet, string body = null)
    {
        if (string.IsNullOrEmpty(sheet)) return null;
        if (!cache.TryGetValue(sheet, out var entry))
        {
            if (Load(sheet) is not { } loaded) return null;
            cache[sheet] = entry = loaded;
        }
        var filter = data.FilterOf(body ?? sheet);
        string key = filter is { Plain: false } ? filter.Key : "";
        if (entry.Sprites == null || entry.FilterKey != key) Bake(entry, filter, key);
        return entry.Sprites;
    }

    public Sprite First(string sheet) => Get(sheet) is [var first, ..] ? first : null;

    /// <summary>Whether a pixel of the first frame can be clicked. A sheet that isn't loaded is solid everywhere.</summary>
    public bool Solid(string sheet, int u, int v)
    {
        if (!cache.TryGetValue(sheet, out var entry) || entry.Pixels.Length == 0) return true;
        if (u < 0 || v < 0 || u >= entry.FrameW || v >= entry.Raw.Height) return false;
        return entry.Pixels[u + v * entry.Raw.Width].A > FAINT;
    }

    /// <summary>The box around the first frame's ink; the whole frame if it has none.</summary>
    /// <param name="fw">Width of the frame, for a sheet that isn't loaded; fh is its height.</param>
    public RectInt Ink(string sheet, int fw, int fh)
    {
        if (!cache.TryGetValue(sheet, out var entry) || entry.Pixels.Length == 0) return new(0, 0, fw, fh);
        return entry.InkBox ??= Measure(entry);
    }

    static RectInt Measure(Entry entry)
    {
        int width = entry.FrameW, left = width, right = -1, bottom = entry.Raw.Height, top = -1;
        for (int y = 0; y < entry.Raw.Height; y++)
            for (int x = 0; x < width; x++)
            {
                if (entry.Pixels[x + y * entry.Raw.Width].A <= FAINT) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (bottom, top) = (Math.Min(bottom, y), y);
            }
        return right < 0 ? new(0, 0, width, entry.Raw.Height) : new(left, bottom, right - left + 1, top - bottom + 1);
    }

    /// <summary>Forgets the sheets whose files have changed or are gone; returns how many.</summary>
    public int ReloadChanged()
    {
        static bool Changed(string sheet, DateTime stamp) =>
            stamp != (OnDisk(sheet) ? File.GetLastWriteTimeUtc(FilePath(sheet)) : default);

        string[] changed = [.. cache.Where(held => Changed(held.Key, held.Value.Stamp)).Select(held => held.Key)];
        foreach (string sheet in changed)
        {
            Drop(sheet);
            FitCut(sheet);
        }
        return changed.Length;
    }

    /// <summary>Forgets a sheet's loaded picture, so that its file is read again.</summary>
    public void Drop(string sheet)
    {
        if (!cache.Remove(sheet, out var entry)) return;
        if (entry.Shown != entry.Raw) entry.Shown.Discard();
        entry.Raw.Discard();
    }

    public void DropAll()
    {
        foreach (string sheet in cache.Select(static held => held.Key).ToArray()) Drop(sheet);
    }

    /// <summary>Called when a filter has changed: every sheet is painted again when it is next asked for.</summary>
    public void Refilter()
    {
        foreach (var (_, entry) in cache) entry.FilterKey = null;
    }
}
