namespace Tarnwel;

// Energy that leaves the backpack is seen on its way: out of the grain into the nozzle, along a vein in the shell, up the mast.
public sealed partial class Backpack
{
    /// <summary>Cells per second at which sparks fly from a grain to the nozzle.</summary>
    const float SPARK_SPEED = 55;

    /// <summary>Seconds that a spark's way usually takes. After three times as long it counts as arrived.</summary>
    const float SPARK_LIFE = 0.6f;

    /// <summary>Cells per second at which sparks run along the vein.</summary>
    const float VEIN_SPEED = 34;

    /// <summary>A spark on its way to the nozzle: place and speed in cells of the cavity, and age in seconds.</summary>
    record struct Spark(Vector2 P, Vector2 V, float Age);
    readonly List<Spark> sparks = [];

    /// <summary>The vein: cells of the shell's outer ring from the nozzle to the opening on top.</summary>
    readonly List<(int I, int J)> vein = [];

    /// <summary>Places of the sparks along the vein, in cells.</summary>
    readonly List<float> veinSparks = [];

    void BuildVein()
    {
        float length = Sim.ContourLength, from = Sim.ParamOf(new(Sim.NozzleX, 0));
        // The vein ends at the opening on top.
        float end = Way(new(Sim.ThroatX - Sim.InletHalf, Sim.H)) + 0.5f;
        var ring = new List<(int I, int J, float Way)>();
        for (int j = -Shape.Shell; j < ph + Shape.Shell; j++)
            for (int i = -Shape.Shell; i < pw + Shape.Shell; i++)
            {
                if (Channel(i, j) || IsCavity(i, j) || !OuterRing(i, j)) continue;
                float way = Way(new(i + 0.5f, j + 0.5f));
                if (way <= end) ring.Add((i, j, way));
            }
        foreach (var (i, j, _) in ring.OrderBy(c => c.Way)) vein.Add((i, j));
        vein.Add((inletFrom - 1, ph + Shape.Shell));

        // Cells from the nozzle to p along the edge, clockwise: up the side away from the carrier.
        float Way(Vector2 p) => Maths.Repeat(from - Sim.ParamOf(p), length);
    }

    /// <summary>
    /// Sends a spark off as a quarter of a gram leaves its grain: first from the two pixels on the screen's right, then from the
    /// two on its left.
    /// </summary>
    /// <param name="quarter">Number of the quarter, from 0 to 3.</param>
    void DrainSpark(PackSim.Grain g, int quarter)
    {
        // A grain is two by two pixels, and the backpack is mirrored while its carrier faces left.
        bool onRight = quarter < 2;
        int column = onRight == facing > 0 ? 1 : 0, row = quarter % 2;
        sparks.Add(new(PixelOf(g, column, row), new(0, -12), 0));
    }

    void MoveSparks(float dt)
    {
        var exit = new Vector2((chanFrom + chanTo + 1) / 2f, -Shape.Shell - 1.5f);
        float steer = Ease.Approach(18 * dt);
        for (int i = sparks.Count - 1; i >= 0; i--)
        {
            var s = sparks[i];
            s.Age += dt;
            if (s.P.Y <= -Shape.Shell - 0.5f || s.Age > 3 * SPARK_LIFE)
            {
                sparks.RemoveAt(i);
                outGlow = Math.Min(1, outGlow + 0.35f);
                veinSparks.Add(0);
                continue;
            }
            var way = exit - s.P;
            s.V += (way / Math.Max(way.Length(), 0.001f) * SPARK_SPEED - s.V) * steer;
            s.P += s.V * dt;
            sparks[i] = s;
        }
    }

    void MoveVein(float dt)
    {
        for (int i = veinSparks.Count - 1; i >= 0; i--)
        {
            veinSparks[i] += VEIN_SPEED * dt;
            if (veinSparks[i] < vein.Count) continue;
            veinSparks.RemoveAt(i);
            mastUp.Add(0);
        }
    }
}
