namespace Tarnwel;

/// <summary>The titan's boost and its gauge.</summary>
public sealed partial class TitanBoost
{
    [Unbuilt] public void Tick(TitanRig rig, bool want, float dt) { }
}
