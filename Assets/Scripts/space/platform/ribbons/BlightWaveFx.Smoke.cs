namespace Tarnwel;

// The ribbons feed smoke into a grid, where a swirling flow carries it off and it thins out.
public sealed partial class BlightWaveFx
{
    /// <summary>Seconds in which smoke thins to a third.</summary>
    const float SMOKE_LIFE = 2.2f;

    /// <summary>Seconds for which the smoke flows before it is first seen, and the time step for that.</summary>
    const float WARM_FOR = 3, WARM_STEP = 0.5f;

    /// <summary>Pixels per second at which the smoke drifts steadily.</summary>
    const float DRIFT_X = 7, DRIFT_UP = 3;

    /// <summary>Density per second that a ribbon feeds for each pixel of its half thickness, if blightThickness is 1.</summary>
    const float FEED = 3.375f;

    /// <summary>Room for the next state of a grid while it is computed.</summary>
    readonly float[] tmp = new float[GRID_W * GRID_H];

    /// <summary>
    /// For each column the cosine and sine of the flow's three waves: large cells, slanted ones, and fine ripples.
    /// </summary>
    readonly Vector2[] large = new Vector2[GRID_W], slanted = new Vector2[GRID_W], fine = new Vector2[GRID_W];

    void StepSmoke(float time, float dt)
    {
        for (int i = flowFrom; i <= flowTo; i++)
        {
            float x = ColumnX(i) - rib.Shift;
            large[i] = Maths.Direction(x / 37 + 0.5f * time);
            slanted[i] = Maths.Direction(x / 19 - 0.8f * time);
            fine[i] = Maths.Direction(x / 13 + 1.1f * time);
        }
        for (int j = 0; j < GRID_H; j++) FlowRow(j, time, dt);
        int flowing = flowTo - flowFrom + 1;
        for (int j = 0; j < GRID_H; j++) Array.Copy(tmp, j * GRID_W + flowFrom, smoke, j * GRID_W + flowFrom, flowing);
        for (int k = 0; k < PollenRibbons.COUNT; k++)
            if (rib.Live(k)) Feed(k, time, dt);
    }

    /// <summary>
    /// Each cell takes what lay upstream. The flow is the curl of
    /// 120 sin((x + y) / 13 + 1.1 t) + 180 sin(x / 19 + y / 29 − 0.8 t) + 270 sin(y / 23 − 0.3 t) sin(x / 37 + 0.5 t).
    /// </summary>
    void FlowRow(int j, float time, float dt)
    {
        float y = gridBottom + CELL * (j + 0.5f), kept = Maths.Exp(-dt / SMOKE_LIFE), wind = DRIFT_X - rib.DriftV;
        Vector2 largeY = Maths.Direction(y / 23 - 0.3f * time);
        Vector2 slantedY = Maths.Direction(y / 29), fineY = Maths.Direction(y / 13);
        for (int i = flowFrom; i <= flowTo; i++)
        {
            float ripple = 120f / 13 * CosOfSum(fine[i], fineY), slant = 180 * CosOfSum(slanted[i], slantedY);
            float u = wind + ripple + slant / 29 + 270f / 23 * largeY.X * large[i].Y;
            float v = DRIFT_UP - ripple - slant / 19 - 270f / 37 * largeY.Y * large[i].X;
            float density = kept * Sample(smoke, i - u * dt / CELL, j - v * dt / CELL);

            // Vanishingly small numbers are very slow to compute with.
            tmp[j * GRID_W + i] = density < 1e-9f ? 0 : density;
        }
    }

    /// <summary>
    /// Adds the smoke of ribbon k to the grid: the most where the ribbon is thickest. How thick the settings make all ribbons
    /// doesn't count.
    /// </summary>
    void Feed(int k, float time, float dt)
    {
        // While the smoke warms up, its time lies before the ribbons' clock.
        float waveT = rib.WaveT + time - t, rate = FEED * dt / Math.Max(Cfg.blightThickness, 0.05f);
        for (int i = flowFrom; i <= flowTo; i++)
        {
            float x = ColumnX(i);
            float puff = Maths.Clamp01(Noise(SkyX(x) / 45 - 0.35f * time, 0.2f * time + 3.1f * k, seed: 3) * 1.8f - 0.75f);
            if (puff > 0 && RowOf(x, rib.CenterAt(k, x, waveT)) is >= 0 and < GRID_H and var j)
                smoke[j * GRID_W + i] += puff * rib.HalfAt(k, x, waveT) * rate;
        }
    }

    /// <summary>Turns a world x into a place in the drifting air.</summary>
    float SkyX(float x) => x + PlanetGlobe.AirShift - rib.Shift;

    /// <summary>Returns the cosine of the sum of two angles, of which the cosine (X) and the sine (Y) are known.</summary>
    static float CosOfSum(Vector2 a, Vector2 b) => a.X * b.X - a.Y * b.Y;

    static float Sample(float[] grid, float column, float row)
    {
        (column, row) = (Math.Clamp(column, 0, GRID_W - 1.001f), Math.Clamp(row, 0, GRID_H - 1.001f));
        int i = (int)column, j = (int)row, at = j * GRID_W + i;
        float low = Maths.LerpUnclamped(grid[at], grid[at + 1], column - i);
        float high = Maths.LerpUnclamped(grid[at + GRID_W], grid[at + GRID_W + 1], column - i);
        return Maths.LerpUnclamped(low, high, row - j);
    }

    static float Noise(float x, float y, int seed)
    {
        int a = Maths.FloorInt(x), b = Maths.FloorInt(y);
        float across = Ease.Smooth(x - a);
        float low = Maths.LerpUnclamped(Hash(a, b, seed), Hash(a + 1, b, seed), across);
        float high = Maths.LerpUnclamped(Hash(a, b + 1, seed), Hash(a + 1, b + 1, seed), across);
        return Maths.LerpUnclamped(low, high, Ease.Smooth(y - b));
    }

    static float Hash(int a, int b, int seed) => Maths.Hash01(127.1f * a + 311.7f * b + 74.7f * seed);
}
