namespace Tarnwel;

/// <summary>
/// The measures of the hangar, in pixels from the middle of the headquarters. The art tool paints its pictures to them.
/// </summary>
public static class SecretHangarKit
{
    /// <summary>Middle of the hangar's pictures.</summary>
    public const float InnerShift = 52;

    /// <summary>Edges of the door, and of the hall inside.</summary>
    public const float DoorL = -36, DoorR = 35, InL = -253, InR = 357;

    /// <summary>Pixels beyond the room's bounds at which its walls stand.</summary>
    public const float WallPast = 8;

    /// <summary>Height of the lamps, and pixels by which the floor's edge hangs below the ground.</summary>
    public const float LampH = 70, FloorH = 3;

    /// <summary>The bays, from left to right.</summary>
    public static readonly float[] Slots = [-191, -87, 87, 191, 295];

    /// <summary>
    /// Indices in Slots, in the order in which the bays fill: the first is for the walker of the first visited biome. The bays by
    /// the door come first.
    /// </summary>
    public static readonly int[] Order = [1, 2, 0, 3, 4];
}
