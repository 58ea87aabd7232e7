namespace Tarnwel;

/// <summary>
/// The test ground's own save file, apart from the parties. In a copied project folder it is neither read nor written.
/// </summary>
public static class SandboxSave
{
    [Serializable]
    public sealed class Slot
    {
        /// <summary>The name of a <see cref="Sandbox.Preset"/>.</summary>
        public string preset = nameof(Sandbox.Preset.Empty);

        /// <summary>Whether the hero was on the test ground. He comes back to the middle of the view.</summary>
        public bool hero;

        /// <summary>World x at which the hero was. It is written, but not read.</summary>
        public float heroX;

        /// <summary>What stands on the test ground, as a party's file would save it.</summary>
        public SaveData stand;

        /// <summary>X of each wall and each annex, in the order of their records.</summary>
        public List<float> wallX = [], annexX = [];

        /// <summary>Things that a party's record doesn't put up. It may still hold their state.</summary>
        public List<Thing> things = [];
    }

    /// <summary>A thing by its key in the catalogue.</summary>
    [Serializable]
    public sealed class Thing
    {
        public string key = "";
        public float x;
    }

    public static string Path => System.IO.Path.Combine(Folders.Persistent, "save_polygon.json");
    public static bool Exists => !GameConfig.Snapshot && File.Exists(Path);

    public static bool Write(Slot slot)
    {
        if (GameConfig.Snapshot) return false;
        try
        {
            // A file that can't be read is kept under another name.
            Read();
            PlayerFiles.Write(Path, Json.Write(slot, pretty: true));
            Log.Info($"Полигон: площадка записана — {Path}");
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Полигон: записать площадку не вышло — {error.Message}");
            return false;
        }
    }

    /// <summary>Reads the slot; null if there is none, or if it can't be read.</summary>
    public static Slot Read()
    {
        if (!Exists) return null;
        try
        {
            var slot = Json.Read<Slot>(File.ReadAllText(Path));
            if (slot != null && NumberGate.Mend(slot) is not "" and var bad)
                Log.Warn($"Полигон: негодные числа в записи площадки заменены исходными: {bad}");
            return slot;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            PlayerFiles.KeepAtNextWrite(Path);
            Log.Warn($"Полигон: запись площадки не прочиталась — {error.Message}");
            return null;
        }
    }

    public static bool Erase()
    {
        if (GameConfig.Snapshot) return false;
        try
        {
            File.Delete(Path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Полигон: стереть запись площадки не вышло — {error.Message}");
            return false;
        }
    }
}
