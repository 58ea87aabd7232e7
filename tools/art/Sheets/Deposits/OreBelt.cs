using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The belt that feeds the robot factory: a tower with the drone's pad at its left end, the belt, and the head that drives it,
/// at the factory. The game puts the parts together (Conveyor).
/// </summary>
static class OreBelt
{
    /// <summary>Pixels between two cleats of the belt, which moves by a pixel per frame.</summary>
    const int CLEAT = 6;

    /// <summary>
    /// Frames in which the fan in the tower's cabin turns by a blade and the head's wheel by a spoke, and in which a new plate
    /// unfolds.
    /// </summary>
    const int FAN_FRAMES = 4, WHEEL_FRAMES = 6, PLATE_FRAMES = 8;

    public static readonly Sheet
        Belt = new("conv_belt", 148, 24, CLEAT, foot: (74, 0), PaintBelt),
        Tower = new("conv_tower", 46, 52, FAN_FRAMES, foot: (23, 0), PaintTower),
        Lights = new("conv_tower_lights", 46, 52, FAN_FRAMES, foot: (23, 0), Signals, outlined: false),
        Head = new("conv_head", 28, 28, WHEEL_FRAMES, foot: (14, 0), PaintHead),
        Plate = new("ore_plate", 34, 9, frames: 1, foot: (17, 0), (c, _) => Tray(c, part: 1, full: false)),
        Full = new("ore_plate_full", 34, 9, frames: 1, foot: (17, 0), (c, _) => Tray(c, part: 1, full: true)),
        Unfolding = new("ore_plate_come", 34, 9, PLATE_FRAMES, foot: (17, 0),
            (c, i) => Tray(c, part: (i + 1f) / PLATE_FRAMES, full: false));

    static void PaintBelt(Canvas c, int frame)
    {
        var p = new Piece(-74, 0, 148, 24, seed: 5);
        foreach (int x in (int[])[-30, 14, 52])
        {
            p.Add(Poly(x - 6, 0, x - 2, 10, x + 2, 10, x + 6, 0), Ramp.Steel.Darker(.5f));
            p.Recess(Poly(x - 2, 0, x - .5f, 5, x + .5f, 5, x + 2, 0), Ramp.Rubber, deep: 0);
            p.Add(Box(x - 8, 0, 16, 2), Ramp.SteelDark.Brighter(.5f), relief: 0);
        }
        // The empty half of the belt comes back below.
        for (int x = -72; x < 72; x++)
        {
            float y = 5.5f + 2 * MathF.Abs(MathF.Sin((x - 14) * MathF.PI / 42));
            p.Dot(x, y, Ramp.Rubber, (x + frame) % CLEAT == 0 ? Tone.High : Tone.Base);
        }
        p.Panel(p.Add(Box(-72, 8, 144, 7), Ramp.Ivory.Brighter(1), relief: 3), new(TileWide: 24, TileHigh: 20, Staggered: false));
        p.Coat(Box(-72, 8, 144, 2), Ramp.Teal);
        p.HazardStripes(Box(-46, 11, 18, 3), every: 6);
        p.HazardStripes(Box(38, 11, 18, 3), every: 6);
        p.Vent(-6, 10, 13, 5);
        p.Streak(amount: .4f, Ramp.Copper, length: 5);
        for (int x = -66; x < 72; x += 12) Roller(p, x, frame);
        p.Add(Box(-74, 18, 148, 3), Ramp.Rubber.Brighter(1));
        for (int x = -74 + frame; x < 74; x += CLEAT) p.Mark(Box(x, 20, 2, 2), Ramp.Copper);
        p.Put(c);
    }

    static void Roller(Piece p, int x, int frame)
    {
        p.AddSmooth(Ball(V(x + .5f, 16.5f), 2.6f).Flat(), Ramp.SteelLight.Brighter(.5f));
        float turn = frame * MathF.Tau / CLEAT;
        p.Dot(x + .5f + MathF.Cos(turn) * 1.5f, 16.5f - MathF.Sin(turn) * 1.5f, Ramp.SteelDark, Tone.Shadow);
    }

