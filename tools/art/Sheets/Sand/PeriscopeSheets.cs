using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A great lashed eye on a stalk, between two arms; the eye alone, once it is off; and its shell, a lump of sand that it throws.
/// </summary>
static class PeriscopeSheets
{
    /// <summary>Pixels from the ground down to the sheets' foot (the game's Periscope.UNDER).</summary>
    const int Under = 54;

    /// <summary>Pixels from the ground down to the root of the stalk.</summary>
    const int Root = 30;

    /// <summary>Frames in which the fallen eye bursts, and in which it soaks into the sand.</summary>
    const int SplatFrames = 6, SoakFrames = 8;

    static readonly Skin Hide = SkinOf(Brick).Lightened(.1f), White = SkinOf(DesertRamps.Salt).Lightened(.6f),
        Sand = DesertRamps.Sand;

    public static readonly Sheet[] All =
    [
        .. PeriscopeActs.All.Select(act => new Sheet($"periscope_{act.Key}", 68, Height(act.Frames), act.Frames.Length,
            foot: (34, Root + 10 - Under), (c, frame) => Stalk(((Pose)c).Moved(0, Under), act.Frames[frame], frame))),
        new("portrait_periscope", 64, 82, frames: 1, foot: (32, 2), (c, _) => Stalk(c, new(6, 58), frame: 0)),
        new("periscope_eyeball", 24, 24, frames: 1, foot: (12, 0), (c, _) => Eyeball(c)),
        new("periscope_eye_splat", 44, 22, SplatFrames, foot: (22, 2),
            (c, frame) => Puddle(c, Eased(frame, -1, SplatFrames - 1), rest: 1)),
        new("periscope_eye_soak", 44, 22, SoakFrames, foot: (22, 2),
            (c, frame) => Puddle(c, spread: 1, 1 - frame / (float)SoakFrames)),
        new("periscope_shell", 26, 16, frames: 1, foot: (16, 8), (c, _) =>
            c.Grow(Limb((X: -12, Y: 0, Radius: .6f), (-6, 0, 2.8f), (1, 0, 5.2f)),
                Sand.Lightened(.15f).Spots(step: 5, radius: 1.3f, DesertRamps.Clay))),
    ];

    static int Height(Gaze[] frames) => Root + 10 + (int)Math.Max(20, frames.Max(gaze => gaze.Y) + 24);

    static void Stalk(Pose c, Gaze gaze, int frame)
    {
        // risen: how far the eye is up, from 0 in the sand to 1. back: how far the stalk bends away from where the eye looks.
        float curl = Timing.Wave(frame, period: 16), risen = Math.Clamp((gaze.Y + 17) / 75, 0, 1), back = gaze.Facing * risen;
        // A place of the stalk: its share of the way up, the pixels by which it bends back, and its radius.
        (float, float, float) Knot(float share, float aside, float r) =>
            (gaze.X * share * share - aside * back, float.Lerp(-Root, gaze.Y, share), r);
        Arm(c, -1, gaze.Arms, -curl, Hide.Far());
        var stalk = Limb((0, -Root, 8), Knot(share: .35f, aside: -1, 6), Knot(share: .5f, aside: -1, 4.2f),
            Knot(share: .66f, aside: 4, 3.4f), Knot(share: .82f, aside: 11, 3.1f),
            Knot(share: .96f, aside: 11, 3.5f), Knot(share: 1, aside: 5, gaze.Iris > 0 ? 4.6f : 3));
        c.Grow(stalk, Hide.Belly(SkinOf(DesertRamps.Bone).Lightened(.3f).Rings(step: 3.6f, deep: 0), side: -.2f));
        Arm(c, 1, gaze.Arms, curl, Hide);
        // Without an iris the eye is off, and a wet stump is left.
        if (gaze.Iris > 0) Head(c.Moved(gaze.X, gaze.Y), gaze);
        else c.Grow(Egg(gaze.X - 4 * back, gaze.Y + 1, 3.6f, 3), SkinOf(Gum).Spots(step: 3, radius: 1).Wet());
        foreach (var (x, r) in ((int, int)[])[(-13, 6), (12, 7), (-5, 8), (4, 5)])
            c.Grow(Egg(x * (.5f + gaze.Heap / 2), 0, r, r * .6f * gaze.Heap).Above(0), Sand, relief: Relief.Soft);
    }

