using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A beak on wings. It holds the beak out in flight, and down into whatever it sits on.</summary>
static class GliderSheets
{
    const int Beats = 6, Gulps = 9;

    public static readonly Sheet[] All = [.. new[] { "membrane", "dragon", "bladder" }.SelectMany(gear => new Sheet[]
    {
        new($"glider_{gear}_fly", 76, 64, Beats, (40, 18), (c, frame) => Body(c, gear, frame / (float)Beats, -1)),
        new($"glider_{gear}_drain", 76, 64, Gulps, (40, 18), (c, frame) => Body(c, gear, frame / (float)Gulps, frame % 3)),
    })];

    /// <param name="gulp">Where in the throat a mouthful is, −1 when it doesn't drink.</param>
    static void Body(Canvas c, string gear, float turn, int gulp)
    {
        bool drinks = gulp >= 0, hangs = gear == "bladder";
        float beat = MathF.Sin(turn * MathF.Tau) * (drinks ? .25f : 1);
        Vector2 tail = V(-14, 13), chest = V(2, 14), head = drinks ? V(9, 9) : hangs ? V(10, 7) : V(10, 14);
        Vector2 tip = drinks ? V(13, -4) : hangs ? V(22, 1) : V(22, 12);

        if (!hangs) Wings(c, gear, chest, beat, -1);
        c.Paint(Capsule(tail, chest, 1.6f, 4.6f), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(chest + V(-5, -2), chest + V(1, -2), 1.8f, 2.6f), Ramp.Flesh, 0, Join.Soft);
        c.Paint(Capsule(chest, head, 3, 3), Ramp.Hide, 0, Join.Deep);
        for (int i = 0; i < 3; i++) c.Stamp(V(-9 + i * 4, 13), Ramp.Maw, i % 2 == 0 ? "3" : "2");
        c.Paint(Capsule(head, tip, 2.4f, .6f), Ramp.Ivory, 0, Join.Deep);
        c.Paint(Ball(head, 3.6f), Ramp.Hide, 1, Join.Deep);
        c.Stamp(head + V(0, 0), Ramp.Maw, "44", "34");
        if (drinks) c.Paint(Ball(Vector2.Lerp(tip, chest, (gulp + 1) / 3f), 2.2f).Flat(), Ramp.Maw, 1, Join.None);
        c.Lamps.Add(new(head, Ramp.Maw[Ramp.Base], .35f, .7f, 9));
        if (hangs) Bladder(c, chest, beat);
        else Wings(c, gear, chest, beat, 0);
        foreach (int x in (int[])[-5, -1]) c.Paint(Capsule(V(x, 10), V(x + (drinks ? 4 : -4), drinks ? 2 : 6), 1, .7f), Ramp.Hide, -1, Join.Soft);
    }

    static void Wings(Canvas c, string gear, Vector2 root, float beat, int shift)
    {
        if (gear == "dragon")
        {
            foreach (int pair in (int[])[0, 1])   // two pairs that beat against each other
            {
                float up = (pair == 0 ? beat : -beat) * 11;
                var tip = root + V(-10 - pair * 9 + shift * 4, 10 + up);
                c.Paint(Capsule(root + V(-pair * 4, 3), tip, 1.4f, 3.2f), Ramp.Shine, 1, Join.None);
                c.Line(root + V(-pair * 4, 3), tip, NightRamps.Shell, Ramp.Base);
            }
            return;
        }
        Vector2 wrist = root + V(-3 + shift * 3, 6 + beat * 11), end = root + V(-23 + shift * 3, 2 + beat * 20);
        c.Paint(Slab(root + V(2, 3), wrist, end, root + V(-17, 0 + beat * 4), root + V(-9, 1)), Ramp.Flesh, shift, Join.Deep);
        c.Line(wrist, root + V(-16, beat * 4), Ramp.Hide, Ramp.Shadow);
        c.Line(wrist, root + V(-9, 1), Ramp.Hide, Ramp.Shadow);
        c.Paint(Capsule(root + V(0, 3), wrist, 1.8f, 1.3f), Ramp.Hide, shift, Join.Deep);
        c.Paint(Capsule(wrist, end, 1.3f, .7f), Ramp.Hide, shift, Join.Deep);
        c.Stamp(wrist + V(1, 1), Ramp.Ivory, "4");
    }

    /// <summary>A bag of light gas from which it hangs.</summary>
    static void Bladder(Canvas c, Vector2 chest, float beat)
    {
        var middle = chest + V(-4, 17 + beat);
        foreach (int x in (int[])[-6, 0, 5]) c.Line(chest + V(-3 + x * .5f, 2), middle + V(x, -8), Ramp.Hide, Ramp.Base);
        c.Paint(Ball(middle, 12.5f + beat * .6f, 10 + beat), Ramp.Flesh, 0, Join.Deep);
        for (int i = 0; i < 4; i++) c.Paint(Ball(middle + V(-7 + i * 4.6f, -2 + i % 2 * 5), 2.2f).Flat(), Ramp.Maw, i % 2 - 1, Join.None);
        c.Lamps.Add(new(middle, Ramp.Maw[Ramp.Base], .5f, .5f, 16));
    }
}
