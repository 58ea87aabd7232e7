using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What robots stand on. Eight frames make a walk, in which the ground passes by as many pixels as the game's catalogue says;
/// the ninth is the stance for work. A hovering chassis has one frame.
/// </summary>
static class RobotChassis
{
    const int Walk = 8;

    public static readonly Sheet[] Sheets =
    [
        Legs("chassis_biped", Trade.Any, 19, 1),
        Legs("chassis_garden_legs", Trade.Gardener, 20, 1),
        Legs("chassis_chicken", Trade.Soldier, 21, -1),
        Spider("chassis_hexapod", Trade.Any, 14, 16),
        Spider("chassis_garden_spider", Trade.Gardener, 11, 12),
        Spider("chassis_soldier_spider", Trade.Soldier, 14, 16),
        Tracks("chassis_worker_tracks", Trade.Any, 17, 13),
        Tracks("chassis_garden_tracks", Trade.Gardener, 13, 12),
        Tracks("chassis_tracks", Trade.Soldier, 16, 14),
        Hover("chassis_worker_hover", Trade.Any, 18),
        Hover("chassis_garden_hover", Trade.Gardener, 9),
        Hover("chassis_jet", Trade.Soldier, 18),
        Wheels("chassis_worker_wheels", Trade.Any, 18, 5),
        Wheels("chassis_garden_wheels", Trade.Gardener, 10, 4),
        Wheels("chassis_soldier_wheels", Trade.Soldier, 17, 4.2f),
    ];

    /// <param name="knee">1 bends the knees forward, as people's; −1 backward, as birds'.</param>
    static Sheet Legs(string name, Trade trade, int mount, int knee) => Moving(name, 44, mount, (c, frame) =>
    {
        int bob = Bob(frame);
        foreach (bool near in (bool[])[false, true])
        {
            var foot = frame == Walk ? new Foot(near ? -6 : 6) : Step(frame + (near ? 0 : Walk / 2), 3);
            var hip = V(near ? -1 : 2, mount - 4 + bob);
            Leg(c, trade, hip, foot, knee, near ? 0 : -1);
            if (!near) Hips(c, trade, mount + bob);
        }
    });

    static void Leg(Canvas c, Trade trade, Vector2 hip, Foot foot, int way, int shift)
    {
        var ankle = V(foot.X - 1, 3.5f + foot.Lift);
        var knee = Knee(hip, ankle, (hip.Y - 2) / 2, way);
        c.Paint(Capsule(hip, knee, 2.4f, 2), Ramp.Steel, shift, Join.Deep);
        c.Paint(Capsule(knee, ankle, 2.6f, 1.8f), trade.Coat, shift, Join.Deep);
        c.Paint(Ball(knee, 1.8f), Ramp.Light, shift);
        var sole = V(foot.X, foot.Lift);
        c.Paint(Slab(sole + V(-4, 0), sole + V(-4, 2), sole + V(-2, 4), sole + V(2, 4), sole + V(6, 2), sole + V(6, 0)), Ramp.SteelDark, shift + 1, Join.Deep);
        c.Paint(Box(sole.X + 3, sole.Y, 3, 2), trade.Plate, shift + 1, Join.None);
    }

    static void Hips(Canvas c, Trade trade, int top)
    {
        c.Paint(Pod(V(0, top - 3), 6.5f, 3.6f, 3), Ramp.Arm, 1, Join.Deep);
        c.Paint(Box(-4, top - 5, 8, 3), trade.Coat, 0);
        Seat(c, top, 5);
    }

    /// <summary>The turntable under the body; it reaches into it, so that no gap opens when the body bobs.</summary>
    static void Seat(Canvas c, int top, int half)
    {
        c.Paint(Box(-half, top - 1, 2 * half, 2), Ramp.SteelDark, 1, Join.Deep);
        c.Paint(Box(1 - half, top, 2 * half - 2, 2), Ramp.Steel, 0, Join.None);
    }

