namespace Tarnwel;

/// <summary>The ring that a rocket leaves when it breaks the sound barrier.</summary>
[NotSaved("вспышка в полёте: живёт доли секунды")]
public sealed partial class SonicBoom : Component
{
    /// <summary>Gets everything ready; false when the graphics card can't show it.</summary>
    [Unbuilt] public static bool Prewarm() => false;
    [Unbuilt] public static void Burst(SceneObject parent, RocketBody body, int order) { }
}
