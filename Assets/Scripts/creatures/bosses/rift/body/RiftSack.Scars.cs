using static Tarnwel.RiftArt;

namespace Tarnwel;

// How each wound looks. Places are pixels of the box, with y down. The light comes from x − LightX, and x + LightX is the
// shaded side.
public sealed partial class RiftSack
{
    static readonly Color32[]
        BRUISE = Tones(0x06020A, 0x100618, 0x281246),
        METAL  = Tones(0x363A42, 0x5C626C, 0x8C929C, 0xC4C8CE),
        EMBER  = Tones(0x962814, 0xE66E28, 0xFFC86E);

    static readonly Color32 HOLE = Color32.Of(0x060208), HOLE_RIM = Color32.Of(0x18081E);

    /// <summary>Share of its growth, 0 to 1, from which a piece of pipe shows its open end, and a fin its bent one.</summary>
    const float SHARD_OUT = 0.9f;

    /// <summary>scar: colours of the wounds. scarOn: which pixels belong to a wound.</summary>
    readonly Color32[] scar;
    readonly bool[] scarOn;

    /// <summary>The pixels of the line that was drawn last, from its root to its tip.</summary>
    readonly List<(int X, int Y)> line = new(16);

    void Scar(int x, int y, Color32 c)
    {
        if (OnFlesh(x, y, out int i)) (scar[i], scarOn[i]) = (c, true);
    }

    void Scar(int x, int y, int wide, int high, Color32 c)
    {
        for (int i = 0; i < wide * high; i++) Scar(x + i % wide, y + i / wide, c);
    }

    /// <summary>Paints a pixel that shines by itself.</summary>
    void Ember(int x, int y, Color32 c) => Glow.Put(Column(x), y, c);

    /// <summary>Paints a blot that is darkest in the middle, and has random gaps toward its edge.</summary>
    /// <param name="r">Radius in pixels. The blot is a little wider than high.</param>
    /// <param name="id">The wound's number, on which the gaps depend.</param>
    void Bruise(int x, int y, int r, int id)
    {
        for (int row = -r; row <= r; row++)
            for (int column = -r - 1; column <= r + 1; column++)
            {
                float awaySquared = new Vector2(row / Math.Max(1, 0.8f * r), column / (r + 1f)).LengthSquared();
                float noise = (byte)(93 * column ^ 159 * row ^ 183 * id) / 255f;
                if (awaySquared <= 1 && noise >= 0.12f * awaySquared)
                    Scar(x + column, y + row, BRUISE[awaySquared < 0.3f ? 0 : awaySquared < 0.65f ? 1 : 2]);
            }
    }

    /// <summary>
    /// Paints a hole. When it is open, its rim is light above and toward the light, and dark on the other sides.
    /// </summary>
    void Bullet(int x, int y, float open)
    {
        // How open a hole is when it is two pixels wide, and when it has a rim.
        const float WIDE = 0.4f, RIMMED = 0.8f;
        int size = open >= WIDE ? 2 : 1;
        Scar(x, y, size, size, HOLE);
        if (open < RIMMED) return;
        int left = x - 1, right = x + 2;
        Scar(x, y - 1, wide: 2, high: 1, FLESH[^1]);
        Scar(LightX > 0 ? left : right, y, wide: 1, high: 2, FLESH[^1]);
        Scar(LightX > 0 ? right : left, y, wide: 1, high: 2, HOLE_RIM);
        Scar(x, y + 2, wide: 2, high: 1, HOLE_RIM);
    }

    /// <summary>Paints a piece of metal, and the torn flesh around its foot.</summary>
    /// <param name="grown">How far the shard stands out, from 0 to 1.</param>
    void Shard(int x, int y, in Wound w, float grown, float t)
    {
        Scar(x - 1, y, HOLE);
        Scar(x + 1, y, HOLE);
        Scar(x - 1, y + 1, wide: 3, high: 1, HOLE);

        // Embers flicker by a tone.
        int heat = Maths.Sin(7 * t + 1.7f * w.Id) > -0.2f ? 1 : 0;
        if (w.S == Shape.Chunk)
        {
            if (grown >= 0.5f) Chunk(x - w.ChunkW / 2, y - w.ChunkH, w, heat);
            return;
        }
        int longest = Math.Max(Math.Abs(w.Dx), Math.Abs(w.Dy));
        int steps = w.S == Shape.Stub ? w.Len : Math.Max(1, Maths.RoundInt(w.Len / (float)longest));
        Line(x, y, x + steps * w.Dx, y + steps * w.Dy);
        int shown = Math.Max(1, Maths.RoundInt(grown * line.Count));
        if (w.S == Shape.Stub) Stub(shown, whole: grown >= SHARD_OUT, w.Hot, heat);
        else PaintBlade(shown, whole: grown >= SHARD_OUT, w, heat);
    }

