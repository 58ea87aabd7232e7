namespace Tarnwel;

public static partial class GameInput
{
    public enum Command { Left, Right, Up, Down, Action, Boost }

    [Unbuilt] public static string Title(Command c) => "";

    /// <summary>A sign of the icon font.</summary>
    [Unbuilt] public static string Icon(Command c) => "";

    /// <summary>Another way to give the command, in words.</summary>
    [Unbuilt] public static string Extra(Command c, bool pad) => "";

    /// <summary>What gives the command; never changes.</summary>
    [Unbuilt] public static IReadOnlyList<Bind> Binds(Command c) => [];
}
