namespace Tarnwel;

/// <summary>The developers' editor of the sky palettes.</summary>
public sealed partial class SkyForge : Component;
