using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// The sand of the upper bulb, the stream through the neck, and the grains that fall from it. They build up the "piece", the
// picture of a backpack in the lower bulb, pixel by pixel.
public sealed partial class OraclePour
{
    /// <summary>Pixels per second squared by which grains fall.</summary>
    const float G = 420;

    /// <summary>Grains per second.</summary>
    const float GRAINS = 26;

    /// <summary>Depth and half the width of the dip in the sand over the neck, in pixels.</summary>
    const float DIP = 4, DIP_HALF = 9;

    /// <summary>Half the width of the bulb, in pixels.</summary>
    const float BULB = 15;

    /// <summary>Share of the pour in which the dip opens.</summary>
    const float DIP_OPENS = 0.04f;

    /// <summary>Flickers of the stream per second.</summary>
    const float FLICKER = 24;

    /// <summary>Seconds of a grain's trail.</summary>
    const float TRAIL = 0.03f;

    /// <summary>A grain falls to one of this many pixels of the piece that are to appear next.</summary>
    const int AIM = 6;

    /// <summary>Rows below the neck at which a grain starts.</summary>
    const int SPOUT = 3;

    /// <summary>Steps in the search for the sand's level.</summary>
    const int HALVINGS = 16;

    /// <summary>A grain that falls from the neck.</summary>
    /// <param name="Vx">Its speed to the side, in pixels per second.</param>
    /// <param name="Life">Seconds that it falls.</param>
    /// <param name="C">Its colour.</param>
    /// <param name="T">Seconds that it has fallen.</param>
    record struct Grain(float Vx, float Life, Color32 C, float T = 0);

    readonly List<Grain> flight = [];

    /// <summary>The pixels of the full upper bulb, from the top down.</summary>
    (int X, int Row)[] top;

    /// <summary>For each column how far the surface lies below its level.</summary>
    float[] dip;

    /// <summary>Grains that are due; the fraction waits for the next frame.</summary>
    float spawn;

    /// <param name="p">Share of the sand that has run through.</param>
    void DrawSand(float p, float dt)
    {
        sandSprite.Texture.Pixels.Clear();
        if (p < 1)
        {
            DrawTop(p);
            for (spawn += dt * GRAINS; spawn >= 1; spawn--) Drop(Poured(p));

            // The stream through the neck, on the glass's axis (ax), flickers.
            for (int row = neck - 1; row <= neck + SPOUT; row++)
                Put(ax, row, SandTones[2 + (row + (int)(WorldTime.Now * FLICKER)) % 2], alpha: 1);
        }
        DrawGrains(dt);
        sandSprite.Texture.Apply();
    }

    /// <summary>Draws the sand in the upper bulb, which is lighter higher up and on the left.</summary>
    void DrawTop(float p)
    {
        if (top.Length == 0) return;
        dip ??= new float[w];
        for (int x = 0; x < w; x++)
        {
            float aside = Math.Min(1, Math.Abs(x - ax) / DIP_HALF);
            dip[x] = (Maths.Cos(aside * Maths.PI) + 1) / 2 * Math.Min(1, p / DIP_OPENS) * DIP;
        }
        float level = Level((1 - p) * top.Length), lowest = top[^1].Row, depth = Math.Max(1, lowest - level);
        foreach (var (x, row) in top)
        {
            float below = row - level - dip[x], aside = (x - ax) / BULB;
            // 0 to 3. The dithering makes one of the three darker tones of it; the lightest is for the surface.
            float light = Maths.Clamp01((lowest - row) / depth * 0.42f + 0.36f - 0.32f * aside) * 2.999f;
            float dither = (x + row) % 2 == 0 ? 0.67f : 0.33f;
            bool surface = below < 1;
            int tone = surface ? aside < 0.3f ? 3 : 2 : Math.Min(2, (int)(light + dither));
            if (below > -1) Put(x, row, SandTones[tone], Math.Min(1, below + 1));
        }
    }

    /// <summary>Returns the row of the surface when this many pixels of sand lie below it.</summary>
    float Level(float area)
    {
        float high = 0, low = h;
        for (int i = 0; i < HALVINGS; i++)
        {
            float middle = (high + low) / 2, cover = 0;
            foreach (var (x, row) in top) cover += Maths.Clamp01(row + 1 - dip[x] - middle);
            if (cover > area) high = middle;
            else low = middle;
        }
        return (high + low) / 2;
    }

    /// <summary>Lets a grain fall to one of the pixels of the piece that come next.</summary>
    /// <param name="poured">Pixels of the piece that have been poured.</param>
    void Drop(float poured)
    {
        if (piece.Length == 0) return;
        var (y, x) = Math.DivRem(piece[Math.Min(piece.Length - 1, rnd.Next(AIM) + (int)poured)].At, w);
        float life = MathF.Sqrt(2 * Math.Max(1, h - 1 - y - neck - SPOUT) / G);
        flight.Add(new((x - ax) / life, life, SandTones[2 + rnd.Next(2)]));
    }

    void DrawGrains(float dt)
    {
        for (int i = flight.Count - 1; i >= 0; i--)
        {
            var grain = flight[i] = flight[i] with { T = flight[i].T + dt };
            if (grain.T >= grain.Life)
            {
                flight.RemoveAt(i);
                continue;
            }
            Put(grain, Math.Max(0, grain.T - TRAIL), 0.55f);
            Put(grain, grain.T, alpha: 1);
        }
    }

    void Put(Grain grain, float age, float alpha) =>
        Put((int)(ax + 0.5f + grain.Vx * age), (int)(neck + SPOUT + G / 2 * age * age), grain.C, alpha);

    void Put(int x, int row, Color color, float alpha)
    {
        if (x < 0 || x >= w || row < 0 || row >= h) return;
        ref var pixel = ref sandSprite.Texture.Pixels[At(x, row)];
        Color old = pixel;
        pixel = pixel.A == 0 ? color.WithAlpha(alpha) : Color.Lerp(old, color, alpha).WithAlpha(Math.Max(old.A, alpha));
    }
}
