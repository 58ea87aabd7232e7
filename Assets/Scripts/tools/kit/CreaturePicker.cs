namespace Tarnwel;

/// <summary>Chooses creatures, by biome, whole or part by part.</summary>
public static partial class CreaturePicker;
