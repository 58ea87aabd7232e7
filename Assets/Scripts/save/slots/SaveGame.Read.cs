namespace Tarnwel;

// Reads a saved game (a "party"), and sets it aside if no world can be built from it.
public static partial class SaveGame
{
    /// <summary>The file from which this world's party came; null for a new one.</summary>
    [Party] static string takenFrom;

    /// <summary>
    /// A slot's party whose world broke while it was built. It moves aside once a new world stands in its place.
    /// </summary>
    [Lasting(Because.HANDOVER)] static string refused;

    /// <summary>Reads the party that a new world goes on with; null if it begins a new one.</summary>
    public static SaveData Read()
    {
        ReadArgs();
        Finish();
        if (handedText != null) return TakeHanded();
        bool first = !bootRead && !debugRun, wanted = LoadOnce || Probe || loadNow && !debugRun || ReleaseMode.On;
        string path = ReadOnce;
        (ReadOnce, LoadOnce, loadNow) = (null, false, false);
        if (path == null)
        {
            bootRead = true;
            if (!first && !wanted || !Enabled) return null;
            path = debugPath ?? PartyPath(ContinueId);
        }
        var party = File.Exists(path) && path != refused ? ReadFile(path) : null;
        takenFrom = party == null ? null : path;
        return party;
    }

    public static SaveData ReadFile(string path)
    {
        Finish();
        var party = TryRead(path, out bool damaged) ?? (PutSpareBack(path) ? TryRead(path, out damaged) : null);
        if (party != null) return party;
        if (damaged && InSlot(path)) SetAside(path);
        else PlayerFiles.Unread(path);
        return null;
    }

    static bool InSlot(string path) => path == PartyPath(Path.GetFileNameWithoutExtension(path));

    /// <param name="damaged">True if the file's text is broken, so that another try won't help.</param>
    static SaveData TryRead(string path, out bool damaged)
    {
        damaged = false;
        try
        {
            See(path);
            if (Parse(File.ReadAllText(path), path) is { } party) return party;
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
    /// Moves a party aside that can't be read, and puts the state before its last save in its place. Returns false if there is
    /// none.
    /// </summary>
    static bool PutSpareBack(string path)
    {
        string spare = PlayerFiles.SpareOf(path);
        return File.Exists(spare) && VersionOf(spare) == VERSION && Try(() =>
        {
            byte[] bytes = File.ReadAllBytes(spare);
            string aside = PlayerFiles.SetAside(path);
            SafeFile.Write(path, bytes);
            Log.Warn($"Сохранение: запись отложена в {aside}, партия идёт дальше с предыдущей");
        }, "не вернуть предыдущую запись " + spare);
    }

    /// <summary>
    /// Reads a party from a text and repairs its numbers; null if it is of another version. Every party from outside comes
    /// through here, another player's too. Throws a <see cref="FormatException"/> when the text is no JSON.
    /// </summary>
    /// <param name="source">The file or the sender, for the log.</param>
    public static SaveData Parse(string text, string source)
    {
        if (Json.Read<SaveData>(text) is not { version: VERSION } party) return null;
        party.secondSeat ??= new();
        OldSecond.Into(text, party.secondSeat);
        if (NumberGate.Mend(party) is not "" and var bad)
        {
            Log.Warn($"Сохранение: негодные числа заменены исходными ({source}): {bad}");
            PlayerFiles.Unread(source);
        }
        return party;
    }

    /// <summary>Called when no world can be built from the party. Returns whether a world without it may be tried next.</summary>
    public static bool Refuse()
    {
        // A developer who names a file wants to see it fail.
        if (takenFrom == null || takenFrom == debugPath) return false;
        Log.Error($"Сохранение: партию не поднять, идём дальше без неё ({takenFrom})");
        if (InSlot(takenFrom)) refused = takenFrom;
        else LoadOnce = true;
        return true;
    }

    /// <summary>
    /// Moves the refused party aside. Called once a world was built without it, which shows that the party was at fault and not
    /// the game.
    /// </summary>
    public static void SetRefusedAside()
    {
        if (refused != null) SetAside(refused);
        refused = null;
    }

    static void SetAside(string file) =>
        Try(() => Log.Warn($"Сохранение: запись отложена в {PlayerFiles.SetAside(file)}"), "не отложить " + file);
}
