namespace Tarnwel;

/// <summary>An energy cocoon that hangs near a cave.</summary>
public sealed partial class Cocoon : Entity
{
    public enum Life { Full, Burst, Husk }

    public const float HALF = 14;

    /// <summary>Which stalk it hangs from.</summary>
    public int Variant;

    /// <summary>Grams when it was new, and now.</summary>
    public int Full;
    public float ChargeLeft;

    [Unbuilt] public void Init(float x, int variant, int full) => X = x;
    [Unbuilt] public bool Hanging => false;
    [Unbuilt] public bool Withering => false;

    /// <summary>An old one that nobody wanted dries up.</summary>
    [Unbuilt] public void WitherIfUntouched(float minAge) { }
    [Unbuilt] public CocoonSave Capture() => new();
    [Unbuilt] public void Restore(CocoonSave s) { }
}
