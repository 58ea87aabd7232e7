namespace Tarnwel;

/// <summary>The broken planet of an eclipse, which shows one of three sides each time, and how its sheets are laid out.</summary>
public static class OmenKit
{
    /// <summary>
    /// The frames of a sheet: the planet lit from three sides (LIT_…), the sun shining through it (SEE), its core, its corona.
    /// </summary>
    public const int LIT_LEFT = 0, LIT_TOP = 1, LIT_RIGHT = 2, SEE = 3, CORE = 4, CORONA = 5;

    /// <summary>Width and height of a frame. The planet is near when it crosses the sun, and far on the day before.</summary>
    public const int NEAR_FRAME = 64, FAR_FRAME = 34;

    /// <summary>Radius of the planet in its frame.</summary>
    public const int NEAR_R = 22, FAR_R = 11;

    /// <summary>
    /// Pixels by which a frame of the sheet "_fx" is larger on each side. It shows the feelers that sway out of the planet's
    /// rift.
    /// </summary>
    public const int NEAR_FX_MARGIN = 10, FAR_FX_MARGIN = 6;

    /// <summary>Number of frames of the feelers, and frames per second.</summary>
    public const int FX_FRAMES = 64, FX_FPS = 12;

    /// <summary>The planet's sides, as the names of its sheets call them. Glow and Aim have an entry for each.</summary>
    public static readonly string[] Sides = ["a", "b", "c"];

    /// <summary>Colour of the light that comes through the planet.</summary>
    public static readonly Vector3[] Glow =
        [new(0.744f, 0.256f, 0.555f), new(0.748f, 0.266f, 0.559f), new(0.737f, 0.262f, 0.558f)];

    /// <summary>
    /// From the near planet's middle to the point that crosses the middle of the sun, in pixels of its frame, y up. The planet's
    /// rift gapes at the other end.
    /// </summary>
    public static readonly Vector2[] Aim = [new(-3.77f, -1.22f), new(2.94f, 2.65f), new(0.41f, -3.94f)];

    /// <param name="side">Which side is seen: an index into Sides.</param>
    public static string Sheet(int side, bool near) =>
        "omen_" + Sides[Math.Clamp(side, 0, Sides.Length - 1)] + (near ? "_near" : "_far");
}
