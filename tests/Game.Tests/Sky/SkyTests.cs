using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Sky;

/// <summary>
/// The hours that these tests set count from 0 to 1 by day, and from 1 to 2 by night. ResumeDeck takes a player up to the
/// platform in space; the "deck" in the names of objects is a storm's layer of clouds.
/// </summary>
public class SkyTests
{
    static SpriteRenderer[] Shown(string name) => [.. Scenes.Find(name).GetAll<SpriteRenderer>().Where(sr => sr.Enabled)];

    /// <summary>
    /// The deck of clouds takes 20 seconds to come down or leave. It comes at a cover of 0.75 and stays while that is above 0.7.
    /// </summary>
    [Fact]
    public void TheDeckLowersOverTheWholeViewAndLeavesWithTheCover()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        Pass(cover: 0, seconds: 5);
        Assert.Empty(Shown("clouds"));

        world.weather.Storm = 1;
        Pass(cover: 1, seconds: 21);
        Assert.Contains(Shown("clouds"), sr => sr.Object.Name == "scud");
        var deck = Assert.Single(Shown("deck_2")).Bounds;
        float eye = world.ViewCam.Object.Position.X;
        Assert.InRange(deck.Y, 175, 179);
        Assert.True(deck.X <= eye - world.ViewHalf && deck.X + deck.W >= eye + world.ViewHalf);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Pass(cover: 0.72f, seconds: 30);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Single(Shown("deck_2"));

        world.weather.Storm = 0;
        Pass(cover: 0, seconds: 21);
        Assert.Empty(Shown("clouds"));

