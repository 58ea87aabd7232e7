using Game.Tests.Drawn;
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Explore;

public class SecretRoomTests
{
    static SecretRoom RoomOf(string key) => key == "--secret" ? Scenes.First<SecretCabin>() : Scenes.First<SecretForest>();

    /// <summary>Enters and waits in front of the chest until it offers its plank.</summary>
    internal static SecretRoom AtOpenChest(Explorer v, string key)
    {
        var room = RoomOf(key);
        v.PassDoor(room.Guests);
        v.Stand(room.Chest.X + 70 * Maths.Side(room.DoorMid - room.Chest.X));
        v.Party.Seconds(6);
        return room;
    }

    /// <summary>A hero in a room gets a new backpack when his partner outside gets one in a workshop.</summary>
    [Fact]
    public void TheOldBackpackOfAHeroInARoomDoesNotFallOntoTheStreet()
    {
        using var v = new Explorer("--secret");
        v.PassDoor(RoomOf("--secret").Guests);
        var next = PackShape.Upgrade(v.Hero.PackShape);
        v.Hero.TakePackShown(next);
        v.Party.Frames(2);
        Assert.Equal((next, true), (v.Hero.PackShape, v.Hero.PackShown));
        Assert.Empty(Scenes.All<PackShed>());
    }

    /// <param name="key">Launch key that shows a room, with the hero 110 pixels beside its door.</param>
    /// <param name="wallL">Pixels from the room's x to its left wall.</param>
    /// <param name="wallR">Pixels from the room's x to its right wall.</param>
    [Theory]
    [InlineData("--secret",       -90, 128)]
    [InlineData("--secretforest", -76, 200)]
    public void UpInTheDoorLeadsInAndTheWallsHoldTheHero(string key, float wallL, float wallR)
    {
        using var v = new Explorer(key);
        var room = RoomOf(key);
        var lit = v.Hero.Picture.Material;
        Assert.Equal(110, v.Hero.X - room.DoorMid, 1f);
        v.Press(Command.Up);
        Assert.False(room.Inside);

        v.PassDoor(room.Guests);
        Assert.Equal((true, 0.9f, World.UnlitMaterial), (v.Hero.Concealed, Secrets.WorldDim, v.Hero.Picture.Material));
        v.Walk(-1, 5);
        Assert.InRange(Tex.InkRect(v.Hero.Picture).Value.X - room.X, wallL, wallL + 25);
        v.Walk(1, 6);
        Assert.InRange(Tex.InkRect(v.Hero.Picture).Value.Right - room.X, wallR - 25, wallR);
        // Held against the wall, it stands and doesn't tread on the spot.
        Assert.StartsWith("hero_walker_idle", v.Hero.Picture.Sprite.Name);

        v.PassDoor(room.Guests);
        Assert.Equal((false, 0f, lit), (Secrets.SeatOnTop(seat: 0), Secrets.WorldDim, v.Hero.Picture.Material));
        Assert.False(v.Hero.Object.Get<SortingGroup>().Enabled);
    }

    /// <summary>The wreck and the forest lie in gloom, but their rooms have holes in their roofs.</summary>
    [Theory]
    [InlineData("--secret", "secret_cabin_beams_0")]
    [InlineData("--secretforest", "secret_forest_beams_0")]
    public void SunlightFallsInByDayAndMoonlightByNight(string key, string beams)
    {
        using var v = new Explorer(key, "--calm");
        v.PassDoor(RoomOf(key).Guests);
        Assert.Equal((true, false), (IsWarm(0.4f), IsWarm(1.5f)));

        bool IsWarm(float hour)
        {
            v.World.SkyClock(hour);
            v.Party.Frames(2);
            var light = Scenes.Find(beams).Get<SpriteRenderer>().Color;
            return light.R > light.B;
        }
    }

    /// <summary>A partner outside would see scratches, dust and sparks run along by themselves.</summary>
    [Fact]
    public void AWreckThatCrawlsInARoomLeavesTheStreetAsItIs()
    {
        using var v = new Explorer("--secret");
        v.Hero.DebugHit();
        v.Party.Until(() => v.Hero.Status == Protagonist.Life.Crawling, 10);
        v.PassDoor(RoomOf("--secret").Guests);
        float from = v.Hero.X;
        v.Walk(-1, 3);
        Assert.False(Scenes.Find("ScrapeDust").Lives());
        // Two seconds, in which the last stride ends, too.
        for (int frame = 0; frame < 120; frame++)
        {
            v.Party.Frames();
            Assert.DoesNotContain(Scenes.All<Puff>(), puff => Math.Abs(puff.at.X - v.Hero.X) < 30);
        }
        Assert.True(from - v.Hero.X > 20 && !Scenes.Find("Furrow").Lives());

        v.PassDoor(RoomOf("--secret").Guests);
        v.Walk(-1, 3);
        Assert.True(Scenes.Find("Furrow").Lives());
    }

