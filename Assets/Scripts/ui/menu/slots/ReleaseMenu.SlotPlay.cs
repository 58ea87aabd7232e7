namespace Tarnwel;

// From one slot to another: the party in play is saved, and the next world loads the other one.
public sealed partial class ReleaseMenu
{
    /// <summary>Whether the game is leaving for the slot that the player chose; after a lost party that may be the same one.</summary>
    bool slotGo;

    /// <summary>
    /// Plays a slot. If it is the present one, or parties aren't saved, the game just goes on. If both that slot and the present
    /// one are still without a saved party, the party in play moves there; otherwise the next world loads that slot. A lost party
    /// makes way for the next world even in its own slot.
    /// </summary>
    void PlaySlot(int n)
    {
        bool lost = World.I.Alive() is { GameOver: true };
        if (!SaveGame.Enabled || n == SaveGame.Slot && !lost) Resume();
        else if (lost || SaveGame.SlotParty(n) != "" || SaveGame.HasParty(GameStats.PartyId)) GoToSlot(n);
        else
        {
            SaveGame.Adopt(n);
            GameTrace.Ev("меню", $"партия переехала в слот {n}");
            Resume();
        }
    }

    /// <summary>Saves the party in play and begins to leave for a slot. If saving fails, only the second try leaves.</summary>
    void GoToSlot(int n)
    {
        MenuMelody.Next();
        bool saved = false;
        if (World.I.Lives() && !World.I.SaveToLeave(out saved)) return;
        SaveGame.PlaySlot(n);
        (LoadScreen.SlotSwitch, LoadScreen.SlotSaved) = (true, saved);
        GameTrace.Ev("меню", $"переход в слот {n}");
        Log.Info($"Меню: переход в слот {n}, партия {(saved ? "записана" : "не записана")}");
        (wipeT, slotGo) = (0, true);
    }

    void SlotGoTick(float dt)
    {
        wipeT += dt;
        DarkenAndRestart(wipeT);
    }

    /// <summary>Lowers the veil over everything, then begins the next world.</summary>
    /// <param name="t">Seconds since the veil began to fall.</param>
    void DarkenAndRestart(float t)
    {
        if (t <= 0) return;
        endVeil.Enabled = true;
        endVeil.Color = LoadScreen.VEIL.WithAlpha(Ease.Smooth(t / WIPE_VEIL));
        if (t >= WIPE_VEIL) StartNewGame();
    }

    /// <summary>Begins the next world: that of the chosen slot's party, or of a new one if the slot is empty.</summary>
    void StartNewGame()
    {
        open = false;
        Halt.Paused = false;
        Halt.Reset();
        GameInput.EatOwn(GameInput.Command.Action);
        Scenes.Reload();
    }
}
