namespace Tarnwel;

// Gas flows around solid things.
public partial class DroneJet
{
    /// <summary>A normal with a smaller square lies too deep inside to show the way out.</summary>
    const float VAGUE = 0.04f;

    /// <summary>Shares of the speed along a surface that is kept, and of that into it that rebounds or turns aside.</summary>
    const float KEPT_ALONG = 0.92f, REBOUND = 0.08f, TURNED_ALONG = 0.6f;

    /// <summary>Attempts per step to push out gas that is caught inside a thing, and pixels of each push.</summary>
    const int PUSHES = 3;
    const float PUSH_OUT = 1.2f;

    readonly List<Solid> solids = [];

    public void AddSolid(Solid s)
    {
        if (s != null && !solids.Contains(s)) solids.Add(s);
    }

    public void RemoveSolid(Solid s) => solids.Remove(s);

    bool InSolid(float x, float y, out Solid s, out int i)
    {
        foreach (var solid in solids)
            if ((s = solid).Hit(Maths.FloorInt(x), Maths.FloorInt(y), out i)) return true;
        (s, i) = (null, -1);
        return false;
    }

    float SolidTop(float x, float below)
    {
        float top = float.NegativeInfinity;
        foreach (var solid in solids) top = Math.Max(top, solid.Top(Maths.FloorInt(x), below));
        return top;
    }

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
        float side = Gauss(0.001f) + n.X * kept.Y - n.Y * kept.X < 0 ? -1 : 1;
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
