namespace Tarnwel;

// Streaks of dust that race downwind, at five distances. They keep to the screen, the far ones more than the near ones.
public partial class Duststorm
{
    /// <summary>Pixels beyond the view at which streaks leave and come back.</summary>
    const float EDGE = 150;

    /// <summary>
    /// A streak that has left waits up to this many pixels beyond that edge: at another place in each frame, until the wind
    /// brings it in from there.
    /// </summary>
    const float STREAK_QUEUE = 160;

    /// <summary>Seconds in which a streak appears or fades.</summary>
    const float FADE_MIN = 2, FADE_MAX = 4;

    /// <summary>Slots per streak of full dust: murk adds streaks, and fading ones take up room beside their successors.</summary>
    const int STREAK_SLOTS = 2;

    /// <summary>One of the planes in which streaks race, each at its own distance.</summary>
    /// <param name="Scroll">Share of the camera's movement by which a streak shifts on the screen; 1 on the ground.</param>
    /// <param name="Speed">Pixels per second in full wind.</param>
    /// <param name="Top">Height of the highest streak.</param>
    /// <param name="Cap">Streaks in full dust; murk may double them.</param>
    record struct Plan(int Order, float Scroll, float Speed, float Top, float Alpha, int Cap);

    /// <summary>The planes, from the farthest to the nearest.</summary>
    static readonly Plan[] PLANS =
    [
        new(-29,  0.15f, 70,  160, 0.5f,  8),
        new(-19,  0.4f,  130, 140, 0.65f, 8),
        new(-11,  1,     190, 110, 0.8f,  10),
        new(318,  1,     290, 70,  0.95f, 10),
        new(7201, 1,     420, 40,  1,     6),
    ];

    sealed class Streak : Actor
    {
        /// <summary>Place relative to the camera.</summary>
        public float Sx;

        /// <summary>Speed of the streak, as a multiple of its plane's.</summary>
        public float Mul;

        /// <summary>Seconds in which the streak appears or fades.</summary>
        public float Fade;
        public float Y;

        /// <summary>Index of its picture in streakArt.</summary>
        public int Kind;
    }

    /// <summary>Slots for the streaks of each plane.</summary>
    readonly Streak[][] streaks = Array.ConvertAll(PLANS, static plan => Slots<Streak>(STREAK_SLOTS * plan.Cap));
    readonly Sprite[] streakArt = new Sprite[KINDS];

    /// <summary>Places of this frame's streaks relative to the camera. The streaks are the first sprites of the pool.</summary>
    readonly List<float> streakSx = [];
    float lastCamX;

    /// <summary>Whether the streaks' pictures are mirrored, as they fly to the left.</summary>
    bool streaksFlip;

    void Streaks(World world, float wind, float gust, float dust, float murk, float dt)
    {
        float camX = world.CameraX, range = world.ViewHalf + EDGE, more = 1 + murk * Maths.Clamp01(Cfg.murkStreaks);
        float moved = camX - lastCamX, opacity = 0.55f + 0.45f * Math.Abs(wind);
        lastCamX = camX;
        if (Math.Abs(wind) > STILL) streaksFlip = wind < 0;
        streakSx.Clear();
        for (int i = 0; i < PLANS.Length; i++)
        {
            var plan = PLANS[i];
            int wanted = Maths.RoundInt(plan.Cap * dust * more), count = CountIn(streaks[i]);
            foreach (var streak in streaks[i])
            {
                if (streak.FillOrLetGo(ref count, wanted)) Reroll(streak, plan, Vary(-range, range));
                if (!streak.TickFade(streak.Fade, dt)) continue;
                streak.Sx += plan.Speed * wind * streak.Mul * gust * dt - plan.Scroll * moved;
                if (Math.Abs(streak.Sx) > range) Reroll(streak, plan, -Maths.Side(wind) * (range + Vary(0, STREAK_QUEUE)));
                var color = pictureTint.WithAlpha(opacity * plan.Alpha * streak.A);
                Show(streakArt[streak.Kind], new(streak.Sx + camX, streak.Y), plan.Order, color, streaksFlip);
                streakSx.Add(streak.Sx);
            }
        }
    }

    /// <summary>Turns a streak into another one, at this place relative to the camera.</summary>
    static void Reroll(Streak streak, Plan plan, float sx)
    {
        (streak.Sx, streak.Y, streak.Kind) = (sx, MostlyLow(2, plan.Top), SharedRandom.Range(0, KINDS));
        (streak.Mul, streak.Fade) = (Vary(0.8f, 1.25f), Vary(FADE_MIN, FADE_MAX));
    }

    /// <summary>
    /// Moves streaks and far twisters to a view, since they keep their places on the screen, and shows it as much dust as it
    /// sees from its height.
    /// </summary>
    public void ViewShift(float camX)
    {
        Thin();
        for (int i = 0; i < streakSx.Count; i++)
            pool[i].Object.Position = new(Maths.Round(streakSx[i] + camX), pool[i].Object.Position.Y);
        foreach (var twister in twisters) Place(twister, camX);
    }
}
