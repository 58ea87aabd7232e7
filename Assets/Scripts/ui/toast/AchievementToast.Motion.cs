namespace Tarnwel;

// A card slides in beyond its place, flashes, rests, and speeds away.
public sealed partial class AchievementToast
{
    /// <summary>
    /// ARRIVE: share of the slide after which the card counts as arrived. SWING: how strongly it overshoots, for Ease.OutBack.
    /// </summary>
    const float ARRIVE = 0.62f, SWING = 1.6f;

    /// <summary>
    /// Pixels by which the card's way in or out is longer than the card is wide. Must exceed MARGIN, or the card would stay in
    /// sight.
    /// </summary>
    const float BEYOND = 18;

    /// <summary>Seconds that the arrival's flash lasts, that the icon stays swollen, and in which the glow appears.</summary>
    const float FLASH_TIME = 0.26f, POP_TIME = 0.42f, GLOW_IN = 0.35f;

    /// <summary>How strongly the icon swells. With 0.18 it grows by a tenth at most.</summary>
    const float POP = 0.18f;

    /// <summary>
    /// Seconds from the card's arrival to the first sweep of a bar of light, and from the start of the second sweep to the card's
    /// leaving. On the shelf there is only the first.
    /// </summary>
    const float SHINE_AFTER = 0.18f, SHINE_BEFORE = 0.9f;

    /// <summary>Seconds of one sweep.</summary>
    const float SHINE_TIME = 0.65f;

    /// <summary>Pixels beyond the card's edges at which a sweep starts and ends.</summary>
    const float SHINE_BEYOND = 20;

    /// <summary>Share of its way down that a card still has to go after a sixtieth of a second.</summary>
    const float DROP_KEEPS = 0.84f;

    /// <summary>Pixels between two copies of the trail, the opacity of the first, and what is added to all.</summary>
    const float TRAIL_STEP = 1.5f, TRAIL_ALPHA = 0.38f, TRAIL_FAINT = 0.03f;

    /// <summary>
    /// The trail's wave: its height in pixels, its speed in radians per second, and its lag from copy to copy in radians.
    /// </summary>
    const float TRAIL_AMP = 0.9f, TRAIL_WAVE = 3, TRAIL_LAG = 0.55f;

    /// <summary>
    /// Speeds of the card, in pixels per second, above which the trail changes sides and at which it is strongest.
    /// </summary>
    const float TRAIL_TURN = 20, TRAIL_FULL = 420;

    /// <summary>Speeds at which the trail appears and disappears, as shares per second.</summary>
    const float TRAIL_RISE = 12, TRAIL_FALL = 4;

    static readonly Color SHINE = new(0.8f, 0.96f, 1);

    static float SlideTime => Math.Max(Cfg.slideIn, 0.05f);

    /// <summary>Returns the value of a card's t at which it starts to slide out.</summary>
    static float LeaveAt(Card card) => card.shelf ? card.leaveAt : SlideTime + Math.Max(Cfg.hold, 0);

    /// <summary>Moves a card on; returns false once it has left.</summary>
    bool Tick(Card card, float dt)
    {
        Lay(card);
        card.t += dt;
        // leaving: share of the way out, negative before it. away: distance from the card's place, 1 beyond the screen's edge.
        float leaveAt = LeaveAt(card), leaving = (card.t - leaveAt) / Math.Max(Cfg.fadeOut, 0.05f);
        float away = leaving > 0 ? Ease.InCubic(leaving) : 1 - Ease.OutBack(card.t / SlideTime, SWING);
        float x = Display.Width - unit * (size.X + MARGIN) + away * unit * (size.X + BEYOND);
        var corner = card.root.Place = Maths.Round(x, card.y);

        Trail(card, x, dt);
        Type(card);
        float since = card.t - ARRIVE * SlideTime;
        if (since >= 0 && !card.burst) Burst(corner + IconMiddle);
        card.burst = since >= 0;
        Arrival(card, since);
        Shine(card, (since - SHINE_AFTER) / SHINE_TIME, card.shelf ? -1 : (card.t - leaveAt + SHINE_BEFORE) / SHINE_TIME);
        if (leaving > 0) Crumble(corner, dt);
        return leaving < 1;
    }

    static void Arrival(Card card, float since)
    {
        card.flash.Color = Color.White.WithAlpha(since < 0 ? 0 : Maths.Clamp01(1 - since / FLASH_TIME) * Cfg.flash);
        card.glow.Color = Color.White.WithAlpha(Ease.Smooth(since / GLOW_IN) * Cfg.glow);
        float pop = Maths.Clamp01(since / POP_TIME);
        card.icon.Box.Scale = new(1 + POP * (1 - pop) * Maths.Sin(Maths.PI * pop));
    }

    /// <summary>Draws the bar of light during its first or second sweep, each given as 0 to 1.</summary>
    void Shine(Card card, float first, float second)
    {
        float sweep = first is >= 0 and <= 1 ? first : second;
        card.shine.Enabled = sweep is >= 0 and <= 1;
        if (!card.shine.Enabled) return;
        card.shine.Color = SHINE.WithAlpha(Cfg.shine);
        card.shine.Box.Place = new(unit * Maths.Lerp(-SHINE_BEYOND, size.X + SHINE_BEYOND, Ease.OutCubic(sweep)), 0);
    }

    void Trail(Card card, float x, float dt)
    {
        float speed = dt <= 0 || float.IsNaN(card.prevX) ? 0 : (x - card.prevX) / dt / unit;
        card.prevX = x;
        if (Math.Abs(speed) > TRAIL_TURN) card.trailDir = -Maths.Side(speed);
        float wanted = Math.Min(Math.Abs(speed) / TRAIL_FULL, 1);
        card.trailK = Maths.Toward(card.trailK, wanted, dt * (wanted > card.trailK ? TRAIL_RISE : TRAIL_FALL));
        float k = Ease.Smooth(card.trailK);
        for (int copy = 1; copy <= TRAIL; copy++)
        {
            var rim = card.trail[copy - 1];
            rim.Enabled = k > 0.001f && Cfg.trail > 0;
            if (!rim.Enabled) continue;
            float far = (float)copy / TRAIL, wave = Maths.Sin(TRAIL_WAVE * (float)Time.RealNow - TRAIL_LAG * copy);
            rim.Box.Place = unit * new Vector2(k * copy * TRAIL_STEP * card.trailDir, -TRAIL_AMP * far * wave);
            rim.Color = ACCENT.WithAlpha(k * (Maths.Pow(1 - far, 1.2f) * TRAIL_ALPHA + TRAIL_FAINT) * Cfg.trail);
        }
    }
}
