using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The repairman, with a torch and a bottle of gas on its back.</summary>
static class WelderBody
{
    /// <summary>The tip of the torch in each pose, as in the game's Robot.TORCH_TIP.</summary>
    static readonly Vector2[] Tips = [V(19, 5), V(25, 8), V(22, 11), V(19, 8), V(22, 5)];

    /// <summary>Lengths of the flame at work, which flickers.</summary>
    static readonly float[] Flames = [6, 9, 5, 8];

    public static readonly Sheet[] Sheets =
    [
        Body("body_worker_welder", high: 33, (p, pose) => Paint(p, Tips[pose], flame: pose == Rest ? 2 : 6)),
        // Four pictures of the flame for each pose, as the game has them for a drill that spins.
        Body("body_worker_welder_spin", high: 33, (p, frame) =>
        {
            int flicker = frame % Flames.Length;
            Paint(p, Tips[frame / Flames.Length], Flames[flicker], shine: flicker % 2);
        }, frames: Poses * Flames.Length),
        Body("body_worker_welder_idle", high: 52, WipeVisor, frames: WipeFrames),
        BodyTurn.Sheet("body_worker_welder", "head_worker_repair", neck: 15, (p, turn) =>
        {
            float seen = turn.X(BodyTurn.Chest, 1) / .866f;
            p.Aside(turn.Shift(BodyTurn.Back, 16, late: 8), () => Bottle(p, V(-14, 9)));
            Chest(p, RobotRamps.Repair);
            p.Aside(turn.Shift(BodyTurn.Chest, 7), () => Cross(p));
            if (!turn.Behind(BodyTurn.FarArm))
                Arm(p, V(turn.X(BodyTurn.FarArm, 12), 9), V(4 + 3 * seen, 3), RobotRamps.Repair);
            TorchAhead(p, seen);
            Arm(p, V(turn.X(BodyTurn.NearArm, 12), 9), V(10 * seen - 4, 4), RobotRamps.Repair);
        }),
    ];

    const int WipeFrames = 40;

    /// <summary>
    /// The torch stutters and bangs, and soot flies into its face. It takes out a rag, wipes its visor until that shines, and
    /// shakes the rag out.
    /// </summary>
    static void WipeVisor(Piece p, int frame)
    {
        const int Bang = 5, Rag = 13, Wipe = 16, Shine = 27, Shake = 30, Away = 36;
        int after = frame - Bang;
        var tip = Tips[Rest] + after switch { 0 => V(-2, 1), 1 => V(-2, 0), 2 => V(-1, 0), _ => default };
        if (frame is > Rag and < Away + 3)
        {
            var hand = frame < Wipe ? Vector2.Lerp(V(14, 8), V(17, 20), (frame - Rag) / (float)(Wipe - Rag))
                : frame < Shine ? V(15.5f, 22) + Toward(frame * 1.6f) * V(1.5f, 4)
                : frame < Shake ? V(20, 13)
                : frame < Away ? V(21, frame % 2 == 0 ? 20 : 16)
                : Vector2.Lerp(V(20, 16), V(13, 6), (frame - Away) / 3f);
            Rub(p, hand, waves: frame is >= Shake and < Away ? frame % 2 * 2 - 1 : 0);
        }
        Paint(p, tip, flame: frame switch { 2 or 4 => 1, 3 => 4, Bang => 12, Bang + 1 => 7, Bang + 2 => 1, _ => 2 },
            shine: after == 0 ? 1.5f : 0);
        if (after == 0) Burst(p, tip + V(5, 0));
        Soot(p, after);
        if (frame is >= Shine and < Shine + 3) Glitter(p, V(17, 27), frame == Shine + 1 ? 4 : 2);
    }

    static void Burst(Piece p, Vector2 at)
    {
        for (int i = 0; i < 8; i++)
        {
            var end = at + Toward(i * MathF.PI / 4 + .2f) * (i % 2 == 0 ? 9 : 6);
            p.Mark(Tapered(at, end, (Share: 0, Half: 2.4f), (1, .3f)).Flat(), Ramp.Energy.Brighter(.5f));
        }
        p.Mark(Ball(at, 3).Flat(), Ramp.Energy.Brighter(2));
    }

