namespace Tarnwel;

/// <summary>The test stand where everything that lives stands in a row.</summary>
public sealed partial class Parade : Component, IStand
{
    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public bool HeroHere { get; private set; }

    /// <summary>The animals of the row.</summary>
    public readonly List<Grazer> herd = [];

    /// <summary>The stand reaches this far to both sides.</summary>
    [Unbuilt] public float Half => 0;

    /// <summary>The stage that everything stands on.</summary>
    public SceneObject root;

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>A new thing on the stage.</summary>
    public T Spawn<T>(string name) where T : Component, new() => new SceneObject(name, root).Add<T>();
}
