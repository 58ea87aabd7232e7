namespace Tarnwel;

/// <summary>The list of games played.</summary>
public sealed partial class StatsWindow : Component;
