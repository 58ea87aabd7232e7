using Tarnwel;

namespace Game.Tests.Debug;

public class FrameWatchTests
{
    /// <summary>Seconds between two pictures of the screen.</summary>
    const double PERIOD = 1 / 60.0;

    double clock;

    /// <summary>
    /// Runs frames of some periods each, with a tenth of a period of jitter. Returns their steps in periods, and 0 for each frame
    /// that isn't paced.
    /// </summary>
    double[] Pace(int frames, double periods, double nominal = PERIOD) =>
    [
        .. Enumerable.Range(0, frames).Select(i =>
        {
            FramePace.Advance((clock += periods * PERIOD) + (i % 3 == 2 ? 0.1 * PERIOD : 0), nominal);
            return Time.ForcedDelta / PERIOD;
        }),
    ];

    [Fact]
    public void SteadyFramesStepByWholePeriodsAndKeepUpWithTheClock()
    {
        // FramePace watches sixty frames before it sets any step.
        Assert.All(Pace(60, 1), step => Assert.Equal(0, step));
        // To keep up with the clock, a step may be up to a fiftieth of a period longer or shorter.
        var steps = Pace(1000, 1.005);
        Assert.All(steps, step => Assert.InRange(step, 0.9799, 1.0201));
        Assert.Equal(1005, steps.Sum(), 0.5);
        Assert.Equal(2, Pace(1, 2)[0], 0.021);
        // A hitch of more than six periods isn't made up for.
        Assert.Equal(1, Pace(1, 9)[0], 0.0001);
        Assert.Equal(1, FramePace.Switches);

        // Frames that keep lasting one and a half periods aren't paced, nor are those of a screen whose period nobody knows.
        Assert.Equal(0, Pace(30, 1.5)[^1]);
        Assert.NotEqual(0, Pace(300, 1)[^1]);
        Assert.Equal(0, Pace(1, 1, nominal: 0)[0]);
    }

    [Fact]
    public void PacingLeavesAStepAloneThatAnotherHasSet()
    {
        Pace(100, 1);
        Time.ForcedDelta = 0.05f;
        FramePace.Off = true;
        Pace(100, 1);
        Assert.Equal((0.05f, false), (Time.ForcedDelta, FramePace.Locked));
    }

    [Fact]
    public void ASharedGameKeepsItsStepEvenIfPacingHadChosenTheSameOne()
    {
        Pace(100, 1);
        Pace(1, 9);
        float step = Time.ForcedDelta;
        (RealClock.Locked, FramePace.Off) = (true, true);
        Pace(2, 1);
        Assert.Equal((step, true), (Time.ForcedDelta, step > 0));
    }

    sealed class Sluggard : Component
    {
        public Action Work;

        protected override void OnLate()
        {
            Work?.Invoke();
            Work = null;
        }
    }

    [Fact]
    public void TheTrapNamesWhatASlowFrameDid()
    {
        string build = Path.Combine(GameConfig.Project, "Build");
        using (var party = new Party("--seed=5", "--freezes"))
        {
            party.Until(() => !BootLoop.Running, 60);
            Assert.Equal(0, FrameProf.Start());
            FreezeTrap.Begin();
            var sluggard = new SceneObject().Add<Sluggard>();
            party.Frames(3);
            sluggard.Work = () =>
            {
                long from = FreezeTrap.SpotStart();
                Thread.Sleep(400);
                FreezeTrap.Spot("сон", from);
                FrameProf.Mem("спящий шаг");
                foreach (char sheet in "abcdefg") FreezeTrap.Loaded($"{sheet}");
            };
            party.Frames(2);
            sluggard.Work = () =>
            {
                // A freeze is counted apart if most of its time is reported as known work, here a made-up 5 seconds.
                Thread.Sleep(60);
                FreezeTrap.Own("своё дело", 5000);
            };
            party.Frames(2);
            // Between two frames' scripts the game draws, and waits for the screen.
            Thread.Sleep(300);
            party.Frames();
        }
        string mirror = File.ReadAllText(Path.Combine(build, "freezes.log"));
        Assert.Matches(
            @"\d фриз \d+ мс .*подгружено 7: a, b, c, d, e, f….* игрок 1: шагоход @.* сон \d+ мс; .*\[спящий шаг\]", mirror);
        Assert.Contains("свой [своё дело 5000 мс] фриз", mirror);
        Assert.Matches(@"фриз \d+ мс .*дольше всего: \[отрисовка и ожидание экрана\]", mirror);
        Assert.Matches(@"(?s)спящий шаг.*\nфризов за запуск .*автора\) 1\n$",
            File.ReadAllText(Path.Combine(build, "last_run.log")));
    }

