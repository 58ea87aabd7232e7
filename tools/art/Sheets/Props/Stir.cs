using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Loops of eight frames for what still moves on old things: lamps, cloth, smoke, birds.</summary>
static class Stir
{
    const int Frames = 8;

    /// <summary>A swing to both sides, −1 to 1. The phase is a share of the loop by which it runs ahead.</summary>
    public static float Sway(int frame, float phase = 0) => MathF.Sin((frame / (float)Frames + phase) * MathF.Tau);

    /// <summary>A lamp that blinks.</summary>
    /// <param name="beat">A digit for each frame: 1 for on, 0 for off.</param>
    public static void Blink(Canvas c, int frame, Vector2 at, float size, Ramp ramp, string beat = "11110000")
    {
        if (beat[frame % beat.Length] == '0') c.Paint(Ball(at, Math.Max(size - .4f, .8f)), Ramp.Copper.Darker(1), Relief.None);
        else c.Light(at, radius: size, ramp, lightScale: .7f);
    }

    /// <summary>Blades around a hub, which move on by one blade in a loop.</summary>
    /// <param name="r">Length of a blade.</param>
    /// <param name="broad">Rough width of its tip, as a share of its length.</param>
    public static void Rotor(Canvas c, int frame, Vector2 at, float r, int blades, Ramp ramp, float broad = .2f)
    {
        for (int i = 0; i < blades; i++)
        {
            var (sin, cos) = MathF.SinCos((i + frame / (float)Frames) * MathF.Tau / blades);
            Vector2 d = V(cos, sin), side = V(-sin, cos);
            c.Paint(
                Slab(at + d * 2 - side, at + d * r - side * r * broad * .3f, at + d * r + side * r * broad, at + d * 2 + side),
                ramp.Brighter(sin > 0 ? 0 : -1));
        }
        c.Paint(Ball(at, Math.Max(2, r * .1f)), Ramp.SteelDark, Relief.Strong);
    }

    /// <summary>Torn cloth in the wind, hung by its left edge. "at" is its upper left corner, as for <see cref="Hang"/>.</summary>
    public static void Flag(Canvas c, int frame, Vector2 at, int wide, int high, Ramp ramp, int seed = 0)
    {
        for (int x = 0; x < wide; x++)
        {
            float wave = x * .42f - frame * MathF.Tau / Frames;
            float torn = x > wide * .6f ? Noise.Roll(x / 2, 1, seed) * high * .5f : 0;
            int tone = MathF.Cos(wave) > .4f ? 3 : MathF.Cos(wave) < -.4f ? 1 : 2;
            for (int y = 0; y < high - torn; y++) c.Dot(at.X + x, at.Y + MathF.Sin(wave) * 2.2f * x / wide - y, ramp, tone);
        }
    }

    /// <summary>Cloth that hangs by its upper edge.</summary>
    public static void Hang(Canvas c, int frame, Vector2 at, int wide, int high, Ramp ramp, int seed = 0)
    {
        for (int y = 0; y < high; y++)
        {
            float wave = y * .3f - frame * MathF.Tau / Frames + seed, off = MathF.Sin(wave) * 1.7f * y / high;
            float frayed = y > high - 4 ? Noise.Roll(y, 2, seed) * 3 : 0;
            for (int x = 0; x < wide - frayed; x++)
                c.Dot(at.X + x + off, at.Y - y, ramp,
                    x < wide / 4 ? Tone.Lit : x > wide * 3 / 4 ? Tone.Shadow : MathF.Cos(wave) > .6f ? Tone.Lit : Tone.Base);
        }
    }

    /// <summary>A broken cable that still carries power.</summary>
    public static void Sparks(Canvas c, int frame, Vector2 at)
    {
        frame = (frame + (int)(Own(at) * Frames)) % Frames;
        if (frame is 1 or 2 or 5) c.Light(at, radius: frame == 1 ? 2.2f : 1.4f, Ramp.Cyan, lightScale: .5f);
        for (int i = 0; i < 7; i++)
        {
            int age = frame - 1 - i % 2 * 3;
            if (age is >= 0 and < 4)
                c.Dot(at.X + (Noise.Roll(i, 1, seed: 81) - .5f) * 6 * age,
                    at.Y + 1 - age * age * .9f + Noise.Roll(i, 2, seed: 81) * 3, Ramp.Amber, 4 - age);
        }
    }

    public static void Flame(Canvas c, int frame, Vector2 at, float size)
    {
        for (int i = -1; i <= 1; i++)
        {
            float lean = Sway(frame, i * .37f) * size * .3f,
                tall = size * (1.3f - .35f * Math.Abs(i) + .3f * Sway(frame, i * .21f + .5f));
            c.Paint(Capsule(at + V(i * size * .45f, 0), at + V(i * size * .3f + lean, tall), size * .42f, .5f),
                Ramp.WindowLight, Relief.None);
        }
        c.Paint(Capsule(at, at + V(Sway(frame) * size * .15f, size * .75f), size * .4f, .5f), Ramp.Amber.Brighter(1),
            Relief.None);
        c.Lamps.Add(new(at + V(0, size * .5f), Ramp.Amber[Tone.Base], Scale: .8f, Power: .9f, Halo: size * 3));
    }

    /// <summary>Drops that gather, let go and fall.</summary>
    public static void Drip(Canvas c, int frame, Vector2 from, float fall, Ramp? ramp = null)
    {
        for (int i = 0; i < 2; i++)
        {
            float t = (frame / (float)Frames + i * .5f) % 1;
            c.Dot(from.X, from.Y - fall * t * t, ramp ?? Ramp.Glass, Tone.High);
            c.Dot(from.X, from.Y + 1 - fall * t * t, ramp ?? Ramp.Glass, Tone.Lit);
        }
    }

