/*
 * Plays whole matches between a host process and a guest process, then judges them by what they
 * left behind. A Scenario goes through Play to Match.Play, which returns the errors, the network
 * lines and a tally of the run. AssertInStep is the usual verdict on these. Tests that are about
 * one event also look in the tally or in the guest's log for proof that it happened, since two
 * worlds in which nothing happened would agree as well. The matches share one folder, so a log has
 * to be read after its own match and before the next one.
 */
using Tarnwel.NetSoak;

namespace Game.Tests.Net;

/// <summary>
/// Two real processes and a bad connection between them; with "GoodNet" it is a good one, and the match is over sooner. Whatever
/// changes play gets a row with its launch key. Now and then a blow fells a player's walker; "BlowEvery" says after how many
/// seconds, 0 for never.
/// </summary>
public class MatchTests
{
    /// <summary>
    /// The key is both the theory's argument and the way back to the scenario, so a new row is a
    /// new test with no other change. Keys must differ: with this kind of initializer a repeated
    /// one replaces the earlier row without an error, and a test is lost. What a row leaves out,
    /// such as Seed or BlowEvery, takes Scenario's default.
    /// </summary>
    static readonly Dictionary<string, Scenario> IN_STEP = new()
    {
        ["raid, window"] = new() { Seconds = 15, Window = Side.Guest, DrawEvery = 5, Keys = ["--walls", "--crew"] },
        ["full base"]    = new() { Seconds = 60, Seed = 3, GoodNet = true, Keys = ["--gather", "--night", "--day=6"] },
        ["blood storm"]  = new() { Seconds = 40, Seed = 4, GoodNet = true, Keys = ["--storm", "--bloodnight", "--night"] },
        ["respawn"]      = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--respawn"] },
        ["platform"]     = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--platform", "--storm"] },
        ["on foot"]      = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--astro"] },
        ["bank, finds"]  = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--bank", "--cocoon", "--satnear"] },
        ["iron heap"]    = new() { Seconds = 55, Seed = 5, GoodNet = true, Keys = ["--ironpile"] },
        ["crawlers"]     = new() { Seconds = 20, Seed = 5, GoodNet = true, Keys = ["--crawlers"] },
        ["turrets"]      = new() { Seconds = 120, Seed = 5, GoodNet = true, Keys = ["--turret"] },
        ["desert raid"]  = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--biome=desert", "--night", "--day=8", "--at=2400"] },
        ["salt claws"]   = new() { Seconds = 40, Seed = 5, GoodNet = true, Keys = ["--saltrock", "--at=7250"] },
        ["salt ooze"]    = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--biome=desert", "--titanbossoxygen", "--saltrise"] },
        ["siege"]        = new() { Seconds = 70, Seed = 5, GoodNet = true, Keys = ["--warlord=siege"] },
        ["warlord lands"] = new() { Seconds = 25, Seed = 5, GoodNet = true, Keys = ["--warlord"] },
        ["rift dies"]    = new() { Seconds = 20, Seed = 5, GoodNet = true, Keys = ["--bosskill"] },
        ["outpost"]      = new() { Seconds = 70, Seed = 5, GoodNet = true, Keys = ["--outpost=build"] },
        ["parade"]       = new() { Seconds = 35, Seed = 5, GoodNet = true, Keys = ["--warlord=salute"] },
        ["flame pet"]    = new() { Seconds = 50, Seed = 5, GoodNet = true, Keys = ["--pet=flame", "--night", "--day=6", "--at=1900"] },
        ["aurora pet"]   = new() { Seconds = 50, Seed = 5, GoodNet = true, Keys = ["--pet=aurora", "--night", "--day=6", "--at=1900"] },
        ["doctor pet"]   = new() { Seconds = 50, Seed = 5, GoodNet = true, Keys = ["--pet=doctor", "--crew", "--night", "--day=8"] },
        ["ice, window"]  = new()
            { Seconds = 12, Seed = 5, Window = Side.Guest, DrawEvery = 10, Keys = ["--biome=winter", "--walker=legs", "--pollen"] },
        ["first fall"]  = new() { Seconds = 35, Seed = 5, GoodNet = true, Window = Side.Guest, DrawEvery = 30, Keys = ["--intro"] },
        ["straits"]      = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--biome=islands", "--straits=150:60", "--crew"] },
        ["weed"]         = new() { Seconds = 40, Seed = 5, GoodNet = true, Keys = ["--weed"] },
        ["theft, window"] = new()
            { Seconds = 60, Seed = 5, GoodNet = true, Window = Side.Guest, DrawEvery = 30, Keys = ["--steal=3", "--crew", "--parch"] },
        ["titan dies"]   = new() { Seconds = 20, Seed = 5, GoodNet = true, Keys = ["--titandie"] },
        ["colossus"]     = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--incolossus"] },
        ["caravan"]      = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--biome=desert", "--caravan=trip"] },
        ["survivors"]    = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--survivors", "--crew", "--night"] },
        ["rocket parts"] = new() { Seconds = 120, Seed = 5, GoodNet = true, Keys = ["--gather", "--free", "--peace"] },
        ["handover"]     = new() { Seconds = 70, Seed = 5, GoodNet = true, Keys = ["--workshopdome"] },
        ["smelter"]      = new() { Seconds = 200, Seed = 5, GoodNet = true, Keys = ["--free", "--crew", "--peace"] },
        ["sand raid"]    = new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--biome=desert", "--night", "--day=9"] },
        ["drone"]        = new() { Seconds = 40, Seed = 5, GoodNet = true, Keys = ["--drone"] },
        ["rocket flight"] = new() { Seconds = 75, Seed = 5, GoodNet = true, BlowEvery = 0, Keys = ["--liftoff"] },
        ["rocket lands"] = new() { Seconds = 30, Seed = 5, GoodNet = true, Keys = ["--touchdown"] },
        ["rocket lift"]  = new() { Seconds = 40, Seed = 5, GoodNet = true, Keys = ["--board"] },
    };