    static Sheet Spider(string name, Trade trade, int mount, int stride) => Moving(name, 56, mount, (c, frame) =>
    {
        int bob = Bob(frame), low = mount - 5 + bob;
        float step = stride / (float)Walk;
        Feet(c, trade, frame, step, low, near: false);
        c.Paint(Pod(V(0, low), 11, 4.4f, 2.6f), trade.Coat, 0, Join.Deep);
        c.Paint(Box(-9, low - 1, 18, 1), Ramp.SteelDark, 0, Join.None);
        Lamp(c, V(9, low + 1), trade.Eye);
        Seat(c, mount + bob, 5);
        Feet(c, trade, frame, step, low, near: true);
    });

    /// <summary>Three legs on each side; neighbours step in turn.</summary>
    static void Feet(Canvas c, Trade trade, int frame, float step, int low, bool near)
    {
        for (int i = -1; i <= 1; i++)
        {
            int half = (i + (near ? 0 : 1)) % 2 == 0 ? 0 : Walk / 2;
            var foot = frame == Walk ? default : Step(frame + half, step);
            float spread = i * 13 + (near ? 0 : 3);
            var ankle = V(spread + foot.X, foot.Lift + 1);
            var hip = V(i * 7, low);
            var knee = V((hip.X + ankle.X) / 2 + i * 4, low + 6 - Math.Abs(i));
            if (i == 0) knee = V(hip.X + (near ? -3 : 3), low + 3);
            int shift = near ? 0 : -1;
            c.Paint(Capsule(hip, knee, 1.9f, 1.7f), Ramp.Steel, shift, Join.Deep);
            c.Paint(Capsule(knee, ankle, 1.9f, 1), trade.Plate, shift + 1, Join.Deep);
            c.Paint(Ball(knee, 1.7f), trade.Coat, shift + 1);
            c.Paint(Box(ankle.X - 2, foot.Lift, 4, 2), Ramp.SteelDark, shift + 1);
        }
    }

    static Sheet Tracks(string name, Trade trade, int mount, int half) => Moving(name, 44, mount, (c, frame) =>
    {
        const int TALL = 9;
        int roll = frame % Walk;
        c.Paint(Slab(V(3 - half, TALL - 2), V(5 - half, mount), V(half - 6, mount), V(half - 1, TALL - 2)), trade.Coat, 0, Join.Deep);
        c.Paint(Box(4 - half, TALL, 2 * half - 7, 1), trade.Plate, 0, Join.None);
        c.Seam(V(-4, TALL + 1), V(-4, mount - 2));
        c.Rivets(V(-6, mount - 3), V(-2, mount - 3), V(2, mount - 3));
        Seat(c, mount, 5);
        c.Paint(Pod(V(0, TALL / 2f), half, TALL / 2f, 3.4f), Ramp.Arm, 0, Join.Deep);
        for (int x = -half + 2; x < half - 1; x++)
        {
            if (Wrap(x + roll, 4) == 0) c.Dot(x, 0, Ramp.Light, Ramp.Shadow);
            if (Wrap(x - roll, 4) == 0) c.Dot(x, TALL - 1, Ramp.Light, Ramp.Base);
        }
        for (int i = -1; i <= 1; i++) Wheel(c, V(i * (half - 4.5f), TALL / 2f), i == 0 ? 2.2f : 2.9f, roll, Ramp.Light);
        Lamp(c, V(half - 6, mount - 4), trade.Eye);
    });

    /// <summary>Four wheels; only the near ones show whole.</summary>
    static Sheet Wheels(string name, Trade trade, int mount, float radius) => Moving(name, 44, mount, (c, frame) =>
    {
        float axle = radius + .5f, apart = radius + 5;
        foreach (int side in (int[])[-1, 1]) Tyre(c, V(side * apart + 3, axle), radius, frame, -1);
        c.Paint(Pod(V(0, mount - 3), 11, 3.6f, 3), trade.Coat, 0, Join.Deep);
        c.Paint(Box(-9, mount - 4, 18, 1), trade.Plate, 0, Join.None);
        Lamp(c, V(10, mount - 2), trade.Eye);
        Seat(c, mount, 5);
        foreach (int side in (int[])[-1, 1])
        {
            var hub = V(side * apart, axle);
            if (mount > 12) c.Paint(Capsule(V(side * 5, mount - 4), hub, 1.8f), Ramp.Steel, 0, Join.Deep);
            Tyre(c, hub, radius, frame, 0);
        }
    });

