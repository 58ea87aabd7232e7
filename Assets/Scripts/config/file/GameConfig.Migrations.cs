/*
 * Turns the text of a config file into a ConfigFile of today's layout. Parse renames two section
 * keys, then takes one of two paths: FromLegacy for a file of named sets, or a plain read followed
 * by Migrate. Each migration gets the same raw text, which shows whether it applies and supplies
 * the old values, and the record that takes them. No step changes the text, so none affects
 * another's test. An exception goes up to TryLoad, which turns it into null.
 */
using System.Globalization;
using System.Reflection;

namespace Tarnwel;

// Reads files of every earlier layout. A migration knows its layout by keys that the text has or lacks, and moves the
// old values to where they are now; the next save writes today's layout, and all migrations stay idle from then on.
public partial class GameConfig
{
    static ConfigFile Parse(string json)
    {
        // Both keys are renamed before any search, since the later steps look only for
        // "protagonist" and "station".
        json = json.Replace("\"rover\":", "\"protagonist\":").Replace("\"baseCfg\":", "\"station\":");
        // A text without "values" goes this way too, and ends as the built-in configuration if it
        // names no active set.
        if (Holds(json, "presets") || !Holds(json, "values")) return FromLegacy(json);
        var file = Json.Read<ConfigFile>(json);
        if (file == null) return new ConfigFile();
        Migrate(json, file.values);
        SkyGradients.AdoptFile(json, file.skyPalettes);
        return file;
    }

    /// <summary>
    /// Order counts where two steps fill one section: MoveCaveSiege must follow MoveToRifts, which
    /// would otherwise overwrite the siege numbers just moved.
    /// </summary>
    static void Migrate(string json, GameConfig to)
    {
        if (!Holds(json, "rifts")) MoveToRifts(json, to);
        if (!Holds(json, "worldMap")) MoveToWorldMap(json, to);
        MoveFindsHerd(json, to);
        if (!Holds(json, "bosses")) MoveToBosses(json, to);
        if (!Holds(json, "space")) MoveToSpace(json, to);
        MoveCaveSiege(json, to);
        MoveIntroVeil(json, to);
        if (!Holds(json, "hardness")) MoveHardness(json, to);
        MoveBloodDays(json, to);
        if (!Holds(json, "weatherBiomes")) MoveWeatherToBiomes(json, to);
        if (!Holds(json, "cloudsBiomes")) MoveCloudsToBiomes(json, to);
        // A walkers section without "turnPct" holds absolute numbers for each kind, so at most one
        // of the two steps runs.
        if (!Holds(json, "walkers")) MoveToWalkers(json, to);
        else if (!Holds(json, "turnPct")) WalkersToPercent(json, to);
        MoveMergedSections(json, to);
        if (!Holds(json, "resources")) MoveToResources(json, to);
    }

    /// <summary>Reads an old file with several named sets. Keeps the one that was in use, without values that have moved since.</summary>
    static ConfigFile FromLegacy(string json)
    {
        var file = new ConfigFile();
        var old = Json.Read<LegacyFile>(json);
        if (string.IsNullOrEmpty(old?.active)) return file;
        // A set without values is passed over. Only the values are taken from the one found;
        // switches and palettes stay built in.
        var preset = old.presets?.Find(p => p.name == old.active && p.values != null);
        if (preset == null) return file;
        file.values = preset.values;
        Log.Info($"Config: перенесён пресет «{preset.name}» — дальше он единственный набор");
        return file;
    }

    static void MoveToRifts(string json, GameConfig to)
    {
        var world = Old<RiftsCfg>(json, "world");
        var enemies = Old<RiftsCfg>(json, "enemies");
        var weather = Old<RiftsCfg>(json, "weather");
        foreach (var field in ConfigFields.Of(typeof(RiftsCfg)))
        {
            // Each old section was read as a whole RiftsCfg, so the field's prefix has to pick the
            // one that held it: caveHp comes from "enemies". A missing section leaves the value
            // alone.
            var from = Begins(field, "pollen") ? weather : Begins(field, "cave", "rear", "rift") ? enemies : world;
            if (from != null) field.SetValue(to.rifts, field.GetValue(from));
        }
        Log.Info("Config: числа разломов, пыльцы и рыка перенесены в раздел «Пещеры»");
    }

    static void MoveToWorldMap(string json, GameConfig to)
    {
        // forestFar only marks the layout and isn't copied. ForestFrom's fields start at 0, so
        // without this test a "light" section lacking forest numbers would zero the built-in ones.
        if (!Holds(json, "forestFar") || Old<ForestFrom>(json, "light") is not { } light) return;
        to.worldMap.forestFogAbove = light.forestFogAbove;
        to.worldMap.forestFogDensity = light.forestFogDensity;
        to.worldMap.forestTreesMin = light.forestTreesMin;
        to.worldMap.forestTreesMax = light.forestTreesMax;
        Log.Info("Config: числа леса перенесены в раздел «Мир»");
    }

    static void MoveFindsHerd(string json, GameConfig to)
    {
        AdoptBlock(json, "finds", to.worldMap);
        AdoptBlock(json, "herd", to.worldMap);
    }

    static void MoveToBosses(string json, GameConfig to)
    {
        if (!Holds(json, "riftHp") || Old<BossCfg>(json, "rifts") is not { } bosses) return;
        // Can be replaced whole, because a text without "bosses" has left only built-in values
        // here.
        to.bosses = bosses;
        Log.Info("Config: числа Босса-Глаза перенесены из «Пещер» в раздел «Боссы»");
    }

