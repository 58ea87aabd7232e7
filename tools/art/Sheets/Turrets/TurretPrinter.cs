using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.TurretRamps;

namespace Tarnwel.Art;

/// <summary>
/// A yellow crab that prints a turret between its legs. In pixels above its feet, the turret's top reaches 14, to the striped
/// edge of its body; its mouth is at 19, and its telescope stands at 26 and slides out by 26: the game's Turret.PRINTER_GRIP,
/// MOUTH_Y, ANTENNA_AT and ANTENNA_H.
/// </summary>
static class TurretPrinter
{
    /// <summary>Frames in which the printer wakes, the game's Turret.LIVE_WARM. After them it repeats the idle frames.</summary>
    const int WakeFrames = 6;

    const int IdleFrames = 16, GateFrames = 7, MeltFrames = 20, HeapFrames = 10, SlideFrames = 9, BegFrames = 14;

    /// <summary>Frames in which a part or a lump of ore melts.</summary>
    const int PartFrames = 14;

    public static readonly Sheet[] Sheets =
    [
        Crab("turret_printer", frames: 1, (c, _) => Body(Faded, eyes: 0, gate: 1).Put(c)),
        Crab("turret_printer_live", WakeFrames + IdleFrames, Live),
        Crab("turret_printer_gate", GateFrames, (c, i) => Body(Ramp.Hazard, eyes: 2, i / (GateFrames - 1f), hot: true).Put(c)),
        Crab("turret_printer_melt", MeltFrames, (c, i) =>
        {
            Body(Ramp.Hazard, i < 3 ? 2 : 0, gate: 0).Put(c);
            Melt(c, y => 27 - y, 32f * i / MeltFrames - 1);
        }),
        new("turret_printer_beg", 50, 40, BegFrames, foot: (25, 0), Beg),
        new("turret_antenna", 10, 28, SlideFrames, foot: (5, 0), (c, i) => Telescope(26f * i / (SlideFrames - 1)).Put(c)),
        new("turret_part", 20, 17, frames: 1, foot: (10, 0), (c, _) => Spiral().Put(c)),
        new("turret_part_melt", 20, 17, PartFrames, foot: (10, 0), (c, i) =>
        {
            Spiral().Put(c);
            if (i > 0) Melt(c, y => y, 18f * i / PartFrames - 2);
        }),
        new("ore_chunk_melt", 28, 23, PartFrames, foot: (14, 0), (c, i) =>
        {
            OreDeposit.Lump(c, default);
            if (i > 0) Melt(c, y => y, 22f * i / PartFrames - 2);
        }),
        .. Grounds.Select(g =>
            new Sheet("turret_heap" + g.BiomeSuffix, 60, 30, frames: 1, foot: (30, 0), (c, _) => Heap(c, g.Soil, share: 1))),
        .. Grounds.Select(g =>
            new Sheet("turret_heap_open" + g.BiomeSuffix, 60, 30, HeapFrames, foot: (30, 0),
                (c, i) => Heap(c, g.Soil, 1 - i / (float)HeapFrames))),
    ];

    static Sheet Crab(string name, int frames, Action<Canvas, int> paint) => new(name, 50, 30, frames, foot: (25, 0), paint);

    /// <summary>The printer wakes: its paint comes back, its eyes flutter open and its mouth shuts; later it blinks.</summary>
    static void Live(Canvas c, int i)
    {
        int eyes = i is 0 or 2 or WakeFrames + 13 ? 0 : i is 1 or 3 or WakeFrames + 12 or WakeFrames + 14 ? 1 : 2;
        Body(i < 2 ? Faded : Ramp.Hazard, eyes, gate: Math.Max(0, 1 - i / (WakeFrames - 1f)), hot: true).Put(c);
    }

    /// <param name="eyes">Rows of its eyes that shine: 0 shut, 2 open.</param>
    /// <param name="gate">How far its mouth is open, from 0 to 1.</param>
    /// <param name="hot">Whether its inside glows.</param>
    static Piece Body(Ramp paint, int eyes, float gate, bool hot = false)
    {
        var p = new Piece(-25, 0, 50, 30, seed: 5);
        foreach (int side in (int[])[-1, 1])
        {
            var knee = V(side * 20, 10);
            p.AddSmooth(Rod(V(side * 13, 17), knee, 2), Ramp.Steel.Brighter(.5f));
            p.Add(Poly(side * 17, 10, side * 23, 10, side * 21, 3, side * 15, 0, side * 17, 4), paint.Brighter(.5f));
            p.PivotPin(knee, 2.8f);
            p.AddSmooth(Rod(V(side * 12, 13), V(side * 18, 17), 1.6f), Ramp.Copper.Brighter(1));
            p.AddSmooth(Rod(V(side * 10, 19), V(side * 15, 24), 1.6f), Ramp.Copper.Brighter(1));
        }
        p.AddSmooth(Drum(-4, 24, 8, 3), Ramp.Steel.Brighter(.5f));
        p.Add(Chamfer(-15, 15, 30, 10, cut: 5).Carved(q => -q.X * q.X / 44), paint.Brighter(.5f), relief: 2);
        p.HazardStripes(p.AddSmooth(Box(-14, 13, 28, 3), Ramp.SteelDark.Brighter(.5f)), every: 6);
        if (paint == Faded) p.Chip(amount: .42f, HeartRamps.Rust, Faded);
        foreach (int x in (int[])[-11, 7])
        {
            p.Mark(Box(x, 18, 4, 4), Ramp.Rubber);
            if (eyes > 0) p.Mark(Box(x + 1, 19, 2, eyes), Ramp.Cyan.Brighter(1));
        }
        Mouth(p, gate, hot);
        return p;
    }