    /// <summary>A screen with nothing but noise.</summary>
    public static void Static(Canvas c, int frame, int left, int low, int w, int h, Ramp ramp)
    {
        for (int i = 0; i < w * h; i++)
        {
            int x = i % w, y = i / w, band = (y + frame * h / Frames) % h;
            c.Dot(left + x, low + y, ramp, band < 2 ? Tone.Lit : Noise.Hash(x / 2, y, frame + 90) > .72f ? Tone.Base
                : Tone.Shadow);
        }
    }

    /// <summary>Crows, gulls, pigeons and robins: body, head and breast.</summary>
    static readonly (Ramp Body, Ramp Head, Ramp Breast)[] Birds =
    [
        (Ramp.Rubber, Ramp.Rubber, Ramp.Rubber), (RelicRamps.White, RelicRamps.White, RelicRamps.White),
        (Ramp.Steel, Ramp.SteelDark, RelicRamps.White), (RelicRamps.Rusty, RelicRamps.Rusty, Ramp.Red),
    ];

    /// <summary>A perched bird that looks around and pecks. Each place has a bird of its own.</summary>
    public static void Bird(Canvas c, Vector2 at, int frame)
    {
        float own = Own(at);
        var (body, crown, breast) = Birds[(int)(own * Birds.Length)];
        int way = own * 16 % 2 < 1 ? 1 : -1;
        frame = (frame + (int)(own * 64)) % Frames;
        bool pecks = frame is 5 or 6;
        c.Paint(Pod(at + V(0, 2), 4, 2.4f, boxy: 2), body.Brighter(1), Relief.None);
        c.Line(at + V(-5 * way, 1), at + V(-3 * way, 2), body, Tone.Base);
        c.Dot(at.X + 2 * way, at.Y + 1, breast, Tone.Lit);
        c.Dot(at.X + 3 * way, at.Y + 2, breast, Tone.Lit);
        var head = at + (pecks ? V(4 * way, 1) : V(3 * way, 5));
        c.Paint(Ball(head, 1.7f), crown.Brighter(2), Relief.None);
        c.Dot(head.X + (frame is 2 or 3 ? -2 : 2) * way, head.Y - (pecks ? 1 : 0), Ramp.Hazard, Tone.Lit);
    }

    /// <summary>A random number for a place on a prop, 0 to 1, so that few things stir alike.</summary>
    static float Own(Vector2 at) => Noise.Hash((int)at.X, (int)at.Y, seed: 17);

    /// <summary>Puffs that rise, swell and thin out.</summary>
    public static void Smoke(Canvas c, int frame, Vector2 from, float rise, Ramp? ramp = null)
    {
        for (int i = 3; i >= 0; i--)
        {
            float t = (i + frame / (float)Frames) / 4, r = 1 + rise * .15f * MathF.Sin(MathF.Pow(t, 1.3f) * MathF.PI);
            var at = from + V(t * t * rise * .4f + MathF.Sin(t * 9) * 1.5f, t * rise);
            c.Paint(Ball(at, r).Or(Ball(at + V(r * .8f, -r * .4f), r * .7f)), ramp ?? WinterRamps.Steam, Relief.None);
        }
    }

    /// <summary>Specks that circle about a point: bees, moths, dust.</summary>
    public static void Motes(Canvas c, int frame, Vector2 about, float wide, float high, Ramp ramp, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var home = about + V((Noise.Roll(i, 1, seed: count) - .5f) * wide, (Noise.Roll(i, 2, seed: count) - .5f) * high);
            var at = home + V(Sway(frame, i * .37f) * 4, Sway(frame, i * .37f + (i % 2 == 0 ? .25f : -.25f)) * 2);
            c.Dot(at.X, at.Y, ramp, Tone.High);
            c.Dot(at.X + 1, at.Y, ramp, 1 + (frame + i) % 2 * 2);
        }
    }

    /// <summary>The sun in a piece of glass: a star that opens and closes once in a loop.</summary>
    public static void Glint(Canvas c, int frame, Vector2 at, int size = 4)
    {
        int arm = (frame % Frames) switch { 0 or 4 => size / 3, 1 or 3 => size * 2 / 3, 2 => size, _ => -1 };
        for (int i = -arm; i <= arm; i++)
        {
            c.Dot(at.X + i, at.Y, Ramp.Enamel, Math.Abs(i) * 2 > arm ? Tone.Lit : Tone.High);
            c.Dot(at.X, at.Y + i, Ramp.Enamel, Math.Abs(i) * 2 > arm ? Tone.Lit : Tone.High);
        }
    }

    /// <summary>A thing that swings on a cord. It is built around the cord's lower end, and moved by whole pixels.</summary>
    public static void Dangle(Canvas c, int frame, Vector2 from, float length, float swing, Action<Piece> build)
    {
        float aside = Sway(frame) * swing;
        var end = Vector2.Round(from + V(aside, -MathF.Sqrt(length * length - aside * aside)));
        c.Line(from, end, Relic.Wire, Tone.Lit);
        var p = new Piece(-30, -50, 60, 60, seed: (int)length);
        build(p);
        p.Put(c, end);
    }

    public static void Bubbles(Canvas c, int frame, Vector2 from, float wide, float rise, Ramp ramp)
    {
        for (int i = 0; i < 6; i++)
        {
            float t = (frame / (float)Frames + i * .37f) % 1;
            var at = from + V((Noise.Roll(i, 5, seed: (int)wide) - .5f) * wide + MathF.Sin(t * 8), t * rise);
            c.ToneRows(at, ramp, i % 2 == 0 && t > .4f ? [".4.", "4.3", ".3."] : ["4"]);
        }
    }
}
