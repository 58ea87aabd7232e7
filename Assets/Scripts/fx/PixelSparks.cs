namespace Tarnwel;

/// <summary>A handful of sparks, each a single pixel with a trail.</summary>
public sealed partial class PixelSparks
{
    /// <param name="steps">The colours a spark goes through.</param>
    /// <param name="at">At which share of its life each of them comes.</param>
    [Unbuilt]
    public PixelSparks(SceneObject parent, string name, int count, int order, Material mat, Sprite pixel,
        Color[] steps, float[] at, float gravity, float drag) { }

    [Unbuilt] public static Sprite Pixel(Vector2 pivot) => null;

    /// <summary>A new material for sparks.</summary>
    [Unbuilt] public static Material Paint() => null;

    /// <param name="splash">Throws two more when it meets the ground.</param>
    /// <param name="startU">How much of its life is already over.</param>
    [Unbuilt] public void Emit(Vector2 p, Vector2 v, float life, bool big, bool splash = false, float startU = 0) { }
    [Unbuilt] public void Step(float dt, float alpha = 1) { }
}
