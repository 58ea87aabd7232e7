/*
 * Checks how GameStats keeps the statistics of parties in memory and in stats.json, and how it
 * matches them with the party files in the save folders. The tests that need files open a
 * PlayerFolder first and put texts into it by path before GameStats reads them. They then call the
 * static methods of GameStats and look at both its list and the files. That state is shared by all
 * calls, so their order matters. Statistics written by Tick are read back only after
 * PlayerFiles.Finish. The last tests check pure text conversion and need no folder.
 */
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>
/// The numbers of parties in these tests hang on one limit of the game: 50 are kept besides
/// favourites and those in a slot. If it changes, the 53, 50 and 60 below must change with it.
/// </summary>
public class StatsTests
{
    /// <summary>Seconds of play after which the statistics are written even if nothing happened: 30, and one more.</summary>
    const float UNTIL_WRITTEN = 31;

    /// <summary>
    /// Until Saved is called the party is only in memory: first in Sessions, but without a
    /// stats.json.
    /// </summary>
    [Fact]
    public void APartyTakesItsPlaceWithItsFirstSave()
    {
        using var folder = new PlayerFolder();
        GameStats.BeginNew();
        GameStats.Tick(0.4f, 2);
        // The pairs show which events may repeat: the second boss_dead is dropped, while both
        // wall_up_left stay. Hence the list expected below is marked[1..].
        string[] marked = ["boss_dead", "boss_dead", "wall_up_left", "wall_up_left", "death_last"];
        foreach (string id in marked) GameStats.Mark(id, "hero");
        GameStats.MarkNext("turret_1", "turret_2");
        GameStats.MarkNext("turret_1", "turret_2");
        // Each call marks the first of its ids that isn't there yet. The third finds both taken
        // and adds nothing.
        GameStats.MarkNext("turret_1", "turret_2");
        Assert.Null(folder["stats.json"]);
        Assert.Same(GameStats.Current, GameStats.Sessions[0]);

        string party = GameStats.PartyId;
        GameStats.Saved();
        folder.Start();
        // The time handed over, 0.1, is less than the 0.4 in the statistics, and must not set the
        // clock back.
        GameStats.Resume(party, 0.1f);
        Assert.Equal((0.4f, 2), (GameStats.PlayTime, GameStats.Current.sol));
        Assert.Equal([.. marked[1..], "turret_1", "turret_2"], GameStats.Current.events.Select(e => e.id));
        GameStats.Tick(UNTIL_WRITTEN, 3);
        // The write that Tick sets off may still be under way. Without this wait the next line
        // could read the older text.
        PlayerFiles.Finish();
        Assert.Contains("\"sol\": 3", folder["stats.json"]);
        GameStats.Mark("no such thing");
        Assert.Equal("Статистика: нет события «no such thing»", Assert.Single(folder.Warnings));
    }

    /// <summary>The frames of a fast display are short beside two days of play.</summary>
    [Fact]
    public void TheClockOfALongPartyRunsTrue()
    {
        const int TWO_DAYS = 172_800, FRAMES_A_SECOND = 144;
        using var folder = new PlayerFolder();
        GameStats.BeginNew();
        GameStats.Tick(TWO_DAYS, 1);
        // Near 172,800 neighbouring floats are 1/64 s apart, and a frame of 1/144 s is less than
        // half of that. Added to a single float it would be rounded away, and the clock would
        // stand still instead of gaining 10 s.
        for (int i = 0; i < 10 * FRAMES_A_SECOND; i++) GameStats.Tick(1f / FRAMES_A_SECOND, 1);
        Assert.Equal(TWO_DAYS + 10, GameStats.PlayTime, 0.1f);
    }

