using Game.Tests.Drawn;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>Achievements count only in a game with a window.</summary>
public class AchievementTests
{
    static WindowParty Play(params string[] keys) => new(["--seed=5", "--saving", .. keys]);

    /// <summary>What the party in play has earned, the earliest first. The file holds what all parties have.</summary>
    static string[] Got()
    {
        List<Achievements.Kind> got = [];
        Achievements.GotList(got);
        return [.. got.Select(static kind => kind.Id)];
    }

    static UiObject[] Cards() => [.. AchievementToast.I.Object.GetAll<Label>()
        .Where(static label => label.Object.Name == "title").Select(static label => (UiObject)label.Object.Parent.Parent)];

    static Achievements.FileData Stored()
    {
        PlayerFiles.Finish();
        return Json.Read<Achievements.FileData>(File.ReadAllText(Achievements.FilePath));
    }

    /// <summary>
    /// Switches the tutorial off by marking the slot as one in which somebody has died. In the tutorial nights don't count, and a
    /// pen holds the hero.
    /// </summary>
    static void SkipTutorial() => SafeFile.Write(Path.Combine(SaveGame.SlotDir(1), "died.txt"), "");

    static void Times(int count, Action happen)
    {
        for (int i = 0; i < count; i++) happen();
    }

    [Fact]
    public void TheAchievementOfANightSlidesInAndIsThereAfterARestart()
    {
        SkipTutorial();
        // In peace, since a hero who dies that night earns another achievement when he wakes.
        using (var window = Play("--bloodnight", "--day=2", "--peace"))
        {
            Cheats.TimeScale = 10;
            window.Party.Until(() => Cards().Length > 0, 60);
            window.Party.Seconds(2);
            var card = Assert.Single(Cards());
            Assert.StartsWith("ОТ ЗАКАТА ДО РАССВЕТА<", card.GetAll<Label>()[0].Text);
            Assert.InRange(card.Place.X + card.Size.X, Display.Width - 20, Display.Width);
            Cheats.TimeScale = 1;
            // Meanwhile another copy of the game has written the same file, with an achievement of its own.
            PlayerFiles.Finish();
            SafeFile.Write(Achievements.FilePath, """{"got": [{"id": "kilogram"}], "parties": [{"id": "other", "kills": 7}]}""");
            GameStats.Mark("oxygen");
            window.Party.Seconds(14);
            Assert.Empty(Cards());
        }
        using var again = Play("--load");
        Assert.Equal(["red_night_first"], Got());
        Assert.Equal(["red_night_first", "oxygen_first", "kilogram"], Stored().got.Select(static got => got.id));
        Assert.Contains(Stored().parties, static party => party is { id: "other", kills: 7 });
        Assert.True(Achievements.Progress("red_nights_10", out int have, out int need) && (have, need) == (1, 10));
    }

    [Fact]
    public void ALossStillCountsWhenTheNightGoesOnAfterALoad()
    {
        SkipTutorial();
        using (var window = Play("--bloodnight", "--day=2"))
        {
            window.Party.Frames(2);
            Achievements.RobotLost();
            Assert.True(window.World.WriteSave());
        }
        using var again = Play("--load");
        GameStats.Mark("red_night");
        Assert.Empty(Got());
    }

