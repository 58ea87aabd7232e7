namespace Tarnwel;

// A lost hero wakes in a spare body, as long as there are any.
public sealed partial class World
{
    public int SpareBodies = 3;

    [Unbuilt] public int UsedBodies => 0;
    [Unbuilt] public void HeroLost(Protagonist who, bool onFoot) { }

    /// <summary>The other player is still in the game.</summary>
    [Unbuilt] public bool PartnerUp(int s) => false;
}
