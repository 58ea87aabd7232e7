/*
 * Lets the bot play real parties and checks that it reaches its goals, reports truthfully and
 * yields to people. Tests of whole runs go through BotRun, which writes a goal file with one
 * required goal, starts the party and reads the report back from the disk. Tests that need a
 * person's keys or pad use a WindowParty with virtual devices and read the report from the live
 * bot. Many wait until the report names the bot's hands, since before that it has not settled on
 * its controls. Runs with the goal "survive" at 9 serve as play that doesn't end during the test.
 */
using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Debug;

public class BotTests
{
    [Fact]
    public void ItPlaysFromTheTutorialToTheThirdMorning()
    {
        using var run = new BotRun("survive", 3, "--tutorial");
        var report = run.PlayOut(1500);

        // The goal of 3 is met on the morning of sol 3, and the exit code 0 stands for success.
        Assert.Equal(("goals_done", 3, 0), (report.endReason, report.endSol, App.ExitCode));
        // One and the same line has to say that the training is done and that the blockage has
        // collapsed.
        Assert.Contains(run.Party.Said, line => line.StartsWith("Обучение пройдено") && line.Contains("рухнул завал"));
        Assert.All(report.events, e => Assert.False(e.kind is "error" or "stuck" or "shop_fail", e.text));
        // The last entry of the timeline is printed in full if the bot owns too little.
        Assert.True(report.timeline[^1] is { walls: >= 2, soldiers: >= 1 }, Json.Write(report.timeline[^1]));
        // The run ends in the morning, so the last night on record is that of sol 2. It must have
        // had enemies, and walls that outlasted it.
        Assert.True(report.nights[^1] is { sol: 2, peakEnemies: > 0, wallsAfter: > 0 }, Json.Write(report.nights[^1]));
    }

    [Theory]
    [InlineData("keyboard", "soldiers", 0)]
    [InlineData("gamepad", "soldiers", 1)]
    [InlineData("forced", "walls", 1)]
    public void EveryKindOfHandsGetsWorkDone(string hands, string goal, float shopInverted)
    {
        // The pad is there in the three cases, so the keyboard case also shows that the bot
        // doesn't take a pad just because one is plugged in.
        Devices.AddVirtualGamepad("The developer's pad");
        using var run = new BotRun(goal, 1, "--seed=3", "--bot-device=" + hands);
        GameConfig.I.robots.shopInverted = shopInverted;
        var report = run.PlayOut(1200);

        Assert.Equal(("goals_done", hands), (report.endReason, report.hands));
        Assert.DoesNotContain(report.events, e => e.kind == "shop_fail");
        // A spare pad must not bring a second player into the party.
        Assert.Null(run.Party.World.SecondWalker);
    }

    [Theory]
    [InlineData("oxygen", 0)]
    [InlineData("game_over", 1)]
    [InlineData("sol_limit", 1)]    // the goal allows 21 days
    [InlineData("reload", 1)]
    public void AnEndingFinishesTheReportAndGivesItsCode(string reason, int code)
    {
        using var run = new BotRun("oxygen", 1);
        // Gives the bot time to write a first report, which Report then reads from the disk.
        run.Party.Seconds(1);
        Assert.Equal("running", run.Report.status);
        // The state is set by hand, so that just the ending under test comes about. With "reload"
        // none of the three holds, and the scene is loaded anew instead. Day 22 is one past the 21
        // allowed.
        var w = run.Party.World;
        (w.OxygenFreed, w.GameOver, w.Day) = (reason == "oxygen", reason == "game_over", reason == "sol_limit" ? 22 : 1);
        if (reason == "reload") Scenes.Reload();
        var report = run.PlayOut(1);

        Assert.Equal((reason, "done", code), (report.endReason, report.status, App.ExitCode));
        Assert.Equal(reason == "oxygen", report.goals[0].done);
        // The bot's own virtual devices must be gone once it has ended, whatever the reason.
        Assert.DoesNotContain(Devices.All, device => device.Name.StartsWith("Bot"));
    }

    /// <summary>If the settings want it, the list of parties opens after a boss's death. It stops time until somebody closes it.</summary>
    [Fact]
    public void NoWindowStopsARunAfterABoss()
    {
        using var run = new BotRun("oxygen", 1);
        run.Party.Seconds(1);
        GameConfig.I.game.statsAfterBoss = 1;
        // Opens the window as a boss's death would. It must be shut a second later, whether it was
        // kept from opening or closed again.
        StatsWindow.OpenAfterBoss(since: 99);
        run.Party.Seconds(1);
        Assert.False(StatsWindow.IsOpen);
    }

