namespace Tarnwel;

/// <summary>
/// One of the launch tower's two welding arms: a car on a vertical rail, three segments and a torch. Its movements are scripted
/// ahead as tracks, by the seconds of the assembly's clock. All places are in pixels from the tower's foot.
/// </summary>
/// <param name="park">Height at which the car rests.</param>
/// <param name="fold">−1 folds the arm down along the rail, 1 up.</param>
sealed partial class WeldingArm(float park, int fold)
{
    /// <summary>X of the rail, which both arms share.</summary>
    const float RAIL_X = 52;

    /// <summary>Pixels of the whole arm (the sum of SEGMENT_LENGTHS), and of its reach when folded along the rail.</summary>
    const float LENGTH = 70, REACH = LENGTH - 0.5f;

    /// <summary>Factor by which the arm is kept longer than the way from car to tip, so that it never looks stiff.</summary>
    const float SLACK = 1.04f;

    /// <summary>The first guess at a pose: the elbow bows out by a share of the arm's slack, plus some pixels.</summary>
    const float BOW = 0.42f, LEAST_BOW = 2;

    /// <summary>
    /// Also in that guess: the shares of the way at which elbow and wrist lie, and the wrist's share of the elbow's bow.
    /// </summary>
    const float ELBOW_ALONG = 0.33f, WRIST_ALONG = 0.7f, WRIST_ACROSS = 0.8f;

    /// <summary>Steps by which the pose is improved.</summary>
    const int ROUNDS = 10;

    /// <summary>Seconds in which the torch lights or goes out.</summary>
    const float SWITCH = 0.01f;

    /// <summary>Pixels of each segment, from the car on.</summary>
    static readonly float[] SEGMENT_LENGTHS = [26, 24, 20];

    /// <summary>Scripted height of the car, place of the torch's tip, and whether the torch burns (1).</summary>
    readonly RocketAssembly.Track car = new(), tipX = new(), tipY = new(), weld = new();

    /// <summary>The pivot on the car, the elbow, the wrist and the tip.</summary>
    readonly Vector2[] joints = new Vector2[SEGMENT_LENGTHS.Length + 1];

    /// <summary>The place for the tip from which the pose was computed.</summary>
    Vector2 aim;

    /// <summary>Factor by which the segments have slid out; 1 is their usual length.</summary>
    float stretch;

    public bool Welding { get; private set; }
    public Vector2 Tip => joints[^1];

    /// <summary>Puts the arm at rest at once, and drops its script.</summary>
    public void Park()
    {
        car.Set(park);
        tipX.Set(RAIL_X);
        tipY.Set(park + fold * REACH);
        weld.Set(0);
        Follow(0);
    }

    // The script's steps, from one second of the assembly's clock until another.

    /// <summary>Moves the car to a height, with the arm folded.</summary>
    public void Ride(float from, float until, float y)
    {
        car.To(from, until, y);
        Fold(from, until);
    }

    public void RideHome(float from, float until) => Ride(from, until, park);

    /// <summary>Folds the arm along the rail, at the height to which the script has moved the car last.</summary>
    public void Fold(float from, float until) => Reach(from, until, RAIL_X, car.Last + fold * REACH);

    /// <summary>Moves the torch's tip to a place.</summary>
    public void Reach(float from, float until, float x, float y)
    {
        tipX.To(from, until, x);
        tipY.To(from, until, y);
    }

    /// <summary>Keeps the torch lit.</summary>
    public void Burn(float from, float until)
    {
        weld.To(from, from + SWITCH, 1);
        weld.To(until, until + SWITCH, 0);
    }

    /// <summary>Takes the pose of this moment; returns true if it differs from the one before.</summary>
    public bool Follow(float clock)
    {
        Welding = weld.At(clock) > 0.5f;
        Vector2 pivot = new(RAIL_X, car.At(clock)), to = new(tipX.At(clock), tipY.At(clock));
        if (pivot == joints[0] && to == aim) return false;
        Solve(pivot, aim = to);
        return true;
    }

    /// <summary>Bends the arm so that it reaches from the car to the tip.</summary>
    void Solve(Vector2 pivot, Vector2 tip)
    {
        Vector2 way = tip - pivot, along = DirectionOf(way);
        stretch = Math.Max(1, way.Length() / LENGTH * SLACK);
        float bow = Maths.Sqrt(Math.Max(stretch * LENGTH * stretch * LENGTH - way.LengthSquared(), 0)) * BOW + LEAST_BOW;
        var aside = new Vector2(-along.Y, along.X) * (fold < 0 == along.X > 0 ? bow : -bow);
        (joints[1], joints[2]) = (pivot + ELBOW_ALONG * way + aside, pivot + WRIST_ALONG * way + WRIST_ACROSS * aside);
        for (int round = 0; round < ROUNDS; round++)
        {
            // Lays the segments one after the other from the tip back to the car, and then from the car to the tip.
            joints[^1] = tip;
            for (int i = SEGMENT_LENGTHS.Length - 1; i > 0; i--)
                joints[i] = joints[i + 1] + DirectionOf(joints[i] - joints[i + 1]) * SEGMENT_LENGTHS[i] * stretch;
            joints[0] = pivot;
            for (int i = 0; i < SEGMENT_LENGTHS.Length; i++)
                joints[i + 1] = joints[i] + DirectionOf(joints[i + 1] - joints[i]) * SEGMENT_LENGTHS[i] * stretch;
        }
    }

    /// <summary>Returns a vector's direction; straight down for one without a length.</summary>
    static Vector2 DirectionOf(Vector2 v) => v.Length() < 0.001f ? -Vector2.UnitY : v / v.Length();
}
