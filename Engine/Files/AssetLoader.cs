namespace Tarnwel.Engine;

/// <summary>
/// Turns files into assets in two steps: reading and decoding, which may run on any thread, and the making of the asset,
/// which belongs to the main thread.
/// </summary>
internal sealed class AssetLoader
{
    /// <summary>Extensions of the files from which each type of asset can be loaded.</summary>
    static readonly Dictionary<Type, string[]> EXTENSIONS = new()
    {
        [typeof(Texture)] = [".png", ".jpg"],
        [typeof(AudioClip)] = [".wav", ".flac", ".ogg"],
        [typeof(Material)] = [".glsl"],
        [typeof(Font)] = [".ttf", ".otf"],
        [typeof(string)] = [".txt", ".json"],
        [typeof(byte[])] = [".bytes"],
    };

    readonly ResourceFiles files;

    /// <summary>Most of the sprites' pictures, packed in advance; null if the game comes without that file.</summary>
    readonly PixelPack? pack;
    SheetCuts? cuts;

    public AssetLoader(params ReadOnlySpan<string> roots)
    {
        files = new(roots);
        pack = files.Find("pixels", ".pack") is { } file ? PixelPack.Open(file) : null;
    }

    SheetCuts Cuts => cuts ??= new(files.All("Sprites/sheets").Select(File.ReadAllText));

    public bool Has(Type type, string path) => files.Find(path, EXTENSIONS[type]) is not null;

    /// <summary>Paths below a folder from which an asset of this type can be loaded.</summary>
    public IEnumerable<string> Below(Type type, string folder) => files.Below(folder, EXTENSIONS[type]);

    /// <summary>
    /// Reads a file; null if it doesn't exist or is damaged. The returned function makes the asset, or returns null.
    /// </summary>
    public Func<object?>? Read(Type type, string path)
    {
        if (!EXTENSIONS.TryGetValue(type, out string[]? endings))
            throw new ArgumentException($"A {type.Name} can't be loaded by name.");
        if (files.Find(path, endings) is not { } file) return null;
        string name = path[(path.LastIndexOf('/') + 1)..];
        var make = Guarded(file, () => Decode(type, path, name, file));
        return make is null ? null : () => Guarded(file, make);
    }

    Func<object?> Decode(Type type, string path, string name, string file)
    {
        // Clips read their samples by themselves, when they are first needed.
        if (type == typeof(AudioClip)) return () => AudioClip.FromFile(name, file);
        if (type == typeof(Texture))
        {
            if (pack?.Find(path, file) is { } ready) return () => Texture.Loaded(name, ready);
            return DecodePicture(name, File.ReadAllBytes(file));
        }
        if (type == typeof(byte[]) || type == typeof(Font))
        {
            byte[] bytes = File.ReadAllBytes(file);
            return type == typeof(Font) ? () => Font.FromFile(name, bytes) : () => bytes;
        }
        string text = File.ReadAllText(file);
        return type == typeof(Material) ? () => new Material(name, new Shader(name, text, Included)) : () => text;
    }

    static Func<object?> DecodePicture(string name, byte[] file)
    {
        if (PackedPixels.Read(file) is { } packed) return () => Texture.Loaded(name, packed);
        if (!Picture.TryDecode(file, out byte[] pixels, out int width, out int height))
            throw new InvalidDataException("it is no whole picture");
        return () =>
        {
            var texture = new Texture(1, 1) { Name = name };
            texture.TakeOver(pixels, width, height);
            return texture;
        };
    }

    static T? Guarded<T>(string file, Func<T> step) where T : class?
    {
        try
        {
            return step();
        }
        catch (Exception e)
        {
            Log.Error($"{file} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Cuts a sheet into its frames, which are named after it and numbered from 0. They also get its extra textures: those of
    /// "crate" are files such as "crate._Snow".
    /// </summary>
    public Sprite[] Cut(string path, Texture picture)
    {
        var cut = Cuts.For(picture.Name, picture.Width, picture.Height);
        var pivot = new Vector2(cut.PivotX / cut.Width, cut.PivotY / cut.Height);
        var places = cut.FramesOf(picture.Width, picture.Height);
        Sprite[] frames = [.. places.Select((place, i) => new Sprite(picture, place, pivot) { Name = $"{picture.Name}_{i}" })];
        foreach (string extra in files.ExtraTextures(path))
            if (Assets.Load<Texture>(extra) is { } texture)
                foreach (var frame in frames) frame.SetExtraTexture(extra[(path.Length + 1)..], texture);
        return frames;
    }

    /// <summary>Reads shader text that several materials include; null if there is no such file.</summary>
    string? Included(string name) => files.Find("Materials/" + name, ".part") is { } file ? File.ReadAllText(file) : null;
}
