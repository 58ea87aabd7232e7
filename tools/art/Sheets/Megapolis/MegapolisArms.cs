using static Tarnwel.Art.Form;
using static Tarnwel.Art.MegapolisColossus;

namespace Tarnwel.Art;

/// <summary>The arms of the <see cref="MegapolisColossus"/>, and the gun it leans on.</summary>
static class MegapolisArms
{
    /// <summary>Pixels from the colossus's foot point ahead to the middle of the gun.</summary>
    const int GunX = 94;

    /// <summary>
    /// The near arm, which hangs down: a red shoulder with the sign of the tree, a round forearm, three fingers.
    /// </summary>
    public static void Near(Canvas c, Vector2 shoulder)
    {
        Vector2 elbow = shoulder + V(-9, -46), hand = elbow + V(4, -50);
        // Upper arm with its piston, then the fingers.
        c.Paint(Capsule(shoulder, elbow, 11), Ramp.SteelDark, Relief.Strong);
        c.Paint(Capsule(shoulder + V(9, -14), elbow + V(10, 0), 2.2f), Ramp.SteelLight);
        foreach (int x in (int[])[-11, 0, 11])
        {
            c.Paint(Capsule(hand + V(x, 2), hand + V(x * 1.25f, -8), 4.6f), Ramp.Steel, Relief.Strong);
            c.Paint(Capsule(hand + V(x * 1.25f, -9), hand + V(x * .8f + 2, -19), 4, 2.8f), Ramp.Steel, Relief.Strong);
        }
        // The forearm.
        c.Paint(Drum(elbow.X - 14, elbow.Y - 46, 36, 46), Ramp.Red, Relief.Strong);
        c.Paint(Drum(elbow.X - 15, elbow.Y - 48, 38, 8), Ramp.Ivory, Relief.Strong);
        c.Paint(Drum(elbow.X - 14, elbow.Y - 20, 36, 5), Ramp.Hazard, Relief.None);
        c.Seam(elbow + V(8, -3), elbow + V(8, -39));
        Bolts(c, elbow + V(-11, -43), elbow + V(18, -43), count: 5);
        Hinge(c, elbow, r: 11, brighter: 0);

        // The shoulder plate.
        var plate = Pod(shoulder + V(-2, 6), 27, 21, boxy: 3);
        c.Paint(plate, Ramp.Red, Relief.Strong);
        c.Paint(plate.And(Box(shoulder.X - 40, shoulder.Y + 20, 80, 20)), Ramp.Red.Brighter(1));
        c.Paint(plate.And(Box(shoulder.X - 40, shoulder.Y - 20, 80, 12)), Ramp.Ivory, Relief.Soft);
        c.Seam(shoulder + V(-21, 19), shoulder + V(-21, -7));
        Bolts(c, shoulder + V(-20, -11), shoulder + V(16, -11), count: 5);
        Bolts(c, shoulder + V(-16, 23), shoulder + V(12, 23), count: 4);
        c.ToneRows(shoulder + V(-14, -5), Ramp.Ivory, Tree);
    }

    static readonly string[] Tree =
    [
        ".....3333....",
        "..33333333.3.",
        ".333333333333",
        "3333333333333",
        "3333333333333",
        ".333333333.3.",
        "..33..3.333..",
        "...33.333....",
        ".....33......",
        ".....33......",
        ".....33......",
        "...333333....",
    ];

    /// <summary>The far arm, which holds the gun that stands on the ground, muzzle up.</summary>
    public static void Far(Canvas c, Vector2 shoulder)
    {
        Vector2 elbow = shoulder + V(20, -38), hand = V(GunX, 124);
        Gun(c);
        c.Paint(Capsule(shoulder, elbow, 11), Ramp.SteelDark.Darker(1), Relief.Strong);
        c.Paint(Capsule(elbow, hand + V(-14, 0), 11, 10), Ramp.Red.Darker(1), Relief.Strong);
        c.Paint(Box(hand.X - 21, hand.Y - 11, 9, 22), Ramp.Ivory.Darker(1), Relief.Strong);
        Bolts(c, hand + V(-17, 8), hand + V(-17, -8), count: 3);
        for (int i = 0; i < 3; i++)
            c.Paint(Capsule(hand + V(-8, 7 - i * 7), hand + V(5, 6 - i * 7), 3.8f), Ramp.Steel.Darker(1), Relief.Strong);
    }

    /// <summary>Stock with a sling, works, a round magazine, and a barrel in a pierced jacket.</summary>
    static void Gun(Canvas c)
    {
        c.Line(V(GunX + 6, 20), V(GunX + 5, 148), Ramp.Bark, Tone.Lit, sag: -5);
        c.Paint(Slab(V(GunX - 10, 3), V(GunX - 5, 50), V(GunX + 6, 50), V(GunX + 8, 3)), Ramp.Bark, Relief.Strong);
        c.Paint(Slab(V(GunX - 4, 22), V(GunX - 2, 40), V(GunX + 2, 40), V(GunX + 3, 22)), Ramp.Rubber.Darker(1));
        c.Paint(Box(GunX - 11, 0, 21, 5), Ramp.Steel, Relief.Strong);
        c.Paint(Capsule(V(GunX - 8, 60), V(GunX - 11, 74), 6.5f), Ramp.Olive, Relief.Strong);
        c.Paint(Box(GunX - 7, 46, 15, 40), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(GunX - 4, 62, 9, 6), Ramp.Hazard, Relief.Soft);
        Bolts(c, V(GunX - 5, 82), V(GunX + 5, 82), count: 2);
        c.Paint(Drum(GunX - 5, 86, 11, 46), Ramp.Steel, Relief.Strong);
        for (int y = 90; y < 130; y += 6) c.Paint(Capsule(V(GunX, y), V(GunX, y + 2), 1), Ramp.Rubber.Darker(1), Relief.None);
        c.Paint(Drum(GunX - 2, 132, 5, 26), Ramp.SteelLight, Relief.Strong);
        c.Paint(Drum(GunX - 5, 154, 11, 13), Ramp.SteelDark.Brighter(1), Relief.Strong);
        foreach (int y in (int[])[157, 161]) c.Paint(Box(GunX - 4, y, 9, 2), Ramp.Rubber.Darker(1), Relief.None);
    }
}
