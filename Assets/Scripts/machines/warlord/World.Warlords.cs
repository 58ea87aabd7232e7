namespace Tarnwel;

// The first warlord, an allied war machine, jumps from the orbital platform after the party's shuttle, and comes down where the
// party began.
public partial class World
{
    /// <summary>Seconds by which the warlord comes later if he has no pod to follow.</summary>
    const float ORPHAN_LATE = 1;

    /// <summary>Sides on which a warlord has come down or is falling: 1 is left, 2 is right, 3 is both.</summary>
    public int warlordSides;

    /// <summary>Seconds for which the warlord has been due while no player was in space or on the way down.</summary>
    float followOrphanT;

    /// <summary>Whether this is the biome in which the party began. It may have flown away and come back.</summary>
    public static bool FirstBiome => BiomeVisit < 2;

    /// <summary>Whether a warlord has come down on a side or is falling there.</summary>
    public bool WarlordArrived(int side) => (warlordSides & SideBit(side)) != 0;

    /// <summary>
    /// Whether the platform's warlord has jumped and still has to come down here. He jumps only once; if that descent went to
    /// another biome, he is awaited here until the party comes back.
    /// </summary>
    public bool WarlordAwaited => (WarlordFollows || WarlordLeftPlatform) && FirstBiome && warlordSides == 0;

    /// <summary>Lets the warlord come down further from the base than crashX: the x of the shuttle's pod, or else of a player.</summary>
    public void WarlordFollowLand(float crashX)
    {
        if (!WarlordFollows) return;
        bool awaited = WarlordAwaited;
        WarlordFollows = false;
        if (!awaited) return;
        int side = Hq.Lives() && crashX < Hq.X ? -1 : 1;
        float x = Warlord.Ashore(this, crashX + GameConfig.I.space.followLand * side);
        warlordSides |= SideBit(side);
        Log.Info($"Воевода {SideWord(side)}: падает следом за челноком у {Maths.RoundInt(x)}");
        GameTrace.Ev("воевода", "за челноком " + Maths.RoundInt(x));
        WarlordLanding.Begin(side, x).RunToPost = true;
    }

    /// <summary>Brings the first warlord down near the hero if there is no pod on its way down that he could follow.</summary>
    void FollowOrphan(float dt)
    {
        // aloftResume: the party was saved in space, and is yet to be taken up there.
        bool aloft = ShuttleDrop.Active || RocketFlight.Active || PlatformVisit.Current.Lives() || aloftResume > 0;
        followOrphanT = WarlordFollows && !aloft ? followOrphanT + dt : 0;
        if (followOrphanT < GameConfig.I.space.followDelay + ORPHAN_LATE) return;
        followOrphanT = 0;
        Log.Info("Воевода летел следом без капсулы — падает у героя");
        WarlordFollowLand(Player.Lives() ? Player.X : Protagonist.X);
    }

    public Wall FarthestBuiltWall(int side)
    {
        Wall farthest = null;
        foreach (var wall in Walls)
            if (wall.Lives() && wall.Side == side && wall.Level >= 1 && (farthest == null || wall.Slot > farthest.Slot))
                farthest = wall;
        return farthest;
    }
}
