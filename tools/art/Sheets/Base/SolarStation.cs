using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A glass cell between two wings that follow the sun. Tower and wing are built once; a frame only puts them together. Once the
/// biome is safe, the game stands two people behind the tower's railing (ChargeStation).
/// </summary>
static class SolarStation
{
    /// <summary>Size of the sheet. The game has half the width as ChargeStation.SHEET_HALF, and the height as SHEET_H.</summary>
    public const int Wide = 140, High = 108;

    /// <summary>Frames in which the wings follow the sun.</summary>
    const int SwingFrames = 6;

    /// <summary>Frames of a glint that runs over the wings.</summary>
    const int GlintFrames = 24;

    /// <summary>
    /// Distance of a wing's foot from the tower's middle, its height above the ground, and the height of the wing.
    /// </summary>
    const int WingX = 45, WingFoot = 27, WingHigh = 42;

    /// <summary>Pixels by which the top of a wing lies to the right of its foot, frame by frame; below 0 to the left.</summary>
    static readonly int[] LeftLean = [-13, -8, -2, 2, 8, 14], RightLean = [-15, -9, -1, 1, 7, 13];

    /// <summary>Height of the tank's pane above the ground, which the game has as ChargeStation.TANK_Y, and its own.</summary>
    const int PaneFoot = 18, PaneHigh = 36;
    static readonly Form Pane = Chamfer(-7, PaneFoot, 14, PaneHigh, cut: 2, cutBelow: 2);

    /// <summary>Heights of the clamps, each of which is two pixels high.</summary>
    static readonly int[] Clamps = [26, 36];

    static readonly Lazy<Piece> Tower = new(() => Aged(BuildTower())), Wing = new(BuildWing);

    public static readonly Sheet Station = new("base", Wide, High, SwingFrames, foot: (Wide / 2, 0), (c, frame) =>
    {
        foreach (var (x, lean) in Wings(frame))
        {
            var ram = new Piece(-Wide / 2, 0, Wide, 70);
            ram.Piston(V(Math.Sign(x) * 24, 18), V(x + lean * .5f, 50), barrel: 15, radius: 2, Ramp.Hazard);
            ram.Put(c);
            Wing.Value.Put(c, V(x, WingFoot), slant: lean / (float)WingHigh);
        }
        Tower.Value.Put(c);
    });

    /// <summary>The wings' blue cells, aglow when the station is full: in blue too, as a warm glow would turn grey.</summary>
    public static readonly Sheet Heat = new("base_heat", Wide, High, SwingFrames, foot: (Wide / 2, 0),
        (c, frame) => OnCells(frame, (x, y, _) => c.Dot(x, y, Ramp.Energy, (y - WingFoot) % 7 == 0 ? Tone.Lit : Tone.Base)),
        outlined: false);

    /// <summary>A streak of sun runs over one wing and then over the other.</summary>
    public static readonly Sheet[] Glint = [.. Enumerable.Range(0, SwingFrames).Select(swing =>
        new Sheet("base_glint" + swing, Wide, High, GlintFrames, foot: (Wide / 2, 0),
            (c, frame) => OnCells(swing, (x, y, across) =>
        {
            // Pixels by which the glint's front has passed this one. It moves by 7 a frame, and starts later on the right wing.
            float behind = (frame - (x > 0 ? 5 : 0)) * 7 - (y - WingFoot + across);
            if (behind is >= 0 and < 5 or >= 8 and < 10) c.Dot(x, y, Ramp.Shine, behind < 5 ? Tone.High : Tone.Lit);
        }), outlined: false))];

    /// <summary>
    /// The energy in the tank, by its height in pixels. The game lays it over the empty tank, so it leaves out the clamps.
    /// </summary>
    public static readonly Sheet Liquid = new("base_liquid", 16, PaneHigh, PaneHigh + 1, foot: (8, 0), (c, level) =>
    {
        var inside = Pane.Moved(0, -PaneFoot);
        for (int y = 0; y < level; y++)
            for (int x = -7; x < 7; x++)
            {
                if (inside.NormalAt(V(x + .5f, y + .5f)) == null || Clamps.Any(clamp => y + PaneFoot - clamp is 0 or 1)) continue;
                bool bubble = (x, y % 12) is (2, 5) or (-3, 9) or (4, 1);
                int tone = y == level - 1 ? Tone.High : x < -4 || bubble ? Tone.Lit : x > 4 ? Tone.Shadow : Tone.Base;
                c.Dot(x, y, Ramp.Energy, tone);
            }
    }, outlined: false);

