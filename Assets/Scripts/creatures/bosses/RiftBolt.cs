namespace Tarnwel;

/// <summary>A bolt from the rift.</summary>
public partial class RiftBolt : Component;
