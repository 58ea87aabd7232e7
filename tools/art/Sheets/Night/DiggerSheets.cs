using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A plated mole as heavy as a machine, with a star of feelers for a face and shovels for hands. What pushes it from behind
/// is one of three things, and gives the sheet its name.
/// </summary>
static class DiggerSheets
{
    const int Steps = 8, Acts = 12;
    const float DeepEnough = 34;

    public static readonly Sheet[] All = [.. new[] { "paws", "worm", "pusher" }.SelectMany(Of)];

    static IEnumerable<Sheet> Of(string gear) =>
    [
        new($"digger_{gear}_walk", 72, 44, Steps, (36, 4), (c, frame) => Walk(c, gear, frame)),
        new($"digger_{gear}_dive", 72, 52, Acts, (36, 4), (c, frame) => Dive(c, gear, frame / (Acts - 1f))),
        new($"digger_{gear}_rise", 72, 52, Acts, (36, 4), (c, frame) => Rise(c, gear, frame / (Acts - 1f))),
    ];

    static void Walk(Canvas c, string gear, int frame)
    {
        float turn = frame / (float)Steps;
        Body(c, gear, turn, V(0, frame % 4 is 1 or 2 ? -1 : 0), 0);
    }

    /// <summary>Rears up, drives its shovels into the ground and goes after them.</summary>
    static void Dive(Canvas c, string gear, float k)
    {
        float rear = k < .25f ? k / .25f : Math.Max(0, 1 - (k - .25f) / .12f), down = Noise.Ease(Math.Clamp((k - .3f) / .7f, 0, 1));
        var layer = c.Layer();
        Body(layer, gear, k * 3, V(down * 6, rear * 3 - down * DeepEnough), rear * .45f - down * 1.1f);
        Bury(c, layer);
        Earth(c, 12, down, 31);
    }

    static void Rise(Canvas c, string gear, float k)
    {
        float up = Noise.Ease(Math.Clamp(k / .5f, 0, 1)), rear = MathF.Sin(Math.Clamp((k - .2f) / .8f, 0, 1) * MathF.PI);
        var layer = c.Layer();
        Body(layer, gear, k * 2, V(0, rear * 3 - (1 - up) * DeepEnough), rear * .4f + (1 - up) * .9f);
        Bury(c, layer);
        Earth(c, 0, 1 - k, 37);
    }

    /// <summary>Only what is above the ground is to be seen.</summary>
    static void Bury(Canvas c, Canvas layer) => c.Take(layer, (_, y) => y >= 0);

    /// <summary>A heap where it goes through the ground, and clods in the air.</summary>
    static void Earth(Canvas c, float x, float stir, int seed)
    {
        if (stir <= .02f) return;
        float high = 2 + 5 * stir;
        c.Paint(Pod(V(x, 0), 15 + 5 * stir, high, 1.7f).And(Box(-40, 0, 80, 40)), Ramp.Soil, 0, Join.Deep);
        for (int i = 0; i < 11; i++)
        {
            float way = Noise.Hash(i, 0, seed) * 2 - 1, up = MathF.Sin(MathF.PI * ((stir + Noise.Hash(i, 1, seed)) % 1));
            var at = V(x + way * (10 + 16 * stir), 2 + up * (9 + 14 * Noise.Hash(i, 2, seed)));
            c.Paint(Ball(at, .8f + Noise.Hash(i, 3, seed) * 1.5f), Ramp.Soil, i % 2, Join.None);
        }
    }

    /// <param name="turn">How far it is through its step.</param>
    /// <param name="tilt">Nose up.</param>
    static void Body(Canvas c, string gear, float turn, Vector2 at, float tilt)
    {
        Vector2 middle = V(-2, 12);
        Form To(Form form) => form.Turned(middle, tilt).Moved(at.X, at.Y);
        Vector2 There(Vector2 p)
        {
            var (sin, cos) = MathF.SinCos(tilt);
            var d = p - middle;
            return middle + at + V(d.X * cos - d.Y * sin, d.X * sin + d.Y * cos);
        }

        Shovel(c, To, There, turn + .5f, -1);
        Behind(c, gear, To, turn + .5f, -1);
        c.Paint(To(Capsule(V(-13, 12), V(6, 14), 9, 11)), Ramp.Hide, -1, Join.Deep);
        c.Paint(To(Capsule(V(-8, 6), V(10, 7), 4, 5)), Ramp.Flesh, 0, Join.Soft);
        for (int i = 0; i < 5; i++)   // plates like roof tiles; the deep's light shines between them
        {
            float x = -17 + i * 6.5f, y = 15 + 3.2f * MathF.Sin((i + 1) * .6f);
            c.Paint(To(Pod(V(x, y), 6.2f, 7.4f, 2.6f)), NightRamps.Shell, 1, Join.Deep);
            var slit = There(V(x + 5, y - 1));
            c.Line(slit, There(V(x + 4, y + 4)), Ramp.Maw, i % 2 + 1);
        }
        Face(c, To, There, turn);
        Behind(c, gear, To, turn, 0);
        Shovel(c, To, There, turn, 0);
    }