    /// <summary>The board on the tower's front. The game shows the stored grams in its dark slot.</summary>
    public static readonly Sheet Board = new("station_board", 40, 15, frames: 1, foot: (20, 0), (c, _) =>
    {
        var p = new Piece(-20, 0, 40, 15);
        foreach (int x in (int[])[-12, 8]) p.Add(Box(x, 1, 4, 6), Ramp.SteelDark.Brighter(.5f));
        p.Add(Chamfer(-18, 5, 36, 9, cut: 0, cutBelow: 2), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Recess(Box(-15, 8, 30, 5), Ramp.Rubber.Darker(.5f), deep: 1);
        p.Put(c);
    });

    static (int X, int Lean)[] Wings(int swing) => [(-WingX, LeftLean[swing]), (WingX, RightLean[swing])];

    /// <summary>Calls back for each pixel of the cells, with its place across the wing.</summary>
    static void OnCells(int swing, Action<int, int, int> each)
    {
        foreach (var (x, lean) in Wings(swing))
            for (int up = 1; up < WingHigh; up++)
                for (int across = 0; across < 16; across++)
                    each(x - 8 + across + (int)MathF.Round(lean * (up + .5f) / WingHigh), WingFoot + up, across);
    }

    static Piece BuildWing()
    {
        var p = new Piece(-12, -4, 24, 50);
        p.Add(Box(-10, -2, 20, 46), Ramp.SteelLight.Brighter(.5f));
        p.Recess(Box(-8, 0, 16, 42), Ramp.Glass.Darker(.5f), deep: 1);
        p.Brighten(Poly(-8, 18, -8, 30, 8, 42, 8, 30), by: 1);
        p.Brighten(Poly(-8, 12, -8, 15, 8, 27, 8, 24), .5f);
        p.Masonry(Box(-8, 0, 16, 42), new(TileWide: 8, TileHigh: 7, Staggered: false));
        return p;
    }

    public static Piece BuildTower()
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: 9);
        // The mast with three plates, and a glow below each.
        p.AddSmooth(Drum(-2, 74, 4, 31), Ramp.Steel.Brighter(.5f));
        p.Add(Chamfer(-7, 74, 14, 11, cut: 4), Ramp.Teal.Brighter(.5f));
        for (int i = 0; i < 3; i++)
        {
            p.AddSmooth(Pod(V(0, 89 + i * 6), 9 - i * 2, 2, boxy: 3), Ramp.Ivory.Brighter(1));
            p.Mark(Box(-3, 85 + i * 6, 6, 2), Ramp.Energy.Brighter(.5f));
        }
        // The tower with its stripes.
        var body = Poly(-24, 10, -19, 60, -19, 72, 19, 72, 19, 60, 24, 10).Carved(q => -q.X * q.X / 50);
        p.Panel(p.Add(body, Ramp.Ivory.Brighter(1)), new(TileWide: 14, TileHigh: 18, Radius: 25, Staggered: false));
        p.Coat(body.And(Box(-30, 10, 60, 16)), Ramp.Teal.Darker(.5f));
        p.Coat(body.And(Box(-30, 28, 60, 2)), Ramp.Red.Darker(.5f));
        p.Light(V(0, 42), radius: 1, Ramp.Energy, lightScale: .9f);
        // The tank, seen through a pane with two clamps. It is empty.
        p.Add(Chamfer(-11, 15, 22, 42, cut: 4, cutBelow: 4), Ramp.SteelDark.Brighter(.5f), relief: 3);
        p.Recess(Pane, Ramp.Rubber, deep: 1, () => p.Mark(Box(-5, 20, 1, 32), Ramp.Steel));
        foreach (int y in Clamps) p.AddSmooth(Drum(-9, y, 18, 2), Ramp.Copper.Brighter(.5f));
        // The gallery.
        p.Add(Chamfer(-19, 62, 38, 10, cut: 0, cutBelow: 2), Ramp.Steel, relief: 3);
        p.Add(Box(-22, 72, 44, 2), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Railing(V(-20, 74), V(19, 74), Ramp.SteelLight);
        foreach (int s in (int[])[-1, 1])
        {
            // A cable to each pivot on which a wing turns.
            p.Cable(V(s * 20, 44), V(s * (WingX - 4), 20), sag: 9, s < 0 ? Ramp.Red : Ramp.Rubber);
            int pivot = s * WingX;
            p.Add(Poly(pivot - 9, 8, pivot - 4, 24, pivot + 4, 24, pivot + 9, 8), Ramp.Teal.Brighter(.5f), relief: 2, bevel: 2);
            p.PivotPin(V(pivot, 23), 5);
        }
        // The base, with its number and a green light.
        p.Panel(p.Add(Chamfer(-58, 2, 116, 10, cut: 3), Ramp.Steel, relief: 2),
            new(TileWide: 23, TileHigh: 30, Staggered: false));
        foreach (int x in (int[])[-58, 38]) p.HazardStripes(Box(x, 6, 20, 5));
        foreach (int x in (int[])[-33, 19]) p.Vent(x, 4, 14, 5);
        p.Add(Chamfer(-13, 1, 26, 13, cut: 3), Ramp.SteelLight, relief: 2);
        p.Stencil("24", -8, 5, size: 1, Ramp.Rubber);
        p.Light(V(6, 8), radius: 1.5f, Ramp.Green, lightScale: .1f);
        foreach (int x in (int[])[-56, 40]) p.Add(Chamfer(x, 0, 16, 4, cut: 2), Ramp.SteelDark.Brighter(.5f));
        return p;
    }

    static Piece Aged(Piece p)
    {
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard);
        p.Streak(amount: .35f, Ramp.Copper, length: 9);
        p.Dust(amount: .25f, Ramp.Dust, splash: 4);
        return p;
    }
}
