using System.Buffers.Binary;
using System.Text;

namespace Tarnwel;

// What the two sides say to each other. A message is one datagram that begins with its letter; numbers are little-endian.
// Any of them may be lost, come twice or come late: what matters is repeated, and a second copy changes nothing.
// The bare numbers are lengths and places in a message, in bytes.
public static partial class Lockstep
{
    /// <summary>
    /// Letters of the messages. REFUSE: the sender has another version. BLOB: a piece of the party. READY: the sender's world is
    /// built. PARTS: hashes of a world's sections. PART_DATA: text of one of them.
    /// </summary>
    const byte
        HELLO = (byte)'H', REFUSE = (byte)'V', BLOB = (byte)'B', BLOB_ACK = (byte)'K', READY = (byte)'R', INPUT = (byte)'I',
        WORLD_HASH = (byte)'X', PING = (byte)'P', PONG = (byte)'O', BYE = (byte)'Q', PARTS = (byte)'D', PART_DATA = (byte)'T';

    /// <summary>Bytes of the longest message, and of the longest version in one.</summary>
    const int MESSAGE_MAX = 1400, VERSION_MAX = 32;

    /// <summary>Maximum number of datagrams that are read in one go, so that a flood can't hold the frame up.</summary>
    const int POLL_MAX = 1024;

    /// <summary>Seconds for which a host answers a guest of another version before it stops waiting.</summary>
    const double REFUSE_FOR = 1.5;

    /// <summary>
    /// Stands in a PING in place of the colour while the other side has to wait: the sender's world is being built, or the host
    /// can't share his party yet, as when it is lost or he flies up to the platform.
    /// </summary>
    const byte BUSY = byte.MaxValue;

    /// <summary>Share by which a new measurement of the latency moves the average (rtt).</summary>
    const float RTT_WEIGHT = 0.25f;

    /// <summary>Seconds of latency beyond which a measurement is ignored.</summary>
    const float RTT_MAX = 600;

    [Lasting(Because.SCRATCH)] static readonly byte[] outBuf = new byte[MESSAGE_MAX];

    /// <summary>Time until which a guest of another version is answered; −1 without one.</summary>
    [Lasting(Because.LINK)] static double refuseUntil = -1;

    static bool Refusing => refuseUntil >= 0;

    internal static void Poll()
    {
        for (int n = 0; n < POLL_MAX && Listening && link.Receive(out byte[] bytes, out int length); n++)
        {
            heardAt = Now;
            if (length > 0) Read(bytes.AsSpan(0, length));
        }
    }

    static void Read(ReadOnlySpan<byte> m)
    {
        switch (m[0])
        {
            case HELLO when Host && phase == Phase.Solo && IsHello(m): ReadHello(VersionIn(m)); break;
            case REFUSE when phase == Phase.Knock && !Pair && NamesVersion(m): Refused(VersionIn(m)); break;
            case BLOB when m.Length >= BLOB_HEAD && !Host && GetInt(m, 1) > epoch: ReadBlob(m); break;
            case BLOB_ACK when m.Length >= 10 && OfTransfer(m): ReadAck(GetInt(m, 5), m[9] != 0); break;
            // Only a guest who has the whole party sends READY, so it stands in for a last BLOB_ACK that was lost.
            case READY when m.Length >= 9 && OfTransfer(m): ReadAck(held: 0, done: true); break;
            case READY when Ours(m, 9): ReadReady(m); break;
            case INPUT when Ours(m, INPUT_HEAD, idAt: 2) && phase is Phase.Ready or Phase.Running: ReadInputs(m); break;
            case WORLD_HASH when Ours(m, 13) && Running: ReadWorldHash(GetInt(m, 5), (uint)GetInt(m, 9)); break;
            case PING when Ours(m, 10): ReadPing(m); break;
            case PONG when Ours(m, 9): ReadPong((float)Now - GetFloat(m, 5)); break;
            // A farewell counts whichever world its sender is in.
            case BYE when m.Length >= 5 && (GetInt(m, 1) == epoch && phase != Phase.Solo || OfTransfer(m)): ReadBye(); break;
            case PARTS when Ours(m, PARTS_HEAD) && Pair: ReadParts(m); break;
            case PART_DATA when Ours(m, DATA_HEAD) && Pair && Host: ReadPartData(m); break;
        }
    }

    /// <summary>Whether a message has at least "least" bytes and, at byte idAt, the number of the current world.</summary>
    static bool Ours(ReadOnlySpan<byte> m, int least, int idAt = 1) => m.Length >= least && GetInt(m, idAt) == WorldId;

    /// <summary>Whether a message is about the party that the host is sending.</summary>
    static bool OfTransfer(ReadOnlySpan<byte> m) => phase == Phase.Sending && GetInt(m, 1) == blobId;

    /// <summary>
    /// Whether a message is a greeting (HELLO) of this game, of whatever version. A host takes only its sender for a guest.
    /// </summary>
    public static bool IsHello(ReadOnlySpan<byte> m) => m.Length > 0 && m[0] == HELLO && NamesVersion(m);

