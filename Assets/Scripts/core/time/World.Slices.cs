namespace Tarnwel;

public sealed partial class World
{
    const float STEP_MAX = 1f / 30;
    const int SLICES_MAX = 40;

    /// <summary>Fast time is walked in short steps, so that nobody passes through a wall: into how many.</summary>
    public static int Slices(float dt) => (int)Math.Clamp(MathF.Ceiling(dt / STEP_MAX), 1, SLICES_MAX);
}
