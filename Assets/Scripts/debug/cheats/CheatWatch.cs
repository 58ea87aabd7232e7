namespace Tarnwel;

/// <summary>Repaints a button when its switch is flipped elsewhere.</summary>
public sealed partial class CheatWatch : Component;
