namespace Tarnwel;

/// <summary>
/// A developer's own collection of sounds. Each keeps its recording and its knobs side by side: playlist.json lists them,
/// the folder beside it holds the recordings.
/// </summary>
public static partial class SoundPlaylist
{
    const double KNOB_SAVE = 0.4;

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
        /// name: as shown. src: the sound and variant it was copied from, in words. origin: that variant's key.
        /// </summary>
        public string name = "", src = "", origin = "", file = "";
        public float dur;
        public bool loop;

        /// <summary>True for a sound that was only copied to the clipboard. It isn't shown.</summary>
        public bool temp;
        public SoundShape.Knobs knobs;

        /// <summary>0 for none.</summary>
        public int cat;
    }

    [Serializable]
    public sealed class Category
    {
        public int id;
        public string name = "";
        public bool shut;

        /// <summary>0 or 1; below 0 until the window has given it a place.</summary>
        public int col;
    }

    [Lasting(Because.TOOL)] static Store store;
    [Lasting(Because.TOOL)] static readonly Dictionary<int, AudioClip> clips = [];

    /// <summary>The real time at which turned knobs are written; below 0 for never.</summary>
    [Lasting(Because.TOOL)] static double dirtyAt = -1;

    /// <summary>The sound that can be pasted; below 0 for none.</summary>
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
            if (File.Exists(IndexPath)) read = Json.Read<Store>(File.ReadAllText(IndexPath)) ?? read;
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

    /// <summary>The unreadable list stays beside the new one.</summary>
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

    static int HighestFile() => Directory.Exists(Dir) ? Directory.GetFiles(Dir, "pl_*.wav").Select(NumberOf).DefaultIfEmpty().Max() : 0;

    static int NumberOf(string path) =>
        int.TryParse(Path.GetFileNameWithoutExtension(path)["pl_".Length..], out int n) ? n : 0;

    public static bool Save()
    {
        try
        {
            SafeFile.Write(IndexPath, Json.Write(Loaded, pretty: true));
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
    /// Adds a hidden copy in place of the last ones. One that the sound program has yet to paste somewhere stays.
    /// </summary>
    public static Item AddTemp(AudioClip clip, string name, string src, SoundShape.Knobs knobs, bool loop, string origin)
    {
        foreach (var old in Items.FindAll(static i => i.temp && !SoundLive.Pastes(i.id))) Remove(old.id);
        return Add(clip, name, src, knobs, loop, origin, temp: true);
    }

    /// <summary>16 bits a sample, with the clip's own channels and rate.</summary>
    static void WriteWav(string path, AudioClip clip)
    {
        const int HEAD = 36, SAMPLE = 2;
        if (clip.Samples is not { Length: > 0 } samples) throw new IOException("клип не отдал звук");
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write("RIFF"u8);
        file.Write(HEAD + SAMPLE * samples.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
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

    public static void Remove(int id)
    {
        if (Find(id) is not { } item) return;
        Items.Remove(item);
        Save();
        if (Clipboard == id) Clipboard = -1;
        clips.Remove(id);
        try
        {
            File.Delete(PathOf(item));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>The list may name files of its own folder only.</summary>
    static string PathOf(Item item) => Path.Combine(Dir, Path.GetFileName(item.file ?? ""));

    public static SoundShape.Knobs KnobsOf(int id) => Find(id)?.knobs.Mend() ?? SoundShape.Knobs.Neutral;

    /// <summary>Written when the hand has rested for a moment.</summary>
    public static void SetKnobs(int id, SoundShape.Knobs k)
    {
        if (Find(id) is not { } item) return;
        item.knobs = k;
        dirtyAt = Time.RealNow + KNOB_SAVE;
    }

    public static void Flush(double now)
    {
        if (dirtyAt < 0 || now < dirtyAt) return;
        dirtyAt = -1;
        Save();
    }

    /// <summary>The recording of an item; null if its file is gone.</summary>
    public static AudioClip Clip(int id)
    {
        if (clips.GetValueOrDefault(id).Alive() is { } known) return known;
        return Find(id) is { } item && SoundLive.LoadFile(PathOf(item), PLAYLIST_CLIP + id) is { } clip ? clips[id] = clip : null;
    }

    const string PLAYLIST_CLIP = "playlist_";
}
