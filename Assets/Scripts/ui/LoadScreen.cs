namespace Tarnwel;

/// <summary>The veil over the screen while a world loads, saves or changes.</summary>
public sealed partial class LoadScreen : Component;
