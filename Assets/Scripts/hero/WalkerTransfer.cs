namespace Tarnwel;

/// <summary>Where two walkers stand for their pilot to change over.</summary>
public static partial class WalkerTransfer
{
    /// <summary>Face to face.</summary>
    [Unbuilt] public static float Spot(WalkerKind mine, WalkerKind other, float otherX, int otherFace) => 0;
    [Unbuilt] public static float Behind(WalkerKind mine, WalkerKind other, float otherX, int otherFace) => 0;
}
