namespace Tarnwel;

/// <summary>The game as players get it, without the developers' tools.</summary>
public static partial class ReleaseMode
{
    [Unbuilt] public static bool On => false;

    /// <summary>The pause menu is the players' one.</summary>
    [Unbuilt] public static bool MenuOn => true;

    /// <summary>Easy, normal or hard: 0 to 2. Over the network the host decides.</summary>
    [Unbuilt] public static int Difficulty { get => 1; set { } }

    /// <summary>Launch keys make this run a developer's.</summary>
    [Unbuilt] public static bool HasKeys() => false;
    [Unbuilt] public static void Boot() { }
    [Unbuilt] public static void Toggle() { }
    [Unbuilt] public static void Sync() { }
}
