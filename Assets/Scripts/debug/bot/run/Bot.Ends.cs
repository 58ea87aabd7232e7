namespace Tarnwel;

// How a run ends.
public sealed partial class Bot
{
    /// <summary>Real seconds for which a window still shows the outcome.</summary>
    const float CLOSE_AFTER = 6;

    /// <summary>Game seconds without progress until it is noted, and until the run is given up.</summary>
    const float STUCK_NOTE = 45, STUCK_END = 180;

    /// <summary>Pixels that the hero must drive for it to count as progress.</summary>
    const float PROGRESS_WAY = 40;

    /// <summary>Grams that the hero must take or give for it to count as progress.</summary>
    const float PROGRESS_GRAMS = 0.2f;

    /// <summary>Time.SinceStart at which the window closes; −1 while it isn't to close.</summary>
    double closeAt = -1;

    /// <summary>Game time of the last progress, and the hero's place and energy at that time.</summary>
    float progressAt, progressX, progressEnergy;
    bool stuckNoted;

    /// <summary>
    /// Ends the run once the tree's oxygen is out, or the party is saved for a person to go on with; returns whether it is over.
    /// </summary>
    bool EndsEarly(World w, float now)
    {
        if (w.OxygenFreed)
        {
            Chronicle.CheckGoals(w, now);
            End("oxygen", $"Кислород выпущен на {w.Day}-м соле");
        }
        else if (HandoverDue(w) && w.HandoverSave())
        {
            Chronicle.Event("handover", $"партия сохранена на {w.Day}-м соле — руль автору", BotChronicle.HeroX);
            End("handover", $"Партия сохранена на {w.Day}-м дне. Запускай игру и жми «Загрузить»");
        }
        return phase == Phase.Done;
    }

    bool HandoverDue(World w) =>
        handoverSol > 0 && w.Day >= handoverSol && !w.IsNight && w.Protagonist.Alive() is { IsWhole: true } &&
        !Astronaut.Active && !Respawn.HeroAway && !RocketFlight.Active && !ShuttleDrop.Active && !w.InScreen;

    /// <summary>Gives up a run in which nothing has moved on for long.</summary>
    void Watchdog(World w, float now)
    {
        if (w.Protagonist.Alive() is not { } hero) return;
        bool waits = w.IsNight || w.InScreen || !hero.IsWhole || takeover || Respawn.I.Lives() || Respawn.HeroAway ||
            ShuttleDrop.Active || RocketFlight.Active || ReleaseMenu.IsOpen || brain.WaitsAtHome || BotBrain.IsGuest;
        if (waits || Math.Abs(hero.X - progressX) > PROGRESS_WAY || Math.Abs(hero.Energy - progressEnergy) > PROGRESS_GRAMS)
            (progressAt, progressX, progressEnergy, stuckNoted) = (now, hero.X, hero.Energy, false);
        if (now - progressAt > STUCK_NOTE && !stuckNoted)
        {
            stuckNoted = true;
            Chronicle.Event("stuck", $"застрял: {STUCK_NOTE} с без продвижения — «{brain.Doing}»", hero.X);
        }
        if (now - progressAt > STUCK_END) End("stuck", $"застрял насовсем: {STUCK_END} с без продвижения у x={hero.X:0}");
    }

    /// <summary>Ends the run when the party is over, its goals are reached, or its time is up.</summary>
    void Ends(World w)
    {
        if (w.GameOver) End("game_over", $"игра окончена на {w.Day}-м соле");
        else if (Chronicle.RequiredDone) End("goals_done", $"все обязательные цели выполнены на {w.Day}-м соле");
        else if (w.Day > Chronicle.Goals.maxSol) End("sol_limit", $"дожил до {w.Day}-го сола, не все цели выполнены");
        else if (clock.Elapsed.TotalMinutes > minutes) End("time_limit", $"вышло время прогона: {minutes:0} мин");
    }

    void End(string reason, string text)
    {
        if (phase == Phase.Done) return;
        Chronicle.R.takeover |= takeover;
        Chronicle.Finish(reason, text, Object.Get<World>(), (float)clock.Elapsed.TotalSeconds);
        Stop(won: reason is "goals_done" or "oxygen" or "handover");
    }

    /// <summary>Without a window, the exit code tells a script whether the run was won and the brain never failed.</summary>
    void Stop(bool won)
    {
        phase = Phase.Done;
        hands.Release();
        hands.Drop();
        if (windowed) closeAt = Time.SinceStart + CLOSE_AFTER;
        else
        {
            Time.ForcedDelta = 0;
            App.Quit(won && lastError == "" ? 0 : 1);
        }
    }

    protected override void OnQuit()
    {
        if (phase == Phase.Done || Chronicle == null) return;
        var r = Chronicle.R;
        (r.status, r.endReason, r.endText) = ("aborted", "aborted", "прогон оборван: окно закрыли или процесс погашен");
        r.realSeconds = (float)clock.Elapsed.TotalSeconds;
        Chronicle.Write();
        Stop(won: false);
    }

    protected override void OnGone()
    {
        // Brings back the sound, in case the game is muted for want of the focus.
        OnFocus(focused: true);
        if (Chronicle != null) End("reload", "мир начат заново — этот прогон окончен");
    }
}
