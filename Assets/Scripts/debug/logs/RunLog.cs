namespace Tarnwel;

/// <summary>The log of a run, and of the party that is played in it.</summary>
public static partial class RunLog;
