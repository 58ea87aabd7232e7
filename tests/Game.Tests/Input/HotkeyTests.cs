/*
 * Holds keys, pad buttons and the mouse on a Desk and checks which of the game's hotkey questions
 * answer yes. The table of key rows goes through WISHES and Wished, which put all the questions at
 * once; the other tests ask single questions, some of them frame by frame. GameConfig is shared by
 * the tests, which write releaseOn and the cursor settings into it, so the constructor and Dispose
 * load it anew.
 */
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Input;

public sealed class HotkeyTests : IDisposable
{
    readonly Desk desk = new();

    public HotkeyTests() => GameConfig.Load();

    public void Dispose()
    {
        GameConfig.Load();
        desk.Dispose();
    }

    /// <summary>The game's questions about its hotkeys, by the names that the tests give them.</summary>
    static readonly Dictionary<string, Func<bool>> WISHES = new()
    {
        ["pause"] = PausePressed, ["ruler"] = RulerPressed, ["cameras"] = WallCamsPressed, ["wall"] = WallKeyHeld,
        ["statistics"] = StatsPressed, ["counter"] = FrameCounterPressed, ["release"] = ReleasePressed,
        ["join"] = JoinKeysPressed, ["exit"] = ExitPressed, ["full screen"] = FullscreenPressed,
        ["half speed"] = static () => SpeedPressed() == 0.5f, ["speed"] = static () => SpeedPressed() > 0,
        ["wider"] = static () => ZoomNudge() == 1, ["run left"] = static () => Sprint == -1,
        ["any"] = AnyPressed,
    };

    /// <summary>
    /// Names stand in the order of WISHES, so the expected texts must keep to it: Numpad0 yields
    /// 0.5, which satisfies both "half speed" and "speed". An empty text means that no question
    /// said yes.
    /// </summary>
    static string Wished() => string.Join(", ", WISHES.Where(static w => w.Value()).Select(static w => w.Key));

    // The keys that are held together, what they do for developers, and what they do in the game as players have it.
    [Theory]
    [InlineData("Enter",           "pause",             "any")]
    [InlineData("LeftAlt Enter",   "",                  "")]
    [InlineData("R",               "ruler",             "any")]
    [InlineData("LeftCtrl R",      "",                  "")]
    [InlineData("LeftAlt C",       "",                  "")]
    [InlineData("LeftShift W",     "wall",              "any")]
    [InlineData("F1",              "statistics",        "statistics")]
    [InlineData("Tab",             "counter",           "counter")]
    [InlineData("O",               "release, any",      "release, any")]
    [InlineData("J",               "join",              "any")]
    [InlineData("Home",            "exit, any",         "any")]
    [InlineData("F",               "full screen",       "full screen")]
    [InlineData("Numpad0",         "half speed, speed", "any")]
    [InlineData("Digit7",          "any",               "any")]
    [InlineData("PageDown",        "wider, any",        "any")]
    [InlineData("Z",               "run left, any",     "any")]
    [InlineData("LeftMeta A",      "",                  "")]
    public void KeysOfDevelopersAndOfPlayers(string keys, string developer, string player)
    {
        desk.Keys([.. keys.Split(' ').Select(Enum.Parse<Key>)]);
        // No frame passes between the two modes, so the same key press is judged twice and the
        // questions must look at releaseOn when they are asked.
        GameConfig.I.game.releaseOn = 0;
        Assert.Equal(developer, Wished());
        GameConfig.I.game.releaseOn = 1;
        Assert.Equal(player, Wished());
    }

    [Fact]
    public void EnterIsTheActionOfWhoPlaysOnTheKeyboardsRightHalf()
    {
        GameConfig.I.game.releaseOn = 0;
        // With halves the second seat plays on the keyboard's right half, where Enter is its
        // Action and so can't pause as well.
        Seat.Join(new SceneObject("second").Add<Core.Walker>(), halves: true);
        desk.Keys(Key.Enter);
        Assert.True(Second.Pressed(Command.Action));
        Assert.False(PausePressed());
        // In a pause there is nothing to act upon, so Enter ends it.
        Halt.Paused = true;
        Assert.True(PausePressed());
    }

    [Theory]
    [InlineData(0.3f, 0, 1)]
    [InlineData(1.2f, 1, 0)]
    public void SelectHeldLongIsAnotherWishThanATap(float seconds, int held, int taps)
    {
        GameConfig.I.game.releaseOn = 0;
        int longs = 0, screens = 0;
        // At 60 frames a second 0.3 s holds Select for 18 frames and 1.2 s for 72. Five frames
        // without it follow, so that a tap which counts at the release is still seen.
        for (int i = 0; i < seconds * 60 + 5; i++)
        {
            if (i < seconds * 60) desk.Pad(buttons: PadButton.Select);
            else desk.Pad();
            if (FullscreenPressed()) screens++;
            if (SelectHeldLong()) longs++;
        }
        // Both questions are asked in every frame, so a count of 1 also shows that the answer
        // isn't repeated while the button stays down.
        Assert.Equal((held, taps), (longs, screens));
    }

    [Fact]
    public void TheKeyThatClosesAWindowIsNoAnyKey()
    {
        Halt.Hold("screen", Halt.What.Input);
        desk.Keys(Key.A);
        Assert.False(AnyPressed());
        Halt.Release("screen");
        // A is still down from the time when input was blocked. It must be released and pressed
        // again before it counts.
        Assert.False(AnyPressed());
        desk.Keys();
        desk.Keys(Key.A);
        Assert.True(AnyPressed());
    }

    [Fact]
    public void TheCursorHidesWhenNobodyTouchesTheMouse()
    {
        GameConfig.I.game.releaseOn = 0;
        (GameConfig.I.game.cursorHide, GameConfig.I.game.cursorDelay) = (1, 0.5f);
        // The held button keeps the cursor visible, although the second that passes is twice the
        // delay of 0.5.
        Idle(left: true);
        Assert.True(Mouse.CursorVisible);
        Idle(left: false);
        Assert.False(Mouse.CursorVisible);
        desk.Mouse.SetState(new(40, 40));
        desk.Frame();
        TickCursor(screen: false);
        Assert.True(Mouse.CursorVisible);
    }

    /// <summary>A second without a movement of the mouse.</summary>
    /// <param name="left">Whether its left button is held.</param>
    void Idle(bool left)
    {
        // Both calls use the same place, so the second one brings no movement that would restart
        // the delay.
        desk.Mouse.SetState(new(10, 10), left: left);
        for (int i = 0; i < 60; i++)
        {
            desk.Frame();
            TickCursor(screen: false);
        }
    }
}
