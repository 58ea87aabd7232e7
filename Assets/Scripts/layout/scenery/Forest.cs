namespace Tarnwel;

/// <summary>The dead forest.</summary>
public sealed partial class Forest : Component;
