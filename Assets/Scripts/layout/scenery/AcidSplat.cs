namespace Tarnwel;

/// <summary>A splash of acid.</summary>
public sealed partial class AcidSplat : Entity;
