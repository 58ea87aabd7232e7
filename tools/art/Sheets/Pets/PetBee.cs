using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.PetRamps;
using static Tarnwel.PetDoctorData;

namespace Tarnwel.Art;

/// <summary>The doctor pet: a bee with a flask for a belly. Its head is as high as the game's table has the needle's root.</summary>
static class PetBee
{
    public static readonly Sheet[] Sheets =
    [
        Of("idle", frames: 1), Of("breath", frames: 16), Of("walk", frames: 17), Of("run", frames: 16), Of("heal", frames: 16),
        Of("ecg", frames: 24), Of("bubble", frames: 24), Of("joy", frames: 16), Of("stuck", frames: 16),
        Needle("pet_doctor_needle", Wool), Needle("pet_doctor_needle_hot", Salve),
    ];

    static Sheet Of(string act, int frames) => new("pet_doctor_" + act, 48, 46, frames, foot: (22, 2), (c, i) =>
    {
        int up = (int)(Root("pet_doctor_" + act, i).Y - Root("pet_doctor_idle", frame: 0).Y);
        bool shut = act switch
        {
            "joy" => true, "breath" => i is 12 or 13, "bubble" => i is >= BubblePop and < 22, "ecg" => EcgBeats.Contains(i),
            "stuck" => i % 8 < 5, _ => false,
        };
        var head = new HerdPen(c, new(Blink: shut), 6, 20 + up);

        // Stuck, it has its head in the sand and its tail in the air.
        var trunk = head.At(-6, act == "stuck" ? -16 + i / 2 % 2 : -20);
        Wings(trunk, act == "idle" ? 0 : i % 2);
        // Two legs.
        foreach (int x in (int[])[0, 4])
            trunk.Stroke(Cocoa, Tone.Lit, (x, 16), (x + 1, 12), (x - (act == "run" ? 3 : i / 4 % 2), 10));
        Flask(trunk, act is "ecg" or "heal" ? i : i / 2, act == "heal" ? Salve : Veil);
        trunk.Grow(Limb((X: 0, Y: 21, Radius: 2.6f), (-.5f, 16.5f, 2.8f)), Coat(Honey, bright: .35f).Fur(length: 3, shag: 1.4f));
        Head(head);
        if (act == "bubble" && i is > 2 and <= BubblePop + 1) Bubble(c, i);
    });

    /// <summary>The needle: a line from its root, level in the first frame and straight down in the last.</summary>
    static Sheet Needle(string name, Ramp ramp) => new(name, 23, 14, NeedleFrames, foot: (11, 0), (c, i) =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / (NeedleFrames - 1));
        for (float along = 0; along <= NeedleLen; along += .5f)
            c.Dot(.5f + cos * along, NeedleRoot - sin * along, ramp, along > 5 ? Tone.High : Tone.Lit);
    }, midPixel: true);

    static void Wings(HerdPen p, int down)
    {
        p.Grow(Egg(-2 - 2 * down, 29 - down, 6, 2.6f, -1.3f + .5f * down), Coat(Slate, bright: .6f));
        p.Grow(Egg(-7 - down, 27 - 3 * down, 7, 3 - .6f * down, -.65f + .45f * down), Coat(Wool, bright: .7f));
        p.Stroke(Slate, Tone.Lit, (-3, 24 - down), (-9 - down, 28 - 4 * down));
    }

    /// <summary>A heartbeat runs across its glass.</summary>
    static void Flask(HerdPen p, int step, Ramp trace)
    {
        p.Grow(Egg(-8, 16, 7, 5.6f, turn: .3f), Coat(Wool, bright: .4f));
        p.Mark(Egg(-8.4f, 15.8f, 5.4f, 4, turn: .3f), Coat(Ramp.Teal, bright: 0).Far());
        for (int x = 0; x < 10; x++)
        {
            var (low, high) = ((x + step) % 10) switch { 4 => (1, 2), 5 => (-1, 0), 6 => (-2, -2), 7 => (-1, 0), _ => (0, 0) };
            for (int y = low; y <= high; y++)
                p.Canvas.Dot(p.X - 13 + x, p.Y + 15 + y, trace, y > 0 ? Tone.High : x is 0 or 9 ? Tone.Base : Tone.Lit);
        }
    }

    static void Head(HerdPen head)
    {
        head.Grow(Egg(0, -.4f, 5.8f, 5.6f), Coat(Cream, bright: .6f));
        // The needle's mount, the eye, cheek and mouth, and the cap with its cross.
        head.Set(4, -2, Ramp.SteelLight, "43", "32", "21");
        head.Eye(-1, -2);
        head.Set(-3, -4, Cream, "bb....", "....1.");
        head.Set(-5, 3, Jade, "..wwwwww..", ".www22www.", ".ww2222ww.", "www2222wwv", "wwww22wwvv", "vvvvvvvvv.");
    }

    /// <summary>A bubble that grows at the needle's tip, floats up past the face, and pops.</summary>
    static void Bubble(Canvas c, int frame)
    {
        const int LETS_GO = 12;
        bool popped = frame >= BubblePop;
        float radius = Math.Min(frame - 1, LETS_GO - 1) * .32f + (popped ? frame - BubblePop + 1 : 0);
        var middle = new Vector2(17, 8) + new Vector2(.3f, 2.6f) * Math.Clamp(frame - LETS_GO, 0, BubblePop - LETS_GO);
        for (int k = 0; k < 32; k += popped ? 4 : 1)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / 32);
            c.Dot(middle.X + cos * radius, middle.Y + sin * radius, sin > cos ? Veil : Salve,
                sin > cos + 1.2f ? Tone.High : Tone.Base);
        }
    }
}
