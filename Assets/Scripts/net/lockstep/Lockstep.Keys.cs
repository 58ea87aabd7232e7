using System.Globalization;

namespace Tarnwel;

// The launch keys for the network: whom to play with, and tests, in which the host does something by itself at a given tick.
public static partial class Lockstep
{
    /// <summary>
    /// The arguments of the run whose keys were read. They count once: a game that has ended doesn't begin again with the next
    /// world.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] static string[] parsed;

    /// <summary>wanted: a game over the network is asked for. steam: through the game store. steamGuest: as a guest.</summary>
    [Lasting(Because.LAUNCH_KEY)] static bool wanted, steam, steamGuest;

    /// <summary>
    /// The launch key by which a player wanted to play over the network, if it can't be read; null without one, and once he has
    /// been told.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] static string misread;

    /// <summary>Address of the host to join; null on the host, and for a guest through the game store.</summary>
    [Lasting(Because.LAUNCH_KEY)] static string joinAddr;
    [Lasting(Because.LAUNCH_KEY)] static int port;

    /// <summary>
    /// Ticks at which the host resends the party (a multiple of HASH_EVERY), shifts its hero and changes the difficulty, −1 for
    /// never; and the difficulty to which it changes (0 easy, 1 normal, 2 hard).
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] static int resyncAt = -1, breakAt = -1, difficultyAt = -1, difficultyTo = -1;

    /// <summary>Whether resyncAt, breakAt and difficultyAt have been served. breakLoop: breakAt counts in every new world.</summary>
    [Lasting(Because.LAUNCH_KEY)] static bool resyncUsed, breakUsed, breakLoop, difficultyUsed;

    static readonly (string Name, Action<string> Take)[] KEYS =
    [
        ("--net-host=",       static v => (wanted, joinAddr) = (Whole(v, out port), null)),
        ("--net-join=",       TakeJoin),
        ("--net-steam",       static _ => WantSteam(guest: false)),
        ("--net-steam-join",  static _ => WantSteam(guest: true)),
        ("--net-resync=",     static v => Whole(v, out resyncAt)),
        ("--net-break=",      static v => Whole(v, out breakAt)),
        ("--net-breakloop=",  static v => breakLoop = Whole(v, out breakAt)),
        ("--net-difficulty=", TakeDifficulty),
    ];

    /// <summary>Beginnings of the network's keys that are for developers alone.</summary>
    static readonly string[] TESTS = ["--net-resync", "--net-break", "--net-difficulty", "--net-guestview"];

    /// <summary>Whether a game over the network is asked for.</summary>
    public static bool Wanted
    {
        get
        {
            ReadKeys();
            return wanted;
        }
    }

    /// <summary>
    /// Whether this launch key only says whom to play with, which players may do too. One that is mistyped counts as well. ./play
    /// knows the same keys.
    /// </summary>
    public static bool IsForPlayers(string key) =>
        key.StartsWith("--net-", StringComparison.Ordinal) && !TESTS.Any(test => key.StartsWith(test, StringComparison.Ordinal));

    /// <summary>
    /// Returns whether a launch key is one of the network's. Takes its value too, but only until ReadKeys has read all keys of
    /// this run: each new world asks about them again.
    /// </summary>
    public static bool Key(string a)
    {
        foreach (var (name, take) in KEYS)
        {
            if (name.EndsWith('=') ? !a.StartsWith(name, StringComparison.Ordinal) : a != name) continue;
            if (parsed != App.Args) take(a[name.Length..]);
            return true;
        }
        return false;
    }

    static void ReadKeys()
    {
        if (parsed == App.Args) return;
        wanted = steam = steamGuest = resyncUsed = breakUsed = breakLoop = difficultyUsed = false;
        resyncAt = breakAt = difficultyAt = difficultyTo = -1;
        (joinAddr, pendingLobby, stalls, resyncs) = (null, 0, 0, 0);
        foreach (string key in App.Args) Key(key);
        misread = wanted ? null : App.Args.FirstOrDefault(IsForPlayers);
        parsed = App.Args;
    }

    static bool Whole(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);

    static void TakeJoin(string where)
    {
        int colon = where.LastIndexOf(':');
        wanted = colon > 0 && Whole(where[(colon + 1)..], out port);
        joinAddr = colon > 0 ? where[..colon] : null;
    }

    static void TakeDifficulty(string text)
    {
        if (text.Split(':') is not [var tick, var level]) return;
        Whole(tick, out difficultyAt);
        Whole(level, out difficultyTo);
    }

    static void WantSteam(bool guest) => (wanted, steam, steamGuest, joinAddr) = (true, true, guest, null);

    /// <summary>Does what the launch keys "--net-break", "--net-breakloop" and "--net-difficulty" want at this tick.</summary>
    static void RunTestKeys(int tick)
    {
        if (tick == breakAt && !breakUsed && World.I.Lives() && World.I.hero.Lives())
        {
            breakUsed = !breakLoop;
            World.I.hero.X += 1;
            Log.Info("Сеть: проверка — герой хозяина сдвинут на пиксель (--net-break), миры разойдутся");
        }
        if (tick != difficultyAt || difficultyUsed) return;
        difficultyUsed = true;
        ReleaseMode.Difficulty = difficultyTo;
        Log.Info($"Сеть: проверка — хозяин выбрал сложность {difficultyTo} (--net-difficulty)");
    }
}
