using System.IO.Compression;
using System.Net;
using System.Reflection;
using Tarnwel;
using Tarnwel.NetSoak;
using static Game.Tests.Net.Wire;
using static Tarnwel.Lockstep;
using K = Tarnwel.Engine.Key;

namespace Game.Tests.Net;

/// <summary>
/// One side of a game for two, whose other side the test plays message by message; <see cref="Wire"/> says what the messages'
/// letters mean. A message of input has the letter I, the seat, the world's number, the last tick that was heard, the first tick
/// that the message tells, how many it tells, and six bytes for each: the fields of <see cref="GameInput.InputTick"/>. A command
/// is a bit: 1 stands for left, 2 for right, 4 for up, 8 for down, 16 for the action.
/// </summary>
public class LockstepTests
{
    /// <summary>Keys that open the menu, go to its last row, and press that.</summary>
    static readonly K[] ENDS_THE_GAME = [K.Escape, K.Down, K.Down, K.Down, K.Down, K.Down, K.Enter];

    [Fact]
    public void StrayAndEmptyDatagramsDoNotLockTheGuestOutAndStrangersAreNotHeardOnceHeIsIn()
    {
        using var wire = new Wire(hosts: true);
        using var stranger = Relay.Open();
        foreach (string stray in new[] { "", "x", "HTTP/1.1 200 OK", "" }) stranger.SendTo(Bytes(stray), wire.Game);
        wire.Say('H', App.Version);
        Assert.Equal(Phase.Sending, Stage);

        stranger.SendTo(Bytes('K', 1, 0, (byte)1), wire.Game);
        wire.Party.Frames();
        Assert.Equal(Phase.Sending, Stage);
    }

    [Theory]
    [InlineData("--net-host=BUSY", true)]
    [InlineData("--net-host=70000", true)]
    [InlineData("--net-join=::1:5000", true)]
    [InlineData("--net-host=", true)]
    [InlineData("--net-host", true)]
    [InlineData("--net-jion=127.0.0.1:5000", true)]
    [InlineData("--net-join=127.0.0.1", true)]
    [InlineData("--net-join=127.0.0.1:x", true)]
    [InlineData("--net-steam", false)]
    public void WithoutALinkTheGamePlaysAlone(string key, bool told)
    {
        using var taken = Relay.Open();
        using var party = new Party("--seed=5", key.Replace("BUSY", $"{((IPEndPoint)taken.LocalEndPoint!).Port}"));
        party.Frames(3);
        Assert.Equal((false, 3, false, 0), (On, Dice.Tick, RealClock.Locked, Time.ForcedDelta));
        Assert.Equal(told, party.TakeErrors().Exists(static e => e.EndsWith("играем одни")));
        Assert.Equal(told || key == "--net-steam", NetSign.Showing == NetSign.Mode.Broken);
    }

    [Theory]
    [InlineData("--net-host=7777", true)]
    [InlineData("--net-join=localhost:7777", true)]
    [InlineData("--net-join localhost:7777", true)]
    [InlineData("--net-host", true)]
    [InlineData("--net-join=localhost:7777 --night", false)]
    [InlineData("--net-break=60", false)]
    public void WhoeverOnlySaysWithWhomHePlaysIsAPlayer(string keys, bool player)
    {
        Scenes.Define(0, static () => { });
        App.Begin(["-batchmode", .. keys.Split(' ')]);
        Assert.Equal((!player, !player), (ReleaseMode.HasKeys(), SaveGame.DebugRun));
        App.End();
    }

    static readonly Dictionary<string, (Action Begin, Action End)> BAD_MOMENTS = new()
    {
        ["the party is lost"] = (static () => World.I.GameOver = true, static () => World.I.GameOver = false),
        ["a flight leaves"]   = (static () => World.Departing = true, static () => World.Departing = false),
        ["a world begins"]    = (static () => Begin(2), static () => { }),
        ["a rocket flies up"] = (RocketFlight.Launch, static () => Until(static () => !RocketFlight.InFlight)),
    };

    static void Until(Func<bool> when)
    {
        while (!when()) App.Frame();
    }

    static void Begin(int frames)
    {
        Scenes.Reload();
        for (int i = 0; i < frames; i++) App.Frame();
    }

    public static TheoryData<string> BadMoments => [.. BAD_MOMENTS.Keys];

    /// <summary>The host's replies tell the guest to wait: otherwise he would give up after a while.</summary>
    [Theory]
    [MemberData(nameof(BadMoments))]
    public void WhoeverGreetsAtABadMomentIsLetInAfterIt(string moment)
    {
        using var wire = new Wire(hosts: true);
        BAD_MOMENTS[moment].Begin();
        wire.Say('H', App.Version);
        Assert.Equal((Phase.Solo, BUSY), (Stage, wire.Take('P').Single()[9]));
        BAD_MOMENTS[moment].End();
        wire.Party.Frames(5);
        wire.GoOn();
        Assert.Equal(Phase.Sending, Stage);
    }

