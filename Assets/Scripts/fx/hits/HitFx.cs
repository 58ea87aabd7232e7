namespace Tarnwel;

/// <summary>What a creature's wound looks like.</summary>
public static partial class HitFx
{
    [Unbuilt] public static void Play(Enemy e, Harm harm, Vector2 at, int order) { }

    /// <summary>Blood straight up.</summary>
    [Unbuilt] public static void Fountain(Vector2 at, float speed, int n, float spread, int order) { }
}
