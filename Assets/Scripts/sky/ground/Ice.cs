namespace Tarnwel;

/// <summary>How walkers and robots slip on ice.</summary>
public static class Ice;
