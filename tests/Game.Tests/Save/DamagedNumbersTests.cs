using Tarnwel;

namespace Game.Tests.Save;

/// <summary>Files and other players may hand the game any number at all.</summary>
public class DamagedNumbersTests
{
    const string ID = "2026-01-02_03-04-05";

    static string Slot => Path.Combine(Folders.Persistent, "save1");
    static string PartyFile => Path.Combine(Slot, ID + ".json");

    static void PutInSlot(string members)
    {
        SafeFile.Write(PartyFile, $$"""{"version":5,{{members}}}""");
        SafeFile.Write(Path.Combine(Slot, "continue.txt"), ID);
    }

    /// <param name="members">what the party's file holds</param>
    /// <param name="told">the bad numbers that the log names</param>
    [Theory]
    [InlineData(""" "world":{"day":7,"places":{"safeExtra":-900000}} """,         "world.places.safeExtra = -900000")]
    [InlineData(""" "world":{"day":7,"places":{"factoryX":1e30}} """,             "world.places.factoryX = 1E+30")]
    [InlineData(""" "world":{"day":7,"places":{"wallsLeft":[900,NaN]}} """,       "world.places.wallsLeft.1 = NaN")]
    [InlineData(""" "world":{"day":7,"raid":{"spawnQueue":2000000000}} """,       "world.raid.spawnQueue = 2000000000")]
    [InlineData(""" "world":{"day":7,"lostPlanks":[{"n":900000}]} """,            "world.lostPlanks.0.n = 900000")]
    [InlineData(""" "world":{"day":7},"tree":{"plinthWant":Infinity} """,         "tree.plinthWant = Infinity")]
    [InlineData(""" "world":{"day":7},"hero":{"x":NaN},"weather":{"dust":NaN} """, "hero.x = NaN, weather.dust = NaN")]
    [InlineData(""" "world":{"day":7},"drone":{"pos":{"x":-Infinity}} """,        "drone.pos.X = -Infinity")]
    [InlineData(""" "world":{"day":7},"ore":[{"x":900,"digT":NaN}] """,           "ore.0.digT = NaN")]
    public void APartyGoesOnWithoutItsBadNumbers(string members, string told)
    {
        PutInSlot(members);
        using var party = new Party("--load");
        party.Seconds(1);
        Assert.Contains($"Сохранение: негодные числа заменены исходными ({PartyFile}): {told}", party.Said);
        Assert.Equal(7, party.World.Day);
        Assert.Equal("", NumberGate.Faults(party.World.Capture()));
    }

    /// <param name="straits">middles of the saved straits</param>
    /// <param name="left">middles of those that remain</param>
    [Theory]
    [InlineData("islands", "[null,-9000]", "-9000")]
    [InlineData("desert",  "[-9000]",      "")]
    public void NoDamagedStraitCutsThroughTheBaseOrADryLand(string biome, string straits, string left)
    {
        PutInSlot($" \"biome\":\"{biome}\",\"world\":{{\"day\":7,\"places\":{{\"straits\":{straits}}}}} ");
        using var party = new Party("--load");
        party.Seconds(1);
        Assert.Equal(biome, Biomes.Current.Key);
        Assert.Equal(left, string.Join(' ', World.StraitPlan.Select(strait => (strait.lo + strait.hi) / 2)));
    }

    /// <summary>The party is in its third biome. Each visited one has a walker in the hangar.</summary>
    /// <param name="here">saved number of this biome in the journey; 3 is right</param>
    /// <param name="desert">saved number of the desert, which should be 2</param>
    [Theory]
    [InlineData(3,  9)]
    [InlineData(3,  1)]
    [InlineData(77, 2)]
    public void ADamagedVisitCostsNoWalker(int here, int desert)
    {
        PutInSlot($$"""
             "biome":"winter","biomeVisit":{{here}},
             "atlas":[{"key":"wastes","visit":1},{"key":"desert","visit":{{desert}}}],"world":{"day":7}
            """);
        using var party = new Party("--load");
        party.Seconds(1);
        var w = party.World;
        Assert.Equal((3, "wastes desert winter"), (w.VisitCount, string.Join(' ', w.VisitOrder().Select(static card => card.Key))));
        Assert.All(w.VisitOrder(), card => Assert.True(w.Hq.Hangar.Holds(card.Walker)));
    }

    /// <param name="first">number of the desert, where a launch key let the party begin; it has been in all biomes since</param>
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void APartyThatBeganWithALaterBiomeKeepsItsNumbers(int first)
    {
        PutInSlot($$"""
             "biome":"islands","biomeVisit":{{first + 4}},
             "atlas":[{"key":"desert","visit":{{first}}},{"key":"wastes","visit":{{first + 1}}},
             {"key":"winter","visit":{{first + 2}}},{"key":"megapolis","visit":{{first + 3}}}],"world":{"day":7}
            """);
        using var party = new Party("--load");
        Assert.Equal(first + 4, World.BiomeVisit);
        Assert.Equal("desert wastes winter megapolis islands",
            string.Join(' ', party.World.VisitOrder().Select(static card => card.Key)));
    }

