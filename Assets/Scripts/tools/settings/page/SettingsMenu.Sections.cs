using System.Reflection;

namespace Tarnwel;

// Which section is shown where.
public sealed partial class SettingsMenu
{
    [Lasting(Because.CACHE)] static readonly Dictionary<FieldInfo, (FieldInfo Field, SectionAttribute Mark)[]> nestedIn = [];
    [Lasting(Because.CACHE)] static readonly Dictionary<Type, Dictionary<GroupAttribute, GroupAttribute>> nestedGroups = [];

    /// <summary>
    /// The sections shown on a section's page, below its own values. The music isn't among them: it has a board.
    /// </summary>
    static (FieldInfo Field, SectionAttribute Mark)[] NestedIn(FieldInfo host)
    {
        if (!nestedIn.TryGetValue(host, out var nested))
            nestedIn[host] = nested = [.. AllSections.Where(s => s.Mark.Inside == host.Name && !OwnBoard(s.Field))];
        return nested;
    }

    /// <summary>A section and those on its page.</summary>
    static IEnumerable<(FieldInfo Field, SectionAttribute Mark)> Family(FieldInfo host) =>
        NestedIn(host).Prepend((host, host.GetCustomAttribute<SectionAttribute>()));

    /// <summary>The section on whose page this one is shown: often itself.</summary>
    static FieldInfo HostOf(FieldInfo section)
    {
        while (section.GetCustomAttribute<SectionAttribute>() is { Inside: { Length: > 0 } inside })
        {
            if (typeof(GameConfig).GetField(inside) is not { } host) break;
            section = host;
        }

        return section;
    }

    /// <summary>A nested section's heading; null for a section with a page of its own.</summary>
    static string NestTitle(FieldInfo section) =>
        section.GetCustomAttribute<SectionAttribute>() is { Inside: { Length: > 0 } } mark ? mark.Title : null;

    /// <summary>The headings that a nested section shows in place of its groups: all are one level down.</summary>
    static Dictionary<GroupAttribute, GroupAttribute> NestedGroups(Type rows)
    {
        if (nestedGroups.TryGetValue(rows, out var known)) return known;
        Dictionary<GroupAttribute, GroupAttribute> groups = [];
        string above = null;
        foreach (var group in ConfigFields.Of(rows).Select(GroupAttribute.Of).Where(g => g != null))
        {
            if (group.Level == 1) above = group.Title;
            else if (!string.IsNullOrEmpty(group.Parent)) above = group.Parent;
            bool alone = group.Level == 1 || above == null;
            groups[group] = group.Nested(alone ? group.Title : group.Main ? above : $"{above} · {group.Title}");
        }
        return nestedGroups[rows] = groups;
    }

    /// <summary>
    /// Returns the name that [Mirror], and the links to mirrored rows, use for a group: its title. For rows that stand directly
    /// below a heading with subgroups, it is that heading's title.
    /// </summary>
    static string MirrorName(GroupAttribute group) => group.Main ? group.Parent ?? group.Title : group.Title;

    /// <summary>The group that a value stands in, by its MirrorName.</summary>
    static string GroupOf(FieldInfo f)
    {
        GroupAttribute last = null;
        foreach (var field in ConfigFields.Of(f.DeclaringType))
        {
            last = GroupAttribute.Of(field) ?? last;
            if (field == f) break;
        }
        return last == null ? null : MirrorName(last);
    }

    /// <summary>The displayed path of a group below a nested section's heading or a page's title.</summary>
    static string Within(string nest, string group) =>
        nest == null ? group : string.IsNullOrEmpty(group) ? nest : $"{nest} → {group}";

    /// <summary>
    /// Whether some value of the section isn't the built-in one. Where each biome or kind of walker has values of its own, only
    /// the shown ones count.
    /// </summary>
    bool PartChanged(FieldInfo section)
    {
        object values = Shown(section, GameConfig.I), defs = Shown(section, Defaults);
        foreach (var (field, _) in ConfigFields.Marked<ParamAttribute>(BiomeSectionAttribute.Numbers(section)))
            if (!SameValue(field, field.GetValue(values), field.GetValue(defs))) return true;
        return false;
    }

    static bool SameValue(FieldInfo field, object a, object b)
    {
        if (Ladder.Is(field)) return Ladder.Same((float[])a, (float[])b);
        return CreatureList.Is(field) ? CreatureList.Same((float[])a, (float[])b) : Maths.Near((float)a, (float)b);
    }
}
