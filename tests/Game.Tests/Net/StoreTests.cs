using System.Reflection;
using Game.Tests.Ui;
using Tarnwel;
using static Game.Tests.Net.StoreStandIn;
using static Game.Tests.Net.Wire;

namespace Game.Tests.Net;

/// <summary>
/// Network games between players who are friends at a game store. <see cref="Wire"/> lists the letters with which messages begin.
/// </summary>
public class StoreTests
{
    readonly StoreStandIn store = new();

    /// <summary>Seconds on the clock by which the network game times its waits.</summary>
    double now = 1;

    Party Begin(params string[] keys)
    {
        Lockstep.Clock = () => now;
        return new(["--seed=5", .. keys]);
    }

    static void PutPartyInSlot2()
    {
        Directory.CreateDirectory(SaveGame.SlotDir(2));
        File.WriteAllText(Path.Combine(SaveGame.SlotDir(2), "old.json"), """{"version":5,"world":{"day":12}}""");
        SaveGame.SetContinue(2, "old");
    }

    [Fact]
    public void AHostInvitesLetsInFriendsAndTheLobbysMembersAndSendsItsPartyToWhoeverGreetsIt()
    {
        using (var party = Begin())
        {
            party.Frames(5);
            Assert.True(Lockstep.HostSteam());
            foreach (ulong player in new[] { STRANGER, MEMBER, FRIEND }) store.Knock(player);
            store.Inbox.Enqueue((MEMBER, Bytes("noise")));
            store.Inbox.Enqueue((FRIEND, Bytes('H', App.Version)));
            store.Inbox.Enqueue((MEMBER, Bytes('K', 1, 0, (byte)1)));
            party.Frames(2);
            Assert.Equal(Lockstep.Phase.Sending, Lockstep.Stage);
            Assert.All(store.Sent, static sent => Assert.Equal((FRIEND, 'B'), (sent.To, (char)sent.Bytes[0])));
        }
        Assert.Equal([("invite", LOBBY), ("accept", MEMBER), ("accept", FRIEND), ("close", FRIEND), ("leave", LOBBY),
            ("shut down", 0)], store.Calls);
        Assert.Equal(('Q', 0), ((char)store.Sent[^1].Bytes[0], store.Unreleased));
    }

    [Fact]
    public void ALateFarewellDoesNotEndTheNextGameWithTheSameFriend()
    {
        using var party = Begin();
        party.Frames(5);
        byte[] farewell = null;
        for (int game = 0; game < 2; game++)
        {
            Assert.True(Lockstep.HostSteam());
            store.Inbox.Enqueue((FRIEND, Bytes('H', App.Version)));
            party.Frames(2);
            if (game == 0) farewell = Bytes('Q', BitConverter.ToInt32(store.Sent[^1].Bytes, 1));
            store.Inbox.Enqueue((FRIEND, farewell));
            party.Frames(2);
            Assert.Equal(game > 0, Lockstep.On);
        }
    }

    [Theory]
    [InlineData("alone")]
    [InlineData("inviting")]
    [InlineData("starting")]
    public void AnAcceptedInvitationGreetsTheLobbysOwner(string doing)
    {
        using var party = doing == "starting" ? Begin("--net-steam-join", "+connect_lobby", $"{LOBBY}") : Begin();
        if (doing != "starting")
        {
            Assert.True(doing == "alone" ? SteamCore.Init() : Lockstep.HostSteam());
            store.AcceptInvitation();
        }
        party.Frames(6);
        Assert.Equal(FRIEND, store.Sent.Single().To);
        Assert.Equal(Bytes('H', App.Version), store.Sent[0].Bytes);
        Assert.Contains("Steam: хозяин — Друг", party.Said);
    }

    [Fact]
    public void WhoeverFollowsAnInvitationSavesHisOwnPartyFirst()
    {
        string file = Path.Combine(Folders.Persistent, "own.json");
        using var party = Begin("--save=" + file);
        party.Frames(5);
        party.World.hero.Energy = 7;
        Assert.True(SteamCore.Init());
        store.AcceptInvitation();
        party.Frames(2);
        Assert.Equal((true, 7), (Lockstep.On, SaveGame.ReadFile(file).hero.energy));
    }

