namespace Tarnwel;

/// <summary>Smoke, sparks and fire of a damaged titan.</summary>
public sealed partial class TitanDamageFx
{
    /// <summary>Who draws the titan while its pilot climbs in or out.</summary>
    public TitanSwap Swap;

    /// <summary>Its lamps fail in this frame.</summary>
    [Unbuilt] public bool LightsOut { get; private set; }

    [Unbuilt] public void Tick(TitanRig rig, float hp, float max, float dt, int order) { }
}
