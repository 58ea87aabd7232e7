/*
 * Starts headless-style parties from launch keys, lets game time pass in steps, and then asks the
 * world or static game state whether the keys did their work. SCENARIOS is the centre: its keys
 * become the cases of one theory, its values are the checks of that theory, and the completeness
 * test compares it, together with ELSEWHERE, against the game's own key tables. Two further
 * theories carry a saved world over, one into a second party and one through a scene reload inside
 * the same party. The last theory runs self-tests that end the app themselves and reads their
 * verdict line and exit code.
 */
using System.Collections;
using System.Reflection;
using Tarnwel;

namespace Game.Tests.Stands;

/// <summary>
/// Every launch key that sets something up is started, mostly along with others, and the world goes on for a while.
/// </summary>
public class ScenarioTests
{
    /// <summary>
    /// Reflection finds a member only if its visibility and its static or instance kind are both
    /// asked for, so all four flags together reach KeyTable and its Tables whatever their modifiers
    /// are.
    /// </summary>
    const BindingFlags ANY = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>SECONDS: how long each party runs before its check. LIMIT: seconds more until the check must hold.</summary>
    const float SECONDS = 4, LIMIT = 30;

    /// <summary>Launch keys that are started together, and a check of what they do; null where only errors count.</summary>
    static readonly Dictionary<string, Func<Party, bool>> SCENARIOS = new()
    {
        // Runs
        ["--demo --omen --pristine --day=3"] = p => p.World.hero.Energy > 0 && p.World.WallAt(1, 0).Level == 1 && GameInput.ForcedBeam == true,
        ["--sim --simtime=10 --trace --parttrace --orbtrace --camtrace --perf --rawdt --lightprobe"] = _ => App.Ending,
        ["--twin --twinevery=30 --twinlag=3 --twinview --quitat=150 --eclipse"] = _ => App.Ending,
        ["--free --peace --empty --calm --rush=2 --wind=1 --visited --bodies=2"] = p => p.World.PlatformVisited && p.World.SpareBodies == 2,

        // Weather
        ["--overcast"] = null, ["--rain"] = null, ["--storm --acid"] = null, ["--hurricane --blood"] = null,
        ["--snow --biome=winter --rime"] = null, ["--snowstorm --biome=winter --diamond"] = null, ["--blizzard --biome=winter"] = null,

        // Places and finds
        ["--ore --node --starter --wreck --fauna=saiga --forestherd --at=forest"] = null,
        // The base has rebuilt the broken walker and rests for 30 seconds. Two seconds later the walker is still whole.
        ["--wreck --at=0 --peace"] = p => p.World.hero.IsWhole && p.World.Hq.Cooldown is > 0 and < 28,
        ["--den --ironpile --windpile --cocoon --satellite"] = p => p.World.Cocoons.Count > 0,
        // There is no room for it beside the base, where the hero begins.
        ["--satnear"] = p => p.World.Satellites.Exists(satellite => Math.Abs(satellite.X - p.World.hero.X) < 300),
        ["--dunesherd --biome=desert --glassworks --oracle=awake --saltrise=1 --saltsalvo"] = null,
        ["--glassworks=nearly --biome=desert --oracle=ready --saltrock"] = null,
        ["--glassworks=solve --biome=desert --oracle --saltrock=left"] = _ => World.BossSide == -1,
        ["--glassworks=secret --biome=desert --pettrap"] = null,
        ["--outpost=buildleft"] = _ => Outpost.All.Count > 0,
        ["--survivors --straits --ribbons=2 --xray --noses"] = p => p.World.RibbonsLeft == 2,

        // The base
        ["--workshop --stuck --drone --solarfull"] = null,
        ["--workshopready --turret"] = null,
        ["--workshophand --reactor"] = null,
        ["--workshopcell=2 --bank"] = null,
        ["--workshopdome --caravan=trip"] = p => p.World.Enemies.Count > 0,
        ["--caravan --ruins --crew --beam --smash"] = p => p.World.Robots.Count > 10,
        ["--walls --tree --hintspade --treedebug --moss --parch"] = p => p.World.Walls.Exists(wall => wall.Solid),
        ["--dome=3 --oxygen"] = p => p.World.worldTree.Level == 3,
        ["--domefight"] = p => p.World.Enemies.Exists(e => e.Lives() && e.Hp < e.MaxHp),
        ["--weed --birds"] = p => p.World.Tree.Weed.Lives(),
        ["--gather"] = p => p.World.Robots.Count >= 30,
        ["--final"] = null, ["--oxypay"] = null, ["--lost"] = null,
        ["--steal=2 --stealside=left"] = null,
        ["--haul --tutorial"] = null,

        // Machines, bosses and nights
        ["--titan --walkers --acidfruit"] = p => TitanField.I.Lives() && TitanField.I.X < p.World.hero.X,
        ["--intitan"] = _ => TitanField.I.Lives(), ["--titandie"] = null, ["--titanboss"] = null, ["--titanbossoxygen"] = null,
        ["--colossus --yard --lab"] = _ => ColossusField.I.Lives(), ["--incolossus"] = null,
        ["--warlord"] = null, ["--warlord=walkrun"] = _ => Warlord.Of(side: 1).Lives(),
        ["--warlord=saltleft --biome=desert"] = _ => TitanField.I.TitanFace == -1,
        ["--blockade=walls --nocaves"] = null, ["--blockade --cleared"] = null, ["--blockade=fall"] = null,
        ["--night --bossleft --bossshield"] = _ => World.BossSide == -1, ["--bosskill --bossright"] = null,
        ["--bloodnight"] = p => p.World.BloodToday, ["--stars"] = null, ["--pollen"] = null,

        // Small things to look at
        ["--pet --thawtest --blink --booms"] = p => p.World.Stage.Find("ThawTest watchtower") != null,
        ["--propbite --nuke --hurtloop=0.5 --blink=sos --crawlers"] = null,

        // Two players
        ["--coop --coopshop=1 --coopnear"] = Said("--coopshop: второй вышел из цеха"),
        ["--coop --titan --cooptitan=1 --cooptitandie"] = Said("--cooptitan: второй садится в Титана"),
        ["--coop --coopdie=1@1 --coopsos --peace"] = Said("--coopdie: место 1 — "),
        ["--coopjoin=1 --coopleave=3"] = p => !Seat.Two && Said("Кооп: вошёл второй")(p),

        // Flights
        ["--liftoff"] = null, ["--touchdown"] = null, ["--coast"] = null, ["--platform"] = null, ["--holo"] = null,
        ["--stationfly"] = null, ["--board"] = null, ["--respawn"] = null, ["--intro"] = null, ["--biomereload"] = null,
        ["--rockethome"] = p => p.World.RibbonsLeft == 0,

        // Tools
        ["--shop"] = p => p.World.InScreen, ["--settings"] = p => p.World.SettingsOpen, ["--forge"] = null, ["--skyforge"] = null,
        ["--gait"] = _ => App.Ending, ["--inspect --cleanpx --check"] = null,

        // Stands
        ["--polygon"] = null, ["--polygon=огород"] = null, ["--carousel"] = null, ["--gtree"] = null, ["--orbdie"] = null,
        ["--propshow=dendy,station"] = p => p.World.HeroOnStand && Said("--propshow: ряд 2, ночь")(p),
        ["--rocketfrogs"] = null, ["--orbwreck"] = null, ["--flame --starship --scales"] = null,
    };

