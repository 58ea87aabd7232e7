namespace Tarnwel;

/// <summary>Stretches of the world that each have a sound of their own.</summary>
public static partial class BackgroundSounds;
