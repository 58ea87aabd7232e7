namespace Tarnwel;

/// <summary>Plays the game's sounds.</summary>
public sealed partial class Sfx : Component;
