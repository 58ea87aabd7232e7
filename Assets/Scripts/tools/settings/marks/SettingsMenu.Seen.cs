using System.Reflection;

namespace Tarnwel;

// Which values developers have already noticed. What is added to the configuration later shows as new.
public sealed partial class SettingsMenu
{
    [Lasting(Because.SETTING)] static HashSet<string> paramSeen;

    public static string SeenPath => MarkPath("param_seen.json");

    /// <summary>
    /// The seen values' keys. The first call reads them from the file. If there is none or it is damaged, all values of today
    /// count as seen, and a new file says so.
    /// </summary>
    public static HashSet<string> Seen
    {
        get
        {
            if (paramSeen != null) return paramSeen;
            const string COMPLAINT = "Увиденные параметры не прочитались: ";
            paramSeen = [];
            bool kept = SeenPath != null && File.Exists(SeenPath);
            if (kept && FavFile.TryRead(SeenPath, COMPLAINT, paramSeen, GameConfig.RenamedParamKey)) return paramSeen;
            // Without a list everything counts as seen: a new user shouldn't find two thousand values marked as new.
            paramSeen.UnionWith(AllParamKeys());
            SaveSeen();
            return paramSeen;
        }
    }

    static void SaveSeen() =>
        FavFile.Write(SeenPath, "Увиденные параметры не записались: ", Seen, GameConfig.RenamedParamKey);

    static IEnumerable<string> AllParamKeys() =>
        from type in typeof(SettingsMenu).Assembly.GetTypes()
        from field in ConfigFields.Marked<ParamAttribute>(type)
        select FavKey(field.Field);

    /// <summary>Whether nobody has looked at a setting yet. Always false without a project folder.</summary>
    public static bool IsNew(FieldInfo f) => GameConfig.Project != null && !Seen.Contains(FavKey(f));

    /// <summary>Returns those of some fields that are new and pass a condition.</summary>
    public static IEnumerable<FieldInfo> NewOf(IEnumerable<FieldInfo> fields, Func<FieldInfo, bool> pick) =>
        fields.Where(f => f.Has<ParamAttribute>() && pick(f) && IsNew(f));

    /// <summary>Returns the new values on a page, with those of its nested sections.</summary>
    public static IEnumerable<FieldInfo> NewInSection(FieldInfo section)
    {
        if (GameConfig.Project == null || section == null) yield break;
        foreach (var (part, _) in Family(section))
            foreach (var (field, _) in ConfigFields.Marked<ParamAttribute>(BiomeSectionAttribute.Numbers(part)))
                if (IsNew(field)) yield return field;
    }

    public static bool SectionHasNew(FieldInfo section) => Has(NewInSection(section));

    static bool Has(IEnumerable<FieldInfo> fields) => fields.Any();

    /// <summary>Marks values as seen; returns whether any of them was new. SeenChanged saves that.</summary>
    static bool MarkSeen(IEnumerable<FieldInfo> fields)
    {
        bool any = false;
        foreach (var field in fields) any |= Seen.Add(FavKey(field));
        return any;
    }
}
