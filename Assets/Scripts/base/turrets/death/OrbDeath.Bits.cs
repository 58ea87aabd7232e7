namespace Tarnwel;

// Sparks, shards and pieces of shell fall to the ground, where all but the sparks bounce; wisps drift upwards.
public partial class OrbDeath
{
    enum Kind { Spark, Shard, Chunk, Wisp }

    struct Bit
    {
        public Kind Kind;
        public Vector2 Pos, Vel;

        /// <summary>Heat: glow, 0 to 1. Cool: loss of that per second. Heat0: glow with which it landed.</summary>
        public float Heat, Cool, Heat0;

        /// <summary>
        /// Drag: rate, per second, at which the speed dies away. Age: seconds on the ground. Life: seconds for which it glows
        /// there. Phase: random, for the flicker. Smoke: puffs that are due.
        /// </summary>
        public float Drag, Age, Life, Phase, Smoke;

        /// <summary>Size: pixels of a side. Bounces: how often the piece may still bounce.</summary>
        public int Size, Bounces;

        /// <summary>Down: the piece lies on the ground. Alive: its slot is in use.</summary>
        public bool Down, Alive;
    }

    const int MAX_BITS = 640;

    readonly Bit[] bits = new Bit[MAX_BITS];
    int nextBit;

    void Add(Bit bit)
    {
        bits[nextBit] = bit with { Phase = Vary(0, 10), Alive = true };
        nextBit = (nextBit + 1) % MAX_BITS;
    }

    /// <summary>Moves and draws the pieces; returns how many there were.</summary>
    int StepBits(float dt)
    {
        int count = 0;
        foreach (ref var b in bits.AsSpan())
        {
            if (!b.Alive) continue;
            count++;
            if (b.Down) Smoulder(ref b, dt);
            else if (b.Kind == Kind.Wisp) Drift(ref b, dt);
            else Fly(ref b, dt);
        }
        return count;
    }

    void Fly(ref Bit b, float dt)
    {
        // Pixels per second of fall above which a piece bounces.
        const float BOUNCES_FROM = 35;
        b.Vel.Y -= GRAVITY * (b.Kind == Kind.Spark ? 0.8f : b.Kind == Kind.Chunk ? 1.2f : 1) * dt;
        b.Vel *= Maths.Exp(-b.Drag * dt);
        b.Pos += b.Vel * dt;
        b.Heat = Math.Max(0, b.Heat - b.Cool * dt);
        b.Alive = b.Kind != Kind.Spark || b.Heat > 0;
        if (!b.Alive) return;
        float ground = GroundAt(b.Pos.X);
        if (b.Pos.Y <= ground && b.Vel.Y < 0)
        {
            b.Alive = !Water.Deep(b.Pos.X);
            if (!b.Alive) return;
            bool bounces = b.Bounces-- > 0 && b.Vel.Y < -BOUNCES_FROM;
            b.Pos.Y = ground;
            if (bounces) b.Vel *= new Vector2(0.5f, -0.3f);
            else Land(ref b);
            if (b.Kind == Kind.Chunk) KickDust(b.Pos, bounces ? 0.6f : 1);
        }
        DrawInAir(b);
    }

    static void DrawInAir(in Bit b)
    {
        Vector2 cell = Maths.Round(b.Pos), size = new(b.Size, b.Size);
        if (b.Kind == Kind.Chunk)
        {
            P.Rect(cell, size, SHELL, AIR_ORDER - 1);
            if (b.Heat > DARK) P.Rect(cell + new Vector2(0, b.Size - 1), Vector2.One, HeatColor(b.Heat), AIR_ORDER, unlit: true);
            return;
        }
        if (b.Kind == Kind.Spark && b.Heat > 0.4f && b.Vel.Length() is > 70 and var speed)
        {
            var tail = Maths.Round(cell - b.Vel / speed * Math.Min(speed * 0.02f, 4));
            P.PixelLine(tail, cell, HeatColor(b.Heat - 0.25f).WithAlpha(0.8f), AIR_ORDER - 1, unlit: true);
        }
        P.Rect(cell, size, HeatColor(b.Heat), AIR_ORDER, unlit: true);
        if (b.Kind == Kind.Shard && b.Heat > 0.5f)
            P.Glow(cell + size / 2, b.Size + 3, new(1, 0.5f, 0.25f, b.Heat * 0.3f), AIR_ORDER - 2);
    }

    void Drift(ref Bit b, float dt)
    {
        b.Vel = (b.Vel + new Vector2(Maths.Sin(t * 2.2f + b.Phase) * 14, 5) * dt) * Maths.Exp(-b.Drag * dt);
        b.Pos += b.Vel * dt;
        b.Alive = (b.Heat -= b.Cool * dt) > 0;
        if (!b.Alive) return;
        float alpha = Math.Min(b.Heat * 1.6f, 1) * (Maths.Sin(b.Phase * 3 + (b.Phase + 6) * t) * 0.35f + 0.65f);
        var cell = Maths.Round(b.Pos);
        P.Rect(cell, Vector2.One, Color.Lerp(SOUL, CORE, b.Heat > 0.75f ? 0.35f : 0).WithAlpha(alpha), AIR_ORDER, unlit: true);
        P.Glow(cell + Vector2.One / 2, 4, SOUL.WithAlpha(alpha * 0.3f), AIR_ORDER - 2);
    }
}
