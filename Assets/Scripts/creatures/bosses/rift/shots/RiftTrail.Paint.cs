namespace Tarnwel;

// How the trail is painted. Where bits overlap the brightest shows, so that they run together.
sealed partial class RiftTrail
{
    /// <summary>Width and height of the canvas.</summary>
    const int TW = 256, TH = 208;

    /// <summary>Pixels that stay free left of the bits and below them, where there is room.</summary>
    const int MARGIN = 8;

    /// <summary>Pixels that always stay free right of the spit and above the bits.</summary>
    const int LEAD = 12;

    readonly RiftArt.Canvas canvas = new(TW, TH, "rift_spit_trail");

    /// <summary>Each pixel's tone in <see cref="RiftSpit.GOO"/>; 0 for none.</summary>
    readonly byte[] tones = new byte[TW * TH];

    /// <summary>The canvas's lower left corner in the world.</summary>
    int gx0, gy0;

    /// <summary>Moves the canvas so that it covers the bits, and paints them all.</summary>
    /// <param name="headX">World x of the spit while it flies; null after that.</param>
    void DrawTrail(float? headX)
    {
        Vector2 lo = bits[0].P, hi = lo;
        foreach (var bit in bits) (lo, hi) = (Vector2.Min(lo, bit.P), Vector2.Max(hi, bit.P));
        gx0 = Maths.FloorInt(Math.Max(lo.X - MARGIN, (headX ?? hi.X) - (TW - LEAD)));
        gy0 = Maths.FloorInt(Math.Max(lo.Y - MARGIN, hi.Y - (TH - LEAD)));
        Array.Clear(tones);
        canvas.Clear();
        foreach (var bit in bits) Draw(bit, bit.P - new Vector2(gx0, gy0), bit.Age / bit.Life);
        canvas.Apply();
        picture.Object.Position = new(gx0, gy0);
    }

    /// <summary>
    /// Paints a bit: a bright pixel for a spark, a dark blob that grows for haze, one that shrinks and darkens for a drop.
    /// </summary>
    /// <param name="spent">The share of its life that is over.</param>
    void Draw(in Bit bit, Vector2 at, float spent)
    {
        if (bit.Is == Kind.Spark)
        {
            int tone = spent < 0.4f ? 7 : spent < 0.75f ? 6 : 5;
            Put(Maths.FloorInt(at.X), Maths.FloorInt(at.Y), tone);
        }
        else if (bit.Is == Kind.Haze)
            Blob(at, r: bit.R * (0.7f + 0.5f * spent), tone: spent < 0.5f ? 2 : 1, fade: 0.7f + 0.3f * spent);
        else
        {
            int tone = spent < 0.25f ? 5 : spent < 0.6f ? 4 : spent < 0.82f ? 3 : 2;
            Blob(at, r: Math.Max(0.6f, bit.R * Maths.Pow(1 - spent, 0.6f)), tone, fade: spent);
        }
    }

    /// <summary>Paints a disc that is a tone lighter in the middle and a tone darker at its rim.</summary>
    /// <param name="fade">How far the disc has faded. From 0.7 on it crumbles; the pattern stands still in the world.</param>
    void Blob(Vector2 middle, float r, int tone, float fade)
    {
        // Share of the disc's pixels that are still there; above 1 all of them.
        float keep = (1 - fade) / 0.3f;
        for (int y = Maths.FloorInt(middle.Y - r); y <= middle.Y + r; y++)
            for (int x = Maths.FloorInt(middle.X - r); x <= middle.X + r; x++)
            {
                float off = (new Vector2(x + 0.5f, y + 0.5f) - middle).Length() / r;
                if (off > 1 || keep < 1 && keep < RiftArt.Grain(gx0 + x, gy0 + y, seed: 61)) continue;
                Put(x, y, off < 0.45f ? tone + 1 : off > 0.8f ? Math.Max(tone - 1, 1) : tone);
            }
    }

    /// <summary>Paints a pixel, unless a brighter one is there already.</summary>
    void Put(int x, int y, int tone)
    {
        int i = x + TW * y;
        if (canvas.Holds(x, y) && tone > tones[i]) (tones[i], canvas.Buf[i]) = ((byte)tone, RiftSpit.GOO[tone]);
    }
}
