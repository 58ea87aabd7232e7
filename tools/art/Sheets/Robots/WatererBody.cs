using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The waterer's body, with a can in its hand and a flower in a pot on its back.</summary>
static class WatererBody
{
    /// <param name="Side">Where the spout points: 1 ahead, −1 back, and 0 to the viewer.</param>
    readonly record struct CanHold(float X, float Y, float Tilt = 0, float Side = 1);

    static readonly CanHold AtRest = new(14, 6);
    static readonly Vector2 Shoulder = V(-6, 9);

    /// <summary>The can goes up and is tipped. In the last frame the water comes out, at the game's Robot.SPOUT.</summary>
    static readonly CanHold[] Raising = [new(13, 5, .1f), new(14, 8, .15f), new(15, 10), new(15, 10, -.4f), new(15, 9, -.65f)];

    /// <summary>The can in a turn, from the very front on.</summary>
    static readonly CanHold[] CanTurn = [new(0, 6, Side: 0), new(7, 6, Side: .4f), new(11, 6, Side: .8f)];

    /// <param name="Wilted">From 0, upright, to 1, hanging over the rim of the pot.</param>
    /// <param name="Joy">Pixels by which it stretches, and half of that by which it opens.</param>
    readonly record struct Flower(float Wilted = 0, float Joy = 0);

    /// <summary>A rest: the flower on the back hangs its head, is given water, and stands up again.</summary>
    static readonly (CanHold Can, Flower Flower, int Pours)[] Scene =
    [
        (AtRest, new(), 0), (AtRest, new(.25f), 0), (AtRest, new(.25f), 0), (AtRest, new(.6f), 0), (AtRest, new(1), 0),
        (AtRest, new(.9f), 0), (AtRest, new(1), 0), (new(15, 5, -.1f), new(1), 0), (new(13, 8), new(1), 0),
        (new(8, 8, 0, .45f), new(1), 0), (new(4, 8, 0, -.45f), new(1), 0), (new(2, 9, 0, -1), new(1), 0),
        (new(3, 10, .1f, -1), new(1), 0), (new(3, 10, .2f, -1), new(1), 1), (new(3, 10, .2f, -1), new(1), 2),
        (new(3, 10, .2f, -1), new(.9f), 3), (new(3, 10, .2f, -1), new(.7f), 1), (new(3, 10, .2f, -1), new(.4f), 2),
        (new(3, 10, .2f, -1), new(0), 3), (new(3, 10, .05f, -1), new(0, 2), 0), (new(2, 9, 0, -1), new(0, 2), 0),
        (new(4, 8, 0, -.45f), new(0, 1), 0), (new(8, 8, 0, .45f), new(0, 2), 0), (new(13, 8), new(0, 2), 0),
        (new(15, 5, -.1f), new(0, 1), 0), (new(14, 6), new(0, 1), 0), (AtRest, new(), 0),
    ];

