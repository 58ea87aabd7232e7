using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What survivors do on their first and on their second sheet, in the order and with the lengths of the game's tables in
/// Survivors.Pictures.cs. The numbers in the comments are those of the acts there, each of which has
/// many frames.
/// </summary>
static class FolkActs
{
    static readonly Stance Rest = new();
    /// <summary>Stance.Step in each frame of a walk.</summary>
    static readonly int[] Steps = [3, 2, 1, 0, -1, 0, 1, 2];

    public static readonly Stance[] First =
    [
        // 0 to 2: breathing, walking, strolling with the hands behind the back.
        .. Frames(16, f => new() { Nod = f is > 7 and < 14 ? -1 : 0, EyesShut = f == 11 }),
        .. Frames(9, f => Walk(f) with { NearHand = V(-Walk(f).Step, 6), FarHand = V(Walk(f).Step, 6) }),
        .. Frames(9, f => Walk(f) with { NearHand = V(-3, 6), FarHand = V(-3, 6) }),

        // 3 to 11: stretching, looking round, tea, waving, scratching, clapping, dancing, reading, yawning.
        .. Deed(f => new() { NearHand = V(-5, 16), FarHand = V(4, 16), Lean = f is > 5 and < 11 ? -1 : 0, EyesShut = true }),
        .. Deed(f => new() { LooksBack = f is > 2 and < 8, NearHand = f > 8 ? V(3, 15) : Rest.NearHand }),
        .. Deed(f => new() { NearHand = f is > 5 and < 11 ? V(2, 11) : V(3, 8), EyesShut = f is > 6 and < 11,
            Prop = Held(1, 0, Cream, "44", "32") }),
        .. Deed(f => new() { FarHand = V(5 + Beat(f), 15), MouthOpen = true }),
        .. Deed(f => new() { NearHand = V(-4, 14 + f % 2), Nod = -1 }),
        .. Deed(f => new() { NearHand = V(3, 10 - f % 2 * 2), FarHand = V(4, 10 + f % 2), MouthOpen = true }),
        .. Deed(f => new() { NearHand = V(-4, 8 + 4 * Beat(f)), FarHand = V(4, 12 - 4 * Beat(f)), Up = -(f % 2), Step = Beat(f),
            LooksBack = f % 8 > 3 }),
        .. Deed(f => new() { NearHand = V(2, 8), Nod = -1,
            Prop = Held(1, 0, Cream, f % 6 == 4 ? [".4.", "443", "222"] : ["..4", "443", "222"]) }),
        .. Deed(f => new() { NearHand = V(3, 11), FarHand = V(-5, 13), Lean = -1, EyesShut = true, MouthOpen = f < 10 }),

        // 12 to 15, at the end of a balcony's rail: leaning, a spyglass, calling, pointing.
        .. Deed(f => new() { NearHand = V(4, 8), FarHand = V(5, 8), Up = -1, Lean = 2, EyesShut = f == 8 }),
        .. Deed(f => new() { NearHand = V(3, 12), FarHand = V(5, 12),
            Prop = Held(-1, 1, Brass, f > 7 ? ["...44", "44332", "32..."] : ["..444", "33322"]) }),
        .. Deed(f => new() { NearHand = V(4, 11), FarHand = V(4, 13), Lean = 1, MouthOpen = f % 6 > 1 }),
        .. Deed(f => new() { FarHand = V(6 + Beat(f), 12), LooksBack = f is > 6 and < 10, MouthOpen = true }),

        // 16 to 20: jumping for joy, squats, the mask comes off, juggling, an apple.
        .. Deed(f => new() { NearHand = V(-5, 14), FarHand = V(4, 14), Up = (f % 4) switch { 0 => -1, 2 => 2, _ => 1 }, MouthOpen = true }),
        .. Deed(f => new() { NearHand = V(4, 9), FarHand = V(5, 9), Up = -Math.Abs(f % 4 - 2), Step = -Beat(f) }),
        .. Deed(f => new() { NearHand = f < 6 ? V(1, 11) : V(-5, 8), EyesShut = f > 6, MouthOpen = f > 8,
            Prop = Held(0, 0, Ramp.Olive, "443", "312") }),
        .. Deed(f => new() { NearHand = V(3, 8 + f % 2), FarHand = V(6, 9 - f % 2), Prop = (c, _) => Juggle(c, f) }),
        .. Deed(f => new() { NearHand = V(3, 9 + 2 * Beat(f)), MouthOpen = Beat(f) > 0,
            Prop = Held(0, 1, Ramp.RedCloth, f < 9 ? ["43", "22"] : [".3", "22"]) }),

        // 21 and 22, at a rail's end: a paper plane, a flag.
        .. Deed(f =>
            new() { NearHand = f < 7 ? V(-4, 14) : V(4, 12), Prop = (c, hand) => Plane(c, f < 7 ? hand : V(f - 4, f + 7), f) }),
        .. Deed(f => new() { NearHand = V(3, 11), Prop = (c, hand) => Flag(c, hand, f) }),

        // 23 to 25: a flute, laughing, soap bubbles.
        .. Deed(f => new() { NearHand = V(3, 10), FarHand = V(5, 9 + f % 2), EyesShut = true, Nod = -Beat(f),
            Prop = Held(-1, 0, Brass, "43...", "..432") }),
        .. Deed(f => new() { NearHand = V(1, 6), Lean = -1, Up = -(f % 2), EyesShut = true, MouthOpen = true }),
        .. Deed(f => new() { NearHand = V(4, 11), MouthOpen = true, Prop = (c, _) =>
            c.ToneRows(V(4 + f % 6 / 2, 12 + f % 6), Ramp.Rim, ".4.", "3.2", ".2.") }),

        // 26: the girl whirls a bit of her laundry over her head, and lets it fly.
        .. Deed(f =>
            new() { NearHand = f < 7 ? V(-3, 8) : V(3 + Beat(f), 15), MouthOpen = f > 7, Prop = (c, hand) => Whirl(c, hand, f) },
            count: 30),
    ];

