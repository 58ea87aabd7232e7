namespace Tarnwel;

/// <summary>Kills what is clicked.</summary>
public static partial class Killer;
