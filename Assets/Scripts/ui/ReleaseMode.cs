namespace Tarnwel;

/// <summary>
/// The game as players get it: a switch that every build has. Developers' tools check here whether they may be used.
/// </summary>
public static partial class ReleaseMode
{
    const string BEFORE = "читы до входа в него";

    /// <summary>True once the first world of this run has begun. The sandbox doesn't count.</summary>
    [Lasting("ключи запуска решают только первый мир запуска")] static bool launched;

    /// <summary>
    /// Whether the developers' tools are put away. The fields below keep how each tool was set, for the way back.
    /// </summary>
    [Lasting(BEFORE)] static bool entered;
    [Lasting(BEFORE)] static bool wasEnergy, wasBuilds, wasPeace, wasRuler, wasTape, wasHp, wasMove, wasKill, wasPaused;

    /// <summary>Speed of time, and zoom if it had been set by hand; NaN if not.</summary>
    [Lasting(BEFORE)] static float wasScale = 1, wasZoom = float.NaN;

    /// <summary>Whether the players' mode is set; never in the sandbox. Sync then puts the developers' tools away.</summary>
    public static bool On => !World.IsSandbox && GameConfig.I.game.releaseOn > 0.5f;

    /// <summary>
    /// The pause menu is the players' one, for developers too; only the sandbox has the settings window instead.
    /// </summary>
    public static bool MenuOn => !World.IsSandbox;

    /// <summary>
    /// Whether launch keys make this run a developer's. Those that only say whom to play with don't, nor does the one that shows
    /// the fall from space.
    /// </summary>
    public static bool HasKeys()
    {
        foreach (string key in LaunchKeys.All)
            if (key.StartsWith("--") && key != "--intro" && !Lockstep.IsForPlayers(key)) return true;
        return false;
    }

    /// <summary>Called as a world begins. In the first world of a run, launch keys switch to the developers' game.</summary>
    public static void Boot()
    {
        if (World.IsSandbox) return;
        bool first = !launched;
        launched = true;
        if (first && On && HasKeys())
        {
            GameConfig.I.game.releaseOn = 0;
            Log.Info("Релизный режим: запуск с ключами — режим разработчика");
        }
        else Follow(On);
    }

    /// <summary>
    /// Switches between the players' and the developers' game. Not in network play or while a recording is played back, as all
    /// machines must do the same.
    /// </summary>
    public static void Toggle()
    {
        if (World.IsSandbox || GameInput.Feeding) return;
        bool on = !On;
        GameConfig.I.game.releaseOn = on ? 1 : 0;
        Follow(on);
        Log.Info(on ? "Релизный режим: включён" : "Релизный режим: выключен — режим разработчика");
    }

    /// <summary>Puts the tools away or brings them back after the settings window has changed the mode.</summary>
    public static void Sync()
    {
        if (World.IsSandbox || On == entered) return;
        bool on = On;
        Follow(on);
        Log.Info(on ? "Релизный режим: включён в настройках" : "Релизный режим: выключен в настройках");
    }

    /// <summary>Puts the developers' tools away or brings them back, unless that is done already.</summary>
    static void Follow(bool on)
    {
        if (on) Enter();
        else Leave();
    }

    static void Enter()
    {
        if (entered) return;
        entered = true;
        if (World.I.Lives() && World.I.SettingsOpen) World.I.WithMenu(static m => m.CloseAll());
        if (Cheats.Inspect) Inspector.Close();

        (wasEnergy, wasBuilds, wasPeace) = (Cheats.InfiniteEnergy, Cheats.FreeBuilds, Cheats.Peace);
        (wasRuler, wasTape, wasHp) = (Cheats.Ruler, Cheats.Tape, Cheats.ShowHp);
        (wasMove, wasKill) = (Cheats.Move, Cheats.Kill);
        (wasScale, wasPaused) = (Cheats.TimeScale, Halt.PausedByPlayer);
        wasZoom = ZoomCore.IsManual ? ZoomCore.Base : float.NaN;

        Cheats.InfiniteEnergy = Cheats.FreeBuilds = Cheats.Peace = false;
        Cheats.Ruler = Cheats.Tape = Cheats.ShowHp = Cheats.Move = Cheats.Kill = false;
        (Cheats.TimeScale, Halt.Paused) = (1, false);
        ZoomCore.ClearManual();
    }

    static void Leave()
    {
        if (!entered) return;
        entered = false;
        ReleaseMenu.CloseNow();
        (Cheats.InfiniteEnergy, Cheats.FreeBuilds, Cheats.Peace) = (wasEnergy, wasBuilds, wasPeace);
        (Cheats.Ruler, Cheats.Tape, Cheats.ShowHp) = (wasRuler, wasTape, wasHp);
        (Cheats.Move, Cheats.Kill) = (wasMove, wasKill);
        (Cheats.TimeScale, Halt.Paused) = (wasScale, wasPaused);
        if (!float.IsNaN(wasZoom)) ZoomCore.SetManual(wasZoom);
    }
}