    /// <param name="lastYear">Year by the machine's clock when the newest party began. The clock may have been wrong.</param>
    [Theory]
    [InlineData(2020)]
    [InlineData(1970)]
    public void TheOldestPartiesGoUnlessSomebodyWantsThem(int lastYear)
    {
        using var folder = new PlayerFolder();
        // Oldest first: 0 is the favourite, 1 will lie in a slot, 2 is played first. With 1970 the
        // newest party bears the earliest date, so age must go by the place in the list and not by
        // the id.
        var sessions = Enumerable.Range(0, 53).Select(i => new GameStats.Session
        {
            id = $"{(i == 52 ? lastYear : 2020)}-01-01_00-00-{i:00}", fav = i == 0,
        }).ToList();
        folder["stats.json"] = Json.Write(new GameStats.FileData { sessions = [.. sessions.AsEnumerable().Reverse()] });
        foreach (var s in sessions) folder[$"save2/{s.id}.json"] = """{"version":5}""";
        folder["save2/continue.txt"] = sessions[1].id;
        GameStats.Resume(sessions[2].id, 0);
        GameStats.TrimAll();
        // 51 are neither favourite nor a slot's, one more than are kept; but the oldest of them is being played.
        Assert.Equal(53, GameStats.Sessions.Count);
        // Now that another party is played, number 2 loses its protection. It is the oldest of the
        // 51, and goes together with its party file.
        GameStats.Resume(sessions[9].id, 0);
        GameStats.TrimAll();
        Assert.Equal(sessions.Select(s => s.id).Where(id => id != sessions[2].id).Reverse(), GameStats.Sessions.Select(s => s.id));
        Assert.False(SaveGame.HasParty(sessions[2].id));
        // The spread hands over a copy, so that the list isn't walked while it shrinks. Being in a
        // slot or being played protects from trimming only; a favourite survives this too.
        GameStats.Remove([.. GameStats.Sessions]);
        Assert.Equal(sessions[0].id, Assert.Single(GameStats.Sessions).id);
        Assert.Equal("", GameStats.PartyId);
    }

    /// <summary>
    /// The new party is the 51st. If Saved trimmed at once, ids[0] would be deleted just before the
    /// player loads it. Trimming waits until Resume has told which party is played.
    /// </summary>
    [Fact]
    public void APartyThatIsSavedAsItsPlayerLeavesPushesOutNoneThatHeMayBeAboutToLoad()
    {
        using var folder = new PlayerFolder();
        string[] ids = [.. Enumerable.Range(0, 50).Select(i => $"2020-01-01_00-00-{i:00}")];
        var sessions = ids.Reverse().Select(static id => new GameStats.Session { id = id });
        folder["stats.json"] = Json.Write(new GameStats.FileData { sessions = [.. sessions] });
        foreach (string id in ids) folder[$"save2/{id}.json"] = """{"version":5}""";
        GameStats.BeginNew();
        GameStats.Saved();
        GameStats.Resume(ids[0], 0);
        GameStats.TrimAll();
        Assert.True(SaveGame.HasParty(ids[0]));
    }

    [Theory]
    [InlineData("{")]
    [InlineData(null)]
    public void WhoLosesHisStatisticsKeepsHisParties(string statistics)
    {
        using var folder = new PlayerFolder();
        // 60 parties are ten over the limit, so a trim that took the rebuilt list for a complete
        // record would delete files here.
        string[] ids = [.. Enumerable.Range(0, 60).Select(i => $"2020-01-01_00-00-{i:00}")];
        foreach (string id in ids) folder[$"save2/{id}.json"] = """{"version":5,"world":{"day":7,"statsTime":90}}""";
        if (statistics != null) folder["stats.json"] = statistics;
        GameStats.Resume(ids[^1], 0);
        GameStats.TrimAll();
        Assert.Equal(ids.Reverse(), GameStats.Sessions.Select(s => s.id));
        Assert.All(ids, id => Assert.True(SaveGame.HasParty(id)));
        // Sessions run from the newest, so number 5 is ids[54], which isn't the one played. Its
        // start comes from its id, its sol and time from day and statsTime in its file.
        Assert.Equal(("2020-01-01 00:00", 7, 90.0), (GameStats.Sessions[5].started, GameStats.Sessions[5].sol, GameStats.Sessions[5].time));
    }

