namespace Tarnwel;

// A card slides in beyond its place, flashes, rests, and speeds away.
public sealed partial class AchievementToast
{
    /// <summary>The share of the slide at which it has arrived; how far it swings beyond its place.</summary>
    const float ARRIVE = 0.62f, SWING = 1.6f;

    /// <summary>How much farther than its own width it starts to the right.</summary>
    const float BEYOND = 18;
    const float FLASH_TIME = 0.26f, POP_TIME = 0.42f, GLOW_IN = 0.35f, POP = 0.18f;

    /// <summary>A sweep of the shine: how long it takes, when after the arrival and before the leaving it begins.</summary>
    const float SHINE_TIME = 0.65f, SHINE_AFTER = 0.18f, SHINE_BEFORE = 0.9f, SHINE_BEYOND = 20;

    /// <summary>The share of its way down that a card still has before it after a sixtieth of a second.</summary>
    const float DROP_KEEPS = 0.84f;

    /// <summary>The trail: pixels between its copies, its opacity, and its wave's height, speed and lag in radians.</summary>
    const float TRAIL_STEP = 1.5f, TRAIL_ALPHA = 0.38f, TRAIL_FAINT = 0.03f, TRAIL_AMP = 0.9f, TRAIL_WAVE = 3, TRAIL_LAG = 0.55f;

    /// <summary>Pixels per second at which it changes sides and is full; how quickly it comes and goes.</summary>
    const float TRAIL_TURN = 20, TRAIL_FULL = 420, TRAIL_RISE = 12, TRAIL_FALL = 4;

    static readonly Color SHINE = new(0.8f, 0.96f, 1);

    static float SlideTime => Math.Max(Cfg.slideIn, 0.05f);

    /// <summary>Returns whether the card is still there.</summary>
    bool Tick(Card card, float dt)
    {
        Lay(card);
        card.t += dt;
        float leaveAt = card.shelf ? card.leaveAt : SlideTime + Math.Max(Cfg.hold, 0);
        float leaving = (card.t - leaveAt) / Math.Max(Cfg.fadeOut, 0.05f);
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
        if (leaving > 0) Crumble(corner);
        return leaving < 1;
    }

    static void Arrival(Card card, float since)
    {
        card.flash.Color = Color.White.WithAlpha(since < 0 ? 0 : Maths.Clamp01(1 - since / FLASH_TIME) * Cfg.flash);
        card.glow.Color = Color.White.WithAlpha(Ease.Smooth(since / GLOW_IN) * Cfg.glow);
        float pop = Maths.Clamp01(since / POP_TIME);
        card.icon.Box.Scale = new(1 + POP * (1 - pop) * Maths.Sin(Maths.PI * pop));
    }

    /// <summary>Each sweep runs from 0 to 1.</summary>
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
