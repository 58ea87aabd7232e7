using static Tarnwel.PixCanvas;

namespace Tarnwel;

/// <summary>
/// The dish over the carousel's chimney. It sweeps the sky while the carousel works, and watches the drone that comes. Places are
/// in pixels from the middle of the workshop's foot.
/// </summary>
sealed class CarouselRadar
{
    /// <summary>Points from which the dish's rim is drawn.</summary>
    const int RIM_POINTS = 24;

    /// <summary>Height of the lower end of the dish's mast.</summary>
    const int MAST_FOOT = 143;

    /// <summary>Radius and depth of the dish in pixels.</summary>
    const float RADAR_A = 12, RADAR_D = 4.5f;

    /// <summary>Angle in radians by which the dish looks up.</summary>
    const float RADAR_EL = 52 * Maths.TO_RADIANS;

    /// <summary>Degrees per second by which the dish turns: towards a drone, and to its resting place.</summary>
    const float FACING = 90, PARKING = 35;

    /// <summary>Radians per second by which it sweeps the sky.</summary>
    const float SWEEPING = 0.9f;

    /// <summary>Middle of the dish.</summary>
    static readonly Vector2 RADAR = new(-111, 150);

    /// <summary>Direction of the dish in degrees; at 0 it faces right.</summary>
    float azimuth;

    /// <summary>Turns the dish towards a drone at x.</summary>
    public void Face(float x, float dt) => azimuth = Maths.TowardAngle(azimuth, x < RADAR.X ? 180 : 0, FACING * dt);

    /// <summary>Turns the dish to its resting place, where it faces right.</summary>
    public void Park(float dt) => azimuth = Maths.TowardAngle(azimuth, 0, PARKING * dt);
    public void Sweep(float dt) => azimuth += SWEEPING / Maths.TO_RADIANS * dt;

    public void Draw(PixCanvas c)
    {
        Vector2 turn = Maths.Direction(azimuth * Maths.TO_RADIANS), tilt = Maths.Direction(RADAR_EL);
        var axis = new Vector2(turn.X * tilt.X, tilt.Y);
        float towardViewer = turn.Y * tilt.X;
        Span<Vector2> rim = stackalloc Vector2[RIM_POINTS];
        // The rim is a circle around the dish's axis, seen straight from the side: without perspective, its depth just drops out.
        for (int i = 0; i < RIM_POINTS; i++)
            rim[i] = RADAR + RADAR_A * new Vector2(turn.X * tilt.Y * Around(i).Y - turn.Y * Around(i).X, -tilt.X * Around(i).Y);

        c.VLine(RADAR.X, MAST_FOOT, RADAR.Y - 1, STEEL_D[1]);
        if (towardViewer < 0) Feed(c, axis);
        Back(c, rim, RADAR - RADAR_D * axis);
        // The dish's inside is seen only while it faces the viewer. Only the near half of its rim shines.
        if (towardViewer > 0.08f)
        {
            c.Poly(rim);
            c.Shade(STEEL, round: false);
        }
        for (int i = 0; i < RIM_POINTS; i++)
            if (turn.X * Around(i).X + turn.Y * tilt.Y * Around(i).Y >= -0.05f) c.Dot(rim[i].X, rim[i].Y, STEEL[3]);
        if (towardViewer >= 0) Feed(c, axis);
    }

    /// <summary>Direction from the rim's middle to its point i.</summary>
    static Vector2 Around(int i) => Maths.Direction(2 * Maths.PI * i / RIM_POINTS);

    /// <summary>Paints the dish's body: all that lies between its rim and the point of its back.</summary>
    static void Back(PixCanvas c, ReadOnlySpan<Vector2> rim, Vector2 back)
    {
        Span<Vector2> points = stackalloc Vector2[RIM_POINTS + 1], hull = stackalloc Vector2[2 * RIM_POINTS + 2];
        rim.CopyTo(points);
        points[^1] = back;
        points.Sort(static (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        int lower = Chain(points, hull);
        points.Reverse();
        c.Poly(hull[..(lower + Chain(points, hull[lower..]))]);
        c.Shade(STEEL_D, round: false);
    }

    /// <summary>
    /// Works out one half of the convex hull of sorted points, without its last point; returns how many points it has.
    /// </summary>
    static int Chain(ReadOnlySpan<Vector2> points, Span<Vector2> hull)
    {
        int n = 0;
        foreach (var p in points)
        {
            while (n >= 2 && Contour.SideOf(hull[n - 2], hull[n - 1], p) <= 0) n--;
            hull[n++] = p;
        }
        return n - 1;
    }

    /// <summary>Paints the receiver that stands in front of the dish.</summary>
    static void Feed(PixCanvas c, Vector2 axis)
    {
        var horn = RADAR + 10 * axis;
        c.Line(RADAR + 2 * axis, horn, STEEL_D[2]);
        c.Box(horn.X - 1.5f, horn.Y - 1.5f, horn.X + 1.5f, horn.Y + 1.5f, 0);
        c.Shade(STEEL_D, round: false);
        c.Dot(horn.X, horn.Y, CYAN);
    }
}
