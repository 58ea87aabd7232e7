namespace Tarnwel;

/// <summary>What a kind of walker is drawn from, and where its parts are.</summary>
public sealed partial class WalkerSheet;
