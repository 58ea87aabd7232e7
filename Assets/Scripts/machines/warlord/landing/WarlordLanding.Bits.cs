namespace Tarnwel;

// Chunks, grains and sparks that an impact throws up.
public sealed partial class WarlordLanding
{
    enum Stuff { Chunk, Grain, Spark }

    /// <summary>A particle: its place (P), and its speed (V) in pixels per second.</summary>
    /// <param name="Life">Seconds left.</param>
    /// <param name="G">Gravity in pixels per second squared; 0 after the last bounce, when the particle slides on.</param>
    /// <param name="Variant">Chooses a chunk's shape and a grain's colour.</param>
    record struct Bit(Stuff Kind, Vector2 P, Vector2 V, float Life, float G, float Bounce, int Variant);

    /// <summary>Chunks and grains that an impact throws.</summary>
    const int CHUNKS = 14, GRAINS = 70;
    const int CHUNK_SHAPES = 6;

    /// <summary>Gravity in pixels per second squared.</summary>
    const float DEBRIS_G = 420;

    /// <summary>Share of the upward speed that chunks and grains keep in a bounce.</summary>
    const float CHUNK_BOUNCE = 0.35f, GRAIN_BOUNCE = 0.3f;

    /// <summary>Share of sparks among the grains.</summary>
    const float SPARK_SHARE = 0.25f;

    /// <summary>Share of the sideways speed that a bounce keeps.</summary>
    const float SKID = 0.6f;

    /// <summary>Pixels per second upwards below which a bounce is the last one.</summary>
    const float AT_REST = 12;

    /// <summary>Factor on SKID in the last bounce.</summary>
    const float LAST_SKID = 0.3f;

    /// <summary>Seconds left above which a spark is white.</summary>
    const float WHITE_HOT = 0.96f;

    /// <summary>Ranges for chunks: pixels from the middle, speed sideways and up, and seconds of life.</summary>
    static readonly Vector2 CHUNK_OUT = new(0, 5), CHUNK_VX = new(60, 190), CHUNK_VY = new(120, 260),
        CHUNK_LIFE = new(1.6f, 2.6f);

    /// <summary>Ranges for grains: direction in half turns, speed, and seconds of life.</summary>
    static readonly Vector2 GRAIN_HALF_TURNS = new(0.06f, 0.94f), GRAIN_SPEED = new(90, 260), GRAIN_LIFE = new(0.7f, 1.6f);
    static readonly Color EMBER = new(1, 0.84f, 0.59f);

    /// <summary>Earth, its shadow and its light.</summary>
    [Lasting(Because.CATALOG)]
    static readonly Color[] DIRT = [new Color32(92, 78, 70), new Color32(70, 60, 56), new Color32(112, 96, 84)];

    readonly List<Bit> bits = [];

    void ThrowDebris()
    {
        for (int i = 0; i < CHUNKS; i++)
        {
            int way = i % 2 == 0 ? 1 : -1;
            Vector2 at = new(X + way * Vary(CHUNK_OUT), 3), v = new(way * Vary(CHUNK_VX), Vary(CHUNK_VY));
            bits.Add(new(Stuff.Chunk, at, v, Vary(CHUNK_LIFE), DEBRIS_G, CHUNK_BOUNCE, rnd.Next(CHUNK_SHAPES)));
        }
        for (int i = 0; i < GRAINS; i++)
        {
            var v = Maths.Direction(Vary(GRAIN_HALF_TURNS) * Maths.PI) * Vary(GRAIN_SPEED);
            var kind = Vary(0, 1) < SPARK_SHARE ? Stuff.Spark : Stuff.Grain;
            bits.Add(new(kind, new(X, 2), v, Vary(GRAIN_LIFE), DEBRIS_G, GRAIN_BOUNCE, rnd.Next(DIRT.Length)));
        }
    }

    void StepBits(float dt)
    {
        for (int i = bits.Count - 1; i >= 0; i--)
        {
            var bit = bits[i];
            bit.V -= new Vector2(0, bit.G * dt);
            var from = bit.P;
            (bit.P, bit.Life) = (bit.P + bit.V * dt, bit.Life - dt);
            float floor = SnowCore.Landing(from, bit.P.X, floor: 0);
            if (bit.Life <= 0) bits.RemoveAt(i);
            else if (bit.P.Y >= floor) bits[i] = bit;
            // What flies low out of the crater in the snow goes over its rim.
            else bits[i] = bit.V.Y < 0 ? Bounced(bit, floor) : bit with { P = new(bit.P.X, floor) };
        }
    }

    static Bit Bounced(Bit bit, float floor)
    {
        bit.P = new(bit.P.X, floor);
        float up = -bit.V.Y * bit.Bounce;
        if (up < AT_REST) return bit with { V = new(bit.V.X * SKID * LAST_SKID, 0), G = 0 };
        return bit with { V = new(bit.V.X * SKID, up) };
    }

    void DrawBits()
    {
        foreach (var bit in bits)
        {
            var at = Maths.Round(bit.P);
            if (bit.Kind == Stuff.Chunk) DrawChunk(at, bit.Variant % 4 + 3, bit.Variant % 3 + 2);
            else if (bit.Kind == Stuff.Grain) Painter.Rect(at, Vector2.One, Biomes.TintSoil(DIRT[bit.Variant]), ORDER_BITS);
            else Painter.Rect(at, Vector2.One, bit.Life > WHITE_HOT ? WHITE : EMBER, ORDER_BITS, unlit: true);
        }
    }

    static void DrawChunk(Vector2 at, int w, int h)
    {
        Painter.Rect(at + new Vector2(1, 0), new(w - 2, 1), Biomes.TintSoil(DIRT[1]), ORDER_BITS);
        if (h > 2) Painter.Rect(at + new Vector2(0, 1), new(w, h - 2), Biomes.TintSoil(DIRT[0]), ORDER_BITS);
        Painter.Rect(at + new Vector2(1, h - 1), new(w - 2, 1), Biomes.TintSoil(DIRT[2]), ORDER_BITS);
    }
}
