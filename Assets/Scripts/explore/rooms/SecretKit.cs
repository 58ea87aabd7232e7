namespace Tarnwel;

/// <summary>The measures of the cabin.</summary>
public static partial class SecretKit
{
    /// <summary>From the derelict's middle to the cabin's.</summary>
    public const float OffsetX = -550;
    public const float DoorL = 26, DoorR = 89;
}
