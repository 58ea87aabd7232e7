namespace Tarnwel;

/// <summary>One drop that falls from the tree's leaves, or creeps down the glass of its dome.</summary>
public sealed partial class Droplets : Component
{
    /// <summary>Share of a falling drop's life, at its end, in which it splashes.</summary>
    const float SPLASH = 0.16f;

    static readonly Color WATER = new(0.55f, 0.84f, 1), WATER_LIT = new(0.82f, 0.96f, 1);

    bool onGlass, splashed;

    /// <summary>Where the drop started.</summary>
    Vector2 at;

    /// <summary>Height at which the drop ends.</summary>
    float ground;

    /// <summary>Seconds that the drop lasts at most: one that lands earlier splashes at once.</summary>
    float life = 1;

    /// <summary>Pixels to the side: per second of a fall, or per 12.5 pixels that a drop creeps down the glass.</summary>
    float drift;

    /// <summary>Share of the drop's life that is over.</summary>
    float t;

    /// <summary>Seconds until a drop on the glass creeps on.</summary>
    float pause;

    /// <summary>Pixels that the drop has crept down the glass.</summary>
    float crawl;

    public void InitFall(Vector2 from, float groundY)
    {
        (at, ground) = (from, groundY);
        life = SharedRandom.Range(1.1f, 1.8f);
        drift = SharedRandom.Range(-4f, 4f);
    }

    public void InitGlass(Vector2 from, float groundY)
    {
        (onGlass, at, ground) = (true, from, groundY);
        life = SharedRandom.Range(3.5f, 6f);
        pause = SharedRandom.Range(0.2f, 0.9f);
        drift = SharedRandom.Range(-0.6f, 0.6f);
    }

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1) Object.Discard();
        else if (Painter.I is not { } p) return;
        else if (onGlass) Creep(p, Fx.Dt);
        else Fall(p);
    }

    void Fall(Painter p)
    {
        // Pixels per second at which the drop falls at first, and half of what it gains each second.
        const float SPEED = 14, HALF_GRAVITY = 78;
        float seconds = t * life, x = at.X + seconds * drift, y = at.Y - SPEED * seconds - HALF_GRAVITY * seconds * seconds;
        if (y > ground && !splashed)
        {
            Dot(p, x, y, high: 2, WATER_LIT, alpha: 1);
            return;
        }
        if (!splashed) t = Math.Max(t, 1 - SPLASH);
        splashed = true;
        float left = Maths.Clamp01((1 - t) / SPLASH), apart = 1 + 2 * (1 - left);
        Dot(p, x - apart, ground, high: 1, WATER, left);
        Dot(p, x + apart, ground, high: 1, WATER, left);
    }

    void Creep(Painter p, float dt)
    {
        // How often per second a drop stops.
        const float STOPS = 1.8f;
        pause -= dt;
        if (pause <= 0)
        {
            crawl += SharedRandom.Range(5f, 14f) * dt;
            if (SharedRandom.Chance(STOPS * dt)) pause = SharedRandom.Range(0.15f, 0.7f);
        }
        float x = at.X + crawl * drift * 0.08f, y = Math.Max(ground, at.Y - crawl), alpha = Maths.Clamp01((1 - t) * 2.5f);
        for (float wet = y; wet < at.Y; wet += 2) Dot(p, x, wet, high: 1, WATER, 0.18f * alpha);
        Dot(p, x, y, high: 2, WATER_LIT, alpha);
    }

    static void Dot(Painter p, float x, float y, float high, Color tint, float alpha) =>
        p.Rect(Maths.Round(x, y), new(1, high), tint.WithAlpha(alpha), Entity.ORDER_OVERLAY, unlit: true);
}
