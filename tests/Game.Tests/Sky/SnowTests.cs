using Game.Tests.Drawn;
using Game.Tests.Explore;
using Game.Tests.Hero;
using Game.Tests.Machines;
using Tarnwel;

namespace Game.Tests.Sky;

public class SnowTests
{
    static Drive Winter(params string[] keys)
    {
        var drive = new Drive(["--biome=winter", "--peace", .. keys]);
        Weather.HoldClear = !keys.Contains("--blizzard");
        return drive;
    }

    static float Mean(Func<float, float> top, float from, float to) =>
        Enumerable.Range((int)from, (int)(to - from)).Average(x => top(x));

    /// <summary>The snow's mean depth between two places, in pixels.</summary>
    static float Snow(float from, float to) => Mean(SnowCore.Depth, from, to);

    [Fact]
    public void SnowLiesOnEveryKindOfBuildingThatTakesIt()
    {
        using var drive = Winter("--outpost");
        drive.For(0.1f);
        var bare = Scenes.All<Entity>().Where(e => SnowCore.Wintry(e) && !e.Object.GetAll<SpriteRenderer>().Any(TakesSnow));
        Assert.Empty(bare.Select(e => e.GetType().Name).Distinct());

        static bool TakesSnow(SpriteRenderer picture) =>
            picture.Values.Float("_Wintry") > 0 || picture.Material.Values.Float("_Wintry") > 0;
    }

    [Fact]
    public void ABlizzardRaisesTheSnowInSightOutOfSightAndFarAway()
    {
        using var drive = Winter("--blizzard");
        // No snow lies on the titan's shaft, which stands in the last of these places.
        TitanShaft.I.Object.Discard();
        Weather.I.Snow = Weather.I.Blizzard = 1;
        float[] places = [-300, 900, 5000];
        float[] before = [.. places.Select(x => Snow(x, x + 600))];
        drive.For(20);
        // Far away it catches up as soon as a view comes near.
        Assert.Equal(before[2], Snow(5000, 5600));
        SceneTable.GoTo(drive.Party.World, 5700);
        drive.For(0.5f);
        for (int i = 0; i < places.Length; i++) Assert.InRange(Snow(places[i], places[i] + 600) - before[i], 2, 40);
    }

    /// <summary>The player may choose another size in the pause menu, or make the window wider.</summary>
    [Fact]
    public void TheSnowReachesTheEdgesOfAViewThatWidensInAPause()
    {
        using var drive = Winter();
        // The snow is painted in pieces of 960 pixels, and one ends 400 pixels to the right of here.
        SceneTable.GoTo(drive.Party.World, 560);
        GameConfig.I.game.viewScale = 0.5f;
        drive.For(5);
        Halt.Paused = true;
        drive.For(0.1f);
        GameConfig.I.game.viewScale = 1.5f;
        drive.For(5);
        Assert.True(drive.Party.World.ViewCamera(0).HalfWidth > 450);
        SnowReachesTheEdges();
    }

    /// <summary>Ten frames a second: the view moves far in each, after the snow has been painted.</summary>
    [Fact]
    public void TheSnowReachesTheEdgesOfAViewThatFollowsAFastWalker()
    {
        using var drive = Winter();
        Time.ForcedDelta = 0.1f;
        foreach (int way in (int[])[1, -1])
            for (int frame = 0; frame < 200; frame++)
            {
                GameInput.First.Fed = new() { Axis = (sbyte)(127 * way), Boost = true };
                drive.Party.Frames();
                SnowReachesTheEdges();
            }
    }

    static void SnowReachesTheEdges()
    {
        var view = World.I.ViewCamera(0);
        var snow = Scenes.All<MeshRenderer>().Where(r => r.IsOn() && r.Object.Name == "SnowPiles").Select(r => r.Bounds).ToList();
        Assert.True(snow.Min(box => box.X) <= view.Object.Position.X - view.HalfWidth, "The left edge is bare.");
        Assert.True(snow.Max(box => box.Right) >= view.Object.Position.X + view.HalfWidth, "The right edge is bare.");
    }

    [Fact]
    public void FlakesOfABlizzardAlwaysFindRoomInTheAirAndSoDoNotComeInWaves()
    {
        using var drive = Winter("--blizzard", "--wind=1");
        Weather.I.Snow = Weather.I.Blizzard = 1;
        drive.For(8);
        // SnowCore.FLAKES, the room for them, is 3000.
        drive.For(6, each: () => Assert.InRange(SnowCore.I.Flying, 1500, 2950));
    }

    /// <summary>A view arrives like this in a party that is loaded while it snows, and after a landing.</summary>
    [Fact]
    public void WhereverAViewArrivesTheAirIsFullOfSnow()
    {
        using var drive = Winter();
        Weather.I.Snow = 1;
        drive.For(0.1f);
        int usual = SnowCore.I.Flying;
        Assert.InRange(usual, 800, 2900);
        World.CamLift = World.SkyLift = 2000;
        drive.For(0.1f);
        Assert.Equal(0, SnowCore.I.Flying);
        World.CamLift = World.SkyLift = 0;
        drive.For(0.1f);
        Assert.InRange(SnowCore.I.Flying, 0.8f * usual, 1.2f * usual);
    }

