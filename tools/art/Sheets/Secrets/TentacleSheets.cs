using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Timing;
using static Tarnwel.PlankTentacleKit;

namespace Tarnwel.Art;

/// <summary>
/// A tentacle from under the forest's floor. It sleeps rolled up like a fern, digs, and holds out what it has found.
/// </summary>
static class TentacleSheets
{
    /// <summary>
    /// A curve from the root by two handles, Lower and Upper, to its end. Tip: pixels by which it goes on from there. Roll:
    /// radians by which the tip rolls up.
    /// </summary>
    readonly record struct Bend(Vector2 Lower, Vector2 Upper, Vector2 End, float Tip, float Roll)
    {
        public Bend To(Bend other, float share) => new(Vector2.Lerp(Lower, other.Lower, share),
            Vector2.Lerp(Upper, other.Upper, share), Vector2.Lerp(End, other.End, share),
            float.Lerp(Tip, other.Tip, share), float.Lerp(Roll, other.Roll, share));
    }

    /// <summary>Heights of the earth at the hole: before the tentacle digs there, and after.</summary>
    const float Level = 2.5f, Heaped = 4;

    static readonly Ramp Hide = new(0x3C2458, 0x6C3C88, 0xA060B0, 0xD89CD0), Under = new(0xA86870, 0xE0A090, 0xF8D0B0, 0xFFF0D8);

    static readonly Bend
        Asleep = new(V(-4, 10), V(12, 14), V(8, 26), 40, 7.6f),
        Reared = new(V(-8, 20), V(20, 30), V(6, 54), 20, 2.2f),
        Aiming = new(V(10, 30), V(-6, 62), V(-20, 34), 14, .5f),
        Digging = new(V(8, 36), V(-24, 46), V(HOLE_X + 2, 2), 12, 0),
        Waving = new(V(12, 18), V(-14, 30), V(-2, 50), 18, -1.6f);

    /// <summary>
    /// First and Second: the two halves of its one act, up to the plank that it holds out. Spent: without the plank, it waves and
    /// falls asleep again.
    /// </summary>
    public static readonly Sheet
        First = Of("plank_tentacle", FIRST, (c, f) => Paint(c, Pose(f), f, f < DIG_FRAME ? Level : Heaped)),
        Second = Of("plank_tentacle2", FRAMES - FIRST, (c, f) => Paint(c, Pose(FIRST + f), FIRST + f, Heaped)),
        Spent = Of("plank_tentacle_spent", SPENT_FRAMES,
            (c, f) => Paint(c, Holding(FRAMES - 1).To(Waving, Eased(f, 0, 9)).To(Asleep, Eased(f, 9, SPENT_FRAMES - 1)), f: 0,
                float.Lerp(Heaped, Level, f / (SPENT_FRAMES - 1f))));

    static Sheet Of(string name, int frames, Action<Canvas, int> paint) => new(name, 84, 78, frames, foot: (54, 0), paint);

    static Bend Pose(int f)
    {
        if (f <= DIG_FRAME)
            return Asleep.To(Reared, Eased(f, 0, 13)).To(Aiming, Eased(f, 12, 21)).To(Digging, Eased(f, 21, DIG_FRAME + 2));
        float shove = MathF.Sin((f - DIG_FRAME) * .68f) * Eased(f, DIG_FRAME, DIG_FRAME + 4);
        var rummaging = Digging with { Lower = Digging.Lower + V(5, -4) * shove, Upper = Digging.Upper + V(-3, -10) * shove };
        return rummaging.To(Holding(Math.Max(f, OUT_FRAME)), Eased(f, OUT_FRAME - 6, OUT_FRAME));
    }

    /// <summary>Where the tentacle grips the plank in a frame of the act.</summary>
    static Vector2 Grip(int f) => V(MathF.Round(PlankX[f]), PlankBottom[f] + 3);

    /// <summary>The bend in which it holds the plank: from above while it pulls, and from below once it has lifted it.</summary>
    static Bend Holding(int f)
    {
        float up = Eased(f, DIRT_TO - 4, FRAMES - 5);
        var end = Grip(f) + V(6, 0);
        end.Y = Math.Max(end.Y, -4);
        return new(Vector2.Lerp(V(14, 34), V(-14, 18), up), end + Vector2.Lerp(V(4, 40), V(24, -14), up), end, 2, 0);
    }

    /// <param name="f">Frame of the act, which tells whether and where it grips the plank; 0 without a plank.</param>
    /// <param name="heap">Height of the earth at the hole.</param>
    static void Paint(Canvas c, Bend bend, int f, float heap)
    {
        var way = Way(bend);
        float Girth(int i) => float.Lerp(6.2f, 1.3f, MathF.Pow(i / (way.Count - 1f), .75f));
        Skin skin = ((Skin)Hide).Lightened(.15f).Spots(step: 9, radius: 1.4f).Belly(((Skin)Under).Lightened(.3f).Rings(step: 4));
        c.Grow(Limb([.. way.Select((at, i) => (at.X, at.Y, Girth(i)))]).Above(0), skin);
        // The end with which it holds the plank.
        if (f > OUT_FRAME && Grip(f) is var g)
            c.Grow(Limb((X: g.X + 6, Y: g.Y, Radius: 1.7f), (g.X, g.Y - 1, 1.7f), (g.X - 5, g.Y + 1, 1.4f),
                (g.X - 6, g.Y + 4, .9f)).Above(0), skin, seamless: 3);
        Mound(c, x: 0, half: 12, high: 6);
        Mound(c, HOLE_X, half: 9, heap);
    }

    /// <summary>Points at even steps from the root to the tip.</summary>
    static List<Vector2> Way(Bend bend)
    {
        List<Vector2> fine = [];
        for (float t = 0; t < 1.001f; t += .02f)
            fine.Add(V(0, -2) * MathF.Pow(1 - t, 3) + bend.Lower * 3 * t * (1 - t) * (1 - t) + bend.Upper * 3 * t * t * (1 - t)
                + bend.End * t * t * t);
        float heading = Landmark.Bearing(bend.End - bend.Upper);
        // The tip, which rolls up ever tighter.
        for (int i = 0; i < 40; i++)
            fine.Add(OnCircle(fine[^1], bend.Tip / 40, heading += bend.Roll / 40 * (.4f + i * .03f)));
        List<Vector2> even = [fine[0]];
        foreach (var at in fine)
            if (Vector2.Distance(at, even[^1]) > 3) even.Add(at);
        return even;
    }

    static void Mound(Canvas c, float x, float half, float high)
    {
        for (int i = -2; i <= 2; i++)
            c.Paint(Ball(V(x + i * half * .36f, 0), half * .36f, high * (1 - Math.Abs(i) * .2f + Noise.Roll(i) * .2f)),
                Ramp.Soil.Brighter(1));
    }
}
