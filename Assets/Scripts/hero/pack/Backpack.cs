namespace Tarnwel;

/// <summary>
/// The walker's store of energy, drawn in section: every whole gram is a grain that falls and settles in it. Memory
/// planks and other parts lie among the grains.
/// </summary>
public sealed partial class Backpack
{
    public PackShape Shape { get; private set; }
    public PackSim Sim { get; private set; }

    /// <summary>The cover never closes, or is held closed.</summary>
    public bool AlwaysOpen, Shut;

    /// <summary>The cover is at least partly closed.</summary>
    [Unbuilt] public bool Covered => false;

    [Unbuilt] public Backpack(SceneObject parent, PackShape shape, int sortOrder, int seed) { }

    /// <summary>Used in this frame, so the cover opens.</summary>
    [Unbuilt] public void Peek() { }
    [Unbuilt] public void CoverLike(Backpack old) { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Frees all that it has made, lenses too.</summary>
    [Unbuilt] public void Destroy() { }
}
