using static Tarnwel.SandOracleKit;

namespace Tarnwel;

/// <summary>
/// What moves in one of the oracle's glasses: the sand sinks above, and below it builds up a piece of a backpack. SandOracle tells
/// how much has run through. Rows are counted from the top, y from the bottom.
/// </summary>
public sealed partial class OraclePour : Component
{
    /// <summary>Place of a backpack's picture on the canvas.</summary>
    /// <param name="Dx">Columns by which the picture is shifted.</param>
    /// <param name="Bottom">Row of its lowest line.</param>
    /// <param name="Y0">That line's y in the picture.</param>
    public readonly record struct Place(int Dx, int Bottom, int Y0);

    /// <summary>Number of pixels that follow a poured one before it begins to turn from sand into its own colour.</summary>
    const float FRESH = 7;

    /// <summary>Number of pixels that are poured while it turns.</summary>
    const float TURN = 7;

    /// <summary>Pixels that the piece keeps from the glass.</summary>
    const int FIT_GAP = 2;

    /// <summary>Pixels and seconds of the piece's hovering.</summary>
    const float LEVITATE = 0.8f, LEVITATE_T = 3.2f;

    /// <summary>Value of partDrawn before the piece is painted.</summary>
    const float NOT_DRAWN = -2;

    /// <summary>Whether SandOracle moves the finished piece, because it hands the backpack out.</summary>
    public bool Held;

    SpriteRenderer sandSr;
    Sprite sandSprite, partSprite;

    /// <summary>Width and height of the canvas, the column of the glass's axis, and the row of its neck.</summary>
    int w, h, ax, neck;

    /// <summary>For each row the first and the last column of the glass; −1 if there is none.</summary>
    int[] inL, inR;

    /// <summary>The piece's pixels in the order of their pouring: index on the canvas, own colour, and colour as sand.</summary>
    (int At, Color Real, Color Sand)[] piece;
    Place place;
    Random rnd;

    /// <summary>Phase of the piece's hovering, in radians.</summary>
    float phase;

    /// <summary>Share of the sand for which the piece was last painted.</summary>
    float partDrawn = NOT_DRAWN;

    public SpriteRenderer PartRenderer { get; private set; }
    public bool HasPart => piece != null;

    /// <summary>Pixels by which the hovering piece is above its place.</summary>
    public float Levitation => Maths.Sin(phase + WorldTime.Now * 2 * Maths.PI / LEVITATE_T) * LEVITATE;

    /// <summary>Place of the lower left corner of the backpack's own picture on the canvas.</summary>
    public Vector2 PackOrigin => new(place.Dx, h - 1 - place.Bottom - place.Y0);
    public IEnumerable<Vector2> PartPixels => (piece ?? []).Select(pixel => new Vector2(pixel.At % w, pixel.At / w));

    /// <param name="sandLast">Picture of the sand when the glass has just turned over: all of it is in the upper bulb.</param>
    public void Init(SceneObject parent, Vector2 corner, int order, Sprite glass0, Sprite sandLast, int seed)
    {
        Object.SetParent(parent);
        Object.LocalPosition = corner;
        (rnd, phase) = (new(seed), seed * 2.1f);
        var full = Tex.Pixels(sandLast, out w, out h);
        (ax, neck) = (w / 2, (h - 1) / 2);
        top = [.. Enumerable.Range(0, w * (neck + 1)).Select(i => (i % w, i / w)).Where(p => full[At(p.Item1, p.Item2)].A != 0)];

        var glass = Tex.Pixels(glass0, out int gw, out int gh);
        (inL, inR) = (new int[h], new int[h]);
        for (int row = 0; row < h; row++)
            (inL[row], inR[row]) = row < gh ? Ends(glass.AsSpan(gw * (gh - 1 - row), gw)) : (-1, -1);

        sandSr = Object.AddSprite("sand", World.LitMaterial, order);
        PartRenderer = Object.AddSprite("part", World.LitMaterial, order);
        (sandSprite, partSprite) = (Canvas("sand_oracle_pour"), Canvas("sand_oracle_part"));
    }

    Sprite Canvas(string name)
    {
        var canvas = Sprite.Painted(name, w, h, default, new Color32[w * h]);
        OwnedAssets.Hold(Object, canvas, canvas.Texture);
        return canvas;
    }

    /// <summary>Index of a pixel on the canvas.</summary>
    int At(int x, int row) => x + w * (h - 1 - row);

    /// <summary>Returns the first and the last pixel of a line that isn't clear; −1 if there is none.</summary>
    static (int First, int Last) Ends(ReadOnlySpan<Color32> line)
    {
        var (first, last) = (-1, -1);
        for (int x = 0; x < line.Length; x++)
            if (line[x].A != 0) (first, last) = (first < 0 ? x : first, x);
        return (first, last);
    }

