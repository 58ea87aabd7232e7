using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Tarnwel;

// Waveforms: how loud the music is from its beginning to its end, drawn as bars.
public static partial class MusicBoard
{
    /// <summary>Pixels: the least and the greatest width and height of a waveform's picture.</summary>
    const int MIN_WAVE_W = 8, MAX_WAVE_W = 4096, MIN_WAVE_H = 4, MAX_WAVE_H = 256;

    /// <summary>Loudness of each clip over time, 0 to 255, by "pack/clip".</summary>
    [Lasting(WHY)] static Dictionary<string, byte[]> peaks;

    /// <summary>Number of loudness values per second. The file of peaks tells it.</summary>
    [Lasting(WHY)] static int peaksRate = 25;

    /// <summary>Pictures of waveforms, by the track's parts and the picture's size.</summary>
    [Lasting(WHY)] static readonly Dictionary<string, Texture> waves = [];

    /// <summary>Pixels for each unit of the interface, for which these pictures were drawn.</summary>
    [Lasting(WHY)] static float wavesScale;

    /// <summary>Clips of the playing track, and of a track in the list, with their starts and lengths in seconds.</summary>
    [Lasting(Because.SCRATCH)] static readonly List<(string name, float start, float length)> segs = [], rowSegs = [];

    /// <summary>Returns the loudness of a clip over time, 0 to 255, by "pack/clip"; null if it isn't known.</summary>
    internal static byte[] PeaksOf(string key)
    {
        if (peaks == null)
        {
            peaks = [];
            if (Assets.Load<string>("Music/peaks") is { } text) ParsePeaks(text);
        }
        return peaks.GetValueOrDefault(key);
    }

    internal static void ParsePeaks(string text)
    {
        peaks = [];
        try
        {
            using var file = JsonDocument.Parse(text);
            foreach (var member in file.RootElement.EnumerateObject())
                if (member.Name == "rate") peaksRate = Math.Max(1, member.Value.GetInt32());
                else if (member.Value.TryGetProperty("p", out var row) && row.TryGetBytesFromBase64(out byte[] levels))
                    peaks[member.Name] = levels;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            Log.Warn("Плеер: волны музыки не прочитаны — " + error.Message);
        }
    }

    /// <summary>Returns the waveform of the playing track; null if none plays.</summary>
    /// <param name="size">Width and height in units of the interface.</param>
    /// <param name="scale">Pixels of the picture for each unit.</param>
    internal static Texture WaveTexture(Vector2 size, float scale)
    {
        if (Current() is not { } track) return null;
        Soundtrack.Segments(segs);
        return WaveOf(track, segs, size, scale);
    }

    /// <summary>Returns the waveform for a track's row, with all rounds of its loop; null if its loudness isn't known.</summary>
    internal static Texture RowWave(MusicLibrary.Track t, Vector2 size, float scale)
    {
        rowSegs.Clear();
        float at = 0;
        void Add(string stem)
        {
            if (string.IsNullOrEmpty(stem) || PeaksOf(KeyOf(t, stem)) is not { } levels) return;
            rowSegs.Add((stem, at, levels.Length / (float)peaksRate));
            at += levels.Length / (float)peaksRate;
        }

        if (t.HasLoop && t.Loops)
        {
            Add(t.Intro);
            for (int i = 0; i < t.Rounds; i++) Add(t.Loop);
            if (t.EndsWithSingle) Add(t.Single);
        }
        else Add(t.Single);
        return WaveOf(t, rowSegs, size, scale);
    }

    static string KeyOf(MusicLibrary.Track t, string stem) => TextPool.Of($"{t.Pack.Id}/{stem}");

