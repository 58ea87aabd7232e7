namespace Tarnwel;

/// <summary>Moves what is dragged.</summary>
public sealed partial class Mover : Component;