    [Fact]
    public void AGuestWhoGaveUpWaitingLeavesTheSeatToAnother()
    {
        using var wire = new Wire(hosts: true);
        using var other = Relay.Open();
        World.I.GameOver = true;
        wire.Say('H', App.Version);
        wire.Now += 60;
        wire.Party.Frames(2);
        World.I.GameOver = false;
        other.SendTo(Bytes('H', App.Version), wire.Game);
        wire.Party.Frames();
        Assert.Equal(Phase.Sending, Stage);
    }

    /// <summary>Whoever greets while the veil falls over the old party is let into the next one.</summary>
    [Fact]
    public void AHostWhoGoesOnToAnotherSlotIsStillOpenToHisFriend()
    {
        Directory.CreateDirectory(SaveGame.SlotDir(2));
        File.WriteAllText(Path.Combine(SaveGame.SlotDir(2), "old.json"), """{"version":5,"world":{"day":12}}""");
        SaveGame.SetContinue(2, "old");
        int port = Relay.FreePort();
        using var friend = Relay.Open();
        using var desk = new Ui.MenuDesk($"--net-host={port}", "--save=" + Path.Combine(Folders.Persistent, "own.json"));
        desk.Open();
        // The second slot on the page of saves.
        desk.Press(K.Down, K.Enter, K.Right, K.Enter, K.Enter);
        Assert.True(ReleaseMenu.ChangesParty);
        var left = World.I;
        desk.Party.Until(() =>
        {
            friend.SendTo(Bytes('H', App.Version), new IPEndPoint(IPAddress.Loopback, port));
            return Stage == Phase.Sending;
        }, 30);
        Assert.NotSame(left, World.I);
    }

    /// <summary>Sending the newcomer the party would stop the very world that has to go on for the game to end.</summary>
    [Fact]
    public void WhoeverGreetsWhileTheHostLeavesDoesNotKeepTheGameFromEnding()
    {
        using var wire = new Wire(hosts: true, default, "--save=" + Path.Combine(Folders.Persistent, "host.json"));
        foreach (var key in ENDS_THE_GAME)
        {
            wire.Keyboard.SetState(key);
            wire.Party.Frames();
            wire.Keyboard.SetState();
            wire.Party.Frames(6);
        }
        for (int i = 0; i < 600 && !App.Ending; i++) wire.Say('H', App.Version);
        Assert.True(App.Ending);
    }

    [Fact]
    public void AMenuGetsThePressesOfAWaitInTheirOrder()
    {
        using var wire = new Wire(hosts: false, Phase.Running);
        void Press(K key, Action frame)
        {
            wire.Keyboard.SetState(key);
            frame();
            wire.Keyboard.SetState();
            frame();
        }
        void Play() => wire.Play(1);
        wire.Play(DELAY);
        Press(K.Escape, Play);
        // The menu opens on the row that was chosen last, whichever test did that.
        for (int i = 0; i < 10; i++) Press(K.Up, Play);
        wire.Party.Frames(DELAY + 1);

        foreach (var key in new[] { K.Down, K.Down, K.Down, K.Enter }) Press(key, () => wire.Party.Frames());
        Assert.Equal((true, true), (ReleaseMenu.IsOpen, Stalls >= 8));
        Assert.True(Ui.MenuDesk.Part("main").ActiveInTree);
        wire.Say('I', (byte)0, 1, Dice.Tick, Dice.Tick + 1, (byte)DELAY, new byte[6 * DELAY]);
        wire.Play(12);
        Assert.True(Ui.MenuDesk.Part("settings").ActiveInTree);
    }

    /// <summary>The host has fallen, and only his guest could help him up. If the disk refuses the save, both stay.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHostWhoEndsTheGameFindsHisPartyAgain(bool refused)
    {
        string file = Path.Combine(Folders.Persistent, "host.json");
        using var wire = new Wire(hosts: true, Phase.Running, "--peace", "--save=" + file);
        wire.Play(DELAY);
        var hero = World.I.hero;
        (World.I.SpareBodies, hero.X) = (0, World.I.HomeX + 700);
        hero.DebugHit();
        for (int i = 0; i < 600 && hero.Status != Protagonist.Life.Crawling; i++) wire.Play(1);
        wire.Play(30);
        hero.DebugHit();
        wire.Play(2);
        Assert.True(hero.Lying && Seat.Two);

        if (refused) Directory.CreateDirectory(file + ".tmp");
        foreach (var key in ENDS_THE_GAME)
        {
            wire.Keyboard.SetState(key);
            wire.Play(1);
            wire.Keyboard.SetState();
            wire.Play(DELAY + 2);
        }
        Assert.Equal((false, refused, refused), (World.I.GameOver, On, World.I.SaveFailed));
        if (!refused) Assert.True(SaveGame.ReadFile(file).hero.down);
    }

    /// <summary>
    /// The shared world comes from a temporary file. If only that had the party, a host who closes the window would lose it.
    /// </summary>
    [Fact]
    public void AHostsPartyIsSavedBeforeItIsShared()
    {
        string file = Path.Combine(Folders.Persistent, "host.json");
        using var wire = new Wire(hosts: true, default, "--save=" + file);
        World.I.hero.X += 300;
        float at = World.I.hero.X;
        Assert.False(File.Exists(file));
        wire.GoOn();
        Assert.Equal(at, SaveGame.ReadFile(file).hero.x, 0.1f);
    }

