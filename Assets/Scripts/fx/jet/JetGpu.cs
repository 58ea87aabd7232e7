namespace Tarnwel;

/// <summary>Draws jet flames on the graphics card.</summary>
public static partial class JetGpu
{
    [Unbuilt] public static bool Ready => false;
}
