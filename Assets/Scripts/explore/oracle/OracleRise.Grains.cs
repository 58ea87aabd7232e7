namespace Tarnwel;

// Prepares all grains of the rise when the oracle wakes. A shader moves them by the clock.
public sealed partial class OracleRise
{
    /// <summary>Maximum numbers of grains that spray up, slide down the mound and crumble off it, and of dust clouds.</summary>
    const int JETS = 900, SLIDES = 520, CRUMBS = 1500, CLOUDS = 150;

    /// <summary>Tries for each grain that sprays or crumbles, since not every place and moment has one.</summary>
    const int TRIES = 4;

    /// <summary>Seconds after the rise in which the jets thin out.</summary>
    const float JET_FADE = 1.5f;

    /// <summary>Pixels from the middle within which the jets always spray.</summary>
    const float JET_HALF = 156;

    /// <summary>Height in pixels below which a column throws no grains.</summary>
    const float LOWEST = 2;

    /// <summary>Seconds over which a column's sinking is measured.</summary>
    const float SINK_SPAN = 0.08f;

    /// <summary>Pixels by which a column must sink in that time for grains to crumble off it.</summary>
    const float LEAST_SINK = 0.08f;

    static readonly Color32[] SAND = [new(156, 120, 79), new(174, 137, 91), new(191, 154, 105), new(206, 172, 120)];
    static readonly Color DUST = new Color32(189, 153, 107);
    static readonly Vector2[] CORNERS = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
    static readonly int[] TRIANGLES = [0, 1, 2, 0, 2, 3];

    /// <summary>
    /// OracleGrains.glsl reads these as numbers. Fine and coarse grains fall alike there; only dust hangs in the air.
    /// </summary>
    enum Kind { Fine, Coarse, Dust }

    /// <param name="At">Second after the oracle's waking at which the grain appears.</param>
    /// <param name="Life">Seconds for which it is seen.</param>
    /// <param name="Size">Its side in pixels; for dust the radius of a cloud.</param>
    readonly record struct Grain(float At, float Life, float Size, Kind Kind, Vector2 From, Vector2 Speed, Color32 Color);

    /// <summary>All grains, until they are in the mesh.</summary>
    readonly List<Grain> burst = [];

    /// <summary>Return how far the body has risen, and the mound has crumbled, at a second after the waking.</summary>
    Func<float, float> lift, erode;
    Random chance;

    /// <param name="tremor">Seconds after the waking at which the body begins to rise.</param>
    /// <param name="rise">Seconds in which it rises.</param>
    /// <param name="crumbleAt">Seconds after the waking at which the mound begins to crumble.</param>
    /// <param name="crumble">Seconds in which it crumbles.</param>
    /// <param name="lifted">How far the body has risen at a time: 0 is buried, 1 standing, and slightly more an overshoot.</param>
    /// <param name="eroded">How far the mound has crumbled at a time, 0 to 1.</param>
    public void Schedule(float tremor, float rise, float crumbleAt, float crumble,
        Func<float, float> lifted, Func<float, float> eroded)
    {
        (lift, erode, chance) = (lifted, eroded, new(Maths.RoundInt(oracleX * 7) + 11));
        Make(JETS, JETS * TRIES, () => Jet(tremor, tremor + rise));
        Make(SLIDES, SLIDES, () => Slide(Vary(tremor, tremor + rise), chance.Next(cols)));
        Make(CRUMBS, CRUMBS * TRIES, () => Crumb(Vary(crumbleAt, crumbleAt + crumble), chance.Next(cols)));
        Make(CLOUDS, CLOUDS, () => Cloud(Vary(0.2f, crumbleAt + crumble), chance.Next(cols), crumbleAt));
        WriteMesh(grains.Mesh);
        burst.Clear();
    }

    /// <summary>Adds grains until there are enough of a kind, or all tries are used up.</summary>
    void Make(int most, int tries, Func<Grain?> attempt)
    {
        for (int enough = burst.Count + most; tries > 0 && burst.Count < enough; tries--)
            if (attempt() is { } grain) burst.Add(grain);
    }

    float Vary(float from, float to) => chance.Vary(from, to);
    bool Odds(float share) => chance.NextDouble() < share;
    Color32 Tone() => SAND[chance.Next(SAND.Length)];

    /// <summary>Returns the top of a column's sand.</summary>
    Vector2 Crest(int c, float t) => new(ColX(c), Surface(c, erode(t)) + (lift(t) - 1) * (Height + 2));