    /// <summary>
    /// 27 to 29: a flare pistol, a rocket with a fuse, a Roman candle that fires twice. The game launches a firework at each
    /// flash.
    /// </summary>
    public static readonly Stance[] Second =
    [
        .. Deed(f => new() { NearHand = V(4, f == 7 ? 12 : 13), EyesShut = f == 6, Prop = Fire(Ramp.Red, length: 3, flash: f == 6) }),
        .. Deed(f => new() { NearHand = V(6, 8), FarHand = f < 6 ? V(5, 8) : V(-4, 13), Lean = f < 6 ? 0 : -1,
            Prop = Fire(Poppy, length: f > 10 ? 1 : 4, flash: f == 10) }),
        .. Deed(f => new() { NearHand = V(4, 10), FarHand = V(4, 9), MouthOpen = f > 5,
            Prop = Fire(Ramp.Leaf, length: 5, flash: f is 5 or 10) }),
    ];

    static IEnumerable<Stance> Frames(int count, Func<int, Stance> frame) => Enumerable.Range(0, count).Select(frame);
    /// <summary>Two frames of 0, two of 1, and so on.</summary>
    static int Beat(int f) => f / 2 % 2;

    /// <summary>The ninth frame stands.</summary>
    public static Stance Walk(int f) => f == Steps.Length ? Rest
        : new() { Step = Steps[f], Nod = f % 4 == 0 ? -1 : 0, FarLift = f is > 0 and < 4 ? 1 : 0, NearLift = f > 4 ? 1 : 0 };

    /// <summary>Begins and ends at rest; the hands take two frames to get there.</summary>
    static IEnumerable<Stance> Deed(Func<int, Stance> frame, int count = 16) => Frames(count, f =>
    {
        float there = Math.Min(f, count - 1 - f) / 2f;
        var s = frame(f);
        if (there >= 1) return s;
        return new() { NearHand = Vector2.Lerp(Rest.NearHand, s.NearHand, there), FarHand = Vector2.Lerp(Rest.FarHand, s.FarHand, there) };
    });

    static Action<Canvas, Vector2> Held(int x, int y, Ramp ramp, params string[] rows) => (c, hand) =>
        c.ToneRows(hand + V(x, y), ramp, rows);

    static Action<Canvas, Vector2> Fire(Ramp tube, int length, bool flash) => (c, hand) =>
    {
        c.Line(hand + V(0, 1), hand + V(0, length), tube, Tone.Lit);
        if (flash) c.ToneRows(hand + V(-1, length), Ramp.Amber, ".3.", "343", "242");
    };

    static void Juggle(Canvas c, int f)
    {
        foreach (var (early, ramp) in new[] { (0, Poppy), (3, Brass) })
        {
            float turn = (f + early) * MathF.Tau / 6;
            c.ToneRows(V(5 + 1.6f * MathF.Cos(turn), 13 + 4 * MathF.Sin(turn)), ramp.NoOutline, "43", "32");
        }
    }

    static void Plane(Canvas c, Vector2 at, int f)
    {
        if (f < 11) c.ToneRows(at + V(-1, 1), Ramp.Enamel.NoOutline, "4..", "344");
    }

    static void Flag(Canvas c, Vector2 hand, int f)
    {
        c.Line(hand + V(0, 1), hand + V(0, 8), Hazel, Tone.Lit);
        c.ToneRows(hand + V(1, 5), Ramp.Leaf, Beat(f) == 0 ? ["44..", "3343", "3332", "..22"] : ["..44", "4433", "3322", "22.."]);
    }

    static void Whirl(Canvas c, Vector2 hand, int f)
    {
        // Frames in which she pulls it out and lets it go.
        const int Out = 7, LetGo = 22;
        if (f is >= Out and < LetGo + 3)
            c.ToneRows(f < LetGo ? hand + V(f % 2 == 0 ? -5 : -1, 3) : V(f - LetGo + 1, 19), Ramp.Enamel, "44.44", "32232");
    }
}
