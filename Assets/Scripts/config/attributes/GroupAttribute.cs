using System.Reflection;

namespace Tarnwel;

/// <summary>Starts a group of rows in the settings editor. It ends before the next field with this mark.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GroupAttribute : Attribute
{
    public const string MAIN = "Основное";

    /// <summary>The group that starts at each field; null at fields that start none.</summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<FieldInfo, GroupAttribute> laid = [];

    /// <summary>The sections whose fields are in <see cref="laid"/>.</summary>
    [Lasting(Because.CACHE)]
    static readonly HashSet<Type> laidTypes = [];

    public string Title { get; }

    /// <summary>
    /// Name of a public method of the section, without parameters; any other text is ignored. The text or
    /// <see cref="NightStrip"/> that it returns is shown under the heading, and asked for again after every edit.
    /// </summary>
    public string Note { get; }

    /// <summary>Level of the heading: 1, or 2 for one below another.</summary>
    public int Level { get; }

    /// <summary>For level 2: title of the heading of level 1 that it stands under. Null means the latest one.</summary>
    public string Parent { get; }

    /// <summary>
    /// True for an undeclared group: of the rows above the first heading, or of those between a heading and its first subgroup.
    /// </summary>
    public bool Main { get; private init; }

    public GroupAttribute(string title, string note = null, int level = 1, string parent = null)
    {
        Title = title;
        Note = note;
        Level = level < 2 ? 1 : 2;
        Parent = parent;
    }

    /// <summary>
    /// Returns the group that starts at a field, or null. For a heading with subgroups that is the undeclared first subgroup,
    /// whose Parent is the heading.
    /// </summary>
    public static GroupAttribute Of(FieldInfo f)
    {
        if (laidTypes.Add(f.DeclaringType)) Lay(f.DeclaringType);
        return laid[f];
    }

    /// <summary>Returns the group renamed and one level down, for a section shown on another section's page.</summary>
    public GroupAttribute Nested(string title) => new(title, Note, level: 2) { Main = Main };

    static void Lay(Type type)
    {
        var fields = ConfigFields.Of(type);
        var groups = Array.ConvertAll(fields, f => f.GetCustomAttribute<GroupAttribute>());

        // The music's few rows stand on a board of their own, without headings.
        int first = Array.FindIndex(fields, f => f.Has<ParamAttribute>());
        if (first >= 0 && type != typeof(GameConfig.MusicCfg)) groups[first] ??= new GroupAttribute(MAIN) { Main = true };

        for (int i = 0; i < fields.Length; i++)
            laid[fields[i]] = HeadsSubgroup(groups, i) ? MainUnder(groups[i]) : groups[i];
    }

    /// <summary>Whether rows stand between a heading and its first subheading; they need a subgroup of their own.</summary>
    static bool HeadsSubgroup(GroupAttribute[] groups, int i)
    {
        if (groups[i] is not { Level: 1, Main: false } group) return false;
        var next = Array.Find(groups[(i + 1)..], g => g != null);
        return next is { Level: 2 } && (string.IsNullOrEmpty(next.Parent) || next.Parent == group.Title);
    }

    static GroupAttribute MainUnder(GroupAttribute group) => new(MAIN, group.Note, level: 2, group.Title) { Main = true };
}
