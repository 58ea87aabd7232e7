namespace Tarnwel;

/// <summary>A plant with an acid fruit that walkers squash.</summary>
public sealed partial class AcidPlant : Entity
{
    public enum Life { Ripe, Wilting }

    public const float HALF = 24;

    [Party] public static readonly List<AcidPlant> All = [];

    /// <summary>Fruits squashed by walkers, and how fast the last one went.</summary>
    [Party] public static int Squashed;
    [Party] public static float SquashSpeed;
    [Unbuilt] public static int Variants => 1;

    [Unbuilt]
    public void Init(float x, int variant)
    {
        X = x;
        All.Add(this);
    }

    [Unbuilt] public bool Crushed => false;
    [Unbuilt] public float FruitX => 0;

    /// <summary>Something heavy steps there; answers how many fruits it got.</summary>
    [Unbuilt] public static int FlattenUnder(float x0, float x1, int dir) => 0;
    [Unbuilt] public AcidPlantSave Capture() => new();
    [Unbuilt] public void Restore(AcidPlantSave s) { }
}
