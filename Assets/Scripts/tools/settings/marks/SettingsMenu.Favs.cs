using System.Reflection;

namespace Tarnwel;

// Hearts for values that a developer wants at hand, and skulls for those that should leave the window.
public sealed partial class SettingsMenu
{
    const string SKULLS_TITLE = "Черепки настроек";

    [Lasting(Because.SETTING)] static HashSet<string> paramFavs, paramSkulls;

    /// <summary>What FavKey has returned. Every edit asks for the names of all values.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<FieldInfo, string> favKeys = [];

    public static string FavPath => MarkPath("param_favs.json");
    public static string SkullPath => MarkPath("param_skulls.json");

    /// <summary>Path of a file with marks. They are kept only in a developer's project folder: null without one.</summary>
    static string MarkPath(string name) => GameConfig.Project == null ? null : Path.Combine(GameConfig.Project, "settings", name);

    /// <summary>The favourites as the file names them. One under an old name stays in the file, but its row shows no heart.</summary>
    public static HashSet<string> Favs
    {
        get
        {
            if (paramFavs == null) FavFile.TryRead(FavPath, "Избранное настроек не прочиталось: ", paramFavs = []);
            return paramFavs;
        }
    }

    public static HashSet<string> Skulls => paramSkulls ??= LoadKeys(SkullPath, SKULLS_TITLE);

    static HashSet<string> LoadKeys(string path, string what)
    {
        HashSet<string> keys = [];
        FavFile.TryRead(path, what + " не прочитались: ", keys, GameConfig.RenamedParamKey);
        return keys;
    }

    static void SaveFavs() => FavFile.Write(FavPath, "Избранное настроек не записалось: ", Favs);
    static void SaveKeys(string path, HashSet<string> set, string what) =>
        FavFile.Write(path, what + " не записались: ", set, GameConfig.RenamedParamKey);

    /// <summary>The name of a value in the files with marks, such as EnemyCfg.leechHp.</summary>
    public static string FavKey(FieldInfo f)
    {
        if (!favKeys.TryGetValue(f, out string key)) favKeys[f] = key = f.DeclaringType.Name + "." + f.Name;
        return key;
    }

    /// <summary>
    /// The name under which a row is a favourite. Pages that only borrow the row have names of their own for it.
    /// </summary>
    string FavRowKey(FieldInfo f)
    {
        if (sectionIndex < 0 || sectionIndex >= sections.Length) return FavKey(f);
        var page = sections[sectionIndex].Field;
        return PartOf(page, f.DeclaringType) != null ? FavKey(f) : page.Name + "|" + FavKey(f);
    }

    /// <summary>Finds the section whose rows are of this type: the page's own section or one nested in it; null if none.</summary>
    public static FieldInfo PartOf(FieldInfo host, Type t)
    {
        foreach (var (part, _) in Family(host))
            if (BiomeSectionAttribute.Numbers(part) == t) return part;
        return null;
    }
}
