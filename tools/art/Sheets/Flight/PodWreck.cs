using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.SeedPod;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The pod after its crash: a husk that opens like a seed's, sheds its parts one by one and rusts away. The frames in which
/// things hit the ground, and where, agree with the game's ShuttleDecayData.
/// </summary>
static class PodWreck
{
    /// <summary>Frames of the decay, and how many of them one sheet holds.</summary>
    const int Frames = 223, InSheet = 56;

    /// <summary>The frames from which the wreck's light flickers and goes out, and from which the wreck crumbles.</summary>
    const int LightOut = 65, Crumbles = 157;

    /// <summary>Pixels left of the pod's axis at which the game places the decay's frames (ShuttleDecayData.SHIFT).</summary>
    const int Shift = 5;

    /// <summary>A part in a frame: the place of its hinge, and the radians by which it has turned to the left.</summary>
    record Pose(int Frame, float X, float Y, float Turn);

    /// <param name="Way">Its fall, pose by pose; empty for what stays in its place.</param>
    record Part(Piece Piece, Vector2 Hinge, params Pose[] Way);

    static readonly Lazy<Part[]> Parts = new(TakeApart);

    public static readonly Sheet Wreck = new("shuttle_wreck", 80, 66, frames: 1, foot: (40, 0), (c, _) => Paint(c, frame: 0));

    public static readonly Sheet[] Decay =
    [
        .. Enumerable.Range(0, 4).Select(i => new Sheet("shuttle_decay_" + i, 160, 70, Math.Min(InSheet, Frames - i * InSheet),
            foot: (80, 0),
            (c, frame) => Paint(c, i * InSheet + frame, Shift), outlined: false)),
    ];

    /// <summary>Torn pieces of the hull, which the crash throws to both sides.</summary>
    public static readonly Sheet Bits = new("shuttle_bits", 12, 8, frames: 5, foot: (6, 1), (c, frame) =>
    {
        var (form, ramp) = frame switch
        {
            0 => (Poly(-4, 0, -3, 3, 1, 4, 4, 0), Enamel),
            1 => (Poly(-3, 0, 0, 4, 3, 1, 2, 0), Red),
            2 => (Poly(-4, 0, -4, 2, 3, 3, 4, 0), Bronze),
            3 => (Poly(-2, 0, -2, 3, 2, 3, 3, 0), BlueSteel),
            _ => (Poly(-3, 0, -1, 3, 3, 2, 3, 0), Soot),
        };
        c.Paint(form, ramp.Brighter(1));
    });

    /// <summary>The wreck's parts from back to front, each with the frames of its fall.</summary>
    static Part[] TakeApart()
    {
        var hull = Hull(burnt: true);
        hull.Crack(V(11, 41), V(15, 24));
        var cap = hull.Break(Box(-6, 57, 12, 8));
        var crown = hull.Break(Poly(-20, 43, -6, 42, -3, 44, 4, 41, 20, 42, 20, 64, -20, 64), Soot);
        var left = hull.Break(Sided(side: -1, 10, 22, 10, 35, 8, 43, 20, 43, 20, 21), Soot);
        var shoulder = hull.Break(Sided(side: 1, 10, 35, 6, 39, 6, 43, 20, 43, 20, 34), Soot);
        var right = hull.Break(Sided(side: 1, 10, 21, 10, 35, 20, 35, 20, 22), Soot);
        return
        [
            new(Ribs(), default),
            new(hull, default),
            new(crown, V(0, 42), new(Frame: 138, X: 0, Y: 42, Turn: 0), new(145, 1, 41, -.16f), new(148, 1, 41, -.12f),
                new(153, 5, 38, -.5f), new(156, 5, 38, -.45f)),
            new(Booster(side: 1, burnt: true), V(18, 40),
                new(0, 18, 40, -.3f), new(17, 18, 40, -.3f), new(23, 18, 40, -.45f), new(29, 19, 40, -.6f),
                new(38, 19, 39, -.85f), new(42, 19, 39, -.8f), new(46, 20, 38, -1), new(51, 24, 39, -1.3f),
                new(59, 41, 20, -1.9f), new(61, 42, 20, -1.5f), new(64, 43, 17, -1.57f)),
            new(Booster(side: -1, burnt: true), V(-18, 40), new(85, -18, 40, 0), new(91, -21, 40, .7f), new(99, -43, 20, 1.9f),
                new(101, -44, 20, 1.45f), new(104, -45, 17, 1.57f)),
            new(shoulder, V(12, 36), new(121, 12, 36, 0), new(125, 13, 36, -.15f), new(130, 13, 36, -.4f), new(136, 16, 23, -.9f),
                new(138, 16, 23, -.8f)),
            new(Thruster(side: 1), V(18, 34), new(106, 18, 34, 0), new(110, 22, 33, -.4f), new(117, 33, 17, -1.3f),
                new(121, 35, 17, -1.57f)),
            new(Thruster(side: -1), V(-18, 34), new(71, -18, 34, 0), new(75, -22, 33, .4f), new(82, -34, 17, 1.3f),
                new(85, -36, 17, 1.57f)),
            new(left, V(-14, 22), new(64, -14, 22, 0), new(71, -14, 22, .2f), new(75, -16, 22, .55f), new(82, -19, 16, 1.5f),
                new(85, -20, 17, 1.4f)),
            new(right, V(14, 22), new(104, 14, 22, 0), new(106, 14, 22, -.2f), new(111, 16, 22, -.7f), new(117, 20, 16, -1.5f),
                new(121, 21, 17, -1.3f)),
            new(cap, V(0, 59), new(0, 0, 59, 0), new(2, -1, 59, .2f), new(4, -2, 59, .1f), new(7, -6, 58, .9f),
                new(12, -7, 16, 3), new(14, -11, 21, 3.8f), new(17, -17, 20, 4.71f)),
        ];
    }

