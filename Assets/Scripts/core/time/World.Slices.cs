namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Maximum seconds of a step: in a longer one somebody could pass through a wall.</summary>
    const float STEP_MAX = 1f / 30;

    /// <summary>Maximum number of steps in a frame. In a longer frame each step is longer.</summary>
    const int SLICES_MAX = 40;

    /// <summary>
    /// Number of steps in which robots, pets, grazers and leaping fleas move in a frame of this many seconds. When time runs
    /// fast, one long step would let them pass through walls.
    /// </summary>
    public static int Slices(float dt) => (int)Math.Clamp(MathF.Ceiling(dt / STEP_MAX), 1, SLICES_MAX);
}
