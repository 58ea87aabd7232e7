namespace Tarnwel;

// The arm's two middle lines, as points one pixel apart: one reaches for the prey, the other lies coiled. X counts pixels behind the
// den's front edge, so it is below 0 in front of the den; y is the height above the ground.
public sealed partial class SaltArm
{
    /// <summary>Maximum number of points of a line.</summary>
    const int PATH_MAX = 1024;

    /// <summary>Number of straight pieces by which a curve is measured.</summary>
    const int SAMPLES = 240;

    /// <summary>Pixels by which a full kick lifts the curve's control points. The arm's middle rises by three quarters of that.</summary>
    const float KICK = 26;

    /// <summary>
    /// Pixels under the tip at which the straight piece begins that leads up to it; for a tip above the ground, under the ground.
    /// </summary>
    const float TAIL = 10;

    /// <summary>Minimum pixels that a coil reaches out, and the height at which it lies.</summary>
    const float COIL_REACH = 150, COIL_Y = -30;

    /// <summary>Pixels of a wave along the arm, and waves per second, unless the pose gives its own.</summary>
    const float WAVE_LEN = 70, WAVE_HZ = 0.9f;

    /// <summary>The points of the two lines, and how many of them are in use.</summary>
    readonly Vector2[] path = new Vector2[PATH_MAX], coil = new Vector2[PATH_MAX];
    int pathN, coilN;

    /// <summary>Share of the coil in the line that is drawn, 0 to 1.</summary>
    float blendNow;

    /// <summary>
    /// Returns the arm's length in pixels from the root to a tip. For the values see <see cref="Pose"/>. It overwrites the line,
    /// which Draw works out again.
    /// </summary>
    public float Length(float tx, float top, float dip) => Path(tx, top, kick: 0, dip) - 1;

    /// <summary>
    /// Works out the line that reaches for the prey: a sagging curve to a place in the soil below the tip, and from there straight up.
    /// </summary>
    int Path(float tx, float top, float kick, float dip)
    {
        var end = new Vector2(tx, Math.Min(top, 0) - TAIL);

        // Half the way along a Bézier curve, each end counts for an eighth and each control point for three eighths. At this
        // height of both control points the arm's middle hangs at the dip.
        float sag = KICK * kick + (dip - 0.125f * (end.Y + root.Y)) / 0.75f;
        pathN = Bezier(path, root, new(Maths.Lerp(root.X, tx, 0.3f), sag), new(tx, sag), end);
        for (float y = path[pathN - 1].Y + 1; y <= top && pathN < PATH_MAX; y++) path[pathN++] = new(tx, y);
        return pathN;
    }

    /// <summary>Works out the line of a coiled arm: a loose curl toward the den's front, lower for each further claw.</summary>
    /// <param name="sway">Pixels by which the curl's end is moved towards the root.</param>
    /// <param name="length">Pixels of the arm that must find room on the line.</param>
    void Coil(float sway, float length)
    {
        float reach = Math.Max(0.95f * length, COIL_REACH), y = COIL_Y - 8 * index;
        coilN = Bezier(coil, root, root + new Vector2(-50, 6), new(root.X - 0.7f * reach, y + 10 - 0.3f * sway),
            new(root.X - reach + sway, y - 0.2f * sway));
    }

    static int Bezier(Vector2[] buf, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        var last = buf[0] = p0;
        int count = 1;

        // Pixels from "last" to the line's next point.
        float owed = 1;
        for (int i = 1; i <= SAMPLES; i++)
        {
            float t = i / (float)SAMPLES, u = 1 - t;
            var next = u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
            float step = Vector2.Distance(last, next);
            for (; owed <= step && count < buf.Length; owed++) buf[count++] = Maths.Lerp(last, next, owed / step);
            (owed, last) = (owed - step, next);
        }
        return count;
    }

    static Vector2 At(Vector2[] buf, int count, float along)
    {
        int k = Math.Min((int)Math.Max(along, 0), count - 2);
        return k < 0 ? buf[0] : Maths.Lerp(buf[k], buf[k + 1], along - k);
    }

    /// <summary>Returns the point of the middle line d pixels from the root.</summary>
    Vector2 Point(float d) => blendNow > 0 ? Maths.Lerp(At(path, pathN, d), At(coil, coilN, d), blendNow) : At(path, pathN, d);

    /// <summary>Like Point, but with the wave that runs along the arm and grows toward its tip.</summary>
    Vector2 Bent(float d)
    {
        if (pose.Wave <= 0) return Point(d);
        var along = Point(d + 2) - Point(d - 2);
        if (along.Length() <= 0.001f) return Point(d);
        float far = Math.Min(d, pose.Len);
        float turns = far / (pose.WaveLen > 0 ? pose.WaveLen : WAVE_LEN) - pose.Clock * (pose.WaveHz > 0 ? pose.WaveHz : WAVE_HZ);
        float swing = pose.Wave * Maths.Sin(Maths.PI / 2 * far / pose.Len) * Maths.Sin(2 * Maths.PI * turns + index);
        return Point(d) + new Vector2(-along.Y, along.X) / along.Length() * swing;
    }
}
