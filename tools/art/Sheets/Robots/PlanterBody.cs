using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The planter's body: tall, in an apron with a packet of seeds, and with a sapling in a sack on its back.</summary>
static class PlanterBody
{
    /// <summary>Frames in which the planter puts its spade on its back.</summary>
    const int StowFrames = 8;

    static readonly Vector2 ShoulderAt = V(-6, 16);

    /// <summary>Hand and turn of the spade in each pose of the body.</summary>
    static readonly (Vector2 Hand, float Turn)[] SpadeHolds =
        [(V(16, 14), .1f), (V(15, 17), .9f), (V(16, 15), .5f), (V(16, 13), .1f), (V(19, 13), .6f)];

    /// <summary>The same in a turn, from the very front on.</summary>
    static readonly (Vector2 Hand, float Turn)[] SpadeTurn = [(V(0, 12), 0), (V(6, 12), .1f), (V(12, 13), .2f)];

    /// <summary>Pixels by which the sapling on the back is pressed down in each quarter of a step.</summary>
    static readonly float[] Sways = [0, 1, 2, -1];

    /// <param name="Blade">Turn of the spade.</param>
    /// <param name="Grown">Size of the sprout, from 0, a clod of soil, to 4; below 0 there is no clod.</param>
    /// <param name="Flies">Place of the clod once it has left the blade.</param>
    /// <param name="Pressed">Pixels by which the sapling on the back is pressed down.</param>
    readonly record struct Beat(float X, float Y, float Blade, float Grown = -1, Vector2 Flies = default, float Pressed = 0);

    /// <summary>
    /// A rest: something sprouts from the soil that has stuck to the spade. The planter holds it up and throws it over its hat
    /// into the sack.
    /// </summary>
    static readonly Beat[] Scene =
    [
        new(16, 14, .1f), new(16, 12, -.1f), new(16, 12, -.1f), new(18, 13, .9f), new(19, 14, 2.1f, 0), new(18, 13, 3, 0),
        new(18, 12, 2.9f, 0), new(18, 12, 2.9f, 0), new(18, 12, 2.9f, 1), new(18, 12, 2.9f, 2), new(18, 12, 2.9f, 3),
        new(18, 13, 2.9f, 4.5f), new(18, 14, 2.9f, 4), new(18, 14, 2.9f, 4), new(18, 14, 2.9f, 4), new(18, 14, 2.9f, 4),
        new(18, 14, 2.9f, 4), new(19, 11, 2.7f, 4), new(19, 9, 2.5f, 4), new(17, 16, 3.3f, 4, V(20, 36)),
        new(16, 17, 3.5f, 4, V(13, 41)), new(16, 16, 3.3f, 4, V(1, 42)), new(17, 15, 2.7f, 4, V(-11, 41)),
        new(18, 14, 1.9f, 4, V(-18, 35)), new(18, 13, 1.2f, 4, V(-20, 26)), new(17, 13, .6f, 4, V(-14, 14), Pressed: 3),
        new(16, 13, .1f, 4, V(-13, 16), Pressed: -1.5f), new(16, 13, 0, 4, V(-13, 14), Pressed: 1),
        new(16, 14, .1f, 3, V(-13, 12)), new(16, 14, .1f),
    ];

