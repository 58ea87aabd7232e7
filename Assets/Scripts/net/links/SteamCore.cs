using System.Globalization;

namespace Tarnwel;

/// <summary>
/// Starts the game store's client, lets it deliver its news once per frame, and turns accepted invitations into games.
/// </summary>
public static class SteamCore
{
    const string LOBBY_KEY = "+connect_lobby";

    /// <summary>Makes the client. A test puts a stand-in here.</summary>
    [Lasting(Because.PROGRAM)] internal static Func<SteamClient> Source = SteamClient.Load;

    /// <summary>Whether starting the client has been tried.</summary>
    [Lasting(Because.PROGRAM)] static bool tried;

    /// <summary>Whether the command line has been searched for a lobby.</summary>
    [Lasting(Because.PROGRAM)] static bool bootArgs;

    /// <summary>Calls <see cref="Pump"/> in every frame.</summary>
    [Lasting(Because.PROGRAM)] static SteamPump pump;

    /// <summary>The frame in which the client last delivered its news.</summary>
    [Lasting(Because.PROGRAM)] static int pumped = -1;

    /// <summary>The client; null unless it is up.</summary>
    [Lasting(Because.PROGRAM)] public static SteamClient Client { get; private set; }

    public static bool Ready => Client != null;

    /// <summary>Starts the client if the store's program is open, and joins a lobby that waits. Called after every world's boot.</summary>
    public static void Boot()
    {
        if (!App.Batch && !tried && StoreIsOpen()) Init();
        if (!Ready) return;
        ulong lobby = !bootArgs && LobbyInArgs() is not 0 and var given ? given : Lockstep.PendingLobby;
        bootArgs = true;
        if (lobby != 0) Lockstep.JoinSteam(lobby);
    }

    static bool StoreIsOpen()
    {
        try { return Source().IsRunning; }
        catch (Exception error) when (error is TypeLoadException or BadImageFormatException) { return false; }
    }

    /// <summary>Id of the lobby that the command line names; 0 for none.</summary>
    static ulong LobbyInArgs()
    {
        int at = Array.IndexOf(App.Args, LOBBY_KEY) + 1;
        return at > 0 && at < App.Args.Length &&
            ulong.TryParse(App.Args[at], CultureInfo.InvariantCulture, out ulong id) ? id : 0;
    }

    /// <summary>
    /// Starts the client unless it is up, and returns whether it is. After a failure this may be called again: the player may have
    /// opened the store's program since.
    /// </summary>
    public static bool Init()
    {
        if (Ready) return true;
        tried = true;
        App.Quitting -= Quit;
        App.Quitting += Quit;
        try { Start(Source()); }
        catch (Exception error) when (error is TypeLoadException or BadImageFormatException)
        {
            Log.Warn("Steam: не поднялся — " + error.Message);
        }
        return Ready;
    }

    static void Start(SteamClient client)
    {
        if (client.Init(out string message) is not SteamClient.Start.OK and var result)
        {
            Log.Warn($"Steam: не поднялся — {result} {message}");
            return;
        }
        client.InitRelay();
        client.Invited += Lockstep.JoinSteam;
        Log.Info("Steam: поднят, игрок " + client.OwnName);
        Client = client;
        pump = new SceneObject("SteamPump").Add<SteamPump>();
        pump.Object.Keep();
    }

    /// <summary>Lets the client deliver its news, once per frame: later calls in a frame do nothing.</summary>
    public static void Pump()
    {
        if (!Ready || pumped == Time.Frame) return;
        pumped = Time.Frame;
        Client.RunCallbacks();
    }

    /// <summary>
    /// Shuts the client down, unless a network game runs: that still sends a last message, and then calls Shutdown itself.
    /// </summary>
    static void Quit()
    {
        if (!Lockstep.On) Shutdown();
    }

    public static void Shutdown()
    {
        App.Quitting -= Quit;
        Client?.Shutdown();
        pump.Alive()?.Object.Discard();
        (Client, tried, bootArgs, pumped) = (null, false, false, -1);
    }
}
