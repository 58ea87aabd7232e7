using System.Runtime.InteropServices;
using static Tarnwel.CamelData;

namespace Tarnwel;

/// <summary>
/// The sand in a camel's glass hump: blue grains for the energy that it was given, gold ones for what it brings back. It is only
/// for show: the camel itself counts the grams. Grains are placed in pixels from the hump point, and lean with the hump.
/// </summary>
public sealed partial class HumpSand
{
    struct Grain
    {
        /// <summary>Where the grain is now, and where it was one step ago.</summary>
        public Vector2 P, Prev;
        public bool Gold;
        public int Shade;

        /// <summary>Seconds until the grain flies to the mast, in which a gold one turns blue; below 0 if it stays.</summary>
        public float Turn;

        /// <summary>Seconds until a gold grain that stays has turned blue; 0 once it has, below 0 while it stays gold.</summary>
        public float Melt;
        public readonly bool Leaving => Turn >= 0;
    }

    /// <summary>Radius of a grain in pixels.</summary>
    const float R = 0.5f;

    /// <summary>Shares of the room that blue grains fill once the camel has all it takes, and gold ones when it comes back.</summary>
    const float FILL_DEPOSIT = 0.55f, FILL_RETURN = 0.78f;

    /// <summary>Height of the lowest grains' middles above the hump point, in pixels.</summary>
    const float FLOOR = CAVITY_FLOOR + R;

    /// <summary>Pixels from one row of grains up to the next.</summary>
    const float ROW = 0.9f;

    /// <summary>Seconds in which a gold grain turns blue.</summary>
    const float MELT_TIME = 0.35f;

    /// <summary>Maximum seconds by which a grain begins to turn later: because it lies low, and at random.</summary>
    const float MELT_SPREAD = 0.5f, MELT_CHANCE = 0.08f;

    /// <summary>Shades of which each grain has one.</summary>
    static readonly Color32[] BLUE = [new(44, 138, 178), new(86, 200, 236), new(86, 200, 236), new(162, 238, 255)];
    static readonly Color32[] GOLD = [new(198, 134, 34), new(240, 180, 60), new(240, 180, 60), new(255, 224, 128)];

    /// <summary>Number of grains that fit into the hump.</summary>
    public static readonly int Room = Maths.RoundInt(Maths.PI * CAVITY_RX * CAVITY_RY / 2 - 2 * CAVITY_RX * CAVITY_FLOOR);

    readonly List<Grain> grains = new(Room);

    /// <summary>The hump point in the world, and the hump's lean in radians.</summary>
    Vector2 origin;
    float angle;

    Span<Grain> Grains => CollectionsMarshal.AsSpan(grains);

    /// <summary>Number of blue grains that stay in the hump, and of gold ones.</summary>
    public int Blue => Count(gold: false);
    public int GoldLeft => Count(gold: true);

    /// <summary>Returns the number of grains for a share of the full deposit, and of the full load of gold.</summary>
    public static int DepositGrains(float part) => Maths.RoundInt(Maths.Clamp01(part) * Room * FILL_DEPOSIT);
    public static int ReturnGrains(float part) => Maths.RoundInt(Maths.Clamp01(part) * Room * FILL_RETURN);

    /// <summary>Empties the hump and fills it again, row by row.</summary>
    /// <param name="blue">Number of blue grains.</param>
    /// <param name="gold">Number of gold grains.</param>
    /// <param name="thawed">Whether the gold already looks blue, since it is being paid out.</param>
    public void Settle(int blue, int gold, bool thawed)
    {
        grains.Clear();
        (wantBlue, wantGold, asleep, placed) = (blue, gold, false, false);
        for (int row = 0; FLOOR + row * ROW < CAVITY_RY - R; row++)
        {
            float y = FLOOR + row * ROW, half = Width(y) - R;
            for (float x = row % 2 * R - half; x <= half && grains.Count < blue + gold; x += 2 * R)
                grains.Add(NewGrain(new(x, y)) with { Gold = grains.Count >= blue, Melt = thawed ? 0 : -1 });
        }
    }

    /// <summary>Replaces all the sand with grains of gold. want: their number.</summary>
    public void TurnGold(int want) => Settle(0, want, thawed: false);

    /// <summary>Turns the gold slowly into blue, from the top down.</summary>
    public void Thaw()
    {
        foreach (ref var g in Grains)
            if (g.Gold && g.Melt < 0)
                g.Melt = MELT_TIME + MELT_SPREAD * Maths.Clamp01(1 - g.P.Y / CAVITY_RY) + Vary(0, MELT_CHANCE);
    }

    /// <summary>Moves and draws the sand. The hump point and the foot of the mast on the hump are given in the world.</summary>
    /// <param name="lean">The hump's lean in radians.</param>
    public void Tick(float dt, Vector2 at, float lean, Vector2 mast, int order, float alpha)
    {
        Follow(at, lean);
        Trickle(dt, mast, order + 1);
        Age(dt, mast, order + 1);
        if (dt > 0) Simulate(dt);
        Draw(order, alpha);
    }

    void Draw(int order, float alpha)
    {
        if (alpha <= 0.01f) return;
        var toWorld = Maths.Direction(angle);
        foreach (ref var g in Grains)
        {
            float gold = !g.Gold ? 0 : g.Melt >= 0 ? g.Melt / MELT_TIME : g.Leaving ? g.Turn / TURN_TIME : 1;
            var color = Color.Lerp(BLUE[g.Shade], GOLD[g.Shade], gold).WithAlpha(alpha);
            Painter.I.Rect(origin + Rot(g.P, toWorld) - new Vector2(R), Vector2.One, color, order, unlit: true);
        }
    }

    int Count(bool gold)
    {
        int count = 0;
        foreach (ref var g in Grains)
            if (g.Gold == gold && !g.Leaving) count++;
        return count;
    }

    static Grain NewGrain(Vector2 at) =>
        new() { P = at, Prev = at, Shade = SharedRandom.Range(0, BLUE.Length), Turn = -1, Melt = -1 };

    /// <summary>Returns half the room's width at a height, in pixels.</summary>
    static float Width(float y) => CAVITY_RX * MathF.Sqrt(Math.Max(0, 1 - y * y / (CAVITY_RY * CAVITY_RY)));

    /// <summary>Returns p, turned as the x axis is turned into the direction "to".</summary>
    static Vector2 Rot(Vector2 p, Vector2 to) => new(p.X * to.X - p.Y * to.Y, p.X * to.Y + p.Y * to.X);
    Vector2 InWorld(Vector2 p) => origin + Rot(p, Maths.Direction(angle));
}
