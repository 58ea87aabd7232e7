using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The waterer's body in the second look: a tank with a window, behind which a goldfish lives. Its head is the can; to pour, it
/// takes it by the handle and tips it.
/// </summary>
static class NewWaterer
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 42, High = 50, Neck = 16;

    /// <summary>Number of the last picture of the pouring, in which water comes out.</summary>
    const int Pours = 5;

    /// <summary>Middle of the window, from the trunk's.</summary>
    static readonly Vector2 Pane = V(6, 8);

    /// <summary>The near hand on the hip, and the far one while the trunk hides it.</summary>
    static readonly Vector2 Hip = V(-6, 4), Hidden = V(7, 4);

    /// <param name="Fish">Place of the goldfish; null while nobody sees it.</param>
    /// <param name="Looks">Where it looks: a step of one pixel.</param>
    /// <param name="Near">Place of the near hand; null if somebody else paints that arm.</param>
    /// <param name="Far">Place of the other hand.</param>
    /// <param name="Splash">number of the picture of flying drops, which begin at Wet; 0 for none</param>
    /// <param name="Bubbles">Height of the bubbles in the window; 0 for none.</param>
    /// <param name="Slops">Pixels by which the water stands higher on the left and lower on the right.</param>
    readonly record struct Beat(Vector2? Fish, Vector2 Looks, Vector2? Near, Vector2 Far, int Splash = 0, Vector2 Wet = default,
        int Bubbles = 0, float Slops = 0);

    static readonly Vector2 Left = V(-1, 0), Right = V(1, 0), Up = V(0, 1), Down = V(0, -1);
    static readonly Beat Calm = new(V(6, 8), Right, Hip, Hidden);

    /// <summary>Places of the drops in each picture of a splash.</summary>
    static readonly Vector2[][] Drops =
        [[V(-2, 2), V(1, 4), V(5, 1)], [V(-5, 4), V(0, 8), V(8, 3)], [V(-7, 2), V(-1, 6), V(10, -1)]];

    /// <summary>The end of the spout, and the hand that waits for what comes out of it.</summary>
    static readonly Vector2 Spout = V(15, 39), Palm = V(20, 9);

    /// <summary>
    /// A rest: the goldfish swims up into the head, comes flying out of the spout, and is put back.
    /// </summary>
    static readonly Beat[] Scene =
    [
        Calm, Swims(4, 7, Left), Swims(3, 8, Left), Swims(5, 7, Right), Swims(8, 6, Right), Swims(7, 5, Up), Swims(6, 4, Up),
        Swims(6, 11, Up, 4), Gone(6), Gone(9), Gone(0), Knocks(0), Knocks(2), Knocks(0), Knocks(2), Knocks(0), Gone(0),
        Gone(0) with { Splash = 1, Wet = Spout }, Flies(19, 43, Up, 2), Flies(21, 46, Right, 3), Flies(23, 46, Right),
        Flies(24, 43, Down), Flies(24, 36, Down), Flies(23, 26, Down), Flies(21, 15, Down),
        Held(0, Left, 1), Held(-3, Right, 2), Held(0, Left, 3), Held(1, Right), Held(0, Left), Held(0, Left),
        new(V(15, 11), Left, Hip, V(15, 8)), new(V(8, 9), Left, Hip, V(11, 6), 1, V(9, 10), 5), Swims(4, 8, Left, 8),
        Swims(4, 7, Left, 10), Swims(6, 8, Right), Calm,
    ];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_garden_can_new", Calm),
        Tape("body_garden_can_new_idle", Scene),
        Tape("body_garden_can_new_slosh",
            Calm, Swims(5, 8, Right) with { Slops = 2 }, Calm, Swims(7, 7, Right) with { Slops = -2 }),
        Turned("body_garden_can_new", Neck, Half, (p, turn) =>
            Paint(p, Calm with { Near = V(Way(turn, Hip.X, -12), 4), Far = V(Way(turn, Hidden.X, 12), 4) }, turn),
            NewGardenHeads.Waterer),
        new("body_garden_can_new_work", 2 * Half, High, Pours + 1, foot: (Half, 0), Pour, outlined: false),
    ];

    static Beat Swims(float x, float y, Vector2 looks, int bubbles = 0) =>
        Calm with { Fish = V(x, y), Looks = looks, Bubbles = bubbles };
    static Beat Gone(int bubbles) => Calm with { Fish = null, Bubbles = bubbles };

    /// <summary>The waterer knocks at its window.</summary>
    static Beat Knocks(int x) => Gone(0) with { Near = V(x, 6 + x) };

    static Beat Flies(float x, float y, Vector2 looks, int splash = 0) =>
        new(V(x, y), looks, Hip, y > 40 ? V(14, 6) : Palm, splash, Spout);

    static Beat Held(float up, Vector2 looks, int splash = 0) =>
        new(Palm + V(0, 5 + up), looks, Hip, Palm + V(0, up), splash, Palm + V(0, 5));

    static Sheet Tape(string name, params Beat[] beats) => new(name, 2 * Half, High, beats.Length, foot: (Half, 0), (c, frame) =>
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        Paint(p, beats[frame], turn: 0);
        p.Put(c, relief: 0);
    });

    static void Paint(Piece p, Beat now, int turn)
    {
        if (now.Far != Hidden && turn < 2) Arm(p, V(8, 9), now.Far, Ramp.Leaf, side: 1);
        Trunk(p, Ramp.Leaf, Neck + 1, turn);
        var pane = Pane - V(Way(turn, 0, 6), 0);
        Edged(p, Ball(pane, 6.6f).Flat(), Ramp.SteelLight.Brighter(1));
        p.Recess(Ball(pane, 5.3f).Flat(), Ramp.Glass, () =>
        {
            p.Brighten(Poly(pane.X - 6, pane.Y + 3 + now.Slops, pane.X - 6, pane.Y + 9, pane.X + 6, pane.Y + 9,
                pane.X + 6, pane.Y + 3 - now.Slops), 1.5f);
            if (now.Fish is { } fish && Vector2.Distance(fish, Pane) < 7) Fish(p, fish + pane - Pane, now.Looks);
            if (now.Bubbles > 0)
                foreach (var (x, y) in ((int, int)[])[(-1, 0), (1, 2), (0, -3)])
                    p.Dot(pane.X + x, now.Bubbles + y, Ramp.Ivory, Tone.High);
        });
        if (now.Fish is { } flying && Vector2.Distance(flying, Pane) >= 7) Fish(p, flying, now.Looks);
        if (turn > 1) Arm(p, V(Way(turn, 4, 10.5f), 9), now.Far, Ramp.Leaf, side: 1);
        if (now.Near is { } near) Arm(p, V(Way(turn, -7, -10.5f), 9), near, Ramp.Leaf);
        if (now.Splash > 0)
            foreach (var drop in Drops[now.Splash - 1]) p.Mark(Ball(now.Wet + drop, 1, 1.2f), Ramp.Glass.Brighter(2));
    }

    /// <summary>A goldfish with a fan for a tail.</summary>
    static void Fish(Piece p, Vector2 at, Vector2 looks)
    {
        p.Mark(Capsule(at - looks * 2, at - looks * 4, .6f, 1.6f), RobotRamps.Miner.Brighter(2));
        p.Mark(Ball(at, looks.X == 0 ? 1.9f : 3, looks.X == 0 ? 3 : 1.9f), RobotRamps.Miner.Brighter(1));
        p.Dot(at.X + looks.X * 1.5f, at.Y + .5f + looks.Y, Ramp.Rubber, Tone.Shadow);
    }

    /// <summary>
    /// The head is pushed over from behind until its spout points down. PartsBaked tells the game where the water begins.
    /// </summary>
    static void Pour(Canvas c, int frame)
    {
        float tip = Timing.Eased(frame, 1, Pours) * -1.15f;
        var trunk = c.Layer();
        var p = new Piece(-Half, 0, 2 * Half, High);
        Vector2 neck = V(Timing.Eased(frame, 1, Pours) * 2, Neck + Timing.Eased(frame, 0, 3) * 2);
        Vector2 On(Vector2 spot) => neck + Vector2.Transform(spot, Matrix3x2.CreateRotation(tip));
        Paint(p, Calm with { Fish = V(6, 8 - frame * .7f), Near = null }, turn: 0);
        p.Put(trunk, relief: 0);
        trunk.Outline();
        var head = c.Layer();
        if (frame < 2) NewGardenHeads.Waterer(head, neck, turn: 0);
        else
        {
            var can = NewGardenHeads.Can(turn: 0);
            foreach (int eye in (int[])[-1, 4]) can.Mark(Box(eye, 5, 3, 1.5f), Ramp.Green.Brighter(1));
            can.Put(head, neck, tip, relief: 0);
        }
        head.Outline();
        trunk.Lay(head);
        c.Lay(trunk);
        var (hand, arm) = (new Piece(-Half, 0, 2 * Half, High), c.Layer());
        Arm(hand, V(-7, 9), frame == 0 ? V(-11, 9) : On(V(-11, 2)), Ramp.Leaf);
        hand.Put(arm, relief: 0);
        arm.Outline();
        c.Lay(arm);
    }
}
