namespace Tarnwel;

// The live configuration and its file, config.json.
public partial class GameConfig
{
    /// <summary>The whole file: developers' switches (see <see cref="Cheats"/>), all values, and the sky's palettes.</summary>
    [Serializable]
    public class ConfigFile
    {
        /// <summary><see cref="Cheats.Pinned"/>.</summary>
        public bool cheatPinned;

        /// <summary>boostBar: <see cref="Cheats.ShowBoost"/>. boostFree: <see cref="Cheats.InfiniteBoost"/>.</summary>
        public bool boostBar = true, boostFree;

        /// <summary>Like the switches of the same names in <see cref="Cheats"/>.</summary>
        public bool autoPay, fastPay, fastMove;

        public GameConfig values = new();
        public SkyGradients.FileData skyPalettes = new();
    }

    [Lasting(Because.SETTING)]
    static ConfigFile store;

    /// <summary>
    /// Whether changes to the configuration and the player's settings stay in memory and aren't written to files: during a bot's
    /// run or a benchmark, and for the guest of a network game.
    /// </summary>
    [Lasting(Because.SETTING)]
    public static bool Frozen;

    public static bool Loaded => store != null;
    public static GameConfig I => Store.values;

    /// <summary>Before the first Load, this reads the file alone, without the player's own settings.</summary>
    public static ConfigFile Store => store ?? ReadFirst();

    /// <summary>Stands apart from Store, which is read thousands of times a frame and only costs nothing while it is short.</summary>
    static ConfigFile ReadFirst()
    {
        store = LoadFile();
        Clamp(store.values);
        return store;
    }

    /// <summary>Builds a new live configuration. References to sections of the old one are not updated.</summary>
    public static void Load() => Load(sharing: adopted != null);

    /// <summary>Loads the host's configuration during a network game, otherwise the file.</summary>
    /// <param name="sharing">True if the old or the new configuration belongs to a network game.</param>
    static void Load(bool sharing)
    {
        var own = store?.values;
        store = adopted == null ? LoadFile() : Copy(adopted);
        settled = Project == null ? null : Copy(store);
        var values = store.values;
        UserPrefs.Apply(values);
        values.game.traceOn = GameTrace.Muted ? 0 : 1;
        if (adopted != null)
        {
            values.game.releaseOn = adopted.values.game.releaseOn;
            values.hardness.difficultyLevel = adopted.values.hardness.difficultyLevel;
        }

        // What a guest has set during a network game is in no file yet.
        if (sharing && own != null) CopyOwn(own, values);
        Clamp(values);
        BiomeSectionAttribute.Unify(values);
        Log.Info(File.Exists(ReadPath)
            ? "Config: прочитан " + ReadPath
            : $"Config: файла нет, значения по умолчанию ({FilePath})");
        Check();
    }

    /// <summary>Reads the file, whatever version wrote it. Returns the built-in values if it can't be read.</summary>
    public static ConfigFile LoadFile() => TryLoad() ?? new();

    /// <summary>
    /// Returns the file for somebody who changes a part of it and writes it back. If it has been damaged since the start, returns
    /// a copy of the live configuration instead, so that nothing that was ever set is lost.
    /// </summary>
    public static ConfigFile FileToChange() => TryLoad() ?? (store == null ? new() : Copy(store));

    /// <summary>Returns the file's configuration, the built-in one if there is no file, and null if it can't be read.</summary>
    static ConfigFile TryLoad()
    {
        if (!File.Exists(ReadPath)) return new ConfigFile();
        try
        {
            return Mended(Parse(File.ReadAllText(ReadPath)), ReadPath);
        }
        catch (Exception e)
        {
            Log.Error($"Config: не удалось прочитать {ReadPath}: {e.Message}");
            TryKeepBroken();
            return null;
        }
    }

    /// <summary>Replaces numbers that make no sense (NaN, far out of range) by the built-in ones, and reports them.</summary>
    static ConfigFile Mended(ConfigFile file, string source)
    {
        if (NumberGate.Mend(file) is not "" and var bad) Log.Warn($"Config: негодные числа заменены исходными ({source}): {bad}");
        return file;
    }

    /// <summary>
    /// Writes what has changed in the live configuration since it was last read or written. Returns false if the disk doesn't take
    /// it.
    /// </summary>
    public static bool Save()
    {
        BiomeSectionAttribute.Unify(I);
        bool written = SaveFile(Frozen ? Store : Joined());
        if (written && !Frozen && settled != null) Edits.Copy(Store, settled, settled, apart: PALETTES);
        UserPrefs.Save();
        return written;
    }

    /// <summary>
    /// Returns false if the disk is full or the file may not be changed. Play goes on then: many switches are saved in passing.
    /// While Frozen, writes nothing and returns true.
    /// </summary>
    public static bool SaveFile(ConfigFile file)
    {
        if (Frozen)
        {
            Log.Info("Config: запись пропущена — настройки заморожены на время прогона бота");
            return true;
        }
        try
        {
            if (endangered) KeepBroken();
            string json = Json.Write(file, pretty: true);
            if (!SaysTheSame(FilePath, json)) SafeFile.Write(FilePath, json);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Config: не записать {FilePath}: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Whether a file holds these settings already. It may lack those that are as built in, or have 1.1 where the game would
    /// write the nearest number. Writing it again would only show up as a change in version control.
    /// </summary>
    static bool SaysTheSame(string path, string json)
    {
        try
        {
            return File.Exists(path) && Json.Write(Json.Read<ConfigFile>(File.ReadAllText(path)), pretty: true) == json;
        }
        catch (Exception)
        {
            // The file is damaged, in whatever way.
            return false;
        }
    }

    /// <summary>
    /// Writes single values that were just changed in the live configuration. Other edits that nobody has saved yet stay out of the
    /// file.
    /// </summary>
    /// <param name="put">Sets these values.</param>
    public static void SaveFields(Action<GameConfig> put) => SaveChanged((into, _, _) => put(into));

    /// <summary>
    /// Changes single values in the running game and in the file. Called for both, "put" keeps what another copy of the game has
    /// set in the file if it only changes an entry of a list.
    /// </summary>
    public static void ChangeFields(Action<GameConfig> put)
    {
        put(I);
        SaveFields(put);
    }

    /// <summary>Back to the built-in values; the switches and the sky's palettes stay.</summary>
    public static void Reset() => Store.values = new GameConfig();

    public static GameConfig Clone(GameConfig values) => Json.Read<GameConfig>(Json.Write(values));

    static ConfigFile Copy(ConfigFile file) => Json.Read<ConfigFile>(Json.Write(file));
}
