using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The part of a deposit in the ground: a block of rock, or in winter a reef in the ice, with a vein of ore that runs down to
/// its tip. Deposits have two looks: the block is a wedge, or a slab that leads down aslant.
/// </summary>
static class OreVein
{
    /// <summary>Pixels that a deposit reaches into the ground; the game has them as OreNode.ROOT_ROWS.</summary>
    public const int Deep = 59;

    /// <summary>Thickness of the snow on the frozen sea. A reef begins below it, in the ice.</summary>
    const int Snow = 12;

    /// <summary>Pixels of depth by which the block gets half a tone darker.</summary>
    const int Fade = 20;

    /// <summary>A plane of the block, and the tones by which it is brighter than the plain rock; below 0 it is darker.</summary>
    readonly record struct Plane(float Brighter, params float[] Corners);

    /// <summary>
    /// A root: its outline (Rim), its planes, its veins, and the bare metal that sits in them. All outlines are x, y, x, y …
    /// </summary>
    sealed record Root(float[] Rim, Plane[] Planes, float[][] Veins, (float X, float Y, float Size)[] Nuggets);

    static readonly Root
        Wedge = new(
            [
                -24, 1, -24, -5, -20, -8, -21, -16, -15, -20, -15, -28, -8, -33, -7, -42, -2, -46, 2, -58, 5, -50, 5, -43,
                11, -37, 10, -29, 16, -24, 17, -16, 22, -10, 24, 1,
            ],
            [
                new(1, -24, 1, -24, -5, -20, -8, -21, -16, -8, -12, -10, 1),
                new(.5f, -21, -16, -15, -20, -15, -28, -8, -33, -3, -27, -8, -12),
                new(0, -8, -33, -7, -42, -2, -46, 2, -58, 1, -40, -3, -27),
                new(-.5f, 9, 1, 8, -12, 22, -10, 24, 1),
                new(-1, 8, -12, 22, -10, 17, -16, 16, -24, 10, -29, 4, -27),
                new(-1, 4, -27, 10, -29, 11, -37, 5, -43, 5, -50, 2, -58, 1, -40),
            ],
            [
                [-3, 1, 6, 1, 8, -7, 4, -14, 7, -21, 2, -30, 4, -38, 2, -52, -1, -39, -3, -31, 1, -22, -3, -14, 0, -7],
                [-2, -13, 0, -21, -8, -20, -15, -25, -10, -15],
            ],
            [(3, -5, 4), (2, -18, 3), (-9, -19, 2), (0, -31, 2.4f)]),
        Slant = new(
            [
                -22, 1, -23, -6, -17, -9, -18, -16, -12, -19, -12, -27, -5, -30, -4, -38, 3, -41, 4, -49, 12, -52, 17, -58,
                16, -49, 19, -44, 14, -38, 16, -30, 12, -25, 17, -18, 17, -11, 22, -7, 22, 1,
            ],
            [
                new(1, -22, 1, -23, -6, -17, -9, -18, -16, -7, -13, -10, 1),
                new(.5f, -18, -16, -12, -19, -12, -27, -5, -30, 0, -26, -7, -13),
                new(0, -5, -30, -4, -38, 3, -41, 4, -49, 12, -52, 17, -58, 8, -40, 0, -26),
                new(-.5f, 9, 1, 8, -11, 17, -11, 22, -7, 22, 1),
                new(-1, 8, -11, 17, -11, 17, -18, 12, -25, 16, -30, 14, -38, 19, -44, 16, -49, 17, -58, 8, -40, 6, -26),
            ],
            [
                [-6, 1, 3, 1, 6, -8, 3, -14, 8, -24, 7, -31, 12, -41, 15, -54, 8, -43, 3, -32, 3, -25, -2, -15, 0, -8],
                [3, -14, 7, -22, 15, -20, 9, -14],
            ],
            [(1, -5, 4), (3, -18, 3), (11, -18, 2), (6, -31, 2.4f)]),
        Broad = new(
            [
                -37, 1, -35, -6, -28, -9, -29, -17, -21, -20, -20, -29, -13, -32, -12, -41, -7, -44, -3, -58, 2, -49, 3, -41,
                8, -36, 14, -45, 17, -36, 24, -32, 23, -23, 30, -18, 31, -9, 37, -6, 38, 1,
            ],
            [
                new(1, -37, 1, -35, -6, -28, -9, -29, -17, -16, -14, -18, 1),
                new(.5f, -29, -17, -21, -20, -20, -29, -13, -32, -6, -26, -16, -14),
                new(0, -13, -32, -12, -41, -7, -44, -3, -58, -2, -38, -6, -26),
                new(-.5f, 15, 1, 17, -12, 31, -9, 37, -6, 38, 1),
                new(-1, 17, -12, 31, -9, 30, -18, 23, -23, 24, -32, 17, -36, 14, -45, 12, -27),
                new(-1, -2, -38, 3, -28, 8, -36, 3, -41, 2, -49, -3, -58),
            ],
            [
                [-9, 1, 8, 1, 9, -8, 4, -14, 5, -22, 0, -30, 0, -38, -2, -52, -5, -39, -6, -30, -3, -21, -7, -13, -6, -6],
                [-5, -13, -2, -20, -12, -19, -22, -26, -25, -15, -14, -14],
                [4, -9, 10, -16, 15, -26, 14, -40, 20, -28, 18, -16, 11, -7],
            ],
            [(1, -5, 5), (-5, -9, 2.6f), (0, -18, 3.4f), (-16, -18, 2.6f), (14, -16, 3), (17, -28, 2.2f), (-2, -32, 2.4f)]);

