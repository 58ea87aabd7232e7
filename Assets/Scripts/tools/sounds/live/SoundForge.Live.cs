namespace Tarnwel;

// New recordings for variants, made while the page is open.
public sealed partial class SoundForge
{
    readonly Dictionary<string, UiObject> liveBars = [];

    /// <summary>What a label said before a bar took its place.</summary>
    readonly Dictionary<string, string> liveText = [];

    /// <summary>Knobs that come with a pasted sound.</summary>
    readonly Dictionary<string, SoundShape.Knobs> pasteKnobs = [];

    bool Immune(string key) => favs.Contains(key) || marks[key] == OK;

    void LiveSwap(Entry e, int v) => LiveStart([Key(e, v)]);

    void LiveRow(Entry e)
    {
        var keys = Enumerable.Range(1, Count(e)).Where(v => Alive(e, v)).Select(v => Key(e, v))
            .Where(k => !Immune(k) && !SoundLive.Busy(k)).ToList();
        if (keys.Count == 0) Toast("В строке нечего менять: всё принято или в избранном");
        else LiveStart(keys);
    }

    void LiveStart(List<string> keys)
    {
        keys = keys.FindAll(k => !SoundLive.Busy(k));
        if (keys.Count == 0) return;
        if (!SoundLive.Start(keys))
        {
            Toast("Помощник не запустился: нужен .NET SDK и папка проекта рядом с игрой");
            return;
        }
        foreach (string key in keys)
        {
            if (key == playing) Stop();
            if (BlockOf(key) is { } view) Bar(key, view.Label);
        }
    }

    void TakeReady()
    {
        foreach (var result in SoundLive.Poll())
            try
            {
                LiveDone(result, keepTrim: false);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                TryOn(EntryOf(Split(result.key).id));
            }
    }

    void LiveDone(SoundLive.Result r, bool keepTrim)
    {
        string was = DropBar(r.key);
        if (r.Failed)
        {
            pasteKnobs.Remove(r.key);
            Safe(() => Name(r.key, was));
            Toast("Sonniss: " + r.error);
            return;
        }
        var (id, v) = Split(r.key);
        if (EntryOf(id) is not { } e) return;
        Put(e.names, v, r.name);
        Put(e.gens, v, r.gen);
        Put(e.kinds, v, string.IsNullOrEmpty(r.kind) ? "sonniss" : r.kind);
        bool pasted = pasteKnobs.Remove(r.key, out var knobs), decided = pasted;
        if (pasted) SetKnobs(r.key, knobs);
        DropRenders(tag => tag.Key == r.key);
        if (!keepTrim)
        {
            trims.Remove(r.key);
            decided |= trimSet.Remove(r.key);
        }
        fresh.Add(r.key);
        if (marks[r.key] is { } state && (IsRegen(state) || IsWant(state))) decided |= marks.Remove(r.key);
        if (decided) Save();
        else TryOn(e);
        Safe(() =>
        {
            if (pasted)
            {
                PaintKnobs(r.key);
                PaintKnobButton(e);
            }
            if (was != null) Name(r.key, (was.IndexOf(SUB_SEP, StringComparison.Ordinal) is >= 0 and var end ? was[..end] : "") + SUB_SEP + r.name);
            Undim(r.key);
            Paint(r.key);
            PaintWarn(e);
        });
    }

    static void Put<T>(List<T> list, int v, T value)
    {
        if (v <= (list?.Count ?? 0)) list[v - 1] = value;
    }

    void Name(string key, string text)
    {
        if (text != null && BlockOf(key) is { } view) view.Label.Text = text;
    }

    /// <summary>The row may have been built anew meanwhile.</summary>
    static void Safe(Action paint)
    {
        try
        {
            paint();
        }
        catch (Exception error)
        {
            Log.Warn("конструктор звуков: кнопки строки ушли вместе с экраном — " + error.Message);
        }
    }

    /// <summary>Ends a variant's bar; answers what its label said.</summary>
    string DropBar(string key)
    {
        if (liveBars.Remove(key, out var bar)) bar.Discard();
        liveText.Remove(key, out string was);
        return was;
    }

    /// <summary>A stripe sweeps from left to right.</summary>
    static void RunBar(UiObject bar, double now)
    {
        const float ROUNDS = 0.8f, LENGTH = 0.35f;
        if (!bar.Lives() || bar.Find("run") is not UiObject run) return;
        float width = bar.Rect.W, stripe = LENGTH * width, x = (float)(now * ROUNDS % 1) * (width + stripe) - stripe;
        run.Place = new(Math.Max(0, x), 0);
        run.Size = run.Size with { X = Math.Max(0, Math.Min(width, x + stripe) - Math.Max(0, x)) };
    }

    void Toast(string text) => menu.Alive()?.Notify(text, SettingsMenu.Tone.Info);
    void Tell(string text) => menu.Alive()?.Hint(text);
}
