namespace Tarnwel;

/// <summary>A small hologram in the world that shows what to do.</summary>
public sealed partial class HintHolo : Component
{
    /// <summary>How far it is shown.</summary>
    [Unbuilt] public float Shown => 0;
    public bool Visible => Shown > 0;

    /// <summary>The colour of the light that goes with it.</summary>
    [Unbuilt] public Color Tint => Color.White;

    [Unbuilt] public static HintHolo Make(SceneObject parent, Kind kind, Color color, Vector2 at, int order) => null;
    [Unbuilt] public static Color ColorOf(Kind kind) => Color.White;

    /// <summary>Its four pictures, for a list.</summary>
    [Unbuilt] public static Texture[] Preview(Kind kind) => null;

    [Unbuilt] public void Want(bool on) { }
    [Unbuilt] public void SetKind(Kind kind) { }
    [Unbuilt] public void Order(int order) { }
}
