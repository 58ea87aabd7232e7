using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The planter, the waterer and the harvester: all green, with a sapling, a flower or fruit on the back.</summary>
static class GardenBodies
{
    /// <summary>Frames in which the planter puts its spade on its back.</summary>
    const int StowFrames = 8;

    /// <summary>Hand and turn of the spade in each pose of the body.</summary>
    static readonly (Vector2 Hand, float Turn)[] SpadeHolds =
        [(V(16, 14), .1f), (V(15, 17), .9f), (V(16, 15), .5f), (V(16, 13), .1f), (V(19, 13), .6f)];

    /// <summary>
    /// Places where the harvester's arms come out. At work the game draws longer arms from there (Tendrils.MOUTH).
    /// </summary>
    static readonly Vector2[] Ports = [V(11, 12), V(8, 8), V(5, 4)];

    /// <summary>The way from each port to the claw of its arm.</summary>
    static readonly Vector2[] Reaches = [V(8, 12), V(17, 6), V(16, 0)];

    public static readonly Sheet[] Sheets =
    [
        Body("body_garden_spade", high: 41, (p, pose) =>
        {
            Planter(p);
            Spade(p, SpadeHolds[pose].Hand, SpadeHolds[pose].Turn);
            Arm(p, V(-6, 16), SpadeHolds[pose].Hand, Ramp.Leaf);
        }),
        // The spade goes over the shoulder onto the back. Then the game draws longer arms, which dig.
        Body("body_garden_spade_stow", high: 41, (p, frame) =>
        {
            float done = frame / (StowFrames - 1f), turn = .1f + 3.3f * done;
            var hand = V(16 - 30 * done, 14 + 6 * done + 7 * MathF.Sin(MathF.PI * done));
            if (done > .5f) Spade(p, hand, turn);
            Planter(p);
            if (done <= .5f) Spade(p, hand, turn);
            if (done < 1) Arm(p, V(-6, 16), done > .5f ? V(-3, 26 - 14 * done) : hand, Ramp.Leaf);
        }, frames: StowFrames),
        Body("body_garden_can", high: 33, (p, pose) =>
        {
            Flowerpot(p);
            Chest(p, Ramp.Leaf, 11);
            var at = pose == Rest ? V(14, 6) : V(pose == Push ? 14 : 13, 7);
            Can(p, at, pose == Rest ? 0 : pose == Fire ? -.2f : -.35f);
            Arm(p, V(-6, 9), at + V(-8, pose == Rest ? 1 : 3), Ramp.Leaf);
        }),
        Body("body_garden_tentacles", high: 33, (p, pose) =>
        {
            Harvester(p);
            for (int arm = 0; arm < Ports.Length; arm++) Tentacle(p, arm, pose);
        }),
        Body("body_garden_tentacles_work", high: 33, (p, _) => Harvester(p)),
    ];

    /// <summary>Tall, in an apron with a packet of seeds, and with a sapling in a sack on its back.</summary>
    static void Planter(Piece p)
    {
        p.Wire(V(-16, 12), V(-18, 24), Ramp.Bark, Tone.Base);
        foreach (var (x, y) in ((int, int)[])[(-21, 22), (-15, 20), (-18, 26)])
            p.Mark(Ball(V(x, y), 2.8f, 2), Ramp.Leaf.Brighter(1));
        p.Add(Pod(V(-14, 8), 5.6f, 6.4f, boxy: 2.4f), Ramp.Dust.Brighter(.5f));
        var chest = Edged(p, Pod(V(0, 8), 11.2f, 16, boxy: 3).And(Rows(0, 24)), Ramp.Leaf.Brighter(.5f));
        p.Coat(chest.And(Poly(-4, 0, -3, 10, 1, 13, 1, 23, 3, 23, 3, 18, 12, 18, 12, 0)), RobotRamps.Straw.Brighter(.5f));
        p.Mark(Box(3, 6, 4, 4), Ramp.Ivory.Brighter(1.5f));
        p.Dot(4, 8, Ramp.RedCloth, Tone.Base);
        p.AddSmooth(Chamfer(1, 2, 8, 5, cut: 0, cutBelow: 1), Ramp.Copper.Brighter(.5f));
    }

