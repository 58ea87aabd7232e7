namespace Tarnwel;

// Once in a run, what older versions of the game have left is cleared away, and what this one can't read is set aside.
public static partial class SaveGame
{
    /// <summary>Where parties lay before there were slots. The file CONTINUE lay beside them.</summary>
    const string OLD_FILE = "save.json", OLD_DIR = "saves";

    /// <summary>The part of a save that is read to find out which version of the game wrote it.</summary>
    [Serializable]
    public sealed class VersionOnly
    {
        public int version;
    }

    /// <summary>True once this run has tidied up.</summary>
    [Lasting(Because.PROGRAM)] static bool wiped;

    /// <summary>Tidies up the player's folder, the first time in a run.</summary>
    static void WipeOld()
    {
        if (!Enabled || wiped) return;
        wiped = true;
        Try(() =>
        {
            Delete(InData(OLD_FILE));
            if (Directory.Exists(InData(OLD_DIR)))
            {
                Directory.Delete(InData(OLD_DIR), recursive: true);
                Log.Info($"Сохранение: прежняя папка записей стёрта — теперь слоты save1…save{SLOTS}");
            }
            Delete(InData(CONTINUE));
        }, "прежнюю папку записей не стереть");
        for (int n = 1; n <= SLOTS; n++)
        {
            WipeOldIn(SlotDir(n));
            MendContinue(n);
        }
        for (int n = 1; n <= SLOTS; n++) SplitFromTwin(n);
    }

    /// <summary>
    /// Deletes a slot's parties of older versions and sets aside those that can't be read. Where a party's file is damaged or
    /// missing, its spare copy takes its place.
    /// </summary>
    static void WipeOldIn(string folder) => Try(() =>
    {
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.GetFiles(folder, "*" + PARTY))
        {
            int version = VersionOf(file);
            // A damaged file may look like an old one, but then its spare copy is a party of this version.
            if (version == VERSION || PutSpareBack(file)) continue;
            if (version is > 0 and < VERSION)
            {
                Delete(PlayerFiles.SpareOf(file));
                File.Delete(file);
                Log.Info("Сохранение: запись прежней версии стёрта — " + Path.GetFileName(file));
            }
            // A newer game may still want its file, and a damaged file may be mended.
            else SetAside(file);
        }
        // A folder that bears a party's name gives way to the party's spare copy.
        foreach (string folderInPlace in Directory.GetDirectories(folder, "*" + PARTY)) PutSpareBack(folderInPlace);

        // The game may have ended, or the disk failed, just when a party was to take its spare copy's place.
        foreach (string spare in Directory.GetFiles(folder, PlayerFiles.SpareOf("*" + PARTY)))
        {
            string party = Path.ChangeExtension(spare, null);
            if (!Path.Exists(party)) PutSpareBack(party);
        }
    }, "вайп прежних записей не прошёл");

    /// <summary>
    /// Mends the mark that names a slot's party. If there is no such party, because the mark was damaged or the party was of an
    /// older version, the slot goes on with the party that was saved there last.
    /// </summary>
    static void MendContinue(int slot) => Try(() =>
    {
        if (!Path.Exists(ContinueFileOf(slot))) return;
        // A party that was set aside still counts: the mark isn't damaged.
        string id = ContinueOf(slot);
        if (IsValidId(id) && Directory.GetFileSystemEntries(SlotDir(slot), id + PARTY + "*").Length > 0) return;
        string last = Directory.GetFiles(SlotDir(slot), "*" + PARTY).MaxBy(File.GetLastWriteTimeUtc);
        if (last == null) return;
        SetContinue(slot, Path.GetFileNameWithoutExtension(last));
        Log.Warn($"Сохранение: слот {slot} не помнил своей партии — продолжается последняя, {ContinueOf(slot)}");
    }, "не найти последней партии слота " + slot);

    /// <summary>
    /// Version of the save in a file; 0 if its text doesn't tell. A file that can't be opened at the moment counts as a good one.
    /// </summary>
    static int VersionOf(string file)
    {
        try
        {
            return Json.Read<VersionOnly>(File.ReadAllText(file))?.version ?? 0;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Сохранение: не прочесть {file} — {e.Message}");
            return e is FormatException ? 0 : VERSION;
        }
    }
}
