namespace Tarnwel;

/// <summary>A gunner, a robot, that was shot down and crawls home.</summary>
[Serializable]
public sealed class CrawlerSave
{
    public RobotSave robot = new();
    public float x;
    public int facing;

    /// <summary>Grams of energy paid so far for raising the robot again.</summary>
    public float paid;

    /// <summary>Seconds left in which players can rescue the robot.</summary>
    public float left;

    /// <summary>Share of the crawler that has crumbled, from 0 to 1; −1 while it holds together.</summary>
    public float crumble = -1;
}
