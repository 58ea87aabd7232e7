namespace Tarnwel;

/// <summary>What a save keeps of the rocket, of the orbit, and of the spare bodies that wait there.</summary>
sealed class RocketRecord(World w)
{
    /// <summary>What "aloft" says in the save of a party on the platform: whether its rocket stands there too, and will stay.</summary>
    public const int ALOFT_WITH_ROCKET = 1, ALOFT_WITHOUT_ROCKET = 2;

    /// <summary>What is saved of an empty launch tower: no part stands on it, and the drone sleeps and carries nothing.</summary>
    static readonly (int Placed, bool Woke, int Carry) EMPTY_TOWER = (0, false, -1);

    public RocketSave CaptureRocket(List<RobotSave> robots)
    {
        var save = new RocketSave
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
            // Whoever is on his way down has landed when the party is loaded, and no longer counts as dead.
            deaths = [.. w.DeathAt.Select((biome, seat) => PlatformVisit.SeatStays(seat, out _) ? biome ?? "" : "")],
        };
        if (w.RocketBuild.Lives())
            (save.placed, save.woke, save.carry) = (w.RocketBuild.Placed, w.RocketBuild.Woke, w.RocketBuild.Carrying);
        if (w.RocketDrone.Alive() is { } drone) (save.droneX, save.droneY, save.hang) = (drone.Pos.X, drone.Pos.Y, drone.Hang);
        if (PlatformWarlord.I.Lives() && PlatformWarlord.I.OnDeck(out float deckX)) save.warlordDeckX = deckX;
        bool stays = PlatformVisit.SeatStays(0, out float x) || RocketFlight.I is { PassedInspection: true };
        // A party that flies to another biome comes down there, and doesn't go on from the deck.
        if (RocketFlight.Active && !World.Departing && stays) CaptureAloft(save, RocketFlight.I.RocketStays, x);
        if (RocketDock.RocketAway && RocketSpent) (save.placed, save.woke, save.carry) = EMPTY_TOWER;

        if (RocketFlight.I is { OnWayUp: true } flight) CaptureOnTower(save, flight);
        return save;
    }

    /// <summary>Lets a party that is saved on its way up fly again from the tower, and meet the same ribbons.</summary>
    static void CaptureOnTower(RocketSave save, RocketFlight flight)
    {
        save.rocketAt = Biomes.Current.Key;
        if (flight.RibbonBurnt) save.ribbons++;
    }

    /// <summary>Notes that the party goes on on the platform when it is loaded.</summary>
    /// <param name="byRocket">Whether its rocket stands there too.</param>
    /// <param name="x">The first player's x on the platform.</param>
    static void CaptureAloft(RocketSave save, bool byRocket, float x)
    {
        (save.aloft, save.aloftX) = (byRocket ? ALOFT_WITH_ROCKET : ALOFT_WITHOUT_ROCKET, x);
        if (!byRocket && RocketDock.RocketAway) (save.placed, save.woke, save.carry) = EMPTY_TOWER;
    }

    /// <summary>
    /// Whether the tower stays empty once its rocket has left: the station has rejected the rocket, or the party falls home
    /// without it.
    /// </summary>
    static bool RocketSpent => RocketFlight.I?.Doomed ?? ShuttleDrop.Active;

    /// <param name="astro">Whether the first player was on foot when the party was saved.</param>
    public void ResumeRocket(RocketSave save, bool astro)
    {
        w.SpareBodies = Math.Clamp(save.bodies, 0, Respawn.BODIES);
        for (int seat = 0; seat < w.DeathAt.Length; seat++)
            w.DeathAt[seat] = save.deaths.ElementAtOrDefault(seat) is { Length: > 0 } biome ? biome : null;
        (w.RocketApproved, w.RocketAt) = (save.approved, save.rocketAt ?? "");
        ResumeOrbit(save);
        w.ShowOrbit();
        w.IntroWall = astro && save.introWall;
        if (w.IntroWall) IntroMounds.Stand(w);
        w.introForced |= save.introFall;
        ResumeWorkshops(save.factories);
        ResumeAssembly(save);
    }

    void ResumeOrbit(RocketSave save)
    {
        (w.PlatformVisited, w.respawnHoldResume) = (save.platform, save.respawnHold);
        (w.WarlordLeftPlatform, w.WarlordFollows) = (save.warlordLeft, save.warlordFollows);
        w.WarlordDeckResume = save.warlordDeckX;
        w.RibbonsLeft = Math.Clamp(save.ribbons, 0, PollenRibbons.COUNT);
        (w.aloftResume, w.aloftX) = (save.aloft is ALOFT_WITH_ROCKET or ALOFT_WITHOUT_ROCKET ? save.aloft : 0, save.aloftX);

        // Nothing goes on down here while the station is over another biome, so it is put there only for players on board.
        if (save.aloft == 0 || Biomes.ByKey(save.above) is not { } below || below == Biomes.Current) return;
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

    void ResumeAssembly(RocketSave save)
    {
        if (w.RocketDrone.Lives() && !float.IsNaN(save.droneX)) w.RocketDrone.Resume(new(save.droneX, save.droneY));
        var (placed, woke, carry) = w.RocketElsewhere && save.aloft == 0 ? EMPTY_TOWER : (save.placed, save.woke, save.carry);
        if (w.RocketBuild.Lives()) w.RocketBuild.Restore(placed, woke, carry, save.hang);

        // A drone that was saved in the air, and has no part to bring, flies home.
        if (w.RocketDrone.Lives() && w.RocketDrone.Busy && w.RocketDrone.Free) w.RocketDrone.FlyTo(w.RocketDrone.PadSpot);
    }

    /// <summary>
    /// Tells the statistics of a loaded party what is finished. Who saved during the last weld, or while a workshop opened, comes
    /// back with the rocket or the part ready.
    /// </summary>
    public void NoteFinished()
    {
        foreach (var workshop in new RocketWorkshop[] { w.RocketSmelter, w.RocketCarousel, w.RocketHive })
            workshop.Alive()?.NoteFinished();
        w.RocketBuild?.MarkReady();
    }

    /// <inheritdoc cref="World.SpentRobot"/>
    public static RobotSave SpentRobot(Robot r, float x)
    {
        var saved = r.Capture();
        saved.x = Maths.Round(x);
        return saved;
    }
}
