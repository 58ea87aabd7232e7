/*
 * Checks what SaveGame does with a party's files when saves succeed or fail, and when files are
 * damaged, copied or moved between slots. A test makes a PlayerFolder, whose indexer writes and
 * reads files as text, and may put a bad text, a directory or a link in the way. folder.Start()
 * then begins another run on the same files, so what SaveGame.Read() returns has to come from
 * disk. A save goes through a .tmp file, the state before it stays as .bak, and a text that can't
 * be read is set aside as .broken. SaveGame and GameStats keep static state, so the order of calls
 * within a test matters.
 */
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>What a player must never lose: the files of his parties. Today's are of version 5.</summary>
public class PartyFileTests
{
    /// <summary>
    /// Ids double as file names: the party FIRST in slot 1 lies in save1/ as FIRST plus .json,
    /// .json.bak or .log.
    /// </summary>
    const string FIRST = "2026-01-02_03-04-05", SECOND = "2026-02-03_04-05-06";

    [Fact]
    public void ASavedPartyIsWhatTheNextStartGoesOnWith()
    {
        using var folder = new PlayerFolder();
        // Marks that the slot's last party was lost. The first save of a new party removes the file.
        folder["save1/died.txt"] = "";
        // The mark alone is no party, so there is nothing to go on with.
        Assert.Null(SaveGame.Read());
        // Two saves are needed to get a .bak: the second one sets the state of day 3 aside and
        // puts day 4 in its place.
        Assert.True(SaveGame.Write(PlayerFolder.Play(FIRST, 3)));
        Assert.True(SaveGame.Write(PlayerFolder.Play(FIRST, 4)));
        Assert.Equal(
            ["save1/" + FIRST + ".json", "save1/" + FIRST + ".json.bak", "save1/continue.txt", "stats.json", "stats.json.bak"],
            folder.Names);

        folder.Start();
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
        Assert.Equal(4, SaveGame.Read().world.day);
        // Only a run's first world goes on with the party unasked.
        Assert.Null(SaveGame.Read());
        // Choosing the slot counts as asking, so the same run may read the party once more.
        SaveGame.PlaySlot(1);
        Assert.Equal(4, SaveGame.Read().world.day);
        Assert.Empty(folder.Warnings);
    }

    [Fact]
    public void ASaveThatFailsLeavesTheLastOne()
    {
        using var folder = new PlayerFolder();
        SaveGame.Write(PlayerFolder.Play(FIRST, 3));
        string party = "save1/" + FIRST + ".json", whole = folder[party];
        // A directory that has the name of the temporary file makes the write fail before the
        // party's own file is touched.
        Directory.CreateDirectory(folder.In(party + ".tmp"));
        Assert.False(SaveGame.Write(PlayerFolder.Play(FIRST, 4)));
        // The text is compared whole, so even a partly written day 4 would show.
        Assert.Equal(whole, folder[party]);
        Assert.Contains("не записать", Assert.Single(folder.Warnings));
    }

    [Fact]
    public void OnAFullDiskANewSaveTakesTheRoomOfTheSpareCopy()
    {
        // One after the other: only one process at a time can write to the full disk.
        TakeTheRoomOfTheSpareCopy(inPlay: false);
        // A save in play reports through a callback and not by its result, so it gets a round of
        // its own.
        TakeTheRoomOfTheSpareCopy(inPlay: true);
    }