    /// <summary>Returns the place that centres a whole backpack in the lower bulb.</summary>
    public Place Fit(Texture whole)
    {
        var lines = Enumerable.Range(0, whole.Height).Select(Line).Where(line => line.Ink.First >= 0).ToList();
        if (lines.Count == 0) return default;
        int left = lines.Min(line => line.Ink.First), right = lines.Max(line => line.Ink.Last),
            tall = lines[^1].Y - lines[0].Y + 1;
        // The lower bulb reaches from the neck's row to the canvas's last one.
        var at = new Place(ax - (left + right) / 2, (tall + neck + h) / 2, lines[0].Y);
        if (lines.Exists(line => Touches(at.Bottom + at.Y0 - line.Y, at.Dx + line.Ink.First, at.Dx + line.Ink.Last)))
            Log.Error($"Песочный оракул: рюкзак {right - left + 1}×{tall} в центре нижней колбы задевает стекло");
        return at;

        (int Y, (int First, int Last) Ink) Line(int y) => (y, Ends(whole.Pixels.Slice(y * whole.Width, whole.Width)));
    }

    /// <summary>Whether a line of the backpack comes too near to the glass.</summary>
    bool Touches(int row, int left, int right) =>
        row < 0 || row >= h || inL[row] < 0 || left < inL[row] + FIT_GAP || right > inR[row] - FIT_GAP;

    /// <summary>
    /// Sets the piece that is poured: its lines from below, each in a random order. Dark parts begin as dark sand.
    /// </summary>
    public void SetPart(Texture part, Place at)
    {
        (place, partDrawn) = (at, NOT_DRAWN);
        List<(float Key, int At, Color32 Real)> kept = [];
        for (int i = 0; i < part.Pixels.Length; i++)
        {
            int x = at.Dx + i % part.Width, y = i / part.Width, row = at.Y0 + at.Bottom - y;
            if (part.Pixels[i].A != 0 && x >= 0 && x < w && row >= 0 && row < h)
                kept.Add((y + 0.9f * (float)rnd.NextDouble(), At(x, row), part.Pixels[i]));
        }
        float[] lums = [.. kept.Select(pixel => Lum(pixel.Real)).DefaultIfEmpty()];
        float darkest = lums.Min(), span = Math.Max(lums.Max() - darkest, 0.001f);
        piece = [.. kept.OrderBy(pixel => pixel.Key).Select(pixel => (pixel.At, (Color)pixel.Real, Tone(pixel.Real)))];

        // The 3.99 gives the brightest pixel the last of four tones.
        Color Tone(Color32 real) => SandTones[(int)(3.99f * (Lum(real) - darkest) / span)];
    }

    /// <summary>Brightness of a colour, 0 to 255.</summary>
    static float Lum(Color32 c) => 0.3f * c.R + 0.59f * c.G + 0.11f * c.B;

    /// <summary>Paints the finished piece, and leaves its movement to SandOracle from now on.</summary>
    public void Hold()
    {
        DrawPiece(p: 1);
        (Held, PartRenderer.Sprite) = (true, partSprite);
    }

    /// <param name="p">Share of the sand that has run through; negative before the glass has turned.</param>
    /// <param name="gone">Whether the piece has been handed out.</param>
    /// <param name="seen">Whether the glass is seen. If not, it is only heard.</param>
    public void Show(float p, float dt, bool gone, bool seen)
    {
        bool begun = p >= 0 && HasPart, pouring = begun && p < 1;
        if (pouring) Sfx.Hold(this, "oracle_sand_pour", Object.Position.X + w / 2f);
        if (!begun || !seen) flight.Clear();
        sandSr.Sprite = pouring || flight.Count > 0 ? sandSprite : null;
        if (seen && sandSr.Sprite != null) DrawSand(p, dt);
        if (Held) return;
        PartRenderer.Sprite = begun && !gone ? partSprite : null;
        PartRenderer.Object.LocalPosition = new(0, Levitation);
        if (seen && PartRenderer.Sprite != null) DrawPiece(p);
    }

    /// <summary>Returns how many pixels have been poured at a share of the sand.</summary>
    float Poured(float p) => (piece.Length + FRESH + TURN) * p;

    void DrawPiece(float p)
    {
        if (p == partDrawn) return;
        partDrawn = p;
        var canvas = partSprite.Texture.Pixels;
        canvas.Clear();
        float poured = Poured(p);
        for (int k = 0; k < piece.Length && k < poured; k++)
        {
            var (at, real, sand) = piece[k];
            float turn = Ease.Smooth((poured - k - FRESH) / TURN), flash = Maths.Sin(turn * Maths.PI) * 0.7f;
            canvas[at] = Color.Lerp(Color.Lerp(sand, real, turn), Glint, flash).WithAlpha(Math.Min(1, poured - k) * real.A);
        }
        partSprite.Texture.Apply();
    }
}