    /// <summary>
    /// Nobody would ever get to what stands beyond the ends of the map: to the tree, say, or to the tower from which rockets start.
    /// </summary>
    [Theory]
    [InlineData(400_000)]
    [InlineData(-30_000)]
    public void NothingIsLostBeyondTheMap(float x)
    {
        SaveData save;
        using (var party = new Party("--seed=5", "--day=4"))
        {
            Lives.DayAndHalfANight(party);
            save = party.World.Capture();
        }
        save.version = SaveData.VERSION;
        var places = save.world.places;
        places.launchX = places.factoryX = places.stationX = save.reactor.x = save.tree.x = save.world.workshop.x = x;
        (places.wallsLeft[0], places.wallsRight[1]) = (Math.Abs(x), Math.Abs(x));
        save.turrets[0].x = save.labs[0].x = save.orbs[0].x = save.ore[0].x = save.rocks[0].x = save.outposts[0].x = x;
        // The hero's walker waits where he got into the titan. A satellite falls tonight.
        (save.world.titan.x, save.world.titan.pilot, save.hero.x) = (x, true, x);
        save.world.satFallX = x;
        save.world.warlords.sides = 2;
        save.world.warlords.runs = [new() { side = 1, mode = "Mop", x = x }];
        string file = Path.Combine(Folders.Persistent, "far.json");
        SafeFile.Write(file, Json.Write(save));

        using var next = new Party("--peace", "--save=" + file);
        next.Seconds(10);
        var w = next.World;
        Assert.All(Scenes.All<Entity>(), static thing => Assert.InRange(thing.X, World.WorldLo, World.WorldHi));
        // Where the first wall stands at the nearest: all buildings of the base are within it.
        const float FIRST_WALL = 1050;
        Assert.All((Entity[])[w.Launch, w.Factory, w.Station, w.Reactor],
            static building => Assert.InRange(building.X, -FIRST_WALL, FIRST_WALL));
        Assert.All((float[][])[World.slotsLeft, World.slotsRight], static slots => Assert.Equal(slots.Order(), slots));
    }

    /// <summary>The game goes on from the previous save, or with a new party if that can't be loaded either.</summary>
    /// <param name="saveBefore">whether there is such a save, of day 6</param>
    /// <param name="failures">number of worlds in a row that can't be built</param>
    /// <param name="day">the day on which the game goes on; 0 for a new party</param>
    [Theory]
    [InlineData(false, 1, 0)]
    [InlineData(true,  1, 6)]
    [InlineData(true,  2, 0)]
    public void APartyThatCannotBeRaisedIsSetAside(bool saveBefore, int failures, int day)
    {
        PutInSlot(""" "world":{"day":7} """);
        string text = File.ReadAllText(PartyFile);
        if (saveBefore) File.WriteAllText(PartyFile + ".bak", text.Replace('7', '6'));
        using var party = new Party("--load");
        for (int i = 0; i < failures; i++)
        {
            if (i > 0) party.Frames();
            // A boot whose first step fails.
            party.World.Boot(new[] { 0 }.Select<int, object>(_ => throw new InvalidOperationException()).GetEnumerator());
            Assert.Contains("партию не поднять", party.TakeErrors()[^1]);
            Assert.True(File.Exists(PartyFile));
        }
        party.Frames(3);
        Assert.Equal(day, party.World.resume?.world.day ?? 0);
        Assert.Equal(text, File.ReadAllText(PartyFile + ".broken"));
        Assert.Equal(day > 0 ? ID : "", SaveGame.SlotParty(1));
        Assert.False(File.Exists(PartyFile + ".bak"));
    }

    [Theory]
    [InlineData("NaN", false)]
    [InlineData("-Infinity", true)]
    [InlineData("-3", false)]
    [InlineData("5000", true)]
    public void BadSettingsGiveWayToTheBuiltInOnes(string number, bool fromHost)
    {
        var declared = new GameConfig();
        string text = """
            {"values":{"walkers":{"turnPct":0},"camera":{"wideFactor":BAD,"lookAhead":600},"weatherBiomes":{"desert":{"murkNear":BAD}}}}
            """.Replace("BAD", number);
        if (fromHost) GameConfig.Adopt(text, guest: true);
        else SafeFile.Write(GameConfig.FilePath, text);
        GameConfig.Load();
        Assert.Equal((declared.camera.wideFactor, 600), (GameConfig.I.camera.wideFactor, GameConfig.I.camera.lookAhead));
        Assert.Equal(declared.weatherBiomes.desert.murkNear, GameConfig.I.weatherBiomes.desert.murkNear);
    }
}