    /// <summary>Renamed, copied beside itself, or from another machine: every party that lies in a slot is listed.</summary>
    /// <param name="beside">Whether the file of the party that the statistics know lies there as well.</param>
    [Theory]
    [InlineData("my castle",           false, 1)]
    [InlineData("my castle",           true,  2)]
    [InlineData("2019-05-06_07-08-00", true,  2)]
    public void APartyFileThatAPlayerBringsIsListed(string name, bool beside, int parties)
    {
        using var folder = new PlayerFolder();
        const string ID = "2020-01-01_00-00-01";
        // Only the party from another machine, whose file is called after a date, has an id of its own.
        string id = name[0] == '2' ? name : ID;
        folder["stats.json"] = $$"""{"sessions":[{"id":"{{ID}}","sol":9,"time":900}]}""";
        // For “my castle” the name of the file and the id in it disagree. With the known party's
        // file beside it, two files claim the same id, and one of them needs a new one.
        folder[$"save2/{name}.json"] = Json.Write(new SaveData { version = 5, world = { statsId = id, day = 9 } });
        if (beside) folder[$"save2/{ID}.json"] = Json.Write(new SaveData { version = 5, world = { statsId = ID, day = 7 } });
        Assert.Equal((parties, parties), (GameStats.Sessions.Count, GameStats.Sessions.Select(s => s.id).Distinct().Count()));
        // The id must be the file's name and also stand in its text, or a later load would count
        // for another party.
        Assert.All(GameStats.Sessions, s => Assert.Contains($"\"{s.id}\"", folder[$"save2/{s.id}.json"]));
    }

    /// <summary>A tester starts the game twice; each copy has read the file before the other wrote it.</summary>
    [Fact]
    public void AnotherCopyOfTheGameKeepsItsParties()
    {
        using var folder = new PlayerFolder();
        // This copy deletes CUT; GONE was deleted by the other one.
        const string OURS = "2020-01-01_00-00-01", THEIRS = "2020-01-01_00-00-02", CUT = "2020-01-01_00-00-03",
            GONE = "2020-01-01_00-00-04";
        folder["stats.json"] = $$"""
            {"sessions":[{"id":"{{CUT}}"},{"id":"{{THEIRS}}","time":5},{"id":"{{OURS}}","time":5},{"id":"{{GONE}}"}]}
            """;
        // This reads the list as it was at first. It has to come before the file is replaced, as
        // the other copy would do it.
        GameStats.Resume(OURS, 0);
        folder["stats.json"] = $$"""
            {"gone":["{{GONE}}"],
            "sessions":[{"id":"new","started":"2021"},{"id":"{{CUT}}"},{"id":"{{THEIRS}}","time":60},{"id":"{{OURS}}","time":5}]}
            """;
        // Still CUT, since the list in memory is the old one; in the new file “new” comes first.
        GameStats.Remove(GameStats.Sessions[0]);
        GameStats.Tick(UNTIL_WRITTEN, 3);
        PlayerFiles.Finish();
        var kept = Json.Read<GameStats.FileData>(folder["stats.json"]).sessions;
        // The write merges both sides: “new” is taken over, THEIRS has the other copy's 60, OURS
        // has 5 + 31 = 36. CUT doesn't come back from the file, nor GONE from memory.
        Assert.Equal([("new", 0), (THEIRS, 60), (OURS, 36)], kept.Select(s => (s.id, (int)s.time)));
    }

    [Fact]
    public void NumberedPartiesAreCalledAfterTheirBeginning()
    {
        using var folder = new PlayerFolder();
        // Both began in the same minute and the text has no seconds, so the second party is
        // counted up to 07-08-01 to keep the ids apart.
        folder["stats.json"] = """
            {"sessions":[{"id":"17","started":"2019-05-06 07:08","events":[{"id":"boss_dead","by":"Титан, герой внутри: пушка"}]},
            {"id":"18","started":"2019-05-06 07:08"}]}
            """;
        folder["save1/17.json"] = """{"version":5}""";
        folder["save1/continue.txt"] = "17";
        folder["achievements.json"] = """{"parties":[{"id":"17","kills":70}]}""";
        // Asking for the sessions brings about the renaming. The slot and the achievements must
        // follow, or they would point to a party 17 that is no longer listed.
        Assert.Equal(["2019-05-06_07-08-00", "2019-05-06_07-08-01"], GameStats.Sessions.Select(s => s.id));
        Assert.Equal("2019-05-06_07-08-00", SaveGame.SlotParty(1));
        Assert.Equal("titan_pilot,cannon", GameStats.Sessions[0].events[0].by);
        Assert.DoesNotContain("Титан", folder["stats.json"]);
        var counts = Json.Read<Achievements.FileData>(folder["achievements.json"]).parties;
        Assert.Contains(counts, static party => party is { id: "2019-05-06_07-08-00", kills: 70 });
    }

