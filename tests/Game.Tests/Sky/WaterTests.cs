/*
 * Starts a small game with launch keys, puts heroes, creatures or weather into a chosen state,
 * lets time run, and then reads where things ended up or how they are drawn. The checks cover
 * straits and their banks, what falls or grows there, pollen, light at night, hot air and the tint
 * of the sea. Much of the state is reached through statics such as Water.Straits, Water.I, Fog.I
 * and GameConfig.I, so a party has to be running before they are read or changed. Tests that load
 * a save end the first party before they start the second.
 */
using Game.Tests.Drawn;
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Sky;

/// <summary>
/// With the bare key --straits the straits nearest the base reach from 420 to 620 on the right and
/// from -620 to -420 on the left. The positions 390, 393 and 520 in the tests rest on this: two
/// spots just before the right bank, and the middle of the water. Whoever changes the default
/// layout must change them too.
/// </summary>
public class WaterTests
{
    /// <summary>
    /// Keeps the order of the list, so the expected texts also demand that the straits run from
    /// left to right.
    /// </summary>
    static string Laid => string.Join(' ', Water.Straits.Select(s => $"{s.Lo}:{s.Hi}"));

    /// <summary>
    /// An entry is centre:width and is laid on both sides of the base: 900:50 gives 875 to 925 and
    /// -925 to -875. The sign of the centre does not matter, so -300:4, widened to 8, gives 296 to
    /// 304 and its mirror image.
    /// </summary>
    [Theory]
    [InlineData("--straits",                   "-1630:-1370 -620:-420 420:620 1370:1630", 0)]
    [InlineData("--straits=-300:4",            "-304:-296 296:304",                       0)]    // No strait is narrower than 8.
    [InlineData("--straits=7,1:2:3,NaN:9,9:x,900:50", "-925:-875 875:925",                4)]
    public void TheKeyLaysStraitsOnBothSidesAndSkipsWhatItCannotRead(string key, string straits, int complaints)
    {
        using var party = new Party("--seed=5", "--biome=islands", key);
        party.Frames();
        Assert.Equal(straits, Laid);
        // Distinct lets a complaint that is repeated count once. Four of the five entries in the
        // last case are unreadable, and the fifth is still laid.
        Assert.Equal(complaints, party.TakeErrors().Distinct().Count());
    }

    /// <summary>Nine pairs are asked for, and the shaders draw sixteen straits: the pair at 9000 is left out.</summary>
    [Fact]
    public void AStraitThatCannotBeDrawnBarsNobody()
    {
        // Gives 1000:80 to 9000:80, which makes 18 straits with their mirror images.
        using var party = new Party("--seed=5", "--biome=islands",
            "--straits=" + string.Join(',', Enumerable.Range(1, 9).Select(i => $"{i}000:80")));
        party.Frames();
        Assert.Contains("проливов 18", party.TakeErrors()[0]);
        Assert.Equal((16, true, false), (Water.Straits.Count, Water.Over(-8000), Water.Over(9000)));
        // A strait at 9000 would begin at 8960 and stop a walker at 8933. He gets the whole way to
        // 9100, so a strait that is not drawn does not hold him either.
        Assert.Equal(9100, Water.Hold(8900, 9100, flies: false, keep: 27));
    }

    /// <summary>The first strait reaches from 420 to 620, and a walker stops 27 pixels before it.</summary>
    [Theory]
    [InlineData(100, 1,  393,  393)]
    [InlineData(900, -1, 647,  647)]
    [InlineData(400, 1,  400,  400)]    // Nearer than he may come: he is neither pushed back nor let on.
    [InlineData(500, 1,  700,  1343)]   // Who stands in it gets out.
    public void AWalkerStopsAtTheBankWhereAHoverGoesOn(float from, float axis, float least, float most)
    {
        // The limits follow from the banks: 420 - 27 = 393 and 620 + 27 = 647. Who starts in the
        // water at 500 may walk on to 1343, which is 27 before the next strait at 1370.
        using var drive = new Drive("--biome=islands", "--straits", "--peace");
        drive.Hero.X = from;
        drive.For(6, axis);
        Assert.InRange(drive.Hero.X, least, most);
        Assert.Equal(520, Water.Hold(from, 520, flies: true, Water.ROBOT_SHORE_KEEP));
    }

