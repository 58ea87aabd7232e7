/*
 * Paints a horned, furred creature in separate pieces: a head, upper bodies that strike, chassis
 * that walk or float, and the boulder that one body throws. A sheet pairs its size with a delegate
 * that is given the canvas and a frame number. Body delegates look up the arm's pose in a table by
 * that number, while chassis delegates ask a Tread where the feet are. What is painted later
 * covers what came before, so the statements run from far to near and their order is part of the
 * picture. Heights count upwards.
 */
using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// A horned skull in front of a mountain of blue fur. The body has a rest and three moments of a blow.
/// The game shifts the head by its mount (AlienParts) from where it is painted here.
/// </summary>
static class GorillaSheets
{
    /// <summary>Frames of each body: the rest, and the blow drawn back, thrown forward and come down.</summary>
    const int BodyFrames = 4;

    /// <summary>
    /// Static fields are set in the order they are written, and Fur is made from Hide, so Hide has
    /// to stay in front of it.
    /// </summary>
    static readonly Skin Hide = SkinOf(Indigo).Lightened(.08f), Fur = Hide.Fur(), PaleHide = SkinOf(Pale).Lightened(.15f);

    /// <summary>Elbow and hand in each of these frames: of the body "arms", of "shell" and of "thrower".</summary>
    static readonly (Vector2 Elbow, Vector2 Hand)[]
        Hammer = [(V(-4, 21), V(12, 13)), (V(-13, 42), V(-14, 57)), (V(2, 47), V(15, 59)), (V(9, 20), V(26, 8))],
        Claw = [(V(2, 20), V(10, 17)), (V(-5, 22), V(2, 24)), (V(9, 19), V(22, 18)), (V(7, 17), V(18, 10))],
        Sling = [(V(-17, 42), V(-13, 54)), (V(-18, 37), V(-29, 44)), (V(8, 19), V(22, 20)), (V(3, 19), V(14, 10))];

    public static readonly Sheet
        Head = new("head_gorilla", 36, 72, frames: 1, foot: (2, 0), (c, _) => Skull(((Pose)c).Moved(-8, -7))),
        Boulder = new("boulder", 18, 18, frames: 1, foot: (9, 9), (c, _) => Rock(c));

    /// <summary>
    /// The frame number indexes Hammer, Claw or Sling directly, so each table needs an entry for
    /// every one of the BodyFrames.
    /// </summary>
    public static readonly Sheet[] Bodies =
    [
        Body("arms", (c, frame) =>
        {
            Trunk(c);
            var mane = Shape((9, 49), (10, 39), (4, 34), (3, 39), (-3, 33), (-4, 38), (-11, 32), (-11, 37), (-19, 29), (-18, 33),
                (-28, 26), (-21, 38), (-25, 39), (-15, 46), (-18, 49), (-8, 51), (-9, 54), (1, 53));
            c.Grow(mane, PaleHide.Fur(length: 9, shag: 0));
            var (elbow, hand) = Hammer[frame];
            // The arm stops at 65% of the way from elbow to hand and leaves the rest to the fist,
            // which is painted over its end. At rest, with the elbow at (-4, 21) and the hand at
            // (12, 13), it ends at (6.4, 15.8).
            c.Grow(Limb((X: -2, Y: 31, Radius: 6.4f), Knot(elbow, 4.6f), Knot(Vector2.Lerp(elbow, hand, .65f), 6)),
                Fur.Lightened(.1f), seamless: -4);
            Fist(c.Moved(hand.X, hand.Y), size: 1.1f, SkinOf(Wine).Lightened(.25f), PaleHide);
        }),
        Body("shell", (c, frame) =>
        {
            Trunk(c);
            // The spikes, and the shell in front of them.
            for (int i = 0; i < 5; i++)
                c.Turned(-8, 27, i * .42f - .3f).Grow(Limb((-8, 45, 3.4f), (-8, 52, 2), (-11, 59 - i, .5f)), Bone);
            c.Grow(Limb((-29, 20, 3), (-23, 30, 8), (-11, 38, 11), (4, 39, 9)),
                SkinOf(Driftwood).Lightened(.2f).Plates(step: 8, lift: 3.4f));
            var (elbow, hand) = Claw[frame];
            // Three claws fan out from the hand, turned by 0, -.5 and -1 radians. The arm is
            // painted after them and covers their roots.
            for (int i = 0; i < 3; i++)
                c.Moved(hand.X, hand.Y).Turned(0, 0, i * -.5f).Grow(Limb((1, 1, 1.6f), (5, 1, 1.4f), (9, -2, .5f)), Mask);
            c.Grow(Limb((0, 26, 4.6f), Knot(elbow, 3.4f), Knot(hand, 3.4f)), Fur, seamless: 2);
        }),
        Body("thrower", (c, frame) =>
        {
            // The tail with its tuft, the trunk, and a short mane.
            c.Grow(Limb((-22, 23, 2), (-31, 22, 1.6f), (-36, 28, 1.4f), (-33, 34, 2.6f)), Hide.Tip(PaleHide.Fur(length: 4), 18));
            c.Grow(Limb((1, 32, 10), (-10, 27, 7), (-21, 22, 6)), Fur);
            c.Grow(Shape((10, 46), (9, 37), (3, 33), (2, 37), (-5, 33), (-3, 39), (-9, 40), (-1, 44), (-2, 48)),
                PaleHide.Fur(length: 9, shag: 0));
            var (elbow, hand) = Sling[frame];
            // The rock is held only at rest and while drawn back; from frame 2 on the hand is
            // empty. The offset puts the lowest corner of its outline, (-1, -7), exactly on the
            // hand, and arm and fingers are then painted over it.
            if (frame < 2) Rock(c.Moved(hand.X + 1, hand.Y + 7));
            c.Grow(Leg((-4, 31, 4.6f), Knot(elbow, 3.2f), Knot(hand, 2.8f)), Fur.Lightened(.1f), seamless: 2);
            for (int i = -1; i < 2; i++)
                c.Moved(hand.X, hand.Y).Grow(Limb((i, 0, 1.8f), (i * 5, 2, 1.6f), (i * 6 + 1, 6, .9f)), PaleHide);
        }),
    ];

