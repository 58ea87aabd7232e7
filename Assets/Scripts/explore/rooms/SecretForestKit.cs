namespace Tarnwel;

/// <summary>The measures of the forest hideout, in pixels from the forest's middle.</summary>
public static class SecretForestKit
{
    /// <summary>Edges of the door, and roughly of the room inside: only its painted walls stop a walker.</summary>
    public const float DoorL = -34, DoorR = 35, InL = -60, InR = 142;

    /// <summary>Middle of the inner pictures.</summary>
    public const float InnerShift = 73;
}
