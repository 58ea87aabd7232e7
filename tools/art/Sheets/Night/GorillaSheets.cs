using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A sloping back over fists as large as its head. The body has a rest and three moments of a blow.</summary>
static class GorillaSheets
{
    const int Walk = 8, Blow = 4;

    public static readonly Sheet
        Head = new("head_gorilla", 40, 44, 1, (16, 4), (c, _) =>
        {
            var at = V(9, 19);
            c.Paint(Capsule(at + V(-4, 1), at, 5.5f, 6), Ramp.Hide, 0, Join.Deep);
            var maw = at + V(3, -4);
            c.Paint(Pod(maw, 5.6f, 4.8f, 2.6f), Ramp.Hide, -1, Join.Deep);
            for (int ring = 0; ring < 3; ring++) c.Paint(Ball(maw + V(1, 0), 4.4f - ring * 1.4f, 3.6f - ring * 1.2f).Flat(), Ramp.Maw, ring - 1, Join.None);
            c.Stamp(maw + V(-3, 2), Ramp.Ivory, "4444444", "4.4.4.4");
            c.Stamp(maw + V(-2, -4), Ramp.Ivory, "4.4.4.", "444444");
            c.Stamp(at + V(1, 1), Ramp.Maw, "44.44");
            c.Paint(Capsule(at + V(-3, 4), at + V(6, 3), 1.6f), Ramp.Hide, 1, Join.Deep);
            c.Lamps.Add(new(maw, Ramp.Maw[Ramp.Base], .6f, .8f, 15));
        }),
        Boulder = new("boulder", 18, 18, 1, (9, 9), (c, _) =>
        {
            c.Paint(Pod(V(0, 0), 6.5f, 6, 2.6f), Ramp.Rock, 0, Join.Deep);
            c.Paint(Pod(V(-2, 2), 3.4f, 2.8f, 3), Ramp.Rock, 1, Join.Soft);
            c.Stamp(V(1, -3), Ramp.Maw, "2.", ".3");
        });

    public static readonly Sheet[] Bodies = [.. new[] { "arms", "shell", "thrower" }.Select(kind =>
        new Sheet($"body_gorilla_{kind}", 76, 64, Blow, (34, 4), (c, pose) => Body(c, kind, pose)))];

    public static readonly Sheet[] Chassis =
    [
        On("knuckle", 48, (c, turn) =>
        {
            for (int i = 0; i < 4; i++)   // fists in front, feet behind, the far ones first
            {
                bool near = i > 1, front = i % 2 == 0;
                var foot = Pace.At(turn + (near == front ? .5f : 0), 40, 5);
                Vector2 root = V(front ? 6 : -9, 15), heel = V((front ? 9 : -11) + foot.X * .7f, 3 + foot.Lift), joint = (root + heel) / 2 + V(front ? -3 : 4, 0);
                c.Paint(Capsule(root, joint, front ? 5.6f : 5, front ? 4.6f : 4), Ramp.Hide, near ? 0 : -1, Join.Deep);
                c.Paint(Capsule(joint, heel, front ? 4.6f : 3.4f, front ? 4.4f : 2.8f), Ramp.Hide, near ? 0 : -1, Join.Deep);
                if (front) foreach (int x in (int[])[-2, 1, 4]) c.Stamp(heel + V(x, -3), Ramp.Ivory, "3", "2");
                else c.Paint(Pod(heel + V(2, -1), 4.4f, 2, 2.4f), Ramp.Hide, near ? -1 : -2, Join.Deep);
            }
        }),
        On("stump", 26, (c, turn) =>
        {
            foreach (int near in (int[])[0, 1])
            {
                var foot = Pace.At(turn + near * .5f, 26, 3);
                float x = -3 + near * 2 + foot.X * .8f;
                c.Paint(Capsule(V(-4 + near * 3, 14), V(x, 5 + foot.Lift), 7, 6.4f), Ramp.Hide, near - 1, Join.Deep);
                c.Paint(Pod(V(x, 2.6f + foot.Lift), 7.6f, 3, 3), NightRamps.Shell, near, Join.Deep);
                for (int i = 0; i < 3; i++) c.Stamp(V(x + 1 + i * 2, foot.Lift), Ramp.Ivory, "3", "2");
            }
        }),
        On("hover", 26, (c, turn) =>
        {
            float swell = MathF.Sin(turn * MathF.Tau);
            c.Paint(Pod(V(0, 9 + swell * .5f), 15 + swell, 6, 2.4f), Ramp.Flesh, 0, Join.Deep);
            for (int i = 0; i < 6; i++) c.Paint(Ball(V(-12 + i * 4.8f, 6 + swell * .4f), 2.6f), Ramp.Hide, i % 2, Join.Soft);
            for (int i = 0; i < 5; i++) c.Stamp(V(-10 + i * 4.8f, 3), Ramp.Maw, (i + (int)(turn * Walk)) % 3 == 0 ? "44" : "23", "12");
            c.Lamps.Add(new(V(0, 4), Ramp.Maw[Ramp.Base], .4f, .6f, 12));
        }),
    ];

