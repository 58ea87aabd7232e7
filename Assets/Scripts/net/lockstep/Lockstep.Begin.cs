using System.Net.Sockets;

namespace Tarnwel;

// How a game over the network begins, and how each newly built world takes its place in it.
public static partial class Lockstep
{
    /// <summary>Frames per second. A frame is a tick, so both machines keep to this whatever their displays do.</summary>
    public const int FRAME_RATE = 60;

    /// <summary>The game store's lobby that waits until there is a world to join it from; 0 for none.</summary>
    [Lasting(Because.LINK)] static ulong pendingLobby;

    /// <summary>True from when the guest enters a friend's lobby until the two play together.</summary>
    [Lasting(Because.LINK)] static bool joinPending;

    /// <summary>Time by <see cref="Clock"/> at which the guest began to enter a friend's lobby; −1 for none.</summary>
    [Lasting(Because.LINK)] static double knockSince = -1;

    public static ulong PendingLobby => pendingLobby;

    /// <summary>Whether this is to be a host with a port of his own, which only <see cref="OpenPort"/> opens.</summary>
    static bool OpensPort => !steam && joinAddr == null;

    /// <summary>
    /// Opens a host's port. Called before a world is built: a friend who has started at the same time, on a faster machine, would
    /// give up on him.
    /// </summary>
    public static void OpenPort()
    {
        if (link == null && Wanted && OpensPort) Open();
    }

    /// <summary>
    /// Gives a world its place in the game over the network. Called after each boot, and in the middle of play when a friend is
    /// invited or joined through the game store.
    /// </summary>
    public static void Begin(int partySeed)
    {
        if (!Wanted)
        {
            TellMisread();
            return;
        }
        seed = partySeed;
        bool unannounced = Pair && phase != Phase.Reloading;
        // A host has tried to open his port before this. If he has no link now, that has failed.
        if (link == null && (OpensPort || !Open()))
        {
            wanted = steam = steamGuest = false;
            World.I.Alive()?.NetOff();
            NetSign.Broken();
            return;
        }
        if (phase == Phase.Reloading)
        {
            (peerReady, flightAt, peerFlightAt) = (false, FlightCover.HeldAt, -1);
            if (ownGlass >= 0) Seat.All[LocalSeat].Glass = ownGlass;
            Enter(Phase.Ready);
            // The next world mends settings that don't fit together, on both sides alike. That is no change to be shared once more.
            if (Host) syncCfg = ConfigHash;
            // The first hash compiles its code, which in the middle of play would be a hitch.
            World.I.WorldHash(tick: -1);
        }
        On = App.RunInBackground = true;
        heardAt = movedAt = Now;
        ForgetTicks();
        AddNetStep();
        if (!App.Batch) (Display.VSync, Display.TargetRate) = (0, FRAME_RATE);
        Log.Info($"Сеть: мир поднят, {phase}, зерно {seed}");

        // Only this machine has a new world, as after a lost party: the host shares it, and a guest goes back to his own party.
        if (unannounced && Host) BeginSending();
        else if (unannounced) Stop();
    }

    /// <summary>Tells a player whose launch key couldn't be read that nobody will come, and how the key is written.</summary>
    static void TellMisread()
    {
        if (misread == null) return;
        Log.Error($"Сеть: ключ {misread} не понять, пишется --net-host=ПОРТ или --net-join=АДРЕС:ПОРТ, слитно — играем одни");
        misread = null;
        NetSign.Broken();
    }

