namespace Tarnwel;

// Effects that play once at a place in the world.
public partial class World
{
    /// <summary>How many creatures left a vapour, and how many of those were big.</summary>
    public int Vapors, VaporSparks;

    [Unbuilt] public void Puff(Vector2 at, bool tiny, Component owner) { }
    [Unbuilt] public void CreatureVapor(Vector2 at, bool tiny, float aim) { }
    [Unbuilt] public void MachinePuff(Vector2 at, bool big) { }
    [Unbuilt] public void GroundPuff(Vector2 at) { }

    /// <param name="dir">Where the dust flies, -1 or 1.</param>
    [Unbuilt] public void DragDust(Vector2 at, int dir, float strength) { }
    [Unbuilt] public void Sparks(Vector2 at) { }
    [Unbuilt] public void HotSparks(Vector2 at) { }
    [Unbuilt] public void WeldSparks(Vector2 at) { }
    [Unbuilt] public void AcidHiss(Vector2 at) { }

    /// <summary>A planter's ray down to the ground.</summary>
    [Unbuilt] public void SowRay(Vector2 at, float ground, int order) { }
    [Unbuilt] public void WaterSpray(Vector2 at, int dir, float strength, int order) { }

    [Unbuilt] public void Explode(Vector2 ground, bool nuke = false) { }

    /// <param name="under">The burst stays behind this.</param>
    [Unbuilt] public void MachineBurst(Vector2 at, Component body = null, Entity under = null) { }
    [Unbuilt] public void CreatureBurst(Vector2 at, Component body, bool tiny, float aim) { }
}
