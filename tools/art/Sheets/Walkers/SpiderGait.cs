using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The spider in one moment: its six toes (near front, near middle, near rear, then the far ones), and by how much the body is
/// raised.
/// </summary>
/// <param name="Pitch">See <see cref="WalkerLayers.Pitch"/>.</param>
/// <param name="Beat">A count that goes on with time: what blinks changes with it.</param>
readonly record struct SpiderPose(Vector2[] Toes, int Rise, float Pitch = 0, int Beat = 0);

/// <summary>
/// How the spider moves: three legs stand, three step. A planted toe goes back a pixel a frame, like the ground.
/// </summary>
static class SpiderGait
{
    /// <summary>Frames of the walk, of a breath at rest, of a start, of a stop, and of steps in place.</summary>
    public const int WalkFrames = 48, IdleFrames = 64, StartFrames = 36, StopFrames = 21, TapFrames = 32;

    /// <summary>A start leads into the walk here: after the first step its frame n is the walk's frame StartFrom + n.</summary>
    public const int StartFrom = 36;

    /// <summary>A stop can begin in every frame of the walk that is a multiple of this.</summary>
    public const int StopEvery = 6;

    /// <summary>Frames of a step for which a toe stands.</summary>
    const int Stands = 26;

    /// <summary>
    /// For each leg the frame of the walk in which its toe lands, and the x at which it does. The legs that land after StartFrom
    /// take the first step from a stand.
    /// </summary>
    static readonly (int Frame, float X)[] Lands = [(42, 44), (22, 18), (46, -14), (20, 38), (44, 12), (24, -18)];

    /// <summary>Pixels by which the body is raised in each frame of the walk, and of a breath at rest.</summary>
    static readonly int[] WalkRise = RepeatEach((0, 5), (1, 4), (2, 8), (1, 3), (0, 8), (1, 5), (2, 7), (1, 5), (0, 3));
    static readonly int[] IdleRise = RepeatEach((0, 6), (1, 20), (0, 12), (-1, 20), (0, 6));

    static SpiderPose Pose(Func<int, Vector2> toe, int rise, float pitch, int beat) =>
        new([.. Enumerable.Range(0, Lands.Length).Select(toe)], rise, pitch, beat);

    public static SpiderPose Walking(int frame) =>
        Pose(leg => Step(leg, frame), rise: WalkRise[frame % WalkFrames],
            pitch: .5f * MathF.Sin((frame - 4) * MathF.Tau / (WalkFrames / 2)), beat: frame / 4);

    static Vector2 Step(int leg, int frame)
    {
        int since = ((frame - Lands[leg].Frame) % WalkFrames + WalkFrames) % WalkFrames;
        if (since <= Stands) return new(Lands[leg].X - since, 0);
        return Swing(Lands[leg].X - Stands, Lands[leg].X, (since - Stands) / (float)(WalkFrames - Stands), WalkFrames - Stands,
            high: 9);
    }

    /// <summary>The way of a toe in the air. As it leaves the ground and as it lands, it moves back with the ground.</summary>
    static Vector2 Swing(float from, float to, float t, float frames, float high)
    {
        float way = Noise.Ease(t), drag = frames * t * (1 - t) * (1 - 2 * t);
        return new(float.Lerp(from, to, way) - drag,
            high * MathF.Pow(Math.Max(0, MathF.Sin(MathF.PI * MathF.Pow(t, .85f))), .8f));
    }

    /// <summary>
    /// X at which a toe rests: 16 pixels behind its landing place if it steps first, and else where frame StartFrom of the walk
    /// has it.
    /// </summary>
    static float Rest(int leg) => StepsFirst(leg) ? Lands[leg].X - 16 : Step(leg, StartFrom).X;
    static bool StepsFirst(int leg) => Lands[leg].Frame > StartFrom;

    public static SpiderPose Standing(int frame) => Pose(leg => new(Rest(leg), 0), IdleRise[frame % IdleFrames], pitch: 0, frame / 4);

    /// <param name="from">The start from the top of a breath is 0, from its middle 1, from its bottom 2.</param>
    public static SpiderPose Starting(int from, int frame)
    {
        int rise = (int)MathF.Round(float.Lerp(1 - from, WalkRise[(StartFrom + frame) % WalkFrames], Math.Min(1, frame / 8f)));
        return Pose(leg =>
        {
            // The first step lands three frames later than in the walk, and as far back as the toe would be by then.
            int land = Lands[leg].Frame - StartFrom + 3;
            if (!StepsFirst(leg) || frame >= land) return Step(leg, StartFrom + frame);
            return Swing(Rest(leg), Step(leg, StartFrom + land).X, frame / (float)land, land, high: 6);
        }, rise, pitch: -1.2f * MathF.Sin(MathF.PI * Math.Min(1, frame / 22f)), frame / 4);
    }

    /// <summary>The legs in the air go to their places first, then the others; the body dips and comes up.</summary>
    public static SpiderPose Stopping(int stop, int frame)
    {
        int at = stop * StopEvery;
        // Legs 0 and 3 show what their groups of three do. If both groups are on the ground, that of leg 0 goes first only if the
        // leg is behind its place of rest.
        bool leg0First = Step(leg: 0, at).Y > 0 || Step(leg: 3, at).Y == 0 && Step(leg: 0, at).X < Rest(0);
        float share = frame / (StopFrames - 1f);
        return Pose(leg =>
        {
            var from = Step(leg, at);
            float t = Math.Clamp((frame + 1 - (StepsFirst(leg) == leg0First ? 0 : 10)) / 9f, 0, 1), way = Noise.Ease(t);
            return new(float.Lerp(from.X, Rest(leg), way),
                from.Y * (1 - way) + Math.Min(5, 1 + MathF.Abs(from.X - Rest(leg)) * .4f) * MathF.Sin(MathF.PI * t));
        }, rise: (int)MathF.Round(WalkRise[at] * (1 - Noise.Ease(Math.Min(1, share * 1.5f)))),
            pitch: -1.4f * MathF.Cos(share * 8) * MathF.Pow(1 - share, 2), frame / 4);
    }

    /// <summary>Three legs, then the other three, step in place.</summary>
    public static SpiderPose Tapping(int frame) => Pose(leg =>
    {
        float t = Math.Clamp((frame - (StepsFirst(leg) ? 1 : 17)) / 13f, 0, 1);
        return new(Rest(leg), 5 * MathF.Sin(MathF.PI * t));
    }, rise: 0, pitch: 0, frame / 4);
}
