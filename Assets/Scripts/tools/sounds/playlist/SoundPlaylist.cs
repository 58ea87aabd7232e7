namespace Tarnwel;

/// <summary>
/// A developer's own collection of sounds. Each keeps its recording and its knobs side by side: playlist.json lists them,
/// the folder beside it holds the recordings.
/// </summary>
public static partial class SoundPlaylist
{
    /// <summary>Seconds from the last turn of a knob until the list is written.</summary>
    const double KNOB_SAVE = 0.4;

    /// <summary>Begins the names of the playlist's clips.</summary>
    const string PLAYLIST_CLIP = "playlist_";

    [Serializable]
    public sealed class Store
    {
        /// <summary>The numbers that the next sound and the next category get.</summary>
        public int next = 1, nextCat = 1;

        /// <summary>Sounds and categories, in the order in which they are shown.</summary>
        public List<Item> items = [];
        public List<Category> cats = [];
    }

    [Serializable]
    public sealed class Item
    {
        public int id;

        /// <summary>
        /// name: as shown. file: the recording's name in the playlist's folder. src, origin and loop only tell readers of the file
        /// what was copied: the variant in words and by its key, and whether it is a loop.
        /// </summary>
        public string name = "", src = "", origin = "", file = "";

        /// <summary>Length of the recording in seconds, before the knobs change it.</summary>
        public float dur;
        public bool loop;

        /// <summary>
        /// True for a sound that isn't shown, and is removed when the next one is copied: it was only made for the clipboard, or
        /// was deleted while the sound program had yet to paste it.
        /// </summary>
        public bool temp;
        public SoundShape.Knobs knobs;

        /// <summary>Number of the sound's category; 0 for none.</summary>
        public int cat;
    }

    [Serializable]
    public sealed class Category
    {
        public int id;
        public string name = "";

        /// <summary>True if the category is folded, so that its sounds are hidden.</summary>
        public bool shut;

        /// <summary>Column of the window, 0 or 1; below 0 until the window has chosen one.</summary>
        public int col;
    }

    [Lasting(Because.TOOL)] static Store store;
    [Lasting(Because.TOOL)] static readonly Dictionary<int, AudioClip> clips = [];

    /// <summary>The real time at which turned knobs are written; below 0 for never.</summary>
    [Lasting(Because.TOOL)] static double dirtyAt = -1;

    /// <summary>Number of the sound that can be pasted; below 0 for none.</summary>
    [Lasting(Because.TOOL)] public static int Clipboard = -1;

    static string IndexPath => Path.Combine(GameConfig.Folder, "playlist.json");
    static string Dir => Path.Combine(GameConfig.Folder, "playlist");

    public static List<Item> Items => Loaded.items;
    public static List<Category> Cats => Loaded.cats;
    static Store Loaded => store ??= Load();

    public static Item Find(int id) => Items.Find(i => i.id == id);
    public static Category FindCategory(int id) => Cats.Find(c => c.id == id);

    static Store Load()
    {
        var read = new Store();
        try
        {
            if (File.Exists(IndexPath)) read = Json.Read<Store>(settled = File.ReadAllText(IndexPath)) ?? read;
        }
        catch (Exception error)
        {
            Log.Warn("плейлист не прочитался: " + error.Message);
            SetAside();
        }
        // No number is given out twice, and no recording is written over, whatever the list says.
        read.next = Math.Max(read.next, Math.Max(HighestFile(), read.items.Select(i => i.id).DefaultIfEmpty().Max()) + 1);
        read.nextCat = Math.Max(read.nextCat, read.cats.Select(c => c.id).DefaultIfEmpty().Max() + 1);
        return read;
    }

    /// <summary>Renames an unreadable list, so that the new one doesn't replace it.</summary>
    static void SetAside()
    {
        try
        {
            File.Move(IndexPath, IndexPath + ".broken", overwrite: true);
        }
        catch (Exception error)
        {
            Log.Warn("плейлист не отложен в сторону: " + error.Message);
        }
    }

    /// <summary>Returns the highest number in the names of the recordings; 0 without any.</summary>
    static int HighestFile()
    {
        if (!Directory.Exists(Dir)) return 0;
        return Directory.GetFiles(Dir, "pl_*.wav").Select(NumberOf).DefaultIfEmpty().Max();
    }

    static int NumberOf(string path) =>
        int.TryParse(Path.GetFileNameWithoutExtension(path)["pl_".Length..], out int n) ? n : 0;

    public static bool Save()
    {
        try
        {
            string text = Json.Write(Loaded, pretty: true);
            SafeFile.Write(IndexPath, text);
            settled = text;
            turned.Clear();
            return true;
        }
        catch (Exception error)
        {
            Log.Warn("плейлист не записался: " + error.Message);
            return false;
        }
    }

