namespace Tarnwel;

// Robots come to the tree when it frees its oxygen. These counts are only for the log and the tree's debug text.
public sealed partial class World
{
    /// <summary>Pixels beyond either end of the robots' line within which a robot still counts as being there.</summary>
    const float CROWD_EDGE = 40;

    /// <summary>Returns the number of robots that have set off for the tree or stand there.</summary>
    public int Going() => Robots.Count(static r => r.Lives() && r.Gathered);

    /// <summary>Returns the number of robots near enough to the tree to be in the line, whatever they do there.</summary>
    public int Crowd()
    {
        var cfg = GameConfig.I.tree;
        float reach = Math.Min(cfg.oxyGatherHalf, cfg.oxyGatherGap * ((Robots.Count + 1) / 2)) + CROWD_EDGE;
        float middle = Tree.Lives() ? Tree.X : 0;
        return Robots.Count(r => r.Lives() && Math.Abs(r.X - middle) <= reach);
    }
}
