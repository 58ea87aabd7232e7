namespace Tarnwel;

/// <summary>Smoke, glow and aurora of the pollen ribbons.</summary>
[NotSaved("дым лент: переходит в новый мир вместе с ними, в файл не пишется")]
public sealed partial class BlightWaveFx
{
    [Unbuilt] public BlightWaveFx(SceneObject parent, PollenRibbons rib, PollenRibbons.IDeck platform) { }

    /// <summary>Who holds the sound.</summary>
    [Unbuilt] public SceneObject HumOwner => null;

    /// <summary>A frame begins; the views see the ribbons between these two.</summary>
    [Unbuilt] public void Begin(float x0, float x1) { }
    [Unbuilt] public void Glow(float x, float y) { }
    [Unbuilt] public void Tick(float time, float dt, float density) { }
    [Unbuilt] public float[] SaveSmoke() => null;
    [Unbuilt] public void LoadSmoke(float[] s) { }
    [Unbuilt] public void Destroy() { }
}
