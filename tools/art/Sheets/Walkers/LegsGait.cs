using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// A boot of the walker on legs. It rolls over its ball when the heel lifts, and over its heel when the toe does.
/// </summary>
/// <param name="X">Pixels from the walker's place, below its near hip, forward to the ball of the boot when it stands flat.</param>
/// <param name="Lift">Pixels from the ground up to the boot.</param>
/// <param name="Tip">Radians by which its heel is raised; negative while its toe is raised instead.</param>
readonly record struct Boot(float X, float Lift = 0, float Tip = 0)
{
    public static Boot Mix(Boot a, Boot b, float t) =>
        new(float.Lerp(a.X, b.X, t), float.Lerp(a.Lift, b.Lift, t), float.Lerp(a.Tip, b.Tip, t));
}

/// <summary>
/// The walker on legs in one moment. Its body has moved from its rest by Shift pixels ahead and Rise pixels up.
/// </summary>
/// <param name="Pitch">See <see cref="WalkerLayers.Pitch"/>.</param>
/// <param name="Swing">Pixels by which the lantern swings ahead, and the tip of the flagstaff back.</param>
/// <param name="Beat">A count that goes on with time: what blinks changes with it.</param>
/// <param name="Twist">Pixels by which the near hip is ahead of its place, and the far one behind.</param>
readonly record struct LegsPose(Boot Near, Boot Far, int Rise, float Pitch = 0, float Swing = 0, int Beat = 0, int Shift = 0,
    float Twist = 0);

/// <summary>How the walker on legs moves. A planted boot goes back exactly as fast as the ground: a pixel a frame.</summary>
static class LegsGait
{
    /// <summary>
    /// Frames of the walk, of a breath at rest, of a start, and of two steps in place. The game's HeroWalkerData repeats the
    /// first three, and StopEvery.
    /// </summary>
    public const int WalkFrames = 72, IdleFrames = 32, StartFrames = 19, TapFrames = 32;

    /// <summary>Frames of the walk from one at which the walker can stop to the next.</summary>
    public const int StopEvery = 6;

    /// <summary>Frames of the longest stop, and so of the sheets of all stops.</summary>
    public const int StopLength = 41;

    /// <summary>Frames that the walker needs to come to rest, from each frame of the walk at which it can stop.</summary>
    public static readonly int[] StopFrames = [41, 38, 32, 25, 24, 31, 35, 32, 27, 25, 30, 37];

    /// <summary>
    /// Height of the body in each frame of the walk, in pixels from its rest: lowest when a boot lands, highest above the leg that
    /// carries it. Here and below a pair is a height and the number of frames for which it lasts.
    /// </summary>
    static readonly int[] WalkRise = RepeatEach((-4, 7), (-3, 6), (-2, 12), (-3, 6), (-4, 11), (-3, 7), (-2, 12), (-3, 5), (-4, 6));
    static readonly int[] IdleRise = RepeatEach((0, 3), (1, 11), (0, 5), (-1, 11), (0, 2));
    static readonly int[] TapRise = RepeatEach((0, 3), (-1, 10), (0, 6), (-1, 10), (0, 3));
    static readonly int[] LongestStopRise = RepeatEach((-4, 8), (-3, 8), (-2, 7), (-1, 8), (0, 10));

    /// <summary>Heights of the body while it starts from the top of a breath, from its middle and from its bottom.</summary>
    static readonly int[][] StartRise =
    [
        RepeatEach((1, 3), (0, 4), (-1, 2), (-2, 3), (-3, 4), (-4, 3)),
        RepeatEach((0, 3), (-1, 4), (-2, 4), (-3, 4), (-4, 4)),
        RepeatEach((-1, 4), (-2, 5), (-3, 5), (-4, 5)),
    ];

    /// <summary>Pixels ahead of the walker's place: where a boot lands, and where the boots stand at rest.</summary>
    const float Lands = 15.5f, StandNear = -1.5f, StandFar = 18.5f;