    static void MoveToSpace(string json, GameConfig to)
    {
        var game = Old<SpaceCfg>(json, "game");
        var warlord = Old<SpaceCfg>(json, "warlord");
        foreach (var field in ConfigFields.Of(typeof(SpaceCfg)))
        {
            var from = Begins(field, "lurk", "follow") ? warlord : game;
            if (from != null && Holds(json, field.Name)) field.SetValue(to.space, field.GetValue(from));
        }
        Log.Info("Config: числа ракеты, платформы и входа в атмосферу перенесены в раздел «Космос»");
    }

    static void MoveCaveSiege(string json, GameConfig to)
    {
        // Looks inside the two sections, since caveHp can stand in either; if both have it, the
        // one in "rifts" wins.
        if (!Holds(Block(json, "warlord"), "caveHp") || Holds(Block(json, "rifts"), "caveHp")) return;
        var siege = Old<CaveSiegeFrom>(json, "warlord");
        to.rifts.caveHp = siege.caveHp;
        to.rifts.siegeStop = siege.siegeStop;
        to.rifts.defendEvery = siege.defendEvery;
        to.rifts.defendMax = siege.defendMax;
        Log.Info("Config: «Пещера под атакой» перенесена из раздела «Воевода» в «Пещеры»");
    }

    static void MoveIntroVeil(string json, GameConfig to)
    {
        if (Holds(Block(json, "game"), "introVeil") || !Holds(Block(json, "space"), "introVeil")) return;
        to.game.introVeil = Old<IntroVeilFrom>(json, "space").introVeil;
        Log.Info("Config: «Пелена в начале» перенесена из «Космоса» в «Игру»");
    }

    static void MoveHardness(string json, GameConfig to)
    {
        // Without this test, a text that has no "enemies" section would set hardness to null.
        if (!Holds(Block(json, "enemies"), "difficultyLevel")) return;
        to.hardness = Old<DifficultyCfg>(json, "enemies");
        Log.Info("Config: группа «Сложность» перенесена из раздела «Враги» в свой раздел «Сложность»");
    }

    static void MoveBloodDays(string json, GameConfig to)
    {
        string world = Block(json, "world");
        if (!Holds(world, "bloodChance") || Holds(world, "bloodDays")) return;
        // A chance of 0.25 becomes one night in 4 days. Clamping keeps every result but 0 at 1 or
        // more (1.5 counts as 1), and a chance of 0 stays 0 instead of becoming infinite.
        float chance = Maths.Clamp01(Json.Read<BloodChanceFrom>(world).bloodChance);
        to.world.bloodDays = chance > 0 ? 1 / chance : 0;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"Config: «Кровавая ночь: шанс» {chance} переведён в «Кровавая ночь раз в» {to.world.bloodDays} сут"));
    }

    /// <summary>
    /// Gives every biome the old weather, except for values in which its built-in weather differs from the first biome's.
    /// </summary>
    static void MoveWeatherToBiomes(string json, GameConfig to)
    {
        if (Block(json, "weather") is not { } old) return;
        var builtIn = new GameConfig().weatherBiomes;
        var common = BiomeSectionAttribute.Of(builtIn, Biomes.All[0]);
        foreach (var biome in Biomes.All)
        {
            var box = BiomeSectionAttribute.Of(to.weatherBiomes, biome);
            var own = BiomeSectionAttribute.Of(builtIn, biome);
            Json.ReadInto(old, box);
            // If the first biome has 0.2 built in and this one 0.5, an old 0.3 gives way to 0.5
            // again; if both have 0.2, the 0.3 stays. Equals compares the boxed values, where !=
            // would compare references.
            foreach (var (field, _) in ConfigFields.Marked<ParamAttribute>(typeof(WeatherCfg)))
                if (!Equals(field.GetValue(own), field.GetValue(common))) field.SetValue(box, field.GetValue(own));
        }
        Log.Info("Config: погода из файла перенесена в погоду каждого биома, поверх — заводские отличия биомов");
    }

    static void MoveCloudsToBiomes(string json, GameConfig to)
    {
        if (Block(json, "sky") is not { } old) return;
        // Unlike with the weather, built-in differences between biomes are not put back
        // afterwards.
        foreach (var box in BiomeSectionAttribute.Each(to.cloudsBiomes)) Json.ReadInto(old, box);
        Log.Info("Config: объёмные облака из «Неба» перенесены в облака каждого биома");
    }

    /// <summary>
    /// Tests for no target section, as "protagonist" stands in old files as well; the old section's
    /// own name is the sign. Block accepts only an object, so a plain number called "boost" doesn't
    /// count.
    /// </summary>
    static void MoveMergedSections(string json, GameConfig to)
    {
        AdoptBlock(json, "blink", to.highlight);
        AdoptBlock(json, "drones", to.robots);
        AdoptBlock(json, "boost", to.protagonist);
    }

    static void MoveToResources(string json, GameConfig to)
    {
        // "station" is read second, so it wins where both sections have a value of the same name.
        AdoptBlock(json, "ore", to.resources);
        AdoptBlock(json, "station", to.resources);
        Log.Info("Config: «Руда» и «Банки денег» перенесены в раздел «Ресурсы»");
    }

    static bool Begins(FieldInfo field, params string[] words) =>
        words.Any(w => field.Name.StartsWith(w, StringComparison.Ordinal));
}
