namespace Tarnwel;

/// <summary>
/// The platform flies to another place above the planet. It stays where it is in the world: its engines burn, and globe, stars
/// and air move past.
/// </summary>
[NotSaved("перелёт станции: поднятая партия находит её уже над выбранным биомом, его пишет запись ракеты")]
public sealed class StationFlight
{
    /// <summary>How many times more of the world the view shows during the flight, in each direction.</summary>
    public const float ZOOM = 2.25f;

    /// <summary>Seconds in which the view zooms out or back.</summary>
    const float ZOOM_T = 1.4f;

    /// <summary>Seconds until the engines slide out.</summary>
    const float OUT_AT = 0.4f;

    /// <summary>Seconds in which an engine warms up.</summary>
    const float PREHEAT = 1.3f;

    /// <summary>Seconds until the station moves.</summary>
    const float GO_AT = OUT_AT + ZOOM_T + PREHEAT;

    /// <summary>Seconds after the arrival until the engines slide in.</summary>
    const float STOW_AFTER = 0.8f;

    /// <summary>LEG: seconds of the flight to a neighbouring biome. PER: seconds more for each biome beyond that.</summary>
    const float LEG = 11, PER = 6;

    /// <summary>Shares of the way's time up to which the station speeds up, and from which it brakes.</summary>
    const float STERN_TO = 0.42f, BOW_FROM = 0.58f;

    /// <summary>An engine's power when it is warm and at full burn.</summary>
    const float WARM = 0.19f, FULL = 0.85f;

    /// <summary>Share of a burn in which an engine goes from warm to full power, or back.</summary>
    const float RAMP = 0.2f;

    /// <summary>Pixels that the stars move from one biome to the next.</summary>
    const float STAR_PX = 900;

    /// <summary>Radius in pixels of the air that passes under the station: 3.2 times the height of the drawn-back view.</summary>
    const float AIR_R = 3.2f * 360 * ZOOM;

    /// <summary>Steps in the table of the way.</summary>
    const int CURVE = 256;

    /// <summary>How far the view has drawn back to show the flight, 0 to 1.</summary>
    [Party] public static float ViewK;

    /// <summary>Index of the biome above which the flight starts.</summary>
    readonly float from;

    /// <summary>Number of biomes that the station flies on by; negative for the other way round.</summary>
    readonly float delta;

    /// <summary>Seconds for which the station moves.</summary>
    readonly float fly;

    /// <summary>The share of the way that is done at each of the <see cref="CURVE"/> steps of the flying time.</summary>
    readonly float[] path = new float[CURVE + 1];

    /// <summary>The mean of <see cref="Speed"/> over the flying time, as a share of the top speed.</summary>
    readonly float area;

    /// <summary>Seconds since the flight was asked for.</summary>
    float t;

    /// <summary>How far the view has zoomed out at an even pace, 0 to 1.</summary>
    float zoom;

    /// <summary>Value of t when the station arrived at its new place; −1 before.</summary>
    float landedT = -1;

    /// <summary>Whether the engines that push and those that brake have been heard to start.</summary>
    bool sternHeard, bowHeard;

    /// <summary>Whether the engines have slid in.</summary>
    bool hidden;

    /// <summary>Starts a flight between two places among the biomes, the shorter way round.</summary>
    public StationFlight(int from, int to)
    {
        int steps = Maths.Repeat(to - from, Count);
        // The globe turns on from where it is, which may be a whole turn away from the biome's index.
        float at = PlanetGlobe.At;
        (this.from, delta) = (Maths.Repeat(at, Count) == from ? at : from, steps > Count / 2 ? steps - Count : steps);
        fly = (Math.Abs(delta) - 1) * PER + LEG;
        for (int i = 0; i < CURVE; i++) path[i + 1] = path[i] + Speed((i + 0.5f) / CURVE) / CURVE;
        area = path[CURVE];
        for (int i = 1; i <= CURVE; i++) path[i] /= area;
        PlanetGlobe.Refresh();
        (PlanetGlobe.Flying, PlanetGlobe.FlyAt) = (true, this.from);
        Log.Info($"Платформа: перелёт станции на {Biomes.All[Maths.Repeat(to, Count)].Title} ({(int)delta})");
    }

