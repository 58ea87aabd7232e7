namespace Tarnwel;

// What a save keeps of the rocket, of the orbit, and of the spare bodies that wait there.
public sealed partial class World
{
    /// <summary>How a party that is saved on the platform came there: by rocket, or without one.</summary>
    const int ALOFT_BY_ROCKET = 1, ALOFT_WITHOUT = 2;

    /// <param name="robots">Receives the robots that the workshops hold, so that they are there again after a load.</param>
    public RocketSave CaptureRocket(List<RobotSave> robots)
    {
        var s = new RocketSave
        {
            factories =
            [
                RocketHive.Lives() ? RocketHive.Capture(robots) : new(),
                RocketCarousel.Lives() ? RocketCarousel.Capture(robots) : new(),
                RocketSmelter.Lives() ? RocketSmelter.Capture(robots) : new(),
            ],
            platform = PlatformVisited, bodies = SpareBodies, introWall = IntroWall, respawnHold = respawnHold,
            warlordLeft = WarlordLeftPlatform, warlordFollows = WarlordFollows,
            ribbons = RibbonsLeft, approved = RocketApproved, rocketAt = RocketAt ?? "",
            above = NextBiome == Biomes.Current.Key ? null : NextBiome,
            deaths = [.. DeathAt.Select(biome => biome ?? "")],
        };
        if (RocketBuild.Lives()) (s.placed, s.woke, s.carry) = (RocketBuild.Placed, RocketBuild.Woke, RocketBuild.Carrying);
        if (RocketDrone.Lives()) (s.droneX, s.droneY, s.hang) = (RocketDrone.Pos.X, RocketDrone.Pos.Y, RocketDrone.Hang);
        if (PlatformWarlord.I.Lives() && PlatformWarlord.I.OnDeck(out float deckX)) s.warlordDeckX = deckX;
        if (RocketFlight.Active && !Departing && PlatformVisit.SeatStays(0, out float x))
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

    /// <param name="astro">Whether the party starts with its pilot on foot.</param>
    public void ResumeRocket(RocketSave s, bool astro)
    {
        if (s == null) return;
        SpareBodies = Math.Clamp(s.bodies, 0, Respawn.BODIES);
        for (int seat = 0; seat < DeathAt.Length; seat++)
            DeathAt[seat] = s.deaths?.ElementAtOrDefault(seat) is { Length: > 0 } biome ? biome : null;
        (RocketApproved, RocketAt) = (s.approved, s.rocketAt ?? "");
        ResumeOrbit(s);
        IntroWall = astro && s.introWall;
        if (IntroWall) IntroMounds.Stand(this);
        ResumeWorkshops(s.factories ?? []);
        ResumeAssembly(s);
    }

    void ResumeOrbit(RocketSave s)
    {
        (PlatformVisited, respawnHoldResume) = (s.platform, s.respawnHold);
        (WarlordLeftPlatform, WarlordFollows, WarlordDeckResume) = (s.warlordLeft, s.warlordFollows, s.warlordDeckX);
        RibbonsLeft = Math.Clamp(s.ribbons, 0, RIBBONS);
        (aloftResume, aloftX) = (s.aloft, s.aloftX);

        // Over another biome the ground stands still, so that is only for a party that is up there.
        if (s.aloft == 0 || Biomes.ByKey(s.above) is not { } below || below == Biomes.Current) return;
        NextBiome = below.Key;
        (PlanetGlobe.Flying, PlanetGlobe.FlyAt) = (true, Array.IndexOf(Biomes.All, below));
        Log.Info("Запись: станция висит над биомом " + below.Title);
    }

    void ResumeWorkshops(List<RocketFactorySave> saved)
    {
        if (RocketHive.Lives() && saved.ElementAtOrDefault(0) is { } hive) RocketHive.Restore(hive);
        if (RocketCarousel.Lives() && saved.ElementAtOrDefault(1) is { } carousel) RocketCarousel.Restore(carousel);
        if (RocketSmelter.Lives() && saved.ElementAtOrDefault(2) is { } smelter) RocketSmelter.Restore(smelter);
    }

    void ResumeAssembly(RocketSave s)
    {
        if (RocketDrone.Lives() && !float.IsNaN(s.droneX)) RocketDrone.Resume(new(s.droneX, s.droneY));
        var (placed, woke, carry) = RocketElsewhere && s.aloft == 0 ? (0, false, -1) : (s.placed, s.woke, s.carry);
        if (RocketBuild.Lives()) RocketBuild.Restore(placed, woke, carry, s.hang);

        // A party that was saved during the last weld comes back with the rocket finished.
        RocketBuild?.MarkReady();
        if (RocketDrone.Lives() && RocketDrone.Busy && RocketDrone.Free) RocketDrone.FlyTo(RocketDrone.PadSpot);
    }

    /// <summary>Returns the record of a robot that a workshop uses up.</summary>
    public static RobotSave SpentRobot(Robot r, float x)
    {
        var saved = r.Capture();
        saved.x = Maths.Round(x);
        return saved;
    }
}
