namespace Tarnwel;

// Junk that a strong storm carries off: some of it flies, some skips over the ground.
public partial class Duststorm
{
    /// <summary>Maximum number of scraps at once, and frames of their sheets.</summary>
    const int DEBRIS_MAX = 14, DEBRIS_FRAMES = 8;

    /// <summary>Pixels per second squared at which a skipping scrap falls.</summary>
    const float DEBRIS_GRAVITY = 90;

    /// <summary>Height at which a scrap bounces off the ground.</summary>
    const float DEBRIS_FLOOR = 1;

    /// <summary>Strength of dust above which junk flies.</summary>
    const float DEBRIS_DUST = 0.5f;

    /// <summary>Pixels beyond the view at which a scrap vanishes downwind and another comes upwind.</summary>
    const float DEBRIS_EDGE = 80;

    /// <summary>New scraps start at random places upwind, from DEBRIS_EDGE to this many pixels farther out.</summary>
    const float DEBRIS_QUEUE = 200;

    /// <summary>Indexes in PLANS of the planes on which junk flies: the two nearest.</summary>
    static readonly int[] SCRAP_PLAN = [3, 4];

    sealed class Scrap : Actor
    {
        /// <summary>Speed of the scrap, as a multiple of its plane's.</summary>
        public float Mul;
        public float X, Y;

        /// <summary>Height around which a flying scrap sways.</summary>
        public float Base;

        /// <summary>Upward speed of a skipping scrap.</summary>
        public float Vy;

        /// <summary>Frames per second, and frame of its sheet with its fraction.</summary>
        public float Fps, Phase;

        /// <summary>Number of the view that shows the scrap, index of its plane in PLANS, and of its sheet in scrapArt.</summary>
        public int View, Plan, Kind;

        /// <summary>Skip: true if it skips over the ground instead of flying.</summary>
        public bool Skip, Flip;
    }

    readonly Scrap[] scraps = Slots<Scrap>(DEBRIS_MAX);
    readonly Sprite[][] scrapArt = new Sprite[KINDS][];

    /// <param name="wind">−1 to 1; positive blows to the right.</param>
    /// <param name="gust">Factor on the speed of all scraps.</param>
    /// <param name="dust">Strength of the storm, 0 to 1.</param>
    void Scraps(float wind, float gust, float dust, float dt)
    {
        int wanted = Maths.RoundInt(DEBRIS_MAX * Maths.Share(DEBRIS_DUST, 1, dust)), count = CountIn(scraps);
        foreach (var scrap in scraps)
        {
            if (scrap.FillOrLetGo(ref count, wanted))
            {
                scrap.View = PickView();
                (scrap.X, scrap.Plan) = (AnyX(scrap.View, DEBRIS_EDGE), SharedRandom.Pick(SCRAP_PLAN));
                Reroll(scrap);
            }
            if (!scrap.TickFade(FADE, dt)) continue;
            Carry(scrap, wind, gust, dt);
            var picture = Picture(scrapArt[scrap.Kind], scrap.Phase);
            Show(picture, new(scrap.X, scrap.Y), PLANS[scrap.Plan].Order, Color.White.WithAlpha(scrap.A), scrap.Flip);
        }
    }

    void Carry(Scrap scrap, float wind, float gust, float dt)
    {
        scrap.Phase += scrap.Fps * dt;
        scrap.X += PLANS[scrap.Plan].Speed * wind * scrap.Mul * gust * dt;
        if (scrap.Skip) Bounce(scrap, Math.Abs(wind), dt);
        else scrap.Y = scrap.Base + 2 * Maths.Sin(2.2f * WorldTime.Now + 0.3f * scrap.Phase);

        var view = frames[scrap.View = Anchor(scrap.View)];
        float way = Maths.Side(wind), ahead = way * (scrap.X - view.X), edge = view.HalfW + DEBRIS_EDGE;
        if (ahead <= edge && ahead >= -DEBRIS_QUEUE - edge) return;

        // Blown out of sight, or left behind by the view: it comes back upwind as another scrap.
        scrap.X = view.X - way * (edge + Vary(0, DEBRIS_QUEUE));
        Reroll(scrap);
    }

    static void Bounce(Scrap scrap, float windForce, float dt)
    {
        scrap.Vy -= DEBRIS_GRAVITY * dt;
        scrap.Y += scrap.Vy * dt;
        if (scrap.Vy >= 0 || scrap.Y > DEBRIS_FLOOR) return;
        scrap.Y = DEBRIS_FLOOR;
        scrap.Vy = (0.4f + 0.6f * windForce) * Vary(12, 30) - 0.55f * scrap.Vy;
    }

    /// <summary>Turns a scrap into another one at random.</summary>
    static void Reroll(Scrap scrap)
    {
        (scrap.Kind, scrap.Fps, scrap.Phase) = (SharedRandom.Range(0, KINDS), Vary(10, 16), Vary(0, DEBRIS_FRAMES));
        (scrap.Mul, scrap.Flip, scrap.Skip) = (Vary(0.85f, 1.15f), SharedRandom.Chance(0.5f), SharedRandom.Chance(0.3f));
        scrap.Y = scrap.Base = scrap.Skip ? Vary(4, 25) : MostlyLow(4, 70);
        scrap.Vy = scrap.Skip ? Vary(0, 20) : 0;
    }

    static float MostlyLow(float lowest, float highest) => Maths.Lerp(lowest, highest, Ease.InQuad(SharedRandom.Value));
}
