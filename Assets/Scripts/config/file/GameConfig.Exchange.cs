namespace Tarnwel;

// While two play over the network, both copies of the game use the host's configuration.
public partial class GameConfig
{
    /// <summary>The host's configuration while two play together; otherwise null.</summary>
    [Lasting(Because.LINK)]
    static ConfigFile adopted;

    /// <summary>
    /// While <see cref="WorldJson"/> writes, the player's own settings wait in "kept", and those of "usual", a configuration with
    /// the built-in values, take their place.
    /// </summary>
    [Lasting(Because.CACHE)] static GameConfig kept, usual;

    /// <summary>The host's values as a guest got them; null for everybody else.</summary>
    [Lasting(Because.LINK)]
    static GameConfig lent;

    /// <summary>Whether the host's configuration is in use here.</summary>
    public static bool Adopted => adopted != null;

    /// <summary>Returns the configuration as the host sends it.</summary>
    public static string StoreJson() => Json.Write(Store);

    /// <summary>Returns the values that must be alike on both machines: all but each player's own settings.</summary>
    public static string WorldJson()
    {
        // Asked once a second in the middle of play, where a copy of everything would cost too much.
        CopyOwn(I, kept ??= new());
        CopyOwn(usual ??= new(), I);
        string json = Json.Write(I);
        CopyOwn(kept, I);
        return json;
    }

    /// <summary>Copies the settings that are each player's own in a network game.</summary>
    static void CopyOwn(GameConfig from, GameConfig to)
    {
        to.music = from.music;
        (to.sounds.sfxOn, to.sounds.sfx) = (from.sounds.sfxOn, from.sounds.sfx);
        (to.game.viewScale, to.game.vsync) = (from.game.viewScale, from.game.vsync);
        (to.game.screenMode, to.game.fpsOn) = (from.game.screenMode, from.game.fpsOn);
        (to.game.cursorHide, to.game.traceOn) = (from.game.cursorHide, from.game.traceOn);
        to.mobile = from.mobile;
    }

    /// <summary>What Frozen was before the network game, and becomes again after it: true in a bot's run.</summary>
    [Lasting(Because.SETTING)] static bool frozenAtHome;

    /// <summary>Uses the host's configuration from now on. A guest's own files aren't written meanwhile.</summary>
    public static void Adopt(string json, bool guest)
    {
        if (ReadSent(json) is not { } sent) return;
        if (adopted == null) frozenAtHome = Frozen;
        adopted = sent;
        if (!guest) return;
        Frozen = true;
        Load();
        lent = Clone(I);
    }

    /// <summary>
    /// Takes back what a guest has changed in the host's values, as his world would part from the host's. Each player's own
    /// settings stay. Returns whether there was anything to take back.
    /// </summary>
    public static bool DropGuestEdits()
    {
        if (lent == null) return false;
        CopyOwn(I, lent);
        lent.game.releaseOn = I.game.releaseOn;
        lent.hardness.difficultyLevel = adopted.values.hardness.difficultyLevel;
        if (Json.Write(lent) == Json.Write(I)) return false;
        Edits.Copy(lent, I, I);
        return true;
    }

    /// <summary>Sets the difficulty of a shared game, also for its next world. Both sides call this in the same tick.</summary>
    public static void ShareDifficulty(int level)
    {
        I.hardness.difficultyLevel = level;
        if (adopted != null) adopted.values.hardness.difficultyLevel = level;
    }

    /// <summary>Called when the host is alone again. His world keeps its values, and the next one reads his own file.</summary>
    public static void StopSharing() => adopted = null;

    /// <summary>
    /// Goes back to the player's own configuration. What he set as a guest is written at once: the program may be about to end.
    /// </summary>
    public static void Unadopt()
    {
        if (adopted == null) return;
        (adopted, lent) = (null, null);
        Frozen = frozenAtHome;
        Load(sharing: true);
        UserPrefs.Keep();
    }

    static ConfigFile ReadSent(string json)
    {
        try
        {
            return Json.Read<ConfigFile>(json) is { } sent ? Mended(sent, "от хозяина игры") : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
