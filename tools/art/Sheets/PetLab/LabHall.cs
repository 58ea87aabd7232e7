using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.LabInsideData;

namespace Tarnwel.Art;

/// <summary>
/// The hall of the pet lab: a row of tiled niches under a long aquarium, which stands on pillars of water. The niches are dark
/// and plain, for the pedestals and the hero stand in front of them. X is 0 at the door; the hall's middle lies at InnerShift.
/// </summary>
static class LabHall
{
    /// <summary>Half the hall's width, with its walls of 7 pixels.</summary>
    const int Half = (InR - InL) / 2 + 7;

    /// <summary>X of the hall's left end, and the hall's height.</summary>
    const int Left = InnerShift - Half, High = 204;

    /// <summary>Height at which the aquarium begins, and height of the aquarium.</summary>
    const int TankLow = 146, TankDeep = 42;

    /// <summary>Half the width of a niche, and its height.</summary>
    const int NicheHalf = 68, NicheHigh = 132;

    /// <summary>The middles of the pillars of water that stand between the niches.</summary>
    static readonly int[] Pillars = [-650, -450, -250, 250, 450, 650, 850];

    static readonly Ramp Wall = new(0x16282E, 0x24424A, 0x3A6464, 0x629484), Niche = new(0x12182A, 0x1C2A3E, 0x2C4256, 0x4A6878);

    public static readonly Sheet
        Inside = Whole("secret_lab_in", High, Room),
        WayOut = Whole("secret_lab_door", 72, c => RoomLight.Fill(c, LabDome.Doorway.Moved(-InnerShift, 0))),
        Floor = Whole("secret_lab_floor", FloorH, c =>
        {
            var p = new Piece(-Half, 0, 2 * Half, FloorH);
            p.Panel(p.Add(Box(-Half, 0, 2 * Half, FloorH), Hull.Stained(Wall).Darker(.5f), relief: 0),
                new(TileWide: 25, TileHigh: 10, Staggered: false));
            foreach (int x in Peds.Append(BankX)) p.Coat(Box(x - InnerShift - 62, 0, 124, FloorH), Ramp.Leaf.Darker(.5f));
            p.Put(c, relief: 0);
        });

    /// <summary>A sheet as wide as the hall.</summary>
    static Sheet Whole(string name, int high, Action<Canvas> paint) =>
        new(name, 2 * Half, high, frames: 1, foot: (Half, 0), (c, _) => paint(c), outlined: false);

    /// <summary>The outline of the hall, this many pixels inside its walls' outer edge.</summary>
    static Form Hall(int inset) => Chamfer(Left + inset, 0, 2 * (Half - inset), High - inset, 34 - inset / 2);

    /// <summary>Paints the room around the door, and then moves it so that its middle is at 0.</summary>
    static void Room(Canvas c)
    {
        var p = new Piece(Left, 0, 2 * Half, High, seed: 19);
        p.Panel(p.Add(Hall(0), Hull.Stained(Wall).Darker(.5f), relief: 0, bevel: 2), new(TileWide: 50, TileHigh: 34));
        p.Recess(Hall(7), Wall, deep: 4, () =>
        {
            p.Panel(Hall(7), new(TileWide: 25, TileHigh: 18, Staggered: false));
            p.Masonry(p.Add(Box(Left, 0, 2 * Half, 30), Wall.Darker(.5f), relief: 0), new(TileWide: 10, TileHigh: 6));
            p.Add(Box(Left, 30, 2 * Half, 3), Ramp.Leaf.Stained(Wall), relief: 2);
            foreach (int x in Peds.Append(BankX)) Alcove(p, x);
            foreach (int x in Pillars) Pillar(p, x);
            Aquarium(p);
            LabDome.Porch(p);
            LabDome.Gate(p, open: 0);
            Notices(p);
            foreach (int x in (int[])[-834, -60, 60, 1034]) Planter(p, x);
        });
        p.Put(c, V(-InnerShift, 0), relief: 0);
    }

    static void Alcove(Piece p, int x)
    {
        var arch = Chamfer(x - NicheHalf, 0, 2 * NicheHalf, NicheHigh, cut: 26);
        p.Panel(p.Add(Chamfer(x - NicheHalf - 4, 0, 2 * NicheHalf + 8, NicheHigh + 4, cut: 28), Hull.Stained(Wall), relief: 3),
            new(TileWide: 36, TileHigh: 22, Staggered: false));
        p.Recess(arch, Niche.Darker(.5f), deep: 5, () =>
        {
            p.Panel(arch, new(TileWide: 17, TileHigh: 22, Staggered: false));
            foreach (float spread in (float[])[.42f, .26f])
                p.Brighten(arch.Only(q => MathF.Abs(q.X - x) < 8 + (NicheHigh - q.Y) * spread), .5f);
        });
        p.Mark(Box(x - 8, NicheHigh - 4, 16, 3), Ramp.Amber.Brighter(2));
        p.Add(Poly(-12, -2, -7, 5, 7, 5, 12, -2).Moved(x, NicheHigh), Brass);
    }

