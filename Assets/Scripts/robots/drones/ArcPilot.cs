namespace Tarnwel;

/// <summary>
/// Plans one leg of a drone's flight as an arc: a steep climb, a level stretch, a gentle descent. It only says what velocity
/// the drone should have; the drone reaches that as its engines allow.
/// </summary>
public sealed class ArcPilot
{
    /// <summary>Pixels below which a run or a distance counts as 0.</summary>
    const float NOTHING = 0.001f;

    /// <summary>Minimum distance that the pilot looks ahead, in braking distances.</summary>
    const float LOOK_SPARE = 1.2f;

    /// <summary>Height in pixels at which long legs are flown.</summary>
    public float CruiseY;

    /// <summary>Pixels sideways that a climb and a descent take.</summary>
    public float ClimbRun, DescentRun;

    /// <summary>Pixels of a leg from which on the full height is reached; shorter legs stay lower.</summary>
    public float ArcFull;

    /// <summary>Used where the destination lies above the peak: the last pixels in front of it, which are flown level.</summary>
    public float RiseFlat;

    /// <summary>Whether the peak is never below the destination, however high that lies.</summary>
    public bool OverBothEnds;

    /// <summary>Share of the acceleration that is used for braking.</summary>
    public float Brake = 0.8f;

    /// <summary>Share of the acceleration that is used for bends.</summary>
    public float Turn = 0.6f;

    /// <summary>Minimum number of pixels ahead that are searched for bends.</summary>
    public float Look = 120;

    /// <summary>Number of points that are checked for bends.</summary>
    public int Samples = 16;

    /// <summary>Speed back to the arc, in pixels per second for each pixel that the drone is too high or too low.</summary>
    public float Pull = 3;

    /// <summary>The highest speed back to the arc, in pixels per second.</summary>
    public float PullMax = 60;

    /// <summary>Pixels of a leg below which it is flown straight.</summary>
    public float Min = 8;

    /// <summary>Speed that is allowed near the destination, in pixels per second for each pixel that is left.</summary>
    public float Approach = 1.5f;

    /// <summary>Pixels per second with which the drone may always go back to the arc, however slow it flies.</summary>
    public float ArriveSpeed = 6;

    /// <summary>Both ends of the leg.</summary>
    Vector2 legFrom, arcTo;

    /// <summary>Pixels of the leg sideways, and its direction, −1 or 1.</summary>
    float arcSpan, arcDir;

    /// <summary>Height of the level stretch, and pixels sideways of the climb to it and of the descent.</summary>
    float arcPeak, arcUp, arcDown;

    public void Begin(Vector2 from) => legFrom = from;

    /// <summary>Returns the velocity to fly at now. The destination may move from call to call.</summary>
    /// <param name="cap">Highest speed in pixels per second.</param>
    /// <param name="accel">The drone's acceleration in pixels per second squared, of which Brake and Turn take their shares.</param>
    public Vector2 Desired(Vector2 pos, Vector2 vel, Vector2 to, float cap, float accel)
    {
        Shape(to);
        // The destination has changed sides, so the start no longer lies behind the drone: a new leg begins here.
        if (Gone(pos.X) < 0)
        {
            Begin(pos);
            Shape(to);
        }
        float left = (to - pos).Length();
        cap = Math.Min(Math.Min(cap, left * Approach), Maths.Sqrt(left * 2 * Brake * accel));
        if (arcSpan < Min || (to.X - pos.X) * arcDir < 1) return Toward(pos, to, cap);

        var (height, slope, _) = ArcAt(Gone(pos.X));
        float speed = Math.Min(cap, TurnSpeed(Gone(pos.X), vel, accel));
        var wanted = new Vector2(arcDir, slope) * (speed / Maths.Sqrt(1 + slope * slope));
        wanted.Y += Math.Clamp(Pull * (height - pos.Y), -PullMax, PullMax);
        return Maths.Toward(Vector2.Zero, wanted, Math.Max(speed, ArriveSpeed));
    }

    /// <summary>Returns the velocity for the straight way.</summary>
    public Vector2 Toward(Vector2 pos, Vector2 to, float cap)
    {
        float left = (to - pos).Length();
        return left <= NOTHING ? default : (to - pos) / left * Math.Min(cap, left * Approach);
    }

