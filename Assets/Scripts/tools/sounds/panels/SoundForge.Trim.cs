using System.Globalization;

namespace Tarnwel;

// Cutting a variant out of its whole recording.
public sealed partial class SoundForge
{
    const string TRIM_BUSY = "Подрезка занята или не запустилась: нужен .NET и папка проекта";

    /// <summary>Seconds that a piece keeps at least.</summary>
    const float LEAST_PIECE = 0.01f;

    /// <summary>The variant that is being trimmed, and its new ends in seconds.</summary>
    string trimKey;
    (float a, float b) trimRange;

    /// <summary>Whether the panel plays the piece over and over.</summary>
    bool trimLoop;

    /// <summary>The whole recording from the sound library (Sonniss) that was opened last.</summary>
    TrimItem snItem;

    /// <summary>Whether the panel shows that recording, and not one that the game has.</summary>
    bool snMode;

    /// <summary>Opens the popup for a variant whose whole recording the game has.</summary>
    void OpenTrim(string key)
    {
        snMode = false;
        if (TrimOf(key, out var item)) ShowTrim(item, TrimNow(key), Assets.Load<AudioClip>("Sounds/src/" + item.src), FREE_INK);
    }

    /// <summary>Opens the popup for a variant whose whole recording the sound program must first get from the library.</summary>
    void ScissorsTrim(Entry sound, int variant)
    {
        string key = Key(sound, variant);
        if (!SoundLive.RunTrim(["info", SoundLive.ProgramKey(key)], Opened)) Toast(TRIM_BUSY);
        else Tell("открываю целую запись из папки библиотек…");

        void Opened(SoundLive.Result r)
        {
            if (r.Failed) Toast("Подрезка: " + r.error);
            else if (SoundLive.LoadFile(r.wav, key + "_full") is not { } whole) Toast("Подрезка: запись не открылась");
            else if (menu.Lives() && menu.IsOpen && menu.OnSounds)
            {
                (snMode, snItem) = (true, new()
                {
                    key = key, id = sound.id, v = variant, title = r.name, peaks = r.peaks, a = r.a, b = r.b, dur = whole.Seconds,
                    peak = r.peak > 0.01f ? r.peak : 0.99f,
                });
                ShowTrim(snItem, (r.a, r.b), whole, SONNISS_INK);
            }
        }
    }

    /// <summary>Moves the nearer one of the piece's two ends.</summary>
    /// <param name="k">Where to, as a share of the whole recording.</param>
    void MoveEdge(float k)
    {
        if (!TrimOf(trimKey, out var item) || item.dur <= 0) return;
        var (a, b) = trimRange;
        float t = item.dur * k;
        if (Math.Abs(t - a) <= Math.Abs(t - b)) a = Math.Clamp(t, 0, Math.Max(0, b - LEAST_PIECE));
        else b = Math.Clamp(t, Math.Min(a + LEAST_PIECE, item.dur), item.dur);
        trimRange = (a, b);
        PaintTrim();
    }

    /// <summary>Has the sound program cut the new piece, which then goes into the row.</summary>
    void AcceptTrim()
    {
        var (key, range, fromLibrary) = (trimKey, trimRange, snMode);
        string variant = SoundLive.ProgramKey(key);
        if (!fromLibrary)
        {
            trimSet[key] = range;
            Paint(key);
            Save();
            CloseTrim();
        }
        string[] order = fromLibrary ? ["apply", variant, Seconds(range.a), Seconds(range.b)] : ["recut", variant];
        // When the cut is done, another world may have begun: "active" is its sound designer.
        if (!SoundLive.RunTrim(order, r => active.TrimDone(key, range, fromLibrary, r)))
        {
            Toast(TRIM_BUSY);
            return;
        }
        StartCut(key);
        Tell("режу кусок… слушать можно, когда он встанет в строку");
        if (fromLibrary) CloseTrim();
    }

    static string Seconds(float t) => t.ToString("F3", CultureInfo.InvariantCulture);

