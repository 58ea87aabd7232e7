namespace Tarnwel;

// Where snowflakes come from, and how they look.
public partial class SnowCore
{
    /// <summary>Maximum number of flakes in the air, glints on the ground, and flakes that a blast throws up.</summary>
    const int FLAKES = 3000, SPARKS = 40, BLOW_MAX = 200;

    /// <summary>Sorting orders of near and of distant flakes.</summary>
    const int ORDER_NEAR = 7511, ORDER_FAR = 2556;

    /// <summary>Radians per second of a flake's sway.</summary>
    const float SWAY_RATE = 1.3f;

    /// <summary>Glints per second in a view, and new streaks per second there in full wind.</summary>
    const float GLINT_RATE = 14, STREAMS = 700;

    /// <summary>Pixels per second of wind that draw a flake out by another pixel.</summary>
    const float STROKE_PACE = 55;

    /// <summary>Most pixels by which wind draws a flake out.</summary>
    const float LONGEST_STROKE = 6;

    static readonly Color32 FLAKE = Maths.ToLinear(new Color32(246, 250, 255)),
        FLAKE_FAR = Maths.ToLinear(new Color32(216, 228, 246)),
        STREAM = Maths.ToLinear(new Color32(238, 245, 255)), GLINT = Color.White;

    DotBatch near, far;

    /// <summary>Blows a crater into the snow.</summary>
    public static void Blow(Vector2 at, float radius, float power)
    {
        if (I.Lives() && I.Lying) I.DoBlow(at, radius, power * Math.Max(0, Cfg.blow), BLOW_MAX);
    }

    /// <summary>Returns how the wind blows snow along the ground. blizzard: strength of a blizzard, 0 to 1.</summary>
    static StreakSettings StreakSettingsFor(float blizzard) =>
        new(Cfg.drift, Cfg.driftFrom, Cfg.driftPuff, STREAMS, TopSpeed: 56, LongestLife: 1.6f, Faintest: 0.35f, Boldest: 0.6f,
            Boost: Maths.Lerp(1, Math.Max(1, Cfg.blizzardDrift), blizzard), Height: 1.2f + 3 * blizzard);

    protected override Flake NewThrownFlake() => NewFlake();

    protected override Flake NewFlake()
    {
        var flake = new Flake
        {
            Vy = settings.FallSpeed * Vary(0.67f, 1.33f), Sway = Vary(0.4f, 1.3f) * Math.Max(0, Cfg.sway), Phase = Vary(0, 10),
            Carry = Vary(0.75f, 1.25f),
        };
        if (SharedRandom.Chance(FarShare))
            return flake with { Far = true, Size = 1, A = Vary(0.45f, 0.7f), Vy = 0.7f * flake.Vy, Carry = 0.8f * flake.Carry };
        bool front = SharedRandom.Chance(PASS), big = SharedRandom.Chance(settings.BigShare);
        return flake with { Front = front, Size = big ? 2 : 1, A = Vary(0.8f, 1) };
    }

    /// <summary>Adds this frame's flakes.</summary>
    /// <param name="rate">Flakes per second that fall over VIEW_WIDTH pixels.</param>
    /// <param name="carry">Pixels per second that the wind carries them; above 0 to the right.</param>
    void Snowfall(float dt, float rate, float carry)
    {
        // If all places in the air were taken, no flake could come until others are gone, and a blizzard would blow in waves.
        rate *= Math.Min(1, flakes.Length / Math.Max(1, Aloft(rate, carry)));
        for (int v = 0; v < Views.Length && rate > 0; v++)
            if (!Views[v].PlayerAway) AddFlakes(v, FallShareIn(v) * dt * rate / VIEW_WIDTH, carry, dt);
        Refill(rate);
    }

    /// <summary>Returns the number of flakes that would be in the air in the long run at this rate.</summary>
    float Aloft(float rate, float carry)
    {
        float sum = 0, blown = Math.Abs(carry);
        for (int v = 0; v < Views.Length; v++)
        {
            var view = Views[v];
            if (view.PlayerAway || view.Top <= 0) continue;

            // Seconds in which a flake sinks through the view, and in which the wind carries it across. The first part of the
            // sum comes from above, the second through the side.
            float fall = view.Air.H / settings.FallSpeed, pass = (2 * view.HalfW + SEEN_PAD) / Math.Max(blown, 1);
            float there = 2 * (view.HalfW + SPAWN_PAD) * Math.Min(fall, pass) + blown * fall * Math.Min(fall / 2, pass);
            sum += FallShareIn(v) * there;
        }
        return sum * rate / VIEW_WIDTH;
    }

    /// <summary>Draws the flakes; those that the wind drives fast as strokes along their way.</summary>
    /// <param name="carry">Pixels per second that the wind carries them; above 0 to the right.</param>
    void ShowFlakes(float carry)
    {
        float stroke = Math.Min(MathF.Floor(Math.Abs(carry) / STROKE_PACE), LONGEST_STROKE);
        near.Begin();
        far.Begin();
        if (Flying > 0)
            foreach (ref readonly var flake in flakes.AsSpan())
            {
                if (!flake.On || !Seen(flake.P.X, SPAWN_PAD)) continue;
                (flake.Far ? far : near).Put(flake.P.X, flake.P.Y, flake.Size + stroke, flake.Size,
                    WithOpacity(flake.Far ? FLAKE_FAR : FLAKE, flake.A));
            }
        foreach (ref readonly var streak in Streaks) near.Put(streak.P.X, streak.DrawnY, 1, 1, WithOpacity(STREAM, streak.Alpha));
        foreach (var glint in glints)
            if (glint.Life > 0) near.Put(glint.At.X, glint.At.Y, 1, 1, GLINT);
        near.End();
        far.End();
    }
}
