namespace Tarnwel;

/// <summary>Whether a den is awake, and how one sees that: a breathing glow in its mouth, and spores that drift out.</summary>
public sealed class CaveBreath(CaveBreath.Look look)
{
    /// <summary>
    /// Colours of a den: of the glow in its mouth and of that glow's middle (Core), of the flashes of waking (Hot), and of its spores.
    /// </summary>
    public readonly record struct Look(Color Glow, Color Core, Color Hot, Color Spore, Color SporeDeep);

    /// <summary>Rift: the look of a common cave, not of the rift with the eye. Salt: that of the salt den.</summary>
    public static readonly Look Rift = new(
        Glow: new(0.75f, 0.25f, 1), Core: new(1, 0.6f, 1), Hot: new(1, 0.35f, 0.62f),
        Spore: new(0.82f, 0.38f, 1), SporeDeep: new(0.9f, 0.3f, 0.7f));
    public static readonly Look Salt = new(
        Glow: new(0.925f, 0.42f, 0.77f), Core: new(1, 0.72f, 0.9f), Hot: new(1, 0.35f, 0.66f),
        Spore: new(0.95f, 0.45f, 0.84f), SporeDeep: new(0.9f, 0.3f, 0.62f));

    struct Spore
    {
        public Vector2 Pos, Vel;

        /// <summary>
        /// Seconds since the spore rose, seconds that it lasts (0 for a free slot), and the phase of its swaying.
        /// </summary>
        public float Age, Life, Wobble;
    }

    /// <summary>Weakest glow of a breath, as a share of the strongest.</summary>
    public const float GLOW_MIN = 0.55f;

    /// <summary>Radians per second of the breathing.</summary>
    const float GLOW_SPEED = 1.3f;

    /// <summary>Seconds: from asleep to awake, and until the flashes of waking are over.</summary>
    const float WAKE_TIME = 2, WAKE_FX = 2.4f;

    /// <summary>The shake of waking: strength and seconds.</summary>
    const float WAKE_SHAKE = 2.5f, WAKE_SHAKE_TIME = 0.5f;

    /// <summary>
    /// The three flashes of waking: the second at which each begins, and its strength from 0 to 1.
    /// </summary>
    static readonly float[] FLASH_AT = [0, 0.35f, 0.8f], FLASH_K = [0.8f, 1, 0.6f];

    /// <summary>Seconds in which a flash flares up, and that it lasts.</summary>
    const float FLASH_RISE = 0.06f, FLASH_TIME = 0.6f;

    /// <summary>Spores per second in the dark, and how many fewer they are in full daylight.</summary>
    const float SPORE_RATE = 9, SPORE_DAY = 7.5f;

    /// <summary>The most spores at once.</summary>
    const int SPORES = 96;

    readonly Spore[] spores = new Spore[SPORES];

    /// <summary>The slot that the next spore takes.</summary>
    int sporeNext;

    /// <summary>What is left until the next spore rises, from 1 right after the last one down to 0.</summary>
    float sporeT;

    /// <summary>Whether the den was woken by day. Ends with the next dawn.</summary>
    bool dayAwake;

    /// <summary>
    /// Whether it was night at the last step. Still true while the morning's save is written, so that a den which was woken the
    /// day before isn't saved as awake.
    /// </summary>
    bool wasNight;
    bool wasActive;

    /// <summary>How awake the den is, from 0 to 1; −1 before the first frame.</summary>
    float wake = -1;

    /// <summary>Seconds since the den woke; −1 when the flashes are over.</summary>
    float wakeFxT = -1;

    static Painter P => Painter.I;

    /// <summary>While this is false, the den sleeps: its boss is dead, or the test stand for raids leaves the cave out.</summary>
    public bool Alive = true;

    /// <summary>True by night, and by day once the den has been woken.</summary>
    public bool Active => Alive && World.I is { } w && w.Lives() && (w.ClockNight || dayAwake && !wasNight);
    public void Wake() => dayAwake = true;

    /// <summary>Strength of the breathing glow at a time in seconds, from GLOW_MIN to 1.</summary>
    public static float Inhale(float t) =>
        (0.5f * Maths.Sin(GLOW_SPEED * t) * Maths.Cos(0.41f * t) + 0.5f) * (1 - GLOW_MIN) + GLOW_MIN;

