namespace Tarnwel;

/// <summary>The test stand for backpacks.</summary>
public sealed partial class PackStand : Component;