    public static readonly Sheet[] Chassis =
    [
        Gait("knuckle", new(Speed: 65, Fps: 6, Frames: 4, Planted: 3, Lift: 7), (c, tread, frame) =>
        {
            foreach (bool near in (bool[])[false, true])
            {
                Skin Side(Skin skin) => near ? skin : skin.Far();
                // The far limbs stand nearer to each other, so that one sees them between the near ones.
                int inward = near ? 0 : 6, sunk = frame % 2 == 0 ? 2 : 0;
                // Limbs move in diagonal pairs: the near fist keeps step with the far foot, and
                // the near foot with the far fist.
                Vector2 foot = near ? tread.OtherFoot(frame) : tread[frame], fist = near ? tread[frame] : tread.OtherFoot(frame);
                // A raised foot brings the heel forward and lets the toes hang. At a height of 4
                // the heel is 2 pixels further ahead and the toes are 2 below it, instead of .4 on
                // the ground.
                Vector2 heel = foot + V(-21 + inward + foot.Y * .5f, 2.4f), hip = V(-20 + inward / 2, 22);
                c.Grow(Leg(Knot(hip, 6.4f), Knot((hip + heel) / 2 + V(3.5f + foot.Y * .5f, foot.Y * .3f), 4.2f), Knot(heel, 2.6f),
                    Knot(heel + V(5, -.4f - foot.Y * .4f), 2)).Above(0), Side(Fur));
                Vector2 hand = fist + V(4 - inward / 2 + fist.Y * 1.6f, 5), shoulder = V(1 - inward / 2, 28 - sunk);
                // The elbow lies 2 pixels behind the middle of the arm while the fist is down, and
                // swings ahead of it as the fist rises: at a height of 4 it is .8 in front.
                c.Grow(Limb(Knot(shoulder, 6), Knot((shoulder + hand) / 2 - V(2 - fist.Y * .7f, 0), 4), Knot(hand + V(0, 5), 5)),
                    Side(Fur));
                // At size .8 the knuckles reach 4.8 below the fist's centre. As the hand is held 5
                // above the tread's point, a planted fist just meets the ground.
                Fist(c.Moved(hand.X, hand.Y).Turned(0, 4, fist.Y * -.11f), size: .8f, Side(Hide), Side(PaleHide));
            }
        }),
        Gait("stump", new(Speed: 39, Fps: 6, Frames: 6, Planted: 4, Lift: 4), (c, tread, frame) =>
        {
            foreach (var (foot, skin) in ((Vector2, Skin)[])[(tread.OtherFoot(frame), Hide.Far()), (tread[frame], Hide)])
            {
                var sole = foot + V(-9, 0);
                // The middle of the leg follows only 70% of the foot's stride, so the leg slants
                // from a fixed hip. The lowest knot would bulge 5.4 below the sole; Above cuts it
                // flat there.
                c.Grow(Limb((-10, 24, 8), Knot(sole + V(1 - foot.X * .3f, 12), 5.6f), Knot(sole + V(0, 2), 7.4f)).Above(sole.Y),
                    skin.Rings(step: 5));
                c.Teeth(sole.X - 2, sole.Y, step: 3, slope: 0, 3, 4, 3);
            }
        }),
        Gait("hover", new(Speed: 91, Fps: 6, Frames: 6, Planted: 6, Lift: 0), (c, tread, frame) =>
        {
            // Feelers, and the floating body above them.
            for (int i = 0; i < 5; i++)
            {
                // Each feeler is .3 further along in the wave than the one before, and its tip
                // sways against its middle, so that a ripple runs through the row.
                float x = -19 + i * 6, sway = tread.Wave(frame, i * .3f) * 1.5f;
                c.Grow(Limb((x, 13, 1.8f), (x - 2 + sway, 7, 1.2f), (x - 7 - sway, 4, .5f)), SkinOf(Gum).Tip(Ramp.Maw, 7));
            }
            // The body flattens as it widens, which keeps its bulk about the same: a wave of 1
            // gives radii of 20 and 6.4, a wave of -1 gives 18 and 7.6.
            c.Grow(Egg(-8, 18, 19 + tread.Wave(frame), 7 - tread.Wave(frame) * .6f),
                SkinOf(Gum).Lightened(.25f).Veins(step: 7, Wine).Wet());
            c.Glow(-8, 6, lightScale: .35f);
        }),
    ];

