using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>The titan's movements but for the boarding, pose by pose. Its sheets and the game's tables are made from these.</summary>
static class TitanActs
{
    public const int WalkFrames = 64, StartFrames = 24, StopFrames = 28, StompFrames = 40;

    /// <summary>Frames of the walk from one at which the titan can stop to the next.</summary>
    public const int StopEvery = 16;

    /// <summary>The frames of a stop in which its two feet land.</summary>
    public const int FirstLands = 11, SecondLands = 24;

    /// <summary>Last frame of a foot's walk cycle in which it is down. It comes down in frame 0.</summary>
    const int Planted = 40;

    /// <summary>X at which the near foot comes down, and pixels to which a foot is lifted on its way.</summary>
    const int Lands = 26, Lift = 13;

    /// <summary>Pixels by which the far foot lands further ahead than the near one.</summary>
    const int FarAhead = 10;

    /// <summary>Pixels by which the far hip is ahead of the near one in the walk.</summary>
    const int WalkSpread = 12;

    /// <summary>Pixels that the titan covers while it starts to walk.</summary>
    const int StartWay = 16;

    static readonly TitanPose stands = TitanPose.Standing;

    /// <summary>
    /// Pixels by which the body is above its height at rest, in each of the 32 frames of a step: it sinks, and comes up again. The
    /// game's jets follow these numbers too.
    /// </summary>
    static readonly int[] bob =
    [
        -4, -4, -5, -5, -5, -5, -5, -5, -5, -4, -4, -4, -3, -3, -3, -2,
        -2, -2, -1, -1, -1, -1,  0,  0,  0,  0,  0,  0, -1, -2, -3, -4,
    ];

    /// <summary>The acts by the names of their sheets.</summary>
    public static readonly (string Name, TitanPose[] Poses)[] All =
    [
        ("idle", Poses(frames: 32, Idle)), ("walk0", Poses(frames: 32, Walk)), ("walk1", Poses(frames: 32, f => Walk(f + 32))),
        ("start", Poses(StartFrames, Start)),
        .. Enumerable.Range(0, 4).Select(i => ($"stop{i * StopEvery}", Poses(StopFrames, f => Stop(i * StopEvery, f)))),
        ("stomp", Poses(StompFrames, Stomp)), ("fold0", Poses(frames: 24, Fold)), ("fold1", Poses(frames: 24, f => Fold(f + 24))),
    ];

    static TitanPose[] Poses(int frames, Func<int, TitanPose> pose) => [.. Enumerable.Range(0, frames).Select(pose)];

    /// <summary>The titan stands and breathes: the head moves a little after the chest.</summary>
    static TitanPose Idle(int f) => stands with
    {
        Body = V(0, f is > 6 and < 23 ? -1 : 0), Head = V(0, f is > 7 and < 24 ? -1 : 0), Gun = V(0, f is > 8 and < 25 ? -1 : 0),
        Wind = f / 16f,
    };

    static TitanPose Walk(int f)
    {
        float sway = MathF.Round(-10 - 3 * MathF.Cos(f * MathF.Tau / WalkFrames));
        int Rise(int late) => bob[(f - late + 32) % 32];
        return new(V(0, Rise(late: 0)), V(0, Rise(late: 1)), V(sway, Rise(late: 4) - 3), Tread(f), Tread(f + 32).Moved(FarAhead),
            WalkSpread, Wind: f / 32f);
    }

    static WarFoot Tread(int f)
    {
        var (ankle, swing) = TitanLegs.Leg.Tread(f, WalkFrames, Planted, Lands, Lift);
        return swing == 0 ? new(ankle, Heel: Math.Max(0, f % WalkFrames - 32) * .06f)
            : new(ankle, Heel: .5f * Math.Max(0, 1 - swing * 2.2f), Tilt: -.22f * MathF.Sin(swing * MathF.Tau));
    }

    /// <summary>Pixels that the titan has gone by this frame of its start.</summary>
    public static float StartTravel(int f) => StartWay * MathF.Pow(f / (float)StartFrames, 3);

