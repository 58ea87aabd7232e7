using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.SmelterRamps;
using static Tarnwel.Art.Turnery;
using static Tarnwel.SmelterHallData;

namespace Tarnwel.Art;

/// <summary>
/// The smelter: a kiln of brick with four flues on its back, and a yard that lies open for the drone. The game paints bath,
/// crane, gate and arms into it; its instruments and chimneys stand on the game's points, <see cref="SmelterHallData"/>.
/// </summary>
static partial class SmelterHall
{
    /// <summary>Height of the floor.</summary>
    const int Floor = 8;

    static Ramp Iron => Ramp.SteelDark;

    public static readonly Sheet Hall = new("smelter_hall", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) =>
    {
        var p = new Piece(-WIDE / 2, 0, WIDE, HIGH, seed: 8);
        Stove(p);
        Flues(p);
        Vault(p);
        Chamber(p);
        Straps(p);
        Mains(p);
        Cooler(p);
        Pyrometer(p);
        Tank(p);
        Yard(p);
        Deck(p);
        p.Streak(amount: .3f, Soot, length: 12);
        p.Dust(amount: .1f, Ramp.Dust, splash: 4);
        p.Put(c);
    });

    /// <summary>
    /// The heat that falls on the chamber and on the stones of its arch, most just above the bath. The pixels are no colours but
    /// amounts of heat, which the game reads.
    /// </summary>
    public static readonly Sheet Glow = new("smelter_glow", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) =>
    {
        const int hottest = 58;   // of the 64 amounts in Heat
        var lit = Mouth(9);
        for (int y = Floor; y < HIGH; y++)
            for (int x = -WIDE / 2; x < GATE_X; x++)
            {
                float near = 1 - ((Pixel(x, y) - V(BATH, 50)) / V(128, 96)).Length();
                if (near > .08f && lit.NormalAt(Pixel(x, y)) != null)
                    c.Dot(x, y, Heat[(int)(MathF.Pow(near, 1.6f) * hottest)], Tone.Base);
            }
    }, outlined: false);

    /// <param name="wide">Pixels from x to the left end. To the right it goes on to the gate.</param>
    static Form Arch(float x, float wide, float high, float boxy) =>
        Pod(V(x, Floor), wide, high, boxy).And(Box(-300, Floor, 300 + x, 200)).Or(Box(x, Floor, GATE_X - x, high)).Flat();

    /// <summary>The kiln's mouth, square enough for the parked trolley.</summary>
    static Form Mouth(float wider = 0) => Arch(-10, 146 + wider, 145 + wider, boxy: 5.5f);

    static void Vault(Piece p)
    {
        var shell = p.Add(Arch(0, 201, 167, boxy: 3.9f), Kiln.Brighter(.5f), relief: 3, bevel: 4);
        p.Masonry(shell, new(TileWide: 11, TileHigh: 5));
        p.Brighten(shell.Only(q => q.Y > 166), -.5f);
        p.Add(Arch(0, 204, 170, boxy: 3.9f).Less(Arch(0, 200, 166, boxy: 3.9f)), Iron.Brighter(.5f), relief: 3);
        // The ring of firebricks around the opening.
        var ring = Mouth(9).Less(Mouth());
        for (int i = 0; i < 28; i++)
        {
            int stone = i;
            p.Add(ring.Only(q => (int)(Along(q) / 12.4f) == stone), Firebrick.Brighter(Noise.Roll(i, 2) > .7f ? 0 : .5f));
        }

        // Pixels along the ring from its foot on the left: up the side, round the corner, and to the right along the top.
        static float Along(Vector2 q) =>
            q.Y < 88 ? q.Y - Floor : q.X > -90 ? 280 + q.X : 80 + 70 * MathF.Atan2(q.Y - 88, -90 - q.X);
    }

    static void Chamber(Piece p) => p.Recess(Mouth(), Soot, deep: 9, () =>
    {
        p.Masonry(Mouth(), new(TileWide: 16, TileHigh: 7));
        p.Brighten(Mouth().Only(q => q.Y > 112), -.5f);
        // Niches in the back wall.
        foreach (int x in (int[])[BATH - 52, BATH, BATH + 52]) p.Recess(Capsule(V(x, 40), V(x, 98), 17).Flat(), Soot, deep: 3);
        Tiles(p);
        // The trolley's rail with its hangers, and the gate's post.
        foreach (int x in (int[])[-86, -34, 18]) p.Add(Box(x - 1, 131, 3, 24), Iron, relief: 2);
        p.Add(Box(-156, 127, 216, 5), Ramp.Steel, relief: 4);
        p.Rivets(V(-138, 130), V(56, 130), every: 8);
        p.Add(Box(GATE_X - 5, Floor, 5, 150), Iron, relief: 0);
    });

    /// <summary>The pale stones behind the bath, which is as dark as the wall.</summary>
    static void Tiles(Piece p)
    {
        var tiles = p.AddSmooth(Mouth().And(Box(-200, Floor, 300, 60)), Lining);
        p.Masonry(tiles, new(TileWide: 14, TileHigh: 10));
        p.Brighten(tiles.Only(q => q.Y < 20), -.5f);
        p.AddSmooth(Mouth().And(Box(-200, Floor + 60, 300, 3)), Lining.Brighter(.5f), relief: 2);
    }

    /// <summary>Iron bands hold the vault together.</summary>
    static void Straps(Piece p)
    {
        foreach (var (x, y, turn) in ((int, int, float)[])[(-178, 108, 2.55f), (-150, 135, 2.15f)])
        {
            var (at, outward) = (Pixel(x, y), Toward(turn));
            p.Add(Rod(at - outward * 40, at + outward * 14, 3.5f).Flat().Less(Mouth(-2)), Iron.Brighter(.5f), relief: 2);
            p.Rivets(at - outward * 8, at + outward * 11, every: 5);
        }
        p.Add(Chamfer(GATE_X - 9, 138, 12, 34, cut: 3), Iron.Brighter(.5f), relief: 2);
        p.Rivets(V(GATE_X - 5, 142), V(GATE_X - 5, 168), every: 5);
        foreach (var lamp in LAMPS[1..]) p.Light(Pixel(lamp), radius: 1.5f, Ramp.Cyan, lightScale: .14f);
    }

    static void Flues(Piece p)
    {
        foreach (var chimney in STACK)
        {
            var (x, top) = ((int)chimney.X, (int)chimney.Y);
            var stack = p.AddSmooth(Lathed(x, low: 150, top: top - 4, widest: 10, y => 6 + (top - y) * .07f), Kiln.Brighter(.5f));
            p.Masonry(stack, new(TileWide: 7, TileHigh: 4));
            p.Coat(stack.And(Box(x - 10, top - 14, 20, 4)), Firebrick);
            p.AddSmooth(Drum(x - 8, top - 7, 16, 3), Iron.Brighter(.5f), relief: 2);
            p.Mark(Drum(x - 6, top - 4, 12, 4), Iron);
        }
    }
}
