using static Tarnwel.Art.WarlordLeg;
using static Tarnwel.Art.WarlordPose.Gaze;
using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

// His way down: unfolding on the platform, the dive, the fall, and digging himself out.
static partial class WarlordActs
{
    public const int UnfoldFrames = 24, DiveFrames = 24, BulletFrames = 4;

    /// <summary>Heights of his cap's rim: folded, in the fall, and stuck in the ground.</summary>
    const int FoldedRim = 27, BulletRim = 14, BuriedRim = RimY + DeepBob;

    /// <summary>Pixels by which he is painted lower at first, so that even his cap is under the ground.</summary>
    const int SunkAtFirst = 9;

    /// <summary>Frames from one leg's coming out of the ground to the next one's.</summary>
    const int LegEvery = 26;

    /// <summary>
    /// Frames of Cork in which he pops out of the ground, is at the end of Leap, begins to fall, lands, and begins to shake the
    /// earth off.
    /// </summary>
    const int Pop = 48, Leapt = Pop + 6, Falls = 59, Down = 71, Shakes = 142;

    /// <summary>Numbers of the legs in the order in which they come out of the ground.</summary>
    static readonly int[] Diggers = [Fore, Hind, InnerFore, InnerHind];

    /// <summary>By a leg's number: pixels from his middle outward to where its foot takes hold of the ground.</summary>
    static readonly int[] Grip = [28, 29, 23, 24];

    /// <summary>Heights of his cap's rim, one a frame: Leap from the frame after Pop on, Shiver from the frame Shakes on.</summary>
    static readonly float[] Leap = [18.27f, 29.85f, 36.88f, 40.48f, 41.81f, 42];
    static readonly float[] Shiver = [20.93f, 22.93f, 21.2f, 21.33f, 22.53f, 21.6f, 21.73f, 22.13f];

    /// <summary>
    /// Returns the pose of a warlord who wakes, spreads his legs like a tripod, and snaps open like an opera hat.
    /// </summary>
    public static WarlordPose Unfold(int f) =>
        new WarlordPose(Keys(f, (5, FoldedRim), (12, 21), (15, 25), (19, RimY)))
        {
            Spread = f switch { < 12 => 0, 12 => .7f, 13 => .9f, _ => 1 },
            Eye = f switch { < 2 => Shut, < 4 => Narrow, > 11 and < 17 => Wide, _ => Open },
            CapShift = (0, Rounded(Keys(f, (13, 0), (16, 4), (19, 0)))), WhiskerLift = Keys(f, (14, -4), (19, 3), (23, 0)),
        }.With((p, i) =>
        {
            var furled = p.Resting(i).Held(kneeOut: IsOuter(i) ? 3.3f : 1.3f, kneeY: p.Centre.Y - 9,
                footOut: IsOuter(i) ? 1.8f : .7f, footY: 0, bow: .4f);
            furled = furled with { Hip = p.Centre - new Vector2(0, 7) };
            float open = Ease((f - (IsOuter(i) ? 4 : 6)) / 5f);
            return furled.Toward(p.Resting(i), open).Raised(3 * MathF.Sin(open * MathF.PI));
        });

    /// <summary>Returns the pose of a warlord who crouches, springs, and lays his legs back.</summary>
    public static WarlordPose Dive(int f) =>
        new WarlordPose(Keys(f, (0, RimY), (6, 15), (10, 29), (DiveFrames - 1, BulletRim)))
        {
            Eye = f > 2 ? Narrow : Open, WhiskerLift = Keys(f, (0, 0), (6, 2), (10, -3), (20, 4)),
        }.With((p, i) => p.Resting(i).Toward(Streaming(p, i, flutter: 0), Ease((f - 10) / 10f)));

    /// <summary>Returns the pose of a warlord who falls, with his legs trailing above him.</summary>
    public static WarlordPose Bullet(int f) =>
        new WarlordPose(BulletRim) { Eye = Narrow, WhiskerLift = 4 - f % 2 * 1.5f }
            .With((p, i) => Streaming(p, i, Wave((f + i) / 4f)));

