namespace Tarnwel;

/// <summary>How a pilot gets out of a kind of walker and in again.</summary>
public abstract partial class WalkerCabin;
