namespace Tarnwel;

/// <summary>Heavy impacts that run along the ground: what stands there hops, robots and walkers are knocked aside.</summary>
public static class GroundJolt
{
    const float HOP_TIME = 0.32f;

    /// <param name="dir">the side to knock to; 0 for away from the impact</param>
    [Unbuilt] public static void Hit(float x, float height, float reach, float push, float heroPush, int dir) { }
    public static void Bump(SceneObject t, float height) => Bump(t, height, HOP_TIME);
    [Unbuilt] public static void Bump(SceneObject t, float height, float time) { }

    /// <summary>How long a thing thrown to this height stays in the air.</summary>
    public static float FlightTime(float height, float g) => 2 * MathF.Sqrt(2 * Math.Max(height, 0) / Math.Max(g, 1));

    [Unbuilt] public static void Tick() { }
}
