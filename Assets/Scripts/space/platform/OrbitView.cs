namespace Tarnwel;

/// <summary>What is seen from orbit lies on layers of its own, so that the first view can show space alone.</summary>
public static partial class OrbitView
{
    public const int UI = 5, BODIES = 27, SKY = 28, ORBIT = 29, CLEAR = 31;

    /// <summary>All that a camera shows from space.</summary>
    public const int SPACE_MASK = 1 << UI | 1 << BODIES | 1 << SKY | 1 << ORBIT | 1 << CLEAR;

    /// <summary>Seen only from orbit.</summary>
    [Unbuilt] public static void Add(SceneObject go) { }

    /// <summary>A body of the sky, or one of its lights.</summary>
    [Unbuilt] public static void Body(SceneObject go) { }

    /// <summary>A backdrop of the sky.</summary>
    [Unbuilt] public static void Sky(SceneObject go) { }

    /// <summary>Takes it and all below it out again, onto this layer.</summary>
    [Unbuilt] public static void Leave(SceneObject root, int layer) { }
    [Unbuilt] public static void Apply(Camera cam) { }

    /// <summary>Shows everything for so many frames.</summary>
    [Unbuilt] public static void Unmask(int frames) { }

    /// <summary>What the camera sees on the ground.</summary>
    [Unbuilt] public static int GroundMask(Camera cam) => cam.Mask;
}
