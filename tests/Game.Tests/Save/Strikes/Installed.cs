using System.Reflection;
using Game.Tests.Drawn;
using Game.Tests.Space;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>An installed copy in a window, with all that its player has gathered in his folder.</summary>
static class Installed
{
    /// <summary>The memory planks of the party that was saved, and an event in its statistics.</summary>
    public const int PLANKS = 5;
    public const string EVENT = "death_1";

    static Dictionary<string, byte[]> gathered;

    /// <summary>The files that a player has after a flight to a second biome and two saves there, by their names.</summary>
    public static Dictionary<string, byte[]> Gathered => gathered ??= Gather();

    /// <summary>Starts the installed copy, which goes on with the slot's party, if there is one.</summary>
    public static WindowParty Start(params string[] keys)
    {
        // An installed copy has no project folder around it.
        (GameConfig.project, GameConfig.projectKnown) = (null, true);
        var window = new WindowParty(["--peace", "--saving", .. keys]);
        // 0: started without launch keys, as players do. Those above are there only for the test's sake.
        typeof(World).GetField("keyLaunch", BindingFlags.NonPublic | BindingFlags.Static).SetValue(null, 0);
        return window;
    }

    static Dictionary<string, byte[]> Gather()
    {
        using (var window = Start("--seed=5", "--holo"))
        {
            new Journey(window.Party).To("desert");
            window.World.PlankBank = PLANKS;
            GameStats.Mark(EVENT);
            for (int saves = 0; saves < 2; saves++)
            {
                window.Party.Seconds(2);
                Assert.True(window.World.WriteSave());
            }
            UserPrefs.Save();
            MusicLibrary.Save();
            Prefs.Set("seen", 1);
            Prefs.Save();
            SaveGame.TutorialPassed();
            SaveGame.Slot = 1;
        }
        foreach (var (name, text) in SMALL) SafeFile.Write(Path.Combine(Folders.Persistent, name), text);
        var files = Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(Folders.Persistent, file), File.ReadAllBytes);
        Directory.Delete(Folders.Persistent, recursive: true);
        return files;
    }

    /// <summary>Files that come about only on a phone, with a tester or by a developer's tool, and a party in the second slot.</summary>
    static readonly Dictionary<string, string> SMALL = new()
    {
        ["touch.json"] = """{"phone":{"glowAlpha":0.5},"ship":{"glowAlpha":1}}""",
        ["bg_sound_zones.json"] = """{"rows":[{"key":"cave","volume":0.5}]}""",
        ["secret_stops.json"] = """{"rows":[{"key":"hangar","x":12}]}""",
        ["tester.txt"] = "ABCDEF",
        ["update.txt"] = "1.0",
        ["save2/continue.txt"] = "2026-01-02_03-04-05",
        ["save2/2026-01-02_03-04-05.json"] = """{"version":5,"world":{"day":7,"statsId":"2026-01-02_03-04-05"}}""",
    };
}
