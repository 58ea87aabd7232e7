using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What of a deposit lies in the ground: a wedge of dark stone with fat seams of rust in it.</summary>
static class OreVein
{
    public const int Deep = 59;

    /// <summary>Pixels that a seam moves sideways for each one down.</summary>
    const float Dip = .42f;

    /// <summary>The winter's ice is so thick; a reef begins below it.</summary>
    const int Ice = 12;

    /// <summary>The outline of the wedge: from the ground down over a short prong to its point, and up again.</summary>
    static readonly (int X, int Y)[] Rim =
    [
        (-22, 1), (-20, -4), (-23, -8), (-20, -12), (-21, -16), (-16, -24), (-17, -29), (-13, -38), (-10, -37),
        (-7, -31), (-5, -33), (-5, -41), (-1, -46), (0, -51), (4, -57), (6, -56), (7, -49), (11, -43), (10, -36),
        (15, -29), (14, -23), (20, -16), (19, -12), (22, -8), (20, -4), (22, 1),
    ];

    /// <summary>Lenses: where each would meet the ground, from and to which depth it goes, and its half width.</summary>
    static readonly (float X, float From, float To, float Half)[] Seams =
        [(4, -14, 54, 5.5f), (21, -4, 40, 3.4f), (-12, -4, 30, 2.8f)];

    /// <summary>They sit on the seams, the large ones high up.</summary>
    static readonly (float X, float Y, float Size)[] Nuggets =
        [(0, -8, 3.4f), (14, -12, 2.6f), (-16, -10, 2.4f), (-6, -21, 2.8f), (9, -25, 2.2f), (-8, -34, 2)];

    /// <param name="full">So much of the ore is there, from the deepest up.</param>
    public static void Paint(Canvas c, Bedrock rock, int way, float full)
    {
        var p = new Piece(-c.Width / 2, -Deep, c.Width, Deep, way + 2);
        var stone = rock.Reef ? Reef(p, rock, way, c.Width / 2) : Wedge(p, rock, way);
        float line = -Deep * (1 - full);
        foreach (var (x, y) in Piece.Cells(stone))
            if (Gap(x * way, y) is < 0 and var gap)
                if (y < line) p.Coat(Box(x, y, 1, 1), rock.Seam, gap < -1.5f ? 0 : -.5f);
                else p.Dot(x, y, Ramp.Deep.Thin, gap > -1 ? 1 : 1.5f);
        foreach (var (x, y, size) in Nuggets)
            if (y < line && stone.At(V(x * way, y + size)) != null) Bedrock.Nugget(p, V(x * way, y), size, shift: -.5f);
        p.Put(c, stands: 0);
    }

    /// <summary>A lit plane on the left, a dark one on the right, and ledges where it has split.</summary>
    static Form Wedge(Piece p, Bedrock rock, int way)
    {
        var wedge = Slab([.. Rim.Select(at => V(at.X * way, at.Y))]);
        var cut = wedge with
        {
            At = at =>
            {
                if (wedge.At(at) == null) return null;
                float deep = -at.Y / Deep, split = (Noise.Hash((int)(at.Y - at.X * .3f) / 8, way + 5) - .5f) * 6;
                float across = (at.X - 3 * way * deep + split) / (25 * (1 - deep) + 2);
                return Vector3.Normalize(across < -.45f ? new(-.5f, .2f, 1) : across > .3f ? new(.9f, -.3f, 1) : new(.1f, 0, 1));
            },
        };
        return p.Add(cut, rock.Stone.Stained(Ramp.Deep), -.5f, 0);
    }

    /// <summary>They lead from a reef up through the ice to the rock on it.</summary>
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
    static float Gap(float x, float y) => Seams.Min(seam =>
    {
        float along = (-y - seam.From) / (seam.To - seam.From), fault = Noise.Hash((int)(-y + x * .4f + 40) / 7, 5) * 3;
        float half = seam.Half * MathF.Sin(along * MathF.PI);
        return along is < 0 or > 1 ? 9 : MathF.Abs(x - seam.X - y * Dip - fault) - half;
    });

    /// <summary>It widens down to the sea bed, where the ice before it is too thick to see through.</summary>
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
            whole = p.Add(Bedrock.Faceted(pinnacle, 9, way + 3), rock.Stone.Stained(WinterRamps.Glacier), -.5f, 2);
        }
        foreach (var (x, y) in Piece.Cells(Box(-half, -Deep, 2 * half, 30)))
        {
            int film = (int)((y + Deep + Noise.At(x * .08f, y * .4f) * 8 - 4) / 6);
            if (film < Murk.Length) p.Coat(Box(x, y, 1, 1), Murk[Math.Max(0, film)]);
        }
        return whole;
    }
}
