using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A bag with a snout like a mortar, on three kinds of feet.</summary>
static class SpitterSheets
{
    const int Steps = 8, Spits = 10;

    public static readonly Sheet Spit = new("spit", 14, 14, 1, (7, 7), (c, _) =>
    {
        c.Paint(Ball(V(0, 0), 4.2f), NightRamps.Slime, 0, Join.Deep);
        c.Stamp(V(-1, 0), Ramp.Maw, "34", "23");
        c.Lamps.Add(new(V(0, 0), Ramp.Maw[Ramp.Base], .4f, .7f, 9));
    });

    public static readonly Sheet[] All = [.. new[] { "tripod", "stilts", "pad" }.SelectMany(gear => new Sheet[]
    {
        new($"spitter_{gear}_walk", 64, 60, Steps, (30, 4), (c, frame) => Body(c, gear, frame / (float)Steps, 0)),
        new($"spitter_{gear}_spit", 64, 60, Spits, (30, 4), (c, frame) => Body(c, gear, 0, (frame + 1) / (float)Spits)),
    })];

    /// <param name="spit">How far it is through a spit: it fills, leans back, and throws its snout forward.</param>
    static void Body(Canvas c, string gear, float turn, float spit)
    {
        float fill = spit < .55f ? spit / .55f : Math.Max(0, 1 - (spit - .55f) / .1f), thrown = spit > .58f ? Math.Max(0, 1 - (spit - .58f) / .42f) : 0;
        var hip = V(-1, gear == "stilts" ? 20 : gear == "tripod" ? 16 : 9);
        Feet(c, gear, hip, turn);
        var sac = hip + V(-3 - fill * 2, 7);
        c.Paint(Ball(sac, 9 + fill * 2.4f, 8 + fill * 2), Ramp.Flesh, 0, Join.Deep);
        for (int i = 0; i < 5; i++) c.Paint(Ball(sac + V(-5 + i * 2.6f, -2 + i % 2 * 4 - fill), 1.6f + fill).Flat(), Ramp.Maw, i % 2 - 1 + (fill > .7f ? 1 : 0), Join.None);
        c.Paint(Capsule(sac + V(-7, 5), sac + V(2, 8), 3, 3.4f), NightRamps.Shell, 1, Join.Deep);
        Vector2 neck = hip + V(5 - fill * 4 + thrown * 3, 9), mouth = neck + V(9 - fill * 4 + thrown * 4, 4 + fill * 5 - thrown * 2);
        c.Paint(Capsule(sac + V(3, 2), neck, 5.4f, 4.6f), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(neck, mouth, 4.4f, 3.6f + thrown), Ramp.Hide, 1, Join.Deep);
        c.Paint(Ball(mouth + V(1.4f, .6f), 2.6f + thrown, 3 + thrown).Flat(), Ramp.Maw, thrown > .4f ? 1 : -1, Join.None);
        c.Stamp(mouth + V(-4, 4), Ramp.Maw, "44", "34");
        c.Lamps.Add(new(mouth, Ramp.Maw[Ramp.Base], .45f, .6f + thrown * .4f, 10 + thrown * 6));
    }

    static void Feet(Canvas c, string gear, Vector2 hip, float turn)
    {
        if (gear == "pad")
        {
            for (int i = 5; i >= 0; i--)
            {
                float wave = MathF.Sin((turn + i * .2f) * MathF.Tau);
                c.Paint(Pod(V(-11 + i * 4.4f, 4 + wave * .6f), 5.4f, 4.6f + wave * .7f, 2.2f).And(Box(-40, 0, 80, 40)), i % 2 == 0 ? Ramp.Hide : Ramp.Flesh, 0, Join.Soft);
            }
            return;
        }
        bool thin = gear == "stilts";
        for (int i = 0; i < 3; i++)
        {
            var foot = Pace.At(turn + i / 3f, thin ? 70 : 54, thin ? 7 : 5);
            var heel = V(-8 + i * 8 + foot.X * .3f, 1.6f + foot.Lift);
            var knee = (hip + heel) / 2 + V(i == 0 ? -5 : 5, thin ? 7 : 4);
            c.Paint(Capsule(hip, knee, thin ? 2 : 3, thin ? 1.5f : 2.4f), Ramp.Hide, i == 1 ? 0 : -1, Join.Deep);
            c.Paint(Capsule(knee, heel, thin ? 1.4f : 2.2f, thin ? .9f : 1.5f), Ramp.Hide, i == 1 ? 0 : -1, Join.Deep);
            c.Stamp(heel + V(0, -2), Ramp.Ivory, "3.", "44");
        }
    }
}