    /// <summary>
    /// Only the names are handed to the theory, and the test looks the scenario up again. Strings
    /// are what xUnit can list and show as separate cases.
    /// </summary>
    public static TheoryData<string> Scenarios => [.. IN_STEP.Keys];

    /// <summary>
    /// CreateDirectory returns the folder whether or not it was there before, so the first match
    /// and later ones take the same path. The tests that read "guest/log.txt" build this path again
    /// by hand, so a change here must be made there too.
    /// </summary>
    static Match Play(Scenario scenario) =>
        Match.Play(scenario, Directory.CreateDirectory(Path.Combine(Folders.Persistent, "match")).FullName);

    /// <summary>Both worlds were the same in at least half of the comparisons that the match had time for.</summary>
    static void AssertInStep(Match match)
    {
        // Errors are checked before the count, so that a failure shows the errors themselves, with
        // the network lines after them for context.
        Assert.True(match.Errors.Count == 0, string.Join('\n', match.Errors.Concat(match.NetLines)));
        // Both divisions round down. With a comparison every 60 ticks, a match of 900 ticks has
        // time for 15, and at least 7 must have agreed. The upper end is left open.
        Assert.InRange(match.Tally.agreed, match.Tally.ticks / Tarnwel.Lockstep.HASH_EVERY / 2, int.MaxValue);
    }

    [Theory]
    [MemberData(nameof(Scenarios))]
    public void TwoCopiesStayInStep(string scenario) => AssertInStep(Play(IN_STEP[scenario]));

    [Fact]
    public void BothPlayersWalkBeamBuyAndDieInStep()
    {
        // In 210 seconds there is room for four blows 45 seconds apart, and the last check here
        // needs a death on each side. A shorter match or rarer blows could leave one player
        // without any.
        var match = Play(new() { Seconds = 210, GoodNet = true, BlowEvery = 45, Keys = ["--free"] });
        AssertInStep(match);
        var t = match.Tally;
        // Each of these holds one number per player, and the smaller one must be above zero: 3 and
        // 0 fails, because one player's deeds don't stand in for the other's.
        Assert.True(new[] { t.walked, t.beamTicks, t.bought, t.died }.All(static both => both.Min() > 0), t.ToString());
    }

    [Fact]
    public void TheRiftBossIsFoughtInStep()
    {
        AssertInStep(Play(new() { Seconds = 60, Seed = 5, GoodNet = true, BlowEvery = 0, Keys = ["--titanboss"] }));
        var guestLog = File.ReadLines(Path.Combine(Folders.Persistent, "match", "guest", "log.txt"));
        // The log must name the boss as the target of an automatic salvo. Without this, a match in
        // which the fight never began would pass too.
        Assert.Contains(guestLog, said => said.Contains("автозалп по RiftBoss"));
    }