    /// <summary>Adds a sound; null if it can't be written.</summary>
    public static Item Add(AudioClip clip, string name, string src, SoundShape.Knobs knobs, bool loop, string origin) =>
        Add(clip, name, src, knobs, loop, origin, temp: false);

    static Item Add(AudioClip clip, string name, string src, SoundShape.Knobs knobs, bool loop, string origin, bool temp)
    {
        if (!clip.Lives()) return null;
        TakeOthers();
        int id = Loaded.next;
        var item = new Item
        {
            id = id, name = name, src = src, origin = origin, file = $"pl_{id}.wav", dur = clip.Seconds,
            loop = loop, temp = temp, knobs = knobs,
        };
        try
        {
            WriteWav(Path.Combine(Dir, item.file), clip);
        }
        catch (Exception error)
        {
            Log.Warn("плейлист: звук не записался — " + error.Message);
            return null;
        }
        store.next++;
        Items.Add(item);
        if (Save()) return item;
        Items.Remove(item);
        return null;
    }

    /// <summary>
    /// Adds a hidden sound for the clipboard, and removes earlier ones, except those that the sound program has yet to paste, and
    /// those in another copy's clipboard.
    /// </summary>
    public static Item AddTemp(AudioClip clip, string name, string src, SoundShape.Knobs knobs, bool loop, string origin)
    {
        foreach (var old in Items.FindAll(static i => i.temp && !SoundLive.AwaitsPaste(i.id) && !fromOthers.Contains(i.id)))
            Remove(old.id);
        return Add(clip, name, src, knobs, loop, origin, temp: true);
    }

    /// <summary>Writes a WAV file with 16 bits per sample, and with the clip's own channels and rate.</summary>
    static void WriteWav(string path, AudioClip clip)
    {
        // Bytes: the head without its first eight, the description of the format in it, and one sample.
        const int HEAD = 36, FORMAT = 16, SAMPLE = 2;
        const short UNCOMPRESSED = 1;
        if (clip.Samples is not { Length: > 0 } samples) throw new IOException("клип не отдал звук");
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write("RIFF"u8);
        file.Write(HEAD + SAMPLE * samples.Length);
        file.Write("WAVEfmt "u8);
        file.Write(FORMAT);
        file.Write(UNCOMPRESSED);
        file.Write((short)clip.Channels);
        file.Write(clip.Rate);
        file.Write(clip.Rate * clip.Channels * SAMPLE);
        file.Write((short)(clip.Channels * SAMPLE));
        file.Write((short)(SAMPLE * 8));
        file.Write("data"u8);
        file.Write(SAMPLE * samples.Length);
        foreach (float s in samples)
            file.Write((short)Math.Clamp(MathF.Round(s * short.MaxValue), short.MinValue, short.MaxValue));
        SafeFile.Write(path, bytes.ToArray());
    }

    /// <summary>
    /// Removes a sound with its recording. One that the sound program has yet to paste somewhere is only hidden; the next copy
    /// removes it.
    /// </summary>
    public static void Remove(int id)
    {
        TakeOthers();
        if (Find(id) is not { } item) return;
        if (Clipboard == id) Clipboard = -1;
        item.temp = SoundLive.AwaitsPaste(id);
        if (!item.temp) Items.Remove(item);
        Save();
        if (item.temp) return;
        clips.Remove(id);
        try
        {
            File.Delete(PathOf(item));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>
    /// Path of a recording. Only the file's name counts, so the list can't point outside the playlist's folder.
    /// </summary>
    static string PathOf(Item item) => Path.Combine(Dir, Path.GetFileName(item.file));

    public static SoundShape.Knobs KnobsOf(int id) => Find(id)?.knobs.Mend() ?? SoundShape.Knobs.Neutral;

    /// <summary>Changes a sound's knobs. They are written to the list when the hand has rested for a moment.</summary>
    public static void SetKnobs(int id, SoundShape.Knobs k)
    {
        if (Find(id) is not { } item) return;
        item.knobs = k;
        turned.Add(id);
        dirtyAt = Time.RealNow + KNOB_SAVE;
    }

    /// <summary>Writes turned knobs if they are due at this real time; infinity writes them at once.</summary>
    public static void Flush(double now)
    {
        if (dirtyAt < 0 || now < dirtyAt) return;
        dirtyAt = -1;
        TakeOthers();
        Save();
    }

    /// <summary>The recording of an item; null if its file is gone.</summary>
    public static AudioClip Clip(int id)
    {
        if (clips.GetValueOrDefault(id).Alive() is { } known) return known;
        return Find(id) is { } item && SoundLive.LoadFile(PathOf(item), PLAYLIST_CLIP + id) is { } clip ? clips[id] = clip : null;
    }
}