    /// <summary>The journal is searched from its end: the header lies in the last block, across two, and far back.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(65520)]
    [InlineData(200000)]
    public void OnlyTheLastRunOfAJournalIsCopied(int length)
    {
        string journal = Path.Combine(Folders.Persistent, "j.log"), copy = journal + ".copy";
        string last = $"════════ {new string('x', length)}\n";
        File.WriteAllText(journal, $"════════ a\nb\n════════ {new string('c', 70000)}\n{last}");
        FreezeTrap.CopyLastRun(journal, copy, "итог");
        Assert.Equal(last + "итог\n", File.ReadAllText(copy));
    }

    [Fact]
    public void TheWatchdogTellsOfAStallOnce()
    {
        using var party = new Party("--seed=5");
        party.Until(() => !BootLoop.Running, 60);
        party.Frames();
        int told = 0;
        Log.Written += (_, _, level) => Interlocked.Add(ref told, level == LogLevel.Error ? 1 : 0);
        Watchdog.Start(checkMs: 2);
        Watchdog.Start(checkMs: 2);
        Assert.True(SpinWait.SpinUntil(() => told > 0, 60_000));
        Thread.Sleep(100);
        Assert.Contains($"последняя отметка: мир: кадр сделан, такт {Dice.Tick}", Assert.Single(party.TakeErrors()));
    }

    [Fact]
    public void TheCounterShowsTheRateAndEachSecondsDrops()
    {
        GameConfig.Load();
        GameConfig.I.game.fpsOn = 1;
        var counter = FrameCounter.Build(null);
        counter.Count(clock);
        foreach (int periods in (int[])[.. Enumerable.Repeat(1, 70), 3, .. Enumerable.Repeat(1, 115)])
            counter.Count(clock += periods * PERIOD);
        Assert.Equal("60", counter.Object.Find("fps").Get<Label>().Text);
        // There is a bar for each of three seconds; in the middle one a frame took three periods, so two were dropped. A full bar
        // is 28 pixels high.
        Assert.Equal([28, 17, 28], Heights());

        FrameCounter.Toggle();
        counter.Count(clock);
        FrameCounter.Toggle();
        counter.Count(clock);
        Assert.Empty(Heights());

        IEnumerable<float> Heights() => counter.Object.GetAll<Image>().Where(bar => bar.Enabled).Select(bar => bar.Box.Size.Y);
    }

    /// <summary>It stands above everything else in the lower right corner, and would hide the menu's last rows.</summary>
    [Fact]
    public void TheCounterMakesWayForAMenuThatReachesIntoItsCorner()
    {
        using var party = new Party("--seed=5");
        GameConfig.I.game.fpsOn = 1;
        var look = FrameCounter.Build(party.World.Object).Object.Get<UiGroup>();
        var menu = new ForgeUi.Menu((UiObject)Canvas.Make("tool", order: 20, party.World.Object).Object);
        foreach (float x in (float[])[0, Display.Width])
        {
            menu.Show(new(x, 0), [("первая", null), ("вторая", null)]);
            party.Frames(2);
            Assert.Equal(x == 0 ? 1 : 0, look.Alpha);
        }
        menu.Close();
        party.Frames(2);
        Assert.Equal(1, look.Alpha);
    }
}
