namespace Tarnwel;

/// <summary>Every move in the menu plays the next note of a melody.</summary>
public static partial class MenuMelody;
