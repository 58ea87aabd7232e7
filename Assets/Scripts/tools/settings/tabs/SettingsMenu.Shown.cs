using System.Reflection;

namespace Tarnwel;

// Which tabs are open, and what stands on them. Some sections hold a box of values for each biome, or for each kind of walker;
// every box has a tab.
public sealed partial class SettingsMenu
{
    // Morrowgate is the game's name in files.
    const string BIOME_PREF = "Morrowgate.BiomeShown", WALKER_PREF = "Morrowgate.WalkerShown";

    [Lasting(Because.TOOL)] static string biomeShown, walkerShown;

    /// <summary>The named tab last opened on each section's page.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, string> sectionTab = [];

    /// <summary>The biome whose tab is open, on every page that has one; empty for none.</summary>
    public static string BiomeShown
    {
        get => biomeShown ??= Prefs.Text(BIOME_PREF);
        set => KeepShown(BIOME_PREF, biomeShown = value ?? "");
    }

    /// <summary>The kind of walker whose tab is open; empty for none.</summary>
    public static string WalkerShown
    {
        get => walkerShown ??= Prefs.Text(WALKER_PREF);
        set => KeepShown(WALKER_PREF, walkerShown = value ?? "");
    }

    static void KeepShown(string pref, string key)
    {
        Prefs.Set(pref, key);
        Prefs.Save();
    }

    /// <summary>The open biome tab of an ordinary section's values; null if another tab is open.</summary>
    static string BiomeTab(Type section) => BiomeAttribute.Keys(section).Contains(BiomeShown) ? BiomeShown : null;

    /// <summary>The open one of a section's named tabs; null for a section without them.</summary>
    static string OpenTab(FieldInfo section)
    {
        if (section?.GetCustomAttribute<SectionTabsAttribute>() is not { Titles: { Length: > 0 } titles }) return null;
        return sectionTab.TryGetValue(section.Name, out string title) && titles.Contains(title) ? title : titles[0];
    }

    /// <summary>The biome or the kind of walker whose tab is open on a section's page.</summary>
    static string KeyShown(FieldInfo section) => BiomeSectionAttribute.Walkers(section) ? WalkerShown : BiomeShown;

    static void ShowKey(FieldInfo section, string key)
    {
        if (BiomeSectionAttribute.Walkers(section)) WalkerShown = key;
        else BiomeShown = key;
    }

    /// <summary>Whether the tab with the values that all boxes share is open.</summary>
    static bool CommonOpen(FieldInfo section) =>
        BiomeSectionAttribute.HasShared(section) && !BiomeSectionAttribute.IsKey(section, KeyShown(section));

    /// <summary>
    /// The key, a biome's or a walker's, of the box whose values are shown; null for an ordinary section. The tab of the shared
    /// values shows the first box.
    /// </summary>
    static string SectionBiome(FieldInfo section)
    {
        if (!BiomeSectionAttribute.Has(section)) return null;
        if (CommonOpen(section)) return BiomeSectionAttribute.First(section);
        string key = KeyShown(section);
        return BiomeSectionAttribute.IsKey(section, key) ? key : BiomeSectionAttribute.Current(section);
    }

    /// <summary>The object that holds a section's values, or those of its open box.</summary>
    static object Shown(FieldInfo section, GameConfig cfg) => BiomeSectionAttribute.Box(section, cfg, SectionBiome(section));

    /// <summary>Whether a value belongs on the open tab of a section with boxes.</summary>
    static bool OnSectionTab(FieldInfo section, FieldInfo f)
    {
        if (!BiomeSectionAttribute.Has(section)) return true;
        return CommonOpen(section) ? SharedAttribute.Of(f) : OnKeyTab(section, f, SectionBiome(section));
    }

    /// <summary>Whether a value belongs on the tab of this box.</summary>
    static bool OnKeyTab(FieldInfo section, FieldInfo f, string key)
    {
        if (SharedAttribute.Of(f) && BiomeSectionAttribute.HasShared(section)) return false;
        if (f.GetCustomAttribute<OnlyInAttribute>() is { } only && !only.Biomes.Contains(key)) return false;
        var rows = section.FieldType.GetField(key)?.GetCustomAttribute<RowsAttribute>();
        return rows == null || rows.Names.Contains(f.Name);
    }

    /// <summary>Opens the biome's or walker's tab on which a value stands; if it is on none, closes the open one.</summary>
    static void ShowBiomeOf(FieldInfo f)
    {
        var section = f == null ? null : SetSectionOf(f.DeclaringType);
        if (section == null)
        {
            BiomeShown = f?.GetCustomAttribute<BiomeAttribute>()?.Key;
            return;
        }
        var key = TabKeyOf(section, f);
        if (key != KeyShown(section)) ShowKey(section, key);
    }

    /// <summary>
    /// Returns the key of the tab on which a value of a set stands: the open tab if the value is there, else that of the running
    /// game, else the first. Empty for the tab of the shared values.
    /// </summary>
    static string TabKeyOf(FieldInfo section, FieldInfo f)
    {
        if (SharedAttribute.Of(f)) return "";
        bool Stands(string key) => BiomeSectionAttribute.IsKey(section, key) && OnKeyTab(section, f, key);
        string open = KeyShown(section), current = BiomeSectionAttribute.Current(section);
        if (Stands(open)) return open;
        if (Stands(current)) return current;
        return BiomeSectionAttribute.Keys(section).Select(k => k.Key).FirstOrDefault(Stands) ?? current;
    }

    /// <summary>The section that is a set of boxes of this type; null if there is none.</summary>
    static FieldInfo SetSectionOf(Type numbers)
    {
        bool Holds(FieldInfo section) => BiomeSectionAttribute.Has(section) && BiomeSectionAttribute.Numbers(section) == numbers;
        return ConfigFields.Of(typeof(GameConfig)).FirstOrDefault(Holds);
    }
}
