namespace Tarnwel;

/// <summary>Two little robots that show which player waits for the other.</summary>
public static class WaitSign;
