namespace Tarnwel;

// Warlords, allied war machines, come down by the outermost wall of each side. In the party's first world the first one follows
// the shuttle instead, and the second lands by his wall only when a player is there to see it.
public sealed partial class World
{
    /// <summary>Bits of warlordSides.</summary>
    const int LEFT_BIT = 1, RIGHT_BIT = 2;

    /// <summary>
    /// Seconds for which a launch key holds the warlord's fall back, so that it doesn't happen behind the loading screen.
    /// </summary>
    const float SHOWN_FALL_AFTER = 4;

    internal static int SideBit(int side) => side < 0 ? LEFT_BIT : RIGHT_BIT;

    /// <summary>
    /// In the party's first world the first warlord comes down after the shuttle. Until he has, none lands by the walls.
    /// </summary>
    bool WallsMustWait => FirstBiome && warlordSides == 0 && warlordDemo == null;

    void WarlordWatch(float dt)
    {
        // If the shuttle that he followed went to another biome, he still has to come down in this one.
        if (WarlordAwaited) WarlordFollows = true;
        if (WallsMustWait && !WarlordFollows) return;
        if (IsSandbox || ToolWorld || PolygonOpen || GardenOpen || !Protagonist.Lives()) return;
        FollowOrphan(dt);
        if (WallsMustWait) return;
        if (warlordDemo != null && WorldTime.Now < SHOWN_FALL_AFTER) return;
        for (int side = -1; side <= 1; side += 2)
            if ((warlordSides & SideBit(side)) == 0) LandWarlord(side);
    }

    void LandWarlord(int side)
    {
        var wall = FarthestBuiltWall(side);
        if (!wall.Lives()) return;
        var cfg = GameConfig.I.warlord;
        var viewer = PlayerNear(wall.X);
        if (FirstBiome && !(viewer.Lives() && Math.Abs(viewer.X - wall.X) <= cfg.landNotice)) return;
        warlordSides |= SideBit(side);
        float x = Warlord.Ashore(this, wall.X + cfg.landAhead * side);
        Log.Info($"Воевода {SideWord(side)}: падает у {Maths.RoundInt(x)} " +
            $"(дальняя стена {Maths.RoundInt(wall.X)}{(FirstBiome ? ", игрок у неё" : ", сам")})");
        GameTrace.Ev("воевода", "падает " + Maths.RoundInt(x));
        WarlordLanding.Begin(side, x);
    }
}
