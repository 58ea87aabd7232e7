namespace Tarnwel;

// Keys of the developers' tools, and a few that players have too.
public static partial class GameInput
{
    /// <summary>Speeds of the game, and their keys: digits in the keyboard's top row, and on its number pad.</summary>
    static readonly float[] SPEEDS = [1, 2, 4, 10, 20, 40, 0.5f];
    static readonly Key[] SPEED_ROW = [Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Digit6, Key.Digit0];
    static readonly Key[] SPEED_PAD =
        [Key.Numpad1, Key.Numpad2, Key.Numpad3, Key.Numpad4, Key.Numpad5, Key.Numpad6, Key.Numpad0];

    /// <summary>The settings, whose Hk… tell whether the tools' keys are switched on. In the players' game they never are.</summary>
    static GameConfig.InputCfg Hot => GameConfig.I.input;
    static bool Developer => !ReleaseMode.On;

    /// <summary>
    /// Whether developers' keys may interfere with play. Not while input comes from the network or a tape: they would change this
    /// machine's world alone.
    /// </summary>
    static bool MayInterfere => Developer && !Feeding && !Blocked;

    public static bool ShiftHeld => Keys is { Shift: true };

    /// <summary>Another name for ShiftHeld. Shift needn't have gone down in this frame.</summary>
    public static bool ShiftDown => ShiftHeld;

    public static bool CtrlHeld => Keys is { Ctrl: true };
    static bool AltHeld => Keys is { Alt: true };
    static bool MetaHeld => Keys is { Meta: true };

    static bool JustPressed(Key key) => Keys is { } keys && keys[key].Down;

    /// <summary>Whether a key was pressed without Ctrl, which makes it a tool's shortcut such as copying.</summary>
    static bool Plain(Key key) => JustPressed(key) && !CtrlHeld;

    /// <summary>Whether a key was pressed with neither Ctrl nor Alt, which begin shortcuts of the system.</summary>
    static bool Bare(Key key) => Plain(key) && !AltHeld;

    /// <summary>Whether a key may switch on the autoplay bot.</summary>
    public static bool BotKeyOn => Hot.HkBot;

    /// <summary>
    /// Whether the pause key was pressed. For a player on the right half of the keyboard Enter is the action, so with him it only
    /// ends a pause, in which there is nothing to act upon. A game over the network can't be paused by it.
    /// </summary>
    public static bool PausePressed() =>
        Hot.HkPause && !Feeding && !AltHeld && (Halt.Paused || !EnterActs) &&
        (JustPressed(Key.Enter) || JustPressed(Key.NumpadEnter));

    /// <summary>Whether Enter is somebody's action key, because he plays on the right half of the keyboard.</summary>
    static bool EnterActs => First.Keys == KeyPart.Right || Second.On && Second.Keys == KeyPart.Right;

    // Keys of the cheat bar: they keep it on the screen (Pin), switch its tools (Ruler: distances along the ground; Tape: a tape
    // measure; Kill: a click kills; Hp: hit points are shown), drop a piece of iron, make the boost endless (Boost), switch the
    // healed, breathable air on or off (Oxygen), fill the hero with energy.
    public static bool PinPressed() => Hot.HkPin && Plain(Key.P);
    public static bool RulerPressed() => Hot.HkRuler && Plain(Key.R);
    public static bool TapePressed() => Hot.HkTape && Plain(Key.M);
    public static bool KillPressed() => Hot.HkKill && Plain(Key.K);
    public static bool HpPressed() => Hot.HkHp && Plain(Key.L);
    public static bool IronPressed() => Hot.HkIron && Plain(Key.I);
    public static bool BoostPressed() => Hot.HkBoost && Plain(Key.B);
    public static bool OxygenPressed() => Hot.HkOxygen && Plain(Key.N);
    public static bool FillPressed() => Hot.HkFill && Plain(Key.Backquote);

    /// <summary>Whether the key was pressed that shows or hides two small windows with the gunners' posts.</summary>
    public static bool WallCamsPressed() => Hot.HkWallCams && Bare(Key.C);

    /// <summary>Whether the key was pressed that shows where secret places stop the walker.</summary>
    public static bool StopsPressed() => Hot.HkStops && Bare(Key.F3);

    /// <summary>Whether the key was pressed that shows the zones of background sounds.</summary>
    public static bool ZonesPressed() => Hot.HkZones && Bare(Key.F4);

