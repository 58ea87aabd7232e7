namespace Tarnwel;

/// <summary>A robot: the sheets of its three parts tell what it does.</summary>
[Serializable]
public sealed class RobotSave
{
    public string head, body, chassis;

    /// <summary>True for a robot without a trade, though its parts look like a miner's.</summary>
    public bool citizen;

    /// <summary>Side of the map to which the robot belongs: −1 left, 1 right.</summary>
    public int side;
    public float x;

    /// <summary>World x of a gardener's home if there is no garden dome, and where he and citizens idle on test stands.</summary>
    public float camp;

    public float hp;

    /// <summary>Usual speed of robots when the party was saved. No robot takes it over.</summary>
    public float speed;
    public int facing;

    /// <summary>Seconds for which a robot without work still stands before it strolls on.</summary>
    [Within(0, 60)] public float stop;
    public PoseSave pose;

    /// <summary>
    /// When the tree released its oxygen: 0 took no part, 1 stood there to watch or was on the way, 2 hurried home from it.
    /// gatherHome: world x to which it goes back.
    /// </summary>
    public int gather;
    public float gatherHome;

    /// <summary>The side of the warlord whom the robot follows, 0 for none.</summary>
    public int squad;

    /// <summary>The robot's place in the warlord's squad; −1 without one.</summary>
    public int rank = -1;
}
