namespace Tarnwel;

/// <summary>The light model: daylight, lamps, and how dark it is anywhere.</summary>
public static partial class LightCore
{
    /// <summary>A mast's own cone of light.</summary>
    public sealed class MastLamp
    {
        [Unbuilt] public void Aim(Vector2 tip, float length, float open) { }
    }

    [Unbuilt] public static MastLamp Mast(SceneObject parent) => null;
    [Unbuilt] public static void Manage(Light2D light, float intensity) { }
    [Unbuilt] public static void Purge() { }
}
