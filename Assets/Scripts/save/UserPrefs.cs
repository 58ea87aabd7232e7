namespace Tarnwel;

/// <summary>
/// The player's own settings, which replace the shipped ones until the game is updated. Developers have none: theirs go into
/// the project's configuration itself.
/// </summary>
public static class UserPrefs
{
    // What a new player starts with. NEW_SCREEN 1 is a borderless full screen; NEW_DIFFICULTY 1 the middle of three.
    const float NEW_SFX = 0.7f, NEW_MUSIC = 0.7f, NEW_VSYNC = 1, NEW_SCREEN = 1, NEW_DIFFICULTY = 1, NEW_FPS = 0;

    /// <summary>Stands for a setting that the player's file lacks. The game always writes all of them, touched or not.</summary>
    const float UNSET = -1;

    /// <summary>Number of values that <see cref="Field"/> knows.</summary>
    const int COUNT = 10;

    /// <summary>What the player's file holds. A value below 0 counts as missing. fps: 1 to show the frame counter.</summary>
    [Serializable]
    public sealed class Data
    {
        public string version;
        public float sfx = UNSET, music = UNSET, vsync = UNSET, screenMode = UNSET;
        public float difficulty = UNSET, scale = UNSET, fps = UNSET;
    }

    /// <summary>The values as they were last read, or given to the disk.</summary>
    [Lasting(Because.SETTING)] static readonly float[] written = new float[COUNT];

    /// <summary>Whether "written" has been filled.</summary>
    [Lasting(Because.SETTING)] static bool known;

    /// <summary>
    /// This copy's own settings when the file was last read or written. What differs from them has been changed here; Joined
    /// takes the rest from the file, where another copy of the game may have changed it.
    /// </summary>
    [Lasting(Because.SETTING)] static Data stored;

    /// <summary>This copy's own settings until the disk has taken them: they are on their way, or it has refused them.</summary>
    [Lasting(Because.SETTING)] static volatile Data unwritten;

    /// <summary>True in the shipped game, false in a developer's run beside the project.</summary>
    static bool Shipped => GameConfig.Project == null;
    static string FilePath => Path.Combine(Folders.Persistent, "prefs.json");

    /// <summary>
    /// The i-th of the configuration's values that are kept. Only developers change releaseOn, sfxOn and music.on, so
    /// <see cref="Data"/> has none of these.
    /// </summary>
    static ref float Field(GameConfig config, int i)
    {
        switch (i)
        {
            case 0:  return ref config.game.releaseOn;
            case 1:  return ref config.sounds.sfx;
            case 2:  return ref config.sounds.sfxOn;
            case 3:  return ref config.music.volume;
            case 4:  return ref config.music.on;
            case 5:  return ref config.game.vsync;
            case 6:  return ref config.game.screenMode;
            case 7:  return ref config.hardness.difficultyLevel;
            case 8:  return ref config.game.viewScale;
            default: return ref config.game.fpsOn;
        }
    }

    /// <summary>Copies the values that differ from those in "before"; all of them if that is null.</summary>
    static void Put(GameConfig to, GameConfig from, GameConfig before)
    {
        for (int i = 0; i < COUNT; i++)
            if (before == null || !Field(before, i).Equals(Field(from, i))) Field(to, i) = Field(from, i);
    }

    static void Remember(GameConfig config)
    {
        for (int i = 0; i < COUNT; i++) written[i] = Field(config, i);
        known = true;
    }

    /// <summary>
    /// Replaces the shipped values by the player's settings, or by those of a new player once the game has been updated.
    /// </summary>
    public static void Apply(GameConfig values)
    {
        if (Shipped)
        {
            var prefs = unwritten ?? PlayerFiles.Read<Data>(FilePath, "Настройки игрока");
            if (prefs?.version != App.Version) prefs = new();
            values.game.releaseOn = 1;
            values.sounds.sfx = Pick(prefs.sfx, NEW_SFX);
            values.music.volume = Pick(prefs.music, NEW_MUSIC);
            values.game.vsync = Pick(prefs.vsync, NEW_VSYNC);
            values.game.screenMode = Pick(prefs.screenMode, NEW_SCREEN);
            values.hardness.difficultyLevel = Pick(prefs.difficulty, NEW_DIFFICULTY);
            values.game.viewScale = Pick(prefs.scale, NewScale(DisplayHeight));
            values.game.fpsOn = Pick(prefs.fps, NEW_FPS);
        }
        Remember(values);
        if (unwritten == null) stored = DataOf(values);
    }

    static float Pick(float stored, float fresh) => stored >= 0 ? stored : fresh;

    static int DisplayHeight => Display.DesktopMode.Height is > 0 and var height ? height : Display.Height;

    /// <summary>View scale of a new player, by the height of his display.</summary>
    internal static float NewScale(int height) => height switch
    {
        < 1 => 1,
        < 1080 => 0.8f,
        1080 => 0.9f,
        _ => 1,
    };

    /// <summary>
    /// Saves the settings if something has changed since the last time. What the guest of a network game changes is saved when
    /// that is over.
    /// </summary>
    public static void Keep()
    {
        if (!known || GameConfig.Frozen) return;
        // The first value, release mode, isn't the player's to set in the shipped game.
        for (int i = Shipped ? 1 : 0; i < COUNT; i++)
        {
            if (written[i].Equals(Field(GameConfig.I, i))) continue;
            Save();
            return;
        }
    }

    public static void Save()
    {
        if (GameConfig.Frozen) return;
        var config = GameConfig.I;
        Remember(config);
        if (App.Batch) return;
        if (Shipped)
        {
            // A held arrow changes the volume many times a second, and each time a slow disk would stop the game.
            unwritten = DataOf(config);
            string path = FilePath;
            PlayerFiles.RunInBackground(() => Try(() => WriteNewest(path)));
        }
        else Try(() => GameConfig.SaveChanged(Put));
    }

    static bool Try(Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception e)
        {
            Log.Error("Настройки игрока: не записать: " + e.Message);
            return false;
        }
    }

    /// <summary>Writes the newest settings, unless the disk has them: of many changes in a row, it gets the last one.</summary>
    static void WriteNewest(string path)
    {
        if (unwritten is not { } ours) return;
        PlayerFiles.Write(path, Json.Write(Joined(ours, path), pretty: true));
        stored = ours;
        Interlocked.CompareExchange(ref unwritten, null, ours);
    }

    /// <summary>Takes from the file what another copy of the game has set meanwhile, unless it was changed here too.</summary>
    static Data Joined(Data ours, string path)
    {
        var theirs = PlayerFiles.Read<Data>(path, "Настройки игрока");
        if (stored == null || theirs?.version != ours.version) return ours;
        foreach (var field in typeof(Data).GetFields())
            if (!Equals(field.GetValue(ours), field.GetValue(stored))) field.SetValue(theirs, field.GetValue(ours));
        return theirs;
    }

    internal static Data DataOf(GameConfig config) => new()
    {
        version = App.Version, sfx = config.sounds.sfx, music = config.music.volume, vsync = config.game.vsync,
        screenMode = config.game.screenMode,
        difficulty = config.hardness.difficultyLevel, scale = config.game.viewScale, fps = config.game.fpsOn,
    };
}