    void TrimDone(string key, (float a, float b) range, bool fromLibrary, SoundLive.Result r)
    {
        cutting = null;
        var clip = r.Failed ? null : SoundLive.LoadFile(r.wav, key);
        if (clip == null)
        {
            RedrawRow(key);
            Toast("Подрезка: " + (r.Failed ? r.error : "новый файл не прочитался"));
            return;
        }
        if (!fromLibrary && trims.TryGetValue(key, out var item)) (item.a, item.b) = range;
        SoundLive.Adopt(key, clip);
        LiveDone(r, keepTrim: !fromLibrary);
        if (fromLibrary) Tell("кусок подрезан — вариант уже в строке");
    }

    void StartCut(string key)
    {
        cutting = key;
        if (key == playing) Stop();
        RedrawRow(key);
    }

    /// <summary>Removes the row of a variant's sound; if it is in sight, it is filled again in the same frame.</summary>
    void RedrawRow(string key) => DropRow(EntryOf(Split(key).id));

    /// <summary>
    /// Returns the whole recording of a variant whose newly chosen piece hasn't been cut into a clip of its own; null for others.
    /// </summary>
    AudioClip Uncut(string key, out TrimItem item)
    {
        item = null;
        return TrimMoved(key) && TrimOf(key, out item) ? Assets.Load<AudioClip>("Sounds/src/" + item.src) : null;
    }

    /// <summary>
    /// Returns a variant's sound before its knobs change it: the newly chosen piece if that hasn't been cut yet, or else its newest
    /// recording.
    /// </summary>
    AudioClip PieceOrClip(Entry sound, int variant)
    {
        string key = Key(sound, variant);
        if (Uncut(key, out var item) is not { Samples: { Length: > 0 } all } whole) return CandClip(sound, variant);
        var (start, end) = TrimNow(key);
        float lift = Lift(item, start, end, whole);
        return new(key, [.. all[SamplesOf(whole, start, end)].Select(s => s * lift)], whole.Channels, whole.Rate);
    }

    /// <summary>Returns which samples of a clip lie between two seconds; at least one for each channel.</summary>
    static Range SamplesOf(AudioClip clip, float start, float end)
    {
        int from = Math.Clamp((int)(start * clip.Rate), 0, clip.Frames - 1);
        int to = Math.Clamp((int)MathF.Ceiling(end * clip.Rate), from + 1, clip.Frames);
        return (from * clip.Channels)..(to * clip.Channels);
    }

    /// <summary>Returns the factor that brings the highest sample of a piece to that of a finished clip.</summary>
    static float Lift(TrimItem item, float start, float end, AudioClip clip)
    {
        // Longer pieces would take too long to search through, so their drawn picture must do.
        const float EXACT_SECONDS = 4;
        const float SILENT = 0.01f;
        float peak = clip.Lives() && start < end && end - start <= EXACT_SECONDS ? ExactPeak(clip, start, end) : 0;
        if (peak <= SILENT) peak = DrawnPeak(item, start, end);
        return peak > SILENT ? (float)SoundShape.PEAK / peak : 1;
    }

    static float ExactPeak(AudioClip clip, float start, float end)
    {
        if (clip.Samples is not { Length: > 0 } all) return 0;
        return SoundShape.Peak(all.AsSpan(SamplesOf(clip, start, end)));
    }

    /// <summary>Returns the highest sample between two times, as far as the recording's picture shows it.</summary>
    static float DrawnPeak(TrimItem item, float start, float end)
    {
        int columns = item.peaks.Length, highest = 0;
        if (columns == 0 || item.dur <= LEAST_PIECE || start >= end) return item.peak;
        int from = Math.Clamp((int)(start / item.dur * columns), 0, columns - 1);
        int to = Math.Min(columns, Math.Max(from + 1, (int)MathF.Ceiling(end / item.dur * columns)));
        for (int i = from; i < to; i++) highest = Math.Max(highest, WaveView.LevelOf(item.peaks[i]));
        return item.peak * highest / WaveView.LOUDEST;
    }
}
