namespace Tarnwel;

/// <summary>The planner's rules in words, with the developers' marks.</summary>
public static partial class LayoutRules
{
    public readonly record struct Rule(string Id, string Group, string Text);

    /// <summary>The marks that a developer can set on a rule. A mark's number is its place here.</summary>
    public static readonly string[] MarkNames = ["ok", "no", "like", "dislike"];

    public static IReadOnlyList<Rule> All => LayoutRulesData.ALL;

    /// <summary>Words that the rules use, with what they mean.</summary>
    public static IReadOnlyList<(string term, string meaning)> Terms => LayoutRulesData.TERMS;

    /// <summary>Whether a rule carries mark number m.</summary>
    public static bool Has(string id, int m) => Marks.TryGetValue(id, out var entry) && entry[m];

    /// <summary>Flips mark number m of a rule and saves it; returns whether it is set now.</summary>
    public static bool Toggle(string id, int m)
    {
        bool set = !Has(id, m);
        Refresh();
        if (!Marks.TryGetValue(id, out var entry)) Marks[id] = entry = new() { id = id };
        entry[m] = set;
        Save();
        return set;
    }
}
