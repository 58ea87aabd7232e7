using System.Reflection;

namespace Tarnwel;

// The entries that the search looks through. Once the window is open, one page of them is gathered per frame.
public sealed partial class SettingsMenu
{
    /// <summary>A value's row, or a sound of the sound designer, which has no field.</summary>
    sealed class Entry
    {
        /// <summary>The page, and the place among that page's entries.</summary>
        public int Section, Order;

        /// <summary>
        /// Title and Hint as they are shown; TitleKey and RestKey are these two as they are searched (<see cref="Norm"/>).
        /// </summary>
        public string Title, Hint, TitleKey, RestKey;

        /// <summary>Tab and group on the page.</summary>
        public string Path;

        /// <summary>The row's name on the page.</summary>
        public string Name;

        public FieldInfo Field;
        public ParamAttribute Param;

        /// <summary>The section that holds the value, and its title when it is shown inside another's page.</summary>
        public FieldInfo Home;
        public string Nest;
    }

    readonly List<Entry> catalog = [];

    /// <summary>Number of pages whose entries are in the catalog; the sounds come last, as one more page.</summary>
    int gathered;

    bool Gathered => gathered > sections.Length;

    /// <summary>Returns all entries. If somebody searches before they are gathered, the rest follows at once.</summary>
    List<Entry> Catalog()
    {
        while (!Gathered) Gather();
        return catalog;
    }

    void Gather()
    {
        int page = gathered++, order = 0;
        if (page == sections.Length)
        {
            AddSounds();
            return;
        }
        foreach (var (part, _) in Family(sections[page].Field))
            foreach (var entry in EntriesOf(part))
            {
                (entry.Section, entry.Order) = (page, ++order);
                catalog.Add(entry);
            }
    }

    static IEnumerable<Entry> EntriesOf(FieldInfo part)
    {
        var type = BiomeSectionAttribute.Numbers(part);
        bool tabs = type == typeof(GameConfig.EnemyCfg) || BiomeAttribute.Keys(type).Any();
        string group = "", parent = null;
        foreach (var (field, param) in ConfigFields.Marked<ParamAttribute>(type))
        {
            if (GroupAttribute.Of(field) is { } starts)
            {
                // A group below the first level that names no parent stands under the same one as the group before it.
                parent = starts.Level == 1 ? null : string.IsNullOrEmpty(starts.Parent) ? parent : starts.Parent;
                group = parent == null ? starts.Title : parent + " · " + starts.Title;
            }
            yield return new()
            {
                Title = param.Title, Hint = param.Hint ?? "", TitleKey = Norm(param.Title), RestKey = Norm(param.Hint),
                Path = TabPath(type, field, group, tabs), Name = field.Name,
                Field = field, Param = param, Home = part, Nest = NestTitle(part),
            };
        }
    }

    void AddSounds()
    {
        if (sounds == null) return;
        int order = 0;
        foreach (var (id, title, where, group) in sounds.SearchRows)
            catalog.Add(new()
            {
                Section = SoundsPage, Order = ++order,
                Title = title, Hint = where ?? "", TitleKey = Norm(title), RestKey = Norm(where), Path = group, Name = id,
            });
    }

    /// <summary>Returns where a value stands on its page: the tab, if the page has tabs, and the group.</summary>
    static string TabPath(Type section, FieldInfo f, string group, bool tabs)
    {
        if (TabAttribute.Of(f) is { } tab) return Joined(tab, group);
        if (f.GetCustomAttribute<BiomeAttribute>() is { } biome) return Biomes.ByKey(biome.Key)?.Title ?? biome.Key;
        if (section == typeof(GameConfig.EnemyCfg) && IsUnitParam(f))
            return "Индивидуальные · " + f.GetCustomAttribute<UnitAttribute>()?.Creature;
        if (section == typeof(GameConfig.LayoutCfg)) return Joined("Числа", group);
        return tabs ? Joined("Общие", group) : group;
    }

    static string Joined(string first, string rest) => string.IsNullOrEmpty(rest) ? first : first + " · " + rest;
}
