namespace Tarnwel;

/// <summary>A swatch that opens a palette.</summary>
public sealed partial class ColorField : Component;
