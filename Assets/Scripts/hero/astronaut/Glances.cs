namespace Tarnwel;

/// <summary>
/// When and how an idle pilot looks around: he throws one of several glances at random, then rests for a while.
/// </summary>
/// <param name="all">The glances: drawings, and the seconds that each is shown.</param>
/// <param name="leastRest">Least seconds between two glances.</param>
/// <param name="mostRest">Most seconds before any glance.</param>
public sealed class Glances((int Pose, float Seconds)[][] all, float leastRest, float mostRest)
{
    /// <summary>Index of the glance that is shown, or −1.</summary>
    int shown = -1;

    /// <summary>The second of his idling at which the glance began, or at which the next one will.</summary>
    float at;

    /// <summary>Lets him rest, at least for some seconds.</summary>
    /// <param name="now">Seconds for which he has idled.</param>
    public void Rest(float now, float least) => (shown, at) = (-1, now + Vary(least, mostRest));

    /// <summary>Returns the drawing that he shows now, 0 while he looks ahead. This also begins and ends the glances.</summary>
    public int Pose(float now)
    {
        if (now < at) return 0;
        if (shown < 0) shown = SharedRandom.Range(0, all.Length);
        float since = now - at;
        foreach (var (pose, seconds) in all[shown])
            if ((since -= seconds) < 0) return pose;
        Rest(now, leastRest);
        return 0;
    }
}
