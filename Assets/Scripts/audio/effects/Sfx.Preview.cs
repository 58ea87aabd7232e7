namespace Tarnwel;

// The inspector plays one sound at a time, without a place in the world, and also while the world is paused.
public sealed partial class Sfx
{
    /// <summary>The sound that is listened to, or null, and whether it is paused.</summary>
    string previewId;
    bool previewPaused;

    readonly List<AudioSource> preview = [];

    /// <summary>Whether this is the sound that is listened to, playing or paused.</summary>
    public static bool Previewing(string id) =>
        I.Lives() && I.previewId == id && (I.previewPaused || I.preview.Exists(s => s.Playing));
    public static bool PreviewPaused(string id) => I.Lives() && I.previewId == id && I.previewPaused;

    /// <summary>Plays a sound, pauses it, or resumes it, in turn.</summary>
    public static void TogglePreview(string id)
    {
        if (!I.Lives() || string.IsNullOrEmpty(id)) return;
        if (!Previewing(id))
        {
            Replay(id);
            return;
        }
        foreach (var source in I.preview)
            if (I.previewPaused) source.Resume();
            else source.Pause();
        I.previewPaused = !I.previewPaused;
    }

    /// <summary>Plays a sound from its beginning: all its clips at once, even if the game plays them by turns.</summary>
    public static void Replay(string id)
    {
        if (!On || string.IsNullOrEmpty(id)) return;
        StopPreview();
        I.previewId = id;
        var layers = Layers(id);
        for (int i = 0; i < layers.Count; i++)
        {
            if (i == I.preview.Count) I.preview.Add(I.AddSource());
            (I.preview[i].Clip, I.preview[i].Volume) = (layers[i], Volume);
            I.preview[i].Play();
        }
    }

    public static void StopPreview()
    {
        if (!I.Lives()) return;
        foreach (var source in I.preview) source.Stop();
        (I.previewId, I.previewPaused) = (null, false);
    }
}
