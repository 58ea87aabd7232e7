namespace Tarnwel;

/// <summary>
/// The page where developers choose the game's sounds. Each sound is a row with several variants; one hears them, accepts one,
/// orders more, and turns its knobs. Without the settings window the tool still runs by itself, and lets the game play what was
/// decided.
/// </summary>
public sealed partial class SoundForge
{
    /// <summary>
    /// Real seconds until a change is written. HEARD_SAVE: after new variants were heard or marked as heard, or a search opened a
    /// folded group. KNOB_SAVE: after a knob was turned.
    /// </summary>
    const double HEARD_SAVE = 1, KNOB_SAVE = 0.4;

    /// <summary>
    /// True to play the sounds that were chosen here in batch runs too, like the launch key --tryon. Otherwise those play the
    /// shipped sounds.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool TryInBatch;

    /// <summary>The tool that was made last.</summary>
    [Lasting(Because.TOOL)] static SoundForge active;

    readonly SettingsMenu menu;
    readonly AudioSource voice;
    readonly VolumeFilter voiceGain;
    readonly PulsePlay pulsePlay;

    /// <summary>Real times at which something is due; below 0 for never.</summary>
    double saveAt = -1, shapeRenderAt = -1;

    /// <summary>The variant, or the sound of the playlist, that is rendered again at shapeRenderAt.</summary>
    string shapeRenderKey;

    /// <summary>Whether the next render makes the sound begin again.</summary>
    bool shapeForce;

    /// <summary>Changed: a decision was saved. Relayout: the page must be built again.</summary>
    public event Action Changed, Relayout;

    /// <param name="owner">The settings window; null for the tool that runs by itself.</param>
    public SoundForge(SettingsMenu owner, SceneObject host)
    {
        (menu, active) = (owner, this);
        var at = new SceneObject("SoundForgeVoice", host);
        voice = at.Add<AudioSource>();
        voice.IgnoresPause = true;
        voice.Filter = voiceGain = at.Add<VolumeFilter>();
        pulsePlay = new SceneObject("SoundForgePulse", host).Add<PulsePlay>();
        ReadCatalog();
        Load();
        TryOnAll();
    }