    /// <summary>
    /// The number is how often the line must stand in the guest's log: the hangar's "goes to its
    /// place" twice, the others once.
    /// </summary>
    [Theory]
    [InlineData("--secret",                "Планка памяти в рюкзаке", 1)]
    [InlineData("--glassworks=solve",      "пробка расплавлена",      1)]
    [InlineData("--oracle=awake",          "оракул: собирает",        1)]
    [InlineData("--hangar --biome=desert", "едет на своё место",      2)]
    public void SecretRoomsAreVisitedInStep(string keys, string line, int times)
    {
        // The launch keys are cut at each space, so "--hangar --biome=desert" becomes two keys,
        // and no single key in a row may contain a space.
        AssertInStep(Play(new() { Seconds = 40, Seed = 5, GoodNet = true, BlowEvery = 0, Keys = keys.Split(' ') }));
        var guestLog = File.ReadLines(Path.Combine(Folders.Persistent, "match", "guest", "log.txt"));
        // The count is exact: 0 means that the event wasn't reached, and one too many means that
        // it was repeated, which fails as well.
        Assert.Equal(times, guestLog.Count(said => said.Contains(line)));
    }

    /// <summary>
    /// The seconds leave some room: if the walker's sprites change, planks may fly longer and a pet be dug out later.
    /// </summary>
    [Theory]
    [InlineData("--peace --lab --pack=5",        55, "сдал в банк лаборатории")]
    [InlineData("--peace --lab --pettrap",       70, "Бархан питомца: сдут")]
    public void PetsAreGotInStep(string keys, int seconds, string line)
    {
        AssertInStep(Play(new() { Seconds = seconds, Seed = 5, GoodNet = true, BlowEvery = 0, Keys = keys.Split(' ') }));
        // One such line is enough here, however often it is repeated.
        Assert.Contains(File.ReadLines(Path.Combine(Folders.Persistent, "match", "guest", "log.txt")), said => said.Contains(line));
    }

    /// <summary>They fly to another biome, and in the longer match back to the first one.</summary>
    [Theory]
    [InlineData(130, Side.Both, 1)]
    [InlineData(230, Side.None, 2)]
    public void BothFlyBetweenBiomesInStep(int seconds, Side window, int arrivals)
    {
        var match = Play(new()
        {
            Seconds = seconds, Seed = 5, GoodNet = true, BlowEvery = 0, BiomeCount = 2, Keys = ["--peace"],
            Window = window, DrawEvery = 240,
        });
        Assert.True(match.Errors.Count == 0, string.Join('\n', match.Errors.Concat(match.NetLines)));
        // The arrivals are exact, so Seconds must leave time for the last landing but not for
        // another flight. No comparison may fail, and the only transfer is the one at the start: a
        // match that had to be mended on the way doesn't pass.
        Assert.Equal((arrivals, 0, 1), (match.Tally.arrivals, match.Tally.mismatches, match.Tally.transfers));
    }

    [Fact]
    public void BothPlayersPayAndCrossAPortalInStep()
    {
        AssertInStep(Play(new() { Seconds = 95, Seed = 5, GoodNet = true, BlowEvery = 0, Keys = ["--outpost", "--peace"] }));
        // Read into an array once, because two searches go through it.
        var guestLog = File.ReadAllLines(Path.Combine(Folders.Persistent, "match", "guest", "log.txt"));
        // With this seed the first player comes up by himself, and the second one's time runs out.
        Assert.Contains(guestLog, said => said.Contains("место 0 вышло") && !said.Contains("плата сгорела"));
        // Seats count from 0, so this is the second player. Both phrases, "came out" and "the
        // payment burned up", must stand in the same line, or one player's loss could be taken for
        // the other's.
        Assert.Contains(guestLog, said => said.Contains("место 1 вышло") && said.Contains("плата сгорела"));
    }

    [Fact]
    public void TurretsFightARaidInStep()
    {
        var match = Play(new() { Seconds = 70, Seed = 5, GoodNet = true, Armed = true, Keys = ["--walls"] });
        AssertInStep(match);
        // A raid that no turret fired at would still be in step, so bolts must have flown for at
        // least one tick, and two hits are the least that counts.
        Assert.True(match.Tally is { boltTicks: > 0, hits: > 1 }, match.Tally.ToString());
    }