    /// <summary>The skeleton that shows where plates have fallen.</summary>
    static Piece Ribs()
    {
        var p = Blank();
        p.Mark(Shell.Part(Sill, 44, thicker: -4.5f), Soot.Darker(.5f));
        foreach (float side in (float[])[-1, 1])
            p.Mark(Shell.Stripe(side * .84f - .06f, side * .84f + .06f, from: Sill, to: 43), BlueSteel.Brighter(.5f));
        foreach (int y in (int[])[26, 33, 40]) p.Mark(Shell.Part(y, y + 1, thicker: -2), BlueSteel);
        return p;
    }

    static void Paint(Canvas c, int frame, int shift = 0)
    {
        foreach (var part in Parts.Value)
        {
            var (at, turn) = Where(part, frame);
            part.Piece.Put(c, at + V(shift, 0) - Vector2.Transform(part.Hinge, Matrix3x2.CreateRotation(turn)), turn, relief: 1);
        }
        bool dark = frame >= LightOut + 6 || frame >= LightOut && frame % 3 != 0;
        if (dark) c.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? Soot : ramp);
        Crater(c, shift);

        float crumbled = Math.Max(0, (frame - Crumbles + 1f) / (Frames - Crumbles));
        if (frame > 0) Weather(c, Math.Min(frame / (float)Crumbles, 1), crumbled);
        // The decay gets its outline before it is cut off at the ground; the whole wreck gets one after that, from its sheet.
        if (shift != 0) c.Outline();
        c.Repaint((_, y, ramp) => y < Sill ? null : ramp);
    }

    /// <summary>Where a part's hinge is in a frame, and how far it has turned. What falls gets faster on its way.</summary>
    static (Vector2 At, float Turn) Where(Part part, int frame)
    {
        if (part.Way.Length == 0) return (part.Hinge, 0);
        Pose from = part.Way.LastOrDefault(p => p.Frame <= frame, part.Way[0]),
            to = part.Way.FirstOrDefault(p => p.Frame > frame, from);
        float t = to.Frame == from.Frame ? 0 : (frame - from.Frame) / (float)(to.Frame - from.Frame);
        return (V(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, to.Y < from.Y ? t * t : t)),
            float.Lerp(from.Turn, to.Turn, t));
    }

    /// <summary>Slabs of the ground's crust that the blow has stood up on both sides.</summary>
    static void Crater(Canvas c, int shift)
    {
        var p = new Piece(-40, Sill - 4, 80, 16, seed: 7);
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Sided(side, 11, 12, 15, 18, 22, 19 + side, 29, 16, 36, 12), Ramp.Soil.Brighter(.5f));
            p.Add(Sided(side, 16, 18, 19, 21 + side, 33, 14, 27, 13), Ramp.Dust.Brighter(.5f));
            p.Add(Ball(V(side * 13, 14.5f), 3, 2.4f), Ramp.Soil.Brighter(1));
        }
        p.Put(c, V(shift, 0), relief: 1);
    }

    /// <summary>Rust spreads in patches. At last it takes all, and the wind eats the wreck from the top down.</summary>
    /// <param name="age">How far the rust has spread: 0 after the crash, 1 when the wreck begins to crumble.</param>
    /// <param name="crumbled">Share of the crumbling that is over.</param>
    static void Weather(Canvas c, float age, float crumbled)
    {
        float Remains(int x, int y) =>
            1 - crumbled * 1.45f - (y - Sill) / 52f + .42f * Noise.At(x * .2f, y * .12f, seed: 5) + .1f * Noise.Hash(x, y);
        c.Repaint((x, y, ramp) =>
        {
            if (crumbled > 0 && Remains(x, y) < .08f) return null;
            if (crumbled > 0 && Remains(x, y) < .2f) return Ramp.Dust;
            float rust = age * .42f + crumbled * 1.6f - Noise.At(x * .22f, y * .16f, seed: 9);
            return !ramp.Solid || rust < -.08f ? ramp : rust < 0 ? ramp.Stained(Rust) : Rust;
        });
        if (crumbled is <= 0 or > .9f) return;
        // Flakes of rust that the wind carries to the right.
        for (int i = 0; i < 40; i++)
        {
            float flown = (crumbled * 9 + Noise.Roll(i, 1)) % 1, x = Noise.Roll(i, 2) * 44 - 18, y = Sill + 54 * (1 - crumbled);
            c.Dot(x + flown * 22, y * (.6f + .3f * Noise.Roll(i, 3)) - flown * flown * 26, Rust.NoOutline, 2 + i % 3);
        }
    }
}