    /// <summary>The near foot stays where it stands while the body falls forward on to the far one.</summary>
    static TitanPose Start(int f)
    {
        var goal = Walk(32);
        float gone = MathF.Round(StartTravel(f));
        return Blend(stands, goal, Eased(f, from: 0, to: StartFrames)) with
        {
            NearFoot = stands.NearFoot.Moved(-gone),
            FarFoot = stands.FarFoot.StepTo(goal.FarFoot.Moved(StartWay), Progress(f, 3, StartFrames), lift: Lift).Moved(-gone),
            Wind = f / 24f,
        };
    }

    /// <summary>The foot that is behind or in the air goes to its place first, then the other one.</summary>
    /// <param name="from">Frame of the walk at which the titan stops.</param>
    static TitanPose Stop(int from, int f)
    {
        var walk = Walk(from);
        // In the first half of the walk the far foot is behind or in the air, in the second half the near one.
        bool farFirst = from < 32;
        WarFoot Settle(WarFoot foot, WarFoot goal, bool first) =>
            foot.StepTo(goal, first ? Progress(f, -1, FirstLands) : Progress(f, FirstLands + 1, SecondLands), lift: 6);
        var pose = Blend(walk, stands, Eased(f, 0, StopFrames - 1));
        var jolt = V(0, f is >= FirstLands and < FirstLands + 4 or SecondLands or SecondLands + 1 ? -1 : 0);
        return pose with
        {
            Body = pose.Body + jolt, Head = pose.Head + jolt, Wind = walk.Wind + (1 - walk.Wind % 1) * f / StopFrames,
            NearFoot = Settle(walk.NearFoot, stands.NearFoot, !farFirst), FarFoot = Settle(walk.FarFoot, stands.FarFoot, farFirst),
        };
    }

    /// <summary>Pixels by which the game moves every layer ahead in a stomp; below 0: back, over the near leg.</summary>
    public static int StompShift(int f) => -(int)MathF.Round(7 * (Eased(f, .4f, 7.4f) - Eased(f, 17, 37)));

    /// <summary>Sixteen frames of lifting the far leg, six of bringing it down, and the rest of getting over the blow.</summary>
    static TitanPose Stomp(int f)
    {
        float up = f < 16 ? Eased(f, 1, 15) : 1 - Progress(f, 15, 22), back = -StompShift(f);
        float Rise(int late) => MathF.Round(3 * up - 10 * Eased(f - late, 19, 23) * (1 - Eased(f - late, 23, 37)));
        return stands with
        {
            Body = V(0, Rise(late: 0)), Head = V(0, Rise(late: 1)),
            Gun = V(MathF.Round(-1.5f * up), MathF.Round(Rise(late: 1) * 1.3f)),
            NearFoot = stands.NearFoot.Moved(back), Wind = f / 20f,
            FarFoot = new(stands.FarFoot.Ankle + V(back + 20 * up * up, up > 0 ? 1 + 36 * up : 0), Heel: 0, Tilt: .3f * up),
        };
    }

    /// <summary>The titan folds up to fit the shaft: it draws in its mast and lowers the gun along its legs.</summary>
    static TitanPose Fold(int f) => stands with
    {
        Gun = V(MathF.Round(-12 * Eased(f, 0, 24)), MathF.Round(4 * Eased(f, 0, 24))), GunTurn = -.74f * Eased(f, 10, 47),
        MastDrawnIn = Eased(f, 0, 40), Wind = f / 16f,
    };

    /// <summary>A pose between two. Its feet and the flag's wave are those of the first.</summary>
    static TitanPose Blend(TitanPose a, TitanPose b, float t)
    {
        Vector2 Between(Vector2 from, Vector2 to) => Vector2.Round(Vector2.Lerp(from, to, t));
        return a with
        {
            Body = Between(a.Body, b.Body), Head = Between(a.Head, b.Head), Gun = Between(a.Gun, b.Gun),
            Spread = MathF.Round(float.Lerp(a.Spread, b.Spread, t)),
        };
    }
}
