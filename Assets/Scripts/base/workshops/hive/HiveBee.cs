using static Tarnwel.PixCanvas;

namespace Tarnwel;

/// <summary>A tiny welder from the nest on the hive's right flank. While the hive works, it flies out to weld the building.</summary>
sealed class HiveBee(int number, HiveSparks sparks)
{
    /// <summary>Places of the bees in their nest. Like all places here, they are pixels from the middle of the hive's foot.</summary>
    public static readonly Vector2[] NEST = [new(94, 82), new(98, 82), new(107, 82), new(111, 82)];

    /// <summary>Greatest speed in pixels per second, and the most by which it can change per second.</summary>
    const float SPEED = 42, TURN = 220;

    /// <summary>Pixels that a welding bee keeps from the place that it welds.</summary>
    const float STAND_OFF = 3;

    /// <summary>Pixels from its goal at which a bee has arrived.</summary>
    const float NEAR = 2;

    /// <summary>
    /// Point over the dome's right shoulder. A bee flies through it, or its mirror image, when the dome is in its way.
    /// </summary>
    static readonly Vector2 OVER = new(74, 148);

    /// <summary>A goal beyond this x or above this height can be reached straight from the same side.</summary>
    static readonly Vector2 CROWN = new(70, 134);

    /// <summary>Places to weld on the hive, and the direction in which a bee hovers off each.</summary>
    static readonly (Vector2 At, Vector2 Normal)[] SPOTS = Spots();

    /// <summary>Points through which the bee flies before its goal.</summary>
    readonly List<Vector2> route = new(2);
    readonly Vector2 nest = NEST[number];

    /// <summary>Shifts the bee's hovering and flapping in time, so that the bees don't move in step.</summary>
    readonly float phase = 1.7f * number;

    /// <summary>Place, speed and goal.</summary>
    Vector2 p = NEST[number], v, target;

    /// <summary>Number of the place to weld that the bee is bound for; −1 for its nest.</summary>
    int spot = -1;

    /// <summary>Places that the bee still welds before it goes home.</summary>
    int sorties;

    /// <summary>1 while the bee faces right, −1 while it faces left.</summary>
    float dir = 1;

    /// <summary>Seconds until the bee leaves its nest, and until it has finished a weld.</summary>
    float wait = 0.7f * number + 0.4f, weld;

    /// <summary>Whether the bee is out of its nest, and whether it welds now.</summary>
    bool away, welding;

    /// <param name="work">Whether the hive works; otherwise the bee stays in its nest or flies home.</param>
    public void Step(float dt, bool work)
    {
        if (welding)
        {
            Weld(dt, work);
            return;
        }
        if (!away) Rest(dt, work);
        else if (!work && spot >= 0) GoHome();
        if (away) Fly(dt);
    }

    public void Draw(PixCanvas c, float t)
    {
        float hover = away && !welding ? 1 : 0.3f;
        float x = Maths.Round(p.X + hover * Maths.Sin(7 * t + phase)), y = Maths.Round(p.Y + hover * Maths.Cos(9 * t + phase));
        // The striped body and the head, then the wings, and the flash of the weld.
        c.Rect(x - 1, y, x + 1, y + 1, HAZ);
        c.Dot(x, y, HAZ_D);
        c.Dot(x - dir, y + 1, HAZ_D);
        c.Dot(x + 2 * dir, y + 1, STEEL_D[0]);
        c.Dot(x + 2 * dir, y, CYAN);
        if (!away) return;
        float flap = (int)(30 * t + 5 * phase) % 2 * dir;
        c.Dot(x - dir + flap, y + 2, GLASS[3]);
        c.Dot(x + flap, y + 2, GLASS[2]);
        if (!welding || (int)(24 * t) % 2 != 0) return;
        var at = SPOTS[spot].At;
        c.Dot(at.X, at.Y, WHITE);
        c.Dot(at.X + dir, at.Y, CYAN);
    }

    void Rest(float dt, bool work)
    {
        (p, v) = (Maths.Lerp(p, nest, Ease.Approach(6 * dt)), default);
        if (!work || (wait -= dt) > 0) return;
        (away, sorties) = (true, SharedRandom.Range(2, 4));
        NextSpot();
    }

    void Weld(float dt, bool work)
    {
        p = Maths.Lerp(p, target, Ease.Approach(8 * dt));
        if (SharedRandom.Chance(9 * dt)) sparks.Sparks(SPOTS[spot].At + new Vector2(Vary(-1, 1), 0), 1, speed: 35, outside: true);
        if ((weld -= dt) > 0) return;
        welding = false;
        if (--sorties > 0 && work) NextSpot();
        else GoHome();
    }

    void Fly(float dt)
    {
        var aim = route.Count > 0 ? route[0] : target;
        // The bee slows down as it comes near, and changes its speed by no more than TURN per second.
        v += AtMost(AtMost((aim - p) * 3.2f, SPEED) - v, TURN * dt);
        p += v * dt;
        if (Math.Abs(v.X) > 2) dir = Maths.Side(v.X);
        if (Vector2.Distance(p, aim) >= NEAR) return;
        if (route.Count > 0) route.RemoveAt(0);
        else if (spot < 0) (away, wait) = (false, Vary(1, 3));
        else
        {
            (welding, weld) = (true, Vary(1.2f, 2.4f));
            if (Math.Abs(SPOTS[spot].Normal.X) > 0.1f) dir = -Maths.Side(SPOTS[spot].Normal.X);
        }
    }

    void NextSpot()
    {
        for (int last = spot; spot == last;) spot = SharedRandom.Range(0, SPOTS.Length);
        Route(SPOTS[spot].At + SPOTS[spot].Normal * STAND_OFF);
    }

    void GoHome()
    {
        spot = -1;
        Route(nest);
    }

    /// <summary>Sets the bee's goal, and leads it over the dome if that is in the way.</summary>
    void Route(Vector2 to)
    {
        target = to;
        route.Clear();
        float from = p.X < 0 ? -1 : 1, side = to.X < 0 ? -1 : 1;
        if (from == side && (Math.Abs(to.X) >= CROWN.X || to.Y >= CROWN.Y)) return;
        route.Add(OVER with { X = OVER.X * from });
        route.Add(OVER with { X = OVER.X * side });
    }

    static Vector2 AtMost(Vector2 v, float length) => v.Length() > length ? v * (length / v.Length()) : v;

    /// <summary>Places to weld: five on each side of the dome, then the pipes, the cabinet, the pump and the tank.</summary>
    static (Vector2, Vector2)[] Spots()
    {
        var spots = new List<(Vector2, Vector2)>();
        for (int degrees = 14; degrees <= 46; degrees += 8)
        {
            var way = Maths.Direction(degrees * Maths.TO_RADIANS);
            // The dome is a little squarer than an ellipse.
            float across = Maths.Pow(way.X, 1 / 1.3f), up = Maths.Pow(way.Y, 1 / 1.3f);
            for (int side = -1; side <= 1; side += 2)
                spots.Add((new(side * 92 * across, 140 * up + 14), Vector2.Normalize(new(side * across, 0.6f * up))));
        }
        foreach (var top in (Vector2[])[new(-116, 72), new(-150, 58), new(110, 34), new(152, 47)])
            spots.Add((top, Vector2.UnitY));
        return [.. spots];
    }
}