    /// <summary>Pixels by which the far boot is ahead of where the near one is at the same point of its round.</summary>
    const float FarAhead = 7;

    /// <summary>Frames of a boot's round, which begins as it stands flat. After ToeLeaves it is in the air, until HeelLands.</summary>
    const int HeelLands = 69, ToeLeaves = 42;

    /// <summary>The boot's Tip as it leaves the ground, heel up, and as it lands, toe up.</summary>
    const float TipLeaving = .84f, TipLanding = -.24f;

    public static LegsPose Walking(int frame)
    {
        float turn = (frame - 3) * MathF.Tau / (WalkFrames / 2);
        return new(Step(frame), Far(Step(frame + WalkFrames / 2)), WalkRise[frame % WalkFrames],
            Pitch: -.75f * MathF.Cos(turn), Swing: MathF.Sin(turn), Beat: frame / 6, Twist: Twist(frame));
    }

    /// <summary>The hips turn with the legs: each foot follows its hip half a step later.</summary>
    static float Twist(int frame) => -1.3f * Timing.Wave(frame, WalkFrames);

    static Boot Far(Boot boot) => boot with { X = boot.X + FarAhead };

    static Boot Step(int frame)
    {
        int f = frame % WalkFrames;
        // From TipLanding the toe comes down in 3 frames; the heel begins to lift 20 frames before the boot leaves.
        if (f >= HeelLands) return new(Lands + WalkFrames - f, Lift: 0, Tip: (f - WalkFrames) * .08f);
        if (f <= ToeLeaves) return new(Lands - f, Lift: 0, Tip: TipLeaving * MathF.Pow(Math.Clamp((f - 22) / 20f, 0, 1), 1.4f));
        float t = (f - ToeLeaves) / (float)(HeelLands - ToeLeaves), span = HeelLands - ToeLeaves;
        // At both ends of its swing it moves back as fast as the ground, a pixel a frame.
        return new(Hermite(Lands - ToeLeaves, Lands + WalkFrames - HeelLands, -span, -span, t),
            Lift: 5.5f * MathF.Sin(MathF.PI * MathF.Pow(t, .8f)),
            Tip: float.Lerp(TipLeaving, TipLanding, Noise.Ease(MathF.Pow(t, .85f))));
    }

    /// <summary>Goes from a to b while t goes from 0 to 1. leaves, arrives: its slope at a and at b, per 1 of t.</summary>
    static float Hermite(float a, float b, float leaves, float arrives, float t)
    {
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * leaves + (3 * t2 - 2 * t3) * b + (t3 - t2) * arrives;
    }

    static readonly Boot NearStands = new(StandNear), FarStands = new(StandFar);

    public static LegsPose Standing(int frame)
    {
        float breath = frame * MathF.Tau / IdleFrames;
        return new(NearStands, FarStands, IdleRise[frame % IdleFrames], Swing: .8f * MathF.Sin(breath - 1), Beat: frame / 4);
    }

    /// <summary>The legs begin to walk. They go on at the walk's middle frame, with the far boot in front: it steps first.</summary>
    /// <param name="from">Where in a breath the walker stood: 0 at the top, 1 in the middle, 2 at the bottom.</param>
    public static LegsPose Starting(int from, int frame)
    {
        float share = (frame + .35f) / (StartFrames + .35f), push = .05f + .35f * Noise.Ease(share);
        var lands = Far(Step(0));
        var swings = new Boot(Hermite(StandFar, lands.X, -StartFrames * .6f, -StartFrames, Math.Clamp(share * 1.05f, 0, 1)),
            4.5f * MathF.Sin(MathF.PI * MathF.Pow(share, .9f)), .5f * MathF.Sin(MathF.Tau * MathF.Pow(share, .85f)));
        return new(new(StandNear - frame, Lift: 0, Tip: push), swings, StartRise[from][frame])
        {
            Pitch = -1.4f * MathF.Sin(MathF.PI * Math.Min(1, share * 1.1f)), Swing = -1.5f * MathF.Sin(MathF.PI * share),
            Twist = -MathF.Sin(MathF.PI * share), Beat = frame / 4,
        };
    }