    /// <summary>Called when the sound player has been made: gives it the saved decisions.</summary>
    public static void Prepare(SceneObject host)
    {
        if (App.Batch && !TryInBatch && !LaunchKeys.Has("--tryon") || active?.menu.Lives() == true) return;
        try
        {
            active = new(owner: null, host);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Called by the sound player in every frame: does the tool's work while there is no settings window.</summary>
    public static void Headless()
    {
        if (active != null && !active.menu.Lives()) active.Background();
    }

    /// <summary>Whether something was decided and isn't in the file yet.</summary>
    bool Unsaved => saveAt > 0 || unwritten;

    /// <summary>Called when the game quits: writes what is still unsaved, and waits for that.</summary>
    public static void FlushSave()
    {
        if (active is { Unsaved: true }) active.Save();
        SoundPlaylist.Flush(double.PositiveInfinity);
        WaitWritten();
    }

    /// <summary>Called when the window is discarded with its world: writes what was decided in the last moment.</summary>
    public void Drop()
    {
        if (!Unsaved || unreadable) return;
        saveAt = -1;
        WriteFile(Snapshot());
    }

    void ReadCatalog()
    {
        catalog = Json.Read<Catalog>(Assets.Load<string>("Sounds/catalog"));
        if (catalog == null) return;
        // Brings the sounds of each group together, whatever the order in which they were added.
        catalog.events = [.. catalog.events.GroupBy(sound => sound.group).SelectMany(group => group)];
        var made = Json.Read<Catalog>(Assets.Load<string>("Sounds/variants")) ?? new();
        var rows = made.events.ToDictionary(sound => sound.id);
        foreach (var sound in catalog.events)
        {
            if (!rows.TryGetValue(sound.id, out var row)) continue;
            (sound.applied, sound.layers, sound.turns, sound.volume) = (row.applied, row.layers, row.turns, row.volume);
            (sound.made, sound.bakedGens, sound.gens, sound.names) = (row.made, row.bakedGens, row.gens, row.names);
            (sound.alive, sound.kinds, sound.peaks) = (row.alive, row.kinds, row.peaks);
        }

        ReadTables();
        foreach (var shape in made.shapes)
            if (!string.IsNullOrEmpty(shape.id)) shapeBaked[Key(shape.id, shape.v)] = shape.Knobs;
        busBaked = made.bus;
        // The whole recordings of variants that were made in this run aren't found before the next one.
        foreach (var item in Json.Read<Trims>(Assets.Load<string>("Sounds/trims"))?.items ?? [])
            if (SoundLive.Clip(item.key) == null) trims[item.key] = item;
    }

    /// <summary>Returns how often per second a sound repeats itself, times ten.</summary>
    static int Tenths(SoundTables.PulseItem row) => Math.Max(0, Maths.RoundInt(row.rate * 10));

    /// <summary>Reads the tables that are shipped beside the clips.</summary>
    void ReadTables()
    {
        var byId = catalog.events.ToDictionary(sound => sound.id);
        foreach (var row in SoundTables.BuiltInReaches)
            if (byId.TryGetValue(row.id ?? "", out var sound)) sound.ownReach = row.pct;
        foreach (var row in SoundTables.BuiltInPulses)
            if (byId.TryGetValue(row.id ?? "", out var sound)) sound.ownPulse = Tenths(row);
        foreach (var row in SoundTables.Reaches)
            if (byId.TryGetValue(row.id ?? "", out var sound)) sound.reach = row.pct;
        foreach (var row in SoundTables.Pulses)
            if (byId.TryGetValue(row.id ?? "", out var sound)) sound.pulse = Tenths(row);
        foreach (var row in SoundTables.Read<SoundTables.WalkList>("pitchwalk").items)
            if (!string.IsNullOrEmpty(row.id)) walksShipped[row.id] = row;
    }

    static bool MouseHeld => Mouse.Current is { } mouse && (mouse.Left.Held || mouse.Right.Held);

    /// <summary>Runs in every frame: saves what is due, and takes finished recordings.</summary>
    public void Background()
    {
        double now = Time.RealNow;
        // Saving also gives the game the sound with its turned knobs. While that is rendered in the background, it waits for it.
        if (saveAt > 0 && now >= saveAt && shapeJob is not { IsCompleted: false }) Save();
        TellUnwritten();
        SoundPlaylist.Flush(now);
        // A new recording rebuilds its row. It would take a number there half typed, and a knob from the mouse that turns it.
        if (UiEvents.Typing || menu.Alive() is { IsOpen: true } && MouseHeld) return;
        SoundLive.PollTrim();
        TakeReady();
    }

    /// <summary>Runs in every frame while the window is open.</summary>
    public void Tick()
    {
        if (headsDirty && AllSounds.Count > 0) PaintHeads();
        if (shapeRenderAt > 0 && Time.RealNow >= shapeRenderAt)
        {
            shapeRenderAt = -1;
            if (shapeForce) Stop();
            shapeForce = false;
            Rehear(shapeRenderKey);
        }
        TakeCand();
        TakeShaped();
        HandleClipEnd();
        PreviewTick();
        if (tellUntil >= 0 && Time.RealNow >= tellUntil)
        {
            tellUntil = -1;
            menu.Hint("");
        }
        // The game's window may get another shape meanwhile, as when it leaves the full screen.
        if (plWin.Lives() && FitPlaylist()) plRebuild = true;
        // The press that ends the writing of a name may be a click on something in the list.
        if (plRebuild && !MouseHeld) RebuildPlaylist();
        Background();
    }

    /// <summary>All sounds, for the window's search.</summary>
    public IEnumerable<(string id, string title, string where, string group)> SearchRows =>
        AllSounds.Select(sound => (sound.id, sound.title, sound.where, sound.group));

    /// <summary>Unfolds the groups around a sound and drops all filters if they hide it.</summary>
    public void Reveal(string id)
    {
        if (EntryOf(id) is not { } sound) return;
        string[] heads = [sound.group, SubKey(sound.group, sound.sub), SubKey(sound.group, MidOf(sound.sub))];
        bool changed = heads.Count(collapsed.Remove) > 0;
        if (!Passes(sound))
        {
            onlyOpen = onlyNew = onlyUnliked = false;
            flagFilters.Clear();
            (shown, changed) = (null, true);
        }
        if (changed) saveAt = Time.RealNow + HEARD_SAVE;
    }

    /// <summary>
    /// Returns true once after a row's knobs were opened. span: top of the row and bottom of its knobs, down from the page's top.
    /// </summary>
    public bool TakeReveal(out (float top, float bottom) span)
    {
        span = revealSpan ?? default;
        bool found = revealSpan != null;
        (revealSpan, revealKnobs) = (null, null);
        return found;
    }
}