    static void Pillar(Piece p, int x)
    {
        var tube = Drum(x - 16, 26, 32, TankLow - 26);
        p.AddSmooth(tube, GreenGlow, relief: 3);
        LabLife.Water(p, tube, low: 40, deep: 130);
        for (int i = 0; i < 5; i++) LabLife.Weed(p, tube, V(x - 12 + i * 6, 26), 16 + 34 * Noise.Hash(i, x), i);
        // Jellyfish in every second pillar, fish in the others.
        if (Array.IndexOf(Pillars, x) % 2 == 0)
            foreach (var (at, r) in ((Vector2, float)[])[(V(x - 3, 116), 8), (V(x + 6, 84), 5)]) LabLife.Jellyfish(p, at, r);
        else
            for (int i = 0; i < 5; i++)
                LabLife.Fish(p, V(x - 7 + (int)(15 * Noise.Hash(x, i)), 72 + i * 12), i % 3 == 0 ? -1 : 1);
        LabLife.Bubbles(p, V(x + 7, 48), count: 3);
        // A reflection on the glass, the foot, and the rings that hold the tube.
        SetTones(p, Box(x - 12, 70, 2, 40).Or(Box(x - 12, 114, 2, 8)), GreenGlow, (_, _) => 3.5f);
        p.Add(Drum(x - 19, 0, 38, 24), Hull.Stained(Wall).Darker(.5f), relief: 3);
        p.Vent(x - 9, 7, 18, 10);
        foreach (int y in (int[])[22, TankLow - 12]) p.Add(Drum(x - 20, y, 40, 5), Brass.Darker(.5f), relief: 2);
    }

    static void Aquarium(Piece p)
    {
        var tank = Box(Left, TankLow, 2 * Half, TankDeep);
        LabLife.Water(p, tank, TankLow, TankDeep);
        for (int x = Left; x < Left + 2 * Half; x += 7)
            if (Noise.At(x * .02f) > .42f) LabLife.Weed(p, tank, V(x, TankLow), 6 + 22 * Noise.Roll(x), x);
        // Above each pedestal, and between the door and the bank.
        foreach (var (bay, x) in Peds.Append(100).Order().Index()) Dwellers(p, V(x, TankLow + TankDeep / 2), bay);
        foreach (int x in Pillars.Append(-50))
        {
            p.Add(Box(x - 3, TankLow, 6, TankDeep), Hull.Stained(Wall), relief: 0);
            p.Rivets(V(x, TankLow + 5), V(x, TankLow + TankDeep - 5), every: 8);
        }
        p.Add(Box(Left, TankLow + TankDeep, 2 * Half, 12), Wall.Darker(.5f), relief: 0);
        p.Pipe(r: 2.5f, Ramp.Copper, V(Left, TankLow + TankDeep + 2), V(Left + 2 * Half, TankLow + TankDeep + 2));
        p.Panel(p.Add(Box(Left, TankLow - 7, 2 * Half, 7), Hull.Darker(.5f), relief: 4),
            new(TileWide: 50, TileHigh: 20, Staggered: false));
        p.Coat(Box(Left, TankLow - 5, 2 * Half, 2), Ramp.Leaf.Brighter(.5f));
        // A creeper hangs down beside each pillar: to the right of those at 450 and 850, to the left of all others.
        foreach (int x in Pillars)
            for (int i = 0; i < 6; i++)
                Foliage(p, V(x + (x % 400 == 50 ? 24 : -24) + i % 2 * 2, TankLow - 5 - i * 5), 6 - i * .7f, brighter: -.5f);
    }

    /// <summary>What swims in a part of the aquarium: by turns two large creatures and a school of fish.</summary>
    /// <param name="bay">Number of the part, from the left.</param>
    static void Dwellers(Piece p, Vector2 at, int bay)
    {
        int face = bay % 4 < 2 ? 1 : -1;
        if (bay % 2 == 0)
        {
            LabLife.Axolotl(p, at + V(14 * face, 0), size: .72f, beat: bay % 3 / 2f, face);
            LabLife.Axolotl(p, at - V(42 * face, 5), size: .34f, beat: 1, face);
        }
        else
            for (int i = 0; i < 9; i++) LabLife.Fish(p, at + V(-44 + i * 11, (int)(22 * Noise.Hash(bay, i)) - 9), face);
        LabLife.Bubbles(p, at + V(62, -8), count: 4);
    }

    /// <summary>The board over the door: a plank, an arrow and a heart tell that one pays for a pet with planks.</summary>
    static void Notices(Piece p)
    {
        p.Add(Chamfer(-33, 92, 66, 34, cut: 3, cutBelow: 3), Brass.Darker(.5f), relief: 3);
        p.Recess(Chamfer(-30, 95, 60, 28, cut: 2, cutBelow: 2), Niche.Darker(1), deep: 1, () =>
        {
            p.Add(Box(-23, 100, 8, 18), Ramp.Enamel, relief: 0);
            foreach (int y in (int[])[104, 108, 112]) SetTones(p, Box(-20, y, 2, 2), Ramp.Alarm, (_, _) => 2);
            SetTones(p, Box(-9, 108, 7, 3).Or(Poly(-3, 104, -3, 115, 3, 109.5f)), Ramp.Green, (_, _) => 2);
            SetTones(p, Union(Ball(V(12, 112), 5), Ball(V(20, 112), 5), Poly(7.5f, 110, 24.5f, 110, 16, 100)), Ember,
                (_, n) => 2 + n.Y * .8f);
        });
    }

    static void Planter(Piece p, int x)
    {
        for (int i = 0; i < 7; i++)
        {
            var top = V(x + (i % 3 - 1) * (7 - i / 2), 22 + i * 5);
            p.Wire(V(x, 12), top, Ramp.Bark, Tone.Shadow);
            Foliage(p, top, 7 - i * .4f, brighter: -.5f);
        }
        p.Add(Poly(-6, 0, -9, 13, 9, 13, 6, 0).Moved(x, 0), Brick.Darker(.5f), relief: 2);
        p.Add(Box(x - 10, 12, 20, 3), Brick);
    }
}
