namespace Tarnwel;

// The page where a second player joins, here or over the network, and where both choose their device and colour.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// Everything that can be chosen on the page. The code compares them: the players' rows come first, then the buttons that the
    /// Right key presses too, and Back is the last.
    /// </summary>
    public enum Stop { TopDevice, TopColor, BottomDevice, BottomColor, Plus, Here, Net, Reinvite, Leave, Back }

    /// <summary>Least number of seconds between two invitations, whatever the settings say.</summary>
    const float RESEND_LEAST = 1.8f;

    /// <summary>For each state of the page, what can be chosen, from top to bottom.</summary>
    static readonly Stop[]
        WAITING   = [Stop.Reinvite, Stop.Leave, Stop.Back],
        OPEN_PORT = [Stop.Leave, Stop.Back],
        TWO       = [Stop.TopColor, Stop.TopDevice, Stop.BottomColor, Stop.BottomDevice, Stop.Leave, Stop.Back],
        CHOOSING  = [Stop.Here, Stop.Net, Stop.Back],
        ALONE     = [Stop.Plus, Stop.Back],
        NET_HOST  = [Stop.TopColor, Stop.Leave, Stop.Back],
        NET_GUEST = [Stop.BottomColor, Stop.Back];

    /// <summary>What was chosen when this page was last left.</summary>
    [Lasting(MEMORY)] static Stop? lastCoop;

    UiObject coopPage;

    /// <summary>
    /// The page's buttons. coopResend sends the first invitation, too. coopLeave sends the second player away, or gives up
    /// waiting for one; a guest lacks it.
    /// </summary>
    Item coopHere, coopNet, coopResend, coopLeave, coopBack;

    /// <summary>All plates of the page, players first; and those that are shown now.</summary>
    readonly List<Item> coopPlates = [], coopShown = [];

    /// <summary>What is chosen now.</summary>
    Stop stop;

    /// <summary>Whether the empty second place offers to play here or over the network.</summary>
    bool choosing;

    /// <summary>Whether the network was chosen and nobody has been invited yet.</summary>
    bool netScreen;

    /// <summary>Real time in seconds of the last invitation, not of the next one; −1 if the next may be sent.</summary>
    double resendAt = -1;

    /// <summary>Whether two players play over the network now.</summary>
    static bool NetPair => Lockstep.On && Lockstep.Pair;

    /// <summary>Whether a game over the network is chosen or begun, but has no second player yet.</summary>
    bool NetWait => netScreen || Lockstep.On && Lockstep.LocalSeat == 0 && !Lockstep.Pair;

    /// <summary>Whether the friend is invited through the game store. Nobody can be invited to an open port.</summary>
    bool Invites => netScreen || Lockstep.Invites;

    static Stop OwnColor => Lockstep.LocalSeat == 0 ? Stop.TopColor : Stop.BottomColor;

    /// <summary>Whether a player's plate is that of the player at this machine, in a game over the network.</summary>
    bool OwnSlot(CoopSlot slot) => slot == (Lockstep.LocalSeat == 0 ? top : bottom);

    /// <summary>Seconds between two invitations.</summary>
    static float ResendCool => Math.Max(GameConfig.I.coop.reinviteCooldown, RESEND_LEAST);

    /// <summary>Whether the button for invitations rests, because the last one was sent a moment ago.</summary>
    bool ResendAsleep => resendAt >= 0 && Time.RealNow - resendAt < ResendCool;

    /// <summary>Returns what can be chosen now, from top to bottom.</summary>
    Stop[] Stops() =>
        NetPair ? Lockstep.LocalSeat == 0 ? NET_HOST : NET_GUEST
        : NetWait ? Invites ? WAITING : OPEN_PORT
        : Seat.Two ? TWO
        : choosing ? CHOOSING
        : ALONE;

    void OpenCoop()
    {
        MenuMelody.Next();
        WipeReset();
        Remember();
        (page, choosing, netScreen) = (Page.Coop, false, false);
        // From here on all may use the menu: whoever chooses another device still holds the old one.
        owner = -1;
        stop = NetPair ? OwnColor
            : NetWait ? Invites ? Stop.Reinvite : Stop.Back
            : !Seat.Two ? Stop.Plus
            : lastCoop is <= Stop.BottomColor ? lastCoop.Value
            : Stop.BottomDevice;
        Layout();
    }

    /// <summary>Goes back from the players' page to the main one. The second player stays.</summary>
    void CloseCoop()
    {
        choosing = netScreen = false;
        Show(Page.Main, RowOf(coopItem));
    }

    /// <summary>Returns the player whose device or colour a choice changes.</summary>
    static Seat SeatOf(Stop at) => at is Stop.TopDevice or Stop.TopColor ? Seat.First : Seat.Second;

    void ActivateCoop()
    {
        var seat = SeatOf(stop);
        switch (stop)
        {
            // Next is −1 after the last device: the first one follows.
            case Stop.TopDevice or Stop.BottomDevice: SetDevice(seat, (Seat.Device)Math.Max(0, seat.Next(1))); break;
            case Stop.TopColor or Stop.BottomColor: SetGlass(seat, (seat.Glass + 1) % Seat.GLASS.Length); break;
            case Stop.Plus:
                MenuMelody.Next();
                (choosing, stop) = (true, Stop.Here);
                break;
            case Stop.Here: PlayHere(); break;
            case Stop.Net: PlayOverNet(); break;
            case Stop.Reinvite: Invite(); break;
            case Stop.Leave: LeaveCoop(); break;
            case Stop.Back: CloseCoop(); break;
        }
    }

    void PlayHere()
    {
        MenuMelody.Next();
        if (!World.I.Lives()) return;
        World.I.JoinSecond();
        choosing = false;
        if (Seat.Two) stop = Stop.BottomDevice;
    }

    void PlayOverNet()
    {
        MenuMelody.Next();
        if (SteamCore.Init()) (choosing, netScreen, resendAt, stop) = (false, true, -1, Stop.Reinvite);
        // Nobody can be invited without the game store's program.
        else NetSign.Broken();
    }

    void Invite()
    {
        if (ResendAsleep || !Lockstep.HostSteam()) return;
        netScreen = false;
        Sfx.Ui("coop_net_invite");
        NetSign.Wait();
        resendAt = Time.RealNow;
    }

    /// <summary>Sends the second player away, or ends the game over the network.</summary>
    void LeaveCoop()
    {
        MenuMelody.Next();
        if (Lockstep.On)
        {
            Lockstep.Stop();
            NetSign.Off();
            resendAt = -1;
        }
        else if (!netScreen && World.I.Lives()) World.I.LeaveSecond();
        (netScreen, stop) = (false, Stop.Plus);
    }

    static void SetDevice(Seat seat, Seat.Device d)
    {
        if (d == seat.Dev) return;
        seat.Take(d);
        seat.OwnPad = null;
        Seat.Apply();
        MenuMelody.Next();
    }

    /// <summary>Gives a player another colour: that of his helmet's and his cabin's glass.</summary>
    static void SetGlass(Seat seat, int glass)
    {
        if (glass == seat.Glass) return;
        seat.Glass = glass;
        MenuMelody.Next();
    }
}
