using Game.Tests.Space;
using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>What two players in front of one screen see while one of them is away.</summary>
public class TwoViewsTests
{
    /// <summary>Seconds from a death until that player's half is black: the line between the halves turns level first.</summary>
    const float UNTIL_DARK = 2.3f;

    /// <param name="stays">whether he stays on the platform, and no shuttle takes him down again</param>
    static WindowParty Die(int seat, bool stays = true, params string[] keys)
    {
        var window = new WindowParty(["--seed=5", "--peace", "--coop", .. keys]);
        window.Party.Seconds(6);
        window.World.PlatformVisited = stays;
        Respawn.Begin(window.World, seat, direct: false);
        return window;
    }

    /// <summary>Returns whether the first player's half of the screen is black, and the second player's.</summary>
    static (bool First, bool Second) Black(WindowParty window) =>
        Halves(window, static pixel => Math.Max(pixel.R, Math.Max(pixel.G, pixel.B)) < 3);

    static (bool First, bool Second) White(WindowParty window) =>
        Halves(window, static pixel => Math.Min(pixel.R, Math.Min(pixel.G, pixel.B)) > 240);

    static (bool First, bool Second) Halves(WindowParty window, Func<Color32, bool> are)
    {
        window.Draws = true;
        window.Party.Frames(3);
        var pixels = window.Take().Pixels;
        bool low = Most(pixels.AsSpan(..(pixels.Length / 2)), are), high = Most(pixels.AsSpan((pixels.Length / 2)..), are);
        // Points from the line between the halves into the first player's.
        window.World.SeatPart(0, out var inside, out _);
        return inside.Y > 0 ? (high, low) : (low, high);
    }

    /// <summary>Whether most pixels are like that: a card that tells of an achievement may lie over them.</summary>
    static bool Most(ReadOnlySpan<Color32> pixels, Func<Color32, bool> are)
    {
        int count = 0;
        foreach (var pixel in pixels)
            if (are(pixel)) count++;
        return count > 0.8f * pixels.Length;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnlyTheDeadPlayersHalfGoesBlack(int seat)
    {
        using var window = Die(seat);
        window.Party.Seconds(UNTIL_DARK);
        Assert.Equal((seat == 0, seat == 1), Black(window));
    }

    /// <summary>
    /// Up there the hologram replaces the view scale from the menu: at the closest one, half a screen would cut off the falling
    /// pod.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ThePlatformsHologramZoomsOnlyWhoIsUpThere(int seat)
    {
        const float CLOSEST = 0.7f, POD_HEIGHT = 64;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        window.Party.Seconds(5);
        GameConfig.I.game.viewScale = CLOSEST;
        RocketFlight.ResumeDeck(seat, x: float.NaN);
        var visitor = new Visitor(window.Party, seat);
        visitor.BoardPod();
        visitor.Press(GameInput.Command.Down);
        visitor.Await(PlatformVisit.State.Dropped);
        while (visitor.Visit is { } visit)
        {
            var (middle, half) = window.World.SeenHeights(seat);
            Assert.True(visit.Bay.PodY + POD_HEIGHT <= middle + half, "The pod's top is cut off.");
            window.Party.Frames();
        }
        Assert.Equal(World.BaseZoom / CLOSEST, window.World.views[1 - seat].camZoom, 0.01f);
    }

    [Fact]
    public void ATwisterWalksPastWhoeverIsStillOnTheGround()
    {
        const float SOMEWHERE = 3000, NEAR = 1000;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--hurricane", "--twister"]);
        window.Party.Seconds(6);
        // On the platform, at the door.
        RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
        Seat.Second.Hero.X = SOMEWHERE;
        window.Party.Seconds(2);
        window.World.weather.Dust = 1;
        window.Party.Seconds(4);
        var twister = Duststorm.I.Object.Find("StormTwisterNear");
        Assert.InRange(twister.Position.X, SOMEWHERE - NEAR, SOMEWHERE + NEAR);
        // He also hears the other twister, far off on the horizon.
        window.Party.Seconds(4);
        var heard = Tarnwel.Engine.Audio.Sounding.Where(static source => source.Clip.Name == "storm_twister");
        Assert.Equal(2, heard.Count(static source => source.Volume > 0.02f));
    }

    [Fact]
    public void ATwisterThatHasPassedOnePlayerStaysForTheOtherAndThenGoes()
    {
        const float FAR = 3000;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--hurricane", "--twister"]);
        SceneObject Twister() => Duststorm.I.Object.Find("StormTwisterNear");
        window.Party.Seconds(6);
        window.World.weather.Dust = 1;
        window.Party.Until(() => Twister() != null, 20);
        int way = Maths.Side(window.World.weather.WindNow);
        (window.World.hero.X, Seat.Second.Hero.X) = (Twister().Position.X - FAR * way, Twister().Position.X);
        window.Party.Seconds(8);
        Assert.NotNull(Twister());
        // It still walks towards him, but from so far away that it is given up.
        Seat.Second.Hero.X += FAR * way;
        window.Party.Seconds(8);
        Assert.Null(Twister());
    }

    [Fact]
    public void ATitansBlastDazzlesBothWhereverTheyAre()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--titan"]);
        Seat.Second.Hero.X = TitanField.I.X + 3000;
        TitanField.I.Hit(TitanField.I.Hp);
        window.Party.Until(() => !TitanField.I.Lives(), 10);
        Assert.Equal((true, true), White(window));
    }

