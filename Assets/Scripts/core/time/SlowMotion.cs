namespace Tarnwel;

/// <summary>One eased slow-down at a time, for moments that deserve to be seen. While two play, time keeps its speed.</summary>
public static class SlowMotion
{
    /// <summary>The slowest speed, as a part of the usual one.</summary>
    const float DEEPEST = 0.05f;

    /// <summary>Speeds between which the game changes now.</summary>
    [Party] static float from = 1, to = 1;

    /// <summary>Seconds of the change of speed that have passed, and that it takes in all.</summary>
    [Party] static float rampT, rampTime;

    /// <summary>Speed at the bottom of the slow-down.</summary>
    [Party] static float depth = 1;

    /// <summary>Seconds until the speed begins to come back, and seconds that the way back takes.</summary>
    [Party] static float holdLeft, outTime;

    /// <summary>Name of whoever began the slow-down.</summary>
    [Party] static string owner = "";

    /// <summary>Speed of the game as a part of the usual one.</summary>
    [Party] public static float Factor { get; private set; } = 1;

    /// <summary>True from the beginning of a slow-down until its way back begins.</summary>
    [Party] public static bool Holding { get; private set; }

    /// <summary>True from the beginning of a slow-down until the usual speed is back.</summary>
    public static bool Active => Holding || Factor < 1;

    /// <summary>
    /// Slows the game down to a part of its speed, keeps it there and then lets it come back. Replaces any other slow-down.
    /// </summary>
    /// <param name="who">Name by which <see cref="Release"/> knows the slow-down.</param>
    /// <param name="slow">Speed at the bottom, as a part of the usual one.</param>
    /// <param name="inTime">Real seconds in which the game slows down.</param>
    /// <param name="hold">Real seconds from the beginning until the speed begins to come back.</param>
    /// <param name="outOf">Real seconds that the way back takes.</param>
    public static void Begin(string who, float slow, float inTime, float hold, float outOf)
    {
        owner = who;
        depth = Math.Clamp(slow, DEEPEST, 1);
        Ramp(depth, Math.Max(inTime, 0));
        holdLeft = Math.Max(hold, 0);
        outTime = Math.Max(outOf, 0);
        Holding = true;
    }

    /// <summary>Lets the speed come back now. Does nothing if somebody else has begun the present slow-down.</summary>
    public static void Release(string who)
    {
        if (!Holding || who != owner) return;
        owner = "";
        Holding = false;
        // The way back is shorter when the slow-down hadn't reached its depth.
        Ramp(1, 1 - depth > 0.0001f ? outTime * Maths.Clamp01((1 - Factor) / (1 - depth)) : 0);
    }

    /// <summary>Ends the slow motion at once, without a way back.</summary>
    public static void Drop()
    {
        Factor = from = to = depth = 1;
        rampT = rampTime = holdLeft = outTime = 0;
        Holding = false;
        owner = "";
    }

    /// <param name="realDt">Real seconds since the last call.</param>
    public static void Tick(float realDt)
    {
        if (!Active) return;
        realDt = Math.Clamp(realDt, 0, 0.1f);
        if (Holding)
        {
            holdLeft -= realDt;
            if (holdLeft <= 0) Release(owner);
        }
        rampT += realDt;
        float progress = rampTime <= 0 ? 1 : Maths.Clamp01(rampT / rampTime);
        // Two players share the screen's time: neither may slow the other down.
        Factor = Seat.Two ? 1 : Maths.Smooth(from, to, progress);
        if (!Holding && progress >= 1) Factor = 1;
    }

    /// <summary>Seconds that a slowed step lasts in reality, for things that don't slow down.</summary>
    public static float Unslowed(float dt) => Factor < 1 ? dt / Math.Max(Factor, DEEPEST) : dt;

    static void Ramp(float target, float time)
    {
        from = Factor;
        to = target;
        rampT = 0;
        rampTime = time;
    }
}
