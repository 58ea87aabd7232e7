using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What of a deposit lies in the ground: the foot of its rock, and seams of rust that dip away side by side.</summary>
static class OreVein
{
    public const int Deep = 59;

    /// <summary>Pixels that a seam moves sideways for each one down.</summary>
    const float Dip = .42f;

    /// <summary>Lenses: where each would meet the ground, from and to which depth it goes, and its half width.</summary>
    static readonly (float X, float From, float To, float Half)[] Seams =
        [(1, -22, 40, 7), (13, -6, 30, 3), (-11, 2, 30, 2.6f), (12, 26, 58, 3.6f), (2, 36, 54, 2), (23, 18, 42, 1.8f)];

    /// <param name="full">So much of the ore is there, from the deepest up.</param>
    public static void Paint(Canvas c, Bedrock rock, int way, float full)
    {
        var p = new Piece(-c.Width / 2, -Deep, c.Width, Deep, way + 2);
        if (rock.Reef) Reef(p, rock, way, c.Width / 2);
        else p.Add(Bedrock.Faceted(Shapes.Bite(V(0, 0), 24, 13, way + 6), 7, 3), rock.Stone, 0, 1);
        float line = -Deep * (1 - full);
        foreach (var (x, y) in Piece.Cells(Box(-27, -Deep, 54, Deep)))
        {
            float gap = Gap(x * way, y);
            if (gap < 0)
                p.Dot(x, y, y < line ? rock.Seam.Thin : Ramp.Deep.Thin, y >= line || gap > -1 ? 1 : Gap(x * way - way * 3, y) < 0
                    ? 1.5f : 2);
            else if (gap < 1.4f && y < -12 && !rock.Reef) p.Dot(x, y, Stain, 1);
        }
        for (int i = 0; i < 90; i++)
        {
            var at = V(Noise.Hash(i, 1, way) * 50 - 25, -3 - Noise.Hash(i, 2, way) * 52);
            if (at.Y < line && Gap(at.X * way, at.Y) is < -.4f and var inside)
                Bedrock.Nugget(p, at, Math.Min(2.4f, 1.1f - inside * .4f));
        }
        p.Put(c, stands: 0);
    }

    /// <summary>How far outside the nearest seam a point lies. Faults set the seams off in steps.</summary>
    static float Gap(float x, float y) => Seams.Min(seam =>
    {
        float along = (-y - seam.From) / (seam.To - seam.From), fault = Noise.Hash((int)(-y + x * .4f + 40) / 7, 5) * 3;
        float half = seam.Half * MathF.Sin(along * MathF.PI);
        return along is < 0 or > 1 ? 9 : MathF.Abs(x - seam.X - y * Dip - fault) - half;
    });

    /// <summary>It widens down to the sea bed, where the ice before it is too thick to see through.</summary>
    public static void Reef(Piece p, Bedrock rock, int way, int half)
    {
        foreach (var (x, top, wide) in ((int, int, int)[])[(-32, -34, 20), (32, -26, 20), (0, 0, 40)])
        {
            float Half(float y) =>
                wide * float.Lerp(x == 0 ? .55f : .15f, 1, (top - y) / (top + Deep)) + Noise.Hash((int)y / 6, x + way) * 3;
            var pinnacle = new Form(V(-half, -Deep), V(half, top), at =>
                (at.X - x * way) / Half(at.Y) is > -1 and < 1 and var across && at.Y < top ? new Vector3(across * .6f, .1f, .8f)
                    : null);
            p.Add(Bedrock.Faceted(pinnacle, 9, way + 3), rock.Stone.Stained(WinterRamps.Glacier), -.5f, 2);
        }
        foreach (var (x, y) in Piece.Cells(Box(-half, -Deep, 2 * half, 30)))
        {
            int film = (int)((y + Deep + Noise.At(x * .08f, y * .4f) * 8 - 4) / 6);
            if (film < Murk.Length) p.Coat(Box(x, y, 1, 1), Murk[Math.Max(0, film)]);
        }
    }
}
