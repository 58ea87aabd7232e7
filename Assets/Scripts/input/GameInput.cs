namespace Tarnwel;

/// <summary>What the players press, by seat, whatever device it comes from.</summary>
public static partial class GameInput
{
    /// <summary>Input comes from the network or a tape, not from the devices.</summary>
    [Unbuilt] public static bool Feeding => false;
    [Unbuilt] public static bool FedPause => false;

    /// <summary>After a hold on input has gone.</summary>
    [Unbuilt] public static void Unblocked() { }
}
