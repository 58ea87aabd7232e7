namespace Tarnwel.Engine;

/// <summary>
/// Takes the place of a clip's frames where there is no sound device. The file is read only if someone asks for frames all the
/// same, as a recording does.
/// </summary>
sealed class SilentClip(AudioClip clip) : IFrames
{
    public int Rate => clip.Rate;
    public int Frames => clip.Frames;

    public bool Prepare(int frame) => true;

    public void Read(int from, Span<Vector2> into, bool loop)
    {
        clip.LoadNow();
        if (clip.Data is { } data) data.Read(from, into, loop);
        else into.Clear();
    }

    public void Release() { }
}
