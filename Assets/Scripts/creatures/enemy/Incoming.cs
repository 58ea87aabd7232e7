namespace Tarnwel;

/// <summary>Rockets of robots and titans in the air, so that creatures can dodge them.</summary>
public static class Incoming
{
    [Party] static readonly List<(float X, float LandAt)> shells = [];

    /// <summary>Announces a rocket that lands at x in this number of seconds.</summary>
    public static void Add(float x, float secs) => shells.Add((x, WorldTime.Now + Math.Max(0, secs)));

    /// <summary>Whether a rocket lands within radius pixels of x during the next "within" seconds.</summary>
    public static bool Near(float x, float radius, float within)
    {
        float now = WorldTime.Now;
        for (int i = shells.Count - 1; i >= 0; i--)
        {
            var rocket = shells[i];
            if (rocket.LandAt < now) shells.RemoveAt(i);
            else if (rocket.LandAt <= now + within && Math.Abs(rocket.X - x) <= radius) return true;
        }
        return false;
    }
}
