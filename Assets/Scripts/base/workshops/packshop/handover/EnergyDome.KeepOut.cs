namespace Tarnwel;

// How domes stop movers and shots. A mover's front is how far it reaches from its middle; its side decides where it goes when it
// stands in the very middle.
public sealed partial class EnergyDome
{
    /// <summary>Pixels within which a mover counts as in the middle, and as only touching the glass.</summary>
    const float MIDDLE = 0.01f, TOUCH = 0.5f;

    /// <summary>How far from the middle a mover has to stay.</summary>
    public float Stop(float front) => rx + front + GAP;

    public bool Covers(float x) => Math.Abs(x - X) < rx;

    public bool Inside(Vector2 p) => p.Y >= 0 && new Vector2((p.X - X) / rx, p.Y / ry).LengthSquared() < 1;

    /// <summary>The dome that doesn't let a mover be at x.</summary>
    public static EnergyDome Holding(float x, float front)
    {
        foreach (var dome in all)
            if (dome.Solid && Math.Abs(x - dome.X) < dome.Stop(front)) return dome;
        return null;
    }

    /// <summary>A mover is under a dome; gives the way out and the place just outside.</summary>
    public static bool Under(float x, float front, int side, out int dir, out float outX)
    {
        (dir, outX) = (0, x);
        if (Holding(x, front) is not { } dome || Math.Abs(x - dome.X) >= dome.Stop(front) - TOUCH) return false;
        dir = dome.SideOf(x, side);
        outX = dome.Edge(dir, front);
        return true;
    }

    /// <summary>Where a mover may be that was elsewhere before; it knocks at the glass when it is held.</summary>
    public static float Hold(float x, float was, float front, int side, float bumpY)
    {
        if (Holding(x, front) is not { } dome) return x;
        int from = dome.SideOf(was, side);
        dome.Knock(dome.X + from, bumpY);
        return dome.Edge(from, front);
    }

    /// <summary>Shortens a leap that would go into a dome or over it, and returns the dome.</summary>
    public static EnergyDome Clip(float from, ref float to, float front)
    {
        foreach (var dome in all)
        {
            if (!dome.Solid || Math.Abs(from - dome.X) < dome.Stop(front)) continue;
            int side = Maths.Side(from - dome.X);
            if (dome.Beyond(to, side, front)) continue;
            to = dome.Edge(side, front);
            return dome;
        }
        return null;
    }

    /// <summary>A dome is in the way of a mover who is at one place and wants to x; gives the place before it.</summary>
    public static bool Outside(float x, float at, float front, out float outX)
    {
        outX = x;
        foreach (var dome in all)
        {
            if (!dome.Solid) continue;
            int side = dome.SideOf(at, x - dome.X);
            if (dome.Beyond(at, side, front) && dome.Beyond(x, side, front)) continue;
            outX = dome.Edge(side, front);
            return true;
        }
        return false;
    }

    /// <summary>The dome that stops a shot at this point.</summary>
    public static EnergyDome Stops(Vector2 p)
    {
        foreach (var dome in all)
            if (dome.Solid && dome.Inside(p)) return dome;
        return null;
    }

    int SideOf(float x, float inMiddle) => Maths.Side(Math.Abs(x - X) < MIDDLE ? inMiddle : x - X);
    float Edge(int side, float front) => X + side * Stop(front);
    bool Beyond(float x, int side, float front) => (x - X) * side >= Stop(front);
}