    [Fact]
    public void AHandoverLeavesAPartyToLoad()
    {
        // On the first sol the bot saves the party for a person to go on with.
        string save = "--save=" + Path.Combine(Folders.Cache, "party.json");
        // The first run is closed before the save is loaded. The goal can't be met in two seconds,
        // so the handover is what ends the run.
        using (var run = new BotRun("oxygen", 1, "--bot-handover=1", save))
            Assert.Equal(("handover", 0), (run.PlayOut(2).endReason, App.ExitCode));
        using var next = new Party("--load", save);
        // The lower bound rules out a clock that stands at 0, the upper one a party saved later
        // than the two seconds of play.
        Assert.InRange(next.World.CycleT, 0.001f, 2);
    }

    [Fact]
    public void ARunThatIsCutOffIsAborted()
    {
        var run = new BotRun("oxygen", 1);
        // Disposing of the run while it is still going is the cut. The report is a file, so it can
        // be read afterwards.
        using (run) run.Party.Seconds(1);
        Assert.Equal("aborted", run.Report.status);
    }

    [Theory]
    [InlineData(null, false, "файла целей нет")]
    [InlineData("{ \"goals\": [", false, "не прочитался")]
    [InlineData("{ \"goals\": [], \"maxSol\": 2 }", false, null)]
    [InlineData("{ \"goals\": [{ \"kind\": \"fly\" }] }", true, "незнакомый вид «fly»")]
    [InlineData("{ \"goals\": [{ \"kind\": \"walls\" }], \"roster\": [{ \"job\": \"cook\" }] }", true, "работа «cook»")]
    [InlineData("{ \"goals\": [{ \"kind\": \"walls\" }], \"roster\": [{ \"job\": \"gunner\" }] }", true, null)]
    public void AFaultInTheGoalFileIsToldOf(string text, bool used, string warning)
    {
        string path = Path.Combine(Folders.Cache, "goals.json");
        // With no text the file isn't written, which makes the case of the missing file.
        if (text != null) SafeFile.Write(path, text);
        List<string> said = [];
        // Listens before the file is loaded, so that messages from both LoadGoals and Roster are
        // caught.
        Log.Written += (message, _, _) => said.Add(message);

        var file = BotChronicle.LoadGoals(path, out string source);
        Bot.Roster(file);

        // An unusable file is dropped as a whole: the one without goals asks for maxSol 2, yet 21
        // from the built-in goals ("встроенные") comes back. An unknown kind or job is merely
        // warned of, and the file stays in use.
        Assert.Equal((used ? path : "встроенные", 21), (source, file.maxSol));
        // A fault gives exactly one message, so a second warning about the same file would fail
        // too.
        if (warning == null) Assert.Empty(said);
        else Assert.Contains(warning, Assert.Single(said));
    }

    [Fact]
    public void ItKnowsOnlyWhatHasBeenInView()
    {
        using var party = new Party("--seed=1");
        var (w, eyes) = (party.World, new BotEyes(seeAll: false));
        // The rock farthest from x 0 on either side, so that it is out of view from home.
        var far = w.Rocks.MaxBy(rock => Math.Abs(rock.X));
        party.Frames(2);
        eyes.Look(w, now: 0);
        Assert.False(eyes.Knows(far) || eyes.Explored(far.X));

        float home = w.hero.X;
        // At the rock it comes into view. Back home it is out of view again, and the bot must
        // still remember it.
        foreach (float x in new[] { far.X, home })
        {
            w.hero.X = x;
            party.Seconds(4);
            eyes.Look(w, now: 0);
            Assert.True(eyes.Knows(far) && eyes.Explored(far.X));
        }
    }

    [Fact]
    public void ItLeavesARoomThatItHasStrayedInto()
    {
        using var run = new BotRun("survive", 9);
        var w = run.Party.World;
        var room = w.Hq.Hangar.Guests;
        run.Party.Frames(2);
        Drawn.SecretScenes.Into(w, room, fromDoor: 60);
        // Waits until he is really inside. Otherwise the next wait could be met at once, before he
        // has entered.
        run.Party.Until(() => room.Inside[0], 1);
        run.Party.Until(() => !room.Inside[0], 20);
    }

    [Fact]
    public void OnFootItFindsItsWalkerInTheHangar()
    {
        using var run = new BotRun("survive", 9, "--hangar", "--peace");
        var w = run.Party.World;
        run.Party.Frames(2);
        // Puts the astronaut on foot 60 pixels from the headquarters' x, while his walker stands
        // in its slot in the hangar.
        AstroEscape.ResumeAt(w, w.Hq.Hangar.SlotX(w.hero.Kind), walkerFace: 1, astroX: w.Hq.X + 60, seat: 0, hangar: true);
        run.Party.Until(static () => Secrets.SeatInside(0), 10);
        // Both must be over: he is no longer on foot, and seat 0 has left the room.
        run.Party.Until(static () => !Astronaut.Active && !Secrets.SeatInside(0), 30);
    }