    /// <summary>A cabin on two legs, with the drone's pad for a roof.</summary>
    static void PaintTower(Canvas c, int frame)
    {
        var p = new Piece(-23, 0, 46, 52, seed: 8);
        // The legs.
        p.Truss(V(-4, 2), V(-4, 16), deep: 11, Ramp.Steel);
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Poly(side * 15 - 5, 0, side * 12 - 5, 38, side * 12, 38, side * 15 + 1, 0), Ramp.Steel, relief: 2);
            p.Add(Chamfer(side * 15 - 7, 0, 10, 4, cut: 1), Ramp.SteelDark.Brighter(.5f));
        }
        // The cabin with window and fan.
        p.Panel(p.Add(Box(-15, 14, 25, 22), Ramp.Ivory.Brighter(1), relief: 3, bevel: 2), new(TileWide: 25, TileHigh: 11));
        p.Coat(Box(-15, 14, 25, 5), Ramp.Teal);
        p.Coat(Box(-15, 19, 25, 1), Ramp.RedCloth);
        p.Recess(Chamfer(-12, 25, 19, 7, cut: 1, cutBelow: 1), Ramp.Rubber.Darker(1), deep: 1);
        p.Add(Ball(V(-9, 17), 3.4f).Flat(), Ramp.SteelDark);
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos((i + frame / (float)FAN_FRAMES) * MathF.PI / 2);
            p.Dot(-9 + cos * 2.3f, 17 + sin * 2.3f, Ramp.SteelLight, Tone.High);
        }
        p.Vent(0, 15, 8, 5);
        // The pad.
        p.HazardStripes(p.Add(Poly(-21, 41, -17, 36, 10, 36, 14, 41), Ramp.Hazard, relief: 3), every: 6);
        p.AddSmooth(Box(-22, 40, 37, 2), Ramp.SteelLight.Brighter(1));
        // A post beside the pad, with the box of a signal lamp.
        p.AddSmooth(Box(15, 26, 2, 21), Ramp.Steel);
        p.AddSmooth(Box(10, 27, 6, 2), Ramp.Steel);
        p.Add(Chamfer(12, 46, 7, 5, cut: 1), Ramp.SteelDark);
        p.Streak(amount: .35f, Ramp.Copper, length: 6);
        p.Put(c);
    }

    /// <summary>
    /// What shines on the tower: dots that run through the window, the lamp on the post, and one at each end of the pad. It is
    /// white: the game colours it green or red.
    /// </summary>
    static void Signals(Canvas c, int frame)
    {
        for (int i = 0; i < 5; i++)
            for (int row = 0; row < 2; row++)
                if ((i + row * 2 + FAN_FRAMES - frame) % FAN_FRAMES < 2)
                    c.Paint(Box(-10 + i * 3, 27 + row * 2, 2, 1), Ramp.Enamel.Brighter(3), Relief.None);
        c.Paint(Box(13, 47, 4, 2), Ramp.Enamel.Brighter(3), Relief.None);
        c.Dot(-21, 40, Ramp.Enamel, Tone.High);
        c.Dot(13, 40, Ramp.Enamel, Tone.High);
    }

    /// <summary>The motor's housing, with the wheel that pulls the belt.</summary>
    static void PaintHead(Canvas c, int frame)
    {
        var p = new Piece(-14, 0, 28, 28, seed: 2);
        p.Panel(p.Add(Poly(-5, 0, -5, 13, -11, 17, -11, 25, 13, 25, 13, 0), Ramp.Teal.Brighter(.5f), relief: 2, bevel: 2),
            new(TileWide: 12, TileHigh: 13));
        p.Add(Box(-13, 23, 26, 4), Ramp.Ivory.Brighter(1), relief: 2);
        p.HazardStripes(Box(-10, 19, 22, 3), every: 6);
        p.Add(Box(-7, 0, 20, 3), Ramp.SteelDark.Brighter(.5f));
        var hub = V(4.5f, 10.5f);
        p.Recess(Ball(hub, 7.6f), Ramp.Rubber, deep: 1);
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((i + frame / (float)WHEEL_FRAMES) * MathF.Tau / 6);
            p.Mark(Rod(hub, hub + V(cos, sin) * 6.4f, 1.3f).Flat(), Ramp.Hazard);
        }
        p.Add(Ball(hub, 4.2f).Flat(), Ramp.Hazard.Brighter(.5f));
        p.Mark(Ball(hub, 1.6f).Flat(), Ramp.SteelDark);
        p.Put(c);
    }

    /// <summary>The plate on which ore lies. A new one unfolds from the middle: "part" is how far it has.</summary>
    static void Tray(Canvas c, float part, bool full)
    {
        float half = Math.Max(3, 15 * part);
        c.Paint(Slab(V(-half + 3, 1), V(-half, 6), V(half, 6), V(half - 3, 1)), Ramp.Copper, Relief.Strong);
        c.Paint(Box(-half, 5, half * 2, 2), Ramp.SteelLight.Brighter(1), Relief.None);
        if (part < 1) return;
        foreach (int x in (int[])[-8, 8]) c.Paint(Box(x - 1, 1, 2, 4), Ramp.SteelDark, Relief.None);
        c.Paint(Box(-3, 2, 6, 2), full ? Ramp.Amber : Ramp.Rubber.Brighter(1), Relief.None);
    }
}
