namespace Tarnwel;

/// <summary>The sun's rays, cut by what stands before the sun.</summary>
[RunOrder(1000)]
[NotSaved("эффект кадра: солнце берётся с неба, маска заслона снимается заново каждый кадр")]
public sealed partial class SunShafts : Component
{
    public const int CLEAR_LAYER = 30, BLOCK_LAYER = 23, SHAFT_ONLY = 26;

    public static SunShafts I;

    /// <summary>How low the sun stands, 0 at noon.</summary>
    public float Low;

    /// <summary>The object never blocks the rays.</summary>
    [Unbuilt] public static void Clear(SceneObject go) { }

    /// <summary>The object blocks the rays.</summary>
    [Unbuilt] public static void Block(SceneObject go) { }
    [Unbuilt] public static float Air() => 1;

    [Unbuilt] public void Init(Camera main, Material skyMat) { }

    /// <summary>The second view's camera, or none.</summary>
    [Unbuilt] public void Second(Camera c) { }
    [Unbuilt] public void View(int i) { }
}
