using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>A plated hump on a grasshopper's leg, with a pale face and a horn to dig with.</summary>
static class SandFleaSheets
{
    /// <summary>Frames of a dive or an emergence.</summary>
    const int DigFrames = 10;

    /// <summary>Pixels below the ground down to which the flea is seen (SandFleas.DEPTH).</summary>
    const int Below = 16;

    /// <summary>The game shows one frame for each pixel walked.</summary>
    static readonly Tread Gait = new(Speed: 1, Fps: 1, Frames: 8, Planted: 5, Lift: 1.6f);
    static readonly Skin Shell = SkinOf(Wine).Lightened(.2f).Plates(step: 3.5f, lift: .8f), Shank = SkinOf(Brick).Lightened(.2f);

    /// <summary>
    /// A leap, frame by frame: the trunk's lift and tilt, and how far the hind leg is kicked out, 0 to 1. After the
    /// crouch, flight, recoil and landing begin where the game expects them (SandFleas.AIR_FIRST and the constants after it).
    /// </summary>
    static readonly (float Up, float Tilt, float Kick)[] Leap =
    [
        (0, .1f, 0), (-1, .15f, 0), (-2, .2f, 0), (-2, .3f, 0), (2, .5f, 1), (2, .25f, 1), (2, 0, .8f), (2, -.3f, .5f),
        (2, .4f, .2f), (2, .8f, .5f), (2, .9f, .7f), (2, .6f, .4f), (1, .25f, .2f), (-2, -.1f, 0), (-1, 0, 0), (0, 0, 0),
    ];

    /// <summary>
    /// The walk's last frame stands still. A ghost is what shows below the ground of a flea that dives or emerges.
    /// </summary>
    public static readonly Sheet
        Walk = new("sandflea_walk", 30, 20, Gait.Frames + 1, foot: (15, 2), (c, i) =>
        {
            if (i < Gait.Frames) Flea(c, Gait[i], Gait.OtherFoot(i), Gait.Bob(i));
            else Flea(c, default, default);
        }),
        Jump = new("sandflea_jump", 34, 26, frames: 16, foot: (18, 4),
            (c, i) => Flea(c, default, default, Leap[i].Up, Leap[i].Tilt, Leap[i].Kick)),
        Dive = new("sandflea_dive", 32, 22, DigFrames, foot: (16, 0), (c, i) => AtHole(c, Diving(c, i), i)),
        Emerge = new("sandflea_emerge", 32, 22, DigFrames, foot: (16, 0), (c, i) => AtHole(c, Emerging(c, i), i)),
        DiveGhost = new("sandflea_dive_ghost", 32, Below, DigFrames, foot: (16, 0),
            (c, i) => Flea(Diving(Deep(c), i), default, default)),
        EmergeGhost = new("sandflea_emerge_ghost", 32, Below, DigFrames, foot: (16, 0),
            (c, i) => Flea(Emerging(Deep(c), i), default, default)),
        Squash = new("sandflea_squash", 44, 26, frames: 20, foot: (18, 2), Burst);

    /// <summary>The near foreleg steps with "foot", the far one and the hind leg with "other".</summary>
    static void Flea(Pose c, Vector2 foot, Vector2 other, float up = 0, float tilt = 0, float kick = 0)
    {
        var trunk = c.Moved(0, up).Turned(0, 5, tilt);
        float hang = Math.Max(0, up);
        c.Grow(Leg((1, 4 + up, .7f), (3 + other.X / 2, 2.5f + hang, .6f), (2 + other.X, .5f + other.Y + hang, .5f)), Shank);
        trunk.Grow(Egg(-1, 7.5f, 5.4f, 3.9f, turn: .3f), Shell);
        // The jumping leg, which a kick stretches to the back.
        var knee = Vector2.Lerp(new(-8.5f + other.X / 2, 11 + up), new(-8, 3), kick);
        var toe = Vector2.Lerp(new(-9.5f + other.X, .5f + other.Y), new(-14, -.5f), kick);
        c.Grow(Leg((-3, 5.5f + up, 1.6f), Knot(knee, .9f), Knot(toe, .55f)), SkinOf(Brick).Lightened(.5f), seamless: 2,
            Relief.Soft);
        c.Grow(Leg((0, 3.5f + up, .7f), (1 + foot.X / 2, 2 + hang, .6f), (-1 + foot.X, .5f + foot.Y + hang, .5f)), Shank,
            seamless: 2);
        // The horn, the mask, the eye, and the mouth that opens in a leap.
        trunk.Grow(Horn.Moved(7, 7), Mask);
        trunk.Grow(Egg(5, 6.5f, 3.7f, 3.5f), Mask, relief: Relief.Soft);
        trunk.Face(3, 5, ".##.", "#*p#", "#pp#", ".##.");
        if (kick > 0) trunk.Face(6, 3, "#p#", "5#5");
    }

