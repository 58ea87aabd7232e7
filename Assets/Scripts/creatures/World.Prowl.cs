namespace Tarnwel;

// Creatures that come out by day too, where a hero is near a cave or behind one.
public sealed partial class World
{
    /// <summary>Seconds until the next one comes out.</summary>
    public float prowlT;

    /// <summary>How bold the caves on the left and on the right are, from 0 to 1.</summary>
    public float[] prowlHeat = new float[2];

    [Unbuilt] public void CaveProwl(float delta) { }
    [Unbuilt] public void RearHunt(float delta) { }

    /// <summary>Creatures around the hero, before the first sol.</summary>
    [Unbuilt] public void ZeroSolWakes() { }

    /// <summary>Sends a grapple when the tree has called for one.</summary>
    [Unbuilt] public void Raid() { }

    /// <summary>The second player's walker, unless it is down or being revived.</summary>
    [Unbuilt] public Protagonist SecondWalker => null;

    /// <summary>Of two players the first one is out.</summary>
    [Unbuilt] public bool FirstGone => false;

    /// <summary>How long creatures wait for a wreck that crawls home.</summary>
    [Unbuilt] public float WreckWait() => 0;
}
