namespace Tarnwel;

// A slot is wiped by holding a button for three seconds, while a line runs around its card.
public sealed partial class ReleaseMenu
{
    /// <summary>Seconds that the button must be held, and in which the line runs all the way back if it is let go.</summary>
    const float WIPE_HOLD = 3, WIPE_RETURN = 0.6f;

    /// <summary>
    /// Seconds in which the bin's lid falls after wiping, of the pause after it, and in which the veil comes down before a new world.
    /// </summary>
    const float WIPE_BACK = 0.45f, WIPE_PAUSE = 0.25f, WIPE_VEIL = 0.8f;

    /// <summary>Seconds after which the card of a wiped slot has faded, and shows that it is empty.</summary>
    const float ERASED = WIPE_BACK + WIPE_PAUSE + SLOT_FADE;

    /// <summary>Share of the line that even a tap shows, so that the player learns what the button does.</summary>
    const float WIPE_NUDGE = 0.25f;
    const string WIPE_SFX = "menu_wipe";

    /// <summary>How far the line has run around the card, 0 to 1. At 1 the slot is wiped.</summary>
    float wipeK;

    /// <summary>Seconds since a slot was wiped, or since the player chose one to play in.</summary>
    float wipeT;

    /// <summary>Whether a slot other than the one in play has just been wiped.</summary>
    bool slotErased;

    /// <summary>Whether the slot in play has been wiped; a new world then begins.</summary>
    bool wipeLocked;

    /// <summary>
    /// wipeHeld: the button was held in the last frame. wipeRun: the sound is playing. wipeNudge: the line runs on to WIPE_NUDGE
    /// even if the button is let go.
    /// </summary>
    bool wipeHeld, wipeRun, wipeNudge;

    /// <summary>False until all buttons are let go or the wipe row is clicked: the key press that led there doesn't count.</summary>
    bool wipeArmed;

    /// <summary>Forgets how long the button was held, unless the party in play has just been wiped.</summary>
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

    /// <param name="mouseOver">whether the mouse is over the row that wipes the slot</param>
    void SlotWipeHold(Mouse mouse, bool mouseOver)
    {
        bool key = GameInput.MenuHeld(GameInput.Command.Action) || GameInput.MenuHeld(GameInput.Command.Right) ||
            GameInput.MenuEnter(held: true);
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
            Lockstep.Stop(partyToo: true);
            wipeLocked = true;
            // 0 is the slot in play.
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

    /// <summary>Waits a moment after a slot was wiped, then loads its card again.</summary>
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

    /// <summary>Runs the end after the slot in play was wiped: the lid falls, a moment passes, and the veil comes down.</summary>
    void WipeTick()
    {
        wipeT += Time.RealDelta;
        DarkenAndRestart(wipeT - WIPE_BACK - WIPE_PAUSE);
    }
}
