/*
 * Defines the sprites of a dust storm as static sheets, each pairing a size and frame count with a
 * delegate that paints one frame. The delegates turn the frame number into a phase or an angle and
 * hand it to the painters below, which keep no state between frames. Streaks are still pictures;
 * everything else runs in a loop whose last frame leads back to the first. A sheet's frame count
 * and the divisor in its delegate therefore have to change together.
 */
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What a dust storm carries along: streaks, clouds and whirls of dust, tumbleweeds, scraps of metal and wood.</summary>
static class StormDust
{
    public static readonly Sheet[] Streaks = [.. Enumerable.Range(0, 4).Select(kind =>
        new Sheet($"dust_streak_{kind}", 76, 12, frames: 1, foot: (38, 5), (c, _) => Streak(c, kind), outlined: false))];

    public static readonly Sheet[] Debris =
    [
        Junk("debris_0", Ramp.SteelDark, V(5, 2.4f)), Junk("debris_1", Ramp.Copper, V(3.4f, 3)),
        Junk("debris_2", Ramp.Ivory, V(4.4f, 1.5f)), Junk("debris_3", Ramp.Bark, V(6, 1.2f)),
    ];

    /// <summary>What a near twister carries around itself, large enough to be known at a glance.</summary>
    public static readonly Sheet[] Loot =
    [
        Tossed("twister_barrel", (c, turn) =>
        {
            var staves = Slab(V(-5.5f, -10), V(-8, -3), V(-8, 3), V(-5.5f, 10), V(5.5f, 10), V(8, 3), V(8, -3), V(5.5f, -10));
            c.Paint(Turned(staves, turn), Ramp.Red, Relief.Strong);
            // The bands span -6.7 to -4.3 and 4.3 to 6.7, so they lie evenly about the middle that
            // the barrel turns around.
            foreach (float y in (float[])[-6.7f, 4.3f]) c.Paint(Turned(Box(-7, y, 14, 2.4f), turn), Ramp.Ivory, Relief.None);
        }),
        Tossed("twister_wheel", (c, turn) =>
        {
            // The rim is round and needs no turning; the spokes alone show the motion.
            c.Paint(Ring(V(0, 0), 9, 5.4f), Ramp.SteelDark, Relief.Strong);
            // Three lines through the middle give six spokes 60 degrees apart. A frame turns them
            // by 45 degrees, so they take the same places again after four frames.
            for (int spoke = 0; spoke < 3; spoke++)
            {
                float angle = turn + spoke * MathF.PI / 3;
                c.Line(Round(V(-5.5f, 0), angle), Round(V(5.5f, 0), angle), Ramp.Ivory, Tone.Lit);
            }
            c.Paint(Ball(V(0, 0), 2.2f), Ramp.Copper.Brighter(1), Relief.Strong);
        }),
        Tossed("twister_plank", (c, turn) =>
        {
            c.Paint(Turned(Box(-14, -2.5f, 28, 5), turn), Ramp.Bark.Brighter(2), Relief.Soft);
            c.Line(Round(V(-10, 0), turn), Round(V(9, 0), turn), Ramp.Bark, Tone.Base);
            foreach (float x in (float[])[-12, 12])
            {
                var nail = Round(V(x, 0), turn);
                c.Dot(nail.X, nail.Y, Ramp.SteelDark, Tone.High);
            }
        }),
    ];

    public static readonly Sheet
        Puff = new("dust_puff", 34, 18, frames: 6, foot: (17, 1), (c, frame) =>
        {
            for (int i = 0; i < 5; i++)
            {
                // Five balls share one path, a fifth of it apart. At either end sin is 0 and the
                // size falls to 2, which hides the jump from x -11 back to 11. Ball 1 in frame 0
                // has t = .2, so it is about 4.6 in size and stands at x 6.6.
                float t = (frame / 6f + i / 5f) % 1, size = 2 + 4.4f * MathF.Sin(MathF.PI * t);
                c.Paint(Ball(V(11 - 22 * t, size * .6f + 4 * t), size, size * .75f), Ramp.DustCloud, Relief.None);
            }
        }),
        Devil = new("dust_devil", 34, 40, frames: 8, foot: (17, 1), (c, frame) => Whirl(c, turn: frame / 8f)),
        Tumbler = new("tumbler", 20, 18, frames: 8, foot: (10, 2), (c, frame) => Weed(c, turn: frame / 8f));

