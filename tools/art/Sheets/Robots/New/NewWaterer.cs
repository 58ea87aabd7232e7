using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The waterer's body in the second look: a tank with a window, behind which a goldfish lives. It wears its can on the
/// head; to pour, it tips it like a hat.
/// </summary>
static class NewWaterer
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 42, High = 50, Neck = 16;

    /// <summary>Height of the sheet in which it pours: the can goes up above the head.</summary>
    const int PourHigh = 60;

    /// <summary>Middle of the can, from the head's joint while it sits there.</summary>
    static readonly Vector2 CanMiddle = V(-3.5f, 15);

    /// <summary>Where the can's middle is in each picture of the pouring, and by how many radians it is tipped.</summary>
    static readonly (Vector2 Middle, float Tip)[] Tipped =
        [(V(-3.5f, 31), 0), (V(-3, 34), .08f), (V(0, 39), 0), (V(7, 42), -.4f), (V(12, 41), -.8f), (V(14, 39), -1.1f)];

    /// <summary>Middle of the window, from the trunk's.</summary>
    static readonly Vector2 Pane = V(6, 8);

    /// <summary>The near hand on the hip, and the far one while the trunk hides it.</summary>
    static readonly Vector2 Hip = V(-6, 4), Hidden = V(7, 4);

    /// <param name="Fish">Place of the goldfish; null while nobody sees it.</param>
    /// <param name="Looks">Where it looks: a step of one pixel.</param>
    /// <param name="Near">Place of the near hand.</param>
    /// <param name="Far">Place of the other hand.</param>
    /// <param name="Splash">number of the picture of flying drops, which begin at Wet; 0 for none</param>
    /// <param name="Bubbles">Height of the bubbles in the window; 0 for none.</param>
    /// <param name="Slops">Pixels by which the water stands higher on the left and lower on the right.</param>
    readonly record struct Beat(Vector2? Fish, Vector2 Looks, Vector2 Near, Vector2 Far, int Splash = 0, Vector2 Wet = default,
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
        new("body_garden_can_new_work", 2 * Half, PourHigh, Tipped.Length, foot: (Half, 0), Pour, outlined: false),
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
        Arm(p, V(Way(turn, -7, -10.5f), 9), now.Near, Ramp.Leaf);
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
    /// The waterer tips its can like a hat, until water runs out of the spout. PartsBaked tells the game where that begins.
    /// </summary>
    static void Pour(Canvas c, int frame)
    {
        var (middle, tip) = Tipped[frame];
        Form Held(Form form) => form.Turned(CanMiddle, tip).Moved(middle.X - CanMiddle.X, middle.Y - CanMiddle.Y);
        var grip = Held(Ball(CanMiddle + V(10, -3), 1));
        var hand = (grip.Min + grip.Max) / 2;
        Layer(c, p => Paint(p, frame == 0 ? Calm : Calm with { Far = hand }, turn: 0));
        var head = c.Layer();
        if (frame == 0) NewGardenHeads.Waterer(head, V(0, Neck), turn: 0);
        else NewGardenHeads.Bareheaded(head, V(0, Neck), grown: Math.Min(2 * frame - 1, 6));
        head.Outline();
        head.Repaint((_, y, ramp) => y < Neck ? null : ramp);   // the sheet of the head ends there, too
        c.Lay(head);
        if (frame > 0) Layer(c, p =>
        {
            NewGardenHeads.Can(p, turn: 0, Held);
            p.Mark(Held(Box(-5, 13, 2, 2)), Ramp.Amber.Brighter(1));
            Mitten(p, hand);
        });
    }

    static void Layer(Canvas c, Action<Piece> paint)
    {
        var (p, layer) = (new Piece(-Half, 0, 2 * Half, PourHigh), c.Layer());
        paint(p);
        p.Put(layer, relief: 0);
        layer.Outline();
        c.Lay(layer);
    }
}
