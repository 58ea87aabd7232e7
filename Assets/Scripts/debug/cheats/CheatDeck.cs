namespace Tarnwel;

/// <summary>What the row of developer buttons holds.</summary>
public static partial class CheatDeck;
