namespace Tarnwel;

/// <summary>Shows how legs keep step with the ground.</summary>
public sealed partial class GaitStand : Component;
