namespace Tarnwel;

/// <summary>Lets two copies of the game play one party over the network, tick by tick.</summary>
public static partial class Lockstep;
