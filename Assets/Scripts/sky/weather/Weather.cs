namespace Tarnwel;

/// <summary>What weather each sol brings, and how strong it is now.</summary>
public sealed partial class Weather : Component;