    /// <summary>The other arm with a red rag; it comes up from behind the chest.</summary>
    /// <param name="waves">1 if the rag flies up as it is shaken, −1 if it flies down.</param>
    static void Rub(Piece p, Vector2 hand, int waves)
    {
        var elbow = V(19, 9);
        Edged(p, Capsule(V(7, 8), elbow, 2).Or(Capsule(elbow, hand, 2, 2.4f)), Ramp.Steel.Brighter(.5f));
        var rag = waves == 0 ? Poly(-4, 8, 3, 9, 5, 4, 4, -2, -1, 0, -4, -3, -5, 3)
            : Poly(0, -2, 3, 2 + waves, 8, 1 + 3 * waves, 12, 4 * waves, 11, -5 + 4 * waves, 6, -5 + 2 * waves, 2, -3);
        Edged(p, rag.Moved(hand.X, hand.Y), Ramp.RedCloth.Brighter(.5f));
        Edged(p, Ball(hand - V(0, 2), 2.8f), Ramp.Ivory.Brighter(1));
    }

    /// <summary>A black cloud that rises past the face.</summary>
    static void Soot(Piece p, int age)
    {
        if (age is < 1 or > 9) return;
        var middle = V(24 - age * .8f, 6 + age * 3.2f);
        float size = 1.15f - MathF.Abs(age - 3) * .13f;
        foreach (var (x, y, r) in ((float, float, float)[])[(-3, -1, 3), (3, -2, 2.6f), (0, 2, 3.6f), (4, 3, 2.2f)])
            if (r * size > .8f) p.Mark(Ball(middle + V(x, y) * size, r * size), RobotRamps.Soot);
    }

    /// <param name="tip">Where the flame leaves the torch.</param>
    /// <param name="shine">Tones by which the flame lights up the chest.</param>
    static void Paint(Piece p, Vector2 tip, float flame, float shine = 0)
    {
        var chest = Chest(p, RobotRamps.Repair);
        Cross(p);
        if (shine > 0) p.Brighten(chest.And(Ball(V(13, 7), 8, 9)), shine);
        Bottle(p, V(-14, 9));
        p.Wire(V(-11, 2), tip - V(13, 3), Ramp.Red, Tone.Base, sag: 1);
        Torch(p, tip, flame);
        Arm(p, V(-6, 9), tip - V(13, 1), RobotRamps.Repair);
    }

    static void Cross(Piece p) => p.Coat(Box(3, 11, 6, 2).Or(Box(5, 9, 2, 6)), Ramp.Ivory.Brighter(1));

    /// <summary>The torch's gas, with a gauge on top.</summary>
    public static void Bottle(Piece p, Vector2 at)
    {
        p.Add(Box(at.X - 2, at.Y + 8, 3, 4), Ramp.SteelLight.Brighter(1));
        p.Mark(Ball(at + V(-2.5f, 13.5f), 2.6f).Flat(), Ramp.Ivory.Brighter(1.5f));
        p.Wire(at + V(-3, 13), at + V(-2, 14), Ramp.Red, Tone.Shadow);
        var bottle = Edged(p, Pod(at, 5, 9, boxy: 3.2f), Ramp.Red.Brighter(.5f));
        p.Coat(bottle.And(Rows(at.Y + 2, at.Y + 5)), Ramp.Ivory.Brighter(.5f));
    }

    /// <param name="flame">Length of the flame in pixels.</param>
    static void Torch(Piece p, Vector2 tip, float flame)
    {
        p.AddSmooth(Rod(tip + V(-7, 1), tip + V(-1, 0), 1.4f), Ramp.Copper.Brighter(1));
        p.AddSmooth(Rod(tip + V(-3, 0), tip + V(-1, 0), 2.4f), Ramp.Hazard.Brighter(1));
        Edged(p, Pod(tip + V(-9, 1), 4.4f, 3.2f, boxy: 3.4f), Ramp.SteelLight.Brighter(.5f));
        bool lit = flame > 2;
        p.Mark(Tapered(tip - V(1, 0), tip + V(flame, 0), (Share: 0, Half: 1), (.3f, lit ? 2.2f : 1), (1, .5f)).Flat(),
            Ramp.Energy.Brighter(.5f));
        p.Mark(Box(tip.X - 1, tip.Y - 1, lit ? 3 : 1, 2), Ramp.Energy.Brighter(2));
    }

    /// <summary>The torch as it turns to the viewer, until one looks into its flame.</summary>
    /// <param name="seen">Share of its length that one sees.</param>
    static void TorchAhead(Piece p, float seen)
    {
        Edged(p, Pod(V(10 * seen, 6), 3.2f + 1.2f * seen, 3.2f, boxy: 3), Ramp.SteelLight.Brighter(.5f));
        p.AddSmooth(Capsule(V(11 * seen, 6), V(17 * seen, 5.4f), 1.6f), Ramp.Copper.Brighter(1));
        p.AddSmooth(Ball(V(17 * seen, 5.4f), 2.4f - seen, 2.4f), Ramp.Hazard.Brighter(1));
        p.Mark(Ball(V(19 * seen, 5.2f), 1.3f).Flat(), Ramp.Energy.Brighter(2));
    }
}
