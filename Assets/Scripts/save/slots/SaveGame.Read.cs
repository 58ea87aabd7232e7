namespace Tarnwel;

// Reads a saved game (a "party"), and sets it aside if no world can be built from it.
public static partial class SaveGame
{
    /// <summary>
    /// The file from which this world's party came; words that are no path if it was handed over in memory; null for a new party.
    /// </summary>
    [Party] static string takenFrom;

    /// <summary>True if this world's party was handed over, after a flight for example, and not loaded from its slot.</summary>
    public static bool WasHandedOver => takenFrom != null && takenFrom != debugPath && !InSlot(takenFrom);

    /// <summary>
    /// A slot's party whose world broke while it was built. It moves aside once another world stands in its place.
    /// </summary>
    [Lasting(Because.HANDOVER)] static string refused;

    /// <summary>True if a world built from that party's spare copy, the save before its last one, broke too.</summary>
    [Lasting(Because.HANDOVER)] static bool spareRefused;

    /// <summary>
    /// Reads the party that a new world goes on with; null if it begins a new one. Throws an <see cref="IOException"/> if a party
    /// that was handed over can't be read: the next try then goes on with its last save.
    /// </summary>
    public static SaveData Read()
    {
        ReadArgs();
        FinishSaving();
        if (handedText != null) return TakeHanded();
        // A player's first world goes on with his party by itself. Later ones do so only when asked, or in release mode.
        bool first = !bootRead && !debugRun, wanted = LoadOnce || Probe || loadNow && !debugRun || ReleaseMode.On;
        string path = ReadOnce;
        bool handed = path != null && !InSlot(path);
        (ReadOnce, LoadOnce, loadNow) = (null, false, false);
        if (path == null)
        {
            bootRead = true;
            if (!first && !wanted || !Enabled) return null;
            path = debugPath ?? PartyPath(ContinueId);
        }
        var party = !File.Exists(path) ? null : path == refused ? ReadSpare(path) : ReadFile(path);
        takenFrom = party != null || handed ? path : null;
        return party ?? (handed ? throw new IOException("не прочесть переданную партию " + path) : null);
    }

    /// <summary>Reads the state before a refused party's last save; null if there is none or it was refused too.</summary>
    static SaveData ReadSpare(string path)
    {
        string spare = PlayerFiles.SpareOf(path);
        return File.Exists(spare) && !spareRefused ? TryRead(spare, out _) : null;
    }

    public static SaveData ReadFile(string path)
    {
        FinishSaving();
        var party = TryRead(path, out bool damaged);
        if ((party == null || SpareKnowsMore(path, party)) && PutSpareBack(path)) party = TryRead(path, out damaged);
        if (party != null) return party;
        if (damaged && InSlot(path)) SetAside(path);
        else PlayerFiles.KeepAtNextWrite(path);
        return null;
    }

    /// <summary>
    /// Whether a party has lost a biome that was whole before its last save. One damaged letter is enough for that: the game no
    /// longer knows the biome's name, or can't read the record of one that the party has left, or finds no such record.
    /// </summary>
    static bool SpareKnowsMore(string path, SaveData party)
    {
        string spare = PlayerFiles.SpareOf(path);
        if (!File.Exists(spare) || TryRead(spare, out _) is not { } before || !HasItsBiomes(before)) return false;
        return !HasItsBiomes(party) || !BiomesOf(before).All(BiomesOf(party).Contains);
    }

    static IEnumerable<string> BiomesOf(SaveData party) => party.atlas.Select(static stored => stored.key).Append(party.biome);

    static bool HasItsBiomes(SaveData party) =>
        Biomes.ByKey(party.biome) != null && party.atlas.TrueForAll(static stored => stored.Read(out _) != null);

    static bool InSlot(string path) => path == PartyPath(Path.GetFileNameWithoutExtension(path));

    /// <param name="damaged">True if the file's text is broken, so that another try won't help.</param>
    static SaveData TryRead(string path, out bool damaged)
    {
        damaged = false;
        try
        {
            string text = ReadPatiently(path);
            RememberContent(path, text);
            if (Parse(text, path, PlayerFiles.SpareOf(path)) is { } party) return party;
            Log.Warn($"Сохранение: запись другой версии ({path})");
        }
        catch (Exception e)
        {
            damaged = e is FormatException;
            Log.Warn($"Сохранение: не прочесть {path} — {e.Message}");
        }
        return null;
    }

