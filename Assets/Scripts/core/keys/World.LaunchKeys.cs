namespace Tarnwel;

// Developers start the game with keys that set up a scene, force the weather, open a tool or do a single job. Reading a
// key mostly sets flags and numbers, on which the code that it concerns acts later.
public sealed partial class World
{
    /// <summary>What KeyLaunch returns, 0 or 1; −1 until it is asked for the first time.</summary>
    [Lasting(Because.LAUNCH_KEY)] static int keyLaunch = -1;

    /// <summary>True if the run was started with any key but those of a game over the network (--net-…).</summary>
    public static bool KeyLaunch
    {
        get
        {
            if (keyLaunch < 0) keyLaunch = App.Args.Any(static a => IsKey(a) && !a.StartsWith("--net-")) ? 1 : 0;
            return keyLaunch == 1;
        }
    }

    /// <summary>
    /// True if the run was started with any key. In World's own code it hides the class LaunchKeys, which is Tarnwel.LaunchKeys
    /// there.
    /// </summary>
    public static bool LaunchKeys => App.Args.Any(IsKey);

    /// <summary>Whether a launch key changes what happens in the world, and not only what this machine shows or writes.</summary>
    internal static bool ChangesPlay(string key) => KeyTable.ChangesPlay(key);

    static bool IsKey(string argument) => argument.StartsWith("--");

    /// <summary>Reads the launch keys. Called once for each world, before anything stands in it.</summary>
    void ReadLaunchKeys()
    {
        foreach (string key in Tarnwel.LaunchKeys.OfWorld) ReadKey(key);
        TwinSetup();
        if (!soakOn) return;
        Soak.Begin(Object, soakMinutes, soakEvery);
        simLength = Math.Max(simLength, soakMinutes * 60 + 30);
    }

    internal void ReadKey(string key)
    {
        if (!IsKey(key) || Lockstep.Key(key) || InputTape.Key(key)) return;
        if (key.StartsWith("--soak")) soakOn |= Soak.Parse(key, ref soakMinutes, ref soakEvery);
        else KeyTable.Read(this, key);
    }

    /// <summary>True in a world that goes on where another one of this run ended, after a flight or for a partner who has joined.</summary>
    bool continued;

    /// <summary>False in a world that takes up a saved one in which this run's launch keys have set up their scenes already.</summary>
    internal bool KeysAreNew => Fresh || !continued;

    /// <summary>
    /// Drops keys that start a scene, in a world that goes on where another one ended: the scene has been played.
    /// </summary>
    void DropReplayKeys()
    {
        continued = SaveGame.ReadOnce != null || newBiome != null || coldDescent != 0;
        if (!continued || Lockstep.Pair) coopKeysT = 0;
        if (!continued) return;
        CoopShow.DropPast(coopKeysT);
        introForced = liftoffDemo = touchdownDemo = platformDemo = coastDemo = boardDemo = respawnDemo = false;
        PlatformVisit.HoloDemo = PlatformVisit.FlyDemo = false;
    }
}
