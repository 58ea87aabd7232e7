namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Maximum seconds of a step: in a longer one somebody could pass through a wall.</summary>
    const float STEP_MAX = 1f / 30;

    /// <summary>Maximum number of steps in a frame. In a longer frame each step is longer.</summary>
    const int SLICES_MAX = 40;

    /// <summary>
    /// Number of steps in which robots, pets and grazers move in a frame of this many seconds. When time runs fast, one long step
    /// would let them pass through walls.
    /// </summary>
    public static int Slices(float dt) => (int)Math.Clamp(MathF.Ceiling(dt / STEP_MAX), 1, SLICES_MAX);

    /// <summary>
    /// Number of steps in which creatures and bullets live through a frame of this many seconds: each is about as long as a frame
    /// at 60 per second, so that their acts take as long and their leaps carry them as far.
    /// </summary>
    public static int FineSlices(float dt) => Math.Clamp(Maths.RoundInt(60 * dt), 1, SLICES_MAX);
}
