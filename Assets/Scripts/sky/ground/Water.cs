namespace Tarnwel;

/// <summary>The water between the islands.</summary>
[NotSaved("вода: проливы считаются заново из плана мира")]
public sealed partial class Water : Component
{
    public record struct Strait(float Lo, float Hi);

    public static Water I;

    [Party] public static readonly List<Strait> Straits = [];

    /// <summary>Straits asked for by a launch key.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static string TestPlan;

    [Unbuilt] public static void Sync(SceneObject root, SpriteRenderer ground) { }

    /// <summary>How far a walker gets that wants to go there; it stops so many pixels before the water.</summary>
    [Unbuilt] public static float Hold(float from, float to, bool flies, float keep) => to;
    [Unbuilt] public static bool Over(float x) => false;

    /// <summary>Where its surface lies.</summary>
    [Unbuilt] public static float Level => 0;
    [Unbuilt]
    public static void DrawPlants(float camX, float halfW, float camX2, float halfW2,
        IReadOnlyList<(float X, float Half)> more) { }
}
