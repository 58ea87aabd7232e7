namespace Tarnwel;

/// <summary>A warlord's walk or run, on the ground and on the orbital platform alike.</summary>
/// <param name="Frames">Pictures in a cycle of his legs.</param>
/// <param name="Stride">Pixels that a cycle carries him.</param>
/// <param name="Speed">The usual pixels per second. At this speed the sound of his steps plays at its own pace.</param>
/// <param name="Clip">Name of the sound of his steps.</param>
public readonly record struct WarlordGait(int Frames, float Stride, float Speed, string Clip)
{
    /// <summary>Pixels from a goal within which the warlord needn't turn to it.</summary>
    const float NO_WAY = 0.01f;

    /// <summary>Minimum of Speed, whatever the settings say: without a speed, his stride would have no length.</summary>
    const float SLOWEST = 5;

    public static WarlordGait Of(bool running) => running
        ? new(WarlordData.RunCycle, WarlordData.RunStride, Math.Max(SLOWEST, Warlord.Cfg.runSpeed), "warlord_run")
        : new(WarlordData.WalkCycle, WarlordData.WalkStride, Math.Max(SLOWEST, Warlord.Cfg.walkSpeed), "warlord_step");

    /// <summary>
    /// Returns the direction, −1 or 1, towards a goal that lies "ahead" pixels to the right; right at it he keeps his facing.
    /// </summary>
    public static int Way(float ahead, int face) => Math.Abs(ahead) > NO_WAY ? Maths.Side(ahead) : face;

    /// <summary>
    /// Returns the pixels that he covers while one picture shows. There is a limit to pictures per second, so at a high speed
    /// each covers more.
    /// </summary>
    public float FrameLength(float speed) => speed / Math.Max(1, World.CapStepFps(Frames * speed / Stride, Frames));

    /// <summary>Plays the sound of his steps for this frame.</summary>
    public void Sound(object owner, float x, float speed)
    {
        if (Sfx.IsPulse(Clip)) Sfx.Pulse(owner, Clip, x, speed / Math.Max(1, Speed));
        else Sfx.Hold(owner, Clip, x);
    }
}
