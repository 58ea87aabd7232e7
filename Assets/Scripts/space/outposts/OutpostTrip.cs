namespace Tarnwel;

/// <summary>One seat's journey through a portal.</summary>
public sealed partial class OutpostTrip : Component
{
    /// <summary>A hero has stepped into the open portal.</summary>
    [Unbuilt] public static void Begin(Outpost op, Protagonist hero) { }

    /// <summary>The seat's walker is under the ground: nobody sees or hits it.</summary>
    [Unbuilt] public static bool SeatAway(int seat) => false;
}
