namespace Tarnwel;

/// <summary>Shows how the planner has laid a world out.</summary>
public sealed partial class LayoutScreen : Component;
