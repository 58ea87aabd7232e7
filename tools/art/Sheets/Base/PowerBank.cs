using static Tarnwel.Art.EnergyRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A well between two violet cells: the short one takes energy in, the tall one gives it out. The game lays the sheets over each
/// other, moves the rods and draws their cables, and shows the grams on the two dark panels.
/// </summary>
static class PowerBank
{
    const int Wide = 84, High = 80;

    /// <summary>Frames in which the rods heat up.</summary>
    const int HeatFrames = 8;

    /// <summary>Frames in which the winch turns by a notch, a pixel a frame: so its notches are as many pixels apart.</summary>
    const int NotchFrames = 4;

    /// <summary>Frames in which a wave passes through the water.</summary>
    const int WaveFrames = 8;

    /// <summary>
    /// X of the rods, and of the cables that the game draws above them: Reactor.CABLE_X, which counts from the sheet's left edge.
    /// </summary>
    static readonly int[] Cables = [-8, -3, 2];
    static Form Window => Chamfer(-16, 4, 28, 41, cut: 1.5f, cutBelow: 1.5f);

    public static readonly Sheet
        Body = Layer("reactor_base", 1, (c, _) => Aged(Built()).Put(c), outlined: true),
        Rods = Layer("reactor_rods", HeatFrames, PaintRods),
        Winch = Layer("reactor_mech", NotchFrames, (c, frame) => BuildWinch(frame).Put(c), outlined: true),
        Water = Layer("reactor_water", WaveFrames, PaintWater),
        Glass = Layer("reactor_glass", 1, (c, _) => PaintGlass(c)),
        Screen = Layer("reactor_screen", WaveFrames, (c, frame) =>
        {
            float Curve(int x) => 36 + 2 * MathF.Sin((x + frame) * MathF.Tau / WaveFrames);
            for (int x = 0; x < 11; x++)
                c.Line(V(20 + x, Curve(x)), V(20 + x, Curve(x + 1)), Ramp.Cyan, x > 8 ? Tone.Lit : Tone.Base);
        }),
        Ruin = Neglect.Overlay("reactor_ruin", Wide, High, plates: new(TileWide: 12, TileHigh: 10), PaintRuin);

    static Sheet Layer(string name, int frames, Action<Canvas, int> paint, bool outlined = false) =>
        new(name, Wide, High, frames, foot: (Wide / 2, 0), paint, outlined: outlined);

