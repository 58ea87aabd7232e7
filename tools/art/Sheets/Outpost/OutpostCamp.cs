using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The four buildings that drones print around a portal, and their deck: low, pale and homely. The foot point of every sheet is
/// the portal's.
/// </summary>
static class OutpostCamp
{
    /// <summary>Middles of the buildings, counted from the portal's.</summary>
    public const int HutX = -200, TowerX = -138, MastX = 112, TankX = 162;

    /// <summary>Frames of a loop.</summary>
    public const int LoopFrames = 8;

    /// <summary>The finished buildings, and the deck on which they stand.</summary>
    public static readonly Sheet[] Grown =
    [
        Layer("outpost_base",  left: -252, low: 0, wide: 480, high: 30, frames: 1,    (p, _) => Base(p)),
        Layer("outpost_hut",   left: -246, low: 0, wide: 92,  high: 72, LoopFrames, Hut),
        Layer("outpost_tower", left: -164, low: 0, wide: 52,  high: 88, frames: 1,    (p, _) => Tower(p)),
        Layer("outpost_mast",  left: 96,   low: 0, wide: 32,  high: 80, frames: 1,    (p, _) => Mast(p)),
        Layer("outpost_tank",  left: 130,  low: 0, wide: 80,  high: 78, LoopFrames, Tank),
    ];

    /// <summary>For each of them the yellow scaffold in its shape, which is printed first.</summary>
    public static readonly Sheet[] Scaffolds = [.. Grown.Select(skin => new Sheet(skin.Name + "_frame", skin.Width, skin.Height,
        frames: 1, skin.Foot, (c, _) => Scaffold(c, skin), outlined: false))];

    /// <summary>
    /// A sheet that shows a box of the camp, given by its left and lower edge, counted from the portal's foot, and its size.
    /// </summary>
    public static Sheet Layer(string name, int left, int low, int wide, int high, int frames, Action<Piece, int> build) =>
        new(name, wide, high, frames, foot: (-left, -low), (c, f) =>
        {
            var p = new Piece(left, low, wide, high, seed: 5);
            build(p, f);
            p.Chip(amount: .28f, Rust, Ramp.Teal, Red, Ramp.Hazard);
            p.Streak(amount: .2f, Ramp.Copper, length: 7);
            p.Put(c);
        });

    static void Scaffold(Canvas c, Sheet skin)
    {
        // Pixels between two bars. Left of the portal x is below 0, so 1000 is added before it is divided.
        const int Bay = 10;
        bool Inside(int x, int y) => skin[0].Has(V(x, y));
        for (int y = 0; y < skin.Height; y++)
            for (int x = -skin.Foot.X; x < skin.Width - skin.Foot.X; x++)
            {
                if (!Inside(x, y)) continue;
                int across = (x + 1000) % Bay, up = y % Bay, bays = (x + 1000) / Bay + y / Bay;
                if (!Inside(x - 1, y) || !Inside(x, y + 1)) c.Dot(x, y, Ramp.Hazard, Tone.High);
                else if (across == 0 || up == 0) c.Dot(x, y, Ramp.Hazard, Tone.Lit);
                else if (!Inside(x + 1, y) || !Inside(x, y - 1)) c.Dot(x, y, Ramp.Hazard, Tone.Base);
                else if (up == (bays % 2 == 0 ? across : Bay - across)) c.Dot(x, y, Ramp.Hazard, Tone.Shadow);
            }
    }

    /// <summary>The deck, the pipe from the tank to the portal, and the stores.</summary>
    static void Base(Piece p)
    {
        p.Railing(V(-112, 4), V(-78, 4), Ramp.SteelLight, tall: 9);
        p.Railing(V(196, 4), V(222, 4), Ramp.SteelLight, tall: 9);
        p.Pipe(r: 3, Bronze, V(140, 16), V(92, 16), V(92, 9), V(72, 9));
        p.AddSmooth(Ring(V(92, 22), 4, 2), Red.Brighter(.5f));
        p.Panel(p.Add(Chamfer(206, 4, 15, 12, cut: 1), Ramp.Teal.Brighter(.5f), relief: 2), new(TileWide: 8, TileHigh: 12));
        p.Ribs(p.Add(Drum(-116, 4, 10, 14), Red.Brighter(.5f), relief: 2), every: 5, lying: true);
        foreach (var (left, wide) in ((int, int)[])[(-250, 176), (74, 152)])
        {
            p.Panel(p.Add(Chamfer(left, 0, wide, 4, cut: 3), BlueSteel.Brighter(1)), new(TileWide: 30, TileHigh: 20));
            foreach (int end in (int[])[left + 3, left + wide - 19]) p.HazardStripes(Box(end, 0, 16, 3), every: 6);
        }
    }

