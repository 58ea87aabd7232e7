/*
 * Starts parties from saved files, some written by hand and some taken from a running world and
 * then spoiled, and checks which world comes of them. Most tests go one of two ways: TakeUp turns
 * a text into a file and a party, or a first party saves and a second one starts from the same
 * file. The first is disposed before the second begins, because they share static state such as
 * World, GameConfig and Folders.Persistent. Others drive one party frame by frame to see when a
 * save is written, refused or given up.
 */
using Tarnwel;

namespace Game.Tests.Save;

public class ResumeTests
{
    /// <summary>A party that is loaded from this text.</summary>
    static Party TakeUp(string text)
    {
        // A random name keeps this text apart from any other save in the folder. The file's own
        // seed wins over the key: the text with seed 12345 gives World.Seed 12345 in spite of
        // --seed=5.
        string file = Path.Combine(Folders.Persistent, Path.GetRandomFileName() + ".json");
        File.WriteAllText(file, text);
        return new("--seed=5", "--save=" + file);
    }

    [Fact]
    public void ValuesOutOfRangeAreMended()
    {
        using var party = TakeUp("""
            {"version":5,"biomeVisit":-2,"world":{"day":7,"cycleT":-5,"night":true,"blood":true,"places":{"seed":12345},
            "air":{"level":3,"run":-1},"raid":{"prowlHeatLeft":-1,"prowlHeatRight":2}}}
            """);
        var w = party.World;
        // A blood night that is under way counts as the last one, so LastBloodSol becomes the
        // saved day, 7.
        Assert.Equal((12345, 7, 7, 7), (World.Seed, w.Day, w.DifficultyIndex, w.LastBloodSol));
        // Each value goes to the nearest end of its range: cycleT −5 to 0, air level 3 to 1, run
        // −1 to 0, and biomeVisit −2 to 1, the first visit.
        Assert.Equal((0f, 1f, 0f, 1), (w.CycleT, w.Oxygen, w.oxyRun, World.BiomeVisit));
        Assert.Equal([0, 1], w.prowlHeat);
        // The text holds no seed for raids, yet the world must end up with one in this range.
        Assert.InRange(w.RaidSeed, 1, 99999);
    }

    [Fact]
    public void WhatTheGameNoLongerKnowsIsLeftOut()
    {
        // Enemy and Robot are names of real classes, so finding a class by the saved name isn't
        // enough to accept a creature.
        using var party = TakeUp("""
            {"version":5,"biome":"moon","robots":[{"head":"h","body":"b","chassis":"c","hp":1}],
            "enemies":[{"kind":"Kraken","hp":1},{"kind":"Enemy","hp":1},{"kind":"Robot","hp":1}]}
            """);
        // Only the unknown biome counts as an error. What is skipped is merely said.
        Assert.Equal("Запись: биома «moon» нет в Biomes.All — поднимается на Пустоши", Assert.Single(party.TakeErrors()));
        Assert.Contains("Сохранение: робот из неизвестных частей h/b/c пропущен", party.Said);
        foreach (string kind in new[] { "Kraken", "Enemy", "Robot" })
            Assert.Contains($"Сохранение: неизвестная тварь «{kind}» пропущена", party.Said);
        // The world must also run on without what was left out.
        party.Frames(2);
    }

