namespace Tarnwel;

/// <summary>The test stand where robots fight creatures.</summary>
public sealed partial class Polygon : Component, IStand
{
    /// <summary>Between these the creatures walk to and fro.</summary>
    public const float PatrolMin = -60, PatrolMax = 390;

    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public bool HeroHere { get; private set; }

    /// <summary>Where the gunners stand; behind the wall once there is one.</summary>
    [Unbuilt] public float Post => -210;

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>The hero goes home and is whole again.</summary>
    [Unbuilt] public void HeroFell() { }
}