    /// <summary>
    /// The second one is moved aside, towards the base: on the other side he would stand in the water, and could go across.
    /// </summary>
    [Fact]
    public void TwoWhoWereSavedOnOneSpotAtABankStayOnTheirIsland()
    {
        // Both parties get the same keys, so the second one loads what the first one wrote.
        string[] keys = ["--seed=5", "--peace", "--biome=islands", "--straits", "--coop",
            "--save=" + Path.Combine(Folders.Persistent, "party.json")];
        using (var party = new Party(keys))
        {
            party.Seconds(6);
            // 393 is the closest a walker comes to this bank, so there is no room left on the side
            // of the water.
            foreach (var seat in Seat.All) seat.Hero.X = 393;
            Assert.True(party.World.WriteSave());
        }
        using (var party = new Party(keys))
        {
            party.Seconds(1);
            // The second hero is moved by 34 pixels. Towards the water that would be 427, already
            // inside the strait.
            Assert.Equal((393, 359), (Seat.First.Hero.X, Seat.Second.Hero.X));
        }
    }

    /// <summary>The water lies 22 pixels lower than the land, and a leech is 20 pixels high.</summary>
    [Theory]
    [InlineData(Harm.Bullet)]
    [InlineData(Harm.Laser)]
    [InlineData(Harm.Blast)]
    public void TheRemainsOfACreatureInAStraitAreSeenThere(Harm harm)
    {
        using var party = new Party("--seed=5", "--biome=islands", "--straits", "--peace");
        party.World.hero.X = 390;
        party.Seconds(3);
        var leech = party.World.Hatch(BeastParts.Leech.Make(), side: 1);
        (leech.X, leech.Mode) = (520, Enemy.Drill.Stand);
        party.Frames(2);
        // Remembers where shapes were before the hit, so that Except leaves only places where
        // something new is seen.
        var before = Painted();
        leech.Hit(leech.Hp, harm, leech.AimPoint);
        party.Frames(4);
        var lights = Painted().Except(before).Where(at => Math.Abs(at.X - leech.X) < 20).ToList();
        Assert.NotEmpty(lights);
        // A leech that stands on the water reaches from -22 to -2. Remains drawn as if it stood on
        // land would lie above 0 and fail here.
        Assert.All(lights, at => Assert.InRange(at.Y, -25, 0));

        static List<Vector2> Painted() => [.. Scenes.All<SpriteRenderer>()
            .Where(r => r.Object.Name == "prim" && r.Object.ActiveInTree).Select(r => r.Bounds.Center)];
    }

    [Fact]
    public void PiecesOfARobotThatHoversOverAStraitFallIntoTheWater()
    {
        using var party = new Party("--seed=5", "--biome=islands", "--straits", "--peace", "--crew");
        party.Frames(5);
        var robot = party.World.Robots[0];
        robot.X = 520;
        for (int i = 0; i < 10; i++) Boom.Spawn(new(520, 14), Boom.Kind.Machine, robot);
        party.Seconds(0.7f);
        // Only pieces between 430 and 610 count, which is well inside the strait, so one that is
        // found below -10 has sunk under the level of the land there.
        var pieces = Scenes.All<SpriteRenderer>().Where(r => r.Object.Name == "piece" && Math.Abs(r.Object.Position.X - 520) < 90);
        Assert.Contains(pieces, r => r.Object.Position.Y < -10);
    }

    [Fact]
    public void InAStraitCreaturesWadeAndARobotIsNotKnockedIntoIt()
    {
        using var party = new Party("--biome=islands", "--straits", "--peace", "--crew");
        party.Frames(5);
        var (world, robot) = (party.World, party.World.Robots[0]);
        // The new creature is taken from the end of the list, so nothing else may be spawned
        // between these two steps.
        world.SpawnEnemy(new() { Breed = new(BeastParts.Grapple), Side = 1 });
        var creature = world.Enemies[^1];
        (creature.X, creature.Mode) = (520, Enemy.Drill.Stand);
        robot.X = 390;
        robot.Knock(60);
        party.Seconds(0.5f);
        Assert.Equal((520, Water.Level), (creature.X, creature.Pos.Y));
        // The robot starts at 390 and is pushed towards the water, but has to stay short of the
        // bank at 420.
        Assert.InRange(robot.X, 380, 394);
    }