    [Fact]
    public void EachIsGrantedByItsEventAndNoSooner()
    {
        using var window = Play("--day=30");
        var w = window.World;
        void Second() => Achievements.Tick(1);
        void Visit(int biome) { World.Biome = biome; Second(); }
        void Robots(int count) { w.Robots.AddRange(new Robot[count]); Second(); w.Robots.Clear(); }
        (Action Happens, string Grants)[] steps =
        [
            (() => GameStats.Mark("cave_right"), "rift_first"), (() => GameStats.Mark("cave_left"), ""),
            (() => GameStats.Mark("oxygen"), "oxygen_first"), (() => GameStats.Mark("titan_in"), "titan_first"),
            (() => GameStats.Mark("boss_dead"), "eye_boss"), (() => GameStats.Mark("salt_dead"), "salt_boss"),
            (() => GameStats.Mark("rocket_launch"), "liftoff_first"), (() => GameStats.Mark("bench"), "bench"),
            (() => Achievements.CaveFell(sol: 21), ""), (() => Achievements.CaveFell(sol: 20), "cave_early"),
            (() => Achievements.Stomped(4), ""), (() => Achievements.Stomped(5), "titan_stomp"),
            (() => Achievements.Invested(grams: 999.99f), ""), (() => Achievements.Invested(grams: 0.007f), "kilogram"),
            (() => Times(2, Achievements.Plank), ""), (Achievements.Plank, "all_planks"),
            (() => Times(999, Achievements.Kill), ""), (Achievements.Kill, "kills_1000"),
            (() => Times(9000, Achievements.Kill), "kills_10000"),
            // After the loss of a robot a red night counts towards red_nights_10, but doesn't earn red_night_first.
            (Achievements.RobotLost, ""), (() => Times(9, () => GameStats.Mark("red_night")), ""),
            (Achievements.Dusk, ""), (() => GameStats.Mark("red_night"), "red_night_first red_nights_10"),
            (() => Robots(49), ""), (() => Robots(50), "robots_50"), (() => Robots(100), "robots_100"),
            (() => Array.ForEach([2, 3, 4], Visit), ""), (() => Visit(5), "all_biomes"),
            (() => w.OxygenFreed = true, ""), (() => Array.ForEach([5, 4, 3, 2], Visit), ""), (() => Visit(1), "all_oxygen"),
            (() => w.Enemies.AddRange(Bestiary.All.Skip(1).Select(static card => card.Make())), ""), (Second, ""),
            (() => w.Enemies.Add(Bestiary.All[0].Make()), ""), (Second, "all_kinds"),
            (Achievements.Boarded, "colossus no_death"),
        ];
        foreach (var (happens, grants) in steps)
        {
            int before = Got().Length;
            happens();
            Assert.Equal(grants, string.Join(' ', Got()[before..]));
        }
    }

    /// <summary>The plank still flies to the backpack, but the save has it there already: nobody will take it again.</summary>
    [Fact]
    public void APlankThatIsSavedOnItsWayCounts()
    {
        SkipTutorial();
        using (var window = Play("--secret", "--peace"))
        {
            var v = new Explore.Explorer(window.Party);
            Explore.SecretRoomTests.AtOpenChest(v, "--secret");
            v.Press(GameInput.Command.Action);
            v.Party.Seconds(1.2f);
            Assert.Equal(1, v.Hero.PackPlanks);
            Assert.True(v.World.WriteSave());
        }
        using var again = Play("--load");
        Assert.True(Achievements.Progress("all_planks", out int have, out _) && have == 1);
    }

    /// <summary>
    /// The next world takes the party over from memory, as after a flight of two players, or when a host sends his party again. A
    /// guest's machine never saves the party.
    /// </summary>
    [Fact]
    public void APartyThatGoesOnInAnotherWorldKeepsWhatItHasEarnedSinceItsLastSave()
    {
        SkipTutorial();
        using var window = Play("--peace");
        var before = window.World;
        Achievements.Plank();
        GameStats.Mark("titan_in");
        SaveGame.HandOverInMemory(before.Capture());
        Scenes.Reload();
        window.Party.Until(() => window.World != before && !BootLoop.Running, 60);
        Assert.True(Achievements.Progress("all_planks", out int have, out _) && have == 1);
        Assert.Equal(["titan_first"], Got());
        Assert.True(GameStats.Has(GameStats.Current, "titan_in"));
    }

