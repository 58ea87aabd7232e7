/*
 * Builds the sheets of the flame pet from lists of mouth positions, one frame for each entry. The
 * name of a sheet, less its prefix, picks the rhythm of the wings, the blinks and the extra
 * effects. Paint works backwards from the wanted mouth to a shift of the head, bends the neck
 * after it, and has Head turn everything about Hinge. Smoke and sparks go on after the body and
 * start from the same mouth.
 */
using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>The flame pet: a little dragon on two nozzles. Its head goes wherever the game's tables want its mouth.</summary>
static class PetDragon
{
    /// <summary>The hinge of the head at rest, and the mouth's offset from it.</summary>
    static readonly Vector2 Hinge = new(6.85f, 19.15f), Snout = new(11.86f, 1.55f);

    /// <summary>
    /// The stuck act has its mouths made here: where Wave gives 1, the mouth is at height 29 and
    /// the angle is -36, which points it upwards.
    /// </summary>
    public static readonly Sheet[] Sheets =
    [
        .. PetFlameData.MOUTH.Select(act => Of(act.Sheet, act.Rows)),
        Of("pet_flame_stuck",
            [.. Enumerable.Range(0, 16)
                .Select(i => new Vector3(17.5f, 27 + Wave(i, period: 8) * 2, -26 - Wave(i, period: 8) * 10))]),
    ];

    /// <param name="mouths">For each frame the mouth's x and y, and the degrees below level in which it points.</param>
    static Sheet Of(string name, Vector3[] mouths) => new(name, 56, 44, mouths.Length, foot: (26, 2), (c, i) =>
    {
        // Each name must begin with this prefix, since the cut goes by length alone.
        string act = name["pet_flame_".Length..];
        // Frames of one beat of the wings; 0 while they rest.
        int beat = act switch { "idle" or "aim" => 0, "breath" or "sneeze" => 16, "ring" => 24, "walk" => 8, _ => 4 };
        bool eyesShut = act switch
        {
            "joy" => true, "sneeze" => i is > 2 and < 9, "ring" => i is > 3 and < 10, "breath" => i is 12 or 13,
            "stuck" => i % 8 > 4, _ => false,
        };
        // A beat of 0 must not reach Wave as a period, so resting wings get a sway of 0.
        var pen = new HerdPen(c, new(Sway: beat == 0 ? 0 : Wave(i, beat), Blink: eyesShut));
        Paint(pen, mouths[i], tailStreams: act == "run");
        var mouth = new Vector2(mouths[i].X, mouths[i].Y);
        // Frame 7 gives 0 and frame 20 gives 1, the whole range that SmokeRing expects.
        if (act == "ring" && i is >= 7 and <= 20) SmokeRing(c, mouth, (i - 7) / 13f);
        if (act == "sneeze" && i is >= 6 and <= 9) Sparks(c, mouth, i - 6);
    });

    static void Paint(HerdPen p, Vector3 mouth, bool tailStreams)
    {
        Skin skin = Coat(Poppy, bright: .35f);
        float aim = float.DegreesToRadians(mouth.Z), sway = p.Pose.Sway;
        // Solves for the hinge: the mouth, less the hinge at rest, less the snout's offset turned
        // by the aim. For mouth (17.5, 27) at -26 degrees the turned offset is about (9.98, 6.59),
        // so the shift rounds to (1, 1).
        var shift =
            Vector2.Round(new Vector2(mouth.X, mouth.Y) - Hinge - Vector2.Transform(Snout, Matrix3x2.CreateRotation(-aim)));
        int tail = (int)MathF.Round(sway * 1.4f) - (tailStreams ? 4 : 0);
        // The tail with its tuft, and the wing.
        p.Grow(Limb((X: -9, Y: 14, Radius: 3), (-15, 14 + sway / 2, 1.8f), (-17.5f, 18 + tail, 1)), skin);
        p.Set(-21, 17 + tail, Honey, "44433", "4433.", "433..", "32...");
        Wing(p, sway);
        var neck = Limb((0, 16, 4), (5 + shift.X, 19 + shift.Y * .8f, 3.6f));
        p.Grow(Egg(-4, 14.5f, 7.8f, 6).Melt(neck, over: 2), skin.Belly(Coat(Honey, bright: .5f), side: -.3f));
        // The harness with its jets.
        p.Set(-10, 11, Cocoa, "...32", "..32.", ".32..", ".ww..", ".vv..", "32...", "32...", "21...");
        foreach (var jet in PetFlameData.JETS)
            p.Set((int)jet.X - 3, (int)jet.Y, Ramp.SteelLight, ".3442.", ".3431.", ".1111.", "344321", "233211");
        // A paw.
        p.Grow(Limb((3, 15, 1.6f), (6, 13.5f, 1.2f)), skin, seamless: 1);
        // The shift is already rounded, so these casts lose nothing. Head can keep to the
        // coordinates of the rest pose.
        Head(p.At((int)shift.X, (int)shift.Y), aim);
    }

