namespace Tarnwel;

// How other tools open the window, how it restarts the game or loads a party, and how it resets all effects.
public sealed partial class SettingsMenu
{
    const string ICON_LOAD = "\uE19E", ICON_ERASER = "\uE28F";

    /// <summary>Opens on the unit designer.</summary>
    public void OpenForge()
    {
        Open();
        if (!IsOpen) return;
        LeaveSearch();
        GoTo(UnitsPage);
    }

    /// <summary>Opens on this sound in the sound designer.</summary>
    public void OpenSound(string id)
    {
        if (!IsOpen) Open();
        if (!IsOpen) return;
        LeaveSearch();
        jumpName = id;
        sounds.Reveal(id);
        GoTo(SoundsPage);
    }

    /// <summary>Changes something about the music, and has it saved.</summary>
    public void MusicSet(Action change)
    {
        change();
        ConfigTouched();
    }

    /// <summary>Rebuilds the page with the music board.</summary>
    public void MusicRebuild() => Rebuild();

    /// <summary>
    /// Loads the party's last save again, or begins a new world if it has none. What was played since then is lost: only the
    /// settings are saved here.
    /// </summary>
    void Restart()
    {
        if (SaveGame.ContinueId == GameStats.PartyId) ReadNext(SaveGame.ContinueId);
        Save();
        SaveGame.LoadOnce = true;
        Reload();
    }

    /// <summary>Closes the window and starts the scene again. What isn't saved is lost.</summary>
    void Reload()
    {
        Halt.EndWindowPause(HOLD_NAME);
        Halt.Reset();
        Hide();
        // If this is the test ground, it begins again with the preset that it has now.
        var ground = World.IsSandbox ? World.I.Alive()?.Sandbox.Alive() : null;
        if (ground is { At: not Sandbox.Preset.Empty }) Sandbox.Remember = ground.At;
        Scenes.Reload();
    }

    /// <summary>
    /// Loads the party with this id at once. If that is the one in play, it goes back to its last save; otherwise the one in play
    /// is saved first.
    /// </summary>
    public void LoadParty(string id)
    {
        if (id != GameStats.PartyId && World.I.Alive()?.SaveToLeave(out _) == false) return;
        Lockstep.Stop(partyToo: true);
        SaveGame.LoadParty(id);
        Reload();
    }

    void LoadSave()
    {
        const string LOSS = "Мир поднимется из записи, а нынешняя партия пропадёт.";
        if (World.IsSandbox) LoadGround();
        else if (!SaveGame.Exists) Notify("Записи нет: сперва сохраните партию.", Tone.Warn);
        else Ask("Загрузить партию", LOSS, "Загрузить", ICON_LOAD, Tone.Warn, LoadLast);
    }

    /// <summary>Loads the slot's last party.</summary>
    void LoadLast()
    {
        ReadNext(SaveGame.ContinueId);
        Restart();
    }

    /// <summary>
    /// While saving is off, as in runs with launch keys, a new world looks for no party by itself. This tells it which one to load.
    /// </summary>
    static void ReadNext(string party)
    {
        if (!SaveGame.Enabled) SaveGame.LoadParty(party);
    }

    void LoadGround()
    {
        if (World.I.Alive()?.Sandbox.Alive() is not { } ground) return;
        if (!SandboxSave.Exists)
        {
            Notify("Записи площадки нет: сперва запишите её дискетой.", Tone.Warn);
            return;
        }
        if (SandboxSave.Read() == null)
        {
            Notify("Запись площадки не прочиталась — подробности в журнале.", Tone.Danger);
            return;
        }
        CloseAll();
        World.I.VeilStand(saving: false, () => ground.LoadSlot());
    }

    void ResetEffects()
    {
        int moved = Fx.MovedCount;
        if (moved == 0) Notify("Числа эффектов и так заводские.", Tone.Info);
        else Ask("Сбросить эффекты",
            $"Все подобранные числа эффектов вернутся к заводским — их {moved}. Вернуть подобранное будет нечем.",
            "Сбросить", ICON_ERASER, Tone.Danger, () =>
            {
                Fx.ResetAll();
                Fx.Save();
                effects.Reload();
                RefreshSectionMarks();
                Notify("Эффекты вернулись к заводским числам.", Tone.Good);
            });
    }
}