    [Fact]
    public void AGuestsNextVisitGoesOnWithTheCountsOfHisLast()
    {
        using var window = Play("--peace", "--coop");
        Achievements.Kill();
        Lockstep.LocalSeat = 1;
        Lockstep.On = Lockstep.Pair = true;
        string id = GameStats.PartyId;
        Lockstep.Stop();
        Assert.Equal(1, Stored().parties.Find(party => party.id == id)?.kills);
        // The main menu waits for the guest's own world.
        var visited = window.World;
        window.Party.Until(() => window.World != visited && ReleaseMenu.IsOpen, 60);
    }

    /// <param name="shown">What the run counts for itself; it isn't written to the player's file.</param>
    [Theory]
    [InlineData("--seed=5", "oxygen_first")]
    [InlineData("--bench",  "")]
    public void ADevelopersRunEarnsThePlayerNothing(string key, string shown)
    {
        using var window = new WindowParty([key]);
        GameStats.Mark("oxygen");
        Assert.Equal(shown, string.Join(' ', Got()));
        Assert.False(File.Exists(Achievements.FilePath));
    }

    /// <summary>SeatAll grants nothing: it also seats a friend who joins when the others sit there already.</summary>
    [Fact]
    public void SittingDownInTheColossusUnharmedGivesBothItsAchievements()
    {
        using var window = Play("--biome=megapolis");
        ColossusField.I.SeatAll();
        window.Party.Seconds(2);
        Assert.True(ColossusField.SeatIn(0));
        Assert.DoesNotContain("colossus", Got());
        ColossusField.I.rig.Seated = true;
        window.Party.Until(() => Got().Contains("colossus") && Got().Contains("no_death"), 3);
    }

    [Fact]
    public void WhoHasDiedGetsOnlyTheColossusAndAnUnreadableFileIsKept()
    {
        File.WriteAllText(Achievements.FilePath, """{"got": [{"id": "bench""");
        using var window = Play();
        Assert.StartsWith("Достижения: не прочитать", Assert.Single(window.Party.TakeErrors()));
        GameStats.Mark("death_1");
        Achievements.Boarded();
        Assert.Equal(["colossus"], Stored().got.Select(static got => got.id));
        Assert.EndsWith("bench", File.ReadAllText(Achievements.FilePath + ".broken"));
    }

    /// <summary>The player's clock was set back, so that his new party seems to be the oldest of all.</summary>
    [Fact]
    public void ThePartyInPlayKeepsItsCountsHoweverOldItSeems()
    {
        using var folder = new PlayerFolder();
        var parties = Enumerable.Range(0, 50).Select(i => new Achievements.Party { id = $"2030-01-01_00-00-{i:00}" });
        folder["achievements.json"] = Json.Write(new Achievements.FileData { parties = [.. parties] });
        GameStats.Resume("1970-01-01_00-00-00", 0);
        Achievements.Begin();
        Achievements.Saved(inPlay: false);
        var kept = Json.Read<Achievements.FileData>(folder["achievements.json"]).parties;
        Assert.Equal((50, true), (kept.Count, kept.Exists(party => party.id == GameStats.PartyId)));
    }

    /// <summary>The old party waits in a slot, or is a favourite, while the player plays fifty others.</summary>
    [Fact]
    public void AnOldPartyThatCanStillBePlayedKeepsItsCounts()
    {
        const string OLD = "2020-01-01_00-00-00";
        using var folder = new PlayerFolder();
        var parties = Enumerable.Range(0, 50).Select(i => new Achievements.Party { id = $"2030-01-01_00-00-{i:00}" });
        Achievements.Party old = new() { id = OLD, kills = 900 };
        folder["achievements.json"] = Json.Write(new Achievements.FileData { parties = [old, .. parties] });
        folder["stats.json"] = Json.Write(new GameStats.FileData { sessions = [new() { id = OLD }] });
        GameStats.Resume("2031-01-01_00-00-00", 0);
        Achievements.Begin();
        Achievements.Saved(inPlay: false);
        var kept = Json.Read<Achievements.FileData>(folder["achievements.json"]).parties;
        Assert.Equal((50, 900), (kept.Count, kept.Find(party => party.id == OLD)?.kills));
    }

