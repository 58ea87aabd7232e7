namespace Tarnwel;

// The backpack on the walker, and the memory planks in it.
public partial class Protagonist
{
    public Backpack pack;
    public bool HidePack;
    PackSaddle packSaddle;

    /// <summary>Grams that a hit has just knocked out of it.</summary>
    float packBurst;

    public bool PackShown => pack?.Transform is { Active: true };

    /// <summary>The first of the catalog without a backpack.</summary>
    public PackShape PackShape => pack?.Shape ?? (PackShape.Tests.Length > 0 ? PackShape.Tests[0] : null);

    /// <summary>Grams a second that it takes in by beam; better backpacks take faster.</summary>
    public float IntakeRate => Beam.flowRate * (1 + GameConfig.I.pack.intakePerLevel * Math.Max(0, PackShape?.Level ?? 0) / 100);
    [Unbuilt] public Vector2 PackCenter => default;

    /// <summary>Those in the backpack and those still due to it.</summary>
    [Unbuilt] public int PackPlanks => 0;

    [Unbuilt] public void GivePlanks(int n) { }
    [Unbuilt] public int TakePlanks() => 0;
    [Unbuilt] public void ForgetDuePlanks() { }

    /// <summary>The planks stay hanging where the hero died.</summary>
    [Unbuilt] public void LosePlanks() { }

    /// <summary>A new backpack, full at once or filling; answers the old one's picture, corner and facing.</summary>
    [Unbuilt]
    public Texture SwapPack(PackShape shape, bool instant, out Vector2 oldCorner, out int oldFacing)
    {
        oldCorner = default;
        oldFacing = 0;
        return null;
    }

    /// <summary>Out of sight.</summary>
    [Unbuilt] public void TakePackAs(PackShape shape) { }

    /// <summary>The old one falls off, the new one drops onto the saddle.</summary>
    [Unbuilt] public void TakePackShown(PackShape shape) { }

    [Unbuilt] public void PourIn(float grams) { }

    [Unbuilt] void UpdatePack(float dt) { }

    /// <summary>Seats it on the picture that carries it, when all have moved.</summary>
    [Unbuilt] void LatePack() { }
}
