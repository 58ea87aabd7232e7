using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.SoldierBodies;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The soldier with the laser, and a cell of energy on its back.</summary>
static class LaserBody
{
    static readonly Vest White = new(Ramp.Ivory, 1, RobotRamps.Repair);

    /// <summary>Parts of the cell that shine when it is full.</summary>
    const int Full = 4;

    /// <param name="Charge">Number of the cell's parts that shine, from below. Without any the laser is dark, too.</param>
    /// <param name="Glow">Tones by which they shine brighter than usual.</param>
    /// <param name="Hand">Place of the hand; at rest it is on the laser.</param>
    /// <param name="Lean">Pixels by which the cell leans away from a knock.</param>
    /// <param name="Struck">Number of the picture of the flash that goes through the soldier; 0 for none.</param>
    /// <param name="Smoke">Age of the smoke that rises from the cell, in frames; 0 for none.</param>
    /// <param name="Pulse">Number of the part that shines brighter than the others; 0 for none.</param>
    readonly record struct Act(int Charge, float Glow = 0, Vector2? Hand = null, int Lean = 0, int Struck = 0, int Smoke = 0,
        int Pulse = 0);

    static readonly Act AtRest = new(Full);
    static readonly Vector2 Near = V(-9, 12), Knock = V(-15, 15), Swung = V(17, 18);

    /// <summary>
    /// A rest: the cell flickers and goes out. Two knocks bring it back for a moment only. The third is a blow, and the charge
    /// goes through the soldier as well.
    /// </summary>
    static readonly Act[] Scene =
    [
        AtRest, new(Full, -1), AtRest, new(3), new(3, -1), new(2), new(3), new(1), new(1, -1), new(0), new(0), new(0),
        new(0, 0, Near), new(1, 1, Knock, 1), new(1, 0, Near), new(0, 0, Near), new(2, 1, Knock, 1), new(1, 0, Near),
        new(0, 0, Near), new(0, 0, Near), new(0, 0, Near), new(0, 0, V(4, 12)), new(0, 0, Swung), new(0, 0, Swung),
        new(0, 0, Swung),
        new(Full, 2, Knock, 3), new(Full, 2, Knock, 2, Struck: 1), new(Full, 1, Knock, 1, Struck: 2),
        new(Full, 2, Knock, 2, Struck: 3), new(Full, 1, Knock, 1, Struck: 4), new(Full, 2, Knock, 2, Struck: 5),
        new(Full, 2, Knock, 0, Smoke: 1), new(Full, 1.5f, Knock, 0, Smoke: 2), new(Full, 1.5f, Knock, 0, Smoke: 3),
        new(Full, 1, Knock, 0, Smoke: 4), new(Full, 1, Near, 0, Smoke: 5), new(Full, .5f, V(-4, 8), 0, Smoke: 6),
        new(Full, .5f, null, 0, Smoke: 7), new(Full, 0, null, 0, Smoke: 8), AtRest,
    ];

    public static readonly Sheet[] Sheets =
    [
        Body("body_soldier_laser", High, (p, pose) =>
        {
            bool fires = pose == Fire;
            var kick = fires ? Kick : default;
            Coil(p, Full, fires ? 1.5f : 0);
            Chest(p, White);
            Laser(p, Weapon + kick, fires);
            NearArm(p, Grip + kick);
        }),
        // Each step pumps a pulse up the cell.
        Body("body_soldier_laser_slosh", High, (p, quarter) => Paint(p, AtRest with { Pulse = quarter }), frames: Full),
        Body("body_soldier_laser_idle", RestHigh, (p, frame) => Paint(p, Scene[frame]), frames: Scene.Length),
        Turn("body_soldier_laser", White, p => Coil(p, Full), LaserAhead),
    ];

    static void Paint(Piece p, Act act)
    {
        if (act.Smoke > 0) Smoke(p, act.Smoke);
        p.Aside(V(-act.Lean, 0), () => Coil(p, act.Charge, act.Glow, act.Pulse));
        var chest = Chest(p, White);
        if (act.Struck % 2 == 1) Bones(p, chest);
        Laser(p, Weapon, fires: act.Struck > 0, dark: act.Charge == 0);
        NearArm(p, act.Hand ?? Grip);
        if (act.Struck > 0) Bolt(p, act.Struck);
    }

