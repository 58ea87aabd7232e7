/*
 * Lists the commands, numbered 0 to 5, that seats and menus are asked about.
 */
namespace Tarnwel;

public static partial class GameInput
{
    public enum Command { Left, Right, Up, Down, Action, Boost }
}