    static void Mouth(Piece p, float gate, bool hot)
    {
        var at = V(0, 19);
        p.Add(Ball(at, 6), Ramp.Ivory.Brighter(.5f));
        var hole = p.Mark(Ball(at, 4.3f).Flat(), hot ? Ramp.WindowLight.Brighter(.5f) : Ramp.Rubber.Darker(1));
        if (hot) p.Mark(Ball(at, 2.3f).Flat(), Ramp.WindowLight.Brighter(2));
        p.Mark(hole.Less(Box(-gate * 4.4f, 10, gate * 8.8f, 20)), Ramp.Steel.Brighter(.5f));
        if (gate == 0) p.Brighten(Box(0, 15, 1, 8), -1.5f);
    }

    /// <summary>
    /// A red lamp on a stalk and the printer's eyes flash; in the last frames the lamp goes in. The game adds a glow at the
    /// lamp's height (BLIP_Y in Turret.DrawBeg).
    /// </summary>
    static void Beg(Canvas c, int i)
    {
        var p = new Piece(-25, 0, 50, 40);
        float top = 34 - 2 * Math.Max(0, i - 10);
        p.Mark(Box(-1, 27, 2, top - 27), Ramp.SteelLight.Brighter(1));
        p.Light(V(0, top), radius: 2, i % 2 == 0 ? Ramp.Alarm : Iris);
        foreach (int x in (int[])[-10, 8]) p.Mark(Box(x, 19, 2, 2), Ramp.Alarm.Brighter(i % 2 == 0 ? 1 : -1));
        p.Put(c);
    }

    static Piece Telescope(float high)
    {
        var p = new Piece(-5, 0, 10, 28);
        p.Mark(Drum(-1, 0, 2, high), Ramp.SteelLight.Brighter(1));
        p.AddSmooth(Drum(-2, 0, 4, high * .5f), Ramp.Steel.Brighter(1));
        p.AddSmooth(Drum(-2, MathF.Round(high) - 2, 4, 2), Ramp.Hazard.Brighter(.5f));
        return p;
    }

    /// <summary>The part that wakes it: a golden coil on a dark core, 16 high.</summary>
    public static Piece Spiral()
    {
        var p = new Piece(-10, 0, 20, 17);
        p.Mark(Drum(-3, 1, 6, 14), Ramp.SteelDark.Brighter(.5f));
        foreach (int y in (int[])[3, 7, 11]) p.Mark(Capsule(V(-6, y), V(6, y + 2.4f), 1.7f), Gold.Brighter(.5f));
        p.Mark(Drum(-5, 0, 10, 2), Ramp.SteelLight.Brighter(1));
        p.Mark(Drum(-2, 14, 4, 2), Ramp.SteelLight.Brighter(1));
        return p;
    }

    /// <summary>Removes what lies less deep than "eaten", and makes the ragged edge glow.</summary>
    static void Melt(Canvas c, Func<int, float> depth, float eaten) => c.Repaint((x, y, ramp) =>
        (depth(y) + Noise.At(x * .35f + 20, 0, seed: 4) * 4 - 2 - eaten) switch
            { < 0 => null, < 2 => Ramp.Amber, < 5 => Ramp.WindowLight, _ => ramp });

    /// <summary>The heap of soil over a buried printer, of which one eye and a knee show.</summary>
    /// <param name="share">Share of the heap that hasn't been dug away.</param>
    static void Heap(Canvas c, Ramp soil, float share)
    {
        Body(Faded, eyes: 0, gate: 1).Put(c);
        Piece.Bury(c, soil, (Left: -22, Crest: 7, Right: 30, High: 27 * share), (-30, -7, 22, 15 * share));
        var stones = new Piece(-30, 0, 60, 12, seed: 7);
        stones.Rubble(-24, 22, 3 + 4 * share, Ramp.Rock);
        stones.Put(c);
    }
}