    /// <summary>What one sees of a soldier through whom a flash goes.</summary>
    static void Bones(Piece p, Form chest)
    {
        p.Mark(chest, Ramp.Rubber);
        p.Mark(Box(0, 2, 2, 20), Ramp.Cyan.Brighter(2));
        for (int y = 6; y < 20; y += 4) p.Mark(Box(-8, y, 18, 2), Ramp.Cyan.Brighter(2));
    }

    /// <summary>The flash that leaps from the ball of the cell over the helmet to the laser.</summary>
    static void Bolt(Piece p, int picture)
    {
        Vector2[] way = [V(-16, 38), V(-10, 45), V(-2, 44), V(5, 48), V(13, 44), V(20, 38), V(18, 28), V(23, 20), V(20, 9)];
        for (int i = 1; i < way.Length; i++)
        {
            Vector2 from = At(i - 1), to = At(i);
            p.Mark(Capsule(from, to, 1.4f).Flat(), Ramp.Energy);
            p.Mark(Capsule(from, to, .7f).Flat(), Ramp.Energy.Brighter(2));
        }

        Vector2 At(int i) => i == 0 || i == way.Length - 1 ? way[i]
            : way[i] + V(Noise.Roll(i, picture) * 6 - 3, Noise.Roll(i, picture, 5) * 6 - 3);
    }

    static void Smoke(Piece p, int age)
    {
        for (int i = 0; i < 3; i++)
        {
            float r = 3.4f - MathF.Abs(age - 3 - i) * .7f;
            if (r > .8f) p.Mark(Ball(V(-16 - i * 2 + age * .4f, 36 + age * 1.6f + i * 1.5f), r), RobotRamps.Soot);
        }
    }

    /// <summary>A tall cell of energy in rings of copper, with a ball on top.</summary>
    /// <param name="charge">Number of its parts that shine.</param>
    /// <param name="glow">Tones by which they shine brighter than usual.</param>
    /// <param name="pulse">Number of the part that shines brightest; 0 for none.</param>
    static void Coil(Piece p, int charge, float glow = 0, int pulse = 0)
    {
        p.Mark(Drum(-18, 26, 4, 5), Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(-16, 33), 5), Ramp.SteelLight.Brighter(1));
        p.Mark(Drum(-21, 5, 10, 22), Ramp.Energy.Brighter(glow));
        if (pulse > 0) p.Mark(Drum(-21, 6 * pulse, 10, 4), Ramp.Energy.Brighter(1.5f));
        if (charge < Full) p.Mark(Drum(-21, 5 + 6 * charge, 10, 22 - 6 * charge), Ramp.Glass.Darker(1.5f));
        for (int y = 4; y < 28; y += 6) p.Mark(Drum(-22, y, 12, 2), Ramp.Copper.Brighter(1));
    }

    static void Laser(Piece p, Vector2 at, bool fires = false, bool dark = false)
    {
        var light = dark ? Ramp.Glass.Darker(1.5f) : Ramp.Energy.Brighter(fires ? 2 : 0);
        p.Mark(Rod(at + V(8, 0), at + V(18, 0), 1.6f), light);
        for (int i = 0; i < 3; i++)
            p.Mark(Rod(at + V(11 + i * 3, 0), at + V(13 + i * 3, 0), 6 - i * 1.5f), Ramp.SteelLight.Brighter(1));
        Edged(p, Pod(at + V(4, 0), 7, 5.2f, boxy: 3), Ramp.SteelDark.Brighter(.5f));
        p.Mark(Box(at.X + 3, at.Y, 6, 2), light);
        p.Mark(Ball(at + V(20, 0), fires ? 2.6f : 1.5f).Flat(), dark || fires ? light : light.Brighter(1));
    }

    /// <summary>The laser as it turns to the viewer, until one looks into its light.</summary>
    static void LaserAhead(Piece p, float seen)
    {
        Edged(p, Capsule(V(0, 8), V(7 * seen, 8), 5.2f), Ramp.SteelDark.Brighter(.5f));
        for (int i = 0; i < 3; i++)
        {
            float r = 6 - i * 1.5f;
            Edged(p, Ball(V((12 + i * 3) * seen, 8), 1 + (r - 1) * (1 - seen), r), Ramp.SteelLight.Brighter(1));
        }
        p.Mark(Ball(V(20 * seen, 8), 1.6f).Flat(), Ramp.Energy.Brighter(1));
    }
}
