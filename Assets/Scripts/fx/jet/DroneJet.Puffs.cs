namespace Tarnwel;

// Steam, smoke, soot and dust: puffs that swell, drift upward and shrink away.
public partial class DroneJet
{
    /// <summary>Maximum number of puffs.</summary>
    const int M = 1000;

    /// <summary>Kinds of puffs.</summary>
    const byte STEAM = 0, SMOKE = 1, SOOT = 2, DUST = 3;

    /// <summary>Last part of a puff's life, in which it shrinks, as a share of the whole.</summary>
    const float PUFF_SHRINKS = 0.38f;

    /// <summary>Pixels below its top to which a floor still lifts puffs out.</summary>
    const float PUFF_DEPTH = 12;

    /// <summary>Lift of each kind, in pixels per second squared.</summary>
    static readonly float[] PUFF_BUOY = [16, 10, 14, 3];

    struct Billow
    {
        public Vector2 pos, vel;

        /// <summary>Radius at first and when the puff has swollen, in pixels.</summary>
        public float r0, rm;

        /// <summary>Seconds in which the radius gets two thirds of the way from r0 to rm.</summary>
        public float tau;

        /// <summary>Seconds that the puff has lived, and that it lives in all.</summary>
        public float age, life;

        /// <summary>Two angles that place the lumps of its outline.</summary>
        public float angle1, angle2;
        public byte kind;
        public bool alive;

        public readonly float Radius
        {
            get
            {
                float left = Maths.Pow(Maths.Clamp01((1 - age / life) / PUFF_SHRINKS), 0.7f);
                return left * (r0 + (rm - r0) * Ease.Approach(age / tau));
            }
        }
    }

    readonly Billow[] puffs = new Billow[M];

    /// <summary>Index in puffs at which the next one is put. The oldest puff gives way.</summary>
    int qcur;
    bool anyPuff;

    Span<Billow> Puffs => anyPuff ? puffs : default;

    /// <summary>Adds a puff; the parameters are the fields of <see cref="Billow"/>.</summary>
    void Puff(Vector2 at, Vector2 v, byte kind, float r0, float rm, float tau, float life)
    {
        puffs[qcur] = new()
        {
            pos = at, vel = v, kind = kind, r0 = r0, rm = rm, tau = tau, life = life, alive = true,
            angle1 = R(0, 6.28f), angle2 = R(0, 6.28f),
        };
        qcur = (qcur + 1) % M;
        anyPuff = true;
    }

    void PuffPhysics(float dt)
    {
        var keeps = new Vector2(Maths.Exp(-dt), Maths.Exp(-0.9f * dt));
        var all = Puffs;
        anyPuff = false;
        foreach (ref var p in all)
        {
            if (!p.alive) continue;
            anyPuff = true;
            // Eddies of the air push each puff aside, and up or down.
            var at = 0.05f * p.pos;
            float aside = Noise(at.X + 3, 0.6f * clock + at.Y) - 0.5f, up = Noise(at.X + 17, at.Y - 0.5f * clock) - 0.5f;
            p.vel = keeps * (p.vel + new Vector2(44 * aside, 26 * up + PUFF_BUOY[p.kind]) * dt);
            p.pos += p.vel * dt;
            KeepBetweenFloorAndBelly(ref p, dt);
            p.age += dt;
            p.alive = p.age < p.life && p.pos.X >= ox && p.pos.X <= ox + W && p.pos.Y >= oy && p.pos.Y <= oy + H;
        }
    }

    /// <summary>Lifts a puff out of the floor, and pushes one that touches the craft's belly out to the nearer side.</summary>
    void KeepBetweenFloorAndBelly(ref Billow p, float dt)
    {
        float r = p.Radius, floor = FloorAt(p.pos.X);
        bool inFloor = p.pos.Y > floor - PUFF_DEPTH && floor > p.pos.Y - 0.5f * r;
        if (inFloor) (p.pos.Y, p.vel.Y) = (floor + 0.5f * r, Math.Max(p.vel.Y, 0));
        if (!UnderBelly(p.pos.X) || bellyY >= p.pos.Y + 0.4f * r) return;
        p.pos.Y = bellyY - 0.4f * r;
        // A puff in the very middle goes right, even if rounding has put it a hair to the left.
        p.vel = new(p.vel.X + (p.pos.X - Middle + 0.001f >= 0 ? 40 : -40) * dt, Math.Min(p.vel.Y, 0));
    }
}
