/*
 * Covers the scenery props from their catalogue to their behaviour in a running world: their
 * pictures, their places after a save and load, and the strikes of alien props. The save tests
 * build one party, write its save, dispose of it and build the next from that file alone. The
 * strike tests set the bite chance, the day and peace by hand, then follow the strike through the
 * party's log and the hero's speed. Those settings are reached through statics or the current
 * world, so they are set once a party exists.
 */
using Tarnwel;

namespace Game.Tests.Layout;

public class PropTests
{
    [Theory]
    [InlineData("wastes",  193, "accelerator", "workbench")]
    [InlineData("desert",  30,  "antlion",     "worm_trap")]
    [InlineData("forest",  17,  "climbdome",   "treehouse")]
    [InlineData("station", 10,  "rs_charger",  "rs_welder")]
    [InlineData("rift",    10,  "blight",      "web")]
    [InlineData("special", 2,   "dendy",       "flask")]
    public void TheCatalogueIsWholeAndSorted(string category, int count, string first, string last)
    {
        var kinds = PropKit.Of(category);
        Assert.Equal((count, first, last), (kinds.Count, kinds[0].Name, kinds[^1].Name));
        // Only props of the rift category are alien, and looking a kind up by its name must lead
        // back to the same entry.
        Assert.All(kinds, kind => Assert.Equal((category == "rift", kind), (kind.Alien, PropKit.Find(kind.Name))));
        // Comparing the names with their own sorted, distinct list proves ordinal order and the
        // absence of duplicates in one step.
        Assert.Equal(PropKit.Kinds.Select(kind => kind.Name).Order(StringComparer.Ordinal).Distinct(), PropKit.Kinds.Select(kind => kind.Name));
        // An unknown name gives a fallback kind instead of null or an exception.
        Assert.Equal("accelerator", PropKit.Find("nothing such").Name);
    }

