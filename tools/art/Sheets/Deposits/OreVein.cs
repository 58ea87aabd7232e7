using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What of a deposit lies in the ground: stone in nearly the ground's own colour, with seams of rust in it. One look of a deposit
/// has a tooth with ledges for a root, the other a dike that leads down aslant.
/// </summary>
static class OreVein
{
    public const int Deep = 59;

    /// <summary>Thickness of the winter's ice. A reef begins below it.</summary>
    const int Ice = 12;

    /// <summary>A lens of ore: where it would meet the ground, its upper and lower end, its half width, its lean.</summary>
    readonly record struct Seam(float X, float From, float To, float Half, float Lean);

    /// <summary>A root: its outline, clockwise from the ground, its seams, and the bare metal that sits on them.</summary>
    sealed record Root((int X, int Y)[] Rim, Seam[] Seams, (float X, float Y, float Size)[] Nuggets);

    static readonly Root
        Tooth = new(
            [
                (-21, 1), (-19, -5), (-24, -7), (-23, -12), (-15, -15), (-16, -21), (-10, -24), (-9, -30), (-12, -33), (-10, -39),
                (-5, -42), (-2, -50), (2, -57), (4, -56), (3, -47), (7, -42), (6, -36), (12, -33), (13, -27), (10, -24),
                (16, -20), (24, -19), (24, -14), (18, -11), (20, -5), (21, 1),
            ],
            [new(9, -8, 54, 4.8f, .24f), new(-17, -2, 22, 3.2f, -.3f)],
            [(7, -7, 3), (-15, -9, 2), (3, -22, 2.6f), (0, -36, 1.8f)]),
        Dike = new(
            [
                (-22, 1), (-21, -6), (-15, -9), (-16, -15), (-9, -18), (-10, -25), (-3, -28), (-4, -36), (3, -38), (3, -46),
                (9, -49), (11, -55), (17, -57), (20, -52), (18, -46), (24, -43), (23, -36), (17, -34), (18, -27), (12, -24),
                (14, -17), (8, -14), (10, -8), (17, -6), (19, 1),
            ],
            [new(-7, -8, 58, 3.8f, -.45f), new(6, -6, 24, 2.6f, -.3f), new(6, 20, 48, 2, -.45f)],
            [(-3, -7, 3), (3, -21, 2.4f), (10, -37, 2.6f), (15, -49, 1.8f)]);

    /// <param name="full">Share of the ore that is there, from the deepest up.</param>
    public static void Paint(Canvas c, Bedrock rock, int way, float full)
    {
        var p = new Piece(-c.Width / 2, -Deep, c.Width, Deep, seed: way + 2);
        var root = way > 0 ? Tooth : Dike;
        var stone = rock.Reef ? Reef(p, rock, way, c.Width / 2) : Stone(p, rock, root, way);
        float line = -Deep * (1 - full);
        foreach (var (x, y) in Piece.Cells(stone))
            if (Gap(root, x * way, y) is < 0 and var gap)
                if (y < line) p.Coat(Box(x, y, 1, 1), rock.Seam + (gap < -1.5f ? 0 : -.5f));
                else p.Dot(x, y, Ramp.Deep.Thin, gap > -1 ? 1 : 1.5f);
        foreach (var (x, y, size) in root.Nuggets)
            if (y < line && stone.At(V(x * way, y + size)) != null)
                Bedrock.Nugget(p, V(x * way, y), size, shift: y < -20 ? -1 : -.5f);
        p.Put(c, stands: 0);
    }

    static Form Stone(Piece p, Bedrock rock, Root root, int way)
    {
        var outline = Slab([.. root.Rim.Select(at => V(at.X * way, at.Y))]);
        return p.Add(Bedrock.Faceted(outline, size: 10, seed: way + 5), rock.Ground.Stained(rock.Stone) - 1, stands: 0);
    }

    /// <summary>Cracks that lead from a reef up through the ice to the rock on it.</summary>
    static void Cracks(Piece p, int way)
    {
        foreach (int from in (int[])[-15, -3, 12])
            for (int y = -1, x = from; y > -Ice - 9; y--)
            {
                p.Dot(x * way, y, WinterRamps.Glacier.Thin, y > -Ice ? 2 : 3);
                int reach = (-y + from + 30) % 9;
                x += reach < 3 ? 1 : reach < 7 ? -(y & 1) : 0;
            }
    }

    /// <summary>How far outside the nearest seam a point lies. Faults set the seams off in steps.</summary>
    static float Gap(Root root, float x, float y) => root.Seams.Min(seam =>
    {
        float along = (-y - seam.From) / (seam.To - seam.From), fault = Noise.Hash((int)(-y + x * .4f + 40) / 7, 5) * 3;
        float half = seam.Half * MathF.Sin(along * MathF.PI);
        return along is < 0 or > 1 ? 9 : MathF.Abs(x - seam.X - y * seam.Lean - fault) - half;
    });

    /// <summary>A reef that widens down to the sea bed, where the ice in front of it is too thick to see through.</summary>
    public static Form Reef(Piece p, Bedrock rock, int way, int half)
    {
        var whole = Box(0, 0, 0, 0);
        Cracks(p, way);
        foreach (var (x, top, wide) in ((int, int, int)[])[(-32, -34, 20), (32, -26, 20), (0, -Ice, 40)])
        {
            float Half(float y) =>
                wide * float.Lerp(x == 0 ? .6f : .15f, 1, (top - y) / (top + Deep)) + Noise.Hash((int)y / 6, x + way) * 3;
            var pinnacle = new Form(V(-half, -Deep), V(half, top), at =>
            {
                float across = (at.X - x * way) / Half(at.Y);
                float crown = 9 * across * across + 4 * Noise.Hash((int)(at.X + 99) / 6, way + 3);
                return MathF.Abs(across) < 1 && at.Y < top - crown ? new Vector3(across * .6f, .1f, .8f) : null;
            });
            whole = p.Add(Bedrock.Faceted(pinnacle, size: 9, seed: way + 3),
                rock.Stone.Stained(WinterRamps.Glacier) - .5f, stands: 2);
        }
        foreach (var (x, y) in Piece.Cells(Box(-half, -Deep, 2 * half, 30)))
        {
            int film = (int)((y + Deep + Noise.At(x * .08f, y * .4f) * 8 - 4) / 6);
            if (film < Murk.Length) p.Coat(Box(x, y, 1, 1), Murk[Math.Max(0, film)]);
        }
        return whole;
    }
}