    public static readonly Sheet[] Sheets =
    [
        Body("body_garden_can", high: 33, (p, pose) => Waterer(p, default,
            pose switch { Rest => AtRest, Fire => new(13, 7, -.2f), Push => new(14, 7, -.35f), _ => new(13, 7, -.35f) })),
        BodyTurn.Sheet("body_garden_can", "head_gardener", neck: 15, (p, turn) =>
        {
            var can = CanTurn[turn.FromFront];
            p.Aside(turn.Shift(BodyTurn.Back, 17, late: 8), () => Flowerpot(p, default));
            Chest(p, Ramp.Leaf, 11);
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 12), 9), V(can.X + 6, 7), Ramp.Leaf);
            Can(p, V(can.X, can.Y), can);
            Arm(p, V(turn.X(BodyTurn.NearArm, 12), 9), V(can.X - 7, 7), Ramp.Leaf);
        }),
        Body("body_garden_can_work", high: 33, (p, frame) => Waterer(p, default, Raising[frame]), frames: Raising.Length),
        Body("body_garden_can_slosh", high: 33, Slosh, frames: 4),
        Body("body_garden_can_idle", high: 33, (p, frame) =>
        {
            var (can, flower, pours) = Scene[frame];
            Waterer(p, flower, can, pours);
        }, frames: Scene.Length),
    ];

    /// <summary>The water laps from one side of the can to the other, and the flower nods.</summary>
    static void Slosh(Piece p, int quarter)
    {
        Waterer(p, new(Wilted: quarter == 1 ? .12f : 0), AtRest with { Y = quarter == 2 ? 5 : 6 });
        if (quarter is 0 or 2) return;
        int x = quarter == 1 ? 12 : 17;
        p.Mark(Ball(V(x, 11.5f), 2.6f, 2), Ramp.Glass.Brighter(2));
        if (quarter == 3) p.Mark(Ball(V(x + 2, 16), 1, 1.2f), Ramp.Glass.Brighter(2));
    }

    /// <param name="pours">Number of the picture of splashing water; 0 for none.</param>
    static void Waterer(Piece p, Flower flower, CanHold can, int pours = 0)
    {
        Flowerpot(p, flower);
        Chest(p, Ramp.Leaf, 11);
        var at = V(can.X, can.Y);
        if (can.Side < 0)
        {
            var hand = at - V(8 * can.Side, 2);
            Arm(p, Shoulder, hand, Ramp.Leaf);
            Can(p, at, can);
            Edged(p, Ball(hand, 3.3f), Ramp.Ivory.Brighter(1));
        }
        else
        {
            Can(p, at, can);
            Arm(p, Shoulder, at + V(-8 * can.Side, can == AtRest ? 1 : 3), Ramp.Leaf);
        }
        if (pours > 0) foreach (var drop in Splashes[pours - 1]) p.Mark(Ball(drop, 1, 1.2f), Ramp.Glass.Brighter(2));
    }

    /// <summary>Drops that fall from the spout into the pot, and over its rim.</summary>
    static readonly Vector2[][] Splashes =
        [[V(-13, 15), V(-16, 12), V(-20, 14)], [V(-14, 14), V(-18, 14), V(-22, 11)], [V(-13, 13), V(-17, 16), V(-22, 6)]];

    static void Flowerpot(Piece p, Flower flower)
    {
        float hang = flower.Wilted;
        Vector2 root = V(-15, 10), head = V(-17.5f - 7 * MathF.Sin(hang * 1.5f), 21.5f - 2 * hang - 9 * hang * hang + flower.Joy),
            bend = Vector2.Lerp((root + head) / 2, V(-18, 27), hang);
        for (var (i, from) = (1, root); i <= 8; i++)
        {
            float t = i / 8f;
            var to = Vector2.Lerp(Vector2.Lerp(root, bend, t), Vector2.Lerp(bend, head, t), t);
            p.Wire(from, to, Ramp.Leaf, Tone.Base);
            from = to;
        }
        p.Mark(Capsule(V(-17, 13), V(-21, 16 - 4 * hang), 1, 1.8f), Ramp.Leaf.Brighter(.5f));
        p.Mark(Ball(head, 3.2f + flower.Joy / 4 - hang * .4f), Ramp.Ivory.Brighter(1.5f - hang / 2));
        p.Mark(Ball(head - V(0, hang * 1.6f), 1.5f), Ramp.Hazard.Brighter(.5f));
        p.Add(Poly(-17, 2, -19, 10, -9, 10, -9, 2), RobotRamps.Miner);
        p.Add(Box(-20, 9, 11, 3), RobotRamps.Miner.Brighter(.5f));
    }

    static void Can(Piece p, Vector2 at, CanHold hold)
    {
        float side = hold.Side;
        Form Held(Form form) => form.Moved(at.X, at.Y).Turned(at, hold.Tilt);
        p.AddSmooth(Held(Ring(V(-3 * side, 3), 5.4f, 3.6f)), Ramp.SteelLight.Brighter(.5f));
        if (side is 1 or -1) Spout();
        var can = Edged(p, Held(Drum(-5, -5, 10, 10)), Ramp.Glass.Brighter(.5f), bevel: 1);
        p.Coat(can.And(Held(Rows(1, 3))), Ramp.Ivory.Brighter(.5f));
        if (side is > -1 and < 1) Spout();

        void Spout()
        {
            p.AddSmooth(Held(Tapered(V(3 * side, -3), V(11 * side, 5), (Share: 0, Half: 2), (1, 1.2f))), Ramp.Glass);
            p.AddSmooth(Held(Tapered(V(9 * side, 3), V(12.5f * side, 6.5f), (Share: 0, Half: 1.2f), (.7f, 3.2f), (1, 3.2f))),
                Ramp.Hazard.Brighter(1));
        }
    }
}
