using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Something from under a bed: a grin on long arms. The body has a rest and three moments of a blow.</summary>
static class BoogieSheets
{
    const int Walk = 8, Blow = 4, Stride = 20;

    public static readonly Sheet Head = new("head_boogie", 28, 30, 1, (14, 4), (c, _) =>
    {
        var at = V(2, 13);
        c.Paint(Ball(at, 6, 5.4f), NightRamps.Shell, 1, Join.Deep);
        c.Paint(Pod(at + V(1.5f, -1.6f), 4.6f, 2.6f, 2.6f).Flat(), Ramp.Maw, -1, Join.None);
        c.Stamp(at + V(-3, -2), Ramp.Ivory, "4.4.4.4.4", ".4.4.4.4.");
        c.Stamp(at + V(-1, 2), Ramp.Maw, "4..4", "4..4");
        for (int i = 0; i < 3; i++) c.Line(at + V(-4 + i * 2, 4), at + V(-6 + i * 2.5f, 8 - i % 2), NightRamps.Shell, Ramp.Base);
        c.Lamps.Add(new(at + V(3, -1), Ramp.Maw[Ramp.Base], .35f, .7f, 9));
    });

    public static readonly Sheet[] Bodies = [.. new[] { "hunch", "sack", "spike" }.Select(kind =>
        new Sheet($"body_boogie_{kind}", 48, 40, Blow, (22, 4), (c, pose) => Body(c, kind, pose)))];

    public static readonly Sheet[] Chassis =
    [
        On("legs", (c, turn, _) =>
        {
            foreach (int near in (int[])[0, 1])
            {
                var foot = Pace.At(turn + near * .5f, Stride, 4);
                var heel = V(foot.X, foot.Lift + 1.4f);
                var knee = (V(0, 8) + heel) / 2 + V(3.4f, 1.5f);
                c.Paint(Capsule(V(near - 1, 8), knee, 1.9f, 1.4f), Ramp.Hide, near - 1, Join.Deep);
                c.Paint(Capsule(knee, heel, 1.4f, 1.1f), Ramp.Hide, near - 1, Join.Deep);
                c.Paint(Capsule(heel, heel + V(3.4f, -.3f), 1.3f, 1), Ramp.Flesh, near - 1, Join.Soft);
            }
        }),
        On("crawl", (c, turn, _) =>
        {
            for (int i = 6; i >= 0; i--)
            {
                float wave = MathF.Sin((turn * 2 + i * .28f) * MathF.Tau);
                c.Paint(Pod(V(-9 + i * 3.2f, 3 + wave * .7f), 4.2f, 3.4f + wave * .6f, 2.2f).And(Box(-30, 0, 60, 30)), i % 2 == 0 ? Ramp.Flesh : Ramp.Hide, 0, Join.Soft);
            }
        }),
        On("hop", (c, turn, _) =>
        {
            float fold = .5f + .5f * MathF.Cos(turn * MathF.Tau), up = (1 - fold) * 4;
            foreach (int near in (int[])[0, 1])
            {
                Vector2 hip = V(-1 + near * 2, 8), knee = V(-8 + near, 7 + fold * 4), heel = V(-3 + near, 1.4f + up);
                c.Paint(Capsule(hip, knee, 2.6f, 1.9f), Ramp.Hide, near - 1, Join.Deep);
                c.Paint(Capsule(knee, heel, 1.6f, 1.2f), Ramp.Hide, near - 1, Join.Deep);
                c.Paint(Capsule(heel, heel + V(6, -.3f - up * .3f), 1.4f, 1), Ramp.Flesh, near - 1, Join.Soft);
            }
        }),
        On("tentacles", (c, turn, _) =>
        {
            for (int i = 0; i < 5; i++)
            {
                float way = i - 2, swing = MathF.Sin((turn + i * .37f) * MathF.Tau);
                Vector2 root = V(way * 1.6f, 8), knee = V(way * 4 + swing * 1.5f, 4.5f), tip = V(way * 5.4f + swing * 3, 1.2f + Math.Max(0, -swing) * 1.5f);
                c.Paint(Capsule(root, knee, 1.9f, 1.5f), i % 2 == 0 ? Ramp.Flesh : Ramp.Hide, 0, Join.Deep);
                c.Paint(Capsule(knee, tip, 1.4f, .8f), i % 2 == 0 ? Ramp.Flesh : Ramp.Hide, 0, Join.Soft);
            }
        }),
    ];

    /// <summary>The last picture is the stance of a blow.</summary>
    static Sheet On(string kind, Action<Canvas, float, bool> painter) =>
        new($"chassis_boogie_{kind}", 40, 22, Walk + 1, (20, 4), (c, frame) => painter(c, frame % Walk / (float)Walk, frame == Walk));

    static void Body(Canvas c, string kind, int pose)
    {
        Arm(c, V(3, 13), pose, -1);
        switch (kind)
        {
            case "hunch":
                c.Paint(Capsule(V(-4, 14), V(2, 10), 6.2f, 4.6f), Ramp.Hide, 0, Join.Deep);
                for (int i = 0; i < 4; i++) c.Paint(Ball(V(-8 + i * 2.6f, 17.5f + MathF.Sin(i * 1.1f) * 1.6f), 1.6f), Ramp.Flesh, 1, Join.Soft);
                break;
            case "sack":
                c.Paint(Ball(V(-1, 12), 8.4f, 7.4f), Ramp.Flesh, 0, Join.Deep);
                c.Paint(Capsule(V(-7, 16), V(1, 18), 3, 2.6f), Ramp.Hide, 0, Join.Deep);
                for (int i = 0; i < 4; i++) c.Stamp(V(-5 + i * 3, 8 + i % 2 * 4), Ramp.Maw, i % 2 == 0 ? "23" : "2");
                break;
            default:
                c.Paint(Capsule(V(-3, 13), V(2, 10), 4.8f, 4), Ramp.Hide, 0, Join.Deep);
                for (int i = 0; i < 5; i++)
                {
                    var root = V(-7 + i * 2.3f, 15 + i * .7f);
                    c.Paint(Capsule(root, root + V(-4 + i * .5f, 5.5f + i % 2 * 2), 1.3f, .4f), Ramp.Ivory, 0, Join.Soft);
                }
                break;
        }
        Arm(c, V(-1, 13), pose, 0);
    }

    /// <summary>Arms down to the ground; in a blow they come over its head.</summary>
    static void Arm(Canvas c, Vector2 shoulder, int pose, int shift)
    {
        var hand = shoulder + pose switch { 1 => V(-5, 12), 2 => V(13, 6), 3 => V(14, -6), _ => V(7 + shift, -9) };
        var elbow = (shoulder + hand) / 2 + (pose is 1 or 2 ? V(-2, 3) : V(3, 1));
        c.Paint(Capsule(shoulder, elbow, 2, 1.5f), Ramp.Hide, shift, Join.Deep);
        c.Paint(Capsule(elbow, hand, 1.6f, 1.4f), Ramp.Hide, shift, Join.Deep);
        for (int i = -1; i < 2; i++)
            c.Line(hand, hand + (pose switch { 1 => V(i * 2 - 1, 4), 2 => V(4, i * 2), _ => V(2 + i * 1.6f, -3) }), Ramp.Ivory, Ramp.High + shift);
    }
}