    /// <summary>A saved wreck breaks anew. On the street the blast would throw it towards the base.</summary>
    [Fact]
    public void AWreckThatWasSavedInARoomIsNotThrownOutOfIt()
    {
        using (var v = new Explorer(Explorer.SaveKey, "--secret"))
        {
            v.Hero.DebugHit();
            v.Party.Until(() => v.Hero.Status == Protagonist.Life.Crawling, 10);
            v.PassDoor(RoomOf("--secret").Guests);
            Assert.True(Secrets.SeatInside(seat: 0) && v.World.WriteSave());
        }
        using var again = new Explorer(Explorer.SaveKey);
        float x = again.Hero.X;
        Assert.Equal(Protagonist.Life.Falling, again.Hero.Status);
        again.Party.Until(() => again.Hero.Status == Protagonist.Life.Crawling, 10);
        Assert.Equal((true, x), (Secrets.SeatInside(seat: 0), again.Hero.X));
    }

    [Fact]
    public void WhoeverLeavesARoomCanBeStruckAtOnceByThoseWhoWaitAtTheDoor()
    {
        using var v = new Explorer("--secret");
        AstroEscape.ExitWalker(v.World);
        v.Party.Until(static () => Astronaut.Out, 10);
        var room = RoomOf("--secret").Guests;
        v.PassDoor(room);
        v.World.Hatch(AlienParts.Boogie.Make(), side: 1).X = room.DoorX;
        v.Party.Seconds(1);
        Assert.False(AstroEscape.HeroDead);
        v.Press(Command.Up);
        v.Party.Until(static () => AstroEscape.HeroDead, 1);
        Assert.True(room.Enter[0] > 0);
    }

    /// <summary>A room's light is far brighter than the street's at night.</summary>
    [Fact]
    public void WhoeverLeavesARoomAtNightGrowsDarkLittleByLittle()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--secret", "--stars"]);
        var (v, room) = (new Explorer(window.Party), RoomOf("--secret").Guests);
        v.PassDoor(room);
        float inside = Brightness();
        v.Press(Command.Up);
        v.Party.Until(() => room.Enter[0] < 0.1f, 1);
        float last = Brightness();
        v.Party.Until(() => room.Enter[0] == 0, 1);
        v.Party.Frames(2);
        float outside = Brightness();
        Assert.True(outside < 0.95f * inside);
        Assert.Equal(outside, last, 0.2f * (inside - outside));

