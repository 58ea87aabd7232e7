namespace Tarnwel;

/// <summary>Shells in the air, so that creatures can dodge them.</summary>
public static class Incoming
{
    /// <summary>Seconds for which a shell is remembered after it has landed.</summary>
    const float KEPT = 0.2f;

    [Party] static readonly List<(float X, float LandAt)> shells = [];

    /// <summary>Announces a shell that lands at x in this number of seconds.</summary>
    public static void Add(float x, float secs) => shells.Add((x, WorldTime.Now + Math.Max(0, secs)));

    /// <summary>Whether a shell lands within radius pixels of x during the next "within" seconds.</summary>
    public static bool Near(float x, float radius, float within)
    {
        float now = WorldTime.Now;
        for (int i = shells.Count - 1; i >= 0; i--)
        {
            var shell = shells[i];
            if (now - KEPT > shell.LandAt) shells.RemoveAt(i);
            else if (shell.LandAt >= now && shell.LandAt <= now + within && Math.Abs(shell.X - x) <= radius) return true;
        }
        return false;
    }
}
