namespace Tarnwel;

/// <summary>All bodies as big as a titan.</summary>
public static class TitanBody;
