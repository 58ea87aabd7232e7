/*
 * Checks how the configuration gets from its file into GameConfig.I and back: round trips, repair
 * of bad values, damaged files, and saves that meet another copy's edits. Each test first opens a
 * ConfigFolder, which points GameConfig at a temporary folder and collects the log, and whose
 * disposal restores the former project and loads again. GameConfig.I holds the running game's
 * values, while LoadFile shows what stands on disk, so many tests change one side and compare it
 * with the other. As GameConfig is static, the order of loads, edits and saves within a test
 * matters.
 */
using Tarnwel;

namespace Game.Tests.Config;

public class ConfigFileTests
{
    [Fact]
    public void BuiltInValuesAreSoundAndReadBackAsWritten()
    {
        using var folder = new ConfigFolder();
        // The new folder has no file yet, so this load yields the built-in values.
        GameConfig.Load();
        GameConfig.Save();
        string written = folder.Text;
        GameConfig.Load();
        GameConfig.Save();

        Assert.Equal(written, folder.Text);
        Assert.Empty(folder.Complaints);
        // The message about reading comes last, so the second Save has logged nothing.
        Assert.Equal(2, folder.LogLines.Length);
        Assert.Equal("Config: прочитан " + GameConfig.FilePath, folder.LogLines[1]);
        // Neither a temporary file nor a kept broken one may lie beside it.
        Assert.Equal("config.json", Assert.Single(Directory.GetFiles(folder.In("settings")).Select(Path.GetFileName)));
    }

    [Fact]
    public void TheShippedFileNeedsNoRepair()
    {
        // Read before ConfigFolder redirects GameConfig.project to an empty folder.
        string shipped = File.ReadAllText(GameConfig.Pick("config.json"));
        using var folder = new ConfigFolder();
        folder.Text = shipped;
        GameConfig.Load();
        // A repair that is logged, as that of a ladder is, would add a second line.
        Assert.Equal(["Config: прочитан " + GameConfig.FilePath], folder.LogLines);
    }

    /// <summary>
    /// A number that is tuned in one place only would change with the loss of the file. One differs on purpose: as shipped, the
    /// menu's cursor is smaller.
    /// </summary>
    [Fact]
    public void TheShippedValuesAreTheBuiltInOnes()
    {
        string shipped = File.ReadAllText(GameConfig.Pick("config.json"));
        using var folder = new ConfigFolder();
        // Must come before the shipped text is put in place: without a file, Saved writes out the
        // built-in values.
        var builtIn = Saved();
        folder.Text = shipped;
        var file = Saved();
        // Lines are compared by position, and the name is what stands between a line's first two
        // quotes. Distinct counts a name once even if several boxes hold it.
        Assert.Equal(["menuCursorSize"], builtIn.Zip(file).Where(line => line.First != line.Second)
            .Select(line => line.First.Split('"')[1]).Distinct());
        // Zip stops at the shorter list, so surplus lines would go unnoticed without this.
        Assert.Equal(builtIn.Length, file.Length);

        string[] Saved()
        {
            GameConfig.Load();
            GameConfig.Save();
            return folder.Text.Split('\n');
        }
    }

    [Fact]
    public void BrokenFilesAreKeptEachUnderItsOwnName()
    {
        using var folder = new ConfigFolder();
        string[] broken = ["""{ "values": { "music": { "on": 0, """, """{ "values": tru }"""];
        foreach (string text in broken)
        {
            folder.Text = text;
            GameConfig.Load();
            Assert.StartsWith("Config: не удалось прочитать " + GameConfig.FilePath + ": ", folder.Complaints[^1]);
            // Another read and a save in the same round must not keep a further copy: the last
            // assertion expects just one per broken text.
            GameConfig.LoadFile();
            GameConfig.Save();
        }
        string[] kept = Directory.GetFiles(folder.In("settings"), "*.broken*");
        // Sorted by name, the kept files must come in the order in which they were broken.
        Assert.Equal(broken, kept.Order(StringComparer.Ordinal).Select(File.ReadAllText));
    }