    public static readonly Sheet[] Sheets =
    [
        Body("body_garden_spade", high: 41, (p, pose) =>
        {
            Planter(p);
            Spade(p, SpadeHolds[pose].Hand, SpadeHolds[pose].Turn);
            Arm(p, ShoulderAt, SpadeHolds[pose].Hand, Ramp.Leaf);
        }),
        // The spade goes over the shoulder onto the back. Then the game draws longer arms, which dig.
        Body("body_garden_spade_stow", high: 41, (p, frame) =>
        {
            float done = frame / (StowFrames - 1f), turn = .1f + 3.3f * done;
            var hand = V(16 - 30 * done, 14 + 6 * done + 7 * MathF.Sin(MathF.PI * done));
            if (done > .5f) Spade(p, hand, turn);
            Planter(p);
            if (done <= .5f) Spade(p, hand, turn);
            if (done < 1) Arm(p, ShoulderAt, done > .5f ? V(-3, 26 - 14 * done) : hand, Ramp.Leaf);
        }, frames: StowFrames),
        BodyTurn.Sheet("body_garden_spade", "head_gardener", neck: 23, (p, turn) =>
        {
            var (hand, lean) = SpadeTurn[turn.FromFront];
            p.Aside(turn.Shift(BodyTurn.Back, 16, late: 8), () => Sack(p));
            Trunk(p, round: 1 - turn.FromFront / 3f);
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 12), 16), hand, Ramp.Leaf);
            Spade(p, hand, lean);
            Arm(p, V(turn.X(BodyTurn.NearArm, 12), 16), hand, Ramp.Leaf);
        }),
        // The sapling sways as the planter walks.
        Body("body_garden_spade_slosh", high: 41, (p, quarter) => Sprouting(p, Scene[0] with { Pressed = Sways[quarter] }),
            frames: Sways.Length),
        Body("body_garden_spade_idle", high: 50, (p, frame) => Sprouting(p, Scene[frame]), frames: Scene.Length),
    ];

    static void Sprouting(Piece p, Beat now)
    {
        var hand = V(now.X, now.Y);
        bool flies = now.Flies != default;
        if (flies) Clod(p, now.Flies, now.Grown);
        Planter(p, now.Pressed);
        Spade(p, hand, now.Blade);
        if (!flies && now.Grown >= 0) Clod(p, hand + 12 * V(MathF.Sin(now.Blade), -MathF.Cos(now.Blade)), now.Grown);
        Arm(p, ShoulderAt, hand, Ramp.Leaf);
    }

    /// <summary>A clod of soil, with what has grown out of it so far.</summary>
    static void Clod(Piece p, Vector2 at, float grown)
    {
        at = Vector2.Round(at);
        if (grown >= 1) p.Wire(at, at + V(0, 1 + grown), Ramp.Leaf, Tone.Lit);
        if (grown >= 2)
            foreach (int side in (int[])[-1, 1])
                p.Mark(Ball(at + V(.5f + side * grown * .7f, 2 + grown), .4f + grown * .5f, .5f + grown * .3f),
                    Ramp.Leaf.Brighter(1.5f));
        p.Add(Ball(at + V(.5f, 0), 3.6f, 2.2f), Ramp.Bark.Brighter(.5f));
    }

    /// <param name="pressed">Pixels by which the sapling is pressed down.</param>
    static void Planter(Piece p, float pressed = 0)
    {
        Sack(p, pressed);
        Trunk(p);
    }

    static void Sack(Piece p, float pressed = 0)
    {
        p.Wire(V(-16, 12), V(-18, 24 - pressed), Ramp.Bark, Tone.Base);
        foreach (var (x, y) in ((int, int)[])[(-21, 22), (-15, 20), (-18, 26)])
            p.Mark(Ball(V(x + pressed * (x + 18) * .2f, y - pressed), 2.8f, 2), Ramp.Leaf.Brighter(1));
        p.Add(Pod(V(-14, 8), 5.6f, 6.4f, boxy: 2.4f), Ramp.Dust.Brighter(.5f));
    }

    /// <summary>The trunk in its apron, whose pocket holds a packet of seeds.</summary>
    /// <param name="round">How far it has turned to the viewer: 0 as at rest, 1 for the very front.</param>
    static void Trunk(Piece p, float round = 0)
    {
        float To(float rest, float front) => float.Lerp(rest, front, round);
        var chest = Edged(p, Pod(V(0, 8), 11.2f, 16, boxy: 3).And(Rows(0, 24)), Ramp.Leaf.Brighter(.5f));
        float left = To(-4, -9), right = To(16, 9), strap = To(1, -6), other = To(14, 6);
        p.Coat(chest.And(Poly(left, 0, left + 1, 10, strap, 13, strap, 23, strap + 2, 23, strap + 2, 18,
            other - 2, 18, other - 2, 23, other, 23, other, 13, right - 1, 10, right, 0)), RobotRamps.Straw.Brighter(.5f));
        p.Aside(V(To(0, -5), 0), () =>
        {
            p.Mark(Box(3, 6, 4, 4), Ramp.Ivory.Brighter(1.5f));
            p.Dot(4, 8, Ramp.RedCloth, Tone.Base);
            p.AddSmooth(Chamfer(1, 2, 8, 5, cut: 0, cutBelow: 1), Ramp.Copper.Brighter(.5f));
        });
    }

    public static void Spade(Piece p, Vector2 hand, float turn)
    {
        Form Held(Form form) => form.Moved(hand.X, hand.Y).Turned(hand, turn);
        p.AddSmooth(Held(Drum(-1.2f, -6, 2.4f, 15)), Ramp.Bark.Brighter(1));
        p.AddSmooth(Held(Box(-3, 8, 6, 2.4f)), Ramp.RedCloth.Brighter(.5f));
        p.Add(Held(Poly(-4.5f, -4, 4.5f, -4, 4, -10, 0, -13, -4, -10)), Ramp.SteelLight.Brighter(1.5f));
        p.Brighten(Held(Box(-.6f, -9, 1.2f, 5)), -1.5f);
    }
}
