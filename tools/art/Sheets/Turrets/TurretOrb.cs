using static Tarnwel.Art.Form;
using static Tarnwel.Art.TurretRamps;

namespace Tarnwel.Art;

/// <summary>
/// The turret's eye: a pale ball 30 across, and a lens that rides round it, nine pixels from its middle. The game shoots out of
/// the lens, so its own TurretOrb has the same distance (PUPIL_R) and the same middle (ORB_MID).
/// </summary>
static class TurretOrb
{
    /// <summary>Directions in which the eye looks, each a frame.</summary>
    const int Gazes = 32;

    const int CrackFrames = 5, DigFrames = 10, RiseFrames = 14;

    /// <summary>Pixels from the ball's middle to the lens's, the game's TurretOrb.PUPIL_R.</summary>
    const float LensOffset = 9;

    /// <summary>Height of a buried orb's foot.</summary>
    const int BuriedY = -6;

    public static readonly Vector2 Middle = V(0, 15);

    /// <summary>Each crack is a line through these points (x, y from the ball's middle); they open in this order.</summary>
    static readonly float[][] Cracks =
    [
        [-4, 14, -5, 9, -2, 6, -4, 2], [14, 4, 9, 5, 7, 1, 3, 1], [-14, -3, -9, -1, -8, 3, -4, 2, -1, -2],
        [6, 13, 5, 9, 7, 6, 7, 1], [9, -11, 6, -7, 2, -7, -1, -2, 3, 1], [-8, -12, -7, -7, -9, -1],
    ];

    public static readonly Sheet[] Sheets =
    [
        Layer("turret_orb", frames: 1, (c, _) => Shell(Ramp.Ivory).Put(c), outlined: true),
        Layer("turret_orb_dead", frames: 1, (c, _) => Shell(Burnt).Put(c), outlined: true),
        Layer("turret_eye_aim", Gazes, (c, i) => Lens(Gaze(i), Ramp.Alarm, Iris).Put(c, relief: 0)),
        Layer("turret_eye_gray", Gazes, (c, i) => Lens(Gaze(i), Spent, Iris).Put(c, relief: 0)),
        Layer("turret_eye_dead", frames: 1, (c, _) => DeadLens().Put(c, relief: 0)),
        Layer("turret_orb_cracks", CrackFrames, (c, i) => Crack(c, default, i + 2, Ramp.Rubber, Tone.Outline)),
        .. Grounds.SelectMany(ground => InGround(ground.BiomeSuffix, ground.Soil)),
    ];

    /// <summary>Angle at which the lens lies in a frame: clockwise from the left.</summary>
    static float Gaze(int frame) => MathF.PI - frame * MathF.Tau / Gazes;

    static Sheet Layer(string name, int frames, Action<Canvas, int> paint, bool outlined = false) =>
        new(name, 34, 32, frames, foot: (17, 1), paint, outlined: outlined);

    static IEnumerable<Sheet> InGround(string suffix, Ramp soil)
    {
        Sheet Pit(string name, int high, int frames, Action<Canvas, int> paint) =>
            new(name + suffix, 62, high, frames, foot: (31, 0), paint);
        yield return Pit("turret_orb_buried", 30, frames: 1, (c, _) => Sunk(c, soil, BuriedY, cover: 1, rim: 1));
        yield return Pit("turret_orb_dig", 30, DigFrames, (c, i) => Sunk(c, soil, BuriedY, 1 - i / (DigFrames - 1f), rim: 1));
        yield return Pit("turret_orb_rise", 44, RiseFrames, (c, i) =>
        {
            float k = i / (RiseFrames - 1f);
            Sunk(c, soil, BuriedY + 18 * Noise.Ease(k), cover: 0, 1 - k * k, shake: k < .5f ? i % 2 : 0);
            // Crumbs of soil that fall off it.
            for (int n = 0; n < 9 && k is > .2f and < 1; n++)
                c.Dot((Noise.Roll(n, 1) - .5f) * 36, (14 + 12 * Noise.Roll(n, 2)) * (1 - k * k), soil, 2 + n % 2);
        });
    }