    /// <summary>
    /// The walker no longer moves on. The boot in the air, or the one behind, goes to its place, then the other; the nose dips,
    /// comes up a little too far, and the body settles.
    /// </summary>
    /// <param name="stop">Which of <see cref="StopFrames"/>: the walk ended in its frame stop × StopEvery.</param>
    public static LegsPose Stopping(int stop, int frame)
    {
        int length = StopFrames[stop];
        var from = Walking(stop * StopEvery);
        // The boots arrive a few frames before the body has settled.
        float t = Math.Min(1, (frame + 1) / (length - 5f));
        bool farFirst = from.Far.Lift > 0 || from.Near.Lift == 0 && from.Far.X < from.Near.X;
        // The boots share the time by the ways that they have to go. Between them both stand for a moment.
        float nearWay = MathF.Abs(from.Near.X - StandNear) + 4, farWay = MathF.Abs(from.Far.X - StandFar) + 4;
        float change = Math.Clamp((farFirst ? farWay : nearWay) / (nearWay + farWay), .3f, .7f);
        float first = Math.Clamp(t / (change - .04f), 0, 1), second = Math.Clamp((t - change - .04f) / (.96f - change), 0, 1);
        float done = Math.Min(1, frame / (length - 1f));
        return new(Settle(from.Near, NearStands, farFirst ? second : first),
            Settle(from.Far, FarStands, farFirst ? first : second), StopRise(stop, Math.Min(frame, length - 1)))
        {
            Pitch = -1.6f * MathF.Exp(-3 * done) * MathF.Cos(done * 9) * (1 - done),
            Swing = 2 * MathF.Exp(-2 * done) * MathF.Cos(done * 12) * (1 - done),
            Twist = from.Twist * (1 - Noise.Ease(done)), Beat = frame / 4,
        };
    }

    /// <summary>A boot that must go elsewhere is lifted before it moves, and has arrived before it comes down.</summary>
    static Boot Settle(Boot from, Boot to, float t)
    {
        float high = Math.Clamp(MathF.Abs(from.X - to.X) * .3f, 1.5f, 5);
        var boot = Boot.Mix(from, to, Noise.Ease(Math.Clamp((t - .12f) / .76f, 0, 1)));
        return boot with { Lift = boot.Lift + high * MathF.Pow(Math.Max(0, MathF.Sin(MathF.PI * t)), .7f) };
    }

    /// <summary>Pixels by which the body is raised in a frame of a stop; below 0 it is lower than at rest.</summary>
    static int StopRise(int stop, int frame)
    {
        if (stop == 0) return LongestStopRise[frame];
        float t = frame / (StopFrames[stop] - 1f), low = WalkRise[stop * StopEvery];
        // It rises from where it was, and in the second half up to a pixel too far.
        float sunk = low * (1 - Noise.Ease(Math.Min(1, t * 1.6f))), settles = Timing.Hump((t - .5f) * 2.4f);
        return (int)MathF.Round(sunk + .9f * settles);
    }

    /// <summary>Two steps in place, which take the walker one pixel forward.</summary>
    public static LegsPose Tapping(int frame)
    {
        const int half = TapFrames / 2;
        Boot Lifts(Boot boot, int f)
        {
            float t = Math.Clamp((f - 1) / (half - 3f), 0, 1);
            return new(boot.X + (t > .5f ? 1 : 0), 4.5f * MathF.Sin(MathF.PI * t),
                .35f * MathF.Sin(MathF.PI * MathF.Min(1, t * 1.3f)));
        }
        return new(Lifts(NearStands, frame), Lifts(FarStands, frame - half), TapRise[frame],
            Swing: Timing.Wave(frame, half), Beat: frame / 4, Shift: frame >= half * 3 / 2 ? 1 : 0);
    }
}
