namespace Tarnwel;

/// <summary>What a save keeps of the rocket, of the orbit, and of the spare bodies that wait there.</summary>
sealed class RocketRecord(World w)
{
    /// <summary>How a party that is saved on the platform came there: by rocket, or without one.</summary>
    const int ALOFT_BY_ROCKET = 1, ALOFT_WITHOUT = 2;

    public RocketSave CaptureRocket(List<RobotSave> robots)
    {
        var s = new RocketSave
        {
            factories =
            [
                w.RocketHive.Lives() ? w.RocketHive.Capture(robots) : new(),
                w.RocketCarousel.Lives() ? w.RocketCarousel.Capture(robots) : new(),
                w.RocketSmelter.Lives() ? w.RocketSmelter.Capture(robots) : new(),
            ],
            platform = w.PlatformVisited, bodies = w.SpareBodies, introWall = w.IntroWall, respawnHold = w.respawnHold,
            warlordLeft = w.WarlordLeftPlatform, warlordFollows = w.WarlordFollows,
            ribbons = w.RibbonsLeft, approved = w.RocketApproved, rocketAt = w.RocketAt ?? "",
            above = w.NextBiome == Biomes.Current.Key ? null : w.NextBiome,
            deaths = [.. w.DeathAt.Select(biome => biome ?? "")],
        };
        if (w.RocketBuild.Lives())
            (s.placed, s.woke, s.carry) = (w.RocketBuild.Placed, w.RocketBuild.Woke, w.RocketBuild.Carrying);
        if (w.RocketDrone.Lives()) (s.droneX, s.droneY, s.hang) = (w.RocketDrone.Pos.X, w.RocketDrone.Pos.Y, w.RocketDrone.Hang);
        if (PlatformWarlord.I.Lives() && PlatformWarlord.I.OnDeck(out float deckX)) s.warlordDeckX = deckX;
        if (RocketFlight.Active && !World.Departing && PlatformVisit.SeatStays(0, out float x))
        {
            RocketFlight.I.Resting(out _, out bool byRocket);
            CaptureAloft(s, byRocket, x);
        }
        if (RocketDock.RocketAway && RocketSpent) (s.placed, s.woke, s.carry) = (0, false, -1);

        // A party that is saved on its way up flies again from the tower, and meets the same ribbons.
        if (RocketFlight.I is { BurnUnjudged: true }) s.ribbons++;
        return s;
    }

    static void CaptureAloft(RocketSave s, bool byRocket, float x)
    {
        (s.aloft, s.aloftX) = (byRocket ? ALOFT_BY_ROCKET : ALOFT_WITHOUT, x);
        if (!byRocket && RocketDock.RocketAway) (s.placed, s.woke, s.carry) = (0, false, -1);
    }

    /// <summary>Whether the rocket has been rejected, or the party falls home without it.</summary>
    static bool RocketSpent => RocketFlight.I?.Doomed ?? ShuttleDrop.Active;

    public void ResumeRocket(RocketSave s, bool astro)
    {
        if (s == null) return;
        w.SpareBodies = Math.Clamp(s.bodies, 0, Respawn.BODIES);
        for (int seat = 0; seat < w.DeathAt.Length; seat++)
            w.DeathAt[seat] = s.deaths?.ElementAtOrDefault(seat) is { Length: > 0 } biome ? biome : null;
        (w.RocketApproved, w.RocketAt) = (s.approved, s.rocketAt ?? "");
        ResumeOrbit(s);
        w.IntroWall = astro && s.introWall;
        if (w.IntroWall) IntroMounds.Stand(w);
        ResumeWorkshops(s.factories ?? []);
        ResumeAssembly(s);
    }

    void ResumeOrbit(RocketSave s)
    {
        (w.PlatformVisited, w.respawnHoldResume) = (s.platform, s.respawnHold);
        (w.WarlordLeftPlatform, w.WarlordFollows, w.WarlordDeckResume) = (s.warlordLeft, s.warlordFollows, s.warlordDeckX);
        w.RibbonsLeft = Math.Clamp(s.ribbons, 0, World.RIBBONS);
        (w.aloftResume, w.aloftX) = (s.aloft, s.aloftX);

        // Over another biome the ground stands still, so that is only for a party that is up there.
        if (s.aloft == 0 || Biomes.ByKey(s.above) is not { } below || below == Biomes.Current) return;
        w.NextBiome = below.Key;
        (PlanetGlobe.Flying, PlanetGlobe.FlyAt) = (true, Array.IndexOf(Biomes.All, below));
        Log.Info("Запись: станция висит над биомом " + below.Title);
    }

    void ResumeWorkshops(List<RocketFactorySave> saved)
    {
        if (w.RocketHive.Lives() && saved.ElementAtOrDefault(0) is { } hive) w.RocketHive.Restore(hive);
        if (w.RocketCarousel.Lives() && saved.ElementAtOrDefault(1) is { } carousel) w.RocketCarousel.Restore(carousel);
        if (w.RocketSmelter.Lives() && saved.ElementAtOrDefault(2) is { } smelter) w.RocketSmelter.Restore(smelter);
    }

    void ResumeAssembly(RocketSave s)
    {
        if (w.RocketDrone.Lives() && !float.IsNaN(s.droneX)) w.RocketDrone.Resume(new(s.droneX, s.droneY));
        var (placed, woke, carry) = w.RocketElsewhere && s.aloft == 0 ? (0, false, -1) : (s.placed, s.woke, s.carry);
        if (w.RocketBuild.Lives()) w.RocketBuild.Restore(placed, woke, carry, s.hang);

        // A party that was saved during the last weld comes back with the rocket finished.
        w.RocketBuild?.MarkReady();
        if (w.RocketDrone.Lives() && w.RocketDrone.Busy && w.RocketDrone.Free) w.RocketDrone.FlyTo(w.RocketDrone.PadSpot);
    }

    public static RobotSave SpentRobot(Robot r, float x)
    {
        var saved = r.Capture();
        saved.x = Maths.Round(x);
        return saved;
    }
}
