/*
 * Turns a press or a step on an item into a new value or another page. Activate and Adjust both
 * refuse locked items and branch by kind: the first goes round from the last value to the first,
 * the second stops at the ends. The setters for switches, volumes and scale return early when
 * nothing changes, so MenuMelody.Next runs only for a real change.
 */
namespace Tarnwel;

// What the items of the main page and of the settings do.
public sealed partial class ReleaseMenu
{
    void Activate(Item item)
    {
        if (Locked(item)) return;
        switch (item.Kind)
        {
            case Kind.Play: Resume(); break;
            case Kind.Save: Show(Page.Save, 0); break;
            case Kind.Settings: Show(Page.Settings, Math.Clamp(lastSettings, 0, settings.Count - 1)); break;
            case Kind.Exit: StartExit(); break;
            case Kind.Coop: OpenCoop(); break;
            case Kind.TouchScheme: ToggleScheme(); break;
            case Kind.Back: Back(); break;
            case Kind.Screen or Kind.VSync: Switch(item, !IsOn(item)); break;
            // One tenth up, and from full volume back to silence: 9 gives 10, 10 gives 0.
            case Kind.Sound or Kind.Music: Set(item, Level(item) >= SQUARES ? 0 : Level(item) + 1); break;
            case Kind.Difficulty: SetDifficulty((ReleaseMode.Difficulty + 1) % 3); break;
            case Kind.Scale: SetScale((ReleaseMode.Scale + 1) % ReleaseMode.SCALE_STEPS); break;
        }
    }

    /// <summary>Changes an item's value by one step.</summary>
    /// <param name="step">1 to the right, −1 to the left.</param>
    void Adjust(Item item, int step)
    {
        if (Locked(item)) return;
        switch (item.Kind)
        {
            case Kind.Screen or Kind.VSync: Switch(item, step > 0); break;
            case Kind.Sound or Kind.Music: Set(item, Math.Clamp(Level(item) + step, 0, SQUARES)); break;
            // May pass −1 or 3; DifficultyPlate.Set clamps it, so a step past the end changes
            // nothing.
            case Kind.Difficulty: SetDifficulty(ReleaseMode.Difficulty + step); break;
            case Kind.Scale: SetScale(ReleaseMode.Scale + step); break;
        }
    }

    static bool IsOn(Item item) => item.Kind == Kind.Screen ? ReleaseMode.Full : ReleaseMode.VSync;

    static void Switch(Item item, bool on)
    {
        if (on == IsOn(item)) return;
        MenuMelody.Next();
        if (item.Kind == Kind.Screen) ReleaseMode.Full = on;
        else ReleaseMode.VSync = on;
    }

    /// <summary>Returns a setting's volume in tenths.</summary>
    static int Level(Item item) => Maths.RoundInt((item.Kind == Kind.Sound ? ReleaseMode.Sfx : ReleaseMode.Music) * SQUARES);

    /// <summary>Sets a volume in tenths.</summary>
    static void Set(Item item, int n)
    {
        // Does not clamp n, so callers must pass 0 to SQUARES.
        if (n == Level(item)) return;
        if (item.Kind == Kind.Sound) ReleaseMode.Sfx = n / (float)SQUARES;
        else ReleaseMode.Music = n / (float)SQUARES;
        MenuMelody.Next();
    }

    /// <summary>Returns the volume, in tenths, for which a column of the screen stands.</summary>
    int LevelAt(Item item, float mouseX)
    {
        float barsLeft = item.Squares[0].Box.Position.X - BAR_W / 2 * px;
        // With px 4 a bar takes 12 pixels: 30 pixels from the left edge give floor(2.5) + 1 = 3.
        // Any place left of the first bar gives 0, which is how the pointer reaches silence.
        return Math.Clamp(Maths.FloorInt((mouseX - barsLeft) / (BAR_STEP * px)) + 1, 0, SQUARES);
    }

    /// <summary>Chooses how much of the world the view shows: 0 is the least.</summary>
    static void SetScale(int n)
    {
        n = Math.Clamp(n, 0, ReleaseMode.SCALE_STEPS - 1);
        if (n == ReleaseMode.Scale) return;
        ReleaseMode.Scale = n;
        MenuMelody.Next();
    }

    static void ScaleClick(Item item, Vector2 mouse)
    {
        int best = 0;
        // Compares only the distance across; at a tie the lower step stays.
        for (int i = 1; i < item.Steps.Length; i++)
            if (Math.Abs(item.Steps[i].Box.Position.X - mouse.X) < Math.Abs(item.Steps[best].Box.Position.X - mouse.X)) best = i;
        SetScale(best);
    }

    static void SetDifficulty(int level) => DifficultyPlate.Set(level);

    void DifficultyClick(Vector2 mouse)
    {
        // A press on the skull starts a drag; elsewhere it picks the nearest level.
        if (!diffPlate.Grab(mouse)) diffPlate.Pick(mouse);
    }

    void ToggleScheme()
    {
        // Written before ShowCoopOrTouchScheme, which chooses the icon by TouchPad.Joystick.
        GameConfig.I.mobile.touchScheme = TouchPad.Joystick ? 0 : 1;
        MenuMelody.Next();
        ShowCoopOrTouchScheme();
    }
}