    [Fact]
    public void FourCardsStandAtOnceAndTheShelfHoldsAllWithTheirTextsWithinThem()
    {
        using var window = Play();
        AchievementToast.ShowShelf(baseY: 24);
        Assert.False(AchievementToast.ShelfOpen, "An empty shelf stays closed: it would take the keys unseen.");
        // A friend at another machine may earn achievements while the menu is open; the menu's counter keeps up.
        ReleaseMenu.OpenIfClosed(by: -1);
        window.Party.Frames(2);
        foreach (var kind in Achievements.KINDS) Achievements.Grant(kind.Id, seat: -1);
        window.Party.Frames(2);
        int all = Achievements.KINDS.Length;
        Assert.Equal($"{all}/{all}", MenuDesk.Part("ach_tag/count").Get<Label>().Text);
        ReleaseMenu.CloseNow();
        window.Party.Seconds(3);
        Assert.Equal(4, Cards().DistinctBy(static card => card.Place.Y).Count());

        // The shelf is scrolled to its end while the window is lower.
        var size = (W: Display.Width, H: Display.Height);
        Display.Resize(size.W, size.H / 2, WindowMode.Window);
        AchievementToast.ShowShelf(baseY: 24);
        AchievementToast.ScrollShelf(100);
        window.Party.Seconds(1);
        Display.Resize(size.W, size.H, WindowMode.Window);
        window.Party.Seconds(4);
        // Only the shelf's cards are there: those that had just been earned made room, and the next ones wait until it is closed.
        Assert.Equal(Achievements.KINDS.Length, Cards().Length);
        Assert.InRange(Cards().Max(static card => card.Place.Y + card.Size.Y), Display.Height - 20, Display.Height);
        Assert.All(Cards(), static card =>
        {
            var (room, texts) = (((UiObject)card.Find("text")).Size, card.GetAll<Label>());
            Assert.True(texts.Sum(static text => text.PreferredHeight) <= room.Y, texts[0].Text);
            Assert.All(texts[0].Text.Split('<')[0].Split(' '), word => Assert.True(texts[0].WidthOf(word) <= room.X, word));
            Assert.NotNull(card.Find("icon").Get<Image>().Sprite);
        });
        AchievementToast.HideShelf();
        window.Party.Seconds(2);
        Assert.Equal(4, Cards().Length);

        // The first ones leave, and the next come in above those that sink into their places.
        string Lowest() => Cards().MinBy(static card => card.Place.Y).GetAll<Label>()[0].Text;
        string first = Lowest();
        float height = Cards()[0].Size.Y;
        for (int i = 0; i < 60 * 13; i++)
        {
            window.Party.Frames();
            float[] heights = [.. Cards().Select(static card => card.Place.Y).Order()];
            Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First >= height, $"{pair}"));
        }
        Assert.NotEqual(first, Lowest());
    }

    /// <summary>
    /// The second player raises the first one's wreck. If the line to him breaks before it stands, nobody gets the achievement.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RaisingAPartnerCountsOnlyIfTheRaiserIsStillThere(bool stays)
    {
        using var window = Play("--coop", "--peace", "--day=3");
        var (w, hero, party) = (window.World, window.World.hero, window.Party);
        party.Seconds(2);
        (w.SpareBodies, hero.X) = (0, w.HomeX + 700);
        hero.DebugHit();
        party.Until(() => hero.Status == Protagonist.Life.Crawling, 10);
        party.Seconds(0.5f);
        hero.DebugHit();
        party.Seconds(1);
        HeroWreckMast.All[0].Charge(9);
        party.Frames(2);
        if (!stays) w.LeaveSecond(cutOff: true);
        party.Until(() => !hero.Lying, 10);
        Assert.Equal(stays, Achievements.Has("save_partner"));
    }
}