    static Piece Built()
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: 7);
        // The bridge on top with its two posts, and the pipes beside it.
        foreach (int side in (int[])[-1, 1])
            p.AddSmooth(Rod(V(side * 16 - 2, 48), V(side * 12 - 2, 71), 1.6f), Ramp.Steel.Brighter(.5f));
        p.Add(Chamfer(-18, 69, 32, 5, cut: 2), Plum.Brighter(.5f));
        p.Pipe(r: 1.2f, Ramp.Copper, V(-22, 35), V(-22, 42), V(-18, 42));
        p.Pipe(r: 1, Ramp.Red, V(13, 71), V(18, 71), V(18, 53));
        // A cell on each side of the tank, both with a panel.
        Cell(p, -39, wide: 23, high: 36, plus: false);
        Cell(p, 13, wide: 25, high: 54, plus: true);
        Tank(p);
        Panel(p, -32, high: 20);
        Panel(p, 21, high: 25);
        // The screen, on which the game lays its moving curve.
        p.Recess(Box(19, 32, 13, 8), Ramp.Rubber, deep: 1);
        return p;
    }

    static Piece Aged(Piece p)
    {
        p.Chip(amount: .3f, HeartRamps.Rust, Plum);
        p.Streak(amount: .3f, Ramp.Copper, length: 6);
        return p;
    }

    /// <summary>One of the two cells, in which energy is stored.</summary>
    /// <param name="plus">Whether a plus is painted on it, as on the cell that gives energy out, or else a minus.</param>
    static void Cell(Piece p, int x, int wide, int high, bool plus)
    {
        int middle = x + wide / 2;
        p.AddSmooth(Drum(middle - 3, high, 7, 3), Ramp.Copper.Brighter(1));
        p.AddSmooth(Drum(x, 0, wide, high).And(Chamfer(x, 0, wide, high, cut: 2)), Plum.Brighter(.5f), relief: 2);
        p.Coat(Box(x, high - 10, wide, 10), Ramp.Ivory.Brighter(.5f));
        p.Brighten(Box(x, high - 11, wide, 1), -1);
        var minus = Box(middle - 3, high - 6, 7, 2);
        p.Coat(plus ? Box(middle - 2, high - 6, 6, 2).Or(Box(middle, high - 8, 2, 6)) : minus, Plum.Darker(1));
        p.AddSmooth(Drum(x - 1, 0, wide + 2, 3), Ramp.SteelDark.Brighter(.5f));
    }

    static void Tank(Piece p)
    {
        p.Add(Chamfer(-20, 0, 36, 49, cut: 3), Ramp.SteelDark.Brighter(.5f), relief: 3);
        foreach (float x in (float[])[-18.5f, 13.5f]) p.Rivets(V(x, 6), V(x, 42), every: 6);
        p.Recess(Window, Well, () =>
        {
            p.Mark(Drum(-16, 4, 28, 38), Ramp.Glass.Darker(.5f));
            p.Mark(Box(-16, 41, 28, 1), Ramp.Glass.Brighter(1.5f));
        });
        p.HazardStripes(p.Add(Chamfer(-20, 46, 36, 4, cut: 1), Ramp.Steel.Brighter(.5f)), every: 6);
    }

    /// <summary>A panel on which the game shows the grams; Reactor.IN_PANEL and OUT_PANEL tell it where.</summary>
    /// <param name="x">Left edge of its dark field, which is 8 pixels wide.</param>
    /// <param name="high">Height of the field.</param>
    static void Panel(Piece p, int x, int high)
    {
        p.Add(Chamfer(x - 2, 0, 12, high + 4, cut: 1.5f, cutBelow: 1.5f), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Mark(Box(x, 2, 8, high), Ramp.Rubber);
    }

    static Piece BuildWinch(int frame)
    {
        var p = new Piece(-16, 64, 28, 16);
        p.AddSmooth(Drum(-11, 68, 17, 8).Carved(q => -MathF.Pow(q.Y - 72, 2) / 9), Ramp.Copper.Brighter(.5f));
        p.Ribs(Box(-11, 68, 17, 8), every: 2);
        foreach (int x in (int[])[-13, 5]) p.Add(Chamfer(x, 66, 3, 12, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1));
        for (int y = 75 - frame; y >= 68; y -= NotchFrames)
        {
            p.Brighten(Box(-10, y, 15, 1), by: 1);
            foreach (int x in (int[])[-13, 5]) p.Brighten(Box(x, y, 3, 1), -1.5f);
        }
        return p;
    }

    /// <summary>Paints the rods, which heat up from their lower ends. Their tops are copper.</summary>
    static void PaintRods(Canvas c, int frame)
    {
        const int Foot = 45, Length = 22, CopperFrom = 18;
        foreach (int x in Cables)
            for (int up = 0; up < Length; up++)
                for (int across = -1; across <= 1; across++)
                {
                    int heat = frame == 0 ? 0 : (int)(frame * .72f - up * .13f + .6f);
                    int round = across < 0 ? 1 : across > 0 ? -1 : 0;
                    if (up >= CopperFrom) c.Dot(x + across, Foot + up, Ramp.Copper, Tone.Base + round);
                    else if (heat <= 0) c.Dot(x + across, Foot + up, Ramp.SteelLight, Tone.Lit + round - (up % 6 == 5 ? 1 : 0));
                    else c.Dot(x + across, Foot + up, Ember, Math.Clamp(heat - Math.Abs(across) - (up % 6 == 5 ? 1 : 0), 1, 4));
                }
    }

    /// <summary>Paints the water: brightest around the rods, with ripples that rise.</summary>
    static void PaintWater(Canvas c, int frame)
    {
        float phase = frame * MathF.Tau / WaveFrames;
        foreach (var (x, y) in Piece.Cells(Window.And(Box(-16, 4, 28, 38))))
        {
            float off = V((x + 2.5f) / 14, (y - 19) / 24f).Length();
            bool ripple = MathF.Sin(y * .8f - phase + 1.2f * MathF.Sin(x * .45f + y * .2f)) > .86f;
            int bright = (off < .55f ? 2 : off < .9f ? 1 : 0) + (ripple ? 1 : 0);
            if (y == 41) c.Dot(x, y, Ramp.Energy, MathF.Sin(x * .7f + phase) > 0 ? Tone.High : Tone.Lit);
            else c.Dot(x, y, bright < 2 ? BlueGlow : Ramp.Energy, Tone.Base + bright % 2);
        }
    }

    /// <summary>Paints the window's glass: a glint on the left, and the marks of a scale on the right.</summary>
    static void PaintGlass(Canvas c)
    {
        foreach (var (x, y) in Piece.Cells(Box(-13, 12, 2, 31).Or(Box(-13, 8, 2, 2)))) c.Dot(x, y, Ramp.Shine, Tone.Base);
        for (int y = 9; y < 40; y += 5) c.Line(V(y % 2 == 0 ? 7 : 9, y), V(11, y), Ramp.Shine, Tone.Base);
    }

    /// <summary>The water has run out through a hole, and the panels are blind.</summary>
    static void PaintRuin(Canvas c)
    {
        var p = Built();
        p.Recess(Window, Well, () =>
        {
            // A rest of foul water, and two shards of the pane.
            p.Mark(Drum(-16, 4, 28, 9), Ramp.Olive.Darker(.5f));
            p.Add(Poly(-16, 45, -16, 18, -11, 27, -12, 33, -4, 37, 1, 45), Ramp.Glass.Stained(Ramp.Dust), relief: 0);
            p.Add(Poly(12, 4, 12, 30, 7, 22, 5, 13, -1, 10, -5, 4), Ramp.Glass.Stained(Ramp.Dust).Darker(.5f), relief: 0);
        });
        p.Breach(V(33, 22), 4, 8, seed: 4);
        p.Crack(V(-34, 35), V(-22, 27));
        p.Chip(amount: .54f, HeartRamps.Rust, Plum, Ramp.Hazard, Ramp.Red);
        p.Chip(amount: .4f, HeartRamps.Rust, Ramp.Ivory, Ramp.SteelLight);
        p.Streak(amount: .6f, HeartRamps.Rust, length: 10);
        p.Dust(amount: .6f, Ramp.Dust, splash: 6);
        foreach (var (x, top, length) in ((int, int, int)[])[(-16, 70, 24), (34, 53, 20), (-37, 35, 15)])
            p.Creeper(x, top, length);
        p.Put(c);
        BuildWinch(0).Put(c);
        c.Repaint((_, y, ramp) => y > 64 && ramp != Ramp.Red ? ramp.Stained(HeartRamps.Rust) : ramp);
        Piece.Bury(c, Ramp.Dust, (Left: -41, Crest: -26, Right: -2, High: 7), (12, 31, 41, 5));
    }
}
