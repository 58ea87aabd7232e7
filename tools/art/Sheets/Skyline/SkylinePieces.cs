using static Tarnwel.Art.FarKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Small far things, from which developers put larger places together in the backdrop designer.</summary>
static class SkylinePieces
{
    public static readonly Sheet[] All =
    [
        Alone("pl_tower_torn", 44, 150, Precast, Top.Torn), Alone("pl_tower_spire", 34, 118, Plaster, Top.Spire),
        Alone("pl_tower_dome", 46, 96, Terracotta, Top.Dome), Alone("pl_tower_tank", 38, 74, Denim, Top.Tank),
        Far("pl_crane", 120, 140, p => Crane(p, x: -20, tall: 110, jib: 70)),
        Far("pl_bridge", 170, 76, p =>
        {
            foreach (int x in (int[])[-64, 0, 64])
                p.Concrete(p.Add(Poly(x - 8, 0, x - 5, 52, x + 5, 52, x + 8, 0), Precast, relief: 2),
                    new(TileWide: 20, TileHigh: 17));
            Bridge(p, from: -82, to: 82, y: 54, gap: 15);
        }),
        Far("pl_cliff", 130, 120, behind: c => new FarCliff(Left: -50, Right: 50, Top: 116, Seed: 8).Paint(c), build: _ => { }),
        Far("pl_pipes", 150, 60, p =>
        {
            p.Pipe(r: 8, Terracotta, V(-70, 12), V(-20, 12), V(-20, 44), V(70, 44));
            p.Pipe(r: 5, Denim, V(-70, 30), V(-38, 30), V(-38, 8), V(70, 8));
            foreach (int x in (int[])[6, 50]) p.Add(Box(x, 0, 4, 38), Iron, relief: 2);
        }),
    ];

    /// <summary>
    /// A tower by itself, "tall" pixels high without its top, for which the sheet leaves 4/3 of the width. The choice of its
    /// windows depends on its height, too.
    /// </summary>
    static Sheet Alone(string name, int w, int tall, Ramp wall, Top top) =>
        Far(name, w + 10, tall + w * 4 / 3, p => Tower(p, 0, w, tall, wall, top, seed: tall));
}