    [Fact]
    public void APilotOnFootStandsOutOfTheSnow()
    {
        using var drive = Winter("--astro");
        drive.For(3);
        var pilot = Astronaut.I.Picture.Bounds;
        Assert.InRange(pilot.Y + pilot.H - SnowCore.Depth(Astronaut.I.X), 10, 20);
    }

    /// <summary>
    /// Three sprites show the pilot: "climber" while he climbs out of his walker or into it, "astro" between the walker and the
    /// titan, and "astro_fx" when he crawls out of the titan's head or lies dead.
    /// </summary>
    [Theory]
    [InlineData("legs",   "astro_board")]
    [InlineData("spider", "astro_spider")]
    [InlineData("tracks", "astro_tracks")]
    public void APilotWhoClimbsCrawlsOrHasDiedStandsOutOfTheSnowToo(string walker, string climber)
    {
        // Pixels by which the pilot may sink in: to his knees. And the depth from which on he counts as wading.
        const float SUNK = 6.5f, DEEP = 10;
        using var drive = new Drive("--biome=winter", "--peace", "--snow", "--titan", "--walker=" + walker);
        // The snow around a wreck is shallow.
        foreach (var wreck in drive.Party.World.Wrecks) wreck.X = drive.EmptyGround();
        GameConfig.I.snow.grow = 2;
        drive.For(60);
        HashSet<string> waded = [];
        void Watch(Func<bool> done) => drive.Party.Until(() =>
        {
            foreach (string name in (string[])["astro", climber, "astro_fx"])
            {
                if (Scenes.Find(name)?.Get<SpriteRenderer>() is not { Enabled: true } pilot) continue;
                var at = pilot.Object.Position;
                // The place of astro_fx is an edge of its picture, not the pilot's middle.
                float snow = SnowCore.Depth(name == "astro_fx" ? Astronaut.I.X : at.X);
                Assert.True(at.Y > snow - SUNK, $"{name} is {snow - at.Y} px deep in the snow at {at.X}.");
                if (snow > DEEP) waded.Add(name);
            }
            return done();
        }, 40);

        new TitanRide(drive.Party).BeginBoarding();
        Watch(() => TitanField.SeatIn(0));
        new TitanRide(drive.Party).BeginLeaving();
        Watch(() => !TitanField.Busy);
        TitanField.I.SeatPilot(0);
        TitanField.I.Hit(TitanField.I.Hp);
        Watch(() => Astronaut.Out);
        AstroEscape.I.Hit();
        float over = WorldTime.Now + 2;
        Watch(() => WorldTime.Now > over);
        Assert.Equal(3, waded.Count);
    }

