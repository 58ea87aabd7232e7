namespace Tarnwel;

/// <summary>The game rests while the player is in another window.</summary>
public sealed partial class World
{
    /// <summary>That is why the game is paused, and not because the player wished it.</summary>
    bool focusPause;

    /// <summary>The window was left while the world wasn't to be seen yet.</summary>
    bool focusPauseDue;

    protected override void OnFocus(bool has)
    {
        if (App.Batch || GameConfig.I == null || ReleaseMode.On || Bench.Running) return;
        if (has) FocusBack();
        else if (Shown) PauseUnfocused();
        else focusPauseDue = true;
    }

    void FocusBack()
    {
        focusPauseDue = false;
        if (!focusPause) return;
        focusPause = false;
        Halt.Paused = false;
    }

    /// <summary>Once the world is to be seen.</summary>
    void TickFocusPause()
    {
        if (!focusPauseDue || !Shown) return;
        focusPauseDue = false;
        if (!App.Focused) PauseUnfocused();
    }

    /// <summary>Never while two play: one of them is still there.</summary>
    public void PauseUnfocused()
    {
        if (GameConfig.I.game.pauseUnfocused <= 0.5f || Halt.Paused || Seat.Two || Lockstep.Running) return;
        focusPause = true;
        Halt.Paused = true;
    }
}
