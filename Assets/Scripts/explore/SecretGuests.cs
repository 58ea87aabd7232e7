namespace Tarnwel;

/// <summary>Who is inside one secret room.</summary>
public sealed partial class SecretGuests
{
    /// <summary>Puts a thing and all its children on a layer.</summary>
    [Unbuilt] public static void Layer(SceneObject root, int layer) { }

    /// <summary>The layer that only the seat inside sees; the shared one when both or neither are inside.</summary>
    [Unbuilt] public static int PrivateLayer(bool first, bool second, int shared) => shared;
}
