namespace Tarnwel;

/// <summary>The dunes where the sand oracle sleeps.</summary>
public sealed partial class OracleDunes : Component;
