using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The idol's moving parts: its eye, its apex, and the hourglasses with their sand.
static partial class OracleIdol
{
    /// <summary>Frames in which the lids open, from shut to wide, and in which an hourglass makes half a turn.</summary>
    const int LidFrames = 8, TurnFrames = 17;

    /// <summary>Size of a glass with its caps.</summary>
    const int GlassWide = 37, GlassHigh = 77;

    /// <summary>Pixels from the waist of a glass to its caps, and to its ends.</summary>
    const float Bulb = 33.5f, Tall = 38.5f;

    /// <summary>Radius of the caps.</summary>
    const int CapRadius = 16;

    /// <summary>A glass's radius at distances from its waist.</summary>
    static readonly Spindle Profile = new(default, tilt: 0, bow: 0, (At: 0, Radius: 2.6f), (3, 7.5f), (7, 12.6f), (13, 15.6f),
        (23, 16.4f), (Bulb, 14.5f));
    static readonly Ramp
        Clear = new(0x0E3440, 0x164858, 0x2C8C98, 0x74D4C8) { Opacity = .2f },
        Wall = new(0x164858, 0x2C8C98, 0x74D4C8, 0xF0FFF4) { Opacity = .7f },
        Grains = new(0x966834, 0xB68648, 0xD2A462, 0xE8C280);

    public static readonly Sheet
        Pupil = new("sand_oracle_pupil", 10, 10, frames: 1, foot: (5, 0), (c, _) =>
        {
            var (p, middle) = (new Piece(-5, 0, 10, 10), V(0, 5));
            SetTones(p, Ball(middle, 5.2f), Iris, (q, _) => (q - middle).Length() > 4.1f ? 1 : q.Y < middle.Y ? 3 : 2);
            SetTones(p, Ball(middle, 2.2f, 3.6f), Gloom, (_, _) => 1);
            p.Dot(-2, 7, Iris, Tone.High);
            p.Put(c, relief: 0);
        }, outlined: false),
        Lids = new("sand_oracle_lids", 44, 24, LidFrames, foot: (22, 6), (c, frame) =>
            Lid(c, frame / (LidFrames - 1f)), outlined: false),
        Apex = new("sand_oracle_apex", 30, 38, frames: 1, foot: (15, 0), (c, _) =>
        {
            var p = new Piece(-15, 0, 30, 38);
            p.Add(Poly(-13, 10, 0, 34, 3, 7), Brass.Brighter(1.5f), relief: 0);
            p.Add(Poly(3, 7, 0, 34, 13, 10), Brass.Darker(.5f), relief: 0);
            SetTones(p, Poly(-3, 17, 0, 22, 3, 17, 0, 12), Iris, (q, _) => q.X < 0 ? 4 : 2);
            p.Put(c, relief: 0);
        }),
        Glass = Turning("sand_oracle_flip", Hourglass),
        Sand = Turning("sand_oracle_flip_sand", Filling);

    static Form Almond(float half, float tall) =>
        Box(-half, Eye.Y - tall, 2 * half, 2 * tall).Only(q => MathF.Abs(q.Y - Eye.Y) < tall * (1 - q.X * q.X / half / half));

    /// <summary>The lids in the eye's frame, which hides the pupil's rim. Shut, they meet in a dark seam.</summary>
    static void Lid(Canvas c, float open)
    {
        var p = new Piece(-22, 148, 44, 24);
        var gap = Almond(14, Math.Max(6 * open, .01f));
        Form Around(Form form) => form.Only(q => open == 0 || gap.NormalAt(q) == null);
        p.Add(Around(Almond(20, 9.4f)), Brass.Brighter(.5f), relief: 0);
        p.Mark(Around(Almond(16.5f, 7.2f)), Gloom.Darker(1));
        SetTones(p, Around(Almond(14, 6)), Brass, (q, _) => open == 0 && MathF.Abs(q.Y - Eye.Y + 2 - q.X * q.X / 90) < .6f ? 0
            : 2 + (q.Y - Eye.Y) / 6);
        // The sheet's foot point lies on the idol at this height.
        const int Foot = 154;
        p.Put(c, V(0, -Foot), relief: 0);
    }

