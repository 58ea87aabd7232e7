namespace Tarnwel;

/// <summary>The glassworks and its riddle of mirrors.</summary>
[Serializable]
public sealed class GlassworksSave
{
    /// <summary>has: this world has a glassworks. woken: its mirrors work.</summary>
    public bool has, woken;

    /// <summary>For each mirror, the index of the position to which it is turned.</summary>
    public List<int> pos = [];

    /// <summary>For each mirror, the grams paid towards its next turn.</summary>
    public List<float> wallet = [];

    /// <summary>True once the mirrors' rays have melted the plug in front of the secret room.</summary>
    public bool open;

    /// <summary>For each mirror, whether the box at the foot of its post has greeted a player.</summary>
    public List<bool> greeted = [];
}
