namespace Tarnwel;

/// <summary>A plank that remembers: it pours into a backpack and buys pets in the lab.</summary>
public sealed partial class MemoryPlank : Component
{
    /// <summary>The order of planks that lie on the ground.</summary>
    public const int LOOSE_ORDER = 5076;

    [Unbuilt] public void Init(SceneObject parent, int order, Material mat, int molOrder) { }

    /// <summary>It is flying, pouring or taking shape.</summary>
    [Unbuilt] public bool Busy => false;

    /// <summary>Pours into the hero's backpack; when there is no room it falls and stays at landX.</summary>
    [Unbuilt]
    public void PourFrom(Protagonist p, Vector2 from, float landX)
    {
        p.GivePlanks(1);
        Object.Discard();
    }

    /// <summary>For saving: where planks lie, and how many are still on their way into a backpack.</summary>
    [Unbuilt] public static void CaptureLoose(SceneObject stage, List<float> onGround, out int toPack) => toPack = 0;
}