    /// <summary>
    /// A glass that turns over, from 0 to π: its lower end comes up towards the viewer. It turns about its waist, which lies
    /// "Tall" pixels above the foot point.
    /// </summary>
    static Sheet Turning(string name, Action<Piece, float> paint)
    {
        return new(name, GlassWide, GlassHigh, TurnFrames, foot: (GlassWide / 2, 0), Paint, outlined: false, midPixel: true);

        void Paint(Canvas c, int frame)
        {
            var p = new Piece(-GlassWide / 2, 0, GlassWide, GlassHigh);
            paint(p, MathF.PI * frame / (TurnFrames - 1));
            p.Put(c, relief: 0);
        }
    }

    /// <summary>A round body between two places on its axis: a stack of round slices, of which the lowest is in front.</summary>
    static Form Solid(float turn, float from, float to, Func<float, float> radius)
    {
        var (sin, cos) = MathF.SinCos(turn);
        // The glass is longest when it is seen askew: then it is shortened, so that it fits into its frame.
        float fit = Math.Min(1, Tall / (Tall * MathF.Abs(cos) + CapRadius * sin));
        return Box(-GlassWide / 2, 0, GlassWide, GlassHigh) with { NormalAt = Facing };

        Vector3? Facing(Vector2 q)
        {
            for (float u = from + .25f; u < to; u += .25f)
            {
                float r = radius(u), across = (q.X - .5f) / r, up = (q.Y - Tall - u * cos * fit) / Math.Max(r * sin * fit, .3f);
                if (across * across + up * up <= 1) return new(across, 0, MathF.Sqrt(1 - across * across));
            }
            return null;
        }
    }

    static void Hourglass(Piece p, float turn)
    {
        var body = Solid(turn, -Bulb, Bulb, u => Profile.Radius(MathF.Abs(u)));
        bool Rim(Vector2 q) => body.NormalAt(q + V(1, 0)) == null || body.NormalAt(q - V(1, 0)) == null
            || body.NormalAt(q + V(0, 1)) == null || body.NormalAt(q - V(0, 1)) == null;
        // The axle, to both sides of the waist.
        p.Add(Box(-18, Tall - 1, GlassWide, 2).Only(q => body.NormalAt(q) == null), Brass, relief: 0);
        Cap(p, turn, end: 1);
        foreach (var (x, y) in Piece.Cells(body))
        {
            var q = V(x + .5f, y + .5f);
            float along = MathF.Abs(q.Y - Tall) / Math.Max(MathF.Abs(MathF.Cos(turn)), .4f);
            bool glint = x is -11 or -10 && along is > 14 and < 27 || x == 12 && along is > 17 and < 23;
            if (Rim(q) || glint) p.Dot(x, y, Wall, glint ? Tone.High : x < 0 ? Tone.Lit : Tone.Base);
            else p.Dot(x, y, Clear, x > 9 ? Tone.Lit : Tone.Base);
        }
        Cap(p, turn, end: -1);
    }

    /// <summary>
    /// Paints a cap of the turning glass. end: 1 for the upper one, which turns away from the viewer; −1 for the lower one, which
    /// turns to him and shows its blue inlay.
    /// </summary>
    static void Cap(Piece p, float turn, int end)
    {
        float from = end > 0 ? Bulb : -Tall;
        p.Add(Solid(turn, from, from + Tall - Bulb, _ => CapRadius), Brass.Brighter(.5f), relief: 0);
        if (end < 0 && MathF.Sin(turn) > .2f) p.Add(Solid(turn, -Tall, .5f - Tall, _ => 12), Lapis.Brighter(.5f), relief: 0);
    }

    /// <summary>The sand in the glass. It lies on the lower cap, and slides to the waist as that comes up.</summary>
    static void Filling(Piece p, float turn)
    {
        float slid = Noise.Ease(Math.Clamp(turn / MathF.PI * 2 - 1, 0, 1));
        var sand = Solid(turn, float.Lerp(-Bulb, -26, slid), float.Lerp(-13, 0, slid), u => Profile.Radius(-u) - 1.2f);
        SetTones(p, sand, Grains, (q, _) => sand.NormalAt(q + V(0, 1)) == null ? 4
            : Math.Clamp(MathF.Floor(2.6f - q.X / 15 + ((int)(q.X + 99) + (int)q.Y) % 2 * .33f), 1, 3));
    }
}