    static Mass Horn => Limb((X: 0, Y: 0, Radius: 1.5f), (3, 2, 1.1f), (3.5f, 6.5f, .55f));

    /// <summary>The pose raised, so that what lies under the ground comes into the sheet.</summary>
    static Pose Deep(Pose c) => c.Moved(0, Below);

    /// <summary>Horn first, and level again once all of it is under the sand.</summary>
    static Pose Diving(Pose c, int frame)
    {
        float k = frame / (DigFrames - 1f);
        return c.Moved(0, -13 * Eased(k, .1f, .85f) + 2 * MathF.Sin(k * MathF.PI)).Turned(0, 5, -1.2f * MathF.Sin(k * MathF.PI));
    }

    static Pose Emerging(Pose c, int frame)
    {
        float k = frame / (DigFrames - 1f);
        return c.Moved(0, -13 * (1 - Eased(k, from: 0, to: .85f))).Turned(0, 5, MathF.Sin(k * MathF.PI));
    }

    /// <summary>A flea in its hole, and a heap on either side. It kicks: each frame takes its legs three frames of the walk on.</summary>
    static void AtHole(Canvas c, Pose flea, int frame)
    {
        Flea(flea, Gait[frame * 3], Gait.OtherFoot(frame * 3));
        float heap = 3 * MathF.Sin((frame + .5f) / DigFrames * MathF.PI);
        foreach (int x in (int[])[-4, 5]) c.Grow(Egg(x, 0, 2.5f + heap, heap), DesertRamps.Sand, relief: Relief.Soft);
    }

    /// <summary>
    /// The plates land with frame 8, nine pixels to each side; the horn sticks with frame 10, eighteen ahead. There the game
    /// throws up sand (SandFleaSquash).
    /// </summary>
    static void Burst(Canvas c, int frame)
    {
        float flat = Eased(frame, -1, 3), dry = Eased(frame, 11, 19), sunk = -4 * Eased(frame, 14, 20);
        c.Grow(Egg(0, 0, 6 + 3 * flat - 3 * dry, 6 - 3.4f * flat - 1.6f * dry).Above(0),
            SkinOf(dry > .5f ? Plum : Wine).Lightened(.2f).Wet());
        if (frame < 15) c.Grow(Egg(3, 1, 3.5f, 3 - flat).Above(0), Mask, relief: Relief.Soft);
        if (frame < 12) c.Face(2, 1, frame < 6 ? "#*#" : "#p#");
        float fall = Math.Min(1, frame / 8f), flight = Math.Min(1, frame / 10f);
        foreach (int side in (int[])[-1, 1])
            c.Grow(Egg(side * (2 + 7 * fall), 5 - 4 * fall + Arc(fall, high: 9) + sunk, 2.8f, 1.6f, side * fall * 6).Above(0),
                Shell);
        float quiver = frame is > 10 and < 15 ? (frame % 2 - .5f) * .4f : 0;
        var at = new Vector2(6 + 14 * flight, 7 - 2 * flight + Arc(flight, high: 9) + sunk);
        c.Grow(Horn.Turned(0, 0, -3.1f * flight + quiver).Moved((int)at.X, (int)at.Y).Above(0), Mask);
    }

    /// <summary>Height that a flying part's arc adds to its way: "high" pixels in the middle. k: share of the way.</summary>
    static float Arc(float k, float high) => 4 * high * k * (1 - k);
}