    /// <summary>
    /// A chassis and its walk. The last frame is for machines that brace themselves to fire; this creature never does, so it
    /// repeats the first.
    /// </summary>
    static Sheet Gait(string kind, Tread tread, Action<Pose, Tread, int> paint) =>
        new($"chassis_gorilla_{kind}", 68, 40, tread.Frames + 1, foot: (40, 2),
            (c, frame) => paint(c, tread, frame % tread.Frames));

    static Sheet Body(string kind, Action<Pose, int> paint) =>
        new($"body_gorilla_{kind}", 84, 74, BodyFrames, foot: (42, 2), (c, frame) => paint(c, frame));

    static void Trunk(Pose c) => c.Grow(Limb((-1, 35, 12.5f), (-12, 29, 9), (-22, 23, 7)), Fur);

    static void Fist(Pose c, float size, Skin back, Skin fingers)
    {
        c.Grow(Egg(0, 0, 7 * size, 6 * size), back);
        // Fingers go from front to back, each overlapping the one before; at size 1 they start at
        // x 6, 2 and -2.
        foreach (int i in (int[])[1, 0, -1])
        {
            float x = (i * 4 + 2) * size;
            c.Grow(Limb((x, 2 * size, 2 * size), (x + 1, -2.5f * size, 2.2f * size), (x - 1, -4.2f * size, 1.8f * size)),
                fingers, seamless: 2);
        }
    }

    /// <summary>
    /// The outline is laid around its own origin, so the same rock can be centred in the boulder's
    /// sheet or moved to a hand.
    /// </summary>
    static void Rock(Pose c) =>
        c.Grow(Shape((-7, -2), (-5, 5), (2, 7), (7, 3), (6, -4), (-1, -7)), SkinOf(Ramp.Rock).Lightened(.15f).Veins(step: 7));

    static void Skull(Pose c)
    {
        // Neck, far horn, throat and jaws.
        c.Grow(Limb((21, 37, 8.5f), (17, 43, 7)), Fur);
        c.Grow(Limb((27, 45, 2.2f), (32, 48, 1.6f), (33, 54, .5f)), SkinOf(Pale).Far());
        // The open mouth comes before jaw and skull, whose bone then frames its edges.
        c.Maw(Shape((17, 35), (31, 34), (31, 25), (23, 24), (18, 27)), 25, 27, reach: 3.6f);
        c.Grow(Limb((18, 33, 1.6f), (19, 27, 2), (24, 24, 2.2f), (31, 24.5f, 1.6f)), Bone);
        c.Grow(Shape((16, 39), (18, 45), (25, 47), (31, 44), (30, 39), (33, 36), (32, 33), (24, 33), (21, 35), (17, 35)), Bone);
        c.Grow(Limb((19, 44, 2.4f), (16, 49, 2), (19, 56, .5f)), Mask, seamless: 2);
        c.Face(18, 34,
            "##2........2#",
            "#####2..2####",
            "##*p##..#*p#.",
            "2#pp##..#pp#.",
            ".2###2...##..",
            "........2....",
            ".......2##2..",
            "..2.....#2#..");
        // Negative lengths hang from the upper jaw, and the positive ones below rise from the
        // lower jaw. Both rows come last, to stand out against the mouth.
        c.Teeth(22, 32, step: 3, slope: 0, -3, -1, -1, -2);
        c.Teeth(22, 26, step: 4, slope: 0, 2, 1, 4);
    }
}
