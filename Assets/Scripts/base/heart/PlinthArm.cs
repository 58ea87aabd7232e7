namespace Tarnwel;

/// <summary>An arm of the plinth that takes or gives energy.</summary>
public sealed partial class PlinthArm : Entity;
