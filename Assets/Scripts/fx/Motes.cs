namespace Tarnwel;

/// <summary>The particles that all effects share. New ones take the place of the oldest.</summary>
public sealed partial class Motes : Component
{
    public enum Look { Dot, Glow, Puff, Halo, Fire }

    /// <param name="drag">How quickly it loses its speed.</param>
    /// <param name="grow">By how much its size has grown in the end.</param>
    /// <param name="floor">Here it bounces and comes to rest.</param>
    [Unbuilt]
    public static void Emit(Vector2 pos, Vector2 vel, float life, Color col, float size, Look look = Look.Dot,
        Vector2 accel = default, float drag = 0, float grow = 0, float twinkle = 0, int order = Entity.ORDER_OVERLAY,
        bool unlit = false, float floor = float.NegativeInfinity) { }
}
