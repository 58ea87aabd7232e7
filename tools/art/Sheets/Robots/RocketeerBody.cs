using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.SoldierBodies;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The soldier with two tubes of rockets on its back, and a box with a button that fires them.</summary>
static class RocketeerBody
{
    static readonly Vest Red = new(Ramp.RedCloth, .5f, Ramp.Ivory);

    /// <param name="Back">Pixels by which the rocket in the rear tube has come out.</param>
    /// <param name="Front">The same for the one beside the helmet.</param>
    /// <param name="Hand">Place of the hand.</param>
    /// <param name="Pressed">Whether the button is down.</param>
    /// <param name="Jolt">Pixels by which tubes and box are knocked down.</param>
    /// <param name="Dust">Age of the dust that a blow has raised, in frames; 0 for none.</param>
    readonly record struct Act(int Back, int Front, Vector2 Hand, bool Pressed = false, int Jolt = 0, int Dust = 0);

    static readonly Vector2 Ready = V(9, 18), Down = V(9, 14), Raised = V(19, 22);
    static readonly Act AtRest = new(0, 0, Grip);

    /// <summary>The rockets hop in their tubes by turns as it walks.</summary>
    static readonly Act[] Steps = [AtRest, AtRest with { Back = 1 }, AtRest, AtRest with { Front = 1 }];

    /// <summary>
    /// A rest: a rocket comes out by itself. At a press of the button it goes down, and the other one comes. In the end both
    /// stand there, and a blow of the fist sends them home. One peeps out once more, until it sees the fist.
    /// </summary>
    static readonly Act[] Scene =
    [
        AtRest, new(2, 0, Grip), new(8, 0, Grip), new(7, 0, Grip), new(7, 0, Grip), new(7, 0, Grip), new(7, 0, V(4, 12)),
        new(7, 0, Ready), new(7, 0, Ready),
        new(3, 3, Down, true), new(0, 8, Down, true), new(0, 7, Ready), new(0, 7, Ready), new(0, 7, Ready),
        new(3, 3, Down, true), new(8, 0, Down, true), new(7, 0, Ready), new(7, 0, Ready),
        new(0, 8, Down, true), new(0, 7, Ready), new(8, 0, Down, true), new(7, 0, Ready), new(0, 8, Down, true), new(0, 7, Ready),
        new(5, 8, Down, true), new(8, 7, Down, true), new(7, 7, Down, true), new(7, 7, Down, true), new(7, 7, Ready),
        new(7, 7, V(15, 21)), new(7, 7, Raised), new(7, 7, Raised),
        new(0, 0, V(9, 11), true, Jolt: 3, Dust: 1), new(0, 0, V(9, 11), true, Jolt: 2, Dust: 2),
        new(0, 0, V(9, 13), true, Jolt: 1, Dust: 3), new(0, 0, V(9, 14), true, Dust: 4), new(0, 0, V(9, 14), true, Dust: 5),
        new(0, 0, V(5, 10)), AtRest, AtRest, AtRest, new(1, 0, Grip), new(2, 0, Grip), new(3, 0, Grip), new(3, 0, Grip),
        new(3, 0, V(11, 14)), new(0, 0, Raised, Jolt: 1), new(0, 0, Raised), new(0, 0, Raised), new(0, 0, V(8, 12)), AtRest,
    ];

    public static readonly Sheet[] Sheets =
    [
        Body("body_soldier_rocket", High, (p, pose) =>
        {
            // The rocket beside the helmet is fired.
            bool fires = pose == Fire;
            var kick = fires ? Kick : default;
            Rack(p, 0, fires ? null : 0);
            Chest(p, Red);
            Trigger(p, Weapon + kick, fires, pressed: fires);
            NearArm(p, Grip + kick);
        }),
        Body("body_soldier_rocket_slosh", High + 2, (p, quarter) => Paint(p, Steps[quarter]), frames: Steps.Length),
        Body("body_soldier_rocket_idle", RestHigh, (p, frame) => Paint(p, Scene[frame]), frames: Scene.Length),
        Turn("body_soldier_rocket", Red, p => Rack(p, 0, 0), (p, seen) => Trigger(p, Weapon - V(8 * (1 - seen), 0))),
    ];

    static void Paint(Piece p, Act act)
    {
        p.Aside(V(0, -act.Jolt), () => Rack(p, act.Back, act.Front));
        Chest(p, Red);
        Trigger(p, Weapon - V(0, act.Jolt), lit: act.Back + act.Front > 2, act.Pressed);
        NearArm(p, act.Hand);
        if (act.Dust > 0) Dust(p, act.Dust);
    }

    /// <summary>What a blow drives out of the tubes: it rises and drifts apart.</summary>
    static void Dust(Piece p, int age)
    {
        for (int i = 0; i < 6; i++)
        {
            float apart = (i - 2.5f) * (2 + age * .8f), r = 2 + 2.4f * Noise.Roll(i, 3) - MathF.Abs(age - 2) * .6f;
            if (r > .8f)
                p.Mark(Ball(V(-18.5f + apart, 34 + age * (1.5f + Noise.Roll(i, 7))), r), Ramp.Dust.NoOutline.Brighter(.5f));
        }
    }

    /// <summary>Two thick tubes on its back, as high as the helmet.</summary>
    /// <param name="back">Pixels by which the rocket in the rear tube has come out; null if there is none.</param>
    /// <param name="front">The same for the one beside the helmet.</param>
    static void Rack(Piece p, int? back, int? front)
    {
        foreach (var (x, rocket) in ((int, int?)[])[(-23, back), (-15, front)])
        {
            if (rocket is { } up)
            {
                p.Mark(Pod(V(x + .5f, 32 + up), 2.6f, 7, boxy: 1.6f), Ramp.Red.Brighter(1));
                if (up > 0) p.Mark(Box(x - 2, 26, 5, 6 + up), Ramp.SteelLight.Brighter(1));
            }
            var tube = Edged(p, Chamfer(x - 3, 7, 7, 26, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1));
            p.Coat(tube.And(Rows(27, 30)), Ramp.RedCloth.Brighter(.5f));
            p.Brighten(tube.And(Rows(31, 33)), -2);
        }
        p.AddSmooth(Chamfer(-27, 9, 17, 5, cut: 1, cutBelow: 1), Ramp.SteelDark.Brighter(.5f));
    }

    /// <summary>A box with an aerial and one red button.</summary>
    static void Trigger(Piece p, Vector2 at, bool lit = false, bool pressed = false)
    {
        p.Wire(at + V(14, 2), at + V(18, 11), Ramp.SteelLight, Tone.Lit);
        p.Mark(Box(at.X + 6, at.Y + 2, 5, pressed ? 1 : 3), Ramp.Alarm.Brighter(lit ? 1 : 0));
        Edged(p, Chamfer(at.X + 1, at.Y - 6, 15, 8, cut: 1, cutBelow: 1), Ramp.Olive.Brighter(1), bevel: 1);
        p.Mark(Box(at.X + 7, at.Y - 4, 7, 4), Ramp.Rubber);
        p.Mark(Box(at.X + 9, at.Y - 3, 3, 2), Ramp.Green);
    }
}
