/*
 * Keeps the current configuration, which starts with defaults; only GameConfig can replace it.
 */
namespace Tarnwel;

public partial class GameConfig
{
    [Unbuilt] public static GameConfig I { get; private set; } = new();
}
