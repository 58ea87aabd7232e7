namespace Tarnwel;

/// <summary>Who is inside one secret room.</summary>
public sealed partial class SecretGuests
{
    /// <summary>The room's door and walls, once it is Placed.</summary>
    public float DoorX, Lo, Hi;
    public bool Placed;

    /// <summary>How far the room's gate is open, 0 to 1.</summary>
    public float Gate = 1;

    /// <summary>A pet stands at the door.</summary>
    [Unbuilt] public void Knock() { }

    /// <summary>The room that the seat's hero is in.</summary>
    [Unbuilt] public static SecretGuests Where(int seat) => null;

    /// <summary>The seat sees the room, and on which layer.</summary>
    [Unbuilt] public bool Seen(int seat) => false;
    [Unbuilt] public int LayerOf(int seat) => 0;

    /// <summary>The order of the heroes inside.</summary>
    [Unbuilt] public int HeroOrder => 0;

    /// <summary>Puts a thing and all its children on a layer.</summary>
    [Unbuilt] public static void Layer(SceneObject root, int layer) { }

    /// <summary>The layer that only the seat inside sees; the shared one when both or neither are inside.</summary>
    [Unbuilt] public static int PrivateLayer(bool first, bool second, int shared) => shared;
}
