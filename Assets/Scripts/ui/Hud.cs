namespace Tarnwel;

/// <summary>What is written over the game.</summary>
public sealed partial class Hud : Component;
