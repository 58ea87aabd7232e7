namespace Tarnwel;

/// <summary>The eye in the rock at the end of the wastes.</summary>
public partial class RiftBoss : Entity, ISiegeTarget;