    /// <summary>It gets its new name only after its file was read.</summary>
    [Fact]
    public void ANumberedPartyThatIsPlayedOnStaysOneParty()
    {
        using var folder = new PlayerFolder();
        folder["stats.json"] = """{"sessions":[{"id":"17","started":"2019-05-06 07:08","events":[{"id":"oxygen"}]}]}""";
        folder["save1/17.json"] = """{"version":5,"world":{"statsId":"17"}}""";
        folder["save1/continue.txt"] = "17";
        var party = SaveGame.Read();
        GameStats.Resume(party.world.statsId, 0);
        // The data in hand were read under the old number, so they must take over the current id
        // before they are written.
        party.world.statsId = GameStats.PartyId;
        Assert.True(SaveGame.Write(party));
        Assert.True(GameStats.Has(Assert.Single(GameStats.Sessions), "oxygen"));
        // A second file here would mean that 17.json was left beside the renamed one, and would be
        // listed as another party.
        Assert.Single(folder.Names, static name => name.StartsWith("save1/") && name.EndsWith(".json"));
    }

    [Fact]
    public void DamagedStatisticsAreKeptAside()
    {
        using var folder = new PlayerFolder();
        folder["stats.json"] = "{";
        GameStats.BeginNew();
        // Saved writes a new stats.json, so the unreadable text must have been moved aside by
        // then.
        GameStats.Saved();
        Assert.Equal("{", folder["stats.json.broken"]);
        Assert.Single(folder.Warnings);
    }

    /// <summary>
    /// Commas and colons both part the words. One that isn't known, like the last, is kept as it
    /// stands.
    /// </summary>
    [Theory]
    [InlineData("отряд воеводы, робот-стрелок, ракетница", "squad,robot_gunner,rockets")]
    [InlineData("ключ --bosskill", "cheat_bosskill")]
    [InlineData("герой : чужой", "hero,чужой")]
    public void WhoDidItWasOnceToldInWords(string words, string code) => Assert.Equal(code, GameStats.Coded(words));

    /// <summary>Morrowgate is the game's name in files.</summary>
    [Fact]
    public void AReportTellsThePartyLineByLine()
    {
        // The halves show the rounding to the even number: 10.5 gives 10, 11.5 gives 12. The space
        // in “big gun” must go, because spaces part the columns.
        var s = new GameStats.Session
        {
            id = "a", started = "b", last = "c", version = "d", time = 61.5f, sol = 2, dusks = [10.5f, 11.5f],
            events = [new() { id = "oxygen", t = 5 }, new() { id = "boss_dead", t = 6, sol = 2, night = true, by = "big gun" }],
        };
        Assert.Equal("""
            # Morrowgate stats
            # party: a
            # started: b
            # last: c
            # version: d
            # time: 62
            # sols: 2
            # player: human
            # start: day
            # dawns:
            # dusks: 10 12
            # sec sol phase code by
            5 0 day oxygen
            6 2 night boss_dead biggun

            """.ReplaceLineEndings("\n"), GameStats.Report(s));
    }

    /// <summary>
    /// Seconds are rounded before they are split, so 59.5 becomes a full minute and never
    /// “0:00:60”; 0.5 goes to the even 0. From an hour on the words leave out the seconds.
    /// </summary>
    [Theory]
    [InlineData(3725, "1:02:05", "1 ч 02 мин")]
    [InlineData(59.5f, "0:01:00", "1 мин 00 с")]
    [InlineData(0.5f, "0:00:00", "0 мин 00 с")]
    [InlineData(float.NaN, "0:00:00", "0 мин 00 с")]
    public void TimesReadWell(float seconds, string clock, string words) =>
        Assert.Equal((clock, words), (GameStats.Hms(seconds), GameStats.Duration(seconds)));
}
