namespace Tarnwel;

/// <summary>The game's sheets by name.</summary>
public static partial class Tex
{
    /// <summary>The frames of a sheet, or none.</summary>
    [Unbuilt] public static Sprite[] Maybe(string name) => null;

    /// <summary>The number of a frame in its sheet; −1 for none.</summary>
    [Unbuilt] public static int FrameOf(Sprite sprite) => -1;
}
