namespace Tarnwel;

/// <summary>How ruined a building is; repairmen mend it.</summary>
public sealed partial class Decay;
