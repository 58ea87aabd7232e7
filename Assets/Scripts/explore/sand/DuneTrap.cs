namespace Tarnwel;

/// <summary>A dune that holds a pet.</summary>
public sealed partial class DuneTrap : Entity;
