namespace Tarnwel;

/// <summary>The colossus itself: its gait, its lift and its riders.</summary>
public sealed partial class ColossusRig : Component;
