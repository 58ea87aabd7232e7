namespace Tarnwel;

// A scenario that acts by itself, one step in each frame.
public partial class World
{
    /// <summary>Seconds for which a new dome may stand.</summary>
    const float SMASH_WAIT = 20;

    /// <summary>Seconds that the dome has stood.</summary>
    float smashT;

    /// <summary>Breaks the tree's dome again and again, each time some seconds after it was built.</summary>
    public void SmashDemo(float delta)
    {
        if (!smashDemo || !worldTree.Lives() || worldTree.DomeLevel < 1) return;
        smashT += delta;
        if (smashT < SMASH_WAIT) return;
        smashT = 0;
        worldTree.Shatter();
    }
}
