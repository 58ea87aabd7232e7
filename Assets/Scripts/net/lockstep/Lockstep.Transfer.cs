namespace Tarnwel;

// The host sends its whole party, and both sides build a new world from it: at the start, when the two worlds differ, and after
// the host has changed its settings. The bare numbers are places in a message, in bytes.
public static partial class Lockstep
{
    /// <summary>Bytes of the party in one message, and before them.</summary>
    const int CHUNK = 1100, BLOB_HEAD = 15;

    /// <summary>Maximum number of messages of the party that are sent in a frame.</summary>
    const int CHUNKS_PER_FRAME = 24;

    /// <summary>Copies of the last confirmation that are sent at once, since some may get lost.</summary>
    const int DONE_COPIES = 5;
    const int CHUNKS_MAX = SharedParty.PACKED_MAX / CHUNK;

    /// <summary>Number of the transfer that is under way, or was the last.</summary>
    [Lasting(Because.LINK)] static int blobId;

    /// <summary>
    /// Number of transfers that this host has begun in this run. It goes on in the next game, where a late farewell or a late
    /// piece of the last one would otherwise pass for new.
    /// </summary>
    [Lasting(Because.LINK)] static int transfers;

    /// <summary>On the host: the packed party, and the first chunk that the guest hasn't confirmed.</summary>
    [Lasting(Because.LINK)] static byte[] blob;
    [Lasting(Because.LINK)] static int blobNext;

    /// <summary>
    /// On the guest: the chunks of the party, null for those that haven't come, and the number of these. The messages PARTS are
    /// about something else: the sections of a world.
    /// </summary>
    [Lasting(Because.LINK)] static byte[][] parts;
    [Lasting(Because.LINK)] static int partsLeft;

    /// <summary>Cheats, a bit for each: those of the shared party, and the guest's own for when it is home again.</summary>
    [Lasting(Because.LINK)] static byte sharedCheats, ownCheats;

    /// <summary>The colour, as an index in Seat.GLASS, that our player takes along into the next world; −1 without a partner.</summary>
    [Lasting(Because.LINK)] static int ownGlass = -1;

    /// <summary>The ConfigHash of what the host has last shared.</summary>
    [Lasting(Because.LINK)] static uint syncCfg;

    static string blobPath => Path.Combine(Folders.Cache, "net_party.json");

    /// <summary>Hash of what a developer may change on the host in the middle of play: the configuration, and rooms' walls.</summary>
    static uint ConfigHash => Fnv(GameConfig.WorldJson() + Json.Write(SecretStops.Capture()));

    static int ChunkCount => (blob.Length + CHUNK - 1) / CHUNK;

    /// <summary>
    /// Whether the host's party can be sent now: it can be saved, its world has opened, and he isn't leaving it for another one.
    /// </summary>
    static bool MayShare =>
        World.I.Alive() is { CanSave: true, Opened: true } && !ReleaseMenu.ChangesParty && !Scenes.Ending;

    static void BeginSending()
    {
        // The next world comes from a temporary file. Whoever ends the game before it stands must find his party again.
        World.I.Alive()?.WriteSave();
        // The next world closes the unit designer, and with it ends what isn't saved there. The guest must not get that.
        UnitFit.Forget();
        if (World.I.Alive()?.NetSave() is not { } save || !Keep(save)) return;
        var party = new SharedParty(SharedParty.CheatsNow, GameConfig.StoreJson(), save);
        (syncCfg, sharedCheats) = (ConfigHash, party.Cheats);
        Freeze(true);
        GameConfig.Adopt(party.Config, guest: false);
        (blob, blobNext) = (party.Pack(), 0);
        blobId = ++transfers;
        Enter(Phase.Sending);
        Log.Info($"Сеть: гость постучался — шлём настройки и запись, {blob.Length} байт сжатыми");
    }

    /// <summary>
    /// Writes the file that the next world is built from. If that fails, ends the game over the network and returns false.
    /// </summary>
    static bool Keep(string save)
    {
        try
        {
            SafeFile.Write(blobPath, save);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Break($"Сеть: общую запись не записать — {error.Message}");
            return false;
        }
    }

    static void SendBlob()
    {
        for (int index = blobNext; index < Math.Min(blobNext + CHUNKS_PER_FRAME, ChunkCount); index++)
        {
            int length = Math.Min(CHUNK, blob.Length - index * CHUNK);
            BeginMessage(BLOB, blobId);
            PutInt(5, ChunkCount);
            PutInt(9, index);
            PutShort(13, length);
            Array.Copy(blob, index * CHUNK, outBuf, BLOB_HEAD, length);
            Send(BLOB_HEAD + length);
        }
    }

