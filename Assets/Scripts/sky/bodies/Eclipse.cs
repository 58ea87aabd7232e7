namespace Tarnwel;

/// <summary>A broken planet that crosses the sun by day around a blood night.</summary>
public sealed partial class Eclipse : Component;
