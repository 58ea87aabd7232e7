namespace Tarnwel;

/// <summary>The test stand for turrets, their orbs and labs.</summary>
public sealed partial class TurretYard : Component, IStand
{
    /// <summary>How far the hero can go to both sides.</summary>
    public const float HALF = 3000;

    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public bool HeroHere { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Robots repair a damaged orb, or a wrecked one lies there to be looked at.</summary>
    [Unbuilt] public void OrbFixTest() { }
    [Unbuilt] public void OrbWreckStand() { }
}