    /// <summary>Lets the den wake or fall asleep a little more. Returns how awake it is, from 0 to 1.</summary>
    public float Tick(float dt, World w, float x, string wakeSfx)
    {
        if (!w.IsNight && wasNight) dayAwake = false;
        wasNight = w.IsNight;
        bool active = Active;
        if (wake >= 0 && active && !wasActive)
        {
            wakeFxT = 0;
            Sfx.At(wakeSfx, x);
            w.Shake(WAKE_SHAKE, WAKE_SHAKE_TIME, x, swell: false);
        }
        wasActive = active;
        float target = active ? 1 : 0;
        wake = wake < 0 ? target : Maths.Toward(wake, target, dt / WAKE_TIME);
        return Ease.Smooth(wake);
    }

    /// <summary>Draws the flashes of waking. Returns what they add to the strength of the mouth's light, up to 3 for each.</summary>
    public float Flashes(float dt, Vector2 mouth, int order)
    {
        if (wakeFxT < 0) return 0;
        wakeFxT += dt;
        if (wakeFxT > WAKE_FX)
        {
            wakeFxT = -1;
            return 0;
        }
        float sum = 0;
        for (int i = 0; i < FLASH_AT.Length; i++)
        {
            float age = wakeFxT - FLASH_AT[i];
            if (age < 0 || age > FLASH_TIME) continue;
            float left = 1 - (age - FLASH_RISE) / (FLASH_TIME - FLASH_RISE);
            float k = FLASH_K[i] * (age < FLASH_RISE ? age / FLASH_RISE : left * left);
            P.Glow(mouth, 50 + 50 * k, look.Hot.WithAlpha(0.65f * k), order);
            P.Glow(mouth, 18 + 10 * k, new(1, 0.85f, 1, 0.5f * k), order + 1);
            sum += 3 * k;
        }
        return sum;
    }

    /// <summary>Draws the glow in the mouth.</summary>
    /// <param name="k">Strength from 0 to 1.</param>
    /// <param name="inhale">What <see cref="Inhale"/> returns now; the higher, the wider the glow.</param>
    public void Halo(Vector2 at, float k, float inhale, int order)
    {
        P.Glow(at + new Vector2(0, 12), 34 * (0.9f + 0.2f * inhale), look.Glow.WithAlpha(0.3f * k), order);
        P.Glow(at + new Vector2(0, 10), 16, look.Core.WithAlpha(0.25f * k), order);
    }

    /// <summary>Lets spores rise from the den, and drifts and draws them all.</summary>
    /// <param name="half">Pixels to each side of the den's foot from which spores rise; "tall" is the greatest height.</param>
    /// <param name="toward">Direction in which the spores drift, −1 or 1.</param>
    /// <param name="rate">Number of new spores, as a share of the usual one.</param>
    public void Spores(float dt, World w, Vector2 at, float half, float tall, float toward, float rate, int order)
    {
        sporeT -= Maths.Clamp01(wake) * (SPORE_RATE - SPORE_DAY * Maths.Clamp01(w.Daylight)) * dt * rate;
        for (; sporeT <= 0 && rate > 0; sporeT++) Emit(at, half, tall, toward);
        for (int i = 0; i < SPORES; i++)
        {
            ref var spore = ref spores[i];
            if (spore.Life <= 0) continue;
            spore.Age += dt;
            if (spore.Age >= spore.Life) spore.Life = 0;
            else
            {
                float sway = 5 * Maths.Sin(2.3f * spore.Age + spore.Wobble);
                spore.Pos += new Vector2(spore.Vel.X + sway, spore.Vel.Y) * dt;
                Draw(spore, i, order);
            }
        }
    }

    void Emit(Vector2 at, float half, float tall, float toward)
    {
        spores[sporeNext] = new()
        {
            Pos = at + new Vector2(Vary(-half, half), Vary(2, tall)), Vel = new(Vary(3, 14) * toward, Vary(8, 22)),
            Life = Vary(2.6f, 4.6f), Wobble = Vary(0, 2 * Maths.PI),
        };
        sporeNext = (sporeNext + 1) % SPORES;
    }

    void Draw(in Spore spore, int i, int order)
    {
        float t = spore.Age / spore.Life, fade = (1 - t * t) * Maths.Clamp01(4 * t);
        float twinkle = 0.6f + 0.4f * Maths.Sin(5 * spore.Age + spore.Wobble);
        var color = i % 3 == 0 ? look.SporeDeep : look.Spore;
        bool large = i % 3 == 1;
        float size = large ? 2.25f : 1.5f;
        P.Glow(spore.Pos, large ? 6 : 4, color.WithAlpha((large ? 0.35f : 0.25f) * fade), order);
        P.Rect(spore.Pos - new Vector2(size, size) / 2, new(size, size), color.WithAlpha(fade * twinkle), order + 1, unlit: true);
    }
}
