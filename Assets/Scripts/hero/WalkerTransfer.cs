namespace Tarnwel;

/// <summary>Where two walkers stand for their pilot to change over.</summary>
public static partial class WalkerTransfer;
