namespace Tarnwel;

/// <summary>The tree's oxygen gathers above its crown and goes up into the sky.</summary>
public sealed partial class Oxygen : Component
{
    /// <param name="back">The sorting order of the blue bloom.</param>
    [Unbuilt] public void Init(Vector2 at, float r, float height, int back) { }

    /// <summary>How far the bloom has come so many seconds after the release, −1 before it begins.</summary>
    [Unbuilt] public static float BloomRadius(float age, float r) => -1;
}
