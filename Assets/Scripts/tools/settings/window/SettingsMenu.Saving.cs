namespace Tarnwel;

// Edits change the live configuration at once; its file follows.
public sealed partial class SettingsMenu
{
    /// <summary>Minimum seconds between two writes.</summary>
    const float SAVE_GAP = 0.4f;

    /// <summary>Further seconds until the next try when a write has failed.</summary>
    const float RETRY_GAP = 10;

    [Lasting(Because.SETTING)] static GameConfig launched;

    /// <summary>
    /// Like launched, but for the host's configuration, which both players use in a network game. It outlives that game's worlds:
    /// each edit of the host leads to a new one.
    /// </summary>
    [Lasting(Because.LINK)] static GameConfig shared;

    /// <summary>The built-in values, with those that this run has written into the source. Others are shown as changed.</summary>
    [Lasting(Because.TOOL)] public static GameConfig Defaults = new();

    /// <summary>Whether some edits aren't in the file yet.</summary>
    bool dirty;

    /// <summary>Real time of the last write, or RETRY_GAP seconds later if that failed.</summary>
    double savedAt = double.NegativeInfinity;

    /// <summary>The values from before the first look into the settings in this run, to go back to.</summary>
    GameConfig Launched =>
        GameConfig.Adopted ? shared ??= GameConfig.Clone(GameConfig.I) : launched ??= GameConfig.Clone(GameConfig.I);

    /// <summary>Called when a network game is over: the next one may have another host.</summary>
    public static void ForgetShared() => shared = null;

    /// <summary>Writes the edits to their files. SaveNow saves the party instead.</summary>
    void Save()
    {
        bool tuned = effects?.Flush() ?? true;
        if (!dirty) return;
        savedAt = Time.RealNow;
        dirty = !GameConfig.Save() || !tuned;
        if (dirty) savedAt += RETRY_GAP;
    }

    /// <summary>Called when a value was changed by something other than its row.</summary>
    public void ConfigTouched()
    {
        dirty = true;
        RefreshSectionMarks();
        RefreshNotes();
    }

    /// <summary>Saves the party, or the test ground, and tells how that went.</summary>
    public void SaveNow()
    {
        var world = World.I.Alive();
        if (World.IsSandbox)
        {
            if (world?.Sandbox.Alive() is { } ground) world.VeilStand(saving: true, () => TellSaved(ground.SaveSlot()));
            return;
        }
        bool debug = SaveGame.DebugRun;
        if (!debug && !SaveGame.Enabled)
            Notify("Сохранение выключено — галочка «Сохранение включено» в разделе «Игра».", Tone.Warn);
        else if (world == null || !(debug ? world.SaveDebugNow() : world.SaveNow()))
            Notify("Записать нечего: герой погиб или открыта площадка испытаний.", Tone.Danger);
        else if (debug)
            Notify("Отладочный запуск: партия записана с пометкой. Обычный запуск поднимет её как обычную.", Tone.Warn);
        else
            Notify($"Партия записана: сол {world.Day}.", Tone.Good);
    }

    void TellSaved(int things)
    {
        if (things < 0) Notify("Площадку записать не вышло — подробности в журнале.", Tone.Danger);
        else Notify($"Площадка записана: вещей {things}. Своя ячейка, игры она не трогает.", Tone.Good);
    }
}