    /// <summary>
    /// Started by tests of their own, which read their verdicts; jobs that write into the project; and keys that name a file.
    /// </summary>
    static readonly string[] ELSEWHERE =
    [
        "--squash", "--squashflea", "--acidfruittest", "--boxtest", "--pecktest", "--aimtest", "--orbkilltest", "--orbfixtest",
        "--bake", "--fitcheck", "--dump-scars", "--twinout=", "--leakthen=",
    ];

    /// <summary>
    /// Builds a check that looks through the party's lines anew at each call, so it can be polled
    /// until the line turns up. Only the beginning has to match, which leaves the rest of a line
    /// free to vary, as after "--coopdie: место 1 — ".
    /// </summary>
    static Func<Party, bool> Said(string line) => p => p.Said.Exists(said => said.StartsWith(line, StringComparison.Ordinal));

    /// <summary>
    /// One case per entry of SCENARIOS. Only the string travels to the test, which looks its check
    /// up again by that same string, so the text must stay exactly the dictionary key.
    /// </summary>
    public static TheoryData<string> Keys => [.. SCENARIOS.Keys];

    [Theory]
    [MemberData(nameof(Keys))]
    public void AScenarioRunsWithoutAnError(string keys)
    {
        // The seed comes first and is the same for every case. Splitting at single spaces makes
        // each key an argument of its own, so no value in SCENARIOS may contain a space.
        using var party = new Party(["--seed=5", .. keys.Split(' ')]);
        // SECONDS * 60 gives 240 rounds. The loop looks at App.Ending before each one, because
        // keys such as "--gait" end the app themselves and the party must not be driven on after
        // that.
        for (int left = (int)(SECONDS * 60); left > 0 && !App.Ending; left--) party.Frames();
        // A null entry fails the pattern and is skipped, so such a case rests on the run itself
        // and the sound check below. Other checks may become true late: they are polled for up to
        // LIMIT more seconds.
        if (SCENARIOS[keys] is { } check) party.Until(() => check(party), LIMIT);
        // Holds for every scenario, also for those without a check: a sound that was asked for but
        // is missing fails the case.
        Assert.Empty(Sfx.Missing);
    }

