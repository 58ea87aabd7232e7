namespace Tarnwel;

/// <summary>The colossus as a player's body.</summary>
public sealed partial class ColossusPilot : PlayerBody;