    static void Wing(HerdPen p, float sway)
    {
        if (sway > .5f) p.Set(-16, 19, Honey,
            ".......bbbbw..",
            "...bbbb44423b.",
            "bbb444422443b.",
            "..4422244223b.",
            "....4...44.3b.");
        else p.Set(-15, 19, Honey,
            "........w....",
            ".....bbbb....",
            "..bbb4442b...",
            "bb4444423b...",
            "..44422433b..",
            "...2244423b..",
            "...4..44233b.",
            "......4..33b.",
            "..........3b.");
    }

    static void Head(HerdPen p, float aim)
    {
        // Y counts upwards, so an aim below level is a negative turn. On must use the same pivot
        // and angle, or the face slides off the skull.
        Mass Aimed(Mass m) => m.Turned(Hinge.X, Hinge.Y, -aim);
        (int X, int Y) On(float x, float y)
        {
            var turned = Vector2.Transform(new(x, y), Matrix3x2.CreateRotation(-aim, Hinge));
            return ((int)turned.X, (int)turned.Y);
        }

        // Horns, skull and snout, the jaw, the line of the mouth, nostril and eye.
        foreach (int x in (int[])[9, 3])
            p.Grow(Aimed(Limb((x, 28, 1.6f), (x - 1, 31, 1.1f), (x - 3.5f, 33, .6f))), Coat(Honey, bright: .6f));
        p.Grow(Aimed(Egg(7, 23.4f, 6.8f, 6.6f).Melt(Egg(14.6f, 21.2f, 4.6f, 4.2f), over: .1f)), Coat(Poppy, bright: .55f));
        p.Mark(Aimed(Limb((10, 18, 1), (13, 18, 1.4f), (16.4f, 18.6f, 1.2f))), Coat(Honey, bright: .7f));
        p.Stroke(Poppy, Tone.Outline, On(10.4f, 20.4f), On(12, 19.4f), On(16, 19.4f), On(18.4f, 20.4f));
        var (nose, eye) = (On(16.4f, 23), On(7.6f, 24.4f));
        p.Set(nose.X, nose.Y, Poppy, "0");
        p.Eye(eye.X - 2, eye.Y - 2, size: 5);
    }

    /// <param name="flown">From 0 at the mouth to 1 where it comes apart.</param>
    static void SmokeRing(Canvas c, Vector2 mouth, float flown)
    {
        var middle = mouth + new Vector2(3, 3) + new Vector2(5, 5) * flown;
        for (int k = 0; k < 24; k++)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / 24);
            var at = middle + new Vector2(cos, sin * .75f) * (1.5f + 3 * flown);
            // The ring is whole up to frame 17 (10/13); from frame 18 (11/13) only every fourth
            // dot is left, six in all.
            if (flown < .8f || k % 4 == 0) c.Dot(at.X, at.Y, PetRamps.Spent, sin > 0 ? Tone.High : Tone.Lit);
        }
    }

    static void Sparks(Canvas c, Vector2 mouth, int age)
    {
        // Five streaks fan out, the middle one ahead by Math.Abs(k). Ages 0 to 3 give lengths 3,
        // 3, 2, 2 and tones 4 down to 1.
        for (int k = -2; k <= 2; k++)
            for (int tail = 0; tail < 3 - age / 2; tail++)
                c.Dot(mouth.X + 3 + age * 2 + tail - Math.Abs(k), mouth.Y + k * (1 + age * .6f + tail * .3f),
                    Ramp.Amber, 4 - age);
    }
}
