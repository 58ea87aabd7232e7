namespace Tarnwel;

/// <summary>The test stand for backpacks.</summary>
public sealed partial class PackStand : Component, IStand
{
    [Unbuilt] public bool IsOpen { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>All backpacks at once.</summary>
    [Unbuilt] public void FillNow() { }
    [Unbuilt] public void EmptyNow() { }
}
