namespace Tarnwel;

/// <summary>The page where units are put together and their joints are moved.</summary>
public sealed partial class UnitForge;
