namespace Tarnwel.Engine;

/// <summary>What a voice plays: samples in memory, or a file that is read as it goes. Used on the audio thread.</summary>
interface IFrames
{
    /// <summary>Frames per second.</summary>
    int Rate { get; }

    /// <summary>The sound's length in frames, each of which holds one sample for every channel.</summary>
    int Frames { get; }

    /// <summary>Announces that frames from this one on are needed soon. Returns false while they must still be read from a file.</summary>
    bool Prepare(int frame);

    /// <summary>
    /// Copies frames from any position on, as left and right. Positions outside the sound wrap around in a loop; else they get
    /// values that go on from its edge.
    /// </summary>
    void Read(int from, Span<Vector2> into, bool loop);

    /// <summary>Called when the voice no longer needs the frames.</summary>
    void Release();
}
