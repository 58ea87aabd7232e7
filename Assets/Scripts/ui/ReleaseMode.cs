namespace Tarnwel;

/// <summary>The game as players get it, without the developers' tools.</summary>
public static partial class ReleaseMode
{
    [Unbuilt] public static bool On => false;
}
