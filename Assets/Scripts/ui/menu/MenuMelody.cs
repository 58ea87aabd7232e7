namespace Tarnwel;

/// <summary>Every move in the menu plays the next note of a melody.</summary>
public static partial class MenuMelody
{
    [Unbuilt] public static void Next() { }

    /// <summary>Plays the chosen melody, or stops it.</summary>
    [Unbuilt] public static void Preview() { }
}