    public static void Spade(Piece p, Vector2 hand, float turn)
    {
        Form Held(Form form) => form.Moved(hand.X, hand.Y).Turned(hand, turn);
        p.AddSmooth(Held(Drum(-1.2f, -6, 2.4f, 15)), Ramp.Bark.Brighter(1));
        p.AddSmooth(Held(Box(-3, 8, 6, 2.4f)), Ramp.RedCloth.Brighter(.5f));
        p.Add(Held(Poly(-4.5f, -4, 4.5f, -4, 4, -10, 0, -13, -4, -10)), Ramp.SteelLight.Brighter(1.5f));
        p.Brighten(Held(Box(-.6f, -9, 1.2f, 5)), -1.5f);
    }

    static void Flowerpot(Piece p)
    {
        p.Wire(V(-15, 10), V(-17, 20), Ramp.Leaf, Tone.Base);
        p.Mark(Capsule(V(-17, 13), V(-21, 16), 1, 1.8f), Ramp.Leaf.Brighter(.5f));
        p.Mark(Ball(V(-17.5f, 21.5f), 3.2f), Ramp.Ivory.Brighter(1.5f));
        p.Mark(Ball(V(-17.5f, 21.5f), 1.5f), Ramp.Hazard.Brighter(.5f));
        p.Add(Poly(-17, 2, -19, 10, -9, 10, -9, 2), RobotRamps.Miner);
        p.Add(Box(-20, 9, 11, 3), RobotRamps.Miner.Brighter(.5f));
    }

    static void Can(Piece p, Vector2 at, float tilt)
    {
        Form Held(Form form) => form.Moved(at.X, at.Y).Turned(at, tilt);
        p.AddSmooth(Held(Ring(V(-3, 3), 5.4f, 3.6f)), Ramp.SteelLight.Brighter(.5f));
        p.AddSmooth(Held(Tapered(V(3, -3), V(11, 5), (Share: 0, Half: 2), (1, 1.2f))), Ramp.Glass);
        p.AddSmooth(Held(Tapered(V(9, 3), V(12.5f, 6.5f), (Share: 0, Half: 1.2f), (.7f, 3.2f), (1, 3.2f))),
            Ramp.Hazard.Brighter(1));
        var can = Edged(p, Held(Drum(-5, -5, 10, 10)), Ramp.Glass.Brighter(.5f), bevel: 1);
        p.Coat(can.And(Held(Rows(1, 3))), Ramp.Ivory.Brighter(.5f));
    }

    /// <summary>A basket of fruit on its back, and three ports in its chest.</summary>
    static void Harvester(Piece p)
    {
        foreach (var (x, y) in ((int, int)[])[(-16, 17), (-19, 14), (-13, 14)])
            Edged(p, Ball(V(x, y), 3), Ramp.RedCloth.Brighter(.5f));
        var basket = p.Add(Poly(-19, 1, -22, 12, -9, 12, -9, 1), RobotRamps.Straw.Brighter(.5f));
        for (int y = 3; y < 11; y += 3) p.Brighten(basket.And(Rows(y, y + 1)), -1.5f);
        p.AddSmooth(Box(-23, 11, 14, 2), Ramp.Bark.Brighter(1));
        Chest(p, Ramp.Leaf, 11);
        Shoulder(p, V(-6, 9), Ramp.Leaf);
        Edged(p, Capsule(Ports[2] - V(1, 0), Ports[0] - V(1, 0), 3.6f), Ramp.Ivory.Brighter(1));
        foreach (var port in Ports) p.Mark(Ball(port, 1.8f), Ramp.Rubber);
    }

    /// <summary>A ribbed hose that waves, with a claw for fruit.</summary>
    static void Tentacle(Piece p, int arm, int pose)
    {
        const int Rings = 14;
        var reach = Reaches[arm] + V(pose == Push ? 3 : 0, 0);
        for (int i = 0; i <= Rings; i++)
        {
            float t = i / (float)Rings, wave = MathF.Sin(t * 5 + pose * 1.6f + arm * 2) * 1.4f * t;
            var at = Ports[arm] + V(reach.X * t, reach.Y * t * t + wave);
            p.Mark(Ball(at, 1.5f), Ramp.SteelLight.Brighter(i / 2 % 2 == 0 ? 1.5f : .5f));
            if (i == Rings) p.Mark(Ring(at + V(3, 0), 3, 1.3f).Less(Box(at.X + 4, at.Y - 1, 3, 2)), Ramp.Ivory.Brighter(1.5f));
        }
    }
}
