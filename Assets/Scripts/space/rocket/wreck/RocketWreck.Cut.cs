namespace Tarnwel;

// Cuts each module's picture into three wavy tiers, and each tier into jagged pieces around a few seeds.
public sealed partial class RocketWreck
{
    /// <summary>Number of the rocket's modules, of a module's tiers, and at most of a tier's pieces.</summary>
    const int MODULES = 3, TIERS = 3, PIECES = 4;

    /// <summary>Places that are tried for the seeds of a tier.</summary>
    const int SEED_TRIES = 60;

    /// <summary>Minimum pixels of a piece.</summary>
    const int MIN_PX = 14;

    /// <summary>Owner of a pixel that is in no piece.</summary>
    const int NOBODY = -1;

    /// <summary>Squared pixels by which chance shifts a border between two pieces, which makes it ragged.</summary>
    const float JAG = 70;

    /// <summary>Minimum squared distance of two seeds, as a share of a tier's squared height.</summary>
    const float SEED_GAP = 0.35f;

    /// <summary>Shares of its colour that a pixel keeps at a torn edge, and at a crack in a whole tier.</summary>
    const float EDGE_SHADE = 0.42f, CRACK_SHADE = 0.78f;

    /// <summary>Share of a crack's pixels that show.</summary>
    const float CRACK_SHOWN = 0.6f;

    /// <summary>For each module the tier that flies whole: the engine's lowest and the nose's highest; none in the middle.</summary>
    static readonly int[] WHOLE_TIER = [0, NOBODY, TIERS - 1];

    static readonly (int X, int Y)[] NEIGHBOURS = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    /// <summary>A piece of the hull, or a whole tier of them.</summary>
    sealed class Chunk
    {
        /// <summary>The piece's picture, W × H pixels; null once it has been painted at all angles.</summary>
        public Color32[] Px;
        public int W, H;

        /// <summary>Number of pixels that belong to the piece.</summary>
        public int Count;

        /// <summary>The piece's middle, in pixels from the middle of the rocket's base.</summary>
        public Vector2 Local;

        /// <summary>Pictures of the piece at each of the angles.</summary>
        public Sprite[] Frames;

        /// <summary>The pieces of a whole tier; null for a piece.</summary>
        public List<Chunk> Kids;

        /// <summary>Whether the piece flies as part of a whole tier at first.</summary>
        public bool InBig;

        /// <summary>Side of a square that holds the piece at any angle.</summary>
        public int Cell => Maths.CeilInt(Maths.Sqrt(W * W + H * H)) + 2;
    }

    /// <summary>The picture of a module that is being cut.</summary>
    /// <param name="Owner">For each pixel the number of its piece, or <see cref="NOBODY"/>.</param>
    /// <param name="Origin">The picture's lower left corner, in pixels from the middle of the rocket's base.</param>
    sealed record Hull(Color32[] Px, int W, int H, int[] Owner, Vector2 Origin)
    {
        public Vector2 At(int i) => new(i % W, i / W);
    }

    /// <summary>All pieces, and the tiers that fly whole.</summary>
    readonly List<Chunk> chunks = [], bigs = [];

    /// <summary>Cuts a module.</summary>
    /// <param name="m">Number of the module: 0 is the engine at the bottom, the last one the nose.</param>
    void Cut(int m)
    {
        if (body.Module(m).Alive() is not { Sprite: { } picture } module) return;
        if (Tex.Pixels(picture, out int w, out int h) is not { } px) return;
        var hull = new Hull(px, w, h, new int[px.Length], module.Object.LocalPosition - picture.PivotPixels);
        Array.Fill(hull.Owner, NOBODY);
        int[] ink = [.. Enumerable.Range(0, px.Length).Where(i => px[i].A != 0)];
        if (ink.Length == 0) return;

        float low = ink[0] / w, tall = (ink[^1] / w - low + 1) / TIERS, phase = Vary(0, 10);
        float Wave(int x) => 4 * Maths.Sin(phase + 0.19f * x) + 2 * Maths.Sin(2 * phase + 0.53f * x);
        float[] wave = [.. Enumerable.Range(0, w).Select(Wave)];
        foreach (var tier in ink.GroupBy(i => Math.Clamp(Maths.FloorInt((wave[i % w] + i / w - low) / tall), 0, TIERS - 1)))
            CutTier(hull, [.. tier], tier.Key, tall, whole: tier.Key == WHOLE_TIER[m]);
    }

