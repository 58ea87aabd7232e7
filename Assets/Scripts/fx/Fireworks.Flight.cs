using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tarnwel;

// A shell climbs, shedding embers, and bursts into sparks. Lengths are pixels and times seconds.
public sealed partial class Fireworks
{
    sealed class Shot
    {
        public readonly List<Spark> Sparks = new(SPARKS);
        public readonly List<Ember> Embers = new(EMBERS);

        /// <summary>Where the shell was launched, and where it is now.</summary>
        public Vector2 From, P;

        /// <summary>Height at which the shell bursts.</summary>
        public float H;

        /// <summary>Seconds of the climb.</summary>
        public float Rise;

        /// <summary>Pixels from the launch to the burst, to the side.</summary>
        public float Drift;

        /// <summary>Seconds since the launch: now, and at the burst.</summary>
        public float T, BurstT;

        /// <summary>Embers that are due.</summary>
        public float EmberAcc;

        /// <summary>Strengths of the burst's flash and of its light, 0 to 1.</summary>
        public float Flash, Glow;

        /// <summary>Show: only for the looks, not part of a salute. Last: ends its salute, and sounds different.</summary>
        public bool Show, Last;
        public bool Burst, Crackled;

        /// <summary>Tick of the launch.</summary>
        public long Born;
        public Palette Col;
        public Light2D Light;
    }

    struct Spark
    {
        /// <summary>Place and velocity.</summary>
        public Vector2 P, V;

        /// <summary>Seconds that the spark lives in all, and that it has lived.</summary>
        public float Life, T;

        /// <summary>Seconds since the last point of the trail.</summary>
        public float HistAcc;

        /// <summary>The spark's last places: a ring that holds Count of them and is next written at Head.</summary>
        public Ring Hist;
        public int Head, Count;
    }

    [InlineArray(TRAIL)]
    struct Ring
    {
        Vector2 place;
    }

    /// <summary>An ember: place, velocity, seconds of its life and its age.</summary>
    record struct Ember(Vector2 P, Vector2 V, float Life, float T = 0);

    /// <summary>Exponent by which a shell slows down as it climbs.</summary>
    const float RISE_EASE = 2.2f;

    /// <summary>
    /// WOBBLE: pixels by which a climbing shell sways. WOBBLE_HZ: its pace, in radians per second and not in hertz.
    /// </summary>
    const float WOBBLE = 0.35f, WOBBLE_HZ = 11;

    /// <summary>Embers per second that a climbing shell sheds.</summary>
    const float EMBER_RATE = 38;

    /// <summary>Number of embers for which a shell has room from the start: more hardly ever glow at once.</summary>
    const int EMBERS = 16;

    /// <summary>Seconds for which an ember glows.</summary>
    const float EMBER_LIFE_MIN = 0.18f, EMBER_LIFE_MAX = 0.4f;

    /// <summary>Speed of an ember: at most this much to the side, and between these two downwards.</summary>
    const float EMBER_SIDE = 7, EMBER_DOWN_MIN = 1, EMBER_DOWN_MAX = 8;

    /// <summary>Downward pull on embers, and on the sparks of a burst.</summary>
    const float EMBER_GRAV = 18, GRAV = 26;

    /// <summary>Sparks of a burst, and points in the trail of each.</summary>
    const int SPARKS = 40, TRAIL = 10;

    /// <summary>Radius that a burst reaches.</summary>
    const float RADIUS_MIN = 44, RADIUS_MAX = 56;

    /// <summary>Seconds for which a spark lives.</summary>
    const float LIFE = 2.3f;

    /// <summary>Rate per second at which a spark loses its speed.</summary>
    const float DRAG = 1.7f;

    /// <summary>Seconds from one point of a spark's trail to the next.</summary>
    const float HIST_DT = 1 / 20f;

    /// <summary>Greatest difference from the usual speed and life of a spark, as shares of them.</summary>
    const float SPREAD_V = 0.08f, SPREAD_LIFE = 0.15f;

    /// <summary>Seconds of the burst's flash, and seconds in which its light appears and then fades to a third.</summary>
    const float FLASH_TIME = 0.16f, LIGHT_RISE = 0.04f, LIGHT_FADE = 0.7f;

