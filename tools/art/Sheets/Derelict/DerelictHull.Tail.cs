using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The tail, and what fell from it.
static partial class DerelictHull
{
    static Piece Tail()
    {
        var p = Blank(190, 750, seed: 6);
        // The fin, a strut below it, and the two nozzles: one torn off.
        Fin(p);
        p.Piston(V(470, 60), V(520, 4), barrel: 44, radius: 7, BlackTile);
        p.Add(Chamfer(494, 0, 54, 9, cut: 6), BlackTile);
        Stump(p, Stern.At(318, -.5f) + V(14, 0));
        Bell(p, new(Stern.At(318, .42f) + V(14, 0), tilt: .25f, bow: .28f, (At: 0, Radius: 30), (26, 22), (42, 17),
            (62, 31), (100, 48), (150, 58)));
        // The decks, and the skin over them. The switch gives the first column of plates that is left in each row of it.
        Decks(p, Stern, from: 24, to: 150);
        Skin(p, Stern, waterline: -.08f, (u, v) => u >= (v switch { > 3 => 1, 3 => 2, 2 or 0 => 3, 1 => 4, -1 => 2, _ => 1 }));
        // The stern with its pipes and tanks.
        var sternSkin = p.Add(Stern.Patch(300, Spindle.PastEnd), BlackTile.Brighter(.5f), relief: 4);
        p.Clad(sternSkin, Stern.Plates(length: Spindle.PastEnd, strakes: 18, stagger: 0), flat: 1);
        foreach (float v in (float[])[-.62f, -.2f, .24f, .64f])
        {
            p.Pipe(r: 2, Ramp.Copper, Stern.At(300, v), Stern.At(346, v));
            p.AddSmooth(Ball(Stern.At(322, v), 12), v is > 0 and < .5f ? Brass.Stained(Rust) : ShipGrey, relief: 4);
            p.Mark(Ball(Stern.At(322, v), 12.6f).Less(Ball(Stern.At(322, v) + V(-3, 0), 12.6f)), BlackTile.Brighter(1));
        }
        // Bands, a radiator, and a row of small windows.
        p.Add(Stern.Patch(292, 302), Rust.Brighter(.5f), relief: 3);
        p.Add(Stern.Patch(210, 282, .3f, .66f), Hull, relief: 4, bevel: 2);
        for (int u = 216; u < 276; u += 8) p.Add(Stern.Patch(u, u + 5, .36f, .6f), BlackTile.Darker(1), relief: 0);
        for (int u = 186; u < 286; u += 9) p.Mark(Stern.Patch(u, u + 5, .77f, .82f), BlackTile.Darker(.5f));
        Age(p);
        Wing(p);
        return p;
    }

    /// <summary>A wing of sun cells has folded at its root and hangs down the flank.</summary>
    static void Wing(Piece p)
    {
        var root = Stern.At(172, .3f);
        Form Hung(Form form) => form.Moved(root.X, root.Y).Turned(root, .5f);
        // A cell is 11 pixels wide and 9 high. V(99, 198) shifts q by whole cells, since (int) rounds down only above 0.
        (int, int) Cell(Vector2 q) => Vector2.Transform(q - root, Matrix3x2.CreateRotation(-.5f)) + V(99, 198) is var d
            ? ((int)d.X / 11, (int)d.Y / 9) : default;
        foreach (int x in (int[])[-22, 20]) p.Add(Hung(Box(x, -100 - x / 2, 2, 92 + x / 2)), Ramp.Steel, relief: 5);
        // The farther from the root, the more cells are gone.
        var cells = Hung(Box(-20, -90, 40, 81)).Only(
            q => Cell(q) is var (u, v) && Noise.Hash(u, v, seed: 3) < (v - 10.6f) * .2f);
        p.Clad(p.Add(cells, Lapis.Stained(BlackTile).Brighter(.5f), relief: 6), Cell, flat: 0, darkShare: .3f, jointTones: 1.5f);
        p.Add(Hung(Poly(-23, -11, -6, 4, 6, 4, 23, -11)), Ramp.Steel.Brighter(.5f), relief: 3, bevel: 2);
        p.AddSmooth(Hung(Drum(-2, -112, 4, 112)), Ramp.Steel.Brighter(.5f), relief: 3);
        p.PivotPin(root, 6);
    }

