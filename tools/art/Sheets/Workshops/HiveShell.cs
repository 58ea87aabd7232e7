using static Tarnwel.Art.Form;
using static Tarnwel.Art.HiveRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;

namespace Tarnwel.Art;

/// <summary>
/// A workshop like a straw beehive, a dome of coils, cut open so that its dark comb is seen. Everything is built from the middle
/// of the hive's foot, as in the game, which adds cables, needles, lamps, bees and arms at its own points.
/// </summary>
static partial class HiveShell
{
    /// <summary>Height of the floor inside, and the distance of the side doors from the middle.</summary>
    public const int Floor = Hive.FLOOR, GateX = Hive.GATE_X;

    /// <summary>Heights at which the steel belt around the dome, the coils above it and the top begin.</summary>
    const int Belt = 69, Shoulder = 78, Deck = 129;

    /// <summary>The workroom in the middle, which is brighter than the comb around it.</summary>
    static Form Workroom => Poly(-46, Floor, -46, 100, -16, 131, 16, 131, 46, 100, 46, Floor);
    static Form Doorway(int side) => Chamfer(side * GateX - 15, Floor, 30, 63, cut: 7);

    /// <summary>Half the dome's width at a height.</summary>
    public static float HalfWidth(float y) => 92 * MathF.Pow(1 - MathF.Pow(Math.Clamp((y - Floor) / 140, 0, 1), 2.6f), 1 / 2.6f);

    /// <summary>The closed hive, cut into what stands and the two halves of its lid.</summary>
    public static (Piece Wall, Piece LidLeft, Piece LidRight) Build()
    {
        var p = new Piece(-172, 0, 350, 162, seed: 3);
        Cabinet(p);
        Tank(p);
        Beacon(p);
        Shell(p);
        Cells(p);
        Frames(p);
        Plinth(p);
        p.Chip(amount: .27f, Ramp.Copper, Honey);
        p.Streak(amount: .22f, Ramp.Copper, length: 7);
        p.Dust(amount: .12f, Ramp.Dust, splash: 4);
        return (p, Lid(-1), Lid(1));

        Piece Lid(int side) => p.Break(Poly(0, 101, side * 51, 101, side * 51, 130, side * 64, 130, side * 64, 162, 0, 162));
    }

    /// <summary>A pane of resin that rolls up behind its lintel.</summary>
    public static Piece Gate(int side, float open)
    {
        var p = new Piece(side * GateX - 16, Floor, 32, 64);
        float low = Floor + MathF.Round(59 * open);
        var leaf = p.Mark(Doorway(side).And(Box(-90, low, 180, 64)), Resin);
        // Two slanting gleams.
        p.Brighten(leaf.Only(q => (q.Y - low - q.X + side * GateX + 20) % 60 is > 44 and < 49 or > 51 and < 53), by: 2);
        p.HazardStripes(p.Add(leaf.And(Box(-90, low, 180, 4)), Ramp.Steel), every: 6);
        return p;
    }

    /// <summary>The hive's inside, with its comb and lamps, which is drawn behind the shell.</summary>
    public static Piece Chamber()
    {
        var p = new Piece(-92, 0, 184, 136);
        var wall = Box(-92, Floor, 184, 119).Only(q => MathF.Abs(q.X) < HalfWidth(q.Y) - 8 && q.Y < 150 - MathF.Abs(q.X) * .5f);
        p.Recess(wall, Wax, deep: 1, () => Comb(p));
        p.Brighten(wall.Less(Workroom.And(Workroom.Moved(5, -7))).Less(Doorway(-1).Moved(3, -6)).Less(Doorway(1).Moved(3, -6)),
            -.5f);
        p.AddSmooth(Rod(V(-50, 131), V(50, 131), 3), Honey.Darker(.5f), relief: 3);
        p.Add(Box(-80, 90, 160, 3), Ramp.SteelDark, relief: 3);   // the rail of the top arms
        foreach (int side in Sides) p.Light(V(side * GateX, 75), radius: 1, Ramp.Amber, lightScale: .55f);
        p.Light(V(0, 127), radius: 1, Ramp.Amber, lightScale: .8f);
        return p;
    }

    static void Comb(Piece p)
    {
        for (int row = 0; row < 11; row++)
            for (int column = -7; column <= 7; column++)
            {
                var at = V(column * 14 + row % 2 * 7, 14 + row * 12);
                bool capped = Noise.Hash(column, row, seed: 5) > .6f && MathF.Abs(at.X) is > 24 and < 48;
                p.Mark(Hexagon(at, 8.2f), Wax.Brighter(MathF.Abs(at.X) < 30 ? 0 : .5f));
                p.Add(Hexagon(at, 7), Wax.Brighter(capped ? .5f : -.5f), relief: 0, bevel: capped ? 1 : 0);
            }
    }

    static Form Hexagon(Vector2 c, float r) =>
        Slab([.. Enumerable.Range(0, 6).Select(i => c + Toward((i + .5f) * MathF.PI / 3) * r)]);
}