    /// <summary>Only the last step leads him away: quitting and following an invitation each take two tries.</summary>
    [Theory]
    [InlineData("accept", "accept")]
    [InlineData("quit", "accept", "accept")]
    [InlineData("accept", "quit", "quit")]
    [InlineData("accept", "save", "accept", "accept")]
    public void WhoeverFollowsAnInvitationWhileTheDiskRefusesHisPartyIsToldFirst(params string[] steps)
    {
        string file = Path.Combine(Folders.Persistent, "own.json"), obstacle = file + ".tmp";
        using var party = Begin("--save=" + file);
        party.Frames(5);
        Directory.CreateDirectory(obstacle);
        Assert.True(SteamCore.Init());
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i] == "accept") store.AcceptInvitation();
            else if (steps[i] == "quit") party.World.SaveAndQuit();
            else
            {
                Directory.Delete(obstacle);
                Assert.True(party.World.WriteSave());
                Directory.CreateDirectory(obstacle);
            }
            party.Frames(2);
            Assert.Equal(i == steps.Length - 1, Lockstep.On || party.World.Veiled);
        }
    }

    /// <summary>
    /// Some seconds later he wakes in a new body, and then his party can be saved. An open menu would hold up the time until
    /// then.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(0)]
    public void WhoeverFollowsAnInvitationWhileHeIsDeadKeepsHisPartyUnlessThatIsLost(int bodies)
    {
        string file = Path.Combine(Folders.Persistent, "own.json");
        using var party = Begin("--peace", "--save=" + file);
        party.Frames(5);
        var hero = party.World.hero;
        (party.World.SpareBodies, hero.X) = (bodies, party.World.HomeX + 700);
        hero.DebugHit();
        party.Until(() => hero.Status == Protagonist.Life.Crawling, 20);
        party.Seconds(0.5f);
        hero.DebugHit();
        party.Until(() => hero.Status == Protagonist.Life.Dead, 20);
        ReleaseMenu.OpenIfClosed(by: -1);
        Assert.True(SteamCore.Init());
        store.AcceptInvitation();
        party.Frames(2);
        Assert.Equal((false, NetSign.Mode.Waiting), (Lockstep.On, NetSign.Showing));
        party.Until(static () => Lockstep.On, 10);
        Assert.Equal((bodies == 0, bodies > 0), (party.World.GameOver, File.Exists(file)));
    }

    /// <summary>A friend's invitation may be what a new player has begun the game for.</summary>
    [Fact]
    public void WhoeverFollowsAnInvitationWhileHeFallsFromSpaceFallsAgainWhenHeIsHome()
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "own.json");
        using (var first = Begin("--intro", file))
        {
            first.Until(() => ShuttleDrop.Active, 2);
            Assert.True(SteamCore.Init());
            store.AcceptInvitation();
            first.Until(() => Lockstep.On, 1);
        }
        using var party = Begin(file);
        party.Until(() => ShuttleDrop.Active, 2);
    }

    /// <summary>The party waits on the orbital platform. A world that has just been loaded doesn't know that yet.</summary>
    [Fact]
    public void WhoeverFollowsAnInvitationAtTheStartOrInAFlightKeepsHisPlaceInSpace()
    {
        string file = Path.Combine(Folders.Persistent, "own.json");
        using (var first = Begin("--platform", "--save=" + file))
        {
            first.Seconds(20);
            Assert.True(first.World.HandoverSave());
        }
        using var party = Begin("--save=" + file);
        Assert.True(SteamCore.Init());
        Lockstep.JoinSteam(LOBBY);
        World.Departing = true;
        party.Frames(6);
        Assert.False(Lockstep.On);
        World.Departing = false;
        party.Frames(2);
        Assert.Equal((true, 1), (Lockstep.On, SaveGame.ReadFile(file).rocket.aloft));
    }

    /// <summary>The old party isn't saved again. The friend is followed from the new one.</summary>
    [Fact]
    public void WhoeverFollowsAnInvitationJustAfterHeHasWipedHisPartyDoesNotFindItAgain()
    {
        PutPartyInSlot2();
        SaveGame.Slot = 2;
        using var desk = new MenuDesk("--save=" + Path.Combine(Folders.Persistent, "own.json"));
        Assert.True(SteamCore.Init());
        desk.Open();
        // To the row that wipes the slot in play, which takes three seconds.
        desk.Press(Key.Down, Key.Enter, Key.Down);
        desk.Hold(Key.Enter, 3.2f);
        Assert.True(ReleaseMenu.ChangesParty);
        var wiped = desk.Party.World;
        store.AcceptInvitation();
        desk.Party.Until(() => Lockstep.On, 10);
        Assert.NotSame(wiped, desk.Party.World);
    }

    /// <summary>They would cover the screen and take no keys while he waits.</summary>
    [Fact]
    public void TheWindowOfPastPartiesAndTheFactorysScreenCloseForWhoeverFollowsAnInvitation()
    {
        using var party = Begin();
        party.Until(() => World.I.Opened, 5);
        SteamCore.Init();
        party.World.Shop.Open(seat: 0);
        StatsWindow.Open(menu: null);
        store.AcceptInvitation();
        party.Frames(3);
        Assert.Equal((true, false, false), (Lockstep.On, StatsWindow.IsOpen, party.World.InScreen));
    }

    /// <summary>He has invited a friend and then flown on, or lost his party and begun another: the friend comes meanwhile.</summary>
    [Fact]
    public void AHostWhoBuildsAnotherWorldTellsTheFriendWhomHeHasInvitedToWait()
    {
        using var party = Begin();
        party.Frames(5);
        Assert.True(Lockstep.HostSteam());
        party.Frames(2);
        var left = party.World;
        Lockstep.Clock = () =>
        {
            if (!left.Lives()) store.Inbox.Enqueue((FRIEND, Bytes('H', App.Version)));
            return now += 0.2;
        };
        Scenes.Reload();
        party.Until(() => !left.Lives(), 1);
        Assert.InRange(store.Sent.Count(static sent => (sent.To, sent.Bytes[0], sent.Bytes[9]) == (FRIEND, 'P', 255)), 4, 100);
    }

    [Fact]
    public void OfTwoInvitationsTheFirstCountsAndNoLobbyIsKept()
    {
        using var party = Begin();
        using (var link = SteamLink.Make(host: false))
        {
            link.Join(LOBBY);
            link.Join(LOBBY + 1);
            party.Frames(2);
        }
        Assert.Equal([("leave", LOBBY + 1), ("close", FRIEND), ("leave", LOBBY)], store.Calls);
    }

    [Theory]
    [InlineData(SELF, 1, "Steam: лобби своё — стучаться не к кому")]
    [InlineData(FRIEND, 4, "Steam: в лобби не пустили — 4")]
    public void AGuestWhoFindsNoHostGivesUpAfterHalfAMinute(ulong owner, int response, string warning)
    {
        (store.Owner, store.EnterResponse) = (owner, response);
        using var party = Begin("--net-steam-join", "+connect_lobby", $"{LOBBY}");
        now += 29;
        party.Frames(2);
        // His own world stands still meanwhile, and looks as if it hung.
        Assert.Equal((true, NetSign.Mode.Waiting), (Lockstep.On, NetSign.Showing));
        now += 2;
        party.Frames(2);
        Assert.Contains(warning, party.Said);
        Assert.Equal((false, NetSign.Mode.Gone), (Lockstep.On, NetSign.Showing));
    }

    /// <summary>The menu that has opened there would take no keys while he waits to be let in, and Escape ends the visit.</summary>
    [Fact]
    public void WhoeverAcceptsAnInvitationInAnotherWindowFindsNoMenuInHisWayUnlessNothingComesOfIt()
    {
        void LookAway(bool away) =>
            typeof(App).GetMethod("SetFocus", BindingFlags.NonPublic | BindingFlags.Static).Invoke(null, [!away]);
        store.EnterResponse = 4;
        Lockstep.Clock = () => now;
        using var window = new Drawn.WindowParty(["--seed=5", "--peace"]);
        void Play()
        {
            window.TakeOverDrawing();
            window.Party.Frames(3);
        }
        ReleaseMode.Toggle();
        window.Party.Until(() => World.I.Shown, 5);
        LookAway(true);
        Play();
        Assert.Equal((false, true), (Lockstep.On, ReleaseMenu.IsOpen));
        store.AcceptInvitation();
        Play();
        LookAway(false);
        LookAway(true);
        Play();
        Assert.Equal((true, false), (Lockstep.On, ReleaseMenu.IsOpen));
        now += 31;
        Play();
        Assert.Equal((false, true), (Lockstep.On, ReleaseMenu.IsOpen));
    }

    [Fact]
    public void AnInvitationThatNobodyTakesIsWithdrawn()
    {
        using var party = Begin("--net-steam");
        NetSign.Wait();   // the sign from now on says that a guest is awaited
        party.Frames();
        now += GameConfig.I.coop.inviteWait + 1;
        party.Frames();
        Assert.Equal((false, NetSign.Mode.Gone, ("leave", LOBBY)), (Lockstep.On, NetSign.Showing, store.Calls[^1]));
    }

    /// <summary>The player goes on to another slot before his friend has come.</summary>
    [Fact]
    public void AnInvitationEndsWithItsParty()
    {
        PutPartyInSlot2();
        using var desk = new MenuDesk("--save=" + Path.Combine(Folders.Persistent, "own.json"));
        desk.Open();
        // Through the page for two players to the invitation.
        desk.Press(Key.Down, Key.Down, Key.Enter, Key.Enter, Key.Down, Key.Enter, Key.Enter);
        Assert.Equal((true, NetSign.Mode.Waiting), (Lockstep.On, NetSign.Showing));

        desk.Press(Key.Escape);
        desk.Open();
        // The second slot on the page of saves.
        desk.Press(Key.Down, Key.Enter, Key.Right, Key.Enter, Key.Enter);
        Assert.True(ReleaseMenu.ChangesParty);
        Assert.Equal((false, NetSign.Mode.Off), (Lockstep.On, NetSign.Showing));
    }

    /// <summary>
    /// Without the store's client (initResult 2), or without its net (createResult 3), a player who invites somebody would wait
    /// for nobody.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "Steam: не поднялся — NoSteamClient ")]
    [InlineData(0, 3, "Steam: лобби не завелось — NoConnection")]
    public void WhoeverCannotInviteAnybodyIsToldAtOnce(int initResult, int createResult, string warning)
    {
        (store.InitResult, store.CreateResult) = (initResult, createResult);
        using var desk = new MenuDesk();
        desk.Open();
        // Through the page for two players to the network and, if that is offered, the invitation.
        desk.Press(Key.Down, Key.Down, Key.Enter, Key.Enter, Key.Down, Key.Enter);
        if (initResult == 0) desk.Press(Key.Enter);
        desk.Party.Frames(3);
        Assert.Equal((false, NetSign.Mode.Broken), (Lockstep.On, NetSign.Showing));
        Assert.Contains(warning, desk.Party.Said);
    }

    /// <summary>He reads that nobody can be invited, starts the store's program, and tries again.</summary>
    [Fact]
    public void WhoeverStartsTheStoresProgramDuringTheGameCanInvite()
    {
        store.InitResult = 2;
        using var desk = new MenuDesk();
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Enter, Key.Enter, Key.Down, Key.Enter);
        Assert.Equal((false, NetSign.Mode.Broken), (Lockstep.On, NetSign.Showing));
        store.InitResult = 0;
        desk.Press(Key.Enter, Key.Enter);
        Assert.Equal((true, NetSign.Mode.Waiting), (Lockstep.On, NetSign.Showing));
    }

    [Fact]
    public void ManyMessagesComeInOrderAndAFailingSendIsToldOnce()
    {
        using var party = Begin();
        using var link = SteamLink.Make(host: false);
        link.Join(LOBBY);
        // The link fetches 64 in one go.
        for (int i = 0; i < 70; i++) store.Inbox.Enqueue((FRIEND, Bytes(i)));
        party.Frames();
        var got = new List<int>();
        while (link.Receive(out byte[] bytes, out _)) got.Add(BitConverter.ToInt32(bytes));
        Assert.Equal(Enumerable.Range(0, 70), got);

        store.SendResult = 3;
        for (int i = 0; i < 3; i++) link.Send([1], length: 1);
        Assert.Single(party.Said, "Steam: посылка не ушла — NoConnection");
    }
}
