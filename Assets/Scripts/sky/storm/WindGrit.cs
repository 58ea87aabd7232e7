namespace Tarnwel;

/// <summary>Streaks of sand that the storm blows over a body.</summary>
public sealed partial class WindGrit
{
    /// <summary>One picture of the body.</summary>
    public record struct Layer(Sprite Sprite, Vector2 Pos, bool Flip);

    [Unbuilt] public static float Strength => 0;

    /// <summary>Where the wind blows to.</summary>
    [Unbuilt] public static float Side => 1;

    /// <summary>No streak is left.</summary>
    [Unbuilt] public bool Quiet => true;

    [Unbuilt] public void Tick(float dt, List<SpriteRenderer> from, Vector2 anchor, float k, float wind) { }
    [Unbuilt] public void Tick(float dt, Layer one, float k, float wind, int order) { }
}
