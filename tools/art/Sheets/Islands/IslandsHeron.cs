using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A machine in the shape of a heron, 50 high. It stands and waits, and flies off when it is disturbed.</summary>
[NotInGame]
static class IslandsHeron
{
    /// <summary>Height of the body above the ground where rising ends and flying begins.</summary>
    const int FlyingHeight = 54;

    public static readonly Sheet
        Stand = new("heron_stand", 56, 62, frames: 16, foot: (26, 3), (c, i) =>
        {
            // The heron stretches towards the water, looks, and draws back.
            float peer = i < 6 ? 0 : i < 9 ? (i - 5) / 3f : i < 13 ? 1 : (16 - i) / 4f;
            var body = V(0, 29 + (i % 8 < 4 ? 0 : 1));
            Leg(c, V(-3, 24), V(1, 0), brighter: -1);
            Leg(c, V(0, 24), V(-4, 0), brighter: 0);
            Body(c, body, tilt: .5f, Vector2.Lerp(V(12, 52), V(20, 40), Noise.Ease(peer)));
            Folded(c, body);
        }),
        Rise = new("heron_rise", 84, 104, frames: 12, foot: (38, 3), (c, i) =>
        {
            // Three frames of crouching, then each stroke of the wings lifts it.
            float air = Math.Max(0, i - 2) / 9f, up = i < 3 ? 26 - i * 2 : float.Lerp(22, FlyingHeight, Noise.Ease(air));
            Flying(c, V(0, up), arm: i < 3 ? i * .5f : Beat(i - 3), hand: i < 3 ? i * .3f : Beat(i - 4), air);
        }),
        Fly = new("heron_fly", 84, 88, frames: 8, foot: (38, -8),
            (c, i) => Flying(c, V(0, FlyingHeight), arm: Beat(i + 1), hand: Beat(i), air: 1));

    /// <summary>Other herons, far off: small lines in a wedge, which beat their wings in turn.</summary>
    public static readonly Sheet Flock = new("heron_flock", 64, 40, frames: 8, foot: (32, 2), (c, frame) =>
    {
        foreach (var (x, y) in ((int, int)[])[(24, 17), (15, 21), (13, 12), (5, 25), (2, 8), (-6, 28), (-9, 5), (-18, 30)])
            for (int along = -3; along <= 3; along++)   // from wing tip to wing tip
                c.Dot(x + along, y + MathF.Round(Beat(frame + x) * Math.Abs(along) * .7f), IslandsRamps.Rope,
                    along == 0 ? Tone.Shadow : Tone.Base);
    });

    /// <summary>How far the wings are raised, 1 to -1.</summary>
    static float Beat(int frame) => MathF.Cos(frame * MathF.Tau / 8);

    /// <param name="arm">How far the inner half of the wings is raised, −1 to 1; "hand" is that of the outer half.</param>
    /// <param name="air">From 0, on the ground, to 1, in full flight, when it lies flat and trails its legs.</param>
    static void Flying(Canvas c, Vector2 at, float arm, float hand, float air)
    {
        at -= V(0, arm * 2 * air);
        Wing(c, at + V(4, 1), arm, hand, brighter: -1);
        // The far leg is a tone darker, and a little ahead of the near one.
        foreach (int shift in (int[])[-1, 0])
            Leg(c, at + V(-3, -4), Vector2.Lerp(V(-4 - shift * 5, 0), at + V(-30, -6 + shift * 2), 1 - (1 - air) * (1 - air)),
                shift);
        Body(c, at, tilt: .5f - .35f * air, at + Vector2.Lerp(V(12, 22), V(19, 8), air));
        Wing(c, at, arm, hand, brighter: 0);
    }

