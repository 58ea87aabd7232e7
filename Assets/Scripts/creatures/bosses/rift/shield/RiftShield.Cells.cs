namespace Tarnwel;

// The dome's pixels and their six-sided cells. S counts pixels along the dome's rim, from the ground up, and T pixels from the
// rim inward.
sealed partial class RiftShield
{
    /// <param name="At">Index of the pixel on the canvas.</param>
    /// <param name="OnEdge">Whether the pixel lies on the border between two cells.</param>
    /// <param name="Cell">Index of its cell.</param>
    /// <param name="Weight">Share of a light that shows on the pixel: less, the deeper it lies.</param>
    /// <param name="Dither">Brightness taken off the pixel, or added if negative, so that tones pass into each other.</param>
    readonly record struct Pixel(int At, float S, float T, bool OnEdge, int Cell, float Weight, float Dither);

    /// <param name="Filled">Whether the whole cell lights up, not just its border.</param>
    /// <param name="Flicker">A random number that lets each cell flicker in a way of its own.</param>
    /// <param name="Glow">Brightness of the cell in this frame.</param>
    /// <param name="Fresh">Whether a wave has only just reached the cell.</param>
    record struct Cell(float S, float T, bool Filled, int Flicker, float Glow = 0, bool Fresh = false);

    /// <summary>Pixels from the middle of a cell to its corners.</summary>
    const float HEX_R = 5.2f;
    const float ROOT_3 = 1.7320508f;

    /// <summary>Minimum and maximum pixels from the dome's rim inward within which its cells can light up.</summary>
    const float LEAST_FACE = 4, MOST_FACE = 60;

    RiftArt.Canvas shieldCv;
    SpriteRenderer shieldSr;
    Pixel[] pixels;
    Cell[] cells;

    /// <summary>The value of <see cref="LitDepth"/> for which the pixels and cells were found.</summary>
    float laidOutDepth;

    /// <summary>Place of the canvas's first column, in pixels into the rock.</summary>
    static float ShieldD0 => MathF.Floor(RiftDome.NearD) - 1;

    /// <summary>Pixels from the dome's rim inward within which its cells can light up.</summary>
    static float LitDepth => Math.Clamp(Cfg.riftShieldFace, LEAST_FACE, MOST_FACE);

    void ShieldCanvas()
    {
        shieldCv = new(Maths.CeilInt(MOST_FACE + RiftDome.FarD - ShieldD0) + 2, Maths.CeilInt(RiftDome.TopUp) + 2, "rift_shield");
        shieldSr = owner.AddSprite("shield", World.UnlitMaterial, order, shieldCv.SpriteFor(owner), new(ShieldD0 * side, 0));
        shieldSr.FlipX = side < 0;
    }

    /// <summary>Finds the pixels and cells that can light up.</summary>
    void LayOut()
    {
        if (shieldCv == null) ShieldCanvas();
        laidOutDepth = LitDepth;
        shieldCv.Clear();
        List<Pixel> found = [];
        List<(int Q, int R)> met = [];
        for (int row = 0; row + 0.5f <= RiftDome.TopUp; row++)
            for (int column = 0; column < shieldCv.W; column++)
                if (PixelAt(column, row, met) is { } pixel) found.Add(pixel);
        (pixels, cells) = ([.. found], [.. met.Select(CellAt)]);
    }

    /// <summary>Describes a pixel of the canvas; null if it never lights up.</summary>
    /// <param name="met">The cells found so far; the pixel's own is added.</param>
    Pixel? PixelAt(int column, int row, List<(int Q, int R)> met)
    {
        // How near to its cell's border a pixel counts as on it: 0 is the cell's middle, 1 the border.
        const float EDGE_FROM = 0.8f;
        var at = new Vector2(ShieldD0 + column + 0.5f, row + 0.5f);
        float behind = at.X - RiftDome.EdgeD(at.Y);
        if (behind < -0.5f || behind > LitDepth + 1) return null;
        var (s, t) = RiftDome.Nearest(at, reach: LitDepth + 2);
        if (t > LitDepth) return null;
        var hex = HexCell(column, row, out float edge);
        if (met.LastIndexOf(hex) < 0) met.Add(hex);
        bool onEdge = edge > EDGE_FROM;
        float weight = (0.7f * Maths.Exp(-t / 7) + 0.3f) * (1 - Maths.Share(0.65f * LitDepth, LitDepth, t));
        float dither = (onEdge ? 0.14f : 0.2f) * (Bayer.At(column, row) - 0.5f);
        return new(column + row * shieldCv.W, s, t, onEdge, met.LastIndexOf(hex), weight, dither);
    }

    static Cell CellAt((int Q, int R) hex)
    {
        const float FILLED_ODDS = 0.34f;
        var (s, t) = RiftDome.Nearest(HexCenter(hex) + new Vector2(ShieldD0, 0), reach: LitDepth + 12);
        var rnd = new Random(hex.Q * 73856093 ^ hex.R * 19349663);
        return new(s, Math.Min(t, LitDepth), rnd.NextSingle() < FILLED_ODDS, rnd.Next(997));
    }

    /// <summary>Returns the middle of a cell, in pixels of the canvas.</summary>
    static Vector2 HexCenter((int Q, int R) hex) => new Vector2((hex.R * 0.5f + hex.Q) * ROOT_3, hex.R * 1.5f) * HEX_R;

    /// <summary>
    /// Returns the cell in which a pixel lies. A grid of hexagons has three axes, and the places along them add up to 0; so two
    /// of them name a cell.
    /// </summary>
    /// <param name="edge">0 in the middle of the cell and 1 on its border.</param>
    static (int Q, int R) HexCell(float x, float y, out float edge)
    {
        float q = (x / ROOT_3 - y / 3) / HEX_R, r = y * 2 / 3 / HEX_R, s = -q - r;
        int nq = Maths.RoundInt(q), nr = Maths.RoundInt(r), ns = Maths.RoundInt(s);

        // The three were rounded one by one. The one that was rounded most is put right by the other two.
        float dq = Math.Abs(nq - q), dr = Math.Abs(nr - r), ds = Math.Abs(ns - s);
        if (dq > ds && dq > dr) nq = -ns - nr;
        else if (ds <= dr) nr = -nq - ns;
        edge = Math.Min(1, 2 * Math.Max(Math.Max(Math.Abs(q - nq), Math.Abs(r - nr)), Math.Abs(s + nq + nr)));
        return (nq, nr);
    }
}
