namespace Tarnwel;

// Gas flows around solid things.
public partial class DroneJet
{
    /// <summary>Squared length below which a normal doesn't tell the way out: its cell lies too deep inside the thing.</summary>
    const float VAGUE = 0.04f;

    /// <summary>Share of its speed along a surface that gas keeps when it hits it.</summary>
    const float KEPT_ALONG = 0.92f;

    /// <summary>Shares of the gas's speed towards a surface: thrown back, and turned aside along the surface.</summary>
    const float REBOUND = 0.08f, TURNED_ALONG = 0.6f;

    /// <summary>Attempts per step to push out gas that is caught inside a thing, and pixels of each push.</summary>
    const int PUSHES = 3;
    const float PUSH_OUT = 1.2f;

    readonly List<Solid> solids = [];

    public void AddSolid(Solid s)
    {
        if (s != null && !solids.Contains(s)) solids.Add(s);
    }

    public void RemoveSolid(Solid s) => solids.Remove(s);

    /// <summary>Whether a place lies in a solid thing. s: the thing. i: index of its cell there.</summary>
    bool InSolid(float x, float y, out Solid s, out int i)
    {
        foreach (var solid in solids)
            if (solid.Hit(Maths.FloorInt(x), Maths.FloorInt(y), out i))
            {
                s = solid;
                return true;
            }
        (s, i) = (null, -1);
        return false;
    }

    /// <summary>Height of the highest surface at x that lies under "below"; negative infinity if there is none.</summary>
    float SolidTop(float x, float below)
    {
        float top = float.NegativeInfinity;
        foreach (var solid in solids) top = Math.Max(top, solid.Top(Maths.FloorInt(x), below));
        return top;
    }

    /// <summary>Turns a particle aside that has flown into a solid thing, and puts it back outside.</summary>
    void Collide(ref Particle p, Vector2 from)
    {
        if (!InSolid(p.pos.X, p.pos.Y, out var solid, out int cell)) return;
        var n = solid.Normal(cell);
        if (n.LengthSquared() < VAGUE && solid.Hit(Maths.FloorInt(from.X), Maths.FloorInt(from.Y), out cell))
            n = solid.Normal(cell);
        if (n.LengthSquared() < VAGUE) n = from - p.pos;
        n = n.LengthSquared() > 1e-8f ? n / n.Length() : Vector2.UnitY;

        float inward = Math.Min(p.vel.X * n.X + p.vel.Y * n.Y, 0);
        var kept = KEPT_ALONG * (p.vel - inward * n) - REBOUND * inward * n;
        // Gas turns aside the way it was already going along the surface; if it hits head on, chance decides.
        float side = Gauss(deviation: 0.001f) + n.X * kept.Y - n.Y * kept.X < 0 ? -1 : 1;
        p.vel = kept - TURNED_ALONG * inward * side * new Vector2(-n.Y, n.X);

        p.pos = from;
        for (int i = 0; i < PUSHES && InSolid(p.pos.X, p.pos.Y, out solid, out cell); i++)
        {
            var way = solid.Normal(cell);
            p.pos += PUSH_OUT * (way.LengthSquared() < VAGUE ? n : way / way.Length());
        }
        p.temp *= 0.985f;
    }
}