    /// <summary>It would steer a titan that doesn't obey it, and walk off the map; or leaf through the partner's screen.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatItsPartnerSitsInIsNoneOfItsBusiness(bool titan)
    {
        using var run = new BotRun("survive", 9, "--coop", "--peace", "--free", "--walls", "--night");
        var (party, w) = (run.Party, run.Party.World);
        party.Seconds(7);
        if (titan)
        {
            TitanField.Spawn(w, w.HomeX + 900);
            // Seat 1 is the partner's; the bot plays seat 0.
            TitanField.I.SeatPilot(seat: 1);
        }
        else w.Shop.Open(seat: 1);
        // Looks once a second for 35 seconds, so that a walk off and back again is noticed as
        // well.
        for (int i = 0; i < 35; i++)
        {
            party.Seconds(1);
            Assert.InRange(w.hero.X, w.HomeX - 2500, w.HomeX + 2500);
        }
        // The partner must still sit where he sat: the bot has neither thrown him out nor closed
        // his screen.
        Assert.True(titan ? TitanField.SeatIn(1) : w.ScreenSeat == 1);
    }

    [Fact]
    public void ByDayItGetsOutOfATitanWhoseWalkerStandsAside()
    {
        using var run = new BotRun("survive", 9, "--intitan", "--walls");
        (run.Party.World.IsNight, run.Party.World.CycleT) = (false, 1);
        // The bot has to be seated first, or a titan that isn't busy yet would end the second wait
        // at once.
        run.Party.Until(() => TitanField.I.Pilot, 1);
        run.Party.Until(() => !TitanField.Busy, 40);
    }

    [Fact]
    public void ItTakesTheRocketToThePlatform()
    {
        using var run = new BotRun("platform", 1, "--rockethome");
        Assert.Equal("goals_done", run.PlayOut(200).endReason);
    }

    /// <summary>Whoever had the wheel may have boarded the shuttle, and sent the platform to another biome.</summary>
    [Theory]
    [InlineData("--holo",       40)]
    [InlineData("--stationfly", 100)]
    public void ItGoesDownInAShuttleThatItHasNotBoardedItself(string key, float seconds)
    {
        using var run = new BotRun("survive", 9, key);
        // The shuttle must be on its way down within the time given for each start.
        run.Party.Until(() => ShuttleDrop.Active, seconds);
    }

    /// <summary>It can't steer while its hands are checked, and would give up the keyboard, without which it gets no robots.</summary>
    [Fact]
    public void ItKeepsItsKeyboardInARunThatBeginsInTheFactory()
    {
        using var run = new BotRun("survive", 9, "--shop");
        run.Party.Seconds(20);
        // The line that must not appear says that the hands have gone over to a substitute.
        Assert.DoesNotContain(run.Party.Said, line => line.Contains("руки перешли на подмену"));
    }

    [Fact]
    public void ItBlamesNoPlanForTheTimeOfAFlight()
    {
        using var run = new BotRun("survive", 9, "--platform");
        run.Party.Seconds(95);
        // The events come from the bot in the scene, while the run is still going.
        Assert.DoesNotContain(Scenes.First<Bot>().Chronicle.R.events, e => e.kind == "stuck_plan");
    }

    /// <summary>
    /// On the second player's half of the keyboard, or with a pad that is his, it wouldn't steer its hero, and would give up.
    /// </summary>
    [Theory]
    [InlineData("keyboard")]
    [InlineData("gamepad")]
    public void BesideASecondPlayerItKeepsItsOwnControls(string hands)
    {
        using var run = new BotRun("survive", 9, "--coop", "--bot-device=" + hands);
        run.Party.Seconds(2);
        // Two seconds in, the report must name the very device that was asked for.
        Assert.Equal(hands, Scenes.First<Bot>().Chronicle.R.hands);
    }

    /// <param name="hasPad">whether the partner has a pad, or else the right half of the only keyboard</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItPlaysOnBesideItsPartner(bool hasPad)
    {
        // The pad is plugged in before the party starts, so that it is there when the controls are
        // shared out.
        var pad = hasPad ? Devices.AddVirtualGamepad("partner") : null;
        using var window = new WindowParty(["--seed=1", "--bot", "--coop"]);
        var report = Scenes.First<Bot>().Chronicle.R;
        window.Party.Until(() => report.hands != "", 30);
        float own = Seat.First.Hero.X, partners = Seat.Second.Hero.X;
        // The stick stays pushed until another state is set, so the partner walks right throughout
        // the wait.
        pad?.SetState(new(LeftStick: new(1, 0), RightStick: default, LeftTrigger: 0, RightTrigger: 0, Buttons: 0));
        if (!hasPad) Keyboard.Current.SetState(Key.Right);
        // Both have to be true in one frame: the partner has gone 200 pixels to the right, and the
        // bot's hero has moved 50 in either direction.
        window.Party.Until(() => Seat.Second.Hero.X > partners + 200 && Math.Abs(Seat.First.Hero.X - own) > 50, 10);
        // The partner's input must not be taken for a person who wants the bot's wheel.
        Assert.DoesNotContain(report.events, e => e.kind == "takeover");
    }

