namespace Tarnwel;

/// <summary>A den that creatures come from.</summary>
public partial class Cave : Entity, ISiegeTarget;
