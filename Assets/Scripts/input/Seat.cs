namespace Tarnwel;

/// <summary>One of at most two players: their input, their hero, the colour of their glass.</summary>
public sealed partial class Seat
{
    /// <summary>Two players are in the game.</summary>
    [Unbuilt] public static bool Two => false;
}
