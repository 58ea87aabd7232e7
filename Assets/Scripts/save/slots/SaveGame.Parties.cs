namespace Tarnwel;

// Parties move to other slots and get other ids, and are erased in the end.
public static partial class SaveGame
{
    /// <summary>Makes the next world load this party.</summary>
    public static void LoadParty(string id)
    {
        Slot = SlotOf(id);
        ContinueId = id;
        ReadOnce = PartyPath(id);
    }

    /// <summary>Moves the party in play, which has no file yet, to another slot, and makes that the slot in play.</summary>
    public static void Adopt(int slot)
    {
        string id = GameStats.PartyId;
        int from = SlotOf(id);
        Slot = slot;
        if (!IsValidId(id) || Slot == from) return;
        RunLog.Relocate(id, Path.Combine(SlotDir(Slot), id + JOURNAL));
        foreach (string ending in new[] { JOURNAL, SHOT })
        {
            string name = id + ending, source = Path.Combine(SlotDir(from), name), target = Path.Combine(SlotDir(Slot), name);
            if (File.Exists(source) && !File.Exists(target))
                Try(() => Move(source, target), $"{name} не переехал в слот {Slot}");
        }
        Log.Info($"Сохранение: партия {id} ещё не записана — переехала из слота {from} в слот {Slot}");
    }

    static void Move(string source, string target)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(target));
        File.Move(source, target);
    }

    /// <summary>Gives a party another id in its slot. Its picture isn't renamed, so it has none until its next save.</summary>
    /// <param name="inside">the id that the party's file itself names; null if it is the file's name</param>
    public static void RenameParty(string from, string to, string inside = null) => Try(() =>
    {
        if (!IsValidId(from) || !IsValidId(to)) return;
        RenameIn(SlotDir(SlotOf(from)), from, to, inside ?? from);
        for (int n = 1; n <= SLOTS; n++)
            if (ContinueOf(n) == from) SetContinue(n, to);
    }, $"не переименовать партию {from} → {to}");

    /// <summary>Renames a party's file and its journal in one slot's folder.</summary>
    static void RenameIn(string folder, string from, string to, string inside)
    {
        string source = Path.Combine(folder, from), target = Path.Combine(folder, to);
        if (File.Exists(source + PARTY) && !File.Exists(target + PARTY))
        {
            string text = File.ReadAllText(source + PARTY);
            foreach (string colon in new[] { "\": \"", "\":\"" })
                text = text.Replace($"\"statsId{colon}{inside}\"", $"\"statsId{colon}{to}\"");
            SafeFile.Write(target + PARTY, text);
            RememberContent(target + PARTY, text);
            Delete(PlayerFiles.SpareOf(source + PARTY));
            File.Delete(source + PARTY);
        }
        if (File.Exists(source + JOURNAL) && !File.Exists(target + JOURNAL)) File.Move(source + JOURNAL, target + JOURNAL);
    }

    /// <summary>
    /// Makes the party of a slot findable if the player has brought its file there from another slot: of two files with one id
    /// only the first would ever be found.
    /// </summary>
    static void SplitFromTwin(int slot) => Try(() =>
    {
        string id = ContinueOf(slot);
        int first = SlotFound(id);
        if (!IsValidId(id) || first == slot || !File.Exists(Path.Combine(SlotDir(slot), id + PARTY))) return;
        if (File.Exists(Path.Combine(SlotDir(first), id + PARTY))) NameCopy(id, slot, first);
        else if (id != GameStats.PartyId) BringJournal(id, slot, first);
    }, "не разобраться с копией партии в слоте " + slot);

    /// <summary>Gives the copy of a party an id of its own. The original keeps its id in the slot "first".</summary>
    static void NameCopy(string id, int slot, int first)
    {
        if (slot == Slot && id == GameStats.PartyId) return;
        string here = Path.Combine(SlotDir(slot), id), own = GameStats.GiveTwinOwnId(id, here + PARTY);
        RenameIn(SlotDir(slot), id, own, inside: id);
        if (File.Exists(here + SHOT)) File.Move(here + SHOT, Path.Combine(SlotDir(slot), own + SHOT));
        SetContinue(slot, own);
        Log.Warn($"Сохранение: партия {id} лежит и в слоте {first} — в слоте {slot} она теперь {own}");
    }

    /// <summary>
    /// Fetches the journal of a party whose file was moved. One that is there already stays, and the other is set aside.
    /// </summary>
    static void BringJournal(string id, int slot, int from)
    {
        string here = Path.Combine(SlotDir(slot), id), there = Path.Combine(SlotDir(from), id);
        File.Move(there + JOURNAL, File.Exists(here + JOURNAL) ? there + ".old" + JOURNAL : here + JOURNAL, overwrite: true);
        if (ContinueOf(from) == id) SetContinue(from, "");
    }

    /// <summary>Deletes a party's files, but not the journal of the party in play, which is still being written.</summary>
    public static void DropParty(string id) => Try(() =>
    {
        string party = PartyPath(id), shot = ShotPath(id), journal = LogPath(id);
        if (id != GameStats.PartyId) Delete(journal);
        Delete(shot);
        if (party == null) return;

        // The spare copy first: one that is left alone would bring the party back.
        Delete(PlayerFiles.SpareOf(party));
        Delete(party);
        for (int n = 1; n <= SLOTS; n++)
        {
            if (ContinueOf(n) != id) continue;
            SetContinue(n, "");
            ClearDied(n);
        }
    }, "не стереть запись партии " + id);

    /// <summary>
    /// Makes the next party in this slot a new one. The old one stays in the statistics. If a launch key names a file in place of
    /// the slots, that file is deleted instead.
    /// </summary>
    public static void Erase()
    {
        if (!Enabled) return;
        Try(() =>
        {
            Delete(debugPath);
            if (debugPath != null) return;
            ContinueId = "";
            Log.Info("Сохранение: следующая партия — новая; запись прежней остаётся в статистике");
        }, "не стереть");
    }

    /// <summary>Empties a slot, 0 being the one in play. Its party stays in the statistics.</summary>
    public static void EraseByPlayer(int slot)
    {
        if (!Enabled) return;
        if (slot == 0 || slot == Slot)
        {
            Erase();
            ClearDied(Slot);
            return;
        }
        SetContinue(slot, "");
        ClearDied(slot);
        Log.Info($"Сохранение: слот {slot} стёрт; запись его партии остаётся в статистике");
    }

    static void Delete(string file)
    {
        FinishSaving();
        if (File.Exists(file)) File.Delete(file);
    }
}
