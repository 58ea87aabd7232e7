namespace Tarnwel;

/// <summary>A wreck of an old ship with a cabin inside.</summary>
public sealed partial class Derelict : Component;
