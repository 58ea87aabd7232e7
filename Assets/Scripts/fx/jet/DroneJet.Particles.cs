namespace Tarnwel;

// Hot gas flies, spreads along the floor, cools and turns into smoke. Sparks and embers fly with it.
public partial class DroneJet
{
    /// <summary>Maximum number of particles.</summary>
    const int N = 9000;

    /// <summary>Kinds of particles.</summary>
    const byte FIRE = 0, SPARK = 1, EMBER = 2;

    /// <summary>Downward pull on sparks and upward pull on embers, in pixels per second squared.</summary>
    const float SPARK_GRAVITY = 260, EMBER_LIFT = 26;

    /// <summary>Pixels below its top to which a floor catches particles.</summary>
    const float FLOOR_DEPTH = 10;

    /// <summary>Pixels below and beside the window beyond which gas is removed.</summary>
    const float SPARE_BELOW = 20, SPARE_ASIDE = 60;

    struct Particle
    {
        public Vector2 pos, vel;

        /// <summary>Heat, up to about 1; the flame's colour follows from it.</summary>
        public float temp;

        /// <summary>Seconds that the particle has lived.</summary>
        public float age;

        /// <summary>Seconds that the particle lives in all; 0 while the slot is free.</summary>
        public float life;

        /// <summary><see cref="FIRE"/>, <see cref="SPARK"/> or <see cref="EMBER"/>.</summary>
        public byte kind;

        /// <summary>Index of the nozzle from which it came.</summary>
        public byte jet;

        /// <summary>True once the particle has met a floor, until it rises where the flows of two nozzles meet.</summary>
        public bool ground;
    }

    /// <summary>A ring: the newest particle overwrites the oldest.</summary>
    readonly Particle[] particles = new Particle[N];

    /// <summary>Index of the next slot.</summary>
    int cursor;
    bool anyParticle;

    /// <summary>All particles; empty once the last has died, so that a cold engine costs nothing.</summary>
    Span<Particle> Particles => anyParticle ? particles : default;

    void Spawn(Vector2 at, Vector2 v, float heat, float life, byte kind, int jet)
    {
        particles[cursor] = new() { pos = at, vel = v, temp = heat, life = life, kind = kind, jet = (byte)jet };
        cursor = (cursor + 1) % N;
        anyParticle = true;
    }

    /// <summary>Moves and cools all particles.</summary>
    void Physics(float dt)
    {
        float[] gas = running ? mood : after;

        // The engine's power as a share: 0 where it just catches, 1 at full power.
        float powerShare = running ? PowerShare(pLast) : 0;

        // Shares of their speed that particles keep in this step.
        var fireKeeps = new Vector2(Maths.Exp(-0.8f * dt), Maths.Exp(-gas[DRAG] * dt));
        float sparkKeeps = Maths.Exp(-0.4f * dt), emberKeeps = Maths.Exp(-1.2f * dt);
        var all = Particles;
        anyParticle = false;
        foreach (ref var p in all)
        {
            if (p.life <= 0) continue;
            anyParticle = true;
            if (p.kind == FIRE)
            {
                var stir = Stir(p.pos) * new Vector2(2, 1) * (gas[TURB] * look.Speed * (0.3f + 2.2f * p.age));
                var lift = new Vector2(0, gas[BUOY] * p.temp);
                p.vel = (p.vel + (stir + lift) * dt) * fireKeeps;
                p.temp -= gas[COOL] * dt * (p.ground ? 1.15f : 1);
            }
            else if (p.kind == SPARK) p.vel = new(p.vel.X * sparkKeeps, p.vel.Y - SPARK_GRAVITY * dt);
            else p.vel = (p.vel + (Stir(p.pos) * new Vector2(140, 70) + new Vector2(0, EMBER_LIFT)) * dt) * emberKeeps;

            Move(ref p, dt, powerShare);
            if (p.kind == FIRE && p.temp < gas[COLD]) GoCold(ref p, gas[SOOT_K], powerShare);
            p.age += dt;
            if (p.age >= p.life || Strayed(p.pos)) p.life = 0;
        }
    }

    /// <summary>The eddies of the air at a place, from −0.5 to 0.5 each way.</summary>
    Vector2 Stir(Vector2 at)
    {
        at *= 0.14f;
        return new(Noise(at.X + 5.3f, 2.3f * clock + at.Y) - 0.5f, Noise(at.X + 41, at.Y - 1.9f * clock + 9) - 0.5f);
    }

    /// <summary>Whether a particle has left the window for good, below or aside: from above it may still fall back.</summary>
    bool Strayed(Vector2 at) => at.Y < oy - SPARE_BELOW || at.X < ox - SPARE_ASIDE || at.X > ox + W + SPARE_ASIDE;

