namespace Tarnwel;

/// <summary>
/// Lets two copies of the game play one party over the network. Both compute the whole world and only input travels: a tick
/// is played when both seats' input for it is there. Seat 0 is the host's player and seat 1 the guest's, on both machines.
/// </summary>
public static partial class Lockstep
{
    public enum Phase
    {
        /// <summary>A host waits for a guest, and plays alone meanwhile.</summary>
        Solo,

        /// <summary>A guest asks for the party, or receives it.</summary>
        Knock,

        /// <summary>The host sends the party.</summary>
        Sending,

        /// <summary>This world is built and waits for the other.</summary>
        Ready,

        /// <summary>Both sides play, tick by tick.</summary>
        Running,

        /// <summary>The next world is being built, after a transfer of the party or in a flight. Messages wait.</summary>
        Reloading,
    }

    /// <summary>Seconds of silence from which the connection counts as lost for the moment.</summary>
    const float SILENT = 1;

    /// <summary>Seconds of latency, there and back, from which the connection counts as one step worse.</summary>
    const float RTT_FAIR = 0.12f, RTT_POOR = 0.25f, RTT_BAD = 0.5f;

    /// <summary>Whether this machine plays over the network, or waits for a friend who will.</summary>
    [Lasting(Because.LINK)] public static bool On;

    /// <summary>Number of this machine's player: 0 on the host, 1 on the guest.</summary>
    [Lasting(Because.LINK)] public static int LocalSeat;

    /// <summary>Whether both sides have the host's party.</summary>
    [Lasting(Because.LINK)] public static bool Pair;

    /// <summary>Returns real seconds, whatever the frames do. A test puts its own clock here.</summary>
    [Lasting(Because.LINK)] internal static Func<double> Clock = static () => Time.SinceStart;

    [Lasting(Because.LINK)] static INetLink link;
    [Lasting(Because.LINK)] static Phase phase;

    /// <summary>Number of the transfer with the party that both sides run on. Messages of another one are dropped.</summary>
    [Lasting(Because.LINK)] static int epoch;

    /// <summary>Number of worlds that both sides have built, by flying, since the party was last transferred.</summary>
    [Lasting(Because.LINK)] static int flights;

    /// <summary>Random seed from which this world was built.</summary>
    [Lasting(Because.LINK)] static int seed;

    /// <summary>Time at which the other side last said anything.</summary>
    [Lasting(Because.LINK)] static double heardAt;

    /// <summary>
    /// Time at which the two last got any further: by a tick, a piece of the party, a new phase, or a step of the other side's boot.
    /// </summary>
    [Lasting(Because.LINK)] static double movedAt;

    /// <summary>Smoothed latency in seconds, there and back; −1 before it has been measured.</summary>
    [Lasting(Because.LINK)] static float rtt = -1;

    /// <summary>
    /// Frame of the small screen on the flight's cover when this machine had built its world, and when the other one had; −1
    /// without a flight. Both machines go on from the later frame. Ours is noted, as messages repeat it: if they told the frame
    /// that the screen shows by then, the two would land a tick apart.
    /// </summary>
    [Lasting(Because.LINK)] static float flightAt = -1, peerFlightAt = -1;

    public static int RemoteSeat => 1 - LocalSeat;
    public static Phase Stage => phase;
    public static int Epoch => epoch;

    /// <summary>
    /// Names this world in messages. Ticks begin again after a flight, so late input of the last world would pass for this one's.
    /// </summary>
    static int WorldId => epoch | flights << 16;

    /// <summary>Frame of the small screen on the other machine's flight cover when its world was built; −1 without one.</summary>
    public static float PeerFlightAt => peerFlightAt;

    /// <summary>Whether both sides step together.</summary>
    public static bool Running => On && phase == Phase.Running;

    /// <summary>Whether this machine's world stands still until the two step together.</summary>
    public static bool Meeting => phase is Phase.Knock or Phase.Sending or Phase.Ready;

    /// <summary>False while this machine's player plays alone, also if his invitation is open.</summary>
    public static bool Engaged => phase != Phase.Solo;

    /// <summary>Whether this machine's invitation is open.</summary>
    public static bool Waiting => On && Host && phase == Phase.Solo && !Refusing;

    /// <summary>Whether friends come by invitation through the game store, and not to a port.</summary>
    public static bool Invites => link is SteamLink;

    /// <summary>How good the connection is, from 0 to 3. Also 3 while the two don't step together.</summary>
    public static int Signal => !Running ? 3 : Now - heardAt > SILENT ? 0 : rtt switch
    {
        < RTT_FAIR => 3,
        < RTT_POOR => 2,
        < RTT_BAD => 1,
        _ => 0,
    };

    internal static double Now => Clock();
    static bool Host => LocalSeat == 0;

    /// <summary>Whether this is a guest in the host's party, also while it receives that party again.</summary>
    public static bool Visiting => !Host && Pair;

    static GameConfig.CoopCfg Cfg => GameConfig.I.coop;

    static void Enter(Phase next) => (phase, movedAt) = (next, Now);

    public const uint FNV_BASIS = 0x811C9DC5;
    public static uint FnvStep(uint hash, uint next) => (hash ^ next) * 16777619;

    /// <summary>The hash by which two machines compare texts, over their UTF-16 units.</summary>
    public static uint Fnv(string text)
    {
        uint hash = FNV_BASIS;
        foreach (char c in text) hash = FnvStep(hash, c);
        return hash;
    }
}
