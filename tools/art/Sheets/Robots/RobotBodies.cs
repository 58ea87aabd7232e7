using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A trunk with its tool. Five poses each: at rest, three in a circle of which the first also fires, and pushed forward.
/// Nothing hangs below the seat.
/// </summary>
static class RobotBodies
{
    const int Rest = 0, Fire = 1, Push = 4, Poses = 5;

    /// <summary>The game cuts the drill of a miner's wreck out of this sheet from column 37 on: the trunk ends there.</summary>
    const int DrillHalf = 29;

    public static readonly Sheet[] Sheets =
    [
        Body("body_worker_hammer", Trade.Worker, 15, (c, pose) =>
        {
            var hand = pose switch { 1 => V(4, 14), 2 => V(12, 12), 3 => V(12, 5), Push => V(14, 8), _ => V(10, 5) };
            float angle = pose switch { 1 => 1.2f, 2 => -.5f, 3 => -1.5f, Push => -1.3f, _ => -1.1f };
            Hammer(c, hand, angle);
            return hand;
        }),
        Body("body_worker_drill", Trade.Miner, 15, (c, pose) =>
        {
            var hand = V(pose == Push ? 8 : 5 + pose % 2, 6);
            Drill(c, hand, pose);
            return hand;
        }, half: DrillHalf),
        Body("body_worker_welder", Trade.Repairman, 15, (c, pose) =>
        {
            var hand = pose switch { 1 => V(12, 5.5f), 2 => V(9, 8.5f), 3 => V(6, 5.5f), Push => V(9, 2.5f), _ => V(6, 2.5f) };
            Welder(c, hand, lit: pose != Rest);
            return hand;
        }),
        Body("body_garden_spade", Trade.Gardener, 23, (c, pose) =>
        {
            var hand = pose switch { 1 => V(10, 16), 2 => V(12, 13), 3 => V(12, 9), Push => V(15, 11), _ => V(10, 12) };
            Spade(c, hand, pose switch { 1 => -.9f, 2 => -.5f, 3 => -.1f, Push => .5f, _ => .15f });
            return hand;
        }),
        Stow("body_garden_spade_stow"),
        Body("body_garden_can", Trade.Gardener, 15, (c, pose) =>
        {
            var hand = V(pose == Push ? 13 : 10, 10 + (pose is 2 or 3 ? 1 : 0));
            Can(c, hand, pose == Rest ? 0 : -.35f);
            return hand;
        }),
        Body("body_garden_tentacles", Trade.Gardener, 15, (c, pose) =>
        {
            Mouth(c);
            for (int i = 0; i < 3; i++) Tentacle(c, i, pose);
            return null;
        }),
        Body("body_garden_tentacles_work", Trade.Gardener, 15, (c, _) =>
        {
            Mouth(c);
            return null;
        }),
        Body("body_soldier_mg", Trade.Soldier, 22, (c, pose) =>
        {
            int kick = pose == Fire ? 2 : 0;
            MachineGun(c, V(6 - kick, 8));
            return V(6 - kick, 6);
        }),
        Body("body_soldier_rocket", Trade.Soldier, 22, (c, pose) =>
        {
            Launcher(c, pose == Fire);
            return V(9, 9);
        }),
        Body("body_soldier_laser", Trade.Soldier, 22, (c, pose) =>
        {
            Laser(c, V(6, 8), pose == Fire);
            return V(6, 6);
        }),
    ];

    /// <summary>The painter draws the tool and answers where the near hand holds it, if one does.</summary>
    static Sheet Body(string name, Trade trade, int mount, Func<Canvas, int, Vector2?> tool, int half = 42) =>
        new(name, 2 * half, mount + 18, Poses, (half, 0), (c, pose) =>
    {
        var shoulder = V(-1, trade == Trade.Gardener ? 10 : mount - 5);
        Trunk(c, trade, mount);
        if (tool(c, pose) is not { } hand) return;
        Arm(c, trade, shoulder, hand);
    });

    /// <summary>The planter swings its spade over the shoulder and onto its back, where the long arms need room.</summary>
    static Sheet Stow(string name)
    {
        const int FRAMES = 8, MOUNT = 23;
        return new(name, 84, MOUNT + 18, FRAMES, (42, 0), (c, frame) =>
        {
            float k = frame / (FRAMES - 1f), turn = .15f + 3.4f * k;
            var hand = V(10 - 21 * k, 12 + 9 * MathF.Sin(MathF.PI * k));
            if (k > .5f) Spade(c, hand, turn);
            Trunk(c, Trade.Gardener, MOUNT);
            if (k <= .5f) Spade(c, hand, turn);
            if (k < 1) Arm(c, Trade.Gardener, V(-1, 10), k > .5f ? V(-4, 14 - 4 * k) : hand);
        });
    }