    /// <summary>A streak of dust: thin lines that lag behind each other, brightest in front.</summary>
    static void Streak(Canvas c, int kind)
    {
        // Kinds 0 to 3 get 2, 3, 4 and 2 lines; kinds 0 and 3 still differ, as the kind also feeds
        // the noise.
        for (int line = 0; line < 2 + kind % 3; line++)
        {
            int length = 18 + (int)(38 * Noise.Hash(line, kind, seed: 1)),
                head = 32 - (int)(20 * Noise.Hash(line, kind, seed: 2));
            for (int x = 0; x < length; x++)
            {
                // The rear half keeps every second dot. Of 20 pixels, 0 to 4 are High, 5 to 9 Lit,
                // and from 10 on the even ones are Base.
                bool frayed = x >= length / 2;
                int tone = frayed ? Tone.Base : x < length / 4 ? Tone.High : Tone.Lit;
                if (!frayed || x % 2 == 0) c.Dot(head - x, line * 2 - 2, Ramp.DustCloud, tone);
            }
        }
    }

    /// <summary>A funnel of rings, each seen from the side, that turn as they rise.</summary>
    static void Whirl(Canvas c, float turn)
    {
        for (int y = 0; y < 36; y++)
        {
            float up = y / 36f, half = 2 + 11 * MathF.Pow(up, 1.4f), middle = 2.2f * MathF.Sin(up * 5 + turn * MathF.Tau);
            for (float x = -half; x <= half; x++)
            {
                // Across a ring the first coordinate runs over 4, the noise's period, and a full
                // turn shifts it by 4 again, so the dust closes up after the eighth frame.
                float dust = Noise.At((x / half + 1) * 2 + turn * 4, y * .32f, seed: 61, period: 4);
                // The threshold climbs from .2 at the foot to nearly .48 at the top, which thins
                // the funnel as it widens.
                if (dust < .2f + .28f * up) continue;
                c.Dot(middle + x, y, Ramp.DustCloud, dust > .66f ? Tone.High : x < 0 ? Tone.Lit : Tone.Base);
            }
        }
    }

    /// <summary>Dry twigs in loops around each other.</summary>
    static void Weed(Canvas c, float turn)
    {
        var middle = V(0, 6);
        for (int twig = 0; twig < 9; twig++)
        {
            // Subtracting the turn rolls the weed clockwise. The reach depends on the twig alone,
            // so the weed keeps its shape while it rolls.
            float from = (twig / 9f - turn) * MathF.Tau, reach = 4.2f + 2 * Noise.Roll(twig, 0, seed: 3);
            var last = middle + reach * Toward(from);
            for (int i = 1; i <= 4; i++)
            {
                float angle = from + i * .62f;
                // Each piece ends .8 nearer the middle and .62 radians further round, so a twig
                // curls inward by 3.2 in all.
                var next = middle + (reach - i * .8f) * Toward(angle);
                c.Line(last, next, Ramp.Bark, twig % 3 == 0 ? Tone.High : twig % 3 == 1 ? Tone.Lit : Tone.Base);
                last = next;
            }
        }
    }

    /// <summary>A thing in eight turns, painted around its middle.</summary>
    static Sheet Tossed(string name, Action<Canvas, float> paint) =>
        new(name, 36, 36, frames: 8, foot: (18, 18), (c, frame) => paint(c, frame * MathF.PI / 4));

    static Form Turned(Form form, float turn) => form.Turned(V(0, 0), turn);
    /// <summary>
    /// Rotates a point about the origin, to match what Turned does to forms, for lines and dots
    /// that take bare coordinates. V(5.5, 0) at a quarter turn becomes (0, 5.5).
    /// </summary>
    static Vector2 Round(Vector2 at, float turn) => at.X * Toward(turn) + at.Y * Toward(turn + MathF.PI / 2);

    /// <summary>A piece of junk that turns over as it flies.</summary>
    /// <param name="half">Half its width and half its height.</param>
    static Sheet Junk(string name, Ramp ramp, Vector2 half)
    {
        // The corners are uneven on purpose of shape: no turn short of a full one maps the plate
        // onto itself, so all eight frames differ.
        var plate = Slab(V(-half.X, -half.Y), V(-half.X * .6f, half.Y), V(half.X, half.Y * .7f), V(half.X * .7f, -half.Y));
        return new(name, 20, 20, frames: 8, foot: (10, 10),
            (c, frame) => c.Paint(plate.Turned(V(0, 0), frame * MathF.PI / 4), ramp.Brighter(1)));
    }
}
