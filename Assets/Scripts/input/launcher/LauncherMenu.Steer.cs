using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

// Steers the panel by keys and the pad.
public sealed partial class LauncherMenu
{
    /// <summary>
    /// Seconds until a held direction repeats (HOLD), between two repeats at first (SLOW) and at last (FAST), and in which they
    /// become that fast (RAMP).
    /// </summary>
    const float HOLD = 0.32f, SLOW = 0.075f, FAST = 0.012f, RAMP = 1.2f;

    /// <summary>A step of ±1 goes through the rows, one of this size through a row's values.</summary>
    const int SIDEWAYS = 10;

    /// <summary>Value of tool while none of the buttons in the head has the focus.</summary>
    const int NO_TOOL = -1;

    /// <summary>The head's button that has the focus: 0 unfolds all sections, 1 folds them.</summary>
    int tool = NO_TOOL;

    /// <summary>Step of the direction that is held, see <see cref="SIDEWAYS"/>; 0 for none.</summary>
    int heldDir;

    /// <summary>Seconds for which it is held, and those at which it repeats next.</summary>
    float heldFor, nextRepeat;

    /// <summary>Whether the picked row's plus button has the focus.</summary>
    bool onPlus;

    /// <summary>
    /// Whether the picked row is confirmed. The right mouse button is Action too, but doesn't say which row it means.
    /// </summary>
    bool Confirms =>
        Pressed(Command.Action) && GameInput.MenuMouse is not { Right.Down: true } || GameInput.MenuEnter(held: false);

    void Steer(float dt)
    {
        bool wrote = TakeText();
        if (Leaves() || wrote) return;
        if (tool != NO_TOOL)
        {
            SteerTools();
            return;
        }
        Repeat(Direction(), dt);
        if (tool != NO_TOOL) return;
        if (!Picked.HasValue) SteerSideways();
        if (GameInput.MenuPad is { RightShoulder.Down: true }) JumpSection(1);
        if (GameInput.MenuPad is { LeftShoulder.Down: true }) JumpSection(-1);

        bool plusKey = JustPressed(Key.Equals) || JustPressed(Key.NumpadPlus);
        bool adds = GameInput.MenuPad is { West.Down: true } || !Searching && plusKey;
        if (Picked.kind == Kind.Key && (adds || Confirms && onPlus && !Picked.HasValue)) ComboAdd(Picked);
        else if (adds && Picked.kind == Kind.Combo) ComboDropLast();
        else if (Confirms) Act(Picked);
    }

    /// <summary>
    /// Ends the search, restarts the program with the collected launch keys, or closes the panel, if a key asks for it; returns whether
    /// it did. The panel closes, too, when the players' game is switched on.
    /// </summary>
    bool Leaves()
    {
        bool escape = GameInput.MenuEscPressed(), start = GameInput.MenuStartPressed();
        if (escape) GameInput.EatEscape();
        if (escape && Searching) Search("");
        else if (start && combo is { Count: > 0 }) ComboRun();
        else if (escape || start || GameInput.MenuBackPressed() || ReleaseMode.On) Close();
        else return false;
        return true;
    }

    void SteerTools()
    {
        if (Pressed(Command.Left)) tool = 0;
        if (Pressed(Command.Right)) tool = 1;
        if (Held(Command.Down)) (tool, heldDir, heldFor, nextRepeat) = (NO_TOOL, 1, 0, HOLD);
        else if (Confirms) FoldAll(open: tool == 0);
    }

    int Direction()
    {
        if (Held(Command.Down)) return 1;
        if (Held(Command.Up)) return -1;
        if (!Picked.HasValue) return 0;
        return Held(Command.Right) ? SIDEWAYS : Held(Command.Left) ? -SIDEWAYS : 0;
    }

    void Repeat(int step, float dt)
    {
        bool fresh = step != heldDir;
        heldDir = step;
        if (step == 0) return;
        if (fresh)
        {
            (heldFor, nextRepeat) = (0, HOLD);
            Take(step);
            return;
        }
        for (heldFor += dt; heldFor >= nextRepeat; nextRepeat += Maths.Lerp(SLOW, FAST, (heldFor - HOLD) / RAMP)) Take(step);
    }

    /// <summary>Moves the choice by a row, or changes the row's value: see <see cref="SIDEWAYS"/>.</summary>
    void Take(int step)
    {
        if (Math.Abs(step) == SIDEWAYS)
        {
            Picked.StepValue(Math.Sign(step));
            PaintValue(Picked);
        }
        // Up held from further down stops at the first row; only a new press leads on to the head's buttons.
        else if (step < 0 && pick == 0 && heldFor <= 0) tool = 0;
        else Pick(Math.Clamp(pick + step, 0, shown.Count - 1));
    }

    void Pick(int index)
    {
        if (index == pick) return;
        pick = index;
        Follow(jump: false);
    }

    void SteerSideways()
    {
        bool key = Picked.kind == Kind.Key;
        if (Pressed(Command.Left))
        {
            if (key && onPlus) onPlus = false;
            else Fold(key ? Picked.section : Picked, open: false);
        }
        else if (Pressed(Command.Right))
        {
            if (key) onPlus = true;
            else Fold(Picked, open: true);
        }
    }

    void JumpSection(int step)
    {
        int at = pick + step;
        while (at >= 0 && at < shown.Count && shown[at].kind != Kind.Section) at += step;
        if (at >= 0 && at < shown.Count) Pick(at);
    }
}
