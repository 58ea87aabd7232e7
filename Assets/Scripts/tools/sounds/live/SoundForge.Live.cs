namespace Tarnwel;

// New recordings for variants, made while the game runs, also with the page shut.
public sealed partial class SoundForge
{
    /// <summary>Seconds for which a hint is shown beside the pointer.</summary>
    const double TELL = 3;

    /// <summary>Real time at which that hint disappears; below 0 if there is none.</summary>
    double tellUntil = -1;

    /// <summary>Knobs of pasted sounds, by the key of the variant that gets them.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, SoundShape.Knobs> pasteKnobs = [];

    /// <summary>Whether a variant keeps its recording when its whole row gets new ones.</summary>
    bool Immune(string key) => favs.Contains(key) || marks[key] == OK;

    /// <summary>Has a new recording made for one variant.</summary>
    void LiveSwap(Entry sound, int variant) => LiveStart(sound, [Key(sound, variant)]);

    /// <summary>Has new recordings made for a whole row.</summary>
    void LiveRow(Entry sound)
    {
        var keys = LivingKeys(sound);
        keys.RemoveAll(k => Immune(k) || SoundLive.Busy(k));
        if (keys.Count == 0) Toast("В строке нечего менять: всё принято или в избранном");
        else LiveStart(sound, keys);
    }

    void LiveStart(Entry sound, List<string> keys)
    {
        keys = keys.FindAll(k => !SoundLive.Busy(k));
        if (keys.Count == 0) return;
        if (!SoundLive.Start(keys))
        {
            Toast("Помощник не запустился: нужен .NET и папка проекта рядом с игрой");
            return;
        }
        if (keys.Contains(playing)) Stop();
        DropRow(sound);
    }

    /// <summary>Takes over all recordings that SoundLive has finished since the last frame.</summary>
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

    /// <summary>Takes over a finished recording, or tells why there is none.</summary>
    /// <param name="keepTrim">
    /// Whether the variant was only cut again from the same whole recording: that and the cut's ends are then kept.
    /// </param>
    void LiveDone(SoundLive.Result r, bool keepTrim)
    {
        var (id, variant) = Split(r.key);
        if (EntryOf(id) is not { } sound) return;
        bool changed = pasteKnobs.Remove(r.key, out var knobs);
        if (r.Failed) Toast("Sonniss: " + r.error);
        else
        {
            Put(sound.names, variant, r.name);
            Put(sound.gens, variant, r.gen);
            Put(sound.kinds, variant, string.IsNullOrEmpty(r.kind) ? "sonniss" : r.kind);
            Put(sound.peaks, variant, r.peaks);
            if (changed) SetKnobs(r.key, knobs);
            // What plays is still the old recording.
            if (playing == r.key) Stop();
            DropRenders(tag => tag.Key == r.key);
            if (!keepTrim)
            {
                if (trimKey == r.key && trimPanel is { Active: true }) CloseTrim();
                // Its whole recording has been written anew, under the old name.
                if (trims.Remove(r.key, out var cut)) Assets.Load<AudioClip>("Sounds/src/" + cut.src).DiscardNow();
                changed |= trimSet.Remove(r.key);
            }
            if (marks[r.key] is { } state && (IsRegen(state) || IsWant(state))) changed |= marks.Remove(r.key);
            // Saving also lets the game play the sound as it is now.
            if (changed) Save();
            else TryOn(sound);
        }
        if (knobsOpen == id && ChosenVariant(sound) == variant) Relayout?.Invoke();
        else DropRow(sound);
    }

    static void Put<T>(List<T> list, int variant, T value)
    {
        if (variant <= (list?.Count ?? 0)) list[variant - 1] = value;
    }

    /// <summary>A stripe that sweeps over a variant whose recording is in work.</summary>
    sealed class LiveBar : Component
    {
        /// <summary>Sweeps per second.</summary>
        const float ROUNDS = 0.8f;

        /// <summary>Length of the stripe, as a share of the block's width.</summary>
        const float LENGTH = 0.35f;

        public UiObject Stripe;

        protected override void OnFrame()
        {
            float width = ((UiObject)Object).Rect.W, stripe = LENGTH * width;
            float x = (float)(Time.RealNow * ROUNDS % 1) * (width + stripe) - stripe;
            Stripe.Place = new(Math.Max(0, x), 0);
            Stripe.Size = Stripe.Size with { X = Math.Max(0, Math.Min(width, x + stripe) - Math.Max(0, x)) };
        }
    }

    /// <summary>Shows a hint beside the pointer for a moment.</summary>
    void Tell(string text)
    {
        if (!menu.Lives()) return;
        menu.Hint(text);
        tellUntil = Time.RealNow + TELL;
    }

    void Toast(string text) => menu.Alive()?.Notify(text, SettingsMenu.Tone.Info);
}