    static void Trunk(Canvas c, Trade trade, int mount)
    {
        bool soldier = trade == Trade.Soldier;
        float chest = soldier ? 9 : 7.6f, low = mount > 15 && !soldier ? 7.5f : mount - 7.5f;
        if (trade == Trade.Repairman) Tank(c);
        else
        {
            c.Paint(Pod(V(-chest, low), 3.4f, 5.6f, 3), trade.Plate, 0, Join.Deep);
            c.Rivets(V(-chest - 2, low + 3), V(-chest - 2, low - 3));
        }
        if (mount > 15) c.Paint(soldier ? Drum(-5, 0, 10, mount - 8) : Drum(-2.5f, 10, 5, mount - 10), Ramp.Steel, 0, Join.Deep);
        if (mount > 15 && !soldier)
            for (int y = 16; y < mount - 1; y += 2) c.Line(V(-2, y), V(1, y), Ramp.Steel, Ramp.Shadow);
        c.Paint(Pod(V(0, low), chest, 7.4f, 3.2f), trade.Coat, 1, Join.Deep);
        c.Paint(Box(-chest + 1, low - 5, 2 * chest - 2, 1), Ramp.SteelDark, 0, Join.None);
        c.Paint(Box(2, low - 3, 4, 4), Ramp.Ivory, 1);
        c.Paint(Box(3, low - 2, 2, 1), trade.Eye, 1, Join.None);
        c.Paint(Box(-4, mount - 2, 8, 2), Ramp.SteelDark, 1, Join.Deep);
    }

    /// <summary>The torch's gas, on the back; its hose runs over the shoulder.</summary>
    static void Tank(Canvas c)
    {
        c.Paint(Pod(V(-10, 6), 3.4f, 7, 3.4f), Ramp.Valve, 1, Join.Deep);
        c.Paint(Box(-13, 4, 6, 2), Ramp.Ivory, 1, Join.None);
        c.Paint(Box(-11, 12, 3, 3), Ramp.Light, 1, Join.Deep);
    }

    static void Arm(Canvas c, Trade trade, Vector2 shoulder, Vector2 hand)
    {
        var elbow = (shoulder + hand) / 2 - V(1, 3);
        c.Paint(Capsule(shoulder, elbow, 2.1f), Ramp.Steel, 0, Join.Deep);
        c.Paint(Capsule(elbow, hand, 1.9f), Ramp.Light, 0, Join.Deep);
        c.Paint(Ball(shoulder, 3.2f), trade.Coat, 1, Join.Deep);
        c.Paint(Ball(hand, 2), Ramp.SteelDark, 1);
    }

    static void Hammer(Canvas c, Vector2 hand, float angle)
    {
        c.Paint(Box(hand.X - 1, hand.Y - 3, 2, 14).Turned(hand, angle), Ramp.Bark, 1);
        c.Paint(Pod(hand + V(0, 12), 5.5f, 3, 4).Turned(hand, angle), Ramp.Steel, 1, Join.Deep);
        c.Paint(Box(hand.X - 2, hand.Y + 9, 3, 6).Turned(hand, angle), Ramp.Cloth, 1);
    }

    static void Drill(Canvas c, Vector2 hand, int turn)
    {
        var nose = hand + V(6, 0);
        c.Paint(Pod(hand + V(2, 0), 5, 4.4f, 3), Ramp.Copper, 1, Join.Deep);
        c.Paint(Slab(nose + V(0, 4.5f), nose + V(4, 4), nose + V(14, .6f), nose + V(14, -.6f), nose + V(4, -4), nose + V(0, -4.5f)), Ramp.Light, 0, Join.Deep);
        for (int i = 0; i < 4; i++)
        {
            float x = (i * 4 + turn * 2) % 13, half = 4.4f - x * .3f;
            c.Line(nose + V(x - 1, half), nose + V(x + 1, -half), Ramp.SteelDark, Ramp.Base);
        }
        c.Paint(Box(nose.X - 2, nose.Y - 5, 2, 10), Ramp.SteelDark, 1);
    }

    static void Welder(Canvas c, Vector2 hand, bool lit)
    {
        c.Paint(Pod(hand + V(2, 0), 4.4f, 3, 3), Ramp.Steel, 1, Join.Deep);
        c.Paint(Capsule(hand + V(5, 0), hand + V(11, 2), 1.4f), Ramp.Copper, 1);
        c.Line(hand + V(-1, 4), hand + V(-9, 5), Ramp.Hose, Ramp.Lit, 2);
        if (lit)
        {
            c.Light(hand + V(13, 2.5f), 2, Ramp.Energy, .6f);
            Effects.Sparks(c, hand + V(15, 3), (int)hand.Y);
        }
        else c.Light(hand + V(12.5f, 2.5f), 1, Ramp.Energy, .2f);
    }

    static void Spade(Canvas c, Vector2 hand, float angle)
    {
        c.Paint(Box(hand.X - 1, hand.Y - 5, 2, 17).Turned(hand, angle), Ramp.Bark, 1);
        c.Paint(Box(hand.X - 3, hand.Y + 11, 6, 2).Turned(hand, angle), Ramp.Steel, 1);
        var blade = Slab(hand + V(-3.5f, -4), hand + V(3.5f, -4), hand + V(3, -8), hand + V(0, -11), hand + V(-3, -8));
        c.Paint(blade.Turned(hand, angle), Ramp.Light, 1, Join.Deep);
    }

