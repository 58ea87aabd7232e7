namespace Tarnwel;

/// <summary>
/// Fire on a titan or on a player's wrecked walker, pixel by pixel: its owner pours heat into a grid that stands on the ground,
/// and the heat rises, flickers sideways and cools.
/// </summary>
public sealed partial class TitanFire : Component
{
    /// <summary>Greatest heat of a cell: that of the last colour.</summary>
    const int MAX_HEAT = COLOURS - 1;

    /// <summary>Value of ox before the first call of Follow.</summary>
    const int UNSET = int.MinValue;

    /// <summary>Steps of spreading per second, and the most in a frame.</summary>
    const int RATE = 80, MAX_STEPS = 4;

    /// <summary>Times per second that the flames are painted.</summary>
    const int PAINT_RATE = 30;

    /// <summary>Share of the owner's movement that flames in the air follow.</summary>
    const float CARRY = 0.55f;

    /// <summary>Whether the flames stay low: they cool faster on their way up.</summary>
    public bool Short;

    /// <summary>Columns and rows of the grid, and the heat of each cell, bottom row first.</summary>
    int w, h;
    byte[] heat;
    Texture tex;
    SpriteRenderer sr;

    /// <summary>World x of the grid's first column.</summary>
    int ox = UNSET;

    /// <summary>
    /// drift: pixels by which the flames still have to be left behind. acc, paintAcc: seconds since the last spreading and
    /// painting.
    /// </summary>
    float drift, acc, paintAcc;

    /// <summary>What was poured in since the last call of Tick.</summary>
    readonly List<(Vector2 At, int Half, float K)> pours = [];

    /// <summary>
    /// lo, hi: lowest and highest row that may hold heat. paintedLo, paintedHi: those that show flames. The highest is −1 if
    /// there are none.
    /// </summary>
    int lo = int.MaxValue, hi = -1, paintedLo = int.MaxValue, paintedHi = -1;
    uint seed = 2463534242;

    bool Any => hi >= 0;

    /// <summary>Whether something is still hot or still shown.</summary>
    public bool Burning => Any || paintedHi >= 0;

    public int Order { set => sr.Order = value; }

    public static TitanFire Make(SceneObject parent, int order, int width, int height)
    {
        var fire = new SceneObject("TitanFire", parent).Add<TitanFire>();
        (fire.w, fire.h, fire.heat) = (width, height, new byte[width * height]);
        fire.tex = new(width, height) { Name = "titan_fire" };
        var sprite = Sprite.Whole(fire.tex, default);
        fire.sr = fire.Object.AddSprite("flames", World.UnlitMaterial, order, sprite, shown: false);
        OwnedAssets.Hold(fire.Object, sprite, fire.tex);
        return fire;
    }

    /// <summary>Keeps the middle of the fire at this place. Heat that is poured before the first call is lost.</summary>
    public void Follow(float x)
    {
        int origin = Maths.RoundInt(x) - w / 2;
        if (ox != UNSET) drift += (origin - ox) * (1 - CARRY);
        ox = origin;
        int shift = Maths.RoundInt(drift), lost = Math.Min(Math.Abs(shift), w);
        drift -= shift;
        if (shift == 0) return;
        for (int y = lo; y <= hi; y++)
        {
            var row = heat.AsSpan(y * w, w);
            if (shift > 0) row[lost..].CopyTo(row);
            else row[..^lost].CopyTo(row[lost..]);
            (shift > 0 ? row[^lost..] : row[..lost]).Clear();
        }
    }

    /// <summary>Pours heat k, up to MAX_HEAT, into two rows at a point of the world, "half" columns to each side.</summary>
    public void Heat(Vector2 at, int half, float k)
    {
        Pour(at, half, k);
        if (Any) pours.Add((at, half, k));
    }

    void Pour(Vector2 at, int half, float k)
    {
        int row = Maths.RoundInt(at.Y);
        if (ox == UNSET || row < 0 || row >= h - 2) return;
        int middle = Maths.RoundInt(at.X) - ox, strength = Maths.RoundInt(k);
        for (int up = 0; up < 2; up++)
            for (int x = Math.Max(middle - half, 0); x <= Math.Min(middle + half, w - 1); x++)
            {
                int poured = strength - (int)(Next() & 3) - 2 * (Math.Abs(x - middle) + up);
                ref byte cell = ref heat[(row + up) * w + x];
                if (poured > cell) cell = (byte)Math.Min(poured, MAX_HEAT);
            }
        (lo, hi) = (Math.Min(lo, row), Math.Max(hi, row + 1));
    }

    public void Tick(float dt, bool visible)
    {
        sr.Enabled = visible && Burning;
        if (!Burning) return;
        acc += dt;
        int steps = Math.Min((int)(RATE * acc), MAX_STEPS);
        acc -= (float)steps / RATE;
        for (int i = 0; i < steps && Any; i++)
        {
            // A pour heats two rows, which have moved up after two steps. In a long frame it is repeated, or the flames get gaps.
            if (i > 0 && i % 2 == 0)
                foreach (var (at, half, k) in pours) Pour(at, half, k);
            Spread();
        }
        pours.Clear();
        paintAcc += dt;
        if (paintAcc < 1f / PAINT_RATE && Any) return;
        paintAcc = 0;
        Paint();
    }

    uint Next()
    {
        seed ^= seed << 13;
        seed ^= seed >> 17;
        return seed ^= seed << 5;
    }

    /// <summary>Returns −1, 0, 0 or 1, with equal chances.</summary>
    static int Wobble(uint bits) => (bits & 3) switch { 0 => -1, 3 => 1, _ => 0 };

    /// <summary>Moves the heat of every row up by one, the highest first, and cools it.</summary>
    void Spread()
    {
        int lowest = int.MaxValue, highest = -1, cooling = Short ? 2 : 1;
        for (int y = Math.Min(hi, h - 2); y >= lo; y--)
            for (int x = 0; x < w; x++)
            {
                uint chance = Next();
                int to = x + Wobble(chance), was = heat[y * w + x];
                if (to < 0 || to >= w) continue;
                int left = was == 0 ? 0 : Math.Max(was - cooling - Wobble(chance >> 4), 0);
                heat[(y + 1) * w + to] = (byte)left;
                if (left > 0) (lowest, highest) = (y + 1, Math.Max(highest, y + 1));
            }

        // Cells that nothing moved into keep their heat, and outside the living rows nothing would ever cool them.
        int top = Math.Min(highest, h - 2);
        for (int y = lo; y <= Math.Min(hi + 1, h - 1); y++)
            if (y < lowest || y > top) heat.AsSpan(y * w, w).Clear();
        (lo, hi) = lowest <= top ? (lowest, top) : (int.MaxValue, -1);
    }

    void Paint()
    {
        var pixels = tex.Pixels;
        for (int y = Math.Min(lo, paintedLo); y <= Math.Max(hi, paintedHi); y++)
            for (int i = y * w; i < (y + 1) * w; i++) pixels[i] = palette[heat[i]];
        tex.Apply();
        (paintedLo, paintedHi) = (lo, hi);
        Object.Position = new(ox, 0);
    }
}
