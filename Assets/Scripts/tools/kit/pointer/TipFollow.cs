namespace Tarnwel;

/// <summary>Keeps a tip beside the pointer.</summary>
public sealed partial class TipFollow : Component;
