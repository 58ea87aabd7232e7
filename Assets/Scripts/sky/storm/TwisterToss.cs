namespace Tarnwel;

/// <summary>A twister throws a walker or a robot up for a moment.</summary>
public partial struct TwisterToss
{
    /// <summary>How high it is now.</summary>
    [Unbuilt] public float Step(float dt) => 0;
}