    /// <summary>Opens the link, as host or guest; returns false if there can be none. The other machine may come later.</summary>
    static bool Open()
    {
        LocalSeat = joinAddr != null || steamGuest ? 1 : 0;
        link = steam ? SteamLink.Make(Host) : OpenUdp();
        if (link == null) return false;
        if (steam && !Host && pendingLobby != 0) EnterLobby(pendingLobby);
        helloT = pingT = reportT = 0;
        Enter(Host ? Phase.Solo : Phase.Knock);
        App.Quitting -= End;
        App.Quitting += End;
        Log.Info("Сеть: " + (steam, Host) switch
        {
            (true, false) => "гость через Steam — ждём приглашения",
            (true, true) => "хозяин через Steam",
            (false, false) => $"гость, к {joinAddr}:{port}",
            _ => $"хозяин, порт {port}",
        });
        Watchdog.Start();
        return true;
    }

    static NetLink OpenUdp()
    {
        try
        {
            return Host ? NetLink.Host(port) : NetLink.Join(joinAddr, port);
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            string what = Host ? $"порт {port} не открыть" : $"до {joinAddr}:{port} не добраться";
            Log.Error($"Сеть: {what} ({error.Message}) — играем одни");
            return null;
        }
    }

    /// <summary>
    /// Invites a friend through the game store, or shows the invitation again. Returns false if that can't be done now.
    /// </summary>
    public static bool HostSteam()
    {
        if (On)
        {
            if (!Waiting || link is not SteamLink store) return false;
            store.Invite();
            return true;
        }
        // This takes the place of an invitation that he has accepted and not followed yet.
        pendingLobby = 0;
        if (World.I.Lives() && SteamCore.Init()) BeginSteam(guest: false);
        return On;
    }

    /// <summary>Joins a friend whose invitation the player has accepted.</summary>
    public static void JoinSteam(ulong lobby)
    {
        if (On && !Host && link is SteamLink { HasPeer: false }) EnterLobby(lobby);
        else if (On && !Waiting) Log.Info("Сеть: приглашение пришло посреди игры вдвоём — не принимаем");
        else
        {
            ReadKeys();
            pendingLobby = lobby;
            // Called again after the boot, whose own frame steps "Off" would take away.
            if (BootLoop.Running) return;
            if (Waiting) Off();
            FollowInvitation();
        }
    }

    /// <summary>
    /// Enters the lobby that waits, as soon as the player's own party can be saved as it is: its world must have opened, and no
    /// other one may be about to replace it. After a flight the party goes on there, and one that was just wiped must stay so. A
    /// dead player enters once he has woken and can see, or has lost his party. Called in every frame.
    /// </summary>
    public static void FollowInvitation()
    {
        if (pendingLobby == 0 || On || BootLoop.Running || World.FreshPass || World.Departing) return;
        if (ReleaseMenu.ChangesParty || Scenes.Ending) return;
        if (World.I.Alive() is not { Opened: true } world) return;
        // The world stands still while he waits for his host. If his screen were still black, it would stay so.
        if (world.SavesSoon || Respawn.HidesView)
        {
            if (NetSign.Waiting) return;
            NetSign.Wait();
            // They would hold up the time until he wakes.
            CloseScreens(world);
            return;
        }
        // The guest comes home to what he has saved.
        if (world.SaveToLeave(out _, toVisit: true))
        {
            // While he waits, Escape would give up the visit and close none of these.
            CloseScreens(world);
            BeginSteam(guest: true);
        }
        else
        {
            Log.Warn("Сеть: своя партия не записана — остаёмся; второе приглашение уведёт и так");
            if (NetSign.Waiting) NetSign.Off();
            world.PauseIfAway();
        }
        pendingLobby = 0;
    }

    /// <summary>
    /// Closes what may be open over the world. The menu has opened by itself if the player accepted in another window.
    /// </summary>
    static void CloseScreens(World world)
    {
        StatsWindow.CloseNow();
        ReleaseMenu.CloseNow();
        world.Shop.Cancel();
    }

    static void BeginSteam(bool guest)
    {
        ReadKeys();
        WantSteam(guest);
        Begin(World.Seed);
    }

    static void EnterLobby(ulong lobby)
    {
        ((SteamLink)link).Join(lobby);
        (pendingLobby, knockSince, joinPending) = (0, Now, true);
    }
}
