using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A cabin of the crashed colony ship. Most berths have gone dark; a child and a young tree are still kept cold.</summary>
static partial class CryoCabin
{
    /// <summary>The room's left and right wall, and the height of the gallery on which the berths stand.</summary>
    const int Left = -84, Right = 122, Gallery = 84;

    /// <summary>Pixels below the ground line at which the game places these sheets.</summary>
    const int Sunk = -(int)SecretKit.OffsetY;

    static readonly Form Room = Poly(Left, 0, Left, 104, -66, 128, 10, 150, 104, 156, Right, 140, Right, 0);

    /// <summary>Where the tree floats in its tank, and the tank's glass.</summary>
    static readonly Vector2 Sprout = V(-14, 42);
    static Form Pane => Pod(Sprout - V(0, 4), 26, 36, boxy: 2.8f).Only(q => q.Y > 14);

    public static readonly Sheet Inside = new("secret_cabin_in", 340, 172, frames: 1, foot: (170, 0), (c, _) =>
    {
        var p = new Piece(-170, -4, 340, 170, seed: 41);
        p.Add(Poly(Left - 6, -4, Left - 6, 107, -69, 134, 9, 156, 106, 162, Right + 6, 143, Right + 6, -4), BlackTile, relief: 0,
            bevel: 2);
        p.Recess(Room, Frost.Darker(1), deep: 4, () =>
        {
            Wall(p);
            Berths(p);
            Door(p);
            Ceiling(p);
            Tank(p);
            Rime(p);
        });
        p.Panel(p.Add(Box(Left - 6, -2, Right - Left + 12, 4), Frost.Brighter(.5f), relief: 0), new(TileWide: 22, TileHigh: 9));
        p.Put(c, V(0, Sunk));
    }, outlined: false);

    /// <summary>Daylight falls through the hole in the ceiling and behind the tree's glass.</summary>
    public static readonly Sheet Beams = new("secret_cabin_beams", 340, 172, frames: 1, foot: (170, 0),
        (c, _) =>
        {
            var light = c.Layer();
            RoomLight.Shaft(light, V(21, 150), holeHalf: 12, V(-26, Sunk), floorHalf: 46);
            c.Take(light, (x, y) => Pane.NormalAt(V(x + .5f, y + .5f - Sunk)) == null);
        }, outlined: false);

    static void Ceiling(Piece p)
    {
        p.Mark(Bite(V(21, 151), 13, 8, seed: 7), Cream.Brighter(1.5f));
        p.Pipe(r: 2.5f, Frost, V(-72, 119), V(2, 141));
        p.Pipe(r: 2.5f, Frost, V(40, 144), V(Right, 146));
        p.Cable(V(38, 142), V(100, 144), sag: 11, RedPaint.Stained(Frost));
        p.Cable(V(4, 140), V(10, 122), sag: 4, RedPaint.Stained(Frost));
    }

    static void Wall(Piece p)
    {
        p.Panel(Room, new(TileWide: 34, TileHigh: 28));
        // The glow of the tank and that of the berth that still works.
        foreach (int r in (int[])[66, 46]) p.Brighten(Ball(V(-14, 40), r, r * .9f), .5f);
        foreach (int r in (int[])[38, 24]) p.Brighten(Ball(V(48, 107), r), .5f);
        // Posts, a dark side door and a pipe.
        foreach (int x in (int[])[-80, -46, 14, 98]) p.Add(Box(x, 0, 5, Gallery), Frost.Darker(.5f), relief: 2);
        p.Recess(Chamfer(-77, 0, 27, 64, cut: 6), Frost.Darker(1.5f), deep: 3);
        p.Pipe(r: 2, Frost, V(Left, 70), V(-40, 70), V(-34, 76), V(20, 76));
        // The screen, on which one pulse still beats.
        p.Add(Chamfer(99, 54, 22, 18, cut: 2, cutBelow: 2), BlackTile.Brighter(.5f), relief: 2);
        p.Mark(Box(101, 57, 18, 12), GreenGlow.Darker(1));
        Vector2[] pulse = [V(101, 62), V(106, 62), V(108, 67), V(110, 59), V(112, 62), V(118, 62)];
        foreach (var (a, b) in pulse.Zip(pulse.Skip(1))) p.Wire(a, b, GreenGlow, Tone.High);
        // Scratches in the wall.
        for (int i = 0; i < 23; i++)
            p.Wire(V(105 + i % 8 * 2, 38 - i / 8 * 7), V(105 + i % 8 * 2, 42 - i / 8 * 7), Frost,
                i % 4 == 3 ? Tone.Base : Tone.Lit);
    }

    static void Berths(Piece p)
    {
        // Berths from the left: the empty one, the one in which the child lives, and the broken one.
        const int Empty = 1, Alive = 4, Broken = 5;
        for (int i = 0; i < 7; i++)
        {
            var at = V(-60 + i * 27, Gallery + 21);
            p.Cable(at + V(0, 18), at + V(15, 54), sag: 5, Frost);
            p.Add(Pod(at, 11, 20, boxy: 3), Frost.Brighter(i == Alive ? 1.5f : .5f), relief: 3);
            var pane = Pod(at + V(0, 2), 7.5f, 14, boxy: 3);
            if (i == Alive) SetTones(p, pane, ColdLight, (_, n) => 1.4f + n.Z * 1.8f);
            else p.Recess(pane.Flat(), i is Empty or Broken ? Gloom.Darker(1) : Frost, deep: 1);
            if (i == Alive) Figure(p, at + V(0, 5), size: .75f, ColdLight, pane);
            else if (i is not (Empty or Broken)) Figure(p, at + V(0, 8), size: 1, Frost, pane);
            if (i == Broken)
                p.Add(Poly(-7, -12, -7, 2, -3, -6, 0, -3, 3, -9, 7, -1, 7, -12).Moved(at.X, at.Y), Frost.Brighter(1), relief: 0);
            p.Mark(Box(at.X - 2, at.Y - 17, 4, 2), i == Alive ? Ramp.Green : Ramp.Alarm.Darker(1));
        }
        p.Add(Box(Left, Gallery - 4, Right - Left, 5), Frost.Brighter(.5f), relief: 6);
        Toy(p, V(61, Gallery + 1));
    }

