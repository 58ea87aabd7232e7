using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The workers' six legs in the second look, each in a small boot. At rest they stand in line and drum on the ground.
/// </summary>
static class NewHexapod
{
    const int Mount = 15;

    public static readonly Sheet[] Sheets = [.. new NewSixLegs("chassis_hexapod_new", Half: 28, High: 20, Reach: 17,
        Cycle: 6, Planted: 4, Pace: 2, Paint).Tapes(work: .3f, Drum)];

    /// <summary>One boot after the other taps, from the front to the back, three times.</summary>
    static Vector2 Drum(SpiderChassis.Seat seat, int frame) =>
        V(0, seat.Near && frame is >= 20 and < 35 && (frame - 20) % 5 == 1 - seat.I ? 2 : 0);

    static void Paint(Piece p, NewSixLegs.Pose pose)
    {
        foreach (var leg in pose.Far) Leg(p, leg, pose, brighter: -1);
        Hips(p, Mount + pose.Up);
        foreach (var leg in pose.Near) Leg(p, leg, pose, brighter: 0);
    }

    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, NewSixLegs.Leg leg, NewSixLegs.Pose pose, float brighter)
    {
        var (foot, facing) = (leg.Foot, pose.Facing);
        Vector2 hip = V(leg.Side * 8, 10 + pose.Up), ankle = foot + V(-.5f * facing, 4);
        var knee = V(leg.Side * 15.5f, 12.5f - 3 * MathF.Abs(leg.Depth) + foot.Y / 2);
        Edged(p, Capsule(hip, knee, 1.8f), Ramp.Steel.Brighter(brighter + .5f));
        Edged(p, Capsule(knee, ankle, 2.3f), RobotRamps.Overall.Brighter(brighter + 1));
        if (MathF.Abs(leg.Side) > .4f) Edged(p, Ball(knee, 2.7f), Ramp.Ivory.Brighter(brighter + .5f));
        float half = float.Lerp(3.8f, 4.6f, MathF.Abs(facing));
        var boot = Edged(p, Pod(foot + V(.5f * facing, 0), half, 5.4f, boxy: 2.6f).And(Rows(foot.Y, 30)),
            RobotRamps.Boots.Brighter(brighter + .5f));
        p.Coat(boot.And(Rows(foot.Y, foot.Y + 1)), Ramp.Rubber);
    }
}
