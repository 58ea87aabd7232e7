using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>
/// Half of a player's files are damaged before the game starts. It goes on with what is whole, says what it did, and nothing
/// that it can't read is lost. tools/strike plays many more of these than a usual run does.
/// </summary>
public class DamagedFilesTests
{
    /// <summary>Cases in a usual run.</summary>
    const int USUAL = 6;

    /// <summary>Files that every start reads.</summary>
    static readonly string[] READ = ["prefs.json", "stats.json", "achievements.json"];

    /// <summary>The damaged files, and what was done to each.</summary>
    readonly Dictionary<string, Damage.Way> struck = [];

    static string PartyFile => Installed.Gathered.Keys.Single(name => name.StartsWith("save1") && name.EndsWith(".json"));

    public static TheoryData<int> Cases => [.. Enumerable.Range(1, Times.Of("STRIKES", USUAL))];

    /// <summary>The damaged files and their damage, for messages.</summary>
    string Told => string.Join(", ", struck.Select(file => $"{file.Key}: {file.Value.Name}"));

    static string In(string name) => Path.Combine(Folders.Persistent, name);
    static bool IsFile(string path) => File.Exists(path) && new FileInfo(path).LinkTarget == null;

    [Theory]
    [MemberData(nameof(Cases))]
    public void TheGameGoesOnWithWhatIsWhole(int seed)
    {
        Strike(new(seed));
        Console.WriteLine($"Struck {struck.Count}: {Told}");
        var ruined = struck.Where(file => file.Value.Destroys && IsFile(In(file.Key)))
            .ToDictionary(file => file.Key, file => File.ReadAllBytes(In(file.Key)));

        using (var window = Installed.Start())
        {
            Play(window);
            var errors = window.Party.TakeErrors();
            string[] strange = [.. errors.Where(error => !struck.Keys.Any(name => error.Contains(Path.GetFileName(name))))];
            Assert.True(strange.Length == 0, $"{string.Join('\n', strange)}\nwith {Told}");
            string[] untold = [.. READ.Where(name => ruined.ContainsKey(name) && !errors.Exists(error => error.Contains(name)))];
            Assert.True(untold.Length == 0, $"Nothing was said of {string.Join(", ", untold)} with {Told}");
            var w = window.World;
            // The party has seen two biomes.
            bool there = w.Resumed && (w.PlankBank, w.VisitCount) == (Installed.PLANKS, 2);
            // With another letter in it, this file may name another slot, where the party isn't.
            bool slotKnown = struck.GetValueOrDefault("slot.txt")?.Name != "flipped";
            Assert.True(there || !slotKnown || !MustSurvive(PartyFile), "The party is gone with " + Told);
            bool noted = GameStats.Sessions.Any(party => GameStats.Has(party, Installed.EVENT));
            Assert.True(noted || !MustSurvive("stats.json"), "The statistics are gone with " + Told);
        }

        string[] files = Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories);
        byte[][] left = [.. files.Where(IsFile).Select(File.ReadAllBytes)];
        foreach (string name in ruined.Keys.Where(name => name.EndsWith(".json") && ruined[name].Length > 0))
            Assert.True(left.Any(bytes => bytes.AsSpan().SequenceEqual(ruined[name])), $"{name} was not set aside with {Told}");
    }

    void Strike(Random dice)
    {
        foreach (var (name, bytes) in Installed.Gathered.OrderBy(file => file.Key, StringComparer.Ordinal))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(name)));
            File.WriteAllBytes(In(name), bytes);
            if (dice.Next(2) == 0) struck[name] = Damage.Strike(In(name), dice);
        }
    }

    /// <summary>Whether the game must still know what a file told: it is whole, or plainly gone and its backup whole.</summary>
    bool MustSurvive(string name) => !struck.TryGetValue(name, out var way) || way.Destroys && !struck.ContainsKey(name + ".bak");

    /// <summary>Looks at the slots by the menu, and saves.</summary>
    static void Play(WindowParty window)
    {
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        window.Party.Seconds(1);
        foreach (var key in (Key[])[Key.Escape, Key.Down, Key.Enter, Key.Escape, Key.Escape])
        {
            keyboard.SetState(key);
            window.Party.Frames(2);
            keyboard.SetState();
            window.Party.Seconds(0.5f);
        }
        window.World.WriteSave();
        window.Party.Seconds(1);
    }
}
