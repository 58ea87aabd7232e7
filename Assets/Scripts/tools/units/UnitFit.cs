namespace Tarnwel;

/// <summary>The fit book: where the parts of every unit sit on each other.</summary>
public static partial class UnitFit;
