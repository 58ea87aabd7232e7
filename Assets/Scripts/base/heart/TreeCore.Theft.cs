namespace Tarnwel;

// A grapple pulls the tree out and carries it off; what it drops lies about for a few nights.
public partial class TreeCore
{
    /// <summary>Shaken by the one who pulls.</summary>
    public float shake;

    /// <summary>Where the remains of a stolen tree are.</summary>
    public float lostX;

    [Unbuilt] public bool WorthStealing => false;
    [Unbuilt] public bool LostOnGround => false;

    /// <summary>A grapple should come.</summary>
    [Unbuilt] public bool RaidCall => false;
    [Unbuilt] public void RaidSent() { }

    /// <summary>Leans it by k; the place of the load isn't a number before it is loaded.</summary>
    [Unbuilt] public void Uproot(Grapple by, float k, float loadX, float loadY) { }

    /// <summary>The one who pulled is dead.</summary>
    [Unbuilt] public void Rescue() { }
    [Unbuilt] public void Carry(Grapple who) { }
    [Unbuilt] public void FollowCarrier(Grapple who) { }
    [Unbuilt] public void Drop(float x) { }
    [Unbuilt] public void PickLost(Grapple who) { }

    /// <summary>The thief has left the map with it.</summary>
    [Unbuilt] public void Stolen() { }

    [Unbuilt] public void Nightfall() { }
    [Unbuilt] public void Daybreak() { }
}