    static void Tyre(Canvas c, Vector2 hub, float radius, int frame, int shift)
    {
        c.Paint(Ball(hub, radius), Ramp.Arm, shift, Join.Deep);
        Wheel(c, hub, radius - 1.6f, frame % Walk, Ramp.Light, shift);
    }

    /// <summary>A disc with one spoke right across: half a turn looks like a whole one.</summary>
    static void Wheel(Canvas c, Vector2 hub, float radius, int roll, Ramp ramp, int shift = 0)
    {
        c.Paint(Ball(hub, radius), ramp, shift);
        var (sin, cos) = MathF.SinCos(-MathF.PI * roll / Walk);
        var spoke = V(cos, sin) * (radius - .8f);
        c.Line(hub - spoke - V(.5f, .5f), hub + spoke - V(.5f, .5f), Ramp.SteelDark, Ramp.Shadow);
        c.Dot(hub.X, hub.Y, ramp, Ramp.High);
    }

    static Sheet Hover(string name, Trade trade, int mount) => new(name, 44, mount + 4, 1, (22, 0), (c, _) =>
    {
        int low = mount / 2;
        if (mount > 12) c.Paint(Drum(-4, low, 8, mount - low), Ramp.Steel, 0, Join.Deep);
        for (int i = -1; i <= 1; i++)
        {
            c.Paint(Box(i * 8 - 2, low - 4, 4, 3), Ramp.SteelDark, 1);
            c.Paint(Box(i * 8 - 2, low - 5, 4, 1), Ramp.Energy, 1, Join.None);
        }
        c.Lamps.Add(new(V(0, low - 5), Ramp.Energy[Ramp.Base], .4f, .8f, 8));
        c.Paint(Pod(V(0, low), 14, 3.6f, 2.2f), trade.Coat, 0, Join.Deep);
        c.Paint(Box(-13, low - 1, 26, 1), trade.Plate, 0, Join.None);
        c.Paint(Pod(V(0, low + 2.5f), 8, 2.6f, 2.4f), Ramp.Steel, 1, Join.Deep);
        Seat(c, mount, 5);
    });

    /// <summary>So small that it lights nothing but itself.</summary>
    static void Lamp(Canvas c, Vector2 at, Ramp ramp)
    {
        c.Paint(Box(at.X, at.Y, 2, 2), ramp, 1, Join.None);
        c.Lamps.Add(new(at + V(1, 1), ramp[Ramp.Base], .1f, .3f, 3));
    }

    static Sheet Moving(string name, int width, int mount, Action<Canvas, int> paint) =>
        new(name, width, mount + 4, Walk + 1, (width / 2, 0), paint);

    /// <summary>Five frames on the ground and three in the air.</summary>
    static Foot Step(int frame, float step) => (frame % Walk) switch
    {
        5 => new(-1.6f * step, 2),
        6 => new(0, 3),
        7 => new(1.6f * step, 2),
        var i => new((2 - i) * step),
    };

    static int Bob(int frame) => frame is 2 or 3 or 6 or 7 ? 1 : 0;

    /// <summary>Between hip and ankle, when thigh and shin are equally long.</summary>
    public static Vector2 Knee(Vector2 hip, Vector2 ankle, float bone, int way)
    {
        var along = ankle - hip;
        float half = along.Length() / 2, bend = MathF.Sqrt(Math.Max(4, bone * bone - half * half));
        var side = V(-along.Y, along.X) / (2 * half);
        return (hip + ankle) / 2 + side * bend * way;
    }

    static int Wrap(int v, int n) => (v % n + n) % n;
}
