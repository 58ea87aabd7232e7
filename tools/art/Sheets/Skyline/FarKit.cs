using static Tarnwel.Art.Form;
using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// What the pictures among the distant hills are built from. The game lays haze over them, so they are deep, large and plain,
/// and what has fallen lies half in the sand.
/// </summary>
static class FarKit
{
    /// <summary>How a tower ends.</summary>
    public enum Top { Torn, Spire, Dome, Tank }

    /// <summary>Makes a far place that stands on the middle of its lower edge.</summary>
    public static Sheet Far(string name, int wide, int high, Action<Piece> build,
        params (float Left, float Crest, float Right, float High)[] drifts) =>
        Far(name, wide, high, _ => { }, build, drifts);

    /// <summary>Like Far above, with something behind it that isn't weathered here.</summary>
    public static Sheet Far(string name, int wide, int high, Action<Canvas> behind, Action<Piece> build,
        params (float Left, float Crest, float Right, float High)[] drifts) =>
        new(name, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) =>
        {
            behind(c);
            Aged(wide, high, build).Put(c, relief: 0);
            Piece.Bury(c, DriftSand, drifts);
            c.SoftOutline();
        }, outlined: false);

    /// <summary>A place in which something still moves, which "stir" paints in front of what stands still.</summary>
    public static Sheet Moving(string name, int wide, int high, int frames, Action<Piece> build, Action<Canvas, int> stir,
        params (float Left, float Crest, float Right, float High)[] drifts)
    {
        var still = new Lazy<Piece>(() => Aged(wide, high, build));
        return new(name, wide, high, frames, foot: (wide / 2, 0), (c, frame) =>
        {
            still.Value.Put(c, relief: 0);
            stir(c, frame);
            Piece.Bury(c, DriftSand, drifts);
            c.SoftOutline();
        }, outlined: false);
    }

    /// <summary>Builds a piece, and ages it with pale stains and dust.</summary>
    /// <param name="dust">What has settled on it; null for sand.</param>
    public static Piece Aged(int wide, int high, Action<Piece> build, Ramp? dust = null)
    {
        var piece = new Piece(-wide / 2, 0, wide, high, seed: wide + 3 * high);
        build(piece);
        piece.Streak(amount: .3f, dust ?? DriftSand, length: 12);
        piece.Dust(amount: .35f, dust ?? DriftSand, splash: 12);
        return piece;
    }

    /// <summary>
    /// A light that still burns there at night. The place must also be in its skyline's list of Windows, by which PlaneWindows
    /// makes a sheet of the lights alone.
    /// </summary>
    public static void Lamp(Piece p, float x, float y, int wide, int high)
    {
        for (int i = 0; i < wide * high; i++) p.Dot(x + i % wide, y + i / wide, Ramp.Amber, i < wide ? Tone.Lit : Tone.Base);
    }

    /// <summary>A block of flats with rows of windows. Most are dark holes; some still have their glass.</summary>
    public static void Tower(Piece p, int x, int wide, int tall, Ramp wall, Top top, int seed)
    {
        const int STOREY = 11, BAY = 8;
        int left = x - wide / 2;
        var body = Box(left, 0, wide, tall);
        p.Concrete(p.Add(body, wall, relief: 3, bevel: 2), new(TileWide: BAY * 3, TileHigh: STOREY * 3));
        for (int y = 8; y < tall - 9; y += STOREY)
            for (int k = left + 5; k < left + wide - 7; k += BAY)
                if (Noise.Hash(k, y, seed) > .12f)
                    p.Recess(Box(k, y, 4, 6), Noise.Hash(k, y, seed + 1) > .25f ? Indoors : Mirror, deep: 1);
        p.Brighten(Box(left + wide - wide / 4, 0, wide / 4, tall), -.5f);
        p.Add(Box(left - 1, tall - 4, wide + 2, 4), wall.Brighter(.5f), relief: 2);
        Crown(p, x, wide, tall, wall, top, seed);
    }

    static void Crown(Piece p, int x, int wide, int tall, Ramp wall, Top top, int seed)
    {
        switch (top)
        {
            case Top.Torn:
                p.Break(Bite(V(x + wide * .35f, tall), wide * .5f, wide * .55f, seed: seed + 1));
                HouseKit.Rebar(p, V(x - wide * .05f, tall - wide * .3f), V(3, 12), count: 4);
                break;
            case Top.Spire:
                p.Add(Poly(x - wide * .3f, tall, x - 3, tall + wide * .7f, x + 3, tall + wide * .7f, x + wide * .3f, tall),
                    wall.Brighter(.5f), relief: 2);
                p.Mark(Rod(V(x, tall + wide * .6f), V(x, tall + wide * 1.3f), 1), Iron);
                break;
            case Top.Dome:
                p.Ribs(p.Add(Ball(V(x, tall), wide * .42f).And(Box(x - wide, tall, 2 * wide, wide)), Denim, relief: 2), every: 6);
                break;
            case Top.Tank:
                foreach (int leg in (int[])[-1, 1]) p.AddSmooth(Box(x + leg * wide / 4 - 1, tall, 2, 10), Iron);
                p.Ribs(p.Add(Drum(x - wide * .35f, tall + 9, wide * .7f, wide * .45f), Terracotta, relief: 2), every: 5);
                break;
        }
    }

    /// <summary>A walkway between two towers, of which a part has fallen.</summary>
    /// <param name="gap">Half the length of what has fallen.</param>
    public static void Bridge(Piece p, int from, int to, int y, int gap)
    {
        p.Truss(V(from, y), V(to, y), deep: 9, Iron);
        p.Ribs(p.Add(Box(from, y + 4, to - from, 9), Precast, relief: 2), every: 9);
        p.Break(Bite(V((from + to) / 2f, y + 4), gap, 14, seed: from));
    }

    /// <summary>A lattice mast with a jib and a hanging hook.</summary>
    public static void Crane(Piece p, int x, int tall, int jib)
    {
        p.Truss(V(x, 0), V(x, tall), deep: 10, Iron);
        p.Truss(V(x - jib * .35f, tall), V(x + jib, tall + 4), deep: 8, Iron);
        // The cabin, and the counterweight on the short arm.
        p.Add(Chamfer(x - 7, tall - 10, 14, 12, cut: 3), Ochre, relief: 2);
        p.Add(Box(x - jib * .35f - 6, tall - 6, 14, 9), Precast);
        // The rope that holds the jib, and the hook.
        p.Wire(V(x, tall + 22), V(x + jib * .8f, tall + 5), Iron, Tone.Base);
        p.Mark(Rod(V(x, tall), V(x, tall + 22), 1), Iron);
        p.Wire(V(x + jib * .7f, tall), V(x + jib * .7f, tall - jib * .4f), Iron, Tone.Shadow);
        p.Add(Box(x + jib * .7f - 3, tall - jib * .4f - 6, 7, 6), Ochre);
    }

    /// <summary>Layers of stone, hard ones standing out.</summary>
    public static void Strata(Piece p, Form rock)
    {
        foreach (var (x, y) in Piece.Cells(rock))
        {
            // Each layer is 19 pixels thick: a bright edge below, a dark one above.
            int row = (y + (int)(6 * Noise.At(x * .03f, 0))) % 19;
            if (row is 0 or 1) p.Brighten(Box(x, y, 1, 1), .5f);
            else if (row == 18) p.Brighten(Box(x, y, 1, 1), -.5f);
        }
    }
}
