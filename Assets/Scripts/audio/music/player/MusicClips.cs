namespace Tarnwel;

/// <summary>The clips of the music, looked up once. They hold no samples: each is read from its file while it plays.</summary>
static class MusicClips
{
    /// <summary>Clips by path; null for one that wasn't found.</summary>
    [Lasting(Because.ASSET)] static readonly Dictionary<string, AudioClip> loaded = [];

    /// <summary>Clips by path that Preload has begun to read and nobody has asked for yet.</summary>
    [Lasting(Because.ASSET)] static readonly Dictionary<string, Loading<AudioClip>> loading = [];

    /// <summary>The path of each track's full version.</summary>
    [Lasting(Because.CATALOG)] static readonly string[] singles = [.. MusicLibrary.All.Select(t => t.PathOf(t.Single))];

    /// <summary>Whether there is anything to play for a track.</summary>
    public static bool Has(int track) => Load(singles[track]) != null;

    /// <summary>Starts loading all clips that aren't loaded, including those that were missing or damaged before.</summary>
    public static void Preload()
    {
        foreach (var track in MusicLibrary.All)
            foreach (string path in (string[])[track.PathOf(track.Single), track.PathOf(track.Intro), track.PathOf(track.Loop)])
            {
                if (path == null || loading.ContainsKey(path)) continue;
                if (loaded.GetValueOrDefault(path).Alive() is { } clip)
                {
                    if (clip.State != ClipState.Failed) continue;
                    Assets.Unload(clip);
                }
                loaded.Remove(path);
                loading[path] = Assets.LoadLater<AudioClip>(path);
            }
    }

    /// <summary>Returns a clip; null if there is none, or if its file is damaged.</summary>
    public static AudioClip Load(string path)
    {
        if (path == null) return null;
        if (!loaded.TryGetValue(path, out var clip))
        {
            loaded[path] = clip = loading.Remove(path, out var load) && load.Done ? load.Result : Assets.Load<AudioClip>(path);
            clip?.Streamed = true;
        }
        return clip.Lives() && clip.State != ClipState.Failed ? clip : null;
    }
}
