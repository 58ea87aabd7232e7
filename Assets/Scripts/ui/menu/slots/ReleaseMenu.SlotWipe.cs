namespace Tarnwel;

// A slot is wiped by holding a button for three seconds, while a line runs around its card.
public sealed partial class ReleaseMenu
{
    const float WIPE_HOLD = 3, WIPE_RETURN = 0.6f, WIPE_BACK = 0.45f, WIPE_PAUSE = 0.25f, WIPE_VEIL = 0.8f, ERASED = 1;

    /// <summary>Share of the line that even a tap shows, so that the player learns what the button does.</summary>
    const float WIPE_NUDGE = 0.25f;
    const string WIPE_SFX = "menu_wipe";

    /// <summary>How far the hold has come.</summary>
    float wipeK;

    /// <summary>Seconds since a slot was wiped or left.</summary>
    float wipeT;

    /// <summary>Another slot has just been wiped.</summary>
    bool slotErased;

    /// <summary>The slot in play was wiped; the next world begins again.</summary>
    bool wipeLocked;
    bool wipeHeld, wipeRun, wipeNudge;

    /// <summary>A press that led here doesn't count until it has been let go.</summary>
    bool wipeArmed;

    void WipeReset()
    {
        if (wipeLocked) return;
        wipeK = 0;
        WipeSound(false);
        wipeHeld = wipeNudge = wipeArmed = false;
    }

    void WipeSound(bool on)
    {
        if (wipeRun == on) return;
        wipeRun = on;
        if (on) Sfx.UiFrom(this, WIPE_SFX);
        else Sfx.Cut(this, WIPE_SFX);
    }

    void SlotWipeHold(Mouse mouse, bool mouseOver)
    {
        bool key = GameInput.MenuHeld(GameInput.Command.Action) || GameInput.MenuHeld(GameInput.Command.Right) || GameInput.MenuEnter(true);
        bool button = mouse is { Left.Held: true };
        wipeArmed |= !key && !button;
        bool holding = wipeArmed && (key || button && mouseOver);
        if (holding && !wipeHeld && wipeK < WIPE_NUDGE) wipeNudge = true;
        wipeHeld = holding;
        if (holding || wipeNudge) WipeGrow();
        else WipeShrink();
        if (wipeK >= 1) Wipe();
    }

    void WipeGrow()
    {
        WipeSound(true);
        wipeK = Math.Min(1, wipeK + Time.RealDelta / WIPE_HOLD);
        if (wipeK >= WIPE_NUDGE) wipeNudge = false;
    }

    void WipeShrink()
    {
        WipeSound(false);
        wipeK = Math.Max(0, wipeK - Time.RealDelta / WIPE_RETURN);
    }

    void Wipe()
    {
        int n = slotSel + 1;
        wipeT = 0;
        bool inPlay = n == SaveGame.Slot;
        if (inPlay)
        {
            Lockstep.Stop();
            wipeLocked = true;
            SaveGame.EraseByPlayer(0);
        }
        else
        {
            slotErased = true;
            SaveGame.EraseByPlayer(n);
        }
        string then = inPlay ? " — новая партия" : "";
        GameTrace.Ev("меню", $"слот {n} стёрт{then}");
        Log.Info($"Меню: слот {n} стёрт удержанием{then}");
    }

    /// <summary>The card comes back with what is left in the slot.</summary>
    void ErasedTick(float dt)
    {
        wipeT += dt;
        if (wipeT < ERASED) return;
        slotErased = false;
        WipeReset();
        SlotLoad(Selected, slotSel + 1);
        Selected.Born = 0;
        focus = SlotFocus.Card;
    }

    /// <summary>The lid falls back, a moment passes, and the veil comes down.</summary>
    void WipeTick()
    {
        wipeT += Time.RealDelta;
        EndVeil(wipeT - WIPE_BACK - WIPE_PAUSE);
    }
}