    /// <summary>Height of the arc at x. Nothing asks for it so far.</summary>
    public float HeightAt(float x) => ArcAt(Gone(x)).Height;

    /// <summary>Pixels from the start of the leg to x.</summary>
    float Gone(float x) => arcDir * (x - legFrom.X);

    /// <summary>
    /// Works out how high the arc to a destination goes, and how much of it climbs and descends. A short leg has no room for the
    /// full runs, so both are shortened by the same share.
    /// </summary>
    void Shape(Vector2 to)
    {
        (arcTo, arcSpan, arcDir) = (to, Math.Abs(to.X - legFrom.X), to.X >= legFrom.X ? 1 : -1);
        float low = Math.Max(legFrom.Y, OverBothEnds ? to.Y : Math.Min(to.Y, CruiseY));
        arcPeak = low + Math.Max(0, CruiseY - low) * Maths.Clamp01(arcSpan / Math.Max(ArcFull, 1));
        (arcUp, arcDown) = (Math.Max(ClimbRun, 1), Math.Max(DescentRun, 1));
        float run = to.Y > arcPeak ? Math.Max(0, arcSpan - RiseFlat) : arcSpan, fits = Math.Min(run / (arcUp + arcDown), 1);
        (arcUp, arcDown) = (arcUp * fits, arcDown * fits);
    }

    /// <summary>Returns the arc at a distance from its start. Bend: change of the slope per pixel.</summary>
    (float Height, float Slope, float Bend) ArcAt(float gone)
    {
        gone = Math.Clamp(gone, 0, arcSpan);
        var climb = Climb(gone);
        if (arcPeak >= arcTo.Y)
        {
            var descent = Descent(arcSpan - gone);
            return descent.Height < climb.Height ? descent : climb;
        }
        // The destination lies above the peak: the descent is a further rise, on top of the climb.
        float beforeLevel = arcSpan - gone - RiseFlat;
        var rise = Descent(Math.Max(0, beforeLevel));
        if (beforeLevel <= 0) rise.Bend = 0;
        return (climb.Height + rise.Height - arcPeak, climb.Slope + rise.Slope, climb.Bend + rise.Bend);
    }

    (float Height, float Slope, float Bend) Climb(float gone)
    {
        if (arcUp <= NOTHING || gone >= arcUp) return (arcPeak, 0, 0);
        float h = arcPeak - legFrom.Y, c = 1 - gone / arcUp;
        return (legFrom.Y + h * (1 - c * c * c), 3 * h * c * c / arcUp, -6 * h * c / (arcUp * arcUp));
    }

    (float Height, float Slope, float Bend) Descent(float left)
    {
        if (arcDown <= NOTHING || left >= arcDown) return (arcPeak, 0, 0);
        float d = arcPeak - arcTo.Y, u = left / arcDown;
        return (arcTo.Y + d * Ease.Smooth(u), -6 * d * u * (1 - u) / arcDown, d * (6 - 12 * u) / (arcDown * arcDown));
    }

    /// <summary>Returns the highest speed from which the drone can still brake for every bend ahead.</summary>
    float TurnSpeed(float gone, Vector2 vel, float accel)
    {
        float ahead = Math.Min(arcSpan - gone, Math.Max(Look, vel.LengthSquared() / (2 * Brake * accel) * LOOK_SPARE));
        float limit = float.MaxValue, path = 0;
        var last = new Vector2(gone, ArcAt(gone).Height);
        for (int i = 0; i <= Samples; i++)
        {
            float at = gone + ahead * i / Math.Max(Samples, 1);
            var (height, slope, bend) = ArcAt(at);
            path += (new Vector2(at, height) - last).Length();
            last = new(at, height);
            float stretch = slope * slope + 1, curvature = Math.Abs(bend) / (stretch * Maths.Sqrt(stretch));
            if (curvature > 1e-6f) limit = Math.Min(limit, Maths.Sqrt(2 * Brake * accel * path + Turn * accel / curvature));
        }
        return limit;
    }
}