    /// <summary>Cuts a tier's pixels into pieces. With "whole" it also flies as one piece at first.</summary>
    void CutTier(Hull hull, int[] pixels, int tier, float tall, bool whole)
    {
        List<Vector2> seeds = [];
        for (int tries = 0; tries < SEED_TRIES && seeds.Count < PIECES; tries++)
        {
            var at = hull.At(SharedRandom.Pick(pixels));
            if (seeds.TrueForAll(seed => Vector2.DistanceSquared(seed, at) >= SEED_GAP * tall * tall)) seeds.Add(at);
        }
        foreach (int i in pixels) hull.Owner[i] = tier * PIECES + Nearest(seeds, hull.At(i));

        var groups = pixels.GroupBy(i => hull.Owner[i]).Where(static piece => piece.Count() >= MIN_PX);
        List<Chunk> pieces = [.. groups.Select(piece => Bitmap(hull, [.. piece], inside: owner => owner == piece.Key))];
        chunks.AddRange(pieces);
        if (!whole || pixels.Length < MIN_PX) return;
        pieces.ForEach(static piece => piece.InBig = true);
        bigs.Add(Bitmap(hull, pixels, inside: owner => owner != NOBODY && owner / PIECES == tier));
        bigs[^1].Kids = pieces;
    }

    /// <summary>Returns the index of the seed to which a pixel belongs: the nearest, but for some chance.</summary>
    static int Nearest(List<Vector2> seeds, Vector2 at)
    {
        var (best, least) = (0, float.MaxValue);
        for (int j = 0; j < seeds.Count; j++)
        {
            float far = Vector2.DistanceSquared(seeds[j], at) + JAG * Noise((int)at.X >> 1, (int)at.Y >> 1, j);
            if (far < least) (best, least) = (j, far);
        }
        return best;
    }

    /// <summary>Copies some of a module's pixels into a picture of their own.</summary>
    /// <param name="inside">Whether a pixel with this owner belongs to the picture too.</param>
    static Chunk Bitmap(Hull hull, int[] pixels, Func<int, bool> inside)
    {
        int left = pixels.Min(i => i % hull.W), bottom = pixels[0] / hull.W;
        int w = pixels.Max(i => i % hull.W) - left + 1, h = pixels[^1] / hull.W - bottom + 1;
        var px = new Color32[w * h];
        foreach (int i in pixels)
        {
            var (y, x) = Math.DivRem(i, hull.W);
            var (c, shade) = (hull.Px[i], Shade(hull, x, y, inside));
            px[(y - bottom) * w + x - left] = new((byte)(c.R * shade), (byte)(c.G * shade), (byte)(c.B * shade), c.A);
        }
        var middle = new Vector2(left + w / 2f, bottom + h / 2f);
        return new() { Px = px, W = w, H = h, Count = pixels.Length, Local = hull.Origin + middle };
    }

    /// <summary>
    /// Returns how bright a pixel stays. It is dark where the hull was torn; the hull's own outline stays as it is.
    /// </summary>
    static float Shade(Hull hull, int x, int y, Func<int, bool> inside)
    {
        bool crack = false;
        foreach (var (dx, dy) in NEIGHBOURS)
        {
            int next = (y + dy) * hull.W + x + dx;
            if ((uint)(x + dx) >= hull.W || (uint)(y + dy) >= hull.H || hull.Px[next].A == 0) continue;
            if (!inside(hull.Owner[next])) return EDGE_SHADE;
            crack |= hull.Owner[next] != hull.Owner[y * hull.W + x];
        }
        return crack && Noise(x, y, seed: 7) < CRACK_SHOWN ? CRACK_SHADE : 1;
    }

    /// <summary>Returns a number from 0 to 1 that looks random, but is always the same for a pixel and a seed.</summary>
    static float Noise(int x, int y, int seed) =>
        Maths.HashBits(unchecked((uint)(x * 374761393 + y * 668265263 + seed * int.MaxValue)));
}
