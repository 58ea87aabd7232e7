namespace Tarnwel;

/// <summary>The page where effects are tuned.</summary>
public sealed partial class EffectForge;
