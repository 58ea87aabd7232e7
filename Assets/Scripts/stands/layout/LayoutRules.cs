namespace Tarnwel;

/// <summary>The planner's rules in words, with the developers' marks.</summary>
public static partial class LayoutRules
{
    public readonly record struct Rule(string Id, string Group, string Text);

    public static readonly string[] MarkNames = ["ok", "no", "like", "dislike"];

    [Unbuilt] public static IReadOnlyList<Rule> All => [];

    /// <summary>The planner's own words.</summary>
    [Unbuilt] public static IReadOnlyList<(string term, string meaning)> Terms => [];

    /// <summary>The rule carries mark m.</summary>
    [Unbuilt] public static bool Has(string id, int m) => false;

    /// <summary>Flips mark m, saves it, and answers what it is now.</summary>
    [Unbuilt] public static bool Toggle(string id, int m) => false;
}
