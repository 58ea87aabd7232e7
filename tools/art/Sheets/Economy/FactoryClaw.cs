using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The arm that fetches ore. It holds the claw by the middle of the picture's upper edge.</summary>
static class FactoryClaw
{
    /// <summary>
    /// Size of the claw, and length of a link of the arm that carries it. The game has them as FactoryArm.CLAW_H and LINK_HALF.
    /// </summary>
    const int Wide = 34, High = 22, Link = 46;

    /// <summary>
    /// How far the tips are from the middle, frame by frame: it shuts on a chunk, shuts on nothing, scrapes, feels, droops.
    /// The game picks the frames by number (FactoryArm.F_OPEN and the constants after it).
    /// </summary>
    static readonly float[] Spread = [14, 13, 12, 11, 10.5f, 10, 8, 6, 4, 2, 5, 5, 8, 4, 3, 2];

    /// <summary>The frame from which the claw droops (FactoryArm.F_SAD).</summary>
    const int FirstLimp = 14;

    /// <summary>Pixels by which the fingers lean to the side in each frame.</summary>
    static readonly float[] Lean = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 3, -3, 2, -1, 1, 2];

    /// <summary>
    /// The claw, the three links of the arm from the factory's wall outwards, and the port in the wall out of which they slide.
    /// </summary>
    public static readonly Sheet
        Claw = new("factory_arm_claw", Wide, High, Spread.Length, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, Spread[frame], Lean[frame], limp: frame >= FirstLimp)),
        Boom = new("factory_arm_boom", Link, 8, frames: 3, foot: (Link / 2, 1), (c, link) =>
        {
            float thick = 3 - link * .5f;
            c.Paint(Box(-Link / 2 + 1, 3 - thick, Link - 2, 2 * thick), link == 1 ? Ramp.Hazard : Ramp.Steel, Relief.Strong);
            c.Paint(Box(-Link / 2 + 1, 0, 3, 6), Ramp.SteelDark, Relief.Strong);
            for (int x = -15; x < 20; x += 9) c.Rivets(V(x, 3));
        }),
        Port = new("factory_arm_port", 12, 32, frames: 1, foot: (6, 0), (c, _) =>
        {
            c.Paint(Box(-4, 1, 8, 30), Ramp.Steel, Relief.Strong);
            c.HazardStripes(-4, 2, 4, 28);
            c.Paint(Box(0, 4, 4, 24), Ramp.Rubber, Relief.None);
        });

    static void Paint(Canvas c, float spread, float lean, bool limp)
    {
        const float Knuckle = High - 4;
        float elbow = limp ? 7 : 6 + spread * .45f, tipY = limp ? 3 : 2.5f;
        for (int side = -1; side <= 1; side += 2)
        {
            var joint = V(side * elbow, 12);
            c.Paint(Capsule(V(side * 3, Knuckle), joint, 2, 1.7f), Ramp.Hazard, Relief.Strong);
            c.Paint(Capsule(joint, V(side * spread + lean, tipY), 1.7f, 1), Ramp.Steel, Relief.Strong);
            c.Paint(Ball(joint, 1.8f), Ramp.Copper, Relief.None);
        }
        c.Paint(Pod(V(0, Knuckle), 6, 3, boxy: 3), Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Dot(0, Knuckle, limp ? Ramp.Alarm : Ramp.Cyan, Tone.Lit);
    }
}
