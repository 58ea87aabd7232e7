using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A whale with a sling for a tail. A lump of sand lies in its fluke, and leaves it where the game lets the thrown lump start.
/// </summary>
static class SandwhaleSheets
{
    const int StrokeFrames = 24, ThrowFrames = 32;

    /// <summary>The frame of a throw in which the fluke begins to gather sand.</summary>
    const int DigFrame = 3;

    /// <summary>The frame of a throw in which the fluke lets the lump of sand go.</summary>
    const int ReleaseFrame = 21;

    /// <summary>Pixels by which the whale is painted above its foot point, the game's place for it.</summary>
    const int Lift = 56;

    static readonly Skin Hide = Dun, Ivory = SkinOf(DesertRamps.Bone).Lightened(.3f);

    /// <summary>Resting: the fluke's cup while the whale glides. Hip, Bend: where the tail begins, and where it bends.</summary>
    static readonly Vector2 Resting = new(-62, 46), Hip = new(-20, 20), Bend = new(-47, 18);

    /// <summary>
    /// Where the fluke's cup is in the frames of a throw: it dips, gathers, whips up and comes back. The game's lump starts where
    /// the cup lets it go (Sandwhale.TIP).
    /// </summary>
    static readonly (int Frame, Vector2 Cup)[] Sling =
    [
        (0, Resting), (3, new(-76, 22)), (7, new(-66, -6)), (12, new(-52, -15)), (17, new(-45, -18)), (19, new(-56, -13)),
        (20, new(-72, 4)), (ReleaseFrame, new(-77.5f, 86 - Lift)), (22, new(-64, 50)), (24, new(-42, 57)), (28, new(-52, 53)),
        (ThrowFrames, Resting),
    ];

    public static readonly Sheet
        Fly = new("sandwhale_fly", 140, 80, StrokeFrames, foot: (84, -44), (c, i) => Swim(((Pose)c).Moved(0, Lift), i)),
        Throw = new("sandwhale_throw", 148, 100, ThrowFrames, foot: (92, -26), (c, i) => Hurl(((Pose)c).Moved(0, Lift), i)),
        Portrait = new("portrait_sandwhale", 140, 80, frames: 1, foot: (84, 12), (c, i) => Swim(c, i));

    static void Swim(Pose c, int frame)
    {
        float turn = frame * MathF.Tau / StrokeFrames, dip = 1 - MathF.Cos(turn);
        Whale(c.Moved(0, 1.4f * MathF.Sin(turn)), Resting + new Vector2(-13 * MathF.Sqrt(dip / 2), -14 * dip),
            paddle: .3f * MathF.Sin(turn), gape: 0, lump: 0);
    }

    static void Hurl(Pose c, int frame)
    {
        int next = Array.FindIndex(Sling, key => key.Frame > frame);
        var (from, to) = (Sling[next - 1], Sling[next]);
        var cup = Vector2.Lerp(from.Cup, to.Cup, (frame - from.Frame) / (float)(to.Frame - from.Frame));
        float strain = Eased(frame, from: 8, to: 19) - Eased(frame, 23, 31);
        Whale(c, cup, paddle: .5f * strain, gape: strain, lump: frame > ReleaseFrame ? 0 : 6 * Eased(frame, DigFrame - 2, 14));
        for (int i = 0; i < 12 && frame is >= DigFrame and < 18; i++)   // sand runs off its belly into the cup
        {
            float run = (i / 12f + frame * .13f) % 1;
            var at = Vector2.Lerp(new(-14 - i * 1.5f, 9 + i * .4f), cup, run) - new Vector2(0, 9 * MathF.Sin(run * MathF.PI));
            c.Grow(Egg(at.X, at.Y, .8f + i % 2 * .5f), DesertRamps.Sand, relief: Relief.None);
        }
    }

    /// <param name="cup">Place of the fluke's cup, which the tail follows.</param>
    /// <param name="paddle">Radians by which the near fin is turned, and the far one the other way.</param>
    /// <param name="gape">How far the mouth is open, 0 to 1.</param>
    /// <param name="lump">Radius of the sand in the cup.</param>
    static void Whale(Pose c, Vector2 cup, float paddle, float gape, float lump)
    {
        var along = Vector2.Normalize(cup - Bend);
        var wrist = cup - along * 13;
        var middle = (Hip + wrist) / 4 + Bend / 2 + new Vector2(2, 0);
        // The far fin, the fluke with the lump in its cup, and spikes on the back.
        c.Turned(18, 12, -paddle).Grow(Limb((X: 18, Y: 12, Radius: 3), (18, 3, 3), (13, -4, .8f)), Hide.Far());
        var fluke = c.Moved(cup.X, cup.Y).Turned(0, 0, MathF.Atan2(along.Y, along.X) - MathF.PI / 2);
        if (lump > 1) fluke.Grow(Egg(0, -6 + lump, lump), DesertRamps.Sand);
        fluke.Grow(Shape((0, -15), (-10, -11), (-15, 0), (-7, -5), (0, -8), (7, -5), (15, 0), (10, -11)),
            Hide.Lightened(.25f).Tip(Ivory, 12, ragged: 2));
        for (int i = 0; i < 4; i++)
        {
            int x = 10 - i * 10, sinks = i * i;
            c.Grow(Limb((x, 36 - sinks, 4), (x - 3, 42 - sinks * 1.2f, 1.8f), (x - 7, 44 - sinks * 1.3f, .5f)), Ivory);
        }

        var body = Limb(Knot(wrist, 2.6f), Knot(middle, 4.8f), (-27, 19.5f, 8.5f),
            (-8, 21, 13.5f), (16, 24, 17), (33, 25, 15.5f));
        var back = Hide.Spots(step: 8, radius: 1.6f, DesertRamps.Bone);
        // The skin is measured from the tail's tip. However the tail bends, the spots stay where a tail of 64 pixels would have
        // them, and the pale belly ends at the head, 64 pixels in front of the tail.
        float tail = Vector2.Distance(wrist, middle) + Vector2.Distance(middle, new(-27, 19.5f));
        Skin flank = new((s, light) => (s.Side > .3f ? back : Hide)
            .DabAt(s with { Place = s.Place - new Vector2(tail - 64, 0) }, light));
        c.Grow(body.Melt(Egg(40, 30, 11, 11)), flank.Belly(Ivory.Pleats(8), side: -.25f).Tip(flank, tail + 64));
        Head(c, gape);
        c.Turned(7, 16, paddle).Grow(Shape((10, 18), (11, 9), (2, 0), (-12, -4), (-5, 5), (1, 15)),
            Hide.Lightened(.15f).Tip(Ivory, 19, ragged: 3), seamless: 3);
    }

    static void Head(Pose c, float gape)
    {
        c.Maw(Shape((22, 22), (34, 20), (50, 22), (47, 14 - 7 * gape), (33, 14 - 3 * gape)), 33, 15, reach: 9);
        c.Turned(22, 17, -.28f * gape).Grow(Limb((22, 17, 3.4f), (33, 12, 3.8f), (44, 12, 3), (49, 15, 1.6f)), Ivory,
            seamless: 5);
        c.Teeth(31, 19, step: 3, slope: .1f, -2, -3, -3, -3, -3, -3);
        c.Eye(22.5f, 27.5f, 4.2f, ember: 2.3f, lid: .25f + .2f * gape, slant: -.15f);
        c.Stroke(Dun, Tone.Shadow, (17, 31), (22, 32), (27, 31));   // the brow
    }
}
