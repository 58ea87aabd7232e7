namespace Tarnwel;

public static partial class GameInput
{
    public enum Command { Left, Right, Up, Down, Action, Boost }

    /// <summary>Number of commands.</summary>
    public const int COMMANDS = 6;

    /// <summary>For each command the controls that give it.</summary>
    static readonly Bind[][] BINDS =
    [
        [K(Key.Left), K(Key.A), P(PadButton.DpadLeft), S(0, 2), S(1, 2)],
        [K(Key.Right), K(Key.D), P(PadButton.DpadRight), S(0, 3), S(1, 3)],
        [K(Key.Up), K(Key.W), P(PadButton.DpadUp), S(0, 0), S(1, 0), W(1)],
        [K(Key.Down), K(Key.S), P(PadButton.DpadDown), S(0, 1), S(1, 1), W(-1)],
        [K(Key.Space), M(1), P(PadButton.South)],
        [K(Key.LeftShift), K(Key.RightShift), T(0), T(1)],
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

    /// <summary>Returns another way to give the command, in words.</summary>
    public static string Extra(Command c, bool pad)
    {
        if (c != Command.Boost) return "";
        return pad ? "двойное ←/→ и держать" : "двойное ←/→, A/D и держать";
    }

    static Bind K(Key key) => new() { Kind = Source.Key, Key = key };
    static Bind M(int button) => new() { Kind = Source.MouseButton, Mouse = button };
    static Bind W(int side) => new() { Kind = Source.Wheel, Side = side };
    static Bind P(PadButton button) => new() { Kind = Source.PadButton, Pad = button };
    static Bind S(int hand, int side) => new() { Kind = Source.Stick, Hand = hand, Side = side };
    static Bind T(int hand) => new() { Kind = Source.Trigger, Hand = hand };
}
