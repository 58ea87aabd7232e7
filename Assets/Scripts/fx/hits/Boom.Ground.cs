namespace Tarnwel;

// Traces of the burst on the ground: a pool, and dust that runs off.
public sealed partial class Boom
{
    /// <summary>Sorting order of the pool: in front of the scenery, and just behind dens, laboratories and the like.</summary>
    const int POOL_ORDER = Entity.BAND_PROP - 1;

    /// <summary>Seconds in which the pool spreads.</summary>
    const float SPREAD_TIME = 0.35f;

    /// <summary>Seconds in which the embers in a machine's pool go out.</summary>
    const float EMBER_TIME = 1.5f;

    /// <summary>Number of the pool's higher spots that gleam or glow.</summary>
    const int GLINTS = 2;

    /// <summary>Seconds before the pool shows, and seconds for which it stays.</summary>
    float poolDelay, poolHold;

    /// <summary>World x of the pool's middle, and half its width.</summary>
    float poolX, poolHalf;

    /// <summary>Seconds for which dust runs off to both sides, and pixels that it covers on each.</summary>
    float waveTime, waveReach;

    /// <summary>Higher spots of the pool: pixels from its middle, and width.</summary>
    (float X, float Width)[] blobs;

    /// <summary>Prepares the pool. It shows when the first drops have fallen.</summary>
    void BeginPool()
    {
        poolDelay = MathF.Sqrt(2 * Math.Max(0, at.Y - floor) / GRAVITY) + 0.12f;
        poolHold = Vary(2.2f, 3.8f);
        poolX = at.X + 4 * lean * scale;
        poolHalf = Math.Max(3, Vary(5, 12) * scale * power);
        blobs = new (float, float)[SharedRandom.Range(3, 6)];
        foreach (ref var blob in blobs.AsSpan()) blob = (Vary(-poolHalf, poolHalf), Vary(1.5f, 4));
        LastUntil(poolDelay + poolHold);
    }

    void BeginWave()
    {
        LastUntil(waveTime = Vary(0.4f, 0.6f));
        waveReach = Vary(24, 44) * scale * power;
    }

    /// <summary>Draws a flat puddle, some higher spots on it, and glints on those.</summary>
    /// <param name="left">Opacity, which falls from 1 to 0 in the pool's last second.</param>
    void DrawPool(Painter painter, float left)
    {
        if (left <= 0) return;
        float since = t - poolDelay, toGo = 1 - Maths.Clamp01(since / SPREAD_TIME), spread = 1 - toGo * toGo * toGo;
        Color color = PoolColor(left), glint = GlintColor(since, left);
        float from = Maths.Round(poolX - spread * poolHalf), to = Maths.Round(poolX + spread * poolHalf);
        painter.Rect(new(from, floor - 0.5f), new(Math.Max(1, to - from), 1.5f), color, POOL_ORDER);

        for (int i = 0; i < blobs.Length; i++)
        {
            float width = Math.Max(1, Maths.Round(spread * blobs[i].Width)), x = poolX + spread * blobs[i].X;
            painter.Rect(new(Maths.Round(x - width / 2), floor + 0.75f), new(width, 0.75f), color, POOL_ORDER);
            if (i < GLINTS) painter.Rect(new(Maths.Round(x), floor + 0.75f), Vector2.One, glint, POOL_ORDER + 1, unlit: true);
        }
    }

    /// <summary>Soot under a machine, and a dark shade of the burst's colour under a creature.</summary>
    Color PoolColor(float left) =>
        Machine ? SCORCH.WithAlpha(0.75f * left) : new(0.45f * tint.R, 0.35f * tint.G, 0.5f * tint.B, 0.9f * left);

    /// <summary>Embers that cool in the pool of a machine, and a gleam that swells and fades in that of a creature.</summary>
    Color GlintColor(float since, float left)
    {
        if (Machine) return Color.Lerp(FIRE, SCORCH, since / EMBER_TIME).WithAlpha(0.8f * left);
        float gleam = 0.6f + 0.4f * Maths.Sin(5 * t + poolX);
        return tint.WithAlpha(gleam * 0.55f * left);
    }

    /// <summary>Draws two clouds of dust on each side.</summary>
    /// <param name="gone">Share of the wave's time that is over.</param>
    void DrawWave(Painter painter, float gone)
    {
        float left = 1 - gone;
        var color = Biomes.TintSoil(DUST).WithAlpha(0.5f * left);
        for (int side = -1; side <= 1; side += 2)
        {
            float head = at.X + side * waveReach * (1 - left * left), tail = head - 6 * side;
            Billow(head, 2, 2 + 5 * gone);
            Billow(tail, 1.5f, 1.5f + 3.5f * gone);
        }

        void Billow(float x, float up, float radius) =>
            painter.Circle(SnowCore.OnTop(new(x, Water.Floor(x))) + new Vector2(0, up), radius, color, order: LOW);
    }
}
