using static System.Runtime.InteropServices.CollectionsMarshal;
using static Tarnwel.SmelterHallData;

namespace Tarnwel;

// Sparks, drips of lava, steam, and the smoke of the chimneys.
public sealed partial class Smelter
{
    record struct Spark(Vector2 At, Vector2 V, float Life, float Age = 0);
    record struct Drip(Vector2 At, float Vy);

    /// <summary>Steam from a piece that cools. The chimneys' smoke is in stackSmoke.</summary>
    record struct Puff(Vector2 At, float Life, float Vx, float Age = 0);

    /// <summary>
    /// A burst of sparks. Lowest: least angle above the horizontal, in radians. Speeds are pixels per second, lives are seconds.
    /// </summary>
    readonly record struct Spray(int Count, float Lowest, float Slowest, float Fastest, float Briefest, float Longest);

    /// <summary>Downward pull on sparks and on drips, in pixels per second squared.</summary>
    const float SPARK_WEIGHT = 80, DRIP_WEIGHT = 90;

    /// <summary>Height in pixels of the floor, on which sparks and drips end.</summary>
    const float FLOOR_TOP = 9;

    /// <summary>The field of smoke over the chimneys, in pixels: height of its lower edge, width and height.</summary>
    const int SMOKE_Y0 = 176, SMOKE_W = 180, SMOKE_H = 84;
    const int SMOKE_SEED = 17;

    const float SMOKE_ALPHA = 0.5f;

    /// <summary>Seconds between two puffs of a chimney at full power, on average.</summary>
    const float SMOKE_EVERY = 0.12f;

    /// <summary>Pixels per second at which a full wind carries the smoke.</summary>
    const float SMOKE_WIND = 20;

    readonly List<Spark> sparks = [];
    readonly List<Drip> drips = [];
    readonly List<Puff> puffs = [];

    /// <summary>Seconds until each chimney's next puff, at full power.</summary>
    readonly float[] smokeT = new float[STACK.Length];
    WarlordSmoke stackSmoke;

    /// <summary>Returns a random direction at least this many radians above the horizontal.</summary>
    Vector2 Upward(float lowest) => Maths.Direction(Vary(lowest, MathF.PI - lowest));

    void Throw(Spray spray, Vector2 at)
    {
        for (int i = 0; i < spray.Count; i++)
            sparks.Add(new(at, Upward(spray.Lowest) * Vary(spray.Slowest, spray.Fastest), Vary(spray.Briefest, spray.Longest)));
    }

    /// <summary>Lets a piece that has left the lava drip while it is hot, and steam as it cools.</summary>
    void DripAndSteam(Piece pc, Vector2 hook, float dt)
    {
        // Drops and puffs of steam per second.
        const float DRIPS = 7, STEAMS = 2.2f;
        // The least heat at which a piece drips, and the heats between which it steams.
        const float DRIP_HEAT = 0.55f, STEAM_LOW = 0.12f, STEAM_HIGH = 0.85f;
        if (pc.TOut < 0) return;
        pc.Cool(t);
        bool held = pl.Held(t) == pc;
        if (held && pc.K > DRIP_HEAT && Chance(DRIPS * dt)) DripFrom(pc, hook);
        if (pc.K is <= STEAM_LOW or >= STEAM_HIGH || !Chance(STEAMS * dt)) return;
        Vector2 upper = held ? new(hook.X, hook.Y - PIECE_HANG) : new(DOCK, pc.Top0);
        puffs.Add(new(upper + new Vector2(Vary(-40, 40), 1), Life: Vary(1.6f, 2.6f), Vx: Vary(-3, 3)));
    }

    /// <summary>Lets a drop fall from the lowest metal in a random column of a piece.</summary>
    void DripFrom(Piece pc, Vector2 hook)
    {
        if (pc.X1c < pc.X0c) return;
        int x = rng.Next(pc.X0c, pc.X1c + 1), y = 0;
        while (y < pc.H && !pc.In(x, y)) y++;
        if (y < pc.H) drips.Add(new(new(Maths.Round(hook.X) - pc.W / 2 + x, pc.BottomAt(hook.Y) + y - 1), Vy: -4));
    }

    void Particles(float dt)
    {
        for (int i = sparks.Count - 1; i >= 0; i--)
        {
            ref var spark = ref AsSpan(sparks)[i];
            spark.V -= new Vector2(0, SPARK_WEIGHT * dt);
            spark.At += spark.V * dt;
            if ((spark.Age += dt) >= spark.Life || spark.At.Y <= FLOOR_TOP) sparks.RemoveAt(i);
        }
        for (int i = drips.Count - 1; i >= 0; i--)
        {
            ref var drip = ref AsSpan(drips)[i];
            drip.Vy -= DRIP_WEIGHT * dt;
            drip.At += new Vector2(0, drip.Vy * dt);
            bool lands = drip.At.Y <= SurfW(drip.At.X);
            if (lands) lv.Poke(drip.At.X - BX, amp: 1.5f, width: 1);
            if (lands || drip.At.Y <= FLOOR_TOP) drips.RemoveAt(i);
        }
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            ref var puff = ref AsSpan(puffs)[i];
            puff.Age += dt;
            puff.At += new Vector2(puff.Vx, 8 - 3 * puff.Age / puff.Life) * dt;
            if (puff.Age >= puff.Life) puffs.RemoveAt(i);
        }
    }

    void Smoke(float dt)
    {
        float wind = SMOKE_WIND * (Weather.I.Alive()?.Wind ?? 0);
        for (int i = 0; i < STACK.Length; i++)
        {
            if (power < FAINT) smokeT[i] = Vary(0, SMOKE_EVERY);
            else if ((smokeT[i] -= (0.4f + 0.6f * power) * dt) <= 0)
            {
                smokeT[i] = SMOKE_EVERY * Vary(0.7f, 1.4f);
                stackSmoke.Add(Pos + STACK[i] + new Vector2(Vary(-1.5f, 1.5f), 1), new(wind + Vary(-3, 3), Vary(8, 16)),
                    life: 2.6f * Vary(0.85f, 1.15f), size: Vary(1.8f, 2.8f), drag: 0.5f, rise: 2, jit: 12,
                    amt: 0.7f + 0.3f * power);
            }
        }
    }

    void DrawParticles()
    {
        foreach (var spark in sparks) cv.Dot(spark.At.X, spark.At.Y, LAVA[8 - Math.Min(3, (int)(4 * spark.Age / spark.Life))]);
        foreach (var (at, _) in drips)
        {
            cv.Dot(at.X, at.Y, LAVA[7]);
            cv.Dot(at.X, at.Y + 1, LAVA[6]);
        }
        foreach (var puff in puffs) DrawPuff(puff.At, puff.Age / puff.Life);
    }

    /// <summary>Draws a puff: a ball of dots that grows, and thins out in the second half of its life.</summary>
    /// <param name="lived">Share of its life that is over.</param>
    void DrawPuff(Vector2 at, float lived)
    {
        float radius = 1 + 2.2f * lived;
        for (int y = -(int)radius; y <= radius; y++)
            for (int x = -(int)radius; x <= radius; x++)
            {
                bool gap = ((int)at.X + x + y) % 2 != 0 || lived > 0.5f && (3 * y + x) % 4 != 0;
                if (!gap && x * x + y * y <= radius * radius) cv.Dot(at.X + x, at.Y + y, LavaBath.STEAM[Math.Sign(y) + 1]);
            }
    }
}
