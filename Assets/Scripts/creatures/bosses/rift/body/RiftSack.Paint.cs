using static Tarnwel.RiftArt;

namespace Tarnwel;

// Paints the flesh. Soft lumps add up to a landscape of heights, which is shaded by its slopes, as if lit from above and one
// side.
public sealed partial class RiftSack
{
    /// <summary>Height of the landscape from which there is flesh; a single lump is 1 high in its middle.</summary>
    const float FLESH_FROM = 0.36f;

    /// <summary>Factor on the slopes before they are shaded: the larger, the rounder the lumps look.</summary>
    const float RELIEF = 7;

    /// <summary>Pixels above the ground below which the belly darkens.</summary>
    const float LOW_CLEAR = 84;

    /// <summary>Pixels from each tone of the dark belly down to the next.</summary>
    const float LOW_STEP = 22;

    /// <summary>h: height of the lumps. hs: their height with the wrinkles of the skin on them.</summary>
    readonly float[] h, hs;

    /// <summary>
    /// The breath stretches the skin. sxA and syA: the column and the row of the skin at rest that each column and row shows now.
    /// </summary>
    readonly float[] sxA, syA;

    /// <summary>Height of one lump in each column. Its height at a pixel is this times its height in the pixel's row.</summary>
    readonly float[] across;

    /// <summary>body: where there is flesh now. er1 and er2: body without its outermost pixel, and without two.</summary>
    readonly bool[] body, er1, er2;

    /// <summary>Index of each pixel's tone in <see cref="FLESH"/>, before veins and wounds.</summary>
    readonly int[] tone;

