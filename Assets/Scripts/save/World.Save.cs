namespace Tarnwel;

// When the party may be written to its file, and who asks for it.
public sealed partial class World
{
    /// <summary>
    /// True while no flight, fall or rebirth is under way, the first player isn't on foot, and nobody dies or lies wrecked. Only
    /// the morning's save waits for that.
    /// </summary>
    public bool Settled =>
        !(RocketFlight.Active && !RocketFlight.I.Resting) &&
        !RocketLanding.Active && !ShuttleDrop.Active &&
        !Respawn.I.Lives() && !AstroEscape.I.Lives() && !SomebodyDies && !HeroWreckMast.All.Exists(static mast => mast.Lives());

    bool SomebodyDies => PartnerDying(seat: 0) || PartnerDying(seat: 1) || hero.Lives() && hero.lying;

    /// <summary>
    /// Whether the party can be saved now. Not on a test stand or while the planner's screen shows it, perhaps at another hour. Not
    /// after a lost game or while the first walker is dead, nor while the party flies to another biome: the new world is empty
    /// until it has arrived.
    /// </summary>
    public bool CanSave => CanSaveAlive && hero.Status != Protagonist.Life.Dead;

    /// <summary>
    /// Whether the party shall be saved, and can't be only because the first player is dead. Some seconds later he wakes in a new
    /// body, or the party is lost.
    /// </summary>
    public bool SavesSoon => SaveGame.Enabled && CanSaveAlive && !CanSave;

    /// <summary>Whether the party could be saved if the first walker weren't dead.</summary>
    bool CanSaveAlive =>
        !FreshPass && !Departing && !GameOver && !IsSandbox && !ToolWorld &&
        hero.Lives() && !PolygonOpen && !GardenOpen && !ParadeOpen && !LayoutScreen.Holds;

    /// <summary>Saves the party if saving is switched on.</summary>
    /// <param name="toVisit">See <see cref="SaveToLeave"/>.</param>
    public bool WriteSave(bool toVisit = false) => SaveGame.Enabled && HandoverSave(toVisit);

    /// <summary>Saves the party even if saving is switched off, as in a bot's or a developer's run.</summary>
    /// <param name="toVisit">See <see cref="SaveToLeave"/>.</param>
    public bool HandoverSave(bool toVisit = false)
    {
        if (!CanSave) return false;
        SaveFailed = !SaveGame.Write(toVisit ? CaptureToFallAgain() : Capture());
        return !SaveFailed;
    }

    /// <summary>
    /// Whether the disk refused the party at its last save, or has no room for a first one. The player sees a mark as long as
    /// this is true.
    /// </summary>
    public bool SaveFailed
    {
        get;
        private set
        {
            field = value;
            if (!value) keptFromLeaving = keptFromVisiting = false;
        }
    }

    /// <summary>Whether the player has tried to leave since the disk refuses the party.</summary>
    bool keptFromLeaving;

    /// <summary>
    /// Whether the player has tried to visit a friend since the disk refuses the party. This counts on its own: he may have
    /// accepted the invitation before he was kept from leaving.
    /// </summary>
    bool keptFromVisiting;

    /// <summary>
    /// Saves the party before the player leaves it, and returns whether he may leave. If the disk refuses the party, he has to
    /// try twice, even if the mark has told him before: he would lose all that he has played since the last save. A game over the
    /// network ends as he leaves.
    /// </summary>
    /// <param name="toVisit">
    /// Whether he leaves for a friend's party. If his own has only just begun, he sees its beginning when he comes home.
    /// </param>
    public bool SaveToLeave(out bool saved, bool toVisit = false)
    {
        // A network game that nobody has joined yet ends first: a guest who still waits to be let in couldn't save his own party,
        // and a host leaves the party to which he has invited.
        if (!Lockstep.Pair) Lockstep.Stop(partyToo: true);
        ref bool kept = ref toVisit ? ref keptFromVisiting : ref keptFromLeaving;
        bool again = kept;
        saved = WriteSave(toVisit);
        kept = CanSave && SaveFailed && !again;
        if (kept) hud.Alive()?.BlinkUnsaved();
        else Lockstep.Stop(partyToo: true);
        return !kept;
    }

    /// <summary>Saves the party and shows the player that it was done.</summary>
    public bool SaveNow() => WriteSave() && ShowSaved();

    /// <summary>Saves a developer's run and logs its launch keys.</summary>
    public bool SaveDebugNow()
    {
        if (!HandoverSave()) return false;
        Log.Warn("Сохранение: партия записана с отладочного запуска — " + SaveGame.OriginForSave);
        return ShowSaved();
    }

    /// <summary>Shows the player that the party was saved. Always returns true.</summary>
    bool ShowSaved()
    {
        if (hud.Lives()) hud.ShowSaved();
        Veil(saving: true, then: null);
        return true;
    }

    /// <summary>Saves the party and ends the game. If the party can't be written, the game ends only at the second try.</summary>
    public void SaveAndQuit()
    {
        bool leaves = SaveToLeave(out bool saved);
        Log.Info("Сохранить и выйти: " + (saved ? "партия записана" : "записать не вышло"));
        if (leaves)
        {
            // Whoever came while the veil falls would keep the game from ending.
            Lockstep.Stop();
            Veil(saved, static () => App.Quit());
        }
        // Play goes on, and the next save needs a picture of its own.
        else SaveShot.Drop();
    }

    [OnStart(SceneStart.Before)]
    static void SaveWhenClosed() => App.Closing = static () => !I.Lives() || I.SaveAsClosed();

    /// <summary>
    /// Called when the player closes the window or the system ends the game. Returns false if the game shall go on until the
    /// party is saved.
    /// </summary>
    bool SaveAsClosed()
    {
        // Behind a cover, or with another world on the way, nothing has happened since the last save.
        bool changed = Runs && !Veiled && !FlightCover.Active && !ReleaseMenu.ChangesParty;
        if (!changed || !SaveGame.Enabled || !CanSave) return true;
        SaveAndQuit();
        // The menu would hide that the party is being saved, or that the game goes on because the disk refuses it. But play mustn't
        // go on while the player is in another window, from where he may have closed this one.
        if (Veiled || App.Focused) ReleaseMenu.CloseNow();
        return false;
    }

    StandRecord StandRecord => field ??= new(this);

    /// <summary>
    /// Returns what stands on the open test stand as a party's record. The places of its walls and annexes, which such a record
    /// doesn't hold, are added to the two lists; these may be null.
    /// </summary>
    public SaveData CaptureStand(List<float> wallX, List<float> annexX) => StandRecord.CaptureStand(wallX, annexX);

    /// <summary>Puts a record on the open test stand. Things that stand there already are used again, in their order.</summary>
    public void ResumeStand(SaveData save, List<float> wallX, List<float> annexX) => StandRecord.ResumeStand(save, wallX, annexX);
}
