namespace Tarnwel;

/// <summary>The colossus in the world and the players in it.</summary>
public sealed partial class ColossusField : Component
{
    [Unbuilt] public static ColossusField I => null;

    /// <summary>This player sits in it.</summary>
    [Unbuilt] public static bool SeatIn(int seat) => false;
    public ColossusPilot body;
}
