namespace Tarnwel;

/// <summary>
/// The layout of the plasma shell's file, and its colours. The file holds planes of bytes, rows from the top: the brightness of
/// each frame, then each pixel's way from the shell's nose, then 1 for each pixel of the pod. The way is the height above the
/// lower edge, plus 0.3 for each pixel to the side. tools/art writes the file.
/// </summary>
public static class ShuttlePlasmaData
{
    public const int Frames = 16, Fps = 20;

    /// <summary>Width and height of a frame in pixels.</summary>
    public const int W = 72, H = 274;

    /// <summary>Pixels that the picture hangs below the pod's foot.</summary>
    public const int Below = 10;

    /// <summary>Embers fly only from this row and those below it.</summary>
    public const int Shoulder = 228;

    /// <summary>The brightness that a byte of 255 means.</summary>
    public const float TMax = 1.2f;

    /// <summary>Pixels of the way from the nose that a byte counts as one.</summary>
    public const float PStep = 1.2f;

    /// <summary>The longest way from the nose in pixels.</summary>
    public const float PMax = 284.975f;

    /// <summary>Pixels over which the flames' edge is soft, where they spread over the pod and where they go out.</summary>
    public const float GrowSoft = 12;

    /// <summary>Highest opacity of the flames in front of the pod.</summary>
    public const float CoatA = 0.72f;

    /// <summary>The least brightness of each band, from the hottest down.</summary>
    public static readonly float[] Ramp = [0.9f, 0.78f, 0.65f, 0.52f, 0.4f, 0.29f, 0.19f, 0.11f, 0.06f];

    public static readonly Color32[] RampColors =
    [
        new(255, 253, 240, 255),
        new(255, 242, 186, 255),
        new(255, 214, 112, 245),
        new(255, 166,  66, 235),
        new(240, 110,  50, 219),
        new(206,  68,  44, 189),
        new(160,  46,  40, 143),
        new(116,  36,  40,  92),
        new( 84,  30,  40,  51),
    ];

    /// <summary>An ember has each colour up to this share of its life.</summary>
    public static readonly (float Until, Color Color)[] EmberColors =
    [
        (0.15f, new(1,      0.992f, 0.941f)),
        (0.35f, new(1,      0.902f, 0.588f)),
        (0.60f, new(1,      0.627f, 0.251f)),
        (0.85f, new(0.863f, 0.314f, 0.180f)),
        (1,     new(0.588f, 0.173f, 0.157f)),
    ];
}