    /// <summary>Seconds from the burst to its crackling.</summary>
    const float CRACKLE_AT = 0.35f;

    void Fly(Shot shot, float dt)
    {
        shot.T += dt;
        if (shot.Burst) BurnOut(shot, dt);
        else Climb(shot, dt);
        MoveEmbers(shot.Embers, dt);
        MoveSparks(shot.Sparks, dt);
    }

    void Climb(Shot shot, float dt)
    {
        float gone = Maths.Clamp01(shot.T / shot.Rise), eased = 1 - Maths.Pow(1 - gone, RISE_EASE);
        shot.P = shot.From + new Vector2(shot.Drift, shot.H - shot.From.Y) * eased;
        shot.P.X += WOBBLE * Maths.Sin(WOBBLE_HZ * shot.T);
        for (shot.EmberAcc += dt * EMBER_RATE; shot.EmberAcc >= 1; shot.EmberAcc--)
            shot.Embers.Add(new(shot.P + new Vector2(Vary(-0.4f, 0.4f), -Vary(0, 1)),
                new(Vary(-EMBER_SIDE, EMBER_SIDE), -Vary(EMBER_DOWN_MIN, EMBER_DOWN_MAX)), Vary(EMBER_LIFE_MIN, EMBER_LIFE_MAX)));
        if (gone >= 1) Burst(shot);
    }

    /// <summary>Bursts a shell into a sphere of sparks. The drag stops a spark about one radius out.</summary>
    void Burst(Shot shot)
    {
        (shot.Burst, shot.Flash, shot.BurstT, shot.Light) = (true, 1, shot.T, TakeLight());
        float speed = Vary(RADIUS_MIN, RADIUS_MAX) * DRAG;
        for (int i = 0; i < SPARKS; i++)
        {
            // When a salute has burnt out is part of play, so the dice decide how long its sparks live.
            float z = Vary(-1, 1), longer = shot.Show ? Vary(-SPREAD_LIFE, SPREAD_LIFE) : Dice.Range(-SPREAD_LIFE, SPREAD_LIFE);
            var v = SharedRandom.OnCircle * (MathF.Sqrt(1 - z * z) * speed * Vary(1 - SPREAD_V, 1 + SPREAD_V));
            shot.Sparks.Add(new() { P = shot.P, V = v, Life = LIFE * (1 + longer) });
        }
        Sfx.At("salute_burst", shot.P.X, shot.P.Y);
        if (shot.Last) Sfx.At("salute_last", shot.P.X, shot.P.Y);
    }

    static void BurnOut(Shot shot, float dt)
    {
        float age = shot.T - shot.BurstT;
        shot.Flash = Math.Max(0, shot.Flash - dt / FLASH_TIME);
        shot.Glow = shot.Sparks.Count == 0 ? 0 : Maths.Exp(-age / LIGHT_FADE) * Maths.Clamp01(age / LIGHT_RISE);
        if (age < CRACKLE_AT || shot.Crackled) return;
        shot.Crackled = true;
        Sfx.At("salute_crackle", shot.P.X, shot.P.Y);
    }

    static void MoveEmbers(List<Ember> embers, float dt)
    {
        foreach (ref var e in CollectionsMarshal.AsSpan(embers))
        {
            e.V -= new Vector2(0, EMBER_GRAV * dt);
            (e.P, e.T) = (e.P + e.V * dt, e.T + dt);
        }
        embers.RemoveAll(static e => e.T >= e.Life);
    }

    static void MoveSparks(List<Spark> sparks, float dt)
    {
        float kept = Maths.Exp(-DRAG * dt);
        foreach (ref var s in CollectionsMarshal.AsSpan(sparks))
        {
            if ((s.HistAcc += dt) >= HIST_DT)
            {
                s.Hist[s.Head] = s.P;
                (s.HistAcc, s.Head, s.Count) = (s.HistAcc - HIST_DT, (s.Head + 1) % TRAIL, Math.Min(s.Count + 1, TRAIL));
            }
            s.V = s.V * kept - new Vector2(0, GRAV * dt);
            (s.P, s.T) = (s.P + s.V * dt, s.T + dt);
        }
        sparks.RemoveAll(static s => s.T >= s.Life);
    }
}