    static void Fin(Piece p)
    {
        // The fin with two stripes and a strong front edge.
        var fin = p.Add(Poly(330, 140, 400, 184, 474, 264, 540, 270, 520, 214, 530, 170), Hull.Brighter(1), relief: 2, bevel: 3);
        p.Clad(fin, q => ((int)(q.X - q.Y * .6f + 300) / 34, (int)(q.Y - q.X * .12f) / 24));
        p.Coat(fin.Only(q => q.Y - q.X * .12f > 174), RedPaint.Darker(.5f));
        p.Coat(fin.Only(q => q.Y - q.X * .12f is > 166 and < 170), RedPaint.Darker(.5f));
        p.Add(Union(Capsule(V(330, 140), V(400, 184), 4), Capsule(V(400, 184), V(474, 264), 4, 2.5f)), BlackTile.Brighter(1),
            relief: 2);
        // A seedling, the ship's sign.
        p.Coat(Ball(V(484, 252), 7, 3.4f).Turned(V(490, 250), -.5f).Or(Ball(V(498, 253), 8, 4).Turned(V(491, 251), .7f))
            .Or(Box(490, 240, 2, 12)), Hull);
        // The torn edge, with bare ribs.
        p.Break(Bite(V(528, 228), 20, 15, seed: 2), Rust);
        foreach (int y in (int[])[220, 228, 236]) p.Add(Rod(V(506, y), V(524 + y % 7, y + 3), 1), Rust);
    }

    /// <summary>A nozzle of cooling tubes, blued by heat towards its lip.</summary>
    static void Bell(Piece p, Spindle bell)
    {
        Form Beyond(int u) => bell.Body.Only(q => bell.OnSkin(q).U > u + 14 * Noise.At(bell.OnSkin(q).V * 6, u));
        var tubes = bell.Plates(length: Spindle.PastEnd, strakes: 30, stagger: 0);
        p.Clad(p.AddSmooth(bell.Body, Ramp.Steel, relief: 5), tubes, flat: .3f, darkShare: 0, jointTones: .5f);
        p.Coat(Beyond(80), Ramp.Steel.Stained(Rust));
        p.Coat(Beyond(98), Rust.Stained(BluedMetal));
        p.Coat(Beyond(112), BluedMetal);
        p.Brighten(bell.Patch(46, Spindle.PastEnd, .42f, .56f), by: 1);
        p.Brighten(bell.Patch(46, Spindle.PastEnd, -.94f, -.82f), .5f);
        p.Add(bell.Patch(0, 46), BlackTile.Brighter(1), relief: 2);
        foreach (int u in (int[])[20, 30, 44, 76]) p.Add(bell.Patch(u, u + 4), Ramp.Copper.Brighter(.5f), relief: 2);
        p.Pipe(r: 2, Brass, bell.At(10, .9f), bell.At(50, 1.7f), bell.At(78, .85f));
        p.Add(bell.Mouth(150).Flat(), Ramp.Steel.Brighter(1));
        SetTones(p, bell.Mouth(150, .92f), Gloom,
            (_, n) => 1.2f + n.X * 1.2f - n.Y + (MathF.Sin(MathF.Atan2(n.Y, n.X + .7f) * 26) > .3f ? .5f : 0));
    }

    /// <summary>Where the second nozzle was torn off.</summary>
    static void Stump(Piece p, Vector2 at)
    {
        foreach (int i in (int[])[0, 1, 2]) p.Cable(at + V(26, i * 7 - 8), V(598 + i * 9, 20), 6 + i * 5, i == 1 ? RedPaint : null);
        var neck = new Spindle(at, tilt: .2f, bow: .28f, (At: 0, Radius: 28), (26, 21), (40, 18));
        p.Add(neck.Body, BlackTile.Brighter(1), relief: 2);
        p.Add(neck.Patch(20, 24), Ramp.Copper.Brighter(.5f), relief: 2);
        p.Add(neck.Mouth(40).Flat(), Rust);
        SetTones(p, neck.Mouth(40, .7f), Ember, (_, n) => n.Z * 2);
    }

    static Piece Litter()
    {
        var p = Blank(-400, 750, seed: 7);
        // A nozzle that came off.
        Bell(p, new(V(578, -44), tilt: .52f, bow: .42f, (At: 0, Radius: 30), (26, 22), (42, 17), (62, 31), (100, 48),
            (150, 56)));
        p.Break(Bite(V(692, 82), 13, 12, seed: 4), Rust);
        p.DarkenFoot(64);
        // Crates.
        foreach (var (x, turn) in ((int, float)[])[(-236, .2f), (126, -.3f), (420, .1f)])
        {
            var crate = p.Add(Chamfer(x, -6, 46, 26, cut: 2).Turned(V(x + 20, 0), turn), (x > 200 ? Frost : Rust).Darker(.5f),
                relief: 3, bevel: 2);
            p.Ribs(crate, every: 5);
        }
        // Smoking heaps, where the game lets smoke rise (DerelictKit.Smokes).
        foreach (int x in (int[])[-304, -4, 307, 592])
        {
            p.Rubble(x - 44, x + 44, size: 13, BlackTile);
            Smoulder(p, V(x, 2), 28, 14);
        }
        return p;
    }
}
