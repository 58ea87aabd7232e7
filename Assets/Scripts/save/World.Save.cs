namespace Tarnwel;

// When the party may be written to its file, and who asks for it.
public sealed partial class World
{
    /// <summary>No flight, fall or rebirth is under way, and nobody dies or lies wrecked.</summary>
    public bool Settled =>
        !(RocketFlight.Active && !RocketFlight.I.Resting(out _, out _)) &&
        !RocketLanding.Active && !ShuttleDrop.Active &&
        !Respawn.I.Lives() && !AstroEscape.I.Lives() && !SomebodyDies && !HeroWreckMast.All.Exists(static mast => mast.Lives());

    bool SomebodyDies => PartnerDying(0) || PartnerDying(1) || hero.Lives() && hero.lying;

    /// <summary>
    /// Not in the middle of a flight: a biome that is only being built holds nothing of the party. A death is saved as it is, or
    /// leaving the game would undo it.
    /// </summary>
    public bool CanSave =>
        !FreshPass && !Departing && !GameOver && !IsSandbox && !ToolWorld && hero.Lives() &&
        !PolygonOpen && !GardenOpen && !ParadeOpen;

    /// <summary>Saves, when saving is on.</summary>
    public bool WriteSave() => SaveGame.Enabled && HandoverSave();

    /// <summary>Saves whatever the switches say.</summary>
    public bool HandoverSave() => CanSave && SaveGame.Write(Capture());

    /// <summary>Saves and shows it.</summary>
    public bool SaveNow() => WriteSave() && ShowSaved();

    /// <summary>Saves a developer's run and notes its keys.</summary>
    public bool SaveDebugNow()
    {
        if (!HandoverSave()) return false;
        Log.Warn("Сохранение: партия записана с отладочного запуска — " + SaveGame.OriginForSave);
        return ShowSaved();
    }

    bool ShowSaved()
    {
        if (hud.Lives()) hud.ShowSaved();
        Veil(true, null);
        return true;
    }

    /// <summary>The game ends even if the party can't be written.</summary>
    public void SaveAndQuit()
    {
        bool saved = WriteSave();
        Log.Info("Сохранить и выйти: " + (saved ? "партия записана" : "записать не вышло"));
        Veil(saved, static () => App.Quit());
    }
}