    /// <summary>Whoever then loads his party would have lost all that lay beyond the map's new end.</summary>
    [Theory]
    [InlineData(1, 3500)]
    [InlineData(2, 5000)]
    public void AMapKeepsItsCavesWhenTheSettingsChange(int caves, float apart)
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        // Both ends of the map, then the caves and the ore in their order, so a shift of any of
        // them shows.
        static IEnumerable<float> Map(World w) =>
            [World.WorldLo, World.WorldHi, .. w.Caves.Select(cave => cave.X), .. w.OreNodes.Select(ore => ore.X)];
        float[] before;
        using (var party = new Party("--seed=5", "--biome=winter", "--biomevisit=3", file))
        {
            party.Frames(2);
            Assert.True(party.World.WriteSave());
            before = [.. Map(party.World)];
        }
        // The settings change only after the first party has saved and gone. The second gets no
        // seed or biome key, so its map must come from the file.
        GameConfig.SaveFields(config => (config.progress.caves, config.layout.constant) = ([caves], apart));
        using (var party = new Party(file)) Assert.Equal(before, Map(party.World));
    }

    /// <summary>
    /// Without its workshops nobody can build the rocket; without the shaft, or its code in the institute, no titan.
    /// </summary>
    [Theory]
    [InlineData("--seed=5", false, false)]
    [InlineData("--seed=7 --biome=winter --biomevisit=3", false, false)]
    [InlineData("--seed=7 --biome=winter --biomevisit=3", true, false)]
    [InlineData("--seed=7 --biome=winter --biomevisit=3", false, true)]
    public void LargeThingsWhosePlacesAreLostStandWhereTheyStood(string keys, bool onlyInstitute, bool codeFound)
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        // An institute that doesn't live counts as NaN, which equals NaN here, so it must then be
        // missing from both worlds.
        static float[] Places(World w) =>
            [w.RocketHive.X, w.RocketCarousel.X, w.RocketSmelter.X, TitanShaft.I.X, w.Institute.Alive()?.X ?? float.NaN];
        float[] places;
        SaveData saved;
        using (var party = new Party([.. keys.Split(' '), "--save=" + file]))
        {
            (places, saved) = (Places(party.World), party.World.Capture());
        }
        var lost = saved.world.places;
        // Three ways to lose a place: a number far off, NaN as in a file that never had the field,
        // and a huge number that is still finite.
        if (onlyInstitute) lost.instituteX = float.NaN;
        else (lost.hiveX, lost.smelterX, lost.titanShaftX) = (100_000, float.NaN, 1e30f);
        saved.world.titan.keyFound = codeFound;
        saved.version = SaveData.VERSION;
        using var next = TakeUp(Json.Write(saved));
        Assert.Equal(places, Places(next.World));
    }

    /// <summary>
    /// A party that came here with a reusable rocket and the titan's code got neither the workshops that build a rocket nor the
    /// institute that shows the code.
    /// </summary>
    [Fact]
    public void NoInstituteAppearsWhereNoneWasNeeded()
    {
        SaveData saved;
        using (var party = new Party("--seed=7", "--biome=megapolis", "--biomevisit=4")) saved = party.World.Capture();
        (saved.version, saved.rocket.approved, saved.world.titan.keyFound) = (SaveData.VERSION, true, true);
        var places = saved.world.places;
        // NaN means that no place was saved, just as for the lost places above, but here nothing
        // needs the buildings any more.
        places.hiveX = places.carouselX = places.smelterX = places.instituteX = float.NaN;
        using var next = TakeUp(Json.Write(saved));
        Assert.False(next.World.Institute.Lives());
    }

    /// <summary>
    /// No loading screen holds this party up. In a window that screen is gone by the first tick, so time runs there, too.
    /// </summary>
    [Fact]
    public void TimeRunsFromTheFirstTickOfALoadedParty()
    {
        using var party = TakeUp("""{"version":5}""");
        party.Frames();
        // One frame gives exactly one tick and a sixtieth of a second. A start that was held up
        // would leave both at zero.
        Assert.Equal((1, 1 / 60f), (Dice.Tick, WorldTime.Now));
    }

    [Theory]
    [InlineData("--tutorial", true)]
    [InlineData("--fly", false)]
    public void TheTutorialCanBeAskedFor(string key, bool on)
    {
        using var party = new Party("--seed=5", key);
        Assert.Equal((on, on, on), (World.Tutorial, party.World.TutorialRunning, party.World.ZeroSol));
    }

    [Fact]
    public void APartyThatIsOverIsNotSaved()
    {
        string file = Path.Combine(Folders.Persistent, Path.GetRandomFileName() + ".json");
        using var party = new Party("--seed=5", "--save=" + file);
        var w = party.World;
        w.GameOver = true;
        Assert.False(w.WriteSave());
        Assert.False(File.Exists(file));
        // With only this flag taken back the same party saves, so nothing else had stopped it.
        w.GameOver = false;
        // SaveNow also covers the screen for a moment, and play waits.
        Assert.True(w.SaveNow());
        Assert.True(Halt.Holds("veil"));
        party.Seconds(5);
        Assert.False(Halt.Holds("veil"));
    }

    /// <summary>
    /// The hardest settings bring thousands of creatures, and in a very long party as many robots break and chunks of ore lie
    /// about, but a file with a longer list than LONGEST can't be read.
    /// </summary>
    [Fact]
    public void ACrowdOfAnySizeLeavesThePartyReadable()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save))
        {
            // Runs LONGEST + 1 times, so each of the three lists is one entry too long for a file.
            for (int i = 0; i <= SaveData.LONGEST; i++)
            {
                party.World.Hatch(AlienParts.Boogie.Make(), side: 1);
                party.World.LayWreck(4 * i - 4000, Robot.Role.Miner);
                World.Under<OreShard>(party.World.Stage).Init(default, default);
            }
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--seed=5", save);
        // Without this a fresh party, begun because the file was unreadable, could be mistaken for
        // the loaded one.
        Assert.True(next.World.Resumed);
        Assert.Equal((SaveData.LONGEST, SaveData.LONGEST, SaveData.LONGEST),
            (next.World.Enemies.Count, next.World.Wrecks.Count, OreShard.All.Count));
    }

    [Fact]
    public void WhoLeavesAPartyThatTheDiskRefusesIsToldFirst()
    {
        // No party can be saved while a folder has the name of the file that is written first.
        string file = Path.Combine(Folders.Persistent, Path.GetRandomFileName() + ".json"), obstacle = file + ".tmp";
        using var party = new Party("--seed=5", "--save=" + file);
        party.Frames(2);
        var (w, mark) = (party.World, party.World.hud.Object.Find("saved").Get<UiGroup>());
        void Expect(bool leaves, bool warned)
        {
            // The frame lets the request to quit and the warning take effect before they are
            // looked at.
            party.Frames();
            Assert.Equal((leaves, warned), (Halt.Holds("veil"), mark.Alpha > 0.9f));
        }
        Directory.CreateDirectory(obstacle);
        w.SaveAndQuit();
        Expect(leaves: false, warned: true);
        Directory.Delete(obstacle);
        // A save that succeeds takes the warning away and forgets the first try, so the next
        // failure must warn again before anybody leaves.
        Assert.True(w.WriteSave());
        Expect(leaves: false, warned: false);
        Directory.CreateDirectory(obstacle);
        // The save at dawn fails too, but doesn't count as a first try to leave.
        (w.IsNight, w.CycleT) = (true, World.NightLength);
        // Waits for the failed save at dawn to show its own warning, so that the next request
        // meets a warning already on screen.
        party.Until(() => mark.Alpha == 1, 5);
        w.SaveAndQuit();
        Expect(leaves: false, warned: true);
        w.SaveAndQuit();
        Expect(leaves: true, warned: true);
    }

    [Fact]
    public void EachNewSolIsSavedAsSoonAsNobodyLiesWrecked()
    {
        string file = Path.Combine(Folders.Persistent, Path.GetRandomFileName() + ".json");
        using var party = new Party("--seed=5", "--save=" + file);
        party.Frames(2);
        // A wrecked hero holds back the save that the dawn below would bring.
        var wrecked = HeroWreckMast.Create(party.World.hero, foot: default);
        (party.World.IsNight, party.World.CycleT) = (true, World.NightLength);
        party.Seconds(1);
        Assert.False(File.Exists(file));
        wrecked.Object.DiscardNow();
        party.Frames();
        // The save put off comes within one frame of the wreck's going, and already tells of the
        // new day.
        Assert.Equal(2, SaveGame.ReadFile(file).world.day);
    }

    [Fact]
    public void OlderFilesTellTheTimeOfPlayByTheirDays()
    {
        using var party = new Party("--seed=5");
        float day = World.DayLength, night = World.NightLength;
        // On the night of day 3 two whole sols have passed, then one daylight, then 10 seconds of
        // night.
        Assert.Equal(2 * (day + night) + day + 10, party.World.PlayedOf(new() { day = 3, night = true, cycleT = 10 }));
        // A time that the file does hold is taken as it is, whatever the day.
        Assert.Equal(5, party.World.PlayedOf(new() { day = 3, played = 5 }));
    }

    [Fact]
    public void APlayersLostPartyIsNotLoadedAgain()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save))
        {
            var (w, hero) = (party.World, party.World.hero);
            party.Frames(5);
            ReleaseMode.Toggle();
            // Makes sure that there is a save to lose, or the last check would prove nothing.
            Assert.True(w.WriteSave() && SaveGame.Exists);

            (w.SpareBodies, hero.Energy, hero.X) = (0, 0, w.HomeX + 700);
            // With no spare body and no energy, far from home, the first hit leaves him crawling
            // and the second ends the party.
            hero.HitByEnemy(grams: 1);
            party.Until(() => hero.Status == Protagonist.Life.Crawling, 10);
            // A hit within the time of invulnerability wouldn't count, so it has to run out first.
            party.Seconds(GameConfig.I.beam.invulnTime + 0.1f);
            hero.HitByEnemy(grams: 1);
            party.Until(() => w.GameOver, 20);
        }
        using var next = new Party("--seed=5", save);
        Assert.False(SaveGame.Exists || next.World.Resumed);
    }
}