    /// <summary>
    /// Each row gives the moment to save at, the keys of the party that is saved, and the keys of
    /// the party that loads it. Only "night", "on foot" and "orbit" need steps in the test body;
    /// the other moments come from the first party's keys alone.
    /// </summary>
    [Theory]
    [InlineData("night",     "--seed=5",                       "--bloodnight")]
    [InlineData("warlord",   "--seed=5 --warlord=siege",       "--warlord=siege")]
    [InlineData("boss dead", "--seed=5 --cleared --bossright", "--warlord=salute")]
    [InlineData("on foot",   "--seed=5",                       "--demo")]
    [InlineData("orbit",     "--seed=5",                       "--shop")]
    [InlineData("orbit",     "--seed=5",                       "--polygon")]
    [InlineData("titan",     "--seed=5 --titan --bossright",   "--titanboss")]
    [InlineData("boss left", "--seed=5 --bossleft",            "--warlord=boss")]
    [InlineData("titan",     "--seed=5 --titan",               "--titan --at=3000")]
    [InlineData("in titan",  "--seed=5 --intitan",             "--coop --coopdie=0@1")]
    [InlineData("ruins",     "--seed=5",                       "--hintspade --pristine")]
    [InlineData("ribbons",   "--seed=5",                       "--rockethome")]
    public void ASceneAlsoComesAboutInAPartyThatWasSavedAtAnAwkwardMoment(string moment, string first, string key)
    {
        // Both parties get this same argument: the first writes the file and the second starts
        // from it.
        string save = "--save=" + Path.Combine(Folders.Persistent, "scene.json");
        // The block disposes of the first party before the second is created, since the two would
        // otherwise share static state such as Warlord.All and TitanField.I.
        using (var party = new Party([save, .. first.Split(' ')]))
        {
            party.Seconds(1);
            if (moment == "night") party.World.SkyClock(1.3f);
            if (moment == "on foot") AstroEscape.ExitWalker(party.World);
            if (moment == "orbit") RocketFlight.Platform();
            // Leaving the walker and reaching the platform take time, so saving waits up to 60
            // seconds for them. For the other moments the condition is true at once.
            party.Until(() => moment switch { "on foot" => Astronaut.Out, "orbit" => PlatformVisit.SeatOn(0), _ => true }, 60);
            party.Seconds(1);
            // Checked here so that a save that failed isn't mistaken for a scene that failed to
            // come about in the second party.
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party([save, .. key.Split(' ')]);
        next.Seconds(5);
        var w = next.World;
        // The first matching arm wins, so the order matters. "orbit" with "--polygon" is caught by
        // the first arm and "titan" with "--titanboss" by its own, ahead of the general "titan"
        // arm. The last arm is left with "orbit" and "--shop" only; a new moment without an arm
        // would land there and be checked for being in orbit.
        Assert.True((moment, key) switch
        {
            (_, "--polygon") => w.SandboxOpen && w.hero.IsWhole && !World.InOrbit(seat: 0),
            ("night", _) => w is { Day: 1, BloodNight: true },
            ("warlord", _) => Warlord.All.Count == 1,
            ("boss dead", _) => Warlord.Of(side: 1).ParadePending,
            (_, "--titanboss") => TitanField.SeatIn(0) && Math.Abs(TitanField.I.X - RiftBoss.I.X) < 400,
            ("boss left", _) => TitanField.SeatIn(0) && TitanField.I.X < 0 && Warlord.Of(side: -1).Lives(),
            ("in titan", _) => !TitanField.SeatIn(0) && !w.hero.IsWhole,
            ("titan", _) => Math.Abs(TitanField.I.X - w.hero.X) < 300,
            ("ruins", _) => w.Tree.Plinth.Ready && w.Factory.Ruin == 0,
            ("ribbons", _) => w is { RibbonsLeft: 0, RocketApproved: true },
            ("on foot", _) => w.hero.Steered && !Astronaut.Active,
            _ => !w.InScreen && World.InOrbit(seat: 0),
        });
    }

    /// <summary>After a flight or for a partner, the party is taken up again in the same run, which reads its keys anew.</summary>
    [Theory]
    [InlineData("--crew --weed --ironpile --satnear")]
    [InlineData("--warlord --acidfruit --cocoon")]
    public void ASceneAddsNothingOnceMoreWhenItsPartyGoesOn(string keys)
    {
        // Kept without the "--save=" prefix, because the bare path is needed again for
        // SaveGame.ReadOnce.
        string save = Path.Combine(Folders.Persistent, "scene.json");
        using var party = new Party(["--save=" + save, "--seed=5", "--peace", .. keys.Split(' ')]);
        party.Seconds(3);
        // Counts in one tuple are compared by value in a single assertion. The world is a
        // parameter, so that the one after the reload is counted and not the one from before it.
        static (int, int, int, int, int) Things(World w) =>
            (w.Robots.Count, w.Satellites.Count, w.Cocoons.Count, IronPile.All.Count, Scenes.All<AcidPlant>().Length);
        var before = Things(party.World);
        Assert.True(party.World.WriteSave());
        // Must be set before the reload, which brings up the world that is to go on from this
        // save. If the keys then placed their things again on top of the loaded ones, a count
        // would rise, say from one satellite to two.
        SaveGame.ReadOnce = save;
        Scenes.Reload();
        party.Seconds(3);
        Assert.Equal(before, Things(party.World));
    }

    [Fact]
    public void EveryKeyIsStartedSomewhere()
    {
        // Only these two lists count as started. A key that appears just in the rows of another
        // theory still has to be entered in one of them.
        var started = SCENARIOS.Keys.SelectMany(keys => keys.Split(' ')).Concat(ELSEWHERE).ToList();
        var table = typeof(World).GetNestedType("KeyTable", ANY)!;
        // Tables is a sequence of tables and each table a sequence of rows. They are flattened as
        // plain objects, and Name is then read through each row's own type, so the test needs no
        // access to the row types. Renaming KeyTable, Tables or Name breaks this at run time, not
        // when compiling.
        var rules = ((IEnumerable)table.GetProperty("Tables", ANY)!.GetValue(null)!).Cast<IEnumerable>().SelectMany(rows => rows.Cast<object>());
        var names = rules.Select(rule => (string)rule.GetType().GetProperty("Name")!.GetValue(rule)!).ToList();
        // Assert.All passes on an empty list, so without this line the test would succeed when no
        // key was found at all.
        Assert.NotEmpty(names);

        // A name that ends in "=" takes a value; one that ends in "?" may take one.
        Assert.All(names, name => Assert.Contains(started,
            key => name[^1] is '=' or '?' ? key.StartsWith(name[..^1], StringComparison.Ordinal) : key == name));
    }

    /// <summary>
    /// Each row gives the keys, whether the target is taken away, the expected exit code and the
    /// beginning of the verdict. The space after "speed=0 " matters: it rules out a speed such as
    /// 0.5, while the rows ending in "speed=" accept any.
    /// </summary>
    [Theory]
    [InlineData("--squash",     false, 0, "squash: speed=")]
    [InlineData("--squashflea", false, 0, "squashflea: speed=")]
    [InlineData("--squash",     true,  1, "squash: speed=0 ")]
    [InlineData("--boxtest",    false, 0, "Полигон: проверка списка — поставлено ")]
    [InlineData("--polygon=стрельбище --demo", false, 0, "Полигон: машин 3, тварей ")]
    public void ASelfTestEndsWithItsVerdict(string key, bool targetGone, int code, string verdict)
    {
        using var party = new Party(["--seed=5", .. key.Split(' ')]);
        // The world needs a few frames before the last enemy can be picked out; indexing an empty
        // list would throw.
        party.Frames(3);
        // Removes the target before the self-test has run its course, to prove that it can also
        // fail: the row expects speed 0 and exit code 1.
        if (targetGone) party.World.Enemies[^1].Dismiss();
        party.Until(() => App.Ending, 60);
        // Exactly one line may match, so a verdict that is missing or given twice fails as well.
        Assert.Single(party.Said, line => line.StartsWith(verdict, StringComparison.Ordinal));
        Assert.Equal(code, App.ExitCode);
    }
}
