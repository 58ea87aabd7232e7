namespace Tarnwel;

/// <summary>A fallen satellite with energy left in it.</summary>
public sealed partial class Satellite : Entity
{
    public const float HALF = 30;

    /// <summary>Grams when it fell, and now.</summary>
    [Unbuilt] public int Full { get; private set; }
    [Unbuilt] public float ChargeLeft { get; private set; }

    [Unbuilt] public void Init(float x, int full, bool fresh) => X = x;
    [Unbuilt] public SatelliteSave Capture() => new();
    [Unbuilt] public void Restore(SatelliteSave s) { }
}
