namespace Tarnwel;

/// <summary>The headquarters, where a walker comes home.</summary>
public sealed partial class Hq : Entity
{
    public const float HALF_W = 108;

    public SecretHangar Hangar;

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>How ruined it is, 0 to 1.</summary>
    [Unbuilt] public float Ruin => 0;

    /// <summary>The ends of the base with its annexes.</summary>
    [Unbuilt] public (float left, float right) BaseSpan() => default;

    /// <summary>These are asked for in every frame: the arrow over the gate, the welcome lamps.</summary>
    [Unbuilt] public void HangarArrow() { }
    [Unbuilt] public void HangarWelcome() { }
}
