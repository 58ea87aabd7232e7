namespace Tarnwel;

/// <summary>A satellite falls from the sky.</summary>
public sealed partial class Skyfall : Component
{
    /// <param name="land">Called when it has landed.</param>
    /// <param name="seat">Whose view shows it; -1 for all.</param>
    [Unbuilt] public void Init(float landX, Action land, int seat) { }
}
