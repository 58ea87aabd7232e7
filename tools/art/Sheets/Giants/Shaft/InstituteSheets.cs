using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>
/// The institute's four layers: the ruin, its lamps, and the light that shows in front of and behind it at night.
/// </summary>
static class InstituteSheets
{
    /// <summary>Half the width of the layers (the game's TitanInstitute.HALF_W), and their height.</summary>
    const int Half = 430, High = 300;

    /// <summary>The ruin, with light in those windows that shine at night.</summary>
    static readonly Lazy<Canvas> lit = new(() =>
    {
        var (c, p) = (new Canvas(2 * Half, High, footX: Half, footY: 0), new Piece(-Half, 0, 2 * Half, High, seed: 7));
        InstituteHall.Build(p);
        InstituteHouse.Build(p);
        p.Chip(amount: .42f, Rust, Hull, Ramp.Red, Ramp.Hazard);
        p.Streak(amount: .42f, Ramp.Soil, length: 26);
        p.Dust(amount: .2f, Ramp.Dust, splash: 9);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -428, Crest: -392, Right: -310, High: 20), (-170, -120, -70, 11), (360, 404, 428, 16));
        c.Outline();
        return c;
    });

    public static readonly Sheet
        Ruin = Layer("titan_institute",
            c => PaintRuin(c, ramp =>
                IsWindowLight(ramp) ? Ramp.Glass.Stained(Ramp.Glass.Stained(Ramp.Copper)).HalfDarker : ramp)),
        Glow = Layer("titan_institute_glow", c => PaintRuin(c, ramp => IsWindowLight(ramp) ? ramp : null)),
        GlowBack = Layer("titan_institute_glow_back", InstituteHall.Shine),
        Lamps = Layer("titan_institute_lamps", Fixtures);

    static Sheet Layer(string name, Action<Canvas> paint) =>
        new(name, 2 * Half, High, frames: 1, foot: (Half, 0), (c, _) => paint(c), outlined: false);

    static bool IsWindowLight(Ramp ramp) => ramp == Ramp.WindowLight || ramp == Ramp.WindowLight.HalfDarker;

    static void PaintRuin(Canvas c, Func<Ramp, Ramp?> recolour)
    {
        c.CopyFrom(lit.Value);
        c.Repaint((_, _, ramp) => recolour(ramp));
    }

    /// <summary>The lamps of the game's floodlights (TitanInstitute.FLOODS), and a red warning light at the top.</summary>
    static void Fixtures(Canvas c)
    {
        var p = new Piece(-Half, 0, 2 * Half, High, seed: 7);
        p.Light(V(52, 286), radius: 2, Ramp.Alarm);
        p.AddSmooth(Box(168, 235, 10, 2), Iron.Brighter(.5f));
        p.Light(V(173, 232), radius: 2.4f, Ramp.Amber);
        foreach (int x in (int[])[-38, 10, 92, 154]) p.Light(V(x, 32), radius: 1.5f, Ramp.Amber);
        foreach (int x in (int[])[40, 170])
        {
            p.Add(Shapes.Chamfer(x - 5, 0, 10, 5, cut: 1), Iron.Brighter(.5f));
            p.Mark(Box(x - 3, 4, 6, 2), Ramp.Amber.Brighter(1));
        }
        p.Put(c);
    }
}
