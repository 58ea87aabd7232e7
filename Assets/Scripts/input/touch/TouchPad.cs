using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

/// <summary>
/// Turns fingers on a touchscreen into the commands of this machine's player, by zones of the screen or by a stick that
/// appears under the thumb. Positions are screen pixels from the lower left.
/// </summary>
public static partial class TouchPad
{
    const float PERCENT = 0.01f;

    /// <summary>The frame to which the commands below belong.</summary>
    [Lasting(Because.INPUT)] static int frame = -1;
    [Lasting(Because.INPUT)] static bool left, right, action, boost, up, down, pause, tap;

    /// <summary>What was held in the frame before.</summary>
    [Lasting(Because.INPUT)] static bool leftWas, rightWas, actionWas;

    /// <summary>Steps by which the fingers have turned the carousel in this frame; to the right is positive.</summary>
    [Lasting(Because.INPUT)] static int turns;

    /// <summary>The last frame in which <see cref="Carousel"/> was called.</summary>
    [Lasting(Because.INPUT)] static int carouselFrame = -10;

    public static GameConfig.MobileCfg Cfg => GameConfig.I.mobile;

    /// <summary>Whether the game is played by touch: on a phone, or on a computer whose mouse stands for a finger.</summary>
    public static bool Mobile => App.Android || Cfg.touchMouse > 0.5f;

    /// <summary>Whether a stick under the thumb steers, and not zones of the screen.</summary>
    public static bool Joystick => Cfg.touchScheme > 0.5f;

    /// <summary>The width of a walking zone, as a share of the screen's.</summary>
    public static float Zone => Math.Clamp(Cfg.touchWalkZone, 5, 45) * PERCENT;

    /// <summary>The side of the square in the upper right corner that opens the pause menu, in pixels.</summary>
    static float PauseSide => Math.Clamp(Cfg.touchPauseZone, 0, 100) * PERCENT * Display.Height;

    /// <summary>Whether a finger holds a command. Up and Down are swipes, which are only pressed.</summary>
    public static bool Held(Command c)
    {
        Read();
        return c switch
        {
            Command.Left => left,
            Command.Right => right,
            Command.Action => action,
            Command.Boost => boost,
            _ => false,
        };
    }

    /// <summary>Whether a finger gave a command in this frame. Boost is only held.</summary>
    public static bool Pressed(Command c)
    {
        Read();
        return c switch
        {
            Command.Left => left && !leftWas,
            Command.Right => right && !rightWas,
            Command.Action => action && !actionWas,
            Command.Up => up,
            Command.Down => down,
            _ => false,
        };
    }

    /// <summary>Whether a finger came down in this frame on the corner that opens the pause menu.</summary>
    public static bool PausePressed
    {
        get
        {
            Read();
            return pause;
        }
    }

    /// <summary>Whether a finger came down in this frame outside the pause menu's corner.</summary>
    public static bool Tapped
    {
        get
        {
            Read();
            return tap;
        }
    }

    /// <summary>
    /// Must be called in each frame in which fingers choose instead of walking, as in the pod. Sideways swipes then turn the
    /// carousel, which is the pod's globe of biomes, and a finger that lies still gives Action.
    /// </summary>
    public static void Carousel() => carouselFrame = Time.Frame;

    /// <summary>Returns by how many steps the fingers turned the carousel in this frame; to the right is positive.</summary>
    public static int Turns()
    {
        Read();
        return turns;
    }

    [OnStart(SceneStart.After)]
    static void Boot() => new SceneObject("TouchPad") { Kept = true }.Add<TouchHost>();

    public static void Tick()
    {
        MouseFinger();
        if (App.Android) Remember();
        Read();
        Fade();
        if (Touchscreen.Current is { } screen) MoveVirtualMouse(screen);
    }
}
