namespace Tarnwel;

// What the scanner throws on the hull: two rays, and between their ends a grid in which blight shows magenta.
public sealed partial class PadStation
{
    /// <summary>Rows of the band above and below the lens.</summary>
    const int BAND = 16;

    /// <summary>Pixels from one line of the grid to the next, and from one stripe to the next.</summary>
    const int GRID_LINE_STEP = 4, GRID_STRIPE_STEP = 6;

    /// <summary>Pixels per second at which the stripes move to the left.</summary>
    const int GRID_PACE = 12;

    /// <summary>Pixels: the overlay's height, enough for the band around CART_HI, and its margin beside post and rocket.</summary>
    const int SCAN_H = 253, SCAN_MARGIN = 2;

    /// <summary>Half the width of the rocket's picture, in pixels.</summary>
    const int HALF_HULL = RocketShape.W / 2;

    /// <summary>Pixels from the post to the front of the lens.</summary>
    const float LENS_DX = 19;

    static readonly Color32
        SCAN = new(190, 240, 255, 97), SCAN_HI = new(240, 252, 255), RAY = SCAN with { A = 115 },
        SICK = new(242, 10, 128), SICK_HI = new(255, 214, 238), OK = new(64, 232, 112), OK_HI = new(210, 255, 222);

    Texture scanTex;
    SpriteRenderer scanSr;

    /// <summary>Where the overlay's left column lies in the world.</summary>
    int scanX0;

    void DrawScan()
    {
        if (body == null || RocketShape.Mask is not { } mask) return;
        if (scanSr == null) MakeOverlay();
        scanSr.Enabled = true;
        scanTex.Pixels.Clear();
        int lens = Maths.RoundInt(camH);

        // The hull's lower left corner on the overlay.
        int col0 = Maths.RoundInt(body.X - HALF_HULL) - scanX0, row0 = Maths.RoundInt(body.Y - padTop);
        foreach (int row in (ReadOnlySpan<int>)[lens + BAND, lens - BAND])
            if (RocketShape.Edge(row - row0, left: true) is >= 0 and int edge)
                Ray(new(PostX + LENS_DX - scanX0, lens), new(col0 + edge, row));
        for (int j = -BAND; j <= BAND; j++) BandRow(mask, j, lens + j - row0, col0, lens + j);
        scanTex.Apply();
    }

    void MakeOverlay()
    {
        scanX0 = Maths.FloorInt(Math.Min(PostX, padX - HALF_HULL)) - SCAN_MARGIN;
        int width = Maths.CeilInt(Math.Max(PostX, padX + HALF_HULL)) + SCAN_MARGIN - scanX0;
        scanTex = new(width, SCAN_H) { Filter = Filtering.Point };
        scanSr = root.AddSprite("pad_scan", World.UnlitMaterial, rocketOrder + O_SCAN, Sprite.Whole(scanTex, Vector2.Zero));
        scanSr.Object.Position = new(scanX0, padTop);
        OwnedAssets.Hold(root, scanTex, scanSr.Sprite);
        OrbitView.Add(scanSr.Object);
    }

    /// <summary>Paints one row of the band: the grid on the hull, and the blight in it.</summary>
    /// <param name="j">Rows above the lens, negative below it.</param>
    /// <param name="hullRow">The hull's row at this height; rows off the hull stay empty.</param>
    /// <param name="col0">Column of the overlay at which the hull begins; y is the overlay's row.</param>
    void BandRow(bool[] mask, int j, int hullRow, int col0, int y)
    {
        if (hullRow is < 0 or >= RocketShape.H) return;
        bool[] infected = blight?.Shown ?? [];
        bool rim = Math.Abs(j) == BAND, line = j % GRID_LINE_STEP == 0;
        int step = Maths.FloorInt(scanT * GRID_PACE);
        for (int i = 0, at = hullRow * RocketShape.W; i < RocketShape.W; i++, at++)
        {
            if (!mask[at]) continue;
            bool stripe = (i + step) % GRID_STRIPE_STEP == 0;
            if (at < infected.Length && infected[at]) Put(col0 + i, y, rim ? SICK_HI : SICK);
            else if (rim || line && stripe) Put(col0 + i, y, SCAN_HI);
            else if (line || stripe && j % 2 == 0) Put(col0 + i, y, SCAN);
        }
    }

    void Ray(Vector2 from, Vector2 to)
    {
        int steps = Maths.CeilInt(Math.Max(Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y)));
        for (int i = 0; i <= steps; i++)
        {
            var at = from + (to - from) * i / Math.Max(steps, 1);
            Put(Maths.FloorInt(at.X), Maths.FloorInt(at.Y), RAY);
        }
    }

    void Put(int x, int y, Color32 color)
    {
        if (x < 0 || x >= scanTex.Width || y is < 0 or >= SCAN_H) return;
        scanTex.Pixels[y * scanTex.Width + x] = okT < 0 ? color : Ok(color, color == SCAN_HI ? OK_HI : OK);
    }

    /// <summary>A colour of the overlay in the flash that ends a clean scan: it turns to green, and fades at last.</summary>
    Color32 Ok(Color32 c, Color32 to)
    {
        float k = Ease.Smooth(okT / OK_IN), fade = 1 - Ease.Smooth((okT - (OK_TIME - OK_OUT)) / OK_OUT);
        return new((byte)Maths.Lerp(c.R, to.R, k), (byte)Maths.Lerp(c.G, to.G, k), (byte)Maths.Lerp(c.B, to.B, k),
            (byte)Maths.RoundInt(c.A * fade));
    }
}
