using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The second highest tower has fallen against the highest, and stuck in it. A village climbs up the side of the fallen one.
/// </summary>
static class FallenTower
{
    /// <summary>Pixels by which the fallen tower leans to the right for each one of height.</summary>
    const float LEAN = 0.42f;

    /// <summary>X of the fallen tower's lower left corner.</summary>
    const int FOOT = -112;

    /// <summary>Height of the railway.</summary>
    const int TRACK = 46;

    /// <summary>X of the left and the right end of the gap in the railway.</summary>
    const int GAP_FROM = -152, GAP_TO = -118;

    public static void Towers(Canvas c)
    {
        DeadCities.Suburb(c, from: -200, to: 166, tall: 88, seed: 40);
        new DeadTower(Left: 92, Wide: 42, Tall: 150, Seed: 3) { Ruin = 0.6f, TornSide = -1, Hole = (20, 84, 15),
            Stone = Terracotta }.Paint(c);
        new DeadTower(Left: -6, Wide: 70, Tall: 246, Seed: 5) { Ruin = 0.55f, Hole = (8, 172, 24), Stone = Precast }.Paint(c);
        new DeadTower(Left: FOOT, Wide: 49, Tall: 196, Seed: 7) { Lean = LEAN, Ruin = 0.35f, Stone = Plaster }.Paint(c);
        new DeadTower(Left: 146, Wide: 42, Tall: 70, Seed: 9) { Ruin = 0.8f, Stone = Precast }.Paint(c);
    }

    public static void Village(Piece p)
    {
        // Huts up the side of the leaning tower, with ladders between them.
        Ramp[] roofs = [Terracotta, Denim, Ochre, Denim, Terracotta, Ochre, Terracotta];
        for (int i = 0; i < roofs.Length; i++)
        {
            float y = 34 + i * 21, x = FOOT + y * LEAN - 15;
            if (i > 0)
                for (int rail = 0; rail < 2; rail++)
                    p.Wire(V(x - 6 + rail * 3, y - 20), V(x + 3 + rail * 3, y), Lumber, tone: 2 + rail);
            p.Wire(V(x, y), V(x + 13, y - 14), Iron, Tone.Shadow);
            p.Add(Box(x - 5, y - 2, 24, 3), Lumber.Brighter(0.5f), relief: 2);
            DeadCities.Hut(p, x, y + 1, i % 3 == 1 ? 15 : 12, roofs[i]);
        }
        // A cable car.
        p.Wire(V(-24, 176), V(-182, 66), Iron, Tone.Shadow, sag: 4);
        p.Wire(V(-111, 111), V(-111, 103), Iron, Tone.Shadow);
        p.Add(Chamfer(-118, 93, 14, 10, cut: 3, cutBelow: 2), Ochre);
        p.Recess(Box(-115, 97, 3, 3).Or(Box(-110, 97, 3, 3)), Indoors, deep: 0);
        Railway(p);
        DeadCities.Heap(p, from: -64, to: 96, tall: 19, seed: 21);
    }

    /// <summary>A line on stilts. The last car of a train hangs down into the gap.</summary>
    static void Railway(Piece p)
    {
        foreach (var (from, to) in ((int, int)[])[(-208, GAP_FROM), (GAP_TO, 128)])
        {
            for (int x = from + 12; x < to; x += 46)
                p.Add(Box(x - 3, 0, 6, TRACK).Or(Poly(x - 3, TRACK - 12, x - 9, TRACK, x + 9, TRACK, x + 3, TRACK - 12)), Precast,
                    relief: 3, bevel: 2);
            p.Add(Box(from, TRACK, to - from, 7), Precast.Brighter(0.5f), relief: 4, bevel: 2);
        }
        foreach (int x in (int[])[-6, 32, 70]) Car(p, V(x, TRACK + 7), turn: 0);
        Car(p, V(GAP_FROM - 38, TRACK + 7), turn: 0);
        Car(p, V(GAP_FROM + 1, TRACK + 5), turn: -1.25f);
    }

    static void Car(Piece p, Vector2 at, float turn)
    {
        p.Add(Chamfer(at.X, at.Y, 36, 13, cut: 4).Turned(at, turn), Denim.Brighter(0.5f), relief: 3, bevel: 2);
        for (int x = 4; x < 32; x += 6) p.Recess(Box(at.X + x, at.Y + 6, 4, 4).Turned(at, turn), Indoors, deep: 0);
        p.Mark(Box(at.X + 1, at.Y + 2, 34, 2).Turned(at, turn), Ochre);
    }
}