    /// <summary>Paints a block with a light upper edge, a dark side away from the light, and perhaps cut corners.</summary>
    void Chunk(int left, int top, in Wound w, int heat)
    {
        int dark = LightX > 0 ? w.ChunkW - 1 : 0;
        for (int row = 0; row < w.ChunkH; row++)
            for (int column = 0; column < w.ChunkW; column++)
            {
                int corner = row > 0 ? 0 : column == 0 ? 1 : column == w.ChunkW - 1 ? 2 : 0;
                if ((w.Cut & corner) == 0) Scar(left + column, top + row, METAL[column == dark ? 1 : row == 0 ? 3 : 2]);
            }
        if (w.Hot) Ember(left + w.Spark, top, EMBER[1 + heat]);
    }

    /// <summary>Paints a piece of pipe along the line, three pixels thick. Its open end glows or is dark.</summary>
    void Stub(int shown, bool whole, bool hot, int heat)
    {
        for (int i = 0; i < shown; i++)
            for (int off = -1; off <= 1; off++) Scar(line[i].X + off * LightX, line[i].Y, METAL[2 - off]);
        if (!whole) return;
        var (x, y) = line[shown - 1];
        Scar(x - LightX, y - 1, METAL[2]);
        Scar(x + LightX, y - 1, METAL[1]);
        if (hot) Ember(x, y - 1, EMBER[heat]);
        else Scar(x, y - 1, HOLE);
    }

    /// <summary>Paints a needle, a plate with a shaded edge, or a fin, whose end is bent, along the line.</summary>
    void PaintBlade(int shown, bool whole, in Wound w, int heat)
    {
        // The shaded edge lies below a flat blade, and beside a steep one on the side away from the light.
        bool flat = Math.Abs(w.Dy) < Math.Abs(w.Dx);
        var (edgeX, edgeY) = flat ? (0, 1) : (LightX, 0);
        for (int i = 0; i < shown; i++)
        {
            if (w.S != Shape.Needle) Scar(line[i].X + edgeX, line[i].Y + edgeY, METAL[1]);
            Scar(line[i].X, line[i].Y, METAL[i == shown - 1 ? 3 : 2]);
        }
        var tip = line[shown - 1];
        if (whole && w.S == Shape.Fin) FinTip(tip, flat, w.Side);
        if (!w.Hot) return;
        Ember(tip.X, tip.Y, EMBER[1 + heat]);
        if (shown > 1) Ember(line[shown - 2].X, line[shown - 2].Y, EMBER[heat]);
    }

    /// <summary>Paints the bent end of a fin: two pixels up from a flat one, or to a side from a steep one.</summary>
    void FinTip((int X, int Y) tip, bool flat, int side)
    {
        for (int k = 1; k <= 2; k++)
        {
            var (x, y) = flat ? (tip.X, tip.Y - k) : (tip.X + k * side, tip.Y);
            Scar(x, y, METAL[4 - k]);
            if (flat) Scar(x + LightX, y, METAL[1]);
            else Scar(x, y + 1, METAL[1]);
        }
    }

    /// <summary>Fills <see cref="line"/> with the pixels from one place to another.</summary>
    void Line(int x0, int y0, int x1, int y1)
    {
        line.Clear();
        int dx = Math.Abs(x1 - x0), dy = -Math.Abs(y1 - y0), error = dx + dy, sx = Math.Sign(x1 - x0), sy = Math.Sign(y1 - y0);
        for (line.Add((x0, y0)); x0 != x1 || y0 != y1; line.Add((x0, y0)))
        {
            int twice = 2 * error;
            if (twice >= dy) (error, x0) = (error + dy, x0 + sx);
            if (twice <= dx) (error, y0) = (error + dx, y0 + sy);
        }
    }
}
