namespace Tarnwel;

// The colossus has a yard at the left end of the map.
public sealed partial class World
{
    public static float YARD_ROOM;

    public static float YardRoomOf(int side) => side < 0 ? YARD_ROOM : 0;
    [Unbuilt] public static void ApplyYardRoom() { }

    /// <summary>Not a number without a yard.</summary>
    public float YardX => ColossusYard.Lives() ? ColossusYard.Position.X : float.NaN;
}
