namespace Tarnwel.Art;

/// <summary>A grazer. Each of its sheets is made twice: the body with its organ drained, and the organ alone, lit.</summary>
/// <param name="HalfWidth">Half the animal's width; its frames have 9 pixels more on each side.</param>
/// <param name="High">Height of its frames.</param>
/// <param name="Stride">Pixels of ground in one walk cycle. "tools/art -- tables" hands a new number to the game.</param>
sealed record HerdKind(string Key, int HalfWidth, int High, int Stride, Action<HerdPen> Paint)
{
    /// <summary>Frames of a walk cycle, of grazing, and of the kind's trick.</summary>
    const int WalkFrames = 8, GrazeFrames = 6, TrickFrames = 12;

    /// <summary>Pixels by which the game sinks the animal into the ground (Fauna.Kind.Under).</summary>
    public int Under { get; init; }

    /// <summary>Frames in which it stops and bends down to graze.</summary>
    public int StoopFrames { get; init; } = 12;

    /// <summary>The name of its trick, if it has one.</summary>
    public string? Trick { get; init; }

    public IEnumerable<Sheet> Sheets() =>
    [
        .. Both("walk", WalkFrames, Walking), .. Both("graze", GrazeFrames, Grazing), .. Both("stoop", StoopFrames, Stooping),
        .. Trick == null ? [] : Both(Trick, TrickFrames, DoingTrick),
    ];

    HerdPose Walking(int frame) =>
        new(frame / (float)WalkFrames, Stride, Rise: Under == 0 ? frame % 4 / 2 : 0, Sway: Timing.Wave(frame, WalkFrames));

    static HerdPose Grazing(int frame) =>
        new(Stoop: 1, Bob: frame is 1 or 3 ? 1 : 0, Sway: Timing.Wave(frame, GrazeFrames), Blink: frame is 2 or 3);

    HerdPose Stooping(int frame)
    {
        float t = frame / (StoopFrames - 1f);
        return new(Phase: 0, Stride: Stride * (1 - t), Stoop: Noise.Ease(t));
    }

    /// <summary>The kind's trick. A crouch is done on the move: with each frame the feet go on by 0.22 of a walk cycle.</summary>
    HerdPose DoingTrick(int frame) => new(frame * .22f, Trick == "crouch" ? Stride : 0, Trick: frame / (TrickFrames - 1f));

    Sheet[] Both(string move, int frames, Func<int, HerdPose> pose)
    {
        var (wide, foot) = (HalfWidth * 2 + 18, (HalfWidth + 9, 2));
        void Body(Canvas c, int frame) => Paint(new(c, pose(frame), X: 0, Y: Under + pose(frame).Rise));
        void Organ(Canvas c, int frame)
        {
            Body(c, frame);
            c.Repaint((_, _, ramp) => ramp == GrazerRamps.Organ ? GrazerRamps.Charge : null);
        }
        return
        [
            new($"{Key}_{move}", wide, High, frames, foot, Body),
            new($"{Key}_{move}_glow", wide, High, frames, foot, Organ, outlined: false),
        ];
    }
}
