namespace Tarnwel;

/// <summary>A walker drawn from one sheet.</summary>
public sealed partial class WholeBody
{
    [Unbuilt] public WholeBody(SceneObject parent, Material material, int order, WalkerSheet sheet) { }

    [Unbuilt] public SpriteRenderer Renderer => null;

    /// <summary>Frames of the walk cycle.</summary>
    [Unbuilt] public int WalkLen => 0;
    [Unbuilt] public bool PilotShown { get => false; set { } }

    /// <summary>The glass in a seat's colour.</summary>
    [Unbuilt] public void Paint(int glass) { }
    [Unbuilt] public void Face(int face) { }

    [Unbuilt] public void Walk(float dt, float fps, float clock) { }
    [Unbuilt] public void Idle(float clock) { }
    [Unbuilt] public void SnapIdle(float clock) { }

    [Unbuilt] public void SetOrder(int order) { }
    [Unbuilt] public void SetVisible(bool on) { }

    /// <summary>The legs take the heat as well.</summary>
    [Unbuilt] public void SetColors(Color tint, Color heat) { }
    [Unbuilt] public void Destroy() { }
}