    static void Arm(Pose c, int side, float reach, float curl, Skin skin)
    {
        float up = 17 * (reach - 1);
        var arm = Limb((5 * side, -Root + 4, 3.4f), (10 * side, up * .6f - 3, 3), (16 * side, up + 5, 2.2f),
            ((18 + curl) * side, up + 11, 1.5f), ((22 + 2 * curl) * side, up + 15 + curl, .6f));
        c.Grow(arm, skin);
    }

    /// <summary>The eye with its lids and lashes, painted around the middle of the eyeball.</summary>
    static void Head(Pose c, Gaze gaze)
    {
        float turned = MathF.Abs(gaze.Facing), shut = gaze.Lid * 12;
        if (gaze.Facing < 0) c = c with { Place = Matrix3x2.CreateScale(-1, 1) * c.Place };
        c = c.Turned(0, 0, gaze.Nod);
        for (int i = 0; i < 3; i++)
            c.Grow(Limb((-4 + i * 4, 7, 1.4f), (-2 + i * 5, 12.5f - i * 1.5f, 1), (-4 + i * 7, 17 - i * 2.5f, .5f)), Hide);
        c.Grow(Egg(-3.5f * turned, .5f, 10.4f, 10), Hide);
        c.Grow(Egg(0, 0, 8.2f, 7.8f), White);
        if (gaze.Lid < .9f)
        {
            c.Stroke(Gum, Tone.Base, (-6, -3), (-4, -2), (-3, -3));
            c.Eye(2.4f * turned, 0, gaze.Iris / 2 + 1.1f, gaze.Iris / 2, pupil: new(gaze.Iris * .19f, gaze.Iris * .32f));
        }
        if (gaze.Smile > .1f)
            c.Grow(Shape((-8, -5), (-4, -7 + 4 * gaze.Smile), (3, -7 + 6 * gaze.Smile), (9, -6 + 3 * gaze.Smile), (2, -9)), Hide,
                seamless: 3);
        c.Grow(Shape((-12, -1), (-11, 6), (-4, 11), (5, 9.5f), (9.5f, 5.5f - shut * .6f), (3, 6 - shut), (-5, 4 - shut * .7f)),
            Hide.Spots(step: 6, radius: 1.1f), seamless: 3);
    }

    static void Eyeball(Canvas c)
    {
        c.Grow(Limb((-5, 11, 2.4f), (-8, 8, 1.4f), (-8, 3, .6f)), SkinOf(Gum));
        c.Grow(Egg(0, 12, 8.2f, 7.8f), White);
        c.Stroke(Gum, Tone.Base, (-6, 9), (-4, 10), (-3, 9));
        c.Eye(2.4f, 12, 5.2f, ember: 4.1f, pupil: new(1.5f, 2.6f));
    }

    /// <summary>The burst eye, flat as a fried egg: "spread" grows from 0 to 1, and then "rest" falls from 1 to 0.</summary>
    static void Puddle(Canvas c, float spread, float rest)
    {
        float high = float.Lerp(13, 7, spread) * rest;
        c.Grow(Egg(0, 0, (10 + 8 * spread) * (.4f + .6f * rest), 1 + 1.6f * rest).Above(0), SkinOf(Gum).Wet());
        c.Grow(Egg(0, high * .25f, (8 + 4 * spread) * (.4f + .6f * rest), high * .75f + .5f).Above(0), White.Wet());
        if (rest > .4f) c.Eye(2, high * .55f, 1.2f + high * .32f, high * .3f, lid: .2f * spread);
    }
}
