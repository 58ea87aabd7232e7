using System.IO.Compression;
using System.Text;

namespace Tarnwel;

/// <summary>
/// All that a guest needs for building the host's world. It travels as one gzip stream: a byte of cheats, the length of the
/// configuration, the configuration, and the save.
/// </summary>
public sealed record SharedParty(byte Cheats, string Config, string Save)
{
    /// <summary>
    /// The most bytes that a guest accepts, packed and unpacked: many times those of a party that has been everywhere.
    /// </summary>
    public const int PACKED_MAX = 4 << 20, UNPACKED_MAX = 16 << 20;

    /// <summary>Bytes before the configuration.</summary>
    const int HEAD = 5;

    /// <summary>Bytes of the party before it is packed.</summary>
    public int Length => HEAD + Encoding.UTF8.GetByteCount(Config) + Encoding.UTF8.GetByteCount(Save);

    /// <summary>The cheats that change the world and aren't part of the configuration, a bit for each.</summary>
    public static byte CheatsNow
    {
        get => (byte)((Tarnwel.Cheats.InfiniteEnergy ? 1 : 0) | (Tarnwel.Cheats.FreeBuilds ? 2 : 0) |
            (Tarnwel.Cheats.Peace ? 4 : 0) | (Tarnwel.Cheats.Move ? 8 : 0));
        set => (Tarnwel.Cheats.InfiniteEnergy, Tarnwel.Cheats.FreeBuilds, Tarnwel.Cheats.Peace, Tarnwel.Cheats.Move) =
            ((value & 1) != 0, (value & 2) != 0, (value & 4) != 0, (value & 8) != 0);
    }

    public byte[] Pack()
    {
        var packed = new MemoryStream();
        using (var writer = new BinaryWriter(new GZipStream(packed, CompressionLevel.SmallestSize)))
        {
            byte[] config = Encoding.UTF8.GetBytes(Config);
            writer.Write(Cheats);
            writer.Write(config.Length);
            writer.Write(config);
            writer.Write(Encoding.UTF8.GetBytes(Save));
        }
        return packed.ToArray();
    }

    /// <summary>Reads a party that has come from another machine, without trusting it.</summary>
    /// <param name="fault">Why no world can be built from the bytes, for the log; null if one can.</param>
    public static bool TryUnpack(byte[] packed, out SharedParty party, out string fault)
    {
        try
        {
            party = Cut(Unzip(packed));
            fault = party.Fault();
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            (party, fault) = (null, error.Message);
        }
        return fault == null;
    }

    static byte[] Unzip(byte[] packed)
    {
        using var zip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        var plain = new MemoryStream();
        Span<byte> piece = stackalloc byte[4096];
        while (zip.Read(piece) is > 0 and var length)
        {
            if (plain.Length + length > UNPACKED_MAX) throw new InvalidDataException("слишком велика");
            plain.Write(piece[..length]);
        }
        return plain.ToArray();
    }

    /// <summary>Cuts unpacked bytes into cheats, configuration and save; throws if the lengths don't fit.</summary>
    static SharedParty Cut(ReadOnlySpan<byte> plain)
    {
        int length = plain.Length < HEAD ? -1 : System.Buffers.Binary.BinaryPrimitives.ReadInt32LittleEndian(plain[1..]);
        if (length < 0 || length > plain.Length - HEAD) throw new InvalidDataException("длина настроек не сходится");
        return new(plain[0], Encoding.UTF8.GetString(plain.Slice(HEAD, length)),
            Encoding.UTF8.GetString(plain[(HEAD + length)..]));
    }

    /// <summary>
    /// Returns what is wrong with the party, or null. Unsound numbers are no fault: they are replaced when the two texts are
    /// read, alike on both machines.
    /// </summary>
    string Fault()
    {
        if (Json.Read<GameConfig.ConfigFile>(Config)?.values == null) return "в ней нет настроек";
        return Json.Read<SaveData>(Save) is { version: SaveData.VERSION } ? null : "партия другой версии";
    }
}
