namespace Tarnwel;

/// <summary>A long run that counts what piles up.</summary>
public sealed partial class Soak : Component;
