namespace Tarnwel;

// When warlords come.
public partial class World
{
    /// <summary>1 when one stands on the left side, 2 on the right, 3 on both.</summary>
    public int warlordSides;

    public static bool FirstBiome => BiomeVisit < 2;
    public bool WarlordArrived(int side) => (warlordSides & (side < 0 ? 1 : 2)) != 0;

    /// <summary>The platform's warlord is on its way down, and there is room for it.</summary>
    public bool WarlordAwaited => WarlordFollows && FirstBiome && warlordSides == 0;

    /// <summary>It comes down beyond the pod's crash.</summary>
    [Unbuilt] public void WarlordFollowLand(float crashX) { }

    /// <summary>It comes down even if no pod does.</summary>
    [Unbuilt] public void FollowOrphan(float dt) { }
    [Unbuilt] public Wall FarthestBuiltWall(int side) => null;

    /// <summary>Everything stands ready before a boss, or for a victory.</summary>
    [Unbuilt] public void BossArmySetup(int side, Wall wall) { }
    [Unbuilt] public void SaluteSetup(int side, Warlord lord, Wall wall) { }
}