    /// <summary>A ring of fleshy feelers around a lit hole. Nothing else: it has never seen the light.</summary>
    static void Face(Canvas c, Func<Form, Form> to, Func<Vector2, Vector2> there, float turn)
    {
        c.Paint(to(Capsule(V(10, 13), V(17, 10), 7.5f, 4.6f)), Ramp.Hide, 0, Join.Deep);
        var nose = V(21, 9.5f);
        for (int i = 0; i < 9; i++)
        {
            float angle = i * MathF.Tau / 9 + MathF.Sin(turn * MathF.Tau + i) * .18f;
            c.Paint(to(Capsule(nose, nose + V(MathF.Cos(angle) * 4.2f, MathF.Sin(angle) * 5.4f), 1.3f, .8f)), Ramp.Flesh, 1, Join.Soft);
        }
        c.Paint(to(Ball(nose, 2.6f).Flat()), Ramp.Maw, 0, Join.None);
        c.Paint(to(Ball(nose, 1.3f).Flat()), Ramp.Maw, 2, Join.None);
        c.Lamps.Add(new(there(nose), Ramp.Maw[Ramp.Base], .5f, .8f, 13));
    }

    /// <summary>An arm that ends in four claws as long as a robot's arm.</summary>
    static void Shovel(Canvas c, Func<Form, Form> to, Func<Vector2, Vector2> there, float turn, int shift)
    {
        float swing = MathF.Cos(turn * MathF.Tau), lift = Math.Max(0, MathF.Sin(turn * MathF.Tau));
        Vector2 shoulder = V(7 - shift * 3, 11), hand = V(13 - shift * 3 + swing * 6, 4 + lift * 6);
        c.Paint(to(Capsule(shoulder, hand, 5.4f, 4.2f)), Ramp.Hide, shift, Join.Deep);
        for (int i = 0; i < 4; i++)
        {
            var root = hand + V(1 + i * 1.1f, 2.4f - i * 1.7f);
            c.Paint(to(Capsule(root, root + V(6.5f - i * .7f, -1.4f - i * .6f), 1.5f, .6f)), Ramp.Ivory, 1 + shift, Join.Soft);
        }
    }

    static void Behind(Canvas c, string gear, Func<Form, Form> to, float turn, int shift)
    {
        float swing = MathF.Cos(turn * MathF.Tau), lift = Math.Max(0, MathF.Sin(turn * MathF.Tau));
        if (gear == "paws")
        {
            var paw = V(-15 + swing * 5, 2.5f + lift * 4);
            c.Paint(to(Capsule(V(-15, 10), paw, 5.5f, 3.6f)), Ramp.Hide, shift, Join.Deep);
            c.Paint(to(Pod(paw + V(2, -.4f), 4.8f, 2.4f, 2.4f)), Ramp.Hide, shift - 1, Join.Deep);
            for (int i = 0; i < 3; i++) c.Paint(to(Capsule(paw + V(4 + i, -1), paw + V(7 + i, -2), .9f, .5f)), Ramp.Ivory, shift, Join.None);
        }
        else if (gear == "worm")
        {
            if (shift < 0) return;
            for (int i = 5; i >= 0; i--)   // rings that a wave runs through
            {
                float wave = MathF.Sin(turn * MathF.Tau + i * 1.1f);
                c.Paint(to(Ball(V(-16 - i * 2.9f, 6.2f - i * .45f + Math.Max(0, wave) * 1.6f), 6 - i * .65f)), i % 2 == 0 ? Ramp.Flesh : Ramp.Hide, 0, Join.Deep);
            }
        }
        else
        {
            var knee = V(-21 + swing * 2, 19 + lift * 2);
            var foot = V(-19 + swing * 7, 2 + lift * 4);
            c.Paint(to(Capsule(V(-13, 11), knee, 4.4f, 3.2f)), Ramp.Hide, shift, Join.Deep);
            c.Paint(to(Capsule(knee, foot, 2.8f, 1.9f)), NightRamps.Shell, shift + 1, Join.Deep);
            c.Paint(to(Capsule(foot, foot + V(6, -.4f), 1.7f, 1.3f)), Ramp.Ivory, shift, Join.Deep);
        }
    }
}