    /// <summary>Paints both canvases.</summary>
    /// <param name="br">The phase of the breath, in radians.</param>
    /// <param name="t">Seconds on the boss's clock.</param>
    /// <param name="charging">Whether the boss gathers strength to spit.</param>
    /// <param name="k">How far it has done so, up to 1.</param>
    /// <param name="run">How far the charge has flowed up the veins, in units of 30 pixels.</param>
    public void Render(float br, float t, bool charging, float k, float run)
    {
        Flesh.Clear();
        Glow.Clear();
        Field(br);
        Erode(body, er1, outside: true, below: true);
        Erode(er1, er2, outside: true, below: true);

        // Veins and wounds only mark their pixels here, and ColourAt looks at the marks. Embers alone are painted at once.
        DrawVeins(br, t, charging, k, run);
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

    /// <summary>
    /// Returns the place in the box to which a stretch carries an art point. Only the sack's middle stays where it is.
    /// </summary>
    Vector2 Breathed(Vector2 p, float stretch) => ToArt(SACK_C) + (p - ToArt(SACK_C)) * stretch - new Vector2(X0, Y0);

    /// <summary>Works out the heights and where there is flesh, at a phase of the breath.</summary>
    void Field(float br)
    {
        Array.Clear(h);
        foreach (var (d, up, rx, ry) in BLOBS)
        {
            // The higher a lump lies, the later it swells.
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

    /// <summary>Adds a lump to the heights.</summary>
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

        static float Height(float radiiAway) => Maths.Exp(-FALL * radiiAway * radiiAway);
    }

    /// <summary>Reads one of the fixed arrays at a pixel as the breath has stretched it, between its four neighbours.</summary>
    float Sample(float[] field, int x, int y)
    {
        int column = (int)sxA[x], row = (int)syA[y], i = column + W * row;
        float right = sxA[x] - column, down = syA[y] - row;
        float upper = field[i] + (field[i + 1] - field[i]) * right;
        float lower = field[i + W] + (field[i + W + 1] - field[i + W]) * right;
        return upper + (lower - upper) * down;
    }

    /// <summary>Returns the index of a pixel's tone. The light gives it one, and each shadow takes some away.</summary>
    int ToneAt(int x, int y, int i)
    {
        // Tones from which on speckles are seen, and by which they are darker.
        const int SPECKLES_FROM = 3, SPECKLE = 2;
        float slopeX = RELIEF * (hs[x < W - 1 ? i + 1 : i] - hs[x > 0 ? i - 1 : i]);
        float slopeY = RELIEF * (hs[y < H - 1 ? i + W : i] - hs[y > 0 ? i - W : i]);
        float unit = 1 / Maths.Sqrt(slopeX * slopeX + slopeY * slopeY + 1);
        int shown = ToneOf(-slopeX * LightX * unit, -slopeY * unit, unit, FLESH.Length, bias: 0.15f);
        shown -= depth[i] + BellyShade(x, y);
        if (!er2[i]) shown--;
        if (shown >= SPECKLES_FROM && Speckled(x, y)) shown -= SPECKLE;
        return shown - SocketShade(x, y, i);
    }

    /// <summary>Returns by how many tones a pixel is darkened: by two, and near the ground by more and more.</summary>
    int BellyShade(int x, int y)
    {
        float up = BH - 1 - (Y0 + y) + Sample(sag, x, y);
        return up < LOW_CLEAR ? 3 + (int)((LOW_CLEAR - up) / LOW_STEP) : 2;
    }

    /// <summary>Whether a pixel is one of the few dark speckles, which stick to the skin.</summary>
    bool Speckled(int x, int y) => ((seed ^ 159 * Maths.RoundInt(Y0 + syA[y]) ^ 93 * Maths.RoundInt(X0 + sxA[x])) & 0xFE) <= 5;

    /// <summary>Returns by how many tones the eye's socket darkens a pixel.</summary>
    int SocketShade(int x, int y, int i)
    {
        // Distances from the eye's middle, in its radii: where the deep shadow ends, the light one, and above the eye a second
        // light one.
        const float DEEP_END = 1.12f, LIGHT_END = 1.26f, BROW_END = 1.36f;

        // The distance from which on no shadow reaches, however ragged, and how ragged they are.
        const float FAR = 1.6f, RAGGED = 0.09f;
        if (eyeq[i] > FAR) return 0;
        float away = Sample(eyeq, x, y) + RAGGED * Sample(eyen, x, y);
        if (away < DEEP_END) return 3;
        bool aboveEye = Y0 + y < SY(EYE_AT.Y);
        return (away < LIGHT_END ? 1 : 0) + (aboveEye && away < BROW_END ? 1 : 0);
    }

    /// <summary>Returns the colour of a pixel: of a wound, else of a vein, else of the flesh.</summary>
    Color32 ColourAt(int i)
    {
        if (scarOn[i]) return scar[i];

        // Veins are lost where the flesh is darkest.
        if (tone[i] <= 1) return Of(FLESH, tone[i]);
        if (core[i] > 0) return Of(VEIN, tone[i] + core[i] - 1);
        return Of(FLESH, tone[i] + (lit[i] ? 1 : shade[i] ? -1 : 0));
    }

    /// <summary>Paints a dark mist that drifts on the floor of the burrow.</summary>
    void Haze(float t)
    {
        // Columns of the art between which the mist lies, its height, and the pixels in which it thins out at each end.
        const int LEFT = 146, RIGHT = 192, HIGH = 9;
        const float ENDS = 8;

        // Thickness from which the mist is seen, and from which it is lighter. Grain raises them from pixel to pixel.
        const float SEEN = 0.3f, THICK = 0.65f;
        for (int up = 1; up <= HIGH; up++)
            for (int x = LEFT, row = BH - 1 - up; x < RIGHT; x++)
            {
                float thick = (1 - up / (float)HIGH) * Maths.Clamp01(Math.Min(x - LEFT, RIGHT - x) / ENDS);
                thick *= 0.45f + 0.6f * Noise(1.1f * t + x / 6f, row / 3f, seed: 57);
                float grain = Grain(x, row, seed: 58);
                if (thick <= SEEN + 0.4f * grain) continue;
                Glow.Put(Column(x - X0), row - Y0, DEEP[thick > THICK + 0.3f * grain ? 3 : 2]);
            }
    }
}