    /// <summary>What the planner measures is what stands there; the pictures are painted elsewhere.</summary>
    [Fact]
    public void PicturesFitTheCatalogue()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        foreach (var kind in PropKit.Kinds)
        {
            Assert.True(Tex.Maybe(kind.Sheet) != null, kind.Name + " has no picture");
            var shape = Prop.Silhouette(kind.Name);
            // The outline may be narrower than the catalogue says, but not by much: for a width of
            // 100 it must be over 60 and at most 104.
            Assert.True(shape.Width > kind.Width * 0.6f && shape.Width <= kind.Width + 4, $"{kind.Name} is {shape.Width} wide, not {kind.Width}");
            Assert.True(kind.Live == "" || Tex.Maybe(kind.Live) != null, kind.Name + " has no moving part");
            // The planner changes the outlines that it gets.
            Assert.NotSame(shape, Prop.Silhouette(kind.Name));
        }
    }

    /// <summary>The planner keeps a titan's parts in clear view, but must not move the gardeners' dome away at a load.</summary>
    [Fact]
    public void ATitanThatBurstsInFrontOfTheSceneryMovesNoneOfItAtTheNextLoad()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        string[] before;
        using (var party = new Party("--seed=5", "--peace", save))
        {
            party.Frames(3);
            TitanField.Spawn(party.World, party.World.GardenDome.X);
            TitanField.I.Hit(TitanField.I.Hp);
            // Waiting for pieces to fly and then for none to fly makes sure that the burst has
            // begun and ended. Waiting only for the second would succeed before the burst.
            party.Until(() => TitanWreckPart.AnyFlying, 15);
            party.Until(() => !TitanWreckPart.AnyFlying, 10);
            before = Scenery(party.World);
            Assert.True(party.World.WriteSave());
        }
        // No seed is given here, so the world has to come from the save.
        using var next = new Party(save);
        Assert.Equal(before, Scenery(next.World));

        // Sorted, because the comparison is about which things stand where, not about their order
        // in the world's lists.
        static string[] Scenery(World w) =>
            [.. w.Props.Concat<Component>(w.Backdrops).Select(one => $"{one.GetType().Name} at {one.Object.Position.X}").Order()];
    }

    /// <summary>Here the settings want the dome close to the tree, where a new turret laboratory would find room, too.</summary>
    [Fact]
    public void TheGardenersDomeStaysBesideTheTreeAtTheNextLoad()
    {
        var settings = GameConfig.LoadFile();
        // The settings file is written before either party is built, so that the planner already
        // works with this distance. The check for exactly 200 below shows that it did.
        settings.values.layout.gardenDomeFar = 200;
        File.WriteAllText(GameConfig.FilePath, Json.Write(settings, pretty: true));
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        float before;
        using (var party = new Party("--seed=3", "--peace", save))
        {
            before = party.World.GardenDome.X;
            Assert.Equal(200, Math.Abs(party.World.Plinth.X - before));
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(save);
        Assert.Equal(before, next.World.GardenDome.X);
    }

    /// <param name="kind">A prop whose strike is drawn by code, not shown from a sheet.</param>
    /// <param name="lands">Seconds from the start of the strike until it hits.</param>
    [Theory]
    [InlineData("web",          0.57f)]
    [InlineData("hive",         0.6f)]
    [InlineData("sporestalk",   0.72f)]
    [InlineData("blight",       0.58f)]
    [InlineData("thorns",       0.44f)]
    [InlineData("burrows",      0.41f)]
    [InlineData("meteor",       0.54f)]
    [InlineData("obelisk",      0.66f)]
    [InlineData("infectedtree", 0.54f)]
    public void ADrawnStrikeIsSeenAndThrowsTheHeroWhenItLands(string kind, float lands)
    {
        using var party = new Party("--seed=5", "--propbite=" + kind);
        party.Until(() => party.Said.Exists(line => line.EndsWith("(процедурный удар)", StringComparison.Ordinal)), 5);
        int frames = 0, calm = Painter.I.Drawn, most = 0;
        // Frames are counted until the blow gives the hero speed, at 60 to the second. For 0.57
        // seconds and a tolerance of 0.04, 32 to 36 frames pass. A strike that never lands ends
        // the loop at 60, which is 1 second and outside every expected range.
        for (; frames < 60 && party.World.hero.Vx == 0; frames++)
        {
            party.Frames();
            most = Math.Max(most, Painter.I.Drawn);
        }
        Assert.Equal(lands, frames / 60f, 0.04f);
        // The count taken before the loop is the scene's usual number of shapes, so only what
        // comes on top of it is credited to the strike.
        Assert.True(most > calm + 40, $"It drew {most - calm} shapes.");
    }

    /// <summary>
    /// Each later row changes one condition of the first, and each change alone is enough to
    /// prevent the bite.
    /// </summary>
    [Theory]
    [InlineData(100, 2, false, true)]
    [InlineData(0,   2, false, false)]
    [InlineData(100, 1, false, false)]   // too early
    [InlineData(100, 2, true,  false)]   // peace
    public void AWalkerThatStopsBeforeAnAlienPropIsBittenOnceAVisit(float percent, int day, bool peace, bool bites)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var (world, hero) = (party.World, party.World.hero);
        (GameConfig.I.enemies.propBiteChance, world.Day, Cheats.Peace) = (percent, day, peace);
        var prop = new SceneObject("prop", world.Stage).Add<Prop>();
        prop.Init("tendril", hero.X + 0.5f, material: null, Prop.ORDER);
        // A prop rounds its place to whole pixels, so it may stand slightly beside the x that it
        // was given.
        Assert.Equal(Maths.Round(hero.X + 0.5f), prop.X);

        party.Seconds(5);
        Assert.Equal(bites ? 1 : 0, Bites());
        // Five seconds in one place gave a single bite. Going 200 pixels away for a few frames
        // ends the visit, so the return counts as a new one and brings the second.
        hero.Object.Position += new Vector2(200, 0);
        party.Frames(3);
        hero.Object.Position = prop.Object.Position;
        party.Seconds(1);
        Assert.Equal(bites ? 2 : 0, Bites());
        Cheats.Peace = false;

        int Bites() => party.Said.Count(line => line.StartsWith("Кусачий фон: tendril@", StringComparison.Ordinal));
    }

    /// <summary>
    /// Two machines of a network game have shown different props in earlier parties, but build the same world from one save.
    /// </summary>
    [Fact]
    public void WhatASavedPartyLacksIsPlacedByItsSeedAlone()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save))
        {
            party.Frames(2);
            // The props of the caves are removed before saving, so the save lacks them and each
            // load has to place new ones.
            foreach (var cave in party.World.Caves) party.World.DropCaveProps(cave.X);
            Assert.True(party.World.WriteSave());
        }
        string first = Load();
        Assert.Equal(first, Load());

        string Load()
        {
            using var party = new Party(save);
            // The first load records the props it has shown, so the second starts with a different
            // history of seen props. Equal results therefore show that this history has no
            // influence on a loaded world.
            party.World.CommitSeen();
            PlayerFiles.Finish();
            return string.Join(' ', party.World.CaptureProps().Select(prop => $"{prop.kind}@{prop.x}"));
        }
    }

    /// <summary>Whoever has brought a cave down stands among its props.</summary>
    [Fact]
    public void APropThatSinksWithItsCaveStrikesNobody()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(2);
        var (world, hero) = (party.World, party.World.hero);
        var prop = world.Props.First(prop => PropKit.Find(prop.Kind).Alien);
        (hero.X, GameConfig.I.enemies.propBiteChance, world.Day, Cheats.Peace) = (prop.X, 100, 2, false);
        world.DropCaveProps(prop.X);
        party.Until(() => !prop.Lives(), 9);
        Assert.DoesNotContain(party.Said, line => line.StartsWith("Кусачий фон: ", StringComparison.Ordinal));
    }

    /// <summary>The lamps' pixels are found by their hue, which is also that of its flesh.</summary>
    [Fact]
    public void AtNightOnlyTheStingOfAStrikingTendrilShines()
    {
        const string SHEET = "prop_tendril_strike";
        using var party = new Party("--seed=5");
        var frames = Tex.Frames(SHEET);
        for (int frame = 0; frame < frames.Length; frame++)
        {
            var pixels = Tex.Pixels(frames[frame], out int width, out int height);
            int shining = 0;
            // A lamp is lit from its first to its last frame, both included, and its rectangle
            // leaves out the far edges. A pixel under two lamps counts twice.
            foreach (var lamp in LightCore.TABLE[SHEET].Where(lamp => lamp.From <= frame && frame <= lamp.To))
                for (int y = lamp.Px.Y; y < lamp.Px.Top; y++)
                    for (int x = lamp.Px.X; x < lamp.Px.Right; x++)
                        if (LightCore.Keeps(pixels[(height - 1 - y) * width + x], lamp.Pick, Maths.ToHsv(lamp.Col).H)) shining++;
            // The sting has no more pixels than that.
            Assert.InRange(shining, 0, 80);
        }
    }

    /// <summary>A blow never breaks a walker, but it would cost a pilot his body.</summary>
    [Theory]
    [InlineData("tendril")]
    [InlineData("web")]
    public void AStrikeAtAWalkerSparesThePartnerOnFoot(string kind)
    {
        using var party = new Party("--seed=5", "--coop", "--peace");
        party.Frames(3);
        var (world, hero) = (party.World, party.World.hero);
        (hero.X, Seat.Second.Hero.X) = (2000, 2200);
        AstroEscape.ExitInHangar(world, seat: 1);
        // The second pilot must be out of his walker before bites are allowed below, since the
        // strike has to meet him on foot.
        party.Until(() => Astronaut.Second.IsOut && AstroEscape.Of(seat: 1).Out, 10);
        (GameConfig.I.enemies.propBiteChance, world.Day, Cheats.Peace) = (100, 2, false);
        new SceneObject("prop", world.Stage).Add<Prop>().Init(kind, hero.X + 6, material: null, Prop.ORDER);
        party.Until(() => party.Said.Exists(line => line.StartsWith("Кусачий фон: ", StringComparison.Ordinal)), 5);

        // He is put beside the prop only after the log reports the strike, so it was aimed at the
        // walker and he is in reach when it lands.
        Astronaut.Second.Place(hero.X + 6, face: 1);
        // The hero's speed shows that the blow has landed. The pilot's death ends the wait as
        // well, so that a failure is seen at once.
        party.Until(() => hero.Vx != 0 || AstroEscape.SeatDead(seat: 1), 5);
        Assert.False(AstroEscape.SeatDead(seat: 1));
    }
}