        // Mean brightness of the hero's cabin on the screen: red, green and blue together.
        float Brightness()
        {
            const int HALF = 20;
            var photo = window.Take();
            var at = Camera.Main.ToScreen(v.Hero.Picture.Bounds.Center);
            return (float)photo.Pixels.Where((_, i) => Math.Abs(i % photo.Width - at.X) < HALF && Math.Abs(i / photo.Width - at.Y) < HALF)
                .Average(static pixel => pixel.R + pixel.G + pixel.B);
        }
    }

    /// <summary>The blizzard fades together with the street over which it blows.</summary>
    [Fact]
    public void ABlizzardIsNotCutOffForWhoeverPassesADoor()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--biome=winter", "--blizzard"]);
        var (v, room) = (new Explorer(window.Party), window.World.Hq.Hangar.Guests);
        v.World.weather.Settle();
        v.PassDoor(room);
        v.Press(Command.Up);
        v.Party.Until(() => room.Enter[0] < 0.05f, 1);
        var inDoor = window.Take();
        v.Party.Until(() => room.Enter[0] == 0, 1);
        v.Party.Frames(2);
        // Between the two photos the snow drives on by some pixels. If it were missing in one, their green would differ by 25.
        Assert.InRange(Apart(inDoor, window.Take()), 0, 12);

        static double Apart(Photo a, Photo b) => a.Pixels.Zip(b.Pixels, static (p, q) => Math.Abs(p.G - q.G)).Average();
    }

    /// <summary>These plants are drawn in front of the dark layer that dims all else, so they must be dimmed themselves.</summary>
    [Fact]
    public void LiliesAndRootsInTheWaterDarkenWithTheStreetWhenAHeroGoesIn()
    {
        using var v = new Explorer("--biome=islands");
        IEnumerable<float> Bright() => Scenes.All<SpriteRenderer>()
            .Where(static picture => picture.Enabled && picture.SortingLayer == HeatHaze.FRONT && picture.Object.Name == "plant")
            .Select(static plant => plant.Color.G);
        var room = v.World.Hq.Hangar.Guests;
        v.Stand(room.DoorX);
        Assert.All(Bright(), static light => Assert.Equal(1, light));
        v.Press(Command.Up);
        v.Party.Until(() => room.Enter[0] > 0.5f, 1);
        Assert.NotEmpty(Bright());
        Assert.All(Bright(), static light => Assert.InRange(light, 0.2f, 0.8f));
    }

    /// <summary>The second player steps through the factory's list with Up, the key that also passes the door beside him.</summary>
    [Fact]
    public void WhoeverIsInTheFactorysScreenNeitherLocksHisPartnerInNorFollowsHim()
    {
        using var v = new Explorer("--secret", "--coop");
        // Here and below: until the second player has come out of the base.
        v.Party.Seconds(6);
        var room = RoomOf("--secret").Guests;
        v.World.Shop.Open(seat: 1);
        foreach (bool inside in new[] { true, false })
        {
            v.PassDoor(room);
            v.PassDoor(room, seat: 1);
            Assert.Equal((inside, false, true), (room.Inside[0], room.Inside[1], v.World.InScreen));
        }
    }

    /// <summary>Up is both the key that passes a door and the one by which a wreck calls for help.</summary>
    [Fact]
    public void AWreckThatCallsForHelpInADoorStaysWhereItsPartnerFindsIt()
    {
        using var v = new Explorer("--secret", "--coop");
        v.World.SpareBodies = 0;
        v.Hero.DebugHit();
        v.Party.Until(() => v.Hero.Status == Protagonist.Life.Crawling, 8);
        v.Hero.DebugHit();
        var room = RoomOf("--secret").Guests;
        v.PassDoor(room);
        Assert.Equal((true, false), (v.Hero.Lying, room.Inside[0]));
    }

    [Fact]
    public void NobodySlipsThroughADoorOutOfACreaturesJaws()
    {
        using var v = new Explorer("--secret");
        var room = RoomOf("--secret").Guests;
        v.Hero.Grabbed = true;
        v.PassDoor(room);
        Assert.False(room.Inside[0]);
        v.Hero.Grabbed = false;
        v.PassDoor(room);
        Assert.True(room.Inside[0]);
    }

    /// <summary>The loading screen also covers the world while a player changes to the party of another slot.</summary>
    [Fact]
    public void NobodyPassesADoorBehindTheLoadingScreen()
    {
        using var v = new Explorer("--secret");
        var room = RoomOf("--secret").Guests;
        v.Stand(room.DoorX);
        v.World.Veil(saving: false, then: null);
        v.Press(Command.Up);
        v.Party.Until(() => !v.World.LoadVisible, 5);
        Assert.False(room.Inside[0]);
    }

    /// <summary>A full storm blows from the left outside, where a walker is faster with it than against it.</summary>
    [Fact]
    public void NoStormBlowsInARoom()
    {
        using var v = new Explorer("--secret", "--hurricane", "--wind=1");
        v.World.weather.Settle();
        v.World.weather.Wind = 1;
        Assert.True(Walks(1) > 1.2f * Walks(-1));

        var room = RoomOf("--secret");
        v.PassDoor(room.Guests);
        v.Stand(room.X);
        Assert.Equal(Walks(-1), Walks(1), 1f);

        float Walks(int way)
        {
            float from = v.Hero.X;
            v.Walk(way, 0.4f);
            float gone = Math.Abs(v.Hero.X - from);
            v.Party.Seconds(0.5f);
            return gone;
        }
    }

    [Fact]
    public void TheCabinsGateOpensForWhoStandsBeforeItAndShutsBehindHim()
    {
        using var v = new Explorer("--secret");
        var cabin = RoomOf("--secret").Guests;
        v.Stand(cabin.DoorX);
        v.Party.Seconds(1.2f);
        Assert.InRange(cabin.Gate, 0.5f, 0.9f);
        v.Party.Until(() => cabin.Gate == 1, 0.5f);
        // Down leads in just as Up does.
        v.Press(Command.Down);
        v.Party.Until(() => cabin.Gate == 0, 2.5f);
    }

    [Fact]
    public void TheCabinsGateIsNoSlowerAtTenFramesASecond()
    {
        using var v = new Explorer("--secret");
        var cabin = RoomOf("--secret").Guests;
        v.Stand(cabin.DoorX);
        Time.ForcedDelta = 0.1f;
        v.Party.Frames(18);
        Assert.Equal(1, cabin.Gate);
    }

    /// <param name="savedAfter">Seconds after the beam: before the plank's pixels arrive, in mid flight, and at rest.</param>
    [Theory]
    [InlineData("--secret",       0.2f)]
    [InlineData("--secret",       1.2f)]
    [InlineData("--secretforest", 5)]
    public void APartySavedInARoomWakesThereAndGetsExactlyOnePlank(string key, float savedAfter)
    {
        using (var v = new Explorer(key, Explorer.SaveKey))
        {
            AtOpenChest(v, key);
            v.Press(Command.Action);
            v.Party.Seconds(savedAfter);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            var room = RoomOf(key);
            Assert.Equal((true, 1, true), (room.Inside, v.Hero.PackPlanks, room.Chest.Taken));
            v.Party.Seconds(6);
            v.Press(Command.Action);
            v.Party.Seconds(2);
            Assert.Equal((1, true), (v.Hero.PackPlanks, room.Chest.Taken));
        }
    }

    /// <summary>A host plays alone until his guest is there again.</summary>
    [Fact]
    public void APartnerSavedInARoomWakesThereAlthoughTheOtherHasPlayedOnAlone()
    {
        using (var v = new Explorer("--secret", "--coop", Explorer.SaveKey))
        {
            v.Party.Seconds(6);
            v.PassDoor(RoomOf("--secret").Guests, seat: 1);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey)) Assert.True(v.World.WriteSave());
        using (new Explorer(Explorer.SaveKey, "--coop")) Assert.Equal([false, true], RoomOf("--secret").Guests.Inside);
    }

    [Fact]
    public void AFullBackpackSendsThePlankBackUntilThereIsRoom()
    {
        using var v = new Explorer("--secret");
        var chest = AtOpenChest(v, "--secret").Chest;
        while (v.Hero.pack.AddPart(MemoryPlank.PLANK_KIND)) { }
        int had = v.Hero.PackPlanks;
        v.Press(Command.Action);
        v.Party.Seconds(3);
        Assert.Equal((false, had), (chest.Emptied, v.Hero.PackPlanks));

        v.Hero.TakePlanks();
        v.Press(Command.Action);
        v.Party.Until(() => chest.Taken, 1.8f);
        Assert.Equal(1, v.Hero.PackPlanks);
    }

    /// <param name="early">Seconds until the beam is switched on: the chest isn't open yet.</param>
    /// <param name="then">Seconds for which it stays on: the chest opens meanwhile, but only a new beam takes the plank.</param>
    [Theory]
    [InlineData(MemoryChest.Look.Chest, 1, 3)]
    [InlineData(MemoryChest.Look.Bell,  2, 3)]
    public void AChestInTheOpenGivesItsPlankOnlyWhenItIsOpen(MemoryChest.Look look, float early, float then)
    {
        using var drive = new Hero.Drive("--peace");
        drive.Hero.X = drive.EmptyGround();
        var chest = new SceneObject("MemoryChest").Add<MemoryChest>();
        // The hero's beam reaches it from 60 pixels away. The sorting orders don't matter here.
        chest.Init(drive.Party.World.Stage, drive.Hero.X + 60, ord: 360, mat: null, molOrder: 7520, look);
        chest.Free = true;
        drive.For(early);
        drive.For(then, beam: true);
        Assert.False(chest.Emptied);
        drive.For(0.1f);
        drive.For(2, beam: true);
        Assert.Equal((true, 1), (chest.Taken, drive.Hero.PackPlanks));
    }

    /// <param name="onFoot">Whether the partner has left his walker; otherwise his backpack is full.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APartnerAtTheChestWhoCanTakeNothingKeepsNobodyFromThePlank(bool onFoot)
    {
        using var v = new Explorer("--secret", "--coop");
        v.Party.Seconds(6);
        var room = RoomOf("--secret");
        if (onFoot)
        {
            AstroEscape.ExitWalker(v.World);
            v.Party.Until(() => Astronaut.Out, 8);
        }
        else Explorer.FillPack(seat: 0);
        v.PassDoor(room.Guests);
        v.PassDoor(room.Guests, seat: 1);
        v.Stand(room.Chest.X);
        v.Stand(room.Chest.X + 70, seat: 1);
        v.Party.Seconds(5);
        v.Press(Command.Action, seat: 1);
        v.Party.Until(() => room.Chest.Taken, 2);
    }

    [Fact]
    public void ThePlankGoesToThePlayerWhoIsInside()
    {
        using var v = new Explorer("--secret", "--coop");
        v.Party.Seconds(6);
        var (room, second) = (RoomOf("--secret"), Seat.Second.Hero);
        v.PassDoor(room.Guests, seat: 1);
        Assert.Equal((0f, 0.9f), (Secrets.ViewDimOf(seat: 0), Secrets.ViewDimOf(seat: 1)));
        v.Stand(room.Chest.X);
        v.Party.Seconds(2);
        v.Stand(room.Chest.X + 60, seat: 1);
        v.Party.Seconds(5);
        v.Press(Command.Action, seat: 1);
        v.Party.Seconds(2);
        Assert.Equal((0, 1), (v.Hero.PackPlanks, second.PackPlanks));

        // His walker goes home along the street when he leaves the party.
        v.World.LeaveSecond();
        v.Party.Frames(3);
        Assert.Equal((false, 0f), (second.Object.Get<SortingGroup>().Enabled, Secrets.WorldDim));
    }
}