    [Fact]
    public void ItBlamesNothingForThePauseInWhichAPersonPlayed()
    {
        using var window = new WindowParty(["--seed=1", "--bot"]);
        var (party, hero, keys) = (window.Party, window.World.hero, Devices.AddVirtualKeyboard("watcher"));
        var report = Scenes.First<Bot>().Chronicle.R;
        float full = hero.Energy;
        // A loss of energy shows that the bot has set to work before it is interrupted.
        party.Until(() => hero.Energy < full - 0.1f, 30);

        // A tap of two frames is enough to take the wheel. The bot gets it back after a pause, and
        // that pause is what must not be blamed.
        keys.SetState(Key.W);
        party.Frames(2);
        keys.SetState();
        party.Until(() => report.events.Exists(e => e.kind == "handback"), 10);
        // Leaves a second after the handback in which a wrong complaint could still turn up.
        party.Seconds(1);
        Assert.DoesNotContain(report.events, e => e.kind is "stall" or "stuck_plan");
    }

    [Fact]
    public void AKeyTakesTheWheelAndLettingGoGivesItBack()
    {
        using var window = new WindowParty(["--seed=1", "--bot"]);
        var (party, hero, keys) = (window.Party, window.World.hero, Devices.AddVirtualKeyboard("watcher"));
        var report = Scenes.First<Bot>().Chronicle.R;
        // He must be walking right under the bot, so that a speed below -50 later can come from
        // the A key alone.
        party.Until(() => hero.Vx > 50 && report.hands != "", 30);

        keys.SetState(Key.A);
        party.Seconds(4);
        Assert.True(hero.Vx < -50, "The key that took the wheel doesn't steer.");

        keys.SetState();
        party.Seconds(2.5f);
        // 2.5 seconds after the key is let go the person still has the wheel: the last of the two
        // kinds of event is the takeover.
        Assert.Equal("takeover", report.events.FindLast(e => e.kind is "takeover" or "handback").kind);
        float from = hero.X;
        // Movement in either direction will do, since the bot goes wherever its plan leads.
        party.Until(() => Math.Abs(hero.X - from) > 100, 20);
        Assert.Contains(report.events, e => e.kind == "handback");
    }

    [Theory]
    [InlineData(Key.Escape)]    // the pause menu
    [InlineData(Key.F1)]        // past parties
    [InlineData(Key.Y)]         // the launcher
    public void AWindowThatAPersonOpensIsHis(Key key)
    {
        using var window = new WindowParty(["--seed=1", "--bot"]);
        var (party, keys) = (window.Party, Devices.AddVirtualKeyboard("watcher"));
        var report = Scenes.First<Bot>().Chronicle.R;
        party.Until(() => report.hands != "", 30);

        Press();
        // No key is held in these six seconds. The open window alone has to keep the bot from
        // taking the wheel back.
        party.Seconds(6);
        // The window still takes input, so the bot hasn't closed it either.
        Assert.True(GameInput.MenuTakesInput);
        Assert.Equal("takeover", report.events[^1].kind);

        // The same key shuts the window, and then the bot may go on.
        Press();
        party.Until(() => report.events[^1].kind == "handback", 5);

        // Two frames down and two up, so that the game sees a whole press and the next one counts
        // as new.
        void Press()
        {
            keys.SetState(key);
            party.Frames(2);
            keys.SetState();
            party.Frames(2);
        }
    }

    [Fact]
    public void WhoeverSteersByTheRightStickKeepsTheWheel()
    {
        using var window = new WindowParty(["--seed=1", "--bot"]);
        var (party, pad) = (window.Party, Devices.AddVirtualGamepad("watcher"));
        var report = Scenes.First<Bot>().Chronicle.R;
        party.Until(() => report.hands != "", 30);
        // Held to the left for the whole seven seconds, with the left stick at rest. A bot that
        // watched the left stick alone would think the person gone and hand the wheel back to
        // itself.
        pad.SetState(new(LeftStick: default, RightStick: new(-1, 0), LeftTrigger: 0, RightTrigger: 0, Buttons: 0));
        party.Seconds(7);
        Assert.DoesNotContain(report.events, e => e.kind == "handback");
    }
}
