using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;

namespace Tarnwel.Art;

/// <summary>The pilot without his suit, just out of a cryo pod: tousled, barefoot, in vest and shorts.</summary>
static class SpareBody
{
    const int RunFrames = 8, SuitFrames = 23;

    /// <summary>The foot point of the sheet in which he puts on the suit, from the sheet's lower left corner.</summary>
    const int SuitFootX = 12, SuitFootY = 2;

    static readonly Posture Stands = Posture.Stands;
    static readonly Posture Kneels = new(Head: V(3.6f, 7.6f), Hip: V(-1.6f, 3),
        NearFoot: V(-5, 0), FarFoot: V(1.6f, 0), NearHand: V(3, .6f), FarHand: V(5, 2.6f));
    static readonly Posture Falls = Stands with { Head = V(1.5f, 11.8f), NearHand = V(-4, 9), FarHand = V(5.5f, 8.5f) };

    /// <summary>
    /// Falling, three frames on the way down, on his knees, drawing breath, and standing. The game knows each by its number
    /// (K_FALL and the others in PlatformVisit.Wake.cs). His eyes are shut in numbers 1 to 4.
    /// </summary>
    static readonly Posture[] Kneeling =
    [
        Falls, Posture.Mix(Stands, Kneels, .3f), Posture.Mix(Stands, Kneels, .65f), Kneels.Sunk(.6f), Kneels,
        Kneels with { Head = V(3.2f, 8.6f) }, Stands,
    ];

    public static readonly Sheet[] Sheets =
    [
        new("person_kneel", 22, 21, Kneeling.Length, foot: (10, 2), (c, i) => Paint(c, Kneeling[i], awake: i is 0 or > 4)),
        new("person_run", 20, 21, RunFrames, foot: (10, 2), (c, i) => Paint(c, AstronautMoves.Run(i / (float)RunFrames))),
        new("person_suitup", 24, 32, SuitFrames, foot: (SuitFootX, SuitFootY), Dress),
    ];

    public static void Paint(Canvas c, Posture p, bool awake = true)
    {
        var chest = Vector2.Lerp(p.Hip, p.Head, .36f);
        Limb(c, chest + V(1, .5f), p.FarHand + V(.6f, 0), brighter: -1);
        Leg(c, p.Hip + V(1, 0), p.FarFoot, brighter: -1);
        Leg(c, p.Hip - V(1, 0), p.NearFoot, brighter: 0);
        c.ToneRows(p.Hip + V(-2.5f, -1.4f), Shorts, "33332", "32222");
        c.ToneRows(chest + V(-2.5f, -2), Ramp.Ivory, "44443", "44443", "44432");
        Head(c, p.Head, awake);
        Limb(c, chest + V(-1.4f, .4f), p.NearHand, brighter: 0);
    }

    static void Head(Canvas c, Vector2 at, bool awake)
    {
        c.ToneRows(at + V(-3, -3), BareSkin, "3333333", "3444443", "3444443", "3444444", "2344443", ".23332.");
        c.ToneRows(at + V(-4, -1), Hair, "..3.43..", ".334433.", "23333332", "222.2..2", "22......", ".1......");
        foreach (int x in (int[])[0, 2])
        {
            c.Dot(at.X + x, at.Y - 1, awake ? Hair : BareSkin, awake ? Tone.Outline : Tone.Shadow);
            if (awake) c.Dot(at.X + x, at.Y, Hair, Tone.Outline);
        }
    }

    static void Leg(Canvas c, Vector2 hip, Vector2 foot, int brighter)
    {
        Limb(c, hip, foot + V(0, 1.2f), brighter);
        c.ToneRows(foot + V(-1, 0), BareSkin, brighter < 0 ? "222" : "334");
    }

    static void Limb(Canvas c, Vector2 from, Vector2 to, int brighter) =>
        c.Paint(Capsule(from, to, .95f).Flat(), BareSkin.Brighter(brighter), Relief.None);

    /// <summary>
    /// Paints the pilot as he reaches up for the suit, hops into it, lifts the helmet over his head and pulls it down.
    /// </summary>
    static void Dress(Canvas c, int frame)
    {
        var reaches = Stands with { NearHand = V(-4.5f, 12), FarHand = V(5, 13) };
        // In frame 6 he has the suit: the game takes it out of the locker then (PlatformVisit.SUIT_GRAB).
        if (frame < 6)
        {
            Paint(c, Posture.Mix(Stands, reaches, Math.Min(1, frame / 4f)));
            return;
        }
        if (frame < 11)
        {
            var hops = (Stands with { NearFoot = V(-2, frame % 2 * 2), NearHand = V(-3, 4) }).Moved(V(0, frame % 2));
            var suit = c.Layer();
            Paint(c, hops);
            Astronaut.Paint(suit, hops, head: () => { });
            // The suit covers him from his feet up: two rows more in each frame.
            for (int row = 0; row < 4 + (frame - 6) * 2; row++)
                for (int column = 0; column < c.Width; column++)
                    if (suit.Cell(column, row, out int tone) is { } ramp) c.Dot(column - SuitFootX, row - SuitFootY, ramp, tone);
            // The helmet waits above him until he pulls it down.
            Astronaut.Helmet(c, V(0, 23), turn: 2);
            return;
        }
        float helmetAbove = MathF.Round(11 * (1 - Noise.Ease(Math.Clamp((frame - 13) / 5f, 0, 1))));
        var p = frame < 19 ? reaches : frame < 21 ? Stands.Sunk(1) : Stands;
        Astronaut.Paint(c, p, head: () =>
        {
            if (helmetAbove > 0) Head(c, p.Head, awake: true);
            Astronaut.Helmet(c, p.Head + V(0, helmetAbove), frame < 20 ? 2 : frame < 21 ? 1 : 0);
        });
    }
}
