namespace Tarnwel;

/// <summary>The titan as a player's body.</summary>
public sealed partial class TitanPilot : PlayerBody;
