using System.Security.Cryptography;

namespace Tarnwel;

/// <summary>
/// The backdrop designer's data: the pieces in each biome, groups, folders, titles, filters, and the clear pixels added to sheets.
/// All parts of the designer share one instance. The code that changes it also saves it.
/// </summary>
[Serializable]
public sealed partial class ForgeData
{
    /// <summary>Titles that were given to sheets by hand.</summary>
    public List<Pair> titles = [];
    public List<Folder> folders = [];

    /// <summary>The id of each sheet's folder in the gallery. Sheets in no folder have no pair here.</summary>
    public List<Pair> artFolder = [];

    /// <summary>Colour filters with a name, which several sheets can share.</summary>
    public List<Template> templates = [];
    public List<SheetFilter> sheetFilters = [];
    public List<Group> groups = [];
    public List<Scene> scenes = [];

    /// <summary>The clear pixels that were added to sheets at the sides and at the top.</summary>
    public List<Canvas> canvases = [];

    /// <summary>Whether moved pieces land on whole pixels.</summary>
    public bool pixelSnap;

    /// <summary>Whether moved pieces snap to the edges of others.</summary>
    public bool magnet;

    /// <summary>Returns a biome's scene, which is empty at first.</summary>
    public Scene SceneOf(string biome)
    {
        if (scenes.Find(scene => scene.biome == biome) is { } known) return known;
        scenes.Add(new() { biome = biome });
        return scenes[^1];
    }

    public Group GroupById(string id) => groups.Find(group => group.id == id);
    public Template TemplateByName(string name) => templates.Find(template => template.name == name);
    public SheetFilter FilterRow(string sheet) => sheetFilters.Find(row => row.sheet == sheet);
    public Canvas CanvasOf(string sheet) => canvases.Find(canvas => canvas.sheet == sheet);

    /// <summary>The colour filter of a sheet: its template's while there is one, else its own; null for most sheets.</summary>
    public Filter FilterOf(string sheet)
    {
        if (FilterRow(sheet) is not { } row) return null;
        return row.template != "" && TemplateByName(row.template) is { } shared ? shared.filter : row.filter;
    }

    public static string Get(List<Pair> pairs, string key) => pairs.Find(pair => pair.key == key)?.value;

    /// <summary>Sets the value of a key; an empty one removes the key.</summary>
    public static void Set(List<Pair> pairs, string key, string value)
    {
        var known = pairs.Find(pair => pair.key == key);
        if (string.IsNullOrEmpty(value)) pairs.Remove(known);
        else if (known != null) known.value = value;
        else pairs.Add(new() { key = key, value = value });
    }

    public static string NewId() => RandomNumberGenerator.GetHexString(10, lowercase: true);
}
