namespace Tarnwel;

// Wind drives streaks over the surface, in calm weather too now and then; and the surface glints. Some names call
// the streaks a stream.
public partial class GroundCover
{
    /// <summary>Maximum number of streaks at once.</summary>
    protected const int STREAM_CAP = 900;

    /// <summary>Minimum speed of a new streak in full wind, in pixels per second.</summary>
    const float STREAM_V_MIN = 30;

    /// <summary>Seconds that a streak lasts at least, and in which it fades in.</summary>
    const float STREAM_LIFE_MIN = 0.8f, FADE_IN = 0.12f;

    /// <summary>Seconds of a gust in calm weather.</summary>
    const float PUFF_LAST = 2.6f;

    /// <summary>Minimum product of wind, density and boost at which new streaks come.</summary>
    const float LEAST_DRIFT = 0.05f;

    /// <summary>Pixels above the surface at which a streak slides.</summary>
    const float SKIM = 0.2f;

    /// <summary>Columns upwind at which the height is compared, to find slopes that face the wind.</summary>
    const int UPWIND = 8;

    /// <param name="Density">How dense the streaks are: 3 for the number in Births, 6 or more for double.</param>
    /// <param name="From">Strength of the wind, 0 to 1, up to which there are none but those of gusts.</param>
    /// <param name="PuffEvery">Average seconds between two gusts in calm weather; 0 for no gusts.</param>
    /// <param name="Births">New streaks per second in a view, in full wind and at a Density of 3.</param>
    /// <param name="TopSpeed">Greatest speed of a new streak in full wind, in pixels per second.</param>
    /// <param name="LongestLife">Greatest number of seconds that a streak lasts.</param>
    /// <param name="Faintest">Least opacity that a streak reaches; Boldest is the greatest.</param>
    /// <param name="Boost">Factor on their number and speed in a blizzard.</param>
    /// <param name="Height">Pixels above the surface within which they begin.</param>
    protected readonly record struct StreakSettings(float Density, float From, float PuffEvery, float Births, float TopSpeed,
        float LongestLife, float Faintest, float Boldest, float Boost = 1, float Height = 1.2f);

    protected struct Streak
    {
        /// <summary>Place and velocity.</summary>
        public Vector2 P, V;

        /// <summary>Seconds that the streak has lived, and that it lives in all.</summary>
        public float Age, Life;

        /// <summary>Greatest opacity.</summary>
        public float A;

        /// <summary>Angle that shifts its waves, so that two streaks don't look alike.</summary>
        public float Phase;

        /// <summary>True while it is in the air, because the surface fell away under it.</summary>
        public bool Hops;

        /// <summary>Height at which the streak is drawn: it wavers about P.Y.</summary>
        public readonly float DrawnY => P.Y + 0.5f * Maths.Sin(Phase + 0.2f * P.X);
        public readonly float Alpha => A * Math.Min(1, Age / FADE_IN) * Maths.Pow(Math.Max(0, 1 - Age / Life), 1.2f);
    }

    /// <param name="Life">Seconds for which it is still seen.</param>
    protected record struct Glint(Vector2 At, float Life);

    readonly Streak[] streaks = new Streak[STREAM_CAP];
    int streakCount;
    protected Glint[] glints;

    /// <summary>Seconds since the gust began; negative while there is none.</summary>
    float puffT = -1;

    /// <summary>Seconds until the next gust in calm weather.</summary>
    protected float puffWait = 4;

    /// <summary>Direction of the gust, −1 or 1.</summary>
    int puffDir = 1;

    protected ReadOnlySpan<Streak> Streaks => streaks.AsSpan(0, streakCount);

    /// <summary>Moves the streaks, and adds new ones.</summary>
    protected void UpdateStreaks(float dt, float wind, in StreakSettings how)
    {
        float from = Math.Clamp(how.From, 0, 0.95f), force = Math.Max(0, Math.Abs(wind) - from) / (1 - from);
        float puff = Puff(dt, wind, how.PuffEvery);
        int side = puff > force ? puffDir : Maths.Side(wind);
        force = Math.Max(force, puff);
        // Pixels per second at which the wind carries streaks in the end.
        float windSpeed = (6 + 30 * force) * side;
        int kept = 0;
        foreach (ref var streak in streaks.AsSpan(0, streakCount))
            if ((streak.Age += dt) < streak.Life) streaks[kept++] = Move(streak, dt, windSpeed);
        streakCount = kept;
        if (Lying && how.Boost * force * how.Density >= LEAST_DRIFT) StreamBirths(dt, force, side, how);
    }

