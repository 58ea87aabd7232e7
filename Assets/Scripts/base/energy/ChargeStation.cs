namespace Tarnwel;

/// <summary>The solar station that feeds the base.</summary>
public sealed partial class ChargeStation : Entity
{
    public float Energy;
    [Unbuilt] public static float Capacity => 0;

    /// <summary>How ruined it is, 0 to 1.</summary>
    [Unbuilt] public float Ruin => 0;

    [Unbuilt] public void Init(float x) => X = x;
    [Unbuilt] public void AddEnergy(float amount) { }
}
