using System.Text;

namespace Tarnwel;

// Once a second both sides hash their world. When the hashes differ they find out where, the host writes both sides' texts
// of those sections into its log, and then it sends the party again. The bare numbers are places in a message, in bytes.
public static partial class Lockstep
{
    /// <summary>Ticks from one comparison of the worlds to the next.</summary>
    public const int HASH_EVERY = 60;

    /// <summary>
    /// Ticks after a repair within which worlds that differ again count as beyond repair. A repair builds the world anew, and its
    /// ticks begin at 0 again.
    /// </summary>
    const int GIVE_UP_TICKS = 600;

    /// <summary>Seconds that the host waits for the guest's texts.</summary>
    const double PARTS_WAIT = 0.5;

    /// <summary>
    /// Bytes in front of the content: in the message with the sections' hashes, and in one with a piece of a section's text.
    /// </summary>
    const int PARTS_HEAD = 11, DATA_HEAD = 17;

    /// <summary>Maximum bytes of text in one message.</summary>
    const int DATA_CHUNK = 1200;

    /// <summary>How many times a message with hashes, and one with a piece of text, is sent in case it gets lost.</summary>
    const int PARTS_COPIES = 3, DATA_COPIES = 2;

    /// <summary>Hashes that may wait for their match.</summary>
    const int HASHES_KEPT = 8;

    /// <summary>Maximum number of messages of one text: a letter has up to three bytes.</summary>
    const int DATA_CHUNKS_MAX = 3 * WorldHashes.NET_LOG_CHARS / DATA_CHUNK + 1;

    /// <summary>The latest hashes of the two worlds, by <see cref="SlotOf"/>.</summary>
    [Lasting(Because.LINK)]
    static readonly (int Tick, uint Hash)[] mine = new (int, uint)[HASHES_KEPT], theirs = new (int, uint)[HASHES_KEPT];

    /// <summary>The last ticks whose section hashes were sent, and were received; −1 before the first.</summary>
    [Lasting(Because.LINK)] static int partsSent = -1, partsHeard = -1;

    /// <summary>Number of texts that the host still expects; −1 before the first.</summary>
    [Lasting(Because.LINK)] static int dataLeft = -1;

    /// <summary>On the host: for each section the pieces of the guest's text; null for one that hasn't come.</summary>
    [Lasting(Because.LINK)] static readonly Dictionary<int, byte[][]> partData = [];

    /// <summary>Time at which the host sends the party again: 0 for at once, −1 for not at all.</summary>
    [Lasting(Because.LINK)] static double resyncDue = -1;

    /// <summary>Whether the worlds have been repaired and haven't yet proved to stay equal.</summary>
    [Lasting(Because.LINK)] static bool afterResync;

    /// <summary>Whether repaired worlds have differed again, so that the game ends.</summary>
    [Lasting(Because.LINK)] static bool giveUp;

    /// <summary>How often the hashes have differed in this run, whether or not a repair followed.</summary>
    [Lasting(Because.LINK)] static int resyncs;
    public static int Mismatches => resyncs;

    /// <summary>How often the hashes have agreed in this run.</summary>
    [Lasting(Because.LINK)] public static int Matches { get; private set; }

    static bool IsHashTick(int tick) => tick > 0 && tick % HASH_EVERY == 0;
    static int SlotOf(int tick) => tick / HASH_EVERY % HASHES_KEPT;

    static void ForgetReport()
    {
        resyncDue = partsSent = partsHeard = dataLeft = -1;
        partData.Clear();
    }

    /// <summary>
    /// Whether the host has a reason to send the party again after this tick. True also crosses off what asked for that, so this
    /// is called only once per tick.
    /// </summary>
    static bool ResendDue(int tick)
    {
        if (!MayShare) return false;
        if (resyncDue >= 0 && Now >= resyncDue)
        {
            (resyncDue, afterResync) = (-1, true);
            return true;
        }
        if (!IsHashTick(tick)) return false;
        if (tick == resyncAt && !resyncUsed)
        {
            resyncUsed = true;
            Log.Info("Сеть: проверка — выравниваем мир через запись (--net-resync)");
            return true;
        }
        if (ConfigHash == syncCfg) return false;
        Log.Info("Сеть: настройки хозяина сменились — выравниваем мир через запись");
        return true;
    }

    /// <summary>Hashes our world if this tick is one for that, and sends the hash.</summary>
    static void CheckWorld(int tick)
    {
        if (!IsHashTick(tick) || !World.I.Lives()) return;
        Watchdog.Mark("сеть: отпечаток");
        uint hash = World.I.WorldHash(tick);
        mine[SlotOf(tick)] = (tick, hash);
        BeginMessage(WORLD_HASH, WorldId);
        PutInt(5, tick);
        PutInt(9, (int)hash);
        Send(13);
        Compare(tick);
    }

    static void ReadWorldHash(int tick, uint hash)
    {
        // "newest" is the last tick of our own input, without which the other side can't play on.
        if (!IsHashTick(tick) || tick > newest) return;
        theirs[SlotOf(tick)] = (tick, hash);
        Compare(tick);
    }

