namespace Tarnwel;

/// <summary>Tells where in its rectangle the pointer is held.</summary>
public sealed partial class ColorPad : Component;
