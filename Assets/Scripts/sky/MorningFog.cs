namespace Tarnwel;

/// <summary>
/// Draws a little mist along the ground at every dawn: three rows of soft clouds that are gone after seconds. The weather's own
/// fog is <see cref="Fog"/>, which may also come in the morning.
/// </summary>
sealed class MorningFog(World w)
{
    /// <summary>Seconds after dawn at which the fog is gone. Until then it thins evenly.</summary>
    const float LASTS = 14;

    /// <summary>Seconds in which the fog appears at dawn.</summary>
    const float COMES = 1.5f;

    /// <summary>Pixels between two columns.</summary>
    const float STEP = 46;

    /// <summary>Pixels per second at which the wind carries the fog.</summary>
    const float DRIFT = 4;

    /// <summary>Sorting orders: the lowest cloud hangs in front of all buildings and walkers, the others behind them.</summary>
    const int FRONT = 7199, BACK = 318;

    /// <summary>How solid the lowest cloud of a column is, the middle one and the highest.</summary>
    static readonly float[] THICK = [0.2f, 0.46f, 0.34f];

    HazeRow[] rows;

    /// <summary>The world's <see cref="World.CycleT"/> in the last frame.</summary>
    float clock;

    /// <summary>How thick the fog is, 0 to 1.</summary>
    public float fogK { get; private set; }

    /// <summary>Removes the fog at once. Called when the clock is set to another hour, perhaps in a pause.</summary>
    public void Clear() => fogK = 0;

    /// <summary>Updates the fog and draws it for all views.</summary>
    /// <param name="half">Half the width of the first view in pixels.</param>
    public void Draw(float dt, float half)
    {
        // Where the clock stands still at dawn while the game goes on, as on many test stands, the fog would never go.
        bool passes = w.CycleT != clock;
        clock = w.CycleT;
        float fog = w.IsNight || LayoutScreen.Holds || !passes ? 0 : Maths.Clamp01(1 - clock / LASTS);
        fogK = Maths.Toward(fogK, fog, dt / COMES);
        bool seen = fogK > 0.01f;
        if (seen) rows ??= [Row(0, FRONT), Row(1, BACK), Row(2, BACK)];
        for (int i = 0; i < rows?.Length; i++)
            if (seen) rows[i].Draw(w, half, DRIFT * WorldTime.Now, new(0.88f, 0.93f, 1, fogK * THICK[i]), w.WatchSpans());
            else rows[i].Hide();
    }

    /// <summary>Makes a row of clouds, one for each column. Each sways by itself and has a size of its own.</summary>
    /// <param name="i">Number of the cloud in its column, from the ground up.</param>
    HazeRow Row(int i, int order) => new(w.Object, order, STEP, mist: true, (x, t) =>
    {
        // Differs from column to column, and repeats after some 770 pixels.
        float place = Maths.Repeat(0.013f * x, 10);

        // In front of buildings lie single banks: an unbroken row looks like a strip of dull glass.
        float size = i > 0 ? 1 : Math.Max(0.1f, 0.45f + 0.6f * Maths.Sin(1.7f * place));
        return new(
            X: 13 * i + 18 * Maths.Sin(0.18f * t + 3 * place + 1.7f * i), Y: 3 + 6 * i + 2 * Maths.Sin(0.3f * t + place + 2 * i),
            RadiusX: size * (62 + 18 * Maths.Sin(5 * place + i)), RadiusY: size * (12 + 4 * i + 3 * Maths.Sin(3 * place + i)));
    });
}
