namespace Tarnwel;

/// <summary>Turns a group's arrow as the group folds.</summary>
public sealed partial class ArrowSpin : Component;
