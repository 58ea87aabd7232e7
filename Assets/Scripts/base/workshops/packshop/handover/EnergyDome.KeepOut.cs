namespace Tarnwel;

// How domes stop what creatures throw, and movers: creatures, animals, pets and orbs, but no robots or heroes. "front" is how far a
// mover reaches from its middle. "side" is where it goes if it stands in the very middle of a dome.
public sealed partial class EnergyDome
{
    /// <summary>Pixels from a dome's middle within which a mover has no side of its own.</summary>
    const float MIDDLE = 0.01f;

    /// <summary>Pixels by which a mover may reach into a dome and still only touches it.</summary>
    const float TOUCH = 0.5f;

    /// <summary>The distance in pixels that a mover's middle has to keep from the dome's middle.</summary>
    public float Stop(float front) => rx + front + GAP;

    /// <summary>Whether x lies between the dome's feet, even while the dome is down.</summary>
    public bool Covers(float x) => Math.Abs(x - X) < rx;

    /// <summary>Whether a point lies in the half ellipse of the dome, even while the dome is down.</summary>
    public bool Inside(Vector2 p) => p.Y >= 0 && new Vector2((p.X - X) / rx, p.Y / ry).LengthSquared() < 1;

    /// <summary>Returns the dome in which a mover at x would be; null for none.</summary>
    public static EnergyDome Holding(float x, float front)
    {
        foreach (var dome in all)
            if (dome.Solid && Math.Abs(x - dome.X) < dome.Stop(front)) return dome;
        return null;
    }

    /// <summary>
    /// Whether a mover is under a dome. dir: −1 or 1, the way out; 0 if it is under none. outX: the nearest place outside.
    /// </summary>
    public static bool Under(float x, float front, int side, out int dir, out float outX)
    {
        (dir, outX) = (0, x);
        if (Holding(x, front) is not { } dome || Math.Abs(x - dome.X) >= dome.Stop(front) - TOUCH) return false;
        dir = dome.SideOf(x, side);
        outX = dome.Edge(dir, front);
        return true;
    }

    /// <summary>
    /// Returns x, or the dome's edge if x is under a dome. The mover comes from "was", and the glass ripples where it knocks, at
    /// the height bumpY.
    /// </summary>
    public static float Hold(float x, float was, float front, int side, float bumpY)
    {
        if (Holding(x, front) is not { } dome) return x;
        int ownSide = dome.SideOf(was, side);
        dome.Knock(dome.X + ownSide, bumpY);
        return dome.Edge(ownSide, front);
    }

    /// <summary>Shortens a leap that would end in a dome or beyond it, and returns that dome; null for none.</summary>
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

    /// <summary>
    /// Whether a dome keeps a mover, which is at "at", from its goal x: it stands between the two or covers one of them. outX is
    /// then the nearest place in front of the dome on the mover's side, and x otherwise.
    /// </summary>
    /// <param name="front">Pixels from the mover's middle to its front.</param>
    public static bool Blocks(float x, float at, float front, out float outX)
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

    /// <summary>
    /// Whether a mover is under a dome, and comes out on its own side by going to x. It should go there then, not to the edge
    /// that Blocks gives: a follower stops short of its goal, and would stay under the dome.
    /// </summary>
    /// <param name="at">World x of the mover.</param>
    public static bool LeadsOut(float x, float at, float front) =>
        Holding(at, front) is { } dome && dome.Beyond(x, dome.SideOf(at, x - dome.X), front);

    /// <summary>Returns the dome that covers this point; null for none. Callers let shots from inside it pass.</summary>
    public static EnergyDome Stops(Vector2 p)
    {
        foreach (var dome in all)
            if (dome.Solid && dome.Inside(p)) return dome;
        return null;
    }

    /// <summary>Returns the side of the dome on which x lies, −1 or 1. In the very middle the sign of inMiddle decides.</summary>
    int SideOf(float x, float inMiddle) => Maths.Side(Math.Abs(x - X) < MIDDLE ? inMiddle : x - X);

    /// <summary>World x at which a mover stops on a side of the dome, −1 or 1.</summary>
    float Edge(int side, float front) => X + side * Stop(front);

    /// <summary>Whether a mover at x is clear of the dome on this side.</summary>
    bool Beyond(float x, int side, float front) => (x - X) * side >= Stop(front);
}
