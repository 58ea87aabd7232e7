/*
 * Writes configuration text in older layouts into a fresh ConfigFolder, loads it through the
 * game's own reader, and checks where the values end up. Most rows go through one theory, which
 * wraps a section's text into a whole file, follows a dotted path to the value, and then looks at
 * the log and the complaints. The other tests cover files with several named sets, a single sky
 * palette shared out among biomes, and the renaming of parameter keys, which needs no folder.
 */
using Tarnwel;

namespace Game.Tests.Config;

/// <summary>Files of earlier layouts keep what the player had.</summary>
public class OldFilesTests
{
    /// <summary>
    /// An old section's text; where one of its values is now, and what it is there; the beginning of what the log says.
    /// </summary>
    public static TheoryData<string, string, float, string> Forms => new()
    {
        { """ "rover": {"refill": 3} """, "protagonist.refill", 3, null },
        { """ "world": {"firstSpawnDelay": 3}, "enemies": {"caveWatch": 4}, "weather": {"pollenTime": 5} """, "rifts.firstSpawnDelay", 3, "Config: числа разломов" },
        { """ "weather": {"pollenTime": 5} """, "rifts.pollenTime", 5, "Config: числа разломов" },
        { """ "light": {"forestFar": 1, "forestTreesMin": 6} """, "worldMap.forestTreesMin", 6, "Config: числа леса" },
        { """ "worldMap": {}, "herd": {"grazeRate": 7} """, "worldMap.grazeRate", 7, null },
        { """ "rifts": {"riftHp": 77} """, "bosses.riftHp", 77, "Config: числа Босса-Глаза" },
        { """ "rifts": {}, "warlord": {"caveHp": 55, "siegeStop": 2} """, "rifts.caveHp", 55, "Config: «Пещера под атакой»" },
        { """ "space": {"introVeil": 2.5} """, "game.introVeil", 2.5f, "Config: «Пелена в начале»" },
        { """ "enemies": {"difficultyLevel": 2} """, "hardness.difficultyLevel", 2, "Config: группа «Сложность»" },
        { """ "world": {"bloodChance": 0.25} """, "world.bloodDays", 4, "Config: «Кровавая ночь: шанс» 0.25 переведён в «Кровавая ночь раз в» 4 сут" },
        { """ "world": {"bloodChance": 3} """, "world.bloodDays", 1, "Config: «Кровавая ночь: шанс» 1 " },
        { """ "world": {"bloodChance": 0} """, "world.bloodDays", 0, "Config: «Кровавая ночь: шанс» 0 " },
        { """ "weather": {"rainChance": 0.3} """, "weatherBiomes.wastes.rainChance", 0.3f, "Config: погода из файла" },
        { """ "weather": {"rainChance": 0.3} """, "weatherBiomes.megapolis.rainChance", 0.3f, "Config: погода из файла" },
        // The winter keeps built-in weather of its own.
        { """ "weather": {"rainChance": 0.3} """, "weatherBiomes.winter.rainChance", 0.6f, "Config: погода из файла" },
        { """ "sky": {"cover": 0.9} """, "cloudsBiomes.desert.cover", 0.9f, "Config: объёмные облака" },
        { """ "protagonist": {"cruiseSpeed": 90, "spiderTurn": 1.256} """, "walkers.tracks.cruiseSpeed", 90, "Config: характер хода" },
        // A factor becomes a whole percentage.
        { """ "protagonist": {"cruiseSpeed": 90, "spiderTurn": 1.256} """, "walkers.spider.turnPct", 126, "Config: характер хода" },
        { """ "walkers": {"legs": {"cruiseSpeed": 2}, "spider": {"cruiseSpeed": 3}} """, "walkers.hover.cruiseSpeed", 2, "Config: «Шагоходы» — числа ног" },
        { """ "walkers": {"legs": {"cruiseSpeed": 2}, "spider": {"cruiseSpeed": 3}} """, "walkers.spider.cruisePct", 150, "Config: «Шагоходы» — числа ног" },
        { """ "drones": {"droneCruise": 44} """, "robots.droneCruise", 44, null },
        { """ "ore": {"capacity": 8}, "baseCfg": {"capacity": 9} """, "resources.capacity", 9, "Config: «Руда» и «Банки денег»" },
    };

    /// <summary>
    /// Each row is traced alike: bloodChance 0.25 becomes bloodDays 1 / 0.25 = 4. A chance of 3
    /// counts as 1 and gives 1 day, while 0 stays 0 instead of being divided by.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forms))]
    public void OldSectionsMoveToTheirNewPlace(string section, string place, float value, string line)
    {
        using var folder = new ConfigFolder();
        // Rows carry no outer braces, so that one row can hold several sections; the braces of the
        // file and of its values are added here.
        object found = folder.Read("{ \"values\": {" + section + "} }");
        // Walks down public fields by reflection, from the root to a boxed number. A misspelt name
        // in a row's path ends in a NullReferenceException here, not in a failed comparison.
        foreach (string name in place.Split('.')) found = found.GetType().GetField(name).GetValue(found);
        // Compared without tolerance, so spiderTurn 1.256 has to arrive as 126, not as 125.6.
        Assert.Equal(value, found);
        // A null line only skips this check; it doesn't demand an empty log.
        if (line != null) Assert.Contains(folder.LogLines, l => l.StartsWith(line));
        Assert.Empty(folder.Complaints);
    }

    /// <summary>
    /// Choosing an existing set is logged with one line; a name that matches none logs nothing, and
    /// the first set's 8 must not slip in as a substitute.
    /// </summary>
    [Theory]
    [InlineData("second", 9, 1)]
    [InlineData("third", 3, 0)]     // there is none, so the built-in value holds
    public void OfSeveralNamedSetsTheActiveOneStays(string active, float loops, int lines)
    {
        using var folder = new ConfigFolder();
        // With two dollar signs, single braces stay part of the JSON and only the doubled ones
        // insert the name.
        var values = folder.Read($$"""
            { "active": "{{active}}", "presets": [
                { "name": "first", "values": { "music": { "loops": 8 } } },
                { "name": "second", "values": { "music": { "loops": 9 } } } ] }
            """);
        Assert.Equal(loops, values.music.loops);
        Assert.Equal(lines, folder.LogLines.Length);
    }

    [Fact]
    public void TheSkyOfOneSetSpreadsToEveryBiome()
    {
        using var folder = new ConfigFolder();
        folder.Read("""{ "values": {}, "skyPalettes": { "mineSet": [ { "id": "noon", "at": 0.5 } ], "horizon": 0.5 } }""");
        // Read hands back just the values, and the palettes lie beside them, so the file is loaded
        // once more as a whole.
        var sky = GameConfig.LoadFile().skyPalettes;
        // The order of the biomes is compared too, not only their presence.
        Assert.Equal(["wastes", "desert", "winter", "islands", "megapolis"], sky.biomes.Select(b => b.biome));
        Assert.All(sky.biomes, b => Assert.Equal((0.5f, "noon"), (b.horizon, b.states[0].id)));
    }

    /// <summary>
    /// A key may have a section before the bar, and then both halves are renamed. Keys without a
    /// new name, the empty one included, come back unchanged.
    /// </summary>
    [Theory]
    [InlineData("ore|OreCfg.ironCount", "resources|ResourceCfg.ironCount")]
    [InlineData("StationCfg.capacity", "ResourceCfg.capacity")]
    [InlineData("game|GameCfg.vsync", "game|GameCfg.vsync")]
    [InlineData("", "")]
    public void MarkedValuesAreKnownByTheirNewNames(string old, string now) => Assert.Equal(now, GameConfig.RenamedParamKey(old));
}
