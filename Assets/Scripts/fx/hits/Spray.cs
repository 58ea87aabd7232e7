namespace Tarnwel;

/// <summary>Water poured out in an arc.</summary>
public sealed partial class Spray : Component
{
    public static readonly Color WATER = new(0.47f, 0.84f, 1, 1), WATER_LIT = new(0.78f, 0.96f, 1, 1);

    [Unbuilt] public void Init(Vector2 pos, int dir, float strength, int order) { }
}
