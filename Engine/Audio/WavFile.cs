/*
 * Turns the samples of a WAV file into floats, piece by piece. The constructor walks the file's
 * chunks up to "data" and keeps what "fmt " said about the samples, so "fmt " has to come first.
 * It leaves the file at the first sample; from there Read moves on, and Seek jumps. Both work on
 * the one file position.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>A WAV file with plain samples of 8, 16, 24 or 32 bits, or floats.</summary>
sealed class WavFile : SoundFile
{
    /// <summary>Formats of the samples. SEE_BELOW: the format is named farther down in the file's head.</summary>
    const int WHOLE_NUMBERS = 1, FLOATS = 3, SEE_BELOW = 0xfffe;

    readonly FileStream file;

    /// <summary>WHOLE_NUMBERS or FLOATS.</summary>
    readonly int format;
    readonly int sampleBytes;

    /// <summary>Where the samples begin and end in the file.</summary>
    readonly long start, end;

    /// <summary>Bytes of the samples that were read last, as they are in the file.</summary>
    byte[] raw = [];

    internal WavFile(string path)
    {
        file = File.OpenRead(path);
        try
        {
            Span<byte> head = stackalloc byte[40];
            file.ReadExactly(head[..12]);
            if (!head[..4].SequenceEqual("RIFF"u8) || !head[8..12].SequenceEqual("WAVE"u8))
                throw new InvalidDataException("no WAV file");
            // Only "data" ends this loop; without one, ReadExactly throws at the file's end.
            while (true)
            {
                file.ReadExactly(head[..8]);
                // Chunks are padded to an even length: one of 5 bytes is followed by the next
                // after 6.
                long size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]), next = file.Position + size + (size & 1);
                // A size that points past the file's end is cut to what is there.
                if (head[..4].SequenceEqual("data"u8))
                {
                    (start, end) = (file.Position, Math.Min(file.Position + size, file.Length));
                    break;
                }
                if (head[..4].SequenceEqual("fmt "u8))
                {
                    int known = (int)Math.Min(size, head.Length);
                    file.ReadExactly(head[..known]);
                    format = BinaryPrimitives.ReadUInt16LittleEndian(head);
                    if (format == SEE_BELOW && known >= 26) format = BinaryPrimitives.ReadUInt16LittleEndian(head[24..]);
                    Channels = BinaryPrimitives.ReadUInt16LittleEndian(head[2..]);
                    Rate = BinaryPrimitives.ReadInt32LittleEndian(head[4..]);
                    sampleBytes = BinaryPrimitives.ReadUInt16LittleEndian(head[14..]) / 8;
                }
                file.Position = next;
            }
            // Without a "fmt " chunk format is still 0, which is refused here, before the division
            // by sampleBytes.
            bool plain = format == WHOLE_NUMBERS && sampleBytes is >= 1 and <= 4 || format == FLOATS && sampleBytes == 4;
            if (!plain || Channels < 1 || Rate < 1) throw new InvalidDataException("a kind of WAV file that can't be read");
            // With 16 bits and two channels a frame has 4 bytes, so 4002 bytes give 1000 frames.
            Frames = checked((int)((end - start) / (sampleBytes * Channels)));
        }
        catch
        {
            // The caller gets no object to dispose when a constructor throws.
            file.Dispose();
            throw;
        }
    }

    internal override int Read(Span<float> into)
    {
        // Stops at the end of the samples, as other chunks may follow them.
        int bytes = (int)Math.Min((long)into.Length * sampleBytes, end - file.Position);
        if (raw.Length < bytes) raw = new byte[bytes];
        bytes = file.ReadAtLeast(raw.AsSpan(0, bytes), bytes, throwOnEndOfStream: false);
        int count = bytes / sampleBytes;
        if (format == FLOATS) MemoryMarshal.Cast<byte, float>(raw.AsSpan(0, count * 4)).CopyTo(into);
        else
            for (int i = 0; i < count; i++) into[i] = Sample(i * sampleBytes);
        return count;
    }

    /// <summary>
    /// Multiplies as long, since byte offsets can exceed an int. Beyond the end it stays at the
    /// end, where Read returns 0.
    /// </summary>
    internal override void Seek(int frame) => file.Position = Math.Min(end, start + (long)frame * sampleBytes * Channels);

    /// <summary>Returns the sample that begins at this byte of "raw", from −1 to 1.</summary>
    float Sample(int at) => sampleBytes switch
    {
        1 => (raw[at] - 128) / 128f,
        2 => (short)(raw[at] | raw[at + 1] << 8) / 32768f,
        3 => (raw[at] << 8 | raw[at + 1] << 16 | raw[at + 2] << 24) / 2147483648f,
        _ => BinaryPrimitives.ReadInt32LittleEndian(raw.AsSpan(at)) / 2147483648f,
    };

    public override void Dispose() => file.Dispose();
}