    static WarlordLeg Streaming(WarlordPose p, int i, float flutter) => IsOuter(i)
        ? p.Resting(i).Held(kneeOut: 15, kneeY: p.Centre.Y - 1, footOut: 6 + flutter, footY: p.Centre.Y + 21, bow: -3)
        : p.Resting(i).Held(kneeOut: 5, kneeY: p.Centre.Y + 2, footOut: 1.8f + flutter * .5f, footY: p.Centre.Y + 16, bow: -1);

    /// <summary>
    /// Returns the pose of a warlord whose legs come out of the ground in turn. Each comes up folded like a knife, snaps open,
    /// feels about, and comes down.
    /// </summary>
    public static WarlordPose Legs(int f) => new WarlordPose(BuriedRim, Sunk: SunkAtFirst).With((p, i) =>
    {
        int t = f - LegEvery * Array.IndexOf(Diggers, i);
        var planted = Gripping(p, i, strain: 0);
        float tall = IsOuter(i) ? 1 : .8f;
        var folded = planted.Held(kneeOut: 3, kneeY: 19 * tall, footOut: 7, footY: -2).Raised(Keys(t, (1, -24), (4, 2), (6, 0)));
        var open = planted.Held(kneeOut: 7, kneeY: 16 * tall, footOut: 19 + Wave(t / 4f), footY: 32 * tall, bow: 2);
        return t < 13 ? folded.Toward(open, Ease((t - 7) / 3f)) : open.Toward(planted, Ease((t - 13) / 3f));
    });

    static WarlordLeg Gripping(WarlordPose p, int i, float strain)
    {
        var bones = All[i];
        return Reaching(bones, hip: new(bones.Hip.X / 2 + strain, p.Rim - 3), foot: new(Grip[i] * bones.Way, 0),
            grown: IsOuter(i) ? 1 : 1.35f);
    }

    /// <summary>
    /// Returns the pose of a warlord stuck in the ground: he strains, pops out, dangles, lands, looks about him, and shakes the
    /// earth off.
    /// </summary>
    public static WarlordPose Cork(int f)
    {
        int shake = f < Shakes ? 0 : f % 2 * 2 - 1;
        var pose = new WarlordPose(CorkRim(f), Lean: f is > 34 and <= Pop ? f % 2 : shake,
            Sunk: Rounded(Keys(f, (27, SunkAtFirst), (32, 0))))
        {
            Eye = f switch
            {
                < 55 or 104 or 105 or >= Shakes => Shut,
                55 or 103 or 106 => Narrow,
                < 78 => Wide,
                > 109 and < 126 => Back,
                _ => Open,
            },
            CapShift = (-shake, Rounded(Keys(f, (52, 0), (60, 3), (68, 5), (74, 0)))),
            WhiskerLift = Keys(f, (54, -4), (72, 3), (77, -4), (128, -3), (134, 3), (139, 0)) + shake * 2,
        };
        return pose.With((p, i) =>
        {
            if (f <= Pop) return Gripping(p, i, Wave(f / 4f + i * .3f) * f / Pop * 1.5f);
            var limp =
                new Vector2(All[i].RestX * .45f + Wave(f / 14f + i * .2f) * 1.5f, Math.Max(0, p.Rim - (IsOuter(i) ? 38 : 29)));
            var foot = Vector2.Lerp(new(Grip[i] * All[i].Way, 0), limp, Ease((f - Pop) / 5f));
            return p.Leg(i, Vector2.Lerp(foot, new(All[i].RestX, 0), Ease((f - Down + 9) / 9f)));
        });
    }

    /// <summary>Height of his cap's rim as he digs himself out: after the frame Pop he leaps up like a cork.</summary>
    static float CorkRim(int f) => f switch
    {
        <= Pop => Keys(f, (0, BuriedRim), (Pop, 1)),
        <= Leapt => Leap[f - Pop - 1],
        <= Falls => Keys(f, (Leapt, 42), (Falls, 44)),
        <= Down => 44 - 24 * MathF.Pow((f - Falls) / (float)(Down - Falls), 2),
        < Shakes => Keys(f, (Down - 2, 23), (74, 17.41f), (82, 23.16f), (88, RimY)),
        _ => Shiver[f - Shakes],
    };
}
