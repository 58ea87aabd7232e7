namespace Tarnwel;

/// <summary>Pauses the developers' game while they are in another window. The players' game opens its pause menu instead.</summary>
public sealed class FocusPause(World w)
{
    /// <summary>True while the game is paused because of the other window, and not because the player wished it.</summary>
    bool focusPause;

    /// <summary>True if the window was left before the world was shown: the pause comes as soon as the world is shown.</summary>
    bool focusPauseDue;

    /// <summary>Called when the window gets or loses the focus.</summary>
    public void OnFocus(bool has)
    {
        if (App.Batch || ReleaseMode.On || Bench.Running) return;
        if (has) FocusBack();
        else if (w.Shown) PauseUnfocused();
        else focusPauseDue = true;
    }

    void FocusBack()
    {
        focusPauseDue = false;
        if (!focusPause) return;
        focusPause = false;
        Halt.Paused = false;
    }

    public void Tick()
    {
        if (!focusPauseDue || !w.Shown) return;
        focusPauseDue = false;
        if (!App.Focused) PauseUnfocused();
    }

    /// <summary>Pauses the game, unless it plays by itself, or for two: one of them may still be there.</summary>
    public void PauseUnfocused()
    {
        if (Soak.On || w.TwinRun.twin || Seat.Two || Lockstep.Running) return;
        if (GameConfig.I.game.pauseUnfocused <= 0.5f || Halt.Paused) return;
        focusPause = true;
        Halt.Paused = true;
    }
}
