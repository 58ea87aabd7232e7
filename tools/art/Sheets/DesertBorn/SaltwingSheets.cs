using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>A ray with wings crusted in salt and a scorpion's tail. The stinger strikes where the game looks for it.</summary>
static class SaltwingSheets
{
    /// <summary>Frames of a wing beat, and of a sting.</summary>
    const int BeatFrames = 12, StingFrames = 16;

    /// <summary>The frame of a sting in which the tail is fully out: then the game lands the hit (Saltwing.HIT_FRAME).</summary>
    const int StrikeFrame = 8;

    /// <summary>Height of the body above the foot point, the game's place for a saltwing (Saltwing.BODY).</summary>
    const int Body = 52;

    /// <summary>Radians by which the body is raised as it hovers, and as it hangs in the air after a sting.</summary>
    const float Hovering = .12f, Perching = .3f;

    static readonly Skin Hide = Brine, Salt = SkinOf(DesertRamps.Salt).Lightened(.2f);

    /// <summary>How the tail lies below the body: two points that it passes, and the stinger's tip. Up is positive.</summary>
    readonly record struct Tail(Vector2 Bow, Vector2 Wrist, Vector2 Tip)
    {
        public Tail To(Tail other, float k) =>
            new(Vector2.Lerp(Bow, other.Bow, k), Vector2.Lerp(Wrist, other.Wrist, k), Vector2.Lerp(Tip, other.Tip, k));
    }

    /// <summary>The tips of Down and Ahead are where the game strikes: Saltwing.TIP_DOWN and TIP_FWD.</summary>
    static readonly Tail
        Trailing = new(new(-34, -1), new(-49, -6), new(-62, -11)), Curled = new(new(-35, -9), new(-31, -27), new(-17, -31)),
        DrawnBack = new(new(-33, -12), new(-44, -24), new(-36, -36)),
        Down = new(new(-16, -20), new(-3, -35), new(7.1f, -46.1f)), Ahead = new(new(4, -29), new(37, -33), new(51.3f, -32.5f));

    public static readonly Sheet
        Fly = Flapping("saltwing_fly", Trailing, pitch: 0),
        Hover = Flapping("saltwing_hover", Curled, pitch: Hovering),
        Perch = Flapping("saltwing_perch", Curled.To(DrawnBack, .4f), pitch: Perching),
        StingDown = Stinging("saltwing_sting_down", Down, pitch: .5f),
        StingForward = Stinging("saltwing_sting_fwd", Ahead, pitch: .95f),
        Portrait = new("portrait_saltwing", 72, 72, frames: 1, foot: (43, 36), (c, _) => Ray(c, Curled, pitch: 0, turn: 0));

    static Sheet Flapping(string name, Tail tail, float pitch) => new(name, 98, 76, BeatFrames, foot: (66, -14), (c, frame) =>
    {
        float turn = frame * MathF.Tau / BeatFrames;
        Vector2 Wave(float lag, float high) => new(0, high * MathF.Sin(turn - lag));
        Ray(((Pose)c).Moved(0, Body + MathF.Sin(turn)),
            new(tail.Bow + Wave(1, 1.5f), tail.Wrist + Wave(2, 2.5f), tail.Tip + Wave(3, 3)), pitch, turn);
    });

    static Sheet Stinging(string name, Tail thrust, float pitch) => new(name, 104, 86, StingFrames, foot: (49, -3), (c, frame) =>
    {
        float drawn = Eased(frame, from: 0, to: 5), struck = Eased(frame, 5, StrikeFrame),
            back = Eased(frame, StrikeFrame + 2, StingFrames);
        var tail = Curled.To(DrawnBack, drawn).To(thrust, struck).To(Curled, back);
        Ray(((Pose)c).Moved(0, Body), tail, float.Lerp(Hovering + (pitch - Hovering) * struck, Perching, back),
            frame * MathF.Tau / StingFrames);
    });

    /// <param name="pitch">Radians by which the body is raised.</param>
    /// <param name="turn">Radians within a beat of the wings; at 0 they are up.</param>
    static void Ray(Pose c, Tail tail, float pitch, float turn)
    {
        var body = c.Turned(0, 0, pitch).Moved(-6, -12);
        Vector2 OnBody(float x, float y) => body.OnCanvas(x, y) - c.OnCanvas(0, 0);
        // The tail with its barb of salt and the ember in it.
        c.Grow(Limb(Knot(OnBody(-8, 11), 3), Knot(OnBody(-19, 11), 2.2f), Knot(tail.Bow, 1.7f), Knot(tail.Wrist, 1.3f)),
            Hide.Rings(step: 5));
        var barb = Vector2.Lerp(tail.Wrist, tail.Tip, .25f);
        c.Grow(Limb(Knot(tail.Wrist, 1.8f), Knot(barb, 3), Knot(Vector2.Lerp(barb, tail.Tip, .5f), 1.5f), Knot(tail.Tip, .6f)),
            Salt);
        c.Face((int)barb.X - 1, (int)barb.Y - 1, "pP", "pp");

        // Both wings, as high as the beat has them.
        float far = .74f + .26f * MathF.Cos(turn), near = .92f - .33f * MathF.Cos(turn), sweep = 4 * MathF.Sin(turn);
        body.Grow(Wing(far, sweep, (5, 11), (-13, 12), (-7, 20), (-9, 31), (-21, 41), (-3, 39), (11, 28), (19, 14)),
            Hide.Lightened(.25f).Tip(Salt, 19 * far, ragged: 5));
        body.Grow(Wing(near, sweep, (5, 12), (19, 9), (13, -2), (3, -10), (-12, -12), (-6, -5), (-6, 4), (-14, 11)),
            Hide.Lightened(.3f).Tip(Salt, 14 * near, ragged: 5), seamless: 5);
        // Far horn, maw, trunk, near horn, and the eyes.
        body.Grow(Limb((X: 17, Y: 16, Radius: 2.4f), (25, 19, 2), (31, 15, .6f)), Hide.Tip(Salt, 7));
        body.Maw(Egg(22, 11, 3.4f, 4), 21, 11, reach: 4);
        body.Grow(Limb((-14, 11, 2.4f), (0, 11.5f, 4.6f), (11, 11.5f, 7), (15, 11.5f, 6.4f)), Hide.Lightened(.2f).Wet(),
            seamless: 22, Relief.Soft);
        body.Grow(Limb((17, 6, 2.4f), (25, 3, 2.2f), (31, 7, .6f)), Hide.Lightened(.2f).Tip(Salt, 7), seamless: 3);
        body.Face(11, 12, "..####..", ".#*pp##.", "..#pP###", "...###..");
        body.Face(11, 6, "...####.", ".##*pp##", ".#ppP##.", "..####..");
    }

    /// <summary>A wing's outline, squeezed towards the spine, with its tip swept forward.</summary>
    static Mass Wing(float spread, float sweep, params (float X, float Y)[] rim) =>
        Shape([.. rim.Select(p => (p.X + sweep * MathF.Pow((p.Y - 11) / 26, 2), 11 + (p.Y - 11) * spread))]);
}
