namespace Tarnwel;

/// <summary>Faint threads between two masts: the beam would join them.</summary>
public partial class BeamHint : Component
{
    /// <summary>How much of a thread comes or goes in a second.</summary>
    [Unbuilt] public static float FadeSpeed => 0;

    [Unbuilt] public static void Create(SceneObject parent, int seat) { }
    [Unbuilt] public static void Draw(Vector2 a, Vector2 b, float shown, float phase, int order) { }
}