    [Fact]
    public void PlantsKeepOutOfStraitsAndComeBackTheSame()
    {
        using var drive = new Drive("--biome=islands", "--straits", "--peace");
        GameConfig.I.water.plantsStanding = GameConfig.I.water.plantsFlat = 1;
        var first = PlantsAfterGoingTo(390);
        // Without this, an empty list would pass the checks below.
        Assert.True(first.Length > 10);
        // A box overlaps the strait if it ends beyond 420 and begins before 620. One that only
        // touches a bank is allowed.
        Assert.DoesNotContain(first, box => box.Right > 420 && box.X < 620);
        // Goes far away and back, so that the plants at 390 have to be laid out a second time.
        PlantsAfterGoingTo(-3000);
        Assert.Equal(first, PlantsAfterGoingTo(390));

        Rect[] PlantsAfterGoingTo(float x)
        {
            SceneTable.GoTo(drive.Party.World, x);
            drive.For(2);
            var shown = Scenes.Find("water plants").GetAll<SpriteRenderer>().Where(sr => sr.Enabled).Select(sr => sr.Bounds);
            // Sorted, because renderers may come in another order after the return. The window
            // around 390 reaches from 110 to 670 and so takes in the strait and both banks.
            return [.. shown.Where(box => Math.Abs(box.X - x) < 280).OrderBy(box => (box.X, box.Y, box.H))];
        }
    }

    [Fact]
    public void PollenLiesOnTheBanksOfAStraitAndNotOverTheWater()
    {
        using var drive = new Drive("--biome=islands", "--straits", "--peace", "--calm");
        SceneTable.GoTo(drive.Party.World, 390);
        GameConfig.I.rifts.pollenOnset = 1;
        drive.Party.World.CaveFell(cave: null);
        drive.For(30);
        // Looks at the columns from 421 to 618, inside the banks.
        Assert.Equal(0, Enumerable.Range(421, 198).Max(x => MonsterPollen.I.Top(x)));
        // Shows that pollen did fall on both sides; else the zero over the water would prove
        // nothing.
        foreach (int bank in new[] { 330, 650 }) Assert.InRange(MonsterPollen.I.Top(bank), 2, 30);
    }

    [Fact]
    public void PollenLiesAroundAnOasisAndNotOnItsPond()
    {
        using var drive = new Drive("--biome=desert", "--peace", "--calm");
        var spring = drive.Party.World.MainStage.GetAll<Oasis>().First();
        SceneTable.GoTo(drive.Party.World, spring.X + 300);
        GameConfig.I.rifts.pollenOnset = 1;
        drive.Party.World.CaveFell(cave: null);
        drive.For(30);
        // The pond's edges are cut to whole columns. The right one is left out of the pond's range
        // and is the first of the bank's.
        var (left, right) = ((int)(spring.X - spring.HalfW), (int)(spring.X + spring.HalfW));
        Assert.Equal(0, Enumerable.Range(left, right - left).Max(x => MonsterPollen.I.Top(x)));
        Assert.True(Enumerable.Range(right, 100).Max(x => MonsterPollen.I.Top(x)) > 2);
    }

    [Fact]
    public void AtNightSeaAndRainAreDarkForWhoeverStaysWhileTheOtherIsInSpace()
    {
        using var window = new WindowParty(["--seed=5", "--biome=islands", "--coop", "--night", "--storm"]);
        window.World.weather.Settle();
        window.Party.Seconds(10);
        // Sends the first player to space, so the second is the one who stays and whose view is
        // placed below.
        RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
        window.Party.Seconds(3);
        window.World.PlaceView(1);
        Assert.InRange(Water.I.Object.Get<SpriteRenderer>().Material.Values.Color("_Light").R, 0.01f, 0.6f);
        Assert.InRange(Scenes.Find("rain_mid").Get<SpriteRenderer>().Material.Values.Float("_Ambient"), 0.01f, 0.6f);
    }

    [Theory]
    [InlineData(300, true)]
    [InlineData(520, false)]
    public void LightningScorchesTheLandAndNotTheWater(float x, bool scorches)
    {
        using var party = new Party("--seed=5", "--biome=islands", "--straits", "--peace", "--calm");
        party.Frames(3);
        party.World.weather.Zap(new(x, 0), target: null);
        party.Seconds(5);
        // A scorch mark has no name of its own. It is known by its drawing order, its height of
        // exactly -1 or -2, and its distance of less than 15 pixels from the bolt.
        Assert.Equal(scorches, Scenes.All<SpriteRenderer>().Any(mark => mark.IsOn() && mark.Object.Name == "prim" &&
            mark.Order == Entity.ORDER_UNDERGROUND && mark.Object.Position.Y is -1 or -2 && Math.Abs(mark.Object.Position.X - x) < 15));
    }

