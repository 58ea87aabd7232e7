namespace Tarnwel;

// sounds.json keeps what was decided. Writes go one after another in the background, and only the newest counts.
public sealed partial class SoundForge
{
    const string FILE = "sounds.json";

    /// <summary>Longest wait for a save to reach the disk, in milliseconds.</summary>
    const int WAIT_MS = 3000;

    /// <summary>Percent of the usual loudness, and of the usual hearing distance.</summary>
    const int VOL_MIN = 1, VOL_MAX = 200, REACH_MIN = 5, REACH_MAX = 200;

    /// <summary>Strokes per second, times ten. A sound without strokes has 0.</summary>
    const int PULSE_MIN = 5, PULSE_MAX = 600;

    /// <summary>The last write, which may still run, and its number: a write whose number is lower is out of date.</summary>
    [Lasting("запись файла переживает мир")] static Task writing = Task.CompletedTask;
    [Lasting("запись файла переживает мир")] static int writeSeq;

    /// <summary>True if the file could not be read. Then it is never written over.</summary>
    bool unreadable;

    /// <summary>The decisions as this tool last read or wrote them. Once it is made, only its writes in the background use this.</summary>
    Marks settled = new();

    /// <summary>
    /// unwritten: whether the last write failed, as it does while somebody merges two versions of the file by hand. The next write
    /// includes what this one lacked. toldUnwritten: whether the developer was told.
    /// </summary>
    volatile bool unwritten;
    bool toldUnwritten;

    /// <summary>Whether a file with decisions was read or written. Until then the game plays its sounds as shipped.</summary>
    bool loaded;

    static string FilePath => Path.Combine(GameConfig.Folder, FILE);

    void Load()
    {
        bus = busBaked;
        // The tool of the last world may have saved a moment ago.
        WaitWritten();
        string path = GameConfig.Pick(FILE);
        if (!File.Exists(path)) return;
        try
        {
            if (Json.Read<Marks>(File.ReadAllText(path)) is not { } file) return;
            Take(file);
            settled = file;
            loaded = true;
        }
        catch (Exception error)
        {
            Log.Warn("sounds.json не прочитан: " + error.Message);
            unreadable = true;
        }
    }

    void Take(Marks file)
    {
        foreach (var m in Named(file.marks, m => m.id))
            if (IsState(m.state)) marks[Key(m.id, m.v)] = m.state;
        foreach (var h in Named(file.heard, h => h.id)) heard[Key(h.id, h.v)] = h.gen;
        foreach (var f in Named(file.flags, f => f.id))
            if (FLAGS.Contains(f.color)) flags[f.id] = f.color;
        focus = string.IsNullOrEmpty(file.focus) ? null : file.focus;
        (onlyOpen, onlyNew, onlyUnliked, waves) = (file.onlyOpen, file.onlyNew, file.onlyUnliked, file.waves);
        flagFilters.UnionWith(file.flagFilters.Where(FLAGS.Contains));
        foreach (var w in Named(file.walks, w => w.id)) walks[w.id] = w;
        favs.UnionWith(Named(file.favs, t => t));
        likes.UnionWith(Named(file.likes, t => t));
        rowCuts.UnionWith(Named(file.rowCuts, t => t));
        collapsed.UnionWith(Named(file.collapsed, t => t));
        foreach (var t in Named(file.trims, t => t.id)) trimSet[Key(t.id, t.v)] = (t.a, t.b);
        string[] palette = [file.palette.focus, file.palette.flag1, file.palette.flag2, file.palette.flag3];
        for (int i = 0; i < palette.Length; i++)
            if (Maths.TryParseColor(palette[i], out var color)) colors[i] = color;
        foreach (var a in Named(file.volumes, a => a.id)) volumes[a.id] = Math.Clamp(a.pct, VOL_MIN, VOL_MAX);
        foreach (var a in Named(file.reaches, a => a.id)) reaches[a.id] = Math.Clamp(a.pct, REACH_MIN, REACH_MAX);
        // Here pct holds strokes per second, times ten.
        foreach (var a in Named(file.pulses, a => a.id)) pulses[a.id] = a.pct < 1 ? 0 : Math.Clamp(a.pct, PULSE_MIN, PULSE_MAX);
        foreach (var s in Named(file.shapes, s => s.id)) SetKnobs(Key(s.id, s.v), s.Knobs);
        if (file.bus >= 0) bus = file.bus;
    }

