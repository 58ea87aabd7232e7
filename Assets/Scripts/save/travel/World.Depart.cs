using System.Collections;

namespace Tarnwel;

// The shuttle leaves the platform for another biome, or returns to the one below.
public sealed partial class World
{
    /// <summary>Progress on the pod's loading screen, 0 to 1, after the first of the two loads that a new biome takes.</summary>
    const float HALF_WAY = 0.5f;

    /// <summary>
    /// Begins the flight to another biome, or with the launch key --biomereload even to the same one. Returns false if there is
    /// nowhere to go: the shuttle then just comes down.
    /// </summary>
    /// <param name="towerGone">true if the rocket has stayed in space, so that its tower here begins a new one</param>
    public bool Depart(ShuttleBay bay, OrbitalPlatform platform, bool towerGone)
    {
        var to = BiomeChoice ? DescentBiome() : null;
        if (to == Biomes.Current) to = null;
        if (to == null && !biomeReload) return false;

        // If the game ends on the way, the party goes on from the deck, with every biome that it has seen.
        if (to != null) WriteSave();
        Departing = true;
        StartRoutine(DepartAtFrameEnd(to, bay, platform, towerGone));
        return true;
    }

    /// <param name="to">The biome to fly to; null to load this one again.</param>
    IEnumerator DepartAtFrameEnd(BiomeCard to, ShuttleBay bay, OrbitalPlatform platform, bool towerGone)
    {
        if (!App.Batch && bay != null && platform.Lives())
            yield return FlightCover.Shoot(this, bay, platform, to == null || Visited(to) ? 1 : HALF_WAY);
        ThawClock();
        if (to == null ? ColdReturn(towerGone) : FlyTo(to, towerGone)) FlightCover.Depart();
        else
        {
            (Departing, NextBiome) = (false, null);
            FlightCover.Cancel();
        }
    }
}