    /// <summary>A broken walker drags itself home.</summary>
    [Theory]
    [InlineData("wastes", true)]
    [InlineData("winter", false)]
    public void WhateverIsDraggedOverSnowLeavesNoScratchesUnderIt(string biome, bool scratches)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome);
        party.Frames(2);
        Furrow.Scrape(party.World.hero.X + 60, party.World.hero.X + 100);
        party.Frames(2);
        Assert.Equal(scratches, Scenes.All<SpriteRenderer>().Any(line => line.IsOn() && line.Object.Name == "prim" &&
            line.Order == Entity.ORDER_UNDERGROUND && line.Object.Position.Y == -1));
    }

    /// <summary>The shaft's pit and tracks lie in the ground: snow would leave them as a black strip below it.</summary>
    [Fact]
    public void NoSnowLiesOnTheTitansShaftShutOrOpen()
    {
        using var drive = Winter("--biomevisit=2", "--at=shaft");
        var shaft = TitanShaft.I;
        drive.For(0.1f);
        Assert.Equal(0, Snow(shaft.X - 150, shaft.X + 150));
        Assert.InRange(Snow(shaft.X + 250, shaft.X + 350), 2, 40);
        TitanKey.Found = true;
        drive.Party.Until(() => shaft.Accepts, 40);
        Assert.Equal(0, Snow(shaft.X - 150, shaft.X + 150));
    }

    [Fact]
    public void WindHeapsADriftAgainstAThing()
    {
        using var drive = Winter("--blizzard", "--wind=1");
        // The rocks at the end of the map.
        float rocks = World.HalfOf(side: 1) - MapEdge.InsetOf(side: 1);
        SceneTable.GoTo(drive.Party.World, rocks - 250);
        Weather.I.Snow = Weather.I.Blizzard = 1;
        drive.For(25);
        float highest = Enumerable.Range(-20, 80).Max(dx => SnowCore.Depth(rocks + dx));
        Assert.True(highest > Snow(rocks - 500, rocks - 200) + 15, $"The drift is {highest} high.");
    }

    /// <summary>After a few storms the snow on open ground is deeper than most things are tall.</summary>
    [Fact]
    public void HoweverDeepTheSnowWalkersPricesTheTreeDepositsWrecksCavesGatesAndCreaturesAreSeen()
    {
        using var drive = Winter();
        var world = drive.Party.World;
        GameConfig.I.snow.grow = 4;
        Weather.I.Force(Weather.Phase.Snow, Weather.RainKind.Water);
        drive.For(60);
        Assert.InRange(SnowCore.Depth(drive.Hero.X), 0, 20);
        foreach (var bay in HivePay.All)
        {
            SceneTable.GoTo(world, bay.X);
            drive.For(3);
            Assert.True(SnowCore.Depth(bay.X) <= bay.PriceFoot, $"Snow hides the price on {bay.Object.Name}.");
        }
        var iron = World.Under<OreShard>(world.Stage);
        iron.Init(new(world.Rocks[0].X + 150, 0), default);
        // The printer that builds the turret stands on the ground, and asks for the price of the first tier.
        var turret = world.TurretOf(side: 1);
        turret.Dig(99);
        turret.Unseal();
        var (annex, plinth) = (world.Annexes[0], world.worldTree.Plinth);
        foreach (var thing in (Entity[])
            [iron, turret, world.Rocks[0], world.Wrecks[0], world.Cocoons[0], world.Caves[0], annex, plinth, world.Station])
        {
            SceneTable.GoTo(world, thing.X + 300);
            drive.For(3);
            float depth = SnowCore.Depth(thing.X);
            // A wreck shows the price of its repair 6 pixels above the ground, an annex and the tree's plinth show theirs at 10.
            // The solar battery shows its tank behind a door.
            float most = thing switch { Wreck => 6, Annex or Plinth => 10, ChargeStation => 15, _ => thing.Spr.Bounds.Top / 2 };
            Assert.True(depth < most, $"{thing.Object.Name} is under {depth} px of snow.");
            Assert.True(Snow(thing.X - 500, thing.X + 500) > 12);
        }

        var doors = Secrets.Doors.Select(static door => (door.DoorX0 + door.DoorX1) / 2);
        foreach (float gate in (float[])[world.Hq.X, world.Factory.X, Scenes.First<PetLab>().X, .. doors])
        {
            SceneTable.GoTo(world, gate + 150);
            drive.For(12);
            Assert.InRange(SnowCore.Depth(gate), 0, 20);
        }

        // The fire of a rocket that lands melts the snow on its pad, and the lift presses it down.
        float axis = world.RocketBuild.AxisX, lift = Space.RocketDockTests.LiftX;
        SceneTable.GoTo(world, lift - 100);
        drive.For(1);
        float before = SnowCore.Depth(axis);
        world.RocketApproved = true;
        drive.Party.Until(() => world.RocketAt != "", 40);
        Assert.True(before > 20 && SnowCore.Depth(axis) < before / 3);
        drive.For(20);
        Assert.Equal(0, SnowCore.Depth(lift));
        var foe = world.Hatch(AlienParts.Boogie.Make(), side: 1);
        float deepest = Enumerable.Range(-600, 1200).MaxBy(x => SnowCore.Depth(x));
        // An orb that flies over the deepest snow needs no hollow, nor does a wreck that is thrown over it.
        world.Orbs[0].Restore(new() { state = (int)TurretOrb.Phase.Escort, hp = 40 });
        world.LayWreck(deepest - 150, Robot.Role.Miner).Toss(300, height: 20, g: 100);
        drive.For(3, each: () => world.Orbs[0].Park(new(deepest, 60)));
        Assert.True(SnowCore.Depth(deepest) > 30);
        drive.For(3, each: () => foe.X = deepest);
        Assert.InRange(SnowCore.Depth(deepest), 0, 20);

        deepest = Enumerable.Range(-600, 1200).MaxBy(x => SnowCore.Depth(x));
        LostPlanks.Make(world.Stage, deepest, n: 2, fresh: false);
        Assert.True(SnowCore.Depth(deepest) > 30);
        drive.For(3);
        Assert.InRange(SnowCore.Depth(deepest), 0, 20);

        // What is left of a walker lies on the ground, and a partner has to find it.
        drive.Hero.X = Enumerable.Range(800, 600).MaxBy(x => SnowCore.Depth(x));
        Assert.True(SnowCore.Depth(drive.Hero.X) > 20);
        drive.Hero.DebugHit();
        drive.Until(() => drive.Hero.Status == Protagonist.Life.Crawling);
        // The crater of its blast is soon snowed up.
        drive.For(6);
        Assert.Equal(Protagonist.Life.Crawling, drive.Hero.Status);
        Assert.InRange(SnowCore.Depth(drive.Hero.X), 0, 6);
    }

    [Fact]
    public void AWalkerIsSeenInDeepSnowWhileItsPilotIsInTheHangar()
    {
        using var drive = Winter();
        GameConfig.I.snow.grow = 4;
        drive.Hero.X = 150;
        AstroEscape.ExitWalker(drive.Party.World);
        drive.Until(static () => Astronaut.Out);
        var hangar = drive.Party.World.Hq.Hangar;
        new Explorer(drive.Party).PassDoor(hangar.Guests);
        Weather.I.Force(Weather.Phase.Snow, Weather.RainKind.Water);
        drive.For(40);
        drive.Hero.X = Enumerable.Range(-200, 400).MaxBy(x => SnowCore.Depth(x));
        Assert.True(hangar.Inside && SnowCore.Depth(drive.Hero.X) > 22);
        drive.For(1);
        Assert.InRange(SnowCore.Depth(drive.Hero.X), 0, 20);
    }

    /// <summary>A warlord's legs come out one by one, and his eye is hardly higher than a step.</summary>
    [Fact]
    public void AWarlordIsSeenFromHisFirstLegOnHoweverDeepTheSnow()
    {
        // Pixels on either side of a warlord's middle in which the snow would hide his legs.
        const float LEGS = 30;
        using var drive = Winter();
        GameConfig.I.snow.grow = 4;
        Weather.I.Force(Weather.Phase.Snow, Weather.RainKind.Water);
        drive.For(60);
        float x = Enumerable.Range((int)drive.Hero.X - 400, 800).MaxBy(x => Snow(x - LEGS, x + LEGS));
        Assert.True(Snow(x - LEGS, x + LEGS) > 20);
        WarlordLanding.Begin(side: 1, x);
        drive.Party.Until(() => Warlord.Of(side: 1) != null, 10);
        for (int i = 0; i < 15; i++)
        {
            drive.For(1);
            var lord = Warlord.Of(side: 1);
            Assert.InRange(Snow(lord.X - LEGS, lord.X + LEGS), 0, 6);
        }
    }

    /// <summary>
    /// A portal turns its traveller into a creature for a while. Even the smallest one must not be buried, and snow must fall
    /// around it.
    /// </summary>
    [Fact]
    public void WhoeverComesUpFromAPortalSeesTheCreatureThatHeIsAndFallingSnow()
    {
        using var drive = Winter("--blizzard", "--outpost");
        (GameConfig.I.snow.grow, GameConfig.I.outpost.tripTime, GameConfig.I.outpost.darkHold) = (4, 2.5f, 0);
        Weather.I.Force(Weather.Phase.Snow, Weather.RainKind.Water);
        var post = Outpost.All[0];
        drive.Hero.X = post.X;
        drive.For(30);
        int flakes = SnowCore.I.Flying;
        OutpostTrip.Begin(post, drive.Hero);
        drive.Party.Until(static () => OutpostTrip.Of(seat: 0).Puppet != null, 10);
        drive.For(2, axis: -1, each: static () => Assert.InRange(SnowCore.Depth(OutpostTrip.Of(seat: 0).Puppet.X), 0, 6));
        Assert.True(Snow(drive.Hero.X - 200, drive.Hero.X - 50) > 15);
        Assert.True(SnowCore.I.Flying > flakes / 2);
    }

    /// <summary>In deep snow a turret would seem to glide without wheels, and its dust to rise in front of the snow.</summary>
    [Fact]
    public void ATurretOnItsWayShowsItsWheelsAndLeavesATrack()
    {
        const float WHEELS = 20;
        using var drive = Winter();
        var world = drive.Party.World;
        var turret = world.TurretOf(side: 1);
        turret.DebugArm();
        float start = turret.X;
        SceneTable.GoTo(world, start - 150);
        world.Walls.Find(wall => wall.Side == 1 && wall.Slot == 1).Restore(new() { level = 1, hp = 10 });
        drive.Party.Until(() =>
        {
            if (turret.State == Turret.Phase.Driving) Assert.InRange(Snow(turret.X - WHEELS, turret.X + WHEELS), 0, 5.5f);
            return turret.X > start + 100;
        }, 30);
        Assert.InRange(Snow(start, start + 60), 0, 8);
        Assert.True(Snow(start + 180, start + 400) > 8);
    }

    /// <param name="least">Smallest share of the snow that may still lie where the walker has been.</param>
    /// <param name="most">Greatest such share.</param>
    [Theory]
    [InlineData("tracks", 0,    0.45f)]
    [InlineData("legs",   0.6f, 0.9f)]
    public void TracksPloughWhatFeetOnlyPack(string kind, float least, float most)
    {
        using var drive = Winter("--walker=" + kind);
        drive.Hero.X = 0;
        float before = Snow(60, 200), beside = Snow(-200, -60);
        drive.For(4, axis: 1);
        Assert.InRange(Snow(60, 200) / before, least, most);
        Assert.Equal(beside, Snow(-200, -60), 0.3f);
    }

    /// <summary>
    /// In long frames a titan's feet go far at once. The snow that they pass on the way must be trodden as well.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(10)]
    public void ATitanTreadsAnEvenTrack(int framesPerSecond)
    {
        using var drive = Winter("--intitan");
        var titan = TitanField.I;
        float start = titan.X + 80;
        SceneTable.GoTo(drive.Party.World, titan.X);
        drive.For(0.5f);
        float before = Snow(start, start + 200);
        Time.ForcedDelta = 1f / framesPerSecond;
        GameInput.First.Fed = new() { Axis = 127 };
        for (int i = 0; i < 100 * framesPerSecond && titan.X < start + 250; i++) drive.Party.Frames();
        float[] track = [.. Enumerable.Range((int)start, 200).Select(x => SnowCore.Depth(x))];
        Assert.True(before > 12);
        Assert.InRange(track.Max(), 0, 5);
    }

    [Theory]
    [InlineData(0,  true)]
    [InlineData(90, false)]
    public void ABlastOnTheSnowDigsACraterWithRims(float height, bool digs)
    {
        using var drive = Winter();
        // Beside a wreck the snow is too shallow.
        float x = drive.EmptyGround(), middle = Middle(), rims = Rims();
        SceneTable.GoTo(drive.Party.World, x - 200);
        drive.For(0.1f);
        SnowCore.Blow(new(x, height), radius: 40, power: 1);
        Assert.Equal((digs, digs, digs), (Middle() < middle / 5, Rims() > rims + 4, SnowCore.I.Flying > 0));

        float Middle() => Snow(x - 10, x + 10);
        float Rims() => Snow(x - 55, x - 40) + Snow(x + 40, x + 55);
    }

    /// <summary>The embers glow for seconds, and are drawn in front of the snow.</summary>
    [Fact]
    public void TheEmbersOfATurretsOrbLieOnTopOfTheSnow()
    {
        // The embers' sorting order, which is OrbDeath.EMBER_ORDER.
        const int EMBERS = 7512;
        using var drive = Winter();
        var turret = drive.Party.World.TurretOf(side: 1);
        turret.DebugArm();
        SceneTable.GoTo(drive.Party.World, turret.X - 150);
        turret.Orb.Hit(TurretOrb.MaxHp);
        turret.Orb.Hit(1);   // an orb that has no hit points left bursts at the next hit
        drive.For(5);
        var embers = Scenes.All<SpriteRenderer>().Where(r => r.IsOn() && r.Object.Name == "prim" && r.Order == EMBERS).ToList();
        Assert.NotEmpty(embers);
        Assert.All(embers, ember => Assert.InRange(ember.Bounds.Y - SnowCore.Depth(ember.Bounds.Center.X), -3, 3));
    }

    /// <summary>The snow is drawn with the order 7207.</summary>
    [Theory]
    [InlineData(7530, 40, true)]
    [InlineData(7030, 40, false)]    // it sinks in behind the snow
    [InlineData(7530, -1, false)]    // it was thrown out of a hole
    public void WhatFallsInFrontOfTheSnowLiesOnTopOfIt(int order, float from, bool onTop)
    {
        using var drive = Winter();
        const float X = 900;
        SceneTable.GoTo(drive.Party.World, X - 100);
        Motes.Emit(new(X, from), new(0, -20), life: 10, Color.White, size: 1, accel: new(0, -200), order: order, floor: 0.5f);
        drive.For(1.5f);
        var mote = Scenes.All<SpriteRenderer>().Single(r => r.IsOn() && r.Object.Name == "prim" && r.Order == order);
        Assert.True(SnowCore.Depth(X) > 5);
        Assert.Equal(onTop ? SnowCore.Depth(X) : 0.5f, mote.Bounds.Center.Y, 1f);
    }

    /// <summary>Lightning and rain are drawn in front of the snow. Rain falls on it once the air is good.</summary>
    [Fact]
    public void LightningAndRainEndOnTopOfTheSnow()
    {
        using var drive = Winter();
        const float X = 900;
        SceneTable.GoTo(drive.Party.World, X - 100);
        drive.For(0.5f);
        Weather.I.Rain = 1;
        Weather.I.Zap(new(X, 0), target: null);
        drive.For(0.1f);
        var ends = Scenes.All<SpriteRenderer>().Where(r => r.IsOn() && r.Object.Name is "bolt" or "splash").ToList();
        Assert.True(SnowCore.Depth(X) > 5 && ends.Exists(r => r.Object.Name == "bolt") && ends.Exists(r => r.Object.Name == "splash"));
        Assert.All(ends, end => Assert.Equal(SnowCore.Depth(end.Object.Position.X), end.Object.Position.Y, 1.5f));
    }

    public static TheoryData<string, Action<Vector2>> FromTheGround => new()
    {
        { "dust",            static at => World.I.DragDust(at, dir: 1, strength: 1) },
        { "a puff",          static at => World.I.GroundPuff(at) },
        { "sparks",          static at => World.I.Sparks(at) },
        { "a mote",          static at => Motes.Emit(at, new(0, 10), life: 1, Color.White, size: 1) },
        { "hissing acid",    static at => World.I.AcidHiss(at) },
        { "a crushed fruit", static at => AcidSplat.Spawn(at, dir: 1) },
        { "a leech's smear", static at => LeechSquash.Spawn(at, dir: 1) },
        { "a titan's step",  static at => FootDust.Rise(at.X, at.X, power: 1.3f) },
        { "a bolt's clods",  static at => RocketBlast.Play(at, onCreature: true, ground: true) },
        { "a miner's dart",  static at => MinerSalvo.Blast(at, Color.White, clods: null) },
        { "a tank's wheels", SendATurretOff },
    };

    /// <summary>Lets a turret fold into a tank and start its engine: a wall stands farther out.</summary>
    static void SendATurretOff(Vector2 at)
    {
        var turret = World.I.TurretOf(side: 1);
        turret.X = at.X;
        turret.DebugArm();
        World.I.Walls.Find(wall => wall.Side == 1 && wall.Slot == 1).Restore(new() { level = 1, hp = 10 });
        for (int left = 600; left > 0 && turret.State != Turret.Phase.Driving; left--) App.Frame();
    }

    /// <summary>
    /// Effects that rose from the bare ground would be too low: seen in front of the snow, or hidden behind it.
    /// </summary>
    [Theory]
    [MemberData(nameof(FromTheGround))]
    public void WhatRisesFromTheGroundRisesFromTheSnow(string what, Action<Vector2> raise)
    {
        using var drive = Winter();
        const float X = 900;
        SceneTable.GoTo(drive.Party.World, X - 150);
        drive.For(0.5f);
        HashSet<SpriteRenderer> before = [.. Shown()];
        raise(new(X, 0));
        drive.For(0.1f);
        var risen = Shown().Where(r => !before.Contains(r)).ToList();
        Assert.True(SnowCore.Depth(X) > 4 && risen.Count > 0, what);
        Assert.All(risen, r => Assert.InRange(r.Bounds.Center.Y, SnowCore.Depth(X) - 1, 60));

        // Dust, acid and smears; not the marks in the ground, which the snow hides.
        static IEnumerable<SpriteRenderer> Shown() => Scenes.All<SpriteRenderer>().Where(r => r.IsOn() &&
            (r.Object.Name == "prim" ? r.Order >= Entity.ORDER_SHOT - 1 : r.Object.Parent?.Name is "AcidSplat" or "LeechSquash") &&
            Math.Abs(r.Bounds.Center.X - X) < 60);
    }

    /// <summary>
    /// Dust and earth fly in front of the snow. Some fly so low that they meet a drift, or the rim of the crater that they come from.
    /// </summary>
    /// <param name="order">Their sorting order: see TitanFx and WarlordLanding.</param>
    [Theory]
    [InlineData("titan cannon", 7518)]
    [InlineData("warlord hits", 7513)]
    public void WhatAHeavyBlowThrowsUpFliesOverTheSnow(string scene, int order)
    {
        var row = SceneTable.ALL.Single(row => row.Name == scene);
        using var drive = Winter(row.Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        row.Begin(drive.Party.World);
        int seen = 0;
        drive.For(2.5f, each: () =>
        {
            foreach (var bit in Scenes.All<SpriteRenderer>().Where(r => r.IsOn() && r.Object.Name == "prim" && r.Order == order))
            {
                seen++;
                Assert.InRange(bit.Bounds.Center.Y - SnowCore.Depth(bit.Bounds.Center.X), -3, 300);
            }
        });
        Assert.True(seen > 200);
    }

    [Fact]
    public void WhatRisesFromTheGroundRisesFromPollen()
    {
        using var drive = new Drive("--pollen", "--peace");
        drive.For(35);
        float x = drive.Hero.X + Enumerable.Range(-200, 400).MaxBy(dx => MonsterPollen.I.Top(drive.Hero.X + dx));
        float top = MonsterPollen.I.Top(x);
        Assert.InRange(top, 3, 40);
        Assert.Equal(top, SnowCore.OnTop(new(x, 0)).Y);
    }

    /// <summary>A leech is lower than the snow in which larger creatures wade.</summary>
    [Fact]
    public void ASmallCreatureIsSeenComingThroughDeepSnow()
    {
        using var drive = Winter("--blizzard");
        GameConfig.I.snow.grow = 4;
        Weather.I.Force(Weather.Phase.Snow, Weather.RainKind.Water);
        drive.For(25);
        float x = drive.EmptyGround();
        SceneTable.GoTo(drive.Party.World, x - 150);
        drive.For(1);
        var leech = drive.Party.World.Hatch(BeastParts.Leech.Make(), side: 1);
        leech.X = x;
        // The cover looks for newcomers every two seconds.
        drive.For(2.2f);
        Assert.True(Snow(leech.X + 60, leech.X + 160) > 12);
        drive.For(1, each: () => Assert.InRange(SnowCore.Depth(leech.X), 0, 6));
    }

    /// <summary>Stones and blood fly in front of the snow.</summary>
    [Fact]
    public void WhatARocketTearsOutOfACaveFallsOnTheSnow()
    {
        // The sorting order of stones and blood: see CaveDebris.
        const int CHIPS = 7514;
        using var drive = Winter();
        var cave = drive.Party.World.Caves.First(cave => cave.Standing);
        SceneTable.GoTo(drive.Party.World, cave.X - 150);
        drive.For(0.5f);
        cave.HitFx(cave.Pos + new Vector2(0, 50), rocket: true, laser: false);
        int seen = 0;
        for (int i = 0; i < 12; i++)
        {
            drive.For(0.1f);
            foreach (var chip in Scenes.All<SpriteRenderer>().Where(r => r.IsOn() && r.Object.Name == "prim" && r.Order == CHIPS))
            {
                seen++;
                Assert.InRange(chip.Bounds.Y - SnowCore.Depth(chip.Bounds.X), -3, 300);
            }
        }
        Assert.True(seen > 50 && SnowCore.Depth(cave.X - 60) > 5);
    }

    /// <summary>The stand's ground is bare, so embers and whoever walks there would hang in the air.</summary>
    [Fact]
    public void NoSnowCarriesAnythingOnATestStand()
    {
        using var drive = Winter("--polygon");
        Assert.Equal(0, Enumerable.Range(-500, 1000).Max(x => SnowCore.Depth(x)));
    }

    [Fact]
    public void ACreatureMeltsTheSnowAroundIt()
    {
        using var drive = Winter();
        var foe = drive.Party.World.Hatch(AlienParts.Boogie.Make(), side: 1);
        (foe.X, foe.Mode) = (900, Enemy.Drill.Stand);
        float before = Snow(895, 905);
        drive.For(2, each: () => foe.X = 900);
        Assert.InRange(before - Snow(895, 905), 4, 11);
    }

    [Fact]
    public void TheThawSpreadsFromTheOxygenAndCatchesUpWhereNobodyLooked()
    {
        using var drive = Winter();
        var snow = GameConfig.I.snow;
        (snow.thawDelay, snow.thawRush, snow.thawMelt) = (0, 400, 6);
        float ahead = Snow(1500, 1700);
        drive.Party.World.ReleaseOxygen(0, show: true);
        drive.For(3.5f);
        Assert.True(Snow(-200, 200) < 2);
        Assert.Equal(ahead, Snow(1500, 1700), 0.3f);
        drive.For(13);
        SceneTable.GoTo(drive.Party.World, 5500);
        drive.For(0.1f);
        Assert.Equal((0, true), (Snow(4000, 4400), Snow(6800, 7000) > 8));
    }

    /// <param name="least">Least pixels by which the ice lets the walker slide further than firm ground would.</param>
    /// <param name="most">Greatest such number of pixels.</param>
    [Theory]
    [InlineData("winter", "legs",   30, 70)]
    [InlineData("winter", "tracks", 0,  0)]
    [InlineData("desert", "legs",   0,  0)]
    public void OnIceLegsSkidAndTracksDoNot(string biome, string walker, float least, float most)
    {
        using var drive = new Drive("--biome=" + biome, "--walker=" + walker, "--peace", "--calm");
        float skid = Stopping();
        // Without any ice.
        GameConfig.I.gait.slick = 0;
        Assert.InRange(skid - Stopping(), least - 1, most + 1);

        float Stopping()
        {
            drive.Hero.X = -300;
            drive.For(4, axis: 1);
            float from = drive.Hero.X;
            drive.For(5);
            return drive.Hero.X - from;
        }
    }

    [Fact]
    public void PollenLiesAroundAFallenCaveOnTheSnowAndFades()
    {
        using var drive = Winter();
        var (world, rifts) = (drive.Party.World, GameConfig.I.rifts);
        (rifts.pollenTime, rifts.pollenOnset, rifts.pollenFall, rifts.pollenFade) = (10, 1, 80, 8);
        world.MakeOreNode(200, variant: 0).PlantBeacon();
        world.CaveFell(cave: null);
        drive.For(9);
        // The headquarters' gate stays free, and so does the day board on the left.
        Assert.InRange(Pollen(-180, -60), 2, 15);
        // Nothing lies on a beacon, so its price and its lamp are seen.
        var (left, right) = Assert.Single(Beacon.All).Ground.Value;
        Assert.Equal(0, Pollen(left, right), 0.1f);
        SceneTable.GoTo(world, 4300);
        drive.For(0.1f);
        Assert.Equal(0, Pollen(3700, 4500));
        SceneTable.GoTo(world, 0);
        drive.For(12);
        Assert.Equal((false, 0f), (world.PollenFalling, Pollen(-300, 300)));

        static float Pollen(float from, float to) => Mean(x => MonsterPollen.I.Top(x) - SnowCore.Depth(x), from, to);
    }

    [Fact]
    public void WindBringsPollenToBothSidesOfTheViewAlike()
    {
        using var drive = new Drive("--peace", "--wind=1");
        var rifts = GameConfig.I.rifts;
        (rifts.pollenTime, rifts.pollenOnset, rifts.pollenFall) = (30, 1, 40);
        drive.Party.World.CaveFell(cave: null);
        drive.For(25);
        float left = Mean(MonsterPollen.I.Top, -280, -180), right = Mean(MonsterPollen.I.Top, 180, 280);
        Assert.InRange(left / right, 0.75f, 1.6f);
    }

    /// <summary>
    /// Snow alone, or pollen alone, leaves the price of a repair or a wall in sight. Both together would hide it.
    /// </summary>
    [Fact]
    public void SnowAndPollenTogetherHideNoPrices()
    {
        // Height at which a wreck shows the price of its repair.
        const float PRICE = 6;
        using var drive = Winter();
        var world = drive.Party.World;
        var wreck = world.Wrecks[0];
        wreck.X = -200;
        var wall = world.Walls.Find(wall => wall.IsActive && Math.Abs(wall.X) < 1500);
        world.CaveFell(cave: null);
        drive.For(50);
        Assert.True(MonsterPollen.I.Top(-60) > SnowCore.Depth(-60) + 2);
        foreach (var thing in (Entity[])[wreck, wall])
            Assert.InRange(Mean(MonsterPollen.I.Top, thing.X - 8, thing.X + 8), 1, PRICE);
    }

    /// <summary>All three are where a cave has just fallen. They lie or stand on the snow, but in the pollen.</summary>
    [Theory]
    [InlineData("wastes")]
    [InlineData("winter")]
    public void PollenHidesNeitherThePriceOfABrokenGunnerNorAPilotOnFootNorAPet(string biome)
    {
        // Height at which the gunner's wreck shows what it costs, and of the pilot's and the pet's knees.
        const float PRICE = 5, KNEES = 5;
        using var drive = new Drive("--biome=" + biome, "--peace", "--crawlers", "--pet");
        Weather.HoldClear = true;
        var (world, rifts) = (drive.Party.World, GameConfig.I.rifts);
        (rifts.pollenTime, rifts.pollenOnset, rifts.pollenFall) = (30, 1, 40);
        world.CaveFell(cave: null);
        drive.Party.Until(() => Crawler.All.Count > 0, 10);
        AstroEscape.ExitWalker(world);
        var (gunner, pet) = (Crawler.All[0], Scenes.First<Pet>());
        float x = drive.Hero.X + 150;
        drive.For(25, each: () => (gunner.X, pet.X) = (x, x + 100));
        Assert.True(Mean(at => MonsterPollen.I.Top(at) - SnowCore.Depth(at), x - 80, x - 40) > 3);
        Assert.InRange(Mean(MonsterPollen.I.Top, x - 8, x + 8), 0, gunner.Spr.Object.Position.Y + PRICE + 0.5f);
        var pilot = Astronaut.I;
        Assert.InRange(Mean(MonsterPollen.I.Top, pilot.X - 3, pilot.X + 3), 0, pilot.Picture.Object.Position.Y + KNEES + 1);
        Assert.InRange(Mean(MonsterPollen.I.Top, pet.X - 8, pet.X + 8), 0, pet.Spr.Object.Position.Y + KNEES + 1);
    }

    /// <summary>A cave's fall makes room for a new wall, and the turret moves there while the pollen lies.</summary>
    [Theory]
    [InlineData("wastes")]
    [InlineData("winter")]
    public void ATurretShowsItsWheelsInPollenToo(string biome)
    {
        const float WHEELS = 20;
        using var drive = new Drive("--biome=" + biome, "--peace");
        Weather.HoldClear = true;
        var world = drive.Party.World;
        var turret = world.TurretOf(side: 1);
        turret.DebugArm();
        float start = turret.X;
        SceneTable.GoTo(world, start - 150);
        world.CaveFell(cave: null);
        drive.For(50);
        Assert.True(Mean(MonsterPollen.I.Top, start + 100, start + 200) > 6);
        world.Walls.Find(wall => wall.Side == 1 && wall.Slot == 1).Restore(new() { level = 1, hp = 10 });
        drive.Party.Until(() =>
        {
            if (turret.State == Turret.Phase.Driving)
                Assert.InRange(Mean(MonsterPollen.I.Top, turret.X - WHEELS, turret.X + WHEELS), 0, 5.5f);
            return turret.X > start + 100;
        }, 30);
    }

    [Fact]
    public void PollenLiesOnTheSnowInALoadedPartyToo()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        using (var drive = Winter("--save=" + file))
        {
            drive.Party.World.CaveFell(cave: null);
            drive.For(1);
            Assert.True(drive.Party.World.WriteSave());
        }
        using var party = new Party("--save=" + file);
        GameConfig.I.rifts.pollenFall = 80;
        party.Seconds(9);
        Assert.InRange(Mean(x => MonsterPollen.I.Top(x) - SnowCore.Depth(x), -300, 300), 0.01f, 15);
    }

    [Fact]
    public void ThinPollenGoesOnFallingInABloodNightThatIsLoaded()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--peace", "--save=" + file))
        {
            party.Frames(5);
            (party.World.IsNight, party.World.BloodNight, party.World.CycleT) = (true, true, 10);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--peace", "--save=" + file);
        again.Seconds(3);
        Assert.InRange(MonsterPollen.I?.Flying ?? 0, 5, 100);
    }

    [Fact]
    public void PlayIsTheSameHoweverMuchOfTheWeatherIsSeen()
    {
        var (narrow, wide) = (Play(0.6f), Play(4));
        Assert.NotEqual(narrow.Flakes, wide.Flakes);
        Assert.Equal(narrow.World, wide.World);

        static (string World, int Flakes) Play(float aspect)
        {
            using var drive = Winter("--blizzard");
            Weather.I.Snow = 1;
            GameConfig.I.rifts.pollenTime = 3;
            drive.Party.World.CaveFell(cave: null);
            int falls = 0;
            drive.For(5, axis: 1, each: () => (Camera.Main.Aspect, falls) = (aspect,
                falls + (drive.Party.World.PollenFalling ? 1 : 0)));
            return ($"{falls} {drive.Party.World.WorldHash(tick: -1)} {drive.Party.Picture()}", SnowCore.I.Flying);
        }
    }

    [Theory]
    [InlineData("--biome=winter", "--blizzard")]
    [InlineData("--biome=islands", "--calm")]
    public void FlakesAndWaterMakeNoGarbage(string biome, string weather)
    {
        using var drive = new Drive(biome, weather, "--peace");
        Weather.I.Diamond = Weather.I.Snow = Weather.I.Blizzard = biome == "--biome=winter" ? 1 : 0;
        drive.Party.World.HoldPollen(true);
        drive.For(12);

        // The world has its events, and buffers may still grow; but a stretch longer than the 2 s between the cover's searches is clean.
        long least = long.MaxValue;
        for (int i = 0; i < 30 && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            drive.Party.Frames(125);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }
}