    [Fact]
    public void ATitansBlastWhitensTheSeaToo()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--titan", "--biome=islands"]);
        TitanField.I.Hit(TitanField.I.Hp);
        window.Party.Until(() => !TitanField.I.Lives(), 10);
        Assert.Equal((true, true), White(window));
    }

    /// <summary>The second player has the lower half of the screen, and the street to the right of the hall at its edge.</summary>
    [Fact]
    public void TheStreetIsDarkForASecondPlayerAtTheFarEndOfTheLongestHall()
    {
        // The brightest green, of 255, that the dark street may have.
        const int DIM = 128;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--lab"]);
        window.Party.Seconds(6);
        var hall = window.World.PetLabInside.Guests;
        (window.World.hero.X, Seat.Second.Hero.X) = (hall.Lo, hall.Hi);
        SecretGuests.Resume([hall.Key, hall.Key]);
        window.Party.Seconds(4);
        var photo = window.Take();
        for (int row = 0; row < photo.Height / 2; row++)
            Assert.InRange(photo.Pixels[(row + 1) * photo.Width - 1].G, 0, DIM);
    }

    [Fact]
    public void AToolWorksInTheViewThatIsClicked()
    {
        var mouse = Devices.AddVirtualMouse("Mouse");
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var (w, second, head) = (window.World, Seat.Second.Hero, RobotParts.WorkerHead);
        second.X = w.hero.X + 3000;
        window.Party.Until(() => w.ViewsSplit, 5);
        window.Party.Seconds(2);
        var robot = w.SpawnUnit(side: 1, second.X + 60, head, head.Bodies[0], head.Chassis[0]);
        Cheats.Kill = true;
        window.Party.Frames(2);
        var at = w.ViewCamera(1).ToScreen(robot.Pos + new Vector2(0, 15));
        mouse.SetState(new(at.X, at.Y), default, left: true, right: false);
        window.Party.Frames();
        Assert.True(robot.Hp <= 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverQuitsInSpaceLeavesADarkHalfAndSeesAgainWhenHeComesBack(bool stays)
    {
        using var window = Die(seat: 1, stays);
        window.Party.Until(() => window.World.SecondAloft, 10);
        window.Party.Seconds(4);
        window.World.LeaveSecond();
        window.Party.Frames(3);
        Assert.Equal((false, true), Black(window));
        Assert.Equal(Color.Black, window.World.cutVeil.Color);
        window.World.JoinSecond();
        Assert.Equal(0, window.World.cutVeil.Color.A);
    }

    [Fact]
    public void WhoeverQuitsOnThePlanetBelowHisPartnersCapsuleLeavesADarkHalf()
    {
        using var window = Die(seat: 0, stays: false);
        window.Party.Until(() => World.FirstAloft, 10);
        window.Party.Seconds(4);
        window.World.LeaveSecond();
        window.Party.Frames(3);
        Assert.True(Black(window).Second);
    }

    /// <summary>On his way from portal to portal his walker is a clot that swims under the ground.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverTravelsUnderTheGroundSeesAllOfHisClot(int seat)
    {
        // Height of the clot's lower edge on its way.
        const float CLOT_FOOT = -51;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--outpost"]);
        var (w, post, hero) = (window.World, Outpost.All[0], Seat.All[seat].Hero);
        post.Restore(new() { state = (int)Outpost.State.Open });
        hero.X = post.X - 20;
        OutpostTrip.Begin(post, hero);
        window.Party.Until(() => OutpostTrip.Of(seat).Doing == OutpostTrip.Step.Under, 10);
        window.Party.Seconds(1);

        // Whoever has the upper half sees his picture from its middle up.
        w.SeatPart(seat, out var inside, out _);
        var eye = w.ViewCamera(seat);
        float bottom = eye.Object.Position.Y - (inside.Y > 0 ? 0 : eye.HalfHeight);
        Assert.InRange(bottom, 2 * CLOT_FOOT, CLOT_FOOT);

        window.Party.Until(() => !OutpostTrip.Of(seat).Lives(), 40);
        Assert.Equal(0, w.LiftOf(seat));
    }

    /// <summary>The murk around a traveller takes ten seconds to clear; by then he and his partner have long shared a picture.</summary>
    [Fact]
    public void WhoeverStandsBesideAPortalDoesntSeeTheMurkOfHisPartnersTrip()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--outpost"]);
        var (w, post) = (window.World, Outpost.All[0]);
        post.Restore(new() { state = (int)Outpost.State.Open });
        (w.hero.X, Seat.Second.Hero.X) = (post.X - 20, post.X - 80);
        OutpostTrip.Begin(post, w.hero);
        window.Party.Until(() => OutpostTrip.Of(0).Doing == OutpostTrip.Step.Under, 10);
        window.Party.Seconds(1);
        var murk = Scenes.All<PortalScreen>().Single().Object.Get<SpriteRenderer>();
        Assert.True(murk.Enabled);
        // The traveller comes up out of the ground.
        new Visitor(window.Party).Press(GameInput.Command.Up);
        window.Party.Until(() => !w.ViewsSplit, 10);
        window.Party.Seconds(1);
        Assert.False(murk.Lives() && murk.Enabled);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverFallsInAPodSeesItUntilItLands(int seat)
    {
        const float POD_TALL = 64;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var w = window.World;
        ShuttleDrop.FromSpace(w, resetTower: false, seat);
        var pod = ShuttleDrop.Of(seat);
        window.Party.Until(() => pod.Alt < 1000, 60);
        window.Party.Until(() =>
        {
            var (middle, half) = w.SeenHeights(seat);
            if (pod.Falling) Assert.InRange(pod.PodAt.Y, middle - half, middle + half - POD_TALL);
            return !pod.Falling;
        }, 10);
    }

    /// <summary>Each machine shows one player's view. The other one's sky wouldn't fill it, or would lie in its middle.</summary>
    [Theory]
    [InlineData(0, "--intro")]
    [InlineData(1, "--intro")]
    [InlineData(1, "--coast")]
    public void BothMachinesShowThePlanetBelowTheSharedPodOrRocket(int seat, string flight)
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", flight]);
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (true, true, seat);
        window.Party.Seconds(6);
        List<bool> own = [];
        Camera.Before += eye =>
        {
            foreach (var sky in Scenes.All<FlightSky>())
                if (sky.Object.Get<SpriteRenderer>().Enabled) own.Add(sky.Object.Parent == eye.Object);
        };
        window.Take();
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (false, false, 0);
        Assert.Equal([true], own);
    }

    /// <summary>He came to his host's party while that one woke in his capsule, and both go down in one pod.</summary>
    [Fact]
    public void AGuestsScreenIsDarkTooWhenHisHostTakesHimFromThePlatform()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        window.Party.Seconds(6);
        (window.World.PlatformVisited, Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (false, true, true, 1);
        Respawn.Begin(window.World, seat: 0, direct: false);
        window.Party.Until(() => RocketFlight.SeatOnPlatform(0, out _), 10);
        RocketFlight.ResumeDeck(seat: 1, x: float.NaN);
        window.Party.Until(() => ShuttleDrop.Active, 60);
        var seen = Black(window);
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (false, false, 0);
        Assert.Equal((true, true), seen);
    }

    [Fact]
    public void WhoeverLandsARocketSeesMostOfItAllTheWay()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--touchdown"]);
        var (w, rocket) = (window.World, RocketLanding.I);
        window.Party.Seconds(3);
        window.Party.Until(() =>
        {
            var (middle, half) = w.SeenHeights(seat: 0);
            float y = rocket.Body.Y, seen = Math.Min(middle + half, y + RocketBody.H) - Math.Max(middle - half, y);
            Assert.InRange(seen / RocketBody.H, 0.6f, 1.001f);
            return y <= 0;
        }, 60);
    }

    [Fact]
    public void ASecondPlayerAloneOnThePlatformSeesHisPodInTheShaft()
    {
        const float POD_MID = 32;
        using var window = Die(seat: 1);
        var me = new Visitor(window.Party, seat: 1);
        me.Await(PlatformVisit.State.Dome);
        me.Use(Visitor.At(DomeLounge.Cryo.DoorX), PlatformVisit.State.Free);
        me.BoardPod();
        me.Press(GameInput.Command.Down);
        window.Party.Seconds(6);

        // He has the lower half of the screen.
        var eye = window.World.ViewCamera(1);
        float middle = eye.Object.Position.Y;
        Assert.InRange(me.Visit.Bay.PodY + POD_MID, middle - eye.HalfHeight, middle);
    }

    /// <summary>A turret's orb bursts right below him, and a shooting star crosses his partner's sky.</summary>
    [Fact]
    public void WhoIsInSpaceSeesNothingOfTheNightBelow()
    {
        // Sorting orders of a shooting star, and of the flash with which an orb bursts.
        const int STAR = -50, FLASH = 7605;
        using var window = Die(seat: 0, keys: "--night");
        new Visitor(window.Party).Await(PlatformVisit.State.Dome);
        OrbDeath.Spawn(new(window.World.ViewCamera(0).Object.Position.X, 80), floor: 0, order: 0, sound: null);

        HashSet<(int Layer, int Order)> seen = [];
        window.Party.Until(() =>
        {
            // The night must not end before a star has fallen.
            window.World.CycleT = 1;
            foreach (var shape in Scenes.All<SpriteRenderer>())
                if (shape.Object.Name == "prim" && shape.Order is STAR or FLASH) seen.Add((shape.Object.Layer, shape.Order));
            return seen.Contains((World.ViewOnlyLayer(seat: 1), STAR));
        }, 60);
        Assert.DoesNotContain(seen, shape => shape.Layer == World.ViewOnlyLayer(seat: 0));
    }

    /// <summary>
    /// The sea, lamplight in the drops and the glow of the ground mustn't take on the light around the first player.
    /// </summary>
    /// <param name="space">Whether he is in space, and not in a dark wood.</param>
    [Theory]
    [InlineData("--biome=islands --night", true)]
    [InlineData("--night --acid --rain", true)]
    [InlineData("--bloodnight", false)]
    public void WhoeverStaysOnTheGroundSeesNothingOfTheLightAroundHisPartner(string keys, bool space)
    {
        // Pixels: those that may differ by chance, the frame counter's width, and what belongs to the line between the halves.
        const int FEW = 100, COUNTER = 120, LINE = 4;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", .. keys.Split(' ')]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X + 3000;
        w.apartHold[0] = true;
        window.Party.Seconds(20);
        w.weather.Settle();
        window.Party.Seconds(4);
        Photo before = window.Take(), twin = window.Take();
        if (space) w.SetSkyLevel(seat: 0, skyLift: 20000, space: 1, limb: -1, rayAir: -1);
        else Gloom.Add(w, w.hero.X - 1000, w.hero.X + 1000, () => 1);
        window.Take();
        var changes = before.Changes(window.Take(), twin);
        int changed = changes.Pixels.Where((pixel, i) => pixel.R == 255 &&
            i % changes.Width < changes.Width - COUNTER && i / changes.Width < changes.Height / 2 - LINE).Count();
        Assert.InRange(changed, 0, FEW);
    }

    /// <summary>The first is on foot, so his view is narrower.</summary>
    [Fact]
    public void TheMorningsFogReachesBothEdgesOfTheSecondPlayersView()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X + 3000;
        AstroEscape.ResumeAt(w, w.hero.X, walkerFace: 1, w.hero.X + 60, seat: 0, hangar: false);
        window.Party.Seconds(8);
        w.CycleT = 0;
        window.Party.Seconds(1);
        var eye = w.ViewCamera(1);
        float middle = eye.Object.Position.X;
        var fog = Scenes.All<SpriteRenderer>().Where(part => part.Object.Name == "haze" && part.Enabled).ToList();
        foreach (float edge in (float[])[middle - eye.HalfWidth, middle + eye.HalfWidth])
            Assert.Contains(fog, part => part.Object.Position.X <= edge && edge <= part.Object.Position.X + part.Object.Scale.X);
    }

    [Fact]
    public void DustCracklesInTheSkyOfBothPlayers()
    {
        // Sorting order of the small lightnings in the dust.
        const int CRACKLE = 7203;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--hurricane"]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X + 3000;
        window.Party.Until(() => w.ViewsSplit, 5);
        window.Party.Seconds(2);
        w.weather.Dust = 1;
        for (int seat = 0; seat < 2; seat++)
        {
            var (middle, half) = w.SeenHeights(seat);
            window.Party.Until(() => Scenes.All<SpriteRenderer>().Any(line =>
                line.Enabled && line.Object.Name == "prim" && line.Order == CRACKLE && line.Material == World.UnlitMaterial &&
                line.Object.Layer == World.ViewOnlyLayer(seat) && Math.Abs(line.Object.Position.Y - middle) < half), 60);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void BothPlanetsHangWithinEachPlayersHalfAtMidnight(int seat)
    {
        // The sky's clock goes from 0 to 1 by day and from 1 to 2 by night.
        const float MIDNIGHT = 1.5f;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var w = window.World;
        // Each has his own half, though they stand together.
        w.apartHold[0] = true;
        window.Party.Seconds(5);
        w.SkyClock(MIDNIGHT);
        window.Party.Frames(2);
        w.PlaceView(seat);
        var (middle, half) = w.SeenHeights(seat);
        foreach (var planet in (SceneObject[])[w.saturn, w.planet])
        {
            var box = planet.Get<SpriteRenderer>().Bounds;
            Assert.InRange(box.Y, middle - half, middle + half);
            Assert.InRange(box.Top, middle - half, middle + half);
        }
    }

    [Fact]
    public void BirdsAndStormCloudsCrossBothPlayersHalves()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--birds"]);
        var w = window.World;
        w.apartHold[0] = true;
        window.Party.Seconds(15);
        BothSee("bird");
        w.weather.Force(Weather.Phase.Storm, Weather.RainKind.Water);
        window.Party.Seconds(60);
        BothSee("deck_2");

        void BothSee(string name)
        {
            for (int seat = 1; seat >= 0; seat--)
            {
                w.PlaceView(seat);
                var (middle, half) = w.SeenHeights(seat);
                Assert.Contains(Scenes.All<SpriteRenderer>(), sr => sr.Object.Name == name && sr.Enabled &&
                    sr.Bounds.Y < middle + half && sr.Bounds.Top > middle - half);
            }
        }
    }

    /// <summary>
    /// In the colossus he looks for the sign that he must wait for his partner, in the closest view too. He doesn't look over the
    /// storm's clouds.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhomALiftCarriesUpSeesWhereHeIsInHalfAScreen(bool inColossus)
    {
        string[] keys = ["--seed=5", "--peace", "--coop", "--storm"];
        using var window = new WindowParty(inColossus ? [.. keys, "--colossus"] : keys);
        var (party, w) = (window.Party, window.World);
        party.Seconds(6);
        GameConfig.I.game.viewScale = 0.7f;
        Seat.Second.Hero.X = w.hero.X - 3000;
        if (inColossus) w.hero.X = ColossusField.I.Inside;
        else
        {
            RocketDock.Demo();
            w.hero.X += 150;
        }
        party.Until(() => w.hero.Pos.Y >= (inColossus ? ColossusData.Recess : RocketGear.FLOOR), 30);
        party.Seconds(3);
        var ring = ColossusField.I?.rig.Object.Find("ring").Get<SpriteRenderer>();
        var sought = ring?.Bounds ?? w.hero.Body.Value;
        var (middle, half) = w.SeenHeights(seat: 0);
        Assert.InRange(sought.Y, middle - half, middle + half);
        Assert.InRange(sought.Top, middle - half, middle + half);
        w.weather.Settle();
        party.Seconds(20);
        w.PlaceView(0);
        var cloud = Scenes.All<SpriteRenderer>().Single(static sr => sr.Object.Name == "deck_1");
        Assert.InRange(cloud.Bounds.Top, middle + half, float.MaxValue);
        if (!inColossus) return;
        // Once both share the whole screen again, the clouds hang where they always do.
        Seat.Second.Hero.X = w.hero.X;
        party.Seconds(5);
        w.PlaceView(0);
        Assert.Equal((World.PART_WHOLE, 0f), (w.SeatPart(0, out _, out _), w.CloudDrop));
    }

    /// <summary>Above the clouds there is only a plain colour.</summary>
    [Fact]
    public void WhileTheLineTurnsNobodyLooksOverTheStormClouds()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--storm"]);
        var w = window.World;
        window.Party.Seconds(45);
        w.apartHold[0] = true;
        // 0 for an upright line, 1 for a level one.
        float mostLevel = 0;
        while (!w.CutTurned)
        {
            window.Party.Frames();
            w.PlaceView(1);
            w.SeatPart(1, out var inside, out _);
            var eye = w.ViewCamera(1);
            // The highest place that the second player sees lies at the side of the screen.
            float top = inside.Y == 0 ? 1 : Math.Min(eye.Aspect * Math.Abs(inside.X / inside.Y), 1);
            var cloud = Scenes.All<SpriteRenderer>().Single(static sr => sr.Object.Name == "deck_1");
            Assert.InRange(cloud.Bounds.Top, eye.Object.Position.Y + top * eye.HalfHeight, float.MaxValue);
            if (top == 1) mostLevel = Math.Max(mostLevel, -inside.Y);
            w.PlaceView(0);
        }
        Assert.InRange(mostLevel, 0.5f, 1);
    }

    [Fact]
    public void ASaluteBurstsWithinEachPlayersHalf()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--night"]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X + 3000;
        window.Party.Seconds(4);
        for (int seat = 0; seat < 2; seat++)
            for (int i = 0; i < 5; i++) Fireworks.Launch(Seat.All[seat].Hero.Pos, last: false);
        window.Party.Until(() => Bursts().Count() == 10, 4);
        var (middle, half) = w.SeenHeights(seat: 0);
        Assert.All(Bursts(), burst => Assert.InRange(burst.Object.Position.Y, middle, middle + half));

        IEnumerable<Light2D> Bursts() => Fireworks.I.Object.GetAll<Light2D>().Where(static light => light.Enabled);
    }

    /// <summary>One of them sees only the upper half of his camera's picture, the other the lower half.</summary>
    [Fact]
    public void BothPlayersSeeASatelliteFall()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var w = window.World;
        Seat.Second.Hero.X = w.hero.X + 3000;
        window.Party.Until(() => w.ViewsSplit, 5);
        window.Party.Seconds(2);
        w.DropSatellite(x: 9000);
        for (int seat = 0; seat < 2; seat++)
        {
            var eye = w.ViewCamera(seat);
            var fall = Scenes.All<Skyfall>().Single(fall => fall.Cam == eye);
            w.SeatPart(seat, out var inside, out _);
            foreach (int end in (int[])[0, 1]) Assert.True((fall.Arc(end).Y - eye.Object.Position.Y) * inside.Y > 0);
        }
    }

    /// <summary>In the other player's view, the factory's windows and holes lie behind a walker that passes.</summary>
    /// <param name="network">whether they play over the network: then the first player's machine draws no other view</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    public void OnlyWhoeverOrdersARobotSeesTheFactoryInFrontOfTheDark(int seat, bool network)
    {
        // Sorting order of the dark veil that the order screen lays over the world.
        const int VEIL = 8000;
        using var window = new WindowParty(["--seed=5", "--peace", "--coop", "--night"]);
        window.Party.Seconds(6);
        var (w, factory) = (window.World, window.World.Factory);
        // Its windows are lit once it can sell a robot.
        Cheats.FreeBuilds = true;
        Lockstep.On = Lockstep.Pair = network;
        w.Shop.Open(seat);
        window.Party.Seconds(2);
        List<(bool Own, string Part, int Order)> seen = [];
        Camera.Before += eye => seen.AddRange(factory.Object.GetAll<SpriteRenderer>()
            .Where(static part => part.Enabled && part.Object.Name is "sprite" or "lamp_px" or "ruin")
            .Select(part => (eye == w.ViewCamera(seat), part.Object.Name, part.Order)));
        window.Take();
        Assert.All(seen, part => Assert.Equal(part.Own, part.Order > VEIL));
        const int KINDS = 3;
        Assert.Equal(KINDS * (network ? 1 : 2), seen.Select(static part => (part.Own, part.Part)).Distinct().Count());
    }

    /// <summary>It bursts high above him, and so above the edge of his half.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ADistressFlareFloodsItsOwnersHalfWithRed(int seat)
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        Seat.Second.Hero.X = window.World.hero.X + 3000;
        window.Party.Seconds(4);
        var before = Redness(window);
        var flare = SosFlare.Launch(Seat.All[seat].Hero.Pos, seat, Entity.ORDER_SHOT);
        window.Party.Until(() => flare.EdgeNow > 0.9f, 10);
        var now = Redness(window);
        Assert.True(seat == 0 ? now.First > before.First + 5 : now.Second > before.Second + 5, $"{before} became {now}.");
    }

    /// <summary>Not even the factory's screen, or the black in which he loses his own body, hides from him that he is needed.</summary>
    /// <param name="dies">whether he is dying, and not ordering a robot</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OverTheNetworkAFriendsFlareShowsOnACoveredScreen(bool dies)
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        var w = window.World;
        (w.hero.X, Seat.Second.Hero.X) = (w.Factory.X, w.Factory.X + 100);
        Lockstep.On = Lockstep.Pair = true;
        if (!dies) w.Shop.Open(seat: 0);
        window.Party.Seconds(2);
        var flare = SosFlare.Launch(Seat.Second.Hero.Pos, seat: 1, Entity.ORDER_SHOT);
        window.Party.Until(() => flare.EdgeNow > 0.9f, 10);
        if (dies) Respawn.Begin(w, seat: 0, direct: false);
        window.Party.Seconds(dies ? 1.2f : 0.1f);
        var (upper, lower) = Redness(window);
        flare.Object.DiscardNow();
        window.Party.Frames();
        var dark = Redness(window);
        (Lockstep.On, Lockstep.Pair) = (false, false);
        Assert.True(upper + lower > dark.First + dark.Second + 5, $"{upper} and {lower} became {dark}.");
    }

    /// <summary>How much redder than green each player's half is on average; the first has the upper one.</summary>
    static (double First, double Second) Redness(WindowParty window)
    {
        var pixels = window.Take().Pixels;
        int half = pixels.Length / 2;
        return (pixels.Skip(half).Average(pixel => pixel.R - pixel.G), pixels.Take(half).Average(pixel => pixel.R - pixel.G));
    }
}