    /// <param name="way">Which look the deposit has: 1 with the wedge for a root, −1 with the slab.</param>
    /// <param name="full">Share of the ore that is there, from the deepest up.</param>
    public static void Paint(Canvas c, Bedrock rock, int way, float full)
    {
        var p = new Piece(-c.Width / 2, -Deep, c.Width, Deep, seed: way + 2);
        var root = way > 0 ? Wedge : Slant;
        var stone = rock.OnSeaBed ? Reef(p, rock, way, c.Width / 2) : Block(p, rock, root);
        Ore(p, stone, rock, root, line: -Deep * (1 - full));
        p.Put(c, relief: 0);
    }

    /// <summary>The broad root under a heap.</summary>
    /// <param name="ground">Where on the sheet the middle of the heap meets the ground.</param>
    public static void Lode(Canvas c, Bedrock rock, Vector2 ground)
    {
        var p = new Piece(-c.Width / 2, -Deep, c.Width, Deep, seed: 9);
        Ore(p, Block(p, rock, Broad), rock, Broad, line: 0);
        p.Put(c, ground, relief: 0);
    }

    /// <param name="line">The height below which the veins are full.</param>
    static void Ore(Piece p, Form stone, Bedrock rock, Root root, float line)
    {
        foreach (var vein in root.Veins)
        {
            Form whole = Outline(vein).And(stone), lit = whole.Less(whole.Moved(2, 0)), dark = whole.Less(whole.Moved(-2, 0));
            foreach (var (x, y) in Piece.Cells(whole))
            {
                float tone = Holds(dark, x, y) ? -.5f : Holds(lit, x, y) ? .5f : 0;
                if (y < line) p.Coat(Box(x, y, 1, 1), rock.Seam.Brighter(tone));
                else p.Dot(x, y, Ramp.Deep.NoOutline, 1 - tone);   // a groove: dark on the left, lit on the right
            }
        }
        foreach (var (x, y, size) in root.Nuggets)
            if (y < line && stone.NormalAt(V(x, y + size)) != null)
                Bedrock.Nugget(p, V(x, y), size, brighter: y < -20 ? -.5f : 0);
    }

    static bool Holds(Form form, int x, int y) => form.NormalAt(V(x + .5f, y + .5f)) != null;
    static Form Outline(float[] corners) => Shapes.Poly(corners);

    static Form Block(Piece p, Bedrock rock, Root root)
    {
        var block = Outline(root.Rim);
        var ramp = rock.Stone.Stained(rock.Ground);
        foreach (var (x, y) in ((int, int)[])[(-1, 0), (1, 0), (0, -1)]) p.Mark(block.Moved(x, y), ramp.Darker(2));
        p.Mark(block, ramp.Brighter(.5f));
        foreach (var plane in root.Planes) p.Brighten(Outline(plane.Corners).And(block), plane.Brighter);
        for (int y = -Fade; y > -Deep; y -= Fade) p.Brighten(Box(-99, -Deep, 198, y + Deep).And(block), -.5f);
        return block;
    }

    /// <summary>Cracks that lead from a reef up through the snow to the rock on it.</summary>
    static void Cracks(Piece p, int way)
    {
        foreach (int from in (int[])[-15, -3, 12])
            for (int y = -1, x = from; y > -Snow - 9; y--)
            {
                p.Dot(x * way, y, WinterRamps.Glacier.NoOutline, y > -Snow ? Tone.Base : Tone.Lit);
                int phase = (-y + from + 30) % 9;
                x += phase < 3 ? 1 : phase < 7 ? -(y & 1) : 0;
            }
    }

    /// <summary>
    /// Paints a reef of three pinnacles that widen down to the sea bed, where the ice in front of them hides all.
    /// Returns the middle one, which holds the ore.
    /// </summary>
    /// <param name="way">1, or −1 for the deposit's other look, which is mirrored.</param>
    /// <param name="half">Half the width of the sheet in pixels.</param>
    public static Form Reef(Piece p, Bedrock rock, int way, int half)
    {
        var middle = Box(0, 0, 0, 0);
        Cracks(p, way);
        foreach (var (x, top, wide) in ((int, int, int)[])[(-32, -34, 20), (32, -26, 20), (0, -Snow, 40)])
        {
            float HalfWidth(float y) =>
                wide * float.Lerp(x == 0 ? .6f : .15f, 1, (top - y) / (top + Deep)) + Noise.Hash((int)y / 6, x + way) * 3;
            var pinnacle = new Form(V(-half, -Deep), V(half, top), at =>
            {
                float across = (at.X - x * way) / HalfWidth(at.Y);
                float crown = 9 * across * across + 4 * Noise.Hash((int)(at.X + 99) / 6, way + 3);
                return MathF.Abs(across) < 1 && at.Y < top - crown ? new Vector3(across * .6f, .1f, .8f) : null;
            });
            // The middle one comes last.
            middle = p.Add(Bedrock.Faceted(pinnacle, size: 9, seed: way + 3),
                rock.Stone.Stained(WinterRamps.Glacier).Darker(.5f), relief: 2);
        }
        foreach (var (x, y) in Piece.Cells(Box(-half, -Deep, 2 * half, 30)))
        {
            int layer = (int)((y + Deep + Noise.At(x * .08f, y * .4f) * 8 - 4) / 6);
            if (layer < Murk.Length) p.Coat(Box(x, y, 1, 1), Murk[Math.Max(0, layer)]);
        }
        return middle;
    }
}
