using System.Runtime.InteropServices;

namespace Tarnwel;

// The small things on and around a pile, and how they move. Places are cells of the pile's picture, y from its top downwards, and
// speeds are cells per second.
public sealed partial class Blockade
{
    const int PUFFS_MAX = 14;

    /// <summary>Downward pull on clods, on trickling sand, and on sparks.</summary>
    const float CLOD_GRAVITY = 160, TRICKLE_GRAVITY = 140, SPARK_GRAVITY = 80;

    /// <summary>Speed above which a landing clod bounces.</summary>
    const float BOUNCE_FROM = 40;

    /// <summary>Cells beyond the picture at which a clod is removed.</summary>
    const float LOST_BEYOND = 6;

    /// <summary>
    /// Clod, Shard: tumble down the slope. Trickle: a grain that falls from a ledge. Mote: floating dust. Slide: a grain that slips
    /// down the front of the pile.
    /// </summary>
    enum BitKind { Clod, Shard, Trickle, Mote, Spark, Slide }

    struct Bit(BitKind kind, float x, float y)
    {
        public readonly BitKind Kind = kind;
        public float X = x, Y = y, Vx, Vy;

        /// <summary>
        /// Life: seconds since the thing was made. Span: seconds for which it lasts; 0 if it lasts until it has landed. Delay:
        /// seconds before it appears.
        /// </summary>
        public float Life, Span, Delay;

        /// <summary>Spin: phase of the tumbling or swaying. A: greatest opacity of a mote.</summary>
        public float Spin, A;

        /// <summary>Seconds since the thing came to rest; −1 while it moves.</summary>
        public float Rest = -1;

        /// <summary>True once the thing has left the slope and falls.</summary>
        public bool Free;
        public Color C;
        public int Size = 1;

        /// <summary>Seconds for which a clod or a shard fades once it has come to rest.</summary>
        public readonly float FadeTime => Kind == BitKind.Clod ? 0.6f : 1.2f;
    }

    record struct Puff(float X, float Y, float R, float Span, float Vx, float Life = 0);

    /// <summary>A critter that crawls over the pile's face.</summary>
    sealed class Bug
    {
        public float X, Y, Vy;

        /// <summary>Pause: seconds of rest that are left. Steps: cells crawled, by which the legs move.</summary>
        public float Pause, Steps;

        /// <summary>Direction in which the critter crawls: −1 to the left, 1 to the right.</summary>
        public float D = 1;
    }

    readonly List<Puff> puffs = new(PUFFS_MAX);
    Bug bug;

    void MoveBits(float dt)
    {
        for (int i = bits.Count - 1; i >= 0; i--)
            if (!Move(ref CollectionsMarshal.AsSpan(bits)[i], dt)) bits.RemoveAt(i);
    }

    /// <summary>Moves one of the small things. Returns false when it has ended.</summary>
    bool Move(ref Bit bit, float dt)
    {
        bit.Life += dt;
        if (bit.Life < bit.Delay) return true;
        switch (bit.Kind)
        {
            case BitKind.Trickle:
                Drop(ref bit, TRICKLE_GRAVITY, dt);
                return bit.Y < height - 1;
            case BitKind.Mote:
                bit.X += bit.Vx * dt;
                bit.Y += (bit.Vy + 2 * Maths.Sin(6 * bit.Life + bit.Spin)) * dt;
                return bit.Life < bit.Span;
            case BitKind.Spark:
                Drop(ref bit, SPARK_GRAVITY, dt);
                return bit.Life < bit.Span;
            case BitKind.Slide:
                bit.Y += bit.Vy * dt;
                return bit.Life < bit.Delay + bit.Span && Opaque(bit.X, bit.Y);
            default:
                if (bit.Rest >= 0) return (bit.Rest += dt) < bit.FadeTime;
                Tumble(ref bit, dt);
                return bit.X > -LOST_BEYOND && bit.X < width + LOST_BEYOND;
        }
    }

    static void Drop(ref Bit bit, float gravity, float dt)
    {
        bit.Vy += gravity * dt;
        bit.X += bit.Vx * dt;
        bit.Y += bit.Vy * dt;
    }

    /// <summary>Rolls along the surface until there is a drop ahead, then falls and bounces.</summary>
    void Tumble(ref Bit bit, float dt)
    {
        const float DROP_AHEAD = 1.6f;
        bit.Spin += 10 * dt;
        if (!bit.Free)
        {
            float x = bit.X + bit.Vx * dt, surface = TopAt(x) - 1;
            bit.Free = surface - bit.Y > DROP_AHEAD;
            if (!bit.Free)
            {
                (bit.X, bit.Y, bit.Vx) = (x, surface, bit.Vx * (1 + 0.6f * dt));
                return;
            }
        }
        Drop(ref bit, CLOD_GRAVITY, dt);
        int floor = TopAt(bit.X) - 1;
        if (bit.Y < floor) return;
        bit.Y = floor;
        if (bit.Vy > BOUNCE_FROM) (bit.Vx, bit.Vy) = (bit.Vx * 0.5f, bit.Vy * -0.3f);
        else bit.Rest = 0;
    }

    void AddPuff(float x, float y, float radius, float span, float vx = 0)
    {
        if (puffs.Count < PUFFS_MAX) puffs.Add(new(x, y, radius, span, vx));
    }

    void MovePuffs(float dt, float drift, float rise)
    {
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            var puff = puffs[i];
            if (puff.Life + dt > puff.Span) puffs.RemoveAt(i);
            else puffs[i] = puff with { Life = puff.Life + dt, X = puff.X + (puff.Vx + drift) * dt, Y = puff.Y - rise * dt };
        }
    }

    /// <summary>Moves the critter. It keeps to the middle half of the pile, and rests or turns now and then.</summary>
    void StepBug(float dt)
    {
        // Cells per second.
        const float SPEED = 4;
        // Seconds that pass on average until the bug rests, turns round, and changes its height.
        const float RESTS_EVERY = 2.5f, TURNS_EVERY = 1.5f, VEERS_EVERY = 1.2f;
        if (bug.Pause > 0)
        {
            bug.Pause -= dt;
            return;
        }
        if (SharedRandom.Chance(dt / RESTS_EVERY))
        {
            bug.Pause = Vary(0.4f, 1.4f);
            return;
        }
        if (SharedRandom.Chance(dt / TURNS_EVERY)) bug.D = -bug.D;
        if (SharedRandom.Chance(dt / VEERS_EVERY)) bug.Vy = Vary(1, 2) * (SharedRandom.Range(0, 4) - 1.5f);
        float x = bug.X + SPEED * bug.D * dt, y = Math.Clamp(bug.Y + bug.Vy * dt, 0.2f * height, 0.78f * height);
        if (x > 0.25f * width && x < 0.75f * width && Opaque(x, y) && Opaque(x + 2, y))
            (bug.X, bug.Y, bug.Steps) = (x, y, bug.Steps + SPEED * dt);
        else (bug.D, bug.Vy) = (-bug.D, -bug.Vy);
    }
}
