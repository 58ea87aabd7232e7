namespace Tarnwel;

/// <summary>Grips the landed rocket and looks for blight.</summary>
public sealed partial class PadStation;
