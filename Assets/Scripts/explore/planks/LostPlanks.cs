namespace Tarnwel;

/// <summary>Planks that a hero lost, afloat where he fell.</summary>
public sealed partial class LostPlanks : Entity
{
    [Party] public static readonly List<LostPlanks> All = [];

    /// <summary>Planks that nobody has taken yet.</summary>
    [Unbuilt] public int Count => 0;

    /// <summary>Planks rise from x, beside others that already float there.</summary>
    [Unbuilt] public static LostPlanks Drop(World w, float x, int n) => null;

    /// <summary>Fresh planks rise first, others float at once.</summary>
    [Unbuilt] public static LostPlanks Make(SceneObject stage, float x, int n, bool fresh) => null;

    [Unbuilt] public LostPlanksSave Capture() => new();
}
