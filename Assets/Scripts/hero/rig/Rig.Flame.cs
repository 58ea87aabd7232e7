namespace Tarnwel;

// The fire under a hovering chassis.
public sealed partial class Rig
{
    /// <summary>Frames per second.</summary>
    const float FLAME_FPS = 9;

    /// <summary>Pixels from the chassis to the flame.</summary>
    static readonly Vector2 FLAME_AT = new(0, -2);

    SpriteRenderer flame;

    void TickFlame()
    {
        if (flame == null) return;
        // While the machine still rises out of the ground, its nozzles are in there.
        flame.Enabled = flameFrames != null && chassis.Enabled && riseBelow <= 0;
        if (!flame.Enabled) return;
        var frames = braced && flameWork != null ? flameWork : flameFrames;
        flame.Sprite = frames[(int)((idlePhase + Clock) * FLAME_FPS) % frames.Length];
        flame.FlipX = Facing < 0;
        flame.Object.LocalPosition = chassis.Object.LocalPosition + FLAME_AT;
    }
}
