namespace Tarnwel;

/// <summary>The smoke that deaths leave.</summary>
public static partial class DemiseSmoke;
