namespace Tarnwel;

/// <summary>Shows a drone's flame on the effect page.</summary>
public sealed partial class FlamePreview : Component;