    /// <summary>Whether a message has, after its letter, our version, none, or what may be another one.</summary>
    static bool NamesVersion(ReadOnlySpan<byte> m)
    {
        string text = VersionIn(m);
        if (text == App.Version || text == "") return true;
        return text.Length <= VERSION_MAX && char.IsAsciiDigit(text[0]) && text.All(static c => c is >= ' ' and <= '~');
    }

    static string VersionIn(ReadOnlySpan<byte> m) => Encoding.UTF8.GetString(m[1..]);

    static void SendVersion(byte letter)
    {
        outBuf[0] = letter;
        Send(1 + PutText(1, App.Version));
    }

    /// <summary>
    /// Answers a greeting. A guest who comes at a bad moment gets a sign that somebody is there, and goes on greeting.
    /// </summary>
    static void ReadHello(string version)
    {
        if (Refusing || version != App.Version) Refuse(version);
        // The party's record knows no flight, so the host would stand beside the rocket again.
        else if (!MayShare || RocketFlight.InFlight) Ping(BUSY);
        else BeginSending();
    }

    /// <summary>The host's part: turns away a guest of another version.</summary>
    static void Refuse(string version)
    {
        if (!Refusing)
        {
            refuseUntil = Now + REFUSE_FOR;
            if (version == "") version = "без номера";
            Log.Warn($"Сеть: у гостя другая версия игры — {version}, у нас {App.Version}; не пускаем");
            NetSign.Mismatch();
        }
        SendVersion(REFUSE);
    }

    /// <summary>The guest's part: gives up, as the host has another version.</summary>
    static void Refused(string version)
    {
        Log.Warn($"Сеть: у хозяина другая версия игры — {version}, у нас {App.Version}; связи нет");
        NetSign.Mismatch();
        Off();
        World.I.Alive()?.PauseIfAway();
    }

    static void SendReady()
    {
        BeginMessage(READY, WorldId);
        PutInt(5, seed);
        PutFloat(9, flightAt);
        Send(13);
    }

    static void ReadReady(ReadOnlySpan<byte> m)
    {
        int theirSeed = GetInt(m, 5);
        if (phase == Phase.Ready && !peerReady && theirSeed != seed)
            Log.Error($"Сеть: у собеседника другое зерно партии — {theirSeed} против {seed}");
        if (m.Length >= 13 && float.IsFinite(GetFloat(m, 9))) peerFlightAt = GetFloat(m, 9);
        peerReady = true;
        if (Running && !peerSteps) SendReady();
    }

    /// <summary>
    /// Tells the other side while this world is built that somebody is still there. That side may have built its own world long
    /// ago, or not know yet that the host begins another party.
    /// </summary>
    public static void SayBuilding()
    {
        if (link == null || !Due(ref pingT, PING_EVERY)) return;
        // Receiving tells the link whom to answer. The greeting itself is dropped here, but a guest repeats it.
        if (!link.HasPeer) link.Receive(out _, out _);
        Ping(BUSY);
    }

    /// <summary>Sends a message that measures the latency. It also tells the colour of our player's helmet and cabin.</summary>
    static void Ping() => Ping((byte)Seat.All[LocalSeat].Glass);

    static void Ping(byte glass)
    {
        BeginMessage(PING, WorldId);
        PutFloat(5, (float)Now);
        outBuf[9] = glass;
        Send(10);
    }

    static void ReadPing(ReadOnlySpan<byte> m)
    {
        if (m[9] == BUSY)
        {
            movedAt = Now;
            ShowWait();
        }
        if (Pair && m[9] < Seat.GLASS.Length) Seat.All[RemoteSeat].Glass = m[9];
        m[..9].CopyTo(outBuf);
        outBuf[0] = PONG;
        Send(9);
    }

    static void ReadPong(float took)
    {
        if (took is >= 0 and <= RTT_MAX) rtt = rtt < 0 ? took : rtt + (took - rtt) * RTT_WEIGHT;
    }

    static void Send(int length, int copies = 1)
    {
        for (int i = 0; i < copies; i++) link.Send(outBuf, length);
    }

    /// <summary>
    /// Begins a message with its letter and, in bytes 1 to 4, the number of the world or of the transfer to which it belongs. Its
    /// contents follow from byte 5 on.
    /// </summary>
    static void BeginMessage(byte letter, int id)
    {
        outBuf[0] = letter;
        PutInt(1, id);
    }

    static void PutInt(int offset, int value) => BinaryPrimitives.WriteInt32LittleEndian(outBuf.AsSpan(offset), value);
    static void PutShort(int offset, int value) => BinaryPrimitives.WriteUInt16LittleEndian(outBuf.AsSpan(offset), (ushort)value);
    static void PutFloat(int offset, float value) => PutInt(offset, BitConverter.SingleToInt32Bits(value));
    static int PutText(int offset, string text) => Encoding.UTF8.GetBytes(text, outBuf.AsSpan(offset));

    static int GetInt(ReadOnlySpan<byte> bytes, int offset) => BinaryPrimitives.ReadInt32LittleEndian(bytes[offset..]);
    static int GetShort(ReadOnlySpan<byte> bytes, int offset) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[offset..]);
    static float GetFloat(ReadOnlySpan<byte> bytes, int offset) => BitConverter.Int32BitsToSingle(GetInt(bytes, offset));
}
