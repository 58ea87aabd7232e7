using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The tank at the factory's right wall. The game shows on its dark plate how many grams of energy were paid in, runs dots
/// through its three cables, and lets the mast out of its lid, 34 pixels above the ground (Annex.MAST_FOOT).
/// </summary>
static class EnergyAnnex
{
    /// <summary>X of the factory's wall, to which the cables lead; the game has it, above 0, as Annex.FEED_HOST.</summary>
    const int WallX = -24;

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
        // The box on the factory's wall, into which the cables run. The game puts it on half a pixel (Annex.FEED_MID).
        Feed = new("annex_feed", 12, 36, frames: 1, foot: (6, 0), (c, _) =>
        {
            c.Paint(Box(-4, 16, 8, 16), Ramp.Steel, Relief.Strong);
            for (int i = 0; i < 3; i++) c.Paint(Box(-3, 19 + i * 4, 5, 2), Ramp.Rubber, Relief.None);
            c.Dot(2, 30, Ramp.Cyan, Tone.Lit);
        }, midPixel: true);

    /// <summary>The three cables. The game's dots follow the same way (Annex.CablePoint).</summary>
    static void Cables(Canvas c)
    {
        for (int i = 2; i >= 0; i--)
        {
            // Heights of the cable at the tank and at the wall, and the x at which it changes from one to the other.
            float atTank = 25.5f - 4.5f * i, atWall = 21 + 3 * i, bend = WallX + 3 - 4.5f * i;
            Vector2[] way = [V(-12, atTank), V(bend, atTank), V(bend, atWall), V(WallX + 3, atWall)];
            for (int k = 1; k < way.Length; k++)
                c.Paint(Capsule(way[k - 1], way[k], 1.6f), (i == 1 ? Ramp.Gunmetal : Ramp.Rubber).Brighter(1), Relief.Soft);
        }
    }
}
