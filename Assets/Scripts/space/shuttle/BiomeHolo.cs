namespace Tarnwel;

/// <summary>The hologram on which the players pick where to land.</summary>
public sealed partial class BiomeHolo
{
    /// <summary>It is asked to show.</summary>
    public bool Want;

    /// <summary>How brightly it flashes while the launch is committed.</summary>
    public float Flash;

    /// <summary>The place of <see cref="Above"/> among the biomes.</summary>
    public int home;

    [Unbuilt] public BiomeHolo(SceneObject parent, ShuttleBay bay, int order) { }

    /// <summary>The biome that the station hangs above.</summary>
    [Unbuilt] public static BiomeCard Above => Biomes.Current;

    /// <summary>It stands whole; its launch ring may show; nothing is left of it.</summary>
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public bool RingUp => Want;
    [Unbuilt] public bool Gone => !Want;

    [Unbuilt] public BiomeCard Selected => Above;
    [Unbuilt] public bool SelectedHome => true;

    /// <summary>Turns the globe by so many sectors.</summary>
    [Unbuilt] public void Step(int d) { }
    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void Destroy() { }
}
