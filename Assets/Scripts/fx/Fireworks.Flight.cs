using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tarnwel;

// A shell climbs, shedding embers, and bursts into sparks. Lengths are pixels and times seconds.
public sealed partial class Fireworks
{
    sealed class Shot
    {
        public readonly List<Spark> Sparks = new(SPARKS);
        public readonly List<Ember> Embers = [];
        public Vector2 From, P;

        /// <summary>Height of the highest point.</summary>
        public float H;

        /// <summary>Seconds until the shell is there.</summary>
        public float Rise;

        /// <summary>Pixels that the highest point lies aside.</summary>
        public float Drift;
        public float T, BurstT, EmberAcc;

        /// <summary>Strengths of the burst's flash and of its light, 0 to 1.</summary>
        public float Flash, Glow;
        public bool Show, Last, Burst, Crackled;

        /// <summary>The tick of its launch.</summary>
        public long Born;
        public Palette Col;
        public Light2D Light;
    }

    struct Spark
    {
        public Vector2 P, V;
        public float Life, T, HistAcc;

        /// <summary>The spark's last places: a ring that holds Count of them and is next written at Head.</summary>
        public Ring Hist;
        public int Head, Count;
    }

    [InlineArray(TRAIL)]
    struct Ring
    {
        Vector2 place;
    }

    record struct Ember(Vector2 P, Vector2 V, float Life, float T = 0);

    /// <summary>Power by which a shell slows down as it climbs.</summary>
    const float RISE_EASE = 2.2f;

    /// <summary>Pixels by which it sways in each frame, and how fast, in radians per second.</summary>
    const float WOBBLE = 0.35f, WOBBLE_HZ = 11;

    /// <summary>Embers per second that a climbing shell sheds, and the seconds for which one glows.</summary>
    const float EMBER_RATE = 38, EMBER_LIFE_MIN = 0.18f, EMBER_LIFE_MAX = 0.4f;

    /// <summary>Greatest speed of an ember to the side, its speed downwards, and its downward pull.</summary>
    const float EMBER_SIDE = 7, EMBER_DOWN_MIN = 1, EMBER_DOWN_MAX = 8, EMBER_GRAV = 18;

    const int SPARKS = 40, TRAIL = 10;

    /// <summary>
    /// Radius that a burst reaches, the seconds for which it lasts, and the drag and the downward pull on its sparks.
    /// </summary>
    const float RADIUS_MIN = 30, RADIUS_MAX = 38, LIFE = 2.3f, DRAG = 1.7f, GRAV = 26;

    /// <summary>Seconds from one point of a spark's trail to the next.</summary>
    const float HIST_DT = 1 / 48f;

    /// <summary>Shares by which sparks differ in speed and in life.</summary>
    const float SPREAD_V = 0.08f, SPREAD_LIFE = 0.15f;

    /// <summary>Seconds of the burst's flash, and those in which its glow appears and fades.</summary>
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
        (shot.Burst, shot.Flash, shot.BurstT, shot.Light) = (true, 1, shot.T, FreeLight());
        float speed = Vary(RADIUS_MIN, RADIUS_MAX) * DRAG;
        for (int i = 0; i < SPARKS; i++)
        {
            float z = Vary(-1, 1), life = shot.Show ? Vary(-SPREAD_LIFE, SPREAD_LIFE) : Dice.Range(-SPREAD_LIFE, SPREAD_LIFE);
            var v = SharedRandom.OnCircle * (MathF.Sqrt(1 - z * z) * speed * Vary(1 - SPREAD_V, 1 + SPREAD_V));
            shot.Sparks.Add(new() { P = shot.P, V = v, Life = LIFE * (1 + life) });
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