    /// <summary>The friend begins on the platform, too, as a second player at the host's own machine does.</summary>
    [Fact]
    public void AFriendOfAHostInOrbitComesInUpThere()
    {
        using var wire = new Wire(hosts: true, Phase.Running, "--peace", "--holo");
        wire.Play(60);
        Assert.Equal((true, true), (PlatformVisit.SeatOn(0), PlatformVisit.SeatOn(1)));
    }

    /// <summary>Two who begin a party together both see its opening scene, in which a pod falls to the base.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendFallsAlongInThePodWithWhichAPartyBegins(bool afterALostOne)
    {
        using var wire = new Wire(hosts: true, afterALostOne ? Phase.Running : default, "--intro");
        if (afterALostOne) Scenes.Reload();
        wire.Party.Frames(60);
        while (Stage != Phase.Running)
            if (Stage == Phase.Reloading) wire.Frame();
            else wire.GoOn();
        wire.Play(60);
        Assert.Equal((true, true), (ShuttleDrop.I.Carries, World.I.IntroWall));
    }

    /// <summary>The party was last saved with the friend in the titan, in the biome that its host leaves now.</summary>
    [Fact]
    public void AFriendWhoIsStillExpectedComesOutOfTheBaseToWhichHisHostHasFlown()
    {
        using var wire = new Wire(hosts: true, keys: "--peace");
        World.I.ResumeSecond(new() { seated = true, titan = true, hero = new() { x = World.I.HomeX + 2000, energy = 3 } });
        var next = new SaveData();
        World.Carry(World.I.Capture(), next);
        var friend = next.secondSeat;
        Assert.Equal((Phase.Solo, false, false, 3), (Stage, friend.seated, friend.titan, friend.baseGrams));
    }

    /// <summary>The photo that covers the flight, which only a window has, also remembers who flew.</summary>
    [Fact]
    public void AGuestWhoLeavesOnAFlightLeavesNoEmptySeatInTheNextWorld()
    {
        using var wire = new Wire(hosts: true, Phase.Running, inWindow: true, "--peace", "--holo");
        wire.Play(60);
        var world = World.I;
        (world.biomeReload, Seat.Second.Hero.Energy) = (true, 3);
        Assert.True(world.Depart(PlatformVisit.Current.Bay, OrbitalPlatform.Shared, towerGone: false));
        while (World.I == world) wire.Play(1);
        wire.Send(Bytes('Q', 1));
        while (On || FlightCover.Active) wire.Frame();
        Assert.Equal((false, true, 3), (Seat.Two, PlatformVisit.SeatOn(0), World.I.CaptureSecond().baseGrams));
    }

