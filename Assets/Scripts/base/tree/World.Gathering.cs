namespace Tarnwel;

// Robots come to the tree when it frees its oxygen.
public sealed partial class World
{
    /// <summary>Pixels behind the end of the line within which a robot still counts as being there.</summary>
    const float CROWD_EDGE = 40;

    /// <summary>Returns the number of robots that have set off.</summary>
    public int Going() => Robots.Count(static r => r.Lives() && r.Gathered);

    /// <summary>Returns the number of robots that stand around the tree.</summary>
    public int Crowd()
    {
        var cfg = GameConfig.I.tree;
        float reach = Math.Min(cfg.oxyGatherHalf, cfg.oxyGatherGap * ((Robots.Count + 1) / 2)) + CROWD_EDGE;
        float middle = Tree.Lives() ? Tree.X : 0;
        return Robots.Count(r => r.Lives() && Math.Abs(r.X - middle) <= reach);
    }
}