    /// <summary>A thing that hovers lower than 6 pixels has no hot air under it.</summary>
    /// <param name="rise">Pixels by which the hot air rises from the thing; 0 lets it reach down to the floor.</param>
    /// <param name="low">Heights between which the hot air is drawn.</param>
    [Theory]
    [InlineData(5, 0,  false, 0,  0)]
    [InlineData(6, 0,  true,  0,  6)]
    [InlineData(2, 30, true,  2,  32)]
    public void HotAirReachesFromTheFloorOrRisesAndLiesBehindItsOwner(float height, float rise, bool shown, float low, float high)
    {
        using var party = new Party("--seed=5");
        party.Frames();
        // The thing is mirrored, and its band must still reach from 90 to 110, which is 10 pixels
        // to either side.
        var thing = new SceneObject("hot") { Position = new(100, height), Scale = new(-1, 1) };
        var body = thing.AddSprite("body");
        HeatHaze.Attach(thing, width: 20, on: () => true, strength: () => 1, front: [body]).Rise = rise;
        party.Frames(2);
        var band = thing.Find("haze").Get<SpriteRenderer>();
        // The body is moved to the front layer only while the band is shown, and otherwise stays
        // in the default one.
        Assert.Equal((shown, shown ? "HazeFront" : "Default"), (band.Enabled, body.SortingLayer));
        if (shown) Assert.Equal(Rect.Between(90, low, 110, high), band.Bounds);
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(0.05f, 2)]
    [InlineData(0.1f, 0)]
    public void HotAirFadesAsAStormBegins(float dust, float shimmer)
    {
        // The shimmer falls evenly with the dust and is gone at 0.1: a strength of 4 at 0.05
        // leaves 4 × (1 - 0.05 / 0.1) = 2.
        using var party = new Party("--seed=5", "--calm");
        party.Frames();
        var thing = new SceneObject("hot") { Position = new(100, 50) };
        HeatHaze.Attach(thing, width: 20, on: () => true, strength: () => 4);
        party.World.weather.Dust = dust;
        party.Frames();
        var band = thing.Find("haze").Get<SpriteRenderer>();
        // A band that is switched off counts as 0, whatever value it still holds.
        Assert.Equal(shimmer, band.Enabled ? band.Values.Float(Shaders.Id("_Amp")) : 0, 0.1f);
    }

    /// <summary>Else a flying drone would be drawn in front of the storm, as bright as on a clear day.</summary>
    [Fact]
    public void NothingIsDrawnInFrontOfHotAirThatDustSnowOrFogHides()
    {
        using var party = new Party("--seed=5", "--calm");
        party.Frames();
        var thing = new SceneObject("hot") { Position = new(100, 50) };
        var body = thing.AddSprite("body");
        HeatHaze.Attach(thing, width: 20, on: () => true, strength: () => 1, front: [body]);
        var weather = party.World.weather;
        Assert.True(InFront());
        weather.Dust = 1;
        Assert.False(InFront());
        (weather.Dust, weather.Blizzard) = (0, 1);
        Assert.False(InFront());
        weather.Blizzard = 0;
        // Proves that the body comes back to the front once the air clears, and that the fog alone
        // hides it in the next check.
        Assert.True(InFront());
        Fog.I.Begin(red: false);
        party.Seconds(5);
        Assert.False(InFront());

        bool InFront()
        {
            party.Frames(2);
            return body.SortingLayer == HeatHaze.FRONT;
        }
    }

    [Fact]
    public void TheSeaStaysSourWhenAPartyIsLoadedInAcidRain()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        float clean, sour;
        using (var party = new Party("--seed=5", "--biome=islands", "--peace", save))
        {
            party.Frames(3);
            clean = Tint;
            // The rain is set in the middle of its course and with much time left, so it does not
            // end during the 20 seconds in which the sea turns.
            party.World.weather.Restore(new()
            {
                now = (int)Weather.Phase.Rain, planned = (int)Weather.Phase.Rain, plannedKind = (int)Weather.RainKind.Acid,
                stage = (int)Weather.Stage.Body, stageT = 500, drawnDay = party.World.Day, rain = 0.75f,
            });
            party.Seconds(20);
            sour = Tint;
            Assert.True(party.World.WriteSave());
        }
        // Seed and biome are not given again, as they come from the save.
        using var next = new Party("--peace", save);
        // Three frames are too few for the sea to turn sour anew, so the tint has to be there from
        // the load on.
        next.Frames(3);
        // If the rain had not changed the tint, the last check would pass without showing
        // anything.
        Assert.NotEqual(clean, sour, 0.01f);
        Assert.Equal(sour, Tint, 0.01f);
    }

    /// <summary>
    /// Reads the water of the party that runs now, so the tint of the first party is kept in locals
    /// before that party ends.
    /// </summary>
    static float Tint => Water.I.Object.Get<SpriteRenderer>().Material.Values.Float(Shaders.Id("_Tint"));
}