    /// <summary>A teddy bear.</summary>
    static void Toy(Piece p, Vector2 at)
    {
        foreach (var (x, y, r) in ((float, float, float)[])[(-3, 11, 1.6f), (3, 11, 1.6f), (0, 3, 3.4f), (-3.5f, 1, 1.7f),
            (3.5f, 1, 1.7f), (0, 8, 3.4f)]) p.Mark(Ball(at + V(x, y), r), Honey);
        foreach (int x in (int[])[-2, 1]) p.Dot(at.X + x, at.Y + 8, Gloom, Tone.Shadow);
    }

    /// <summary>A sleeper with folded arms and a head that has sunk a little.</summary>
    static void Figure(Piece p, Vector2 head, float size, Ramp ramp, Form pane)
    {
        Form Limb(float x, float y, float u, float v, float r) => Capsule(head + V(x, y) * size, head + V(u, v) * size, r * size);
        foreach (var part in (Form[])[Limb(-2, -11, -1.5f, -17, 1.5f), Limb(2, -11, 1.5f, -16, 1.5f), Limb(0, -7, 0, -10, 3.8f)])
            SetTones(p, part.And(pane), ramp, (_, n) => n.X < -.6f ? 1.5f : 1);
        string[] face = ["  1111  ", " 111111 ", "11111111", "11331331", "13333331", "31133113", " 333333 ", "  3333  "];
        for (int i = 0; i < 64; i++)
            if (face[i / 8][i % 8] is not ' ' and var tone)
                p.Dot(head.X - 4 + i % 8, head.Y + 3 - i / 8, ramp,
                    tone != '3' ? Tone.Shadow : ramp == ColdLight ? Tone.High : 2.5f);
        p.Wire(head + V(-3, -8) * size, head + V(2, -7) * size, ramp, tone: 2.5f);
    }

    static void Tank(Piece p)
    {
        var (at, pane) = (Sprout, Pane);
        // A hose, the cold liquid, what grows in it, and the frost on the glass.
        p.Add(Horn(at + V(-24, -32), at + V(-44, -24), at + V(-46, -42), 2.5f, 2.5f), Frost.Brighter(.5f), relief: 2);
        SetTones(p, pane, ColdLight, (q, n) => Dither.Step((int)q.X, (int)q.Y, .7f + n.Z * n.Z * 1.1f + (68 - q.Y) / 50, steps: 2));
        Sapling(p, at);
        SetTones(p, pane.Only(q => pane.NormalAt(q)!.Value.Z < .3f + Noise.At(q.X * .4f, q.Y * .3f) * Math.Max(0, 46 - q.Y) / 40),
            ColdLight,
            (_, n) => n.X < 0 ? 3.5f : 2.5f);
        // Base and lid.
        p.Ribs(p.Add(Drum(at.X - 26, 0, 52, 10), Frost, relief: 2), every: 4);
        p.Add(Drum(at.X - 28, 9, 56, 6), Hull.Stained(Frost).Brighter(.5f), relief: 2);
        p.Add(Drum(at.X - 12, 72, 24, 8), Frost.Brighter(1));
        p.Light(V(at.X, 12), radius: 1.5f, Ramp.Green);
    }

    static void Sapling(Piece p, Vector2 at)
    {
        foreach (int x in (int[])[-13, -6, 2, 8, 14])
            p.Mark(Horn(at - V(0, 12), at + V(x * .9f, -14), at + V(x, -26 + Math.Abs(x) / 3), 1.5f, .6f), Ramp.Bark);
        foreach (int x in (int[])[-10, 9, 0])
            p.Mark(Horn(at - V(0, 12), at + V(-3, 0), at + V(x, 9), 2.4f, 1), Ramp.Bark);
        foreach (var (x, y, r) in ((int, int, int)[])[(0, 16, 8), (-11, 9, 7), (11, 10, 7), (1, 9, 6)])
            Foliage(p, at + V(x, y), r);
    }

    static void Rime(Piece p)
    {
        // Icicles below the gallery, short ones over the door.
        for (int x = Left; x < Right; x += 3)
        {
            float tall = MathF.Pow(Noise.Roll(x, 3), 3) * (x is > 20 and < 96 ? 6 : 17);
            if (tall > 2) SetTones(p, Poly(x - 1.5f, 80, x + 1.5f, 80, x + .4f, 79 - tall), Frost, (_, _) => 4);
        }
        p.Dust(amount: .75f, ColdLight.Stained(Frost));
        // Ice on the ground around the tank.
        SetTones(p, Box(Left, 0, 112, 9).Only(q => q.Y < 8 * Noise.At(q.X * .11f) * (1 - MathF.Abs(q.X + 20) / 70)), Frost,
            (q, _) => 3 + q.Y / 5);
    }
}