    static IEnumerable<T> Named<T>(List<T> items, Func<T, string> id) => items.Where(item => !string.IsNullOrEmpty(id(item)));

    /// <summary>Keeps what was decided, and lets the game sound like it.</summary>
    public void Save()
    {
        var file = Snapshot();
        saveAt = -1;
        if (unreadable)
        {
            const string REFUSED = "sounds.json не прочитан при запуске — отметки не пишу, чтобы не стереть их";
            Log.Warn(REFUSED);
            menu.Alive()?.Notify(REFUSED, SettingsMenu.Tone.Danger);
            return;
        }
        WriteFile(file);
        loaded = true;
        TryOnAll();
        Changed?.Invoke();
    }

    Marks Snapshot()
    {
        var file = new Marks
        {
            focus = focus ?? "", onlyOpen = onlyOpen, onlyNew = onlyNew, onlyUnliked = onlyUnliked, waves = waves, bus = bus,
            flagFilters = Sorted(flagFilters), likes = Sorted(likes), rowCuts = Sorted(rowCuts), favs = Sorted(favs),
            collapsed = Sorted(collapsed),
            palette = new() { focus = Hex(0), flag1 = Hex(1), flag2 = Hex(2), flag3 = Hex(3) },
            flags = [.. Sorted(flags).Select(f => new Flag { id = f.Key, color = f.Value })],
            trims = [.. Sorted(trimSet).Select(t =>
                new CutRange { id = Split(t.Key).id, v = Split(t.Key).variant, a = t.Value.a, b = t.Value.b })],
            shapes = [.. Sorted(shapeSet).Select(s => ShapeSet.FromKnobs(s.Key, s.Value))],
            walks = [.. Sorted(walks).Select(w => w.Value)],
            volumes = Amounts(volumes), reaches = Amounts(reaches), pulses = Amounts(pulses),
        };
        foreach (var sound in AllSounds)
            for (int variant = 1; variant <= Span(sound); variant++)
            {
                string key = Key(sound, variant);
                if (marks[key] is { } state) file.marks.Add(new() { id = sound.id, v = variant, state = state });
                int gen = heard.GetValueOrDefault(key);
                if (gen > 0) file.heard.Add(new() { id = sound.id, v = variant, gen = gen });
            }
        return file;
    }

    string Hex(int slot)
    {
        var c = colors[slot];
        return $"#{Byte(c.R):X2}{Byte(c.G):X2}{Byte(c.B):X2}";
        static int Byte(float share) => Maths.RoundInt(Maths.Clamp01(share) * 255);
    }

    static List<Amount> Amounts(Dictionary<string, int> from) =>
        [.. Sorted(from).Select(a => new Amount { id = a.Key, pct = a.Value })];
    static List<string> Sorted(HashSet<string> from) => [.. from.Order(StringComparer.Ordinal)];
    static IEnumerable<KeyValuePair<string, T>> Sorted<T>(Dictionary<string, T> from) =>
        from.OrderBy(p => p.Key, StringComparer.Ordinal);

    void WriteFile(Marks now)
    {
        int mine = ++writeSeq;
        string path = FilePath;
        // An installed copy never reads the file that it writes.
        bool shared = path == GameConfig.Pick(FILE);
        var before = writing;
        writing = Task.Run(async () =>
        {
            await before;
            try
            {
                if (Volatile.Read(ref writeSeq) != mine) return;
                // The sound program, too, strikes out the orders that it has fulfilled.
                var file = shared && File.Exists(path) ? Json.Read<Marks>(File.ReadAllText(path)) : null;
                if (file != null) Edits.Copy(now, settled, file);
                SafeFile.Write(path, Json.Write(file ?? now, pretty: true));
                settled = now;
                unwritten = false;
            }
            catch (Exception error)
            {
                Log.Warn("sounds.json не записан: " + error.Message);
                unwritten = true;
            }
        });
    }

    /// <summary>Tells the developer once when decisions can't be written.</summary>
    void TellUnwritten()
    {
        if (unwritten == toldUnwritten) return;
        toldUnwritten = unwritten;
        if (unwritten)
            menu.Alive()?.Notify("Отметки не записаны: sounds.json испорчен или занят. Исправьте файл — запишутся вместе со следующей.",
                SettingsMenu.Tone.Danger);
    }

    /// <summary>Waits until the last save is on the disk, but no longer than WAIT_MS.</summary>
    public static void WaitWritten() => writing.Wait(WAIT_MS);
}