    /// <summary>
    /// Reads a file that another program, such as a backup, may hold for a moment. One that the player may not read, although it
    /// is his, is made readable.
    /// </summary>
    static string ReadPatiently(string path)
    {
        const int TRIES = 20, PAUSE_MS = 100;
        for (int i = 1; ; i++)
        {
            try
            {
                return File.ReadAllText(path);
            }
            catch (IOException) when (i < TRIES && File.Exists(path))
            {
                Thread.Sleep(PAUSE_MS);
            }
            catch (UnauthorizedAccessException) when (i == 1 && File.Exists(path) && !OperatingSystem.IsWindows())
            {
                File.SetUnixFileMode(path, File.GetUnixFileMode(path) | UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }
        }
    }

    /// <summary>
    /// Puts the state before a party's last save back in its place, and moves aside what is there. Returns false if that fails.
    /// </summary>
    static bool PutSpareBack(string path)
    {
        string spare = PlayerFiles.SpareOf(path);
        return File.Exists(spare) && VersionOf(spare) == VERSION && Try(() =>
        {
            string aside = Path.Exists(path) ? $"запись отложена в {PlayerFiles.SetAside(path)}" : "записи нет";
            // A full disk has no room for a copy.
            File.Move(spare, path);
            RememberContent(path, File.ReadAllText(path));
            Log.Warn($"Сохранение: {aside}, партия идёт дальше с предыдущей ({path})");
        }, "не вернуть предыдущую запись " + spare);
    }

    /// <summary>
    /// Reads a party from a text and repairs its numbers; null if it is of another version. Every party from outside comes
    /// through here, another player's too. Throws a <see cref="FormatException"/> when the text is no JSON.
    /// </summary>
    /// <param name="source">The file or the sender, for the log.</param>
    /// <param name="before">File of the party's save before this one, which replaces what is damaged.</param>
    public static SaveData Parse(string text, string source, string before = null)
    {
        if (Json.Read<SaveData>(text, out bool whole) is not { version: VERSION } party) return null;
        var last = whole && NumberGate.Faults(party) == "" ? null : StateBefore(party, before);
        if (last != null && !whole)
        {
            Log.Warn($"Сохранение: чего в записи нет, взято из предыдущей ({source})");
            // Read once more: "last" must stay as it was, to mend the numbers below.
            party = StateBefore(party, before);
            Json.ReadInto(text, party);
        }
        party.secondSeat ??= new();
        OldSecond.Into(text, party.secondSeat);
        if (NumberGate.Mend(party, last ?? new()) is not "" and var bad)
        {
            Log.Warn($"Сохранение: негодные числа заменены исходными ({source}): {bad}");
            PlayerFiles.KeepAtNextWrite(source);
        }
        party.atlas = [.. party.atlas.Where(static stored => stored.MendKey()).DistinctBy(static stored => stored.key)];
        return party;
    }

    /// <summary>
    /// Reads the state of a party at the save before this one; null if that can't be read, or if the party was in another biome
    /// then. A damaged file may lack the biome's name or its seed, but hardly both.
    /// </summary>
    static SaveData StateBefore(SaveData party, string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (Json.Read<SaveData>(ReadPatiently(path)) is not { version: VERSION } before) return null;
            NumberGate.Mend(before);
            return before.biome == party.biome || before.world.places.seed == party.world.places.seed ? before : null;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>
    /// Called when no world can be built from the party. Returns whether another world may be tried next: that of the save
    /// before, and then one without the party.
    /// </summary>
    public static bool PrepareRetry()
    {
        // A developer who names a file wants to see it fail.
        if (takenFrom == null || takenFrom == debugPath) return false;
        Log.Error($"Сохранение: партию не поднять, идём дальше без неё ({takenFrom})");
        if (InSlot(takenFrom)) (spareRefused, refused) = (takenFrom == refused, takenFrom);
        LoadOnce = true;
        return true;
    }

    /// <summary>
    /// Moves the refused party aside. Called once another world was built, which shows that the party was at fault and not the
    /// game.
    /// </summary>
    public static void SetRefusedAside()
    {
        if (refused == null) return;
        if (takenFrom != refused || !PutSpareBack(refused))
        {
            SetAside(refused);
            if (File.Exists(PlayerFiles.SpareOf(refused))) SetAside(PlayerFiles.SpareOf(refused));
        }
        (refused, spareRefused) = (null, false);
    }

    static void SetAside(string file) =>
        Try(() => Log.Warn($"Сохранение: запись отложена в {PlayerFiles.SetAside(file)}"), "не отложить " + file);
}
