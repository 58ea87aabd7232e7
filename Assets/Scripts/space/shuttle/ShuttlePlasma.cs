namespace Tarnwel;

/// <summary>The glow around a pod that enters the air.</summary>
public sealed partial class ShuttlePlasma;