    /// <summary>A thin leg with its joint bent backwards.</summary>
    static void Leg(Canvas c, Vector2 hip, Vector2 foot, int brighter)
    {
        var joint = (hip + foot) / 2 + V(-3, 1);
        c.Paint(Capsule(hip, joint, 1.4f, 1), Ramp.Steel.Brighter(brighter));
        c.Paint(Capsule(joint, foot + V(0, 1), .8f), Ramp.Copper.Brighter(brighter + 1));
        c.Paint(Ball(joint, 1.7f), Ramp.SteelDark.Brighter(brighter + 1));
        c.Line(foot + V(-2, 0), foot + V(4, 0), Ramp.Copper, 2 + brighter);
    }

    /// <summary>A trunk like a drop, a neck of rings in the shape of an S, a dagger of a beak, a plume, one eye.</summary>
    static void Body(Canvas c, Vector2 at, float tilt, Vector2 head)
    {
        var along = Toward(tilt);
        var tail = Slab(at - along * 8 + V(0, 3), at - along * 19 - V(0, 1), at - along * 18 - V(0, 4), at - along * 6 - V(0, 4));
        c.Paint(tail, Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Paint(Capsule(at - along * 7, at + along * 5, 4, 6.4f), Ramp.Ivory.Brighter(1), Relief.Strong);
        Vector2 root = at + along * 9, low = root + V(7, 2), high = head + V(-8, -3);
        for (int i = 0; i <= 9; i++)
        {
            float t = i / 9f, s = 1 - t;
            var p = root * s * s * s + low * 3 * s * s * t + high * 3 * s * t * t + head * t * t * t;
            c.Paint(Ball(p, 2.6f - t * .8f), (i % 3 == 1 ? Ramp.SteelDark : Ramp.Ivory).Brighter(1), Relief.Soft);
        }
        c.Paint(Slab(head + V(2, 1.5f), head + V(14, -2), head + V(2, -2)), Ramp.Hazard.Brighter(1), Relief.Strong);
        c.Line(head + V(-2, 3), head + V(-11, 2), Ramp.SteelDark, Tone.Base);
        c.Paint(Pod(head, 4, 3.2f, boxy: 2.6f), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.ToneRows(head + V(0, 0), Ramp.Cyan, "43");
        c.Lamps.Add(new(head + V(1, 0), Ramp.Cyan[Tone.Base], Scale: .25f, Power: .6f, Halo: 6));
    }

    /// <summary>The closed wing: three plates, the last one dark.</summary>
    static void Folded(Canvas c, Vector2 at)
    {
        c.Paint(Slab(at + V(-6, 0), at + V(-17, -8), at + V(-14, -11), at + V(0, -5)), Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Paint(Capsule(at + V(-9, -3), at + V(2, 2), 2.6f, 4.6f), Ramp.Steel.Brighter(1), Relief.Strong);
        c.Paint(Ball(at + V(3, 2), 2), Ramp.Copper);
    }

    /// <summary>
    /// An open wing seen from the side: an arm, a hand that follows it late, and a fan of dark blades under pale plates.
    /// </summary>
    static void Wing(Canvas c, Vector2 at, float arm, float hand, int brighter)
    {
        Vector2 root = at + V(5, 2), wrist = root + V(2, arm * 14), tip = wrist + V(-8, hand * 20);
        for (int i = 9; i >= 0; i--)
        {
            float t = i / 9f;
            var bone = t < .45f ? Vector2.Lerp(root, wrist, t / .45f) : Vector2.Lerp(wrist, tip, (t - .45f) / .55f);
            var end = bone + V(t * 8 - 19, hand * t * 7 - 2);
            c.Paint(Capsule(bone, end, 1.8f, 1), Ramp.SteelDark.Brighter(brighter + 1));
            c.Paint(Capsule(bone, Vector2.Lerp(bone, end, .5f), 2), Ramp.Steel.Brighter(brighter + 1), Relief.None);
        }
        c.Paint(Capsule(root, wrist, 2, 1.7f), Ramp.Ivory.Brighter(brighter + 1));
        c.Paint(Capsule(wrist, tip, 1.7f, .8f), Ramp.Ivory.Brighter(brighter + 1));
        c.Paint(Ball(wrist, 1.8f), Ramp.Copper.Brighter(brighter));
    }
}