    /// <summary>Moves a particle, and lets it meet solid things, the floor and the craft's underside.</summary>
    /// <param name="powerShare">The engine's power, here and below: 0 where it just catches (or is off), 1 at full power.</param>
    void Move(ref Particle p, float dt, float powerShare)
    {
        var from = p.pos;
        p.pos += p.vel * dt;
        if (solids.Count > 0) Collide(ref p, from);
        if (p.vel.Y < 0)
        {
            float floor = FloorAt(p.pos.X);
            if (floor - FLOOR_DEPTH < p.pos.Y && p.pos.Y < floor + 0.5f) Land(ref p, floor, powerShare);
        }
        if (p.kind == FIRE && p.ground) Slide(ref p, powerShare);
        if (p.kind != SPARK && p.vel.Y > 0 && UnderBelly(p.pos.X) && p.pos.Y > bellyY - 1.5f) MeetBelly(ref p);
    }

    /// <summary>Lets a particle land: sparks bounce, gas turns aside, away from its nozzle.</summary>
    void Land(ref Particle p, float floor, float powerShare)
    {
        // Share of the engine's power from which flame strikes sparks from the ground.
        const float STRIKES = 0.75f;
        p.pos.Y = floor + 0.5f;
        if (p.kind == SPARK)
        {
            p.vel *= new Vector2(0.7f, -0.32f);
            return;
        }
        float off = p.pos.X - nozX[p.jet], fall = -p.vel.Y;
        int side = off != 0 ? Math.Sign(off) : R() < 0.5f ? -1 : 1;
        p.vel = new(side * fall * R(0.62f, 1) + 0.4f * p.vel.X, fall * R(0.04f, 0.32f));
        p.temp *= 0.9f;
        p.ground = true;
        if (p.kind == FIRE && powerShare > STRIKES && R() < (powerShare - STRIKES) * look.Sparks * 0.08f)
            Spawn(new(p.pos.X, floor + 1), new(side * R(60, 180), R(40, 130)), heat: 1, life: R(0.4f, 0.9f), SPARK, p.jet);
    }

    /// <summary>
    /// Moves gas along the floor. Where the flows of two nozzles meet, they rise in a fountain; at a floor's edge they sweep off
    /// dust.
    /// </summary>
    void Slide(ref Particle p, float powerShare)
    {
        float x = p.pos.X, vx = p.vel.X, off = x - Middle;
        bool sweeps = powerShare > 0.4f && Math.Abs(vx) > 40, flowsMeet = Math.Abs(off) < 3 && off * vx < 0;
        if (flowsMeet)
        {
            p.vel = new(Gauss(deviation: 16) - 0.1f * vx, 0.4f * Math.Abs(vx) + 10);
            p.temp *= 0.5f;
            p.ground = false;
        }
        else if (sweeps && R() < powerShare * look.Smoke * 0.006f && FloorAt(x + 3 * Math.Sign(vx)) < FloorAt(x) - 4)
            Puff(new(x, FloorAt(x) + R(1, 5)), new(0.35f * vx, R(5, 25)), DUST,
                r0: 2.5f, rm: (0.6f + 0.6f * powerShare) * R(7, 13) * look.PuffSize, tau: 0.9f, life: R(1.8f, 3.2f));
    }

    /// <summary>Turns a particle aside that has risen to the craft's underside.</summary>
    void MeetBelly(ref Particle p)
    {
        // Pixels around the middle within which gas turns away from the middle; farther out, from the outer nozzle on its side.
        const float NEAR_MIDDLE = 30;
        float off = p.pos.X - Middle;
        if (Math.Abs(off) >= NEAR_MIDDLE) off = p.pos.X - nozX[off < 0 ? 0 : 1];
        p.pos.Y = bellyY - 1.5f;
        if (p.kind == FIRE) p.temp *= 0.72f;
        // Gas in the very middle goes right, even if rounding has put it a hair to the left.
        p.vel = new(p.vel.X + (off + 0.01f >= 0 ? 0.7f : -0.7f) * p.vel.Y, -0.15f * p.vel.Y);
    }

    /// <summary>Ends a particle of flame. A weak flame leaves soot, a strong one smoke and dust.</summary>
    /// <param name="smokeOdds">Chance that anything is left, for a jet of the usual look.</param>
    void GoCold(ref Particle p, float smokeOdds, float powerShare)
    {
        p.life = 0;
        if (R() >= smokeOdds * look.Smoke / look.Rate) return;
        var v = 0.3f * p.vel;
        if (!running || pLast < STEADY)
        {
            Puff(p.pos, v + new Vector2(0, 12), SOOT, r0: 2.5f, rm: R(9, 14) * look.PuffSize, tau: 0.9f, life: R(2, 3));
            return;
        }
        float size = look.PuffSize * (0.6f + 0.9f * Maths.Share(0.55f, 1, powerShare));
        byte kind = p.ground && R() < 0.35f ? DUST : SMOKE;
        Puff(p.pos, v + new Vector2(0, 6), kind, r0: 2, rm: size * R(7, 11), tau: 0.9f, life: R(2, 3.4f));
    }
}
