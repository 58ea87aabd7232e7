namespace Tarnwel;

/// <summary>The planner's rules in words, with the developers' marks.</summary>
public static partial class LayoutRules;