    /// <summary>Returns the strength of a gust in calm weather, 0 to 1.</summary>
    float Puff(float dt, float wind, float every)
    {
        if (every <= 0) puffT = -1;
        else if (puffT >= 0 && (puffT += dt) >= PUFF_LAST) (puffT, puffWait) = (-1, every * Vary(0.5f, 1.5f));
        else if (puffT < 0 && (puffWait -= dt) <= 0)
            (puffT, puffDir) = (0, Math.Abs(wind) > 0.01f ? Maths.Side(wind) : SharedRandom.Side);
        float swell = puffT < 0 ? 0 : Maths.Sin(Maths.PI * puffT / PUFF_LAST);
        return swell * swell;
    }

    /// <summary>Adds new streaks, most of them on slopes that face the wind.</summary>
    void StreamBirths(float dt, float force, int dir, in StreakSettings how)
    {
        int wanted = Fx.Count(SeenK * force * how.Births * Math.Clamp(how.Density / 3, 0, 2) * how.Boost * dt);
        for (int tries = 3 * wanted; tries > 0 && wanted > 0 && streakCount < STREAM_CAP; tries--)
        {
            int c = SeenCol();
            float rise = depths[c] - depths[Col(c - origin - UPWIND * dir)];
            if (depths[c] < 1 || !SharedRandom.Chance(0.3f + Maths.Clamp01(rise / 4))) continue;
            wanted--;
            streaks[streakCount++] = new()
            {
                P = new(c - origin + SharedRandom.Value, Surface(c) + Vary(SKIM, how.Height)),
                V = new((0.4f + 0.6f * force) * Vary(STREAM_V_MIN, how.TopSpeed) * dir * how.Boost, 0),
                Life = Vary(STREAM_LIFE_MIN, how.LongestLife), A = Vary(how.Faintest, how.Boldest), Phase = Vary(0, 2 * Maths.PI),
            };
        }
    }

    /// <summary>Moves a streak: it slides up a slope, hops where the surface falls away, and flutters down again.</summary>
    Streak Move(Streak s, float dt, float windSpeed)
    {
        float before = Top(s.P.X);
        s.V.X += (windSpeed - s.V.X) * Math.Min(1, 1.2f * dt);
        s.P.X += s.V.X * dt;
        float surface = Top(s.P.X);
        if (s.Hops)
        {
            s.V.Y += (4 * Maths.Sin(4 * s.Age + s.Phase) - 9) * dt;
            s.P.Y += s.V.Y * dt;
            if (s.P.Y <= surface) (s.P.Y, s.V.Y, s.Hops) = (surface + SKIM, 0, false);
        }
        else if (surface >= before - 0.05f) s.P.Y = Math.Max(s.P.Y, surface + SKIM);
        else (s.V.Y, s.Hops) = (2, true);
        return s;
    }

    /// <summary>Lets the surface glint at random places.</summary>
    /// <param name="rate">Glints per second in a view.</param>
    /// <param name="depth">Least height of the cover that glints.</param>
    protected void UpdateGlints(float dt, float rate, float depth, float shortest, float longest)
    {
        float due = Lying ? rate * SeenK * dt : 0;
        foreach (ref var glint in glints.AsSpan())
        {
            if (glint.Life > 0)
            {
                glint.Life -= dt;
                continue;
            }
            // Each glint that is due counts as one; what is left below that is the chance of another.
            if (due <= 0 || !SharedRandom.Chance(due--)) continue;
            int c = SeenCol();
            if (depths[c] >= depth) glint = new(new(c - origin, Maths.Round(Surface(c)) - 1), Vary(shortest, longest));
        }
    }
}
