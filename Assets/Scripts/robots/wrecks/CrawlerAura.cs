namespace Tarnwel;

/// <summary>Sparks that run along a crawler's outline. Whoever has one draws what it asks for.</summary>
public sealed partial class CrawlerAura
{
    /// <summary>From a point of the picture to the place where it is drawn.</summary>
    public Func<Vector2, Vector2> Cell;

    /// <summary>A pixel, and a line between two, each on a layer.</summary>
    public Action<Vector2, Color, int> Px;
    public Action<Vector2, Vector2, Color, int> Line;

    /// <summary>A spark with its speed and life.</summary>
    public Action<Vector2, Vector2, float, Color> Spark;

    [Unbuilt] public CrawlerAura(RobotParts.Weapon weapon) { }

    /// <summary>Takes the outline from a picture.</summary>
    [Unbuilt] public void Build(Sprite s) { }
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public void Tick(float dt, float time, float power) { }
}
