using System.Runtime.InteropServices;

namespace Tarnwel;

// The shards of a burst hourglass fall, bounce off the stone and the ground, and glitter for a while.
public sealed partial class SandOracle
{
    /// <summary>Pixels per second squared by which shards fall.</summary>
    const float SHARD_G = 380;

    /// <summary>Longest time step of a shard in seconds; longer only in a frame that would need more than MOST_STEPS.</summary>
    const float SUB_STEP = 1 / 240f;

    /// <summary>Maximum number of time steps in a frame.</summary>
    const int MOST_STEPS = 16;

    /// <summary>Pixels per second, down and sideways, below which a shard comes to rest.</summary>
    const float SLOW_FALL = 25, SLOW_DRIFT = 8;

    /// <summary>Pixels per second at which a slow shard slides off a slope, and by which a bounce may throw a faster one aside.</summary>
    const float SLIDE = 6;

    /// <summary>
    /// Shares of its speed that a shard keeps: sideways off a wall, upwards off the floor, and sideways on the floor.
    /// </summary>
    const float WALL_BOUNCE = -0.35f, FLOOR_BOUNCE = -0.32f, FLOOR_GRIP = 0.6f;
    static readonly Color SHARD_LO = new Color32(160, 200, 208);

    struct Shard
    {
        /// <summary>Place and velocity.</summary>
        public Vector2 P, V;

        /// <summary>Seconds since the burst, and seconds after it at which the shard is gone.</summary>
        public float Age, Life;

        /// <summary>Speed of its glittering, in radians per second.</summary>
        public float Spin;

        /// <summary>Whether the shard is two pixels large.</summary>
        public bool Big;

        /// <summary>Whether it has come to rest.</summary>
        public bool Rest;

        /// <summary>Index of the hourglass that the shard came from.</summary>
        public int Clock;
    }

    readonly List<Shard> shards = [];

    /// <summary>For each hourglass whether its first shard has been heard to land.</summary>
    readonly bool[] shardsHit = new bool[GLASSES];

    /// <summary>For each pixel of the oracle's picture whether it stops shards, and that picture's width and height.</summary>
    bool[] solid;
    int sw, sh;

    /// <summary>Returns the stone's picture without specks and ledges that are too thin to hold a shard.</summary>
    bool[] SolidMask() =>
        Morph(Morph([.. Tex.Pixels(baseSr.Sprite, out sw, out sh).Select(pixel => pixel.A != 0)], erode: true), erode: false);

    /// <summary>Shrinks a mask by two pixels on each side and one above and below, or grows it by as much.</summary>
    bool[] Morph(bool[] mask, bool erode)
    {
        // Pixels around a pixel that are looked at, itself included.
        const int WINDOW = 5 * 3;
        var result = new bool[mask.Length];
        for (int i = 0; i < mask.Length; i++)
        {
            int full = 0;
            for (int y = Math.Max(i / sw - 1, 0); y <= Math.Min(i / sw + 1, sh - 1); y++)
                for (int x = Math.Max(i % sw - 2, 0); x <= Math.Min(i % sw + 2, sw - 1); x++)
                    if (mask[x + sw * y]) full++;
            result[i] = erode ? full == WINDOW : full > 0;
        }
        return result;
    }

    /// <summary>Whether a shard can't be at a place of the world.</summary>
    bool Solid(Vector2 p)
    {
        var at = p - body.Position + baseSr.Sprite.PivotPixels;
        return p.Y < 0 || at.X >= 0 && at.Y >= 0 && at.X < sw && at.Y < sh && solid[(int)at.X + sw * (int)at.Y];
    }

    void TickShards(float dt)
    {
        int steps = Math.Clamp(Maths.CeilInt(dt / SUB_STEP), 1, MOST_STEPS);
        for (int i = shards.Count - 1; i >= 0; i--)
        {
            ref var shard = ref CollectionsMarshal.AsSpan(shards)[i];
            shard.Age += dt;
            for (int k = 0; k < steps && !shard.Rest; k++) Fall(ref shard, dt / steps);
            if (shard.Age > shard.Life) shards.RemoveAt(i);
            else Draw(shard);
        }
    }

    /// <summary>Lets a shard fly on, bounce off a wall, or land.</summary>
    void Fall(ref Shard shard, float dt)
    {
        shard.V.Y -= SHARD_G * dt;
        var next = shard.P + shard.V * dt;
        if (!Solid(next)) shard.P = next;
        else if (!Solid(new(shard.P.X, next.Y))) (shard.V.X, shard.P.Y) = (shard.V.X * WALL_BOUNCE, next.Y);
        else
        {
            Land(ref shard);
            if (!shard.Rest && !Solid(new(next.X, shard.P.Y))) shard.P.X = next.X;
        }
    }

    /// <summary>Lets a shard bounce. A slow one rests, or slides off if there is nothing under one side of it.</summary>
    void Land(ref Shard shard)
    {
        bool slow = shard.V.Y is < 0 and > -SLOW_FALL && Math.Abs(shard.V.X) < SLOW_DRIFT;
        if (slow)
        {
            bool left = Solid(shard.P + new Vector2(-1, -1)), right = Solid(shard.P + new Vector2(1, -1));
            (shard.Rest, shard.V) = (left == right, new(left ? SLIDE : -SLIDE, 0));
            return;
        }
        if (!shardsHit[shard.Clock]) Sfx.At("oracle_shards_land", shard.P.X);
        shardsHit[shard.Clock] = true;
        shard.V = new(shard.V.X * FLOOR_GRIP + FxVary(-SLIDE, SLIDE), shard.V.Y * FLOOR_BOUNCE);
    }

    void Draw(in Shard shard)
    {
        float twinkle = 0.5f + 0.5f * Maths.Sin(shard.Age * shard.Spin), fade = Math.Min(1, shard.Life - shard.Age);
        var color = Color.Lerp(SHARD_LO, Color.White, shard.Rest ? 0.25f : twinkle);
        var corner = shard.P - new Vector2(0.5f);
        P.Rect(corner, Vector2.One, color.WithAlpha(0.9f * fade), Band + L_OVER_GLASS);
        if (!shard.Big) return;

        // The second pixel of a large one lies beside the first or above it, by turns.
        corner += twinkle > 0.5f ? Vector2.UnitX : Up(1);
        P.Rect(corner, Vector2.One, color.WithAlpha(0.7f * fade), Band + L_OVER_GLASS);
    }
}
