namespace Tarnwel;

/// <summary>The measures of the secret cabin in the derelict, in pixels, and the pace of its gate.</summary>
public static class SecretKit
{
    /// <summary>Frames of the gate.</summary>
    public const int Frames = 24;

    /// <summary>Width of the cabin's pictures.</summary>
    public const float Width = 340;

    /// <summary>Place of the cabin's middle, from the derelict's middle and the ground.</summary>
    public const float OffsetX = -550, OffsetY = -2;

    /// <summary>
    /// Edges of the door, and roughly of the room inside, from the cabin's middle. A walker isn't stopped there, but by the
    /// painted walls.
    /// </summary>
    public const float DoorL = 26, DoorR = 89, InL = -82, InR = 120;

    /// <summary>Seconds for which each frame of the gate is held: it sticks halfway.</summary>
    public static readonly float[] Hold =
        [.. Enumerable.Range(0, Frames).Select(static f => f is >= 10 and <= 12 ? 0.1f : 0.06f)];

    /// <summary>The frames in which the gate grinds on its rail.</summary>
    public static readonly bool[] Scrape =
        [.. Enumerable.Range(0, Frames).Select(static f => f is 2 or 4 or 6 or (>= 8 and <= 13) or 15 or 17 or 19 or 21)];
}
