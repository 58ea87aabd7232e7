namespace Tarnwel;

// For the inspector: what was heard, what sounds now, and sounds that are switched off.
public sealed partial class Sfx
{
    /// <summary>Maximum number of sounds in the history.</summary>
    const int HISTORY = 20;

    /// <summary>
    /// A sound, and the recording that was played for it; "" for one that is switched off. Without a place its x is NaN.
    /// </summary>
    public record struct Heard(string Id, string Clip, float X);

    [Lasting(Because.TOOL)] static readonly HashSet<string> muted = [];
    [Lasting(Because.TOOL)] static readonly List<Heard> history = new(HISTORY + 1);
    [Lasting(Because.CACHE)] static Dictionary<string, (string title, string where)> catalog;

    static void Remember(string id, string clip, float x)
    {
        if (GameConfig.I.inspect.soundHistory < 0.5f) return;
        for (int i = history.Count - 1; i >= 0; i--)
            if (history[i].Id == id) history.RemoveAt(i);
        history.Insert(0, new(id, clip, x));
        if (history.Count > HISTORY) history.RemoveAt(HISTORY);
    }

    /// <summary>Fills the list with the last sounds of the world, each once, newest first.</summary>
    public static void History(List<Heard> into)
    {
        into.Clear();
        into.AddRange(history);
    }

    /// <summary>
    /// Lists the sounds that play now, each once, at its place nearest to the hero, and then those that are switched off, so that
    /// they can be switched on again.
    /// </summary>
    public static void Playing(List<Heard> into)
    {
        into.Clear();
        if (!I.Lives()) return;
        foreach (var voice in I.voices)
            if (voice.source.Clip is { } clip && (voice.frozen || voice.source.Playing && voice.source.Volume > FAINT))
                AddNearest(into, new(voice.id ?? clip.Name, clip.Name, voice.spot.X));
        // A loop that a pause has stopped keeps its volume.
        foreach (var (key, loop) in I.held)
            if (loop.srcs.FindLast(s => s.Clip != null && (s.Playing || s.Volume > 0.02f)) is { } source)
                AddNearest(into, new(key.id, source.Clip.Name, loop.x));
        foreach (string id in muted) AddNearest(into, new(id, "", float.NaN));
    }

    static void AddNearest(List<Heard> into, Heard sound)
    {
        float hero = World.I.Alive()?.Protagonist.Alive()?.X ?? 0;
        int known = into.FindIndex(h => h.Id == sound.Id);
        if (known < 0) into.Add(sound);
        else if (float.IsNaN(into[known].X) || Math.Abs(sound.X - hero) < Math.Abs(into[known].X - hero)) into[known] = sound;
    }

    /// <summary>Returns a line for the log: how many voices play, out of how many that may be used, and how many loops.</summary>
    public static string Census()
    {
        if (!I.Lives()) return "звук: нет";
        int playing = I.voices.Count(v => v.source.Playing), sources = 0;
        foreach (var (_, loop) in I.held) sources += loop.srcs.Count;
        return $"звук: голосов {playing}/{Live} петель={I.held.Count} источников петель={sources}";
    }

    /// <summary>Returns a sound's name, and a description of where in the game it is heard.</summary>
    public static void Describe(string id, out string title, out string where)
    {
        catalog ??= ReadCatalog();
        (title, where) = string.IsNullOrEmpty(id) ? ("", "") : catalog.GetValueOrDefault(id, ("", ""));
    }

    static Dictionary<string, (string, string)> ReadCatalog()
    {
        var notes = new Dictionary<string, (string, string)>();
        foreach (var row in SoundTables.Read<SoundTables.CatalogFile>("catalog").events)
            if (!string.IsNullOrEmpty(row.id)) notes[row.id] = (row.title, row.where);
        return notes;
    }

    public static bool IsMuted(string id) => muted.Count > 0 && muted.Contains(id);

    public static void ToggleMute(string id)
    {
        if (string.IsNullOrEmpty(id) || muted.Remove(id)) return;
        muted.Add(id);
        if (I.Lives()) I.Hush(id);
    }

    /// <summary>Ends all sounds with this id at once, no matter who started them.</summary>
    void Hush(string id)
    {
        foreach (var voice in voices)
            if (voice.id == id) voice.Stop();
        foreach (var (key, _) in held)
            if (key.id == id) dropped.Add(key);
        foreach (var (owner, _) in dropped) DropHeld(owner, id);
        dropped.Clear();
        foreach (var (key, _) in pulses)
            if (key.id == id) pulsesDone.Add(key);
        foreach (var (owner, _) in pulsesDone) DropPulse(owner, id);
        pulsesDone.Clear();
    }
}
