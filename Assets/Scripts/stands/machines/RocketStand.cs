namespace Tarnwel;

/// <summary>The test stand for rockets.</summary>
public sealed partial class RocketStand : Component, IStand
{
    /// <summary>It opens at the carousel.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool AtCarousel;

    [Unbuilt] public bool IsOpen { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }
}
