namespace Tarnwel;

/// <summary>Saves and loads parties. A party is one game, from its first morning to its end.</summary>
public static partial class SaveGame
{
    public const int VERSION = SaveData.VERSION, SLOTS = 3;

    /// <summary>Developer keys that the loaded file names: those of the first developer's run that saved the party.</summary>
    [Party] public static string Origin = "";

    /// <summary>True if the next world is to load the party.</summary>
    [Lasting(Because.HANDOVER)] public static bool LoadOnce;

    /// <summary>A file that the next world reads in place of the party's.</summary>
    [Lasting(Because.HANDOVER)] public static string ReadOnce;

    static bool IsGuest => Lockstep.On && Lockstep.LocalSeat == 1;

    /// <summary>True if parties are saved in this run.</summary>
    public static bool Enabled
    {
        get
        {
            ReadArgs();
            if (GameConfig.Snapshot || IsGuest) return false;
            return debugPath != null || !debugRun && (GameConfig.I.game.saveOn > 0.5f || ReleaseMode.On);
        }
    }

    /// <summary>True if there is a party to go on with.</summary>
    public static bool Exists
    {
        get
        {
            ReadArgs();
            return !GameConfig.Snapshot && (debugPath != null ? File.Exists(debugPath) : HasParty(ContinueId));
        }
    }

    /// <summary>True if this run has developer keys, unless --saving lets it load and save like a player's.</summary>
    public static bool DebugRun
    {
        get
        {
            ReadArgs();
            return debugRun;
        }
    }

    /// <summary>True if a launch key gives this run a file of its own to load and save.</summary>
    public static bool Probe
    {
        get
        {
            ReadArgs();
            return debugPath != null;
        }
    }

    /// <summary>Seconds after the loading of each world at which a launch key wants a save; NaN without one.</summary>
    public static float WriteAt
    {
        get
        {
            ReadArgs();
            return writeAt;
        }
    }

    /// <summary>The developer keys to store with the party. Once it was saved from a developer's run, it keeps them.</summary>
    public static string OriginForSave
    {
        get
        {
            if (!string.IsNullOrEmpty(Origin)) return Origin;
            return DebugRun ? string.Join(' ', LaunchKeys.All.Where(static key => key.StartsWith("--"))) : "";
        }
    }

    /// <summary>Saves a party; returns false if that failed or this run mustn't save there.</summary>
    /// <param name="path">null for the party's own file, with which its slot then goes on</param>
    public static bool Write(SaveData data, string path = null)
    {
        FinishSaving();
        path = FileFor(data, path, out bool own);
        return path != null && Try(() =>
        {
            WriteParty(path, TextFor(data), own);
            LogWritten(data, path);
            if (own) Saved(data.world.statsId, inPlay: false);
        }, "не записать " + path);
    }

    /// <summary>Path for a save; null if it mustn't be written, or the party has no number.</summary>
    /// <param name="own">Whether it is the party's own file in its slot.</param>
    static string FileFor(SaveData data, string path, out bool own)
    {
        own = path == null && !Probe;
        if (GameConfig.Snapshot || own && IsGuest) return null;
        if (own) Try(() => SplitFromOtherCopies(data), "не узнать, кто записал партию");
        path ??= FilePath;
        if (path == null) Log.Warn("Сохранение: у партии нет номера — записать некуда");
        return path;
    }

    static string TextFor(SaveData data)
    {
        data.version = VERSION;
        if (NumberGate.Faults(data) is not "" and var bad)
            Log.Error($"Сохранение: при чтении эти числа пропадут: {bad} — если они верны, полю нужен [Within] или [AnySize]");
        return Json.Write(data, pretty: true);
    }

    static void LogWritten(SaveData data, string path) =>
        Log.Info($"Сохранение: записан сол {data.world.day}{(data.world.night ? ", ночь" : "")} → {path}");

    /// <summary>
    /// Goes through a record as a save does, and writes nothing: the first time takes many times as long as the next.
    /// </summary>
    public static void Warm(SaveData data)
    {
        NumberGate.Faults(data);
        Json.Write(data, pretty: true);
    }

    /// <param name="inPlay">true if play goes on, so that the disk may take its time</param>
    static void Saved(string id, bool inPlay)
    {
        // The slot in play may be another one by now: the player has just chosen it in the menu.
        int slot = SlotOf(id);
        if (TakesSlot(id, ContinueOf(slot))) SetContinue(slot, id);
        ClearDied(slot);
        GameStats.Saved(inPlay);
        Achievements.Saved(inPlay);
        SaveShot.Write(ShotPath(id));
    }
}
