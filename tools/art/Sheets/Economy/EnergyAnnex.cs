using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The tank at the factory's right wall. The game shows on its dark plate how many grams of energy were paid in, runs dots
/// through its three cables, and lets the mast out of its lid, 34 pixels above the ground (Annex.MAST_FOOT).
/// </summary>
static class EnergyAnnex
{
    /// <summary>
    /// The cables, from the first one down. Each has a colour of its own, or they would be a dark knot in front of the wall.
    /// </summary>
    static readonly Ramp[] Colors = [Ramp.Red, Ramp.Hazard, Ramp.Ivory];

    public static readonly Sheet
        Tank = new("annex", 54, 40, frames: 1, foot: (36, 0), (c, _) =>
        {
            Cables(c);
            var p = new Piece(-36, 0, 54, 40, seed: 3);
            p.AddSmooth(Drum(-11, 5, 22, 26), Ramp.Ivory.Brighter(1));
            p.Panel(Drum(-11, 5, 22, 26), new(TileWide: 9, TileHigh: 30, Radius: 12));
            p.AddSmooth(Drum(-12, 25, 24, 3), Ramp.Teal.Brighter(.5f), relief: 2);
            p.Add(Pod(V(0, 29), 10, 4.6f, boxy: 2.5f).And(Box(-12, 28, 24, 8)), Ramp.Teal.Brighter(.5f));
            p.AddSmooth(Box(-3, 31, 6, 3), Ramp.SteelDark.Brighter(1));
            p.Pipe(r: 1.4f, Ramp.Copper, V(14, 4), V(14, 22), V(9, 22));
            // A window through which the energy gleams; below it the dark plate.
            p.Add(Pod(V(0, 20), 7.6f, 4.8f, boxy: 3), Ramp.SteelDark.Brighter(1));
            p.Recess(Pod(V(0, 20), 5.4f, 3, boxy: 3), Ramp.Energy, deep: 0);
            p.Wire(V(-3, 21), V(0, 21), Ramp.Energy, Tone.High);
            p.Add(Box(-11, 8, 22, 8), Ramp.Steel);
            p.Recess(Box(-9, 10, 18, 4), Ramp.Rubber.Darker(1), deep: 1);
            p.HazardStripes(p.Add(Chamfer(-15, 0, 32, 6, cut: 2), Ramp.Hazard, relief: 2), every: 6);
            p.Rivets(V(-9, 28), V(9, 28), every: 6);
            p.Put(c);
        }),
        // The clamp that holds the cables at the wall's edge. The game puts it on half a pixel (Annex.FEED_MID).
        Feed = new("annex_feed", 12, 36, frames: 1, foot: (6, 0), (c, _) =>
            c.Paint(Box(-4, 11, 2, 18), Ramp.SteelLight, Relief.Soft), midPixel: true);

    /// <summary>
    /// The three cables and their sockets on the factory's wall. The game's dots follow the same way (Annex.CablePoint).
    /// </summary>
    static void Cables(Canvas c)
    {
        const int Tank = -13, Wall = -30;
        c.Paint(Box(Wall - 4, 14, 5, 16), Ramp.SteelDark, Relief.Strong);
        for (int i = 0; i < Colors.Length; i++)
        {
            for (int x = Wall; x <= Tank; x++)
            {
                float k = (Tank - x) / (float)(Tank - Wall);
                int y = (int)MathF.Round(24 + 2 * k - 12 * k * (1 - k)) - 5 * i;
                c.Dot(x, y - 1, Ramp.Rubber, Tone.Outline);
                c.Dot(x, y, Colors[i], Tone.Base);
                c.Dot(x, y + 1, Colors[i], Tone.Lit);
            }
            c.Paint(Box(Wall - 3, 25 - 5 * i, 3, 4), Colors[i], Relief.None);
        }
    }
}
