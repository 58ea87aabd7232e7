using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>Unfolds what hides a value on a page, be it the value's own page or another one that shows it too.</summary>
    void FoldReveal(int section, FieldInfo f)
    {
        if (section < 0 || section >= sections.Length || f == null) return;
        var host = sections[section].Field;
        var part = PartOf(host, f.DeclaringType);
        string mirrored = null;
        if (part == null)
            foreach (var mirror in f.GetCustomAttributes<MirrorAttribute>())
                foreach (var (member, _) in Family(host))
                    if (member.Name == mirror.Section) (part, mirrored) = (member, mirror.Group);
        if (part == null) return;

        RefreshFolded();
        string nest = NestTitle(part);
        bool opened = nest != null && Folded.Remove(FoldKey(host.Name, nest, sub: null));
        var (top, sub) = HeadsOf(part, nest, f, mirrored);
        opened |= Folded.Remove(FoldKey(host.Name, top, sub: null));
        opened |= sub != null && Folded.Remove(FoldKey(host.Name, top, sub));
        if (opened) SaveFolded();
    }

    /// <summary>The headings above a value's row: on its own page, or in the group that it joins on another.</summary>
    /// <param name="nest">Heading of a section that is shown inside another's page; null for a section with its own.</param>
    /// <param name="mirrored">The group that the value joins; null on its own page.</param>
    static (string Top, string Sub) HeadsOf(FieldInfo part, string nest, FieldInfo f, string mirrored)
    {
        var rows = BiomeSectionAttribute.Numbers(part);
        string top = nest, sub = null;
        // Only the first field of a group names its heading, which then holds for the fields after it.
        foreach (var field in ConfigFields.Of(rows))
        {
            var group = GroupAttribute.Of(field);
            if (group != null && nest != null) sub = NestedGroups(rows)[group].Title;
            else if (group is { Level: 1 }) (top, sub) = (group.Title, null);
            else if (group != null) (top, sub) = (string.IsNullOrEmpty(group.Parent) ? top : group.Parent, group.Title);
            if (mirrored == null ? field == f : group != null && MirrorName(group) == mirrored) return (top, sub);
        }
        return nest == null ? (mirrored, null) : (nest, mirrored);
    }
}
