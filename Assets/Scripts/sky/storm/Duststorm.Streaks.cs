namespace Tarnwel;

// Streaks of dust that race downwind, at five distances. They keep to the screen, the far ones more than the near ones.
public partial class Duststorm
{
    /// <summary>Streaks leave and come back so far beyond the view.</summary>
    const float EDGE = 150;
    const int MOST_STREAKS = 84;

    /// <param name="Scroll">How far the camera's way moves it on the screen: 1 stays where it is in the world.</param>
    /// <param name="Speed">In full wind.</param>
    /// <param name="Top">The highest streak.</param>
    /// <param name="Cap">Streaks in full dust; murk may double them.</param>
    record struct Plan(int Order, float Scroll, float Speed, float Top, float Alpha, int Cap);

    static readonly Plan[] PLANS =
    [
        new(-29,  0.15f, 70,  160, 0.5f,  8),
        new(-19,  0.4f,  130, 140, 0.65f, 8),
        new(-11,  1,     190, 110, 0.8f,  10),
        new(318,  1,     290, 70,  0.95f, 10),
        new(7201, 1,     420, 40,  1,     6),
    ];

    /// <summary>Its place is relative to the camera.</summary>
    struct Streak
    {
        public float X, Y, Pace, Fade, Shown;
        public int Kind;
    }

    readonly Streak[] streaks = new Streak[MOST_STREAKS];
    readonly Sprite[] streakArt = new Sprite[4];

    /// <summary>The streaks of this frame are the first in the pool, at these places on the screen.</summary>
    readonly List<float> streakAt = new(MOST_STREAKS);
    float lastCamX;

    void Streaks(World world, float wind, float gust, float dust, float murk, float dt)
    {
        float camX = world.CameraX, range = world.ViewHalf + EDGE, more = 1 + murk * Maths.Clamp01(Cfg.murkStreaks);
        float way = Maths.Side(wind), moved = camX - lastCamX;
        lastCamX = camX;
        streakAt.Clear();
        int slot = 0;
        foreach (var plan in PLANS)
        {
            int wanted = Math.Min(2 * plan.Cap, Maths.RoundInt(plan.Cap * dust * more));
            for (int i = 0; i < 2 * plan.Cap; i++)
            {
                ref var streak = ref streaks[slot++];
                if (streak.Shown <= 0 && i < wanted) streak = Another(plan, SharedRandom.Range(-range, range), 0);
                if (!Fades(ref streak.Shown, i < wanted, Math.Max(streak.Fade, 1), dt)) continue;
                streak.X += plan.Speed * wind * streak.Pace * gust * dt - plan.Scroll * moved;
                if (Math.Abs(streak.X) > range) streak = Another(plan, -way * (range + SharedRandom.Range(0f, 160f)), streak.Shown);
                float alpha = (0.55f + 0.45f * Math.Abs(wind)) * plan.Alpha * streak.Shown;
                Show(streakArt[streak.Kind], new(streak.X + camX, streak.Y), plan.Order, sheet.WithAlpha(alpha), wind < 0);
                streakAt.Add(streak.X);
            }
        }
    }

    /// <summary>Most fly low.</summary>
    static Streak Another(Plan plan, float x, float shown)
    {
        float high = SharedRandom.Value;
        return new()
        {
            X = x, Y = 2 + high * high * (plan.Top - 2), Shown = shown, Kind = SharedRandom.Range(0, 4),
            Pace = SharedRandom.Range(0.8f, 1.25f), Fade = SharedRandom.Range(2f, 4f),
        };
    }

    /// <summary>Streaks that cling to the screen follow this view.</summary>
    public void ViewShift(float camX)
    {
        for (int i = 0; i < streakAt.Count; i++)
            pool[i].Object.Position = new(Maths.Round(streakAt[i] + camX), pool[i].Object.Position.Y);
    }
}
