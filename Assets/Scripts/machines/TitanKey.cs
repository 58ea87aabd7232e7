namespace Tarnwel;

/// <summary>The code that opens the titan's shaft: four signs out of sixteen.</summary>
public static partial class TitanKey
{
    [Party] public static int[] Code;

    /// <summary>A player has seen it.</summary>
    [Party] public static bool Found;

    /// <summary>Takes a saved code, or rolls a new one.</summary>
    [Unbuilt] public static void Begin(int[] saved, bool found) { }
}
