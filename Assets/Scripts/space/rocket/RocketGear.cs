namespace Tarnwel;

/// <summary>The rocket's hangar: gate, gangway, mast.</summary>
public sealed partial class RocketGear
{
    /// <summary>How far each of them is out.</summary>
    public float Gate, Gangway, Mast;

    [Unbuilt] public RocketGear(SceneObject parent, SpriteRenderer cmd, int plug, int order) { }
    [Unbuilt] public void Place(float x, float y) { }

    /// <summary>These pictures show only inside the hangar.</summary>
    [Unbuilt] public void Clip(List<SpriteRenderer> renderers) { }
    [Unbuilt] public void Unclip() { }
    [Unbuilt] public void Unclip(SpriteRenderer r) { }
    [Unbuilt] public bool Clips(SpriteRenderer r) => false;
    [Unbuilt] public void Destroy() { }
}
