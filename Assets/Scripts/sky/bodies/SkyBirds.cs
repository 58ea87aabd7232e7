namespace Tarnwel;

/// <summary>Flocks of birds that cross the sky once the air can be breathed.</summary>
public sealed partial class SkyBirds
{
    /// <summary>Birds fly at once.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Demo;

    [Unbuilt] public SkyBirds(SceneObject parent) { }
    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void Place() { }
}
