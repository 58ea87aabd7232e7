namespace Tarnwel;

/// <summary>The rocket as it flies.</summary>
public sealed partial class RocketBody;
