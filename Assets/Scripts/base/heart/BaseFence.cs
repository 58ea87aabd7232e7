namespace Tarnwel;

/// <summary>The fence along the base.</summary>
public sealed partial class BaseFence : Component;