    /// <summary>Compares the hashes of both worlds at a tick, once both are there.</summary>
    static void Compare(int tick)
    {
        int slot = SlotOf(tick);
        var (own, other) = (mine[slot], theirs[slot]);
        if (own.Tick != tick || other.Tick != tick) return;
        mine[slot] = theirs[slot] = default;
        if (own.Hash == other.Hash)
        {
            Matches++;
            if (tick > GIVE_UP_TICKS) afterResync = false;
            return;
        }
        Log.Error($"Сеть: МИРЫ РАЗОШЛИСЬ на такте {tick} ({tick / 60f:0.#} с): " +
            $"{own.Hash:x8} у нас, {other.Hash:x8} у собеседника");
        resyncs++;
        SendParts(tick);
        if (!Host) return;
        if (afterResync && tick <= GIVE_UP_TICKS) giveUp = true;
        else if (resyncDue < 0) resyncDue = Now + PARTS_WAIT;
    }

    static void GiveUp() => Break("Сеть: миры разошлись снова сразу после подъёма заново — связь прекращаем");

    /// <summary>Sends a hash for each section of our world at a tick at which the worlds differ.</summary>
    static void SendParts(int tick)
    {
        if (tick == partsSent || World.I.Alive()?.NetSections(tick) is not { } hashes) return;
        partsSent = tick;
        int count = Math.Min(hashes.Length, (MESSAGE_MAX - PARTS_HEAD) / 4);
        BeginMessage(PARTS, WorldId);
        PutInt(5, tick);
        PutShort(9, count);
        for (int i = 0; i < count; i++) PutInt(PARTS_HEAD + 4 * i, (int)hashes[i]);
        Send(PARTS_HEAD + 4 * count, PARTS_COPIES);
    }

    static void ReadParts(ReadOnlySpan<byte> m)
    {
        int tick = GetInt(m, 5), count = GetShort(m, 9);
        if (count == 0 || m.Length < PARTS_HEAD + 4 * count || !World.I.Lives()) return;
        if (!IsHashTick(tick) || tick <= partsHeard || tick > Dice.Tick) return;
        partsHeard = tick;
        uint[] hashes = new uint[count];
        for (int i = 0; i < count; i++) hashes[i] = (uint)GetInt(m, PARTS_HEAD + 4 * i);
        var sections = World.I.NetDiverged(tick, hashes);
        SendParts(tick);
        if (!Host) SendPartData(tick, sections);
        else if (resyncDue >= 0) (dataLeft, resyncDue) = (-1, Now + PARTS_WAIT);
    }

    /// <summary>Sends the host the texts of our sections that differ from his.</summary>
    static void SendPartData(int tick, List<int> sections)
    {
        foreach (int section in sections)
        {
            byte[] text = Encoding.UTF8.GetBytes(World.I.NetSectionJson(tick, section));
            int count = Math.Max(1, (text.Length + DATA_CHUNK - 1) / DATA_CHUNK);
            for (int index = 0; index < count; index++)
            {
                int length = Math.Min(DATA_CHUNK, text.Length - index * DATA_CHUNK);
                BeginMessage(PART_DATA, WorldId);
                PutInt(5, tick);
                // Byte 16 is reserved.
                (outBuf[9], outBuf[12], outBuf[13], outBuf[16]) = ((byte)sections.Count, (byte)index, (byte)count, 0);
                PutShort(10, section);
                PutShort(14, length);
                Array.Copy(text, index * DATA_CHUNK, outBuf, DATA_HEAD, length);
                Send(DATA_HEAD + length, DATA_COPIES);
            }
        }
    }

    static void ReadPartData(ReadOnlySpan<byte> m)
    {
        int tick = GetInt(m, 5), section = GetShort(m, 10), index = m[12], count = m[13], length = GetShort(m, 14);
        if (!World.I.Lives() || count > DATA_CHUNKS_MAX || index >= count || m.Length < DATA_HEAD + length) return;
        if (dataLeft < 0)
        {
            partData.Clear();
            dataLeft = m[9];
        }
        if (partData.Count < WorldHashes.NET_LOG_PARTS) partData.TryAdd(section, new byte[count][]);
        if (!partData.TryGetValue(section, out var chunks) || chunks.Length != count || chunks[index] != null) return;
        chunks[index] = m.Slice(DATA_HEAD, length).ToArray();
        if (Array.IndexOf(chunks, null) >= 0) return;

        string text = Encoding.UTF8.GetString([.. chunks.SelectMany(static chunk => chunk)]);
        text = string.Concat(text.Select(static c => char.IsControl(c) ? ' ' : c));
        Log.Info($"Сеть: разошлось на такте {tick} — {World.I.NetSectionName(tick, section)} у гостя: {text}");
        dataLeft = Math.Max(dataLeft - 1, 0);
        if (dataLeft == 0 && resyncDue >= 0) resyncDue = 0;
    }
}
