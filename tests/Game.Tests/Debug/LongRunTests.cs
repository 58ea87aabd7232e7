using System.Text;
using Tarnwel;

namespace Game.Tests.Debug;

public class LongRunTests
{
    /// <summary>The passport is the benchmark's report. What the server answers is shown as it is, never as markup.</summary>
    [Fact]
    public void TheBenchmarkPlaysItsFourStagesAndSendsItsPassport()
    {
        using var server = new Receiver { Status = "500 <size=99>no" };
        using var party = new Party("--bench");
        party.Until(() => !BootLoop.Running, 60);
        FreezeTrap.Begin();
        var bench = Bench.Begin();
        var label = bench.Object.Find("bench").Get<Label>();

        // The benchmark's clock runs fifteen times as fast as the game, and stops for the server's answer.
        double clock = 0;
        bench.Clock = () => Bench.Running ? clock += 0.25 : clock;
        party.Until(() => label.Text.Contains("База, день"), 1);
        // What passes in a pause doesn't count.
        ReleaseMenu.OpenIfClosed(by: -1);
        party.Frames(100);
        ReleaseMenu.CloseNow();
        party.Until(() => !Bench.Running, 10);
        Assert.True(Protagonist.InTitan && Seat.Two && Warlord.Of(SaltRock.I.Side).Lives());
        Receiver.Await(() => label.Text.Contains("не отправлен: 500 [size=99]no</color>"));
        clock += 5;
        party.Frames();
        Assert.True(App.Ending);

        string json = File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(Folders.Persistent, "bench"), "bench_*")));
        var (head, body) = Assert.Single(server.Heard);
        Assert.Contains("X-Bench-Key: " + Receiver.KEY, head);
        Assert.Equal(json, Encoding.UTF8.GetString(body));
        var stages = Json.Read<Bench.Passport>(json).stages;
        Assert.Equal(
            [("База, день", 16, 0), ("Ночь, бой", 18, 0), ("Босс", 40, 0), ("Кооп", 15, 1)],
            stages.Select(s => (s.title, (int)s.seconds, (int)s.coop)));
        // Frames of a quarter of a second are all freezes, of which the twelve longest are described.
        Assert.All(stages, s => Assert.Equal((4, s.frames, 12), (s.fps, s.freezes, s.spikes.Count)));
        Assert.All(stages, s => Assert.True(s.parts[FrameProf.ROBOTS].ms > 0 && s.steps.Count > 0 && s.updaters > 0));
        Assert.True(stages[1].enemies > stages[0].enemies + 10 && stages[1].robots > stages[0].robots + 10);

        bool? again = null;
        server.Status = "200 OK";
        Assert.True(Bench.Resend(ok => again = ok));
        Receiver.Await(() => again == true);
    }

    /// <summary>
    /// A number of frames that take 1, 2, 3 … milliseconds: their median, their 95th percentile, and the mean of the slowest hundredth.
    /// </summary>
    [Theory]
    [InlineData(4,   3,   4,   4)]
    [InlineData(150, 75,  143, 150)]
    [InlineData(250, 125, 238, 249.5f)]
    public void AStageRanksItsFrames(int frames, float median, float p95, float slowest)
    {
        var stage = new Bench.Stage();
        Bench.MeasureFrames(stage, [.. Enumerable.Range(1, frames).Reverse().Select(ms => (float)ms)]);
        Assert.Equal((median, p95, 1000 / slowest), (stage.p50Ms, stage.p95Ms, stage.fpsLow1));
    }

    /// <summary>
    /// The shortest run takes a minute, which has 600 frames here; <see cref="Party.Until"/> takes them for ten seconds. All
    /// things are counted at its start, halfway and at its end.
    /// </summary>
    [Fact]
    public void ASoakPatrolsAndNamesWhatLeaks()
    {
        using var party = new Party("--seed=5", "--soak=0.5", "--soakevery=0.5");
        party.Until(() => !BootLoop.Running, 60);
        Time.ForcedDelta = 0.1f;
        party.Frames(2);
        float farthest = 0, from = party.World.hero.X;
        party.Until(() =>
        {
            new SceneObject("leak").Add<SpriteMask>();
            farthest = Math.Max(farthest, Math.Abs(party.World.hero.X - from));
            return App.Ending;
        }, 11);
        Assert.True(farthest > 50);
        Assert.Equal(3, party.Said.Count(line => line.StartsWith("soak t=")));
        // One leak a frame: some 590 since the first count.
        Assert.Contains(party.Said, line => line.StartsWith("soak итог рост имён: ") && line.Contains("leak +59"));
        Assert.Contains(party.Said, line => line.StartsWith("soak итог рост типов: ") && line.Contains("SpriteMask +"));
    }

    /// <param name="planted">whether the test itself piles things up during the run's fifteen short sols</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASoakFailsOnWhatNeverStopsPilingUp(bool planted)
    {
        using var party = new Party("--seed=5", "--soak=7.6", "--soakevery=7");
        party.Until(() => !BootLoop.Running, 60);
        (GameConfig.I.world.dayLength, GameConfig.I.world.nightLength) = (20, 10);
        Time.ForcedDelta = 0.1f;
        List<byte[]> kept = [];
        party.Until(() =>
        {
            if (planted && Time.Frame % 300 == 0)
            {
                new SceneObject("leak");
                kept.Add(new byte[4 << 20]);
            }
            return App.Ending;
        }, 80);
        string told = party.Said.Last(line => line.StartsWith("soak утечки: "));
        Assert.Equal((planted, planted), (told.Contains("leak +"), told.Contains("куча")));
        Assert.Equal((planted ? 1 : 0, planted), (App.ExitCode, told != "soak утечки: никто"));
    }

    /// <summary>A party that is loaded in the middle of a scene plays on as if it had been loaded before the scene began.</summary>
    [Theory]
    [InlineData("--liftoff")]
    [InlineData("--holo")]
    [InlineData("--respawn")]
    [InlineData("--intro")]
    public void NothingOfASceneIsLeftInTheNextWorld(string scene)
    {
        string file = Path.Combine(Folders.Persistent, "other.json");
        using (var other = new Party("--seed=9", "--day=14", "--save=" + file))
        {
            other.Seconds(2);
            Assert.True(other.World.WriteSave());
        }
        Assert.Equal(AfterLoadAt(tick: 2), AfterLoadAt(tick: 480));

        string AfterLoadAt(int tick)
        {
            using var party = new Party("--seed=5", "--twin", scene, $"--leakthen={file}@{tick}");
            party.Until(() => party.World is { Day: 14 } && !BootLoop.Running, 60);
            party.Seconds(10);
            return $"{party.Picture()}\n{Time.Scale} {Halt.InputBlocked} {World.TimeHeld}";
        }
    }

    /// <summary>Whoever starts a long run, or two twins side by side, has the focus elsewhere.</summary>
    [Theory]
    [InlineData("--soak")]
    [InlineData("--twin")]
    public void ARunThatPlaysByItselfGoesOnBehindAnotherWindow(string key)
    {
        using var party = new Party("--seed=5", key);
        party.Seconds(1);
        party.World.PauseUnfocused();
        Assert.False(Halt.Paused);
    }

    /// <summary>The probe boosts the hero into the pile of rubble beside the base, which this party doesn't have.</summary>
    [Fact]
    public void TheSkipProbeFailsWithoutABlockade()
    {
        using var party = new Party("--seed=5", "--skiptest");
        party.Until(() => App.Ending, 20);
        Assert.Equal(1, App.ExitCode);
    }

    [Theory]
    [InlineData("--leechastro", "Пиявка")]
    [InlineData("--frogastro",  "Лягушка")]
    public void TheLeaperProbeSendsCreaturesAtThePilot(string key, string kind)
    {
        using var party = new Party("--seed=5", key, "--astrowalk");
        party.Until(() => App.Ending, 30);
        Assert.Equal(0, App.ExitCode);
        Assert.Contains(party.Said, line => line.StartsWith($"Прыгун-проба: {kind} вышла в x="));
        Assert.Contains(party.Said, line => line.StartsWith("Прыгун-проба ") && line.Contains($"виден=True {kind} x="));
    }

    [Fact]
    public void TheBoostTestDrivesFourPatternsAndHoldingOverheats()
    {
        using var party = new Party("--seed=5", "--boosttest");
        party.Until(() => App.Ending, 45);

        var lines = party.Said.FindAll(line => line.StartsWith("boosttest"));
        Assert.Equal(6, lines.Count);
        Assert.All(lines[1..5], line => Assert.Matches(@"прибавка=\+[1-9]", line));
        Assert.DoesNotContain("отказов=0", Pattern("одно долгое удержание"));
        Assert.Contains("отказов=0", Pattern("газ на всю и отпустить"));

        string Pattern(string name) => lines.Find(line => line.Contains(name));
    }
}
