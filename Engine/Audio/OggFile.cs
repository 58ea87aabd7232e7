/*
 * Decodes Ogg Vorbis through NVorbis; the constructor takes channels, rate and length from the
 * reader, whose position Read and Seek then share.
 */
using NVorbis;

namespace Tarnwel.Engine;

sealed class OggFile : SoundFile
{
    readonly VorbisReader reader;

    internal OggFile(string path)
    {
        reader = new(path);
        (Channels, Rate, Frames) = (reader.Channels, reader.SampleRate, checked((int)reader.TotalSamples));
    }

    internal override int Read(Span<float> into)
    {
        // Counts samples; a 0 from the library ends the loop early.
        int done = 0;
        // The library returns one packet at a time at most.
        while (done < into.Length && reader.ReadSamples(into[done..]) is > 0 and int read) done += read;
        return done;
    }

    internal override void Seek(int frame) => reader.SamplePosition = frame;

    public override void Dispose() => reader.Dispose();
}
