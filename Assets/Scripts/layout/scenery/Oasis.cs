namespace Tarnwel;

/// <summary>A spring in the desert.</summary>
public sealed partial class Oasis : Entity;
