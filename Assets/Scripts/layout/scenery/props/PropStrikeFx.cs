namespace Tarnwel;

/// <summary>What props of the rifts do when they strike.</summary>
public static partial class PropStrikeFx
{
    [Unbuilt] public static bool Has(string kind) => false;

    /// <summary>How long it takes and when it hits a hero who stands so far off.</summary>
    [Unbuilt] public static (float duration, float hit) Plan(string kind, float hx) => default;

    /// <summary>Draws a moment of it; answers by how much the prop itself jolts.</summary>
    [Unbuilt] public static Vector2 Draw(string kind, float t, float hx, int seed, float originX) => default;

    /// <summary>A fraction that these three numbers always give.</summary>
    [Unbuilt] public static float Rnd(int seed, int i, int k) => 0;

    /// <summary>Where something thrown is after so long.</summary>
    [Unbuilt] public static Vector2 Fly(Vector2 p, Vector2 v, float g, float tau) => p;
    [Unbuilt] public static float EaseIn(float t) => t;
}
