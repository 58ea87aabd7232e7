using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What lies over the factory as long as it is a ruin. The head on its roof has dark eyes and a cracked visor.</summary>
static class FactoryRuin
{
    /// <summary>Dry creepers that hang from the edges: their columns, the heights from which they hang, and their lengths.</summary>
    static (int X, int Top, int Length)[] Creepers =>
        [(-60, 94, 34), (-55, 94, 18), (-31, 94, 13), (35, 94, 15), (60, 94, 27), (66, 94, 40), (-70, 113, 16), (44, 113, 9)];

    public static readonly Sheet Ruin = Neglect.Overlay("factory_ruin", FactoryHall.SIZE, FactoryHall.SIZE,
        plates: new(TileWide: 22, TileHigh: 18), c =>
    {
        var p = FactoryHall.Built();
        p.Breach(V(25, 140), 7, 6, seed: 3);
        p.Breach(V(-45, 62), 8, 6, seed: 2);
        p.Breach(V(-44, 152), 4, 6, seed: 5);
        p.Breach(V(48, 24), 7, 7, seed: 8);
        p.Breach(V(60, 128), 6, 5, seed: 4);
        // Three skylights are broken.
        foreach (int x in (int[])[-43, 5, 53]) p.Recess(Bite(V(x + 8, 107), 8, 4, seed: x), Ramp.Rubber.Darker(1), deep: 1);
        // The furnace has gone out.
        p.Coat(Box(43, 43, 22, 20), Ramp.SteelDark.Darker(1), onlyOn: Ramp.Red);
        p.Crack(V(-58, 88), V(-48, 68));
        p.Crack(V(2, 139), V(18, 125));
        p.Plank(V(-58, 42), V(-34, 50));
        p.Plank(V(-57, 51), V(-35, 43));
        p.Chip(amount: .62f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard, Ramp.Red);
        p.Chip(amount: .38f, HeartRamps.Rust, Ramp.Ivory, Ramp.Steel);
        p.Streak(amount: .6f, HeartRamps.Rust, length: 20);
        p.Dust(amount: .55f, Ramp.Dust, splash: 10);
        p.Cable(V(-20, 78), V(24, 79), sag: 9);
        foreach (var (x, top, length) in Creepers) p.Creeper(x, top, length);
        p.Put(c);
        Neglect.LightsOut(c);
        Piece.Bury(c, Ramp.Dust, (Left: -80, Crest: -58, Right: -22, High: 11), (28, 58, 80, 8));
    });
}
