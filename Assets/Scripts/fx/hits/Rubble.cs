namespace Tarnwel;

/// <summary>Pieces of a picture that fly off and come to rest.</summary>
public sealed partial class Rubble : Component;