    /// <summary>
    /// Returns the waveform of a row of clips. Each picture is drawn once and kept until the interface has another scale: whoever
    /// drags the window's edge would otherwise fill the memory with them.
    /// </summary>
    static Texture WaveOf(MusicLibrary.Track t, List<(string name, float start, float length)> clips, Vector2 size, float scale)
    {
        if (clips.Count == 0) return null;
        if (scale != wavesScale)
        {
            foreach (var (_, picture) in waves) picture.Discard();
            waves.Clear();
            wavesScale = scale;
        }
        int w = Math.Clamp(Maths.RoundInt(size.X * scale), MIN_WAVE_W, MAX_WAVE_W);
        int h = Math.Clamp(Maths.RoundInt(size.Y * scale), MIN_WAVE_H, MAX_WAVE_H);
        // The key is put together without garbage, since this runs in every frame.
        var name = new DefaultInterpolatedStringHandler();
        name.AppendFormatted(KeyOf(t, ""));
        name.AppendFormatted(w);
        name.AppendLiteral("x");
        name.AppendFormatted(h);
        foreach (var (stem, start, _) in clips)
        {
            name.AppendLiteral("|");
            name.AppendLiteral(stem);
            name.AppendLiteral(":");
            name.AppendFormatted(Maths.RoundInt(start * 10));
        }
        string key = TextPool.Of(ref name);
        if (waves.GetValueOrDefault(key).Alive() is { } known) return known;
        return waves[key] = Draw(t, clips, w, h);
    }

    /// <summary>Draws a waveform: white bars, one pixel wide and one pixel apart.</summary>
    static Texture Draw(MusicLibrary.Track t, List<(string name, float start, float length)> clips, int w, int h)
    {
        float total = 0;
        foreach (var (_, start, length) in clips) total = Math.Max(total, start + length);
        var pixels = new Color32[w * h];
        for (int x = 0; x + 1 <= w; x += 2)
        {
            float level = Loudest(t, clips, total * x / w, total * (x + 1) / w);
            int high = Math.Clamp(Maths.RoundInt(level * h), 1, h);
            for (int y = 0; y < high; y++) pixels[x + y * w] = Color.White;
        }
        return Texture.Painted("wave", w, h, pixels);
    }

    /// <summary>Returns the greatest loudness between two times, 0 to 1.</summary>
    static float Loudest(MusicLibrary.Track t, List<(string name, float start, float length)> clips, float from, float to)
    {
        int most = 0;
        foreach (var (stem, start, length) in clips)
        {
            if (to < start || from > start + length || PeaksOf(KeyOf(t, stem)) is not { Length: > 0 } levels) continue;
            int last = levels.Length - 1;
            int first = Math.Clamp(Maths.FloorInt((Math.Max(from, start) - start) * peaksRate), 0, last);
            int end = Math.Clamp(Maths.CeilInt((Math.Min(to, start + length) - start) * peaksRate), first, last);
            for (int i = first; i <= end; i++) most = Math.Max(most, levels[i]);
        }
        return most / 255f;
    }

    /// <summary>
    /// Makes the head's waveform from three layers: all of it, the part to the left of the pointer, and the part that was played.
    /// The last two are uncovered from the left.
    /// </summary>
    /// <param name="x">Left edge of the waveform.</param>
    /// <param name="cy">Height of the waveform's middle, counted up from the parent's upper edge, so below 0.</param>
    static UiObject Wave(UiObject parent, float x, float cy, float w, float h, MusicBoardLive live)
    {
        var wave = Panel(parent, "wave", CLEAR);
        wave.Get<Image>().CatchesPointer = true;
        Mid(wave, x, cy, w, h);
        live.WaveSize = new(w, h);
        var back = new UiObject("back", wave);
        back.Stretch();
        live.WaveBack = back.Add<RawImage>();
        (live.WaveBack.Color, live.WaveBack.CatchesPointer) = (OFF, false);
        live.Hover = Layer(wave, "hover", WAVE_OVER, w, h, out live.WaveHover);
        live.Progress = Layer(wave, "played", BLUE, w, h, out live.WaveFront);
        return wave;
    }

    /// <summary>Makes a layer that shows nothing yet. Whoever widens the object that this returns uncovers the waveform.</summary>
    static UiObject Layer(UiObject parent, string name, Color color, float w, float h, out RawImage image)
    {
        var clip = new UiObject(name, parent);
        SettingsMenu.Fill(clip, Vector2.Zero, TOP_LEFT, Vector2.Zero, Vector2.Zero);
        clip.Add<ClipMask>();
        var art = new UiObject("wave", clip);
        SettingsMenu.At(art, new(0, 0.5f), new(0, 0.5f), Vector2.Zero, new(w, h));
        image = art.Add<RawImage>();
        (image.Color, image.CatchesPointer) = (color, false);
        return clip;
    }
}
