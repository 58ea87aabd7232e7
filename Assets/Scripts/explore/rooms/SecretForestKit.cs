namespace Tarnwel;

/// <summary>The measures of the forest hideout.</summary>
public static partial class SecretForestKit
{
    public const float Offset = 0;
    public const float DoorL = -34, DoorR = 35;
}
