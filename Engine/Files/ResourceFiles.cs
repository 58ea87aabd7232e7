namespace Tarnwel.Engine;

/// <summary>
/// All files that can be looked up by name, listed once. If several folders have a name, the first folder wins.
/// </summary>
internal sealed class ResourceFiles
{
    // A name is a file's path below its root, with "/" between folders and without the extension.
    readonly Dictionary<string, List<string>> byName = [];
    readonly Dictionary<string, List<string>> extraTextures = [];

    /// <summary>All names, in alphabetical order.</summary>
    readonly List<string> names = [];

    public ResourceFiles(params ReadOnlySpan<string> roots)
    {
        foreach (string root in roots)
            if (Directory.Exists(root)) Add(root, "");
        names.Sort(string.CompareOrdinal);
    }

    void Add(string folder, string prefix)
    {
        foreach (string file in Directory.GetFiles(folder).Order(StringComparer.Ordinal))
        {
            string name = prefix + Path.GetFileNameWithoutExtension(file);
            if (!byName.TryGetValue(name, out var files))
            {
                byName[name] = files = [];
                names.Add(name);
                if (IsExtraTexture(name)) AddExtraTexture(name);
            }
            files.Add(file);
        }
        foreach (string inner in Directory.GetDirectories(folder)) Add(inner, prefix + Path.GetFileName(inner) + "/");
    }

    void AddExtraTexture(string name)
    {
        string picture = name[..name.IndexOf("._", StringComparison.Ordinal)];
        if (!extraTextures.TryGetValue(picture, out var all)) extraTextures[picture] = all = [];
        all.Add(name);
    }

    /// <summary>
    /// The file with this name and one of these extensions, from the first folder that has one; null if there is none.
    /// </summary>
    public string? Find(string name, params ReadOnlySpan<string> extensions)
    {
        if (!byName.TryGetValue(name, out var files)) return null;
        foreach (string file in files)
            if (extensions.Contains(Path.GetExtension(file).ToLowerInvariant())) return file;
        return null;
    }

    /// <summary>All files with this name, in the order of the folders.</summary>
    public IEnumerable<string> All(string name) => byName.TryGetValue(name, out var files) ? files : [];

    /// <summary>Names below a folder that have a file with one of these extensions, in alphabetical order.</summary>
    public IEnumerable<string> Below(string folder, string[] extensions)
    {
        string start = folder == "" ? "" : folder + "/";
        int from = names.BinarySearch(start, StringComparer.Ordinal);
        for (int i = from < 0 ? ~from : from; i < names.Count && names[i].StartsWith(start, StringComparison.Ordinal); i++)
            if (!IsExtraTexture(names[i]) && Find(names[i], extensions) is not null) yield return names[i];
    }

    /// <summary>
    /// Names of a picture's extra textures. Each ends in the name that shaders use for it: "crate._Snow" belongs to "crate".
    /// </summary>
    public IEnumerable<string> ExtraTextures(string name) => extraTextures.TryGetValue(name, out var found) ? found : [];

    static bool IsExtraTexture(string name) => name.Contains("._");
}
