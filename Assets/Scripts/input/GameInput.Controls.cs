namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>The input of one seat, whatever device it comes from.</summary>
    public sealed partial class Controls;
}
