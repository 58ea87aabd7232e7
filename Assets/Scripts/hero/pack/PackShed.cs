namespace Tarnwel;

/// <summary>An old backpack that falls off.</summary>
public sealed partial class PackShed : Component;
