using System.Collections.Concurrent;

namespace Tarnwel.Engine;

/// <summary>
/// Files that the game looks up by name, without extension: pictures, sounds, materials, fonts, texts. Every look-up of a name
/// returns the same object, but texts and bytes are read each time. Missing and damaged files give null, the latter with a line
/// in the log.
/// </summary>
public static class Assets
{
    static readonly Dictionary<(Type, string), Asset> loaded = [];
    static readonly Dictionary<string, Sprite[]> sheets = [];

    /// <summary>Pictures that are read ahead, by their paths. Each reading gives a function that makes the picture.</summary>
    static readonly ConcurrentDictionary<string, Lazy<Func<object?>?>> ahead = [];
    static AssetLoader? loader;

    static AssetLoader Loader => loader ??= new(Path.Combine(Folders.Data, "Resources"), Path.Combine(Folders.Data, "Made"));

    /// <summary>
    /// Looks for files in other folders from now on. If several have a file of one name, the first folder wins.
    /// </summary>
    public static void LookIn(params ReadOnlySpan<string> roots)
    {
        loaded.Clear();
        sheets.Clear();
        ahead.Clear();
        loader = new(roots);
    }

    /// <summary>Loads a Texture, Sprite, AudioClip, Material, Font, string or byte[]; null if there is no such file.</summary>
    public static T? Load<T>(string path) where T : class =>
        typeof(T) == typeof(Sprite) ? Sheet(path) is [var first, ..] ? first as T : null : (T?)Whole(typeof(T), path);

    /// <summary>Loads all frames of a sheet, or all things in a folder and in those below it.</summary>
    /// <param name="wanted">Chooses among a folder's things by their paths; the others aren't read.</param>
    public static T[] LoadAll<T>(string path, Func<string, bool>? wanted = null) where T : class
    {
        bool sprites = typeof(T) == typeof(Sprite);
        if (sprites && Loader.Has(typeof(Texture), path)) return [.. (T[])(object)Sheet(path)];
        string[] names = ReadFolder(sprites ? typeof(Texture) : typeof(T), path, wanted);
        return sprites ? [.. names.SelectMany(Sheet).Cast<T>()] : [.. names.Select(Load<T>).OfType<T>()];
    }

    /// <summary>
    /// Reads the file on another thread; the thing itself is made when <see cref="Loading{T}.Done"/> first returns true.
    /// </summary>
    public static Loading<T> LoadLater<T>(string path) where T : class
    {
        var file = typeof(T) == typeof(Sprite) ? typeof(Texture) : typeof(T);
        var from = Loader;
        var reading = Known(file, path) is null ? Task.Run(() => from.Read(file, path)) : Task.FromResult<Func<object?>?>(null);
        return new(reading, make =>
        {
            if (make is null) return Load<T>(path);
            object? thing = Known(file, path) ?? Keep(file, path, make());
            return typeof(T) == typeof(Sprite) ? Load<T>(path) : (T?)thing;
        });
    }

    /// <summary>
    /// Reads a folder's pictures on another thread, so that <see cref="LoadAll"/> takes less time when they are needed.
    /// </summary>
    /// <param name="wanted">chooses among them by their paths</param>
    public static void ReadAhead(string folder, Func<string, bool> wanted)
    {
        var from = Loader;
        foreach (string name in from.Below(typeof(Texture), folder).Where(wanted))
            ahead[name] = new(() => from.Read(typeof(Texture), name));
        var all = ahead.Values;
        Task.Run(() =>
        {
            foreach (var picture in all) _ = picture.Value;
        });
    }

    /// <summary>Frees what was read ahead and hasn't been needed.</summary>
    public static void ForgetAhead() => ahead.Clear();

    /// <summary>Destroys an asset; the next look-up reads its file again.</summary>
    public static void Unload(Asset asset) => asset.DiscardNow();

    /// <summary>Returns what a file holds, reading it unless that is remembered; null without the file.</summary>
    static object? Whole(Type type, string path) => Known(type, path) ?? Keep(type, path, Loader.Read(type, path)?.Invoke());

    static Asset? Known(Type type, string path) => loaded.GetValueOrDefault((type, path)).Alive();

    /// <summary>Remembers a loaded asset. Texts and bytes aren't remembered: they are read again each time.</summary>
    static object? Keep(Type type, string path, object? thing)
    {
        if (thing is Asset asset) loaded[(type, path)] = asset;
        return thing;
    }

    static Sprite[] Sheet(string path)
    {
        // Frames of a picture that was destroyed are cut again. A missing picture is remembered as a sheet without frames.
        if (sheets.TryGetValue(path, out var known) && (known is not [var first, ..] || first.Texture.Lives())) return known;
        return sheets[path] = Whole(typeof(Texture), path) is Texture picture ? Loader.Cut(path, picture) : [];
    }

    /// <summary>
    /// Reads all files side by side, then makes the things in the order of their names: their ids agree on every machine.
    /// </summary>
    static string[] ReadFolder(Type type, string folder, Func<string, bool>? wanted)
    {
        string[] names = [.. Loader.Below(type, folder).Where(name => wanted?.Invoke(name) ?? true)];
        var makers = new Func<object?>?[names.Length];
        Parallel.For(0, names.Length, i =>
        {
            if (Known(type, names[i]) is not null) return;
            makers[i] = type == typeof(Texture) && ahead.TryRemove(names[i], out var picture)
                ? picture.Value
                : Loader.Read(type, names[i]);
        });
        for (int i = 0; i < names.Length; i++)
            if (makers[i] is { } make) Keep(type, names[i], make());
        return names;
    }
}
