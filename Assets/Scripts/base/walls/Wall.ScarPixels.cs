namespace Tarnwel;

// Paints cracks and chips into a picture of a wall. The same seed always gives the same ones. Coloured and dark pixels are
// lamps, paint and outlines: they stay whole.
public partial class Wall
{
    /// <summary>Opacity, of 255, above which a pixel belongs to the wall.</summary>
    const byte HALF_CLEAR = 127;

    /// <summary>scars: the picture that is painted. before: the whole wall. cut: the pixels that a crack has darkened.</summary>
    [Lasting(Because.SCRATCH)] static Color32[] scars = [], before = [];
    [Lasting(Because.SCRATCH)] static bool[] cut = [];

    /// <summary>
    /// The scarred picture, in a buffer that is valid until the next call and may be longer; null if its pixels can't be read.
    /// </summary>
    /// <param name="stage">Number of cracks.</param>
    /// <param name="grow">Steps, of GROW_STEPS, that the last crack has grown.</param>
    static Color32[] ScarPixels(Sprite src, int stage, int seed, int grow)
    {
        if (!Tex.Pixels(src, ref scars, out int w, out int h)) return null;
        var px = scars;
        if (before.Length < px.Length) (before, cut) = (new Color32[px.Length], new bool[px.Length]);
        px.CopyTo(before, 0);
        Array.Clear(cut);
        int art = ArtHeight(src);
        for (int i = 0; i < stage; i++) DrawCrack(px, w, h, art, i, seed, i == stage - 1 ? grow : GROW_STEPS);

        // Three chips for each finished crack after the first.
        int chips = 3 * (grow < GROW_STEPS ? stage - 1 : stage) - 3;
        for (int j = 0; j < chips; j++) Chip(px, w, h, art, seed, j + 40);
        return px;
    }

    /// <summary>Draws crack i, which starts about halfway up the wall and runs down.</summary>
    /// <param name="art">Height of the wall in its picture.</param>
    static void DrawCrack(Color32[] px, int w, int h, int art, int i, int seed, int grow)
    {
        int y = Inside((Frac(seed, i, 2) * 0.3f + 0.32f) * art, art);
        int left = 0, right = w - 1;
        while (left < w && !Opaque(px, w, h, left, y)) left++;
        while (right >= 0 && !Opaque(px, w, h, right, y)) right--;
        if (right - left <= 4) return;
        // Steps of the golden ratio spread the cracks over the whole width.
        int x = left + 2 + (int)((i * 0.618f + Frac(seed, 0, 1)) % 1 * (right - left - 4));
        int length = Maths.RoundInt(((i + 1) * 0.12f + 0.25f) * art) + Hash(seed, i, 3) % 3;
        if (grow < GROW_STEPS) length = Math.Max((length * grow + GROW_STEPS - 1) / GROW_STEPS, 1);
        for (int step = 0; step < length; step++)
        {
            Crack(px, w, x, y);
            // One step in three also leads a pixel aside.
            int turn = Hash(seed, i, 10 + step) % 6, aside = x + (turn == 0 ? -1 : 1);
            if (turn < 2 && aside >= 1 && aside <= w - 2 && Opaque(px, w, h, aside, y)) Crack(px, w, x = aside, y);
            if (!Opaque(px, w, h, x, --y)) return;
        }
    }

    /// <summary>Draws one pixel of a crack: dark, with a lit edge to its right.</summary>
    static void Crack(Color32[] px, int w, int x, int y)
    {
        int i = y * w + x;
        if (Fragile(before[i])) return;
        px[i] = Shaded(before[i], 0.3f, 0.34f);
        cut[i] = true;
        if (x + 1 >= w || cut[i + 1] || px[i + 1].A <= HALF_CLEAR || Fragile(before[i + 1])) return;
        px[i + 1] = Shaded(before[i + 1], 1.3f, 1.25f);
    }

    static Color32 Shaded(Color32 c, float redGreen, float blue) =>
        new Color(c.R / 255f * redGreen, c.G / 255f * redGreen, c.B / 255f * blue, c.A / 255f);

    /// <summary>Takes a bite out of the left edge, the right edge or the top of the wall.</summary>
    /// <param name="number">Makes each bite of a wall another one. Cracks have the low numbers.</param>
    static void Chip(Color32[] px, int w, int h, int art, int seed, int number)
    {
        // The edge that is bitten; 0 is the left one.
        const int RIGHT = 1, TOP = 2;
        int big = Hash(seed, number, 3) & 1, edge = Hash(seed, number, 2) % 3, dir = edge == RIGHT ? -1 : 1;
        int width, x, y;
        if (edge == TOP)
        {
            width = big + 2;
            x = Hash(seed, number, 1) % Math.Max(w - 4 - width, 1) + 2;
            y = art - 1;
            while (y >= 1 && !Opaque(px, w, h, x, y)) y--;
        }
        else
        {
            width = big + 1;
            y = Inside((Frac(seed, number, 1) * 0.55f + 0.2f) * art, art);
            x = dir > 0 ? 0 : w - 1;
            while (x >= 0 && x < w && !Opaque(px, w, h, x, y)) x += dir;
        }
        if (x < 0 || x >= w || y < 3) return;
        // A bite that would hit a fragile pixel is left out.
        if (Bite(erase: false)) Bite(erase: true);

        bool Bite(bool erase)
        {
            for (int dy = 0; dy < big + 2; dy++)
                for (int dx = 0; dx < width; dx++)
                {
                    int cx = x + dx * dir, cy = y - dy;
                    if (cx < 0 || cx >= w || cy < 0 || cy >= h) continue;
                    if (erase) px[cy * w + cx] = default;
                    else if (Opaque(px, w, h, cx, cy) && Fragile(before[cy * w + cx])) return false;
                }
            return true;
        }
    }

    /// <summary>Whether a pixel is coloured or dark: part of a lamp, of paint or of an outline.</summary>
    static bool Fragile(Color32 p)
    {
        int most = Math.Max(p.R, Math.Max(p.G, p.B)), least = Math.Min(p.R, Math.Min(p.G, p.B));
        return (most - least) / 255f > 0.25f || most / 255f < 0.2f;
    }

    /// <summary>Keeps a row away from the very foot and top of the picture.</summary>
    static int Inside(float row, int art) => Math.Max(Math.Min((int)row, art - 2), 2);

    static bool Opaque(Color32[] px, int w, int h, int x, int y) =>
        x >= 0 && x < w && y >= 0 && y < h && px[y * w + x].A > HALF_CLEAR;

    /// <summary>
    /// Returns a number from 0 to 1 that looks random but depends only on the three values. "roll" tells apart what is decided
    /// for one scar, such as its place and its size.
    /// </summary>
    static float Frac(int seed, int scar, int roll) => Hash(seed, scar, roll) % 1000 / 1000f;

    static int Hash(int seed, int scar, int roll)
    {
        int h = seed * 73856093 ^ scar * 19349663 ^ roll * 83492791;
        h = (h ^ h >> 13) * 1274126177;
        return (h ^ h >> 16) & int.MaxValue;
    }
}