    /// <summary>
    /// Makes a grain that sprays from the ground: within JET_HALF of the middle, and farther out where the mound has come up.
    /// </summary>
    /// <param name="riseFrom">Second after the waking at which the body begins to rise.</param>
    /// <param name="riseTo">Second at which it stands.</param>
    Grain? Jet(float riseFrom, float riseTo)
    {
        // SCAN: one column in four is looked at. BEYOND: pixels beside the mound up to which grains spray.
        const int SCAN = 4, BEYOND = 20;
        float at = Vary(0.05f, riseTo + JET_FADE), lo = oracleX - JET_HALF, hi = oracleX + JET_HALF;
        if (at > riseTo && !Odds(1 - (at - riseTo) / JET_FADE)) return null;
        float eroded = erode(at), sunk = (1 - lift(at)) * (Height + 2);
        for (int c = 0; c < cols && at > riseFrom; c += SCAN)
            if (Surface(c, eroded) > sunk) (lo, hi) = (Math.Min(lo, ColX(c) - BEYOND), Math.Max(hi, ColX(c) + BEYOND));
        if (Odds(share: 0.33f))
            return new(at, Life: Vary(1.3f, 2.1f), Size: Odds(0.45f) ? 3 : 2, Kind.Coarse, From: new(Vary(lo, hi), 0.5f),
                Speed: new(Vary(-30, 30), Vary(45, 115)), Tone());
        return new(at, Life: Vary(1, 1.8f), Size: 1, Kind.Fine, From: new(Vary(lo, hi), 0.5f),
            Speed: new(Vary(-30, 30), Vary(60, 150)), Tone());
    }

    /// <summary>Makes a grain that slides down the mound from the top of a column.</summary>
    Grain? Slide(float at, int c)
    {
        var from = Crest(c, at);
        if (from.Y < LOWEST) return null;
        return new(at, Life: Vary(0.9f, 1.6f), Size: Odds(0.25f) ? 2 : 1, Odds(0.25f) ? Kind.Coarse : Kind.Fine, from,
            Speed: new(Vary(5, 40) * Maths.Side(from.X - oracleX), Vary(-5, 25)), Tone());
    }

    /// <summary>Makes a grain that crumbles off a column, if the column sinks just then.</summary>
    Grain? Crumb(float at, int c)
    {
        var from = Crest(c, at);
        if (from.Y < LOWEST || Surface(c, erode(at)) - Surface(c, erode(at + SINK_SPAN)) < LEAST_SINK) return null;
        bool large = Odds(share: 0.18f);
        float side = Maths.Side(from.X - oracleX + Vary(-30, 30));
        if (large)
            return new(at, Size: Odds(share: 0.4f) ? 3 : 2, Life: Vary(1.4f, 2.2f), Kind: Kind.Coarse, From: from,
                Speed: new(side * Vary(8, 45), Vary(15, 60)), Color: Tone());
        return new(at, Life: Vary(0.9f, 1.8f), Size: 1, Kind.Fine, from, Speed: new(side * Vary(10, 75), Vary(10, 90)), Tone());
    }

    /// <summary>Makes a cloud of dust: at the ground first, on the mound while that crumbles.</summary>
    Grain Cloud(float at, int c, float crumbleAt)
    {
        float high = at < crumbleAt ? Vary(0, 6) : Math.Max(LOWEST, Crest(c, at).Y * Vary(0.2f, 1));
        var color = DUST.WithAlpha(Vary(0.22f, 0.38f));
        return new(at, Life: Vary(1.8f, 3.2f), Size: Vary(12, 28), Kind.Dust, From: new(ColX(c), high),
            Speed: new(Vary(-14, 14), Vary(6, 20)), color);
    }

    void WriteMesh(Mesh mesh)
    {
        // Pixels of room for flying grains: beside the mound, below the ground, and from there to the top.
        const float BESIDE = 300, BELOW = 100, HIGH = 520;
        T[] Corners<T>(Func<Grain, T> value) => [.. burst.SelectMany(grain => Enumerable.Repeat(value(grain), CORNERS.Length))];
        mesh.Clear();
        mesh.SetPositions(Corners(_ => Vector3.Zero));
        mesh.SetUv(0, burst.SelectMany(_ => CORNERS).ToArray());
        mesh.SetUv(1, Corners(grain => new Vector4(grain.At, grain.Life, grain.Size, (int)grain.Kind)));
        mesh.SetUv(2, Corners(grain => new Vector4(grain.From, grain.Speed.X, grain.Speed.Y)));
        mesh.SetColors(Corners(grain => grain.Color));
        mesh.SetIndices(burst.SelectMany((_, i) => TRIANGLES.Select(corner => i * CORNERS.Length + corner)).ToArray());
        mesh.Bounds = new(oracleX - cols / 2 - BESIDE, -BELOW, cols + 2 * BESIDE, HIGH);
    }
}
