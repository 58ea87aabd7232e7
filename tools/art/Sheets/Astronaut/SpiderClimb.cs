using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The pilot in the spider's cabin, on the way over its rim, and down. The game places each drawing and may turn it round.
/// </summary>
static class SpiderClimb
{
    const int Frames = SpiderCabinData.AstroFrames;

    public static readonly Sheet[] Sheets =
    [
        new("astro_spider_cabin", 24, 30, Frames, foot: (12, 3), (c, i) => Paint(c, i)),
        // His shape in the colour of the lid's glass, which the game lays over him where he is seen through it.
        new("astro_spider_cabin_glass", 24, 30, Frames, foot: (12, 3), (c, i) =>
        {
            Paint(c, i);
            c.Outline();
            c.Repaint(WalkerRamps.Tint);
        }, outlined: false),
    ];

    /// <summary>The point of the spider at which the game holds the drawing in which he sits (SpiderCabinData.seat).</summary>
    static readonly Vector2 seat = V(9, 16);

    static void Paint(Canvas c, int i)
    {
        if (i > 0) Astronaut.Paint(c, Drawing(i));
        else Pilot.Seated(c, SpiderHull.Glass(more: 0).Moved(-seat.X, -seat.Y), SpiderHull.Helmet - seat, turn: 0, outlined: false);
    }

    static readonly Posture
        sits = new(Head: V(.5f, 11), Hip: V(-1.5f, 3.6f),
            NearFoot: V(3.5f, 1), FarFoot: V(4.5f, 1), NearHand: V(4, 5), FarHand: V(5, 5.4f)),
        holds = new(V(1.5f, 11.4f), V(0, 4.4f), V(-1.6f, 0), V(1.4f, 0), V(4.5f, 7), V(5, 7.6f)),
        balances = holds with { NearHand = V(-3, 7), FarHand = V(4, 8) },
        swings = new(V(1, 10.8f), V(-.5f, 4.6f), V(4, 4), V(-1.6f, 0), V(3.4f, 5), V(4, 5.4f)),
        crouches = new(V(1.5f, 8.8f), V(-1.4f, 3), V(-1, 0), V(1.6f, 0), V(2.6f, 2.4f), V(3.4f, 2.6f)),
        leaps = new(V(1, 11.6f), V(0, 4.6f), V(-3, 1), V(3, 2), V(-4, 9), V(5, 9.4f));

    /// <summary>Gets up (1), climbs over the rim (21), jumps (61), lands (85), stands (100), walks (101).</summary>
    static Posture Drawing(int i) => i switch
    {
        < 21 => Between(i, 1, 21, sits, holds),
        < 41 => Between(i, 21, 41, holds, swings),
        < 61 => Between(i, 41, 61, swings, balances),
        < 69 => Between(i, 61, 69, balances, crouches),
        < 76 => Between(i, 69, 76, crouches, leaps),
        < 85 => Between(i, 76, 85, leaps, crouches.Moved(V(0, 1))),
        < 100 => Between(i, 85, 100, crouches, Posture.Stands),
        100 => Posture.Stands,
        _ => AstronautMoves.Walk((i - 101) / 8f),
    };

    static Posture Between(int i, int from, int to, Posture a, Posture b) =>
        Posture.Mix(a, b, Noise.Ease((i - from) / (float)(to - from)));
}
