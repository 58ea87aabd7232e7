namespace Tarnwel;

/// <summary>The titan's body, its legs and its weapons.</summary>
public sealed partial class TitanRig : Component;
