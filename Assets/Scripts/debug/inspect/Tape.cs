namespace Tarnwel;

/// <summary>Measures between two points.</summary>
public sealed partial class Tape : Component;
