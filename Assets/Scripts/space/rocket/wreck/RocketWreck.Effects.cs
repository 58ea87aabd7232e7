namespace Tarnwel;

// Fire, sparks, smoke and light of the burst.
public sealed partial class RocketWreck
{
    /// <summary>Sorting order of the white flashes.</summary>
    const int WHITE_ORDER = 7660;

    /// <summary>Reach of the burst's light, as a multiple of <see cref="World.LIGHT_REACH"/>.</summary>
    const float LIGHT_SCALE = 5.5f;

    /// <summary>
    /// The white flashes: the second after the burst at which each comes, how long it lasts, and how strongly it shakes the view.
    /// </summary>
    static readonly (float At, float Len, float Amp)[] WHITES = [(0, 0.12f, 6), (0.36f, 0.07f, 4.5f), (0.59f, 0.03f, 3)];

    static readonly Color GLOW_FIRE = new(1, 0.58f, 0.22f), GLOW_HOT = new(1, 0.9f, 0.68f), LIGHT = new(1, 0.8f, 0.58f);
    static readonly Color SMOKE = new(0.2f, 0.18f, 0.2f), RING = new(1, 0.95f, 0.84f);

    static readonly Color[] SHARD_COLS =
    [
        new(0.74f, 0.77f, 0.82f), new(0.58f, 0.6f, 0.66f), new(0.44f, 0.46f, 0.52f), new(0.86f, 0.88f, 0.92f),
        new(0.32f, 0.34f, 0.4f),
    ];

    /// <summary>A glow that widens from radius R0 to R1 within Len seconds, of which T have passed.</summary>
    record struct Glow(Vector2 At, float R0, float R1, float Len, Color Col, float T = 0);

    readonly List<Glow> glows = [];

    /// <summary>Number of white flashes so far.</summary>
    int whitesBegun;

    Light2D light;

    /// <summary>Seconds since the light last flared up, its brightness then, and the seconds in which it fades.</summary>
    float lightT, lightPower, lightLen;

    /// <summary>Adds a flame or a glowing spark.</summary>
    /// <param name="heat">Colour at the start: from 1, the hottest of a flame's colours, down to 0 for soot.</param>
    /// <param name="above">Sorting order, counted from the rocket's.</param>
    /// <param name="rise">Pixels per second squared by which the flame rises.</param>
    void Fire(Vector2 at, Vector2 vel, float life, float heat, float size, float drag, int above, float rise = 0) =>
        Motes.Emit(at, vel, life, Color.White.WithAlpha(heat), size, Motes.Look.Fire, accel: new(0, rise), drag,
            order: order + above);

    void FireBall(Vector2 at, float scale)
    {
        for (int n = Maths.RoundInt(40 * scale); n > 0; n--)
            Fire(at + SharedRandom.InCircle * 10 * scale, SharedRandom.InCircle * Vary(10, 70) * scale, life: Vary(0.3f, 0.65f),
                heat: 1, size: Math.Max(scale, 0.6f) * Vary(4, 7), drag: 3, O_SPARKS);
        for (int n = Maths.RoundInt(200 * scale); n > 0; n--)
        {
            var dir = SharedRandom.OnCircle;
            Fire(at + dir * Vary(0, 8) * scale, dir * (200 * scale + 60) * Vary(0.25f, 1), life: Vary(0.5f, 1.3f),
                heat: Vary(0.7f, 1), size: Vary(2, 4.5f), drag: Vary(2.6f, 3.6f), O_FLAMES, rise: Vary(0, 20));
        }
    }

    void Sparks(Vector2 at, int n, float slow, float fast)
    {
        for (; n > 0; n--)
            Fire(at + SharedRandom.InCircle * 6, SharedRandom.OnCircle * Vary(slow, fast), life: Vary(0.3f, 0.9f),
                heat: Vary(0.8f, 1), size: Vary(1.5f, 2.5f), drag: 1, O_SPARKS, rise: -GRAV);
    }

    void Shards(Vector2 at, int n, float slow, float fast)
    {
        for (; n > 0; n--)
            Motes.Emit(at + SharedRandom.InCircle * 14, SharedRandom.OnCircle * Vary(slow, fast), life: Vary(1.4f, 2.8f),
                SharedRandom.Pick(SHARD_COLS), size: SharedRandom.Range(1, 4), accel: new(0, -GRAV), drag: 0.3f,
                twinkle: SharedRandom.Chance(0.3f) ? 9 : 0, order: order + O_SHARDS);
    }

    void ShockRing(Vector2 at, int n, float speed)
    {
        float first = Vary(0, MathF.Tau);
        for (int i = 0; i < n; i++)
        {
            var dir = Maths.Direction(first + MathF.Tau * i / n);
            Motes.Emit(at + dir * 6, dir * speed * Vary(0.95f, 1.05f), life: Vary(0.35f, 0.5f), RING, size: 2, drag: 2.2f,
                order: order + O_GLOW, unlit: true);
        }
    }

    void SmokeCloud(Vector2 at, int n, float radius)
    {
        for (; n > 0; n--)
            Motes.Emit(at + SharedRandom.InCircle * radius, SharedRandom.InCircle * Vary(20, 90), life: Vary(2.2f, 3.6f),
                SMOKE.WithAlpha(Vary(0.55f, 0.75f)), size: Vary(6, 12), Motes.Look.Puff, drag: 1.2f, grow: 2.2f,
                order: order + O_SMOKE);
    }

    /// <summary>Shows the white flashes, each in one frame at least, however short it is.</summary>
    void WhiteFlashes()
    {
        bool begins = whitesBegun < WHITES.Length && t >= WHITES[whitesBegun].At;
        if (begins) Shake(WHITES[whitesBegun++].Amp, time: 0.25f);
        var last = WHITES[whitesBegun - 1];
        if (begins || t < last.At + last.Len) ViewFlash.Cover(Color.White, WHITE_ORDER);
    }

    void GlowTick(float dt)
    {
        for (int i = glows.Count - 1; i >= 0; i--)
        {
            var glow = glows[i] = glows[i] with { T = glows[i].T + dt };
            float k = glow.T / glow.Len, radius = Maths.Lerp(glow.R0, glow.R1, Maths.Sqrt(k));
            if (k >= 1) glows.RemoveAt(i);
            else Flash.Burst(glow.At, radius, glow.Col, order + O_GLOW, (1 - k) * (1 - k), soft: true);
        }
    }

    /// <summary>Lets the light flare up at a place and fade. It starts at least as bright as it is just now.</summary>
    void Pulse(Vector2 at, float power, float seconds)
    {
        light ??= World.MakeLight(root, default, intensity: 0, LIGHT, LIGHT_SCALE, managed: false);
        light.Object.Position = at;
        (lightT, lightPower, lightLen) = (0, Math.Max(light.Intensity, power), seconds);
    }

    void LightTick(float dt)
    {
        if (light == null) return;
        lightT += dt;
        light.Intensity = lightPower * Ease.InQuad(1 - lightT / lightLen);
    }
}
