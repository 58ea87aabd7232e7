using static Tarnwel.Art.Form;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// What the parts of all ruined houses have in common. The game stacks them by their lower left corners, and hangs things on
/// walls and roofs by a point of their own. It has sizes, numbers of frames and these points in BackdropKitData.
/// </summary>
static class HouseKit
{
    /// <summary>A part of a house's body. It meets others on its sides, so it has no outline.</summary>
    public static Sheet Module(string name, int wide, int high, int frames, Action<Piece, int> build) =>
        Built("bk_" + name, wide, high, frames, build, outlined: false);

    /// <summary>A thing on or beside a house.</summary>
    public static Sheet Loose(string name, int wide, int high, Action<Piece> build) =>
        Built(name, wide, high, frames: 1, (p, _) => build(p), outlined: true);

    static Sheet Built(string name, int wide, int high, int frames, Action<Piece, int> build, bool outlined) =>
        new(name, wide, high, frames, foot: (wide / 2, 0), (c, frame) =>
        {
            var piece = new Piece(-wide / 2, 0, wide, high, seed: wide + high + frame * 7);
            build(piece, frame);
            piece.Put(c);
            if (outlined) c.SoftOutline();
        }, outlined: false, midPixel: wide % 2 != 0);

    /// <summary>Lights a house beside its dark left edge and shades its right one, so that it doesn't look flat.</summary>
    public static void ShadeEdges(Piece p, int wide)
    {
        p.Brighten(Box(-wide / 2, 0, 1, 200), -1);
        p.Brighten(Box(-wide / 2 + 1, 0, 2, 200), by: 1);
        p.Brighten(Box(wide / 2 - 11, 0, 20, 200), -.5f);
        p.Brighten(Box(wide / 2 - 2, 0, 20, 200), -.5f);
    }

    /// <summary>A six-sided outline that stands on a corner, at x and y.</summary>
    /// <param name="point">Height of the slanting sides, above as well as below.</param>
    public static Form Hexagon(float x, float y, float half, float high, float point) =>
        Poly(x, y, x - half, y + point, x - half, y + high - point, x, y + high, x + half, y + high - point, x + half, y + point);

    /// <summary>Plaster has come off and shows the bricks.</summary>
    public static void Peel(Piece p, Vector2 at, float rx, float ry, int seed)
    {
        var patch = Bite(at, rx, ry, seed: seed);
        p.Recess(patch, Terracotta.Stained(Plaster), deep: 1, () => p.Masonry(patch, new(TileWide: 7, TileHigh: 3)));
    }

    /// <summary>Glass that mirrors the sky in slanting bands.</summary>
    public static void Glaze(Piece p, Form pane, float brighter = 0)
    {
        p.Mark(pane, Mirror.Brighter(brighter));
        foreach (var (x, y) in Piece.Cells(pane))
            // Every 29 pixels a band of five pixels, and a thin one beside it.
            if (((x - y) % 29 + 29) % 29 is < 5 or 7) p.Brighten(Box(x, y, 1, 1), .5f);
    }

    /// <summary>The bent ends of a slab's reinforcement.</summary>
    public static void Rebar(Piece p, Vector2 from, Vector2 way, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var root = from + Vector2.Normalize(V(way.Y, -way.X)) * i * 3;
            var bend = root + way * (.45f + .5f * Noise.Hash(i, (int)from.X));
            p.Wire(root, bend, Iron, Tone.Shadow);
            p.Wire(bend, bend + way * .4f + V(Noise.Hash(i, (int)from.Y, seed: 1) * 6 - 3, -1), Iron, tone: 1.5f);
        }
    }

    /// <summary>Strands of a creeper that hang from a ledge.</summary>
    public static void Vines(Piece p, float left, float y, int wide, int longest)
    {
        for (int i = 0; i < wide; i += 2)
            for (int k = 0, n = (int)(longest * (.25f + .75f * Noise.Hash(i, (int)left, seed: 3))); k < n; k += 2)
                p.Mark(Box(left + i + k / 2 % 2, y - k - 2, k < n - 3 ? 2 : 1, 2), Creeper.NoOutline.Brighter((i + k) % 6 / 4f));
    }
}