    [Fact]
    public void TheHostsTitanShellsARaidInStep()
    {
        var match = Play(new() { Seconds = 60, Seed = 5, GoodNet = true, Keys = ["--intitan", "--night", "--day=6"] });
        AssertInStep(match);
        // The host's ticks in the titan come first and the guest's second. The pattern wants
        // exactly two entries and leaves the guest's free, as it's the host who must have sat in
        // it.
        Assert.True(match.Tally is { titanTicks: [> 0, _], salvoTicks: > 0 }, Json.Write(match.Tally));
    }

    [Fact]
    public void TheShaftOpensInStep() =>
        AssertInStep(Play(new() { Seconds = 25, Seed = 5, GoodNet = true, Keys = ["--at=shaftcode"] }));

    [Fact]
    public void TheGuestBoardsTheTitanAndBlowsUpInStep()
    {
        var match = Play(new() { Seconds = 50, Seed = 5, GoodNet = true, Keys = ["--titan", "--cooptitan=1", "--cooptitandie"] });
        // Entry 1 is the guest. Eight and six seconds make 14, which is 840 ticks at 60 a second,
        // and the upper bound of 900 allows one second more.
        AssertInStep(match);
        // The titan breaks eight seconds after he has sat down, and bursts six seconds later.
        Assert.InRange(match.Tally.titanTicks[1], 14 * 60, 15 * 60);
    }

    [Fact]
    public void ADifficultyChosenInPlayHoldsOnBothSidesAndAfterAResync()
    {
        // The first key names the tick and the difficulty, 30 and 2. The 34 expected in the log is
        // 30 plus the input delay, so it moves if that delay does.
        var match = Play(new() { Seconds = 14, Keys = ["--net-difficulty=30:2", "--net-resync=180"] });
        AssertInStep(match);
        // Like all input, what is chosen at tick 30 holds four ticks later.
        Assert.Contains("guest: Сеть: сложность 2 с такта 34", match.NetLines);
        // The second transfer is the one that "--net-resync" asks for. Checked together with it,
        // the difficulty of 2 shows that the choice outlived the world's being sent anew.
        Assert.Equal((2, 2), (match.Tally.difficulty, match.Tally.transfers));
    }

    /// <summary>
    /// The worlds are compared at every 60th tick. The party is transferred once at the start, and once more to mend the guest's.
    /// </summary>
    [Fact]
    public void ABrokenWorldIsNamedAndMended()
    {
        // The guest's world is broken at tick 119, so the comparison at 120 is the first that can
        // notice. Errors are expected here, which is why AssertInStep isn't used.
        var match = Play(new() { Seconds = 40, GoodNet = true, Keys = ["--net-break=119"] });
        Assert.Contains(match.Errors, static e =>
            e.StartsWith("host: Сеть: на такте 120 разошлось разделов") && e.Contains(" hero.x"));
        Assert.Contains(match.NetLines, static line => line.StartsWith("host: Сеть: разошлось на такте 120 — hero.x у гостя: "));
        // All 2400 ticks of the 40 seconds were played, so mending neither ended the match nor cut
        // it short.
        Assert.Equal((2, 40 * 60), (match.Tally.transfers, match.Tally.ticks));
    }

    [Fact]
    public void WorldsThatPartAgainAtOnceAreGivenUp()
    {
        var match = Play(new() { Seconds = 60, GoodNet = true, Keys = ["--net-breakloop=61"] });
        // This compares whole entries, not parts of them, so the text must match to the last
        // character.
        Assert.Contains("host: Сеть: миры разошлись снова сразу после подъёма заново — связь прекращаем", match.Errors);
        // The count stays at 2, the start and one attempt to mend; after that a side plays on by
        // itself.
        Assert.True(match.Tally is { transfers: 2, ticksAlone: > 0 });
    }

    [Fact]
    public void AGuestWhoVanishesIsMissedAndTheHostPlaysOnAlone()
    {
        var match = Play(new() { Window = Side.Host, DrawEvery = 10, GuestVanishesAt = 1 });
        // Single also fails on a second error, so the loss must be reported once and nothing else
        // may go wrong. The text is compared only up to the phase, and what follows it may vary.
        Assert.StartsWith("host: Сеть: связь пропала — 2 с без посылок (Running", match.Errors.Single());
        Assert.True(match.Tally.ticksAlone > 0);
    }
}
