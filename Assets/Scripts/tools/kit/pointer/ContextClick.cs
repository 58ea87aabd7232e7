namespace Tarnwel;

/// <summary>A right click that opens a menu.</summary>
public sealed partial class ContextClick : Component;
