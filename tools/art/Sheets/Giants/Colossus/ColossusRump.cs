using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarPart;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>Somebody has lived on the colossus: a hut stands on its rump, between the chimneys and a tree in a barrel.</summary>
static class ColossusRump
{
    public static void Paint(Piece p)
    {
        // A flagpole with its stay, and a sapling in its barrel.
        p.Mark(Box(-141, 250, 2, 78), Ramp.SteelLight.Brighter(.5f));
        p.Wire(V(-140, 304), V(-180, 253), Ramp.Rubber, Tone.Base);
        Sapling(p, V(-166, 251));
        // Two chimneys.
        foreach (var (x, top) in ((int, int)[])[(-82, 318), (-98, 306)])
        {
            p.AddSmooth(Drum(x - 6, 250, 12, top - 250), Ramp.Copper, relief: 2);
            for (int y = top - 18; y > 255; y -= 16) p.AddSmooth(Drum(x - 7, y, 14, 2), Iron.Brighter(.5f));
            p.AddSmooth(Drum(x - 8, top - 8, 16, 8), Iron, relief: 2);
        }
        // A hut of boards with window, door and a tin roof.
        p.Planks(p.Add(Box(-150, 250, 44, 28), Ramp.Bark.Brighter(.5f), relief: 3), new(TileWide: 50, TileHigh: 5));
        p.Window(Box(-144, 263, 12, 9), Ramp.WindowLight, paneWidth: 6);
        p.Recess(Box(-124, 251, 12, 22), Hull);
        p.Ribs(p.Add(Poly(-156, 275, -150, 285, -106, 289, -101, 279), Ramp.Red, relief: 4), every: 4);
    }

    static void Sapling(Piece p, Vector2 foot)
    {
        p.Mark(Capsule(foot, foot + V(-2, 22), 1.4f), Ramp.Bark.Brighter(.5f));
        for (int i = 0; i < 26; i++)
            p.AddSmooth(Ball(foot + V(-2, 27) + Rotate(V(9 * MathF.Sqrt(1 - i / 26f), 0), i * 2.4f) * V(1.1f, .8f), 3),
                Ramp.Leaf.Brighter(i > 12 ? .5f : 0));
        p.Ribs(p.AddSmooth(Drum(foot.X - 5, foot.Y, 10, 11), Ramp.Hazard), every: 4, lying: true);
    }
}
