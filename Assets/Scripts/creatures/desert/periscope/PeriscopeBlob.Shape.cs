namespace Tarnwel;

// The shape of the body. Every one is heaped a little differently, and its whiskers are drawn into a mask.
public sealed partial class PeriscopeBlob
{
    /// <summary>
    /// A lump at rest. At counts from the canvas's top centre, so y is below 0. The lump sways by Amp pixels. Along Turn, an
    /// angle in radians, it is now squeezed, now stretched, by up to the share Squash. On one side of that line it is longer by
    /// the share Pear, and on the other shorter. Freq: radians per second of the sway.
    /// </summary>
    readonly record struct Lump(Vector2 At, float R, float Amp, float Freq, float Phase, float Squash, float Turn, float Pear);

    /// <summary>
    /// A hair on a lump. Angle is where it grows on the lump, Curl its bend in radians per pixel, and Freq a factor on the usual
    /// pace of its sway.
    /// </summary>
    readonly record struct Whisker(int Lump, float Angle, float Length, float Freq, float Phase, float Curl);

    const int WHISKERS = 26;

    /// <summary>Pixels by which all lumps are let down.</summary>
    const float LOWERED = 6;

    /// <summary>Pixels from the middle beyond which a lump belongs to a flank.</summary>
    const float FLANK = 20;

    /// <summary>Pixels between two dots of a whisker.</summary>
    const float INK_STEP = 0.7f;

    /// <summary>Number of lumps in each row, from the top.</summary>
    static readonly int[] ROWS = [1, 2, 3, 4, 5, 6];

    /// <summary>Places of the two lumps on which the stalk sits.</summary>
    static readonly Vector2[] SEAT = [new(-9, -31), new(9, -31)];

    readonly List<Lump> lumps = [];
    readonly Whisker[] whiskers = new Whisker[WHISKERS];
    Random random; // The random numbers by which the body is built.
    Texture tex;

    /// <summary>The texels that are set, so that only they need be wiped.</summary>
    readonly int[] inked = new int[TW * TH];
    int inkedN;

    /// <summary>Returns a random number in this range, from those by which the body is built.</summary>
    float Any(float from, float to) => from + (to - from) * random.NextSingle();

    void Build(int seed)
    {
        random = new(seed);
        Heap();
        if (lumps.Count > LUMPS_MAX)
        {
            Log.Error($"PeriscopeBlob: комьев {lumps.Count}, шейдер принимает {LUMPS_MAX}");
            lumps.RemoveRange(LUMPS_MAX, lumps.Count - LUMPS_MAX);
        }
        for (int i = 0; i < WHISKERS; i++) whiskers[i] = Sprout(random.Next(lumps.Count));

        tex = new(TW, TH, PixelKind.Byte);
        tex.Apply();
        sr = Object.Add<SpriteRenderer>();
        (sr.Sprite, sr.Order) = (Sprite.Whole(tex, new(0.5f, 1)), Entity.ORDER_UNDERGROUND - 1);
        UnderLook.Apply(sr);
        sr.Values.Set(COUNT, 0);
        sr.Values.Set(BLOB, 1);
        OwnedAssets.Hold(Object, sr.Sprite, tex);
    }

    void Heap()
    {
        foreach (var seat in SEAT) AddLump(seat + new Vector2(Any(-2, 2), Any(-2, 2)), Any(11, 13), Any(1.5f, 3));
        for (int row = 0; row < ROWS.Length; row++)
        {
            float down = row / (ROWS.Length - 1f), half = 8 + 64 * down;
            for (int i = 0; i < ROWS[row]; i++)
            {
                float x = ROWS[row] == 1 ? 0 : Maths.Lerp(-half, half, i / (ROWS[row] - 1f));
                AddLump(new(x + Any(-5, 5), Any(-5, 5) - 20 - 96 * down), 9 * down + Any(9, 14), Any(1.5f, 3.5f));
            }
        }
    }

    void AddLump(Vector2 place, float radius, float amp) =>
        lumps.Add(new(place - new Vector2(0, LOWERED), radius, amp,
            Freq: Any(0.8f, 1.3f), Phase: Any(0, TAU), Squash: Any(0.03f, 0.08f), Turn: Any(0, TAU), Pear: Any(0.04f, 0.1f)));

    /// <summary>Makes a whisker. On a flank it points outwards, in the middle upwards.</summary>
    Whisker Sprout(int lump)
    {
        float x = lumps[lump].At.X;
        float angle;
        if (x < -FLANK) angle = Any(0.45f, 1.25f) * Maths.PI;
        else if (x > FLANK) angle = Any(-0.25f, 0.55f) * Maths.PI;
        else angle = Any(-0.4f, Maths.PI + 0.4f);
        return new(lump, angle, Length: Any(12, 30), Freq: Any(0.9f, 1.8f), Phase: Any(0, TAU), Curl: Any(-0.09f, 0.09f));
    }

    void DrawWhiskers()
    {
        var mask = tex.Bytes;
        while (inkedN > 0) mask[inked[--inkedN]] = 0;
        foreach (var w in whiskers) Draw(mask, w, at[w.Lump], rad[w.Lump]);
        tex.Apply();
    }

    /// <summary>Draws a whisker from the middle of its lump, which is at p and has the radius r.</summary>
    void Draw(Span<byte> mask, Whisker w, Vector2 p, float r)
    {
        float length = w.Length * (1 + 0.3f * Charge);
        if (r < 2 || length < 1) return;
        var step = Maths.Direction(w.Angle) * INK_STEP;
        for (float drawn = 0; drawn < r; drawn += INK_STEP) Ink(mask, p += step);
        for (float drawn = 0; drawn < length; drawn += INK_STEP)
        {
            float way = drawn / length, wave = 0.35f * (1 + Charge) * Maths.Sin(w.Phase + 1.6f * w.Freq * clock - 4 * way);
            Ink(mask, p += Maths.Direction(w.Angle + drawn * w.Curl + way * wave) * INK_STEP);
            if (way < 0.2f) Ink(mask, p + Vector2.UnitX);
        }
    }

    void Ink(Span<byte> mask, Vector2 p)
    {
        int column = Maths.FloorInt(p.X + TW / 2), row = Maths.FloorInt(p.Y + TH), i = column + TW * row;
        if (column is < 0 or >= TW || row is < 0 or >= TH || mask[i] != 0) return;
        mask[i] = byte.MaxValue;
        inked[inkedN++] = i;
    }
}
