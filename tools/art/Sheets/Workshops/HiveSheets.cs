using static Tarnwel.Art.Form;
using static Tarnwel.Art.HiveRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The layers of the hive. Their feet are the points at which the game holds them (Hive.Building, Hive.Bays).</summary>
static class HiveSheets
{
    const int LidFrames = 24, GateFrames = 24;

    /// <summary>Pixels from the hive's middle and foot to the point at which the game holds each half of the lid.</summary>
    const int LidX = Hive.LID_X, LidY = Hive.LID_Y;

    /// <summary>The size of the rocket's nose. <see cref="Frame"/> must have the same, or the game doesn't show it.</summary>
    const int NoseWide = SeedRocket.Wide, NoseHigh = SeedRocket.NoseHigh;

    static readonly Lazy<(Piece Wall, Piece LidLeft, Piece LidRight)> Shell = new(HiveShell.Build);

    /// <summary>The nose's hull, a little inside its skin: heights, and the radius at each.</summary>
    static readonly RoundBody Hull = new((0, 27), (11, 27), (13, 32.5f), (24, 34.5f), (42, 33), (62, 26), (80, 16), (92, 7), (98, 2));

    public static readonly Sheet Back = new("hive_back", 184, 136, frames: 1, foot: (92, 0),
        (c, _) => HiveShell.Chamber().Put(c));
    public static readonly Sheet Front = new("hive_front", 350, 162, frames: 1, foot: (172, 0),
        (c, _) => Shell.Value.Wall.Put(c));
    public static readonly Sheet[] Lids = [Lid("hive_lid_l", -1), Lid("hive_lid_r", 1)];
    public static readonly Sheet[] Gates = [Gate("hive_gate_l", -1), Gate("hive_gate_r", 1)];

    /// <summary>The plate in the floor from which the lift rises.</summary>
    public static readonly Sheet Table = new("hive_table", 92, 4, frames: 1, foot: (46, 0), (c, _) =>
        c.Paint(Chamfer(-44, 0, 88, 2, cut: 1), Ramp.SteelDark.Brighter(1), Relief.None));

    /// <summary>The platform on top of the lift.</summary>
    public static readonly Sheet Plate = new("hive_lift_plate", 84, 6, frames: 1, foot: (42, 1), (c, _) =>
    {
        var p = new Piece(-40, 0, 80, 4);
        p.Add(Chamfer(-40, 0, 80, 4, cut: 0, cutBelow: 2), Ramp.SteelLight.Brighter(.5f));
        foreach (int x in (int[])[-36, 24]) p.HazardStripes(Box(x, 0, 12, 3), every: 6);
        p.Put(c);
    });

    /// <summary>Each stage of the lift is thinner than the one that it comes out of.</summary>
    public static readonly Sheet[] Rods =
        [Stage("hive_lift_a", 15, Ramp.SteelDark), Stage("hive_lift_b", 11, Ramp.Steel), Stage("hive_lift_c", 7, Ramp.SteelLight)];

    /// <summary>The ribs over which the game prints the nose.</summary>
    public static readonly Sheet Frame = new("hive_frame", NoseWide, NoseHigh, frames: 1, foot: (NoseWide / 2, 0), (c, _) =>
    {
        const int Top = 98, RingEvery = 9;
        for (int y = 1; y <= Top; y++)
        {
            float r = Hull.Radius(y);
            for (float x = -r; x < r && y % RingEvery == 4; x++) c.Dot(x, y, Ramp.Cyan, Tone.Shadow);
            foreach (float share in (float[])[-1, -.8f, -.44f, 0, .44f, .8f, 1])
                c.Line(V(Hull.Radius(y - 1) * share, y - 1), V(r * share, y), Ramp.Cyan,
                    MathF.Abs(share) == 1 ? Tone.Base : Tone.Shadow);
        }
        c.Line(V(0, Top), V(0, NoseHigh - 4), Ramp.Cyan, Tone.Base);
        // What the finished nose (the third of the modules) wouldn't cover is left out.
        c.Repaint((x, y, ramp) => SeedRocket.Modules[2][0].Has(V(x, y)) ? ramp : null);
    }, outlined: false);

    /// <summary>A half of the lid slides outward and sinks behind the dome's shoulder.</summary>
    static Sheet Lid(string name, int side) => new(name, 104, 96, LidFrames, foot: (52, 0), (c, frame) =>
    {
        float open = Noise.Ease(frame / (LidFrames - 1f));
        var half = side < 0 ? Shell.Value.LidLeft : Shell.Value.LidRight;
        half.Put(c, V(side * (46 * open - LidX), -24 * open * open - LidY), relief: 0);
        c.Outline();
        c.Repaint((x, y, ramp) => Hidden(V(x + side * LidX, y + LidY)) ? null : ramp);

        // A closed half has no outline at the seam or at its lower edge, 101 (HiveShell.Build). An open one is hidden behind the
        // wall, and outside the dome or 66 pixels from the middle, whichever is farther.
        bool Hidden(Vector2 at) => frame == 0 ? at.X * side < (side < 0 ? 1 : 0) || at.Y < 101
            : Front[0].Has(at) || MathF.Abs(at.X) > Math.Max(HiveShell.HalfWidth(at.Y) - 2, 66);
    }, outlined: false);

    static Sheet Gate(string name, int side) => new(name, 32, 64, GateFrames, foot: (16, 0), (c, frame) =>
        HiveShell.Gate(side, Noise.Ease(frame / (GateFrames - 1f))).PutFrom(c, side * HiveShell.GateX, HiveShell.Floor),
            outlined: false);

    static Sheet Stage(string name, int half, Ramp ramp) => new(name, 2 * half + 6, 12, frames: 1, foot: (half + 3, 1), (c, _) =>
    {
        var p = new Piece(-half - 1, 0, 2 * half + 2, 10);
        p.Mark(Drum(-half, 0, 2 * half, 10), ramp.Brighter(.5f));
        p.AddSmooth(Drum(-half - 1, 8, 2 * half + 2, 2), Honey);
        p.Put(c);
    });
}
