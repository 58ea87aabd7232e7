namespace Tarnwel;

public static partial class GameInput
{
    public enum Command { Left, Right, Up, Down, Action, Boost }

    public const int COMMANDS = 6;

    /// <summary>
    /// For each command the controls that give it. A stick comes with its number (0 left, 1 right) and a direction (0 up, 1 down,
    /// 2 left, 3 right). The mouse works only for developers: its right button (1), and the wheel turned up (1) or down (−1).
    /// </summary>
    static readonly Bind[][] BINDS =
    [
        [OnKey(Key.Left), OnKey(Key.A), OnPad(PadButton.DpadLeft), OnStick(0, side: 2), OnStick(1, side: 2)],
        [OnKey(Key.Right), OnKey(Key.D), OnPad(PadButton.DpadRight), OnStick(0, side: 3), OnStick(1, side: 3)],
        [OnKey(Key.Up), OnKey(Key.W), OnPad(PadButton.DpadUp), OnStick(0, side: 0), OnStick(1, side: 0), OnWheel(1)],
        [OnKey(Key.Down), OnKey(Key.S), OnPad(PadButton.DpadDown), OnStick(0, side: 1), OnStick(1, side: 1), OnWheel(-1)],
        [OnKey(Key.Space), OnMouse(1), OnPad(PadButton.South)],
        [OnKey(Key.LeftShift), OnKey(Key.RightShift), OnTrigger(0), OnTrigger(1)],
    ];

    /// <summary>Returns the controls that give a command. They never change.</summary>
    public static IReadOnlyList<Bind> Binds(Command c) => BINDS[(int)c];

    public static string Title(Command c) => c switch
    {
        Command.Left => "Влево",
        Command.Right => "Вправо",
        Command.Up => "Вверх",
        Command.Down => "Вниз",
        Command.Action => "Действие",
        _ => "Буст",
    };

    /// <summary>Returns the command's sign in the icon font.</summary>
    public static string Icon(Command c) => c switch
    {
        Command.Left => "\uE048",
        Command.Right => "\uE049",
        Command.Up => "\uE04A",
        Command.Down => "\uE042",
        Command.Action => "\uE1D7",
        _ => "\uE0D2",
    };

    /// <summary>Returns another way to give the command, in words; an empty text if there is none.</summary>
    public static string Extra(Command c, bool pad)
    {
        if (c != Command.Boost) return "";
        return pad ? "двойное ←/→ и держать" : "двойное ←/→, A/D и держать";
    }

    static Bind OnKey(Key key) => new() { Kind = Source.Key, Key = key };
    static Bind OnMouse(int button) => new() { Kind = Source.MouseButton, Mouse = button };
    static Bind OnWheel(int side) => new() { Kind = Source.Wheel, Side = side };
    static Bind OnPad(PadButton button) => new() { Kind = Source.PadButton, Pad = button };
    static Bind OnStick(int hand, int side) => new() { Kind = Source.Stick, Hand = hand, Side = side };
    static Bind OnTrigger(int hand) => new() { Kind = Source.Trigger, Hand = hand };
}