    [Fact]
    public void ValuesThatContradictEachOtherAreRepaired()
    {
        using var folder = new ConfigFolder();
        folder.Text = """
            { "values": {
                "beam": { "maxEnergy": 5, "startEnergy": 9 },
                "protagonist": { "maxSpeed": 10, "tapCost": 0.95, "unlockAt": 0 },
                "walkers": { "legs": { "cruiseSpeed": 300, "cruisePct": 110, "turnPct": 100, "cruiseGrip": 0 } },
                "weatherBiomes": { "desert": { "rainMin": 50, "rainMax": 1 } },
                "bosses": { "riftTitanDamage": 31, "riftRobotDamage": 1, "riftRobotLinked": 1 },
                "progress": { "caves": [2, 3] } } }
            """;
        GameConfig.Load();
        var values = GameConfig.I;
        Assert.Equal(5, values.beam.startEnergy);

        // A boost is never slower than the walk, 110 % of 300. Once used up, it comes back when its gauge
        // is full enough for another press, at the latest at 0.9.
        Assert.Equal((330, 0.9f), (values.protagonist.maxSpeed, values.protagonist.unlockAt));
        // A grip of 0 is raised to this least value.
        Assert.Equal(0.02f, values.walkers.legs.cruiseGrip);
        // The lower bound wins: rainMax rises from 1 to 50, and rainMin isn't lowered.
        Assert.Equal(50, values.weatherBiomes.desert.rainMax);

        // With the switch riftRobotLinked the rift boss hurts a robot as much as the titan.
        Assert.Equal(31, values.bosses.riftRobotDamage);
        // The ladder's last value, 3, fills the three missing cells.
        Assert.Equal([2, 3, 3, 3, 3], values.progress.caves);
        Assert.Contains("Config: лесенка «caves» пришла на 2 ячеек, а биомов 5 — подогнана", folder.Complaints);
    }

    [Fact]
    public void SavingOneFieldLeavesUnsavedEditsOut()
    {
        using var folder = new ConfigFolder();
        GameConfig.Load();
        GameConfig.I.music.volume = 0.1f;
        GameConfig.SaveFields(values => values.game.pickerCols = 5);
        var file = GameConfig.LoadFile().values;
        // The volume in the file is still the built-in one, since the 0.1 was set in memory only.
        Assert.Equal((5, new GameConfig().music.volume), (file.game.pickerCols, file.music.volume));
        Assert.Equal(0.1f, GameConfig.I.music.volume);
    }

    /// <summary>
    /// Plays the second copy of the game: it changes the file directly and leaves GameConfig.I as
    /// it was, so that the next save here meets edits it hasn't seen.
    /// </summary>
    static void InOtherCopy(Action<GameConfig> change)
    {
        var file = GameConfig.LoadFile();
        change(file.values);
        GameConfig.SaveFile(file);
    }

    [Fact]
    public void PortraitsAndPalettesOfTwoCopiesStandSideBySide()
    {
        using var folder = new ConfigFolder();
        GameConfig.Load();
        CreatureAvatar.Frame wide = new(2, 0, 0), plain = CreatureAvatar.Frame.Plain;
        // An avatar takes four numbers in the file: the creature's, then the three of its frame.
        CreatureAvatar.Save([new(1, wide), new(2, wide), new(3, plain)]);
        // The last portrait lacks its shift. It must not push the next ones out of place.
        InOtherCopy(values => (values.game.avatars, values.game.robotAvatars, values.game.pickerPins) =
            ([.. values.game.avatars, 4, 3, 0, 0, 5, 3], ["hero;3;0;0"], "robots"));

        // Compared with its last save, this copy has changed only 1 and 3. So 1, now plain, loses
        // its entry, 3 gets one at the end, and the other copy's 4 stays although it is plain
        // here. The incomplete 5 is dropped.
        CreatureAvatar.Save([new(1, plain), new(2, wide), new(3, wide), new(4, plain)]);
        RobotAvatar.Save([new("hero", plain), new("pet:cat", wide)]);
        Picker.TogglePin("creatures");
        GameConfig.Save();
        var file = GameConfig.LoadFile().values.game;
        Assert.Equal([2, 2, 0, 0, 4, 3, 0, 0, 3, 2, 0, 0], file.avatars);
        // This copy never gave the hero a frame, so its plain one doesn't erase the other copy's.
        Assert.Equal(["hero;3;0;0", "pet:cat;2;0;0"], file.robotAvatars);
        Assert.Equal("robots;creatures", file.pickerPins);
    }