    /// <summary>There is room for two states of a party, but not for a third.</summary>
    static void TakeTheRoomOfTheSpareCopy(bool inPlay)
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json";
        // Leaves day 4 in the party's file and day 3 in its .bak.
        for (int day = 3; day < 5; day++) SaveGame.Write(PlayerFolder.Play(FIRST, day));
        string[] full = [party, party + ".bak", "save1/continue.txt"];
        // /dev/full is a Linux device on which writing fails for want of space. With links to it
        // under all three temporary names, a plain save can't get through; it has to give up the
        // .bak first.
        foreach (string file in full) File.CreateSymbolicLink(folder.In(file + ".tmp"), "/dev/full");
        bool saved = false;
        if (inPlay) SaveGame.WriteInPlay(PlayerFolder.Play(FIRST, 5), () => saved = true);
        else saved = SaveGame.Write(PlayerFolder.Play(FIRST, 5));
        // Asked before the flag is checked: a save in play may still be under way, and whoever
        // asks for the slot's party gets the finished state.
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
        Assert.True(saved);
        // Day 5 has to be in the party's real file, not just reported as saved.
        Assert.Equal(5, SaveGame.ReadFile(folder.In(party)).world.day);
    }

    /// <summary>
    /// The texts are empty, cut short, broken by an unknown escape, and whole but of version 6,
    /// which is newer than 5. All of them count as unreadable.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"version":5,"world":{"day":4""")]
    [InlineData("""{"version":5,"world":{"day":4,"statsId":"\q"}}""")]
    [InlineData("""{"version":6}""")]
    public void APartyThatCannotBeReadGoesOnFromTheSaveBefore(string text)
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json";
        for (int day = 3; day < 5; day++) SaveGame.Write(PlayerFolder.Play(FIRST, day));
        // Damages the last save only, so the .bak still holds day 3.
        folder[party] = text;
        folder.Start();
        Assert.Equal(3, SaveGame.Read().world.day);
        // The bad text is kept unchanged under another name, so going back a save destroys
        // nothing.
        Assert.Equal(text, folder[party + ".broken"]);
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
    }

    /// <summary>One letter is damaged: in the name of the biome where the party is, or in the record of one that it has left.</summary>
    [Theory]
    [InlineData("\"biome\": \"desert\"", "\"biome\": \"dezert\"")]
    [InlineData("{\\\"version", "[\\\"version")]
    public void APartyThatHasLostABiomeGoesOnFromTheSaveBefore(string whole, string damaged)
    {
        using var folder = new PlayerFolder();
        // The record of a biome left behind is a save of its own, stored as a string inside the
        // party's file. Its quotes are escaped there, so the pattern with backslashes hits that
        // inner save and not the outer one.
        string party = "save1/" + FIRST + ".json", wastes = Json.Write(new SaveData { biome = "wastes" });
        for (int day = 3; day < 5; day++)
        {
            var data = PlayerFolder.Play(FIRST, day);
            (data.biome, data.atlas) = ("desert", [new() { key = "wastes", visit = 1, json = wastes }]);
            SaveGame.Write(data);
        }
        string text = folder[party].Replace(whole, damaged);
        // If the writer's format changed, Replace would find nothing and the test would go on with
        // an undamaged file. This line catches that.
        Assert.NotEqual(text, folder[party]);
        folder[party] = text;
        folder.Start();
        var read = SaveGame.Read();
        // Day 3 shows that the whole file was given up for the .bak, although most of day 4 could
        // still be read. A lost biome is not patched in, unlike a lost plain field.
        Assert.Equal((3, "desert", "wastes"), (read.world.day, read.biome, read.atlas[0].Read(out _)?.biome));
        Assert.Equal(text, folder[party + ".broken"]);
    }

    /// <summary>One letter is damaged in a field's name, or a number has become too large.</summary>
    [Theory]
    [InlineData("\"plankBank\":", "\"plankBenk\":")]
    [InlineData("\"atlas\":", "\"atlaz\":")]
    [InlineData("\"plankBank\": 5", "\"plankBank\": 5000000000")]
    public void WhatAFileLacksComesFromTheSaveBefore(string whole, string damaged)
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json", wastes = Json.Write(new SaveData { biome = "wastes" });
        for (int day = 3; day < 5; day++)
        {
            // Both saves get the same planks and atlas, so the .bak can supply either of them. The
            // day alone tells the two files apart.
            var data = PlayerFolder.Play(FIRST, day);
            (data.biome, data.plankBank, data.atlas) = ("desert", 5, [new() { key = "wastes", visit = 1, json = wastes }]);
            SaveGame.Write(data);
        }
        // 5000000000 is above int.MaxValue, 2147483647, so the number is valid JSON but doesn't
        // fit an int.
        string text = folder[party].Replace(whole, damaged);
        Assert.NotEqual(text, folder[party]);
        folder[party] = text;
        folder.Start();
        var read = SaveGame.Read();
        // Day 4 comes from the damaged file itself; just the field that it lacks is taken from day
        // 3. Falling back as a whole would give day 3.
        Assert.Equal((4, 5, "wastes"), (read.world.day, read.plankBank, read.atlas.Single().key));
    }

    [Fact]
    public void APartyThatAnotherProgramHoldsForAMomentIsWaitedFor()
    {
        using var folder = new PlayerFolder();
        for (int day = 3; day < 5; day++) SaveGame.Write(PlayerFolder.Play(FIRST, day));
        folder.Start();
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
        // FileShare.None keeps other handles out, so a read fails for as long as this one is open.
        var held = File.Open(folder.In("save1/" + FIRST + ".json"), FileMode.Open, FileAccess.Read, FileShare.None);
        // Lets the file go once, after 300 ms. The variable also keeps the timer from being
        // collected before it fires.
        using var letGo = new Timer(_ => held.Dispose(), null, dueTime: 300, period: Timeout.Infinite);
        // Day 4 means that the read has waited; a hasty one would have taken the held file for a
        // bad one and gone back to day 3.
        Assert.Equal(4, SaveGame.Read().world.day);
    }

    /// <summary>
    /// The disk is full. It has also damaged the version's digit or cut the last save short, or the game was killed between setting
    /// that save aside and writing the new one.
    /// </summary>
    [Theory]
    [InlineData("""{"version":4,"world":{"day":4}}""")]
    [InlineData("""{"version":5,""")]
    [InlineData(null)]
    public void TheSaveBeforeComesBackWithoutRoomOnTheDisk(string text)
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json";
        for (int day = 3; day < 5; day++) SaveGame.Write(PlayerFolder.Play(FIRST, day));
        if (text != null) folder[party] = text;
        else File.Delete(folder.In(party));
        // No new file can be written through the temporary name, so the save before has to come
        // back without one.
        Directory.CreateDirectory(folder.In(party + ".tmp"));
        folder.Start();
        Assert.Equal(3, SaveGame.Read().world.day);
        // Version 4 is kept here too, though old versions are otherwise deleted: a version 5 .bak
        // beside it speaks for a damaged digit. For null there was no file to set aside, and the
        // indexer gives null for a missing one.
        Assert.Equal(text, folder[party + ".broken"]);
    }

    /// <param name="theirTime">seconds for which the other copy had played the party; ours has played it for 60</param>
    [Theory]
    [InlineData(600, false)]
    [InlineData(5, true)]
    public void APartyThatTwoCopiesOfTheGamePlayGoesOnAsTwo(int theirTime, bool oursHasTheSlot)
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json";
        SaveGame.Write(PlayerFolder.Play(FIRST, 3));
        folder.Start();
        // Reading makes the party ours in this run. What is written to its file from here on by
        // others is a foreign change.
        Assert.Equal(3, SaveGame.Read().world.day);
        string theirs = Json.Write(new SaveData { version = 5, world = { statsId = FIRST, day = 9, statsTime = theirTime } });
        // The other copy saves over the file that we have read.
        folder[party] = theirs;
        var ours = PlayerFolder.Play(FIRST, 4);
        // One step of 60 seconds gives our copy its whole playing time, which is weighed against
        // theirTime below.
        GameStats.Tick(dt: 60, sol: 4);
        // Two saves, of day 4 and day 5. The first one meets the foreign file and moves our party
        // to a new id; the second must stay with that id.
        for (; ours.world.day < 6; ours.world.day++) Assert.True(SaveGame.Write(ours));
        Assert.Equal(theirs, folder[party]);
        Assert.Equal(5, SaveGame.ReadFile(SaveGame.FilePath).world.day);
        // Both parties are listed with their own times, ours under its new id.
        Assert.Equal([(GameStats.PartyId, 60), (FIRST, theirTime)], GameStats.Sessions.Select(s => (s.id, (int)s.time)));
        // The longer played one gets the slot: with 60 seconds against 600 it is theirs, with 60
        // against 5 it is ours.
        Assert.Equal(oursHasTheSlot ? GameStats.PartyId : FIRST, SaveGame.SlotParty(1));
        // One warning for two saves: the split is told once.
        Assert.Contains("другая копия", Assert.Single(folder.Warnings));
    }

    /// <summary>On some disks the times of all files shift when daylight saving begins.</summary>
    [Fact]
    public void AFileWhoseTimeShiftsIsStillOurs()
    {
        using var folder = new PlayerFolder();
        SaveGame.Write(PlayerFolder.Play(FIRST, 3));
        // The content is the same and just the time is an hour later, so this must not be taken
        // for a save by another copy.
        File.SetLastWriteTimeUtc(SaveGame.FilePath, File.GetLastWriteTimeUtc(SaveGame.FilePath).AddHours(1));
        SaveGame.Write(PlayerFolder.Play(FIRST, 4));
        // The id would be a new one if the party had been split.
        Assert.Equal(FIRST, GameStats.PartyId);
    }

    /// <summary>Building a world of 50,000 things would take minutes.</summary>
    [Fact]
    public void APartyWithAbsurdlyManyThingsIsRefusedFromFilesAndFromPlayers()
    {
        using var folder = new PlayerFolder();
        string party = "save1/" + FIRST + ".json", things = string.Join(',', Enumerable.Repeat("{}", 50_000));
        // Valid JSON of the right version, so nothing but the length of the list can be the reason
        // for refusing it.
        string text = folder[party] = $$"""{"version":5,"cocoons":[{{things}}]}""";
        folder["save1/continue.txt"] = FIRST;
        folder.Start();
        Assert.Null(SaveGame.Read());
        Assert.Equal(text, folder[party + ".broken"]);
        // There is no .bak to go back to, so the slot counts as empty.
        Assert.Equal("", SaveGame.SlotParty(1));

        // The same text comes as a party from another player. It has to be refused while it is
        // unpacked, with a fault that can be shown.
        var sent = new SharedParty(Cheats: 0, Json.Write(new GameConfig.ConfigFile()), text);
        Assert.False(SharedParty.TryUnpack(sent.Pack(), out _, out string fault));
        Assert.Contains("a shorter list", fault);
    }

    [Fact]
    public void ASaveDuringPlayIsThereForWhoeverLooksForIt()
    {
        using var folder = new PlayerFolder();
        var shown = new List<int>();
        for (int day = 3; day <= 4; day++)
        {
            // A for loop has one variable for all its rounds. A callback that ran late would see
            // day 4 or 5 instead of its own, so it captures a copy.
            int now = day;
            SaveGame.WriteInPlay(PlayerFolder.Play(FIRST, day), () => shown.Add(now));
        }
        // Nothing waits explicitly for the saves: asking for the slot's party must be enough to
        // find them finished and their callbacks run, in order.
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
        Assert.Equal([3, 4], shown);
        string party = "save1/" + FIRST + ".json", whole = folder[party];
        Assert.Equal(4, SaveGame.ReadFile(folder.In(party)).world.day);

        // From here on saves fail. The callback of day 5 must then stay silent, the file of day 4
        // must stay whole, and a warning takes the callback's place.
        Directory.CreateDirectory(folder.In(party + ".tmp"));
        SaveGame.WriteInPlay(PlayerFolder.Play(FIRST, 5), () => shown.Add(5));
        Assert.Equal(FIRST, SaveGame.SlotParty(1));
        Assert.Equal([3, 4], shown);
        Assert.Equal(whole, folder[party]);
        Assert.Contains("не записать", Assert.Single(folder.Warnings));
    }

    [Fact]
    public void OldVersionsGoAndAllOthersThatCannotBeReadAreSetAside()
    {
        using var folder = new PlayerFolder();
        // Files at places where version 5 keeps no parties; none of them is left in the list
        // below.
        folder["save.json"] = folder["continue.txt"] = folder["saves/1.json"] = "old";
        folder["save2/old.json"] = """{"version":4}""";
        folder["save2/new.json"] = """{"version":6}""";
        folder["save2/now.json"] = """{"version":5}""";
        folder["save3/cut.json"] = """{"version":5,"world":{"day":7""";
        folder["save3/empty.json"] = "";
        folder["save3/word.json"] = """{"version":"five"}""";
        // No slot names a party to go on with, so the result is null. The folders of other slots
        // are tidied all the same.
        Assert.Null(SaveGame.Read());
        Assert.Equal(
            ["save2/new.json.broken", "save2/now.json", "save3/cut.json.broken", "save3/empty.json.broken", "save3/word.json.broken"],
            folder.Names);
        // Setting aside renames a file but leaves its text alone.
        Assert.Equal("""{"version":6}""", folder["save2/new.json.broken"]);
    }

    [Theory]
    [InlineData("""{"version":4}""")]
    [InlineData("""{"version":5,"world":{"day":7""")]
    public void WhatCouldNotBeReadOutlivesTheNextSaveThere(string text)
    {
        using var folder = new PlayerFolder();
        folder["own.json"] = text;
        // With --save= the party lives in one file that the player names, outside the slots.
        folder.Start("--save=" + folder.In("own.json"));
        Assert.Null(SaveGame.Read());
        Assert.Single(folder.Warnings);
        // Two saves, because the second could push a set aside text out if .broken were treated
        // like a .bak.
        for (int day = 1; day < 3; day++) Assert.True(SaveGame.Write(new() { world = { day = day } }));
        // A file of one's own gets no .bak. Its version 4 text is kept as .broken, whereas an old
        // party in a slot's folder is deleted.
        Assert.Equal(["own.json", "own.json.broken"], folder.Names);
        Assert.Equal(text, folder["own.json.broken"]);
        Assert.Equal(2, SaveGame.ReadFile(folder.In("own.json")).world.day);
    }

    /// <summary>Whether parties are saved, what a start reads, and whether a new party gets the tutorial.</summary>
    [Theory]
    [InlineData("", true, 7, true)]
    [InlineData("--load --freezes", true, 7, true)]
    [InlineData("--fly", false, 0, false)]
    [InlineData("--load --fly", false, 0, false)]
    [InlineData("--fly --saving", true, 7, true)]
    [InlineData("--fly --save=PROBE", true, 9, false)]
    [InlineData("--saving --save=PROBE", true, 9, false)]
    public void DevelopersRunsLeaveThePlayersPartyAlone(string keys, bool saves, int day, bool tutorial)
    {
        using var folder = new PlayerFolder();
        // The line break at the end must not become part of the id.
        folder["save1/continue.txt"] = FIRST + "\n";
        folder["save1/" + FIRST + ".json"] = """{"version":5,"world":{"day":7}}""";
        folder["probe.json"] = """{"version":5,"world":{"day":9}}""";
        // The keys are split at spaces, so the folder's path must not contain any. An empty string
        // gives one empty key.
        folder.Start(keys.Replace("PROBE", folder.In("probe.json")).Split(' '));
        // --fly alone turns saving off, even along with --load; --saving or --save= turns it on
        // again. A run on a file of its own gets no tutorial, but one on the player's slot does.
        Assert.Equal((saves, tutorial), (SaveGame.Enabled, SaveGame.TutorialDue));
        // Without a party the day counts as 0.
        Assert.Equal(day, SaveGame.Read()?.world.day ?? 0);
    }

    [Theory]
    [InlineData("--saveat=30.5", 30.5f)]
    [InlineData("--saveat=soon", float.NaN)]
    public void AKeyAsksForASaveAtItsTime(string key, float at)
    {
        using var folder = new PlayerFolder(key);
        // A time that is no number gives NaN, which Assert.Equal takes as equal to NaN.
        Assert.Equal(at, SaveGame.WriteAt);
    }

    /// <summary>
    /// The slots are 1 to 3. A stored text outside them or not a number gives slot 1, so 7 becomes
    /// 1. A slot that is set goes to the nearest bound instead: 5 becomes 3, and -2 and 0 become 1.
    /// </summary>
    [Theory]
    [InlineData("2", 2, 3, 3)]
    [InlineData("7", 1, 5, 3)]
    [InlineData("two", 1, -2, 1)]
    [InlineData(null, 1, 0, 1)]
    public void TheSlotIsRememberedWithinItsBounds(string text, int slot, int wanted, int then)
    {
        using var folder = new PlayerFolder();
        if (text != null) folder["slot.txt"] = text;
        Assert.Equal(slot, SaveGame.Slot);
        SaveGame.Slot = wanted;
        // Another run must find the slot in slot.txt, not in memory.
        folder.Start();
        Assert.Equal(then, SaveGame.Slot);
    }

    [Fact]
    public void APartyWithANewIdStaysWhereItsSlotFindsIt()
    {
        using var folder = new PlayerFolder();
        // The id stands in two objects, once with a space after the colon and once without, and
        // the biome has the same text.
        string text = """{"version":5,"biome":"17","world":{"statsId": "17"},"x":{"statsId":"17"}}""";
        folder["save2/17.json"] = folder["save2/17.json.bak"] = text;
        folder["save2/17.log"] = "journal";
        folder["save2/continue.txt"] = "17";
        // Changes the id inside the file as well as the names of the party's files and the slot's
        // pointer to it.
        SaveGame.RenameParty("17", FIRST);
        Assert.Equal((FIRST, ""), (SaveGame.SlotParty(2), SaveGame.SlotParty(1)));
        // Only the ids change, not the biome that is called 17, too.
        Assert.Equal(text.Replace("17\"}", FIRST + "\"}"), folder["save2/" + FIRST + ".json"]);
        Assert.Equal("journal", folder["save2/" + FIRST + ".log"]);
        // Asked again after a start, since the pointer has to be right on disk. The .bak with the
        // old id is gone by then, and nothing called 17 is left.
        folder.Start();
        Assert.Equal(FIRST, SaveGame.SlotParty(2));
        Assert.Equal(["save2/" + FIRST + ".json", "save2/" + FIRST + ".log", "save2/continue.txt"], folder.Names);
    }

    /// <summary>The player has copied a slot's folder to another slot, or moved only the party's file there.</summary>
    /// <param name="left">extension of what is still in the first slot</param>
    /// <param name="dayLeft">day of the party that can still be played there; 0 for none</param>
    [Theory]
    [InlineData(".json", 9)]
    [InlineData(".log",  0)]
    public void APartyThatWasBroughtToAnotherSlotIsPlayedThere(string left, int dayLeft)
    {
        using var folder = new PlayerFolder();
        // The playing time follows from the day: day 9 has 900 seconds and day 3 has 300.
        static string Saved(int day) =>
            Json.Write(new SaveData { version = 5, world = { statsId = FIRST, day = day, statsTime = 100 * day } });
        // With .json the party can still be played in slot 1, so slot 2 holds a copy. With .log
        // just the journal is left there, so the party has moved.
        folder["save1/" + FIRST + left] = Saved(9);
        folder["save2/" + FIRST + ".json"] = Saved(3);
        folder["save1/continue.txt"] = folder["save2/continue.txt"] = FIRST;
        folder["stats.json"] = $$"""
            {"sessions":[{"id":"{{FIRST}}","sol":9,"time":900,"events":[{"id":"oxygen","t":200},{"id":"death_1","t":800}]}]}
            """;
        folder["achievements.json"] = $$"""{"parties":[{"id":"{{FIRST}}","kills":70}]}""";

        // Goes the way of a real start: new run, choice of slot, reading, then the statistics of
        // the party that was read.
        SaveData Start(int slot)
        {
            folder.Start();
            SaveGame.PlaySlot(slot);
            var party = SaveGame.Read();
            if (party != null) GameStats.Resume(party.world.statsId, party.world.statsTime);
            return party;
        }
        var moved = Start(2);
        // Slot 2 gives its own day 3, not the day 9 that slot 1 has under the same id.
        Assert.Equal(3, moved?.world.day);
        // A copy gets records of its own, with the one event that had happened by its 300 seconds.
        Assert.Equal(dayLeft > 0 ? 1 : 2, GameStats.Current.events.Count);
        var counts = Json.Read<Achievements.FileData>(folder["achievements.json"]).parties;
        // The kills come along, whether the party has kept its id or got a new one.
        Assert.Equal(70, counts.Find(party => party.id == GameStats.PartyId).kills);
        moved.world.day = 4;
        Assert.True(SaveGame.Write(moved));
        // The left start runs first. Saving in slot 2 must not have touched slot 1, which still
        // gives day 9, or nothing if the party has moved.
        Assert.Equal((dayLeft, 4), (Start(1)?.world.day ?? 0, Start(2).world.day));
        // A copy adds a second record; a party that has moved goes on with the one it had.
        Assert.Equal(dayLeft > 0 ? 2 : 1, GameStats.Sessions.Count);
    }

    /// <summary>A player keeps a copy of his party in another slot, and renews it after some time.</summary>
    [Fact]
    public void ACopyThatReplacesADeletedOneHasItsOwnRecord()
    {
        using var folder = new PlayerFolder();
        var start = new Tarnwel.Harness.Statics();
        // File work is finished before the static state goes back to what it was at the beginning,
        // so the next start knows just what is on disk.
        void Restart()
        {
            PlayerFiles.Finish();
            start.GoBack();
            folder.Start();
        }
        folder["stats.json"] = $$"""{"sessions":[{"id":"{{FIRST}}","time":900,"events":[{"id":"oxygen","t":200}]}]}""";
        // First the party itself, then its copy in slot 2, then a newer copy there after the first
        // one's record has been deleted.
        foreach (string slot in (string[])["save1/", "save2/", "save2/"])
        {
            folder[slot + FIRST + ".json"] = Json.Write(new SaveData { version = 5, world = { statsId = FIRST, statsTime = 900 } });
            folder[slot + "continue.txt"] = FIRST;
            Restart();
            string party = SaveGame.SlotParty(slot == "save1/" ? 1 : 2);
            // Another restart, to see that the copy's id and record have reached the disk.
            Restart();
            var listed = GameStats.Sessions.FirstOrDefault(record => record.id == party);
            // The event at 200 seconds lies within the copy's 900, so it must be there exactly
            // once, also for the copy that comes after a deleted one.
            Assert.Equal("oxygen", listed?.events.SingleOrDefault()?.id);
            // Deletes the record of the copy. The record of FIRST stays, as the next copy takes
            // its events from it.
            if (party != FIRST) GameStats.Remove(listed);
        }
    }

    [Fact]
    public void APartyWithoutAFileMovesToAnotherSlotWithWhatItHas()
    {
        using var folder = new PlayerFolder();
        // Called for its effect, not its result: the party is now in play, but no file of it has
        // been written.
        PlayerFolder.Play(FIRST);
        folder["save1/" + FIRST + ".log"] = "journal";
        // Takes the party in play to slot 3 with the one file it has, its log, and remembers the
        // slot.
        SaveGame.Adopt(slot: 3);
        Assert.Equal(["save3/" + FIRST + ".log", "slot.txt"], folder.Names);
        SaveGame.Write(PlayerFolder.Play(FIRST));
        Assert.Equal(FIRST, SaveGame.SlotParty(3));
    }

    /// <summary>The menu already leaves for another slot, and the player accepts an invitation or opens a past party.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APartyThatIsSavedOnTheWayToAnotherSlotKeepsItsOwn(bool inPlay)
    {
        using var folder = new PlayerFolder();
        SaveGame.Slot = 2;
        SaveGame.Write(PlayerFolder.Play(SECOND));
        SaveGame.Slot = 1;
        SaveGame.Write(PlayerFolder.Play(FIRST));
        // Slot 2 is chosen while FIRST, which belongs to slot 1, is still in play. The save that
        // follows must go by the party and not by the chosen slot, or it would take the place of
        // SECOND.
        SaveGame.PlaySlot(2);
        if (inPlay) SaveGame.WriteInPlay(PlayerFolder.Play(FIRST), then: () => { });
        else SaveGame.Write(PlayerFolder.Play(FIRST));
        Assert.Equal((FIRST, SECOND), (SaveGame.SlotParty(1), SaveGame.SlotParty(2)));
    }

    [Fact]
    public void ErasingASlotEndsItsPartyAndDeletingAPartyTakesItsFiles()
    {
        using var folder = new PlayerFolder();
        SaveGame.Write(PlayerFolder.Play(FIRST));
        SaveGame.Slot = 2;
        SaveGame.Write(PlayerFolder.Play(SECOND));
        SaveGame.SlotDied();
        folder["save2/" + SECOND + ".log"] = "journal";
        // Erasing empties slot 1 though slot 2 is the current one. The files of FIRST stay until
        // the party is dropped, so it can still be found by its id.
        SaveGame.EraseByPlayer(1);
        Assert.Equal(("", SECOND), (SaveGame.SlotParty(1), SaveGame.SlotParty(2)));
        Assert.True(SaveGame.HasParty(FIRST));

        SaveGame.DropParty(FIRST);
        // Takes the save, its .bak and the slot's marks, although this party is the one in play.
        SaveGame.DropParty(SECOND);
        // The second party is in play, so its log stays.
        Assert.Equal(["save2/" + SECOND + ".log", "slot.txt", "stats.json", "stats.json.bak"], folder.Names);
        Assert.True(SaveGame.TutorialDue);
    }

    /// <summary>
    /// Ids that climb out with dots, that are absolute paths, for which Path.Combine would drop the
    /// folder before them, that use the other separator, or that are empty or missing.
    /// </summary>
    [Theory]
    [InlineData("../../evil")]
    [InlineData("/etc/evil")]
    [InlineData("..\\evil")]
    [InlineData("")]
    [InlineData(null)]
    public void AnIdNeverLeadsOutOfItsSlot(string id)
    {
        using var folder = new PlayerFolder();
        // Such an id gives no path at all, rather than one that has been trimmed to fit.
        Assert.Equal((null, null, null), (SaveGame.PartyPath(id), SaveGame.LogPath(id), SaveGame.ShotPath(id)));
        GameStats.Resume(id, time: 5);
        // Even after statistics are resumed with such an id, the next save still has a place,
        // inside the slot's folder.
        Assert.StartsWith(folder.In("save1"), SaveGame.FilePath);
    }
}
