namespace Tarnwel;

/// <summary>What the great eye spits.</summary>
public partial class RiftSpit : Component;
