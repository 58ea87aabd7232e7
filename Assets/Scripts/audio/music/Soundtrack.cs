namespace Tarnwel;

/// <summary>Plays the music.</summary>
public sealed partial class Soundtrack : Component;