        void Pass(float cover, int seconds)
        {
            world.weather.Cloud = cover;
            for (int i = 0; i < 10 * seconds; i++)
            {
                world.clouds.Tick(0.1f);
                world.clouds.Place();
            }
        }
    }

    [Fact]
    public void APartyThatIsLoadedInAStormHasItsCloudsAtOnce()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--peace", "--save=" + file))
        {
            party.Frames(5);
            Weather.I.Cloud = 1;
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--peace", "--save=" + file);
        again.Frames(2);
        Assert.InRange(Assert.Single(Shown("deck_2")).Bounds.Y, 170, 185);
    }

    /// <param name="key">--birds: the air is as after a release of oxygen. --peace: it is as bad as at first.</param>
    [Theory]
    [InlineData("--birds", true)]
    [InlineData("--peace", false)]
    public void BirdsComeFromBeyondTheViewOnceTheAirIsGood(string key, bool fly)
    {
        using var party = new Party("--seed=5", key);
        var world = party.World;
        world.SkyClock(0.3f);
        world.SettleLight();
        party.Frames(5);
        Assert.DoesNotContain(Shown("sky_birds"), InView);
        party.Seconds(12);
        Assert.Equal(fly, Shown("sky_birds").Any(InView));

        bool InView(SpriteRenderer bird) => Math.Abs(bird.Object.Position.X - world.CameraX) < world.ViewHalf;
    }

    [Theory]
    [InlineData("--eclipse", 0.38f, Eclipse.Kind.Full, 1)]
    [InlineData("--eclipse", 0.55f, Eclipse.Kind.Full, 0.05f)]
    [InlineData("--eclipse", 0.72f, Eclipse.Kind.Full, 0.7f)]
    [InlineData("--omen",    0.55f, Eclipse.Kind.Omen, 1)]
    [InlineData("--peace",   0.55f, Eclipse.Kind.None, 1)]
    public void TheBrokenPlanetTakesTheDaylight(string key, float hour, Eclipse.Kind kind, float daylight)
    {
        using var party = new Party("--seed=5", key);
        party.World.SkyClock(hour);
        party.Frames(2);
        Assert.Equal(kind, Eclipse.I.Now);
        Assert.Equal(daylight, party.World.DaylightTarget(), 0.02);
    }

    [Fact]
    public void TheOmenOfAnEclipseThatIsPutOffFadesAway()
    {
        using var party = new Party("--seed=5", "--omen");
        party.World.SkyClock(0.4f);
        party.Frames(2);
        // As when a cave falls.
        party.World.SkyRedTomorrow = false;
        party.Seconds(1);
        Assert.NotEmpty(Shown(Eclipse.I.Object.Name));
        Assert.All(Shown(Eclipse.I.Object.Name), sr => Assert.InRange(sr.Color.A, 0.1f, 0.9f));
        party.Seconds(4);
        Assert.Empty(Shown(Eclipse.I.Object.Name));
    }

    [Fact]
    public void AnEclipseIsAsDarkInAnyWindowAndOverAnyHorizon()
    {
        using var party = new Party("--seed=5", "--eclipse");
        party.World.SkyClock(0.47f);
        Eclipse.I.Frame(party.World, aspect: 16f / 9, refH: 360);
        float usual = Eclipse.I.DayK;
        SkyGradients.Horizon = 0.1f;
        Eclipse.I.Frame(party.World, aspect: 0.9f, refH: 240);
        Assert.InRange(usual, 0.1f, 0.95f);
        Assert.Equal(usual, Eclipse.I.DayK);
    }

    [Fact]
    public void CreaturesStandInAweUntilTheLastOfTheAuroraIsGone()
    {
        using var party = new Party("--seed=5", "--aurora", "--night");
        GameConfig.I.aurora.fadeIn = GameConfig.I.aurora.fadeOut = 2;
        party.Until(() => Aurora.Awe, 30);
        party.Seconds(2);
        Assert.NotEmpty(Glows());

        Aurora.I.End();
        party.Seconds(1.6f);
        Assert.True(Aurora.Awe);
        party.Seconds(0.6f);
        Assert.False(Aurora.Awe || Aurora.I.WantsClear);
        Assert.Empty(Glows());

        SpriteRenderer[] Glows() => [.. party.World.Stage.GetAll<SpriteRenderer>().Where(Aurora.IsGlow)];
    }

    [Fact]
    public void AnAuroraThatIsEndedAtOnceNeverGrowsBright()
    {
        using var party = new Party("--seed=5", "--night", "--peace", "--calm");
        GameConfig.I.aurora.fadeIn = GameConfig.I.aurora.fadeOut = 2;
        party.Until(() => party.World.Daylight < 0.01f, 60);
        Aurora.I.Begin();
        party.Until(() => Aurora.I.On, 5);
        Aurora.I.End();
        party.Seconds(1);
        Assert.False(Aurora.Awe);
    }

    /// <summary>
    /// In space the sky goes on turning: the broken planet must not stay in front of the sun, nor the world in its shade.
    /// </summary>
    [Fact]
    public void AnEclipseEndsAlsoWhileEverybodyIsInSpace()
    {
        using var party = new Party("--seed=5", "--peace", "--eclipse");
        var w = party.World;
        party.Frames(2);
        w.CycleT = 0.55f * World.DayLength;
        party.Frames(2);
        Assert.InRange(Eclipse.I.DayK, 0, 0.1f);
        w.HoldTime(true);
        w.CycleT = World.DayLength - 0.5f;
        party.Seconds(1);
        Assert.Equal((true, Eclipse.Kind.None, 1f), (w.IsNight, Eclipse.I.Now, Eclipse.I.DayK));
    }

    [Fact]
    public void WhoeverLeavesABloodNightForSpaceSeesNoSecondEclipseThere()
    {
        using var party = new Party("--seed=5", "--peace", "--eclipse");
        var w = party.World;
        party.Frames(2);
        w.CycleT = World.DayLength;
        party.Frames(2);
        w.HoldTime(true);
        party.Frames(2);
        w.CycleT = World.NightLength;
        party.Frames(2);
        w.CycleT = 0.55f * World.DayLength;
        party.Frames(2);
        Assert.Equal((false, Eclipse.Kind.None, 1f), (w.IsNight, Eclipse.I.Now, Eclipse.I.DayK));
    }

    /// <summary>An aurora that ends while everybody is in space mustn't send a raid home before somebody is back.</summary>
    [Fact]
    public void AuroraFogAndThawWaitWhileEverybodyIsInSpace()
    {
        using var party = new Party("--seed=5", "--night", "--peace", "--calm", "--day=4");
        party.Until(() => party.World.IsNight, 5);
        (GameConfig.I.aurora.fadeIn, GameConfig.I.aurora.fadeOut, GameConfig.I.fog.fadeOut) = (0.1f, 0.5f, 0.5f);
        var frog = party.World.Hatch(BeastParts.Frog.Make(), side: 1);
        Aurora.I.Begin();
        party.Until(() => Aurora.Awe, 20);
        Fog.I.Begin(red: false);
        party.World.ReleaseOxygen(0, show: true);
        party.Frames(2);
        float thaw = party.World.OxygenAge;

        party.World.HoldTime(true);
        Aurora.I.End();
        Fog.I.End();
        party.Seconds(3);
        Assert.Equal((true, true, Enemy.St.Walk), (Aurora.Awe, Fog.I.On, frog.State));
        Assert.Equal(thaw, party.World.OxygenAge);

        party.World.HoldTime(false);
        party.Seconds(1);
        Assert.Equal((false, false, Enemy.St.Flee), (Aurora.Awe, Fog.I.On, frog.State));
    }

    /// <summary>
    /// The first two nights have no aurora. The night lasts ten seconds here, and an aurora begins in its first three.
    /// </summary>
    /// <param name="everyDays">
    /// Mean number of days between auroras. 2: one comes in every night that follows a night without. 0: none ever comes.
    /// </param>
    [Theory]
    [InlineData(2, 2, false)]
    [InlineData(3, 2, true)]
    [InlineData(3, 0, false)]
    public void AnAuroraComesByItselfAfterTheQuietDays(int day, int everyDays, bool comes)
    {
        using var party = new Party("--seed=5", "--peace", $"--day={day}");
        (GameConfig.I.aurora.everyDays, GameConfig.I.world.nightLength) = (everyDays, 10);
        party.World.SkyClock(1);
        party.Seconds(3.1f);
        Assert.Equal(comes, Aurora.I.WantsClear);
    }

    /// <summary>
    /// Otherwise players could leave a raid and come back until an aurora begins, which holds the creatures off. A hero who is
    /// lost at dusk comes back shortly before morning.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoComesLateInTheNightHasMissedItsAurora(bool lost)
    {
        using var party = new Party("--seed=5", "--peace", "--day=5");
        GameConfig.I.aurora.everyDays = 2;
        party.World.SkyClock(lost ? 1 : 1.4f);
        party.Frames(3);
        if (lost)
        {
            party.World.RespawnMorning();
            party.World.RespawnDescent();
            party.Frames(3);
        }
        Assert.False(Aurora.I.WantsClear);
    }

    [Fact]
    public void NorthernLightsThatOutlastTheirNightKeepThatSolsSkyClear()
    {
        using var party = new Party("--seed=5", "--peace", "--day=5");
        // Rain is certain, and hurricanes never come.
        (GameConfig.I.world.nightLength, GameConfig.I.weather.rainChance, GameConfig.I.weather.hurricaneEvery) = (30, 1.01f, 0);
        party.World.SkyClock(1.6f);
        Aurora.I.Begin();
        party.Until(() => Aurora.I.On, 10);
        party.Until(() => !party.World.IsNight, 15);
        party.Frames(3);
        Assert.Equal((true, (int)Weather.Stage.Idle), (Aurora.I.On, party.World.weather.Capture().stage));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void ShootingStarsCrossOnlyAClearSky(float cloud, bool fly)
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        party.Seconds(5);
        party.World.weather.Cloud = cloud;
        var stars = new ShootingStars(party.World);
        Painter.I.BeginFrame();
        for (int i = 0; i < 200; i++) stars.Draw(0.1f, party.World.ViewHalf);
        Painter.I.BeginFrame();
        Assert.Equal(fly, Painter.I.Drawn > 0);
    }

    [Fact]
    public void APartyLeftInAnEclipseIsInItsShadeAtOnce()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        (float, float, Weather.Phase) before;
        using (var party = new Party("--seed=5", "--peace", "--eclipse", "--save=" + file))
        {
            party.World.SkyClock(0.5f);
            party.Seconds(3);
            before = Shade(party.World);
            Assert.True(party.World.WriteSave());
        }
        using (var party = new Party("--seed=5", "--peace", "--eclipse", "--save=" + file))
        {
            party.Frames();
            Assert.Equal(before, Shade(party.World));
        }

        static (float, float, Weather.Phase) Shade(World w) =>
            (Maths.Round(10 * w.Daylight), Maths.Round(10 * w.BloodSun), w.weather.Now);
    }

    /// <summary>The rain turns to blood at once, and the pollen soon ends it.</summary>
    [Fact]
    public void ACaveThatFallsInARainyNightReddensTheSkyLittleByLittle()
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        var world = party.World;
        party.Seconds(5);
        world.weather.Rain = 1;
        world.CaveFell(cave: null);
        float was = world.BloodSun;
        for (int i = 0; i < 8 * 60; i++)
        {
            party.Frames();
            Assert.InRange(world.BloodSun - was, -0.02f, 0.02f);
            was = world.BloodSun;
        }
        Assert.Equal(1, was, 0.01f);
    }

    [Fact]
    public void ASecondViewOfAnotherSizeLeavesTheFirstItsPictures()
    {
        using var window = new WindowParty(["--seed=5"]);
        var world = window.World;
        window.Party.Frames(2);
        var first = SkyReal.AirShown;
        SkyReal.Frame(
            world.skyMat, world.skySr, quadSize: new(322, 362), camX: 0, dt: 0, slot: 1, window: new(0, 0, 1, 1));
        Assert.NotEqual(first.Width, SkyReal.AirShown.Width);
        window.Party.Frames(1);
        Assert.Same(first, SkyReal.AirShown);
    }

    /// <summary>The line between the players lies level, so each camera shows only a half of what it sees.</summary>
    [Theory]
    [InlineData(false, 0.15f)]
    [InlineData(false, 0.6f)]
    [InlineData(true, 0.15f)]
    public void TheSunStandsInBothPlayersHalvesOfTheScreen(bool space, float hour)
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--calm", "--coop"]);
        var world = window.World;
        for (int seat = 0; space && seat < 2; seat++) RocketFlight.ResumeDeck(seat, float.NaN);
        world.HoldApart(seat: 0, on: true);
        window.Party.Seconds(5);
        world.SkyClock(hour);
        window.Party.Seconds(0.5f);

        // The sky is painted again once a camera has seen it.
        window.Take();
        var photo = window.Take(() =>
        {
            foreach (var sr in Scenes.All<SpriteRenderer>())
                sr.Enabled &= sr == world.skySr || sr.Object.Name.StartsWith("flight_sky");
        });
        int[] disc = [.. photo.Pixels.Chunk(photo.Pixels.Length / 2).Select(half => half.Count(IsSun))];
        Assert.InRange(disc[0], 500, 3000);
        Assert.InRange(disc[1], 0.9f * disc[0], 1.1f * disc[0]);
    }

    static bool IsSun(Color32 p) => p is { R: 255, G: > 249, B: > 228 and < 240 };

    /// <summary>From orbit the sun is seen lower than from the ground, and the eclipse's planet has to follow it.</summary>
    [Fact]
    public void SeenFromOrbitAnEclipseCoversTheSunAndNoStormDimsTheRingedPlanet()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--eclipse"]);
        var world = window.World;
        RocketFlight.ResumeDeck(seat: 0, float.NaN);
        window.Party.Seconds(1);
        var planet = PlanetUnder(cloud: 0);
        Assert.True(planet.R > 150);
        Assert.Equal(planet, PlanetUnder(cloud: 1));
        Assert.True(SunAt(0.2f) > 500);
        Assert.Equal(0, SunAt(0.5f));

        int SunAt(float hour)
        {
            world.SkyClock(hour);
            window.Party.Frames(2);
            return window.Take(() =>
            {
                foreach (var sr in Scenes.All<SpriteRenderer>())
                    sr.Enabled &= sr.Object.Name.StartsWith("flight_sky") || sr.Object.Parent == Eclipse.I.Object;
            }).Pixels.Count(IsSun);
        }

        Color32 PlanetUnder(float cloud)
        {
            // A pixel of the ringed planet, and the picture's width.
            const int X = 1000, Y = 580, WIDTH = 1280;
            world.weather.Cloud = cloud;
            window.Party.Frames(1);
            return window.Take().Pixels[Y * WIDTH + X];
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverStaysOnTheGroundKeepsHisCloudsWhileTheOtherIsInSpace(int away)
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        RocketFlight.ResumeDeck(away, float.NaN);
        window.Party.Frames(5);
        window.World.PlaceView(1 - away);
        var clouds = Scenes.Find("SkyClouds").Get<SpriteRenderer>();
        Assert.Equal((true, 1f), (clouds.Enabled, clouds.Material.Values.Float(Shaders.Id("_Fade"))));
    }

    /// <summary>Above a storm's clouds there is a plain grey, which would hide the sky from a player who falls from space.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnlyWhoeverFliesSeesTheSkyAboveAStorm(int flies)
    {
        const float ABOVE_CLOUDS = 2000;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--storm"]);
        var world = window.World;
        world.weather.Settle();
        Seat.Second.Hero.X += 2000;
        window.Party.Seconds(22);
        world.SetSkyLevel(flies, ABOVE_CLOUDS, space: 0, limb: -1, rayAir: -1);
        for (int seat = 0; seat < Seat.MAX; seat++)
        {
            world.PlaceView(seat);
            Assert.Equal(seat == flies ? 0 : 1, Scenes.Find("deck_top").Get<SpriteRenderer>().Color.A, 0.01f);
        }
    }

    /// <param name="what">
    /// Object that draws the weather: rain, sand and aurora on a square in front of the view, snow as a mesh of the nearer flakes,
    /// which counts only near the ground.
    /// </param>
    /// <param name="away">Seat of the player who is in space.</param>
    [Theory]
    [InlineData("--storm", "rain_mid", 0)]
    [InlineData("--hurricane", "StormSand", 0)]
    [InlineData("--aurora", "Aurora", 0)]
    [InlineData("--snow", "SnowNear", 0)]
    [InlineData("--snow", "SnowNear", 1)]
    public void WhoeverStaysOnTheGroundKeepsHisWeatherWhileTheOtherIsInSpace(string key, string what, int away)
    {
        string place = key == "--snow" ? "--biome=winter" : "--biome=wastes", hour = key == "--aurora" ? "--night" : "--peace";
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", place, hour, key]);
        window.World.weather.Settle();
        window.Party.Seconds(30);
        float before = Strength();
        Assert.True(before > 0);
        RocketFlight.ResumeDeck(away, float.NaN);
        window.Party.Seconds(20);
        Assert.True(Strength() > 0.2f * before);

        float Strength()
        {
            window.World.PlaceView(1 - away);
            float strength = Seen(Scenes.Find(what));
            window.World.PlaceView(0);
            return strength;
        }

        static float Seen(SceneObject thing)
        {
            if (thing.Get<MeshRenderer>() is { } flakes) return flakes.Mesh.Bounds.Top < 1000 ? flakes.Mesh.IndexCount : 0;
            var square = thing.Get<SpriteRenderer>();
            if (!square.Enabled || !thing.ActiveInTree) return 0;
            var values = square.Material.Values;
            return thing.Name switch
            {
                "Aurora" => values.Vector(Shaders.Id("_Look")).W,
                "StormSand" => values.Float(Shaders.Id("_Dens")) * values.Color("_Color").A,
                _ => values.Float(Shaders.Id("_Dens")) * values.Float(Shaders.Id("_Bright")),
            };
        }
    }

    /// <summary>From above, that weather would be a plain grey, a twister as tall as the sky, or snow from nowhere.</summary>
    /// <param name="what">What belongs to the weather below the clouds.</param>
    /// <param name="flies">Seat of the player who is above the clouds.</param>
    [Theory]
    [InlineData("--storm", "deck_top", 0)]
    [InlineData("--storm", "deck_top", 1)]
    [InlineData("--hurricane", "StormTwisterFar", 0)]
    [InlineData("--hurricane", "StormTwisterFar", 1)]
    [InlineData("--snow", "SnowNear", 0)]
    [InlineData("--snow", "SnowNear", 1)]
    [InlineData("--diamond", "SnowCrystals", 0)]
    [InlineData("--diamond", "SnowCrystals", 1)]
    [InlineData("--pollen", "PollenGrains", 0)]
    [InlineData("--pollen", "PollenGrains", 1)]
    public void WhoeverFliesAboveTheCloudsLeavesTheirWeatherToHisPartnerBelow(string key, string what, int flies)
    {
        const float ABOVE = 2000;
        string place = key is "--snow" or "--diamond" ? "--biome=winter" : "--biome=wastes";
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--twister", place, key]);
        var w = window.World;
        w.weather.Settle();
        Seat.Second.Hero.X = w.hero.X + 3000;
        window.Party.Seconds(30);
        w.SetLift(flies, ABOVE);
        w.SetSkyLevel(flies, ABOVE, space: 0, limb: -1, rayAir: -1);
        window.Party.Seconds(5);
        Assert.Equal((false, true), (Seen(flies), Seen(1 - flies)));

        bool Seen(int seat)
        {
            w.PlaceView(seat);
            var thing = Scenes.Find(what);
            bool seen = thing.Get<MeshRenderer>() is { } flakes
                ? seat == flies ? flakes.Mesh.Bounds.Top > ABOVE / 2 : flakes.Mesh.Bounds.Y < ABOVE / 2
                : thing.Get<SpriteRenderer>() is { Enabled: true } shape
                    && (what == "deck_top" ? shape.Color.A : shape.Material.Values.Float(Shaders.Id("_Fade"))) > 0.01f;
            w.PlaceView(0);
            return seen;
        }
    }

    /// <summary>The first player's rocket has just left its tower, beside which the second player stands.</summary>
    [Fact]
    public void PollenGoesOnFallingOnWhoeverStandsBelowHisPartnersFlight()
    {
        // A grain needs less time than this through the whole view.
        const float SECONDS = 30, ABOVE = 1500;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--pollen"]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X;
        window.Party.Seconds(5);
        w.SetLift(seat: 0, ABOVE);
        w.SetSkyLevel(seat: 0, ABOVE, space: 0, limb: -1, rayAir: -1);
        window.Party.Seconds(SECONDS);
        var (eye, air) = (w.ViewCamera(1).Object.Position, Scenes.Find("PollenGrains").Get<MeshRenderer>());
        Assert.True(air.Enabled && air.Mesh.Bounds.Top > eye.Y, "Nothing falls any more.");
    }

    [Fact]
    public void SnowFallsOnWhoeverStaysAtAPortalWhileTheOtherIsAway()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--biome=winter", "--snow", "--outpost"]);
        var (w, post) = (window.World, Outpost.All[0]);
        w.weather.Settle();
        (w.hero.X, Seat.Second.Hero.X) = (post.X, post.X + 40);
        window.Party.Seconds(30);
        int before = Flakes();
        OutpostTrip.Begin(post, w.hero);
        window.Party.Seconds(14);
        Assert.True(OutpostTrip.SeatAway(0));
        Assert.True(Flakes() > 0.7f * before);

        static int Flakes() => Scenes.Find("SnowNear").Get<MeshRenderer>().Mesh.IndexCount;
    }
}
