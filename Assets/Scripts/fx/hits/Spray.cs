namespace Tarnwel;

/// <summary>Water poured out in an arc.</summary>
public sealed partial class Spray : Component;
