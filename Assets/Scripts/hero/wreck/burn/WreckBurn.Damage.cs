namespace Tarnwel;

// Where the hull of a wreck is holed, scorched and cracked. The same picture always gets the same damage.
public sealed partial class WreckBurn
{
    /// <summary>Maximum number of holes, places that are tried for all of them together, and steps of a crack.</summary>
    const int HOLES = 4, HOLE_TRIES = 400, CRACK_STEPS = 9;

    /// <summary>Minimum and maximum radius of a hole in pixels.</summary>
    const float HOLE_MIN = 2.2f, HOLE_MAX = 3.6f;

    /// <summary>Width in pixels of a hole's glowing rim.</summary>
    const float RIM = 1.4f;

    /// <summary>Width in pixels of the scorched ring around a hole.</summary>
    const float SCORCH = 7;

    /// <summary>Minimum pixels between two holes.</summary>
    const float HOLES_APART = 4;

    /// <summary>Factor on squared heights, which makes a hole flatter than it is wide.</summary>
    const float FLATNESS = 1.7f;

    /// <param name="Px">Its middle, in pixels of the hull's picture.</param>
    /// <param name="R">Its radius in pixels, without the rim.</param>
    /// <param name="Seed">Makes its ragged edge differ from those of the others.</param>
    readonly record struct Hole(Vector2 Px, float R, float Seed);

    readonly List<Hole> holes = [];

    /// <summary>For each pixel of the hull how damaged it is, from 0 to 1, which is a hole.</summary>
    float[] dmg;

    /// <summary>For each pixel of the hull whether it lies on a hole's rim.</summary>
    bool[] rim;

    /// <summary>The colours of this hull's panes, which are its seat's.</summary>
    readonly HashSet<Color32> paneColors = [];

    static bool IsBlue(Color32 c) => c is { A: > 0, R: < 120, B: > 150 };
    bool IsGlass(Color32 c) => IsBlue(c) || paneColors.Contains(c);

    /// <summary>Finds the colours of the panes. Glass is what is blue in the sheet, whatever it has been painted since.</summary>
    void FindGlass()
    {
        var drawn = Picture.Of(GlassPaint.AsDrawn(torso.Sprite)).Px;
        for (int i = 0; i < drawn.Length; i++)
            if (IsBlue(drawn[i])) paneColors.Add(hull.Src.Px[i]);
    }

    /// <summary>Returns the distance of a pixel from a hole's middle, with a wobble that makes the hole's rim ragged.</summary>
    static float HoleDist(Hole hole, Vector2 px)
    {
        var d = px - hole.Px;
        return MathF.Sqrt(d.X * d.X + FLATNESS * d.Y * d.Y) + 0.6f * Maths.Sin(1.7f * px.X + 2.3f * px.Y + hole.Seed);
    }

    /// <summary>Returns the colour of a pixel of the hull before it is mended.</summary>
    Color DamagedColor(int i) => dmg[i] >= 0.999f ? HOLE : Color.Lerp(hull.Src.Px[i], CHAR, dmg[i]);

    /// <summary>
    /// Chooses where the hull is damaged, and in which order its pixels are welded: hole after hole, each from its scorch inward.
    /// </summary>
    /// <param name="spared">The pilot's area in the world, in which no hole may lie; null for none.</param>
    void PlanDamage(string pictureName, Rect? spared)
    {
        var src = hull.Src;
        Random rnd = new(src.H * 17 + src.W * 31 + pictureName.Length * 7);
        for (int i = 0; i < HOLE_TRIES && holes.Count < HOLES; i++)
        {
            Vector2 at = new(rnd.Next(3, Math.Max(src.W - 3, 4)), rnd.Next(3, Math.Max(src.H - 3, 4)));
            float r = Maths.Lerp(HOLE_MIN, HOLE_MAX, rnd.NextSingle());
            if (spared?.Grown(r).Contains(hull.ToWorld(at)) == true) continue;
            if (HoleFits(at, r)) holes.Add(new(at, r, 100 * rnd.NextSingle()));
        }
        (dmg, rim) = (new float[src.Px.Length], new bool[src.Px.Length]);
        Array.Fill(hull.Order, 1);
        for (int i = 0; i < holes.Count; i++)
        {
            Scorch(i);
            Crack(i, rnd);
        }
    }

    bool HoleFits(Vector2 at, float r)
    {
        int middle = hull.Src.InkAt(at);
        if (middle < 0 || IsGlass(hull.Src.Px[middle])) return false;
        for (int k = 0; k < 8; k++)
            if (hull.Src.InkAt(at + Maths.Direction(k * Maths.PI / 4) * (r + 1)) < 0) return false;
        return holes.TrueForAll(other => (other.Px - at).Length() > r + other.R + HOLES_APART);
    }

    void Scorch(int number)
    {
        var hole = holes[number];
        for (int i = 0; i < dmg.Length; i++)
        {
            if (hull.Src.Px[i].A == 0) continue;
            float d = HoleDist(hole, hull.Src.Place(i)), beyond = d - hole.R;
            if (beyond >= SCORCH) continue;
            Harm(i, beyond < 0 ? 1 : 0.75f * (1 - beyond / SCORCH), number + Maths.Clamp01(1 - d / (hole.R + SCORCH)));
            rim[i] |= beyond is >= 0 and < RIM;
        }
    }

    void Crack(int number, Random rnd)
    {
        var (at, angle) = (holes[number].Px, 2 * Maths.PI * rnd.NextSingle());
        for (int step = 0; step < CRACK_STEPS; step++)
        {
            angle += (rnd.NextSingle() - 0.5f) * 1.6f;
            at += Maths.Direction(angle) * new Vector2(1.2f, 1);
            // A crack is welded near the end of its hole's turn.
            if (hull.Src.InkAt(at) is >= 0 and var i) Harm(i, 0.9f, number + 0.95f);
        }
    }

    /// <summary>Damages a pixel of the hull, unless it is worse off already, and plans when it is mended.</summary>
    /// <param name="turn">When the weld comes to the pixel: 1.5 stands for halfway through the second hole.</param>
    void Harm(int i, float damage, float turn) =>
        (dmg[i], hull.Order[i]) = (Math.Max(dmg[i], damage), Math.Min(hull.Order[i], turn / holes.Count));
}
