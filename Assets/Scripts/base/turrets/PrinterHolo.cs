namespace Tarnwel;

/// <summary>The hologram over a turret's printer.</summary>
public static partial class PrinterHolo;
