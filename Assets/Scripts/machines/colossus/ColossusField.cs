namespace Tarnwel;

/// <summary>The colossus in the world and the players in it.</summary>
public sealed partial class ColossusField : Component;