    static void Hut(Piece p, int f)
    {
        const int X = HutX;
        var shell = Pod(V(X, 4), 42, 42, boxy: 2.6f).And(Box(X - 50, 4, 100, 50));
        // Flag and chimney.
        p.Wire(V(X + 16, 42), V(X + 16, 68), BlueSteel, Tone.Lit);
        p.Mark(Poly(X + 17, 68, X + 27, 65 + Timing.Wave(f, LoopFrames) * 1.6f, X + 17, 62), Ramp.Leaf.NoOutline.Brighter(1));
        p.Pipe(r: 2, BlueSteel, V(X - 22, 36), V(X - 22, 56));
        p.Add(Chamfer(X - 27, 56, 10, 4, cut: 3), BlueSteel.Brighter(1));
        // The shell with door, window and fan.
        p.Ribs(p.Add(shell, Enamel.Brighter(.5f), relief: 3), every: 7);
        p.Coat(shell.And(Box(X - 50, 4, 100, 9)), Ramp.Teal.Darker(.5f));
        p.Recess(Chamfer(X - 9, 4, 14, 22, cut: 2), Ramp.Teal, () => p.Porthole(V(X - 2, 18), 2.5f));
        p.Window(Box(X + 11, 16, 23, 9), Ramp.WindowLight);
        p.Recess(Ball(V(X - 23, 29), 5).Flat(), Ramp.Rubber.Darker(1), deep: 1, () =>
        {
            for (int blade = 0; blade < 3; blade++)
                p.Mark(Box(X - 23, 28, 5, 2).Turned(V(X - 23, 29), (blade + f / 4f) * MathF.Tau / 3),
                    Ramp.SteelLight.Brighter(.5f));
        });
        // Two barrels, the awning, and the lights at the door.
        foreach (int at in (int[])[X - 43, X - 31])
            p.Ribs(p.Add(Drum(at, 4, 11, 15), (at < X - 40 ? Ramp.Hazard : BlueSteel).Brighter(.5f), relief: 3), every: 5,
                lying: true);
        p.Ribs(p.Add(Poly(X - 13, 29, X - 9, 36, X + 33, 36, X + 42, 29), Red.Brighter(.5f), relief: 4), every: 4);
        p.Light(V(X - 2, 27), radius: 1.5f, Ramp.Amber, lightScale: .6f);
        p.Mark(Box(X + 7, 15, 2, 2), Ramp.Cyan.Brighter(1));
    }

    static void Tower(Piece p)
    {
        const int X = TowerX;
        foreach (int s in (int[])[-1, 1])
        {
            foreach (int y in (int[])[4, 38])
                p.Wire(V(X + s * (19 - y / 9), y), V(X - s * (15 - y / 9), y + 34), BlueSteel, Tone.Lit);
            p.AddSmooth(Rod(V(X + s * 20, 3), V(X + s * 11, 76), 2.2f), Enamel.Brighter(.5f));
            p.Add(Chamfer(X + s * 19.5f - 4.5f, 3, 9, 7, cut: 2), Ramp.Teal.Brighter(.5f));
        }
        p.Add(Box(X - 18, 37, 36, 3), Red.Brighter(.5f));
        p.Ladder(X - 3, 4, tall: 64, Ramp.SteelLight);
        p.Add(Box(X - 23, 74, 46, 3), BlueSteel.Brighter(1), relief: 2);
        foreach (int s in (int[])[-1, 1]) p.Railing(V(X + s * 22 - .5f, 77), V(X + s * 15 - .5f, 77), Ramp.SteelLight);
        p.Floodlight(X, 70, Ramp.Cyan);
    }

    static void Mast(Piece p)
    {
        p.Girder(V(MastX, 4), V(MastX, 74), deep: 8, BlueSteel.Brighter(1));
        foreach (int y in (int[])[36, 72]) p.Add(Chamfer(MastX - 8, y, 16, 4, cut: 1, cutBelow: 1), Red.Brighter(.5f));
        p.Floodlight(MastX, 58, Ramp.Cyan);
        p.Add(Chamfer(MastX - 11, 4, 22, 21, cut: 3), Ramp.Hazard.Brighter(.5f), relief: 2);
        p.Vent(MastX - 7, 10, 14, 9);
    }

    static void Tank(Piece p, int f)
    {
        const int X = TankX;
        var vat = new RoundBody((At: 10, Radius: 22), (16, 26), (50, 26), (60, 19), (65, 6)) { Axis = X };
        p.Pipe(r: 2, Bronze, V(X, 62), V(X, 72), V(X + 38, 72), V(X + 38, 4));
        p.AddRound(vat, Enamel.Brighter(1));
        p.Coat(vat.Part(50, 70), Ramp.Teal.Darker(.5f));
        // The window: the liquid, the waves on it, bubbles.
        p.Recess(Chamfer(X - 19, 20, 26, 25, cut: 4, cutBelow: 4), PortalRamps.Rift.Darker(.5f), () =>
        {
            p.Mark(Drum(X - 19, 20, 26, 17), PortalRamps.Rift.Brighter(1));
            for (int x = 0; x < 26; x++)
                p.Dot(X - 19 + x, 36.9f + .8f * MathF.Sin(x * .5f + f * MathF.Tau / LoopFrames), PortalRamps.Rift, Tone.High);
            for (int i = 0; i < 6; i++)
                p.Dot(X - 16 + i * 4, 20 + (16 * Noise.Roll(i, 5) + 2 * f) % 16, PortalRamps.Rift, Tone.High);
        });
        foreach (int y in (int[])[13, 47]) p.AddSmooth(vat.Part(y, y + 3, thicker: 1), BlueSteel.Brighter(1), relief: 2);
        p.Add(Poly(X - 28, 4, X - 22, 12, X + 22, 12, X + 28, 4), BlueSteel.Brighter(.5f));
        // Valve wheel, floodlight and gauge.
        p.AddSmooth(Ring(V(X + 38, 40), 5, 2.6f), Red.Brighter(.5f), relief: 2);
        p.Floodlight(X + 15, 27, Ramp.Amber, lightScale: .4f);
        for (int i = 0; i < 3; i++) p.Mark(Box(X + 9, 34 + 3 * i, 4, 2), (i <= f % 4 - 1 ? Ramp.Cyan : Ramp.Rubber).Brighter(1));
    }
}