    static void Can(Canvas c, Vector2 hand, float tilt)
    {
        c.Paint(Ring(hand + V(1, -1), 5, 3.6f).Turned(hand, tilt), Ramp.Steel, 1);
        c.Paint(Slab(hand + V(4, -6), hand + V(13, 2), hand + V(15, 1), hand + V(6, -9)).Turned(hand, tilt), Ramp.Glass, 0);
        c.Paint(Drum(hand.X - 4, hand.Y - 10, 10, 8).Turned(hand, tilt), Ramp.Glass, 1, Join.Deep);
        c.Paint(Ball(hand + V(15, 2), 2.2f).Turned(hand, tilt), Ramp.Glass, 1, Join.Deep);
        if (tilt == 0) return;
        for (int i = 0; i < 5; i++) c.Dot(hand.X + 17 + i % 3, hand.Y - 6 - i * 2 % 9, Ramp.Glass, Ramp.High);
    }

    /// <summary>Three ports, out of which the arms come. At work the game draws longer ones there.</summary>
    static void Mouth(Canvas c)
    {
        c.Paint(Capsule(V(3, 3), V(9, 11), 4, 3.4f), Ramp.Teal, 0, Join.Deep);
        for (int i = 0; i < 3; i++) c.Paint(Ball(Port(i), 1.8f), Ramp.SteelDark, 0);
    }

    static Vector2 Port(int i) => V(11 - 3 * i, 12 - 4 * i);

    /// <summary>A soft arm that waves, with a claw for fruit.</summary>
    static void Tentacle(Canvas c, int arm, int pose)
    {
        var from = Port(arm);
        float reach = (pose == Push ? 16 : 12) + 2 * arm;
        for (int i = 0; i <= 8; i++)
        {
            float t = i / 8f, wave = MathF.Sin(t * 5 + pose * 1.6f + arm * 2) * 2.2f * t;
            var to = from + V(reach * t, (1 - arm) * 4 * t + wave);
            c.Paint(Ball(to, 2.1f - t), arm == 1 ? Ramp.Teal : Ramp.Leaf, 1, i == 0 ? Join.Deep : Join.Soft);
            if (i == 8) c.Stamp(to + V(0, -1), Ramp.Ivory, ".44", "4..", ".33");
        }
    }

    /// <summary>The muzzles of the guns are where the game's shots begin, not far before the face; so they are thick instead of long.</summary>
    static void MachineGun(Canvas c, Vector2 at)
    {
        c.Paint(Pod(at + V(0, -5), 4.4f, 4, 4), Ramp.Olive, 1, Join.Deep);
        c.Paint(Box(at.X - 7, at.Y - 3, 13, 8), Ramp.Steel, 1, Join.Deep);
        foreach (int y in (int[])[-2, 2]) c.Paint(Box(at.X + 6, at.Y + y, 8, 2), Ramp.Light, 1);
        c.Paint(Box(at.X + 11, at.Y - 3, 3, 8), Ramp.SteelDark, 1, Join.Deep);
        c.Paint(Box(at.X - 5, at.Y + 2, 7, 1), Ramp.Cyan, 1, Join.None);
    }

    /// <summary>A rack of tubes on the back that looks up over the head, and the pad that it is fired from.</summary>
    static void Launcher(Canvas c, bool fires)
    {
        const float TILT = 1.05f;
        var end = V(-12, 24);
        foreach (int side in (int[])[-1, 1])
            if (!fires || side < 0) c.Paint(Ball(end + V(1.5f, 2.8f * side), 2.6f).Turned(end, TILT), Ramp.Valve, 1, Join.Deep);
        c.Paint(Box(end.X - 16, end.Y - 6, 16, 12).Turned(end, TILT), Ramp.Olive, 1, Join.Deep);
        c.Paint(Box(end.X - 6, end.Y - 6, 3, 12).Turned(end, TILT), Ramp.Cloth, 1, Join.None);
        c.Paint(Box(end.X - 16, end.Y, 16, 1).Turned(end, TILT), Ramp.SteelDark, 0, Join.None);
        c.Paint(Box(8, 8, 7, 6), Ramp.SteelDark, 1, Join.Deep);
        c.Paint(Box(9, 10, 5, 3), Ramp.Alarm, 1, Join.None);
    }

    static void Laser(Canvas c, Vector2 at, bool fires)
    {
        c.Paint(Pod(at + V(-2, 0), 8, 5, 4), Ramp.Ivory, 1, Join.Deep);
        c.Paint(Box(at.X + 5, at.Y - 1, 8, 3), Ramp.Steel, 1, Join.Deep);
        for (int i = 0; i < 3; i++) c.Paint(Box(at.X + 5 + i * 3, at.Y - 4 + i, 2, 9 - 2 * i), Ramp.SteelDark, 1);
        c.Paint(Box(at.X - 7, at.Y, 9, 2), Ramp.Energy, 1, Join.None);
        c.Light(at + V(13.5f, .5f), fires ? 2.4f : 1.4f, Ramp.Energy, fires ? .8f : .3f);
    }
}
