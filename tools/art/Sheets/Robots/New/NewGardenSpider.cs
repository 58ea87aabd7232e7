using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The gardeners' six legs in the second look: stalks with a leaf for a foot, which hang out of a flower pot. At rest the pot
/// stands on its saucer, the leaves are up, and a ladybird comes by.
/// </summary>
static class NewGardenSpider
{
    const int Mount = 19;

    public static readonly Sheet[] Sheets = [.. new NewSixLegs("chassis_garden_spider_new", Half: 33, High: 26, Reach: 20,
        Cycle: 8, Planted: 5, Pace: 2, Paint).Tapes(work: 1, Dip)];

    /// <summary>
    /// Where the ladybird is in the loop at rest, from the front leaf's tip: it flies in, walks up the leaf and back, and leaves.
    /// </summary>
    static readonly (float At, Vector3 Value)[] Visit =
    [
        (16, new(16, 22, 0)), (21, new(7, 8, 0)), (24, new(-2, 2, 0)), (28, new(-2, 2, 0)), (35, new(-7, 4, 0)),
        (42, new(-7, 4, 0)), (49, new(0, 1, 0)), (52, new(0, 1, 0)), (56, new(8, 9, 0)), (61, new(15, 24, 0)),
    ];

    /// <summary>The leaf gives way while the ladybird sits on it, and swings up after it.</summary>
    static Vector2 Dip(SpiderChassis.Seat seat, int frame) =>
        V(0, seat is not (1, true) ? 0 : frame is >= 24 and < 53 ? -1 : frame == 53 ? 1 : 0);

    static void Paint(Piece p, NewSixLegs.Pose pose)
    {
        foreach (var leg in pose.Far) Leg(p, leg, pose, brighter: -1);
        Pot(p, pose);
        foreach (var leg in pose.Near) Leg(p, leg, pose, brighter: .5f);
        if (pose.Tick is > 16 and < 61) Ladybird(p, pose.Tick);
    }

    /// <summary>It is three pixels long, and has one dot.</summary>
    static void Ladybird(Piece p, int tick)
    {
        var at = Timing.Keyed(tick, Visit);
        float x = 20 + MathF.Round(at.X), y = 7 + MathF.Round(at.Y);
        bool flies = tick is < 24 or > 52, back = tick is > 28 and < 42;
        for (int i = 0; i < 6; i++) p.Dot(x + i % 3, y + i / 3, i == 1 ? Ramp.Rubber : Ramp.Red, i == 1 ? Tone.Base : Tone.Lit);
        p.Dot(x + (back ? -1 : 3), y, Ramp.Rubber, Tone.Base);
        if (flies) p.Dot(x + tick % 2, y + 2, Ramp.Ivory, Tone.High);
    }

    static void Pot(Piece p, NewSixLegs.Pose pose)
    {
        int top = Mount + pose.Up, down = (int)MathF.Round(pose.Rest * 3);
        if (down > 0)
        {
            Edged(p, Box(-6, 5 - down, 12, 4), Ramp.SteelDark.Brighter(1));
            Edged(p, Chamfer(-10, 3 - down, 20, 3, cut: 0, cutBelow: 1), Ramp.Copper.Brighter(1.5f));
        }
        Edged(p, Poly(-7, 5, -10, top - 3, 10, top - 3, 7, 5), Ramp.Copper.Brighter(1));
        Edged(p, Chamfer(-11, top - 5, 22, 6, cut: 1, cutBelow: 1), Ramp.Copper.Brighter(1.5f));
    }

    /// <summary>A stalk and its leaf, which lies on the ground, or at rest hangs out of the pot.</summary>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, NewSixLegs.Leg leg, NewSixLegs.Pose pose, float brighter)
    {
        float side = leg.Side, ahead = MathF.CopySign(1, side);
        Vector2 Way(Vector2 down, Vector2 up) => Vector2.Lerp(leg.Foot + down, up + V(0, leg.Foot.Y), leg.Rest);
        var heel = Way(V(-5 * ahead, 1), V(side * 10, 13 - 2 * leg.Depth));
        var tip = Way(V(6 * ahead, 0), V(side * 26 + 2 * ahead, 12 - 7 * leg.Depth));
        var root = V(side * 8, 14 + pose.Up);
        Edged(p, Horn(root, Vector2.Lerp(V(side * 21, 21 - 3 * MathF.Abs(leg.Depth) + leg.Foot.Y), root, leg.Rest),
            Vector2.Lerp(leg.Foot + V(0, 1), heel, leg.Rest), 1.8f, 1.3f), Ramp.Leaf.Brighter(brighter));
        var blade = Tapered(heel, tip, (Share: 0, Half: .8f), (.2f, 2.6f), (.5f, 3.5f), (.8f, 2.2f), (1, .4f)).And(Rows(0, 40));
        Edged(p, blade, Ramp.Leaf.Brighter(brighter + .5f));
        p.Brighten(Capsule(heel, Vector2.Lerp(heel, tip, .8f), .5f), 1);
    }
}