    /// <summary>Whether Shift and W are held: a short press raises the nearest wall, a long one breaks it.</summary>
    public static bool WallKeyHeld() => Hot.HkWalls && ShiftHeld && !CtrlHeld && Keys[Key.W].Held;

    /// <summary>Returns the game speed whose key was pressed, or 0. A game over the network has only one speed.</summary>
    public static float SpeedPressed()
    {
        if (!Hot.HkSpeed || Feeding || Shut) return 0;
        for (int i = 0; i < SPEEDS.Length; i++)
            if (JustPressed(SPEED_ROW[i]) || JustPressed(SPEED_PAD[i])) return SPEEDS[i];
        return 0;
    }

    /// <summary>
    /// Returns the wheel's turn with Shift: 1 up, to zoom closer, −1 down, to zoom out, else 0. ZoomNudge has the opposite signs.
    /// </summary>
    public static int ZoomStep() => Hot.HkZoom && !Shut && ShiftHeld && !OverUi ? Math.Sign(Wheel()) : 0;

    /// <summary>Returns −1 to zoom closer, 1 to zoom out, else 0.</summary>
    public static int ZoomNudge()
    {
        if (!Hot.HkZoom || Shut) return 0;
        return JustPressed(Key.PageUp) ? -1 : JustPressed(Key.PageDown) ? 1 : 0;
    }

    /// <summary>Whether the key was pressed that shows the statistics of all parties.</summary>
    public static bool StatsPressed() => Bare(Key.F1);

    /// <summary>
    /// Whether the frame counter's key was pressed. The pad's bumper is somebody's action when two share a pad.
    /// </summary>
    public static bool FrameCounterPressed() =>
        Bare(Key.Tab) || Developer && !HalfPadInUse && Pad is { RightShoulder.Down: true };

    static bool HalfPadInUse => First.PadHalf != KeyPart.All || Second.On && Second.PadHalf != KeyPart.All;

    public static bool LauncherPressed() => Developer && Plain(Key.Y);

    /// <summary>Whether the key was pressed that brings the second player in, or sends him away.</summary>
    public static bool JoinKeysPressed() => Developer && Plain(Key.J);

    /// <summary>
    /// Whether the key was pressed that makes the pilot climb out. Not in the inspector, whose key lies beside this one: it
    /// shows the world at a standstill and mustn't change it.
    /// </summary>
    public static bool ExitPressed() => MayInterfere && !Cheats.Inspect && JustPressed(Key.Home);

    /// <summary>
    /// Whether the key was pressed that strikes the first player's walker: a whole one falls apart, a wreck is hit. Like
    /// ExitPressed, it does nothing in the inspector.
    /// </summary>
    public static bool KillHeroPressed() => MayInterfere && !Cheats.Inspect && JustPressed(Key.End);

    /// <summary>Whether the key was pressed that switches between the players' and the developers' game.</summary>
    public static bool ReleasePressed() => Bare(Key.O);

    /// <summary>Whether the key was pressed that opens or closes the inspector.</summary>
    public static bool InspectPressed() => Developer && !BackdropForge.On && Bare(Key.Delete) && !MetaHeld;
    public static bool IntroSkipPressed() => !Feeding && JustPressed(Key.Space);

    /// <summary>Whether the settings editor was asked for. Backspace is for those who have no wheel.</summary>
    public static bool WheelClicked()
    {
        if (!Developer) return false;
        bool wheel = !BackdropForge.On && Mouse.Current is { Middle.Down: true };
        return wheel || !Typing && Keyboard.Current is { } keys && keys[Key.Backspace].Down;
    }

    /// <summary>
    /// Whether full screen was asked for, also in menus. A developer's long press of Select opens the launcher, so only a short
    /// one counts.
    /// </summary>
    public static bool FullscreenPressed()
    {
        ReadHolds();
        bool pad = Developer ? selectTap : Gamepad.Current is { Select.Down: true };
        return pad || !Typing && !LauncherMenu.IsOpen && Keyboard.Current is { Ctrl: false } keys && keys[Key.F].Down;
    }

    /// <summary>Direction of a developer's run: −1 left, 1 right. With Ctrl the keys belong to a tool: undo and cut.</summary>
    public static int Sprint
    {
        get
        {
            if (!MayInterfere || CtrlHeld || Keys is not { } keys) return 0;
            return (keys[Key.X].Held ? 1 : 0) - (keys[Key.Z].Held ? 1 : 0);
        }
    }
}
