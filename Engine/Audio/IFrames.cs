namespace Tarnwel.Engine;

/// <summary>What a voice plays: samples in memory, or a file that is read as it goes. Used on the audio thread.</summary>
interface IFrames
{
    int Rate { get; }
    int Frames { get; }

    /// <summary>Somebody listens and will soon read from this frame on. Returns whether it is there already.</summary>
    bool Want(int frame);

    /// <summary>Frames from any place on, as left and right. A loop comes round again beyond its ends.</summary>
    void Read(int from, Span<Vector2> into, bool loop);

    /// <summary>The voice is done with it.</summary>
    void Release();
}
