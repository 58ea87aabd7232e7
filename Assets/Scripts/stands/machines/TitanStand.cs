namespace Tarnwel;

/// <summary>The test stand for the titan.</summary>
public sealed partial class TitanStand : Component;
