namespace Tarnwel;

/// <summary>A small hologram in the world that shows what to do.</summary>
public sealed partial class HintHolo : Component;