    [Fact]
    public void WhatAPlayerSetsForHimselfStartsNoTransferAndOutlivesTheNextWorld()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        (GameConfig.I.game.fpsOn, GameConfig.I.music.volume, GameConfig.I.game.viewScale) = (1, 0.25f, 0.8f);
        (GameConfig.I.music.menuPause, GameConfig.I.game.cursorHide, GameConfig.I.game.traceOn) = (1, 0, 0);
        wire.Play(2 * HASH_EVERY);
        Assert.True(Running);
        Seat.First.Glass = 3;
        WorldReload();
        Scenes.Reload();
        wire.Party.Frames(2);
        Assert.Equal((1, 0.25f, 0.8f), (GameConfig.I.game.fpsOn, GameConfig.I.music.volume, GameConfig.I.game.viewScale));
        Assert.Equal((1, 3), (GameConfig.I.music.menuPause, Seat.First.Glass));
    }

    /// <summary>
    /// What a host edits reaches his guest by a new world, in the middle of the host's work. The new world lowers this setting: a
    /// walker can't begin with more energy than it holds.
    /// </summary>
    [Fact]
    public void AnEditOfTheHostLeadsToOneNewWorldInWhichHisSettingsWindowIsStillOpen()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        World.I.Menu.Open();
        GameConfig.I.beam.startEnergy = 2 * GameConfig.I.beam.maxEnergy;
        while (Running) wire.Play(1);
        while (!Running)
            if (Stage == Phase.Reloading) wire.Frame();
            else wire.GoOn();
        wire.Play(2 * HASH_EVERY);
        Assert.Equal((true, true), (Running, World.I.SettingsOpen));
    }

    [Fact]
    public void AnEffectThatDecidesPlayIsTheSameOnBothMachines()
    {
        using var wire = new Wire(hosts: true);
        float inCode = Spit.SPLASH;
        Spit.SPLASH *= 3;
        while (!Running) wire.GoOn();
        Assert.Equal(inCode, Spit.SPLASH);
    }

    /// <summary>The guest has a cheat's launch key, and has put the developers' tools away, which switches cheats off.</summary>
    [Fact]
    public void OnlyTheHostsCheatsHoldInASharedWorld()
    {
        using var wire = new Wire(hosts: false, default, "--free");
        const byte PEACE = 4;
        byte[] party = (OwnParty with { Cheats = PEACE }).Pack();
        GameConfig.I.game.releaseOn = 1;
        ReleaseMode.Sync();
        wire.SendParty(party, 1);
        wire.GoOn();
        wire.Play(5);
        Assert.Equal(PEACE, SharedParty.CheatsNow);
    }

    /// <summary>
    /// Keys decide what happens in a world, so both machines need the same. A key that gives the host's machine a job and ends its
    /// run is none of the guest's business.
    /// </summary>
    [Fact]
    public void AGuestsWorldGoesByHisHostsLaunchKeysUntilHeIsHomeAgain()
    {
        using var wire = new Wire(hosts: false, default, "--crew");
        var save = Json.Read<SaveData>(World.I.NetSave());
        save.world.launchKeys = ["--survivors", "--walker=spider", "--fitcheck"];
        wire.SendParty((OwnParty with { Save = Json.Write(save) }).Pack(), id: 1);
        wire.GoOn();
        wire.Play(10);
        Assert.False(App.Ending);
        Assert.Equal((false, true, "spider"), (World.I.crewDemo, Survivors.Force, WalkerKind.Start.Id));
        Assert.Equal(["--survivors", "--walker=spider"], World.I.Capture().world.launchKeys);

        Stop();
        wire.Party.Frames(2);
        Assert.Equal((true, false), (World.I.crewDemo, Survivors.Force));
    }

    /// <summary>The key doesn't take effect after the guest has left, either: it would stop or hurry the host's world.</summary>
    [Theory]
    [InlineData(K.End)]
    [InlineData(K.Home)]
    [InlineData(K.X)]
    [InlineData(K.Enter)]
    [InlineData(K.Digit6)]
    public void ADevelopersKeyCannotChangeOneOfTwoWorlds(K key)
    {
        // Without a pad, Enter would be the action of a player who has half of the keyboard.
        Devices.AddVirtualGamepad("Pad");
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Play(10);
        float x = World.I.hero.X;
        wire.Keyboard.SetState(key);
        wire.Play(30);
        Assert.Equal((x, true, false), (World.I.hero.X, World.I.hero.IsWhole, Astronaut.Active));
        wire.Keyboard.SetState();
        wire.Say('Q', 1);
        wire.Frame();
        Assert.Equal((false, 1), (On, Time.Scale));
    }

    [Fact]
    public void TheHostSendsItsPartyAndACallFromTheNewWorldCountsAsTheLastConfirmation()
    {
        using var wire = new Wire(hosts: true);
        Cheats.Peace = true;
        wire.GoOn();
        var chunks = new SortedList<int, byte[]>();
        // A piece has its letter, the world's number, the number of pieces, its own number, its length, and then its bytes.
        for (int count = 1; chunks.Count < count; wire.Say('K', 1, chunks.Count, (byte)0))
            foreach (byte[] m in wire.Take('B'))
            {
                Assert.Equal((1, m.Length - 15), (BitConverter.ToInt32(m, 1), BitConverter.ToUInt16(m, 13)));
                (count, chunks[BitConverter.ToInt32(m, 9)]) = (BitConverter.ToInt32(m, 5), m[15..]);
            }
        Assert.True(SharedParty.TryUnpack([.. chunks.Values.SelectMany(static c => c)], out var party, out _));
        const byte PEACE = 4;
        Assert.Equal((PEACE, File.ReadAllText(Path.Combine(Folders.Cache, "net_party.json"))), (party.Cheats, party.Save));

        wire.Say('R', 1, SEED, -1f);
        Assert.Equal((Phase.Ready, 1, true), (Stage, Epoch, Seat.Two));
    }

    [Fact]
    public void InputCrossesFourTicksAheadAndAPressDuringAStallIsNotLost()
    {
        using var wire = new Wire(hosts: false, Phase.Running);
        var keyboard = wire.Keyboard;
        keyboard.SetState(K.D);
        wire.Party.Frames();
        Assert.Equal(Bytes('I', (byte)1, 1, 4, 5, (byte)1, new byte[] { 2, 2, 2, 127, 0, 0 }), wire.Take('I').Single());

        keyboard.SetState();
        wire.Party.Frames(DELAY + 1);
        keyboard.SetState(K.Space);
        wire.Party.Frames();
        keyboard.SetState();
        wire.Party.Frames();
        Assert.Equal((DELAY, 4), (Dice.Tick, Stalls));

        // A message that promises three ticks and holds one and a half.
        wire.Say('I', (byte)0, 1, 8, 5, (byte)3, new byte[] { 1, 0, 0, 129, 0, 0, 9, 9, 9 });
        Assert.Equal(Bytes('I', (byte)1, 1, 5, 9, (byte)1, new byte[] { 0, 16, 16, 0, 0, 0 }), wire.Take('I')[^1]);
        Assert.Equal((-1, 1), (GameInput.First.Axis(), GameInput.Second.Axis()));
    }

    [Fact]
    public void KeysThatArePressedInTheWindowOfPastPartiesMoveNoWalker()
    {
        using var wire = new Wire(hosts: false, Phase.Running);
        StatsWindow.Open(menu: null);
        wire.Keyboard.SetState(K.D, K.Space);
        wire.Party.Frames();
        Assert.True(StatsWindow.IsOpen);
        Assert.Equal(Bytes('I', (byte)1, 1, 4, 5, (byte)1, new byte[6]), wire.Take('I').Single());
    }

    /// <summary>Short waits are so common that the world's sounds go on for a moment.</summary>
    [Fact]
    public void AWorldThatWaitsForAPartnerFallsSilent()
    {
        using var wire = new Wire(hosts: true, Phase.Running, "--peace");
        Sfx.TryOn("hum", new AudioClip("hum", new float[Tarnwel.Engine.Audio.Rate], channels: 1, Tarnwel.Engine.Audio.Rate));
        bool Hums() => Tarnwel.Engine.Audio.Sounding.Any(static source => source.Clip.Name == "hum");
        void Play(int ticks)
        {
            for (int i = 0; i < ticks; i++)
            {
                Sfx.Hold(World.I, "hum", World.I.hero.X);
                wire.Play(1);
            }
        }
        Play(90);
        wire.Party.Frames(DELAY + 6);
        Assert.True(Hums());
        wire.Party.Frames(20);
        Assert.False(Hums());
        wire.Say('I', (byte)RemoteSeat, Epoch, Dice.Tick, Dice.Tick + 1, (byte)DELAY, new byte[6 * DELAY]);
        Play(2);
        Assert.True(Hums());
    }

    [Fact]
    public void CallsAreAnsweredUntilTheFirstInputAndAnAcknowledgementFromTheFutureIsIgnored()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Take('R');
        wire.Say('R', 1, SEED);
        Assert.Single(wire.Take('R'));

        wire.Say('I', (byte)1, 1, 5000, 5, (byte)0);
        Assert.Equal(5, FirstTick());
        wire.Say('I', (byte)1, 1, 5, 5, (byte)0);
        Assert.Equal(6, FirstTick());
        wire.Say('R', 1, SEED);
        Assert.Empty(wire.Take('R'));

        // The first of the game's own ticks that its newest message holds.
        int FirstTick() => BitConverter.ToInt32(wire.Take('I')[^1], 10);
    }

    /// <summary>Last byte of a ping, in place of the player's colour, while the other side has to wait for the sender.</summary>
    const byte BUSY = 255;

    /// <summary>The other machine may be much faster, and would give up on one that says nothing.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMachineThatBuildsItsWorldIsHeard(bool hostAlone)
    {
        using var wire = new Wire(hosts: true, hostAlone ? Phase.Running : Phase.Sending);
        wire.Take('P');
        Clock = () => wire.Now += 0.2;
        if (hostAlone)
        {
            // The party was lost, and the host begins another.
            Scenes.Reload();
            wire.Party.Frames();
        }
        else wire.GoOn();
        Assert.InRange(wire.Take('P').Count(static ping => ping[9] == BUSY), 4, 100);
    }

    /// <summary>A host is busy while he flies up to the platform. The guest's own world stands still meanwhile.</summary>
    [Fact]
    public void AGuestWhoHasToWaitForABusyHostSeesItAndDoesNotGiveUp()
    {
        using var wire = new Wire(hosts: false);
        for (int i = 0; i < 60; i++)
        {
            wire.Now++;
            wire.Say('P', Epoch, 0f, BUSY);
        }
        Assert.Equal((Phase.Knock, true), (Stage, NetSign.Waiting));

        // The host may have paused there. No menu opens in a world that stands still.
        wire.Keyboard.SetState(K.Escape);
        wire.Frame();
        int tick = Dice.Tick;
        wire.Party.Frames(10);
        Assert.Equal((false, false, tick + 10), (On, NetSign.Waiting, Dice.Tick));
    }

    /// <summary>Two friends have started together, and the guest's world was there long before.</summary>
    [Fact]
    public void AHostWhoBuildsHisFirstWorldIsHeard()
    {
        using var friend = Relay.Open();
        int port = Relay.FreePort();
        double now = 0;
        Clock = () =>
        {
            friend.SendTo(Bytes('H', App.Version), new IPEndPoint(IPAddress.Loopback, port));
            return now += 0.2;
        };
        using var party = new Party("--seed=5", $"--net-host={port}");
        byte[] ping = new byte[2000];
        Assert.True(friend.Poll(0, System.Net.Sockets.SelectMode.SelectRead));
        Assert.Equal(10, friend.Receive(ping));
        Assert.Equal(((byte)'P', BUSY), (ping[0], ping[9]));
    }

    /// <summary>An old machine may take a minute to build the world.</summary>
    [Fact]
    public void AFriendWithASlowMachineIsWaitedForAsLongAsItBuilds()
    {
        using var wire = new Wire(hosts: true, Phase.Ready);
        for (int i = 0; i < 60; i++)
        {
            wire.Now++;
            wire.Say('P', Epoch, 0f, BUSY);
        }
        // The host's own loading screen stands still meanwhile, and looks as if it hung.
        Assert.True(NetSign.Waiting);
        wire.GoOn();
        Assert.Equal((true, NetSign.Mode.Joined), (Running, NetSign.Showing));
    }

    /// <summary>His host may keep him waiting for as long as he likes.</summary>
    [Fact]
    public void AGuestWhoWaitsToBeLetInCanSwitchFullScreen()
    {
        using var wire = new Wire(hosts: false);
        GameConfig.I.game.screenMode = 0;
        wire.Keyboard.SetState(K.F);
        wire.Party.Frames();
        Assert.Equal((Phase.Knock, 1), (Stage, GameConfig.I.game.screenMode));
    }

    /// <summary>
    /// Until a silent side counts as lost, the world or its loading screen stands still: while the host sends his party, while he
    /// waits for the guest's world, and while a guest receives the party again.
    /// </summary>
    [Theory]
    [InlineData(true, Phase.Sending)]
    [InlineData(true, Phase.Ready)]
    [InlineData(false, Phase.Knock)]
    public void WhoeverWaitsForASilentFriendSeesTheSignOfWaiting(bool hosts, Phase waitsIn)
    {
        using var wire = new Wire(hosts, hosts ? waitsIn : Phase.Running);
        if (!hosts) wire.Say('B', Epoch + 1, 2, 0, (ushort)1, new byte[1]);
        Assert.Equal((waitsIn, false), (Stage, NetSign.Waiting));
        wire.Now += 2;
        wire.Party.Frames();
        Assert.Equal((waitsIn, true), (Stage, NetSign.Waiting));
    }

    [Fact]
    public void AfterAFlightTheLastInputIsRepeatedForWhoeverHasNotGotThere()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Play(20);
        byte[] last = wire.Take('I')[^1];
        WorldReload();
        Scenes.Reload();
        wire.Now += 1;
        wire.Party.Frames(2);
        Assert.Equal((Phase.Ready, 1), (Stage, Epoch));
        Assert.Equal(last, wire.Take('I').Single());
    }

    [Fact]
    public void WhatTheOtherSideSaidBeforeAFlightIsNotTakenForInputOfTheNextWorld()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Play(4);
        WorldReload();
        Scenes.Reload();
        // The world's number after one flight, which the upper 16 bits count.
        const int NEXT = 1 | 1 << 16;
        var (right, left) = (new byte[] { 0, 0, 0, 127, 0, 0 }, new byte[] { 0, 0, 0, 129, 0, 0 });
        foreach (int world in new[] { 1, NEXT })
        {
            wire.Say('I', (byte)1, world, DELAY, DELAY + 1, (byte)1, world == NEXT ? left : right);
            wire.Say('R', world, SEED, -1f);
            Assert.Equal(world == NEXT ? Phase.Running : Phase.Ready, Stage);
        }
        wire.Party.Frames(DELAY + 2);
        Assert.Equal((DELAY + 1, -1), (Dice.Tick, GameInput.Second.Axis()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnotherVersionIsRefused(bool hosts)
    {
        using var wire = new Wire(hosts);
        wire.Say(hosts ? 'H' : 'V', "9.9");
        Assert.Equal(NetSign.Mode.Mismatch, NetSign.Showing);
        if (hosts)
        {
            wire.Say('H', App.Version);
            Assert.Equal([Bytes('V', App.Version), Bytes('V', App.Version)], wire.Take('V'));
            wire.Now += 1.5;
        }
        wire.Party.Frames(3);
        Assert.False(On);
        Assert.True(Dice.Tick >= 2);
    }

    [Fact]
    public void WhenTheGuestLeavesTheHostPlaysOnAndItsNextWorldWaitsForNobody()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Play(10);
        // A goodbye from an earlier world doesn't count.
        wire.Say('Q', 0);
        Assert.True(Running);
        const int HARD = 2;
        ReleaseMode.Difficulty = HARD;
        wire.Say('Q', 1);
        int tick = Dice.Tick;
        wire.Party.Frames(10);
        Assert.Equal((false, false, tick + 10, false), (On, Seat.Two, Dice.Tick, GameConfig.Adopted));
        Assert.Equal((HARD, NetSign.Mode.Gone), (ReleaseMode.Difficulty, NetSign.Showing));

        Scenes.Reload();
        wire.Party.Frames(2);
        Assert.False(On);
    }

    /// <summary>While two play, the game goes on without the focus. Once the host is alone, nobody would defend him.</summary>
    [Fact]
    public void TheGameWaitsForAHostWhoIsInAnotherWindowWhenHisGuestLeaves()
    {
        using var wire = new Wire(hosts: true, until: default, inWindow: true, "--peace");
        ReleaseMode.Toggle();
        while (Stage != Phase.Running)
            if (Stage == Phase.Reloading) wire.Frame();
            else wire.GoOn();
        while (!World.I.Shown) wire.Play(1);
        typeof(App).GetMethod("SetFocus", BindingFlags.NonPublic | BindingFlags.Static).Invoke(null, [false]);
        wire.Play(10);
        Assert.False(ReleaseMenu.IsOpen);
        wire.Say('Q', 1);
        Assert.True(ReleaseMenu.IsOpen);
    }

    /// <summary>
    /// Only the guest could repair the host's wreck, so the party ends when one of them leaves. If the line breaks, the guest's
    /// grams pay for the repair. So they do if the guest's machine can't take the party again, although he says goodbye then.
    /// </summary>
    [Theory]
    [InlineData("the guest leaves")]
    [InlineData("the host ends it")]
    [InlineData("the line breaks")]
    [InlineData("the guest can't take the party again")]
    public void AHostWhoLiesWreckedKeepsHisPartyOnlyIfTheLineBreaks(string parting)
    {
        bool breaks = parting == "the line breaks", fails = parting.EndsWith("again");
        // Without a window a broken line ends the program.
        using var wire = new Wire(hosts: true, Phase.Running, inWindow: breaks);
        var hero = World.I.hero;
        (World.I.SpareBodies, hero.X, Seat.Second.Hero.Energy) = (0, World.I.HomeX + 700, 5);
        hero.DebugHit();
        for (int i = 0; i < 600 && hero.Status != Protagonist.Life.Crawling; i++) wire.Play(1);
        wire.Play(30);
        hero.DebugHit();
        wire.Play(60);
        Assert.True(hero.Lying);
        if (fails)
        {
            GameConfig.I.world.dayLength += 7;
            while (Stage == Phase.Running) wire.Play(1);
            Assert.Equal(Phase.Sending, Stage);
        }

        if (fails || parting == "the guest leaves") wire.Say('Q', 1);
        else if (!breaks) Stop();
        else
        {
            wire.Now += 60;
            // The guest's input of some more ticks has come before.
            for (int i = 0; i < 2 * DELAY && On; i++) wire.Frame();
            Assert.Contains("связь пропала", wire.Party.TakeErrors().Single());
        }
        Assert.Equal((false, !breaks && !fails), (On, World.I.GameOver));
        if (World.I.GameOver) return;
        wire.Party.Seconds(8);
        Assert.Equal((false, false, Protagonist.Life.Crawling), (World.I.GameOver, hero.Lying, hero.Status));
        Assert.Equal(5 - HeroWreckMast.Price, World.I.CaptureSecond().baseGrams);
    }

    /// <summary>
    /// No spare body is left, so the host comes again only because his partner was still up when he was killed.
    /// </summary>
    [Fact]
    public void AHostWhoIsKilledOnFootComesAgainAlthoughHisGuestLeavesMeanwhile()
    {
        using var wire = new Wire(hosts: true, Phase.Running, "--peace");
        World.I.SpareBodies = 0;
        AstroEscape.ExitWalker(World.I);
        for (int i = 0; i < 600 && !Astronaut.Out; i++) wire.Play(1);
        Assert.True(Astronaut.I.HitByEnemy(grams: 1));
        wire.Play(30);
        wire.Say('Q', 1);
        wire.Party.Until(static () => ShuttleDrop.Active, 10);
        wire.Party.Until(static () => Astronaut.Out, 60);
        Assert.Equal((false, false, false), (Seat.Two, World.I.GameOver, World.TimeHeld));
    }

    /// <summary>
    /// Worlds that part by themselves soon after a repair end the game for two. A developer's changes mustn't count as that.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatTheHostChangesInTheMiddleOfPlayIsSentBeforeTheWorldsPart(bool wallOfARoom)
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        wire.Play(10);
        if (wallOfARoom) (SecretStops.Of("hangar").hasLeft, SecretStops.Of("hangar").left) = (true, 7);
        else GameConfig.I.world.dayLength += 7;
        while (Stage == Phase.Running && Dice.Tick < 2 * HASH_EVERY) wire.Play(1);
        Assert.Equal(Phase.Sending, Stage);
    }

    [Fact]
    public void AGuestWhoLeavesEvenInTheMiddleOfAResyncGetsItsOwnWorldCheatsAndSettingsBack()
    {
        using var wire = new Wire(hosts: false);
        float ownDay = World.DayLength;
        GameConfig.I.world.dayLength += 7;
        const byte FREE_BUILDS = 2;
        wire.SendParty((OwnParty with { Cheats = FREE_BUILDS }).Pack(), id: 3);
        wire.GoOn();
        Assert.Equal((3, true, ownDay + 7), (Epoch, Cheats.FreeBuilds, World.DayLength));

        wire.Say('B', 4, 2, 0, (ushort)1, (byte)0);
        Assert.Equal(Phase.Knock, Stage);
        Stop();
        // The goodbye is sent three times, since nobody confirms it.
        Assert.Equal(3, wire.Take('Q').Count);
        wire.Party.Frames(2);
        Assert.Equal((false, 0, false, ownDay, false), (On, Epoch, Cheats.FreeBuilds, World.DayLength, Seat.Two));
    }

    /// <summary>The farewell names the world in which the guest is: his own, or the host's if he has got the whole party.</summary>
    [Fact]
    public void AHostWhoLeavesWhileHeSendsHisPartySaysGoodbyeToAGuestInEitherWorld()
    {
        using var wire = new Wire(hosts: true, Phase.Sending);
        Stop();
        Assert.Equal([0, 1], wire.Take('Q').Select(static m => BitConverter.ToInt32(m, 1)).Distinct());
    }

    [Fact]
    public void AHostWithANewPartySharesIt()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        Scenes.Reload();
        wire.Play(2);
        Assert.Equal(2, BitConverter.ToInt32(wire.Take('B')[^1], 1));
    }

    /// <summary>The host presses a key after a lost party, and his screen darkens for a second. The guest's doesn't.</summary>
    [Fact]
    public void AWorldGoesOnForTheGuestWhileItsHostLeavesItForTheNext()
    {
        using var wire = new Wire(hosts: true, Phase.Running, "--peace");
        wire.Play(DELAY);
        World.I.CoreStolen();
        for (int i = 0; i < 1000 && !World.I.hud.RestartArmed; i++) wire.Play(1);
        wire.Keyboard.SetState(K.Space);
        wire.Play(DELAY);
        Assert.True(World.I.LoadVisible);
        int tick = Dice.Tick;
        wire.Play(30);
        Assert.Equal(tick + 30, Dice.Tick);
        for (int i = 0; i < 100 && Stage == Phase.Running; i++) wire.Play(1);
        Assert.Equal(Phase.Sending, Stage);
    }

    static byte[] Zipped(params object[] fields)
    {
        var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal)) zip.Write(Bytes(fields));
        return packed.ToArray();
    }

    static readonly Dictionary<string, Func<byte[]>> BAD_PARTIES = new()
    {
        ["no gzip"]          = static () => Bytes("just some words"),
        ["cut short"]        = static () => OwnParty.Pack()[..^3000],
        ["a bomb"]           = static () =>
            (OwnParty with { Save = OwnParty.Save + new string(' ', SharedParty.UNPACKED_MAX) }).Pack(),
        ["a length too big"] = static () => Zipped((byte)0, int.MaxValue, "{}"),
        ["a length below 0"] = static () => Zipped((byte)0, -1, "{}"),
        ["no configuration"] = static () => (OwnParty with { Config = "" }).Pack(),
        ["endless brackets"] = static () => (OwnParty with { Save = "{\"x\":" + new string('[', 1_000_000) }).Pack(),
        ["an old save"]      = static () => (OwnParty with { Save = "{\"version\":4}" }).Pack(),
    };

    public static TheoryData<string> BadParties => [.. BAD_PARTIES.Keys];

    [Theory]
    [MemberData(nameof(BadParties))]
    public void APartyThatMakesNoSenseIsRefusedAndTheGuestPlaysItsOwn(string fault)
    {
        using var wire = new Wire(hosts: false);
        var own = World.I;
        wire.SendParty(BAD_PARTIES[fault](), 1);
        Assert.StartsWith("Сеть: запись хозяина не принята", wire.Party.TakeErrors().Single());
        Assert.Equal((false, false, own, 1), (On, GameConfig.Adopted, World.I, Dice.Tick));
    }

    [Fact]
    public void UnsoundNumbersInTheHostsPartyNeverReachTheGuestsWorld()
    {
        using var wire = new Wire(hosts: false);
        var save = Json.Read<SaveData>(World.I.NetSave());
        (save.hero.x, save.world.cycleT, GameConfig.I.world.dayLength) = (float.PositiveInfinity, 1e30f, float.NaN);
        wire.SendParty(new SharedParty(Cheats: 0, GameConfig.StoreJson(), Json.Write(save)).Pack(), 1);
        wire.GoOn();
        wire.Play(10);
        Assert.InRange(World.I.hero.X + World.I.CycleT + World.DayLength, -1e5f, 1e5f);
    }

    /// <summary>Without the sign, a player whose friend has paused would think that the game hangs: no key works.</summary>
    [Fact]
    public void WhoseFriendOpensHisMenuSeesThatTheGameIsPaused()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        var sign = Scenes.First<NetSign>().Object.Find("sign").Find("pause").Get<Image>();
        bool ShownWhile(byte friend)
        {
            bool shown = false;
            for (int tick = 0; tick < 2 * DELAY; tick++)
            {
                wire.Play(1, new() { Held = friend });
                shown |= sign.Enabled;
            }
            return shown;
        }

        Assert.False(ShownWhile(0));
        Assert.True(ShownWhile(GameInput.InputTick.MENU));
        ReleaseMenu.OpenIfClosed(by: -1);
        Assert.False(ShownWhile(GameInput.InputTick.MENU));
        Assert.False(ShownWhile(0));
        ReleaseMenu.CloseNow();
        Assert.False(ShownWhile(0));
        ReleaseMenu.OpenIfClosed(by: -1);
        Assert.False(ShownWhile(0));
        Assert.True(GameInput.FedPause);
        // The pause lasts some ticks longer than his own menu.
        ReleaseMenu.CloseNow();
        Assert.False(ShownWhile(0));
    }

    [Fact]
    public void TheSignalIsShownOnlyWhenItStaysBadAndAlsoWhileTheWorldStandsStill()
    {
        using var wire = new Wire(hosts: true, Phase.Running);
        var sign = Scenes.First<NetSign>().Object.Find("sign").Find("signal").Get<Image>();
        bool ShownAfter(double seconds)
        {
            bool shown = false;
            for (double until = wire.Now + seconds; wire.Now < until; wire.Now += 0.1, shown |= sign.Enabled) wire.Party.Frames();
            return shown;
        }

        Assert.False(ShownAfter(1.2));
        Assert.Equal(0, Signal);
        Assert.True(ShownAfter(0.6));
    }
}
