namespace Tarnwel.Art;

/// <summary>How a creature sets its feet, so that a planted one goes back exactly as fast as the ground.</summary>
/// <param name="Speed">Pixels per second. Only its ratio to Fps, the frames per second, counts: the pixels of a frame.</param>
/// <param name="Planted">Number of frames for which a foot stands.</param>
/// <param name="Lift">Pixels by which a foot rises on its way forward.</param>
readonly record struct Tread(float Speed, float Fps, int Frames, int Planted, float Lift)
{
    /// <summary>Where a foot is in a frame, from the middle of its step. In frame 0 it has just come down.</summary>
    public Vector2 this[int frame]
    {
        get
        {
            float step = Speed / Fps, reach = step * (Planted - 1) / 2;
            frame %= Frames;
            if (frame < Planted) return new(MathF.Round(reach - step * frame), 0);
            float swung = (frame - Planted + 1f) / (Frames - Planted + 1);
            return Vector2.Round(new(reach * (2 * Noise.Ease(swung) - 1), Lift * MathF.Sin(swung * MathF.PI)));
        }
    }

    /// <summary>The other foot of a pair.</summary>
    public Vector2 OtherFoot(int frame) => this[frame + Frames / 2];

    /// <summary>The trunk is one pixel lower while the legs are spread.</summary>
    public int Bob(int frame) => frame % (Frames / 2) == 0 ? -1 : 0;

    /// <summary>A sine with one period per walk cycle; the lag is a share of a cycle.</summary>
    public float Wave(int frame, float lag = 0) => MathF.Sin((frame / (float)Frames - lag) * MathF.Tau);
}
