namespace Tarnwel;

/// <summary>Big slow smoke in pixels, within a field that stands in the world.</summary>
public sealed partial class WarlordSmoke : Component
{
    /// <summary>Lights it up, toward white at 1.</summary>
    public float Warm;

    /// <summary>How many puffs are left.</summary>
    [Unbuilt] public int Alive => 0;
    [Unbuilt] public float Alpha { set { } }

    /// <param name="x0">The middle of the field's lower edge.</param>
    /// <param name="palette">Four colours, or none for the usual ones.</param>
    [Unbuilt] public void Init(float x0, float y0, int width, int height, int order, Color32[] palette = null, int seed = 0) { }

    /// <param name="jit">How restless it is.</param>
    /// <param name="amt">How thick it is, up to 1.</param>
    [Unbuilt] public void Add(Vector2 at, Vector2 v, float life, float size, float drag, float rise, float jit, float amt) { }
    [Unbuilt] public void Wisp(float x, float ground) { }

    /// <summary>Something heavy hits the ground.</summary>
    [Unbuilt] public void Impact(float x, float ground) { }
    [Unbuilt] public void Kick(float x, float ground, int n) { }
    [Unbuilt] public void Puffs(float x, float ground, int n, float spread, float speed) { }

    /// <summary>Starts making the noise for such a field in the background.</summary>
    [Unbuilt] public static void Prewarm(int w, int h, int seed) { }
}
