using static Tarnwel.RiftArt;

namespace Tarnwel;

// The flesh: a field of heights that breathes, shaded by its slopes.
public sealed partial class RiftSack
{
    /// <summary>Height of the field from which there is flesh.</summary>
    const float FLESH_FROM = 0.36f;

    /// <summary>How strongly the field's slopes are shaded, as a factor.</summary>
    const float RELIEF = 7;

    /// <summary>Pixels above the ground below which the belly darkens, and pixels for each further tone.</summary>
    const float LOW_CLEAR = 84, LOW_STEP = 22;

    /// <summary>The heights of the lumps alone, and with the skin on them.</summary>
    readonly float[] h, hs;

    /// <summary>Where each column and each row finds its skin, which the breath has stretched.</summary>
    readonly float[] sxA, syA;

    /// <summary>One lump's height along a row; down a column it falls off alike, so the two need only be multiplied.</summary>
    readonly float[] across;

    /// <summary>Where there is flesh now, and that less one and two pixels of rim.</summary>
    readonly bool[] body, er1, er2;

    /// <summary>Index of each pixel's tone in the palette of flesh.</summary>
    readonly int[] tone;

    /// <param name="br">The phase of the breath, in radians.</param>
    /// <param name="k">The charge of the spit, up to 1.</param>
    /// <param name="run">Distance that the charge has flowed up the veins.</param>
    public void Render(float br, float t, bool charging, float k, float run)
    {
        Field(br);
        Erode(body, er1, outside: true, below: true);
        Erode(er1, er2, outside: true, below: true);
        DrawVeins(br, t, charging, k, run);
        Flesh.Clear();
        Glow.Clear();
        Wounds(br, t);
        for (int y = 0, i = 0; y < H; y++)
            for (int x = 0; x < W; x++, i++)
            {
                if (!body[i]) continue;
                tone[i] = ToneAt(x, y, i);
                Flesh.Put(Column(x), y, ColourAt(i));
                if (glow[i] > 0) Glow.Put(Column(x), y, BOLT[glow[i] - 1]);
            }
        Haze(t);
        Flesh.Apply();
        Glow.Apply();
    }

    /// <summary>Returns where in the box the breath has carried an art point.</summary>
    Vector2 Breathed(Vector2 p, float stretch) => ToArt(SACK_C) + (p - ToArt(SACK_C)) * stretch - new Vector2(X0, Y0);

    void Field(float br)
    {
        Array.Clear(h);
        foreach (var (d, up, rx, ry) in BLOBS)
        {
            float swell = BREATH * Maths.Sin(br - 0.007f * up);
            Heap(Breathed(ToArt(new(d, up)), 1 + swell / 2), new Vector2(rx, ry) * (1 + swell));
        }
        float shrink = 1 / Stretch(br);
        for (int x = 0; x < W; x++) sxA[x] = Math.Clamp(Breathed(new(X0 + x, 0), shrink).X, 0, W - 1.001f);
        for (int y = 0; y < H; y++) syA[y] = Math.Clamp(Breathed(new(0, Y0 + y), shrink).Y, 0, H - 1.001f);
        for (int y = 0, i = 0; y < H; y++)
            for (int x = 0; x < W; x++, i++)
            {
                hs[i] = h[i] + Sample(skin, x, y);
                body[i] = h[i] > FLESH_FROM && maw[i] && !arch[i];
            }
    }

    /// <summary>Adds a lump, out to twice its radii.</summary>
    void Heap(Vector2 middle, Vector2 radii)
    {
        // How steeply a lump falls off, and the radii out to which it is added.
        const float FALL = 1.8f, REACH = 2;
        int left = Math.Max(0, (int)(middle.X - REACH * radii.X)), right = Math.Min(W - 1, (int)(middle.X + REACH * radii.X));
        int top = Math.Max(0, (int)(middle.Y - REACH * radii.Y)), low = Math.Min(H - 1, (int)(middle.Y + REACH * radii.Y));
        float least = Maths.Exp(-FALL * REACH * REACH);
        for (int x = left; x <= right; x++) across[x] = Height((x + 0.5f - middle.X) / radii.X);
        for (int y = top; y <= low; y++)
        {
            float down = Height((y + 0.5f - middle.Y) / radii.Y);
            for (int x = left; x <= right; x++)
                if (across[x] * down > least) h[x + W * y] += across[x] * down;
        }

        static float Height(float u) => Maths.Exp(-FALL * u * u);
    }

    float Sample(float[] field, int x, int y)
    {
        int column = (int)sxA[x], row = (int)syA[y], i = column + W * row;
        float fx = sxA[x] - column, upper = field[i] + (field[i + 1] - field[i]) * fx;
        return upper + (field[i + W] + (field[i + W + 1] - field[i + W]) * fx - upper) * (syA[y] - row);
    }

    int ToneAt(int x, int y, int i)
    {
        float dx = RELIEF * (hs[x < W - 1 ? i + 1 : i] - hs[x > 0 ? i - 1 : i]);
        float dy = RELIEF * (hs[y < H - 1 ? i + W : i] - hs[y > 0 ? i - W : i]);
        float unit = 1 / Maths.Sqrt(dx * dx + dy * dy + 1), up = BH - 1 - (Y0 + y) + Sample(sag, x, y);
        int shown = ToneOf(-dx * LightX * unit, -dy * unit, unit, FLESH.Length, 0.15f) - depth[i] - (er2[i] ? 0 : 1);
        shown -= up < LOW_CLEAR ? 3 + (int)((LOW_CLEAR - up) / LOW_STEP) : 2;
        if (shown >= 3 && Speckled(x, y)) shown -= 2;
        return shown - SocketShade(x, y, i);
    }

    bool Speckled(int x, int y) => ((seed ^ 159 * Maths.RoundInt(Y0 + syA[y]) ^ 93 * Maths.RoundInt(X0 + sxA[x])) & 0xFE) <= 5;

    int SocketShade(int x, int y, int i)
    {
        const float FAR = 1.6f;
        if (eyeq[i] > FAR) return 0;
        float e = Sample(eyeq, x, y) + 0.09f * Sample(eyen, x, y);
        if (e < 1.12f) return 3;
        return (e < 1.26f ? 1 : 0) + (e < 1.36f && Y0 + y < SY(EYE_AT.Y) ? 1 : 0);
    }

    /// <summary>Returns the colour of a pixel. Veins are lost where the flesh is darkest.</summary>
    Color32 ColourAt(int i) =>
        scarOn[i] ? scar[i] :
        tone[i] <= 1 ? Of(FLESH, tone[i]) :
        core[i] > 0 ? Of(VEIN, tone[i] + core[i] - 1) :
        Of(FLESH, tone[i] + (lit[i] ? 1 : shade[i] ? -1 : 0));

    /// <summary>Paints a dark mist on the floor of the burrow.</summary>
    void Haze(float t)
    {
        // Columns of the art between which the mist lies, and its height in pixels.
        const int LEFT = 146, RIGHT = 192, HIGH = 9;
        for (int k = 1; k <= HIGH; k++)
            for (int x = LEFT, row = BH - 1 - k; x < RIGHT; x++)
            {
                float thick = (1 - k / (float)HIGH) * Maths.Clamp01(Math.Min(x - LEFT, RIGHT - x) / 8f);
                thick *= 0.45f + 0.6f * Noise(1.1f * t + x / 6f, row / 3f, 57);
                float grain = Grain(x, row, 58);
                if (thick > 0.3f + 0.4f * grain) Glow.Put(Column(x - X0), row - Y0, DEEP[thick > 0.65f + 0.3f * grain ? 3 : 2]);
            }
    }
}