    static Sheet On(string kind, float stride, Action<Canvas, float> painter) =>
        new($"chassis_gorilla_{kind}", 64, 34, Walk + 1, (32, 4), (c, frame) => painter(c, frame % Walk / (float)Walk));

    static void Body(Canvas c, string kind, int pose)
    {
        Vector2 hip = V(-11, 17), shoulder = V(3, 23);
        if (kind != "thrower") Arm(c, shoulder + V(5, -1), pose, kind, -1);
        c.Paint(Capsule(hip, shoulder, 7, 10), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(hip + V(0, 4), shoulder + V(0, 6), 3.4f, 4.4f), Ramp.Hide, 1, Join.None);
        for (int i = 0; i < 4; i++)   // light breaks out between the ribs
        {
            var rib = Vector2.Lerp(hip + V(3, 1), shoulder + V(-3, -4), i / 3f);
            c.Line(rib, rib + V(1, -4 - i % 2), Ramp.Maw, i % 2 + 1);
        }
        if (kind == "shell")
            for (int i = 0; i < 5; i++)
            {
                var at = Vector2.Lerp(hip + V(-4, 5), shoulder + V(3, 9), i / 4f);
                c.Paint(Pod(at, 6.4f, 7, 2.6f), NightRamps.Shell, 1, Join.Deep);
                c.Paint(Capsule(at + V(-1, 5), at + V(-4, 10), 1.5f, .5f), Ramp.Ivory, 0, Join.Soft);
            }
        Arm(c, shoulder + V(-1, -2), pose, kind, 0);
    }

    /// <summary>A hammer, a short claw under the shell, or a sling with a rock in it.</summary>
    static void Arm(Canvas c, Vector2 shoulder, int pose, string kind, int shift)
    {
        float size = kind == "arms" ? 1 : kind == "thrower" ? .8f : .65f;
        var hand = shoulder + (pose switch { 1 => V(-6, 17), 2 => V(17, 7), 3 => V(17, -14), _ => V(12, -9) }) * (kind == "shell" ? .8f : 1);
        var elbow = (shoulder + hand) / 2 + (pose is 1 or 2 ? V(-3, 3) : V(2, 4));
        c.Paint(Capsule(shoulder, elbow, 6 * size, 4.6f * size), Ramp.Hide, shift, Join.Deep);
        c.Paint(Capsule(elbow, hand, 4.8f * size, 5.4f * size), Ramp.Hide, shift, Join.Deep);
        c.Paint(Pod(hand, 6.4f * size, 5.4f * size, 3), Ramp.Hide, shift - 1, Join.Deep);
        if (kind == "thrower" && pose < 2) c.Paint(Pod(hand + V(0, pose == 1 ? 5 : 3), 6, 5.4f, 2.6f), Ramp.Rock, 0, Join.Deep);
        else foreach (int i in (int[])[-3, 0, 3]) c.Stamp(hand + V(i, -5 * size), Ramp.Ivory, "3", "2");
    }
}
