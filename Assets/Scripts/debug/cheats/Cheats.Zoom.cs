namespace Tarnwel;

public static partial class Cheats
{
    public static readonly float[] ZOOMS = [0.25f, 0.5f, 1, 1.5f, 2, 4];

    /// <summary>The view only takes zooms at which all pixels are equally large.</summary>
    [Unbuilt] public static bool CleanPixel { get => false; set { } }

    /// <summary>To the next zoom of the list, or by a tenth; 1 in, −1 out.</summary>
    [Unbuilt] public static void StepZoom(int dir) { }
    [Unbuilt] public static void NudgeZoom(int dir) { }
}