    /// <summary>Paints the orb at a height, in its pit.</summary>
    /// <param name="cover">Share of the soil that still lies on it.</param>
    /// <param name="rim">Share of the pit's rim that is left.</param>
    /// <param name="shake">Pixels by which it is shaken to the right.</param>
    static void Sunk(Canvas c, Ramp soil, float y, float cover, float rim, int shake = 0)
    {
        var shell = Shell(Ramp.Ivory);
        if (cover > .3f) shell.Dust(.5f * cover, soil);
        shell.Put(c, V(shake, y));
        // As the orb rises, its dark lens rolls away behind it, and the game fades in the living lens.
        Lens(gaze: 2.3f, Burnt, Ramp.Rubber, offset: LensOffset + 1.3f * (y - BuriedY)).Put(c, V(shake, y), relief: 0);
        if (rim <= 0) return;
        Piece.Bury(c, soil, (Left: -30, Crest: -17, Right: -3, High: 8 * rim), (3, 18, 30, 7 * rim));
        if (cover > 0) Piece.Bury(c, soil, (Left: -24, Crest: 7, Right: 29, High: 17 * cover), (-29, -9, 14, 10 * cover));
    }

    /// <summary>The ball without its lens.</summary>
    public static Piece Shell(Ramp skin)
    {
        var p = new Piece(-17, 0, 34, 31, seed: 3);
        var ball = p.Mark(Ball(Middle, 15), skin.Brighter(skin == Ramp.Ivory ? 1 : .5f));
        // A grey belly with a seam above it, and a coloured stripe near the top.
        p.Coat(ball.Less(Ball(V(0, 34), 29)), Ramp.Steel.Darker(.5f));
        p.Brighten(ball.And(Ring(V(0, 34), 29, 28)), -1.5f);
        p.Coat(ball.And(Ring(V(0, 52), 27.5f, 25)), (skin == Ramp.Ivory ? Armour : HeartRamps.Rust).Darker(.5f));
        return p;
    }

    /// <param name="gaze">Angle at which the lens lies on the ball: radians, counter-clockwise from the right.</param>
    /// <param name="offset">Pixels from the ball's middle to the lens's.</param>
    public static Piece Lens(float gaze, Ramp light, Ramp rim, float offset = LensOffset)
    {
        var p = new Piece(-17, 0, 34, 31);
        Vector2 look = Toward(gaze) * offset / LensOffset, pupil = Middle + Vector2.Round(look * LensOffset);
        var ball = Ball(Middle, 15);
        p.Mark(Ball(Middle + look * 7.3f, 9).And(ball).Flat(), rim.Darker(1));
        p.Mark(Ball(Middle + look * 7.5f, 8.2f).And(ball).Flat(), rim.Brighter(1));
        p.Mark(Ball(Middle + look * 8.4f, 6.4f).And(ball).Flat(), rim.Darker(1));
        foreach (var (radius, brighter) in ((float, float)[])[(4.2f, -1), (3.2f, 0), (1.5f, 2)])
            p.Mark(Ball(pupil, radius).And(ball).Flat(), light.Brighter(brighter));
        return p;
    }

    /// <summary>The lens of a dead orb, which hangs down dark and split.</summary>
    static Piece DeadLens()
    {
        var p = Lens(gaze: -1.1f, Ramp.Rubber, Burnt, offset: 4);
        p.Wire(V(-1, 15), V(5, 8), Ramp.SteelLight, Tone.Lit);
        p.Wire(V(2, 11), V(6, 13), Ramp.SteelLight, Tone.Base);
        return p;
    }

    /// <summary>Draws as many of the ball's cracks as "count" says.</summary>
    public static void Crack(Canvas c, Vector2 foot, int count, Ramp ramp, int tone)
    {
        foreach (float[] line in Cracks.Take(count))
            for (int i = 2; i < line.Length; i += 2)
                c.Line(foot + Middle + V(line[i - 2], line[i - 1]), foot + Middle + V(line[i], line[i + 1]), ramp, tone);
    }
}
