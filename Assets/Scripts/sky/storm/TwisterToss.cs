namespace Tarnwel;

/// <summary>How a twister lifts a walker or a robot for a moment.</summary>
public partial struct TwisterToss;