    /// <param name="held">Number of chunks that the guest has before the first that is missing.</param>
    /// <param name="done">Whether the guest has unpacked the party, so that both can build its world.</param>
    static void ReadAck(int held, bool done)
    {
        if (held > blobNext && held <= ChunkCount) (blobNext, movedAt) = (held, Now);
        if (done) Reload();
    }

    /// <summary>Tells the host how many chunks of the party this guest has got without a gap.</summary>
    /// <param name="done">Whether the guest has unpacked the party, so that both can build its world.</param>
    static void AckBlob(bool done)
    {
        if (parts == null) return;
        int gap = Array.IndexOf(parts, null);
        BeginMessage(BLOB_ACK, blobId);
        PutInt(5, gap < 0 ? parts.Length : gap);
        outBuf[9] = done ? (byte)1 : (byte)0;
        Send(10, done ? DONE_COPIES : 1);
    }

    static void ReadBlob(ReadOnlySpan<byte> m)
    {
        int id = GetInt(m, 1), count = GetInt(m, 5), index = GetInt(m, 9), length = GetShort(m, 13);
        if (count is < 1 or > CHUNKS_MAX || index < 0 || index >= count || length > CHUNK || m.Length < BLOB_HEAD + length)
            return;
        // A late piece of an older party must not interrupt the one that is coming in.
        if (id < blobId) return;
        if (phase != Phase.Knock)
        {
            Enter(Phase.Knock);
            Freeze(true);
            Log.Info("Сеть: хозяин выравнивает мир — принимаем запись");
        }
        if (parts?.Length != count || id != blobId) (blobId, parts, partsLeft) = (id, new byte[count][], count);
        if (parts[index] != null) return;
        (parts[index], movedAt) = (m.Slice(BLOB_HEAD, length).ToArray(), Now);
        if (--partsLeft == 0) TakeParty([.. parts.SelectMany(static part => part)]);
    }

    static void TakeParty(byte[] packed)
    {
        if (!SharedParty.TryUnpack(packed, out var party, out string fault))
        {
            Break("Сеть: запись хозяина не принята — " + fault);
            return;
        }
        if (!Keep(party.Save)) return;
        if (!Pair) ownCheats = SharedParty.CheatsNow;
        GameConfig.Adopt(party.Config, guest: true);
        sharedCheats = party.Cheats;
        var save = Json.Read<SaveData>(party.Save);
        SecretStops.Borrow(save);
        LaunchKeys.Borrow(save);
        UnitFit.UseHostValues(save);
        Log.Info($"Сеть: запись хозяина принята — {party.Length} байт, поднимаем его партию");
        AckBlob(done: true);
        Reload();
    }

    /// <summary>Builds a new world from the party that was transferred.</summary>
    static void Reload()
    {
        (epoch, flights, Pair, lastInputs) = (blobId, 0, true, null);
        SettingsMenu.StaysOpen = World.I.Alive() is { SettingsOpen: true };
        LeaveWorld();
        SaveGame.ReadOnce = blobPath;
        Log.Info("Сеть: мир поднимается из общей записи");
        Scenes.Reload();
    }

    /// <summary>
    /// Gives a shared world the party's cheats. Called when it has read its launch keys, which may differ on the two sides.
    /// </summary>
    public static void ShareCheats()
    {
        if (On && Pair) SharedParty.CheatsNow = sharedCheats;
    }

    /// <summary>
    /// Readies the link for the next world, which the caller builds by a reload. Called on both sides at the same tick.
    /// </summary>
    public static void WorldReload()
    {
        if (!On || !Pair) return;
        if (Running) lastInputs = outBuf[..WriteInputs()];
        flights++;
        LeaveWorld();
        Log.Info("Сеть: перелёт — мир поднимается заново у обоих");
    }

    /// <summary>Takes the network's step out of the frame until the next world is built. The two sides stay connected.</summary>
    static void LeaveWorld()
    {
        (parts, blob, ownGlass) = (null, null, Seat.Two ? Seat.All[LocalSeat].Glass : -1);
        SlowMotion.Drop();
        FeedEmpty();
        RemoveNetStep();
        Enter(Phase.Reloading);
    }
}
