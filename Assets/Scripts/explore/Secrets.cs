namespace Tarnwel;

/// <summary>What all secret rooms share: their doors, who is inside, and how far the world outside is dimmed.</summary>
public static partial class Secrets
{
    /// <summary>A room whose door opens on the street; the base's fence leaves a gap for it.</summary>
    public interface IDoor
    {
        float DoorX0 { get; }
        float DoorX1 { get; }

        /// <summary>At most 1, so that the door lies behind the fence.</summary>
        int DoorOrder { get; }
    }

    /// <summary>The rooms draw in this band of orders, above everything on the street.</summary>
    public const int ORDER_INTERIOR = 7700, ORDER_FRONT = 7709, ORDER_DARK_LOW = 7738, ORDER_FLOOR = 7739;

    [Party] public static readonly List<IDoor> Doors = [];

    /// <summary>The door hasn't been destroyed.</summary>
    public static bool DoorLive(IDoor d) => d.Lives();

    public static bool HeroInside => SeatInside(0);
    [Unbuilt] public static bool SeatInside(int seat) => false;

    /// <summary>0 outside, 1 fully in.</summary>
    [Unbuilt] public static float SeatEnter(int seat) => 0;

    /// <summary>The bounds of the room that holds the seat.</summary>
    [Unbuilt]
    public static bool SeatRoom(int seat, out float lo, out float hi)
    {
        lo = hi = 0;
        return false;
    }
}
