namespace Tarnwel.Engine;

/// <summary>A clip where there is no device: its file is read only if somebody listens after all.</summary>
sealed class SilentClip(AudioClip clip) : IFrames
{
    public int Rate => clip.Rate;
    public int Frames => clip.Frames;

    public bool Want(int frame) => true;

    public void Read(int from, Span<Vector2> into, bool loop)
    {
        clip.LoadNow();
        if (clip.Data is { } data) data.Read(from, into, loop);
        else into.Clear();
    }

    public void Release() { }
}