    /// <summary>Developers try screen sizes in a second copy of the game, and tune some values only there.</summary>
    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersEdits()
    {
        using var folder = new ConfigFolder();
        GameConfig.Load();
        GameConfig.I.aurora.green = 1;
        Assert.True(GameConfig.Save());

        InOtherCopy(values => (values.game.pickerCols, values.aurora.green, values.progress.caves) = (5, 2, [3, 3, 3, 3, 3]));

        // The second round shows that the first save hasn't left this copy ready to write its old
        // green of 1 over the other's 2.
        for (int edit = 1; edit <= 2; edit++)
        {
            GameConfig.I.camera.baseZoom += 0.5f;
            Assert.True(GameConfig.Save());
            var file = GameConfig.LoadFile().values;
            Assert.Equal((GameConfig.I.camera.baseZoom, 5, 2), (file.camera.baseZoom, file.game.pickerCols, file.aurora.green));
            Assert.Equal([3, 3, 3, 3, 3], file.progress.caves);
        }
        // An edit made here after the other copy's wins, even on the same field.
        GameConfig.I.aurora.green = 3;
        GameConfig.Save();
        Assert.Equal(3, GameConfig.LoadFile().values.aurora.green);

        // The player's own settings, such as the volume, are also saved by themselves, as after Tab.
        InOtherCopy(values => values.music.volume = 0.2f);
        GameConfig.I.game.screenMode = 2;
        UserPrefs.Keep();
        GameConfig.Save();
        Assert.Equal((0.2f, 2), (GameConfig.LoadFile().values.music.volume, GameConfig.LoadFile().values.game.screenMode));
    }

    [Fact]
    public void AFileThatIsDamagedWhileTheGameRunsKeepsAllThatWasSet()
    {
        using var folder = new ConfigFolder();
        folder.Text = """{ "values": { "music": { "volume": 0.1 } } }""";
        GameConfig.Load();
        // Nothing can be read from this text, so the volume of 0.1 checked below must come from
        // what the running game has kept.
        folder.Text = "<<<<<<< HEAD";
        GameConfig.SaveFields(values => values.game.pickerCols = 5);
        var file = GameConfig.LoadFile().values;
        Assert.Equal((5, 0.1f), (file.game.pickerCols, file.music.volume));
    }

    [Fact]
    public void AFileThatSaysTheSameIsLeftAsItIs()
    {
        using var folder = new ConfigFolder();
        GameConfig.SaveFile(new());
        // Renaming the field leaves it out of the file and adds a name the game doesn't know. Any
        // rewriting would show, because the unchanged text is compared below.
        string full = folder.Text, own = full.Replace("\"pickerCols\"", "\"unknown\"");
        // Makes sure that the replacement has found the name; otherwise the test would prove
        // nothing.
        Assert.NotEqual(full, own);
        folder.Text = own;
        GameConfig.SaveFields(static _ => { });
        Assert.Equal(own, folder.Text);
        // A real change does write the file, and the field's proper name returns.
        GameConfig.SaveFields(static values => values.game.pickerCols++);
        Assert.Contains("pickerCols", folder.Text);
    }

    [Fact]
    public void AGuestPlaysOnTheHostsValuesAndKeepsItsOwn()
    {
        using var folder = new ConfigFolder();
        GameConfig.Load();
        GameConfig.I.world.bloodWave = 7;
        GameConfig.I.hardness.difficultyLevel = 2;
        string host = GameConfig.StoreJson();
        string world = GameConfig.WorldJson();
        GameConfig.I.music.volume = 0.123f;
        GameConfig.I.game.viewScale = 0.7f;
        // Volume and view scale are the player's own and have no part in the world's text.
        Assert.Equal(world, GameConfig.WorldJson());

        // Drops the edits above, which were never saved, so that the guest starts from its own
        // values.
        GameConfig.Load();
        GameConfig.Save();
        string own = folder.Text;
        // A text that can't be read must leave the guest on its own values.
        GameConfig.Adopt("{ broken", guest: true);
        Assert.False(GameConfig.Adopted);
        GameConfig.Adopt(host, guest: true);
        // Saving while the host's values are in force must not put them into the guest's file; the
        // comparison after Unadopt shows it.
        GameConfig.Save();
        Assert.Equal((7, 2), (GameConfig.I.world.bloodWave, GameConfig.I.hardness.difficultyLevel));
        Assert.Equal(world, GameConfig.WorldJson());

        GameConfig.Unadopt();
        Assert.Equal(own, folder.Text);
        Assert.Equal((1, false), (GameConfig.I.hardness.difficultyLevel, GameConfig.Frozen));
    }
}
