namespace Tarnwel;

/// <summary>Plays the game by itself.</summary>
public sealed partial class Bot : Component;
