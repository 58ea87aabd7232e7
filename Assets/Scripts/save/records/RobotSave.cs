namespace Tarnwel;

/// <summary>A robot: the sheets of its three parts tell what it does.</summary>
[Serializable]
public sealed class RobotSave
{
    public string head, body, chassis;

    /// <summary>True for a robot without a trade, though its parts look like a miner's.</summary>
    public bool citizen;
    public int side;
    public float x, camp, hp, speed;
    public int facing, gather;
    public float gatherHome;

    /// <summary>The side of its warlord, 0 without one.</summary>
    public int squad;

    public int rank = -1;
}
