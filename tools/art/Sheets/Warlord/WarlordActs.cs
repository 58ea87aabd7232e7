using static Tarnwel.Art.WarlordLeg;
using static Tarnwel.Art.WarlordPose.Gaze;
using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

/// <summary>What the warlord does, frame by frame: here on his legs and as a jellyfish.</summary>
static partial class WarlordActs
{
    /// <summary>Height of his cap's rim above his foot point while he floats as a jellyfish.</summary>
    const float JellyRim = 41;

    /// <summary>
    /// Returns the pose of a warlord who waits: he shifts his weight twice, lifts a foot each time, and blinks.
    /// </summary>
    public static WarlordPose Idle(int f)
    {
        int beat = f % 8, foot = f < 8 ? InnerFore : InnerHind;
        var pose = new WarlordPose(beat is >= 3 and <= 5 ? RimY - 1 : RimY)
        {
            Eye = f switch { 11 or 13 => Narrow, 12 => Shut, _ => Open },
            WhiskerLift = Keys(f, (2, 0), (4, 2), (6, -1), (8, 0)),
        };
        return pose.Stepping(i => new(0, i == foot ? Keys(beat, (1, 0), (3, 2.5f), (6, 0)) : 0));
    }

    /// <summary>Returns a frame of the walk. Frame WalkCycle, the last, shows him at rest.</summary>
    public static WarlordPose Walk(int f) => f == WalkCycle ? Idle(0)
        : new WarlordPose(f % 4 is 1 or 2 ? RimY - 1 : RimY) { WhiskerLift = f % 4 < 2 ? 1 : 0 }
            .Stepping(i => Step(f / (float)WalkCycle + StepLead(i), WalkStride, planted: .5f, high: IsOuter(i) ? 4 : 2.5f));

    public static WarlordPose Run(int f) =>
        new WarlordPose(Rim: f is >= 2 and <= 6 or >= 11 and <= 14 ? RimY - 2 : RimY - 1)
        {
            Eye = Wide, CapShift = (-1, f % 8 is 2 or 3 ? 1 : 0), WhiskerLift = 1.5f * Wave(f / 8f),
        }.Stepping(i =>
            Step(f / (float)RunCycle + StepLead(i), RunStride, planted: .375f, high: IsOuter(i) ? 7 : 3) - new Vector2(1, 0));

    /// <summary>
    /// Returns the pose at the end of a run: his feet stand at once, body and cap go on a little and swing back.
    /// </summary>
    public static WarlordPose RunStop(int f) =>
        new WarlordPose(f < 5 ? RimY - 1 : RimY, Lean: Rounded(Keys(f, (0, 1), (2, 3), (6, -1), (8, 0))))
        {
            CapShift = (Rounded(Keys(f, (0, 0), (3, 2), (7, 0))), 0), Eye = f < 4 ? Narrow : Open,
            WhiskerLift = Keys(f, (0, 0), (3, 3), (6, -1), (9, 0)),
        }.Standing();

    /// <summary>The tentacles take his weight, the legs fold away, and he rises.</summary>
    public static WarlordPose Transform(int f)
    {
        const int last = 31;
        // The tentacles begin about this many pixels below the rim, and reach down to the ground.
        const float root = 9;
        float rise = Ease(2 * f / (float)last - 1), rim = float.Lerp(RimY, JellyRim, rise);
        var pose = new WarlordPose(rim)
        {
            TentaclesOut = Ease(f / 9f) * (rim - root) / (JellyRim - root), Pulse = (f + 1) / (float)JellyPhase,
            Eye = f is > 4 and < 14 ? Narrow : Open, WhiskerLift = Keys(f, (0, 0), (12, 2), (16, 2), (23, -2), (last, 0)),
        };
        return f >= 18 ? pose : pose.With((p, i) =>
        {
            float t = (f - (IsOuter(i) ? 5 : 1)) / 12f;
            var tucked = p.Resting(i).Held(kneeOut: IsOuter(i) ? 16 : 9, kneeY: p.Centre.Y + (IsOuter(i) ? 5 : -5),
                footOut: 13, footY: p.Centre.Y - 13);
            return p.Resting(i).Toward(tucked, Ease(t * 1.8f)).DrawnIn(Ease(t * 2 - 1));
        });
    }

    public static WarlordPose Jelly(int f) => new(JellyRim)
    {
        TentaclesOut = 1, Pulse = f % JellyPhase / (float)JellyPhase, Trail = f / JellyPhase / (JellyTrail - 1f),
        WhiskerLift = Wave(f / (float)JellyPhase),
    };

    /// <summary>
    /// Returns the share of a cycle by which a leg is ahead of the inner foreleg. The legs step a quarter of a cycle apart, in
    /// this order: hind, inner hind, fore, inner fore.
    /// </summary>
    static float StepLead(int leg) => leg switch { Fore => .25f, InnerFore => 0, InnerHind => .5f, _ => .75f };

    /// <summary>Returns where a foot is, counted from its rest. A planted one goes back exactly as fast as the ground.</summary>
    /// <param name="phase">Cycles since the foot last came down.</param>
    /// <param name="planted">The share of a cycle for which the foot stands.</param>
    /// <param name="high">Pixels by which it is lifted for a step.</param>
    static Vector2 Step(float phase, float stride, float planted, float high)
    {
        float t = phase % 1, half = stride * planted / 2, swing = (t - planted) / (1 - planted);
        return t <= planted ? new(half - stride * t, 0)
            : new(float.Lerp(-half, half, Ease(swing)), high * MathF.Sin(swing * MathF.PI));
    }

    /// <summary>Eases from one value to the next, each at its frame.</summary>
    static float Keys(float f, params (float Frame, float Value)[] keys)
    {
        float value = keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            value = float.Lerp(value, keys[i].Value, Ease((f - keys[i - 1].Frame) / (keys[i].Frame - keys[i - 1].Frame)));
        return value;
    }

    static float Ease(float t) => Noise.Ease(Math.Clamp(t, 0, 1));
    static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
    static int Rounded(float v) => (int)MathF.Round(v);
}
