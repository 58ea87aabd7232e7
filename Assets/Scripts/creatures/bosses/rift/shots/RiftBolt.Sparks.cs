using static Tarnwel.RiftArt;

namespace Tarnwel;

// The bolt's trail, and the flash, ring, sparks and embers of its burst.
public partial class RiftBolt
{
    /// <param name="P">Place in the world.</param>
    /// <param name="V">Velocity in pixels per second.</param>
    /// <param name="Life">Seconds that are left.</param>
    /// <param name="Max">Seconds that the longest-lived spark of its kind lasts.</param>
    record struct Spark(Vector2 P, Vector2 V, float Life, float Max, bool Bounce);

    /// <summary>A spot on the ground that glows on for a while.</summary>
    /// <param name="Life">Seconds that are left.</param>
    /// <param name="Seed">A random number that lets each ember flicker in its own time.</param>
    record struct Ember(Vector2 P, float Life, float Seed);

    /// <summary>Gravity of the sparks, in pixels per second squared.</summary>
    const float GRAVITY = 320;

    /// <summary>Number of sparks that the bolt sheds per second.</summary>
    const float SHED = 40;

    /// <summary>Maximum seconds that an ember glows.</summary>
    const float EMBER_LIFE = 1.6f;

    readonly List<Spark> sparks = [];
    readonly List<Ember> embers = [];

    /// <summary>Number of sparks, with a fraction, that are still to be shed.</summary>
    float shed;

    static void Pixel(Vector2 at, Color colour, float alpha) =>
        Painter.I?.Rect(Maths.Floor(at), Vector2.One, colour.WithAlpha(alpha), Entity.ORDER_SHOT - 1, unlit: true);

    /// <summary>Draws the flying bolt's glow and trail, and sheds sparks.</summary>
    void Shine(float dt)
    {
        for (shed += SHED * dt; shed >= 1; shed--)
            sparks.Add(new(pos - vel / SPEED * Vary(2, 8), new Vector2(Vary(-30, 30), Vary(-10, 40)) - 0.08f * vel,
                Life: Vary(0.25f, 0.5f), Max: 0.5f, Bounce: false));
        float pulse = 0.5f + 0.5f * Maths.Sin(40 * WorldTime.Now);
        (picture.Color, glow.Intensity) = (new(0.85f + 0.15f * pulse, 0.8f + 0.2f * pulse, 1), 1.4f + 0.4f * pulse);
        Painter.I?.Glow(pos, HIT_R + 3 * pulse, GLOW.WithAlpha(0.45f), Entity.ORDER_SHOT - 1);
        for (int i = 0; i < trail.Count; i++)
        {
            Color colour = BOLT[i <= 2 ? 2 : i <= 7 ? 1 : 0];
            float alpha = 0.9f * (1 - i / (float)TRAIL);
            Pixel(trail[i], colour, alpha);

            // Every third dot has a fainter one above or below it.
            if (i % 3 == 1) Pixel(trail[i] + new Vector2(0, i % 2 == 0 ? -1 : 1), colour * 0.8f, alpha * 0.8f);
        }
    }

    /// <summary>Throws the sparks of the burst, and leaves embers if it is on the ground.</summary>
    void Scatter()
    {
        const int SPARKS = 16, EMBERS = 8;

        // Pixels above the ground below which a burst counts as on it.
        const int ON_GROUND = 4;
        for (int i = 0; i < SPARKS; i++)
            sparks.Add(new(pos, Maths.Direction(Vary(0.1f, Maths.PI - 0.1f)) * Vary(60, 170),
                Life: Vary(0.4f, 0.9f), Max: 0.9f, Bounce: true));
        for (int i = 0; i < EMBERS && pos.Y < ON_GROUND; i++)
            embers.Add(new(Maths.Round(pos.X + Vary(-10, 10), Vary(0, 1)), Vary(0.9f, EMBER_LIFE), Vary(0, 10)));
    }

    /// <summary>Moves and draws the sparks, the embers and the flash.</summary>
    void Particles(float dt)
    {
        if (burst) Flash();
        for (int i = sparks.Count - 1; i >= 0; i--)
        {
            var s = sparks[i] = Flown(sparks[i], dt);
            float left = s.Life / s.Max;
            if (left <= 0 || s.P.Y < 0) sparks.RemoveAt(i);
            else Pixel(s.P, BOLT[left > 0.66f ? 3 : left > 0.33f ? 1 : 0], Math.Min(1, 1.6f * left));
        }
        for (int i = embers.Count - 1; i >= 0; i--)
        {
            var e = embers[i] = embers[i] with { Life = embers[i].Life - dt };
            float left = e.Life / EMBER_LIFE, flicker = 0.7f + 0.3f * Maths.Sin(5 * e.Seed + 17 * WorldTime.Now);
            if (left <= 0) embers.RemoveAt(i);
            else Pixel(e.P, BOLT[left > 0.5f ? 1 : 0], Math.Min(1, 1.4f * left) * flicker);
        }
    }

    /// <summary>Returns a spark as it is after this time. It may have bounced off the ground.</summary>
    static Spark Flown(Spark s, float dt)
    {
        // Pixels per second from which a spark bounces when it lands.
        const float BOUNCES_FROM = 20;
        s.V -= new Vector2(0, GRAVITY * dt);
        (s.P, s.Life) = (s.P + s.V * dt, s.Life - dt);
        bool bounces = s.P.Y < 0 && s.Bounce && s.V.Y < -BOUNCES_FROM;
        return bounces ? s with { P = new(s.P.X, 0), V = s.V * new Vector2(0.5f, -0.35f) } : s;
    }

    /// <summary>Draws the burst's flash, and a ring of dots that runs outwards.</summary>
    void Flash()
    {
        // Seconds of the flash, of the ring that runs outwards, and of the light on things around.
        const float FLASH_T = 0.14f, RING_T = 0.32f, LIGHT_T = 0.4f;
        glow.Intensity = Math.Max(0, 3 * (1 - burstT / LIGHT_T));
        float flash = 1 - burstT / FLASH_T, ring = 1 - burstT / RING_T, radius = 16 * (1 - ring * ring) + 3;
        if (flash > 0) Painter.I?.Glow(pos, (0.6f + 0.4f * flash) * 30, new(0.9f, 0.8f, 1, 0.8f * flash), Entity.ORDER_SHOT);
        // About one dot for each pixel of the ring's length.
        for (int i = 0, dots = (int)(6.3f * radius); i < dots && ring > 0; i++)
        {
            var at = pos + Maths.Direction(2 * Maths.PI * i / dots) * new Vector2(radius, 0.7f * radius);
            if (at.Y >= 0) Pixel(at, BOLT[ring > 0.6f ? 2 : 1], ring);
        }
    }
}