    /// <summary>Whether the station has passed the middle of its way.</summary>
    public bool Peak => t > GO_AT + fly / 2;
    public bool Done => Arrived && zoom <= 0 && hidden;

    /// <summary>Pixels by which the air moves past from one biome to the next.</summary>
    public static float AirPx => 2 * Maths.PI / Count * AIR_R;

    static int Count => Math.Max(PlanetGlobe.Count, 1);
    bool Arrived => landedT >= 0;

    /// <summary>Returns the station's speed at a share of the flying time, as a share of its top speed.</summary>
    public static float Speed(float u) => Ease.Smooth(Math.Min(u / STERN_TO, (1 - u) / (1 - BOW_FROM)));

    /// <summary>Returns an engine's power at a share of its burn.</summary>
    public static float Burn(float u) => Maths.Lerp(WARM, FULL, Ease.Smooth(Math.Min(u, 1 - u) / RAMP));

    /// <summary>Returns the share of the way that is done at a share of the flying time.</summary>
    public float Path(float u)
    {
        float step = Maths.Clamp01(u) * CURVE;
        int i = Math.Min((int)step, CURVE - 1);
        return Maths.Lerp(path[i], path[i + 1], step - i);
    }

    /// <param name="owner">Holds the sound of the thrust.</param>
    public void Tick(float dt, OrbitalPlatform platform, object owner)
    {
        t += dt;
        bool stows = Arrived && t - landedT >= STOW_AFTER;
        zoom = Maths.Toward(zoom, stows ? 0 : 1, dt / ZOOM_T);
        ViewK = Ease.Smooth(zoom);
        (platform.Engines.Out, hidden) = (t >= OUT_AT && !stows, platform.Engines.Hidden);

        float done = Maths.Clamp01((t - GO_AT) / fly), stern = SternBurn(done), bow = BowBurn(done);
        // The engine that points away from the goal pushes; engine 0 points to the left.
        int pusher = delta > 0 ? 0 : 1, braker = 1 - pusher;
        (platform.Engines.Power[pusher], platform.Engines.Power[braker]) = (stern, bow);
        var middle = new Vector2(platform.Left + OrbitalPlatform.W / 2, platform.DeckY);
        Sound(stern, bow, middle, owner);
        TurnGlobe(done, dt);
        if (Arrived || done < 1) return;
        landedT = t;
        Sfx.At("station_fly_end", middle.X, middle.Y);
    }

    /// <summary>Puts the view back at once, and notes whether the station hangs above its party's own biome again.</summary>
    public void End()
    {
        (ViewK, PlanetGlobe.FlyAt) = (0, from + delta);
        PlanetGlobe.Flying = Maths.Repeat(from + delta, Count) != PlanetGlobe.Home;
    }

    /// <summary>Returns the power of the engine that pushes.</summary>
    float SternBurn(float done) =>
        t < GO_AT ? WARM * Ease.Smooth(1 - (GO_AT - t) / PREHEAT) : done < STERN_TO ? Burn(done / STERN_TO) : 0;

    /// <summary>Returns the power of the engine that brakes.</summary>
    float BowBurn(float done)
    {
        if (done < BOW_FROM) return WARM * Ease.Smooth(1 - (BOW_FROM - done) * fly / PREHEAT);
        return done < 1 ? Burn((done - BOW_FROM) / (1 - BOW_FROM)) : 0;
    }

    void Sound(float stern, float bow, Vector2 at, object owner)
    {
        if (stern > 0 && !sternHeard || bow > 0 && !bowHeard) Sfx.At("station_fly_start", at.X, at.Y);
        (sternHeard, bowHeard) = (sternHeard || stern > 0, bowHeard || bow > 0);
        if (Math.Max(stern, bow) / FULL is > 0.02f and var gain)
            Sfx.Hold(owner, "station_thrust", at.X, gain, pitch: 0.85f + 0.3f * gain, at.Y);
    }

    void TurnGlobe(float done, float dt)
    {
        PlanetGlobe.FlyAt = from + delta * Path(done);
        float biomes = delta * Speed(done) / (area * fly) * dt;
        PlanetGlobe.StarShift += biomes * STAR_PX;
        PlanetGlobe.AirShift += biomes * AirPx;
    }
}
